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


def bowl(room):
    y = BOWL
    outside = [(0.02, -0.1), (0.18, -0.02), (0.5, 0.04), (1.0, 0.18), (1.32, 0.42), (1.42, 0.66), (1.36, 0.67)]
    inside = [(1.36, 0.67), (1.26, 0.44), (0.95, 0.26), (0.02, 0.14)]
    for profile, tint in ((outside, '#a87634'), (inside, '#3f9a8c')):
        room.lathe((0, 0, 0), [(r, y + h) for r, h in profile], 'plain', 28, tint=tint, angle=50, cap1=False)
    room.lathe((0, 0, 0), [(1.40, y + 0.52), (1.50, y + 0.57), (1.40, y + 0.62)], 'plain', 28, tint='#ffe0a0', cap1=False)
    for k in range(8):
        a = k * pi / 4
        c, s = math.cos(a), math.sin(a)
        path = [
            (0.1 * c, 0.1 * s, y - 0.16),
            (0.62 * c, 0.62 * s, y - 0.06),
            (1.2 * c, 1.2 * s, y + 0.2),
            (1.56 * c, 1.56 * s, y + 0.56),
            (1.5 * c, 1.5 * s, y + 0.78),
        ]
        room.sweep(spline(path, 7), np.array([0.05, 0.06, 0.06, 0.05, 0.05, 0.04, 0.015]), 'plain', 5, (0, 0, 1), tint='#e0b060')
        room.lathe((1.44 * c, 1.44 * s, y + 0.57), [(0.001, -0.07), (0.06, 0), (0.001, 0.07)], 'plain', 5, tint='#60e8d0', angle=10, cap1=False)
    room.lathe((0, 0, 0), [(0.001, y - 0.62), (0.1, y - 0.4), (0.16, y - 0.2), (0.05, y - 0.08)], 'plain', 8, tint='#d8a850', cap1=False)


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
