"""Places everything on the banks: lantern bearers next to the ways out, the first row of villagers, plants and mist."""
from foliage import tuft
from glade import *
from land import AREA, HOUSES, X, Z, edge, floor_beside, height, owner, to_path
from houses import fence
from plan import AREAS, BLOCKS, GRAIL, OPENINGS
from undergrowth import candle, fern, grass, gravestone, mushroom, stone
from villagers import bearer, tree

APART = 7.5  # minimum distance between bearers


def bearers(glades):
    """Places a lantern bearer next to each opening, facing it. Returns their positions."""
    places = []
    for o in OPENINGS:
        middle = (o.at, sum(o.span) / 2) if o.line == 'x' else (sum(o.span) / 2, o.at)
        for end in (o.span[1] + 0.75, o.span[0] - 0.75):
            x, z = (o.at, end) if o.line == 'x' else (end, o.at)
            if any(math.hypot(x - a, z - b) < APART for a, b in places):
                break
            looks = math.atan2(middle[1] - z, middle[0] - x)
            bearer(glades[owner(x, z)], x, z, looks, 3 * len(places) + 1, min(height(x, z), height(*middle) + 0.5))
            places.append((x, z))
            break
    return places


def first_row(glades, taken):
    """Places villagers on the banks, one every 5 m. Every second one has a face, which looks toward the floor."""
    rng = np.random.RandomState(8)
    spots = [(x + rng.uniform(-1, 1), z + rng.uniform(-1, 1)) for z in np.arange(13, 112, 2.6) for x in np.arange(-118, 3, 2.6)]
    row = []
    for x, z in sorted(spots, key=lambda p: edge(*p)):
        behind_gate = x < -107 and 46 < z < 68
        if not 1.3 < edge(x, z) < 2.9 or behind_gate or not clear(x, z, 4.6) or any(math.hypot(x - a, z - b) < 5.2 for a, b in row):
            continue
        if any(math.hypot(x - a, z - b) < 2 for a, b in taken):
            continue
        i = int(np.argmin([math.hypot(max(a - x, 0, x - b), max(c - z, 0, z - d)) for (a, b), (c, d) in zip(X, Z)]))
        looks = math.atan2(np.clip(z, *Z[i]) - z, np.clip(x, *X[i]) - x) + rng.uniform(-0.4, 0.4)
        tree(glades[owner(x, z)], x, z, looks, rng.uniform(5.2, 7.5), rng.uniform(0.36, 0.52), 5 * len(row) + 2, rng.uniform(0.08, 0.2), len(row) % 2 == 0, hairs=2)
        row.append((x, z))
    return row


def clear(x, z, far):
    """Whether no house is nearer than `far`."""
    return all(math.hypot(x - a, z - b) > far for a, b, _ in HOUSES)


FENCES = [((-58.6, 72.2), (-55.7, 72.2)), ((-50.6, 72.2), (-46.2, 72.2)), ((-54.4, 49.8), (-52.8, 49.8)), ((-47.6, 49.8), (-45.6, 49.8)), ((-33.8, 63.4), (-33.8, 65.4)), ((-34.6, 72.2), (-39, 72.2))]


def leftovers(glades, people):
    """Adds traces of the time when the villagers were people: fences around the green, stumps in the camp, raked leaves on the hill,
    and graves on the banks.
    """
    rng = np.random.RandomState(31)
    for start, end in FENCES:
        fence(glades['green'], start, end, rng)
    for _ in range(12):
        x, z = beside(rng, AREAS['camp'], rng.uniform(0.1, 0.9))
        if edge(x, z) > 0.1:
            size = rng.uniform(0.28, 0.45)
            ragged = lambda a, t, r, y, s=x: (r * (1 + 0.12 * np.cos(5 * a + s)) * np.cos(a), r * (1 + 0.12 * np.cos(5 * a + s)) * np.sin(a), y + 0.12 * t * np.sin(3 * a + s))
            glades['camp'].lathe((x, z, height(x, z) - 0.1), [(1.35 * size, 0), (1.05 * size, 0.15), (size, 0.55), (0.2 * size, 0.5)], 'bark', 8, ragged, tint='#8a7470', ld=0.4)
    for x, z, size in ((-92.4, 30.6, 1), (-86.2, 39.4, 0.8), (-97.4, 30, 0.9), (-81, 30.2, 0.7), (-88, 25.4, 1)):
        heap = lambda a, t, r, y, s=x: (r * (1 + 0.15 * np.cos(3 * a + s)) * np.cos(a), r * np.sin(a), y)
        glades['hill'].lathe((x, z, floor_beside(x, z) - 0.02), [(0.75 * size, 0), (0.5 * size, 0.13), (0.2 * size, 0.24), (0.02, 0.26)], 'hair', 10, heap, tint='#d08a4c', ld=0.5)


    old_graves(glades['graves'], people)
    log_piles(glades['camp'], people)


