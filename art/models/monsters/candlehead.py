"""The head of the candle lord and his servant: a grinning mask below melted candles. It is drawn at a boss's size."""
from faces import *
from wax import *

GRIN = Mouth(2.019, 9.5, 0.010)
TEETH = [
    (-0.094, -0.052, 2.112),
    (-0.074, -0.098, 2.062),
    (-0.038, -0.130, 2.030),
    (0, -0.139, 2.021),
    (0.038, -0.130, 2.030),
    (0.074, -0.098, 2.062),
    (0.094, -0.052, 2.112),
]
EYE = a3(0.050, -0.112, 2.168)


def mask(tris):
    s = Sdf()
    s.ell((0, 0, 2.19), (0.120, 0.126, 0.150))
    s.ell((0, -0.035, 2.055), (0.082, 0.096, 0.085), k=0.07)
    s.ell((0.074, -0.086, 2.108), (0.034, 0.030, 0.021), k=0.03, mirror=True)  # cheekbones
    s.ell((0.052, -0.128, 2.062), (0.016, 0.012, 0.030), k=0.02, mirror=True)  # folds next to the grin
    s.cap((-0.078, -0.106, 2.212), (-0.012, -0.130, 2.226), 0.017, 0.013, k=0.025, mirror=True)  # angry eyebrows
    s.cap((0, -0.130, 2.205), (0, -0.146, 2.118), 0.010, 0.012, k=0.02)
    s.ell((0.051, -0.152, 2.166), (0.037, 0.062, 0.040), k=0.010, op=-1, mirror=True, rot=('Y', -22))
    s.ell((0.012, -0.160, 2.100), (0.0065, 0.02, 0.014), k=0.006, op=-1, mirror=True)
    GRIN.cut_face(s)
    return mask_part(s, tris, half=0.17, density=1.9, hidden=0.07)


def jaw(tris):
    """A bare jawbone with its hinge in front of the ears."""
    s = Sdf()
    s.curve(
        [(0.088, 0.004, 2.112), (0.090, -0.028, 2.045), (0.072, -0.092, 1.995), (0.034, -0.130, 1.980), (0, -0.136, 1.978)],
        [0.017, 0.022, 0.025, 0.027, 0.027],
        k=0.012,
        mirror=True,
    )
    s.ell((0, -0.132, 1.955), (0.036, 0.024, 0.034), k=0.03)  # long chin
    s.ell((0.020, -0.146, 1.936), (0.014, 0.012, 0.014), k=0.014, mirror=True)
    GRIN.cut_jaw(s)
    part = s.part('jaw', (-0.15, -0.2, 1.88), (0.15, 0.06, 2.16), 0.0055, tris, sym=True)
    part.dens = 1.5
    return part.bone('Bip001 Jaw')


def face(rng, tris=1650, jaw_tris=600, teeth=19):
    return [
        mask(tris),
        jaw(jaw_tris),
        throat((0, -0.030, 2.035), (0.070, 0.080, 0.060)),
        neck_part(),
        *embers(EYE, (0.0165, 0.012, 0.0165), 1.6),
        *needles(spline(TEETH, teeth), 0.033, 0.125 / teeth, rng),
    ]


class Crown:
    """The candles on the head, with wax that has run down."""

    def __init__(s, candles, runs, tris):
        """`candles`: ((x, y), length, radius, lean in degrees); `runs`: lengths of the drops of wax around the head."""
        wax = Sdf()
        wax.ell((0, 0.015, 2.225), (0.126, 0.134, 0.134))
        wax.box((0, 0, 2.0), (0.4, 0.4, 0.252), k=0.03, op=-1)
        wax.ell((0, -0.17, 2.17), (0.105, 0.08, 0.105), k=0.02, op=-1)
        drips(wax, (0, 0.005), (0.120, 0.130), 2.280, runs)
        for (x, y), _, r, _ in candles:
            wax.ell((x, y, 2.35), (r * 1.7, r * 1.7, 0.03), k=0.03)
        s.parts = [wax.part('wax', (-0.19, -0.2, 1.98), (0.19, 0.2, 2.42), 0.0065, tris).bone('Bip001 Head')]
        s.lights = []
        for (x, y), length, r, lean in candles:
            foot = a3(x, y, 2.335)
            top = foot + a3(x * 0.25 + math.sin(math.radians(lean)) * length * 0.3, y * 0.3, length)
            fire = flame(top, size=0.65 + 16 * r)
            free = sstep(0, 0.09, fire.V[:, 2] - top[2])  # the tip of the flame sways, but not its foot
            s.parts += [candle(foot, top, r).bone('Bip001 Head'), fire.weights({'Bip001 Head': 1 - free, 'D_Top': free})]
            s.lights.append(top + a3(0, 0, 0.05))


