"""Furniture of the great hall."""
from furniture import marble
from furniture.simple import *


@thing
def column(room, w, d, h):
    """A pillar of the nave, which carries the arcade. Its head is well above the hunter's camera, which is at 2.86 m."""
    pillar(room, 0, 0, 3.25, 0.3)
    if room.rng.rand() < 0.5:
        candles(room, -0.42, -0.66, 0, 4, 0.13, 20)
        candles(room, 0.42, 0.68, 0, 3, 0.1, 14)


@thing
def reading_pile(room, w, d, h):
    """Books and a candle on the floor, where somebody was reading."""
    pile(room, -0.2, 0.2, 0, 6, 0.34)
    pile(room, 0.22, 0.26, 0, 3, 0.34)
    candles(room, 0.1, -0.2, 0, 5, 0.2, 16)


@thing
def screen(room, w, d, h):
    """A screen of carved wood with pointed openings."""
    bays = max(2, round(w / 1.1))
    step = w / bays
    room.box((0, 0, 0.5), (w, d * 0.5, 1.0), 'wood', 0.02, grain=0, drop='-z', tint='#d8c4c0')
    room.box((0, 0, 1.04), (w + 0.1, d * 0.75, 0.1), 'timber', 0.03, grain=0, tint='#f0d0b8')
    room.box((0, 0, h - 0.1), (w + 0.16, d * 0.8, 0.2), 'timber', 0.04, grain=0, tint='#f0d0b8')
    for i in range(bays + 1):
        room.box((-w / 2 + i * step, 0, h / 2), (0.14, 0.2, h), 'timber', 0.025, grain=2, drop='-z', tint='#e8c8b4')
    for i in range(bays):
        x = -w / 2 + (i + 0.5) * step
        for y in [y for y in (1.95, 2.95) if y < h - 0.8] or [h - 0.85]:
            curve = [(x + a, 0, y + b) for a, b in arch(step / 2 - 0.06, 0.72, 3)]
            room.sweep(curve, np.full((len(curve), 2), (0.035, 0.05)), 'timber', 4, (0, 1, 0), tint='#e8c8b4', ld=0.4)
        board(room, x, -d * 0.27, 0.52, step - 0.3, 0.04, 0.66, tint='#ffe0c8', ld=0.5)


