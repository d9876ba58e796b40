"""Furniture of the gallery, the bedchamber and the south walks."""
from furniture.simple import *


@thing
def organ(room, w, d, h):
    """An organ with pipes on both sides of its case."""
    room.box((0, 0, 0.55), (w, d, 1.1), 'wood', 0.03, grain=2, drop='-z')
    room.box((0, 0, 1.14), (w + 0.1, d + 0.12, 0.1), 'timber', 0.03, grain=0, tint='#f0ccb0')
    room.box((0, 0, 2.2), (w * 0.96, d * 0.3, 2.1), 'wood', 0, grain=2, drop='-z', tint='#a08890')
    count = 11
    for s in (-1, 1):
        for k in range(count):
            q = abs(k - (count - 1) / 2) / (count / 2)
            tall = h - 1.2 - 0.2 + 0.5 * (1 - q) if k % 4 else h - 1.2 + 0.45
            x = -w / 2 + (k + 0.5) * w / count
            room.lathe(
                (x, s * d * 0.32, 1.19),
                [(0.03, 0), (0.14 - 0.03 * q, 0.22), (0.14 - 0.03 * q, tall)],
                'plain',
                6,
                tint='#d0a050',
                ld=0.5,
                cap1=False,
                grad=shaded(1.1, h, 0.7),
            )
    for a in (-1, 1):
        room.box((a * w / 2, 0, h / 2 + 0.2), (0.16, d + 0.06, h + 0.4), 'timber', 0.03, grain=2, drop='-z', tint='#f0ccb0')
        room.lathe((a * w / 2, 0, h + 0.4), [(0.1, 0), (0.12, 0.1), (0.03, 0.3)], 'plain', 6, tint=GOLD, ld=0.3)
    candles(room, 0, -d * 0.4, 1.19, 2, 0.06, 12)


@thing
def bench(room, w, d, h):
    cushion(room, (0, 0, 0.48), (w, d * 0.9, 0.14), CLOTH)
    board(room, 0, 0, 0.32, w, d * 0.8, 0.16, 'timber', grain=0)
    for a in (-0.5, 0.5):
        room.box((a * (w - 0.14), 0, 0.34), (0.14, d, 0.68), 'timber', 0.03, grain=2, drop='-z', tint='#f0d0b8')


@thing
def fireplace(room, w, d, h):
    for a in (-1, 1):
        room.box((a * (w / 2 - 0.25), 0, 0.7), (0.5, d, 1.4), 'plain', 0.04, drop='-z', tint='#9a92ae')
    room.box((0, -0.05, 1.55), (w + 0.2, d + 0.2, 0.22), 'plain', 0.05, tint='#b7adc6')
    rows = [[(-w * k, -d / 2 + j, z), (w * k, -d / 2 + j, z)] for k, j, z in ((0.46, 0.02, 1.66), (0.3, 0.3, h - 1), (0.28, 0.32, h))]
    room.grid(rows, 'wall', see=(0, -9, 3), tint='#b0a8c0')
    for a in (-1, 1):
        room.grid(
            [[(a * w * k, -d / 2 + j, z), (a * w * k, d / 2, z)] for k, j, z in ((0.46, 0.02, 1.66), (0.3, 0.3, h - 1), (0.28, 0.32, h))],
            'wall',
            see=(a * 9, 0, 3),
            tint='#b0a8c0',
        )
    board(room, 0, d * 0.3, 0.7, w - 1, 0.02, 1.5, 'plain', tint='#1a1018', ld=0.3, drop='+y')
    a = w / 2 - 0.55
    room.card([(-a, d * 0.1, 0.05), (a, d * 0.1, 0.05), (-a, d * 0.1, 1.2), (a, d * 0.1, 1.2)], 'light', 'embers', (0, -9, 0.5), ld=0.1)
    room.glows.append(((0, -d / 2 - 0.35, 0.75), room.hearth, (1, 0.42, 0.12)))
    for x in (-0.4, 0.42):
        candles(room, x * w, -0.1, 1.66, 3, 0.09, 10)
    room.lathe((0, -0.08, 1.66), [(0.1, 0), (0.14, 0.14), (0.06, 0.26), (0.09, 0.34)], 'plain', 7, tint='#3f8f8a', ld=0.5)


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
    """A four-poster bed with open curtains. It stands free, with its head at the far end."""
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
    cushion(room, (0.1, -d * 0.5 + 0.12, 0.42), (0.5, 0.4, 0.14), '#c84868')
    board(room, 0.1, -d * 0.5 + 0.12, 0.2, 0.4, 0.3, 0.34, 'timber')


