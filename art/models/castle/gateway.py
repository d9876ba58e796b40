"""The castle's gate after its seal has burst: npm run art -- models castle/gateway

Two leaves that swing into the hall, in front of the painted closed ones.
"""
import export
import opengate
from details import *
from glb import Glb
from opengate import GOLDEN, OPEN, Glow, track
from room import LIGHTS
from rooms.hall import GATE

FRONT = -1.285  # the leaves' position, just in front of the closed ones with their seals
DAWN, FOOT = -1.30, -1.36
HINGE = 2.06
THICK = 0.09
WIDE = 70  # how far they open, in degrees


def leaf(s):
    def draw(room):
        rim = [(x * 0.985, y * 0.985) for x, _, y in GATE.columns() if x * s >= -1e-6]
        at = lambda x: x - s * HINGE
        far = {True: 9, False: -9}
        for z, hall in ((0, True), (-THICK, False)):
            room.grid([[(at(x), z, 0.03) for x, _ in rim], [(at(x), z, y) for x, y in rim]], 'plank', see=(at(s), far[hall], 2), grain=2, tint='#a87a68' if hall else '#d8a88c')
        room.grid([[(at(0), z, 0.03), (at(0), z, 5.1)] for z in (0, -THICK)], 'plank', see=(at(-s * 9), 0, 2), tint='#ffe8c8')
        for y in (0.5, 1.5, 2.5, 3.4):
            room.box((at(s * 1.03), 0.02, y), (1.9, 0.05, 0.15), 'plank', 0.015, tint='#7a7490', grain=0)
            for x in (0.35, 0.85, 1.35, 1.85):
                room.lathe((at(s * x), 0.045, y), [(0.045, 0), (0.02, 0.04)], 'plank', 6, M=R('X', -90), tint='#c8c0e0')
        room.box((at(s * 0.06), 0.03, 2.45), (0.1, 0.07, 4.8), 'plank', 0.02, grain=2, tint='#c89a78')

    return draw


def half_seal(s):
    """Half of the burst seal, on its leaf: (corners in Blender's axes from the hinge, uv)."""
    left, low, w, h = LIGHTS['freed']
    turns = np.linspace(-pi / 2, pi / 2, 13)
    r = 1.32
    point = lambda x, y: (x - s * HINGE, -0.065, 2.2 + y)
    uv = lambda x, y: (left + w * (0.5 + 0.485 * x / r), low + h * (0.5 + 0.485 * y / r))
    V, U = [], []
    edge = [(s * r * math.cos(t), r * math.sin(t)) for t in turns]
    for a, b in zip(edge, edge[1:]):
        for p in ((0, 0), a, b) if s > 0 else ((0, 0), b, a):
            V.append(point(*p))
            U.append(uv(*p))
    return np.array(V), np.array(U)


def arch_light():
    """The light of the dawn on the moulding around the gate and on the floor's edge."""
    glow = Glow()
    inner, middle, outer = GATE.outline(0.0), GATE.outline(0.2), GATE.outline(0.5)
    rows = [[(x, FOOT, y) for x, y in inner], [(x, -1.172, y) for x, y in inner], [(x, -1.172, y) for x, y in middle], [(x, -1.172, y) for x, y in outer]]
    glow.grid(rows, [[GOLDEN * f for _ in inner] for f in (0.8, 0.5, 0.16, 0.0)])
    return glow


def make():
    opengate.dawn()
    glb, tracks = Glb(), []
    for s, name in ((-1, 'left'), (1, 'right')):
        hinge = glb.node(name, None, [s * HINGE, 0, FRONT])
        opengate.leaf(glb, hinge, name + '_leaf', leaf(s))
        V, uv = half_seal(s)
        export.still(glb, hinge, name + '_seal', 'gate_seal', V, uv)
        tracks += [
            track(name, 'rotation', [[0, s * WIDE * share, 0] for share in OPEN]),
            track('%s/%s_seal' % (name, name), 'opacity', [[1], [1.6], [0]], [0, 0.48, 0.62]),
        ]
    opengate.sky(glb, [(x, y) for x, _, y in GATE.columns()], lambda x, y: DAWN)
    opengate.fan(FOOT).write(glb, 'fan')
    opengate.rays(FOOT).write(glb, 'rays')
    arch_light().write(glb, 'arch')
    seal = dict(kind='glow', map='t_light.jpg', color=[1.3, 1.3, 1.3], doubleSided=True)
    opengate.write('gate_open', glb, 't_plank.jpg', tracks, dict(gate_seal=seal), arch=True)


if __name__ == '__main__':
    make()
