"""Houses that look like faces, with two lit windows below slanted beams and a door as the mouth. Trees have grown through every
second roof.
"""
from glade import *
from land import HOUSES, PADS, height
from villagers import tree

TIMBER, PLASTER = '#8a6a62', '#c2ab92'
FOOT = 0.45  # height of the stone base
ROOF = 2.9


def houses(glades, whose):
    rng = np.random.RandomState(8)
    for i, ((x, z, turn), (_, _, y)) in enumerate(zip(HOUSES, PADS)):
        house(glades[whose(x, z)], x, z, y, turn, rng.uniform(3.9, 4.6), seed=i + 1, sad=1 if i % 3 else -1, grown=i % 2 == 0)


def house(glade, x, z, y, turn, wide, seed, sad, grown, deep=3.4, tall=2.5):
    """A house. It is drawn straight, with its front toward −z, and then bent, because nothing in the village is upright."""
    parts, shining, lights, halos = (len(v) for v in (glade.P, glade.shining, glade.lights, glade.halos))
    walls(glade, wide, deep, tall)
    roof(glade, wide, deep, tall)
    front(glade, wide, deep, tall, sad)
    porch(glade, wide, deep, seed)
    M = standing(x, z, y, turn)
    lean = lambda V: bent(V, seed * 1.7)
    put = lambda p: tuple((M @ np.append(lean(np.array([p], float))[0], 1))[:3])
    for part in glade.P[parts:] + glade.shining[shining:]:
        part.V = lean(part.V)
        part.xform(M)
    glade.lights[lights:] = [(put(p), *rest) for p, *rest in glade.lights[lights:]]
    glade.halos[halos:] = [put(a3(*p) - a3(0, 0.25, 0)) for p in glade.halos[halos:]]
    if grown:
        a = math.radians(turn) + pi / 2
        bx, bz = (x + math.cos(a) * 1.2 + math.cos(a + 1.5) * wide * 0.3, z + math.sin(a) * 1.2 + math.sin(a + 1.5) * wide * 0.3)
        tree(glade, bx, bz, a + pi, 8.2, 0.5, seed, bow=-0.05, cries=False, y=y)


def bent(V, phase):
    V = V.copy()
    t = np.clip((V[:, 2] - 0.5) / 5, 0, 2)
    c, s = np.cos(0.13 * t * math.sin(phase + 1)), np.sin(0.13 * t * math.sin(phase + 1))
    V[:, 0], V[:, 1] = V[:, 0] * c - V[:, 1] * s + 0.32 * t * math.cos(phase), V[:, 0] * s + V[:, 1] * c - 0.22 * t
    return V


def beam(glade, middle, size, tint=TIMBER, **more):
    return glade.box(middle, size, 'plank', 0, tint=tint, **{'ld': 0.6, 'grain': int(np.argmax(size)), **more})


def walls(glade, wide, deep, tall):
    glade.box((0, 0, 0.05), (wide + 0.3, deep + 0.3, 0.9), 'wall', 0.03, drop='-z', tint='#b8c4cc')
    shade = lambda V: 0.55 + 0.45 * sstep(0.5, 1.8, V[:, 2])
    glade.box((0, 0, FOOT + tall / 2), (wide, deep, tall), 'plain', 0.01, drop='-z+z', tint=PLASTER, ld=1.1, grad=shade)
    for sx in (-1, 1):
        for sy in (-1, 1):
            beam(glade, (sx * wide / 2, sy * deep / 2, FOOT + tall / 2), (0.24, 0.24, tall))
        # beams that support a side wall
        beam(glade, (sx * wide / 2, 0, FOOT + tall / 2), (0.12, 0.18, tall))
        beam(glade, (sx * wide / 2, 0, FOOT + tall * 0.55), (0.10, deep, 0.16))
        brace = beam(glade, (0, 0, 0), (0.10, 0.15, tall * 0.62))
        brace.xform(T(sx * wide / 2, -deep * 0.25, FOOT + tall * 0.28) @ R('X', 48))
    for sy in (-1, 1):
        beam(glade, (0, sy * deep / 2, FOOT + tall - 0.05), (wide + 0.2, 0.22, 0.2))
        gable = [[(-wide / 2, sy * deep / 2, FOOT + tall), (wide / 2, sy * deep / 2, FOOT + tall)], [(-0.02, sy * deep / 2, FOOT + tall + ROOF - 0.15), (0.02, sy * deep / 2, FOOT + tall + ROOF - 0.15)]]
        glade.grid(gable, 'plain', see=(0, sy * 99, 3), tint=PLASTER)
        beam(glade, (0, sy * (deep / 2 + 0.02), FOOT + tall + ROOF * 0.42), (0.18, 0.1, ROOF * 0.84))


