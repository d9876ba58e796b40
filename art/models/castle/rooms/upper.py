"""The upper floor around the hall: the north gallery, the two arcades and the south walks."""
from plan import LANDING, UPPER
from room import CastleRoom
from rooms.hall import BAYS, EDGE, MOONBEAM
from shell import *

NIGHT = '#8088b8'
GREAT = Hole(0, 3.4, 7.35, 12.6, 17.6, moonlit=True)
HIGH = 18.6  # height of the ceiling in front of the great window
NICHE = 4.6  # half the width of its niche
WOODS = ((0, 0, 0.42, 0.42), (0.42, 0, -0.42, 0.42))  # a section of the sky's picture without the moon, and its mirror image
SKIES = (*WOODS, SKY, *WOODS)  # for five windows in a row, of which one shows the moon
MOONLIT = UPPER + 1.5  # the height up to which the moon lights the arcades' walls


def gallery():
    """The north gallery: a long room below the rose window, open to the hall."""
    room = CastleRoom('gallery')
    room.lift, room.dusk = 2.2, 0.13
    room.warm, room.fill = 1.5, 2.4
    lancets = [Hole(x, 0.85, 7.9, 11.2, 12.6) for x in (-15.4, -9.6, 9.6, 15.4)]
    ground(room, 'u_north', 'plank', 'south', ld=1.3, grain=0)
    for s in (-1, 1):
        room.level(sorted((s * 19.5, s * 15)), (33, 37), 14, 'wood', up=False, ld=0.2, tint='#a48e9e')
        room.level(sorted((s * 19.5, s * NICHE)), (37, 48), 14, 'wood', up=False, ld=0.2, tint='#a48e9e')
        room.wall('z', 48, sorted((s * 19.3, s * NICHE)), (UPPER, 14), 'paper', -1, [h for h in lancets if h.middle * s > 0], tint=NIGHT, ld=0.7)
        room.wall('x', s * (NICHE + 0.2), (37, 47.8), (14, HIGH), 'wall', -s, ld=0.3)
    great_window(room)
    for hole in lancets:
        window(room, 'z', 48, -1, hole, 'lattice')
    room.moulding('z', 48, (-19.3, 19.3), UPPER, -1, SKIRTING)
    room.moulding('z', 48, (-19.3, 19.3), UPPER + 1.05, -1, DADO, tint='#f0d0b8')
    for s in (-1, 1):
        head(room, s)
        for x, name in zip((12.4, 17.6), ('twins', 'lady') if s < 0 else ('mirror', 'bell')):
            picture(room, 'z', 48, -1, s * x, UPPER + 2.4, 0.95, 1.25, name, 2 * s)
            sconce(room, 'z', 48, -1, s * (x - 1.5), UPPER + 1.75, 14)
    # the side toward the hall
    cover(room, (-8, 3.2), (36.78, 37), UPPER - 0.002, tint='#544a62')
    room.moulding('z', 37, (-8, 7), UPPER - 0.02, 1, [(0, 0), (0.06, 0.1)], ld=0.3)
    balustrade(room, (-7.6, 37, UPPER), (3, 37, UPPER), 0.5, posts=(False, True))  # starts at a pillar
    screen_wall(room)
    runner(room, [(-18.6, 44.9, UPPER), (18.6, 44.9, UPPER)], 2.2)
    for x in (-14, -5.2, 5.2, 14):
        beam(room, (x, 37, 12.9), (x, 48, 12.9), 0.3, 0.36)
    for s in (-1, 1):
        beam(room, (s * 19.5, 37, 12.8), (s * NICHE, 37, 12.8), 0.4, 0.5)
    dress(room, 'u_north', 'u_head_w')
    for x in (-8, 8):
        chandelier(room, x, 41.5, 10.4, 13, 0.75, 6, 12)
    for name in ('u_north', 'u_head_w', 'u_head_e'):
        soft_light(room, name)
    room.sun = MOONBEAM
    great_beam(room)
    web(room, (-19.2, 47.7, 13.9), (2, 0, 0), (0, 0, -2))
    web(room, (19.2, 47.7, 13.9), (-2, 0, 0), (0, 0, -2))
    return room


