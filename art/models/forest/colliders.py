"""The colliders besides the floor: the banks around it, and everything that blocks the way. Points are in the game's axes."""
from ground import reach
from plan import AREAS, BLOCKS, OPENINGS
from slabs import box, edges, joined, prism

THICK = 0.2
DEEP, TALL = 0.6, 7.0  # how far a bank's collider extends below and above the floor, so that the camera can never look over it from outside


def banks():
    for a in AREAS.values():
        for line, at, (low, high) in edges(a):
            ways = sorted(o.span for o in OPENINGS if a.name in (o.a, o.b) and o.line == line and o.at == at)
            stops = [low, *(v for way in ways for v in way), high]
            for start, end in zip(stops[::2], stops[1::2]):
                if end - start > 0.01:
                    floor = [a.height(*((at, s) if line == 'x' else (s, at))) for s in (start, end)]
                    yield prism(line, at, THICK, [(s, y - DEEP, y + TALL) for s, y in zip((start, end), floor)])


def blocks():
    for b in BLOCKS:
        floor = reach(b, 0)
        yield box((floor.x0, floor.x1), (b.y - 0.1, b.y + b.tall), (floor.z0, floor.z1))


def walls():
    return joined([*banks(), *blocks()])
