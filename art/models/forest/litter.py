"""Small things on the floor: tree roots, long grass and fallen leaves. All of them are flat enough to walk over, and take the light
of the ground.
"""
from glade import *
from foliage import fern, tuft
from land import AREA, WAYS, X, Z, edge, owner, to_path
from plan import BLOCKS, WAY_OUT
from planting import PUDDLES, beside
from undergrowth import fallen, root

ROOTED = dict(great_tree=(0.8, 9), hollow_tree=(0.6, 7), gatekeeper=(0.6, 7))  # by kind of tree: where its roots leave the trunk, and how many it has


def scatter(glades, people):
    rng = np.random.RandomState(63)
    roots(glades, people, rng)
    long_grass(glades, rng)
    leaves_under_trees(glades, rng)
    way_into_the_dark(glades['gate'])


def is_free(x, z, apart=0.0):
    """Whether a position is neither on a path nor in a puddle nor inside an object."""
    is_wet = any(math.hypot(x - a, (z - b) / 0.75) < r for places in PUDDLES.values() for a, b, r in places)
    return not is_wet and to_path(x, z) > 1.15 and not any(b.x[0] - apart < x < b.x[1] + apart and b.z[0] - apart < z < b.z[1] + apart for b in BLOCKS)


def roots(glades, people, rng):
    for b in BLOCKS:
        if b.what in ROOTED:
            (x, z), (out, count) = b.middle, ROOTED[b.what]
            for turn in (np.arange(count) + rng.uniform(-0.3, 0.3, count)) / count * 2 * pi:
                if b.what != 'hollow_tree' or abs(turn - pi / 2) > 0.7:  # none in front of its mouth
                    root(glades[owner(x, z)], x + out * math.cos(turn), z + out * math.sin(turn), turn, rng.uniform(1.3, 2.6), 0.17, rng)
    for x, z in people:  # the villagers' roots lead down the bank, toward the floor
        i = int(np.argmin([math.hypot(max(a - x, 0, x - b), max(c - z, 0, z - d)) for (a, b), (c, d) in zip(X, Z)]))
        down = math.atan2(np.clip(z, *Z[i]) - z, np.clip(x, *X[i]) - x)
        for turn in down + rng.uniform(-0.3, 0.3) + np.array((-0.8, 0.1, 0.9)):
            root(glades[owner(x, z)], x + 0.35 * math.cos(turn), z + 0.35 * math.sin(turn), turn, rng.uniform(1.2, 2.6), 0.12, rng)


def long_grass(glades, rng):
    """Grass in groups: next to paths, around objects, at the foot of the banks, and here and there between them."""
    drifts = [(way[i] + rng.normal(0, 0.5, 2), 3) for way in WAYS for i in range(len(way))]
    drifts += [(np.array(b.middle) + rng.uniform(-1.9, 1.9, 2), 3) for b in BLOCKS for _ in range(4)]
    drifts += [(np.array(beside(rng, a, -rng.uniform(0, 1.2))), 4) for a in AREA for _ in range(int((a.x[1] - a.x[0] + a.z[1] - a.z[0]) / 5))]
    drifts += [((rng.uniform(*x), rng.uniform(*z)), 5) for x, z in zip(X, Z) for _ in range(int(np.ptp(x) * np.ptp(z) / 45))]
    for (x, z), count in drifts:
        clump = rng.uniform(0.7, 1.3)
        for px, pz in rng.normal(0, 0.42, (count, 2)) + (x, z):
            if is_free(px, pz, 0.05) and edge(px, pz) < 0.4:
                glade = glades[owner(px, pz)]
                tuft(glade, px, pz, rng.uniform(0.3, 0.7) * clump, hexc(glade.mood.patches) * rng.uniform(1.2, 1.7), rng)


def leaves_under_trees(glades, rng):
    for b in BLOCKS:
        if b.area == 'hill' and b.what in ROOTED:
            for _ in range(130):
                turn, far = rng.rand() * 2 * pi, 1 + 4.4 * rng.rand() ** 1.5
                x, z = b.middle[0] + far * math.cos(turn), b.middle[1] + far * math.sin(turn)
                if is_free(x, z) and edge(x, z) < 0.5:
                    fallen(glades['hill'], x, z, rng.uniform(0.08, 0.14), hexc('#d07c38') * rng.uniform(0.7, 1.2), rng)


def way_into_the_dark(glade):
    """Plants behind the gate. They hide the straight edge where the land slopes down."""
    rng = np.random.RandomState(31)
    for i in range(70):
        x, z = rng.uniform(-112.3, -108.6), 43 + 0.41 * i
        if abs(z - WAY_OUT[1]) < 1.6:
            continue
        tint = hexc(glade.mood.patches) * rng.uniform(0.7, 1.3)
        if i % 6 == 0:
            fern(glade, x, z, rng.uniform(1.0, 1.7), tint, rng)
        else:
            tuft(glade, x, z, rng.uniform(0.6, 1.3), tint, rng)
