"""Glowing signs: the crimson seal in front of the gate, and teal ones on the ground and on old stones."""
from glade import *

FREED, SEALED = (0.75, 0, 0.25, 0.25), (0.5, 0, 0.25, 0.25)  # positions in the texture of lights: left, bottom, width, height
RING, BAND, ROUNDS = 5.7, 1.3, 3  # radius of the ring of signs, its width in metres, and how often its picture is repeated
# The texture of the ring: its lowest quarter is the band, and four signs for stones are side by side between these heights.
QUARTER, STONES = 0.25, (0.375, 0.875)


def rings(middles, steps=60):
    """Glowing rings of tally marks on the ground, as if somebody had counted nights there. Returns corners and uv."""
    V, uv = [], []
    for x, y, z in middles:
        for i in range(steps):
            corners = [(i, -1), (i + 1, -1), (i + 1, 1), (i, -1), (i + 1, 1), (i, 1)]
            for k, side in corners:
                turn, r = k / steps * 2 * pi, RING + side * BAND / 2
                V.append((x + r * math.cos(turn), y + r * math.sin(turn), z))
                uv.append((k / steps * ROUNDS, QUARTER * (0.5 + 0.49 * side)))
    return np.array(V), np.array(uv)


def plates(signs):
    """The corners and uv of signs on stones, each given as (middle, one edge, other edge). The first one has a picture of its own."""
    V, uv = [], []
    for k, (middle, across, up) in enumerate(signs):
        field = 3 if k == 0 else k % 3
        for a, b in ((-1, -1), (1, -1), (1, 1), (-1, -1), (1, 1), (-1, 1)):
            V.append(middle + across * a + up * b)
            uv.append(((field + 0.5 + 0.49 * a) / 4, STONES[0] + (STONES[1] - STONES[0]) * (0.5 + 0.49 * b)))
    return np.array(V), np.array(uv)


def discs(seals, picture=SEALED, steps=24):
    """The corners and uv of the gate's seals, each given as (middle, one edge, other edge)."""
    left, low, wide, _ = picture
    V, uv = [], []
    for middle, across, up in seals:
        rim = [(math.cos(t), math.sin(t)) for t in np.arange(steps + 1) / steps * 2 * pi]
        for a, b in zip(rim, rim[1:]):
            for u, v in ((0, 0), a, b):
                V.append(middle + across * u + up * v)
                uv.append((left + wide * (0.5 + 0.47 * u), low + wide * (0.5 + 0.47 * v)))
    return np.array(V), np.array(uv)