def great_window(room):
    """The great window, through which all the hall's moonlight enters. The ceiling is higher in front of it."""
    room.level((-NICHE, NICHE), (37, 48), HIGH, 'wood', up=False, ld=0.2, tint='#a48e9e')
    room.wall('z', 37, (-NICHE - 0.2, NICHE + 0.2), (14, HIGH), 'wall', 1, ld=0.2)
    room.level((-NICHE - 0.2, NICHE + 0.2), (36.9, 37.3), 13.99, 'plain', up=False, ld=0.2, tint='#a48e9e')
    room.wall('z', 48, (-NICHE, NICHE), (UPPER, HIGH), 'wall', -1, [GREAT], ld=0.7)
    window(room, 'z', 48, -1, GREAT, 'moon', deep=0.5)
    room.P[-1].sky = (0, 0, 1, 1)
    room.frame('z', 48, -1, GREAT, 0.36, 0.2)
    tracery(room, 'z', 48.1, GREAT)


def great_beam(room):
    """The moonlight in the air, from the window to the floor of the hall: sheets along the beam, in two directions."""
    way = np.array(MOONBEAM) * 30
    half_way = way * 0.42
    for x in (-2.2, 0, 2.2):
        shaft(room, ((x - 1.0, 47.5, 12.6), (x + 1.0, 47.5, 12.6)), way, 1)
        shaft(room, ((x - 0.9, 47.5, 9.6), (x + 0.9, 47.5, 9.6)), way * 0.75, 1)
    for x in (-3.0, -1.1, 1.1, 3.0):
        shaft(room, ((x, 47.5, 15.5), (x, 47.5, 8)), way, 1)
    for x in (-2.6, -0.9, 0.9, 2.6):  # they start again here, because each fades out toward its end
        shaft(room, tuple(np.array((x + k, 47.5, 13.2)) + half_way for k in (-0.9, 0.9)), way * 0.8, 1)


def head(room, s):
    """The end of the gallery, where the arcades and the side stairs arrive."""
    name = 'u_head_w' if s < 0 else 'u_head_e'
    ground(room, name, 'plank', 'north east' if s < 0 else 'north west', ld=1.1, grain=0)
    outer = 19.5 * s
    door = [door_hole(o, UPPER) for o in room.openings('u_north') if o.line == 'x' and o.at == outer]
    room.wall('x', outer, (33.2, 47.8), (UPPER, 14), 'paper', -s, door, tint=NIGHT, ld=0.7)
    room.moulding('x', outer, (33.2, 47.8), UPPER, -s, SKIRTING, holes=door)
    room.moulding('x', outer, (33.2, 47.8), UPPER + 1.05, -s, DADO, holes=door, tint='#f0d0b8')
    for hole in door:
        room.frame('x', outer, -s, hole)
    arch_ = [door_hole(o, UPPER) for o in room.openings(name) if o.line == 'z' and o.at == 33]
    side = tuple(sorted((19.3 * s, 15 * s)))
    room.wall('z', 33, side, (UPPER, 14), 'paper', 1, arch_, tint=NIGHT, ld=0.6)
    for hole in arch_:
        room.frame('z', 33, 1, hole)
    pier(room, 14.98 * s, 33, (0.42, 0.46), UPPER, 14)  # just behind the inner face of the doorway
    edge = sorted((15 * s, 7 * s))
    balustrade(room, (edge[0], 33, UPPER), (edge[1], 33, UPPER), 0.5)
    room.level(edge, (32.78, 33.22), UPPER, 'plain', tint='#9d93ad', ld=0.5)
    room.grid([[(7 * s, 32.8 - out, 5.5 + up) for out, up in EDGE], [(7 * s, 33.2, 5.5 + up) for _, up in EDGE]], 'timber', see=(0, 33, 6), tint='#d8bcb0').borrow = True
    if s > 0:
        cover(room, (6.78, 7), (33, 37.2), UPPER - 0.002, tint='#544a62')
        balustrade(room, (7, 33, UPPER), (7, 37, UPPER), 0.5, posts=(False, False))
    for x, z in ((18.9, 37), (7.6, 37)):
        pillar(room, s * x, z, 6.0, 0.26, floor=UPPER)
    rib(room, (s * 18.9, 37, 10.6), (s * 7.6, 37, 10.6), 1.9, (0.16, 0.2), 'timber', '#c8b0ac', 6)


