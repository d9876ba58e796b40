"""The forest's gate after its seal has burst: npm run art -- models forest/gateway

The wooden fingers that bar the ring move to the sides. They stand in front of the baked ones, which are hidden by the dawn.
"""
import glade  # the sizes of its textures
import opengate
from bowl import SEAL
from glb import Glb
from kit import *
from opengate import GOLDEN, OPEN, ROSE, Glow, track

FINGERS = 9
ASIDE = 2.15  # how far the fingers move from the gate's middle
RING = ([0, 1, 1.9, 2.3, 2.5], [5.55, 5.35, 4.7, 4.05, 3.3])  # the upper edge of the dawn, by the distance from the middle; it is hidden inside the wood
STEPS = ((1.36, 0.25), (1.81, 0.13))


def depth(x, y):
    """The depth of the dawn: just in front of the baked fingers, and in the middle also in front of both seals."""
    fingers = np.interp(y, [-0.2, 1.5, 3.2, 5.2], [0.34, 0.45, 0.33, 0.13])
    return float(max(fingers, np.interp(math.hypot(x, y - SEAL[2]), [1.5, 2.3], [SEAL[0] + 0.08, 0])))


def finger(i, foot):
    """The shape of a finger, as in `landmarks.way_out` but nearer, and measured from `foot`."""
    q, bend = -(-2.1 + 4.2 * i / (FINGERS - 1)), -0.35 * math.sin(i * 2.3)
    points = [(q * 1.05, -0.2), (q * 0.9 + bend, 1.5), (q * 0.75 - bend, 3.2), (q * 0.5, 5.2)]
    return [(x - foot, depth(x, y) + 0.14, y) for x, y in points]


def sunburst():
    """Rays above the gate in the night sky, so that players see from afar where to run."""
    glow = Glow()
    for k, (lean, light) in enumerate(((-62, 0.3), (-40, 0.55), (-21, 0.4), (-4, 0.7), (15, 0.45), (36, 0.6), (58, 0.3))):
        rows, colours = [], []
        for far, share in ((2.5, 0), (7, 1), (16, 0.65), (28, 0.25), (42 - k % 3 * 5, 0)):
            edges = [math.radians(lean + side * 4.4) for side in (-2, -1, 0, 1, 2)]
            rows.append([(far * math.sin(a), -2.2, 2.4 + far * math.cos(a)) for a in edges])
            colours.append([(GOLDEN * (1 - far / 60) + ROSE * far / 60) * light * share * soft for soft in (0, 0.4, 1, 0.4, 0)])
        glow.grid(rows, colours)
    return glow


def make():
    glb, tracks = Glb(), []
    for k, pair in enumerate(((0, 1), (2, 3), (4,), (5, 6), (7, 8))):
        name = 'fingers%d' % k
        foot = float(np.mean([finger(i, 0)[0][0] for i in pair]))

        def draw(room):
            for i in pair:
                room.sweep(spline(finger(i, foot), 7), np.array([0.19, 0.15, 0.13, 0.12, 0.11, 0.10, 0.07]), 'bark', 6, (0, 1, 0), angle=180, tint='#8a86a0')

        node = glb.node(name, None, [foot, 0, 0])
        opengate.leaf(glb, node, name + '_wood', draw)
        s = 1 if foot > 0.01 else -1
        end = s * (ASIDE + 0.12 * k % 0.3)
        tracks += [
            track(name, 'position', [[foot + (end - foot) * share, -0.5 * share, 0] for share in OPEN]),
            track(name, 'rotation', [[0, 0, -s * share * (7 + 3 * k % 5)] for share in OPEN]),
        ]
    opengate.sky(glb, [(x, float(np.interp(abs(x), *RING))) for x in np.linspace(-2.5, 2.5, 21)], depth)
    opengate.fan(0.75, STEPS, 0.12).write(glb, 'fan')
    opengate.rays(0.5).write(glb, 'rays')
    tracks.append(track('dawn', 'scale', [[0.001 * max(0.02, min(1, 8 * share)), 0.001, 0.001] for share in OPEN]))
    sunburst().write(glb, 'sunburst', 'gate_sunburst')
    tracks.append(track('sunburst', 'opacity', [[share] for share in OPEN]))
    burst = dict(kind='glow', map='t_mote.jpg', color=[0.95, 0.5, 0.3], doubleSided=True, clearWithin=34, fog=False)
    opengate.write('gate_open_forest', glb, 't_bark.jpg', tracks, dict(gate_sunburst=burst))


if __name__ == '__main__':
    make()
