"""Parts that several masks use: charts that are unrolled from the middle of a face, a wide mouth, pointed teeth, a glowing throat."""
from brushes import *


def azimuthal(part, centre, density, scale=0.14):
    """Gives a part a single uv chart, unrolled from the direction in which the face looks."""
    d = norm(part.V - centre)
    angle = np.arccos(np.clip(-d[:, 1], -1, 1))
    q = norm(np.stack([d[:, 0], d[:, 2]], 1)) * angle[:, None] * scale
    part.uv = [[tuple(q[i]) for i in f] for f in part.F]
    part.dens = density
    return part


def mask_part(sdf, tris, name='mask', half=0.16, front=0.20, back=0.16, density=1.8, hidden=0.06, sym=True):
    """The front of a face, as a shell with one chart. What is entirely behind `hidden` is covered by hair, hood or hat, and left out."""
    part = sdf.part(name, (-half, -front, 1.93), (half, back, 2.38), 0.0055, tris, sym=sym)
    part.F = [f for f in part.F if part.V[list(f)][:, 1].min() < hidden]
    return azimuthal(part, a3(0, 0.03, 2.14), density).bone('Bip001 Head')


def chin_part(sdf, mouth, hollow, tris, density=1.5):
    """The lower half of a face: an open shell below the mouth that moves with the jaw. `hollow`: the radii of the space inside."""
    sdf.ell((0, -0.010, 2.040), hollow, k=0.008, op=-1)
    mouth.cut_jaw(sdf)
    sdf.box((0, 0.16, 2.0), (0.2, 0.12, 0.3), k=0.01, op=-1)
    part = sdf.part('chin', (-0.14, -0.2, 1.88), (0.14, 0.10, 2.14), 0.0055, tris, sym=True)
    part.dens = density
    return part.bone('Bip001 Jaw')


def ember(at, radii, density=1.0):
    """A burning eye in its socket."""
    part = Sdf().ell(at, radii).part('ember', at - 0.03, at + 0.03, 0.0045, 40)
    part.dens = density
    return part.bone('Bip001 Head')


def embers(at, radii, density=1.0):
    return [ember(at * a3(side, 1, 1), radii, density) for side in (1, -1)]


class Mouth:
    """A wide grin, as a curve that rises toward the ears. The face ends above it, and the jaw begins below."""

    def __init__(s, height, rise, gap, back=0.30):
        s.height, s.rise, s.gap, s.back = height, rise, gap, back

    def lip(s, x):
        return s.height + s.rise * x * x

    def above(s, shift):
        """The signed distance to the space below the curve, which is moved up by `shift`."""
        return lambda P: (P[..., 2] - s.lip(P[..., 0]) - shift - s.back * np.clip(P[..., 1] + 0.135, 0, 0.14)) * 0.8

    def cut_face(s, sdf):
        return sdf.add(s.above(s.gap), k=0.008, op=-1)

    def cut_jaw(s, sdf):
        above = s.above(-s.gap)
        return sdf.add(lambda P: -above(P), k=0.006, op=-1)


def needles(line, length, width, rng, gap=0.013):
    """Two rows of pointed teeth along a line."""
    teeth, count = [], len(line)
    for i in range(1, count - 1):
        middle = 1 - abs(i - (count - 1) / 2) / (count * 0.65)
        for upper in (True, False):
            long = length * middle * rng.uniform(0.7, 1.25)
            way = a3(0, 0.004, -1 if upper else 1)
            root = line[i] + a3(0.004 * (not upper), 0.012, gap if upper else -gap)
            path = np.array([root, root + way * long * 0.6, root + way * long * 1.2])
            tooth = sweep('tooth', path, np.array([1, 0.73, 0.05]) * width, 4, (0, 1, 0), dens=0.7)
            teeth.append(tooth.bone('Bip001 Head' if upper else 'Bip001 Jaw'))
    return teeth


def throat(centre, radii, tris=150):
    """The glowing throat behind the teeth. It stretches when the jaw opens."""
    centre, radii = np.asarray(centre, float), np.asarray(radii, float)
    part = Sdf().ell(centre, radii).part('throat', centre - radii - 0.03, centre + radii + 0.03, 0.012, tris)
    low = sstep(centre[2] + 0.015, centre[2] - 0.035, part.V[:, 2])
    return part.weights({'Bip001 Head': 1 - low, 'Bip001 Jaw': low})


def glow_throat(c):
    deep = np.exp(-((np.abs(c.P[:, 0]) / 0.055) ** 2))
    return mix(hexc('#c02a0c') * 0.7, hexc('#ffb050'), deep)


def socket_glow(x, z, at, radii):
    """Light on the edges of both eye sockets. `x`, `z`: the painted points; `at`: the middle of the left socket."""
    from_middle = np.hypot((np.abs(x) - at[0]) / radii[0], (z - at[1]) / radii[1])
    return hexc('#ff4a14') * (0.55 * np.exp(-(((from_middle - 0.35) / 0.45) ** 2)) * (from_middle < 1.05))[:, None]


def neck_part(width=1.0, tris=190):
    s = Sdf().ell((0, 0.02, 2.17), (0.108, 0.115, 0.14)).cap((0, 0.03, 2.08), (0, 0.035, 1.82), 0.052 * width, 0.062 * width, k=0.05)
    part = s.part('neck', (-0.14, -0.13, 1.78), (0.14, 0.16, 2.34), 0.012, tris)
    head = sstep(1.97, 2.03, part.V[:, 2])
    return part.weights({'Bip001 Head': head, 'Bip001 Neck': 1 - head})


# Brushes that most heads need; each adds its own.
FACE_BRUSHES = dict(
    ember=flat('#ffd27a'),
    throat=glow_throat,
    tooth=plain(('#f0e4c4', '#7a4a3a', 'white')),
    neck=plain(('#241a2a', 'ink', '#4a3a52')),
)
FACE_GLOW = dict(ember=flat('#ffe0a0'), throat=glow_throat)
