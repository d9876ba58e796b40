"""Landmarks: each place has one of its own, so that players know where they are."""
from glade import *
from land import height
from plan import WAY_OUT
from undergrowth import candle, stone
from villagers import Trunk, arm, bearer, face, hair, lantern


def elder(glade, block):
    """The oldest villager: a tree as large as a church, with lit eyes that are visible above all roofs, and a door as its mouth."""
    x, z = block.middle
    tall, thick = 13.0, 2.15
    trunk = Trunk(x, z, block.y - 0.1, tall, thick, 0, 0.05, 2.0, oval=1.5, flare=0.34)
    trunk.draw(glade, 18, (0, 0.02, 0.05, 0.1, 0.17, 0.26, 0.36, 0.48, 0.6, 0.74, 0.88, 1), tint='#d6dae8', ld=1.0, tile=2.6)
    for s in (-1, 1):
        lit_hole(glade, trunk, 5.2, s * 0.52, 0.62, 0.72, slant=-s * 0.3)
        trunk.ridge(glade, [(s * 0.14, 6.75), (s * 0.5, 6.55), (s * 0.95, 5.6)], 0.30, 8, 6)
        trunk.ridge(glade, [(0, 3.65), (s * 0.30, 3.1), (s * 0.50, 1.9), (s * 0.50, 0.3)], 0.26, 8, 6)
    trunk.patch(glade, 1.75, 1.75, 1.15, 0, 'bark', '#ffffff', 0.12, drop=0.6, rows=7)
    trunk.patch(glade, 1.55, 1.55, 0.92, 0, 'plank', '#a0705a', 0.30, drop=0.6, rows=9)
    for a, y, wide in ((1.5, 3.2, 0.34), (1.9, 6.4, 0.30), (-1.5, 4.0, 0.32), (-1.9, 7.2, 0.28), (2.7, 3.4, 0.36), (-2.6, 5.6, 0.34), (3.1, 7.8, 0.3), (0.05, 8.2, 0.34), (0.9, 8.6, 0.24)):
        lit_hole(glade, trunk, y, a, wide, wide * 1.25)
    for a, y, long in ((0.95, 8.4, 4.6), (-1.0, 9.0, 4.4), (2.2, 9.2, 5), (-2.3, 8.2, 5), (0.1, 10.4, 3.6)):
        way = norm(a3(math.cos(a), math.sin(a) * 1.2, 0))
        hand = arm(glade, trunk.on(y, a, -0.6 * thick), way, long, 0.5, int(y * 10), drop=0.5, ld=0.4)
        if long > 4:
            glade.sweep([hand, hand - a3(0, 0, 1.7)], np.full(2, 0.02), 'plain', 3, (1, 0, 0), tint='#3a3448', ld=0.1)
            lantern(glade, hand[0], hand[1], hand[2] - 2.1, 1.5, 170)
    top = trunk.inner(0.98)
    for i in range(7):
        a = i * 0.9
        out = a3(math.cos(a) * 2.5, math.sin(a) * 3, -0.9) if i else a3(0, 0, 0.85)
        hair(glade, tuple(top + out), 2.3, 3.0, 6, glade.mood.hair[i % 4], i, ld=0.25)
    for i, a in enumerate(np.linspace(0.8, 2 * pi - 0.8, 11)):  # only where nobody walks, and not in front of the door
        root(glade, trunk, a, a3(x, z, block.y), 0.35 * math.sin(i * 2.3))


def root(glade, trunk, a, foot, sway):
    """A root that leaves the trunk at the height of a man, bends to the ground and winds along it."""
    way = a3(3.3 * math.cos(a), 5.2 * math.sin(a), 0)
    bark, aside = trunk.at(0.02, a), norm(a3(-way[1], way[0], 0)) * sway
    out = lambda t, up: a3(*(bark + t * (foot + way - bark))[:2], foot[2] + up) + aside * math.sin(pi * t)
    path = [trunk.inner(0.14) + 0.86 * (trunk.at(0.14, a) - trunk.inner(0.14)), out(0, 0.75), out(0.35, 0.22), out(0.7, 0.08), out(1, -0.12)]
    glade.sweep(spline(path, 8), np.linspace(0.46, 0.09, 8), 'bark', 6, (0, 0, 1), angle=180, ld=0.5, tint='#c8cede')


