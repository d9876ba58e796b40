"""Colliders: floors and solid pieces. Points are (x, y, z) in the game's axes."""


def floors(areas):
    """Two triangles for each area, facing up. They continue below objects, because figures can only slide along an object if there's floor
    next to them. Neighbouring areas overlap a little, so that no ray passes between them.
    """
    V, F = [], []
    for a in areas:
        n = len(V)
        (x0, x1), (z0, z1) = ((s[0] - 0.01, s[1] + 0.01) for s in (a.x, a.z))
        V += [(x, a.height(x, z), z) for x, z in ((x0, z0), (x0, z1), (x1, z1), (x1, z0))]
        F += [(n, n + 1, n + 2), (n, n + 2, n + 3)]
    return V, F


def edges(area):
    """The four sides of an area: the line of the plan, its position, and the span along it."""
    yield 'x', area.x[0], area.z
    yield 'x', area.x[1], area.z
    yield 'z', area.z[0], area.x
    yield 'z', area.z[1], area.x


def prism(line, at, thick, stops):
    """A wall along a line of the plan. `stops` are (along, lower edge, upper edge) at its two ends."""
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
