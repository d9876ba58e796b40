"""Furniture. Every function draws one kind of `Block` of the plan: its back stands at the wall, local −y is the front."""
from contextlib import contextmanager

from details import *
from kit import *
from plan import AREAS

THINGS = {}
WAX, BONE, CLOTH, LEATHER = '#f0d6a0', '#d8ccb4', '#a8303c', '#7a4a34'


def thing(draw):
    THINGS[draw.__name__] = draw
    return draw


def draw(room, block):
    """Backs go to the nearest wall."""
    a = room.area(block.area)
    x, z = block.middle
    gaps = {0: a.z[1] - block.z[1], 180: block.z[0] - a.z[0], 90: block.x[0] - a.x[0], -90: a.x[1] - block.x[1]}
    turn = min(gaps, key=gaps.get)
    if min(gaps.values()) > 1.6:
        turn = 0 if block.x[1] - block.x[0] >= block.z[1] - block.z[0] else 90
    w, d = (block.x[1] - block.x[0], block.z[1] - block.z[0])
    if turn in (90, -90):
        w, d = d, w
    with room.at(x, z, block.y, turn):
        THINGS[block.what](room, w, d, block.tall)


# ---------------------------------------------------------------------- small things
def board(room, x, y, z, w, d, h, mat='wood', **kw):
    """A plain box without bevels, by its middle; for what is small or far."""
    return room.box((x, y, z), (w, d, h), mat, 0, **{'ld': 0.6, **kw})


def pile(room, x, y, z, count, size=0.26):
    """Books lying on each other."""
    for _ in range(count):
        h = room.rng.uniform(0.035, 0.07)
        tint = ['#a03a3a', '#3f6f74', '#b98a45', '#5a4a86', '#7a9a6a'][room.rng.randint(5)]
        board(room, x, y, z + h / 2, size * room.rng.uniform(0.8, 1.1), size * 0.72, h, 'plain', rot=room.rng.uniform(-30, 30), tint=tint, drop='-z', ld=0.5)
        z += h
    return z


def barrel(room, x, y, z=0.0, size=1.0, lying=None, tint='#f0dcd0'):
    """`lying`: the way its head looks, in degrees."""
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
            room.grid([[(a, -0.25 * math.cos(q), 0.42) for q in t], [(a, -0.25 * math.cos(q), 0.42 + 0.2 * math.sin(q)) for q in t]], 'wood', see=(a * 9, 0, 0.4), ld=0.5)
        for a in (-0.36, 0.36):
            room.sweep([(a, -0.262 * math.cos(q), 0.42 + 0.215 * math.sin(q)) for q in t], np.full((6, 2), (0.035, 0.012)), 'plain', 4, np.array([(0, -math.cos(q), math.sin(q)) for q in t]), tint='#b0823c', ld=0.3)
            board(room, a, -0.255, 0.21, 0.07, 0.02, 0.42, 'plain', tint='#b0823c', ld=0.3)
        board(room, 0, -0.27, 0.42, 0.14, 0.04, 0.16, 'plain', tint='#e0b050', ld=0.5)


def cushion(room, c, size, tint, puff=0.35):
    room.box(c, size, 'plain', min(size) * puff, tint=tint, drop='-z')


