"""Solid pieces that rays meet. Points are (x, y, z) in the game's axes."""


def prism(line, at, thick, stops):
    """A slab along a line of the plan; `stops` are (along, lower edge, upper edge) at its two ends."""
    (a, a0, a1), (b, b0, b1) = stops
    point = (lambda along, d, h: (at + d, h, along)) if line == 'x' else (lambda along, d, h: (along, h, at + d))
    return [point(s, d, h) for d in (-thick, thick) for s, h in ((a, a0), (b, b0), (b, b1), (a, a1))]


def box(x, y, z):
    return prism('x', (x[0] + x[1]) / 2, (x[1] - x[0]) / 2, [(z[0], *y), (z[1], *y)])


QUADS = [(0, 1, 2, 3), (7, 6, 5, 4), (4, 5, 1, 0), (3, 2, 6, 7), (0, 3, 7, 4), (5, 6, 2, 1)]


def joined(slabs):
    V, F = [], []
    for corners in slabs:
        n = len(V)
        middle = [sum(c[k] for c in corners) / 8 for k in range(3)]
        V += corners
        for q in QUADS:
            a, b, c, d = (corners[i] for i in q)
            out = _faces_away(a, b, c, middle)
            q = q if out else q[::-1]
            F += [(n + q[0], n + q[1], n + q[2]), (n + q[0], n + q[2], n + q[3])]
    return V, F


def _faces_away(a, b, c, middle):
    u, v = [q - p for p, q in zip(a, b)], [q - p for p, q in zip(a, c)]
    n = (u[1] * v[2] - u[2] * v[1], u[2] * v[0] - u[0] * v[2], u[0] * v[1] - u[1] * v[0])
    return sum(k * (p - m) for k, p, m in zip(n, a, middle)) > 0
