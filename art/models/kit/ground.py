"""Generates the walkable mesh of the map whose plan.py is next to the running script. Each area is triangulated separately. Along shared
openings both sides have the same points, so that there are no gaps.
"""
import json
import math
from dataclasses import dataclass

import numpy as np
from scipy.spatial import Delaunay

from plan import AREAS, BLOCKS, OPENINGS

FROM_WALL = 0.7  # distance from a wall's centre line
FROM_BLOCK = 0.5
DEAD_GAP = 1.5  # if a block is this near to a wall, the gap between them isn't walkable either
SIDE = 2.0  # the usual length of a triangle's side
TIDY = 4  # decimals of coordinates


@dataclass(frozen=True)
class Rect:
    x0: float
    x1: float
    z0: float
    z1: float

    def holds(self, x, z):
        return self.x0 < x < self.x1 and self.z0 < z < self.z1


def reach(block, by=FROM_BLOCK):
    """The floor that a block takes away, with the unusable gap between it and a wall."""
    a = AREAS[block.area]
    (x0, x1), (z0, z1) = ((s[0] - by, s[1] + by) for s in (block.x, block.z))
    return Rect(
        a.x[0] if x0 - a.x[0] < DEAD_GAP - by else x0,
        a.x[1] if a.x[1] - x1 < DEAD_GAP - by else x1,
        a.z[0] if z0 - a.z[0] < DEAD_GAP - by else z0,
        a.z[1] if a.z[1] - z1 < DEAD_GAP - by else z1,
    )


def open_floor(area):
    """Rectangles of free floor: the middle of the area, and a strip to each opening."""
    (x0, x1), (z0, z1) = ((s[0] + FROM_WALL, s[1] - FROM_WALL) for s in (area.x, area.z))
    yield Rect(x0, x1, z0, z1)
    for o in OPENINGS:
        if area.name in (o.a, o.b):
            low, high = o.span[0] + FROM_WALL, o.span[1] - FROM_WALL
            if o.line == 'x':
                yield Rect(min(o.at, x0), x0, low, high) if o.at <= area.x[0] else Rect(x1, o.at, low, high)
            else:
                yield Rect(low, high, min(o.at, z0), z0) if o.at <= area.z[0] else Rect(low, high, z1, o.at)


class Region:
    """The free floor of one area, as cells between the lines of all its corners."""

    def __init__(self, area):
        self.free = list(open_floor(area))
        self.taken = [reach(b) for b in BLOCKS if b.area == area.name]
        rects = self.free + self.taken
        self.xs = self.lines([v for r in rects for v in (r.x0, r.x1)], area.x)
        self.zs = self.lines([v for r in rects for v in (r.z0, r.z1)], area.z)
        self.cells = np.array([[self.holds((a + b) / 2, (c + d) / 2) for c, d in zip(self.zs, self.zs[1:])] for a, b in zip(self.xs, self.xs[1:])])

    @staticmethod
    def lines(values, span):
        return sorted({round(v, TIDY) for v in values if span[0] - 1e-6 <= v <= span[1] + 1e-6})

    def holds(self, x, z):
        return any(r.holds(x, z) for r in self.free) and not any(r.holds(x, z) for r in self.taken)

    def edges(self):
        """Lines between free and blocked cells. Adjacent lines are joined."""
        solid = np.pad(self.cells, 1)
        for line, grid, along, across in (('x', solid, self.zs, self.xs), ('z', solid.T, self.xs, self.zs)):
            change = grid[1:, 1:-1] != grid[:-1, 1:-1]
            side = grid[1:, 1:-1]
            for i, at in enumerate(across):
                start = None
                for j in range(len(along)):
                    here = j < len(along) - 1 and change[i, j]
                    if start is not None and (not here or side[i, j] != side[i, j - 1]):
                        yield line, at, along[start], along[j]
                        start = None
                    if here and start is None:
                        start = j


def spread(a, b, step=SIDE):
    n = max(1, math.ceil((b - a) / step - 1e-6))
    return [round(a + (b - a) * i / n, TIDY) for i in range(n + 1)]


