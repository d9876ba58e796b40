"""The grail: a bowl that floats above a ring in the floor. Its water rises while crystals are filled. When all are full, the game shows
`glow`, to which each map adds the effect that frees the gate. Each map also draws its own bowl.
"""
import export
from glb import y_up
from kit import *

BOWL = 2.6  # its lowest point; figures can walk below it
EMPTY, FULL = BOWL + 0.2, BOWL + 0.52  # position in the texture for light in the air: left, bottom, right, top
SHAFT = (0.004, 0.004, 0.496, 0.996)  # in the texture of light in the air: left, bottom, right, top
WATER = 'crystal/grail/water_surface'


def add_grail(glb, foot, bowl):
    """Adds the nodes crystal → grail → water_surface → glow, with the grail's origin on the floor. `foot` is a point of the plan. Returns
    the node `glow`.
    """
    crystal = glb.node('crystal', None, y_up(PLAN[:3, :3] @ foot))
    grail = glb.node('grail', crystal)
    solid(glb, grail, 'grail_bowl', bowl, 'grail_bowl')
    water = glb.node('water_surface', grail, [0, EMPTY, 0])
    solid(glb, water, 'grail_water', _surface, 'grail_water')
    glow = glb.node('glow', water)
    _beam(glb, grail, 'grail_fall', 0.42, BOWL - 0.3, 0.04)
    _beam(glb, glow, 'grail_rise', 0.34, 0.06, 3.6)
    return glow


def from_water(foot, place):
    """Converts a point of the plan to a position relative to the surface of the full water."""
    return a3(*place) - a3(*foot) - (0, 0, FULL)


def _drawn(draw):
    room = Room()
    draw(room)
    return moved(room.P, PLAN)


def solid(glb, parent, name, draw, material):
    """Adds a mesh with normals, which is lit like a figure."""
    V, F, uv, normals, tint = [], [], [], [], []
    for part in _drawn(draw):
        start = sum(len(v) for v in V)
        F += [tuple(start + i for i in f) for f in part.F]
        uv += part.uv0
        normals += corner_normals(part)[0]
        V.append(part.V)
        tint.append(part.tint**2.2)
    glb.mesh(glb.node(name, parent), material, np.concatenate(V), F, normals, uv, np.concatenate(tint))


def _beam(glb, parent, name, half, bright, dim):
    """Adds three crossing vertical sheets of light that fade from the height `bright` to the height `dim`."""
    left, low, right, high = SHAFT

    def sheets(room):
        for k in range(3):
            c, s = half * math.cos(k * pi / 3), half * math.sin(k * pi / 3)
            corners = [[(c, s, dim), (-c, -s, dim)], [(c, s, bright), (-c, -s, bright)]]
            room.grid(corners, 'plain', see=(-s * 9, c * 9, 1), uv0=[[(right, low), (left, low), (left, high), (right, high)]])

    V, uv, _ = export.plain_parts(_drawn(sheets))
    export.still(glb, parent, name, 'grail_beam', V, uv)


def _surface(room):
    ring = lambda r: [(r * math.cos(t), r * math.sin(t), 0) for t in np.linspace(0, 2 * pi, 49)]
    rows = [ring(1.325), ring(0.66), ring(0.002)]
    uv = lambda p: (0.5 + p[0] / 2.6, 0.5 + p[1] / 2.6)
    squares = [[uv(rows[i][j]), uv(rows[i][j + 1]), uv(rows[i + 1][j + 1]), uv(rows[i + 1][j])] for i in range(2) for j in range(48)]
    room.grid(rows, 'plain', see=(0, 0, 9), uv0=squares)


def grail_materials():
    clear = dict(clearWithin=4)  # hidden if a hunter's camera comes too close
    return dict(
        grail_bowl=dict(kind='figure', map='t_plain.jpg', **clear),
        grail_water=dict(kind='water', color='#43d8bc', **clear),
        grail_beam=dict(kind='beam', map='t_air.jpg', color=[0.6, 3.8, 2.2], doubleSided=True, **clear),
    )


SPARKS = dict(
    map='t_mote.jpg', additive=True, duration=4, loop=True, prewarm=True, max=60, rate=14, life=[2, 4], shape=dict(kind='disc', size=[0.9, 0.9, 0.9]), direction=[0, 1, 0],
    speed=[0.25, 0.8], size=[0.03, 0.075], color=['#b8fff0', '#43d8bc'], light=2, alphaOverLife=[0, 1, 0.8, 0.5, 0], turbulence=0.15,
)  # fmt: skip


def grail_nodes():
    halo = dict(map='t_mote.jpg', width=5.5, height=4.5, color=[0.03, 0.3, 0.24], facing='camera', flicker=0.05)
    return [
        dict(path=WATER + '/glow', active=False),
        dict(path=WATER + '/glow/lamp', position=[0, 0.4, 0], lamp=dict(color=[0.25, 1.9, 1.5], reach=9)),
        dict(path=WATER + '/glow/shine', position=[0, 1.5, 0], sprite=dict(map='t_mote.jpg', width=4.2, height=2.9, color=[0.015, 0.20, 0.16], facing='camera', flicker=0.06)),
        dict(path=WATER + '/glow/sparks', particles=SPARKS),
        dict(path='crystal/grail/halo', position=[0, BOWL - 1.4, 0], sprite=halo),  # if it were higher, the water would cut through it
    ]


def grail_animator():
    """The clip in which the water rises from the bowl's bottom to its rim."""
    rises = [[0, EMPTY, 0], [0, FULL - 0.03, 0], [0, FULL, 0]]
    grows = [[0.62, 1, 0.62], [0.98, 1, 0.98], [1, 1, 1]]
    tracks = [dict(path=WATER, property=p, times=[0, 2.2, 3], values=v, smooth=True) for p, v in (('position', rises), ('scale', grows))]
    return dict(path='crystal/grail', tracks=dict(grail_waterfx_ani=dict(duration=3, tracks=tracks)))
