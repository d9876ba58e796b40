"""Finds out which glades are visible from where, so that the game draws no others, with rays from all possible positions of the
camera. Glades of which only a few leaves are visible between the trunks may be missing.
"""
from collections import Counter

from mathutils import Vector
from mathutils.bvhtree import BVHTree

from outlook import directions, pieces, triangles
from plan import AREAS

EYES = (1.9, 3.6)  # heights of the camera above the floor
RAYS = 2600
RISES = -25, 22  # lowest and highest direction of the camera, in degrees
GRID, EDGE = 4.0, 0.3  # distance between camera positions, and to the edge of an area, in metres
HEADROOM = 5.6  # height of the cells; above them, as in shots from above, everything is drawn
GLIMPSE = 0.005  # a glade may be left out if it's hit by a smaller share of the rays
SHOTS = [(-50, 61, 23)]  # position of the camera that looks down at the grail
CLEAR, LOST = 6, 96  # the distances at which fog begins and at which it hides everything, in metres


def everywhere():
    """All positions that the camera can reach."""
    shots = [Vector((x, -z, y)) for x, z, y in SHOTS]
    return shots + [eye for area in AREAS.values() for _, _, eyes in pieces(area, (0.5, 1.7, 3.2, 4.8), 2.5, EDGE) for eye in eyes]


def views(glades, trees):
    """Cells as (glade, box, indexes of the glades that are visible from it, including itself)."""
    V, F, owner = triangles([g.mesh for g in glades])
    start = len(V)
    V += [(v[0], -v[1], v[2]) for v in trees.V]
    F += [tuple(start + i for i in f) for f in trees.F]
    owner += [None] * len(trees.F)
    tree, ways = BVHTree.FromPolygons(V, F), directions(RAYS, *RISES)
    for index, glade in enumerate(glades):
        for area in glade.areas:
            for x, z, eyes in pieces(area, EYES, GRID, EDGE):
                seen = {index}
                for eye in eyes:
                    met = Counter()
                    for way in ways:
                        _, _, face, far = tree.ray_cast(eye, way, LOST)
                        if face is not None and owner[face] not in seen and owner[face] is not None:
                            met[owner[face]] += min(1, 1.3 - (far - CLEAR) / (LOST - CLEAR))
                    seen |= {other for other, share in met.items() if share > GLIMPSE * RAYS}
                high = max(area.height(a, b) for a in x for b in z)
                yield glade, [[x[0], area.floor - 0.6, z[0]], [x[1], high + HEADROOM, z[1]]], seen
