"""Clips that all monsters use when they aren't busy with a hider."""
from moves import *

MANNERS = Moves()


# ---------------------------------------------------------------- stand: it sways, stops short, and its head drops aside
def stand(p, t):
    jerk, glance = bump(t, 2.50, 2.58, 3.35, 3.43), bump(t, 0.9, 1.6, 2.2, 2.9)
    drum = lambda k: 17 * max(0, wave(t, 4 / 7, -0.14 * k)) * bump(t, 0.4, 0.6, 2.1, 2.3)
    return add(
        breathing(p, t),
        gaze=(3 * wave(t, 4, -0.1), 23 * jerk - 13 * glance, 15 * glance - 9 * jerk),
        back=(0, 0, 4 * glance),
        face=(8 * bump(t, 2.6, 2.75, 3.2, 3.4), 14 * jerk, 0),
        fingersR=(drum(0), drum(1), drum(2)),
        fingersL=(5 * wave(t, 2), 5 * wave(t, 2, 0.2), 4 * wave(t, 2, 0.4)),
    )


MANNERS.move('stand', 4000, [(0, STANCE)], stand, loop=True)

# ---------------------------------------------------------------- taunt: it rears up, laughs from the whole chest, and stares
COIL = stance(
    root=(0, -0.06, -0.20),
    lean=(14, 0, 0),
    back=(54, 0, 0),
    gaze=(24, 0, 0),
    handL=(0.34, 0.44, 1.14),
    palmL=(0, 0, 30),
    handR=(0.34, 0.50, 1.06),
    palmR=(0, -10, 50),
)
REAR = stance(
    root=(0, -0.05, 0),
    lean=(-6, 0, 0),
    back=(-18, 0, 0),
    gaze=(-24, 0, 0),
    face=(38, 30, 0),
    handL=(0.84, 0.26, 1.96),
    palmL=(0, 30, 0),
    armL=(0, 60),
    handR=(0.84, 0.26, 1.88),
    palmR=(0, 34, 4),
    armR=(0, 60),
)
STARE = stance(
    root=(0, 0.04, -0.08),
    back=(44, 0, 0),
    gaze=(4, 30, 0),
    face=(4, 10, 0),
    handL=(0.52, 0.56, 1.50),
    handR=(0.56, 0.46, 1.24),
    palmR=(0, 10, 10),
    armR=(0, 55),
)


def laugh(p, t):
    strength = bump(t, 0.62, 0.8, 1.7, 2.05)
    shake = lambda late: wave(t, 0.21, -late) * strength
    hands = (0, 0, 0.04 * shake(0.3))
    return add(
        p,
        root=(0, 0, 0.012 * shake(0)),
        back=(7 * shake(0), 1.5 * wave(t, 0.42) * strength, 0),
        gaze=(-5 * shake(0.2), 6 * wave(t, 0.7) * strength, 0),
        face=(-13 * max(0, shake(0.1)),),
        hand=hands,
    )


OVER = add(REAR, back=(-8, 0, 0), hand=(0.05, 0, 0.10))
MANNERS.move('taunt', 2900, [(0, STANCE), (0.36, COIL), (0.60, OVER), (0.74, REAR), (1.85, REAR), (1.98, STARE), (2.50, STARE), (2.9, STANCE)], laugh)

# ---------------------------------------------------------------- look: it stoops to the crack of a hiding place and peers in
STOOP = stance(
    root=(0, -0.14, -0.34),
    lean=(20, 0, 0),
    back=(44, 0, 0),
    gaze=(4, 16, 0),
    face=(3, 26, 0),
    handL=(0.40, 0.80, 1.22),
    palmL=(-40, 30, 4),
    handR=(0.40, 0.86, 1.46),
    palmR=(0, 38, 16),
    armR=(0, 40),
    footL=(0.06, 0.22, 0),
    footR=(0.06, -0.24, 0.02),
    soleR=(-24, 16, 24),
)
CLOSER = add(STOOP, root=(0, 0.10, -0.03), gaze=(-2, -36, 0), face=(16,), handR=(-0.02, 0, -0.22), handL=(-0.08, 0, 0.10))


