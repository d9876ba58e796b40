"""汉娜, the dancer: a lilac tutu, a bun, and a shell with its pearl."""
from hair import *
from studio import *
from things import *


def hairdo():
    """Hair that is combed back into a bun, without a fringe."""
    hair = Hair('#4a3038', '#a8748a')
    for az, el in ((0, 30), (22, 29), (44, 26), (64, 18), (82, 2), (100, -16), (122, -30), (146, -38), (168, -41)):
        for k in (1, -1) if az else (1,):
            high = lerp(el, 52, 0.55)
            hair.add(
                [(k * az, el, 1.015), (k * lerp(az, 180, 0.22), high, 1.075), (k * lerp(az, 180, 0.62), 56, 1.10), (k * 172, 54, 1.09)],
                0.050,
                flat=0.30,
                root=0.7,
                tip=0.5,
            )
    for k in (1, -1):  # two loose strands
        hair.add([(k * 62, 16, 1.03), (k * 72, -14, 1.06), (k * 70, -40, 1.05), (k * 64, -54, 1.07)], 0.0125, flat=0.8, root=0.9)
    cap = (
        Sdf()
        .ell((0, 0.022, 1.285), (0.194, 0.191, 0.200))
        .ell((0, -0.235, 1.20), (0.200, 0.185, 0.165), k=0.02, op=-1)
        .box((0, 0, 0.985), (0.4, 0.4, 0.12), k=0.05, op=-1)
    )
    return hair.part('hair', 2000, cap, under=skull(0.96), k=0.010)


def knot():
    """The bun at the back of the head."""
    hair = Hair('#4a3038', '#a8748a')
    middle, out = a3(0, 0.165, 1.425), norm(a3(0, 0.75, 0.66))
    side = a3(1, 0, 0)
    top = np.cross(side, out)
    for r, w, lift, turn in ((0.052, 0.040, 0.0, 0.0), (0.022, 0.034, 0.030, 2.0)):
        a = np.linspace(0, 2 * pi, 9) + turn
        hair.add(
            middle + out * lift + r * (np.cos(a)[:, None] * side + np.sin(a)[:, None] * top), w, free=True, flat=1.0, root=1, tip=1, rows=14
        )
    part = hair.part('knot', 420, k=0.006)
    a = np.linspace(0, 2 * pi, 15)
    rim = np.cos(a)[:, None] * side + np.sin(a)[:, None] * top
    pearls = marked(cloth('#fff4ec', 8, 0.03), ('#a8849a', lambda c: 0.6 * line((c.t * 15) % 1 - 0.5, 0.15)))
    return [part, ring(middle - out * 0.030 + 0.080 * rim, 0.011, 0.011, pearls, 'Bip001 Head', rim, name='pearls')]


def tutu(brush, lining):
    """Two stiff layers that stand out from the hips."""
    parts = []
    for z, reach, droop in ((0.655, 0.330, 0.085), (0.640, 0.305, 0.125)):
        n = 34
        an = np.arange(n) / n * 2 * pi
        rows = []
        for t in (0, 0.3, 0.65, 1.0):
            r = lerp(0.128, reach, t) * (1 + 0.030 * t * np.cos(an * 17))
            rows.append(
                np.stack([r * np.cos(an), 0.92 * r * np.sin(an), z - droop * t**1.7 + 0.014 * t * np.sin(an * 8.5 * 2) + 0 * an], 1)
            )
        layer = wear(grid('tutu', np.array(rows[::-1]), dens=0.7), brush)
        X, Y, _ = layer.V.T
        away = sstep(0.13, 0.32, np.hypot(X, Y)) * 0.42
        left = away * sstep(-0.08, 0.08, X)
        layer.weights({PELVIS: 1 - away, 'Bip001 L Thigh': left, 'Bip001 R Thigh': away - left})
        parts += [layer, wear(underside(layer, 'tutu', 0.003, 0.35), lining)]
    return parts


BODICE = [
    (0.100, 0.540),
    (0.132, 0.560),
    (0.134, 0.60),
    (0.124, 0.66),
    (0.118, 0.71),
    (0.128, 0.78),
    (0.132, 0.85),
    (0.120, 0.905),
    (0.094, 0.935),
]


def figure(flag, trim):
    lilac = cloth(flag, 12, 0.08)
    hair = hairdo()
    face, ear = head(
        Look(PALE, ('#2c1c4a', '#9a7ae0'), '#4a3038', brows=(3, -2), brow_width=0.75, mouth='smile', lashes=1.3, jaw=0.96, lips='#d8607a', shape='heart', eyes=(1.0, 0.93, 0.16))
    )
    parts = [hide_under(face, hair)] + pair(ear) + [hair] + knot()
    tights = cloth('#f6d8cf', 12, 0.06)
    ribbons = lambda c: (c.P[:, 2] < 0.235) * line((c.P[:, 2] + 0.55 * np.abs((np.abs(c.P[:, 0]) - 0.095))) % 0.040 - 0.020, 0.0050)
    parts += legs(marked(tights, (trim, ribbons)), 0.94) + shoes(cloth(trim, 12, 0.07)) + [hips(lilac, 0.90)]
    lacing = (
        lambda c: (c.P[:, 1] < 0)
        * (np.abs(c.P[:, 0]) < 0.030)
        * line((c.P[:, 2] + np.abs(c.P[:, 0])) % 0.034 - 0.017, 0.0026)
        * (c.P[:, 2] > 0.69)
    )
    edge = lambda c: line(c.P[:, 2] - 0.905, 0.009)
    parts += [coat(marked(lilac, ('#fff0f4', lacing), ('#fff0f4', edge)), lilac, BODICE, 0, 22)[0]]
    parts += [bare_shoulders(skin(PALE), 0.895)]
    hem = lambda c: sstep(0.16, 0.10, c.t)
    parts += tutu(marked(cloth(flag, 12, 0.08, light='#ffffff'), ('#fff0f8', hem)), cloth('#c9b0e4'))
    parts += bare_arms(skin(PALE), 0.98) + cuffs(cloth('#fff0f4', 20, 0.1), 0.036, 0.018, 0.012, 0.96) + hands(skin(PALE), 0.97)
    parts += bow((0, 0.128, 0.665), (0, 1, 0.1), cloth(trim, 12, 0.08), PELVIS, 1.35, tails=0.17)
    return parts + shell((0, 0.150, 0.760), '#f4d8e6', '#c98ab4', size=1.16)


SKINS = dict(r_1010_1=dict(flag='#b49ae0', trim='#e88ab0'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