@thing
def knight(room, w, d, h):
    """An empty suit of armour on a plinth, with both hands on its sword."""
    steel, dark, brass = '#aab0ca', '#6d7290', '#c8964a'
    plate = lambda place, profile, sides=8, flat=0.8, **kw: room.lathe(
        place, profile, 'plain', sides, lambda an, t, r, z: (r * np.cos(an), flat * r * np.sin(an), z + 0 * an), **{'tint': steel, 'ld': 0.6, 'angle': 60, **kw}
    )
    room.box((0, 0, 0.13), (w, d, 0.26), 'plain', 0.04, tint='#8d86a3', drop='-z')
    for a in (-1, 1):
        x = a * 0.13
        room.sweep([(x, 0.07, 0.3), (x, -0.05, 0.31), (x, -0.2, 0.28)], np.array([0.06, 0.075, 0.025]), 'plain', 5, tint=steel, ld=0.4, cap0=True)  # foot
        plate((x, 0, 0), [(0.058, 0.3), (0.085, 0.48), (0.066, 0.62), (0.072, 0.66)], 6, 1)
        plate((x, -0.02, 0), [(0.07, 0.62), (0.098, 0.68), (0.07, 0.74)], 6, 1, tint=brass, ld=0.3)  # knee
        plate((x, 0, 0), [(0.07, 0.7), (0.105, 0.86), (0.11, 1.0)], 6, 1)
        plate((a * 0.235, 0, 0), [(0.02, 1.30), (0.11, 1.33), (0.125, 1.42), (0.07, 1.52), (0.01, 1.545)], 6, 1)  # shoulder
        room.sweep([(a * 0.25, 0, 1.4), (a * 0.285, -0.03, 1.16)], np.array([0.07, 0.055]), 'plain', 5, (0, 1, 0), tint=dark, ld=0.4)
        room.sweep([(a * 0.285, -0.02, 1.2), (a * 0.2, -0.17, 1.1), (a * 0.05, -0.25, 1.06)], np.array([0.062, 0.06, 0.045]), 'plain', 5, (0, 0, 1), tint=steel, ld=0.5)
        room.lathe((a * 0.025, -0.27, 1.04), [(0.001, -0.05), (0.052, 0), (0.001, 0.055)], 'plain', 6, tint=dark, ld=0.3, cap1=False)  # fist
    plate((0, 0, 0), [(0.235, 0.82), (0.2, 0.96), (0.165, 1.04)], 9, 0.72, tint=dark)  # skirt
    plate((0, 0, 0), [(0.168, 1.03), (0.175, 1.06), (0.168, 1.09)], 9, 0.75, tint=brass, ld=0.3)
    plate((0, 0, 0), [(0.155, 1.05), (0.2, 1.2), (0.225, 1.36), (0.17, 1.48), (0.08, 1.52)], 9, 0.78)
    plate((0, 0, 0), [(0.1, 1.49), (0.115, 1.53), (0.08, 1.57)], 8, 1, tint=brass, ld=0.3)
    plate((0, -0.005, 0), [(0.085, 1.54), (0.112, 1.6), (0.12, 1.7), (0.105, 1.79), (0.06, 1.85), (0.01, 1.87)], 8, 1.08, ld=0.7)  # helmet
    room.sweep([(-0.095, -0.085, 1.695), (0, -0.15, 1.69), (0.095, -0.085, 1.695)], np.full((3, 2), (0.012, 0.016)), 'plain', 4, tint='#0c060c', ld=0.2)
    room.sweep([(0, -0.13, 1.57), (0, -0.165, 1.66), (0, -0.1, 1.8)], np.full((3, 2), (0.012, 0.014)), 'plain', 4, (1, 0, 0), tint=brass, ld=0.2)
    room.sweep([(0, 0.02, 1.85), (0, 0.06, 1.98), (0, 0.17, 1.95), (0, 0.22, 1.76)], np.array([0.02, 0.05, 0.055, 0.015]), 'plain', 6, (1, 0, 0), tint='#a82a3a', ld=0.4)
    room.sweep([(0, -0.27, 1.02), (0, -0.27, 0.28)], np.array([(0.035, 0.009), (0.018, 0.006)]), 'plain', 4, (1, 0, 0), tint='#d0d4e8', ld=0.5)
    room.sweep([(-0.13, -0.27, 1.0), (0.13, -0.27, 1.0)], np.full((2, 2), (0.016, 0.02)), 'plain', 4, tint=brass, ld=0.3)
    room.lathe((0, -0.27, 1.14), [(0.018, -0.1), (0.018, 0), (0.034, 0.025), (0.01, 0.06)], 'plain', 6, tint=brass, ld=0.3, cap1=False)


@thing
def bust(room, w, d, h):
    """A marble bust of a family member, with candles at its foot and one in front of the face."""
    room.box((0, 0, 0.5), (w * 0.7, d * 0.7, 1.0), 'plain', 0, tint='#7c7694', drop='-z+z')
    room.box((0, 0, 0.08), (w, d, 0.16), 'plain', 0.04, tint='#958eaa')
    room.box((0, 0, 1.04), (w * 0.9, d * 0.9, 0.1), 'plain', 0.04, tint='#958eaa')
    top = room.level((-w * 0.4, w * 0.4), (-d * 0.4, d * 0.4), 1.092, 'plain', tint='#a49cba', ld=0.5)
    who = (marble.lord, marble.lady)[sum(part.name == 'bust' for part in room.P) % 2]
    with room.at(0, 0, 1.09):
        marble.carve(room, who, top)
    candles(room, *marble.FLAME[:2], 1.09, 2, 0.05, 5)
    candles(room, w * 0.75, -d * 0.3, 0, 3, 0.1, 14)