@thing
def dollhouse(room, w, d, h):
    table(room, w * 0.94, d * 0.7, 0.42, leg=0.06)
    room.box((0, 0, 0.86), (w * 0.72, d * 0.42, 0.78), 'plain', 0.02, tint='#e0a8b0', drop='-z+z')
    for s in (-1, 1):
        room.grid(
            [[(-w * 0.4, s * d * 0.27, 1.2), (w * 0.4, s * d * 0.27, 1.2)], [(-w * 0.4, 0, 1.62), (w * 0.4, 0, 1.62)]],
            'plain',
            see=(0, s * 9, 9),
            tint='#5a4a86',
        )
        room.grid(
            [[(s * w * 0.36, -d * 0.21, 1.25), (s * w * 0.36, d * 0.21, 1.25)], [(s * w * 0.36, -0.001, 1.6), (s * w * 0.36, 0.001, 1.6)]],
            'plain',
            see=(s * 9, 0, 1.3),
            tint='#e0a8b0',
        )
    for k in range(6):
        x, z = -w * 0.22 + (k % 3) * w * 0.22, 0.66 + (k // 3) * 0.36
        board(room, x, -d * 0.215, z, 0.16, 0.02, 0.2, 'plain', tint='#ffd890' if k != 4 else '#201428', ld=0.4, grad=lambda V: 1.4 + 0 * V[:, 2])
    doll(room, -w * 0.38, -d * 0.3, 0.46, '#5a8ac0')
    candles(room, w * 0.4, -d * 0.3, 0.46, 3, 0.07, 9)


def helmet(room, x, y, z, turn, tint, horned=False):
    """A helmet on its neck guard, with a slit for the eyes and air holes. It has a plume, or two horns."""
    long = lambda an, t, r, h: (0.88 * r * np.cos(an), 1.08 * r * np.sin(an), h + 0 * an)
    with room.at(x, y, z, turn, 1.15):
        room.lathe((0, 0, 0), [(0.155, 0), (0.125, 0.04), (0.135, 0.12), (0.14, 0.2), (0.115, 0.28), (0.06, 0.325), (0.005, 0.34)], 'plain', 12, long, tint=tint, ld=0.6)
        room.lathe((0, 0, 0), [(0.141, 0.2), (0.15, 0.215), (0.141, 0.23)], 'plain', 12, long, cap1=False, tint=BRASS, ld=0.3)
        for side in (-1, 1):
            slit = [(side * 0.02, -0.15, 0.17), (side * 0.075, -0.128, 0.172), (side * 0.112, -0.075, 0.176)]
            room.sweep(slit, np.full((3, 2), (0.012, 0.013)), 'plain', 4, tint='#0c060c', ld=0.2)
            for k in (0, 1):
                board(room, side * 0.045, -0.138 + 0.004 * k, 0.1 - 0.032 * k, 0.016, 0.014, 0.016, 'plain', tint='#0c060c', ld=0.2)
            if horned:
                horn = [(side * 0.11, 0, 0.24), (side * 0.21, -0.01, 0.27), (side * 0.25, -0.02, 0.4)]
                room.sweep(horn, np.array([0.036, 0.028, 0.005]), 'plain', 6, (0, 1, 0), tint=BONE, ld=0.3)
        room.sweep([(0, -0.152, 0.03), (0, -0.158, 0.18), (0, -0.12, 0.29), (0, 0, 0.35)], np.full((4, 2), (0.011, 0.012)), 'plain', 4, (1, 0, 0), tint=BRASS, ld=0.3)
        if not horned:
            room.sweep([(0, 0, 0.33), (0, 0.05, 0.46), (0, 0.17, 0.44), (0, 0.24, 0.24)], np.array([0.02, 0.055, 0.06, 0.015]), 'plain', 7, (1, 0, 0), tint='#b02c3c', ld=0.4)


@thing
def trophies(room, w, d, h):
    """A table with trophies: antlers, and the helmets of two guests."""
    table(room, w, d * 0.8, 0.8)
    helmet(room, -0.32 * w, 0.05, 0.84, 14, '#a4aac4')
    helmet(room, 0.04 * w, 0.05, 0.84, -12, '#c89a50', horned=True)
    for s in (-1, 1):
        room.sweep(
            [(w * 0.3, 0.1, 0.84), (w * 0.3 + s * 0.18, 0.1, 1.1), (w * 0.3 + s * 0.3, 0.1, 1.5)],
            np.array([0.04, 0.035, 0.012]),
            'plain',
            5,
            (0, 1, 0),
            tint=BONE,
            ld=0.4,
        )
        room.sweep([(w * 0.3 + s * 0.16, 0.1, 1.06), (w * 0.3 + s * 0.36, 0.05, 1.24)], np.array([0.025, 0.008]), 'plain', 4, (0, 1, 0), tint=BONE, ld=0.3)
    candles(room, -w * 0.13, -0.2, 0.84, 4, 0.1, 24)


@thing
def toys(room, w, d, h):
    """A rocking horse, building blocks, and dolls that face the door."""
    with room.at(-w * 0.22, 0, 0, 12):
        for a in (-0.18, 0.18):
            room.sweep(
                [(x, a, 0.03 + 0.3 * (x / 0.8) ** 2) for x in (-0.75, -0.4, 0, 0.4, 0.75)], np.full((5, 2), (0.03, 0.04)), 'timber', 4, (0, 1, 0), ld=0.4
            )
            for x in (-0.3, 0.3):
                board(room, x, a * 0.9, 0.35, 0.07, 0.07, 0.56, 'plain', tint='#e8dccc', ld=0.4)
        room.sweep([(-0.42, 0, 0.72), (0, 0, 0.7), (0.34, 0, 0.76)], np.array([0.15, 0.17, 0.16]), 'plain', 8, tint='#e8dccc', cap0=True, cap1=True)
        room.sweep(
            [(0.28, 0, 0.78), (0.46, 0, 1.08), (0.5, 0, 1.18), (0.72, 0, 1.06)],
            np.array([0.13, 0.09, 0.1, 0.06]),
            'plain',
            7,
            (0, 1, 0),
            tint='#e8dccc',
            cap1=True,
        )
        room.sweep([(0.24, 0, 0.95), (0.36, 0, 1.2), (0.5, 0, 1.3)], np.array([0.03, 0.07, 0.03]), 'plain', 5, (0, 1, 0), tint='#8a3040', ld=0.4)
        cushion(room, (-0.02, 0, 0.88), (0.34, 0.34, 0.08), '#b03040')
    for k in range(4):
        x, z = w * (0.14 + 0.09 * (k % 3)), 0.24 * (k // 3)
        room.box((x, -0.2 + 0.05 * k, 0.12 + z), (0.23, 0.23, 0.23), 'plain', 0.02, rot=k * 23, tint=('#c84848', '#58a0a8', '#d8a848', '#7a62b0')[k], ld=0.5)
    doll(room, w * 0.36, 0.1, 0, '#c05070', 1.5)
    doll(room, w * 0.26, 0.2, 0, '#508a70', 1.2)
    lantern(room, w * 0.43, -0.2, 0.0, watts=24)


@thing
def tea_party(room, w, d, h):
    """Three dolls around a low table, with new candles."""
    room.lathe((0, 0, 0), [(0.2, 0), (0.05, 0.05), (0.05, 0.3), (0.12, 0.34)], 'timber', 6, ld=0.4)
    room.lathe((0, 0, 0.34), [(0.42, 0), (0.42, 0.04)], 'plain', 12, tint='#e8d8dc', ld=0.8)
    room.lathe((0.1, 0.12, 0.38), [(0.06, 0), (0.1, 0.06), (0.05, 0.13), (0.02, 0.16)], 'plain', 7, tint='#58a0a8', ld=0.4)
    candles(room, -0.08, 0, 0.38, 3, 0.07, 30)
    for turn, tint in ((20, '#c05070'), (140, '#508a70'), (260, '#7a62b0')):
        a = math.radians(turn)
        doll(room, 0.6 * math.cos(a), 0.6 * math.sin(a), 0, tint, 1.5)
        room.lathe((0.3 * math.cos(a), 0.3 * math.sin(a), 0.38), [(0.02, 0), (0.045, 0.05)], 'plain', 6, tint='#fff4f4', ld=0.3, cap1=False)
