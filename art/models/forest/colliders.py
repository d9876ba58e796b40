"""What rays meet: the floor up to the banks, the banks, and everything that stands in the way. Points are in the game's axes."""
from plan import AREAS, BLOCKS, OPENINGS
from slabs import box, joined, prism

THICK = 0.2
DEEP, TALL = 0.6, 7.0  # how far a bank's slab reaches below and above the floor: the camera never looks over it from outside


def floors():
    """Two triangles an area, facing up. Neighbours overlap by a hair, so that no ray slips through between them."""
    V, F = [], []
    for a in AREAS.values():
        n = len(V)
        (x0, x1), (z0, z1) = ((s[0] - 0.01, s[1] + 0.01) for s in (a.x, a.z))
        V += [(x, a.height(x, z), z) for x, z in ((x0, z0), (x0, z1), (x1, z1), (x1, z0))]
        F += [(n, n + 1, n + 2), (n, n + 2, n + 3)]
    return V, F


def banks():
    for a in AREAS.values():
        for line, at, (low, high) in (('x', a.x[0], a.z), ('x', a.x[1], a.z), ('z', a.z[0], a.x), ('z', a.z[1], a.x)):
            ways = sorted(o.span for o in OPENINGS if a.name in (o.a, o.b) and o.line == line and o.at == at)
            stops = [low, *(v for way in ways for v in way), high]
            for start, end in zip(stops[::2], stops[1::2]):
                if end - start > 0.01:
                    floor = [a.height(*((at, s) if line == 'x' else (s, at))) for s in (start, end)]
                    yield prism(line, at, THICK, [(s, y - DEEP, y + TALL) for s, y in zip((start, end), floor)])


def walls():
    return joined([*banks(), *(box(b.x, (b.y - 0.1, b.y + b.tall), b.z) for b in BLOCKS)])