def roof(glade, wide, deep, tall):
    """The roof, as two sagging sheets with a thickness, and the chimney."""
    along, steps = np.linspace(-deep / 2 - 0.55, deep / 2 + 0.5, 6), 5
    long = math.hypot(wide / 2 + 0.6, ROOF + 0.5)
    for sx in (-1, 1):

        def point(j, i, under):
            t = i / (steps - 1)
            sag = 0.34 * math.sin(pi * j / (len(along) - 1)) * t
            return (sx * (wide / 2 + 0.6) * (1 - t), along[j], FOOT + tall - 0.5 + (ROOF + 0.5) * t**0.8 - sag + 0.3 * (1 - t) ** 3 - under)

        top, below = (np.array([[point(j, i, under) for j in range(len(along))] for i in range(steps)]) for under in (0, 0.16))
        uv = lambda i, j: (along[j] / 1.8, i / (steps - 1) * long / 1.8)
        squares = [[uv(i, j), uv(i, j + 1), uv(i + 1, j + 1), uv(i + 1, j)] for i in range(steps - 1) for j in range(len(along) - 1)]
        glade.grid(top, 'shingle', see=(sx * 50, 0, 60), uv0=squares, angle=180, tint='#c8d6de')
        glade.grid(below, 'plank', see=(sx, 0, -60), ld=0.3, tint='#5a4a54')
        glade.grid([top[0], below[0]], 'plank', see=(sx * 99, 0, 0), ld=0.3, tint='#8a7a84')
        for end, way in ((0, -99), (-1, 99)):
            glade.grid([top[:, end], below[:, end]], 'plank', see=(0, way, 0), ld=0.4, tint='#a08a8a')
    glade.box((wide * 0.28, deep * 0.15, FOOT + tall + ROOF * 0.75), (0.6, 0.6, 2.2), 'wall', 0.03, drop='-z', tint='#b8c4cc')
    glade.box((wide * 0.28, deep * 0.15, FOOT + tall + ROOF * 0.75 + 1.15), (0.78, 0.78, 0.16), 'plain', 0.03, tint='#8c98a6', ld=0.4)


def front(glade, wide, deep, tall, sad):
    face = -deep / 2
    for sx in (-1, 1):
        x, y = sx * wide * 0.28, FOOT + tall * 0.62
        window(glade, x, face, y)
        brow = beam(glade, (0, 0, 0), (1.35, 0.2, 0.17), tint='#6a4c48')
        brow.xform(T(x, face - 0.12, y + 0.55) @ R('Y', -sx * sad * 13))
    arch = [(0.5 * math.cos(t), 1.15 + 0.55 * math.sin(t)) for t in np.linspace(0, pi, 7)]
    glade.grid([[(u, face - 0.05, 0.1) for u, _ in arch], [(u, face - 0.05, v) for u, v in arch]], 'plank', see=(0, -99, 1), tint='#5a2c30', ld=0.9)
    frame = [(0.58, face - 0.07, 0.1), *((u * 1.16, face - 0.07, 1.15 + (v - 1.15) * 1.14) for u, v in arch), (-0.58, face - 0.07, 0.1)]
    glade.sweep(frame, np.full((9, 2), (0.10, 0.09)), 'plain', 5, (0, -1, 0), tint='#8a94a4', ld=0.5)
    glade.box((0, face - 0.4, 0.02), (1.5, 0.8, 0.2), 'wall', 0.03, drop='-z', tint='#c0ccd4')
    glade.lamp((0, face - 1.0, FOOT + tall * 0.55), 46, (1, 0.52, 0.19))


