"""Positions and directions of the camera, to find out what is visible from where in a map."""
import numpy as np
from mathutils import Vector

CELL = 11  # large areas are cut into cells of about this width in metres, and visibility is calculated for each


def directions(count, first=90, last=-90):
    """Directions that are evenly distributed all around, between two angles above the horizon in degrees."""
    k = np.arange(count) + 0.5
    first, last = np.sin(np.radians((first, last)))
    up, turn = first + (last - first) * k / count, np.pi * (1 + 5**0.5) * k
    flat = np.sqrt(1 - up**2)
    return [Vector(v) for v in np.stack([flat * np.cos(turn), flat * np.sin(turn), up], 1)]


def pieces(area, heights, step, edge):
    """The cells of an area, as (x, z, positions of the camera). The positions are at the given heights above the floor, about `step` apart, and
    `edge` away from the area's sides.
    """
    for x in _cut(area.x):
        for z in _cut(area.z):
            yield x, z, [Vector((a, -b, area.height(a, b) + h)) for a in _inside(x, step, edge) for b in _inside(z, step, edge) for h in heights]


def triangles(objects):
    """All faces of some meshes, with the index of the mesh that each belongs to, to cast rays at them."""
    V, F, owner, start = [], [], [], 0
    for index, mesh in enumerate(objects):
        V += [tuple(v.co) for v in mesh.data.vertices]
        for polygon in mesh.data.polygons:
            F.append(tuple(start + v for v in polygon.vertices))
            owner.append(index)
        start += len(mesh.data.vertices)
    return V, F, owner


def _cut(span):
    count = max(1, round((span[1] - span[0]) / CELL))
    stops = np.linspace(*span, count + 1).round(3).tolist()
    return list(zip(stops, stops[1:]))


def _inside(span, step, edge):
    low, high = span[0] + edge, span[1] - edge
    return np.linspace(low, high, max(2, round((high - low) / step) + 1))
