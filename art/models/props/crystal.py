"""The four magic crystals: a body of eight pieces on a stone foot with claws, and four parts that float around it."""
import os

from crystalmoves import ORBIT, TOP, body_clips, part_clips
from glb import Glb, y_up
from qm import *
from record import target, write_record

# The eight pieces of each crystal: direction and lean in degrees, distance from the middle, length, radius.
BODIES = {
    'crystal1': [
        (0, 2, 0, 1.10, 0.150),
        (20, 15, 0.11, 0.72, 0.105),
        (140, 17, 0.12, 0.80, 0.110),
        (255, 16, 0.12, 0.66, 0.100),
        (75, 33, 0.17, 0.46, 0.075),
        (195, 35, 0.18, 0.50, 0.080),
        (310, 34, 0.18, 0.44, 0.075),
        (345, 52, 0.20, 0.30, 0.055),
    ],
    'crystal2': [
        (200, 7, 0.07, 1.06, 0.130),
        (20, 9, 0.09, 0.94, 0.125),
        (110, 20, 0.12, 0.66, 0.095),
        (290, 20, 0.12, 0.62, 0.095),
        (60, 36, 0.17, 0.42, 0.070),
        (155, 36, 0.18, 0.46, 0.070),
        (245, 38, 0.18, 0.40, 0.070),
        (335, 40, 0.18, 0.48, 0.075),
    ],
    'crystal3': [
        (0, 0, 0, 0.98, 0.165),
        (90, 22, 0.11, 0.84, 0.095),
        (270, 22, 0.11, 0.84, 0.095),
        (0, 24, 0.13, 0.58, 0.090),
        (180, 24, 0.13, 0.62, 0.090),
        (90, 46, 0.18, 0.52, 0.070),
        (270, 46, 0.18, 0.52, 0.070),
        (45, 50, 0.19, 0.32, 0.055),
    ],
    'crystal4': [
        (30, 5, 0.02, 1.14, 0.125),
        (70, 13, 0.12, 0.90, 0.100),
        (118, 21, 0.15, 0.74, 0.095),
        (164, 28, 0.17, 0.60, 0.085),
        (212, 35, 0.18, 0.50, 0.080),
        (260, 41, 0.19, 0.42, 0.072),
        (306, 46, 0.19, 0.36, 0.065),
        (350, 50, 0.19, 0.30, 0.058),
    ],
}


def facets(name, V, F):
    return Part(name, V, F, angle=1)


def prism(name, length, radius, rng):
    """A six-sided crystal on the origin, with a narrow foot, an uneven upper edge and a tip that isn't quite in the middle."""
    an = np.arange(6) / 6 * 2 * pi + rng.uniform(0, 1)
    r = radius * rng.uniform(0.86, 1.12, 6)
    ring = lambda k, z: np.stack([r * k * np.cos(an), r * k * np.sin(an), z], 1)
    shoulder = length * (0.70 + 0.07 * np.cos(an + rng.uniform(0, 6)) + rng.uniform(-0.02, 0.02, 6))
    tip = a3(*(radius * 0.22 * rng.uniform(-1, 1, 2)), length)
    V = np.vstack([ring(0.62, np.zeros(6)), ring(1.0, shoulder), ring(0.42, lerp(shoulder, length, 0.66)), tip])
    F = []
    for i in range(6):
        j = (i + 1) % 6
        F += [(i, j, 6 + j, 6 + i), (6 + i, 6 + j, 12 + j, 12 + i), (12 + i, 12 + j, 18)]
    F.append(tuple(range(6))[::-1])
    return facets(name, V, F)


def splinter(name, length, radius, rng):
    """A floating part with two tips. Its centre is the origin."""
    an = np.arange(5) / 5 * 2 * pi
    r = radius * rng.uniform(0.9, 1.1, 5)
    z = rng.uniform(-0.02, 0.02, 5) * length
    belt = lambda k, h: np.stack([r * k * np.cos(an), r * k * np.sin(an), z + h * length], 1)
    V = np.vstack([a3(0, 0, -0.5 * length), belt(1, 0.10), belt(0.8, 0.24), a3(0, 0, 0.5 * length)])
    F = []
    for i in range(5):
        j = (i + 1) % 5
        F += [(0, 1 + j, 1 + i), (1 + i, 1 + j, 6 + j, 6 + i), (6 + i, 6 + j, 11)]
    return facets(name, V, F)


def pedestal():
    """An eight-sided foot of carved stone, with four claws that hold the crystal."""
    parts = []
    an8 = lambda an: 1 / np.cos((an + pi / 8) % (pi / 4) - pi / 8)  # turns the round cross-section into an octagon
    octagon = lambda an, t, r, z: (r * np.cos(an) * an8(an), r * np.sin(an) * an8(an), z)
    profile = [
        (0.47, 0),
        (0.46, 0.07),
        (0.40, 0.10),
        (0.30, 0.17),
        (0.25, 0.30),
        (0.29, 0.38),
        (0.38, 0.42),
        (0.39, 0.49),
        (0.35, 0.51),
        (0.12, 0.50),
    ]
    parts.append(lathe('foot', profile, 16, octagon, cap1=True, angle=40))
    for i in range(4):
        a = i * pi / 2 + pi / 4
        out = a3(math.cos(a), math.sin(a), 0)
        path = spline(
            [
                out * 0.40 + a3(0, 0, 0.04),
                out * 0.43 + a3(0, 0, 0.30),
                out * 0.47 + a3(0, 0, 0.60),
                out * 0.40 + a3(0, 0, 0.84),
                out * 0.27 + a3(0, 0, 0.98),
            ],
            7,
        )
        width = np.array([0.050, 0.052, 0.046, 0.042, 0.034, 0.022, 0.003])
        parts.append(sweep('thorn', path, np.stack([width * 0.8, width], 1), 5, out, angle=50))
    return parts


