"""The two high rooms of the wings: the library in the west and the chapel in the east, each with a balcony and stairs."""
from furniture.simple import shelves
from plan import UPPER
from room import CastleRoom, Hole
from shell import *

GREEN = '#5f9a74'
GREAT = Hole(-36.3, 2.0, 6.2, 8.9, 11.4, moonlit=True)


def library():
    room = CastleRoom('library')
    room.lift, room.dusk = 3.8, 0.24
    room.warm = 2.6
    high_room(room, 'paper', GREEN, 'lattice', 'plank', '#f0e4dc')
    window(room, 'z', 21, -1, GREAT, 'moon', deep=0.4)
    tracery(room, 'z', 21.05, GREAT, 0.07)
    runner(room, [(-30.4, 15.5, 0), (-41.6, 15.5, 0)], 2.0)
    rug(room, -36.4, 12, 5.4, 3.6, name='mothrug', tint='#6fc09a')
    for x, z, name in ((-30, 16.9, 'lord'),):
        picture(room, 'x', x, -1, z + 1.6, 3.2, 1.0, 1.3, name, 2)
    chandelier(room, -36.4, 14.4, 6.6, 12, 0.85, 6, 10)
    books_up(room)
    return finish(room)


def books_up(room):
    """Bookshelves that continue above the balcony, out of reach."""
    for x, wide in ((-33.4, 4.8), (-41.4, 5.6)):
        with room.at(x, 2.42, UPPER, 180):
            shelves(room, wide, 0.42, 4.1, 8)


def chapel():
    room = CastleRoom('chapel', east=True)
    room.lift, room.dusk = 1.5, 0.07
    high_room(room, 'wall', '#d8d4ea', 'lattice', 'floor', '#ffffff')
    stained_window(room)
    runner(room, [(-36.6, 10, 0), (-40.8, 10, 0)], 1.9)
    with room.at(-42.32, 10, 2.75, 90):  # on the masonry below the stairs, above the altar
        for y, size in ((0, (0.15, 0.1, 1.9)), (0.35, (1.1, 0.08, 0.15))):
            room.box((0, 0, y), size, 'plain', 0.025, tint=GOLD, ld=0.6)
        ring = [(0.3 * math.cos(t), 0, 0.35 + 0.3 * math.sin(t)) for t in np.linspace(0, 2 * pi, 17)]
        room.sweep(ring, np.full((17, 2), 0.035), 'plain', 5, (0, 1, 0), tint=GOLD, ld=0.6)
    chandelier(room, -36.4, 14.4, 6.8, 12, 0.75, 6, 8)
    for x in (-37.2, -38.7, -40.2):  # the carpet to the altar
        for s in (-1, 1):
            candles(room, x, 10 + s * 1.45, 0, 4, 0.13, 12)
    for z in (9.9, 13.3, 16.8):
        rib(room, (-45.75, z, 7.2), (-30.25, z, 7.2), 4.5, (0.14, 0.2), steps=8)
        for x in (-45.7, -30.3):
            room.box((x, z, 7.0), (0.3, 0.44, 0.5), 'plain', 0.06, tint='#b7adc6', ld=0.5)
    return finish(room)


def stained_window(room):
    """A stained-glass window with three saints below a rose. The moon throws its colours on the floor."""
    recess(room, 'z', 21, -1, GREAT, 0.4)
    tracery(room, 'z', 21.05, GREAT, 0.07)
    third, middle = GREAT.half * 2 / 3, GREAT.middle
    for k, name in ((-1, 'martyr'), (0, 'saint'), (1, 'martyr')):
        a = middle + k * third
        pane(room, 'z', 21.4, -1, (a - third / 2, a + third / 2), (GREAT.sill - BEHIND, 9.3), name, True)
    pane(room, 'z', 21.44, -1, (middle - GREAT.half, middle + GREAT.half), (9.3, GREAT.top + BEHIND), 'lattice')
    rose = room.disc((middle, 21.3, 10.03), 1.15, 'light', 'rose', (0, -1))
    rose.glass = 'rose'


def high_room(room, wall, tint, glass, floor, floor_tint):
    """A room that is open to the roof in the north, with a balcony in the south and long stairs up to it in the far aisle."""
    style = dict(wall=wall, tint=tint, glass=glass, trim='timber' if wall == 'paper' else 'plain', trim_tint='#e8c8b0' if wall == 'paper' else '#a79db8')
    dado = dict(dado='wood', dado_top=1.2) if wall == 'paper' else {}
    # below the balcony and in the middle
    shell(room, 'g_lib_w', floor=floor, floor_tint=floor_tint, ceiling='', top=5.76, without='west', windows={}, **style, **dado)
    room.wall('x', -42.6, (2.2, 6), (0, 5.76), wall, 1, tint=tint)
    tall = [Hole(z, 0.95, 7.0, 10.0, 11.3) for z in (11.6, 15.0, 18.6)]
    room.wall('x', -30, (6, 20.8), (5.76, 12), wall, -1, tall, tint=tint, ld=0.5)
    room.wall('z', 21, (-45.8, -30.2), (5.76, 12), wall, -1, [GREAT], tint=tint, ld=0.5)
    for hole in tall:
        window(room, 'x', -30, -1, hole, glass)
    room.level((-46, -30), (2, 21), 12, 'wood', up=False, ld=0.25, tint='#a48e9e')
    for z in (6.2, 10.5, 15, 19.6):
        beam(room, (-46, z, 11.5), (-30, z, 11.5), 0.3, 0.36)
    balcony(room, style, dado)
    flight(room, style, floor, floor_tint)
    dress(room, 'g_lib_w')
    soft_light(room, 'g_lib_w', top=10.5, size=4)
    room.fills.append((-36.3, 4, 5.3, 2.8, 34, (0.26, 0.37, 0.95)))


