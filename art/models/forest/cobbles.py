"""Ends of paths on open ground: the stones become fewer and take on the colour of the earth. The light was baked on a path that
continued, and doesn't change.
"""
from glade import *
from tiles import cobble_cells

TILE_WIDE, GROUND_WIDE = kit.TILE['cobble'], kit.TILE['ground']
FADE, BEYOND = 4.5, 2.0  # stones are missing from this many metres before a path's end to this many behind it
PALE = '#cfdfd8'
FROST = '#a4bccc'


def outlines():
    """The stones of the cobbles' texture, each as (middle, corners), in metres."""
    _, points, _ = cobble_cells(128)
    points = points / 128
    around = np.array([(i, j) for i in (-1, 0, 1) for j in (-1, 0, 1)])
    others = (points[:, None] + around[None]).reshape(-1, 2)
    for p in points:
        shape = [p + a3(*c)[:2] for c in ((-0.4, -0.4, 0), (0.4, -0.4, 0), (0.4, 0.4, 0), (-0.4, 0.4, 0))]
        for q in sorted(others, key=lambda q: np.hypot(*(q - p)))[1:16]:
            way, middle = q - p, (p + q) / 2
            side = [float((c - middle) @ way) for c in shape]
            cut = []
            for i, c in enumerate(shape):
                d, s, t = shape[(i + 1) % len(shape)], side[i], side[(i + 1) % len(shape)]
                if s <= 0:
                    cut.append(c)
                if (s < 0) != (t < 0) and s != t:
                    cut.append(c + (d - c) * s / (s - t))
            shape = cut
        yield p * TILE_WIDE, np.array(shape) * TILE_WIDE


def trail_off(glade, strip, rows, half, heights, surface, ground_tint):
    """Replaces the end of a path by ground with single stones. `strip` is the baked path, and `rows` are its corners."""
    strip.mat = BAKED
    way = rows[:, 2, :2]
    far = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(way, axis=0).T))])
    cut = min(int(np.searchsorted(far, far[-1] - FADE)), len(rows) - 2)
    fade = far[-1] - far[cut] + BEYOND
    for piece, mat, wide in ((rows[: cut + 1], 'cobble', TILE_WIDE), (rows[cut:], 'ground', GROUND_WIDE)):
        if len(piece) < 2:
            continue
        n, V = piece.shape[1], piece.reshape(-1, 3)
        F = [(i * n + j, i * n + j + 1, (i + 1) * n + j + 1, (i + 1) * n + j) for i in range(len(piece) - 1) for j in range(n - 1)]
        if np.cross(V[F[0][1]] - V[F[0][0]], V[F[0][2]] - V[F[0][0]])[2] < 0:
            F = [f[::-1] for f in F]
        uv = [[tuple(V[v, :2] / wide) for v in f] for f in F]
        part = glade.add(Part('end', V, F, uv), mat, uv0=uv, tint=PALE)
        part.borrow = strip
        if mat == 'ground':
            part.tint = ground_tint(V[None, :, 0], V[None, :, 1])[0]
    ahead, rng = norm(way[-1] - way[-2]), np.random.RandomState(int(abs(way[-1, 0] * 10)))
    inside = (np.minimum(np.arange(len(rows) + 3), max(0, len(rows) - 3)), 0.4 * half)  # points well inside the baked path, because its edges are dark
    line = np.vstack([way, way[-1] + ahead * np.arange(1, 4)[:, None]])
    along = np.concatenate([far, far[-1] + np.arange(1, 4)]) - far[cut]
    low, high = line[max(0, cut - 1) :].min(0) - 2, line[max(0, cut - 1) :].max(0) + 2
    for middle, shape in outlines():
        for i in range(int(low[0] // TILE_WIDE), int(high[0] // TILE_WIDE) + 1):
            for j in range(int(low[1] // TILE_WIDE), int(high[1] // TILE_WIDE) + 1):
                shift = np.array((i, j)) * TILE_WIDE
                gap = np.hypot(*(line - middle - shift).T)
                k = int(gap.argmin())
                d, aside = along[k] + (middle + shift - line[k]) @ ahead, gap[k] / half
                first = -0.3 if far[-1] > FADE else -1.7  # on a short path the single stones begin behind the top of the slope
                if d < first or d > fade or aside > 1.25 or k == len(line) - 1:
                    continue
                chance = 1 if d < 0.35 and aside < 1 else (1 - d / fade) ** 1.3 * (0.95 if aside < 0.9 else 0.45)
                if rng.rand() < chance:
                    at = rows[inside[0][k], 2]
                    away = np.append(middle + shift - at[:2], 0)
                    earth, sunk = 1.4 * ground_tint(*(middle + shift)[:, None, None])[0, 0], 0.15 + 0.35 * max(0, d) / fade
                    lay(glade, strip, middle + shift, shape + shift, heights, surface, at + away * min(1, inside[1] / np.hypot(*away[:2])), hexc(PALE) * (1 - sunk) + earth * sunk)


def lay(glade, strip, middle, shape, heights, surface, lit_at, tint):
    flat = middle + (shape - middle) * 0.93
    rim = lambda corners, up: np.column_stack([corners, np.maximum(heights(*corners.T), surface(*corners.T)) + up])
    n = len(flat)
    V = np.vstack([rim(flat, 0.085), rim(middle + (shape - middle) * 1.02, 0.0)])
    F = [tuple(range(n))] + [(k, n + k, n + (k + 1) % n, (k + 1) % n) for k in range(n)]
    if np.cross(V[1] - V[0], V[2] - V[0])[2] < 0:
        F = [f[::-1] for f in F]
    mat, wide, tint = ('ground', GROUND_WIDE, FROST) if glade.mood.is_frozen else ('cobble', TILE_WIDE, tint)
    uv = [[tuple(V[v, :2] / wide) for v in f] for f in F]
    stone = glade.add(Part('stone', V, F, uv), mat, uv0=uv, tint=tint, grad=lambda V: np.repeat((1, 0.4), n))
    stone.borrow, stone.lit_at, stone.is_fine = strip, lit_at, True
