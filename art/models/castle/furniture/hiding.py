"""Furniture that hiders can get into."""
from furniture.simple import *


def cupboard(room, w, d, h, tint='#ffffff', trim='#f0ccb0', ajar=22, crown=True, doors=2):
    """A cupboard with panelled doors, one of them half open."""
    for a in (-1, 1):
        room.box((a * (w / 2 - 0.035), 0, h / 2 + 0.04), (0.07, d, h - 0.08), 'wood', 0, grain=2, drop='-z+z', tint=tint)
        board(room, a * (w / 2 - 0.03), -d / 2, h / 2, 0.1, 0.07, h - 0.28, 'timber', grain=2, tint=trim)
    board(room, 0, d / 2 - 0.02, h / 2, w - 0.1, 0.03, h - 0.2, tint='#3a2a30', drop='+y+z-z', ld=0.4)
    room.box((0, 0, 0.1), (w + 0.05, d + 0.04, 0.2), 'timber', 0.03, grain=0, tint=trim, drop='-z')
    room.box((0, -0.01, h - 0.03), (w + 0.14, d + 0.1, 0.12), 'timber', 0.04, grain=0, tint=trim)
    if crown:
        x = np.linspace(-w * 0.46, w * 0.46, 9)
        top = [(a, -d / 2 - 0.01, h + 0.02 + 0.24 * max(0, 1 - (a / (w * 0.46)) ** 2) ** 0.6) for a in x]
        room.grid([[(a, b, h + 0.01) for a, b, _ in top], top], 'wood', see=(0, -9, h), tint=tint)
        room.sweep(top, np.full((9, 2), (0.035, 0.045)), 'timber', 4, tint=trim, ld=0.5)
        room.lathe((0, -d / 2 - 0.03, h + 0.13), [(0.07, 0), (0.05, 0.03), (0.01, 0.05)], 'plain', 6, M=R('X', 90), tint=GOLD, ld=0.4)
    wide = (w - 0.17) / doors
    for k in range(doors):
        flip = doors == 2 and k == 0
        with room.at((-1 if flip else 1) * (w / 2 - 0.085), -d / 2 + 0.01, 0, 0 if flip else ajar, flip=flip):
            x = -wide / 2
            board(room, x, 0, h / 2 + 0.0375, wide - 0.01, 0.045, h - 0.265, grain=2, tint=tint, ld=0.9)  # closes below the cornice
            for z, tall in ((h * 0.69, h * 0.35), (h * 0.29, h * 0.32)):
                for a, b in ((0, tall / 2), (0, -tall / 2)):
                    board(room, x + a, -0.03, z + b, wide - 0.08, 0.03, 0.05, 'timber', grain=0, tint=trim, ld=0.4, drop='+y')
                for a in (-1, 1):
                    board(room, x + a * (wide / 2 - 0.06), -0.03, z, 0.05, 0.03, tall, 'timber', grain=2, tint=trim, ld=0.4, drop='+y')
                room.box((x, -0.03, z), (wide - 0.24, 0.03, tall - 0.16), 'wood', 0.015, grain=2, tint='#ffe0c8', ld=0.5, drop='+y')
            room.lathe((x - wide / 2 + 0.04, -0.04, h / 2), [(0.012, 0), (0.026, 0.03), (0.01, 0.05)], 'plain', 5, M=R('X', 90), tint=GOLD, ld=0.3)
    # a light next to it, so that hiders see it from afar
    sconce(room, 'z', d / 2 + 0.2, -1, w / 2 + 0.36, 1.75, 11)


@thing
def wardrobe(room, w, d, h):
    cupboard(room, w + 0.1, d, h)


@thing
def larder(room, w, d, h):
    cupboard(room, w + 0.1, d, h, tint='#d8dcc8', trim='#f4ecd8', crown=False)