# ---------------------------------------------------------------------- to hide in
def cupboard(room, w, d, h, tint='#ffffff', trim='#f0ccb0', ajar=22, crown=True, doors=2):
    """A carcass with panelled doors, one of them ajar."""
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
            board(room, x, 0, h / 2, wide - 0.01, 0.045, h - 0.34, grain=2, tint=tint, ld=0.9)
            for z, tall in ((h * 0.69, h * 0.35), (h * 0.29, h * 0.32)):
                for a, b in ((0, tall / 2), (0, -tall / 2)):
                    board(room, x + a, -0.03, z + b, wide - 0.08, 0.03, 0.05, 'timber', grain=0, tint=trim, ld=0.4, drop='+y')
                for a in (-1, 1):
                    board(room, x + a * (wide / 2 - 0.06), -0.03, z, 0.05, 0.03, tall, 'timber', grain=2, tint=trim, ld=0.4, drop='+y')
                room.box((x, -0.03, z), (wide - 0.24, 0.03, tall - 0.16), 'wood', 0.015, grain=2, tint='#ffe0c8', ld=0.5, drop='+y')
            room.lathe((x - wide / 2 + 0.04, -0.04, h / 2), [(0.012, 0), (0.026, 0.03), (0.01, 0.05)], 'plain', 5, M=R('X', 90), tint=GOLD, ld=0.3)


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
    """Stands upright, its lid leaning open."""
    for scale, y, depth, tint in ((1.0, 0.0, d * 0.8, '#8a7a86'), (0.86, -d * 0.4 - 0.005, 0.02, '#2a1c28')):
        shape = [(-0.34, 0.05), (0.34, 0.05), (0.56, 1.35), (0.34, h), (-0.34, h), (-0.56, 1.35)]
        ring = [(a * scale, (b - 1) * scale + 1) for a, b in shape]
        sides = [[(a, y + s * depth / 2, b) for a, b in ring] for s in (1, -1)]
        if scale == 1:
            part = room.grid(sides, 'wood', closed=True, see=(0, 0, 1), grain=2, angle=20, tint=tint)
            part.F, part.uv, part.uv0 = ([v[::-1] for v in q] for q in (part.F, part.uv, part.uv0))
        front = sides[1]
        room.grid([[front[0], front[5], front[4]], [front[1], front[2], front[3]]], 'wood', see=(0, -9, 1), grain=2, tint=tint)
    with room.at(0.62, -d / 2 - 0.02, 0, 34):
        room.grid([[(-0.3, 0, 0.02), (-0.5, 0, 1.3), (-0.3, 0, h - 0.05)], [(0.3, 0, 0.02), (0.5, 0, 1.3), (0.3, 0, h - 0.05)]], 'wood', see=(0, -9, 1), grain=2, tint='#a090a0')
        room.sweep([(0, -0.02, 0.7), (0, -0.02, 1.75)], np.full((2, 2), (0.04, 0.015)), 'plain', 4, (0, 1, 0), tint=GOLD, ld=0.4)
        room.sweep([(-0.2, -0.02, 1.4), (0.2, -0.02, 1.4)], np.full((2, 2), (0.015, 0.04)), 'plain', 4, tint=GOLD, ld=0.4)
    candles(room, -0.75, -0.1, 0, 4, 0.12, 8)


@thing
def hollow_cask(room, w, d, h):
    """A great cask with a door in its head."""
    barrel(room, 0, 0.1, 0.08, 2.25, lying=0, tint='#d8c0b0')
    for a in (-1, 1):
        room.box((a * 0.5, 0, 0.12), (0.18, d, 0.24), 'timber', 0.02, drop='-z')
    board(room, 0, -0.95, 0.8, 0.62, 0.04, 0.95, grain=2, tint='#ffd8b8')
    room.lathe((0.2, -0.98, 0.8), [(0.03, 0), (0.03, 0.05)], 'plain', 6, M=R('X', 90), tint=GOLD, ld=0.3)


# ---------------------------------------------------------------------- hall
@thing
def column(room, w, d, h):
    """A nave pillar on a broad plinth that carries candles."""
    pillar(room, 0, 0, 9.2, 0.42)
    room.box((0, 0, 0.14), (w, d, 0.28), 'plain', 0.06, tint='#8d86a3', drop='-z')
    for a, b, watts in ((-0.5, -0.5, 16), (0.5, 0.46, 10)):
        candles(room, a, b, 0.28, 3, 0.1, watts)


@thing
def screen(room, w, d, h):
    """Carved wood with pointed openings."""
    bays = max(2, round(w / 1.1))
    step = w / bays
    room.box((0, 0, 0.5), (w, d * 0.5, 1.0), 'wood', 0.02, grain=0, drop='-z', tint='#d8c4c0')
    room.box((0, 0, 1.04), (w + 0.1, d * 0.75, 0.1), 'timber', 0.03, grain=0, tint='#f0d0b8')
    room.box((0, 0, h - 0.1), (w + 0.16, d * 0.8, 0.2), 'timber', 0.04, grain=0, tint='#f0d0b8')
    for i in range(bays + 1):
        room.box((-w / 2 + i * step, 0, h / 2), (0.14, 0.2, h), 'timber', 0.025, grain=2, drop='-z', tint='#e8c8b4')
    for i in range(bays):
        x = -w / 2 + (i + 0.5) * step
        for y in (1.95, 2.95):
            curve = [(x + a, 0, y + b) for a, b in arch(step / 2 - 0.06, 0.72, 3)]
            room.sweep(curve, np.full((len(curve), 2), (0.035, 0.05)), 'timber', 4, (0, 1, 0), tint='#e8c8b4', ld=0.4)
        board(room, x, -d * 0.27, 0.52, step - 0.3, 0.04, 0.66, tint='#ffe0c8', ld=0.5)


