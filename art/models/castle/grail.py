"""The grail: a shallow bowl that floats over a ring in the floor. Its water rises when the crystals are full, and then its
glow is switched on; the glow also covers the gate's crimson seal with a teal one."""
import numpy as np

import assemble
import export
from details import *
from glb import y_up
from room import CastleRoom

FOOT = (0.0374, 14.564, 0.002)  # x, z, y
BOWL = 2.6
EMPTY, FULL = BOWL + 0.2, BOWL + 0.52  # the water
GATE_SEAL = (0, -1.38, 2.2)


def add_grail(glb):
    """Nodes crystal → grail → water_surface → glow, the grail's own origin at floor height."""
    crystal = glb.node('crystal', None, y_up(np.array([FOOT[0], -FOOT[1], FOOT[2]])))
    grail = glb.node('grail', crystal)
    solid(glb, grail, 'grail_bowl', bowl, 'grail_gold')
    water = glb.node('water_surface', grail, [0, EMPTY, 0])
    solid(glb, water, 'grail_water', surface, 'grail_water')
    glow = glb.node('glow', water)
    shining(glb, grail, 'grail_fall', falling_light, 'grail_beam')
    shining(glb, glow, 'grail_rise', rising_light, 'grail_beam')
    shining(glb, glow, 'gate_freed', freed_seal, 'castle_light')


def drawn(name, draw):
    room = CastleRoom(name)
    draw(room)
    return assemble.turn(room).P


def solid(glb, parent, name, draw, material):
    """One mesh with normals, lit like a figure."""
    V, F, uv, normals, tint = [], [], [], [], []
    for part in drawn(name, draw):
        start = sum(len(v) for v in V)
        F += [tuple(start + i for i in f) for f in part.F]
        uv += part.uv0
        normals += corner_normals(part)[0]
        V.append(part.V)
        tint.append(part.tint**2.2)
    glb.mesh(glb.node(name, parent), material, np.concatenate(V), F, normals, uv, np.concatenate(tint))


def shining(glb, parent, name, draw, material):
    V, uv, _ = export.plain_parts(drawn(name, draw))
    export.still(glb, parent, name, material, V, uv)


# Gold is never one colour: bands of dark and light from the foot to the rim, as if a dark hall lay mirrored in it.
BANDS = [(-0.1, '#2a6a60'), (0.02, '#3a3026'), (0.14, '#4a2616'), (0.30, '#8a4e1c'), (0.40, '#d89838'), (0.45, '#fff0b8'), (0.49, '#a8661e'), (0.60, '#4a2414'), (0.68, '#c88a34')]


def gilded(part, bands, lobes=0, dark=0.38):
    """Paints a shape by height, and darker in the grooves between its lobes."""
    stops = np.array([h for h, _ in bands])
    colours = np.array([hexc(c) for _, c in bands])
    h = part.V[:, 2] - BOWL
    part.tint = np.stack([np.interp(h, stops, colours[:, k]) for k in range(3)], 1)
    if lobes:
        ridge = np.abs(np.cos(lobes / 2 * np.arctan2(part.V[:, 1], part.V[:, 0])))
        part.tint = part.tint * (dark + (1.12 - dark) * ridge**0.8)[:, None]
    part.tint = part.tint.clip(0, 1)


