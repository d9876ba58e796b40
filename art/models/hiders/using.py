"""Clips for potions, relics, weapons, and skills with similar movements."""
from poses import *


def using(s):
    def drink(name, base, low=0):
        flask = pose(base, handR=(0.03, 0.22, 0.86 - low), handL=(0.04, 0.20, 0.80 - low), palmR=(0, 0, 45), gaze=(22, 0, 0))
        pull = pose(flask, handL=(0.15, 0.22, 0.90 - low), palmL=(0, 0, 45), gaze=(14, 8, 8))
        sip = pose(
            base,
            back=(base['back'][0] - 14, 0, 0),
            gaze=(-26, 0, 0),
            handR=(0.015, 0.235, 1.06 - low * 0.8),
            armR=(1, 62, 10),
            palmR=(20, 0, 45),
            handL=(0.10, 0.17, 0.80 - low),
        )
        gulp = add(sip, gaze=(-6, 0, 0), handR=(0, 0, 0.02), back=(-3, 0, 0))
        wipe = pose(
            base,
            handL=(-0.02, 0.21, 1.03 - low * 0.8),
            armL=(1, 70, 8),
            palmL=(-30, 0, 30),
            gaze=(6, -6, -10),
            handR=(0.17, 0.17, 0.74 - low),
        )
        s.play(
            name,
            4000,
            (0, base),
            (420, flask),
            (760, pull),
            (1000, pull),
            (1400, sip),
            (1650, gulp),
            (1900, sip),
            (2150, gulp),
            (2400, sip),
            (2650, gulp),
            (2850, sip),
            (3150, wipe),
            (3450, add(wipe, handL=(-0.05, 0, 0))),
            (3750, pose(base, gaze=(2, 0, 0))),
            loop=True,
            breaths=2,
        )

    drink('drink', STAND)
    drink('drink_slip', CROUCH, 0.02)
    s.alias('usedrug', 'drink')
    wind = pose(
        EASY,
        root=(0, -0.05, -0.05),
        lean=(-6, 0, -10),
        hips=(0, 0, -12),
        back=(-8, -4, -26),
        gaze=(4, 0, 8),
        handR=(0.24, -0.16, 1.08),
        armR=(1, 70, 12),
        palmR=(30, 0, 45),
        handL=(0.14, 0.28, 0.90),
        footL=(0, 0.08, 0.03),
        soleL=(14, 0, 0),
    )
    throw = pose(
        EASY,
        root=(0, 0.08, -0.10),
        lean=(12, 0, 6),
        hips=(0, 0, 12),
        back=(26, 4, 24),
        gaze=(16, 0, -4),
        handR=(0.06, 0.38, 0.66),
        armR=(1, 30, 0),
        palmR=(-40, 0, 5),
        handL=(0.24, -0.10, 0.70),
        footL=(0, 0.16, 0),
        footR=(0, -0.08, 0.04),
        soleR=(-34, 0, 30),
    )
    s.play(
        'usersmoke',
        1467,
        (0, STAND),
        (330, wind),
        (500, wind),
        (660, throw),
        (860, add(throw, root=(0, 0, -0.02), handR=(-0.06, -0.05, -0.08))),
        (1150, pose(CROUCH, handL=(0.05, 0.2, 0.95), root=(0, -0.05, -0.12), gaze=(8, 0, 0))),
        (1467, STAND),
        lag=0.7,
    )
    raise_ = pose(
        STAND,
        root=(0, -0.01, -0.01),
        back=(-10, 0, 0),
        gaze=(-20, 0, 0),
        handL=(0.07, 0.19, 1.16),
        handR=(0.07, 0.19, 1.18),
        arm=(1, 55, 14),
        palm=(0, 0, 35),
        foot=(0.01, 0, 0.02),
        sole=(-14, 0, 14),
    )
    bow = pose(STAND, back=(18, 0, 0), gaze=(26, 0, 0), handL=(0.05, 0.19, 0.86), handR=(0.05, 0.20, 0.89), palm=(10, 0, 40))
    s.play(
        'userelic',
        2333,
        (0, STAND),
        (380, bow),
        (525, bow),
        (900, raise_),
        (1050, add(raise_, hand=(0.05, 0, 0.02), gaze=(-6, 0, 0))),
        (1500, add(raise_, hand=(0.09, 0, -0.03))),
        (1900, pose(STAND, hand=(0.12, 0.18, 0.80), gaze=(8, 0, 0))),
        (2333, STAND),
        shiver=0.4,
    )
    stab = pose(
        EASY,
        root=(0, 0.12, -0.14),
        lean=(24, 0, 0),
        hips=(0, 0, 14),
        back=(12, 0, 26),
        gaze=(4, 0, 0),
        handR=(0.08, 0.42, 0.84),
        armR=(1, 40, 4),
        palmR=(-20, 0, 55),
        handL=(0.24, -0.16, 0.78),
        footL=(0, 0.20, 0),
        footR=(0, -0.26, 0.05),
        soleR=(-50, 0, 40),
    )
    s.play(
        'userflash',
        1000,
        (0, pose(CROUCH, handR=(0.16, -0.04, 0.74))),
        (60, stab),
        (300, stab),
        (430, add(stab, lean=(-10, 0, 0), root=(0, -0.03, -0.03))),
        (700, pose(CROUCH, gaze=(4, 0, -24))),
        (1000, STAND),
        lag=0.5,
    )
    show = pose(
        EASY,
        root=(0, 0.03, -0.04),
        lean=(4, 0, 0),
        hips=(0, 0, 8),
        back=(-4, 0, 18),
        gaze=(-6, 0, 0),
        handR=(0.10, 0.31, 1.08),
        armR=(1, 45, 12),
        palmR=(0, 0, 50),
        handL=(0.10, 0.13, 0.78),
        armL=(1, 25, 4),
        palmL=(0, 0, 40),
        footR=(0, 0.10, 0),
        footL=(0.02, -0.06, 0),
    )
    s.play(
        'useartifact',
        1833,
        (0, STAND),
        (300, pose(STAND, handR=(0.16, 0.06, 0.70), gaze=(10, 0, -14), back=(12, 0, -10), root=(0, 0, -0.06))),
        (600, show),
        (823, add(show, handR=(0, 0.02, 0.03))),
        (1030, add(show, handR=(0.07, 0, -0.01))),
        (1230, add(show, handR=(-0.05, 0, 0.02))),
        (1430, add(show, handR=(0.05, 0, 0))),
        (1647, add(show, handR=(0, 0.03, 0.02))),
        (1833, pose(STAND, handR=(0.09, 0.22, 0.90))),
        shiver=0.3,
    )
    inhale = pose(STAND, root=(0, -0.01, -0.02), back=(-4, 0, 0), gaze=(8, 0, 0), hand=(0.07, 0.15, 0.84), arm=(1, 30, 10))
    sing = pose(
        STAND,
        root=(0, 0.02, 0.01),
        back=(-16, 0, 0),
        gaze=(-24, 0, 0),
        handL=(0.33, 0.16, 0.92),
        handR=(0.33, 0.16, 0.94),
        arm=(1, 45, 10),
        palm=(60, 10, 8),
        foot=(0.015, 0, 0.015),
        sole=(-10, 4, 10),
        knee=(2, 0, 0),
    )
    s.play(
        'skill1',
        1500,
        (0, STAND),
        (380, inhale),
        (600, sing),
        (850, add(sing, hand=(0.02, 0, 0.04), gaze=(-5, 4, 0))),
        (1200, add(sing, hand=(0.03, -0.02, 0.02), gaze=(-2, -4, 0))),
        (1500, pose(STAND, hand=(0.20, 0.18, 0.82), gaze=(-4, 0, 0))),
        shiver=0.9,
    )