def old_graves(glade, people):
    """Adds graves where the bank is flat, so that their stones stand out against the dark."""
    rng, stood = np.random.RandomState(77), []
    while len(stood) < 22:
        x, z = beside(rng, AREAS['graves'], rng.uniform(1.3, 2.4))
        if edge(x, z) > 1.2 and to_path(x, z) > 2 and all(math.hypot(x - a, z - b) > 1.4 for a, b in stood + people):
            stood.append((x, z))
            gravestone(glade, x, z, rng.uniform(-25, 25), rng.uniform(1.1, 1.6), rng.rand() < 0.6, rng)
            if len(stood) % 3 == 0:
                candle(glade, x + 0.3, z - 0.4, height(x + 0.3, z - 0.4), 16)


def log_piles(glade, people):
    """Adds piles of logs from the charcoal burners on the banks."""
    rng, stood, area = np.random.RandomState(19), [], AREAS['camp']
    while len(stood) < 6:
        x, z = beside(rng, area, rng.uniform(1.9, 2.6))
        if edge(x, z) < 1.8 or any(math.hypot(x - a, z - b) < 1.7 for a, b in people) or any(math.hypot(x - a, z - b) < 5 for a, b in stood):
            continue
        stood.append((x, z))
        start = len(glade.P)
        for row in range(3):
            for k in range(3 - row):
                log = a3(0, 0.4 * (k - (2 - row) / 2), 0.16 + 0.34 * row)
                reach = a3(rng.uniform(0.95, 1.15), 0, 0)
                glade.sweep([log - reach, log + reach], np.full(2, 0.2), 'bark', 7, (0, 0, 1), cap0=True, cap1=True, ld=0.4, tint='#a89890')
        lowest = min(height(x + dx, z + dz) for dx in (-0.9, 0.9) for dz in (-0.9, 0.9))
        glade.turned(start, standing(x, z, lowest, 0 if area.x[0] < x < area.x[1] else 90))


def plants(glades):
    rng = np.random.RandomState(21)
    for i in range(420):
        k = rng.randint(len(AREA))
        x, z = rng.uniform(*X[k]), rng.uniform(*Z[k])
        if to_path(x, z) > 1.4 and math.hypot(x - GRAIL[0], z - GRAIL[1]) > 3.6 and not any(b.x[0] < x < b.x[1] and b.z[0] < z < b.z[1] for b in BLOCKS):
            glade = glades[owner(x, z)]
            grass(glade, x, z, rng.uniform(0.8, 1.5), hexc(glade.mood.patches) * (1.4, 1.6, 1.8)[i % 3], rng)
    for i in range(320):
        x, z = beside(rng, AREA[rng.randint(len(AREA))], 0.3)
        if edge(x, z) > 0.15 and clear(x, z, 2.6):
            if i % 4:
                fern(glades[owner(x, z)], x, z, rng.uniform(0.7, 1.3))
            else:
                stone(glades[owner(x, z)], x, z, rng.uniform(0.25, 0.5))
    damp = [a for a in AREA if a.name in ('pond', 'circle', 'pond_way', 'pond_rise', 'west_way', 'east_way', 'camp_way')]
    for i in range(50):
        x, z = beside(rng, damp[rng.randint(len(damp))], rng.uniform(-0.5, 0.3))
        if edge(x, z) > 0 or to_path(x, z) > 1.5:
            mushroom(glades[owner(x, z)], x, z, rng.uniform(0.7, 1.8))


def beside(rng, area, out):
    """A random position along the edge of an area."""
    (x0, x1), (z0, z1) = area.x, area.z
    x, z = rng.uniform(x0, x1), rng.uniform(z0, z1)
    return ((x0 - out, z), (x1 + out, z), (x, z0 - out), (x, z1 + out))[rng.randint(4)]


