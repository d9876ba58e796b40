"""Candles: wax that has run down, stubs, flames, and their light on painted surfaces."""
from qm import *


def drips(s, centre, radii, top, lengths, start=0.0, k=0.014, thick=1.0):
    """Adds drops of wax that have run down a round object, one every few degrees."""
    cx, cy = centre
    rx, ry = radii
    step = 360 / len(lengths)
    for i, length in enumerate(lengths):
        a = math.radians(start + i * step + 9 * math.sin(i * 2.4))
        at = lambda z, r: (cx + math.sin(a) * rx * r, cy - math.cos(a) * ry * r, z)
        s.curve(
            [at(top + 0.02, 0.9), at(top - 0.01, 1.0), at(top - length * 0.55, 1.02), at(top - length, 1.0)],
            np.array([0.015, 0.0125, 0.0085, 0.0125]) * thick,
            k=k,
        )
    return s


def candle(foot, top, radius, columns=8, name='candle'):
    """The shape of a leaning candle stub with a hollow top."""
    path = spline([foot, lerp(foot, top, 0.5) + a3(0.004, 0, 0), top], 5)
    sunk = top - norm(top - foot) * 0.012
    return sweep(name, np.vstack([path, sunk]), np.array([1.12, 1, 0.98, 1.02, 1.05, 0.5]) * radius, columns, (0, 1, 0), cap1=True, dens=0.8)


def flame(top, way=(0, 0, 1), size=1.0, columns=5, name='flame'):
    way = norm(np.asarray(way, float))
    aside = norm(np.cross(way, a3(0.3, 1, 0.2)))
    path = [
        top - way * 0.006 * size,
        top + way * 0.02 * size,
        top + way * 0.052 * size + aside * 0.004 * size,
        top + way * 0.098 * size - aside * 0.003 * size,
    ]
    return sweep(name, spline(path, 6), np.array([0.006, 0.0150, 0.0165, 0.0115, 0.0055, 0.0004]) * size, columns, aside, dens=0.6)


def light_on(c, lights, reach=0.30):
    """How much light each painted point gets, from 0 to about 1 for each lamp."""
    total = 0
    for light in lights:
        to = light - c.P
        away = np.linalg.norm(to, axis=1)
        facing = np.clip((to / away[:, None] * c.N).sum(1) * 0.85 + 0.15, 0, 1)
        total = total + facing / (1 + (away / reach) ** 2)
    return total * np.clip(0.35 + c.ao, 0, 1)
