"""Furniture of the wine cellar and the kitchen."""
from furniture.simple import *


@thing
def great_casks(room, w, d, h):
    for x, y, turn in ((-w * 0.26, d * 0.02, 0), (w * 0.26, d * 0.02, 0), (-w * 0.26, d * 0.46, 180), (w * 0.26, d * 0.46, 180)):
        barrel(room, x, (d * 0.06 if turn else -d * 0.06) * -1, 0.26, 1.75, lying=turn, tint='#e0c4b4')
        with room.at(x, 0, 0.8, turn):
            room.lathe((0, -1.5, 0), [(0.03, 0), (0.03, 0.12)], 'plain', 5, M=R('X', 90), tint=BRASS, ld=0.3)
    for y in (-1, 1):
        room.box((0, y * d * 0.3, 0.15), (w, 0.22, 0.3), 'timber', 0.03, grain=0, drop='-z')
    barrel(room, 0, 0, 1.36, 1.35, lying=0, tint='#f0dcd0')
    candles(room, w * 0.3, -d * 0.2, 1.36, 3, 0.1, 9)


@thing
def cask_rack(room, w, d, h):
    count = max(2, round(w / 1.15))
    for i in range(count):
        x = -w / 2 + (i + 0.5) * w / count
        barrel(room, x, -0.02, 0.16, 1.2, lying=0, tint='#e8d0c4')
        if i % 3 != 1:
            barrel(room, x, 0.02, 1.12, 1.05, lying=0, tint='#d8bcb0')
        else:
            lantern(room, x, -0.1, 1.06, watts=7)
    for z in (0.1, 1.0):
        board(room, 0, -d * 0.34, z, w, 0.12, 0.14, 'timber', grain=0)
    for i in range(count + 1):
        board(room, -w / 2 + i * w / count, -d * 0.34, h * 0.45, 0.1, 0.14, h * 0.9, 'timber', grain=2, drop='-z')


@thing
def bottles(room, w, d, h):
    shelves(room, w, d, h, 5, pictures=('bottles', 'bottles', 'jars'))
    candles(room, -w * 0.2, -0.05, h + 0.02, 3, 0.08, 7)


@thing
def crates(room, w, d, h):
    crate(room, -w * 0.24, 0.1, 0, 0.8, 5)
    crate(room, w * 0.2, 0.2, 0, 0.7, -12)
    crate(room, -w * 0.16, 0.15, 0.8, 0.55, 24)
    barrel(room, w * 0.34, -d * 0.2, size=0.8)
    candles(room, -w * 0.16, 0.15, 1.35, 3, 0.09, 9)


@thing
def oven(room, w, d, h):
    """A brick hearth with a hood up to the vault. It is open on two sides."""
    room.box((0, 0, 0.45), (w, d, 0.9), 'wall', 0.04, drop='-z', tint='#e8c0a8')
    room.box((0, 0, 0.94), (w + 0.1, d + 0.1, 0.1), 'plain', 0.03, tint='#a79db8')
    for a in (-1, 1):
        for b in (-1, 1):
            room.box((a * (w / 2 - 0.25), b * (d / 2 - 0.25), 1.5), (0.4, 0.4, 1.1), 'wall', 0.03, drop='-z+z', tint='#e8c0a8')
    hood = [(w / 2 + 0.05, d / 2 + 0.05, 2.05), (w / 2 + 0.05, d / 2 + 0.05, 2.35), (w * 0.26, d * 0.26, 3.8), (w * 0.24, d * 0.24, h)]
    rows = [[(a * x, b * y, z) for a, b in ((1, 1), (-1, 1), (-1, -1), (1, -1))] for x, y, z in hood]
    part = room.grid(rows, 'wall', closed=True, see=(0, 0, 1), angle=20, tint='#d8b8ac')
    part.F, part.uv, part.uv0 = ([v[::-1] for v in q] for q in (part.F, part.uv, part.uv0))
    for s in (-1, 1):
        y = s * (d / 2 - 0.6)
        a = -s * (w / 2 - 0.5)
        room.card([(-a * -1, y, 0.99), (a * -1, y, 0.99), (-a * -1, y, 2.0), (a * -1, y, 2.0)], 'light', 'embers', (0, s * 9, 1.5), ld=0.1)
        x, b = s * (w / 2 - 0.6), s * (d / 2 - 0.22)  # the openings at the sides
        room.card([(x, b, 0.99), (x, -b, 0.99), (x, b, 2.1), (x, -b, 2.1)], 'light', 'embers', (s * 9, 0, 1.5), ld=0.1)
        room.glows.append(((0, s * (d / 2 + 0.25), 1.5), room.hearth, (1, 0.42, 0.12)))
        room.lathe((s * 0.5, s * (d / 2 - 0.25), 1.0), [(0.2, 0), (0.27, 0.14), (0.22, 0.3), (0.24, 0.33)], 'plain', 8, tint='#3a3444', ld=0.5, cap1=False)
    for k in range(5):
        x = -w * 0.36 + k * w * 0.18
        room.lathe(
            (x, -d / 2 - 0.09, 2.1 - 0.14 * (k % 2)),
            [(0.001, 0), (0.12 - 0.012 * k, 0.02), (0.13 - 0.012 * k, 0.06)],
            'plain',
            8,
            M=R('X', 90),
            tint='#d08048',
            ld=0.5,
            cap1=False,
        )


