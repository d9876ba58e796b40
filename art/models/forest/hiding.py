"""Hide points. Each has the same black opening in the north. Hollow trees are in `villagers`."""
from foliage import tuft
from glade import *
from undergrowth import gravestone, stone
from villagers import hair


def opening(glade, x, z, wide, y, tall):
    """The black opening, by which players recognise a hide point."""
    arch = [(wide * math.cos(t), tall * (0.72 + 0.28 * math.sin(t))) for t in np.linspace(0, pi, 7)]
    glade.grid([[(x + u, z, y) for u, _ in arch], [(x + u, z, y + v) for u, v in arch]], 'plain', see=(x, z + 50, y), tint=VOID, ld=0.3)


def tomb(glade, block):
    x, (z0, z1), y = block.middle[0], block.z, block.y
    z = (z0 + z1) / 2
    glade.box((x, z, y + 0.08), (1.5, 1.36, 0.2), 'plain', 0.04, drop='-z', tint='#8c94a8')
    glade.box((x, z, y + 0.55), (1.3, 1.16, 0.9), 'wall', 0.04, drop='-z', tint='#dce6f0')
    glade.box((x + 0.14, z - 0.05, y + 1.08), (1.55, 1.35, 0.18), 'plain', 0.05, rot=9, tint='#b8c6d6')
    opening(glade, x, z1 - 0.1, 0.42, y + 0.16, 0.76)
    gravestone(glade, x, z0 - 0.1, 0, 1.6, True, np.random.RandomState(int(-x)))


def hut(glade, block):
    x, (z0, z1), y = block.middle[0], block.z, block.y
    z = (z0 + z1) / 2
    glade.box((x, z, y + 0.95), (1.4, 1.2, 1.9), 'plank', 0.03, drop='-z', grain=2, tint='#9c9098')
    for s in (-1, 1):
        eaves = [[(x + s * 1.05, z - 0.85, y + 1.6), (x + s * 1.05, z + 0.85, y + 1.6)], [(x, z - 0.85, y + 2.5), (x, z + 0.85, y + 2.5)]]
        glade.grid(eaves, 'shingle', see=(x + s * 9, z, 99), tint='#c0ccd6')
        glade.grid(np.array(eaves) - a3(0, 0, 0.07), 'plank', see=(x, z, -99), tint='#5a4a54', ld=0.3)
        glade.grid([[(x - 0.7, z + s * 0.59, y + 1.85), (x + 0.7, z + s * 0.59, y + 1.85)], [(x - 0.02, z + s * 0.59, y + 2.45), (x + 0.02, z + s * 0.59, y + 2.45)]], 'plank', see=(x, z + s * 99, y), tint='#8c8088', ld=0.5)
        glade.box((x + s * 0.5, z1 - 0.1, y + 0.85), (0.12, 0.08, 1.7), 'plank', 0.01, tint='#6a5650', ld=0.3)
    opening(glade, x, z1 - 0.095, 0.4, y + 0.02, 1.5)


def hay_cart(glade, block):
    x, (z0, z1), y = block.middle[0], block.z, block.y
    z = (z0 + z1) / 2
    glade.box((x, z, y + 0.72), (1.7, 1.1, 0.5), 'plank', 0.03, tint='#a08a80')
    heap = lambda a, t, r, up: (r * (1 + 0.08 * np.sin(a * 5)) * np.cos(a), r * 0.72 * (1 + 0.08 * np.sin(a * 4)) * np.sin(a), up + 0.06 * np.sin(a * 6))
    glade.lathe((x, z, y + 0.95), [(0.98, -0.12), (1.0, 0.05), (0.8, 0.42), (0.35, 0.68), (0.05, 0.74)], 'hair', 12, heap, tint='#d8b468', ld=0.5)
    for sx in (-1, 1):
        for sz in (-1, 1):
            glade.lathe((x + sx * 0.62, z + sz * 0.6, y + 0.42), [(0.42, -0.05), (0.42, 0.05), (0.3, 0.05), (0.1, 0.08), (0.02, 0.1)], 'plank', 10, M=R('X', -90 * sz), tint='#7a5a50', ld=0.3)
        glade.sweep([(x + 0.85, z + sx * 0.4, y + 0.6), (x + 1.7, z + sx * 0.34, y + 0.05)], np.full(2, 0.045), 'plank', 4, (0, 0, 1), tint='#8a6a5c', ld=0.2)
    opening(glade, x, z1 - 0.13, 0.5, y + 0.02, 0.5)


def wood_stack(glade, block):
    x, (z0, z1), y = block.middle[0], block.z, block.y
    for j in range(4):
        for i in range(4 - j % 2):
            if j < 2 and i in (1, 2 - j % 2):
                continue  # the gap through which a hider gets in
            log = a3(x - 0.62 + 0.41 * i + 0.205 * (j % 2), 0, y + 0.17 + 0.36 * j)
            glade.sweep([log + a3(0, z0 + 0.1, 0), log + a3(0, z1 - 0.05, 0)], np.full(2, 0.205), 'bark', 8, (0, 0, 1), cap0=True, cap1=True, ld=0.3, tint='#c8b4a8')
    opening(glade, x, z1 - 0.35, 0.44, y, 0.86)


def reeds(glade, block):
    rng, (x, z), y = np.random.RandomState(4), block.middle, block.y
    for i in range(15):
        a, r = i * 2.4, 0.35 + 0.65 * (i / 14) ** 0.5
        px, pz = x + 0.74 * r * math.cos(a), z + 0.62 * r * math.sin(a)
        if pz < z + 0.25 or abs(px - x) > 0.3:  # nothing stands in front of the entrance
            tuft(glade, px, pz, rng.uniform(1.9, 2.7), hexc('#7cb49c') * rng.uniform(0.8, 1.2), rng, 'reeds', 0.42)
    opening(glade, x, z + 0.35, 0.34, y, 1.0)


def bush(glade, block):
    (x, z), y = block.middle, block.y
    lumps = (
        (0, -0.2, 1.0, 0.62), (0.5, 0.05, 0.62, 0.5), (-0.52, 0.1, 0.58, 0.48), (0.42, -0.45, 0.8, 0.5), (-0.42, -0.45, 0.78, 0.5), (0, 0.3, 1.12, 0.36),
        (0.8, -0.3, 0.34, 0.42), (-0.82, -0.25, 0.33, 0.42), (0.62, 0.36, 0.28, 0.34), (-0.62, 0.36, 0.28, 0.34), (0.1, -0.8, 0.4, 0.5),
    )  # fmt: skip
    for i, (dx, dz, up, wide) in enumerate(lumps):
        hair(glade, (x + dx, z + dz, y + up), wide, 1.6 * wide, 6, ('#9ad8bc', '#7cc0aa', '#8accb2')[i % 3], 9 + 4 * i, long=0.9, ld=0.6, dark=0.5)
    opening(glade, x, z + 0.56, 0.3, y, 0.72)


def cleft_rock(glade, block):
    """Two rocks that lean against each other."""
    (x, z), y = block.middle, block.y
    for s, r, tall in ((-1, 0.62, 3.6), (1, 0.58, 3.1)):
        stone(glade, x + s * 0.48, z - 0.1, r, tall, '#8c9aac', y, 0.7)
    stone(glade, x, z - 0.55, 0.6, 3.0, '#7c8a9c', y, 0.5)
    opening(glade, x, z + 0.3, 0.3, y, 1.35)
