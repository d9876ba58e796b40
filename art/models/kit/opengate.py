"""The parts that all open gates share: the dawn behind them, and its light on the floor and in the air.

A gate is at its own origin, and players come from +z. The map shows the node when the seal has burst, and its clip then opens it once.
"""
import export
import grail
from kit import *
from places import public
from records import save
from tiles import save_img, sstep, tn

FOLDER = ('scene', 'Conventional')
GOLDEN, ROSE = np.array([1.0, 0.60, 0.27]), np.array([1.0, 0.34, 0.30])
OPENS = [0, 0.46, 0.5, 0.72, 1.1, 1.6, 2.4, 3.6]  # times in seconds; the camera shows the gate until 1.6
OPEN = [0, 0, 0, 0.06, 0.24, 0.57, 0.83, 1]  # how far the gate is open at these times; two equal keys before it moves, because otherwise it would first move back a little


def leaf(glb, node, name, draw):
    """Adds a moving part of the gate. It is lit like a figure, whose texture isn't repeated, so its uv must be between 0 and 1."""

    def fitted(room):
        draw(room)
        for part in room.P:
            corners = np.concatenate([np.array(u) for u in part.uv0])
            low, span = corners.min(0), np.maximum(np.ptp(corners, axis=0), 1)
            part.uv0 = [[tuple((np.array(q) - low) / span) for q in u] for u in part.uv0]

    grail.solid(glb, node, name, fitted, 'gate_leaf')


class Glow:
    """Triangles of additive light, with a colour for each corner."""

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

    def write(self, glb, name, material='gate_light'):
        V = np.array(self.V)
        export.still(glb, None, name, material, V, np.full((len(V), 2), 0.5), tint=np.clip(self.tint, 0, 1))


def fan(foot, steps=(), lift=0.045):
    """The light on the floor, as wide as the open gate; the clip makes it narrower at first. It begins at `foot`. `steps` lists (end, height)
    of each step down.
    """
    glow = Glow()
    across = (-1, -0.72, -0.4, 0, 0.4, 0.72, 1)
    soft = (0, 0.75, 1, 1, 1, 0.75, 0)
    along = np.array([0, 0.14, 0.35, 0.62, 1]) * 10.9
    rows, colours = [], []
    height = lambda z: next((high for end, high in steps if z < end), 0) + lift
    for far in sorted({*along, *(end - foot + side for end, _ in steps for side in (-0.004, 0.004))}):
        wide, light, rosy = (np.interp(far, along, column) for column in ((1.9, 2.2, 2.7, 3.4, 4.3), (1, 0.95, 0.62, 0.3, 0), (0, 0.2, 0.5, 0.8, 1)))
        rows.append([(a * wide, foot + far, height(foot + far)) for a in across])
        colours.append([(GOLDEN * (1 - 0.35 * rosy) + ROSE * 0.35 * rosy) * 0.50 * s * light for s in soft])
    glow.grid(rows, colours)
    return glow


def rays(foot):
    """The light in the air: vertical sheets that spread out from the gap between the leaves."""
    glow = Glow()
    for k, (end, light) in enumerate(((-2.6, 0.10), (-1.7, 0.2), (-0.9, 0.13), (-0.25, 0.24), (0.45, 0.15), (1.2, 0.22), (2.0, 0.12), (2.8, 0.08))):
        steps = [(0, 1), (0.35, 0.62), (0.7, 0.22), (1, 0)]
        reach, start = 5.6 + (k % 3), end * 0.45
        rows = [[(start + (end * 1.25 - start) * t, foot + reach * t, y * (1 - 0.35 * t)) for y in (0.05, 1.6, 3.4, 4.7)] for t, _ in steps]
        glow.grid(rows, [[GOLDEN * 0.17 * light * f * h for h in (0.55, 1, 0.7, 0)] for _, f in steps])
    return glow


def sky(glb, columns, depth):
    """Fills the gate with the picture of the dawn. `columns` are (x, upper edge) from one side to the other."""
    half = max(abs(x) for x, _ in columns)
    top = max(y for _, y in columns)
    uv = lambda x, y: (0.5 + 0.47 * x / half, 0.02 + 0.94 * y / top)  # not at the very edge, where the texture repeats
    V, U = [], []
    levels = np.linspace(0, 1, 13)
    for (a, b), (c, d) in zip(columns, columns[1:]):
        for s, t in zip(levels, levels[1:]):
            for x, y in ((a, b * s), (a, b * t), (c, d * t), (a, b * s), (c, d * t), (c, d * s)):
                V.append((x, -depth(x, y), y))
                U.append(uv(x, y))
    export.still(glb, None, 'dawn', 'gate_dawn', np.array(V), np.array(U))


