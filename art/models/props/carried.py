"""Paints all things that hiders carry onto one shared texture, and writes each as a model whose root is the mesh."""
import os

from glb import Glb
from record import target, write_record
from things import THINGS
from qm import *

SPACING = 2.0  # the distance between them while shadows are baked


def material(mid, dark, light, gloss=0.0, strokes=18):
    """A brush with painted light from the upper left, because these things are drawn without lamps."""
    mid, dark, light = hexc(mid), hexc(dark), hexc(light)

    def brush(c):
        lit = np.clip((c.N @ norm(a3(-0.5, -0.65, 0.75))) * 0.5 + 0.5, 0, 1)
        r = mix(dark, mid, np.clip(lit * 1.5 * (0.45 + 0.55 * c.ao), 0, 1))
        r = mix(r, light, np.clip((lit - 0.74) * 2.6, 0, 0.8) + 0.35 * sstep(0.10, 0.4, c.cv))
        r = r * (0.92 + 0.16 * fbm(c.P * strokes, 4))[:, None]
        shine = np.clip(c.N @ norm(a3(-0.42, -0.80, 0.55)), 0, 1) ** 40
        edge = (1 - np.abs(c.N[:, 1])) ** 3 * 0.25
        return np.clip(r + gloss * (shine + edge)[:, None] * (light * 0.6 + 0.4), 0, 1)

    return brush


def liquid(colour, dark, light, level, glow=0.35):
    """Glass with a liquid: bright below its level, pale above."""
    body, empty = material(colour, dark, light, 0.7), material('#a9b8cc', '#4a5278', '#ffffff', 0.8)

    def brush(c):
        z = c.P[:, 2]
        r = mix(empty(c), body(c), sstep(level + 0.004, level, z))
        r = mix(r, hexc(light), 0.7 * sstep(0.007, 0.003, np.abs(z - level)))
        inner = np.exp(-((c.P[:, 0] / 0.05) ** 2) - ((z - level + 0.06) / 0.05) ** 2)
        return mix(r, hexc(light), glow * inner * (z < level))

    return brush


def on(brush, mark, colour):
    """Adds a second colour where mark(c) is 1."""
    return lambda c: mix(brush(c), hexc(colour), np.clip(mark(c), 0, 1))


GOLD = material('#d59a3c', '#6a3420', '#fff0b0', 0.5)
CORK = material('#b98a5c', '#5a3420', '#f0d0a0')
LIP = material('#c9d6e6', '#5a6490', '#ffffff', 0.6)


def flame_behind_glass(c):
    """Three flames behind glass."""
    x, y, z = c.P.T
    from_heart = np.hypot(np.abs(np.sin(np.arctan2(x, y) * 1.5)) * 0.05, (z + 0.045) * 0.8)
    r = mix(hexc('#fff2b8'), hexc('#ff9a2e'), sstep(0.012, 0.040, from_heart))
    return mix(r, hexc('#c4421a'), sstep(0.036, 0.085, from_heart))


def clock(c):
    x, z = c.P[:, 0], c.P[:, 2] + 0.02
    d, a = np.hypot(x, z), np.arctan2(x, z)
    r = mix(np.tile(hexc('#fff4da'), (c.n, 1)), hexc('#e8c890'), sstep(0.05, 0.10, d))
    r = mix(r, hexc('#4a2430'), (np.abs((a * 6 / pi + 0.5) % 1 - 0.5) < 0.10) * sstep(0.072, 0.075, d) * sstep(0.094, 0.091, d))
    for tip, width in (((0.0, 0.062), 0.0050), ((0.040, 0.018), 0.0065)):
        r = mix(r, hexc('#b0283a'), sstep(width, width * 0.6, seg2(x, z, 0, 0, *tip)))
    return r


def cut_eyes(c):
    """The distance from the middle of the nearest eye hole; 1 is its edge."""
    x, z = np.abs(c.P[:, 0]), c.P[:, 2]
    return np.hypot((x - 0.062) / 0.036, (z - 0.016 - 0.25 * (x - 0.062)) / 0.019)


def velvet(c):
    r = material('#2e2a66', '#100c2c', '#8a88e0', 0.15)(c)
    eye = cut_eyes(c)
    edge = np.maximum(sstep(1.45, 1.30, eye) * sstep(0.9, 1.05, eye), np.maximum(sstep(0.05, 0.03, c.t), sstep(0.95, 0.97, c.t)))
    swirl = np.abs(np.sin(np.hypot(np.abs(c.P[:, 0]) - 0.105, c.P[:, 2] - 0.055) * 190)) > 0.86
    r = mix(r, hexc('#c8d2f4'), np.clip(edge + 0.5 * swirl * (np.abs(c.P[:, 0]) > 0.085) * (eye > 1.5), 0, 1))
    return mix(r, hexc('#06040e'), sstep(1.05, 0.95, eye))


def sackcloth(c):
    x, y, z = c.P.T
    weave = 0.5 + 0.5 * np.sin(x * 520) * np.sin(z * 520)
    r = material('#c9a06a', '#6a3f34', '#fff0c8')(c) * (0.90 + 0.14 * weave)[:, None]
    front = y < 0
    button, cross, up = x - 0.028, x + 0.028, z - 0.082  # its eyes: a button with two holes, and a cross of thread
    r = mix(r, hexc('#2a1a24'), front * sstep(0.0155, 0.013, np.hypot(button, up)))
    r = mix(r, hexc('#e8d8c0'), front * sstep(0.0035, 0.002, np.hypot(np.abs(button) - 0.005, up)))
    threads = np.minimum(np.abs(cross + up), np.abs(cross - up))
    r = mix(r, hexc('#2a1a24'), front * sstep(0.0045, 0.003, threads) * (np.hypot(cross, up) < 0.017))
    mouth = np.abs(z - 0.050 - 4 * x * x) < 0.0026
    stitches = (np.abs((x * 90) % 1 - 0.5) < 0.13) * (np.abs(z - 0.050 - 4 * x * x) < 0.008)
    r = mix(r, hexc('#3a1a24'), front * (mouth | stitches) * (np.abs(x) < 0.034))
    hx, hz = x / 0.026, (z + 0.036) / 0.026
    heart = (hx**2 + hz**2 - 0.6) ** 3 - hx**2 * hz**3
    r = mix(r, hexc('#c8283a'), front * sstep(0.02, -0.02, heart))
    return mix(r, hexc('#5a3424'), front * (np.abs(x) < 0.0022) * (np.abs((z * 70) % 1 - 0.5) < 0.3) * (z < -0.066))


