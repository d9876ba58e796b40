"""崔哲永, the magician: a top hat with a dove, and a cape full of stars."""
from haircuts import *
from hats import *
from studio import *
from things import *

HAT = Hat(TOP_HAT, (0.018, 0.035, 1.395), (-9, 9), curl=0.035)


def hairdo():
    hair = Hair('#353a58', '#7f8fc4')
    for az, el, w in ((18, -38, 0.050), (52, -40, 0.050), (86, -38, 0.046), (112, -34, 0.042)):
        hair.both([(180 - az, 60, 1.06), (180 - az * 1.02, 22, 1.13), (180 - az, -12, 1.10), (180 - az * 1.05, el, 1.00)], w, flat=0.42)
    hair.layer = 1
    for az, tip, el, w in (
        (-78, -80, -34, 0.032),
        (-60, -66, -10, 0.042),
        (-40, -50, 2, 0.046),
        (-17, -30, 3, 0.047),
        (6, -6, 5, 0.044),
        (27, 20, 8, 0.040),
        (46, 50, 4, 0.044),
        (64, 66, -10, 0.040),
        (79, 80, -34, 0.032),
    ):
        hair.add([(az * 0.5 + 10, 72, 1.06), (az * 0.9 + 4, 50, 1.13), (az, 26, 1.16), (tip, el, 1.07)], w, flat=0.45)
    return hair.part('hair', 2100, cropped_cap(0.200, 0.96), under=skull(), k=0.009)


def night_sky(colour, gold):
    """A cape's pattern: a crescent between stars, and a border along the hem."""
    stars = [
        (-46, 0.85, 0.020),
        (40, 0.83, 0.025),
        (-32, 0.64, 0.019),
        (50, 0.62, 0.018),
        (-66, 0.70, 0.024),
        (68, 0.72, 0.018),
        (8, 0.58, 0.023),
        (-12, 0.89, 0.013),
        (29, 0.71, 0.012),
        (-86, 0.58, 0.018),
        (88, 0.58, 0.021),
        (100, 0.80, 0.018),
        (-102, 0.82, 0.018),
    ]

    def sky(c):
        X, Y, Z = c.P.T
        turn = (np.degrees(np.arctan2(Y, X)) + 90) % 360 - 180  # 0 is the middle of the back
        k = 0.0032  # metres per degree
        moon = sstep(0.066, 0.062, np.hypot(turn * k, Z - 0.745)) * sstep(0.054, 0.058, np.hypot(turn * k - 0.026, Z - 0.764))
        for a, z, r in stars:
            moon = np.maximum(moon, star((turn - a) * k, Z - z, r))
        return moon

    border = lambda c: 0.9 * line(c.t - 0.035, 0.018)
    return marked(cloth(colour), (gold, sky), (gold, border))


def tailcoat(colour, vest, gold):
    """Shirt, waistcoat and lapels, painted onto one body."""

    def front(c, edge):
        X, Y, Z = c.P.T
        return (Y < 0) * sstep(edge + 0.004, edge - 0.002, np.abs(X))

    opening = lambda c: 0.022 + 0.34 * np.clip(c.P[:, 2] - 0.70, 0, 0.2) + 0.20 * np.clip(0.62 - c.P[:, 2], 0, 0.2)
    return marked(
        cloth(colour),
        (vest, lambda c: front(c, opening(c))),
        ('#f6ecd6', lambda c: front(c, 0.75 * np.clip(c.P[:, 2] - 0.80, 0, 0.2))),
        (gold, lambda c: front(c, opening(c) + 0.005) * (1 - front(c, opening(c) - 0.003))),
        (gold, lambda c: front(c, 0.008) * (np.abs((c.P[:, 2] / 0.05) % 1 - 0.5) < 0.14) * (c.P[:, 2] < 0.80)),
    )


def figure(flag, lining, gold, keepsake):
    blue = cloth(flag)
    hair = HAT.press(hairdo())
    face, ear = head(Look(hair='#353a58', iris=('#143a3a', '#63d0a8'), brows=(-3, 2), mouth='smile', lashes=0.2, shape='heart', eyes=(0.95, 0.93, 0.05)))
    parts = [hide_under(face, hair)] + pair(ear) + [hair] + glasses(metal())
    parts += [HAT.part(blue), HAT.band(cloth(lining), 0.036, 0.164)]
    light = cloth('#d9cfc0')
    parts += trousers(light, hem=0.085) + shoes(boot_laces(cloth('#4a3440', 18, 0.1), None))
    parts += coat(tailcoat(flag, lining, gold), cloth('#1c1a34'), JACKET, 0.4) + [hips(light)]
    parts += sleeves(blue, 0.94) + cuffs(cloth('#f6ecd6'), 0.054, 0.014, 0.010, 1.0) + hands(cloth('#f3ead8', 10, 0.05))
    parts += cape(night_sky(flag, gold), cloth(lining), hem=0.42, open_=84) + collar(cloth(lining), blue)
    parts += bow((0, -0.098, 0.975), (0, -1, 0.15), cloth(lining), SPINE1, 0.62)
    return parts + keepsake()


def collar(inside, outside):
    """A collar that stands up behind the head, with two points."""
    an = np.radians(np.linspace(-28, 208, 19))
    rows = []
    for t in (0, 0.35, 0.7, 1):
        r = 0.088 + 0.075 * t**1.3
        point = 0.045 * np.exp(-((((np.degrees(an) - 90) / 118) ** 2 - 1) ** 2) * 9)
        rows.append(np.stack([r * np.cos(an), 0.012 + 0.95 * r * np.sin(an), 0.955 + t * (0.085 + point)], 1))
    back = wear(grid('collar', np.array(rows), closed=False), outside, SPINE1)
    return [back, wear(underside(back, 'collar', 0.005, 1), inside)]


SKINS = dict(
    r_1002_1=dict(
        flag='#4467b5', lining='#e0b04a', gold='#f6dc96', keepsake=lambda: [bird(HAT.place(0.02, 0.02, 0.186), '#f4efe6', HEAD, turn=35)]
    ),
    r_1002_2=dict(
        flag='#bfc8e6',
        lining='#6a62b4',
        gold='#4d4a96',
        keepsake=lambda: [bird(HAT.place(0.01, 0.02, 0.186), '#b58a5a', HEAD, owl=True, turn=160)],
    ),
)

if __name__ == '__main__':
    make_skins(SKINS, figure)
