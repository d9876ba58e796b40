"""The four magic crystals: a body of eight pieces in a claw of stone, and four parts that circle it."""
import os
import sys

sys.path.insert(0, os.path.dirname(__file__))
from qm import *
from glb import Glb, y_up
from record import target, write_record

TOP = 0.50  # height of the pedestal's plate
ORBIT = 0.66

# Lean and length of the eight pieces: direction in degrees, lean in degrees, distance from the middle, length, radius.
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
    """A six-sided crystal standing on the origin: narrow foot, uneven shoulder, tip off its axis."""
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
    """A floating part: two tips and a belt, its middle in the origin."""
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
    """Eight-sided foot of carved stone and four thorns that hold the crystal."""
    parts = []
    an8 = lambda an: 1 / np.cos((an + pi / 8) % (pi / 4) - pi / 8)  # round section to octagon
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
        """Light of the crystal that lies on stone and thorns."""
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


# ---------------------------------------------------------------- movement
def part_clips(path, at, index):
    """Idle: it bobs and nods. A hit: it draws back and up, then stabs at the heart and swings home."""
    x, y, z = at
    away = a3(x, 0, z) / math.hypot(x, z)
    home = [at.tolist(), [0, 0, 0]]
    lean = lambda deg: [deg * away[2], 0, -deg * away[0]]
    track = lambda prop, times, values: dict(path=path, property=prop, times=times, values=values, smooth=True)
    seconds = 3.2 + 0.35 * index
    times = [0, seconds / 4, seconds / 2, seconds * 3 / 4, seconds]
    lift = 0.055 + 0.01 * index
    bob = [[x, y + d, z] for d in (0, lift, 0, -lift, 0)]
    nod = [[0, 0, 0], lean(7), [0, 0, 0], lean(-7), [0, 0, 0]]
    drawn = (away * ORBIT * 1.28 + a3(0, y + 0.26, 0)).tolist()
    heart = (away * 0.24 + a3(0, TOP + 0.46, 0)).tolist()
    return {
        'stand': dict(duration=seconds, tracks=[track('position', times, bob), track('rotation', times, nod)]),
        'attack01': dict(
            duration=0.5,
            tracks=[track('position', [0, 0.36, 0.5], [home[0], drawn, drawn]), track('rotation', [0, 0.36, 0.5], [home[1], lean(118), lean(112)])],
        ),
        'attack02': dict(
            duration=0.5,
            tracks=[
                track('position', [0, 0.07, 0.13, 0.34, 0.5], [drawn, heart, heart, (a3(*home[0]) * a3(1.1, 1, 1.1)).tolist(), home[0]]),
                track('rotation', [0, 0.07, 0.13, 0.34, 0.5], [lean(112), lean(124), lean(124), lean(-16), home[1]]),
            ],
        ),
    }


def body_clips(pieces, rng):
    """Idle: the pieces breathe. Broken: they shiver, burst, tumble to the floor, and a stump is left."""
    idle, broken = [], []
    for name, pivot, reach in pieces:
        path = 'crystal_body/' + name
        p = a3(*pivot)
        idle += [
            dict(path=path, property='position', times=[0, 2, 4], values=[pivot, (p + a3(0, 0.008, 0)).tolist(), pivot], smooth=True),
            dict(path=path, property='rotation', times=[0, 4], values=[[0, 0, 0], [0, 0, 0]]),
            dict(path=path, property='scale', times=[0, 2, 4], values=[[1, 1, 1], [1.015, 1.02, 1.015], [1, 1, 1]], smooth=True),
        ]
        main = name.endswith('01')
        times = [0, 0.08, 0.16, 0.24, 0.32]
        shiver = [(p + a3(*rng.uniform(-0.012, 0.012, 3)) * (i > 0)).tolist() for i in range(5)]
        if main:
            broken += [
                dict(path=path, property='position', times=times + [0.6], values=shiver + [(p - a3(0, 0.30, 0)).tolist()]),
                dict(
                    path=path,
                    property='scale',
                    times=[0, 0.3, 0.36, 0.6],
                    values=[[1, 1, 1], [1.10, 1.04, 1.10], [1.0, 0.5, 1.0], [0.95, 0.42, 0.95]],
                ),
                dict(path=path, property='rotation', times=[0, 0.3, 0.6], values=[[0, 0, 0], [0, 0, 0], [6, 12, -5]]),
            ]
            continue
        away = norm(a3(p[0], 0, p[2]) + 1e-4)
        speed, up, g = rng.uniform(0.5, 1.0), rng.uniform(1.6, 2.8), 9.0
        rest = 0.05
        land = (up + math.sqrt(up * up + 2 * g * (p[1] - rest))) / g
        fly = np.linspace(0, land, 8)[1:]
        path_in_air = [(p + away * speed * t + a3(0, up * t - g / 2 * t * t, 0)).tolist() for t in fly]
        floor = a3(*path_in_air[-1])
        hop = [(floor + away * 0.08 + a3(0, 0.07, 0)).tolist(), (floor + away * 0.15).tolist()]
        t0 = 0.32
        end = t0 + land
        lying = [90 + 360 * rng.choice([-1, 0, 1]), rng.uniform(-160, 160), 0]
        tumbling = [lying[0] - 40, lying[1] * 0.9, 0]
        broken += [
            dict(path=path, property='position', times=times + [t0 + t for t in fly] + [end + 0.08, end + 0.17], values=shiver + path_in_air + hop),
            dict(path=path, property='rotation', times=[0, t0, end, end + 0.17], values=[[0, 0, 0], [0, 0, 0], tumbling, lying]),
            dict(
                path=path,
                property='scale',
                times=[0, t0, end, end + 0.17],
                values=[[1, 1, 1], [1.06, 1.06, 1.06], [0.7, 0.7, 0.7], [0.62, 0.62, 0.62]],
            ),
        ]
    return {'stand': dict(duration=4, tracks=idle), 'broken': dict(duration=1.8, tracks=broken)}


