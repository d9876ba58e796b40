"""The shape of the ground: flat floors, the banks around them, and cobbled paths. `height` gives it for everything that stands on it."""
from cobbles import PALE, trail_off
from glade import *
from plan import AREAS, GRAIL

AREA = list(AREAS.values())
X, Z = (np.array([getattr(a, k) for a in AREA], float) for k in 'xz')
OWNERS = [name for a in AREA for name, (areas, *_) in GLADES.items() if a.name in areas.split()]
FAR = 8.5  # the lit ground ends this many metres behind the foot of the banks
HOUSES = [  # (x, z, turn); a house with turn 0 faces south
    (-61, 74.3, 0), (-53.2, 74.5, 4), (-36.6, 74.2, -12), (-50.2, 47.4, 180), (-43, 47.6, 174), (-31.6, 59.8, -90), (-64, 47.6, 188),
    (-86.6, 67.8, 96), (-71.2, 51.2, 180),
]  # fmt: skip
PATHS = [  # (points, half the width)
    ([(-43.2, 61), (-50, 60.4), (-58, 61.6), (-66, 64), (-69.6, 61), (-70.3, 57), (-74.5, 55.9), (-80.5, 56.3), (-84, 59.6), (-94, 60), (-99.5, 58.9), (-107, 56.8)], 1.35),
    ([(-44, 63), (-42.6, 70), (-42.5, 77), (-43.5, 84), (-46, 88)], 1.0),
    ([(-54, 60.6), (-58.6, 56.6), (-58, 50), (-57.5, 42), (-57, 38)], 1.0),
    ([(-67.5, 63.4), (-69.6, 68), (-73, 70.4), (-79, 71), (-79.5, 76), (-80, 80)], 1.05),
    ([(-43, 64), (-36, 68.4), (-24, 68.5), (-19, 70)], 1.05),
    ([(-81.5, 56.6), (-81.5, 50), (-81.5, 40)], 1.0),
]  # fmt: skip


def distances(x, z):
    """The distances from a point to all areas of the plan."""
    return np.stack([np.hypot(np.maximum(0, np.maximum(a - x, x - b)), np.maximum(0, np.maximum(c - z, z - d))) for (a, b), (c, d) in zip(X, Z)])


def edge(x, z):
    """How far a point is outside the walkable floor."""
    return float(distances(x, z).min())


def owner(x, z):
    return OWNERS[int(distances(x, z).argmin())]


def floor_beside(x, z):
    """The height of the floor at the nearest walkable position."""
    i = int(distances(x, z).argmin())
    return float(AREA[i].height(np.clip(x, *X[i]), np.clip(z, *Z[i])))


def waves(x, z, often, seed):
    return np.sin(x * often + seed) * np.cos(z * often * 1.13 + seed * 2.1) * 0.6 + np.sin(x * often * 2.3 + z * often * 1.7 + seed * 3) * 0.4


PADS = [(x, z, floor_beside(x, z)) for x, z, _ in HOUSES]


def heights(x, z):
    """The height of the ground. It is flat up to the edge of the floor, where a bank rises that is nearly as steep as a wall. Behind the
    gate it opens to the west.
    """
    x, z = np.asarray(x, float), np.asarray(z, float)
    d = distances(x, z)
    weight = 1 / (d**3 + 1e-7)
    level = lambda a: a.y if not hasattr(a.y, 'axis') else _ramp(a, x, z)
    floor = sum(w * level(a) for w, a in zip(weight, AREA)) / weight.sum(0)
    m = d.min(0)
    west = sstep(-106.5, -112, x) * sstep(44, 50, z) * sstep(70, 64, z)
    bank = 1.5 * sstep(0, 1.15, m) + sstep(1.3, 6, m) + (waves(x, z, 0.45, 1) * 0.5 + 0.2) * sstep(0.6, 3, m)
    y = floor + bank * (1 - west * 0.9) - west * 3 * sstep(1.5, 8, m)
    for px, pz, pad in PADS:  # the ground around a house has the height of the floor
        near = sstep(4.9, 3.0, np.hypot(x - px, z - pz)) * sstep(0, 0.5, m)
        y = y * (1 - near) + pad * near
    return y


def _ramp(a, x, z):
    (start, end), at = (a.x, x) if a.y.axis == 'x' else (a.z, z)
    return a.y.low + (a.y.high - a.y.low) * np.clip((at - start) / (end - start), 0, 1)


def height(x, z):
    return float(heights(x, z))


def surface(x, z):
    """The height of the ground as it's drawn, with straight lines between the corners of its grid."""
    x, z = np.asarray(x, float), np.asarray(z, float)
    i, j = np.floor(x), np.floor(z)
    u, v = x - i, z - j
    return (heights(i, j) * (1 - u) + heights(i + 1, j) * u) * (1 - v) + (heights(i, j + 1) * (1 - u) + heights(i + 1, j + 1) * u) * v


WAYS = [spline(points, 6 * len(points)) for points, _ in PATHS]


def to_path(x, z):
    return min(np.hypot(*(way - (x, z)).T).min() for way in WAYS)


