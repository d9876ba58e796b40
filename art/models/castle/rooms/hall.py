"""The great hall, with the gate, the grail and the grand stairs. Cold moonlight enters through the western arcade."""
from plan import BAY_HALF, BAY_SPAN, COLUMNS, GRAIL, LANDING, UPPER, WALL
from plan import BAYS as BAY_COUNT
from room import CastleRoom
from shell import *

BAYS = row_of(BAY_COUNT, BAY_SPAN, BAY_HALF, UPPER, 8.9, 10.5)  # arches of the upper walks
STEP = BAYS[1].middle - BAYS[0].middle
CLERESTORY = [Hole(BAYS[0].middle + k * STEP, 1.0, 11.15, 12.6, 13.6) for k in range(-3, 6)]  # above the roofs of the upper walks
GATE = Hole(0, 2.1, 0, 3.2, 5.2)
MOONBEAM = (-0.03, -1, -0.37)  # from the great window in the north gallery down the nave
PLUM = '#7a76ac'
EDGE = [(0, 0), (0.1, 0.05), (0.3, 0.3), (0.3, 0.62), (0.1, 0.72), (0, 0.83)]  # profile of the upper floor's edge next to the stairs: (out of the wall, up)


def hall():
    room = CastleRoom('hall')
    room.warm = room.fill = 1
    room.lift, room.dusk = 2.4, 0.135
    floor_and_carpet(room)
    for s in (-1, 1):
        long_wall(room, s)
        north_corner(room, s)
        side_of_stairs(room, s)
    gate_wall(room)
    stairs(room)
    roof(room)
    clock(room)
    dress(room, 'g_hall', 'g_hall_w', 'g_hall_e')
    for s in (-1, 1):
        nave_arcade(room, s)
    lamps(room)
    return room


def nave_arcade(room, s):
    """The pointed arches between nave and aisle, dark behind, with a candle on each pillar."""
    at, ends = s * 8.5, (COLUMNS[0], COLUMNS[-1])
    holes = [Hole((a + b) / 2, (b - a) / 2 - 0.34, 3.4, 3.4, 5.1) for a, b in zip(COLUMNS, COLUMNS[1:])]
    for side in (-1, 1):
        room.wall('x', at, (ends[0] - 0.4, ends[1] + 0.4), (3.4, 5.75), 'wall', side, holes, ld=0.9 if side == -s else 0.4)
    for hole in holes:
        room.reveal('x', at, hole, tint='#9d93ad')
        room.frame('x', at, -s, hole, 0.2, 0.08)
    for z in (ends[0] - 0.4, ends[1] + 0.4):
        room.box((at, z, 4.55), (0.42, 0.06, 2.4), 'plain', 0.01, tint='#9d93ad', ld=0.5)
    room.box((at, (ends[0] + ends[1]) / 2, 5.85), (0.74, ends[1] - ends[0] + 1.2, 0.22), 'timber', 0.05, grain=1, tint='#d8bcb0', ld=0.6)
    for k, z in enumerate(COLUMNS):
        sconce(room, 'x', s * 8.36, -s, z, 2.0, 16)
        if k % 2 == 0:
            banner(room, s * 8.2, z, 5.6, -90 * s, 0.84, 1.9)


def floor_and_carpet(room):
    for name in ('g_hall', 'g_hall_w', 'g_hall_e'):
        ground(room, name, 'floor', 'north' if name == 'g_hall' else 'south', ld=1.3)
    flight = [(0, z, y) for z, y in carpet_on_steps(26, 33, 0, LANDING)]
    runner(room, [(0, -1.0, 0), (0, 26, 0), *flight, (0, 34.6, LANDING)], 2.5)
    inlays(room)


