"""Graves."""
from furniture.simple import *


@thing
def tombs(room, w, d, h):
    """A wall of graves, open on both long sides."""
    room.box((0, 0, h / 2), (w, d * 0.4, h), 'wall', 0.03, drop='-z', tint='#b8b4c8')
    room.box((0, 0, h + 0.03), (w + 0.16, d, 0.2), 'plain', 0.05, tint='#9088a4')
    room.box((0, 0, 0.12), (w + 0.1, d, 0.24), 'plain', 0.04, tint='#8880a0', drop='-z')
    cols_ = max(1, round(w / 1.2))
    for s in (-1, 1):
        for r in range(2):
            for c in range(cols_):
                x = -w / 2 + (c + 0.5) * w / cols_
                z = 0.85 + r * 1.25
                wide = w / cols_ - 0.3
                board(room, x, s * d * 0.21, z, wide, 0.02, 0.9, 'plain', tint='#14101e', ld=0.2, drop='+y' if s < 0 else '-y')
                for q in (-0.5, 0.5):
                    room.box((x, s * d * 0.3, z + q * 1.0), (wide + 0.2, d * 0.3, 0.1), 'plain', 0.02, tint='#9890ac', ld=0.5)
                    board(room, x + q * (wide + 0.1), s * d * 0.3, z, 0.1, d * 0.3, 0.94, 'plain', tint='#9890ac', ld=0.4)
                if (r + c) % 2:
                    skull(room, x - 0.1, s * d * 0.32, z - 0.45, 180 if s > 0 else 0)
                else:
                    candles(room, x, s * d * 0.34, z - 0.45, 3, 0.09, 8)


@thing
def sarcophagus(room, w, d, h):
    room.box((0, 0, 0.1), (w, d, 0.2), 'plain', 0.03, tint='#8880a0', drop='-z')
    room.box((0, 0, 0.55), (w * 0.9, d * 0.84, 0.72), 'plain', 0.04, tint='#9a92ae', drop='-z')
    room.box((0.08, -0.06, 0.98), (w * 0.98, d * 0.98, 0.14), 'plain', 0.04, rot=5, tint='#b0a8c2')
    for k in range(3):
        room.lathe((-w * 0.28 + k * w * 0.28, -d * 0.42, 0.55), [(0.16, 0), (0.13, 0.03), (0.02, 0.04)], 'plain', 8, M=R('X', 90), tint='#c0b8d0', ld=0.4)
    candles(room, w * 0.3, 0, 1.05, 4, 0.12, 14)
    skull(room, -w * 0.2, -0.05, 1.05, 12)