@thing
def sink(room, w, d, h):
    room.box((0, 0, 0.45), (w, d, 0.9), 'wood', 0.02, grain=2, drop='-z', tint='#d8dcc8')
    room.box((0, -0.02, 0.93), (w + 0.04, d + 0.06, 0.08), 'plain', 0.02, tint='#c8c4cc')
    for k in range(round(w / 0.8)):
        x = -w / 2 + 0.4 + k * 0.8
        board(room, x, -d / 2 - 0.005, 0.45, 0.66, 0.02, 0.62, tint='#f4ecd8', grain=2, drop='+y')
    room.lathe((-w * 0.3, 0, 0.97), [(0.14, 0), (0.17, 0.16), (0.09, 0.28), (0.1, 0.33)], 'plain', 8, tint='#c88a58', ld=0.5)
    room.lathe((w * 0.05, 0, 0.97), [(0.1, 0), (0.24, 0.1), (0.22, 0.1), (0.06, 0.03)], 'plain', 9, tint='#b8c0d4', ld=0.5)
    for k, tint in enumerate(('#d87a3c', '#c8a040', '#8a9a50', '#d87a3c')):
        room.lathe((w * (0.2 + 0.05 * k), 0.05 * (-1) ** k, 0.97), [(0.05, 0), (0.1, 0.07), (0.07, 0.14), (0.015, 0.17)], 'plain', 6, tint=tint, ld=0.4)
    candles(room, w * 0.42, 0.05, 0.97, 3, 0.09, 22)


@thing
def dresser(room, w, d, h):
    room.box((0, 0, 0.45), (w, d, 0.9), 'wood', 0.02, grain=2, drop='-z', tint='#d8dcc8')
    with room.at(0, 0.1, 0.9):
        shelves(room, w, d * 0.6, h - 0.9, 3, pictures=('jars',), tint='#e8e4d0')
    candles(room, w * 0.2, -d * 0.25, 0.92, 3, 0.08, 16)


@thing
def firewood(room, w, d, h):
    rng = room.rng
    for r in range(5):
        count = int(w / 0.27) - r
        for k in range(count):
            if rng.rand() < 0.12 * r:
                continue
            x = -w / 2 + 0.14 + (k + r * 0.5) * 0.27
            rad = rng.uniform(0.11, 0.135)
            room.sweep(
                [(x, -d * 0.45 - rng.uniform(0, 0.05), 0.12 + r * 0.235), (x, d * 0.45, 0.12 + r * 0.235)],
                np.full(2, rad),
                'timber',
                6,
                cap0=True,
                tint='#c8a88c',
                ld=0.4,
            )


def food(room, x, y, z):
    """Bread, a cheese and apples on a board."""
    board(room, x, y, z + 0.015, 0.62, 0.36, 0.03, grain=0, tint='#ffe8d0')
    room.sweep([(x - 0.24, y, z + 0.09), (x - 0.1, y + 0.02, z + 0.1), (x + 0.04, y, z + 0.09)], np.array([0.03, 0.075, 0.03]), 'plain', 7, tint='#c88a48', ld=0.4)
    room.lathe((x + 0.2, y, z + 0.03), [(0.1, 0), (0.105, 0.05), (0.1, 0.08)], 'plain', 9, tint='#e8c058', ld=0.4)
    for k, tint in enumerate(('#b83a34', '#a0a848')):
        room.lathe((x + 0.4 + 0.1 * k, y - 0.1 + 0.12 * k, z), [(0.03, 0), (0.055, 0.05), (0.03, 0.095)], 'plain', 6, tint=tint, ld=0.3)