def lit_hole(glade, trunk, y, a, wide, high, slant=0.0):
    """A lit hole in a trunk, as if somebody lived there."""
    trunk.patch(glade, y, high * 1.35, wide * 1.45, a, 'bark', '#ffffff', 0.20, slant, 0.3, 7)
    pane = trunk.patch(glade, y, high, wide, a, 'plain', '#ffffff', 0.34, slant, 0.3, 7)
    glade.P.remove(pane)
    left, low, w, h = WINDOW
    columns, rows = 4, len(pane.V) // 4
    at = lambda i: (left + INSET + (w - 2 * INSET) * (i % columns) / (columns - 1), low + INSET + (h - 2 * INSET) * (i // columns) / (rows - 1))
    glade.shine(pane.V, pane.F, uv=[[at(i) for i in f] for f in pane.F])
    middle = pane.V.mean(0)
    out = norm((middle - a3(trunk.x, trunk.z, middle[2])) * a3(1, 1, 0))
    glade.halos.append(tuple(middle + out * 0.3))
    glade.lamp(middle + out * 1.1, 133 * wide * high, (1, 0.52, 0.19))


def way_out(glade):
    """The gate: two bent trees that form a ring, with fingers that bar it and a crimson seal in front of them."""
    x, z, y = WAY_OUT
    knots = lambda a: (math.cos(a) * (1 + 0.16 * math.sin(3 * a)), math.sin(a) * (1 + 0.16 * math.sin(3 * a)))
    for s in (-1, 1):
        back = spline([(x - 0.1, z + s * 3.3, y - 0.3), (x, z + s * 3.1, y + 1.2), (x, z + s * 2.9, y + 3), (x, z + s * 1.9, y + 4.9), (x, z + s * 0.2, y + 5.7), (x, z - s * 1.1, y + 5.5)], 12)
        glade.sweep(back, np.linspace(0.85, 0.24, 12), 'bark', 9, (1, 0, 0), angle=180, ld=0.9, tint='#dfe4f2', prof=knots)
        for k in range(3):  # thorns
            b = back[3 + 2 * k]
            thorn = spline([b, b + a3(0.2, s * 0.9, 0.5 + 0.2 * k), b + a3(0.1, s * (1.5 + 0.2 * k), 1.2 + 0.5 * k)], 5)
            glade.sweep(thorn, np.linspace(0.2, 0.02, 5), 'bark', 5, (1, 0, 0), angle=180, ld=0.3, tint='#c8cede')
        trunk = Trunk(x, z + s * 3.05, y - 0.2, 6, 0.78, 0, seed=s, flare=0.9)
        trunk.draw(glade, 9, np.linspace(0, 0.55, 6), tint='#dfe4f2', ld=0.9, grad=None)
        face(glade, trunk, 2.5, 1.45, turn=-s * 0.45, near=True)
    for i in range(9):
        q, bend = -2.1 + 4.2 * i / 8, 0.35 * math.sin(i * 2.3)
        finger = [(x + 0.1, z + q * 1.05, y - 0.2), (x + 0.25, z + q * 0.9 + bend, y + 1.5), (x + 0.15, z + q * 0.75 - bend, y + 3.2), (x, z + q * 0.5, y + 5.2)]
        glade.sweep(spline(finger, 7), np.array([0.20, 0.16, 0.13, 0.12, 0.11, 0.10, 0.07]), 'bark', 5, (1, 0, 0), angle=180, ld=0.6, tint='#aeb4c8')
    glade.seals.append(((x + 0.5, z, y + 2.4), a3(0, 1.25, 0), a3(0, 0, 1.25)))
    glade.lamp((x + 1.5, z, y + 2.3), 46, CRIMSON)
    for i in range(3):
        glade.box((x + 1.1 + i * 0.45, z, y + 0.10 - i * 0.12), (0.5, 4.4 - i * 0.1, 0.3), 'wall', 0.04, tint='#c8d4e0', drop='-z')


def gatekeeper(glade, block):
    """The last lantern bearer, next to the gate."""
    x, z = block.middle
    bearer(glade, x, z, 0.3, 31, block.y, tall=5.4, thick=0.5)


def crypt(glade, block):
    """A white crypt, which stands out between the dark trunks, with a step, corner columns, a door on each side and a steep roof."""
    x, z, y = *block.middle, block.y
    start = len(glade.P)
    glade.box((0, 0, 0.1), (2.5, 2.5, 0.35), 'plain', 0.05, drop='-z', tint='#9aa4b8')
    glade.box((0, 0, 1.25), (2.0, 2.0, 2.1), 'wall', 0.02, drop='-z+z', tint='#eef2fa')
    for a in range(4):
        c, s = (1, 1, -1, -1)[a], (1, -1, -1, 1)[a]
        glade.lathe((c * 1.02, s * 1.02, 0.27), [(0.21, 0), (0.21, 0.12), (0.14, 0.2), (0.13, 1.72), (0.2, 1.85), (0.22, 2.0)], 'plain', 8, cap1=False, tint='#d4dcec', ld=0.5)
        side = len(glade.P)
        arch = [(0.40 * math.cos(t), 1.15 + 0.62 * math.sin(t) * (1.15 - 0.15 * abs(math.cos(t)))) for t in np.linspace(0, pi, 9)]
        glade.grid([[(u, -1.03, 0.28) for u, _ in arch], [(u, -1.03, v) for u, v in arch]], 'plank', see=(0, -99, 1), tint='#5c5a78', ld=0.5)
        rim = [(0.46, -1.04, 0.28), *((u * 1.15, -1.04, v * 1.05) for u, v in arch), (-0.46, -1.04, 0.28)]
        glade.sweep(rim, np.full((len(rim), 2), (0.07, 0.08)), 'plain', 4, (0, -1, 0), tint='#c4cce0', ld=0.4)
        gable = [[(-1.25, -1.28, 2.42), (1.25, -1.28, 2.42)], [(-0.02, -1.2, 3.25), (0.02, -1.2, 3.25)]]
        glade.grid(gable, 'plain', see=(0, -99, 3), tint='#dfe6f4', ld=0.6)
        glade.turned(side, R('Z', 90 * a))
    glade.box((0, 0, 2.34), (2.66, 2.66, 0.2), 'plain', 0.05, tint='#c2cada')
    glade.lathe((0, 0, 2.4), [(1.84, 0), (1.0, 0.75), (0.12, 1.75), (0.12, 1.85)], 'shingle', 4, M=R('Z', 45), tint='#b4c0da', ld=0.6)
    glade.box((0, 0, 4.55), (0.09, 0.09, 0.75), 'plain', 0.01, tint='#d4dcec', ld=0.3)
    glade.box((0, 0, 4.68), (0.42, 0.09, 0.09), 'plain', 0.01, tint='#d4dcec', ld=0.3)
    glade.turned(start, standing(x, z, y))
    for dx, dz in ((1.5, -1.35), (1.62, -1.1), (-1.5, 1.4)):
        candle(glade, x + dx, z + dz, y, 18)


def kiln(glade, block):
    """A charcoal kiln that glows through five holes, with smoke above it."""
    x, z, y = *block.middle, block.y
    glade.lathe((x, z, y - 0.05), [(1.45, 0), (1.38, 0.5), (1.1, 1.15), (0.62, 1.75), (0.3, 1.95), (0.24, 2.15), (0.16, 2.1)], 'ground', 12, tint='#5c4a44', ld=1)
    glade.smoke.append((x, z, y + 2.2))
    embers(glade, x, z, y)
    for i in range(5):
        a = i * 1.26
        way, side = a3(math.cos(a), math.sin(a), 0), a3(-math.sin(a), math.cos(a), 0) * 0.17
        foot = a3(x, z, y + 0.24) + way * 1.44
        arch = [foot - side, foot + side, foot + side * 0.95 + a3(0, 0, 0.26) - way * 0.05, foot + a3(0, 0, 0.42) - way * 0.1, foot - side * 0.95 + a3(0, 0, 0.26) - way * 0.05]
        glade.shine(arch, [(0, 1, 2, 3, 4)], np.array([hexc(c) for c in ('#ffb050', '#ffb050', '#ff7a2c', '#e0481c', '#ff7a2c')]), both=True)
        glade.lamp(a3(x, z, y + 0.7) + way * 2, 120, EMBER)
        for k in range(2):
            stone(glade, *(a3(x, z) + way[:2] * 1.5 + side[:2] * (1.5 if k else -1.5)), 0.16, y=y, tint='#6a5e62', ld=0.2)


def embers(glade, x, z, y):
    """Glowing pieces of charcoal that fell out of the kiln."""
    rng = np.random.RandomState(14)
    for _ in range(34):
        a, far, size = rng.rand() * 2 * pi, 1.55 + rng.rand() ** 2 * 1.8, rng.uniform(0.02, 0.055)
        middle = a3(x + far * math.cos(a), z + far * math.sin(a), y + 0.03)
        rim = [middle + size * a3(math.cos(t), math.sin(t), 0) for t in a + np.arange(3) * 2.1]
        glade.shine(rim, [(0, 1, 2)], ('#ff8a30', '#e0481c', '#a82c10')[rng.randint(3)], both=True)


def boat(glade, block):
    """A stranded boat that leans to one side and contains the last water of the pond."""
    x, z, y = *block.middle, block.y
    start, lit = len(glade.P), len(glade.shining)
    along, across = np.linspace(-1, 1, 11), np.linspace(-1, 1, 7)
    beam = lambda t: 0.62 * (1 - abs(t) ** 2.4) ** 0.7 + 0.03
    hull = np.array([[(1.75 * t, beam(t) * np.sign(w) * abs(w) ** 0.8, 0.56 * abs(w) ** 2.2 + 0.34 * abs(t) ** 3.5 * (0.4 + 0.6 * abs(w))) for w in across] for t in along])
    glade.grid(hull, 'plank', see=(0, 0, 99), tint='#a89a94', ld=0.8, angle=180)
    glade.grid(hull - a3(0, 0, 0.05), 'plank', see=(0, 0, -99), tint='#c0aca2', ld=0.9, angle=180)
    for side in (0, -1):
        glade.sweep(hull[:, side], np.full((11, 2), (0.055, 0.045)), 'plank', 4, (0, 0, 1), tint='#e0c8b8', ld=0.5)
    for t in (0, -1):
        stem = hull[t, 3]
        glade.sweep([stem - a3(0, 0, 0.3), stem + a3(np.sign(stem[0]) * 0.03, 0, 0.34), stem + a3(np.sign(stem[0]) * 0.1, 0, 0.6)], np.array([0.06, 0.06, 0.03]), 'plank', 5, (0, 1, 0), tint='#d0b8a8', ld=0.4)
    for seat in (-0.85, 0.9):
        glade.box((seat, 0, 0.52), (0.24, 1.0, 0.05), 'plank', 0.01, tint='#c8b4a8', ld=0.4)
    rim = [(1.28 * math.cos(a), 0.93 * beam(0.73 * math.cos(a)) * math.sin(a), 0.43) for a in np.arange(18) / 18 * 2 * pi]
    tint = np.vstack([hexc('#b8ffec'), np.tile(hexc('#2fb8a4'), (18, 1))])
    glade.shine([(0, 0, 0.43), *rim], [(0, 1 + i, 1 + (i + 1) % 18) for i in range(18)], tint, both=True)
    M = T(x, z, y + 0.02) @ R('Z', 24) @ R('X', 9) @ S(0.98, 1.35, 1.25)
    for part in glade.P[start:] + glade.shining[lit:]:
        part.xform(M)
    glade.sweep([(x - 1.3, z + 0.9, y + 0.03), (x + 0.5, z + 0.2, y + 0.98)], np.full(2, 0.035), 'plank', 5, (0, 0, 1), tint='#c0a898', ld=0.2)
    glade.lamp((x, z, y + 1.5), 60, TEAL)


def stilt_hut(glade, block):
    """The hunter's lookout on stilts, with a lit window on each side."""
    x, z, y = *block.middle, block.y
    start, lit, halos = len(glade.P), len(glade.shining), len(glade.halos)
    shade = lambda V: 0.6 + 0.4 * sstep(2, 3.4, V[:, 2])
    glade.box((0, 0, 2.9), (2.3, 2.3, 1.9), 'plank', 0.04, tint='#a89ca0', grain=2, grad=shade)
    glade.box((0, 0, 1.98), (2.9, 2.9, 0.14), 'plank', 0.02, tint='#8a7a78', ld=0.5)
    glade.lathe((0, 0, 3.75), [(2.25, -0.1), (1.2, 0.95), (0.1, 2.2)], 'shingle', 4, M=R('Z', 45), tint='#c8d6de', ld=0.7)
    glade.lathe((0, 0, 3.75), [(0.1, 0.05), (2.25, -0.1)], 'plank', 4, M=R('Z', 45), cap1=False, tint='#4a3c40', ld=0.2)
    for sx in (-1, 1):
        for sy in (-1, 1):
            glade.sweep([(sx * 1.2, sy * 1.2, -0.1), (sx * 1.0, sy * 1.0, 2.0)], np.full(2, 0.13), 'bark', 6, (0, 1, 0), ld=0.4)
            glade.box((sx * 1.16, sy * 1.16, 2.9), (0.14, 0.14, 1.9), 'plank', 0.02, tint='#7a665e', ld=0.4)
    for side in range(4):
        brace, pane = len(glade.P), len(glade.shining)
        glade.sweep([(-1.12, -1.1, 0.35), (1.04, -1.02, 1.75)], np.full(2, 0.06), 'bark', 4, (0, 1, 0), ld=0.3)
        glade.pane([(-0.38, -1.19, 2.55), (0.38, -1.19, 2.55), (0.38, -1.19, 3.3), (-0.38, -1.19, 3.3)])
        for bar in ((0, 2.5, 1.0, 0.1), (0, 3.35, 1.0, 0.1), (-0.43, 2.92, 0.1, 0.85), (0.43, 2.92, 0.1, 0.85)):
            glade.box((bar[0], -1.21, bar[1]), (bar[2], 0.1, bar[3]), 'plank', 0.01, tint='#7a5a54', ld=0.4)
        turn = R('Z', 90 * side)
        for part in glade.P[brace:] + glade.shining[pane:]:
            part.xform(turn)
        out = turn[:3, :3] @ a3(0, -1, 0)
        glade.halos[-1] = tuple(a3(0, 0, 2.95) + out * 1.5)
        glade.lamp(a3(x, z, y + 2.8) + out * 2.1, 50, (1, 0.52, 0.19))
    for rung in range(7):  # the ladder
        glade.box((0, -1.6 + rung * 0.04, 0.2 + rung * 0.27), (0.5, 0.05, 0.05), 'plank', 0.01, tint='#b09a90', ld=0.2)
    for s in (-0.27, 0.27):
        glade.sweep([(s, -1.64, -0.05), (s, -1.36, 1.95)], np.full(2, 0.035), 'plank', 4, (1, 0, 0), tint='#a08a80', ld=0.2)
    glade.turned(start, standing(x, z, y))
    for part in glade.shining[lit:]:
        part.xform(standing(x, z, y))
    glade.halos[halos:] = [tuple(a3(*p) + a3(x, z, y)) for p in glade.halos[halos:]]


def altar(glade, block):
    """An altar in a circle of leaning stones with glowing signs."""
    x, z, y = *block.middle, block.y
    glade.box((x, z, y + 0.05), (2.3, 2.3, 0.3), 'plain', 0.05, tint='#8a96a8', drop='-z')
    glade.box((x, z, y + 0.55), (1.8, 1.8, 0.9), 'wall', 0.06, tint='#d8e4ea', drop='-z')
    glade.box((x, z, y + 1.05), (2.15, 2.15, 0.18), 'plain', 0.05, tint='#68788c')
    glade.signs.append(((x, z, y + 1.155), a3(0.95, 0, 0), a3(0, 0.95, 0)))
    glade.lamp((x, z, y + 2.9), 60, TEAL)
    rng = np.random.RandomState(3)
    glade.rings.append((x, z, y + 0.04))
    for i in range(9):
        a = i / 9 * 2 * pi + 0.3
        sx, sz = np.clip(x + 9.2 * math.cos(a), -23.7, -6.3), np.clip(z + 9.4 * math.sin(a), 64.3, 83.7)
        if any(abs(sx - cx) < 2.6 and abs(sz - cz) < 2.6 for cx, cz in ((-24, 68.5), (-17.5, 84))):
            continue  # the ways out stay free
        standing_stone(glade, sx + (0.9 if sx > x else -0.9), sz + (0.9 if sz > z else -0.9), (x, z), rng.uniform(3.4, 4.8), rng.uniform(-6, 6), y)


def standing_stone(glade, x, z, toward, tall, lean, floor):
    start, y = len(glade.P), min(floor, height(x, z)) - 0.3
    rough = lambda a, t, r, up: (r * (1 + 0.12 * np.sin(a * 3 + x)) * np.cos(a), r * 0.62 * np.sin(a), up + 0.1 * np.sin(a + x))
    glade.lathe((0, 0, 0), [(0.80, 0), (0.78, tall * 0.3), (0.66, tall * 0.7), (0.46, tall * 0.93), (0.12, tall)], 'plain', 8, rough, tint='#8c9aaa', ld=0.8)
    turn = math.degrees(math.atan2(toward[1] - z, toward[0] - x)) + 90
    M = standing(x, z, y, turn, lean)
    glade.turned(start, M)
    sign, across, up = (M @ a3(*v) for v in ((0, -0.57, tall * 0.52, 1), (0.42, 0, 0, 0), (0, 0, 0.42, 0)))
    glade.signs.append((sign[:3], across[:3], up[:3]))
    glade.lamp((M @ a3(0, -1.3, tall * 0.52, 1))[:3], 12, TEAL)
