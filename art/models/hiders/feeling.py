"""Clips for surprise and discovery, and for the poses in the lobby."""
from poses import *


def feeling(s):
    lean_in = pose(
        STAND,
        root=(0, 0.06, -0.05),
        lean=(12, 0, 0),
        gaze=(-2, 8, 0),
        footR=(0, 0.12, 0),
        handR=(0.04, 0.20, 1.02),
        armR=(1, 60, 8),
        palmR=(-20, 0, 10),
    )
    point = pose(
        EASY,
        root=(0, 0.02, -0.03),
        back=(2, 0, 14),
        gaze=(0, 0, 0),
        handR=(0.10, 0.41, 0.93),
        armR=(1, 20, 4),
        palmR=(-20, 0, 30),
        handL=(0.07, 0.15, 0.80),
        armL=(1, 25, 4),
    )
    s.play(
        'find',
        2000,
        (0, STAND),
        (260, add(STAND, root=(0, -0.03, 0.02), gaze=(-12, 0, 0))),
        (620, lean_in),
        (900, add(lean_in, gaze=(0, -14, 0))),
        (1180, point),
        (1330, add(point, handR=(0, 0.01, 0.03))),
        (1560, pose(point, gaze=(0, 0, 30))),
        (2000, STAND),
    )
    jump = pose(
        STAND,
        root=(0, -0.08, 0.05),
        lean=(-8, 0, 0),
        back=(-12, 0, 0),
        gaze=(-12, 0, 0),
        hand=(0.27, 0.18, 0.98),
        arm=(1, 60, 16),
        palm=(20, 30, 0),
        foot=(0.03, -0.04, 0.07),
        sole=(-20, 6, 0),
    )
    cover = pose(
        STAND,
        root=(0, -0.07, -0.07),
        lean=(-4, 0, 0),
        back=(14, 0, 0),
        gaze=(2, 0, 0),
        hand=(0.055, 0.21, 1.00),
        arm=(1, 45, 12),
        palm=(-20, 0, 25),
        foot=(0.0, -0.06, 0),
    )
    s.play(
        'surprised',
        1467,
        (0, STAND),
        (110, add(STAND, root=(0, 0, -0.05))),
        (250, jump),
        (430, add(cover, root=(0, 0, -0.04))),
        (1000, cover),
        (1467, STAND),
        shiver=1.6,
        lag=0.6,
    )
    sweep = pose(
        EASY,
        root=(0, -0.02, -0.07),
        hips=(0, 0, -6),
        back=(34, 0, -6),
        gaze=(26, 0, 0),
        handR=(0.05, 0.20, 0.72),
        armR=(1, 40, 0),
        handL=(0.36, -0.10, 0.86),
        armL=(1, 50, 8),
        palmL=(60, 20, 0),
        footL=(0, 0.10, 0),
        footR=(0, -0.06, 0),
    )
    flourish = pose(
        EASY, back=(-2, 0, 6), gaze=(-4, 6, 0), handR=(0.30, 0.14, 1.04), armR=(1, 40, 10), palmR=(50, 20, 0), handL=(0.14, 0.10, 0.76)
    )
    hip = pose(
        EASY,
        root=(0.015, 0, -0.01),
        hips=(0, 5, 0),
        back=(-3, 0, 0),
        gaze=(-3, 7, 6),
        hand=(0.185, 0.03, 0.70),
        arm=(1, 70, 0),
        palm=(-60, 20, 35),
        footR=(0.02, 0.03, 0),
        soleR=(0, 20, 0),
    )
    s.play(
        'relax',
        4000,
        (0, EASY),
        (330, flourish),
        (600, add(flourish, handR=(0.03, 0, 0.03))),
        (950, sweep),
        (1350, sweep),
        (1800, hip),
        (2500, add(hip, gaze=(0, -12, -10), hips=(0, -8, 0), root=(-0.03, 0, 0))),
        (3300, hip),
        (4000, STAND),
    )
    proud = lambda b: pose(
        EASY,
        root=(0.012 * b, 0, -0.01),
        hips=(0, 3 * b, 0),
        back=(-2, 0, 3 * b),
        gaze=(-2, 3 * b, 7 * b),
        handL=(0.10, 0.15, 0.88),
        armL=(1, 40, 2),
        palmL=(0, 0, 55),
        handR=(0.205, 0.05, 0.62),
    )
    s.play('xinshou_pose1', 4000, (0, proud(0)), (1000, proud(1)), (2000, proud(0.2)), (3000, proud(-1)), loop=True)
    cheer = pose(
        EASY,
        root=(0, 0.0, 0.0),
        hips=(0, 0, -6),
        back=(-8, 0, -4),
        gaze=(-8, 8, 0),
        handR=(0.24, 0.16, 1.14),
        armR=(1, 35, 14),
        palmR=(40, 10, 0),
        handL=(0.17, 0.05, 0.70),
        armL=(1, 65, 0),
        palmL=(-60, 20, 35),
    )
    s.play(
        'xinshou_pose2',
        2200,
        (0, proud(0)),
        (200, add(proud(0), root=(0, 0, -0.05))),
        (450, cheer),
        (650, add(cheer, handR=(0.06, 0, 0), palmR=(0, 0, 0))),
        (850, add(cheer, handR=(-0.03, 0, 0))),
        (1050, add(cheer, handR=(0.06, 0, 0))),
        (1300, cheer),
        (1750, proud(0.6)),
        (2200, proud(0)),
    )
