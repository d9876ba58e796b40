"""Plants, as cards with painted leaves. Treetops are baked as the simple bells of `villagers.hair`, which aren't drawn: locks of
leaves hang over them and take their light.
"""
from glade import *
from greenery import field
from land import surface


def card(glade, rows, name, tint, lit_by, shades, holds, mirrored=False):
    """A card, as a strip of pairs of corners from the root to the tips. For each pair, `shades` is its brightness, and `holds` how firmly
    it stays in place in the wind.
    """
    left, low, right, high = field(name, mirrored)
    V, n = np.reshape(rows, (-1, 3)), len(rows)
    far = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(np.mean(rows, 1), axis=0), axis=1))])
    down = high + (low - high) * far / far[-1]
    F = [(2 * i, 2 * i + 2, 2 * i + 3, 2 * i + 1) for i in range(n - 1)]
    uv = [[(left, down[i]), (left, down[i + 1]), (right, down[i + 1]), (right, down[i])] for i in range(n - 1)]
    part = glade.add(Part('card', V, F, uv), LOOSE, uv0=uv, tint=tint, grad=lambda V: np.repeat(shades, 2))
    part.borrow, part.hold = lit_by, np.repeat(holds, 2).astype(float)
    return part


def crown(glade, bell, middle, wide, tall, tint, seed, long=1.0, dark=0.22, locks=8):
    """A treetop: two rows of locks, and a few cards inside, so that it also looks dense from below."""
    rng, middle, base = np.random.RandomState(seed * 7 + 3), a3(*middle), hexc(tint)
    bell.mat = BAKED

    def around(count, first, rings, half, shades):
        for i in range(count):
            a = first + (i + rng.uniform(-0.2, 0.2)) / count * 2 * pi
            rows = []
            for (r, up), spread in zip(rings(rng), half):
                across = spread * pi / count
                rows.append([middle + a3(r * math.cos(a + s * across), r * math.sin(a + s * across), up) for s in (-1, 1)])
            tone = base * rng.uniform(0.82, 1.18)
            card(glade, rows, 'lock%d' % rng.randint(3), tone, bell, shades, (1, 0.8, 0), rng.rand() < 0.5)

    hang = lambda r: (0.35 + 0.85 * r.rand()) * wide * long
    lower = lambda r: ((0.66 * wide, 0.30 * tall), (1.10 * wide, 0.02 * tall), (r.uniform(0.74, 1.12) * wide, -0.26 * tall - hang(r)))
    upper = lambda r: ((0.10 * wide, 0.57 * tall), (0.80 * wide, 0.36 * tall), (r.uniform(1.06, 1.2) * wide, r.uniform(-0.2, -0.04) * tall))
    around(locks, seed, lower, (1.5, 1.5, 1.35), (dark + 0.30, dark + 0.45, 0.95))
    around(max(5, locks - 2), seed + 0.4, upper, (2.4, 1.5, 1.4), (0.9, 1.0, 1.05))
    for i in range(3):
        a = seed + i * pi / 3
        way = a3(math.cos(a), math.sin(a), 0) * 0.8 * wide
        tuft = [[middle + s * way * 0.95 + a3(0, 0, up) for s in (-1, 1)] for up in (0.14 * tall, rng.uniform(0.72, 0.84) * tall)]
        card(glade, tuft, 'lock%d' % ((i + seed) % 3), base, bell, (0.6, 1.1), (1, 0.5), i % 2 == 0)
        rows = [[middle + s * way + a3(0, 0, up) for s in (-1, 1)] for up in (0.3 * tall, -0.26 * tall - 0.5 * wide * long)]
        card(glade, rows, 'lock%d' % i, base * 0.8, bell, (dark, dark + 0.35), (1, 0.3))


def tuft(glade, x, z, size, tint, rng, name=None, wide=1.0):
    """A tuft of grass or reeds: two crossing cards."""
    name = name or 'grass%d' % rng.randint(2)
    y, turn = float(surface(x, z)) - 0.03 * size, rng.rand() * pi
    for a in (turn, turn + pi / 2 + rng.uniform(-0.3, 0.3)):
        way, lean = a3(math.cos(a), math.sin(a), 0) * 0.62 * size * wide, a3(-math.sin(a), math.cos(a), 0) * rng.uniform(-0.16, 0.16) * size
        rows = [[a3(x, z, y + up) + s * way + lean * up / size for s in (-1, 1)] for up in (0, 0.8 * size)]
        card(glade, rows, name, tint, 1, (0.62, 1.2), (1, 0), rng.rand() < 0.5)


def fern(glade, x, z, size, tint, rng, fronds=5):
    """A fern: leaves that rise, bend and hang down, and follow the slope of the ground."""
    for i in range(fronds):
        a = (i + rng.uniform(-0.25, 0.25)) / fronds * 2 * pi + x
        long = size * rng.uniform(0.75, 1.1)
        way, aside = a3(math.cos(a), math.sin(a), 0), a3(-math.sin(a), math.cos(a), 0) * 0.24 * long
        over = lambda far, up: a3(x + way[0] * far * long, z + way[1] * far * long, float(surface(x + way[0] * far * long, z + way[1] * far * long)) + up * long)
        rows = [[over(far, up) - aside, over(far, up) + aside] for far, up in ((0.02, 0), (0.45, 0.5), (1.0, 0.2))]
        card(glade, rows, 'frond', tint * rng.uniform(0.85, 1.15), 1, (0.45, 0.95, 1.1), (1, 0.7, 0))
