"""The gate when its seal has burst: npm run art -- models castle/gateway

Two leaves that swing into the hall before the painted closed ones, the dawn behind them, and its light on floor, arch and air.
The map switches the node on; its clip then opens the gate once.
"""
import export
import grail
from details import *
from glb import Glb, y_up
from paintings import canvas, flat, inside, lay
from places import public
from records import save
from room import LIGHTS, CastleRoom
from rooms.hall import GATE
from tiles import save_img, sstep

FOLDER = ('scene', 'Conventional')
FRONT = -1.285  # leaves, just before the closed ones with their seals
DAWN = -1.30
HINGE = 2.06
THICK = 0.09
GOLDEN, ROSE = np.array([1.0, 0.60, 0.27]), np.array([1.0, 0.34, 0.30])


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
        for part in room.P:  # a figure's uv ends at 1
            corners = np.concatenate([np.array(u) for u in part.uv0])
            low, span = corners.min(0), np.maximum(np.ptp(corners, axis=0), 1)
            part.uv0 = [[tuple((np.array(q) - low) / span) for q in u] for u in part.uv0]

    return draw


def half_seal(s):
    """Half a disc of the freed seal on its leaf: (corners in Blender's axes from the hinge, uv)."""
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


class Glow:
    """Triangles of added light; each corner has its own colour."""

    def __init__(self):
        self.V, self.tint = [], []

    def grid(self, rows, colours):
        rows, colours = np.array(rows, float), np.array(colours, float)
        for i in range(len(rows) - 1):
            for j in range(len(rows[0]) - 1):
                for a, b in ((0, 0), (0, 1), (1, 1), (0, 0), (1, 1), (1, 0)):
                    x, z, y = rows[i + a][j + b]
                    self.V.append((x, -z, y))
                    self.tint.append(colours[i + a][j + b])

    def write(self, glb, name):
        V = np.array(self.V)
        export.still(glb, None, name, 'gate_light', V, np.full((len(V), 2), 0.5), tint=np.clip(self.tint, 0, 1))


def fan():
    """On the floor, as wide as the open gate; the clip makes it narrower."""
    glow = Glow()
    across = (-1, -0.72, -0.4, 0, 0.4, 0.72, 1)
    soft = (0, 0.75, 1, 1, 1, 0.75, 0)
    along = [(-1.36, 1.9, 1.0), (0.2, 2.2, 0.95), (2.5, 2.7, 0.62), (5.5, 3.4, 0.3), (9.5, 4.3, 0.0)]
    rows = [[(a * w, z, 0.045) for a in across] for z, w, _ in along]
    glow.grid(rows, [[(GOLDEN * (1 - 0.35 * k) + ROSE * 0.35 * k) * 0.50 * s * light for s in soft] for k, (_, _, light) in zip((0, 0.2, 0.5, 0.8, 1), along)])
    return glow


def rays():
    """In the air: upright sheets that spread out from the crack."""
    glow = Glow()
    for k, (foot, light) in enumerate(((-2.6, 0.10), (-1.7, 0.2), (-0.9, 0.13), (-0.25, 0.24), (0.45, 0.15), (1.2, 0.22), (2.0, 0.12), (2.8, 0.08))):
        steps = [(0, 1), (0.35, 0.62), (0.7, 0.22), (1, 0)]
        reach, start = 5.6 + (k % 3), foot * 0.45
        rows = [[(start + (foot * 1.25 - start) * t, -1.36 + reach * t, y * (1 - 0.35 * t)) for y in (0.05, 1.6, 3.4, 4.7)] for t, _ in steps]
        glow.grid(rows, [[GOLDEN * 0.17 * light * f * h for h in (0.55, 1, 0.7, 0)] for _, f in steps])
    return glow


def arch_light():
    """What the dawn leaves on the moulding round the gate, and on the floor's edge."""
    glow = Glow()
    inner, middle, outer = GATE.outline(0.0), GATE.outline(0.2), GATE.outline(0.5)
    rows = [[(x, -1.36, y) for x, y in inner], [(x, -1.172, y) for x, y in inner], [(x, -1.172, y) for x, y in middle], [(x, -1.172, y) for x, y in outer]]
    glow.grid(rows, [[GOLDEN * f for _ in inner] for f in (0.8, 0.5, 0.16, 0.0)])
    return glow


