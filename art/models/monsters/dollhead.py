"""The head of the doll maker and her servant: a ventriloquist's doll with a button and a glass eye.
Above it is the wooden cross from which she hangs by glowing threads.
"""
from faces import *

SLOT = 0.036  # half the width of the moving part of the chin
LIP_HEIGHT = 2.046
EYES = a3(0.050, -0.110, 2.150)


def porcelain():
    s = Sdf()
    s.ell((0, 0.004, 2.185), (0.122, 0.126, 0.145))
    s.ell((0, -0.034, 2.075), (0.094, 0.096, 0.088), k=0.07)
    s.ell((0.064, -0.096, 2.092), (0.032, 0.028, 0.030), k=0.035, mirror=True)
    s.ell((0, -0.142, 2.112), (0.012, 0.012, 0.012), k=0.02)
    return s


def in_slot(grow=0.0):
    """The signed distance to the moving part of the chin."""

    def f(P):
        return np.maximum(np.abs(P[..., 0]) - SLOT - grow, P[..., 2] - LIP_HEIGHT - grow)

    return f


def face(tris=1150, jaw_tris=260):
    upper, lower = porcelain(), porcelain()
    slot = in_slot(0.0015)
    upper.add(lambda P: np.maximum(slot(P), P[..., 1] + 0.02), k=0.004, op=-1)
    outside = in_slot(-0.0015)
    lower.add(lambda P: -outside(P), k=0.004, op=-1)
    lower.box((0, 0.12, 2.0), (0.2, 0.16, 0.3), k=0.004, op=-1)
    jaw = lower.part('chin', (-0.07, -0.2, 1.92), (0.07, 0.0, 2.08), 0.0050, jaw_tris, sym=True)
    jaw.dens = 1.6
    glass = EYES * a3(-1, 1, 1)
    eye = Sdf().ell(glass + a3(0, 0.004, 0), (0.030, 0.022, 0.030)).part('glass', glass - 0.05, glass + 0.05, 0.006, 110)
    eye.dens = 1.5
    button = lathe('button', [(0.034, 0), (0.035, 0.007), (0.030, 0.012), (0.024, 0.008), (0.003, 0.008)], 14, cap1=True, angle=50)
    button.dens = 1.4
    button.xform(T(*(EYES + a3(0.004, -0.014, 0))) @ R('Z', 18) @ R('X', 90))
    return [
        mask_part(upper, tris, half=0.17, back=0.17),
        jaw.bone('Bip001 Jaw'),
        eye.bone('Bip001 Head'),
        button.bone('Bip001 Head'),
        throat((0, -0.030, 2.020), (0.040, 0.060, 0.045), 100),
        neck_part(0.75),
    ]


def hair(rng):
    """Smooth hair with a parting, and a bun like a pincushion."""
    s = Sdf().ell((0, 0.012, 2.200), (0.130, 0.136, 0.142))
    s.ell((0, -0.150, 2.130), (0.092, 0.100, 0.118), k=0.012, op=-1)
    s.box((0, 0, 1.95), (0.4, 0.4, 0.14), k=0.01, op=-1)
    s.ell((0, 0.040, 2.365), (0.072, 0.070, 0.058), k=0.010)
    s.ell((0.118, 0.0, 2.10), (0.036, 0.044, 0.060), k=0.012, mirror=True)  # loops over the ears
    parts = [s.part('hair', (-0.18, -0.17, 2.0), (0.18, 0.18, 2.45), 0.007, 620, sym=True).bone('Bip001 Head')]
    for _ in range(6):
        way = norm(a3(rng.uniform(-1, 1), rng.uniform(-0.9, 0.5), rng.uniform(0.2, 0.9)))
        foot = a3(0, 0.040, 2.365) + way * 0.05
        parts.append(sweep('needle', np.array([foot, foot + way * 0.10]), np.array([0.0038, 0.0022]), 4, (0.2, 1, 0.1), dens=0.5).bone('Bip001 Head'))
        parts.append(
            Sdf().ell(foot + way * 0.10, 0.0095).part('bead', foot + way * 0.10 - 0.015, foot + way * 0.10 + 0.015, 0.006, 16).bone('Bip001 Head')
        )
    return parts


def cross(height, span, depth):
    """The wooden cross, which stays upright above the head in all poses. Returns its parts and the ends for the threads."""
    bar = lambda a, b, r: sweep(
        'wood',
        spline([a, lerp(np.array(a, float), np.array(b, float), 0.5) + a3(0, 0, 0.008), b], 5),
        np.stack([np.array([1.1, 1, 1.15, 1, 1.1]) * r, np.full(5, r * 0.62)], 1),
        6,
        (0, 0, 1),
        cap0=True,
        cap1=True,
        dens=0.8,
    )
    parts = [
        bar((-span, 0, height), (span, 0, height), 0.020),
        bar((0, depth, height + 0.016), (0, -depth * 1.3, height + 0.016), 0.020),
        bar((-span * 0.62, -depth * 0.75, height + 0.03), (span * 0.62, -depth * 0.75, height + 0.03), 0.016),
    ]
    ends = dict(
        wristL=a3(span, 0, height),
        wristR=a3(-span, 0, height),
        elbowL=a3(span * 0.60, -depth * 0.75, height + 0.02),
        elbowR=a3(-span * 0.60, -depth * 0.75, height + 0.02),
        back=a3(0, depth * 0.95, height),
        brow=a3(0, -depth * 1.2, height),
    )
    return [p.bone('D_Top') for p in parts], ends


