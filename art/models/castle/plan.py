"""The castle's floor plan, from which the visible rooms, the colliders, the walkable mesh and the points are generated.

Lengths are in metres; x points east, z north and y up, as in the game. An area is a rectangle between the centre lines of its
walls. Most rooms exist twice, west and east of the hall. The east ones are mirrored at x = 0, and their names end in `_e`.
"""
from dataclasses import replace

from floorplan import Area, Block, Opening, Slope

UPPER = 6.33  # height of the upper floor
LANDING = 4.07
WALL = 0.2  # half a wall's thickness
RAIL = 0.9  # height of all balustrades; the camera's first flight in the tutorial passes just above them
DOOR = 4.3  # height of the openings between rooms
GRAIL = (0.0374, 14.564)  # (x, z)


def _east(name):
    return name[:-2] + '_e' if name.endswith('_w') else name


def _swap(span):
    return -span[1], -span[0]


def mirrored(thing):
    """Mirrors an entry of the plan to the other side of the hall."""
    if isinstance(thing, Area):
        y = thing.y
        if isinstance(y, Slope) and y.axis == 'x':
            y = Slope('x', y.high, y.low)
        return replace(thing, name=_east(thing.name), x=_swap(thing.x), y=y)
    if isinstance(thing, Block):
        return replace(thing, area=_east(thing.area), x=_swap(thing.x))
    span, at = (thing.span, -thing.at) if thing.line == 'x' else (_swap(thing.span), thing.at)
    return replace(thing, a=_east(thing.a), b=_east(thing.b), at=at, span=span)


def clear_span(opening):
    """The part of an opening that isn't covered by the side walls of either room."""
    low, high = opening.span
    for area in (AREAS[opening.a], AREAS[opening.b]):
        side = area.z if opening.line == 'x' else area.x
        if opening.line == 'z' and (side[0] + side[1]) * (low + high) < 0:
            side = _swap(side)  # the opening is defined on the other side of the hall
        low, high = max(low, side[0] + WALL), min(high, side[1] - WALL)
    return low, high


MIDDLE = [
    Area('g_hall', (-15, 15), (-1.6, 26), 0, 14),
    Area('s_main', (-3, 3), (26, 33), Slope('z', 0, LANDING), 14),
    Area('l_mid', (-3, 3), (33, 37), LANDING, 14),
    Area('s_up', (-7, -3), (33, 37), Slope('x', UPPER, LANDING), 14),
    Area('g_crypt', (-15, 15), (38, 48), 0, 5.8),
    Area('u_north', (-19.5, 19.5), (37, 48), UPPER, 14),
]
WEST = [
    Area('g_hall_w', (-15, -3), (26, 33), 0, 14),
    Area('g_cor_w', (-30, -15), (12.5, 18.5), 0, 5.8),
    Area('g_lib_w', (-42.6, -30), (2, 21), 0, 12),
    Area('g_foot_w', (-46, -42.6), (17, 21), 0, 12),
    Area('s_lib_w', (-46, -42.6), (6, 17), Slope('z', UPPER, 0), 12),
    Area('u_bal_w', (-46, -30), (2, 6), UPPER, 12),
    Area('u_south_w', (-30, -15), (2, 9), UPPER, 11),
    Area('u_walk_w', (-19.5, -15), (9, 33), UPPER, 11),
    Area('u_head_w', (-19.5, -7), (33, 37), UPPER, 14),
    Area('u_room_w', (-35, -19.5), (30, 46), UPPER, 11),
    Area('g_tun_w', (-38.5, -34), (21, 43), 0, 5.8),
    Area('g_tun2_w', (-38.5, -15), (43, 48), 0, 5.8),
    Area('g_cel_w', (-34, -19), (26, 43), 0, 5.8),
    Area('g_pas_w', (-15, -8), (33, 38), 0, 5.8),
]
# The east corridor is further south, so that no view goes through the whole castle.
EAST = [replace(mirrored(a), z=(5.5, 11.5)) if a.name == 'g_cor_w' else mirrored(a) for a in WEST]
AREAS = {a.name: a for a in MIDDLE + WEST + EAST}

