"""The forest's grail: a bowl of roots that floats over its ring of cobbles. Its water rises when the crystals are full, and then
its glow is switched on, which also covers the gate's crimson seal with a teal one."""
import export
from glade import *
from glb import y_up
from plan import GRAIL, WAY_OUT

BOWL = 2.6  # its lowest point: one walks below
EMPTY, FULL = BOWL + 0.2, BOWL + 0.52  # the water
# In pictures that the castle's scene has, too: left, bottom, width, height.
SHAFT, FREED, SEALED = (0, 0, 0.5, 1), (0.75, 0, 0.25, 0.25), (0.5, 0, 0.25, 0.25)


def to_blender(p):
    return a3(p[0], -p[1], p[2])


def add_grail(glb):
    """Nodes crystal → grail → water_surface → glow, the grail's own origin at floor height."""
    crystal = glb.node('crystal', None, y_up(to_blender(GRAIL)))
    grail = glb.node('grail', crystal)
    solid(glb, grail, 'grail_bowl', bowl, 'grail_bowl')
    water = glb.node('water_surface', grail, [0, EMPTY, 0])
    solid(glb, water, 'grail_water', surface, 'grail_water')
    glow = glb.node('glow', water)
    beam(glb, grail, 'grail_fall', 0.42, BOWL - 0.3, 0.04)
    beam(glb, glow, 'grail_rise', 1.1, 0, 3.4)
    away = to_blender(a3(*WAY_OUT) - a3(*GRAIL) + a3(0.62, 0, 2.4 - FULL))
    export.still(glb, glow, 'gate_freed', 'gate_freed', *discs([(away, a3(0, 1.27, 0), a3(0, 0, 1.27), False)]))


def solid(glb, parent, name, draw, material):
    """One mesh with normals, lit like a figure."""
    room = Room()
    draw(room)
    V, F, uv, normals, tint = [], [], [], [], []
    for part in room.P:
        part.xform(np.diag([1.0, -1, 1, 1]))
        start = sum(len(v) for v in V)
        F += [tuple(start + i for i in f) for f in part.F]
        uv += [u[::-1] for u in part.uv0]
        normals += corner_normals(part)[0]
        V.append(part.V)
        tint.append(part.tint**2.2)
    glb.mesh(glb.node(name, parent), material, np.concatenate(V), F, normals, uv, np.concatenate(tint))


def beam(glb, parent, name, half, bright, dim):
    """Three upright sheets that cross; they fade from one height to the other."""
    left, low, w, h = SHAFT
    l, b, r, t = left + 0.004, low + 0.004, left + w - 0.004, low + h - 0.004
    V, uv = [], []
    for k in range(3):
        c, s = half * math.cos(k * pi / 3), half * math.sin(k * pi / 3)
        corners = [((c, s, dim), (l, b)), ((-c, -s, dim), (r, b)), ((-c, -s, bright), (r, t)), ((c, s, bright), (l, t))]
        for i in (0, 1, 2, 0, 2, 3):
            V.append(to_blender(corners[i][0]))
            uv.append(corners[i][1])
    export.still(glb, parent, name, 'grail_beam', np.array(V), np.array(uv))


def discs(signs, steps=24):
    """Round signs of light: crimson before the gate, teal on the old stones."""
    V, uv = [], []
    for middle, across, up, shut in signs:
        left, low, wide, _ = SEALED if shut else FREED
        rim = [(math.cos(t), math.sin(t)) for t in np.arange(steps + 1) / steps * 2 * pi]
        for a, b in zip(rim, rim[1:]):
            for u, v in ((0, 0), a, b):
                V.append(middle + across * u + up * v)
                uv.append((left + wide * (0.5 + 0.47 * u), low + wide * (0.5 + 0.47 * v)))
    return np.array(V), np.array(uv)