def sand(c):
    z = c.P[:, 2]
    filled = ((z < 0) & (z < -0.045 - 0.35 * np.hypot(c.P[:, 0], c.P[:, 1]) + 0.015)) | ((z > 0) & (z < 0.062))
    return mix(material('#a8cfc8', '#3f6a78', '#ffffff', 0.8)(c), material('#4fd39a', '#1d6a5e', '#d8ffe8', 0.4)(c), filled * 1.0)


BRUSHES = {
    'i_1001': dict(brass=material('#c4622a', '#5a1c1a', '#ffc890', 0.5), glass=flame_behind_glass),
    'i_1002': dict(
        shell=on(material('#2f6fd0', '#152a6a', '#b8e0ff', 0.5), lambda c: 0.5 * (np.sin(c.t * 70 + 2 * np.sin(c.s * 2 * pi)) > 0.55), '#7ab8f4'),
        deep=material('#16306e', '#0a1440', '#3f7fd8'),
        gold=GOLD,
    ),
    'i_1003': dict(sandglass=sand, frame=material('#3f9a78', '#174a48', '#b8f4d0', 0.3)),
    'i_1004': dict(link=material('#7d86a4', '#2c2e50', '#f0f4ff', 0.6), bolt=material('#ffd23a', '#c4661a', '#fffbe0', 0.4)),
    'i_2001': dict(
        velvet=velvet,
        back=material('#16122e', '#080614', '#3a3870'),
        ribbon=material('#5a58b8', '#1e1a50', '#c8c8ff'),
        plume=material('#c8d2f4', '#5a60a8', '#ffffff'),
    ),
    'i_2003': dict(gold=material('#f0b428', '#8a4a14', '#fff8c0', 0.7), dial=clock, wing=material('#fff0d0', '#b0824a', '#ffffff')),
    'i_2005': dict(
        spark=material('#5ae0ff', '#1a5ac8', '#ffffff', 0.8),
        guard=GOLD,
        grip=on(material('#2a3a7a', '#101838', '#7a90e0'), lambda c: 0.6 * (np.sin(c.P[:, 2] * 260) > 0.4), '#16204a'),
        gem=material('#b8f8ff', '#2a90d8', '#ffffff', 0.9),
    ),
    'i_2008': dict(sack=sackcloth, yarn=material('#a83a2a', '#4a1418', '#f09070')),
    'i_3010': dict(
        sun=material('#ffe9a0', '#c88a3a', '#ffffff', 0.5),
        pearl=material('#fff8f0', '#e0a8b0', '#ffffff', 0.9),
        cord=material('#d8687a', '#6a1e38', '#ffc0c8'),
    ),
    'i_3005': dict(glass=liquid('#e0283c', '#6a0a24', '#ff9a90', 0.030), heart=material('#ffc0b8', '#c43a4a', '#ffffff', 0.5)),
    'i_3002': dict(glass=liquid('#e6f6fa', '#7ab0cc', '#ffffff', 0.015, 0.5), leaf=material('#7ac48a', '#2a6a50', '#d8ffd0')),
    'i_3003': dict(glass=liquid('#a4d82a', '#3f6a14', '#f0ff9a', -0.020), smoke=material('#d8e0c0', '#7a8a60', '#ffffff')),
    'i_3004': dict(glass=liquid('#8a3ac8', '#2c0f5a', '#e0a8ff', 0.020), moon=material('#fff0b8', '#c89a5a', '#ffffff', 0.3)),
}
COMMON = dict(lip=LIP, cork=CORK)


def centred(brush, at):
    def paint(c):
        c.P = c.P - a3(at, 0, 0)
        return brush(c)

    return paint


reset()
parts, brushes = [], {}
for i, (name, make) in enumerate(THINGS.items()):
    for part in make():
        brushes['%s/%s' % (name, part.name)] = centred({**COMMON, **BRUSHES[name]}[part.name], i * SPACING)
        part.name = '%s/%s' % (name, part.name)
        parts.append(part.xform(T(i * SPACING)))
figure = Figure('things', parts, 512, 4).build().ao(64, 0.12, 512)
figure.paint(brushes, target('things.jpg'))

for i, name in enumerate(THINGS):
    faces = [f for f, part in enumerate(figure.pid) if parts[part].name.startswith(name + '/')]
    glb = Glb()
    _, triangles = glb.mesh(
        glb.node(name),
        'thing',
        figure.V - a3(i * SPACING, 0, 0),
        [figure.F[f] for f in faces],
        [figure.LN[f] for f in faces],
        [np.asarray(figure.U[f]) for f in faces],
    )
    glb.write(target(name + '.glb'))
    write_record(name, dict(name=name, glb=name + '.glb', glbIsRoot=True, materials=dict(thing=dict(kind='unlit', map='things.jpg'))))
    print('%s: %d triangles, %d KB' % (name, triangles, os.path.getsize(target(name + '.glb')) // 1024))
