"""The woods in the background: painted firs in three rows, each paler than the one before, on land that fades into the fog.
All of it is one mesh without baked light.
"""
from glade import *
from greenery import field
from land import FAR, distances, edge, height, heights

FOG = hexc('#2c5a74')
FADED = (0, 0.42, 0.68)  # the share of fog in the colour of each row
MOON_SIDE = norm(a3(-1, 0.15))


class Woods:
    def __init__(s):
        s.V, s.F, s.tint, s.uv = [], [], [], []

    def add(s, V, F, tint, uv):
        n = len(s.V)
        s.V += [tuple(v) for v in V]
        s.tint += list(tint)
        s.uv += list(uv)
        s.F += [tuple(n + i for i in f) for f in F]

    def corners(s, move):
        """Positions, uv and tints for all corners of the triangles, first of the land and then of the firs."""
        V, uv, tint = np.array([move(v) for v in s.V]), np.array(s.uv), np.clip(np.array(s.tint), 0, 1) ** 2.2
        for faces in (s.F[: s.land], s.F[s.land :]):
            index = np.array([(f[0], f[i], f[i + 1]) for f in faces for i in range(1, len(f) - 1)]).ravel()
            yield V[index], uv[index], tint[index]

    def fir(s, x, z, tall, wide, seed, row):
        """Adds a fir of four cones with drooping edges. Its side toward the moon is silver, and mist covers its foot."""
        y, rng, lobes = height(x, z) - 0.3, np.random.RandomState(seed), 7
        lean, body, far = rng.uniform(-0.5, 0.5), hexc(('#0d2433', '#112c3a', '#0e2838')[seed % 3]), FADED[row]
        for i in range(4):
            t = i / 4
            hem, r, twist = y + tall * (0.10 + 0.80 * t), wide * (1 - t) ** 0.8 + 0.15, rng.rand() * 6
            V, tint, uv = [], [], []
            for j in range(lobes + 1):
                a, tip = j / lobes * 2 * pi + twist, j % 2
                q = r * (1.25 if tip else 1.0)
                V.append((x + lean * t * t * 2 + q * math.cos(a), z + q * math.sin(a), hem - (0.34 if tip else 0.2) * r))
                lit = 0.5 * max(0, math.cos(a) * MOON_SIDE[0] + math.sin(a) * MOON_SIDE[1])
                c = (body * (1 - lit) + hexc('#5f93ac') * lit) * (1 - far) + FOG * far
                mist = float(sstep(y + 4.2, y + 0.2, V[-1][2])) * 0.85
                tint.append(c * (1 - mist) + FOG * mist)
            top = hem + tall * 0.38 * (1 - t * 0.3)
            V.append((x + lean * (t + 0.2) ** 2 * 2, z, top))
            tint.append(hexc('#1b4458') * (1 - far) + FOG * far)
            left, low, right, high = field('bough')
            inset = 0.1 * (right - left)
            uv = [((left + inset, right - inset)[j % 2], low) for j in range(lobes + 1)] + [((left + right) / 2, high)]
            s.add(V, [(j + 1, j, lobes + 1) for j in range(lobes)], tint, uv)

    def far_land(s, step=4):
        """Adds the land beyond the lit ground. In the east it also covers what the game doesn't draw."""
        xs, zs = np.arange(-170, 31, step), np.arange(-36, 165, step)
        gx, gz = np.meshgrid(xs, zs)
        far = distances(gx, gz).min(0)
        fade = sstep(FAR - 2, 30, far)[..., None]
        y = heights(gx, gz) - 0.35
        tint = (hexc('#27505c') * (1 - fade) + FOG * fade) * 1.45  # its picture is dark
        keep = np.maximum.reduce([far[:-1, :-1], far[1:, :-1], far[:-1, 1:], far[1:, 1:]]) > FAR - 1.5
        n = len(xs)
        F = [(j * n + i, j * n + i + 1, (j + 1) * n + i + 1, (j + 1) * n + i) for j, i in np.argwhere(keep).tolist()]
        used = sorted({v for f in F for v in f})
        number = {v: k for k, v in enumerate(used)}
        flat = lambda a: a.reshape(-1, *a.shape[2:])[used]
        V = np.stack([flat(gx), flat(gz), flat(y)], -1)
        s.add(V, [tuple(number[v] for v in f) for f in F], flat(tint), V[:, :2] / 6)
        s.land = len(s.F)


def plant(free):
    """Plants the woods. `free(x, z)` tells whether there is neither a villager nor a house at a position."""
    woods, rng = Woods(), np.random.RandomState(12)
    woods.far_land()
    spots = [(x + rng.uniform(-1, 1), z + rng.uniform(-1, 1)) for z in np.arange(9, 116, 2.6) for x in np.arange(-122, 8, 2.6)]
    rng.shuffle(spots)
    planted = []
    for seed, (x, z) in enumerate(spots):
        m = edge(x, z)
        row = 0 if 3.2 < m < 5.6 else 1 if 8 < m < 10.5 else 2 if 12.5 < m < 15.5 else None
        if row is None or not free(x, z) or any(math.hypot(x - a, z - b) < (3.1, 3.3, 3.6)[row] for a, b in planted):
            continue
        planted.append((x, z))
        woods.fir(x, z, rng.uniform(6.5, 10) + row, rng.uniform(1.6, 2.3), seed, row)
    behind_the_gate(woods)
    return woods


def behind_the_gate(woods):
    """Adds dark firs along the way behind the gate. They are low where the moon is above them."""
    rng = np.random.RandomState(40)
    for k, (x, z) in enumerate(((-112.6, 47.2), (-113.8, 49.6), (-112.2, 52.3), (-114.4, 53.6), (-113.6, 61.4), (-112.4, 63.9), (-114.2, 65.8), (-112.8, 68.4))):
        tall = rng.uniform(2.2, 4.2)
        woods.fir(x, z, tall, tall * 0.27, 1100 + k, 0)
    for row, (x, apart, low) in enumerate(((-116, 3.0, 6.5), (-124, 2.9, 5.0), (-134, 3.3, 5.5))):
        for k, z in enumerate(np.arange(30, 88, apart)):
            aside = abs(z - 57.2)
            if aside > (5.5, 2.2, 0)[row]:
                tall = low + min(4.5, 0.30 * aside) + rng.uniform(-0.8, 0.8)
                woods.fir(x + rng.uniform(-1.6, 1.6), z + rng.uniform(-0.7, 0.7), tall, tall * 0.24, 900 + 40 * row + k, row)
