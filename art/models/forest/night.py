"""The sky above the forest, the moon, which is always in the west behind the gate, and its light in the air. Points are in
Blender's axes.
"""
from grail import SHAFT
from light import MOON_WAY
from vec import *

MIDDLE = a3(-56, -62, 17)
FAR = 145  # radius of the sky; on cheap phones, nothing is visible beyond 200 m
RISES = (-90, -30, -8, 0, 8, 18, 32, 60, 90)  # heights of its rings above the horizon, in degrees
LOWEST, HIGHEST = -8, 60  # the heights between which the sky is painted
MOON_AT, MOON_WIDE = 10.5, 12  # the moon's height and its diameter, in degrees


def sky(steps=32):
    """The corners of the sky's triangles, and their uv. Below the horizon it has the fog's colour. Above the picture, the picture's
    upper edge continues.
    """
    at = lambda i, j: MIDDLE + FAR * direction(i / steps * 2 * pi, math.radians(RISES[j]))
    uv = lambda i, j: (i / steps, np.clip((RISES[j] - LOWEST) / (HIGHEST - LOWEST), 0.004, 0.996))
    corners = [c for i in range(steps) for j in range(len(RISES) - 1) for c in ((i, j), (i + 1, j + 1), (i + 1, j), (i, j), (i, j + 1), (i + 1, j + 1))]
    return np.array([at(*c) for c in corners]), np.array([uv(*c) for c in corners])


def direction(turn, rise):
    return a3(math.cos(turn) * math.cos(rise), math.sin(turn) * math.cos(rise), math.sin(rise))


def moonbeams(feet, long=9.5, half=0.9):
    """Beams of moonlight between the treetops: two crossing sheets for each foot."""
    way = norm(a3(*MOON_WAY))
    aside = norm(np.cross(way, (0, 0, 1)))
    left, low, right, high = SHAFT
    V, uv = [], []
    for foot in feet:
        for across in (aside * half, np.cross(way, aside) * half):
            corners = [foot - across, foot + across, foot + across - way * long, foot - across - way * long]
            for i in (0, 1, 2, 0, 2, 3):
                V.append(corners[i])
                uv.append(((left, low), (right, low), (right, high), (left, high))[i])
    return np.array(V), np.array(uv)


def moon(steps=40):
    rise = math.radians(MOON_AT)
    middle = MIDDLE + 0.97 * FAR * direction(pi, rise)
    middle[1] = -57.5  # due west of the gate
    radius = FAR * math.tan(math.radians(MOON_WIDE / 2))
    across, up = a3(0, 1, 0), a3(math.sin(rise), 0, math.cos(rise))
    rim = [(math.cos(t), math.sin(t)) for t in np.arange(steps + 1) / steps * 2 * pi]
    corners = [c for a, b in zip(rim, rim[1:]) for c in ((0, 0), a, b)]
    return np.array([middle + radius * (across * u + up * v) for u, v in corners]), np.array([(0.5 + 0.225 * u, 0.5 + 0.225 * v) for u, v in corners])