WEST_OPENINGS = [
    Opening('g_hall', 'g_hall_w', 'z', 26, (-15, -3)),
    Opening('g_hall', 'g_cor_w', 'x', -15, (13.2, 17.8), door=True),
    Opening('g_cor_w', 'g_lib_w', 'x', -30, (13.2, 17.8), door=True),
    Opening('g_lib_w', 'g_foot_w', 'x', -42.6, (17, 21)),
    Opening('g_foot_w', 's_lib_w', 'z', 17, (-46, -42.6)),
    Opening('s_lib_w', 'u_bal_w', 'z', 6, (-46, -42.6)),
    Opening('u_bal_w', 'u_south_w', 'x', -30, (2.3, 5.7), door=True),
    Opening('u_south_w', 'u_walk_w', 'z', 9, (-19.5, -15), door=True),
    Opening('u_walk_w', 'u_head_w', 'z', 33, (-19.5, -15), door=True),
    Opening('u_head_w', 'u_north', 'z', 37, (-18.5, -8)),
    Opening('u_walk_w', 'u_room_w', 'x', -19.5, (30.1, 32.9), door=True),
    Opening('u_room_w', 'u_north', 'x', -19.5, (40, 43.2), door=True),
    Opening('g_lib_w', 'g_tun_w', 'z', 21, (-38.5, -34), door=True),
    Opening('g_tun_w', 'g_tun2_w', 'z', 43, (-38.5, -34)),
    Opening('g_tun2_w', 'g_crypt', 'x', -15, (43.4, 47.6), door=True),
    Opening('g_tun_w', 'g_cel_w', 'x', -34, (31, 34.2), door=True),
    Opening('g_cel_w', 'g_tun2_w', 'z', 43, (-24.5, -21), door=True),
    Opening('g_hall_w', 'g_pas_w', 'z', 33, (-14.6, -8.4), door=True),
    Opening('g_pas_w', 'g_crypt', 'z', 38, (-14.6, -8.4)),
]
OPENINGS = [
    Opening('g_hall', 's_main', 'z', 26, (-3, 3)),
    Opening('s_main', 'l_mid', 'z', 33, (-3, 3)),
    Opening('l_mid', 's_up', 'x', -3, (33, 37)),
    Opening('s_up', 'u_head_w', 'x', -7, (33, 37)),
    *WEST_OPENINGS,
    *(replace(mirrored(o), span=(6.2, 10.8)) if 'g_cor_w' in (o.a, o.b) else mirrored(o) for o in WEST_OPENINGS),
]

# Edges with a balustrade instead of a wall: line, at, span, height of its floor.
RAILS = [
    ('z', 37, (-8, 3), UPPER),
    ('x', 7, (33, 37), UPPER),
    ('x', 3, (33, 37), LANDING),
    ('z', 33, (-7, -3), LANDING),
    ('z', 33, (3, 7), LANDING),
    *(
        rail
        for s in (-1, 1)
        for rail in (
            ('x', 15 * s, (9, 33), UPPER),
            ('z', 33, tuple(sorted((15 * s, 7 * s))), UPPER),
            ('z', 6, tuple(sorted((42.6 * s, 30 * s))), UPPER),
        )
    ),
]

# The arches between the hall and the upper walks. All bays have the same width.
BAYS = 6
BAY_SPAN = (9.6, 32.4)
BAY_HALF = 1.5

CLOCK = ((3.6, 6.4), (LANDING, 11), (34.5, 36.1))  # (x, y, z) spans of the great clock, above the closed space next to the landing

COLUMNS = (3.2, 7.3, 11.4, 15.5, 19.6, 23.7)  # z of the columns between nave and aisles

_HIDING = [  # the hider stands 0.7 m in front of it, facing north
    ('wardrobe', 'g_lib_w', -33), ('wardrobe', 'g_lib_w', -38), ('confessional', 'g_lib_e', 33), ('confessional', 'g_lib_e', 38),
    ('coffin', 'g_crypt', -5), ('coffin', 'g_crypt', 5), ('wardrobe', 'u_room_w', -32), ('wardrobe', 'u_room_w', -24),
    ('wardrobe', 'u_room_e', 32), ('wardrobe', 'u_room_e', 24), ('armoury', 'g_hall', -11.8), ('armoury', 'g_hall', 11.8),
    ('hollow_cask', 'g_cel_w', -29), ('larder', 'g_cel_e', 29), ('wardrobe', 'u_south_w', -24.5), ('wardrobe', 'u_south_e', 24.5),
    ('wardrobe', 'u_north', 5),
]  # fmt: skip


def _hiding(what, area, x):
    a = AREAS[area]
    return Block(what, area, (x - 0.6, x + 0.6), (a.z[0] + WALL, a.z[0] + 0.9), 2.1, a.floor)