@thing
def armoury(room, w, d, h):
    cupboard(room, w + 0.1, d, h, tint='#b8a8b8', trim='#d8b070', crown=False)
    for a in (-1, 1):
        room.sweep([(a * 0.5, -0.1, h + 0.06), (-a * 0.45, -0.16, h + 0.75)], np.full((2, 2), (0.03, 0.012)), 'plain', 4, (0, 1, 0), tint='#b8bcd0', ld=0.4)
    room.lathe((0, -0.14, h + 0.36), [(0.3, 0), (0.26, 0.05), (0.06, 0.1), (0.01, 0.12)], 'plain', 8, M=R('X', 90), tint='#a04050', ld=0.6)


@thing
def confessional(room, w, d, h):
    cupboard(room, w + 0.1, d, h, tint='#a89aa8', trim='#d8c0a8')
    room.sweep([(0, -d / 2, h + 0.24), (0, -d / 2, h + 0.72)], np.full((2, 2), 0.035), 'plain', 4, (0, 1, 0), tint=GOLD, ld=0.4)
    room.sweep([(-0.15, -d / 2, h + 0.56), (0.15, -d / 2, h + 0.56)], np.full((2, 2), 0.035), 'plain', 4, tint=GOLD, ld=0.4)


@thing
def coffin(room, w, d, h):
    """An upright coffin with its lid half open."""
    for scale, y, depth, tint in ((1.0, 0.0, d * 0.8, '#8a7a86'), (0.86, -d * 0.4 - 0.005, 0.02, '#2a1c28')):
        shape = [(-0.34, 0.05), (0.34, 0.05), (0.56, 1.35), (0.34, h), (-0.34, h), (-0.56, 1.35)]
        ring = [(a * scale, (b - 1) * scale + 1) for a, b in shape]
        sides = [[(a, y + s * depth / 2, b) for a, b in ring] for s in (1, -1)]
        if scale == 1:
            part = room.grid(sides, 'wood', closed=True, see=(0, 0, 1), grain=2, angle=20, tint=tint)
            part.F, part.uv, part.uv0 = ([v[::-1] for v in q] for q in (part.F, part.uv, part.uv0))
        front = sides[1]
        room.grid([[front[0], front[5], front[4]], [front[1], front[2], front[3]]], 'wood', see=(0, -9, 1), grain=2, tint=tint)
    with room.at(0.5, -d / 2 - 0.02, 0, 15):  # the lid hangs on one side
        lid = [[(-0.84, 0, 0.02), (-1.06, 0, 1.3), (-0.84, 0, h - 0.05)], [(-0.16, 0, 0.02), (0.06, 0, 1.3), (-0.16, 0, h - 0.05)]]
        room.grid(lid, 'wood', see=(0, -9, 1), grain=2, tint='#b8a8b4')
        room.grid(lid, 'wood', see=(0, 9, 1), grain=2, tint='#8a7a86')
        for path, size in (([(-0.5, -0.02, 0.7), (-0.5, -0.02, 1.75)], (0.04, 0.015)), ([(-0.7, -0.02, 1.4), (-0.3, -0.02, 1.4)], (0.015, 0.04))):
            room.sweep(path, np.full((2, 2), size), 'plain', 4, (0, 1, 0) if path[0][0] == path[1][0] else (0, 0, 1), tint=GOLD, ld=0.4)
    candles(room, -0.5, -0.12, 0, 4, 0.1, 10)


@thing
def hollow_cask(room, w, d, h):
    """A large cask with a door in its end."""
    barrel(room, 0, 0.82, 0.04, 2.6, lying=0, tint='#d8c0b0')  # most of it is inside the wall
    for a in (-1, 1):
        room.box((a * 0.5, 0, 0.12), (0.18, d, 0.24), 'timber', 0.02, drop='-z')
    board(room, 0, -0.37, 0.84, 0.78, 0.04, 1.15, grain=2, tint='#ffd8b8')
    room.lathe((0.2, -0.4, 0.8), [(0.03, 0), (0.03, 0.05)], 'plain', 6, M=R('X', 90), tint=GOLD, ld=0.3)
    sconce(room, 'z', d / 2 + 0.2, -1, w / 2 + 0.6, 1.75, 11)
