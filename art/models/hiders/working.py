"""Clips for filling crystals, opening chests and treating wounds."""
from poses import *


def working(s):
    reach = pose(
        STAND,
        root=(0, 0.03, -0.05),
        lean=(6, 0, 0),
        back=(10, 0, 0),
        gaze=(-2, 0, 0),
        handL=(0.14, 0.34, 0.86),
        handR=(0.12, 0.36, 0.90),
        arm=(0, 30, 4),
        palm=(-70, 55, 8),
        footR=(0, 0.10, 0),
    )
    heave = add(reach, root=(0, -0.02, -0.04), hand=(0.02, -0.06, -0.12), back=(8, 0, 0), gaze=(10, 0, 0))
    s.play(
        'chest_open',
        1300,
        (0, STAND),
        (320, heave),
        (520, heave),
        (860, add(reach, root=(0, 0.01, 0.02), hand=(0.02, 0.01, 0.05), gaze=(-10, 0, 0))),
        (1300, reach),
    )
    stoop = pose(
        CROUCH,
        root=(0, 0.02, -0.27),
        lean=(20, 0, 0),
        back=(46, 0, 0),
        gaze=(40, 0, 0),
        handR=(0.06, 0.36, 0.16),
        handL=(0.18, 0.16, 0.40),
        armR=(0, 30, 0),
        palmR=(-60, 30, 5),
    )
    hold = pose(STAND, handL=(0.05, 0.22, 0.86), handR=(0.06, 0.24, 0.88), palm=(30, 10, 30), gaze=(24, 0, 0))
    tuck = pose(STAND, handR=(0.23, -0.06, 0.70), armR=(1, 60, 0), gaze=(14, -4, -34), back=(8, -4, -12))
    s.play(
        'gems_pickup',
        4367,
        (0, STAND),
        (560, stoop),
        (800, add(stoop, palmR=(0, 0, 50))),
        (1000, add(stoop, palmR=(0, 0, 50))),
        (1600, hold),
        (1950, add(hold, hand=(0, 0.02, 0.05), gaze=(-6, 6, 0))),
        (2500, add(hold, gaze=(-2, -7, 4))),
        (3000, tuck),
        (3350, add(tuck, handR=(0, 0, -0.05))),
        (3900, pose(STAND, gaze=(0, 0, 16))),
        (4367, STAND),
    )
    lift = pose(
        STAND,
        root=(0, -0.02, 0.01),
        back=(-12, 0, 0),
        gaze=(-24, 0, 0),
        hand=(0.10, 0.20, 1.14),
        arm=(1, 50, 10),
        palm=(0, 0, 30),
        foot=(0.01, 0, 0.02),
        sole=(-20, 0, 20),
    )
    press = pose(reach, root=(0, 0.07, -0.06), lean=(12, 0, 0), hand=(0.07, 0.40, 0.92), gaze=(4, 0, 0))
    awe = pose(
        STAND,
        root=(0, -0.05, -0.05),
        back=(-8, 0, 0),
        gaze=(-18, 0, 0),
        hand=(0.25, 0.20, 0.92),
        arm=(1, 50, 8),
        palm=(20, 20, 5),
        footL=(0, -0.06, 0),
    )
    hop = pose(
        STAND,
        root=(0, -0.02, 0.05),
        back=(-6, 0, 0),
        gaze=(-14, 6, 0),
        hand=(0.13, 0.19, 1.02),
        arm=(1, 50, 10),
        palm=(0, 0, 55),
        foot=(0, 0, 0.075),
        sole=(-35, 0, 20),
        knee=(10, 0, 0),
    )
    s.play(
        'gems_mount',
        3267,
        (0, STAND),
        (420, lift),
        (560, lift),
        (800, press),
        (1050, press),
        (1450, awe),
        (1850, awe),
        (2050, add(pose(STAND, hand=(0.16, 0.14, 0.86)), root=(0, 0, -0.06))),
        (2250, hop),
        (2450, add(STAND, root=(0, 0, -0.05))),
        (2800, pose(STAND, gaze=(0, 4, 10))),
        (3267, STAND),
    )
    up = pose(
        STAND,
        root=(0, 0.02, 0.0),
        back=(-6, 0, 0),
        gaze=(-26, 0, 0),
        handL=(0.12, 0.24, 1.13),
        handR=(0.12, 0.24, 1.05),
        arm=(1, 40, 10),
        palm=(-60, 30, 12),
        foot=(0, 0, 0.03),
        sole=(-24, 0, 24),
    )
    s.play('reachedup', 467, (0, up), (233, add(mirror(up), root=(0, 0, 0.008))), loop=True)
    low = pose(
        CROUCH, gaze=(-24, 0, 0), back=(24, 0, 0), handL=(0.12, 0.28, 0.98), handR=(0.12, 0.28, 0.90), arm=(0, 40, 10), palm=(-60, 30, 12)
    )
    s.play('reachedup_slip', 467, (0, low), (233, pose(low, handL=low['handR'], handR=low['handL'])), loop=True)
    put = pose(KNEEL, hand=(0.10, 0.34, 0.28), gaze=(34, 0, 0), lean=(14, 0, 0), palm=(0, 0, 25))
    s.play(
        'putdown',
        1833,
        (0, STAND),
        (220, pose(STAND, hand=(0.09, 0.24, 0.84), gaze=(16, 0, 0), palm=(0, 0, 20))),
        (600, put),
        (760, add(put, hand=(0.06, -0.03, 0.03))),
        (1100, pose(KNEEL, hand=(0.18, 0.16, 0.46), gaze=(16, 8, 0), back=(12, 0, 0))),
        (1500, pose(STAND, gaze=(20, 4, 0))),
        (1833, STAND),
    )
    wrap = lambda x, z, g: pose(
        KNEEL, handL=(0.11 + x, 0.28, 0.30 + z), handR=(0.11 - x, 0.30, 0.30 - z), gaze=(32, g, g), arm=(0, 30, 0), palm=(-70, 25, 25)
    )
    s.play(
        'treat_else',
        4000,
        (0, wrap(0, 0, 0)),
        (380, wrap(0.05, 0.07, 3)),
        (760, wrap(-0.04, -0.02, -3)),
        (1140, wrap(0.05, 0.08, 3)),
        (1520, wrap(-0.04, -0.02, -2)),
        (1900, wrap(0.03, 0.0, 2)),
        (2150, pose(wrap(0, 0, 0), gaze=(2, 4, 52), back=(14, 0, 16))),
        (2600, pose(wrap(0, 0, 0), gaze=(2, 4, 48), back=(14, 0, 14))),
        (2950, wrap(0, -0.03, 0)),
        (3300, wrap(0.02, -0.05, 2)),
        (3650, wrap(-0.02, 0, -2)),
        loop=True,
        breaths=3,
    )
    arm = lambda a: pose(
        KNEEL,
        back=(24, 4, 6),
        gaze=(26, 4, 16),
        handL=(0.06, 0.24, 0.56),
        armL=(1, 30, 0),
        palmL=(20, 0, 40),
        handR=(-0.08 + 0.05 * sn(a), 0.21 + 0.05 * cs(a), 0.58 + 0.05 * cs(a, 0.1)),
        armR=(1, 40, 0),
        palmR=(-20, 0, 45),
    )
    s.play(
        'treat_self',
        3800,
        (0, STAND),
        (450, arm(0)),
        *((600 + 170 * i, arm(i / 4)) for i in range(11)),
        (2600, pose(arm(0), handR=(0.12, 0.30, 0.64), gaze=(20, 8, 10))),
        (2900, pose(arm(0), gaze=(14, -6, 10))),
        (3300, add(STAND, root=(0, 0, -0.05))),
        (3800, STAND)
    )
