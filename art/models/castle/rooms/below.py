"""The ground floor's back rooms: corridors, passages, wine cellar, kitchen and crypt."""
from furniture.crypt import gravestone
from room import CastleRoom
from shell import *
from stone import arch

BARRED = dict(half=0.55, sill=3.7, spring=4.6, top=5.1)  # small windows under the vault
BLACK_IRON = '#332e3c'  # darker than iron, which would look like wood next to a flame


def corridor(east=False):
    """The corridor between the hall and a wing. It has portraits with candles in the west, and lanterns in the east."""
    room = CastleRoom('corridor_e' if east else 'corridor_w', east)
    room.lift, room.dusk = 2.7, 0.145
    a = room.area('g_cor_w')
    panes = row_of(3, (-29, -16), 0.9, 2.3, 4.0, 5.0)
    shell(room, 'g_cor_w', 'paper', 'floor', windows=dict(south=panes), tint='#6a6aa6' if east else '#5f7ea0', dado='wood', trim_tint='#e8c8b4')
    middle = sum(a.z) / 2
    runner(room, [(-29.6, middle, 0), (-15.4, middle, 0)], 2.2)
    for i, x in enumerate((-27.2, -24.2, -21, -17.8)):
        picture(room, 'z', a.z[1], -1, x, 2.9, 1.0, 1.3, ('lady', 'mirror', 'lord', 'twins', 'bell')[(i + 3 * east) % 5], room.rng.uniform(-4, 4))
    for x in (-26, -22.5, -19):
        beam(room, (x, a.z[0], 5.5), (x, a.z[1], 5.5), 0.26, 0.34)
    if east:
        for x in (-26, -19):
            lantern(room, x, middle, 3.3, 5.3, 20)
    else:
        for x in (-25.7, -19.4):
            sconce(room, 'z', a.z[1], -1, x, 2.1, 16)
    dress(room, 'g_cor_w')
    soft_light(room, 'g_cor_w')
    web(room, (-29.75, a.z[1] - 0.25, 5.6), (1.2, 0, 0), (0, 0, -1.2))
    return room


def passage(east=False):
    """A passage of rough stone, lit by the moon through slits in the west, and by a few torches in the east."""
    room = CastleRoom('passage_e' if east else 'passage_w', east)
    room.lift, room.dusk = 3.2, 0.18
    slits = [Hole(z, 0.3, 2.4, 4.4, 4.8, moonlit=not east) for z in (24, 29.2, 36.6, 40.6)]
    north = [Hole(x, 0.3, 2.4, 4.4, 4.8) for x in (-34, -29, -23, -18)]
    style = dict(tint='#c0bcd4', trim='plain', trim_tint='#8880a0', ceiling='wall', ceiling_tint='#8a86a4')
    shell(room, 'g_tun_w', 'wall', 'cobble', windows=dict(west=slits), **style)
    shell(room, 'g_tun2_w', 'wall', 'cobble', windows=dict(north=north), **style)
    for z in (22.6, 27, 31.2, 35.4, 39.6):
        vault(room, (-38.3, z), (-34.2, z), 3.5, 1.9)
    for x in (-33.8, -29.6, -25.4, -19.4):
        vault(room, (x, 43.2), (x, 47.8), 3.5, 1.9)
    for line, at, side, place in (('x', -34, -1, 25), ('x', -34, -1, 37.4), ('z', 43, 1, -31), ('z', 43, 1, -18.2)):
        torch(room, line, at, side, place, 2.2, 22 if east else 16)
    pier(room, -34.03, 43.03, (0.42, 0.42), 0, 5.8)  # flush with the next room's walls
    for name in ('g_tun_w', 'g_tun2_w'):
        soft_light(room, name)
    if not east:
        room.sun = (1, 0.3, -0.85)
        for hole in slits:
            shaft(room, tuple((-38.25, hole.middle + k * 0.3, 4.6) for k in (-1, 1)), (3.8, 1.1, -3.3), 0.5)
    ground_mist(room, [(-36.2, 27, 4), (-36.2, 35, 4), (-31, 45.5, 8), (-21, 45.5, 8)])
    fungi(room, -38.0, 47.2, 0, 6)
    fungi(room, -34.5, 21.6, 0, 4)
    if not east:  # a few candles at the foot of the piers
        for x, z in ((-29.0, 47.4), (-20.1, 47.4), (-37.9, 34.9)):
            candles(room, x, z, 0, 4, 0.13, 16)
        fungi(room, -25.9, 43.6, 0, 5)
    web(room, (-38.25, 47.75, 5.7), (1.6, 0, 0), (0, 0, -1.6))
    return room