@thing
def barricade(room, w, d, h):
    """A barricade: a table on its side, and other furniture."""
    top = room.box((-w * 0.1, -0.12, 0.46), (w * 0.74, 0.09, 0.9), 'wood', 0.02, grain=0, drop='-z', tint='#f0d8c8')
    top.ld = 1
    for a in (-0.42, 0.22):
        for z in (0.16, 0.74):
            room.sweep([(a * w, -0.08, z), (a * w, 0.46, z)], np.array([0.055, 0.04]), 'timber', 6, (0, 0, 1), tint='#d8b8a0', ld=0.4, cap1=True)
    crate(room, w * 0.36, -0.02, 0, 0.62, 14)
    crate(room, w * 0.34, 0.0, 0.62, 0.42, -20)
    barrel(room, -w * 0.34, 0.22, size=0.95)
    pile(room, 0.02 * w, 0.3, 0, 5, 0.34)
    candles(room, w * 0.12, -d * 0.36, 0, 5, 0.17, 18)


@thing
def fallen_chandelier(room, w, d, h):
    """A chandelier that has fallen down with its chain. Some of its candles still burn."""
    lean, r = math.radians(9), 0.78
    rim = lambda t, q=r: (q * math.cos(t), q * math.sin(t), 0.2 + q * math.sin(t) * math.tan(lean))
    ring = [rim(t) for t in np.linspace(0, 2 * pi, 17)]
    room.sweep(ring, np.full((17, 2), (0.045, 0.06)), 'plain', 5, tint='#a87a3a', ld=0.5)
    room.sweep([rim(t, r * 0.45) for t in np.linspace(0, 2 * pi, 13)], np.full((13, 2), (0.035, 0.045)), 'plain', 5, tint='#a87a3a', ld=0.5)
    room.lathe((0, 0, 0.08), [(0.05, 0), (0.13, 0.1), (0.07, 0.26), (0.09, 0.34), (0.03, 0.52)], 'plain', 8, tint=GOLD, ld=0.5)
    for k in range(8):
        t = k * pi / 4
        x, y, z = rim(t)
        room.sweep([(0, 0, 0.3), rim(t, r * 0.5), (x, y, z)], np.full(3, 0.022), 'plain', 4, tint='#8a5f30', ld=0.3)
        if k in (1, 2, 4, 7):
            candle(room, (x, y, z + 0.05), 0.15, 0.03, 16 if k == 2 else 0, 0.3)
        else:
            room.lathe((x, y, z + 0.04), [(0.03, 0), (0.05, 0.03), (0.02, 0.05)], 'plain', 6, tint='#c8b088', ld=0.3)
    links = [(0.02, 0.04, 0.58), (0.25, -0.1, 0.42), (0.5, -0.34, 0.14), (0.74, -0.5, 0.03), (0.62, -0.74, 0.03), (0.32, -0.8, 0.03), (0.12, -0.7, 0.03)]
    room.sweep(spline(links, 18), np.full(18, 0.024) * (1 + 0.4 * (np.arange(18) % 2)), 'plain', 5, tint=IRON, ld=0.4)


@thing
def chests(room, w, d, h):
    chest(room, -w * 0.22, -0.05, 0, 8)
    chest(room, w * 0.3, 0.1, 0, -14, 0.85, '#e0d0d8')
    pile(room, -w * 0.26, 0.05, 0.64, 3)
    pile(room, w * 0.02, -d * 0.32, 0, 5)
    candles(room, w * 0.05, -d * 0.42, 0, 5, 0.2, 18)


@thing
def banquet(room, w, d, h):
    """A table laid for a feast, with a bench next to the wall and chairs that are pushed back."""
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
