"""Round glowing signs: crimson in front of the gate, teal on the old stones."""
from glade import *

FREED, SEALED = (0.75, 0, 0.25, 0.25), (0.5, 0, 0.25, 0.25)  # positions in the texture of lights: left, bottom, width, height


RING, BAND, ROUNDS = 5.7, 1.3, 3  # radius of the ring of signs, its width in metres, and how often its picture is repeated


def rings(middles, steps=60):
    """Glowing rings of tally marks on the ground, as if somebody had counted nights there. Returns corners and uv."""
    V, uv = [], []
    for x, y, z in middles:
        for i in range(steps):
            corners = [(i, -1), (i + 1, -1), (i + 1, 1), (i, -1), (i + 1, 1), (i, 1)]
            for k, side in corners:
                turn, r = k / steps * 2 * pi, RING + side * BAND / 2
                V.append((x + r * math.cos(turn), y + r * math.sin(turn), z))
                uv.append((k / steps * ROUNDS, 0.5 + 0.49 * side))
    return np.array(V), np.array(uv)


def discs(signs, steps=24):
    """The corners and uv of round signs, each given as (middle, one edge, other edge, whether it closes the gate)."""
    V, uv = [], []
    for middle, across, up, shut in signs:
        left, low, wide, _ = SEALED if shut else FREED
        rim = [(math.cos(t), math.sin(t)) for t in np.arange(steps + 1) / steps * 2 * pi]
        for a, b in zip(rim, rim[1:]):
            for u, v in ((0, 0), a, b):
                V.append(middle + across * u + up * v)
                uv.append((left + wide * (0.5 + 0.47 * u), low + wide * (0.5 + 0.47 * v)))
    return np.array(V), np.array(uv)
