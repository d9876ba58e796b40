"""Small animals that hiders carry."""
from dress import *


def rabbit(at=(-0.055, 0.2, 0.945), colour='#e3d4d6', bone=SPINE1, tris=340):
    """A plush rabbit that looks out of a pack."""
    x, y, z = at
    g = Sdf()
    g.ell((x, y, z + 0.010), (0.046, 0.042, 0.042))
    g.ell((x, y, z - 0.045), (0.045, 0.04, 0.04), k=0.02)
    g.curve(
        [(x - 0.020, y, z + 0.04), (x - 0.040, y + 0.005, z + 0.10), (x - 0.080, y + 0.015, z + 0.12), (x - 0.100, y + 0.02, z + 0.085)],
        [0.014, 0.019, 0.018, 0.01],
        k=0.012,
    )
    g.curve(
        [(x + 0.017, y, z + 0.045), (x + 0.020, y + 0.005, z + 0.11), (x + 0.035, y + 0.015, z + 0.145)], [0.014, 0.018, 0.010], k=0.012
    )
    g.ell((x, y + 0.038, z), (0.018, 0.016, 0.014), k=0.01)
    part = g.part('rabbit', (x - 0.15, y - 0.07, z - 0.09), (x + 0.08, y + 0.08, z + 0.18), 0.006, tris)
    dot = lambda dx, dz, r: lambda c: sstep(r * 1.2, r * 0.85, np.hypot(c.P[:, 0] - x - dx, c.P[:, 2] - z - dz)) * (c.P[:, 1] > y)
    face = marked(
        cloth(colour, 40, 0.14),
        ('#2a1518', dot(-0.019, 0.017, 0.006)),
        ('#2a1518', dot(0.019, 0.017, 0.006)),
        ('#d3607a', dot(0, 0.005, 0.005)),
    )
    return wear(part, face, bone)


def bear(at, colour, bone, size=1.0, tris=300):
    """A teddy's head and shoulders, with a bandage around one ear."""
    x, y, z = at
    g = Sdf()
    g.ell((x, y, z), (0.052 * size, 0.046 * size, 0.048 * size))
    g.ell((x - 0.040 * size, y, z + 0.042 * size), (0.021 * size, 0.014 * size, 0.021 * size), k=0.008)
    g.ell((x + 0.040 * size, y, z + 0.042 * size), (0.021 * size, 0.014 * size, 0.021 * size), k=0.008)
    g.ell((x, y + 0.038 * size, z - 0.012 * size), (0.024 * size, 0.020 * size, 0.018 * size), k=0.008)
    g.ell((x, y, z - 0.060 * size), (0.050 * size, 0.040 * size, 0.035 * size), k=0.015)
    part = g.part('bear', np.array(at) - 0.11 * size, np.array(at) + 0.10 * size, 0.006, tris)
    dot = lambda dx, dz, r: lambda c: sstep(
        r * 1.2 * size, r * 0.85 * size, np.hypot(c.P[:, 0] - x - dx * size, c.P[:, 2] - z - dz * size)
    ) * (c.P[:, 1] > y)
    band = lambda c: line((c.P[:, 2] - z) / size - 0.030 + 0.55 * (c.P[:, 0] - x) / size, 0.009)
    return wear(
        part,
        marked(
            fur(colour, 120),
            ('#f6ecd8', band),
            ('#1c1014', dot(-0.018, 0.004, 0.0062)),
            ('#1c1014', dot(0.018, 0.004, 0.0062)),
            ('#3a2018', dot(0, -0.008, 0.0075)),
        ),
        bone,
    )


def bird(at, colour, bone, beak='#e0a040', owl=False, turn=0, tris=260):
    """A sitting dove that looks around, or a small owl."""
    g = Sdf()
    g.ell((0, 0.012, 0.045), (0.042, 0.058 if not owl else 0.046, 0.044 if not owl else 0.054))
    g.ell(
        (0, -0.034 if not owl else -0.010, 0.092 if not owl else 0.100),
        (0.029, 0.031, 0.030) if not owl else (0.043, 0.040, 0.036),
        k=0.025,
    )
    g.ell((0.036, 0.022, 0.050), (0.013, 0.050, 0.030), k=0.008, mirror=True)  # wings
    g.curve([(0, 0.05, 0.035), (0, 0.105, 0.020), (0, 0.135, 0.026)], [0.026, 0.024, 0.012], k=0.02)
    if owl:
        g.curve([(0.026, -0.012, 0.125), (0.036, -0.014, 0.150)], [0.014, 0.005], k=0.01, mirror=True)
    g.curve(
        [(0, -0.060 if not owl else -0.046, 0.090 if not owl else 0.098), (0, -0.080 if not owl else -0.060, 0.083 if not owl else 0.088)],
        [0.008, 0.004],
        k=0.003,
    )
    p = g.part('bird', (-0.07, -0.11, -0.02), (0.07, 0.16, 0.17), 0.0055, tris)
    body = p.V.copy()
    p.attr.update(bx=body[:, 0], by=body[:, 1], bz=body[:, 2])
    eye = (0.022, -0.048, 0.098) if not owl else (0.020, -0.044, 0.104)
    near = lambda c, r: sstep(r * 1.25, r * 0.8, np.sqrt((np.abs(c.bx) - eye[0]) ** 2 + (c.by - eye[1]) ** 2 + (c.bz - eye[2]) ** 2))
    feathers = lambda c: 0.35 * (np.abs(c.bx) > 0.030) * (np.sin(c.by * 260 + c.bz * 90) > 0.35) * (c.by > -0.01)
    marks = [('#7a6a80', feathers), (beak, lambda c: sstep(-0.062, -0.067, c.by) if not owl else sstep(-0.050, -0.054, c.by))]
    if owl:
        marks += [('#fff6e0', lambda c: near(c, 0.018)), ('#f0b030', lambda c: near(c, 0.013)), ('#1a1018', lambda c: near(c, 0.007))]
    else:
        marks += [('#1a1018', lambda c: near(c, 0.006))]
    p.xform(T(*at) @ R('Z', turn))
    return wear(p, marked(cloth(colour, 40, 0.10), *marks), bone)