@thing
def kitchen_table(room, w, d, h):
    """A kitchen table with half-prepared food, as if the cook had just left."""
    table(room, w, d * 0.86, 0.84, '#ffe8d8', 0.1)
    board(room, 0, 0, 0.2, w - 0.3, d * 0.5, 0.05, grain=0, tint='#e0c0ac')
    food(room, -w * 0.3, -0.08, 0.88)
    room.lathe((w * 0.06, 0.1, 0.875), [(0.12, 0), (0.22, 0.12), (0.2, 0.12), (0.05, 0.04)], 'plain', 10, tint='#b8c0d4', ld=0.4)
    room.lathe((w * 0.28, -0.1, 0.875), [(0.08, 0), (0.13, 0.12), (0.09, 0.26), (0.1, 0.3)], 'plain', 8, tint='#b86a48', ld=0.4)
    room.sweep([(w * 0.1, -d * 0.26, 0.9), (w * 0.24, -d * 0.2, 0.9)], np.full(2, 0.03), 'timber', 6, ld=0.4, cap0=True, cap1=True)
    candles(room, w * 0.42, 0.16, 0.875, 3, 0.09, 8)
    for x, size in ((-0.34, 0.17), (-0.1, 0.2), (0.2, 0.16)):  # pots on the board below
        room.lathe((x * w, 0, 0.225), [(size * 0.8, 0), (size, size * 0.5), (size * 0.85, size)], 'plain', 8, tint='#c07a48', ld=0.3)


@thing
def chopping_block(room, w, d, h):
    """A butcher's block with its cleaver, a basket and a sack."""
    room.lathe((-w * 0.16, 0, 0), [(0.4, 0), (0.38, 0.3), (0.4, 0.62), (0.38, 0.66)], 'wood', 12, tint='#f0d0b8', ld=0.8)
    room.box((-w * 0.1, 0.02, 0.78), (0.02, 0.26, 0.2), 'plain', 0.004, tilt=24, tint='#c8cce0', ld=0.5)
    room.sweep([(-w * 0.1, -0.1, 0.86), (-w * 0.1, -0.3, 0.96)], np.full(2, 0.02), 'timber', 5, (1, 0, 0), ld=0.3, cap1=True)
    sack(room, w * 0.3, d * 0.14, 0.34, 0.8)
    room.lathe((w * 0.3, -d * 0.3, 0), [(0.17, 0), (0.24, 0.2), (0.25, 0.23), (0.22, 0.22), (0.15, 0.12)], 'wood', 10, tint='#e8c890', ld=0.5)
    for k, tint in enumerate(('#d87a3c', '#b83a34', '#c8a040', '#8a9a50')):
        room.lathe((w * 0.3 + 0.09 * math.cos(k * 1.6), -d * 0.3 + 0.09 * math.sin(k * 1.6), 0.15), [(0.03, 0), (0.07, 0.06), (0.03, 0.12)], 'plain', 6, tint=tint, ld=0.3)


def sack(room, x, y, wide, tall, tint='#c8b08a'):
    folds = lambda an, t, r, z: (r * (1 + 0.07 * np.sin(5 * an)) * np.cos(an), r * (1 + 0.07 * np.sin(5 * an)) * np.sin(an), z + 0 * an)
    profile = [(0.8, 0), (1.0, 0.22), (0.95, 0.55), (0.6, 0.78), (0.22, 0.84), (0.34, 1.0)]
    room.lathe((x, y, 0), [(r * wide, z * tall) for r, z in profile], 'plain', 10, folds, tint=tint, ld=0.6, angle=80)
    room.lathe((x, y, 0.8 * tall), [(0.3 * wide, -0.03), (0.33 * wide, 0), (0.3 * wide, 0.03)], 'plain', 7, tint='#7a5a38', ld=0.2, cap1=False)


@thing
def sacks(room, w, d, h):
    for x, y, wide, tall in ((-0.36, 0.06, 0.34, 0.9), (-0.06, 0.1, 0.36, 1.0), (0.22, -0.04, 0.3, 0.72)):
        sack(room, x * w, y, wide, tall)
    crate(room, w * 0.4, 0.12, 0, 0.5, 8)


@thing
def tasting(room, w, d, h):
    """Planks on two barrels, with jugs and cups. The cellar's lantern hangs above."""
    for a in (-0.33, 0.33):
        barrel(room, a * w, 0, size=0.98)
    room.box((0, 0, 0.92), (w * 0.98, d * 0.7, 0.07), 'wood', 0.015, grain=0, tint='#f0d8c8', ld=1)
    for k, x in enumerate((-0.36, -0.2, 0.12, 0.3)):
        room.lathe((x * w, 0.1 * (-1) ** k, 0.955), [(0.05, 0), (0.055, 0.1), (0.05, 0.1), (0.04, 0.03)], 'plain', 7, tint=(BRASS, '#8a92a8')[k % 2], ld=0.3)
    room.lathe((-0.04 * w, 0.08, 0.955), [(0.08, 0), (0.13, 0.1), (0.06, 0.25), (0.08, 0.31)], 'plain', 8, tint='#5a7a8a', ld=0.4)
    food(room, w * 0.2, -0.12, 0.955)
    barrel(room, 0.02 * w, 0, lying=90, size=0.62)
