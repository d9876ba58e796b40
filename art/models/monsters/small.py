"""Servants: a large head of their master's kind on a body of 1 m, with the same skeleton."""
import copy

from bones import *
from qm import *

SERVANT = dict(
    hip=0.40,
    hipx=0.062,
    thigh=0.165,
    calf=0.163,
    foot=0.10,
    spine=(0.46, 0.53),
    neck=0.635,
    head=0.665,
    top=1.085,
    clav=0.02,
    sh=(0.098, 0.605),
    up=0.175,
    fore=0.165,
    hand=0.062,
    fing=0.09,
)


def head_scale(q):
    return (q['top'] - q['head']) / (BOSS['top'] - BOSS['head'])


def set_head(parts, q=SERVANT):
    """Puts the parts of a boss's head on a smaller body."""
    k = head_scale(q)
    for part in parts:
        part.xform(T(0, 0, q['head']) @ S(k) @ T(0, 0, -BOSS['head']))
        part.dens *= 0.85 / k
    return parts


def on_head(brushes, q=SERVANT):
    """Brushes that were written for a boss's head, for the smaller one."""

    def moved(brush):
        def paint(c):
            c = copy.copy(c)
            c.P = (c.P - a3(0, 0, q['head'])) / head_scale(q) + a3(0, 0, BOSS['head'])
            return brush(c)

        return paint

    return {name: moved(brush) for name, brush in brushes.items()}