def bowl(room):
    """An opened flower of old gold: twelve lobes, a bright rim, leaves that hold it and a drop of crystal below."""
    y, lobes = BOWL, 12
    lobed = lambda an, t, r, h: ((1 + 0.05 * np.abs(np.cos(lobes / 2 * an))) * r * np.cos(an), (1 + 0.05 * np.abs(np.cos(lobes / 2 * an))) * r * np.sin(an), h + 0 * an)
    outside = [(0.10, -0.12), (0.2, -0.06), (0.42, 0.0), (0.72, 0.07), (1.0, 0.18), (1.18, 0.3), (1.28, 0.40), (1.33, 0.45), (1.35, 0.49), (1.36, 0.60), (1.35, 0.66)]
    gilded(room.lathe((0, 0, 0), [(r, y + h) for r, h in outside], 'plain', 72, lobed, angle=80, cap1=False), BANDS, lobes)
    room.lathe((0, 0, 0), [(1.40, y + 0.66), (1.26, y + 0.44), (0.95, y + 0.26), (0.02, y + 0.14)], 'plain', 28, tint='#2f8a7c', angle=50, cap1=False)
    rim = room.lathe((0, 0, 0), [(1.40, y + 0.60), (1.47, y + 0.62), (1.50, y + 0.67), (1.46, y + 0.72), (1.36, y + 0.71)], 'plain', 36, angle=80, cap1=False)
    gilded(rim, [(0.60, '#3a1c10'), (0.63, '#a8661e'), (0.67, '#ffe8a8'), (0.70, '#fff6d8'), (0.72, '#d89838')])
    for k in range(6):
        a = (k + 0.5) * pi / 3
        c, s = math.cos(a), math.sin(a)
        path = spline([(0.1 * c, 0.1 * s, y - 0.22), (0.66 * c, 0.66 * s, y - 0.07), (1.24 * c, 1.24 * s, y + 0.22), (1.60 * c, 1.60 * s, y + 0.62), (1.52 * c, 1.52 * s, y + 0.98), (1.34 * c, 1.34 * s, y + 1.05)], 11)
        wide = np.interp(np.linspace(0, 1, 11), [0, 0.3, 0.6, 0.85, 1], [0.05, 0.06, 0.11, 0.06, 0.01])
        leaf = room.sweep(path, np.stack([wide, np.full(11, 0.028)], 1), 'plain', 6, (c, s, 0.4), angle=70)
        gilded(leaf, [(-0.22, '#3a1c10'), (0.1, '#6a3616'), (0.45, '#b87830'), (0.75, '#ffe0a0'), (1.05, '#fff6d8')])
        room.lathe((1.54 * c, 1.54 * s, y + 0.63), [(0.001, -0.09), (0.075, 0), (0.001, 0.09)], 'plain', 6, tint='#7cffe4', angle=10, cap1=False)
    room.lathe((0, 0, 0), [(0.001, y - 0.78), (0.09, y - 0.5), (0.15, y - 0.3), (0.05, y - 0.16)], 'plain', 6, tint='#7cffe4', angle=10, cap1=False)
    gilded(room.lathe((0, 0, 0), [(0.12, y - 0.30), (0.2, y - 0.24), (0.22, y - 0.18), (0.12, y - 0.1)], 'plain', 12, angle=80, cap1=False), [(-0.3, '#4a2616'), (-0.22, '#ffe0a0'), (-0.1, '#6a3616')])


def surface(room):
    ring = lambda r: [(r * math.cos(t), r * math.sin(t), 0) for t in np.linspace(0, 2 * pi, 25)]
    rows = [ring(1.27), ring(0.66), ring(0.02)]
    uv = lambda p: (0.5 + p[0] / 2.6, 0.5 + p[1] / 2.6)
    uv0 = [[uv(rows[i][j]), uv(rows[i][j + 1]), uv(rows[i + 1][j + 1]), uv(rows[i + 1][j])] for i in range(2) for j in range(24)]
    room.grid(rows, 'plain', see=(0, 0, 9), uv0=uv0)


def rising_light(room):
    """Over the water, once the crystals are full."""
    sheets(room, 1.1, 0, 3.4)


def falling_light(room):
    """From the bowl down to the ring in the floor."""
    sheets(room, 0.42, BOWL - 0.3, 0.04)


def sheets(room, half, bright, dim):
    """Three upright sheets that cross; each fades from one height to the other."""
    for k in range(3):
        c, s = half * math.cos(k * pi / 3), half * math.sin(k * pi / 3)
        room.card([(c, s, dim), (-c, -s, dim), (c, s, bright), (-c, -s, bright)], 'air', 'shaft', (-s * 9, c * 9, 1))


def freed_seal(room):
    """Hangs just before the crimson seal on the gate; points count from the water."""
    x, z, y = GATE_SEAL[0] - FOOT[0], GATE_SEAL[1] - FOOT[1], GATE_SEAL[2] - FOOT[2] - FULL
    room.disc((x, z, y), 1.32, 'light', 'freed', (0, 1))


def grail_materials():
    return dict(
        grail_gold=dict(kind='figure', map='t_plain.jpg'),
        grail_water=dict(kind='water', color='#43d8bc'),
        grail_beam=dict(kind='glow', map='t_air.jpg', color=[0.6, 3.8, 2.2], doubleSided=True),
    )


def grail_nodes():
    halo = dict(map='t_mote.jpg', width=5.5, height=4.5, color=[0.03, 0.3, 0.24], facing='camera', flicker=0.05)
    return [
        dict(path='crystal/grail/water_surface/glow', active=False),
        dict(path='crystal/grail/grail_bowl', collider={}),
        dict(path='crystal/grail/halo', position=[0, BOWL + 0.3, 0], sprite=halo),
    ]


def animator():
    """The bowl breathes; as the crystals fill, the water rises from its bottom to the rim."""
    return dict(
        path='crystal/grail',
        tracks=dict(
            grail_waterfx_ani=dict(
                duration=3,
                tracks=[
                    dict(
                        path='crystal/grail/water_surface',
                        property='position',
                        times=[0, 2.2, 3],
                        values=[[0, EMPTY, 0], [0, FULL - 0.03, 0], [0, FULL, 0]],
                        smooth=True,
                    ),
                    dict(
                        path='crystal/grail/water_surface',
                        property='scale',
                        times=[0, 2.2, 3],
                        values=[[0.62, 1, 0.62], [0.98, 1, 0.98], [1, 1, 1]],
                        smooth=True,
                    ),
                ],
            )
        ),
    )
