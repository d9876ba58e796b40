"""Furniture of the chapel: stone figures and candles."""
from furniture import marble
from furniture.simple import *


@thing
def pews(room, w, d, h):
    for y in (d * 0.28, -d * 0.3):
        board(room, 0, y, 0.45, w, 0.34, 0.06, grain=0, tint='#e0c8c0')
        board(room, 0, y + 0.17, 0.7, w, 0.05, 0.6, grain=0, tint='#d8c0b8')
        for a in (-1, 1):
            room.box((a * (w / 2 - 0.03), y + 0.02, 0.52), (0.08, 0.44, 1.04), 'timber', 0.03, grain=2, drop='-z', tint='#f0d0b8')
    room.lathe((w / 2 - 0.05, d * 0.28, 1.04), [(0.05, 0), (0.07, 0.08), (0.02, 0.16)], 'plain', 6, tint=GOLD, ld=0.3)


@thing
def altar(room, w, d, h):
    room.box((0, 0, 0.08), (w, d, 0.16), 'plain', 0.03, tint='#9a92ac', drop='-z')
    room.box((0, 0.1, 0.6), (w * 0.78, d * 0.6, 0.9), 'plain', 0.03, tint='#8f88a4', drop='-z')
    room.box((0, 0.08, 1.08), (w * 0.86, d * 0.74, 0.1), 'plain', 0.03, tint='#c8c0d4')
    a, b, y = w * 0.24, d * 0.3 - 0.1, -d * 0.2 - 0.12
    room.card([(-a, y, 0.3), (a, y, 0.3), (-a, y, 1.14), (a, y, 1.14)], 'picture', 'rug', (0, -9, 1))
    room.grid([[(-a, y, 1.14), (a, y, 1.14)], [(-a, b, 1.14), (a, b, 1.14)]], 'plain', see=(0, 0, 9), tint='#a02838')
    for x in (-1, 1):
        candelabrum(room, x * w * 0.33, 0.1, 1.13, 0.55, 20)
    room.lathe((0, 0.12, 1.14), [(0.12, 0), (0.03, 0.06), (0.03, 0.16), (0.13, 0.26), (0.14, 0.36), (0.11, 0.34)], 'plain', 8, tint=GOLD, ld=0.5)
    room.glows.append(((0, -0.1, 1.75), 14, (0.10, 0.95, 0.72)))


@thing
def votives(room, w, d, h):
    """Rows of small candles on an iron stand."""
    for r in range(3):
        y, z = d * 0.3 - r * d * 0.3, 1.1 - r * 0.24
        board(room, 0, y, z, w, 0.12, 0.03, 'plain', tint=IRON, ld=0.5)
        for k in range(4 + r):
            x = (k + 0.5 + 0.3 * room.rng.rand()) / (4.4 + r) * w - w / 2
            candle(room, (x, y, z + 0.015), room.rng.uniform(0.05, 0.15), 0.026, 26 if (r, k) == (1, 2) else 0)
    for a in (-1, 1):
        room.sweep(
            [(a * w * 0.46, d * 0.3, 1.12), (a * w * 0.46, -d * 0.36, 0.5), (a * w * 0.46, -d * 0.4, 0)],
            np.full(3, 0.025),
            'plain',
            4,
            (1, 0, 0),
            tint=IRON,
            ld=0.3,
        )
        room.sweep([(a * w * 0.46, d * 0.34, 1.1), (a * w * 0.46, d * 0.4, 0)], np.full(2, 0.025), 'plain', 4, (1, 0, 0), tint=IRON, ld=0.3)


@thing
def saint(room, w, d, h):
    """A marble saint on a plinth, with candles at her feet."""
    room.box((0, 0, 0.35), (w * 0.8, d * 0.8, 0.7), 'plain', 0, tint='#9088a4', drop='-z+z')
    room.box((0, 0, 0.74), (w * 0.92, d * 0.92, 0.1), 'plain', 0.03, tint='#a79db8')
    top = room.level((-w * 0.42, w * 0.42), (-d * 0.42, d * 0.42), 0.792, 'plain', tint='#a79db8', ld=0.6)
    with room.at(0, 0, 0.79):
        marble.pray(room, top, (-w * 0.2, -d * 0.34, 0.25))
    candles(room, -w * 0.2, -d * 0.34, 0.79, 3, 0.08, 7)
