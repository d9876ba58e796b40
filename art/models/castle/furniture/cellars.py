"""Wine cellar and kitchen."""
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
    candles(room, w * 0.3, -d * 0.2, 1.36, 3, 0.1, 20)


@thing
def cask_rack(room, w, d, h):
    count = max(2, round(w / 1.15))
    for i in range(count):
        x = -w / 2 + (i + 0.5) * w / count
        barrel(room, x, -0.02, 0.16, 1.2, lying=0, tint='#e8d0c4')
        if i % 3 != 1:
            barrel(room, x, 0.02, 1.12, 1.05, lying=0, tint='#d8bcb0')
        else:
            lantern(room, x, -0.1, 1.06, watts=28)
    for z in (0.1, 1.0):
        board(room, 0, -d * 0.34, z, w, 0.12, 0.14, 'timber', grain=0)
    for i in range(count + 1):
        board(room, -w / 2 + i * w / count, -d * 0.34, h * 0.45, 0.1, 0.14, h * 0.9, 'timber', grain=2, drop='-z')


@thing
def bottles(room, w, d, h):
    shelves(room, w, d, h, 5, pictures=('bottles', 'bottles', 'jars'))
    candles(room, -w * 0.2, -0.05, h + 0.02, 3, 0.08, 16)


@thing
def crates(room, w, d, h):
    crate(room, -w * 0.24, 0.1, 0, 0.8, 5)
    crate(room, w * 0.2, 0.2, 0, 0.7, -12)
    crate(room, -w * 0.16, 0.15, 0.8, 0.55, 24)
    barrel(room, w * 0.34, -d * 0.2, size=0.8)


@thing
def oven(room, w, d, h):
    """A brick hearth with a hood up to the vault; fire on two sides."""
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
        room.glows.append(((0, s * (d / 2 + 0.1), 1.5), 150, (1, 0.42, 0.12)))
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
