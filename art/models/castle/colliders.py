"""The colliders besides the floors: walls with their doors, balustrades, and all furniture that blocks the way.

Points are (x, y, z) in the game's axes.
"""
from itertools import combinations

from ground import FROM_BLOCK, reach
from slabs import box, edges, joined, prism

from plan import AREAS, BAY_HALF, BAY_SPAN, BAYS, BLOCKS, CLOCK, DOOR, OPENINGS, RAIL, RAILS, UPPER, WALL, Slope

TALL = 2.0  # colliders of at least this height also stop the camera


def covers(span, a, b):
    return span[0] <= a + 1e-6 and span[1] >= b - 1e-6


def wall_slabs():
    """The colliders of all walls. Each line of the plan is cut at all corners and openings. A piece is solid from floor to ceiling,
    except where there is a door or a balustrade.
    """
    lines = {}
    for a in AREAS.values():
        for line, at, span in edges(a):
            lines.setdefault((line, round(at, 4)), []).append((a, span))
    for (line, at), sides in lines.items():
        ways = [o for o in OPENINGS if o.line == line and abs(o.at - at) < 1e-4]
        rails = [r for r in RAILS if r[0] == line and abs(r[1] - at) < 1e-4]
        cuts = sorted({v for _, s in sides for v in s} | {v for o in ways for v in o.span} | {v for r in rails for v in r[2]})
        for a, b in zip(cuts, cuts[1:]):
            if b - a < 1e-4:
                continue
            if any(covers(span, a, b) and isinstance(area.y, Slope) and (area.y.axis == 'x') != (line == 'x') for area, span in sides):
                continue  # the sides of a flight of stairs are slanted, and open above the banister: see `stair_slabs`
            solid = []
            for area, span in sides:
                if covers(span, a, b):
                    floor = area.height(at, a) if line == 'x' else area.height(a, at)
                    solid.append((floor, area.top))
            for o in ways:
                if covers(o.span, a, b):
                    base = AREAS[o.a].height(at, a) if line == 'x' else AREAS[o.a].height(a, at)
                    solid = cut(solid, base - 0.1, base + DOOR if o.door else 99)
            for _, _, span, base in rails:
                if covers(span, a, b):
                    solid = cut(solid, base + RAIL, 99)
            for area in AREAS.values():
                if below(area, line, at, a, b):
                    solid = [(low, min(high, area.floor)) if low < area.floor else (low, high) for low, high in solid]
            for low, high in merged(solid):
                yield prism(line, at, WALL, [(a, low, high), (b, low, high)])


def below(area, line, at, a, b):
    """Whether the piece runs across the middle of the area. Then it ends below that floor, like the library's wall below its balcony."""
    across, along = (area.x, area.z) if line == 'x' else (area.z, area.x)
    return across[0] + 1e-6 < at < across[1] - 1e-6 and covers(along, a, b)


def cut(solid, low, high):
    out = []
    for a, b in solid:
        if min(b, low) - a > 0.01:
            out.append((a, min(b, low)))
        if b - max(a, high) > 0.01:
            out.append((max(a, high), b))
    return out


def merged(solid):
    out = []
    for a, b in sorted(solid):
        if out and a <= out[-1][1] + 1.2:  # the slab between two floors is solid too
            out[-1] = (out[-1][0], max(out[-1][1], b))
        else:
            out.append((a, b))
    return out


def stair_slabs():
    """Both sides of a flight of stairs: solid below, with a balustrade above. The wings' flights also touch an outer wall."""
    for a in AREAS.values():
        if not isinstance(a.y, Slope):
            continue
        along, across, line = (a.x, a.z, 'z') if a.y.axis == 'x' else (a.z, a.x, 'x')
        for at in across:
            tops = [a.y.low + RAIL, a.y.high + RAIL]
            if abs(at) == 46:
                tops = [a.top, a.top]
            if (line, at) == ('z', 37):  # below the gallery's balustrade
                tops = [UPPER + RAIL, UPPER + RAIL]
            yield prism(line, at, WALL, [(along[0], 0, tops[0]), (along[1], 0, tops[1])])


def pier_slabs():
    """The colliders between the arches above the hall."""
    step = (BAY_SPAN[1] - BAY_SPAN[0]) / BAYS
    for i in range(BAYS + 1):
        z = BAY_SPAN[0] + i * step
        for x in (-15, 15):
            yield prism('x', x, WALL, [(z - step / 2 + BAY_HALF, UPPER, 14), (z + step / 2 - BAY_HALF, UPPER, 14)])
    yield box(*CLOCK)
    yield box((3, 7), (0, UPPER), (37 - WALL, 37 + WALL))  # the wall behind the clock, on which no area borders


def block_slabs(least=0.0):
    for b in BLOCKS:
        if b.tall >= least:
            floor = reach(b, 0)
            yield box((floor.x0, floor.x1), (b.y, b.y + b.tall), (floor.z0, floor.z1))
    for a, b in combinations(BLOCKS, 2):
        tall = min(a.tall, b.tall)
        if a.area == b.area and tall >= least:
            x, z = between(a.x, b.x), between(a.z, b.z)
            if x[0] < x[1] and z[0] < z[1]:
                yield box(x, (a.y, a.y + tall), z)


def between(a, b):
    """The common part of two spans, or the gap between them if it's too narrow for a figure."""
    low, high = max(a[0], b[0]), min(a[1], b[1])
    return (high, low) if high < low < high + 2 * FROM_BLOCK + 1e-6 else (low, high)


def walls():
    return joined([*wall_slabs(), *stair_slabs(), *pier_slabs(), *block_slabs()])


def camera_walls():
    return joined([*wall_slabs(), *stair_slabs(), *pier_slabs(), *block_slabs(TALL)])