@thing
def knight(room, w, d, h):
    """Empty armour on a plinth. Its visor is dark."""
    steel = '#a4aac4'
    room.box((0, 0, 0.14), (w, d, 0.28), 'plain', 0.04, tint='#8d86a3', drop='-z')
    for a in (-1, 1):
        room.sweep([(a * 0.13, 0, 0.28), (a * 0.12, 0.02, 0.62), (a * 0.1, 0, 1.0)], np.array([0.075, 0.065, 0.1]), 'plain', 6, (0, 1, 0), tint=steel, ld=0.6)
        room.box((a * 0.14, -0.09, 0.32), (0.13, 0.3, 0.09), 'plain', 0.03, tint=steel, ld=0.4, drop='-z')
        room.sweep([(a * 0.24, 0, 1.44), (a * 0.34, -0.02, 1.16), (a * 0.2, -0.17, 1.0)], np.array([0.1, 0.07, 0.06]), 'plain', 5, (0, 1, 0), tint=steel, ld=0.5)
    room.lathe((0, 0, 0), [(0.2, 0.92), (0.15, 1.08), (0.22, 1.3), (0.2, 1.46), (0.07, 1.54)], 'plain', 8, lambda an, t, r, z: (r * np.cos(an), 0.75 * r * np.sin(an), z + 0 * an), tint=steel, ld=0.7)
    room.lathe((0, -0.01, 1.52), [(0.1, 0), (0.12, 0.1), (0.11, 0.2), (0.03, 0.29)], 'plain', 7, tint=steel, ld=0.7)
    board(room, 0, -0.12, 1.65, 0.15, 0.02, 0.03, 'plain', tint='#180c14', ld=0.3)
    room.sweep([(0, -0.2, 0.28), (0, -0.2, 1.95)], np.full((2, 2), 0.018), 'timber', 4, (0, 1, 0), ld=0.3)
    room.grid([[(-0.09, -0.2, 1.85), (0, -0.2, 1.7), (0.09, -0.2, 1.85)], [(-0.03, -0.2, 2.0), (0, -0.2, 2.25), (0.03, -0.2, 2.0)]], 'plain', see=(0, -9, 2), tint='#c8cce0', ld=0.5)
    room.sweep([(0, 0.06, 1.8), (0, 0.2, 1.86), (0, 0.3, 1.6)], np.array([0.02, 0.05, 0.02]), 'plain', 4, (1, 0, 0), tint='#b03040', ld=0.4)


@thing
def chests(room, w, d, h):
    chest(room, -w * 0.22, -0.05, 0, 8)
    chest(room, w * 0.3, 0.1, 0, -14, 0.85, '#e0d0d8')
    pile(room, -w * 0.26, 0.05, 0.64, 3)
    pile(room, w * 0.02, -d * 0.32, 0, 5)
    candles(room, w * 0.3, 0.02, 0.53, 3, 0.1, 16)


@thing
def barrels(room, w, d, h):
    barrel(room, -w * 0.3, 0.1)
    barrel(room, w * 0.04, d * 0.18, size=1.05)
    barrel(room, -w * 0.05, -d * 0.26, lying=30, size=0.85)
    crate(room, w * 0.34, 0, 0, 0.6, 12)
    candles(room, w * 0.34, 0, 0.6, 3, 0.12, 14)


@thing
def trunks(room, w, d, h):
    chest(room, -w * 0.3, 0, 0, 4, 1.1)
    crate(room, w * 0.08, 0.06, 0, 0.7, -6)
    crate(room, w * 0.12, 0.08, 0.7, 0.45, 20)
    barrel(room, w * 0.38, 0.05, size=0.95)
    lantern(room, w * 0.38, 0.05, 0.86, watts=26)


# ---------------------------------------------------------------------- books
def shelves(room, w, d, h, rows, fronts=(-1,), pictures=('books1', 'books2'), tint='#e0c8c0', dark=0.24):
    """Boards with painted rows between them. `fronts`: −1 the front, 1 the back."""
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


@thing
def shelf(room, w, d, h):
    shelves(room, w, d, h, 6, (-1, 1))
    for a in (-1, 1):
        room.card([(a * w / 2 + a * 0.002, -a * -d * 0.4, 0.3), (a * w / 2 + a * 0.002, a * -d * 0.4, 0.3), (a * w / 2 + a * 0.002, -a * -d * 0.4, 1.6), (a * w / 2 + a * 0.002, a * -d * 0.4, 1.6)], 'picture', 'map', (a * 9, 0, 1), ld=0.6)
    pile(room, -w * 0.3, 0, h, 4)
    candles(room, w * 0.25, 0, h + 0.02, 3, 0.1, 14)


@thing
def bookcase(room, w, d, h):
    shelves(room, w, d, h, round(h / 0.46))
    pile(room, w * 0.2, 0, h, 3)


