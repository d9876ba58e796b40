"""Which rooms can be seen from which: rays from all places where a camera may be, through the finished walls."""
import numpy as np
from mathutils import Vector
from mathutils.bvhtree import BVHTree

from assemble import triangles
from plan import AREAS

EYES = (0.5, 1.7, 3.4)  # heights above the floor
RAYS = 700
GRID = 2.2


def directions(count):
    k = np.arange(count) + 0.5
    flat, turn = 1 - 2 * k / count, np.pi * (1 + 5**0.5) * k
    r = np.sqrt(1 - flat**2)
    return [Vector(v) for v in np.stack([r * np.cos(turn), r * np.sin(turn), flat], 1)]


def table(rooms):
    """For every room the indexes of the others that it sees."""
    V, F, owner = triangles([r.mesh for r in rooms])
    for index, room in enumerate(rooms):  # window panes end the view
        for part in room.shining:
            start = len(V)
            V += [tuple(v) for v in part.V]
            F += [tuple(start + i for i in f) for f in part.F]
            owner += [index] * len(part.F)
    tree, ways = BVHTree.FromPolygons(V, F), directions(RAYS)
    seen = [set() for _ in rooms]
    for index, room in enumerate(rooms):
        for place in eyes(room):
            for way in ways:
                _, normal, face, _ = tree.ray_cast(place, way)
                if face is not None and normal.dot(way) < 0:
                    seen[index].add(owner[face])
    for a in range(len(rooms)):
        for b in seen[a]:
            seen[b].add(a)
    return [sorted(s - {i}) for i, s in enumerate(seen)]


def eyes(room):
    for name in room.areas:
        a = AREAS[name]
        for x in middles(a.x):
            for z in middles(a.z):
                for h in EYES:
                    yield Vector((x, -z, a.height(x, z) + h))


def middles(span):
    inner = span[0] + 0.4, span[1] - 0.4
    return np.linspace(*inner, max(2, round((inner[1] - inner[0]) / GRID) + 1))
