"""The forest's plan, from which the land, the colliders and the walkable mesh are generated.

It has eight places and the ways between them, on three levels. An area is a rectangle on which figures can walk, with banks around it.
"""
from floorplan import Area, Block, Opening, Slope

LOW, GATE, HILL = 15.05, 17.92, 18.5  # heights of the three levels
GRAIL = (-43.2, 61, LOW)  # (x, z, y)
WAY_OUT = (-108.3, 56.78, GATE)

# fmt: off
AREAS = {a.name: a for a in [
    Area('green', (-66, -34), (50, 72), LOW),
    Area('crossroads', (-84, -66), (54, 72), LOW),
    Area('gate_rise', (-94, -84), (56, 64), Slope('x', GATE, LOW)),
    Area('gate', (-107.7, -94), (49, 65), GATE),
    Area('graves', (-92, -70), (74, 94), LOW),
    Area('graves_way', (-82, -77), (72, 74), LOW),
    Area('camp', (-60, -38), (82, 102), LOW),
    Area('camp_way', (-45, -40), (72, 82), LOW),
    Area('north_way', (-70, -60), (86, 91), LOW),
    Area('pond', (-69, -49), (24, 42), LOW),
    Area('pond_way', (-60, -55), (42, 50), LOW),
    Area('pond_rise', (-79, -69), (30, 36), Slope('x', HILL, LOW)),
    Area('hill', (-99, -79), (24, 42), HILL),
    Area('hill_road', (-84, -79), (42, 54), Slope('z', HILL, LOW)),
    Area('hill_gate', (-99, -94), (42, 49), Slope('z', HILL, GATE)),
    Area('circle_rise', (-34, -24), (66, 71), Slope('x', LOW, HILL)),
    Area('circle', (-24, -6), (64, 84), HILL),
    Area('circle_north', (-20, -15), (84, 96), Slope('z', HILL, LOW)),
    Area('east_way', (-38, -15), (96, 101), LOW),
    Area('west_way', (-102, -92), (80, 85), LOW),
    Area('gate_north', (-102, -97), (65, 80), Slope('z', GATE, LOW)),
]}

OPENINGS = [Opening(*o) for o in [
    ('green', 'crossroads', 'x', -66, (60.5, 69.5)), ('crossroads', 'gate_rise', 'x', -84, (56, 64)),
    ('gate_rise', 'gate', 'x', -94, (56, 64)), ('green', 'camp_way', 'z', 72, (-45, -40)), ('camp_way', 'camp', 'z', 82, (-45, -40)),
    ('north_way', 'camp', 'x', -60, (86, 91)), ('north_way', 'graves', 'x', -70, (86, 91)), ('graves_way', 'graves', 'z', 74, (-82, -77)),
    ('graves_way', 'crossroads', 'z', 72, (-82, -77)), ('green', 'pond_way', 'z', 50, (-60, -55)), ('pond_way', 'pond', 'z', 42, (-60, -55)),
    ('pond', 'pond_rise', 'x', -69, (30, 36)), ('pond_rise', 'hill', 'x', -79, (30, 36)), ('hill', 'hill_road', 'z', 42, (-84, -79)),
    ('hill_road', 'crossroads', 'z', 54, (-84, -79)), ('hill', 'hill_gate', 'z', 42, (-99, -94)), ('hill_gate', 'gate', 'z', 49, (-99, -94)),
    ('green', 'circle_rise', 'x', -34, (66, 71)), ('circle_rise', 'circle', 'x', -24, (66, 71)), ('circle', 'circle_north', 'z', 84, (-20, -15)),
    ('circle_north', 'east_way', 'z', 96, (-20, -15)), ('east_way', 'camp', 'x', -38, (96, 101)), ('graves', 'west_way', 'x', -92, (80, 85)),
    ('west_way', 'gate_north', 'z', 80, (-102, -97)), ('gate_north', 'gate', 'z', 65, (-102, -97)),
]]


def _round(what, area, x, z, half, tall):
    """An object that figures can run around."""
    return Block(what, area, (x - half, x + half), (z - half, z + half), tall, AREAS[area].floor)


def _hiding(what, area, x, z, tall=2.0):
    """A hide point. The hider stands at (x, z) with his back to it, facing north."""
    return Block(what, area, (x - 0.75, x + 0.75), (z - 2.1, z - 0.7), tall, AREAS[area].floor)


def _row(area, x, z, tall=1.1):
    return Block('gravestones', area, x, (z - 0.25, z + 0.25), tall, AREAS[area].floor)


# The first word is the name of the function that draws the object.
BLOCKS = [
    *(_round('great_tree', 'green', x, z, 0.9, 8) for x, z in ((-63, 66), (-62.6, 54), (-47, 68), (-47.5, 53.6))),
    Block('elder', 'crossroads', (-78, -71), (57.5, 68.5), 9, LOW),
    _round('gatekeeper', 'gate', -98, 57, 0.8, 5),
    _round('crypt', 'graves', -81, 84, 1.2, 3.6), _round('great_tree', 'graves', -75, 84.5, 0.9, 8),
    _row('graves', (-77.4, -73.6), 80.9), _row('graves', (-76.8, -73), 75.2), _row('graves', (-87, -83.8), 85.8), _row('graves', (-77.2, -74), 93.4),
    _round('kiln', 'camp', -50.5, 90.5, 1.3, 2.2), _round('great_tree', 'camp', -55, 97, 0.9, 8),
    _round('boat', 'pond', -59, 33, 1.5, 0.6), _round('great_tree', 'pond', -53, 37, 0.9, 8),
    _round('stilt_hut', 'hill', -89, 33, 1.3, 4), _round('great_tree', 'hill', -94, 29, 0.9, 8),
    _round('altar', 'circle', -15, 74, 1.1, 1.1), _round('great_tree', 'circle', -20, 79, 0.9, 8),
    _hiding('tomb', 'graves', -88, 78, 1.2), _hiding('hollow_tree', 'graves', -73, 87, 5), _hiding('tomb', 'graves', -86, 90, 1.2),
    _hiding('wood_stack', 'camp', -48, 86.6, 1.6), _hiding('hollow_tree', 'camp', -57, 88, 5), _hiding('hut', 'camp', -58, 97),
    _hiding('reeds', 'pond', -65, 27), _hiding('hollow_tree', 'pond', -52, 29, 5),
    _hiding('hut', 'hill', -96, 36), _hiding('hollow_tree', 'hill', -84, 27.5, 5),
    _hiding('cleft_rock', 'circle', -21, 67.5), _hiding('hollow_tree', 'circle', -10, 80, 5),
    _hiding('hollow_tree', 'green', -56, 54, 5), _hiding('bush', 'green', -38, 55), _hiding('hay_cart', 'crossroads', -68.5, 57.4),
    _hiding('cleft_rock', 'gate', -100.5, 53.6),
]
# fmt: on