def dawn(w=512, h=640):
    """The picture of the dawn, with the sun where the path leads."""
    y, x = np.mgrid[0:h, 0:w]
    x, y = (x + 0.5) / w, (y + 0.5) / h
    lay = lambda p, colour, mask: p * (1 - mask[..., None]) + hexc(colour) * mask[..., None]
    inside = lambda distance, soft: sstep(soft, -soft, distance)
    stops = [(0.0, '#a8788a'), (0.26, '#ffd8a0'), (0.33, '#fff4d0'), (0.42, '#ffd08a'), (0.56, '#f09a8a'), (0.74, '#a878b8'), (1.0, '#4a58a8')]
    p = np.stack([np.interp(y, [s for s, _ in stops], [hexc(c)[k] for _, c in stops]) for k in range(3)], -1)
    cloud = sstep(0.45, 0.75, tn(h, 5, 33, 5, ar=0.25)[:, :w]) * sstep(0.42, 0.6, y)
    p = lay(p, '#ffc8a0', 0.55 * cloud * sstep(0.98, 0.5, y))  # clouds that are lit from below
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
            p = lay(p, colour, inside(np.abs(x - u) - 0.2 * tall * np.clip(1 - up, 0, 1) * saw, 0.002) * sstep(0, 0.25, up) * (up < 1))
    path = inside(np.abs(x - 0.5 - 0.03 * np.sin(y * 22)) - 0.015 - 0.75 * np.clip(0.32 - y, 0, 1), 0.02) * (y < 0.325)
    p = lay(p, '#fff0c8', 0.7 * path)
    p = lay(p, '#fff0b8', 0.85 * np.exp(-((sun / 0.20) ** 2)))
    p = lay(p, '#ffffff', np.clip(1.2 * np.exp(-((sun / 0.075) ** 2)), 0, 1))
    save_img(public(*FOLDER, 't_dawn.jpg'), np.clip(p, 0, 1), 'JPEG', 88)


def track(path, kind, values, times=OPENS):
    return dict(path=path, property=kind, times=times, values=values, smooth=True)


def write(name, glb, wood, tracks, materials=(), arch=False):
    """Writes the model and its JSON file. `wood` is the texture of the moving parts, and `tracks` their movement."""
    glb.write(public(*FOLDER, name + '.glb'))
    narrow = [[0.001 * (0.03 + 0.97 * share), 0.001, 0.001] for share in OPEN]
    tracks = [
        *tracks,
        *(track(each, 'scale', narrow) for each in ('fan', 'rays')),
        track('fan', 'opacity', [[0], [0], [0], [1], [1], [1], [1], [0.8]]),
        track('rays', 'opacity', [[0], [0], [0], [0], [0.4], [0.6], [0.25], [0.1]]),  # invisible at first, because they would look like stripes on a leaf before they have spread
    ]
    if arch:
        tracks.append(track('arch', 'opacity', [[0], [0], [0], [0.35], [0.7], [1], [1], [0.9]]))
    document = dict(
        name=name,
        glb=name + '.glb',
        animator=dict(path='', start='open', tracks=dict(open=dict(duration=OPENS[-1], tracks=tracks))),
        materials=dict(
            gate_leaf=dict(kind='figure', map=wood, clearWithin=2.7),  # hidden near the camera, so that a hunter who guards the gate can see past it
            gate_dawn=dict(kind='unlit', map='t_dawn.jpg', color=[1.05, 1.0, 1.0], doubleSided=True, fog=False),
            gate_light=dict(kind='glow', map='t_mote.jpg', doubleSided=True, clearWithin=2.5),
            **dict(materials),
        ),
        nodes=[
            dict(path='lamp', position=[0, 1.7, -1.0], lamp=dict(color=[2.6, 1.5, 0.75], reach=9)),
            dict(path='halo', position=[0, 2.0, -0.9], sprite=dict(map='t_mote.jpg', width=5.5, height=6, color=[0.10, 0.05, 0.02], facing='camera', flicker=0.02)),
            dict(path='dust', position=[0, 1.6, 1.4], particles=DUST),
        ],
    )
    save(public(*FOLDER, name + '.json'), document)


DUST = dict(
    map='t_mote.jpg', additive=True, duration=6, loop=True, prewarm=True, max=70, rate=12, life=[4, 6], shape=dict(kind='box', size=[2.6, 2.8, 4.5]),
    speed=[0.05, 0.2], size=[0.015, 0.045], color=['#fff0c8', '#ffb070'], light=2, alphaOverLife=[0, 1, 0.6, 1, 0], turbulence=0.2,
)  # fmt: skip
