"""What the masks share: charts unrolled from the middle of a face, a mouth cut across it, needles for teeth, a glowing throat."""
from bones import HINGE
from qm import *


def azimuthal(part, centre, density, scale=0.14):
    """One chart, unrolled from the direction in which the face looks."""
    d = norm(part.V - centre)
    angle = np.arccos(np.clip(-d[:, 1], -1, 1))
    q = norm(np.stack([d[:, 0], d[:, 2]], 1)) * angle[:, None] * scale
    part.uv = [[tuple(q[i]) for i in f] for f in part.F]
    part.dens = density
    return part


class Mouth:
    """A grin across the whole face: a curve that rises toward the ears. The face ends above it, the jaw begins below."""

    def __init__(s, height, rise, gap, back=0.30):
        s.height, s.rise, s.gap, s.back = height, rise, gap, back

    def lip(s, x):
        return s.height + s.rise * x * x

    def above(s, shift):
        """Distance to what lies under the curve, moved up by shift"""
        return lambda P: (P[..., 2] - s.lip(P[..., 0]) - shift - s.back * np.clip(P[..., 1] + 0.135, 0, 0.14)) * 0.8

    def cut_face(s, sdf):
        return sdf.add(s.above(s.gap), k=0.008, op=-1)

    def cut_jaw(s, sdf):
        above = s.above(-s.gap)
        return sdf.add(lambda P: -above(P), k=0.006, op=-1)


def needles(line, length, width, rng, gap=0.013):
    """Pointed teeth along a line, from above and from below."""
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
    """What glows behind the teeth; it stretches when the jaw drops."""
    centre, radii = np.asarray(centre, float), np.asarray(radii, float)
    part = Sdf().ell(centre, radii).part('throat', centre - radii - 0.03, centre + radii + 0.03, 0.012, tris)
    low = sstep(centre[2] + 0.015, centre[2] - 0.035, part.V[:, 2])
    return part.weights({'Bip001 Head': 1 - low, 'Bip001 Jaw': low})


def glow_throat(c):
    deep = np.exp(-((np.abs(c.P[:, 0]) / 0.055) ** 2))
    return mix(hexc('#c02a0c') * 0.7, hexc('#ffb050'), deep)


def neck_part(width=1.0, tris=190):
    s = Sdf().ell((0, 0.02, 2.17), (0.108, 0.115, 0.14)).cap((0, 0.03, 2.08), (0, 0.035, 1.82), 0.052 * width, 0.062 * width, k=0.05)
    part = s.part('neck', (-0.14, -0.13, 1.78), (0.14, 0.16, 2.34), 0.012, tris)
    head = sstep(1.97, 2.03, part.V[:, 2])
    return part.weights({'Bip001 Head': head, 'Bip001 Neck': 1 - head})