def _upstairs(block):
    return replace(block, y=UPPER) if block.area.startswith('u_') else block


BLOCKS = [_hiding(*h) for h in _HIDING] + [
    _upstairs(b)
    for b in [
        *(Block('column', 'g_hall', (s * 8.5 - 0.55, s * 8.5 + 0.55), (z - 0.55, z + 0.55), 5) for s in (-1, 1) for z in COLUMNS),
        Block('chests', 'g_hall', (-6.3, -4.6), (7.3, 8.4), 1.1),
        Block('reading_pile', 'g_hall', (3.3, 4.3), (8.2, 9.2), 0.8),
        Block('barricade', 'g_hall', (-6.6, -4.2), (17, 18.2), 1.3, turn=0),
        Block('fallen_chandelier', 'g_hall', (4.3, 6.2), (20.4, 22.3), 0.9, turn=0),
        Block('screen', 'g_hall', (-10.9, -10.2), (13.4, 17.6), 4),
        Block('screen', 'g_hall', (11, 11.7), (6, 11), 4),
        Block('knight', 'g_hall', (-14.8, -14), (11.7, 12.5), 2.1),
        Block('knight', 'g_hall', (-14.8, -14), (18.5, 19.3), 2.1),
        Block('knight', 'g_hall', (14, 14.8), (4.7, 5.5), 2.1),
        Block('knight', 'g_hall', (14, 14.8), (11.5, 12.3), 2.1),
        Block('chests', 'g_hall', (-14.8, -13), (2.2, 4.6), 1.1),
        Block('barrels', 'g_hall', (13, 14.8), (1.2, 3.2), 1.4),
        Block('barrels', 'g_hall', (-14.8, -13.2), (21.4, 23.2), 1.4),
        Block('chests', 'g_hall', (13.2, 14.8), (20, 22.4), 1.1),
        Block('banquet', 'g_hall', (-14.7, -13), (5.8, 10.4), 1),
        Block('banquet', 'g_hall', (13, 14.7), (14.2, 18.8), 1),
        Block('trunks', 'g_hall_w', (-7.6, -4.4), (31.7, 32.8), 1.4),
        Block('trunks', 'g_hall_e', (4.4, 7.6), (31.7, 32.8), 1.4),
        # corridors
        Block('bust', 'g_cor_w', (-24.3, -23.6), (12.7, 13.4), 1.8),
        Block('bust', 'g_cor_w', (-20.4, -19.7), (12.7, 13.4), 1.8),
        Block('bust', 'g_cor_e', (19.7, 20.4), (5.7, 6.4), 1.8),
        Block('bust', 'g_cor_e', (23.6, 24.3), (5.7, 6.4), 1.8),
        # library
        Block('shelf', 'g_lib_w', (-36, -33), (8.6, 9.6), 3),
        Block('shelf', 'g_lib_w', (-35.6, -32.6), (17.6, 18.4), 3),
        Block('bookcase', 'g_lib_w', (-30.8, -30.2), (6.6, 12.4), 5),
        Block('bookcase', 'g_lib_w', (-30.8, -30.2), (18.4, 20.8), 5),
        Block('bookcase', 'g_lib_w', (-36.8, -34.2), (2.2, 2.8), 4.6),
        Block('bookcase', 'g_lib_w', (-42.4, -39.2), (2.2, 2.8), 4.6),
        Block('reading', 'g_lib_w', (-42.4, -41.2), (8.4, 11), 1.1),
        Block('reading_pile', 'g_lib_w', (-40.6, -39.6), (19.8, 20.7), 0.8),
        # chapel
        Block('pews', 'g_lib_e', (35, 36), (8.2, 11), 1.2, turn=-90),
        Block('pews', 'g_lib_e', (35, 36), (16.2, 18.6), 1.2, turn=-90),
        Block('altar', 'g_lib_e', (41, 42.4), (8.4, 11.6), 1.4),
        Block('votives', 'g_lib_e', (30.2, 31), (13, 15.4), 1.3),
        Block('saint', 'g_lib_e', (30.2, 31.4), (3, 4), 2.6),
        Block('saint', 'g_lib_e', (41.2, 42.4), (3, 4), 2.6),
        # wine cellar and kitchen
        Block('great_casks', 'g_cel_w', (-28.5, -25), (33, 36.5), 2.4),
        Block('cask_rack', 'g_cel_w', (-20.4, -19.2), (29.6, 38), 2.4),
        Block('cask_rack', 'g_cel_w', (-33.8, -32.6), (26.4, 30), 2.4),
        Block('bottles', 'g_cel_w', (-32, -26), (42.1, 42.8), 2.4),
        Block('crates', 'g_cel_w', (-20.6, -19.2), (40.6, 42.8), 1.5),
        Block('tasting', 'g_cel_w', (-29, -26.2), (38.8, 40), 1.2, turn=0),
        Block('crates', 'g_cel_w', (-25.8, -24.2), (29.2, 30.6), 1.5, turn=0),
        Block('sacks', 'g_cel_w', (-33.8, -32.8), (37.4, 40), 1.1),
        Block('oven', 'g_cel_e', (25, 28.5), (33, 36.5), 5.6),
        Block('sink', 'g_cel_e', (19.2, 20.2), (30, 37), 1.2),
        Block('dresser', 'g_cel_e', (33.1, 33.8), (26.4, 29.8), 2.6),
        Block('firewood', 'g_cel_e', (27, 32), (42.1, 42.8), 1.5),
        Block('barrels', 'g_cel_e', (19.2, 20.8), (40.8, 42.8), 1.4),
        Block('kitchen_table', 'g_cel_e', (26, 29), (38.8, 40), 1.2, turn=0),
        Block('chopping_block', 'g_cel_e', (24.2, 25.8), (29.2, 30.6), 1.2, turn=0),
        Block('sacks', 'g_cel_e', (32.8, 33.8), (37.4, 40), 1.1),
        # crypt
        Block('tombs', 'g_crypt', (-8.8, -7.2), (44.4, 47.8), 3),
        Block('tombs', 'g_crypt', (7.2, 8.8), (42.4, 45.2), 3),
        Block('sarcophagus', 'g_crypt', (-6.4, -4.6), (46.8, 47.8), 1.2),
        Block('sarcophagus', 'g_crypt', (4.6, 6.4), (46.8, 47.8), 1.2),
        Block('effigy', 'g_crypt', (-0.75, 0.75), (43.3, 45.7), 1.2, turn=0),
        # upper floor
        Block('organ', 'u_north', (-11.6, -10.8), (39.6, 43.8), 3.6),
        Block('organ', 'u_north', (10.8, 11.6), (39.6, 43.8), 3.6),
        Block('bench', 'u_north', (-8.4, -4), (47.2, 47.8), 1),
        Block('bench', 'u_north', (4, 8.4), (47.2, 47.8), 1),
        Block('reading_pile', 'u_north', (-14.4, -13.4), (38.7, 39.7), 0.8),
        Block('reading_pile', 'u_north', (13.4, 14.4), (38.7, 39.7), 0.8),
        Block('bust', 'u_north', (-14.2, -13.5), (47.1, 47.8), 1.8),
        Block('bust', 'u_north', (13.5, 14.2), (47.1, 47.8), 1.8),
        Block('trophies', 'u_south_w', (-29.4, -26.4), (7.4, 8.8), 1.5),
        Block('toys', 'u_south_e', (26.4, 29.4), (7.4, 8.8), 1.5),
        Block('tea_party', 'u_south_e', (15.4, 17), (2.4, 4), 0.9),
        Block('knight', 'u_south_w', (-15.9, -15.2), (2.3, 3.1), 2.1),
        Block('desk', 'u_room_w', (-28.6, -26), (37, 39), 1.1),
        Block('fireplace', 'u_room_w', (-34.8, -34), (36.8, 40.4), 4.6),
        Block('bookcase', 'u_room_w', (-32.6, -24.6), (45.2, 45.8), 3.4),
        Block('globe', 'u_room_w', (-34.8, -33.2), (43.8, 45.8), 1.7),
        Block('sofa', 'u_room_w', (-21, -19.7), (34.4, 37), 1.1),
        Block('reading_pile', 'u_room_w', (-25, -24), (40.4, 41.4), 0.8),
        Block('bed', 'u_room_e', (26, 28.6), (37, 39), 3),
        Block('fireplace', 'u_room_e', (34, 34.8), (36.8, 40.4), 4.6),
        Block('vanity', 'u_room_e', (25.4, 28.4), (45.1, 45.8), 2.4),
        Block('dollhouse', 'u_room_e', (33, 34.8), (43.8, 45.8), 1.7),
        Block('sofa', 'u_room_e', (19.7, 21), (34.4, 37), 1.1),
        Block('screen', 'u_room_e', (23.2, 25.6), (39.3, 39.8), 2.2, turn=0),
    ]
]