def inlays(room):
    """The pattern of the floor: marble and brass between the nave and its aisles, and rings and rays around the grail."""
    for s in (-1, 1):
        for x, wide, tint in ((6.1, 0.5, '#5a5474'), (6.04, 0.06, BRASS), (6.6, 0.06, BRASS)):
            room.level(sorted((s * x, s * (x + wide))), (-1.3, 25.9), 0.008, 'plain', tint=tint, ld=0.9)
        rug(room, s * 13.2, 8.1 if s < 0 else 16.5, 5.6, 3.2, -0.008, 'mothrug', 90, '#c4bcf8')
    x, z = GRAIL
    for inner, outer, tint, y in (
        (1.42, 1.9, '#474060', 0.03),
        (1.9, 2.04, '#c8964a', 0.03),
        (3.3, 3.42, BRASS, 0.012),
        (3.42, 3.95, '#5a5474', 0.012),
        (3.95, 4.07, BRASS, 0.012),
    ):
        t = np.linspace(0, 2 * pi, 33)
        room.grid([[(x + r * math.cos(a), z + r * math.sin(a), y) for a in t] for r in (inner, outer)], 'plain', see=(x, z, 9), tint=tint, ld=0.9)
    for k in range(16):
        a, wide = (k + 0.5) * pi / 8, 0.1 if k % 2 else 0.16
        tip, foot = 3.26, 2.1
        point = lambda r, t: (x + r * math.cos(t), z + r * math.sin(t), 0.012)
        room.grid(
            [[point(foot, a - wide / 2), point(foot, a + wide / 2)], [point(tip, a - 0.004), point(tip, a + 0.004)]],
            'plain',
            see=(x, z, 9),
            tint='#a88848',
            ld=0.8,
        )
    # The outer band shows the signs of the gate, a keyhole and a petal. Each row is a distance from the middle and half a width.
    keyhole = ((3.87, 0.03), (3.83, 0.08), (3.76, 0.1), (3.69, 0.08), (3.66, 0.04), (3.5, 0.09))
    petal = ((3.76, 0.02), (3.685, 0.34), (3.61, 0.02))
    for k in range(16):
        rows = [[(x + r * math.cos(k * pi / 8 + s * half / r), z + r * math.sin(k * pi / 8 + s * half / r), 0.016) for s in (-1, 1)] for r, half in (petal if k % 2 else keyhole)]
        room.grid(rows, 'plain', see=(x, z, 9), tint='#b8925a').borrow = True
    room.level(
        (x - 1.05, x + 1.05), (z - 1.05, z + 1.05), 0.027, 'picture', uv0=[[(0.504, 0.504), (0.746, 0.504), (0.746, 0.746), (0.504, 0.746)]], tint='#b0c8d8'
    )


def carpet_on_steps(start, end, low, high):
    count = round((high - low) / 0.19)
    rise, run = (high - low) / count, (end - start) / count
    for i in range(count):
        yield start + i * run - 0.015, low + i * rise + 0.02
        yield start + i * run - 0.015, low + (i + 1) * rise
    yield end, high


def long_wall(room, s):
    """A long wall: panels and wallpaper below, the arcade of the upper walk above."""
    at, inward, span = 15 * s, -s, (-1.4, 32.8)
    door = [door_hole(o) for o in room.openings('g_hall') if o.line == 'x' and o.at == at]
    room.wall('x', at, span, (0, 1.25), 'wood', inward, door, tint='#e0c8c2', grain=2, grad=shaded(0, 0.7, 0.85))
    room.wall('x', at, span, (1.25, 5.6), 'paper', inward, door, tint=PLUM, ld=0.9)
    room.wall('x', at, span, (5.6, 10.8), 'wall', inward, BAYS, ld=0.6)
    room.wall('x', at, span, (10.8, 14), 'wall', inward, CLERESTORY, ld=0.5)
    for hole in CLERESTORY:
        window(room, 'x', at, inward, hole, 'lattice', deep=0.2, sill=False, frame=False)
    room.moulding('x', at, span, 0, inward, SKIRTING, holes=door)
    room.moulding('x', at, span, 1.2, inward, DADO, holes=door, tint='#f0d0b8')
    room.moulding('x', at, span, 5.5, inward, [(0, 0), (0.1, 0.05), (0.3, 0.3), (0.3, 0.62), (0.1, 0.72), (0, 0.72)], tint='#d8bcb0', ld=0.7)
    for hole in BAYS:
        room.reveal('x', at, hole, tint='#9d93ad')
        room.frame('x', at, inward, hole, 0.2, 0.07)
        room.level(sorted((at - WALL, at + WALL)), (hole.middle - hole.half, hole.middle + hole.half), UPPER, 'plain', tint='#9d93ad', ld=0.6)
        balustrade(room, (at, hole.middle - hole.half, UPPER), (at, hole.middle + hole.half, UPPER), posts=(False, False))
    for a, b in zip(BAYS, BAYS[1:]):
        banner(room, at + inward * 0.26, (a.middle + b.middle) / 2, UPPER + 2.4, -90 if s > 0 else 90, 0.62, 2.0)
    for hole in door:
        room.frame('x', at, inward, hole, 0.3, 0.1)
        room.reveal('x', at, hole, tint='#9d93ad')
    for z, name in (
        ((7.4, 'lord'), (22.6, 'lady'), (25.2, 'mirror'), (28.6, 'twins')) if s < 0 else ((1.6, 'mirror'), (16, 'lady'), (18.6, 'bell'), (28.6, 'lord'))
    ):
        picture(room, 'x', at, inward, z, 3.1, 1.1, 1.45, name, room.rng.uniform(-3, 3))
    for z in (9.6, 20.6, 31.2) if s < 0 else (3.0, 13.8, 24.2, 31.2):
        sconce(room, 'x', at, inward, z, 2.2, 16)


