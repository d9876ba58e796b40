"""Moves heads to other bodies, with their brushes. All heads are drawn at a boss's size and position."""
import copy

from bones import BOSS
from qm import *


def head_scale(build):
    return (build['top'] - build['head']) / (BOSS['top'] - BOSS['head'])


def move_head(parts, build):
    """The parts of a boss's head, moved to a body of another build."""
    for part in parts:
        part.xform(T(0, 0, build['head']) @ S(head_scale(build)) @ T(0, 0, -BOSS['head']))
    return parts


def move_brushes(brushes, build):
    """Adapts brushes for a boss's head to the moved one."""

    def moved(brush):
        def paint(c):
            c = copy.copy(c)
            c.P = (c.P - a3(0, 0, build['head'])) / head_scale(build) + a3(0, 0, BOSS['head'])
            return brush(c)

        return paint

    return {name: moved(brush) for name, brush in brushes.items()}
