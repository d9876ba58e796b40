"""Finds triangles that no camera can see, such as the backs of trees, so that they can be left out."""
import numpy as np
from mathutils import Vector
from mathutils.bvhtree import BVHTree

NEAREST, OTHERS = 24, 40  # number of cameras that are tested for each triangle: the nearest ones, and some of the others
INSIDE = (0, 0.8)  # tests the middle of a triangle, and points this far from there toward its corners
SKIN = 0.01  # distance from surfaces at which rays start, in metres
PANES = 4  # the number of back faces that a ray may pass before the triangle counts as hidden
AT_ONCE = 1000


def seen(corners, eyes, loose=None):
    """Whether each triangle, given by its corners, is visible from one of the camera positions `eyes`. As in the game, back faces are
    invisible. `loose` triangles, such as leaves, hide nothing, and are visible from both sides.
    """
    loose = np.zeros(len(corners), bool) if loose is None else loose
    tree = BVHTree.FromPolygons([tuple(p) for p in corners.reshape(-1, 3)], [(3 * i, 3 * i + 1, 3 * i + 2) for i in np.flatnonzero(~loose).tolist()])
    normals = np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0])
    normals /= np.maximum(np.linalg.norm(normals, axis=1, keepdims=True), 1e-12)
    middles, eyes = corners.mean(1), np.array([tuple(e) for e in eyes])
    rng = np.random.RandomState(1)
    answers = np.zeros(len(corners), bool)
    for start in range(0, len(corners), AT_ONCE):
        part = slice(start, start + AT_ONCE)
        way = eyes[None] - middles[part, None]
        far = np.linalg.norm(way, axis=2)
        far[(np.einsum('tek,tk->te', way, normals[part]) < SKIN) & ~loose[part, None]] = np.inf
        order = np.argsort(far, axis=1)
        facing = np.isfinite(far).sum(1)
        for i, triangle in enumerate(range(start, min(start + AT_ONCE, len(corners)))):
            near, rest = order[i, : min(NEAREST, facing[i])], order[i, NEAREST : facing[i]]
            asked = [*near, *rng.permutation(rest)[:OTHERS]]
            points = [middles[triangle] + k * (c - middles[triangle]) + SKIN * normals[triangle] for k in INSIDE for c in corners[triangle][: 3 if k else 1]]
            answers[triangle] = any(_is_free(tree, point, eyes[eye]) for point in points for eye in asked)
    return answers


def _is_free(tree, point, eye):
    place, eye = Vector(point), Vector(eye)
    way = (eye - place).normalized()
    for _ in range(PANES):
        hit, normal, _, _ = tree.ray_cast(place, way, (eye - place).length)
        if hit is None:
            return True
        if normal.dot(way) > 0:
            return False
        place = hit + way * SKIN
    return False