def mist():
    """Positions of upright cards with mist. They are well behind the foot of the banks, because from nearby their straight lower edge would
    be visible.
    """
    rng, places = np.random.RandomState(5), []
    for a in AREA:
        for _ in range(int((a.x[1] - a.x[0]) * (a.z[1] - a.z[0]) / 55) + 2):
            x, z = beside(rng, a, rng.uniform(3.0, 4.4))
            if edge(x, z) > 2.5:
                places.append((x, z, height(x, z) + 0.2))
    for i in range(42):  # more mist behind the gate
        x, z = (-112, -114, -118, -121.5, -127, -131)[i % 6], 38 + 0.95 * i
        places.append((x + rng.uniform(-1, 1), z, height(x, z) + 0.8))
    return places


def moonlit():
    """Positions on both sides of trees' shadows where moonlight reaches the ground. The camp has no leaves and no moonbeams."""
    trees = [b for b in BLOCKS if b.what in ('great_tree', 'hollow_tree', 'gatekeeper') and b.area != 'camp']
    return [(b.middle[0] + 4.2, b.middle[1] + 2.3 * side, b.y - 1.2) for b in trees for side in (-1, 1)]


SHORE = 18  # points around a puddle
PUDDLES = dict(  # (x, z, radius)
    pond=((-62.5, 36.5, 2.0), (-55.8, 31.6, 1.7), (-59.6, 28.6, 2.1), (-64.2, 31.2, 1.5), (-53.5, 39.5, 1.3), (-66.5, 37.5, 1.2)),
    green=((-52.4, 58.2, 0.9), (-43.7, 69.2, 0.8), (-59.6, 64.0, 1.1), (-39.2, 64.6, 0.8)),
    crossroads=((-69.2, 65.4, 0.8), (-81.9, 58.0, 0.9)),
    gate=((-101.8, 61.4, 0.8), (-97.2, 52.4, 0.7)),
)


def puddles(glades):
    """Adds the puddles of the former pond and of the rain."""
    for name, places in PUDDLES.items():
        for i, (x, z, r) in enumerate(places):
            pool = puddle(x, z, r, i)
            glades[name].pools.append(pool)
            if name == 'pond':
                rushes(glades[name], pool.V[-2 * SHORE : -SHORE], np.random.RandomState(i))


# Rings of a puddle as (radius, depth, opacity): the water, its edge, and where the earth is dry again.
POOL = ((0.40, 1, 1), (1.12, 0, 1), (1.5, 0, 0))


def puddle(x, z, r, seed):
    turn = np.arange(SHORE) / SHORE * 2 * pi
    far = r * (1 + 0.20 * np.sin(2 * turn + seed) + 0.12 * np.sin(3 * turn + 2 * seed) + 0.06 * np.sin(5 * turn))
    y = floor_beside(x, z) + 0.035
    ring = lambda k: np.stack([x + far * k * np.cos(turn), z + far * k * 0.75 * np.sin(turn), np.full(SHORE, y)], -1)
    V = np.vstack([(x, z, y), *(ring(out) for out, _, _ in POOL)])
    F = [(0, 1 + k, 1 + (k + 1) % SHORE) for k in range(SHORE)]
    F += [(n + k, n + SHORE + k, n + SHORE + (k + 1) % SHORE, n + (k + 1) % SHORE) for n in 1 + SHORE * np.arange(len(POOL) - 1) for k in range(SHORE)]
    pool = Part('pool', V, F, [[tuple(V[v][:2]) for v in f] for f in F])
    pool.uv0 = pool.uv
    pool.tint = np.vstack([(1, 1, 1, 1), *(np.tile((deep, deep, deep, covers), (SHORE, 1)) for _, deep, covers in POOL)])
    return pool


def rushes(glade, shore, rng):
    """Adds a few tufts of reeds at the edge of a puddle."""
    for k in rng.choice(len(shore), 3, replace=False):
        for _ in range(2):
            x, z, _ = shore[k] + a3(*rng.uniform(-0.3, 0.3, 2), 0)
            tuft(glade, x, z, rng.uniform(0.8, 1.5), hexc('#7cb49c') * rng.uniform(0.8, 1.2), rng, 'reeds', 0.5)