@thing
def reading(room, w, d, h):
    """A desk with a sloping top, books and a green lamp."""
    table(room, w, d, 0.8)
    pile(room, -w * 0.36, 0.1, 0.82, 5)
    pile(room, w * 0.36, 0.2, 0.82, 3)
    rest = room.box((0, -0.05, 0.94), (0.62, 0.42, 0.04), 'plain', 0, tint='#e8d8b8', tilt=24)
    rest.ld = 1
    lamp(room, w * 0.2, 0.22, 0.82, '#4fae7a')


def table(room, w, d, h, tint='#f0dcd0', leg=0.09):
    room.box((0, 0, h), (w, d, 0.07), 'wood', 0.02, grain=0, tint=tint, ld=1)
    board(room, 0, 0, h - 0.1, w - 0.16, d - 0.14, 0.12, 'timber', grain=0, tint='#d8b8a8', drop='+z')
    for a in (-1, 1):
        for b in (-1, 1):
            room.lathe((a * (w / 2 - 0.12), b * (d / 2 - 0.11), 0), [(leg * 0.6, 0), (leg * 0.45, 0.12), (leg, h * 0.6), (leg * 0.6, h * 0.66), (leg * 0.8, h - 0.05)], 'timber', 5, cap1=False, ld=0.4, tint='#e0c0ac')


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


# ---------------------------------------------------------------------- chapel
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
        room.sweep([(a * w * 0.46, d * 0.3, 1.12), (a * w * 0.46, -d * 0.36, 0.5), (a * w * 0.46, -d * 0.4, 0)], np.full(3, 0.025), 'plain', 4, (1, 0, 0), tint=IRON, ld=0.3)
        room.sweep([(a * w * 0.46, d * 0.34, 1.1), (a * w * 0.46, d * 0.4, 0)], np.full(2, 0.025), 'plain', 4, (1, 0, 0), tint=IRON, ld=0.3)


def cloaked(room, x, y, z, tall, tint='#a8a2bc', pray=True):
    """A stone figure in a hooded cloak."""
    k = tall / 1.7
    fold = lambda an, t, r, h: (r * (1 + 0.07 * np.sin(an * 7) * (1 - t)) * np.cos(an), 0.8 * r * (1 + 0.07 * np.sin(an * 7) * (1 - t)) * np.sin(an), h + 0 * an)
    profile = [(0.34, 0), (0.3, 0.5), (0.24, 1.0), (0.28, 1.28), (0.13, 1.42), (0.16, 1.55), (0.13, 1.66), (0.02, 1.74)]
    room.lathe((x, y, z), [(a * k, b * k) for a, b in profile], 'plain', 12, fold, tint=tint, grad=shaded(z, z + tall, 0.6), angle=80)
    room.lathe((x, y - 0.1 * k, z + 1.53 * k), [(0.001, -0.09 * k), (0.075 * k, 0), (0.001, 0.09 * k)], 'plain', 6, tint='#1a1220', ld=0.3, cap1=False)
    if pray:
        room.box((x, y - 0.25 * k, z + 1.12 * k), (0.1 * k, 0.1 * k, 0.24 * k), 'plain', 0.03, tint='#c0bad0', tilt=-18, ld=0.5)


@thing
def saint(room, w, d, h):
    room.box((0, 0, 0.35), (w * 0.8, d * 0.8, 0.7), 'plain', 0.05, tint='#9088a4', drop='-z')
    room.box((0, 0, 0.74), (w * 0.92, d * 0.92, 0.1), 'plain', 0.03, tint='#a79db8')
    cloaked(room, 0, 0, 0.79, h - 0.8)
    candles(room, -w * 0.2, -d * 0.34, 0.79, 3, 0.08, 12)


# ---------------------------------------------------------------------- cellar and kitchen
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
        room.lathe((x, -d / 2 - 0.09, 2.1 - 0.14 * (k % 2)), [(0.001, 0), (0.12 - 0.012 * k, 0.02), (0.13 - 0.012 * k, 0.06)], 'plain', 8, M=R('X', 90), tint='#d08048', ld=0.5, cap1=False)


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
            room.sweep([(x, -d * 0.45 - rng.uniform(0, 0.05), 0.12 + r * 0.235), (x, d * 0.45, 0.12 + r * 0.235)], np.full(2, rad), 'timber', 6, cap0=True, tint='#c8a88c', ld=0.4)


# ---------------------------------------------------------------------- crypt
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


def skull(room, x, y, z, turn=0, size=1.0):
    with room.at(x, y, z, turn, size):
        room.lathe((0, 0, 0), [(0.05, 0), (0.06, 0.05), (0.095, 0.11), (0.085, 0.18), (0.02, 0.22)], 'plain', 7, tint=BONE, ld=0.5)
        for a in (-1, 1):
            board(room, a * 0.035, -0.083, 0.105, 0.036, 0.02, 0.036, 'plain', tint='#1a1018', ld=0.2)


