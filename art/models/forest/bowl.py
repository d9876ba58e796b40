"""The forest's grail, made of wood and roots, and the seal that covers the gate's crimson one when the way out is free."""
import export
import grail
from glade import *
from grail import BOWL
from plan import GRAIL, WAY_OUT
from signs import FREED, discs

SEAL = (0.62, 0, 2.4)  # measured from the way out


def add_grail(glb):
    glow = grail.add_grail(glb, GRAIL, bowl)
    middle = PLAN[:3, :3] @ (grail.from_water(GRAIL, WAY_OUT) + SEAL)
    export.still(glb, glow, 'gate_freed', 'gate_freed', *discs([(middle, a3(0, 1.27, 0), a3(0, 0, 1.27))], FREED))


def bowl(room):
    """Draws the grail like a flower with nine wooden petals, held by roots that end in glowing buds."""
    lobes = lambda a, t, r, y: (r * (1 + 0.05 * np.cos(9 * a)) * np.cos(a), r * (1 + 0.05 * np.cos(9 * a)) * np.sin(a), y + 0.07 * t * np.cos(9 * a))
    outside = [(0.02, -0.1), (0.34, -0.04), (0.8, 0.1), (1.16, 0.3), (1.36, 0.6)]
    grooves = lambda V: 0.5 + 0.5 * np.cos(9 * np.arctan2(V[:, 1], V[:, 0])) ** 2
    room.lathe((0, 0, BOWL), outside, 'plain', 36, lobes, tint='#b07c48', cap1=False, grad=grooves)
    room.lathe((0, 0, BOWL), [(1.36, 0.6), (1.24, 0.42), (0.9, 0.22), (0.02, 0.12)], 'plain', 36, tint='#3f9a8c', cap1=False)
    for r, y, thick, tint in ((0.82, 0.09, 0.035, '#4a2616'), (1.2, 0.31, 0.04, '#4a2616'), (1.4, 0.61, 0.06, '#ffe0a0')):
        turn = np.linspace(0, 2 * pi, 37)
        ring = np.stack(lobes(turn, y if y > 0.5 else 0.4, r, np.full(37, BOWL + y)), -1)
        room.sweep(ring, np.full(37, thick), 'plain', 5, (0, 0, 1), tint=tint)
    for k in range(9):
        a = (k + 0.5) / 9 * 2 * pi
        at = lambda r, turn, y: (r * math.cos(a + turn), r * math.sin(a + turn), BOWL + y)
        root = spline([at(0.05, -1.2, -0.8 + 0.12 * (k % 3)), at(0.16, -0.7, -0.42), at(0.5, -0.3, -0.06), at(1.0, -0.08, 0.14), at(1.42, 0, 0.46), at(1.6, 0.04, 0.78), at(1.44, 0.1, 0.98)], 12)
        room.sweep(root, np.interp(np.linspace(0, 1, 12), (0, 0.3, 0.8, 1), (0.012, 0.055, 0.05, 0.015)), 'plain', 5, (0, 0, 1), tint='#d8a24c' if k % 3 else '#8a5a34')
        room.lathe(at(1.44, 0.1, 0.98), [(0.001, -0.06), (0.065, 0.02), (0.001, 0.15)], 'plain', 5, tint='#60e8d0', angle=10, cap1=False)
