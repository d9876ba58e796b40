"""Draws the floor, walls and ceiling of an area, with its doors as in the plan."""
from details import *
from furniture.placing import draw
from kit import *
from plan import WALL
from room import Hole

SIDES = dict(west=('x', 0, 1), east=('x', 1, -1), south=('z', 0, 1), north=('z', 1, -1))


def side_of(area, name):
    """The line, position and inward direction of a wall, and its span."""
    line, end, inward = SIDES[name]
    return line, (area.x if line == 'x' else area.z)[end], inward, (area.z if line == 'x' else area.x)


def shell(room, name, wall='wall', floor='floor', ceiling='wood', windows=None, top=None, tint='#ffffff', floor_tint='#ffffff', ceiling_tint='#b8a0b2',
          dado=None, dado_tint='#c8b0ac', dado_top=1.25, without='', trim='timber', trim_tint='#e0c4b0', light=0.8, high=0.4, glass='lattice'):  # fmt: skip
    """Draws an area. `windows` are holes by side. `without` lists sides that have no wall. A `dado` is a lower part in another material."""
    a = room.area(name)
    top = top or a.top
    windows = windows or {}
    base = a.floor
    if floor:
        ground(room, name, floor, tint=floor_tint)
    if ceiling:
        room.level(a.x, a.z, top, ceiling, up=False, ld=0.3, tint=ceiling_tint)
    for side in SIDES:
        if side in without.split():
            continue
        line, at, inward, span = side_of(a, side)
        ways = [o for o in room.openings(name) if o.line == line and abs(o.at - at) < 1e-6]
        gates = [door_hole(o, base, min(4.3, top - base - 0.3)) for o in ways if o.door]
        panes = windows.get(side, [])
        for part in stretches(corners(room, name, side, span, without.split()), [o.span for o in ways if not o.door]):
            holes = [h for h in gates + panes if part[0] < h.middle < part[1]]
            middle = min(top, base + 5.4)
            if dado:
                room.wall(line, at, part, (base, base + dado_top), dado, inward, holes, ld=light, tint=dado_tint, grad=shaded(base, base + 0.7, 0.85), grain=2)
                room.moulding(line, at, part, base + dado_top - 0.05, inward, DADO, trim, holes, tint='#fff2e6')
            room.wall(
                line,
                at,
                part,
                (base + (dado_top if dado else 0), middle),
                wall,
                inward,
                holes,
                ld=light,
                tint=tint,
                grad=None if dado else shaded(base, base + 1.6, 0.7),
            )
            if top > middle:
                room.wall(line, at, part, (middle, top), wall, inward, holes, ld=high, tint=tint)
            room.moulding(line, at, part, base, inward, SKIRTING, trim, holes, tint=trim_tint, grad=shaded(base - 0.2, base + 0.5, 0.5))
            room.moulding(line, at, part, top - 0.26, inward, CORNICE, trim, tint=trim_tint, ld=0.3)
        for way, hole in zip([o for o in ways if o.door], gates):
            room.frame(line, at, inward, hole)
            if way.a == room.own(name):  # the inner faces of each door are only drawn once
                room.reveal(line, at, hole, tint='#9d93ad')
        for h in panes:
            window(room, line, at, inward, h, 'moon' if h.moonlit else glass)


def corners(room, name, side, span, without):
    """Shortens a wall to the face of the next one. If it continued behind it, it would catch moonlight from outside."""
    ends = ('south', 'north') if side in ('west', 'east') else ('west', 'east')
    out = list(span)
    for k, other in enumerate(ends):
        line, at, _, _ = side_of(room.area(name), other)
        here = side_of(room.area(name), side)[1]
        ways = [o for o in room.openings(name) if o.line == line and abs(o.at - at) < 1e-6]
        if other not in without and not any(not o.door and o.span[0] - 0.05 <= here <= o.span[1] + 0.05 for o in ways):
            out[k] += (WALL, -WALL)[k]
    return tuple(out)


def ground(room, name, mat, open_sides='', **kw):
    """The floor up to the faces of the walls, with half of each threshold. There's no floor below the walls, where the moon could
    light it from outside.
    """
    a = room.area(name)
    reach = dict(west=a.x[0], east=a.x[1], south=a.z[0], north=a.z[1])
    for side in SIDES:
        line, at, inward, span = side_of(a, side)
        ways = [o for o in room.openings(name) if o.line == line and abs(o.at - at) < 1e-6]
        if side in open_sides.split() or any(o.span[1] - o.span[0] > span[1] - span[0] - 0.1 for o in ways):
            continue
        reach[side] += inward * WALL
        for o in ways:
            strip = sorted((at, at + inward * WALL))
            x, z = (strip, o.span) if line == 'x' else (o.span, strip)
            room.level(x, z, a.floor, mat, **{'ld': 0.8, **kw})
    room.level((reach['west'], reach['east']), (reach['south'], reach['north']), a.floor, mat, **{'ld': 1.25, **kw})


def stretches(span, gaps):
    """The parts of a span that are left without the gaps."""
    start = span[0]
    for a, b in sorted(gaps):
        if a - start > 0.01:
            yield start, a
        start = max(start, b)
    if span[1] - start > 0.01:
        yield start, span[1]


def dress(room, *names):
    """Adds all furniture of the plan in the given areas."""
    for name in names:
        for block in room.blocks(name):
            draw(room, block)


def soft_light(room, name, watts=1.3, colour=(0.26, 0.37, 0.95), top=None, size=3.0):
    """Soft blue light from above, so that no corner is black, in watts per square metre."""
    a = room.area(name)
    top = (top or a.top) - 0.4
    across, along = a.x[1] - a.x[0], a.z[1] - a.z[0]
    n, m = max(1, round(across / 6)), max(1, round(along / 6))
    for i in range(n):
        for j in range(m):
            x, z = a.x[0] + (i + 0.5) * across / n, a.z[0] + (j + 0.5) * along / m
            room.fills.append((x, z, top, min(size, across / n * 0.8, along / m * 0.8), watts * across * along / n / m, colour))


def row_of(count, span, half, sill, spring, top):
    """A row of equal windows, evenly distributed along a span of a wall."""
    step = (span[1] - span[0]) / count
    return [Hole(span[0] + (i + 0.5) * step, half, sill, spring, top) for i in range(count)]