def vault(room, a, b, spring=2.9, rise=2.5, tint='#9d93ad'):
    """A flat stone rib across the room, on half pillars at both walls."""
    middle, half = between((*a, 0), (*b, 0), 0.5), math.hypot(b[0] - a[0], b[1] - a[1]) / 2
    way = np.array([(b[0] - a[0]) / (2 * half), (b[1] - a[1]) / (2 * half), 0])
    side, up = np.array([-way[1], way[0], 0]) * 0.24, np.array([0, 0, 0.3])
    curve = [np.array(middle) + way * x + (0, 0, spring + y) for x, y in arch(half, rise, 6)]
    outer = [p + up + way * 0.1 * (1 - abs(i / 6 - 1)) for i, p in enumerate(curve)]
    inside = np.array(middle) + (0, 0, spring)
    room.grid([[p - side for p in curve], [p + side for p in curve]], 'plain', see=inside, tint=tint, ld=0.5)
    for s in (-1, 1):
        room.grid([[p + side * s for p in curve], [p + side * s for p in outer]], 'plain', see=inside + side * s * 40, tint=tint, ld=0.5)
    for (x, z), s in ((a, 1), (b, -1)):
        x, z = x + way[0] * s * 0.135, z + way[1] * s * 0.135  # flush with the wall
        size = (0.26, 0.44) if abs(way[0]) > 0.5 else (0.44, 0.26)
        room.box((x, z, spring / 2), (*size, spring), 'plain', 0.04, drop='-z+z', tint=tint, grad=shaded(0, 1.4, 0.6), ld=0.6)
        room.box((x, z, spring + 0.02), (size[0] + 0.16, size[1] + 0.16, 0.16), 'plain', 0.04, tint='#b7adc6', ld=0.5)
        room.box((x, z, 0.12), (size[0] + 0.14, size[1] + 0.14, 0.24), 'plain', 0.03, drop='-z', tint='#8880a0', ld=0.5)


def torch(room, line, at, side, place, y, watts=16):
    face = at + side * 0.2
    x, z = (face, place) if line == 'x' else (place, face)
    out = (side * 0.26, 0) if line == 'x' else (0, side * 0.26)
    tip = (x + out[0], z + out[1], y + 0.35)
    room.sweep(
        [(x, z, y - 0.15), (x + out[0] * 0.7, z + out[1] * 0.7, y), tip], np.array([0.025, 0.03, 0.055]), 'timber', 5, (out[1], out[0], 0.01), cap1=True, ld=0.4
    )
    plate = room.box((x + out[0] * 0.05, z + out[1] * 0.05, y - 0.13), (0.03, 0.14, 0.3) if line == 'x' else (0.14, 0.03, 0.3), 'plain', 0, tint=BLACK_IRON, off=(0, 0))
    basket = room.lathe(tip, [(0.05, -0.14), (0.085, -0.02), (0.09, 0.05)], 'plain', 7, tint=BLACK_IRON)
    plate.borrow = basket.borrow = True
    for k in range(2):
        room.flames.append((tip[0], tip[1], tip[2] + 0.06 + 0.07 * k))
    room.lights.append(((tip[0] + out[0] * 0.4, tip[1] + out[1] * 0.4, tip[2] + 0.2), watts))


