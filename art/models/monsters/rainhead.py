"""The head of the umbrella lady and her servant: wet hair in front of a drowned face. Also draws the red paper umbrellas."""
from cloth import loose_weights
from faces import *

LIP = Mouth(2.030, 5.0, 0.0025, back=0.20)
TEETH = [(-0.070, -0.088, 2.054), (-0.036, -0.120, 2.036), (0, -0.129, 2.030), (0.036, -0.120, 2.036), (0.070, -0.088, 2.054)]
EYE = a3(0.046, -0.104, 2.160)


def drowned():
    s = Sdf()
    s.ell((0, 0, 2.19), (0.108, 0.120, 0.148))
    s.ell((0, -0.032, 2.055), (0.070, 0.092, 0.098), k=0.08)
    s.ell((0.056, -0.094, 2.112), (0.030, 0.026, 0.024), k=0.035, mirror=True)
    s.cap((0, -0.120, 2.188), (0, -0.146, 2.108), 0.007, 0.011, k=0.022)
    return s


def face(rng, tris=1000, jaw_tris=440, teeth=13):
    upper, lower = drowned(), drowned()
    upper.ell((0.046, -0.148, 2.160), (0.032, 0.058, 0.026), k=0.012, op=-1, mirror=True, rot=('Y', 8))
    LIP.cut_face(upper)
    lower.ell((0, -0.106, 1.968), (0.022, 0.022, 0.024), k=0.03)
    return [
        mask_part(upper, tris),
        chin_part(lower, LIP, (0.054, 0.088, 0.075), jaw_tris),
        ember(EYE, (0.0150, 0.011, 0.0130)),  # the other eye is hidden by hair
        throat((0, -0.022, 2.032), (0.050, 0.068, 0.054)),
        neck_part(0.8),
        *needles(spline(TEETH, teeth) + a3(0, 0.012, 0), 0.030, 0.085 / teeth, rng, gap=0.004),
    ]


def hair(rng, length=0.80, strands=15, columns=5):
    """Hair with long strands that hang over one half of the face and down the back."""
    cap = (
        Sdf()
        .ell((0, 0.012, 2.200), (0.122, 0.134, 0.150))
        .ell((0.050, -0.150, 2.130), (0.062, 0.100, 0.120), k=0.012, op=-1)
        .box((0, 0, 1.95), (0.4, 0.4, 0.16), k=0.01, op=-1)
    )
    parts = [cap.part('haircap', (-0.17, -0.17, 2.05), (0.17, 0.18, 2.38), 0.0075, 360).bone('Bip001 Head')]
    for i in range(strands):
        azimuth = lerp(88, 352, i / (strands - 1))  # from behind her left ear around the head to the middle of the forehead
        a = math.radians(azimuth)
        out = a3(math.sin(a), -math.cos(a), 0)
        front = azimuth > 292
        long = (0.52 if front else length) * rng.uniform(0.85, 1.1)
        sway = rng.uniform(-0.03, 0.03)
        away = 0.152 if front else 0.180
        path = [
            a3(0, 0.01, 2.27) + out * 0.105,
            a3(0, 0.01, 2.14) + out * 0.138,
            a3(0, 0.01, 2.02) + out * (away - 0.015),
            a3(sway, 0.02, 2.10 - long * 0.5) + out * away,
            a3(sway * 2, 0.03, 2.10 - long) + out * (away + 0.02),
        ]
        width = np.stack([np.array([0.030, 0.040, 0.042, 0.040, 0.034, 0.026, 0.016, 0.003]), [0.011] * 7 + [0.003]], 1)
        strand = sweep('hair', spline(path, 8), width, columns, out, dens=0.6)
        z = strand.V[:, 2]
        parts.append(loose_weights(strand, sstep(2.08, 1.92, z), sstep(1.92, 1.62, z), float(110 < azimuth < 260)))
    return parts


