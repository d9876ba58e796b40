"""What stands in the great hall."""
from furniture.simple import *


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
        room.sweep(
            [(a * 0.24, 0, 1.44), (a * 0.34, -0.02, 1.16), (a * 0.2, -0.17, 1.0)], np.array([0.1, 0.07, 0.06]), 'plain', 5, (0, 1, 0), tint=steel, ld=0.5
        )
    room.lathe(
        (0, 0, 0),
        [(0.2, 0.92), (0.15, 1.08), (0.22, 1.3), (0.2, 1.46), (0.07, 1.54)],
        'plain',
        8,
        lambda an, t, r, z: (r * np.cos(an), 0.75 * r * np.sin(an), z + 0 * an),
        tint=steel,
        ld=0.7,
    )
    room.lathe((0, -0.01, 1.52), [(0.1, 0), (0.12, 0.1), (0.11, 0.2), (0.03, 0.29)], 'plain', 7, tint=steel, ld=0.7)
    board(room, 0, -0.12, 1.65, 0.15, 0.02, 0.03, 'plain', tint='#180c14', ld=0.3)
    room.sweep([(0, -0.2, 0.28), (0, -0.2, 1.95)], np.full((2, 2), 0.018), 'timber', 4, (0, 1, 0), ld=0.3)
    room.grid(
        [[(-0.09, -0.2, 1.85), (0, -0.2, 1.7), (0.09, -0.2, 1.85)], [(-0.03, -0.2, 2.0), (0, -0.2, 2.25), (0.03, -0.2, 2.0)]],
        'plain',
        see=(0, -9, 2),
        tint='#c8cce0',
        ld=0.5,
    )
    room.sweep([(0, 0.06, 1.8), (0, 0.2, 1.86), (0, 0.3, 1.6)], np.array([0.02, 0.05, 0.02]), 'plain', 4, (1, 0, 0), tint='#b03040', ld=0.4)


@thing
def chests(room, w, d, h):
    chest(room, -w * 0.22, -0.05, 0, 8)
    chest(room, w * 0.3, 0.1, 0, -14, 0.85, '#e0d0d8')
    pile(room, -w * 0.26, 0.05, 0.64, 3)
    pile(room, w * 0.02, -d * 0.32, 0, 5)
    candles(room, w * 0.3, 0.02, 0.53, 3, 0.1, 16)


@thing
def banquet(room, w, d, h):
    """A table laid for a feast that nobody came to. A bench on the wall's side, chairs pushed back."""
    room.box((0, -d * 0.1, 0.78), (w, d * 0.55, 0.08), 'wood', 0.02, grain=0, ld=1)
    for a in (-0.42, 0, 0.42):
        room.box((a * w, -d * 0.1, 0.37), (0.1, d * 0.4, 0.74), 'timber', 0.02, grain=2, drop='-z+z')
    room.card(
        [(-w * 0.48, -d * 0.2, 0.825), (w * 0.48, -d * 0.2, 0.825), (-w * 0.48, 0, 0.825), (w * 0.48, 0, 0.825)],
        'picture',
        'tapestry',
        (0, 0, 9),
        tint='#c0a8b8',
    )
    board(room, 0, d * 0.36, 0.44, w * 0.9, 0.34, 0.07, grain=0)
    for a in (-0.4, 0.4):
        board(room, a * w, d * 0.36, 0.2, 0.08, 0.3, 0.4, 'timber', grain=2)
    for k, a in enumerate((-0.36, -0.12, 0.14, 0.38)):
        room.lathe((a * w, -d * 0.28, 0.82), [(0.13, 0.012), (0.16, 0.03), (0.03, 0.015)], 'plain', 8, tint='#c8c0d4', ld=0.4, cap1=False)
        room.lathe(
            (a * w + 0.2, -d * 0.2, 0.82), [(0.045, 0), (0.015, 0.03), (0.015, 0.09), (0.05, 0.13), (0.05, 0.2)], 'plain', 6, tint=GOLD, ld=0.3, cap1=False
        )
    for k, (a, tint) in enumerate(((-0.06, '#a84a3a'), (0.02, '#7a9a4a'), (0.05, '#c89a40'))):
        room.lathe((a * w, -0.02 - 0.07 * (k % 2), 0.82), [(0.05, 0), (0.09, 0.06), (0.06, 0.13), (0.01, 0.15)], 'plain', 6, tint=tint, ld=0.3)
    for a in (-0.27, 0.27):
        candelabrum(room, a * w, -d * 0.06, 0.82, 0.48, 26)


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