def fungi(room, x, z, y, count, spread=0.35):
    """A group of glowing teal mushrooms."""
    for k in range(count):
        a, r = k * 2.4, spread * (k / count) ** 0.5
        tall = room.rng.uniform(0.08, 0.26)
        place = (x + r * math.cos(a), z + r * math.sin(a), y)
        room.lathe(place, [(0.02, 0), (0.014, tall)], 'plain', 4, tint='#a8d8c8', ld=0.2, cap1=False)
        room.lathe(place, [(0.09, tall - 0.01), (0.06, tall + 0.05), (0.01, tall + 0.07)], 'plain', 6, tint='#60f0d0', ld=0.3, grad=lambda V: 1.6 + 0 * V[:, 2])
    room.glows.append(((x, z, y + 0.5), 20 + 9 * count, (0.10, 0.95, 0.72)))


def spilt(room, x, z, wide, tint):
    """Something spilt on the floor: a puddle, or flour."""

    def edge(angle, t, r, h):
        waves = 1 + 0.2 * np.sin(3 * angle + x)
        return r * (waves + 0.1 * np.sin(7 * angle)) * np.cos(angle), 0.8 * r * waves * np.sin(angle), h + 0 * angle

    room.lathe((x, z, 0), [(wide, 0.002), (wide * 0.9, 0.008), (0.02, 0.012)], 'plain', 16, edge, tint=tint, ld=1, angle=180)


def cellar():
    """The wine cellar: casks around a single lantern."""
    room = CastleRoom('cellar')
    room.warm, room.fill = 1, 1.4
    room.lift, room.dusk = 3.4, 0.2
    panes = [Hole(x, **BARRED) for x in (-31.4, -26, -21.8)]
    shell(
        room,
        'g_cel_w',
        'wall',
        'cobble',
        ceiling='wall',
        windows=dict(south=panes),
        tint='#e8c8b8',
        trim='plain',
        trim_tint='#9a8a92',
        ceiling_tint='#a08888',
        floor_tint='#f0dcd0',
    )
    for z in (29.5, 33.2, 39.5):
        vault(room, (-33.8, z), (-19.2, z), 2.9, 2.5, '#b0a0a4')
    dress(room, 'g_cel_w')
    for x, z, grain in (((-33.8, -22), (31.9, 33), 0), ((-23.1, -22), (33, 42.8), 1)):  # planks between the doors, to roll casks on
        room.level(x, z, 0.02, 'plank', tint='#c8a890', ld=1.2, grain=grain)
    spilt(room, -26.6, 31.3, 0.8, '#6a1830')
    torch(room, 'x', -34, 1, 30.4, 2.2, 5)
    torch(room, 'z', 26, 1, -24.4, 2.2, 5)
    lantern(room, -27.6, 39.4, 2.5, 5.5, 420)
    soft_light(room, 'g_cel_w')
    web(room, (-19.25, 42.75, 5.6), (-1.6, 0, 0), (0, 0, -1.6))
    return room


