"""What can be seen from where, so that the game draws no more than that: rays from all places where the camera may be. What shows
only as a few leaves between the trunks may be missed."""
from collections import Counter

from mathutils import Vector
from mathutils.bvhtree import BVHTree

from outlook import directions, pieces, triangles
from plan import AREAS

EYES = (1.9, 3.6)  # heights of the camera above the floor
RAYS = 2600
RISES = -25, 22  # degrees: the camera sees no higher
GRID, EDGE = 4.0, 0.3  # metres between them, and to the side of an area
HEADROOM = 5.6  # shots from above see everything
GLIMPSE = 0.005  # share of the rays that may meet a glade unseen
SHOTS = [(-50, 61, 23)]  # of the camera that looks down at the grail
CLEAR, LOST = 6, 96  # metres between which fog swallows things


def everywhere():
    """All places that a camera may come to."""
    shots = [Vector((x, -z, y)) for x, z, y in SHOTS]
    return shots + [eye for area in AREAS.values() for _, _, eyes in pieces(area, (0.5, 1.7, 3.2, 4.8), 2.5, EDGE) for eye in eyes]


def views(glades, trees):
    """Cells as (glade, box, indexes of the glades that are seen from it, itself included)."""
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