def sniff(p, t):
    s = max(0, wave(t, 0.4)) * bump(t, 1.1, 1.3, 1.9, 2.1)
    return add(breathing(p, t, 4, 0.6), gaze=(3 * s, 0, 7 * wave(t, 4)), face=(4 * s,))


TURNED, AGAIN = add(STOOP, gaze=(0, -30, 6)), add(CLOSER, gaze=(0, 40, -6), face=(-12,))
MANNERS.move(
    'look',
    4000,
    [(0, STOOP), (0.9, STOOP), (0.98, TURNED), (1.2, TURNED), (2.2, CLOSER), (3.1, CLOSER), (3.18, AGAIN), (3.5, AGAIN)],
    sniff,
    loop=True,
)

# ---------------------------------------------------------------- other clips
BECKON = stance(
    root=(0, 0, -0.16),
    lean=(10, 0, 8),
    back=(44, 0, 16),
    gaze=(24, -10, 0),
    handR=(0.30, 0.80, 0.62),
    palmR=(70, -10, 40),
    armR=(0, 50),
    handL=(0.60, 0.20, 1.62),
)
RISE = stance(
    root=(0, -0.03, 0),
    lean=(-2, 0, 0),
    back=(-4, 0, 0),
    gaze=(-8, 12, 0),
    face=(26, 22, 0),
    handR=(0.46, 0.60, 2.08),
    palmR=(70, 20, 0),
    armR=(0, 60),
    handL=(0.66, 0.26, 1.80),
    palmL=(0, 26, 0),
    armL=(0, 60),
)


def beckon(p, t):
    s = bump(t, 0.3, 0.45, 0.6, 0.75)
    return add(p, fingersR=[22 * max(0, wave(t, 0.3, -0.2 * k)) * s for k in range(3)])


MANNERS.move(
    'summon',
    1333,
    [(0, STANCE), (0.36, BECKON), (0.52, BECKON), (0.76, add(RISE, handR=(0.03, 0, 0.08))), (0.86, RISE), (1.06, RISE), (1.333, STANCE)],
    beckon,
)

SHIELD = stance(
    root=(0, -0.16, -0.10),
    lean=(-12, 0, 6),
    back=(2, 0, 24),
    gaze=(20, 18, 26),
    face=(22, -24, 0),
    handL=(0.06, 0.50, 1.86),
    palmL=(30, -20, 24),
    armL=(0, 80),
    handR=(0.64, -0.20, 1.30),
    palmR=(0, 30, 4),
    armR=(0, 60),
    footR=(0.04, -0.44, 0),
    soleR=(-20, 16, 20),
)
MANNERS.move(
    'interrupt',
    1567,
    [(0, STANCE), (0.13, SHIELD), (0.55, add(SHIELD, root=(0, -0.02, -0.04))), (0.95, add(STANCE, gaze=(10, -18, 0))), (1.567, STANCE)],
    lambda p, t: add(p, gaze=(0, 0, 14 * wave(t, 0.24) * bump(t, 0.55, 0.65, 0.95, 1.15))),
    lag=0.5,
)

DAZED = stance(
    root=(0.03, -0.12, -0.10),
    lean=(-6, 4, 0),
    back=(14, 5, 0),
    gaze=(24, 12, 0),
    face=(18, -30, 0),
    hand=(0.09, 0.44, 1.82),
    palm=(30, -30, 20),
    arm=(0, 80),
    footR=(0.05, -0.34, 0),
)
MANNERS.move(
    'puppet_hit',
    2000,
    [(0, STANCE), (0.16, DAZED), (1.30, add(DAZED, root=(-0.05, 0, -0.02), lean=(0, -8, 0))), (2.0, STANCE)],
    lambda p, t: add(p, gaze=(4 * wave(t, 0.5), 14 * wave(t, 0.8), 0), root=(0.03 * wave(t, 1.0) * bump(t, 0.1, 0.4, 1.2, 1.7),)),
)

