"""Clips for getting into a wardrobe and out again."""
from poses import *


def hiding(s):
    part = pose(STAND, lean=(6, 0, 0), gaze=(6, 0, 0), hand=(0.10, 0.30, 0.84), arm=(0, 35, 4), palm=(-40, 30, 25))
    duck = pose(CROUCH, root=(0, 0.08, -0.24), lean=(20, 0, 0), hand=(0.24, 0.22, 0.66), gaze=(10, 0, 14), footL=(0.02, 0.14, 0))
    shut = pose(
        CROUCH,
        root=(0, 0.0, -0.30),
        lean=(2, 0, 0),
        back=(34, 0, 0),
        hand=(0.05, 0.20, 0.79),
        palm=(-30, 0, 40),
        gaze=(8, 0, 0),
        foot=(0.0, 0.0, 0),
        sole=(0, 4, 0),
    )
    s.play(
        'wardrobe_in',
        1533,
        (0, STAND),
        (200, part),
        (380, add(part, hand=(0.14, -0.04, 0))),
        (680, duck),
        (950, shut),
        (1250, add(shut, back=(6, 0, 0), gaze=(6, 0, 0))),
        (1533, add(shut, back=(8, 0, 0), gaze=(10, 0, 0))),
        shiver=0.6,
    )
    crack = add(shut, root=(0, 0.03, 0.08), hand=(0.02, 0.04, 0.06), gaze=(-8, 0, 0))
    step = pose(
        STAND,
        root=(0, 0.03, -0.09),
        lean=(10, 0, 0),
        back=(18, 0, 0),
        hand=(0.22, 0.20, 0.78),
        arm=(0, 40, 4),
        footL=(0, 0.14, 0.02),
        gaze=(4, 0, 22),
    )
    s.play(
        'wardrobe_out',
        3267,
        (0, shut),
        (400, crack),
        (700, pose(crack, gaze=(-2, 0, 38))),
        (1100, pose(crack, gaze=(-2, 0, 34))),
        (1400, pose(crack, gaze=(0, 0, -36))),
        (1750, pose(crack, gaze=(0, 0, -32))),
        (2200, step),
        (2500, pose(step, footL=(0, 0.06, 0), gaze=(2, 0, -20))),
        (2850, pose(STAND, gaze=(2, 0, 12))),
        (3267, STAND),
    )
    s.alias('wardrobe_single_in', 'wardrobe_in')
    s.alias('wardrobe_single_out', 'wardrobe_out')
    # played 1.8 times as fast; the figure disappears after 540 to 1000 ms of it
    s.play('hide', 1000, (0, STAND), (150, part), (400, duck), (640, shut), (1000, add(shut, back=(8, 0, 0), gaze=(8, 0, 0))), lag=0.6)
    s.play(
        'leave',
        1500,
        (0, shut),
        (220, add(crack, hand=(0.10, 0.04, 0.04))),
        (560, step),
        (820, pose(step, gaze=(2, 0, -26), footL=(0, 0.05, 0))),
        (1150, pose(STAND, gaze=(0, 0, -14))),
        (1500, STAND),
    )
