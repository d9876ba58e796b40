"""Clips for hiders who are standing still."""
from poses import *


def standing(s):
    def look(turn, down=4):
        """Looks to one side, and shifts the weight to that side."""
        side = turn / 15
        return pose(
            STAND,
            root=(0.014 * side, 0, -0.013),
            hips=(0, 3.5 * side, 0),
            back=(9, -2 * side, 0.25 * turn),
            gaze=(down, -0.15 * turn, turn),
        )

    s.play(
        'stand',
        1600,
        (0, look(0)),
        (420, look(14, 2)),
        (760, look(11, 3)),
        (1120, look(-15, 5)),
        (1380, look(-11, 5)),
        loop=True,
        shiver=0.5,
    )
    peek = lambda turn: pose(CROUCH, gaze=(0, -turn * 0.1, turn), back=(38, 0, turn * 0.15))
    s.play('stand_slip', 1333, (0, peek(0)), (330, peek(20)), (560, peek(17)), (950, peek(-18)), (1150, peek(-14)), loop=True)
    hug = pose(
        CROUCH,
        root=(0, -0.07, -0.335),
        lean=(4, 0, 0),
        back=(44, 0, 0),
        gaze=(26, 0, 0),
        foot=(0.02, 0.03, 0),
        sole=(0, 6, 0),
        knee=(6, 0, 0),
        handL=(0.08, 0.27, 0.40),
        handR=(0.06, 0.30, 0.43),
        arm=(0, 35, 8),
        palm=(0, 0, 40),
    )
    s.play(
        'squat',
        2600,
        (0, hug),
        (700, add(hug, lean=(5, 1, 0), gaze=(6, 2, 4))),
        (1500, add(hug, lean=(-2, 0, 0), gaze=(-16, -2, -10))),
        (2000, add(hug, gaze=(-12, 0, 8))),
        loop=True,
        shiver=0.8,
    )
    dizzy = lambda a: pose(
        EASY,
        lean=(4 * sn(a), 6 * cs(a), 0),
        root=(0.02 * cs(a), -0.01 * sn(a), -0.05),
        back=(16 + 5 * sn(a, 0.1), 7 * cs(a, 0.1), 0),
        gaze=(18 + 9 * sn(a, -0.15), 14 * cs(a, -0.15), 5),
        handL=(0.20, 0.10, 0.60),
        handR=(0.19, 0.08, 0.61),
        foot=(0.02, 0, 0),
    )
    s.play('stun', 1333, *((1333 * i / 6, dizzy(i / 6)) for i in range(6)), loop=True, breaths=1)
