"""Places the furniture of the plan in a room. The modules imported below register their pieces."""
import numpy as np

import furniture.books
import furniture.cellars
import furniture.chapel
import furniture.crypt
import furniture.hall
import furniture.hiding
import furniture.upstairs
from furniture.simple import THINGS
from plan import WALL

DOOR_AJAR = 0.3


def draw(room, block):
    """Draws one block of the plan, with its back to the nearest wall, unless the plan says otherwise."""
    a = room.area(block.area)
    x, z = block.middle
    gaps = {0: a.z[1] - block.z[1], 180: block.z[0] - a.z[0], 90: block.x[0] - a.x[0], -90: a.x[1] - block.x[1]}
    turn = min(gaps, key=gaps.get)
    if min(gaps.values()) > 1.6:
        turn = 0 if block.x[1] - block.x[0] >= block.z[1] - block.z[0] else 90
    if block.turn is not None:
        turn = block.turn
    w, d = (block.x[1] - block.x[0], block.z[1] - block.z[0])
    if turn in (90, -90):
        w, d = d, w
    first = len(room.P)
    with room.at(x, z, block.y, turn):
        THINGS[block.what](room, w, d, block.tall)
    assert overhang(room.P[first:], block, a) < DOOR_AJAR, '%s needs more room than the plan gives it' % block.what


def overhang(parts, block, area):
    """How far a piece extends beyond the area that the plan reserves for it, up to the height of a hider's head."""
    V = np.concatenate([part.V for part in parts if not getattr(part, 'borrow', 0)])
    V = V[(V[:, 2] > block.y + 0.15) & (V[:, 2] < block.y + 1.6)]
    V = np.clip(V[:, :2], (area.x[0] + WALL, area.z[0] + WALL), (area.x[1] - WALL, area.z[1] - WALL))
    (x0, z0), (x1, z1) = V.min(0), V.max(0)
    return max(block.x[0] - x0, x1 - block.x[1], block.z[0] - z0, z1 - block.z[1])
