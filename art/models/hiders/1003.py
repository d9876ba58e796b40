"""阿武, the boxer: spiky hair, a headband, a fighter's robe, and boxing gloves around his neck."""
from haircuts import *
from studio import *
from things import *

ROBE = [
    (0.190, 0.430),
    (0.204, 0.426),
    (0.206, 0.440),
    (0.195, 0.49),
    (0.180, 0.56),
    (0.165, 0.63),
    (0.153, 0.70),
    (0.150, 0.78),
    (0.150, 0.86),
    (0.136, 0.925),
    (0.104, 0.968),
    (0.068, 0.985),
]


def hairdo():
    """Spikes above the headband, and short hair below it."""
    hair = Hair('#3b2b30', '#a87a6c')
    rng = np.random.RandomState(4)
    for count, el, reach, w in ((3, 74, 1.62, 0.075), (6, 50, 1.70, 0.078), (9, 27, 1.62, 0.070)):
        for i in range(count):
            az = (i + 0.5 * (count == 6)) * 360 / count + rng.uniform(-8, 8)
            front = math.cos(math.radians(az))
            back = az + 16 * math.sin(math.radians(az))  # swept toward the back
            tip = reach * rng.uniform(0.92, 1.06) * (1 - 0.07 * front)
            hair.add(
                [(az, el, 0.94), (lerp(az, back, 0.4), el + 3 + 4 * front, 1.24), (back, el + 10 + 10 * front, tip)],
                w,
                flat=0.8,
                spike=True,
                rows=8,
            )
    for az, el in ((180, -46), (152, -47), (-152, -47), (124, -43), (-124, -43), (99, -32), (-99, -32)):
        hair.add([(az, 26, 1.0), (az, -6, 1.045), (az, el, 1.0)], 0.050, flat=0.30, rows=8)
    hair.layer = 1
    for az, tip, el, w in (
        (-66, -80, -2, 0.034),
        (-44, -56, 12, 0.036),
        (-22, -34, 8, 0.036),
        (2, -6, 15, 0.030),
        (22, 30, 10, 0.036),
        (46, 58, 13, 0.036),
        (68, 82, -4, 0.034),
    ):
        hair.add([(az, 34, 1.03), (lerp(az, tip, 0.5), 24, 1.075), (tip, el, 1.055)], w, flat=0.34, rows=7)
    return hair.part('hair', 2800, cropped_cap(), under=skull(), k=0.012)


def headband(brush):
    a = np.linspace(0, 2 * pi, 27)
    path = np.stack([0.220 * np.sin(a), 0.014 - 0.220 * np.cos(a), 1.322 + 0.016 * np.cos(a)], 1)
    out = np.stack([np.sin(a), -np.cos(a), 0 * a], 1)
    parts = [ring(path, 0.021, 0.010, brush, 'Bip001 Head', out, n=4, name='band', error=0.003)]
    for k in (1, -1):
        tail = spline([(0.01 * k, 0.222, 1.30), (0.035 * k, 0.262, 1.25), (0.052 * k, 0.268, 1.15), (0.075 * k, 0.282, 1.03 + 0.03 * k)], 8)
        w = np.stack([np.linspace(0.012, 0.024, 8), np.full(8, 0.005)], 1)
        parts.append(wear(sweep('bandtail', tail, w, 6, (0, 1, 0.2), cap1=True, dens=0.6), brush, 'D_Tail'))
    knot = Sdf().ell((0, 0.226, 1.30), (0.018, 0.014, 0.017)).part('band', (-0.05, 0.18, 1.25), (0.05, 0.27, 1.35), 0.006, 40)
    return parts + [wear(knot, brush, 'Bip001 Head')]