def north_corner(room, s):
    """The wall next to the stairs, with the entrance to the crypt. Above it is the edge of the upper floor."""
    span = tuple(sorted((14.8 * s, 8 * s)))
    door = [door_hole(o) for o in room.openings('g_hall_w' if s < 0 else 'g_hall_e') if o.line == 'z' and o.at == 33]
    room.wall('z', 33, span, (0, 5.6), 'wall', -1, door, grad=shaded(0, 1.6, 0.7))
    room.moulding('z', 33, span, 0, -1, SKIRTING, holes=door)
    for hole in door:
        room.frame('z', 33, -1, hole, 0.3, 0.1)
        room.reveal('z', 33, hole, tint='#9d93ad')
    edge = tuple(sorted((14.8 * s, 7 * s)))
    room.moulding('z', 33, edge, 5.5, -1, EDGE, tint='#d8bcb0', ld=0.6)
    room.wall('z', 33, tuple(sorted((8 * s, 7 * s))), (0, 5.6), 'wall', -1)


def side_of_stairs(room, s):
    """The masonry below the grand stairs, from the floor to the steps."""
    a, b = 26.0, 33.0
    slope = lambda z: LANDING * (z - a) / (b - a)
    x = 3.22 * s
    stops = np.linspace(a - 0.25, b, 6)
    room.grid([[(x, z, 0) for z in stops], [(x, z, max(0.2, slope(z) + 0.3)) for z in stops]], 'wall', see=(9 * s, 30, 2), grad=shaded(0, 1.5, 0.65))
    room.grid(
        [[(x - 0.32 * s, z, max(0.2, slope(z) + 0.3)) for z in stops], [(x - 0.32 * s, z, max(0, slope(z) - 0.1)) for z in stops]],
        'wood',
        see=(0, 30, 9),
        ld=0.5,
    )
    # Between the masonry's straight foot and the first steps.
    room.grid([[(x - 0.32 * s, z, max(0, slope(z) - 0.1)) for z in stops[:2]], [(x - 0.32 * s, z, 0) for z in stops[:2]]], 'wood', see=(0, 26, 1), off=(0, 0)).borrow = True
    edge = [(z, max(0.2, slope(z) + 0.3)) for z in stops]
    room.grid([[(3.23 * s, z, y) for z, y in edge], [(3.05 * s, z, y + 0.01) for z, y in edge]], 'wall', see=(3 * s, 30, 99), off=(0, 0)).borrow = True
    coping = [(3 * s, z, max(0.2, slope(z) + 0.3) + 0.03) for z in stops]
    room.sweep(coping, np.full((len(stops), 2), (0.2, 0.05)), 'timber', 4, prof=square, tint='#f0d0b8', ld=0.6)
    post(room, 3 * s, 32.95, LANDING + 1.15)
    balustrade(room, (3 * s, 26.3, 0.45), (3 * s, 33, LANDING + 0.3), 0.45, tall=0.7, posts=(False, False))
    newel(room, 3 * s, 25.75)
    candles(room, 4.0 * s, 25.3, 0, 5, 0.2, 24)