@thing
def sarcophagus(room, w, d, h):
    room.box((0, 0, 0.1), (w, d, 0.2), 'plain', 0.03, tint='#8880a0', drop='-z')
    room.box((0, 0, 0.55), (w * 0.9, d * 0.84, 0.72), 'plain', 0.04, tint='#9a92ae', drop='-z')
    room.box((0.08, -0.06, 0.98), (w * 0.98, d * 0.98, 0.14), 'plain', 0.04, rot=5, tint='#b0a8c2')
    for k in range(3):
        room.lathe((-w * 0.28 + k * w * 0.28, -d * 0.42, 0.55), [(0.16, 0), (0.13, 0.03), (0.02, 0.04)], 'plain', 8, M=R('X', 90), tint='#c0b8d0', ld=0.4)
    candles(room, w * 0.3, 0, 1.05, 4, 0.12, 14)
    skull(room, -w * 0.2, -0.05, 1.05, 12)


# ---------------------------------------------------------------------- upstairs
@thing
def organ(room, w, d, h):
    """Pipes on both sides of a case."""
    room.box((0, 0, 0.55), (w, d, 1.1), 'wood', 0.03, grain=2, drop='-z')
    room.box((0, 0, 1.14), (w + 0.1, d + 0.12, 0.1), 'timber', 0.03, grain=0, tint='#f0ccb0')
    room.box((0, 0, 2.2), (w * 0.96, d * 0.3, 2.1), 'wood', 0, grain=2, drop='-z', tint='#a08890')
    count = 11
    for s in (-1, 1):
        for k in range(count):
            q = abs(k - (count - 1) / 2) / (count / 2)
            tall = h - 1.2 - 0.2 + 0.5 * (1 - q) if k % 4 else h - 1.2 + 0.45
            x = -w / 2 + (k + 0.5) * w / count
            room.lathe((x, s * d * 0.32, 1.19), [(0.03, 0), (0.14 - 0.03 * q, 0.22), (0.14 - 0.03 * q, tall)], 'plain', 6, tint='#d0a050', ld=0.5, cap1=False, grad=shaded(1.1, h, 0.7))
    for a in (-1, 1):
        room.box((a * w / 2, 0, h / 2 + 0.2), (0.16, d, h + 0.4), 'timber', 0.03, grain=2, drop='-z', tint='#f0ccb0')
        room.lathe((a * w / 2, 0, h + 0.4), [(0.1, 0), (0.12, 0.1), (0.03, 0.3)], 'plain', 6, tint=GOLD, ld=0.3)
    candles(room, 0, -d * 0.4, 1.19, 2, 0.06, 12)


@thing
def bench(room, w, d, h):
    cushion(room, (0, 0, 0.48), (w, d * 0.9, 0.14), CLOTH)
    board(room, 0, 0, 0.32, w, d * 0.8, 0.16, 'timber', grain=0)
    for a in (-0.5, 0.5):
        room.box((a * (w - 0.14), 0, 0.34), (0.14, d, 0.68), 'timber', 0.03, grain=2, drop='-z', tint='#f0d0b8')


@thing
def desk(room, w, d, h):
    for a in (-1, 1):
        room.box((a * w * 0.33, 0, 0.38), (w * 0.3, d * 0.62, 0.76), 'wood', 0.02, grain=2, drop='-z')
        for z in (0.2, 0.45, 0.66):
            board(room, a * w * 0.33, -d * 0.31 - 0.01, z, w * 0.25, 0.03, 0.19, grain=0, tint='#ffe0c8', ld=0.5)
    room.box((0, 0, 0.8), (w, d * 0.72, 0.08), 'timber', 0.025, grain=0, tint='#f0ccb0', ld=1)
    room.card([(-0.5, -0.35, 0.85), (0.4, -0.35, 0.85), (-0.5, 0.25, 0.85), (0.4, 0.25, 0.85)], 'picture', 'map', (0, 0, 9), ld=1)
    pile(room, -w * 0.38, 0.2, 0.84, 5)
    pile(room, w * 0.4, -0.2, 0.84, 2)
    lamp(room, w * 0.3, 0.2, 0.84, '#4fae9a', 30)
    skull(room, w * 0.12, 0.28, 0.84, 20)
    chair(room, 0.1, d * 0.5 - 0.1, 186, '#3f7a6a')


