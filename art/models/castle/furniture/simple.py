"""Simple parts for several pieces of furniture. Their back is at the wall, and the front faces the local −y."""
from details import *
from kit import *

THINGS = {}
BONE, CLOTH = '#d8ccb4', '#a8303c'


def thing(draw):
    THINGS[draw.__name__] = draw
    return draw


def board(room, x, y, z, w, d, h, mat='wood', **kw):
    """A plain box without bevels, given by its centre. For small or distant parts."""
    return room.box((x, y, z), (w, d, h), mat, 0, **{'ld': 0.6, **kw})


def pile(room, x, y, z, count, size=0.26):
    """A pile of books."""
    for _ in range(count):
        h = room.rng.uniform(0.035, 0.07)
        tint = ['#a03a3a', '#3f6f74', '#b98a45', '#5a4a86', '#7a9a6a'][room.rng.randint(5)]
        board(room, x, y, z + h / 2, size * room.rng.uniform(0.8, 1.1), size * 0.72, h, 'plain', rot=room.rng.uniform(-30, 30), tint=tint, drop='-z', ld=0.5)
        z += h
    return z


def barrel(room, x, y, z=0.0, size=1.0, lying=None, tint='#f0dcd0'):
    """A barrel. If it lies, `lying` is the direction of its end, in degrees."""
    with room.at(x, y, z, 0 if lying is None else lying):
        marks = len(room.P)
        room.lathe((0, 0, 0), [(0.25, 0), (0.31, 0.3), (0.31, 0.6), (0.25, 0.9), (0.22, 0.9), (0.22, 0.86)], 'wood', 10, ld=0.7, tint=tint)
        for h, r in ((0.14, 0.288), (0.76, 0.288)):
            room.lathe((0, 0, 0), [(r, h - 0.025), (r + 0.012, h), (r, h + 0.025)], 'plain', 10, cap1=False, tint=IRON, ld=0.3)
        M = S(size) if lying is None else T(0, 0.45 * size, 0.31 * size) @ R('X', 90) @ S(size)
        for part in room.P[marks:]:
            part.xform(M)


def crate(room, x, y, z=0.0, size=0.6, turn=0):
    with room.at(x, y, z, turn):
        s = size
        room.box((0, 0, s / 2), (s * 0.94, s * 0.94, s * 0.94), 'wood', 0.01, grain=0, drop='-z', ld=0.7)
        for a in (-1, 1):
            for b in (-1, 1):
                board(room, a * s * 0.46, b * s * 0.46, s / 2, s * 0.1, s * 0.1, s, 'timber', tint='#f0d0b8', ld=0.4, drop='-z')
            board(room, 0, a * s * 0.46, s * 0.95, s, s * 0.1, s * 0.1, 'timber', tint='#f0d0b8', ld=0.4)
            board(room, a * s * 0.46, 0, s * 0.95, s * 0.1, s, s * 0.1, 'timber', tint='#f0d0b8', ld=0.4)


def chest(room, x, y, z=0.0, turn=0, size=1.0, tint='#ffffff'):
    with room.at(x, y, z, turn, size):
        room.box((0, 0, 0.21), (0.86, 0.5, 0.42), 'wood', 0.02, grain=0, drop='-z+z', tint=tint)
        t = np.linspace(0, pi, 6)
        lid = [[(a, -0.25 * math.cos(q), 0.42 + 0.2 * math.sin(q)) for q in t] for a in (-0.43, 0.43)]
        room.grid(lid, 'wood', see=(0, 0, 9), grain=0, tint=tint)
        for a in (-0.43, 0.43):
            room.grid(
                [[(a, -0.25 * math.cos(q), 0.42) for q in t], [(a, -0.25 * math.cos(q), 0.42 + 0.2 * math.sin(q)) for q in t]],
                'wood',
                see=(a * 9, 0, 0.4),
                ld=0.5,
            )
        for a in (-0.36, 0.36):
            room.sweep(
                [(a, -0.262 * math.cos(q), 0.42 + 0.215 * math.sin(q)) for q in t],
                np.full((6, 2), (0.035, 0.012)),
                'plain',
                4,
                np.array([(0, -math.cos(q), math.sin(q)) for q in t]),
                tint='#b0823c',
                ld=0.3,
            )
            board(room, a, -0.255, 0.21, 0.07, 0.02, 0.42, 'plain', tint='#b0823c', ld=0.3)
        board(room, 0, -0.27, 0.42, 0.14, 0.04, 0.16, 'plain', tint='#e0b050', ld=0.5)


def cushion(room, c, size, tint, puff=0.35):
    room.box(c, size, 'plain', min(size) * puff, tint=tint, drop='-z')