def screen_wall(room):
    """A panelled wall behind the great clock, with a wardrobe in front of it."""
    room.wall('z', 37, (3, 8), (UPPER, 10.6), 'wood', 1, tint='#c8b0ac', grain=2)
    room.wall('z', 37, (3, 8), (UPPER, 10.6), 'wood', -1, tint='#c8b0ac', grain=2, ld=0.5)
    room.wall('z', 37, (3, 7.2), (LANDING, UPPER), 'wall', -1, ld=0.4)  # next to the clock
    room.box((5.5, 37, 10.7), (5.2, 0.6, 0.22), 'timber', 0.05, grain=0, tint='#f0ccb0')
    for x in (3, 8):
        room.box((x, 37, 8.5), (0.4, 0.5, 4.4), 'timber', 0.04, grain=2, drop='-z', tint='#f0ccb0', ld=2.4)  # where the moonbeam ends


def arcade(east=False):
    """A walk above the hall, with windows on one side and arches on the other."""
    room = CastleRoom('arcade_e' if east else 'arcade_w', east)
    room.lift, room.dusk = 2.8, 0.145
    panes = [Hole(h.middle, 0.95, 7.5, 9.3, 10.3, moonlit=True) for h in BAYS[:5]]
    shell(room, 'u_walk_w', 'paper', 'plank', windows=dict(west=panes), tint='#7c76a8', dado='wood', dado_top=1.0, without='east', trim_tint='#e8c8b4')
    room.wall('x', -15, (9 + WALL, 33 - WALL), (UPPER, MOONLIT), 'wall', -1, BAYS, ld=1.8)
    room.wall('x', -15, (9 + WALL, 33 - WALL), (MOONLIT, 11), 'wall', -1, BAYS, ld=0.6)
    for part, sky in zip((p for p in room.P if getattr(p, 'sky', None)), SKIES):
        part.sky = sky
    for hole in BAYS:
        room.frame('x', -15, -1, hole, 0.16, 0.05)
    runner(room, [(-17.25, 9.6, UPPER), (-17.25, 32.6, UPPER)], 1.7)
    for i, (a, b) in enumerate(zip(panes, panes[1:])):
        z = (a.middle + b.middle) / 2
        picture(room, 'x', -19.5, 1, z, UPPER + 2.3, 0.8, 1.05, (('mirror', 'bell', 'lord', 'twins') if east else ('lady', 'lord', 'bell', 'twins'))[i], room.rng.uniform(-4, 4))
        if i % 2 == 0:
            sconce(room, 'x', -15, -1, z, UPPER + 1.8, 9)
    for z in (9.6, 17.2, 24.8, 32.4):
        beam(room, (-19.5, z, 10.6), (-15, z, 10.6), 0.24, 0.3)
    soft_light(room, 'u_walk_w')
    room.sun = (1, 0.22, -0.66)
    for pane in panes:
        shaft(room, tuple((-19.25, pane.middle + k * 0.8, 9.9) for k in (-1, 1)), (4.2, 0.9, -2.9))
    web(room, (-19.2, 9.3, 10.9), (1.3, 0, 0), (0, 0, -1.3))
    return room


def south_walk(east=False):
    """A south walk. In the west it is a trophy room in burgundy with one chandelier, and in the east a nursery in moonlight."""
    room = CastleRoom('nursery' if east else 'trophies', east)
    room.floor = UPPER
    paper = '#6aa894' if east else '#96444e'
    panes = [Hole(x, 0.85, 7.6, 9.5, 10.4) for x in (-20.9, -17.6)]
    panes.append(Hole(-27.7, 1.25, 7.2, 9.3, 10.5, moonlit=True) if east else Hole(-27.7, 0.85, 7.6, 9.5, 10.4))
    shell(room, 'u_south_w', 'paper', 'plank', windows=dict(south=panes), tint=paper, dado='wood', dado_top=1.0)
    rug(room, -21.4, 5.4, 4.2, 3.2, UPPER, *(('mothrug', 0, '#7fd8c0') if east else ()))
    dress(room, 'u_south_w')
    for x, name in ((-27.9, 'twins' if east else 'lord'), (-22.2, 'mirror' if east else 'bell')):
        picture(room, 'z', 9, -1, x, UPPER + 2.5, 1.3, 1.6, name, 3)
    sconce(room, 'x', -15, -1, 5.5, UPPER + 1.8, 8)
    soft_light(room, 'u_south_w')
    if east:
        room.sun = (0.04, 1, -0.5)
        tracery(room, 'z', 1.95, panes[-1], 0.045)
        moonbeam(room, 'z', 2, 1, panes[-1])
    else:
        chandelier(room, -21.4, 5.4, 9.75, 11, 0.62, 5, 34)
    return room