def balcony(room, style, dado):
    ground(room, 'u_bal_w', 'plank', 'north', ld=1, grain=0)
    room.level((-42.6, -30), (2, 6), 5.75, 'wood', up=False, ld=0.5, tint='#b8a0b2')
    for x in (-42.4, -38.5, -34.4, -30.3):
        beam(room, (x, 2, 5.6), (x, 6, 5.6), 0.22, 0.26)
    shell(room, 'u_bal_w', floor='', ceiling='', without='north', **style, **dado)
    room.box((-36.3, 6.02, 6.0), (12.6, 0.3, 0.62), 'timber', 0.05, grain=0, tint='#f0ccb0')
    balustrade(room, (-42.6, 6, UPPER), (-30.2, 6, UPPER), 0.5)
    for x in (-42.2, -36.3, -30.5):
        pillar(room, x, 5.9, 5.6, 0.17, 'plain' if style['wall'] == 'wall' else 'wood', '#aaa2bd' if style['wall'] == 'wall' else '#d8b8a8')
    for x in (-39.4, -33):
        lantern(room, x, 4.3, 3.3, 5.6, 12)
    for x in (-44, -32):
        sconce(room, 'z', 2, 1, x, UPPER + 1.9, 10)
    rug(room, -36.3, 4, 3.4, 2.2, UPPER)


def flight(room, style, floor, floor_tint):
    """The stairs from the ground at z 17 up to the balcony at z 6."""
    wall, tint = style['wall'], style['tint']
    slope = lambda z: UPPER * (17 - z) / 11
    ground(room, 'g_foot_w', floor, 'south', tint=floor_tint)
    steps(room, 'z', 17, 6, (-45.8, -42.7), 0, UPPER)
    cover(room, (-42.75, -42.35), (6, 17.05), -0.004, floor, floor_tint)
    runner(room, [(-44.3, z, y) for z, y in up_the_steps(17, 6, UPPER)], 1.6)
    high = [Hole(z, 0.95, 7.4, 10.2, 11.3) for z in (8.2, 11.6, 15.0, 18.6)]
    room.wall('x', -46, (6, 20.8), (0, 5.76), wall, 1, tint=tint)
    room.wall('x', -46, (6, 20.8), (5.76, 12), wall, 1, high, tint=tint, ld=0.6)
    for hole in high:
        window(room, 'x', -46, 1, hole, style['glass'])
    room.wall('z', 21, (-45.8, -42.6), (0, 5.76), wall, -1, tint=tint)
    for line, at, place, y, side in (('z', 21.01, -42.6, (0, 5.76), -1), ('x', -46.01, 6, (UPPER, 12), 1)):  # otherwise light comes through the joint with the next wall
        room.wall(line, at, (place - 0.1, place + 0.1), y, wall, side, tint=tint)
        room.P[-1].borrow = True
    for line, at, span, side in (('z', 21, (-45.8, -42.4), -1), ('x', -46, (7.4, 20.8), 1)):  # up to where it meets the steps
        room.moulding(line, at, span, 5.5, side, CORNICE, style['trim'], tint=style['trim_tint'], ld=0.3)
    stops = np.linspace(17, 6, 7)
    edge = [slope(z) + 0.3 for z in stops]
    room.grid([[(-42.4, z, 0) for z in stops], [(-42.4, z, y) for z, y in zip(stops, edge)]], wall, see=(0, 10, 2), tint=tint, grad=shaded(0, 1.6, 0.7))
    room.grid([[(-42.8, z, y) for z, y in zip(stops, edge)], [(-42.8, z, max(0, y - 0.5)) for z, y in zip(stops, edge)]], 'wood', see=(-45, 10, 9), ld=0.4)
    room.sweep([(-42.6, 17, 0.34), (-42.6, 6, UPPER + 0.32)], np.full((2, 2), (0.23, 0.05)), 'timber', 4, prof=square, tint='#f0d0b8', ld=0.6)
    balustrade(room, (-42.6, 16.8, 0.42), (-42.6, 6, UPPER + 0.3), 0.5, tall=0.65, posts=(False, False))
    room.box((-42.6, 17.1, 0.65), (0.34, 0.34, 1.3), 'timber', 0.04, grain=2, drop='-z', tint='#f0d4c0')
    candelabrum(room, -42.6, 17.1, 1.3, 0.4, 16)
    sconce(room, 'x', -46, 1, 13, 4.6, 9)


def up_the_steps(start, end, high):
    count = round(high / 0.19)
    for i in range(count):
        z = start + (end - start) * i / count
        yield z + 0.015, high * i / count
        yield z + 0.015, high * (i + 1) / count
    yield end, high


def finish(room):
    room.sun = (0.05, -1, -0.72)
    moonbeam(room, 'z', 21, -1, GREAT)
    web(room, (-30.25, 20.75, 11.8), (-2, 0, 0), (0, 0, -2))
    web(room, (-30.25, 2.25, 5.6), (-1.2, 0, 0), (0, 0, -1.2))
    return room
