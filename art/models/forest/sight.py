"""What can be seen from where, so that the game draws no more than that: rays from all places where the camera may be. What shows
only as a few leaves between the trunks may be missed."""
from collections import Counter

import numpy as np
from mathutils import Vector
from mathutils.bvhtree import BVHTree


EYES = (1.9, 3.6)  # heights of the camera above the floor
RAYS = 2600
RISES = (-25, 22)  # degrees: the camera sees no higher
GRID = 4.0
CELL = 11  # a big area is cut into pieces about this wide, each with a view of its own
HEADROOM = 5.6  # shots from above see everything
GLIMPSE = 0.005  # share of the rays that may meet a glade unseen
CLEAR, LOST = 6, 96  # metres between which fog swallows things


def directions():
    k = np.arange(RAYS) + 0.5
    low, high = np.sin(np.radians(RISES))
    up, turn = low + (high - low) * k / RAYS, np.pi * (1 + 5**0.5) * k
    flat = np.sqrt(1 - up**2)
    return [Vector(v) for v in np.stack([flat * np.cos(turn), flat * np.sin(turn), up], 1)]


def views(glades, trees):
    """Cells as (glade, box, indexes of the glades that are seen from it, itself included)."""
    V, F, owner = [], [], []
    for index, glade in enumerate(glades):
        start = len(V)
        V += [tuple(v.co) for v in glade.mesh.data.vertices]
        for polygon in glade.mesh.data.polygons:
            F.append(tuple(start + v for v in polygon.vertices))
            owner.append(index)
    start = len(V)
    V += [(v[0], -v[1], v[2]) for v in trees.V]
    F += [tuple(start + i for i in f) for f in trees.F]
    owner += [None] * len(trees.F)
    tree, ways = BVHTree.FromPolygons(V, F), directions()
    for index, glade in enumerate(glades):
        for area in glade.areas:
            for x in pieces(area.x):
                for z in pieces(area.z):
                    seen = {index}
                    for eye in eyes(area, x, z):
                        met = Counter()
                        for way in ways:
                            _, _, face, far = tree.ray_cast(eye, way, LOST)
                            if face is not None and owner[face] not in seen and owner[face] is not None:
                                met[owner[face]] += min(1, 1.3 - (far - CLEAR) / (LOST - CLEAR))
                        seen |= {other for other, share in met.items() if share > GLIMPSE * RAYS}
                    low = area.floor
                    high = max(area.height(a, b) for a in x for b in z)
                    yield glade, [[x[0], low - 0.6, z[0]], [x[1], high + HEADROOM, z[1]]], seen


def pieces(span):
    count = max(1, round((span[1] - span[0]) / CELL))
    stops = np.linspace(*span, count + 1).round(3).tolist()
    return list(zip(stops, stops[1:]))


def eyes(area, x, z):
    for a in middles(x):
        for b in middles(z):
            for h in EYES:
                yield Vector((a, -b, area.height(a, b) + h))


def middles(span):
    inner = span[0] + 0.3, span[1] - 0.3
    return np.linspace(*inner, max(2, round((inner[1] - inner[0]) / GRID) + 1))