def dawn(w=320, h=400):
    """The sun comes up where the path leads to."""
    x, y = canvas(w, h)
    stops = [(0.0, '#a8788a'), (0.26, '#ffd8a0'), (0.33, '#fff4d0'), (0.42, '#ffd08a'), (0.56, '#f09a8a'), (0.74, '#a878b8'), (1.0, '#4a58a8')]
    p = np.stack([np.interp(y, [s for s, _ in stops], [hexc(c)[k] for _, c in stops]) for k in range(3)], -1)
    sun = np.hypot(x - 0.5, (y - 0.345) * h / w)
    rng = np.random.RandomState(7)
    for depth, colour, count in ((0, '#d89a98', 26), (1, '#9a6a90', 15), (2, '#4c3a68', 8)):
        for _ in range(count):
            u = rng.uniform(-0.02, 1.02)
            if abs(u - 0.5) < (0.07, 0.17, 0.30)[depth]:
                continue
            tall, foot = rng.uniform(0.7, 1.2) * (0.09, 0.22, 0.52)[depth], (0.325, 0.29, 0.20)[depth]
            up = (y - foot) / tall
            saw = 0.75 + 0.25 * np.abs((up * 7) % 1 - 0.2)
            p = lay(p, colour, inside(np.abs(x - u) - 0.2 * tall * np.clip(1 - up, 0, 1) * saw, 0.003) * sstep(0, 0.25, up) * (up < 1))
    path = inside(np.abs(x - 0.5 - 0.03 * np.sin(y * 22)) - 0.015 - 0.75 * np.clip(0.32 - y, 0, 1), 0.02) * (y < 0.325)
    p = lay(p, '#fff0c8', 0.7 * path)
    p = lay(p, '#fff0b8', 0.85 * np.exp(-((sun / 0.20) ** 2)))
    p = lay(p, '#ffffff', np.clip(1.2 * np.exp(-((sun / 0.075) ** 2)), 0, 1))
    save_img(public(*FOLDER, 't_dawn.jpg'), np.clip(p, 0, 1), 'JPEG', 88)


def make():
    dawn()
    glb = Glb()
    for s, name in ((-1, 'left'), (1, 'right')):
        hinge = glb.node(name, None, [s * HINGE, 0, FRONT])
        grail._solid(glb, hinge, name + '_leaf', leaf(s), 'gate_leaf')
        V, uv = half_seal(s)
        export.still(glb, hinge, name + '_seal', 'gate_seal', V, uv)
    sky = CastleRoom('sky')
    rim = [(x, y) for x, _, y in GATE.columns()]
    uv = lambda q, y: (0.5 + q / 4.3, y / 5.3)
    corners = []
    for (a, b), (c, d) in zip(rim, rim[1:]):
        for q, y in ((a, 0), (a, b), (c, d), (a, 0), (c, d), (c, 0)) :
            corners.append((q, y))
    V = np.array([(q, -DAWN, y) for q, y in corners])
    export.still(glb, None, 'dawn', 'gate_dawn', V, np.array([uv(q, y) for q, y in corners]))
    fan().write(glb, 'fan')
    rays().write(glb, 'rays')
    arch_light().write(glb, 'arch')
    glb.write(public(*FOLDER, 'gate_open.glb'))
    save(public(*FOLDER, 'gate_open.json'), document())


OPENS = [0, 0.5, 0.72, 1.1, 1.6, 2.4, 3.6]  # seconds; the camera looks on until 1.6
ANGLE = [0, 0, 4, 17, 40, 58, 70]


def document():
    track = lambda path, kind, values, times=OPENS: dict(path=path, property=kind, times=times, values=values, smooth=True)
    wide = [math.sin(math.radians(a)) for a in ANGLE]
    wide = [0.03 + 0.97 * w / wide[-1] for w in wide]
    tracks = [
        track('left', 'rotation', [[0, -a, 0] for a in ANGLE]),
        track('right', 'rotation', [[0, a, 0] for a in ANGLE]),
        *(track(name, 'scale', [[0.001 * w, 0.001, 0.001] for w in wide]) for name in ('fan', 'rays')),
        track('fan', 'opacity', [[0], [0], [1], [1], [1], [1], [0.8]]),
        track('rays', 'opacity', [[0], [0], [1], [0.9], [0.5], [0.25], [0.1]]),
        track('arch', 'opacity', [[0], [0], [0.35], [0.7], [1], [1], [0.9]]),
        *(track(side + '/' + side + '_seal', 'opacity', [[1], [1.6], [0]], [0, 0.48, 0.62]) for side in ('left', 'right')),
    ]
    return dict(
        name='gate_open',
        glb='gate_open.glb',
        animator=dict(path='', start='open', tracks=dict(open=dict(duration=OPENS[-1], tracks=tracks))),
        materials=dict(
            gate_leaf=dict(kind='figure', map='t_plank.jpg'),
            gate_seal=dict(kind='glow', map='t_light.jpg', color=[1.3, 1.3, 1.3], doubleSided=True),
            gate_dawn=dict(kind='unlit', map='t_dawn.jpg', color=[1.05, 1.0, 1.0], doubleSided=True, fog=False),
            gate_light=dict(kind='glow', map='t_mote.jpg', doubleSided=True, clearWithin=2.5),
        ),
        nodes=[
            dict(path='lamp', position=[0, 1.7, -1.0], lamp=dict(color=[2.6, 1.5, 0.75], reach=9)),
            dict(path='halo', position=[0, 2.0, -0.9], sprite=dict(map='t_mote.jpg', width=5.5, height=6, color=[0.10, 0.05, 0.02], facing='camera', flicker=0.02)),
            dict(path='dust', position=[0, 1.6, 1.4], particles=dict(map='t_mote.jpg', additive=True, duration=6, loop=True, prewarm=True, max=70, rate=12, life=[4, 6], shape=dict(kind='box', size=[2.6, 2.8, 4.5]), speed=[0.05, 0.2], size=[0.015, 0.045], color=['#fff0c8', '#ffb070'], light=2, alphaOverLife=[0, 1, 0.6, 1, 0], turbulence=0.2)),
        ],
    )


if __name__ == '__main__':
    make()