def umbrella(radius, ribs=9, depth=0.28, pole=0.84):
    """An upside-down umbrella on the origin: both sides of its canopy, ribs, and a lantern inside."""
    rows = 6

    def canopy(an, t, r, z):
        sag = 1 - 0.055 * t**2 * (1 - np.abs(np.cos(an * ribs / 2)))
        return r * np.cos(an) * sag, r * np.sin(an) * sag, z + 0.035 * t**2 * (1 - np.abs(np.cos(an * ribs / 2))) * radius / 0.6

    profile = [
        (radius * math.sin(t * pi / 2 * 0.98) + 0.004, pole + depth * 0.1 - depth * (1 - math.cos(t * pi / 2 * 0.98)))
        for t in np.linspace(1, 0.0, rows)
    ]
    outer = lathe('canopy', profile, ribs * 3, canopy, dens=0.9)
    parts = [
        outer,
        underside(outer, 'underside', 0.010, 0.6),
        sweep(
            'pole',
            np.array([a3(0, 0, -0.22), a3(0, 0, pole * 0.5), a3(0, 0, pole + depth * 0.1 + 0.07)]),
            np.array([0.013, 0.010, 0.006]),
            6,
            (0, 1, 0),
            cap0=True,
            cap1=True,
            dens=0.7,
        ),
    ]
    for i in range(ribs):
        a = i * 2 * pi / ribs + pi / 2
        out = a3(math.cos(a), math.sin(a), 0)
        parts.append(
            sweep(
                'rib',
                np.array([a3(0, 0, pole * 0.72), out * radius * 0.55 + a3(0, 0, pole - depth * 0.16)]),
                np.array([0.004, 0.003]),
                3,
                (0, 0, 1),
                dens=0.4,
            )
        )
    lamp = a3(0, 0, pole * 0.62)
    parts.append(Sdf().ell(lamp, (0.045, 0.045, 0.060)).part('lantern', lamp - 0.08, lamp + 0.08, 0.013, 90))
    return parts


# ---------------------------------------------------------------- paint
def paint_mask(c):
    x, y, z = c.P.T
    ax = np.abs(x)
    r = base(c, hexc('#dfe0e6'), hexc('#5a5a80'), K['white'], 9, 0.06)
    socket = np.hypot((ax - 0.046) / 0.036, (z - 2.160) / 0.030)
    r = mix(r, hexc('#5a2040'), 0.75 * sstep(1.6, 1.0, socket))
    r = mix(r, K['ink'], sstep(1.06, 0.92, socket))
    lips = sstep(1.0, 0.7, np.hypot(x / 0.034, (z - LIP.lip(x) - 0.002) / 0.013)) * (y < -0.07)
    r = mix(r, hexc('#7e1226'), 0.9 * lips)
    r = mix(r, hexc('#200814'), 0.9 * sstep(0.0045, 0.002, np.abs(z - LIP.lip(x) - 0.20 * np.clip(y + 0.135, 0, 0.14))) * (y < -0.01))
    veins = [
        [(0.10, 2.13), (0.084, 2.115), (0.078, 2.09), (0.062, 2.07)],
        [(0.084, 2.115), (0.066, 2.110)],
        [(0.07, 2.26), (0.058, 2.235), (0.066, 2.21)],
    ]
    return mix(r, hexc('#6a6a9a'), 0.8 * lines(c, x, z, veins, 0.0030) * (y < 0))


def paint_canopy(c):
    r = base(c, hexc('#b01426'), hexc('#4a0612'), hexc('#ff7a60'), 10, 0.14)
    r = mix(r, hexc('#5a0814'), 0.55 * sstep(0.10, 0.06, np.minimum((c.s * 9) % 1, 1 - (c.s * 9) % 1)))
    ring = (np.abs(c.t - 0.16) < 0.012) | (np.abs(c.t - 0.72) < 0.010)
    r = mix(r, hexc('#f0d8c0'), 0.75 * ring)
    petals = np.abs(np.sin(c.s * 9 * pi)) * 0.13 > np.abs(c.t - 0.42)
    return mix(r, hexc('#f0d8c0'), 0.30 * petals)


def glow_underside(c):
    return hexc('#ff4a20') * (0.22 + 0.50 * sstep(0.25, 1.0, c.t))[:, None]


COAT = plain(('#2a2440', '#0c0a18', '#6a6698'))  # brushes that both of them need
LEGWEAR = dict(leg=plain(('#191524', 'ink', '#5a5a88')), shoe=plain(('#5a0c1c', 'ink', '#c0606a')))
DROWNED = plain(('#c8c8d8', '#3a3a5a', 'white'))
BAMBOO = plain(('#4b3230', 'ink', '#a07a5a'))
HEAD_BRUSHES = dict(
    FACE_BRUSHES,
    mask=paint_mask,
    chin=paint_mask,
    tooth=plain(('#e8e0d8', '#6a4a5a', 'white')),
    neck=DROWNED,
    hair=lambda c: base(c, hexc('#191524'), hexc('#06040c'), hexc('#7a7aa8'), 22, 0.20),
    canopy=paint_canopy,
    underside=plain(('#c8321e', '#6a0a14', '#ffb080')),
    pole=BAMBOO,
    rib=BAMBOO,
    lantern=flat('#ffd9a0'),
)
HEAD_GLOW = dict(
    FACE_GLOW,
    lantern=flat('#ffc070'),
    underside=glow_underside,
    canopy=lambda c: hexc('#ff2a14') * (0.20 + 0.25 * sstep(0.2, 1.0, c.t))[:, None],
    mask=lambda c: hexc('#ff5a2a') * (0.10 * np.clip(c.N[:, 2] + 0.7, 0, 1))[:, None],
)
