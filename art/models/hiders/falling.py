"""Clips for being hit, falling, being caught and being converted."""
from poses import *


def down(s):
    s.play(
        'fall',
        1333,
        (0, FALLEN),
        (600, add(FALLEN, back=(5, 0, 0), gaze=(8, 3, 4), root=(0, 0, -0.012))),
        loop=True,
        breath=2.5,
        shiver=0.4,
    )
    s.play(
        'absorb',
        1067,
        (0, HANGING),
        (300, add(HANGING, back=(-5, 3, 0), gaze=(-7, -12, 8), hand=(0.03, 0, 0.03), root=(0, 0, 0.02))),
        (620, add(HANGING, back=(4, -3, 0), gaze=(4, 4, -6), hand=(-0.02, 0.03, -0.03), footL=(0, 0.05, 0.03))),
        loop=True,
        shiver=2.2,
        wind=1,
    )
    thrown = pose(
        EASY,
        root=(0, 0.08, -0.06),
        lean=(16, 0, 8),
        back=(-24, 0, 10),
        gaze=(-24, 8, 10),
        hand=(0.32, -0.10, 0.92),
        arm=(1, 50, 12),
        footL=(0, 0.20, 0),
        footR=(0, -0.20, 0.05),
        soleR=(-40, 0, 30),
        palm=(40, 10, 10),
    )
    stumble = pose(
        EASY,
        root=(0, 0.02, -0.15),
        lean=(22, -4, -4),
        back=(34, 0, -6),
        gaze=(26, -6, -8),
        handL=(0.24, 0.30, 0.62),
        handR=(0.26, 0.22, 0.56),
        arm=(1, 45, 4),
        footL=(0.02, -0.14, 0.04),
        footR=(0.02, 0.16, 0),
        soleL=(-34, 0, 30),
        palm=(-60, 30, 5),
    )
    catch = pose(CROUCH, gaze=(14, 4, 24), back=(30, 0, 12), handL=(0.12, 0.18, 0.52), handR=(0.06, 0.15, 0.80))
    s.play(
        'hit1',
        1500,
        (0, pose(STAND, back=(-4, 0, 0))),
        (110, thrown),
        (260, thrown),
        (560, stumble),
        (820, add(mirror(stumble), root=(0, 0, -0.02))),
        (1120, catch),
        (1500, STAND),
        lag=0.6,
    )
    s.play(
        'hit2',
        1000,
        (0, STAND),
        (110, add(thrown, lean=(-8, 0, -24), gaze=(0, 14, -30))),
        (300, pose(stumble, root=(0, 0, -0.09), lean=(10, 6, -16))),
        (640, pose(catch, root=(0, 0, -0.08))),
        (1000, STAND),
        lag=0.6,
    )
    s.play(
        'catched',
        667,
        (0, STAND),
        (130, pose(thrown, root=(0, -0.05, 0.02), lean=(-10, 0, 0))),
        (360, pose(HANGING, root=(0, -0.03, 0.14), hand=(0.16, 0.14, 0.96), gaze=(-16, 0, 12))),
        (667, pose(HANGING, root=(0, -0.03, 0.12), hand=(0.12, 0.13, 1.0), gaze=(-22, -6, -10))),
        shiver=2,
        lag=0.7,
    )
