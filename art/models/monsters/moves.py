"""Tools for movements: a list of poses with their times in seconds, and something that is added on top."""
from poses import *


class Moves(dict):
    """The arguments of `MonsterClips.act`, by the names of the clips."""

    def move(self, name, ms, keys, extra=lambda p, t: p, **options):
        self[name] = (ms, keys, extra, options)


def wave(t, period, shift=0.0):
    return math.sin(2 * pi * (t / period + shift))


def bump(t, a, b, c, d):
    """Rises from 0 to 1 between the times a and b, and falls back to 0 between c and d."""
    return float(sstep(a, b, t) * (1 - sstep(c, d, t)))


def breathing(p, t, period=4.0, depth=1.0):
    b, later = wave(t, period) * depth, wave(t, period, -0.1) * depth
    return add(
        p,
        root=(0.014 * b, 0, 0.007 * later),
        back=(3.6 * later, -1.5 * b, 0),
        handL=(0.012 * b, 0.01 * later, 0.016 * later),
        handR=(0.018 * later, 0, 0.012 * b),
    )