def gloves(colour, lace):
    """A pair of boxing gloves that are tied together and hang down his back."""
    parts = []
    for k, drop in ((1, 0.0), (-1, 0.045)):
        x, y, z = 0.078 * k, 0.218, 0.790 - drop
        g = Sdf()
        g.ell((x, y, z - 0.050), (0.074, 0.060, 0.072))
        g.ell((x + 0.006 * k, y + 0.022, z - 0.096), (0.066, 0.050, 0.044), k=0.04)
        g.curve(
            [(x - 0.046 * k, y + 0.020, z + 0.004), (x - 0.072 * k, y + 0.028, z - 0.040), (x - 0.056 * k, y + 0.040, z - 0.078)],
            [0.024, 0.028, 0.022],
            k=0.010,
        )
        g.cap((x, y - 0.004, z + 0.01), (x, y - 0.014, z + 0.066), 0.050, 0.055, k=0.012)
        p = g.part('glove', (x - 0.11, y - 0.08, z - 0.17), (x + 0.11, y + 0.10, z + 0.13), 0.007, 300)
        along = lambda c, z=z: c.P[:, 2] - z
        parts.append(
            wear(
                p,
                marked(
                    cloth(colour, 14, 0.10),
                    (lace, lambda c, f=along: line(f(c) - 0.050, 0.010)),
                    ('#5a2a1c', lambda c, f=along: 0.8 * line(f(c) - 0.020, 0.003)),
                ),
                'D_Cape',
            )
        )
    cord = spline(
        [
            (0.078, 0.200, 0.845),
            (0.082, 0.168, 0.90),
            (0.088, 0.09, 0.99),
            (0.080, -0.01, 1.02),
            (0.050, -0.075, 0.995),
            (0, -0.094, 0.975),
            (-0.050, -0.075, 0.995),
            (-0.080, -0.01, 1.02),
            (-0.088, 0.09, 0.99),
            (-0.082, 0.168, 0.90),
            (-0.078, 0.200, 0.80),
        ],
        26,
    )
    parts.append(wear(sweep('cord', cord, np.full(26, 0.0075), 5, (0, 0, 1), dens=0.6), cloth(lace), SPINE1))
    return parts


def robe(colour, trim, emblem):
    """A robe with a shawl collar and a wide hem. Its back shows a fist in a ring."""

    def opening(c, more=0.0):
        X, Y, Z = c.P.T
        width = 0.006 + 0.42 * np.clip(Z - 0.68, 0, 0.3) + more
        return (Y < 0) * sstep(width + 0.002, width - 0.002, np.abs(X))

    edges = lambda c: np.maximum(opening(c, 0.030), sstep(0.462, 0.456, c.P[:, 2]))

    def tiger(c):
        X, Y, Z = c.P.T
        x, z = X, Z - 0.60
        ring_ = line(np.hypot(x, z) - 0.082, 0.006)
        paw = np.hypot(x / 0.034, (z + 0.018) / 0.028) < 1
        toes = [
            np.hypot((x - a) / 0.0135, (z - b) / 0.018) < 1 for a, b in ((-0.040, 0.012), (-0.015, 0.032), (0.015, 0.032), (0.040, 0.012))
        ]
        return np.maximum(ring_, 1.0 * np.any([paw] + toes, 0)) * (Y > 0)

    return marked(
        cloth(colour, 10, 0.09),
        (trim, edges),
        ('#4b4258', opening),
        ('#d79a72', lambda c: opening(c) * sstep(0.908, 0.914, c.P[:, 2])),
        (emblem, tiger),
    )