def lay_ground(glades):
    """Draws the ground as one grid over the whole map, of which each glade gets the nearest cells. Glades remember the grid, so that
    grass can take the light of the ground on which it grows.
    """
    xs, zs = np.arange(-118, 3, 1.0), np.arange(13, 112, 1.0)
    gx, gz = np.meshgrid(xs, zs)
    V = np.stack([gx, gz, heights(gx, gz)], -1).reshape(-1, 3)
    tint = ground_tint(gx, gz).reshape(-1, 3)
    d = distances(gx[:-1, :-1] + 0.5, gz[:-1, :-1] + 0.5)
    whose, far = np.array(OWNERS)[d.argmin(0)], d.min(0)
    n = len(xs)
    for name, glade in glades.items():
        cells = [tuple(c) for c in np.argwhere((whose == name) & (far < FAR)).tolist()]
        F = [(j * n + i, j * n + i + 1, (j + 1) * n + i + 1, (j + 1) * n + i) for j, i in cells]
        flat = [[tuple(V[v, :2]) for v in f] for f in F]
        part = Part('ground', V, F, flat, angle=180)
        glade.add(part, 'ground', ld=1.25, uv0=[[(u / 3.2, v / 3.2) for u, v in f] for f in flat])
        part.tint = tint
        glade.ground, glade.cells = (part, xs, zs), set(cells)


def ground_tint(x, z):
    """The ground's colour. Those of neighbouring places blend, with patches of plants. Banks are darker, and trodden ground is paler."""
    d = distances(x, z)
    weight = 1 / (d**2.5 + 1e-3)
    mixed = lambda colour: sum(w[..., None] * hexc(colour(GLADES[o][2])) for w, o in zip(weight, OWNERS)) / weight.sum(0)[..., None]
    grown = 0.8 * sstep(0.0, 0.5, waves(x, z, 0.62, 5) + 0.5 * waves(x, z, 1.9, 2))[..., None]
    base = mixed(lambda mood: mood.ground) * (1 - grown) + mixed(lambda mood: mood.patches) * grown
    bank = np.clip(sstep(0.2, 1.3, d.min(0)) * 0.8 + 0.25 * waves(x, z, 0.9, 3), 0, 1)[..., None]
    path = np.min([np.hypot(x - px, z - pz) for way in WAYS for px, pz in way[::2]], 0)
    trodden = (sstep(2.6, 1.2, path) * 0.6)[..., None]
    colour = base * (1 - bank * 0.45) * (1 - 0.6 * beyond_the_gate(x, z))[..., None]
    return colour * (1 - trodden) + (base * 0.82 + 0.05) * trodden


def beyond_the_gate(x, z):
    """0 in front of the gate, and 1 behind it, where the land slopes down into the dark."""
    return sstep(-108, -112, x) * sstep(42, 48, z) * sstep(72, 66, z)


def sky_over(x, z):
    """The colour of the sky's light. It changes gradually between two places, so that no line is visible on the ground."""
    weight = 1 / (distances(x, z) ** 2 + 2)
    return sum(w[..., None] * np.array(GLADES[o][2].sky) for w, o in zip(weight, OWNERS)) / weight.sum(0)[..., None]


def lay_paths(glades):
    """Draws the cobbled paths: strips a few centimetres above the ground, cut where they enter the next glade."""
    across, lift = (-1, -0.8, 0, 0.8, 1), a3(-0.05, 0.045, 0.055, 0.045, -0.05)
    for number, ((_, half), way) in enumerate(zip(PATHS, WAYS)):
        count = int(np.hypot(*np.diff(way, axis=0).T).sum()) + 2
        way = spline(way, count)
        along = norm(np.gradient(way, axis=0))
        side = np.stack([-along[:, 1], along[:, 0]], 1)
        i = np.arange(count)
        wide = half * (1 + 0.13 * np.sin(i * 1.9) + 0.10 * np.sin(i * 4.1)) * np.minimum(1, np.minimum(0.25 + 0.3 * (count - 1 - i), 0.45 + 0.3 * i))
        flat = way[:, None] + side[:, None] * (np.array(across) * wide[:, None])[..., None]
        rows = np.concatenate([flat, (heights(flat[..., 0], flat[..., 1]) + lift)[..., None]], -1)
        whose = [owner(*p) for p in way]
        start = 0
        for k in range(1, count + 1):
            if k == count or whose[k] != whose[start]:
                piece = rows[start : min(k + 1, count)]
                if len(piece) > 1:
                    strip = glades[whose[start]].grid(piece, 'cobble', see=(*piece[0, 2, :2], 99), angle=180, ld=1.2, off=(0, 0), tint=PALE)
                    if k == count and number:  # the first path leads to the gate, and has no loose end
                        trail_off(glades[whose[start]], strip, piece, half, heights, surface, ground_tint)
                start = k
    x, z, y = GRAIL
    turn = np.linspace(0, 2 * pi, 21)
    ring = lambda r, up: np.stack([x + r * (1 + 0.05 * np.sin(5 * turn)) * np.cos(turn), z + r * (1 + 0.05 * np.sin(5 * turn)) * np.sin(turn), np.full(21, y + up)], -1)
    glades['green'].grid([ring(0.02, 0.07), ring(1.4, 0.07), ring(2.6, 0.07), ring(3.3, -0.04)], 'cobble', see=(x, z, 99), angle=180, ld=1.2, off=(0, 0), tint='#d8e8e0')
