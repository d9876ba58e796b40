"""The castle's grail, and the seal that covers the gate's crimson one when the way out is free."""
import assemble
import export
import grail
from details import *
from grail import BOWL
from room import CastleRoom

FOOT = (0.0374, 14.564, 0.002)  # (x, z, y)
GATE_SEAL = (0, -1.38, 2.2)


def add_grail(glb):
    glow = grail.add_grail(glb, FOOT, bowl)
    room = CastleRoom('seal')
    room.disc(grail.from_water(FOOT, GATE_SEAL), 1.32, 'light', 'freed', (0, 1))
    V, uv, _ = export.plain_parts(assemble.turn(room).P)
    export.still(glb, glow, 'gate_freed', 'castle_light', V, uv)


# Gold doesn't look like one colour: it has dark and light bands from the foot to the rim, like reflections of a dark hall.
BANDS = [(-0.1, '#2a6a60'), (0.02, '#3a3026'), (0.14, '#4a2616'), (0.30, '#8a4e1c'), (0.40, '#d89838'), (0.45, '#fff0b8'), (0.49, '#a8661e'), (0.60, '#4a2414'), (0.68, '#c88a34')]


def gilded(part, bands, lobes=0, dark=0.38):
    """Colours a shape by height, and makes the grooves between its lobes darker."""
    stops = np.array([h for h, _ in bands])
    colours = np.array([hexc(c) for _, c in bands])
    h = part.V[:, 2] - BOWL
    part.tint = np.stack([np.interp(h, stops, colours[:, k]) for k in range(3)], 1)
    if lobes:
        ridge = np.abs(np.cos(lobes / 2 * np.arctan2(part.V[:, 1], part.V[:, 0])))
        part.tint = part.tint * (dark + (1.12 - dark) * ridge**0.8)[:, None]
    part.tint = part.tint.clip(0, 1)


def bowl(room):
    """Draws the grail like an open flower of old gold: twelve lobes, a bright rim, leaves that hold it and a drop of crystal below."""
    y, lobes = BOWL, 12
    lobed = lambda an, t, r, h: ((1 + 0.05 * np.abs(np.cos(lobes / 2 * an))) * r * np.cos(an), (1 + 0.05 * np.abs(np.cos(lobes / 2 * an))) * r * np.sin(an), h + 0 * an)
    outside = [(0.10, -0.12), (0.2, -0.06), (0.42, 0.0), (0.72, 0.07), (1.0, 0.18), (1.18, 0.3), (1.28, 0.40), (1.33, 0.45), (1.35, 0.49), (1.36, 0.60), (1.35, 0.66)]
    gilded(room.lathe((0, 0, 0), [(r, y + h) for r, h in outside], 'plain', 72, lobed, angle=80, cap1=False), BANDS, lobes)
    # The inside is gold too, and lit by the water.
    wall = room.lathe((0, 0, 0), [(1.375, y + 0.70), (1.36, y + 0.62), (1.33, y + 0.56), (1.31, y + 0.52), (1.24, y + 0.42), (0.95, y + 0.26), (0.02, y + 0.14)], 'plain', 56, angle=80, cap1=False)
    gilded(wall, [(0.14, '#0e4a48'), (0.42, '#1c7468'), (0.52, '#8affe0'), (0.56, '#4fc0a0'), (0.62, '#7a7a3c'), (0.70, '#6a3c14')])
    rim = room.lathe((0, 0, 0), [(1.40, y + 0.60), (1.46, y + 0.61), (1.50, y + 0.65), (1.49, y + 0.70), (1.44, y + 0.73), (1.375, y + 0.70)], 'plain', 56, angle=80, cap1=False)
    gilded(rim, [(0.60, '#3a1c10'), (0.64, '#8a5018'), (0.68, '#b87a2c'), (0.70, '#c88a34'), (0.73, '#f0c468')])
    for k in range(6):
        a = (k + 0.5) * pi / 3
        c, s = math.cos(a), math.sin(a)
        path = spline([(0.1 * c, 0.1 * s, y - 0.22), (0.66 * c, 0.66 * s, y - 0.07), (1.24 * c, 1.24 * s, y + 0.22), (1.60 * c, 1.60 * s, y + 0.62), (1.52 * c, 1.52 * s, y + 0.98), (1.34 * c, 1.34 * s, y + 1.05)], 11)
        wide = np.interp(np.linspace(0, 1, 11), [0, 0.3, 0.6, 0.85, 1], [0.05, 0.06, 0.11, 0.06, 0.01])
        leaf = room.sweep(path, np.stack([wide, np.full(11, 0.028)], 1), 'plain', 6, (c, s, 0.4), angle=70)
        gilded(leaf, [(-0.22, '#3a1c10'), (0.1, '#6a3616'), (0.45, '#9a6224'), (0.75, '#c48a3c'), (1.0, '#f0cc80'), (1.05, '#fff0c0')])
        room.lathe((1.54 * c, 1.54 * s, y + 0.63), [(0.001, -0.09), (0.075, 0), (0.001, 0.09)], 'plain', 6, tint='#7cffe4', angle=10, cap1=False)
    room.lathe((0, 0, 0), [(0.001, y - 0.78), (0.09, y - 0.5), (0.15, y - 0.3), (0.05, y - 0.16)], 'plain', 6, tint='#7cffe4', angle=10, cap1=False)
    gilded(room.lathe((0, 0, 0), [(0.12, y - 0.30), (0.2, y - 0.24), (0.22, y - 0.18), (0.12, y - 0.1)], 'plain', 12, angle=80, cap1=False), [(-0.3, '#4a2616'), (-0.22, '#ffe0a0'), (-0.1, '#6a3616')])