@thing
def fireplace(room, w, d, h):
    for a in (-1, 1):
        room.box((a * (w / 2 - 0.25), 0, 0.7), (0.5, d, 1.4), 'plain', 0.04, drop='-z', tint='#9a92ae')
    room.box((0, -0.05, 1.55), (w + 0.2, d + 0.2, 0.22), 'plain', 0.05, tint='#b7adc6')
    rows = [[(-w * k, -d / 2 + j, z), (w * k, -d / 2 + j, z)] for k, j, z in ((0.46, 0.02, 1.66), (0.3, 0.3, h - 1), (0.28, 0.32, h))]
    room.grid(rows, 'wall', see=(0, -9, 3), tint='#b0a8c0')
    for a in (-1, 1):
        room.grid([[(a * w * k, -d / 2 + j, z), (a * w * k, d / 2, z)] for k, j, z in ((0.46, 0.02, 1.66), (0.3, 0.3, h - 1), (0.28, 0.32, h))], 'wall', see=(a * 9, 0, 3), tint='#b0a8c0')
    board(room, 0, d * 0.3, 0.7, w - 1, 0.02, 1.5, 'plain', tint='#1a1018', ld=0.3, drop='+y')
    a = w / 2 - 0.55
    room.card([(-a, d * 0.1, 0.05), (a, d * 0.1, 0.05), (-a, d * 0.1, 1.2), (a, d * 0.1, 1.2)], 'light', 'embers', (0, -9, 0.5), ld=0.1)
    room.glows.append(((0, -d / 2 - 0.25, 0.6), 130, (1, 0.45, 0.14)))
    for x in (-0.4, 0.42):
        candles(room, x * w, -0.1, 1.66, 3, 0.09, 10)
    room.lathe((0, -0.08, 1.66), [(0.1, 0), (0.14, 0.14), (0.06, 0.26), (0.09, 0.34)], 'plain', 7, tint='#3f8f8a', ld=0.5)


@thing
def globe(room, w, d, h):
    room.lathe((-w * 0.2, 0, 0), [(0.28, 0), (0.06, 0.1), (0.05, 0.5), (0.1, 0.55)], 'timber', 7, ld=0.5)
    t = np.linspace(-pi / 2, pi / 2, 8)
    room.lathe((-w * 0.2, 0, 0.98), [(max(0.001, 0.42 * math.cos(a)), 0.42 * math.sin(a)) for a in t], 'plain', 12, tint='#5a9aa0', ld=0.8, angle=180, cap1=False)
    ring = [(-w * 0.2 + 0.47 * math.cos(a), 0.12 * math.cos(a), 0.98 + 0.47 * math.sin(a)) for a in np.linspace(0, 2 * pi, 13)]
    room.sweep(ring, np.full((13, 2), 0.022), 'plain', 4, (0, 1, 0), tint=BRASS, ld=0.4)
    for k in range(3):  # a telescope beside it
        a = k * 2.1 + 0.3
        room.sweep([(w * 0.28, -0.2, 1.15), (w * 0.28 + 0.3 * math.cos(a), -0.2 + 0.3 * math.sin(a), 0)], np.full(2, 0.02), 'timber', 4, (1, 0, 0), ld=0.3)
    room.sweep([(w * 0.28, -0.55, 1.0), (w * 0.28, -0.1, 1.28), (w * 0.28, 0.35, 1.56)], np.array([0.04, 0.06, 0.075]), 'plain', 7, (1, 0, 0), tint=GOLD, ld=0.6, cap0=True, cap1=True)


@thing
def sofa(room, w, d, h, tint=None):
    tint = tint or room.cloth
    board(room, 0, 0, 0.16, w - 0.1, d - 0.1, 0.2, 'timber', grain=0)
    cushion(room, (0, -0.08, 0.4), (w - 0.3, d * 0.8, 0.28), tint, 0.3)
    cushion(room, (0, d * 0.36, 0.74), (w - 0.1, d * 0.26, 0.78), tint, 0.3)
    for a in (-1, 1):
        cushion(room, (a * (w / 2 - 0.12), 0, 0.5), (0.24, d * 0.9, 0.5), tint, 0.4)
    room.box((w * 0.22, 0.06, 0.68), (0.42, 0.14, 0.36), 'plain', 0.05, tilt=-20, tint='#e0b050')