def border(region):
    """The edges around the free floor."""
    edges = set()
    for line, at, low, high in region.edges():
        stops = spread(low, high)
        for a, b in zip(stops, stops[1:]):
            edges.add(((at, a), (at, b)) if line == 'x' else ((a, at), (b, at)))
    return edges


def inner_points(region, rim):
    """A triangular grid of points inside the free floor, not too near to its border."""
    rim = np.array(sorted(rim))
    row = 0
    for z in np.arange(region.zs[0] + SIDE * 0.43, region.zs[-1], SIDE * 0.87):
        row += 1
        for x in np.arange(region.xs[0] + SIDE * (0.5 if row % 2 else 1.0), region.xs[-1], SIDE):
            if region.holds(x, z) and np.hypot(*(rim - (x, z)).T).min() > SIDE * 0.55:
                yield round(float(x), TIDY), round(float(z), TIDY)


def seam(opening):
    """The edges that two areas share at an opening."""
    stops = spread(opening.span[0] + FROM_WALL, opening.span[1] - FROM_WALL)
    at = opening.at
    return {((at, a), (at, b)) if opening.line == 'x' else ((a, at), (b, at)) for a, b in zip(stops, stops[1:])}


def triangulate(area):
    region = Region(area)
    edges = border(region)
    seams = set().union(*(seam(o) for o in OPENINGS if area.name in (o.a, o.b)))
    assert seams <= edges, 'something stands in an opening of ' + area.name
    while True:
        rim = {p for e in edges for p in e}
        points = np.array(sorted(rim) + list(inner_points(region, rim)))
        triangles = [t for t in Delaunay(points).simplices if region.holds(*points[t].mean(0)) and size(points[t]) > 1e-5]
        made = {frozenset((tuple(points[t[i]]), tuple(points[t[i - 1]]))) for t in triangles for i in range(3)}
        missing = [e for e in edges if frozenset(e) not in made]
        if not missing:
            return points, triangles
        for a, b in missing:  # if a triangle crosses a border edge, the edge gets another point in its middle
            assert (a, b) not in seams, 'the triangles cut an opening of ' + area.name
            middle = (round((a[0] + b[0]) / 2, TIDY), round((a[1] + b[1]) / 2, TIDY))
            edges.remove((a, b))
            edges |= {(a, middle), (middle, b)}


def size(t):
    (ax, az), (bx, bz), (cx, cz) = t
    return abs((bx - ax) * (cz - az) - (bz - az) * (cx - ax)) / 2


def walkable():
    """The vertices (x, y, z) and triangles of the walkable mesh, which face up. `areas` contains the area of each triangle."""
    index, vertices, faces, areas = {}, [], [], []
    for area in AREAS.values():
        points, triangles = triangulate(area)
        for t in triangles:
            face = []
            for x, z in points[t]:
                corner = (float(x), round(float(area.height(x, z)), TIDY), float(z))
                if corner not in index:
                    index[corner] = len(vertices)
                    vertices.append(corner)
                face.append(index[corner])
            a, b, c = (vertices[i] for i in face)
            up = (b[2] - a[2]) * (c[0] - a[0]) - (b[0] - a[0]) * (c[2] - a[2]) > 0
            faces.append(tuple(face if up else face[::-1]))
            areas.append(area.name)
    return vertices, faces, areas


def mesh_text(name):
    """The text of the mesh file, in format 3.1: triangles with a material (type 2, five numbers for each) and without uv."""
    vertices, faces, _ = walkable()
    counts = dict(vertices=len(vertices), faces=len(faces), normals=0, colors=0, uvs=0, materials=1)
    document = dict(
        metadata=dict(formatVersion=3.1, sourceFile=name + '.obj', generatedBy='OBJConverter', **counts),
        scale=1.0,
        materials=[dict(DbgColor=15658734, DbgIndex=0, DbgName='floor')],
        vertices=[tidy(c) for v in vertices for c in v],
        uvs=[[]],
        faces=[n for f in faces for n in (2, *f, 0)],
        normals=[],
        colors=[],
        morphTargets=[],
        morphColors=[],
    )
    return json.dumps(document, separators=(',', ':')) + '\n'


def tidy(value):
    value = round(float(value), 4)
    return int(value) if value == int(value) else value