def post(room, x, z, top, foot=0.0):
    """A post where handrails meet."""
    room.box((x, z, (foot + top) / 2), (0.42, 0.42, top - foot), 'timber', 0.03, grain=2, drop='-z', tint='#f0d4c0', ld=0.6)
    room.box((x, z, top), (0.52, 0.52, 0.1), 'timber', 0.03, grain=0, tint='#f0d4c0', ld=0.5)


def newel(room, x, z, y=0.0):
    room.box((x, z, y + 0.7), (0.4, 0.4, 1.4), 'timber', 0.04, grain=2, drop='-z', tint='#f0d4c0', ld=0.9)
    room.box((x, z, y + 0.1), (0.52, 0.52, 0.2), 'timber', 0.04, grain=0, drop='-z', ld=0.6)
    room.box((x, z, y + 1.42), (0.52, 0.52, 0.1), 'timber', 0.03, grain=0, tint='#f0d4c0', ld=0.6)
    candelabrum(room, x, z, y + 1.47, 0.5, 42)


def stairs(room):
    steps(room, 'z', 26, 33, (-2.9, 2.9), 0, LANDING)
    room.level((-3, 3), (33, 37), LANDING, 'wood', tint='#ffffff', grain=0)
    steps(room, 'x', -3, -7, (33.1, 36.9), LANDING, UPPER)
    # behind the landing, up to the gallery's floor
    room.wall('z', 37, (-7, 3), (LANDING, UPPER), 'wall', -1, tint='#c8c0d8')
    room.moulding('z', 37, (-8, 7), UPPER - 0.14, -1, [(0, 0), (0.04, 0.02), (0.04, 0.13), (0, 0.14)], tint='#d8bcb0')  # flat, because the camera comes close to this wall
    picture(room, 'z', 37, -1, 0, LANDING + 1.02, 2.6, 1.4, 'family')
    for x in (-1.9, 1.9):
        sconce(room, 'z', 37, -1, x, LANDING + 1.05, 22)
    # the closed space below, which can't be seen from anywhere
    for low, high in (((-3, LANDING), (-7, UPPER)),):
        x = np.linspace(low[0], high[0], 3)
        y = np.interp(x, [high[0], low[0]], [high[1], low[1]])
        room.grid([[(a, 32.8, 0) for a in x], [(a, 32.8, b + 0.3) for a, b in zip(x, y)]], 'wall', see=(-5, 0, 2), grad=shaded(0, 1.6, 0.7))
        room.grid([[(a, 32.8, b + 0.3) for a, b in zip(x, y)], [(a, 33.12, b + 0.3) for a, b in zip(x, y)]], 'timber', see=(-5, 34, 99), tint='#f0d0b8')
    balustrade(room, (-3.1, 32.95, LANDING + 0.3), (-7, 32.95, UPPER + 0.3), 0.45, tall=0.7, posts=(False, False))
    post(room, -7, 32.95, UPPER + 1.15)
    room.wall('z', 33, (3, 7), (0, LANDING), 'wall', -1, grad=shaded(0, 1.6, 0.7))
    room.moulding('z', 33, (3, 7.2), LANDING - 0.3, -1, CORNICE, 'plain', tint='#b7adc6')
    room.level((3, 7), (32.8, 37), LANDING, 'plain', tint='#8d86a3', ld=0.5)
    balustrade(room, (3, 33, LANDING), (3, 36.9, LANDING), 0.5, posts=(True, False))
    room.wall('x', 7, (33, 37), (LANDING, UPPER), 'wall', -1, ld=0.5)