def kitchen():
    """The kitchen, which is lit by the oven's fire."""
    room = CastleRoom('kitchen', east=True)
    room.hearth, room.warm = 500, 1.6
    panes = [Hole(x, **BARRED) for x in (-31.4, -26, -21.8)]
    shell(
        room,
        'g_cel_w',
        'plain',
        'floor',
        ceiling='wood',
        windows=dict(south=panes),
        tint='#d8c4b4',
        dado='wood',
        dado_tint='#d0d4c0',
        dado_top=1.1,
        trim_tint='#f0e0d0',
        floor_tint='#fff0e4',
    )
    for z in (28.5, 31.4, 38, 40.8):
        beam(room, (-34, z, 5.5), (-19, z, 5.5), 0.26, 0.34)
    dress(room, 'g_cel_w')
    spilt(room, -29.8, 39.2, 0.75, '#b0a498')  # flour
    spilt(room, -23.4, 31.4, 0.5, '#b0a498')
    for k, x in enumerate(np.linspace(-22.6, -20.4, 4)):  # hams and herbs
        room.sweep([(x, 31.4, 5.3), (x, 31.4, 4.5)], np.full(2, 0.012), 'plain', 3, (0, 1, 0), ld=0.1)
        room.lathe((x, 31.4, 3.95), [(0.02, 0), (0.13, 0.2), (0.06, 0.5), (0.02, 0.6)], 'plain', 6, tint=('#b06048', '#7a8a50')[k % 2], ld=0.3)
    sconce(room, 'x', -34, 1, 30.4, 2.0, 8)
    sconce(room, 'z', 26, 1, -24.4, 2.0, 8)
    soft_light(room, 'g_cel_w')
    return room


GRAVES = [(s * x, z, s * turn) for s in (-1, 1) for x, z, turn in ((3.6, 41.4, 4), (5.4, 42.2, -3), (10.4, 40.4, 88), (10.6, 44.2, -5), (12.6, 44.6, 3), (3.9, 44.6, 2))]


def crypt():
    """The crypt: the founder's tomb and other graves, with cold mushrooms around one beam of moonlight."""
    room = CastleRoom('crypt')
    room.warm, room.fill = 2.6, 1.5
    great = Hole(0, 1.35, 2.1, 3.9, 5.4, moonlit=True)
    slits = [great, *(Hole(x, 0.4, 3.0, 4.5, 5.1) for x in (-11.5, 11.5))]
    style = dict(tint='#b4b8d8', trim='plain', trim_tint='#8880a0', ceiling='wall', ceiling_tint='#8a86a4')
    shell(room, 'g_crypt', 'wall', 'cobble', windows=dict(north=slits), floor_tint='#c8ccec', **style)
    for name in ('g_pas_w', 'g_pas_e'):
        shell(room, name, 'wall', 'cobble', floor_tint='#c8ccec', without='', **style)
    tracery(room, 'z', 48.05, great, 0.05)
    for x in (-8.2, -1.75, 1.75, 8.2):
        vault(room, (x, 38.2), (x, 47.8))
    for s in (-1, 1):  # the ends of the walls next to the entrances
        pier(room, s * 8.2, 38, (0.48, 0.48), 0, 5.8)
        pier(room, s * 14.8, 38, (0.44, 0.48), 0, 5.8)
    for s in (-1, 1):  # next to the entrance
        cover(room, sorted((14.55 * s, 14.85 * s)), (37.78, 38.22), -0.004, 'cobble', '#c8ccec')
    dress(room, 'g_crypt')
    for x, z, turn in GRAVES:
        gravestone(room, x, z, turn)
    for x, z, n in ((-14.4, 42.6, 7), (14.4, 42.6, 7), (-1.6, 47.5, 6), (2.1, 38.5, 6), (-2.0, 38.5, 4)):
        fungi(room, x, z, 0, n, 0.28)
    for s in (-1, 1):
        torch(room, 'x', 8 * s, s, 35.4, 2.2, 16)
        candles(room, 11.5 * s, 47.45, 0, 5, 0.15, 18)  # below the slits
    for name in ('g_crypt', 'g_pas_w', 'g_pas_e'):
        soft_light(room, name)
    room.sun = (0.05, -1, -0.85)
    moonbeam(room, 'z', 48, -1, great)
    ground_mist(room, [(-10, 42, 8), (0, 44.5, 9), (9.5, 41.5, 8), (11.5, 46, 7), (-11.5, 36, 5), (11.5, 36, 5)])
    web(room, (-14.75, 38.25, 5.7), (1.6, 0, 0), (0, 0, -1.6))
    web(room, (14.75, 47.75, 5.7), (-1.6, 0, 0), (0, 0, -1.6))
    return room