# ---------------------------------------------------------------- one crystal
def make(name, base_figure):
    rng = np.random.RandomState(sum(map(ord, name)))
    glb = Glb()
    parts_node, body_node = glb.node('crystal_parts'), glb.node('crystal_body')
    nodes, animators, triangles = [], [], 0

    def put(node, material, part):
        normals, _ = corner_normals(part)
        return glb.mesh(node, material, part.V, part.F, normals)[1]

    for i in range(4):
        a = i * pi / 2 + 0.3
        at = a3(ORBIT * math.cos(a), 1.10 + 0.09 * (-1) ** i, ORBIT * math.sin(a))
        node_name = 'crystal_parts0%d' % (i + 1)
        triangles += put(glb.node(node_name, parts_node, at), 'crystal', splinter(node_name, 0.30 + 0.03 * (i % 2), 0.068, rng))
        path = 'crystal_parts/' + node_name
        nodes.append(
            dict(path='%s/ef_%s' % (path, node_name), active=False, sprite=dict(map='glow.png', width=0.9, height=0.9, color=[0.10, 0.95, 0.72]))
        )
        animators.append(dict(path=path, start='stand', loops=['stand'], tracks=part_clips(path, at, i)))

    # the foot comes first: the looks that shine through walls leave the first child alone
    triangles += glb.mesh(glb.node('crystal_base', body_node), 'crystal_base', base_figure.V, base_figure.F, base_figure.LN, base_figure.U)[1]
    pieces = []
    for i, (direction, lean, off, length, radius) in enumerate(BODIES[name]):
        a = math.radians(direction)
        part = prism('piece', length, radius, rng)
        part.xform(T(off * math.cos(a), off * math.sin(a), TOP - 0.06) @ R('Z', direction) @ R('Y', lean))
        pivot = part.V.mean(0)
        part.V = part.V - pivot
        node_name = 'crystal_body0%d' % (i + 1)
        triangles += put(glb.node(node_name, body_node, y_up(pivot)), 'crystal', part)
        pieces.append((node_name, y_up(pivot).tolist(), length))
    glb.write(target(name + '.glb'))

    glow = 'ef_crystal_body/stand/crystal_body_'
    nodes += [
        dict(path='crystal_body', collider={}),
        dict(path=glow + 'glow', position=[0, 1.0, 0], sprite=dict(map='glow.png', width=3.0, height=3.0, color=[0.08, 0.55, 0.42], flicker=0.04)),
        dict(
            path=glow + 'smoke',
            position=[0, TOP + 0.1, 0],
            particles=dict(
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
            ),
        ),
    ]
    animators.append(dict(path='crystal_body', start='stand', loops=['stand'], tracks=body_clips(pieces, rng)))
    write_record(
        name,
        dict(
            name=name,
            glb=name + '.glb',
            materials=dict(crystal=dict(kind='crystal'), crystal_base=dict(kind='figure', map='crystal_base.jpg')),
            nodes=nodes,
            animator=animators,
        ),
    )
    print('%s: %d triangles, %.0f KB' % (name, triangles, os.path.getsize(target(name + '.glb')) / 1024))


reset()
foot = Figure('crystal_base', pedestal(), 256, 2).build().ao(64, 0.3, 256)
paint_pedestal(foot, target('crystal_base.jpg'))
for crystal in BODIES:
    make(crystal, foot)