def clock(room):
    """A great clock with an amber light above the closed space. Its hands are close to midnight."""
    with room.at(5, 35.3, LANDING):
        room.box((0, 0, 0.5), (2.9, 1.5, 1.0), 'wood', 0.05, grain=2, drop='-z')
        room.box((0, 0, 1.06), (3.1, 1.7, 0.14), 'timber', 0.04, grain=0, tint='#f0ccb0')
        room.box((0, 0.1, 2.4), (2.1, 1.1, 2.6), 'wood', 0.04, grain=2, drop='-z', tint='#e8d0cc')
        room.box((0, 0, 4.6), (2.7, 1.4, 2.4), 'wood', 0.05, grain=2, tint='#f0dcd4')
        room.box((0, 0, 5.86), (3.0, 1.7, 0.16), 'timber', 0.05, grain=0, tint='#f0ccb0')
        room.box((0, 0, 3.4), (2.9, 1.6, 0.14), 'timber', 0.04, grain=0, tint='#f0ccb0')
        roofline = [[(-1.4, -0.75, 5.9), (1.4, -0.75, 5.9)], [(-0.05, -0.5, 7.1), (0.05, -0.5, 7.1)]]
        room.grid(roofline, 'wood', see=(0, -9, 5), tint='#d8c0c0')
        for a in (-1.4, 1.4):
            room.lathe((a, -0.6, 5.94), [(0.09, 0), (0.12, 0.12), (0.02, 0.6)], 'plain', 6, tint=GOLD, ld=0.4)
        room.lathe((0, -0.6, 7.0), [(0.1, 0), (0.14, 0.14), (0.02, 0.8)], 'plain', 6, tint=GOLD, ld=0.4)
        r = 0.98
        room.card([(-r, -0.73, 4.6 - r), (r, -0.73, 4.6 - r), (-r, -0.73, 4.6 + r), (r, -0.73, 4.6 + r)], 'light', 'clock', (0, -9, 4.6), ld=0.1)
        ring = [(1.02 * math.cos(t), -0.75, 4.6 + 1.02 * math.sin(t)) for t in np.linspace(0, 2 * pi, 21)]
        room.sweep(ring, np.full((21, 2), (0.07, 0.06)), 'plain', 5, (0, 1, 0), tint=GOLD, ld=0.5)
        room.sweep([(0, -0.5, 3.3), (0.18, -0.5, 1.7)], np.full(2, 0.03), 'plain', 4, (0, 1, 0), tint=BRASS, ld=0.4)
        room.lathe((0.18, -0.56, 1.6), [(0.26, 0), (0.22, 0.05), (0.02, 0.07)], 'plain', 9, M=R('X', 90), tint=GOLD, ld=0.5)
        room.glows.append(((0, -1.5, 4.7), 90, (1, 0.66, 0.30)))


def gate_wall(room):
    moons = [Hole(x, 0.8, 7.2, 10.6, 11.9) for x in (-3, 0, 3)]
    room.wall('z', -1.6, (-14.8, 14.8), (0, 5.6), 'wall', 1, [GATE], grad=shaded(0, 1.6, 0.7))
    room.wall('z', -1.6, (-14.8, 14.8), (5.6, 14), 'wall', 1, moons, ld=0.45)
    room.moulding('z', -1.6, (-14.8, 14.8), 0, 1, SKIRTING, 'plain', [GATE], tint='#9088a4')
    room.moulding('z', -1.6, (-14.8, 14.8), 5.6, 1, CORNICE, 'plain', tint='#b7adc6')
    for hole in moons:
        window(room, 'z', -1.6, 1, hole)
    gate(room)
    for x in (-1.5, 1.5):  # the moonlight of the three windows on the wall below them
        room.glows.append(((x, -0.5, 7.0), 110, (0.40, 0.58, 1)))
    for s in (-1, 1):
        with room.at(s * 3.4, -1.1, 0, 180):  # fire bowls
            room.lathe((0, 0, 0), [(0.26, 0), (0.09, 0.12), (0.07, 0.95), (0.2, 1.08), (0.34, 1.3), (0.3, 1.3), (0.1, 1.16)], 'plain', 9, tint=IRON, ld=0.5)
            for k in range(4):
                room.flames.append((0.13 * math.cos(k * 1.6), 0.13 * math.sin(k * 1.6), 1.34 + 0.06 * (k % 2)))
            room.glows.append(((0, -0.55, 1.9), 900, (1, 0.50, 0.17)))
        banner(room, s * 5.2, -1.34, 5.2, 180, 1.2, 3.0)
        picture(room, 'z', -1.6, 1, s * 8.4, 3.3, 1.9, 2.4, ('twins', 'lord')[s > 0])