CLUTCH = stance(
    root=(0, -0.12, -0.12),
    lean=(-6, 0, 0),
    back=(24, 0, 0),
    gaze=(-14, 16, 0),
    face=(38, -20, 0),
    hand=(0.20, 0.30, 2.00),
    palm=(0, -30, 30),
    arm=(0, 85),
    footR=(0.04, -0.30, 0),
)
KNEEL = stance(
    root=(0, -0.10, -0.72),
    lean=(10, 0, 0),
    back=(54, 0, 0),
    gaze=(52, 10, 0),
    face=(12, -30, 0),
    handL=(0.40, 0.56, 0.42),
    handR=(0.40, 0.52, 0.38),
    palm=(0, 0, 30),
    arm=(0, 30),
    footL=(0.06, -0.02, 0.02),
    soleL=(-60, 6, 60),
    footR=(0.06, -0.42, 0.05),
    soleR=(-78, 8, 78),
)


def sob(p, t):
    s = bump(t, 0.2, 0.35, 1.1, 1.4)
    return add(p, back=(3 * wave(t, 0.16) * s, 0, 0), gaze=(0, 12 * wave(t, 0.5) * s, 0))


MANNERS.move(
    'fail',
    2967,
    [
        (0, STANCE),
        (0.24, CLUTCH),
        (1.25, add(CLUTCH, root=(0, -0.03, -0.08), gaze=(10, -30, 0))),
        (1.95, KNEEL),
        (2.15, add(KNEEL, back=(8, 0, 0), root=(0, 0, 0.02))),
        (2.967, add(KNEEL, gaze=(8, 0, 0), back=(6, 0, 0))),
    ],
    sob,
)

POINT = stance(back=(26, 0, -20), gaze=(4, -10, 8), handR=(0.36, 0.84, 1.52), palmR=(20, 10, 16), armR=(0, 50))
OPEN = stance(back=(18, 0, 14), gaze=(0, 14, -8), handR=(0.66, 0.52, 1.36), palmR=(60, 20, 2), armR=(0, 45), handL=(0.56, 0.54, 1.52))


def speak(p, t):
    word = abs(wave(t, 0.6)) * (0.55 + 0.45 * wave(t, 1.5))
    return add(breathing(p, t, 3), face=(16 * word,), gaze=(3 * wave(t, 0.6), 3 * wave(t, 1.5), 0))


MANNERS.move('talk', 3000, [(0, STANCE), (0.7, POINT), (1.2, POINT), (1.8, OPEN), (2.3, OPEN)], speak, loop=True)

BOW = stance(
    root=(0, -0.10, -0.12),
    lean=(18, 0, 0),
    back=(36, 0, 0),
    gaze=(22, 14, 0),
    handR=(0.06, 0.54, 1.14),
    palmR=(0, 0, 30),
    armR=(0, 70),
    handL=(0.80, 0.10, 1.62),
    palmL=(0, 30, 4),
    armL=(0, 60),
    footL=(0, 0.34, 0),
)
PROUD = stance(
    root=(0, -0.02, -0.02),
    lean=(-2, 0, 0),
    back=(8, 0, 0),
    gaze=(-6, -12, 0),
    handL=(0.48, 0.46, 1.72),
    palmL=(-40, 16, 2),
    handR=(0.46, 0.24, 1.12),
    palmR=(0, 0, 30),
)
MANNERS.move('relax', 2600, [(0, PROUD), (0.45, PROUD), (1.15, BOW), (1.55, BOW), (2.25, PROUD)], lambda p, t: breathing(p, t, 2.6), loop=True)