@thing
def bed(room, w, d, h):
    """A four-poster with its curtains drawn back. Free-standing, its head at the far end."""
    board(room, 0, 0, 0.3, w * 0.94, d * 0.94, 0.34, 'timber', grain=0, drop='-z')
    cushion(room, (0, 0, 0.6), (w * 0.92, d * 0.92, 0.32), '#e8dce8')
    cushion(room, (w * 0.1, 0, 0.68), (w * 0.7, d * 0.97, 0.26), '#b8384c')
    for b in (-1, 1):
        room.box((-w * 0.36, b * d * 0.22, 0.84), (0.4, d * 0.36, 0.2), 'plain', 0.07, tint='#fff4f4')
    room.box((-w / 2 + 0.05, 0, 0.95), (0.1, d * 0.96, 1.5), 'wood', 0.03, grain=2, drop='-z')
    for a in (-1, 1):
        for b in (-1, 1):
            x, y = a * (w / 2 - 0.07), b * (d / 2 - 0.07)
            room.lathe((x, y, 0), [(0.08, 0), (0.08, 0.7), (0.05, 0.85), (0.07, 1.5), (0.045, 1.6), (0.055, h)], 'timber', 6, ld=0.4, tint='#f0ccb0')
            wave = lambda an, t, r, z: ((r * (1 + 0.25 * np.sin(an * 4)) * np.cos(an)), r * (1 + 0.25 * np.sin(an * 4)) * np.sin(an), z + 0 * an)
            room.lathe((x, y, 0), [(0.17, 0.35), (0.13, 1.2), (0.1, 1.3), (0.2, h - 0.15)], 'plain', 9, wave, tint='#a83048', ld=0.5, cap1=False, angle=80)
    room.box((0, 0, h + 0.02), (w + 0.1, d + 0.1, 0.14), 'timber', 0.04, grain=0, tint='#f0ccb0')
    for x0, y0, x1, y1 in ((-w / 2, -d / 2, w / 2, -d / 2), (w / 2, -d / 2, w / 2, d / 2), (w / 2, d / 2, -w / 2, d / 2), (-w / 2, d / 2, -w / 2, -d / 2)):
        n = 9
        top = [(lerp(x0, x1, i / 8), lerp(y0, y1, i / 8), h - 0.04) for i in range(n)]
        low = [(x, y, h - 0.26 - 0.12 * abs(math.sin(i * pi / 2.66))) for i, (x, y, _) in enumerate(top)]
        for s in (-1, 1):
            room.grid([low, top], 'plain', see=((x0 + x1) * 9 * s, (y0 + y1) * 9 * s, h) if s > 0 else (0, 0, h), tint='#c84058', ld=0.3)


@thing
def vanity(room, w, d, h):
    table(room, w, d, 0.78, '#f0e0e0')
    shape = [(a, b) for a, b in arch(0.42, 0.5, 4)]
    ring = [(a, d * 0.3, 1.5 + b) for a, b in shape] + [(-0.42, d * 0.3, 0.95), (0.42, d * 0.3, 0.95), (0.42, d * 0.3, 1.5)]
    room.sweep(ring, np.full((len(ring), 2), 0.04), 'plain', 4, (0, 1, 0), tint=GOLD, ld=0.5)
    room.grid([[(a, d * 0.3, 0.95) for a, _ in shape], [(a, d * 0.3, 1.5 + b) for a, b in shape]], 'plain', see=(0, -9, 1), tint='#8fb0d8', ld=0.8)
    for x in (-0.42, 0.42):
        candles(room, x * w, 0, 0.82, 3, 0.08, 12)
    for k, tint in enumerate(('#c84868', '#58a8a0', '#8060b0')):
        room.lathe((-w * 0.2 + 0.16 * k, -0.1, 0.82), [(0.05, 0), (0.055, 0.08), (0.02, 0.12), (0.03, 0.17)], 'plain', 6, tint=tint, ld=0.3)
    cushion(room, (0.1, -d * 0.5 - 0.1, 0.42), (0.5, 0.4, 0.14), '#c84868')
    board(room, 0.1, -d * 0.5 - 0.1, 0.2, 0.4, 0.3, 0.34, 'timber')