def gate(room):
    """The gate: two leaves with iron fittings, closed by a seal of crimson light."""
    z = -1.52
    room.frame('z', -1.6, 1, GATE, 0.5, 0.22, tint='#b7adc6')
    room.frame('z', -1.6, 1, Hole(0, 2.5, 0, 3.2, 5.6), 0.16, 0.3, tint='#c8bed6')
    room.reveal('z', -1.6, GATE, reach=(0.0, WALL), tint='#9088a4')
    columns = GATE.columns()
    for s in (-1, 1):
        leaf = [(x, y) for x, _, y in columns if x * s >= -1e-6]
        room.grid([[(x, z, 0) for x, _ in leaf], [(x, z, y) for x, y in leaf]], 'wood', see=(0, 9, 2), grain=2, tint='#c8a8a0', ld=1)
        for y in (0.5, 1.5, 2.5, 3.4):
            room.box((s * 1.05, z + 0.03, y), (1.9, 0.05, 0.14), 'plain', 0.015, tint='#6a6480', drop='-y', ld=0.5)
            for x in (0.35, 0.85, 1.35, 1.85):
                room.lathe((s * x, z + 0.05, y), [(0.045, 0), (0.02, 0.04)], 'plain', 5, M=R('X', -90), tint='#a8a0c0', ld=0.3)
        room.box((s * 0.07, z + 0.04, 2.3), (0.1, 0.07, 4.4), 'timber', 0.02, grain=2, tint='#f0d0b8', drop='-y')
    room.level((-GATE.half, GATE.half), (z - 0.1, -1.4), 0, 'plain', tint='#9d93ad', ld=0.6)
    room.disc((0, z + 0.12, 2.2), 1.25, 'light', 'sealed', (0, 1))
    room.glows.append(((0, 0.3, 2.2), 220, (1, 0.08, 0.10)))


def roof(room):
    room.level((-15, 15), (-1.6, 37), 14, 'wood', up=False, ld=0.25, tint='#a48e9e')
    for z in (3.2, 11.4, 19.6, 29.5):
        beam(room, (-15, z, 12.2), (15, z, 12.2), 0.34, 0.42)
        for s in (-1, 1):
            beam(room, (s * 8.5, z, 12.2), (0, z, 13.9), 0.26, 0.3)
            if z < 29:
                beam(room, (s * 8.5, z, 5.9), (s * 8.5, z, 12.1), 0.3, 0.3)
                for dx, dz in ((s, 0), (-s, 0), (0, 1), (0, -1)):
                    path = [(s * 8.5 + dx * 0.2, z + dz * 0.2, 9.6), (s * 8.5 + dx * 1.0, z + dz * 1.0, 10.9), (s * 8.5 + dx * 2.4, z + dz * 2.4, 12.0)]
                    room.sweep(spline(path, 4), np.full((4, 2), (0.11, 0.14)), 'timber', 4, (dz, dx, 0.01), tint='#b09aa0', ld=0.3)
    for s in (-1, 1):
        beam(room, (s * 8.5, -1.6, 12.1), (s * 8.5, 33, 12.1), 0.3, 0.34)


def lamps(room):
    for x, z in ((-5, 8.6), (5, 8.6), (-5, 21), (5, 21)):
        chandelier(room, x, z, 6.0, 12, 0.8, 6, 12)
    x, z = GRAIL
    room.glows.append(((x, z, 2.45), 130, (0.10, 0.95, 0.72)))
    room.glows.append(((x, z, 3.7), 60, (0.10, 0.95, 0.72)))
    for name in ('g_hall', 'g_hall_w', 'g_hall_e', 'l_mid'):
        soft_light(room, name, 1.2, (0.24, 0.36, 0.95), top=11.8, size=5)
    for s in (-1, 1):
        for z in (3, 10, 17, 24):
            room.fills.append((s * 12, z, 5.4, 2.6, 16, (0.24, 0.34, 0.90)))
    room.sun = MOONBEAM
    ground_mist(room, [(-9, 9, 9), (7, 16.5, 10), (-5, 24, 9), (10, 27.5, 8), (-10.5, 28.5, 8), (3, 4, 8)])
    for s in (-1, 1):
        web(room, (s * 14.78, -1.38, 5.5), (-s * 1.5, 0, 0), (0, 0, -1.4))
        web(room, (s * 14.78, 32.78, 5.4), (-s * 1.2, 0, 0), (0, 0, -1.2))