def table(room, w, d, h, tint='#f0dcd0', leg=0.09):
    room.box((0, 0, h), (w, d, 0.07), 'wood', 0.02, grain=0, tint=tint, ld=1)
    board(room, 0, 0, h - 0.1, w - 0.16, d - 0.14, 0.12, 'timber', grain=0, tint='#d8b8a8', drop='+z')
    for a in (-1, 1):
        for b in (-1, 1):
            room.lathe(
                (a * (w / 2 - 0.12), b * (d / 2 - 0.11), 0),
                [(leg * 0.6, 0), (leg * 0.45, 0.12), (leg, h * 0.6), (leg * 0.6, h * 0.66), (leg * 0.8, h - 0.05)],
                'timber',
                5,
                cap1=False,
                ld=0.4,
                tint='#e0c0ac',
            )


def lamp(room, x, y, z, tint, watts=22):
    room.lathe((x, y, z), [(0.09, 0), (0.03, 0.04), (0.02, 0.3)], 'plain', 6, tint=BRASS, ld=0.4)
    room.lathe((x, y, z), [(0.17, 0.26), (0.14, 0.38), (0.05, 0.44)], 'plain', 8, tint=tint, ld=0.6, grad=lambda V: 1.5 + 0 * V[:, 2])
    room.flames.append((x, y, z + 0.25))
    room.lights.append(((x, y - 0.02, z + 0.2), watts))


def chair(room, x, y, turn=0, tint='#a8303c', tall=1.15):
    with room.at(x, y, 0, turn):
        cushion(room, (0, 0, 0.46), (0.5, 0.5, 0.12), tint)
        board(room, 0, 0.24, 0.8, 0.5, 0.06, tall - 0.42, 'timber', grain=2)
        room.box((0, 0.2, 0.8), (0.38, 0.06, tall - 0.62), 'plain', 0.03, tint=tint, ld=0.6)
        for a in (-1, 1):
            for b in (-1, 1):
                board(room, a * 0.21, b * 0.21, 0.2, 0.06, 0.06, 0.42, 'timber', grain=2, ld=0.3, drop='+z-z')


def shelves(room, w, d, h, rows, fronts=(-1,), pictures=('books1', 'books2'), tint='#e0c8c0'):
    """Shelves with painted rows of objects between the boards. `fronts` lists the visible sides: −1 is the front, 1 the back."""
    for a in (-1, 1):
        room.box((a * (w / 2 - 0.04), 0, h / 2), (0.08, d, h), 'timber', 0.015, grain=2, drop='-z', tint=tint, ld=0.6)
    room.box((0, 0, h - 0.05), (w + 0.1, d + 0.08, 0.14), 'timber', 0.04, grain=0, tint='#f0ccb0', ld=0.6)
    room.box((0, 0, 0.08), (w + 0.04, d + 0.04, 0.16), 'timber', 0.02, grain=0, drop='-z', tint=tint, ld=0.6)
    step = (h - 0.26) / rows
    pieces = max(1, round(w / (step * 4)))
    for side in fronts:
        for r in range(rows):
            z = 0.16 + r * step
            for k in range(pieces):
                a, b = (-w / 2 + 0.08 + (w - 0.16) * (k + q) / pieces for q in (0, 1))
                y = side * (d / 2 - 0.06)
                if side > 0:
                    a, b = b, a
                room.card([(a, y, z), (b, y, z), (a, y, z + step), (b, y, z + step)], 'picture', pictures[(r + k) % len(pictures)], (0, side * 9, z), ld=0.8)
            if r:
                board(room, 0, side * (d / 2 - 0.04), z, w - 0.1, 0.06, 0.04, 'timber', grain=0, tint=tint, ld=0.4)


def skull(room, x, y, z, turn=0, size=1.0):
    with room.at(x, y, z, turn, size):
        room.lathe((0, 0, 0), [(0.05, 0), (0.06, 0.05), (0.095, 0.11), (0.085, 0.18), (0.02, 0.22)], 'plain', 7, tint=BONE, ld=0.5)
        for a in (-1, 1):
            board(room, a * 0.035, -0.083, 0.105, 0.036, 0.02, 0.036, 'plain', tint='#1a1018', ld=0.2)


def doll(room, x, y, z, tint, size=1.0):
    with room.at(x, y, z, room.rng.uniform(-25, 25), size):
        room.lathe((0, 0, 0), [(0.12, 0), (0.06, 0.18), (0.045, 0.24)], 'plain', 7, tint=tint, ld=0.4)
        room.lathe((0, 0, 0.22), [(0.04, 0), (0.085, 0.07), (0.07, 0.15), (0.01, 0.19)], 'plain', 7, tint='#e8d0c0', ld=0.4)
        for a in (-1, 1):
            board(room, a * 0.03, -0.078, 0.3, 0.022, 0.01, 0.03, 'plain', tint='#1a1018', ld=0.2)