def figure(flag, trim, keepsake):
    red = cloth(flag, 10, 0.09)
    hair = hairdo()
    face, ear = head(
        Look(TAN, ('#143058', '#5aa6e8'), '#2e2730', brows=(-7, 6), brow_width=1.45, mouth='grin', lashes=0.0, jaw=1.04, extra=plaster, shape='square', eyes=(0.94, 0.88, 0.06))
    )
    parts = [hide_under(face, hair)] + pair(ear) + [hair] + headband(cloth(flag))
    calf, shorts = skin(TAN), cloth('#37456e', 14, 0.10)
    parts += (
        legs(marked(calf, ('#37456e', lambda c: c.P[:, 2] > 0.445), (trim, lambda c: line(c.P[:, 2] - 0.452, 0.008))), 1.08, boot=0.215)
        + boots(boot_laces(cloth('#3d3346', 18, 0.1), trim, '#efe4cc', heights=(0.09, 0.115, 0.14, 0.165, 0.19)), 0.215, 0.060)
        + boot_cuffs(cloth(trim), 0.226, 0.058, 0.012)
    )
    parts += coat(robe(flag, trim, trim), cloth('#4a1c22'), ROBE, 0.8) + [hips(shorts)]
    parts += [belt(0.665, cloth(trim), ROBE, 0.021, 0.009, -0.003)]
    parts += sleeves(red, 1.12, 0.70) + bare_arms(wraps(trim), 1.12) + hands(wraps(trim), 1.08)
    parts += [hood_down(red, 1.05)]
    return parts + keepsake()


def plaster(r, f):
    """A sticking plaster across the nose."""
    x, z = f.X, f.Z - 1.168 - 0.12 * f.X
    strip = sstep(1.08, 0.95, (np.abs(x / 0.031) ** 6 + np.abs(z / 0.0095) ** 6) ** (1 / 6)) * f.front
    pad = (np.abs(x) < 0.011) * 1.0
    return mix(mix(r, hexc('#ecc79a'), strip), hexc('#c99a6a'), 0.45 * strip * pad)


def wraps(colour):
    """Bandages around hand and forearm."""
    cloth_ = cloth(colour, 30, 0.10)

    def paint(c):
        along = (np.abs(c.P[:, 0]) - ELBOW[0]) * FOREARM[0] + (c.P[:, 1] - ELBOW[1]) * FOREARM[1] + (c.P[:, 2] - ELBOW[2]) * FOREARM[2]
        turn = np.abs(((along + 0.10 * c.P[:, 1]) / 0.021) % 1 - 0.5) * 0.021
        r = mix(cloth_(c), hexc('#8a6a60'), 0.55 * line(turn, 0.0016))
        return mix(r, skin(TAN)(c), sstep(0.045, 0.038, along))

    return paint


def duffel(colour, stripe):
    """A sports bag across the back."""
    a, b = a3(-0.125, 0.215, 0.680), a3(0.120, 0.215, 0.875)
    way = norm(b - a)
    path = np.array([lerp(a, b, t) for t in (-0.06, 0, 0.1, 0.5, 0.9, 1, 1.06)])
    bag = sweep('duffel', path, np.array([0.040, 0.062, 0.068, 0.071, 0.068, 0.062, 0.040]), 12, (0, 1, 0), cap0=True, cap1=True)
    at = lambda c: (c.P - a) @ way / np.linalg.norm(b - a)
    panel = lambda c: line(at(c) - 0.5, 0.11)
    zip_ = lambda c: 0.9 * (np.abs((c.P - a) @ np.cross(way, a3(0, 1, 0))) < 0.004) * (c.P[:, 1] > 0.2) * (np.abs(at(c) - 0.5) < 0.42)
    parts = [wear(bag, marked(cloth(colour, 14, 0.12), (stripe, panel), ('#4a2a22', zip_)), SPINE1)]
    turn = np.linspace(0, 2 * pi, 13)[:, None]
    out = np.cos(turn) * a3(0, 1, 0) + np.sin(turn) * np.cross(way, a3(0, 1, 0))
    for t in (0.22, 0.78):
        parts.append(ring(lerp(a, b, t) + 0.073 * out, 0.013, 0.006, cloth(DARK_LEATHER), SPINE1, out, 4, 'strap', 0.5))
    return parts + [sash(cloth(DARK_LEATHER), ROBE)]


SKINS = dict(
    r_1003_1=dict(flag='#cf5a40', trim='#f3e2bd', keepsake=lambda: gloves('#e0a03c', '#f3e2bd')),
    r_1003_2=dict(flag='#ead8b4', trim='#a9503a', keepsake=lambda: duffel('#5f7fa8', '#f0d9b8')),
)

if __name__ == '__main__':
    make_skins(SKINS, figure)
