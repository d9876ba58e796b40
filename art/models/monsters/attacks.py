"""Clips for what monsters do to hiders: hitting, grabbing, converting, and pulling them by a rope."""
from moves import *

ATTACKS = Moves()

# ---------------------------------------------------------------- attack: it draws back, hangs there, and strikes at 0.6 s
DRAWN = stance(
    root=(0.02, -0.12, -0.07),
    lean=(-4, 0, -16),
    back=(-2, 0, -42),
    gaze=(2, -12, 6),
    face=(18, 24, 0),
    handL=(0.50, 0.52, 1.30),
    palmL=(-40, 10, 18),
    armL=(0, 50),
    handR=(0.60, -0.10, 2.14),
    palmR=(0, 46, 2),
    armR=(0, 70),
    footR=(0.05, -0.26, 0),
)
HANG = add(DRAWN, root=(0, -0.02, 0.03), handR=(0.02, -0.06, 0.06), face=(12,))
STRUCK = stance(
    root=(0.02, 0.24, -0.26),
    lean=(16, 0, 14),
    back=(42, 0, 44),
    gaze=(2, 14, -4),
    face=(36, -10, 0),
    handL=(0.62, -0.10, 1.36),
    armL=(0, 60),
    handR=(-0.12, 0.98, 1.00),
    palmR=(30, -20, 22),
    armR=(0, 40),
    footL=(0.03, 0.52, 0),
    soleL=(0, 6, 0),
    footR=(0.03, -0.30, 0.04),
    soleR=(-30, 14, 30),
)
SWEPT = add(STRUCK, handR=(-0.22, -0.24, -0.14), root=(0, 0.02, -0.02), back=(3, 0, 8), face=(-10,))
LIFTED = add(lerp_pose(HANG, STRUCK, 0.4), footL=(0, 0.05, 0.10))
ATTACKS.move(
    'attack1',
    1300,
    [(0, STANCE), (0.36, DRAWN), (0.48, HANG), (0.545, LIFTED), (0.60, STRUCK), (0.70, SWEPT), (0.86, SWEPT), (1.30, STANCE)],
    lag=0.35,
)

# ---------------------------------------------------------------- what it does to hiders
REACH = stance(
    root=(0, 0.20, -0.22),
    lean=(14, 0, 0),
    back=(44, 0, 0),
    gaze=(10, 0, 0),
    face=(24, 0, 0),
    hand=(0.22, 1.10, 1.18),
    palm=(0, 14, 4),
    arm=(0, 50),
    footL=(0.02, 0.44, 0),
    soleR=(-28, 14, 28),
)
GRIP = add(REACH, hand=(-0.08, -0.10, 0.02), palm=(0, -20, 40), face=(-18,))
HELD = stance(lean=(0, 0, 0), back=(14, 0, 0), gaze=(2, 24, 0), face=(10, 0, 0), hand=(0.16, 0.66, 1.70), palm=(0, 0, 46), arm=(0, 60))
ATTACKS.move(
    'catch',
    1333,
    [(0, STANCE), (0.30, add(STANCE, root=(0, -0.08, -0.05), back=(-8, 0, 0))), (0.50, REACH), (0.60, GRIP), (1.0, HELD), (1.333, HELD)],
)

DIG = stance(root=(0, 0.06, -0.30), lean=(24, 0, 0), back=(50, 0, 0), gaze=(34, 0, 0), hand=(0.26, 0.84, 0.62), palm=(-40, 0, 20), arm=(0, 40))
HAUL = stance(
    root=(0, -0.04, -0.14), lean=(6, 0, 0), back=(28, 0, 0), gaze=(10, 0, 0), face=(14, 0, 0), hand=(0.34, 0.66, 1.40), palm=(60, 0, 50), arm=(0, 60)
)
TORN = stance(
    root=(0, -0.04, 0), lean=(-4, 0, 0), back=(-14, 0, 0), gaze=(-16, 0, 0), face=(36, 24, 0), hand=(0.56, 0.28, 2.20), palm=(20, 20, 0), arm=(0, 70)
)


def strain(p, t):
    s = bump(t, 0.5, 0.7, 1.15, 1.28)
    return add(p, back=(1.6 * wave(t, 0.11) * s, 0, 0), handL=(0.012 * wave(t, 0.09) * s,), handR=(0.012 * wave(t, 0.1) * s,))


ATTACKS.move('absorb1', 1867, [(0, STANCE), (0.42, DIG), (0.56, DIG), (1.16, HAUL), (1.306, TORN), (1.52, TORN), (1.867, STANCE)], strain, lag=0.5)

POUR = stance(
    root=(0, -0.03, -0.02),
    lean=(-4, 0, 0),
    back=(-24, 0, 0),
    gaze=(-46, 0, 0),
    face=(40, 0, 0),
    handL=(0.46, 0.40, 1.50),
    handR=(0.06, 0.44, 2.30),
    palmR=(0, -50, 40),
    armR=(0, 85),
)
SWALLOW = add(POUR, gaze=(18, 0, 0), face=(-40,), handR=(0.14, 0.10, -0.44), back=(10, 0, 0))
ATTACKS.move(
    'absorb2',
    1333,
    [(0, STANCE), (0.40, POUR), (0.78, POUR), (0.90, SWALLOW), (1.333, STANCE)],
    lambda p, t: add(p, gaze=(3 * wave(t, 0.2) * bump(t, 0.4, 0.5, 0.8, 0.95), 0, 0)),
)

# the hook leaves the hand at 0.666 s
WOUND = stance(
    root=(0.02, -0.10, -0.06),
    lean=(-2, 0, -20),
    back=(4, 0, -38),
    gaze=(2, 0, 6),
    handR=(0.50, -0.36, 1.72),
    palmR=(0, 30, 50),
    armR=(0, 60),
    handL=(0.46, 0.70, 1.42),
)
CAST = stance(
    root=(0, 0.18, -0.14),
    lean=(12, 0, 12),
    back=(36, 0, 32),
    gaze=(4, 6, 0),
    face=(20, 0, 0),
    handR=(0.14, 1.14, 1.50),
    palmR=(0, 20, 0),
    armR=(0, 50),
    handL=(0.52, 0.10, 1.30),
    footL=(0.02, 0.40, 0),
    soleR=(-26, 14, 26),
)
YANK = stance(
    root=(0.02, -0.12, -0.16),
    lean=(2, 0, -12),
    back=(16, 0, -32),
    gaze=(6, -10, 0),
    handR=(0.48, 0.16, 1.20),
    palmR=(0, -10, 58),
    armR=(0, 50),
    handL=(0.44, 0.60, 1.40),
    footL=(0.02, 0.30, 0),
)
ATTACKS.move(
    'attack_qianyin',
    1333,
    [(0, STANCE), (0.38, WOUND), (0.54, WOUND), (0.666, CAST), (0.80, CAST), (0.94, YANK), (1.08, YANK), (1.333, STANCE)],
    lag=0.4,
)
