"""Small things on the ground: stones, ferns, grass, mushrooms, candles, gravestones. All but stones and graves take the light of
the ground.
"""
import epitaphs
import foliage
from glade import *
from land import height, surface


def stone(glade, x, z, r, tall=0.7, tint='#7c8898', y=None, ld=0.4):
    def shape(a, t, q, up):
        across = q * (1 + 0.16 * np.sin(a * 3 + x * 9) + 0.08 * np.sin(a * 5 + z)) * np.cos(a)
        return across, q * (1 + 0.16 * np.sin(a * 2 + z * 7)) * np.sin(a), up + 0.12 * r * np.sin(a + x)

    foot = (x, z, (height(x, z) if y is None else y) - 0.06)
    glade.lathe(foot, [(r, 0), (r * 0.98, r * tall * 0.5), (r * 0.7, r * tall * 0.9), (r * 0.2, r * tall)], 'plain', 7, shape, tint=tint, ld=ld)


def grass(glade, x, z, size, tint, rng):
    chance = np.random.RandomState(int(rng.rand(6)[0] * 1e9))  # a generator of its own, so that `rng` gives the same numbers to objects whose light is already baked
    foliage.tuft(glade, x, z, 0.5 * size, tint, chance)


def fern(glade, x, z, size):
    tint = (hexc(glade.mood.patches) + hexc('#5c9a84')) / 2 * 1.3
    foliage.fern(glade, x, z, 0.85 * size, tint, np.random.RandomState(int(abs(x * 91 + z * 37)) % 99991))


def mushroom(glade, x, z, size):
    """A mushroom. Large ones also light the ground."""
    y = height(x, z)
    glade.lathe((x, z, y - 0.02), [(0.05 * size, 0), (0.035 * size, 0.10 * size), (0.04 * size, 0.2 * size)], 'plain', 5, cap1=False, tint='#c0d4cc').borrow = 1
    cap = lathe('cap', [(0.03, 0.01), (0.17, -0.01), (0.15, 0.06), (0.02, 0.15)], 7)
    V = cap.V * size + a3(x, z, y + 0.16 * size)
    # Only the rim glows, as if the light came from below the cap.
    glade.shine(V, cap.F, mix(hexc('#8affe0'), hexc('#0f5a58'), sstep(0.0, 0.13, cap.V[:, 2])))
    if size > 1.35:
        glade.lamp((x, z, y + 0.5 * size), 9 * size, TEAL)


def candle(glade, x, z, y, watts=0):
    glade.lathe((x, z, y), [(0.045, 0), (0.035, 0.14)], 'plain', 5, tint='#f0e0b8', ld=0.1).borrow = 1
    glade.flame(x, z, y + 0.2)
    if watts:
        glade.lamp((x, z, y + 0.42), watts, (1, 0.53, 0.21))


def root(glade, x, z, turn, long, thick, rng):
    """A root that leaves a trunk, winds over the ground and disappears into it. Each piece takes the light of its position."""
    steps = np.linspace(0, 1, 6)
    ways = turn + rng.uniform(-0.6, 0.6) * np.sin(steps * 4)
    path = np.array((x, z)) + np.cumsum(np.stack([np.cos(ways), np.sin(ways)], 1), 0) * (long / 5) - long / 5 * np.array((math.cos(turn), math.sin(turn)))
    half = thick * np.array([1.3, 1, 0.8, 0.62, 0.42, 0.1])
    up = thick * np.array([2.6, 1.25, 0.8, 0.6, 0.35, -0.2])
    side = np.stack([-np.sin(ways), np.cos(ways)], 1) * half[:, None]
    rim = lambda at, up: np.column_stack([at, surface(*at.T) + up])
    rows = np.stack([rim(path + side, -0.05), rim(path, up), rim(path - side, -0.05)], 1)
    far = steps * long / 1.7
    for i in range(len(steps) - 1):
        uv = [[(0.12 * c + 0.3, far[i + r]) for r, c in ((0, j), (1, j), (1, j + 1), (0, j + 1))] for j in (0, 1)]
        part = Part('root', rows[i : i + 2].reshape(-1, 3), [(0, 3, 4, 1), (1, 4, 5, 2)], uv)
        glade.add(part, 'bark', tint=glade.mood.bark, uv0=uv, grad=lambda V: np.tile([0.45, 0.95, 0.45], 2)).borrow = 1


def fallen(glade, x, z, size, tint, rng):
    """A leaf on the ground with one edge raised."""
    turn = rng.rand() * 2 * pi
    along, across = a3(math.cos(turn), math.sin(turn), 0) * size, a3(-math.sin(turn), math.cos(turn), 0) * size * 0.45
    middle, up = a3(x, z, float(surface(x, z)) + 0.02), a3(0, 0, size * 0.5 * rng.rand())
    V = np.array([middle - along, middle - across, middle + along, middle + across + up])
    glade.add(Part('fallen', V, [(0, 1, 2, 3)], [[tuple(v[:2]) for v in V]]), 'plain', tint=tint).borrow = 1


def gravestone(glade, x, z, turn, size, round_top, rng):
    start = len(glade.P)
    top = [(0.30 * math.cos(t), 0.72 + 0.30 * math.sin(t)) for t in np.linspace(0, pi, 7)] if round_top else [(0.30, 0.8), (0, 1.10), (-0.30, 0.8)]
    outline = [(0.30, 0), *top, (-0.30, 0)]
    damp = lambda V: 0.6 + 0.4 * sstep(0, 0.8, V[:, 2])  # darker at the foot, where candles stand and would overexpose the stone
    front, _ = (
        glade.grid([[(u, side, 0) for u, _ in outline], [(u, side, v) for u, v in outline]], 'plain', see=(0, side * 999, 0), ld=0.8, tint='#9098ae', grad=damp)
        for side in (-0.08, 0.08)
    )
    field = (epitaphs.ROUND if round_top else epitaphs.GABLED)[int(abs(x * 7)) % 2]
    front.mat, front.uv0 = 'epitaph', [[epitaphs.place(field, *front.V[i, [0, 2]]) for i in face] for face in front.F]
    glade.grid([[(u, -0.08, v) for u, v in outline], [(u, 0.08, v) for u, v in outline]], 'plain', see=(0, 0, 99), ld=0.4, tint='#6c7482', grad=damp)
    glade.box((0, 0, 0.06), (0.78, 0.34, 0.16), 'plain', 0.03, drop='-z', tint='#5c6474', ld=0.4)
    lean = R('Y', rng.uniform(-7, 7))
    glade.turned(start, standing(x, z, height(x, z) - 0.05, turn, rng.uniform(-7, 7), size) @ lean)


def gravestones(glade, block):
    """A row of graves, some with candles."""
    rng = np.random.RandomState(int(block.x[0] * 7) % 97)
    count = round((block.x[1] - block.x[0]) / 1.15)
    for i in range(count):
        x, z = block.x[0] + (i + 0.5) * (block.x[1] - block.x[0]) / count, block.middle[1]
        gravestone(glade, x, z, rng.uniform(-8, 8), rng.uniform(1.1, 1.45), i % 3 != 1, rng)
        if i % 2:
            candle(glade, x + 0.42, z - 0.3, block.y + 0.02, 20)
            candle(glade, x + 0.25, z - 0.42, block.y + 0.02)