def bowl(room):
    """Nine petals of wood, held by roots that end in buds of light."""
    lobes = lambda a, t, r, y: (r * (1 + 0.05 * np.cos(9 * a)) * np.cos(a), r * (1 + 0.05 * np.cos(9 * a)) * np.sin(a), y + 0.07 * t * np.cos(9 * a))
    outside = [(0.02, -0.1), (0.34, -0.04), (0.8, 0.1), (1.16, 0.3), (1.36, 0.6)]
    grooves = lambda V: 0.5 + 0.5 * np.cos(9 * np.arctan2(V[:, 1], V[:, 0])) ** 2
    room.lathe((0, 0, BOWL), outside, 'plain', 36, lobes, tint='#b07c48', cap1=False, grad=grooves)
    room.lathe((0, 0, BOWL), [(1.36, 0.6), (1.24, 0.42), (0.9, 0.22), (0.02, 0.12)], 'plain', 36, tint='#3f9a8c', cap1=False)
    for r, y, thick, tint in ((0.82, 0.09, 0.035, '#4a2616'), (1.2, 0.31, 0.04, '#4a2616'), (1.4, 0.61, 0.06, '#ffe0a0')):
        turn = np.linspace(0, 2 * pi, 37)
        ring = np.stack(lobes(turn, y if y > 0.5 else 0.4, r, np.full(37, BOWL + y)), -1)
        room.sweep(ring, np.full(37, thick), 'plain', 5, (0, 0, 1), tint=tint)
    for k in range(9):
        a = (k + 0.5) / 9 * 2 * pi
        at = lambda r, turn, y: (r * math.cos(a + turn), r * math.sin(a + turn), BOWL + y)
        root = spline([at(0.05, -1.2, -0.8 + 0.12 * (k % 3)), at(0.16, -0.7, -0.42), at(0.5, -0.3, -0.06), at(1.0, -0.08, 0.14), at(1.42, 0, 0.46), at(1.6, 0.04, 0.78), at(1.44, 0.1, 0.98)], 12)
        room.sweep(root, np.interp(np.linspace(0, 1, 12), (0, 0.3, 0.8, 1), (0.012, 0.055, 0.05, 0.015)), 'plain', 5, (0, 0, 1), tint='#d8a24c' if k % 3 else '#8a5a34')
        room.lathe(at(1.44, 0.1, 0.98), [(0.001, -0.06), (0.065, 0.02), (0.001, 0.15)], 'plain', 5, tint='#60e8d0', angle=10, cap1=False)


def surface(room):
    ring = lambda r: [(r * math.cos(t), r * math.sin(t), 0) for t in np.linspace(0, 2 * pi, 25)]
    rows = [ring(1.27), ring(0.66), ring(0.02)]
    uv = lambda p: (0.5 + p[0] / 2.6, 0.5 + p[1] / 2.6)
    squares = [[uv(rows[i][j]), uv(rows[i][j + 1]), uv(rows[i + 1][j + 1]), uv(rows[i + 1][j])] for i in range(2) for j in range(24)]
    room.grid(rows, 'plain', see=(0, 0, 9), uv0=squares)


def grail_materials():
    return dict(
        grail_bowl=dict(kind='figure', map='t_plain.jpg'),
        grail_water=dict(kind='water', color='#43d8bc'),
        gate_freed=dict(kind='unlit', map='t_light.jpg', doubleSided=True),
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
    """As the crystals fill, the water rises from the bowl's bottom to its rim."""
    water, times = 'crystal/grail/water_surface', [0, 2.2, 3]
    rises = [[0, EMPTY, 0], [0, FULL - 0.03, 0], [0, FULL, 0]]
    grows = [[0.62, 1, 0.62], [0.98, 1, 0.98], [1, 1, 1]]
    tracks = [dict(path=water, property=p, times=times, values=v, smooth=True) for p, v in (('position', rises), ('scale', grows))]
    return dict(path='crystal/grail', tracks=dict(grail_waterfx_ani=dict(duration=3, tracks=tracks)))