# ---------------------------------------------------------------- paint
CRACKS = [
    [(0.02, 2.30), (0.028, 2.262), (0.016, 2.236), (0.034, 2.210)],
    [(0.028, 2.262), (0.05, 2.256)],
    [(-0.105, 2.19), (-0.088, 2.150), (-0.072, 2.128), (-0.082, 2.095)],
    [(-0.075, 2.245), (-0.06, 2.22), (-0.07, 2.20)],
    [(0.095, 2.10), (0.082, 2.07), (0.088, 2.05), (0.07, 2.02)],
]
JAW_CRACKS = [[(0.02, 2.0), (0.028, 1.975), (0.018, 1.955), (0.026, 1.93)], [(-0.07, 2.01), (-0.06, 1.985), (-0.066, 1.965)]]


def paint_mask(c):
    x, _, z = c.P.T
    ax = np.abs(x)
    r = BONE(c)
    socket = np.hypot((ax - 0.051) / 0.043, (z - 2.166) / 0.047)
    r = mix(r, hexc('#4a1a2c'), 0.8 * sstep(1.5, 0.95, socket))
    r = mix(r, K['ink'], sstep(1.04, 0.88, socket))
    r = mix(r, hexc('#7a1226'), 0.8 * sstep(0.028, 0.004, np.abs(z - GRIN.lip(x) - 0.009)))
    r = mix(r, K['ink'], sstep(0.016, 0.010, np.hypot(ax - 0.012, (z - 2.10) * 0.7)))
    r = mix(r, hexc('#3b2430'), 0.9 * lines(c, x, z, CRACKS, 0.0028))
    r = mix(r, hexc('#b03a4a'), 0.35 * np.exp(-(((ax - 0.078) / 0.022) ** 2) - ((z - 2.105) / 0.018) ** 2))
    tear = sstep(0.0058, 0.0035, np.abs(ax - 0.050 - 0.003 * np.sin(z * 90))) * sstep(2.048, 2.065, z) * sstep(2.135, 2.12, z)
    return mix(r, K['ink'], 0.85 * tear)


def paint_jaw(c):
    x, y, z = c.P.T
    r = mix(BONE(c), hexc('#7a1226'), 0.75 * sstep(0.026, 0.004, np.abs(z - GRIN.lip(x) + 0.009)))
    inside = sstep(0.2, 0.7, (norm(a3(0, 0, 2.0) - c.P) * c.N).sum(1))
    return mix(mix(r, hexc('#3b2430'), 0.9 * lines(c, x, z, JAW_CRACKS, 0.0026) * (y < -0.05)), hexc('#4a0c1a'), inside)


def paint_candle(c):
    return mix(base(c, hexc('#e4cf9f'), K['wax_dark'], K['wax_light'], 14, 0.1), K['candle'], 0.8 * sstep(0.45, 1, c.t))


def paint_flame(c):
    """A yellow heart above the wick, and an orange tip, so that flames stand out against the pale wax."""
    return mix(mix(hexc('#ff6a10'), hexc('#ffc860'), sstep(0.02, 0.2, c.t)), hexc('#ff5a08'), sstep(0.25, 0.8, c.t))


def glow_mask(c):
    x, _, z = c.P.T
    crown = np.clip((z - 2.02) * 0.45, 0, 0.12) * np.clip(c.N[:, 2] + 0.6, 0, 1)  # light from above
    return socket_glow(x, z, (0.050, 2.166), (0.040, 0.044)) + hexc('#ff8a3a') * crown[:, None]


HEAD_BRUSHES = dict(
    FACE_BRUSHES,
    mask=paint_mask,
    jaw=paint_jaw,
    wax=lambda c: mix(WAX(c), K['wax_light'], 0.35 * sstep(2.30, 2.40, c.P[:, 2])),
    candle=paint_candle,
    flame=lambda c: 0.3 * paint_flame(c),  # dark, because the game adds the glow, and the sum would be white
)
HEAD_GLOW = dict(
    FACE_GLOW,
    flame=paint_flame,
    mask=glow_mask,
    candle=lambda c: hexc('#ff8a2a') * (0.14 + 0.62 * sstep(0.3, 1, c.t))[:, None],
    wax=lambda c: hexc('#ff7a2a') * (0.12 + 0.34 * sstep(2.22, 2.40, c.P[:, 2]) * c.ao)[:, None],
)
