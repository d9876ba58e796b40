"""Reduces the triangles of figures that are often visible together. Has no effect until `spare` is called."""
from vec import *


class Thrift:
    error = 0.0  # how far a surface may move when rows and columns are left out, in metres
    soft = 1.0  # the share of its triangles that a soft shape gets
    bevels = 9  # the largest number of segments of a bevel


GAP = 0.078  # the largest distance between two rows in metres; cloth needs rows to bend


def spare(error, soft, bevels):
    """Sets how much all shapes are simplified that are made from now on."""
    Thrift.error, Thrift.soft, Thrift.bevels = error, soft, bevels


def fewer(P, along, closed, least, error=None, gap=GAP):
    """Indices of the rows (along 0) or columns (1) of a grid of points that are needed to keep its shape."""
    error = Thrift.error if error is None else error
    Q = P if along == 0 else P.transpose(1, 0, 2)
    count = len(Q)
    keep = list(range(count))

    def moved(a, b):
        """How far the surface moves if all rows between two others are left out."""
        i = np.arange(a + 1, b if b > a else b + count) % count
        A, B = Q[a][None], Q[b % count][None]
        ab = B - A
        if along == 0 and np.linalg.norm(ab, axis=-1).mean() > gap:
            return np.inf
        t = np.clip(((Q[i] - A) * ab).sum(-1) / np.maximum((ab * ab).sum(-1), 1e-12), 0, 1)[..., None]
        return np.linalg.norm(Q[i] - A - t * ab, axis=-1).max()

    while error and len(keep) > least:
        n = len(keep)
        rows = range(n) if closed else range(1, n - 1)
        cost, row = min(((moved(keep[j - 1], keep[(j + 1) % n]), j) for j in rows), default=(np.inf, 0))
        if cost > error:
            break
        keep.pop(row)
    return np.array(keep)