def thread(a, b, bone, thick=0.0042):
    """A straight glowing thread from the cross to a limb."""
    part = sweep('thread', np.array([a, b]), np.full(2, thick), 3, (0.3, 1, 0.1), dens=1)
    part.uv = [[(u * 5, v * 0.06) for u, v in face] for face in part.uv]  # the thread has only one colour, so its chart can be short
    if bone == 'D_Top':
        return part.bone(bone)
    upper = np.array([1.0] * 3 + [0.0] * 3)
    return part.weights({'D_Top': upper, bone: 1 - upper})


# ---------------------------------------------------------------- paint
def paint_mask(c):
    x, y, z = c.P.T
    ax = np.abs(x)
    r = base(c, hexc('#f2e2d2'), hexc('#8a6474'), K['white'], 9, 0.05)
    r = mix(r, hexc('#c8384e'), 0.55 * np.exp(-(((ax - 0.070) / 0.022) ** 2) - ((z - 2.094) / 0.020) ** 2) * (y < 0))
    lips = (ax < 0.026 - 0.9 * np.abs(z - LIP_HEIGHT)) * (np.abs(z - LIP_HEIGHT) < 0.017) * (y < -0.08)
    r = mix(r, hexc('#a01228'), lips * 1.0)
    slot = np.maximum(sstep(0.0042, 0.002, np.abs(ax - SLOT)) * (z < LIP_HEIGHT + 0.002), sstep(0.0036, 0.0016, np.abs(z - LIP_HEIGHT)) * (ax < SLOT))
    r = mix(r, hexc('#2a0a16'), 0.95 * slot * (y < -0.02))
    socket = np.hypot((x + 0.050) / 0.038, (z - 2.150) / 0.038)
    r = mix(r, hexc('#3a1020'), sstep(1.25, 0.95, socket) * (y < 0))
    brows = [[(0.022, 2.206), (0.054, 2.222), (0.088, 2.204)], [(-0.022, 2.212), (-0.054, 2.232), (-0.090, 2.212)]]
    r = mix(r, hexc('#3a1a24'), 0.9 * lines(c, x, z, brows, 0.0055) * (y < 0))
    stitches = [[(0.050, 2.116), (0.056, 2.080), (0.050, 2.050)]] + [[(0.044, h), (0.062, h + 0.002)] for h in (2.108, 2.092, 2.076, 2.060)]
    cracks = [[(-0.09, 2.25), (-0.066, 2.262), (-0.05, 2.245), (-0.03, 2.26)], [(-0.088, 2.10), (-0.074, 2.078), (-0.08, 2.055)]]
    return mix(r, hexc('#3b2430'), 0.85 * lines(c, x, z, stitches + cracks, 0.0028) * (y < 0))


def paint_glass(c):
    d = np.hypot(c.P[:, 0] + 0.050, c.P[:, 2] - 2.150)
    r = mix(hexc('#fff0d0'), hexc('#ff5a24'), sstep(0.008, 0.014, d))
    r = mix(r, hexc('#8a0f1c'), sstep(0.016, 0.024, d))
    return mix(r, K['ink'], sstep(0.0075, 0.0060, d))


def paint_button(c):
    local = c.P - EYES
    r = plain(('#1e1524', 'ink', '#8a7a98'))(c)
    holes = np.hypot(np.abs(local[:, 0] - 0.002) - 0.008, np.abs(local[:, 2]) - 0.008) < 0.0042
    thread_ = (np.abs(np.abs(local[:, 0] - 0.002) - np.abs(local[:, 2])) < 0.003) * (np.hypot(local[:, 0], local[:, 2]) < 0.014)
    return mix(mix(r, K['ink'], holes * 1.0), hexc('#c8283a'), thread_ * 1.0)


def paint_hair(c):
    x, y, z = c.P.T
    r = base(c, hexc('#2a1a26'), K['ink'], hexc('#7a5a70'), 10, 0.14)
    strands = np.sin(np.arctan2(y, x) * 34 + 6 * z) > 0.55
    bun = sstep(2.320, 2.326, z)
    r = mix(r, hexc('#5a4054'), 0.4 * strands * (1 - bun))
    cushion = mix(CRIMSON(c), K['crimson_dark'], 0.7 * (np.abs(((np.arctan2(y - 0.04, x) * 4 / pi) % 1) - 0.5) < 0.06))
    return mix(r, cushion, bun)


PORCELAIN = plain(('#e2cdbd', '#6a4454', 'white'))
STEEL = plain(('#9aa0b8', '#2a2a44', 'white'))
HEAD_BRUSHES = dict(
    FACE_BRUSHES,
    mask=paint_mask,
    chin=paint_mask,
    glass=paint_glass,
    button=paint_button,
    neck=PORCELAIN,
    hair=paint_hair,
    needle=plain(('#b8bcd0', '#4a4a68', 'white')),
    bead=GOLD,
    wood=WOOD,
    thread=flat('#ff4a3a'),
)
HEAD_GLOW = dict(
    glass=paint_glass,
    throat=glow_throat,
    thread=flat('#ff4a34'),
    mask=lambda c: hexc('#ff3a20') * (0.25 * np.exp(-((np.hypot(c.P[:, 0] + 0.05, c.P[:, 2] - 2.15) / 0.05) ** 2)))[:, None],
)