@thing
def dollhouse(room, w, d, h):
    table(room, w * 0.94, d * 0.7, 0.42, leg=0.06)
    room.box((0, 0, 0.86), (w * 0.72, d * 0.42, 0.78), 'plain', 0.02, tint='#e0a8b0', drop='-z+z')
    for s in (-1, 1):
        room.grid([[(-w * 0.4, s * d * 0.27, 1.2), (w * 0.4, s * d * 0.27, 1.2)], [(-w * 0.4, 0, 1.62), (w * 0.4, 0, 1.62)]], 'plain', see=(0, s * 9, 9), tint='#5a4a86')
        room.grid([[(s * w * 0.36, -d * 0.21, 1.25), (s * w * 0.36, d * 0.21, 1.25)], [(s * w * 0.36, -0.001, 1.6), (s * w * 0.36, 0.001, 1.6)]], 'plain', see=(s * 9, 0, 1.3), tint='#e0a8b0')
    for k in range(6):
        x, z = -w * 0.22 + (k % 3) * w * 0.22, 0.66 + (k // 3) * 0.36
        board(room, x, -d * 0.215, z, 0.16, 0.02, 0.2, 'plain', tint='#ffd890' if k != 4 else '#201428', ld=0.4, grad=lambda V: 1.4 + 0 * V[:, 2])
    doll(room, -w * 0.38, -d * 0.3, 0.46, '#5a8ac0')
    candles(room, w * 0.4, -d * 0.2, 0.46, 3, 0.07, 16)


def doll(room, x, y, z, tint, size=1.0):
    with room.at(x, y, z, room.rng.uniform(-25, 25), size):
        room.lathe((0, 0, 0), [(0.12, 0), (0.06, 0.18), (0.045, 0.24)], 'plain', 7, tint=tint, ld=0.4)
        room.lathe((0, 0, 0.22), [(0.04, 0), (0.085, 0.07), (0.07, 0.15), (0.01, 0.19)], 'plain', 7, tint='#e8d0c0', ld=0.4)
        for a in (-1, 1):
            board(room, a * 0.03, -0.078, 0.3, 0.022, 0.01, 0.03, 'plain', tint='#1a1018', ld=0.2)


@thing
def trophies(room, w, d, h):
    """A table of spoils: antlers, helmets, a globe of glass."""
    table(room, w, d * 0.8, 0.8)
    for k, x in enumerate((-0.32, 0.02)):
        room.lathe((x * w, 0.1, 0.84), [(0.14, 0), (0.16, 0.14), (0.13, 0.26), (0.02, 0.36)], 'plain', 8, tint=('#a4aac4', '#c89a50')[k], ld=0.5)
    for s in (-1, 1):
        room.sweep([(w * 0.3, 0.1, 0.84), (w * 0.3 + s * 0.18, 0.1, 1.1), (w * 0.3 + s * 0.3, 0.1, 1.5)], np.array([0.04, 0.035, 0.012]), 'plain', 5, (0, 1, 0), tint=BONE, ld=0.4)
        room.sweep([(w * 0.3 + s * 0.16, 0.1, 1.06), (w * 0.3 + s * 0.36, 0.05, 1.24)], np.array([0.025, 0.008]), 'plain', 4, (0, 1, 0), tint=BONE, ld=0.3)
    candles(room, -w * 0.13, -0.2, 0.84, 4, 0.1, 24)


@thing
def toys(room, w, d, h):
    """A rocking horse, blocks and dolls that look at the door."""
    with room.at(-w * 0.22, 0, 0, 12):
        for a in (-0.18, 0.18):
            room.sweep([(x, a, 0.03 + 0.3 * (x / 0.8) ** 2) for x in (-0.75, -0.4, 0, 0.4, 0.75)], np.full((5, 2), (0.03, 0.04)), 'timber', 4, (0, 1, 0), ld=0.4)
            for x in (-0.3, 0.3):
                board(room, x, a * 0.9, 0.35, 0.07, 0.07, 0.56, 'plain', tint='#e8dccc', ld=0.4)
        room.sweep([(-0.42, 0, 0.72), (0, 0, 0.7), (0.34, 0, 0.76)], np.array([0.15, 0.17, 0.16]), 'plain', 8, tint='#e8dccc', cap0=True, cap1=True)
        room.sweep([(0.28, 0, 0.78), (0.46, 0, 1.08), (0.5, 0, 1.18), (0.72, 0, 1.06)], np.array([0.13, 0.09, 0.1, 0.06]), 'plain', 7, (0, 1, 0), tint='#e8dccc', cap1=True)
        room.sweep([(0.24, 0, 0.95), (0.36, 0, 1.2), (0.5, 0, 1.3)], np.array([0.03, 0.07, 0.03]), 'plain', 5, (0, 1, 0), tint='#8a3040', ld=0.4)
        cushion(room, (-0.02, 0, 0.88), (0.34, 0.34, 0.08), '#b03040')
    for k in range(4):
        x, z = w * (0.14 + 0.09 * (k % 3)), 0.24 * (k // 3)
        room.box((x, -0.2 + 0.05 * k, 0.12 + z), (0.23, 0.23, 0.23), 'plain', 0.02, rot=k * 23, tint=('#c84848', '#58a0a8', '#d8a848', '#7a62b0')[k], ld=0.5)
    doll(room, w * 0.36, 0.1, 0, '#c05070', 1.5)
    doll(room, w * 0.26, 0.2, 0, '#508a70', 1.2)
    lantern(room, w * 0.43, -0.2, 0.0, watts=24)