def porch(glade, wide, deep, seed):
    """Things that the family left in front of its door."""
    side, front = 1 if seed % 2 else -1, -deep / 2 - 0.42
    staves = [(0.21, 0), (0.27, 0.16), (0.29, 0.34), (0.27, 0.52), (0.21, 0.68)]
    glade.lathe((side * wide * 0.43, front, 0), staves, 'plank', 9, tint='#b8988a', ld=0.5)
    for up in (0.14, 0.5):
        glade.lathe((side * wide * 0.43, front, up), [(0.285, 0), (0.30, 0.03), (0.285, 0.06)], 'plain', 9, cap1=False, tint='#4a4a5c', ld=0.2)
    ribbed = lambda a, t, r, y: (r * (1 + 0.1 * np.cos(6 * a)) * np.cos(a), r * (1 + 0.1 * np.cos(6 * a)) * np.sin(a), y)
    for k, size in enumerate((1, 0.7, 0.8)[: 1 + seed % 3]):
        place = (-side * wide * (0.42 - 0.11 * k), front + 0.12 * (k % 2), -0.02)
        profile = [(0.1, 0.01), (0.23, 0.08), (0.26, 0.18), (0.17, 0.29), (0.03, 0.27)]
        glade.lathe(place, [(r * size, y * size) for r, y in profile], 'plain', 12, ribbed, tint='#d88434', ld=0.3)
        stalk = [(*place[:2], 0.25 * size), (place[0] + 0.03, place[1], 0.36 * size)]
        glade.sweep(stalk, np.array([0.03, 0.02]), 'plain', 4, (0, 1, 0), tint='#5a7a4c', ld=0.1)


def fence(glade, start, end, rng):
    """A fence along the foot of a bank: three boards and leaning posts."""
    start, end = np.array(start, float), np.array(end, float)
    count = max(2, round(np.hypot(*(end - start)) / 1.1) + 1)
    tops = []
    for t in np.linspace(0, 1, count):
        x, z = start + (end - start) * t
        post = beam(glade, (0, 0, 0.42), (0.1, 0.1, 1.05), tint='#9a8478', ld=0.3)
        post.xform(standing(x, z, height(x, z), rng.uniform(-9, 9), rng.uniform(-7, 7)))
        tops.append(a3(x, z, height(x, z)))
    for a, b in zip(tops, tops[1:]):
        for up in (0.36, 0.68):
            path = [a + a3(0, 0, up + rng.uniform(-0.05, 0.05)), b + a3(0, 0, up + rng.uniform(-0.05, 0.05))]
            glade.sweep(path, np.full((2, 2), (0.03, 0.065)), 'plank', 4, (0, 0, 1), tint='#a89084', ld=0.3, prof=lambda q: (math.sqrt(2) * math.cos(q + pi / 4), math.sqrt(2) * math.sin(q + pi / 4)))


def window(glade, x, face, y, wide=0.8, tall=0.86):
    w, h, out = wide / 2, tall / 2, face - 0.03
    glade.pane([(x - w, out, y - h), (x + w, out, y - h), (x + w, out, y + h), (x - w, out, y + h)])
    for dx, dy, size in ((0, -h, (wide + 0.3, 0.12, 0.12)), (w, 0, (0.1, 0.12, tall)), (-w, 0, (0.1, 0.12, tall))):
        beam(glade, (x + dx, face - 0.07, y + dy), size, tint='#7a5a54', ld=0.4)
