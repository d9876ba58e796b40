"""Clips of hiders who have become puppets."""
from poses import *


def puppets(s):
    """They move as if they hung on invisible strings: the pulled part moves first, and the rest follows loosely."""
    heap = pose(
        FALLEN,
        root=(0, -0.06, -0.385),
        lean=(64, 0, 0),
        back=(40, 0, 0),
        gaze=(80, 16, 0),
        handL=(0.26, 0.22, 0.05),
        handR=(0.22, 0.12, 0.05),
        knee=(50, 0, 0),
    )
    tug = lambda p, **k: pose(p, **k)
    wristR = tug(heap, handR=(0.26, 0.20, 0.62), palmR=(-90, -60, 10), armR=(0, 60, 20), back=(34, -8, 0))
    both = tug(
        wristR, handL=(0.28, 0.20, 0.66), palmL=(-90, -60, 10), armL=(0, 60, 20), root=(0, -0.05, -0.33), lean=(44, 0, 0), gaze=(66, -14, 0)
    )
    knees = tug(
        both, root=(0, -0.05, -0.27), lean=(12, 0, 0), back=(30, 0, 0), gaze=(58, 12, 0), handL=(0.32, 0.12, 0.88), handR=(0.30, 0.10, 0.80)
    )
    hung = pose(
        EASY,
        root=(0, 0, 0.02),
        lean=(-2, 0, 0),
        back=(22, 0, 0),
        gaze=(52, 16, 0),
        handL=(0.32, 0.10, 0.98),
        handR=(0.30, 0.12, 0.90),
        arm=(0, 70, 22),
        palm=(-90, -65, 15),
        foot=(-0.02, -0.02, 0.03),
        sole=(-40, -14, 20),
        knee=(-8, 0, 0),
    )
    swing = add(hung, lean=(4, 6, 0), root=(0.03, 0, -0.01), gaze=(0, -26, 0))
    land = pose(EASY, root=(0, 0, -0.09), back=(30, 0, 0), gaze=(44, -14, 0), hand=(0.20, 0.10, 0.58), sole=(0, -14, 0), knee=(-12, 0, 0))
    wake = pose(EASY, root=(0, 0, -0.04), back=(12, 0, 0), gaze=(-4, 0, 0), hand=(0.20, 0.08, 0.60), sole=(0, -12, 0), knee=(-8, 0, 0))
    s.play(
        'puppet_rise',
        13000,
        (0, heap),
        (1600, heap),
        (1750, add(heap, handR=(0, 0, 0.06))),
        (1900, heap),
        (2700, heap),
        (3000, wristR),
        (3900, wristR),
        (4200, both),
        (5200, add(both, gaze=(0, 20, 0))),
        (5900, knees),
        (7000, add(knees, gaze=(4, -22, 0), root=(0.02, 0, 0))),
        (7700, hung),
        (8300, swing),
        (8900, add(mirror(swing), root=(0, 0, 0.01))),
        (9500, hung),
        (9750, land),
        (10700, add(land, gaze=(4, 6, 0))),
        (10900, wake),
        (11500, wake),
        (11620, add(wake, gaze=(0, 24, 0))),
        (12300, add(wake, gaze=(0, 24, 0))),
        (13000, STAND),
        breath=0.3,
        lag=1.6,
    )
    back = pose(
        EASY,
        root=(0, -0.06, -0.05),
        lean=(-8, 0, -8),
        back=(-10, 0, -26),
        gaze=(0, 14, 6),
        handR=(0.26, -0.06, 1.14),
        armR=(1, 80, 20),
        palmR=(-60, -50, 20),
        handL=(0.28, 0.14, 0.98),
        armL=(1, 70, 16),
        palmL=(-60, -50, 20),
        footL=(0, 0.06, 0.05),
    )
    claw = pose(
        EASY,
        root=(0, 0.14, -0.12),
        lean=(18, 0, 6),
        back=(22, 0, 26),
        gaze=(2, -10, 0),
        handR=(0.0, 0.40, 0.72),
        armR=(1, 40, 0),
        palmR=(-40, 10, 40),
        handL=(0.22, 0.05, 0.66),
        footL=(0, 0.22, 0),
        footR=(0, -0.12, 0.04),
        soleR=(-36, 0, 30),
    )
    s.play(
        'puppet_attack',
        1500,
        (0, wake),
        (300, back),
        (470, back),
        (600, claw),
        (780, add(claw, handR=(-0.08, -0.10, -0.12), back=(6, 0, 8))),
        (1100, pose(land, gaze=(24, 14, 0))),
        (1500, wake),
        lag=0.5,
    )
    laugh = lambda k: pose(
        EASY,
        root=(0, 0, -0.02 - 0.025 * k),
        back=(-10 + 16 * k, 0, 0),
        gaze=(-30 + 14 * k, 12, 0),
        hand=(0.20 - 0.03 * k, 0.12, 0.80 + 0.04 * k),
        arm=(1, 70, 10 + 14 * k),
        palm=(-80, -50, 20),
        sole=(0, -12, 0),
        knee=(-8, 0, 0),
    )
    s.play(
        'puppet_laugh',
        2900,
        (0, wake),
        (350, laugh(0)),
        *((500 + 125 * i, laugh(i % 2)) for i in range(15)),
        (2450, pose(wake, gaze=(10, 26, 0))),
        (2900, wake),
        lag=0.6
    )
    s.play(
        'puppet_hit',
        2000,
        (0, wake),
        (120, pose(hung, gaze=(-30, 20, 30), back=(-20, 0, 20))),
        (420, land),
        (700, add(land, gaze=(0, 30, 0))),
        (1500, land),
        (1700, wake),
        (2000, wake),
        lag=0.6,
    )
    bend = pose(wake, root=(0, 0.04, -0.07), lean=(16, 0, 0), back=(18, 0, 0), gaze=(4, 0, 0), hand=(0.22, 0.22, 0.60), palm=(-70, -30, 15))
    s.play(
        'look',
        2600,
        (0, wake),
        (500, bend),
        (700, add(bend, gaze=(0, 30, 0))),
        (1300, add(bend, gaze=(0, 30, 0))),
        (1420, add(bend, gaze=(0, -30, 0))),
        (2100, add(bend, gaze=(0, -30, 0))),
        (2600, wake),
        breath=0.3,
    )