def paint_pedestal(figure, path):
    def lit(c, colour):
        """The crystal's light on its foot and claws."""
        axis = a3(0, 0, 0.95)
        to = axis - c.P
        away = np.linalg.norm(to, axis=1)
        facing = np.clip((norm(to) * c.N).sum(1), 0, 1)
        return np.clip(colour + hexc('#43d8bc') * (0.62 * facing * np.exp(-away * 1.3))[:, None], 0, 1)

    def foot(c):
        r = base(c, hexc('#54556e'), hexc('#211e38'), hexc('#8f8fa8'), 16, 0.16)
        a = np.arctan2(c.P[:, 1], c.P[:, 0])
        rune = np.abs(np.abs(((a / pi * 4) % 1) - 0.5) - 0.18 - 0.12 * np.sin((c.P[:, 2] - 0.42) * 90)) < 0.03
        carved = rune * sstep(0.425, 0.435, c.P[:, 2]) * sstep(0.485, 0.475, c.P[:, 2])
        r = lit(c, r)
        return mix(r, hexc('#43d8bc'), 0.85 * carved)

    def thorn(c):
        return lit(c, base(c, hexc('#4a4460'), hexc('#1a1628'), hexc('#9a94b8'), 22, 0.14))

    figure.paint(dict(foot=foot, thorn=thorn), path, 84)


# ---------------------------------------------------------------- one crystal
MAGIC = [0.10, 0.95, 0.72]
SMOKE = dict(
    map='glow.png',
    additive=True,
    duration=4,
    loop=True,
    max=14,
    rate=4,
    life=[2.2, 3.4],
    shape=dict(kind='ring', size=[0.34, 0, 0.34]),
    direction=[0, 1, 0],
    speed=[0.16, 0.34],
    size=[0.03, 0.07],
    color='#43d8bc',
    alphaOverLife=[0, 1, 0.8, 0],
    turbulence=0.12,
)


class Crystal:
    """One of the four crystals, with its model, its nodes for the JSON file, and its animations."""

    def __init__(self, name):
        self.name = name
        self.rng = np.random.RandomState(sum(map(ord, name)))
        self.glb = Glb()
        self.circling, self.body = self.glb.node('crystal_parts'), self.glb.node('crystal_body')
        self.nodes, self.animators, self.triangles = [], [], 0

    def add(self, name, parent, at, part):
        normals, _ = corner_normals(part)
        self.triangles += self.glb.mesh(self.glb.node(name, parent, at), 'crystal', part.V, part.F, normals)[1]

    def animate(self, path, clips):
        self.animators.append(dict(path=path, start='stand', loops=['stand'], tracks=clips))

    def add_circling(self):
        for i in range(4):
            a = i * pi / 2 + 0.3
            at = a3(ORBIT * math.cos(a), 1.10 + 0.09 * (-1) ** i, ORBIT * math.sin(a))
            name = 'crystal_parts0%d' % (i + 1)
            path = 'crystal_parts/' + name
            self.add(name, self.circling, at, splinter(name, 0.30 + 0.03 * (i % 2), 0.068, self.rng))
            self.nodes.append(dict(path='%s/ef_%s' % (path, name), active=False, sprite=dict(map='glow.png', width=0.9, height=0.9, color=MAGIC)))
            self.animate(path, part_clips(path, at, i))

    def add_body(self, foot):
        # the foot is the first child, because the materials that are visible through walls skip that one
        self.triangles += self.glb.mesh(self.glb.node('crystal_base', self.body), 'crystal_base', foot.V, foot.F, foot.LN, foot.U)[1]
        pieces = []
        for i, (direction, lean, off, length, radius) in enumerate(BODIES[self.name]):
            a = math.radians(direction)
            part = prism('piece', length, radius, self.rng)
            part.xform(T(off * math.cos(a), off * math.sin(a), TOP - 0.06) @ R('Z', direction) @ R('Y', lean))
            middle = part.V.mean(0)
            part.V = part.V - middle
            name = 'crystal_body0%d' % (i + 1)
            self.add(name, self.body, y_up(middle), part)
            pieces.append((name, y_up(middle)))
        self.animate('crystal_body', body_clips(pieces, self.rng))

    def add_light(self):
        glow = 'ef_crystal_body/stand/crystal_body_'
        sprite = dict(map='glow.png', width=3.0, height=3.0, color=[0.08, 0.55, 0.42], flicker=0.04)
        self.nodes += [
            dict(path='crystal_body', collider={}),
            dict(path=glow + 'glow', position=[0, 1.0, 0], sprite=sprite),
            dict(path=glow + 'smoke', position=[0, TOP + 0.1, 0], particles=SMOKE),
        ]

    def write(self):
        path = target(self.name + '.glb')
        self.glb.write(path)
        materials = dict(crystal=dict(kind='crystal'), crystal_base=dict(kind='figure', map='crystal_base.jpg'))
        write_record(self.name, dict(name=self.name, glb=self.name + '.glb', materials=materials, nodes=self.nodes, animator=self.animators))
        print('%s: %d triangles, %.0f KB' % (self.name, self.triangles, os.path.getsize(path) / 1024))


reset()
foot = Figure('crystal_base', pedestal(), 256, 2).build().ao(64, 0.3, 256)
paint_pedestal(foot, target('crystal_base.jpg'))
for name in BODIES:
    crystal = Crystal(name)
    crystal.add_circling()
    crystal.add_body(foot)
    crystal.add_light()
    crystal.write()
