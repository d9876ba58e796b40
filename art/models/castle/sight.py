"""Finds out which rooms are visible from where, with rays through the finished walls from all possible positions of the camera."""
from collections import Counter

import numpy as np
from mathutils import Vector
from mathutils.bvhtree import BVHTree

from outlook import directions, pieces, triangles
from plan import AREAS, BAY_SPAN, BAYS, DOOR, OPENINGS, RAILS, UPPER

EYES = (0.5, 1.7, 3.4)  # heights of the camera above the floor
RAYS = 500  # rays in all directions; as many more are aimed at doors and arches, because only a narrow strip of a room may be visible there
GRID, EDGE = 2.2, 0.25  # distance between camera positions, and to the edge of an area, in metres
GLIMPSE = 4  # if fewer rays from one position hit a room, it's too small to be missed
# The camera's positions above the foot of the great stairs, while a figure climbs them: x, z and the lowest height.
AIR = dict(hall=[('over_stairs', (-7, 7), (26, 33), 4.6)])
# Rooms that are visible through two or more doors in a row, which rays rarely hit: from a room, or from a part of it.
GLIMPSED = dict(
    hall=('chapel',), arcade_w=('chapel',), arcade_e=('library',), study=('chapel', 'crypt'), bedchamber=('library',),
    library=('cellar',), chapel=('kitchen',), cellar=('library', 'crypt'), kitchen=('chapel', 'crypt'),
    l_mid=('passage_e',), s_up=('passage_e',), over_stairs=('passage_e', 'kitchen'),
    u_bal_w=('bedchamber',), u_bal_e=('study',),
)  # fmt: skip


def gaps():
    """Points in all openings, in Blender's axes."""
    point = lambda line, at, along, y: Vector((at, -along, y) if line == 'x' else (along, -at, y))
    for o in OPENINGS:
        low = AREAS[o.a].height(*((o.at, sum(o.span) / 2) if o.line == 'x' else (sum(o.span) / 2, o.at)))
        for t in (0.06, 0.3, 0.5, 0.7, 0.94):
            for h in (0.2, 1.4, 2.6, DOOR - 0.9):
                yield point(o.line, o.at, o.span[0] + t * (o.span[1] - o.span[0]), low + h)
    for k in range(BAYS):
        middle = BAY_SPAN[0] + (k + 0.5) * (BAY_SPAN[1] - BAY_SPAN[0]) / BAYS
        for x in (-15, 15):
            for d in (-1.2, 0, 1.2):
                for h in (1.1, 2.4, 3.4):
                    yield point('x', x, middle + d, UPPER + h)
    for line, at, span, floor in RAILS:
        for t in np.linspace(0.05, 0.95, 7):
            for h in (1.1, 2.5, 4.5):
                yield point(line, at, span[0] + t * (span[1] - span[0]), floor + h)


def views(rooms):
    """Cells as (room, box, indexes of the rooms that are visible from it, including itself)."""
    V, F, owner = triangles([r.mesh for r in rooms])
    for index, room in enumerate(rooms):  # window panes block the view
        for part in room.shining:
            start = len(V)
            V += [tuple(v) for v in part.V]
            F += [tuple(start + i for i in f) for f in part.F]
            owner += [index] * len(part.F)
    tree, ways, aims = BVHTree.FromPolygons(V, F), directions(RAYS), list(gaps())
    for index, room in enumerate(rooms):
        for part, x, z, (low, top), eyes in parts(room):
            names = GLIMPSED.get(room.name, ()) + GLIMPSED.get(part, ())
            seen = {index, *(i for i, other in enumerate(rooms) if other.name in names)}
            for eye in eyes:
                met = Counter()
                for way in ways + [aim - eye for aim in aims]:
                    _, normal, face, _ = tree.ray_cast(eye, way)
                    if face is not None and normal.dot(way) < 0:
                        met[owner[face]] += 1
                seen |= {room for room, count in met.items() if count >= GLIMPSE}
            yield room, [[x[0], low, z[0]], [x[1], top, z[1]]], seen


def parts(room):
    """The parts of a room: (name, x, z, heights, positions for the camera)."""
    for area in (AREAS[name] for name in room.areas):
        for x, z, eyes in pieces(area, EYES, GRID, EDGE):
            yield area.name, x, z, (area.floor - 0.4, area.top), eyes
    for name, x, z, low in AIR.get(room.name, ()):
        yield name, x, z, (low, 14), [Vector((a, -b, low + h)) for a in np.arange(x[0], x[1] + 1, GRID) for b in np.arange(z[0], z[1] + 1, GRID) for h in (0.5, 2)]
