"""Furniture of the crypt: graves."""
from furniture import marble
from furniture.simple import *

PIER = 0.3


@thing
def tombs(room, w, d, h):
    """A wall of graves, open on both long sides, with niches between piers of hewn stone."""
    room.box((0, 0, h / 2), (w, d * 0.4, h), 'wall', 0, drop='-z+z', tint='#787488')
    room.box((0, 0, h + 0.03), (w + 0.16, d, 0.2), 'plain', 0.05, tint='#9088a4')
    room.box((0, 0, 0.12), (w + 0.1, d, 0.24), 'plain', 0.04, tint='#8880a0', drop='-z')
    columns = max(1, round(w / 1.2))
    step = (w - PIER) / columns
    for s in (-1, 1):
        y, deep = s * d * 0.325, d * 0.25
        for k in range(columns + 1):
            board(room, (k - columns / 2) * step, y, h / 2, PIER, deep, h, 'plain', tint='#9890ac', drop='-z+z' + '+y-y'[s + 1 : s + 3], ld=1.6)
        for k in range(columns):
            x = (k + 0.5 - columns / 2) * step
            for low, high in ((0.24, 0.4), (1.3, 1.62), (2.52, h)):
                board(room, x, y, (low + high) / 2, step - PIER, deep - 0.06, high - low, 'plain', tint='#aaa2bd')
            for r, z in enumerate((0.4, 1.62)):
                if (r + k) % 2:
                    skull(room, x - 0.1, y, z, 180 if s > 0 else 0)
                else:
                    candles(room, x, y, z, 3, 0.09, 8)


@thing
def sarcophagus(room, w, d, h):
    room.box((0, 0, 0.1), (w, d, 0.2), 'plain', 0.03, tint='#8880a0', drop='-z')
    room.box((0, 0, 0.55), (w * 0.9, d * 0.84, 0.72), 'plain', 0.04, tint='#9a92ae', drop='-z')
    room.box((0.08, -0.06, 0.98), (w * 0.98, d * 0.98, 0.14), 'plain', 0.04, rot=5, tint='#b0a8c2')
    for k in range(3):
        room.lathe((-w * 0.28 + k * w * 0.28, -d * 0.42, 0.55), [(0.16, 0), (0.13, 0.03), (0.02, 0.04)], 'plain', 8, M=R('X', 90), tint='#c0b8d0', ld=0.4)
    candles(room, w * 0.3, 0, 1.05, 4, 0.12, 14)
    skull(room, -w * 0.2, -0.05, 1.05, 12)


@thing
def effigy(room, w, d, h):
    """The founder's tomb below the only window: a stone figure with its head to the north, and a candle at each corner."""
    room.box((0, 0, 0.12), (w, d, 0.24), 'plain', 0.05, tint='#8880a0', drop='-z')
    room.box((0, 0, 0.5), (w * 0.74, d * 0.82, 0.56), 'plain', 0.04, tint='#9a92ae', drop='-z')
    room.box((0, 0, 0.83), (w * 0.86, d * 0.9, 0.12), 'plain', 0.04, tint='#b8b0ca')
    room.box((0, d * 0.34, 0.94), (w * 0.4, 0.34, 0.12), 'plain', 0.05, tint='#c8c0d8', ld=0.6)
    slab = room.level((-w * 0.42, w * 0.42), (-d * 0.44, d * 0.44), 0.892, 'plain', tint='#b8b0ca', ld=1)
    with room.at(0, 0, 0.89):
        marble.lay(room, slab)
    for a in (-1, 1):
        for b in (-1, 1):
            candles(room, a * w * 0.42, b * d * 0.45, 0.24, 3, 0.08, 7)


def gravestone(room, x, z, turn=0, y=0.0):
    """A gravestone in the floor: a worn slab with a dark joint and a raised cross."""
    with room.at(x, z, y, turn):
        for (wide, long), lift, tint in (((0.56, 1.06), 0.006, '#3a3650'), ((0.5, 1.0), 0.012, '#9c96b4')):
            room.level((-wide, wide), (-long, long), lift, 'plain', tint=tint, ld=0.9)
        for (wide, long), along in (((0.05, 0.62), 0.1), ((0.27, 0.05), 0.36)):
            room.level((-wide, wide), (along - long, along + long), 0.018, 'plain', tint='#5c5676', ld=0.6)
