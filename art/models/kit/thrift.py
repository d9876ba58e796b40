"""Reduces the triangles of figures that are often visible together. Has no effect until `spare` is called."""
from vec import *


class Thrift:
    error = 0.0  # metres that leaving out rows and columns may move a surface
    soft = 1.0  # the share of its budget that a soft shape gets
    bevels = 9  # the most steps of a bevel


GAP = 0.078  # metres between two rows at most, or cloth can't bend


def spare(error, soft, bevels):
    """For all shapes made from now on"""
    Thrift.error, Thrift.soft, Thrift.bevels = error, soft, bevels


def fewer(P, along, closed, least, error=None, gap=GAP):
    """Indices of the rows (along 0) or columns (1) of a grid of points that can't be left out"""
    error = Thrift.error if error is None else error
    Q = P if along == 0 else P.transpose(1, 0, 2)
    count = len(Q)
    keep = list(range(count))

    def moved(a, b):
        """how far the surface between two neighbours moves if all between them goes"""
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
