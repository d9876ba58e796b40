"""The poses from which clips start, and `Stage`, which turns poses into clips."""
from acting import *
from rig import *


STAND = pose(
    root=(0, 0, -0.013),
    back=(9, 0, 0),
    gaze=(4, 0, 0),
    handL=(0.055, 0.165, 0.80),
    handR=(0.05, 0.19, 0.835),
    arm=(1, 20, 4),
    palm=(-10, 0, 35),
    footL=(-0.016, -0.015, 0),
    footR=(-0.006, 0.03, 0),
    sole=(0, -8, 0),
    knee=(-8, 0, 0),
)

EASY = pose(
    STAND, back=(3, 0, 0), gaze=(0, 0, 0), hand=(0.215, 0.04, 0.615), arm=(1, 30, 0), palm=(0, 0, 20), sole=(0, 8, 0), knee=(4, 0, 0)
)

CROUCH = pose(
    root=(0, -0.03, -0.22),
    lean=(12, 0, 0),
    back=(38, 0, 0),
    gaze=(2, 0, 0),
    handL=(0.10, 0.20, 0.70),
    handR=(0.09, 0.22, 0.74),
    arm=(1, 20, 4),
    palm=(-20, 0, 30),
    footL=(0.03, 0.05, 0),
    footR=(0.03, -0.07, 0.045),
    soleL=(0, 12, 0),
    soleR=(-28, 12, 28),
    knee=(18, 0, 0),
)

KNEEL = pose(
    root=(0, -0.02, -0.285),
    lean=(6, 0, 0),
    back=(22, 0, 0),
    gaze=(24, 0, 0),
    handL=(0.10, 0.24, 0.42),
    handR=(0.08, 0.26, 0.40),
    arm=(0, 25, 0),
    palm=(-60, 20, 25),
    footL=(0.02, 0.12, 0),
    footR=(0.02, -0.26, 0.05),
    soleL=(0, 8, 0),
    soleR=(-75, 0, 72),
    kneeL=(20, 0, 0),
    kneeR=(12, 0, 0),
)

FALLEN = pose(
    root=(0, -0.08, -0.308),
    lean=(70, 0, 0),
    back=(12, 4, 0),
    gaze=(34, 8, 6),
    handL=(0.17, 0.30, 0.055),
    handR=(0.15, 0.24, 0.055),
    arm=(0, 40, 0),
    palm=(-90, 70, 10),
    footL=(0.03, -0.32, -0.015),
    footR=(0.05, -0.36, -0.015),
    sole=(-158, 6, 0),
    knee=(24, 0, 0),
)

HANGING = pose(
    root=(0, 0.02, 0.16),
    lean=(-12, 0, 0),
    back=(-22, 0, 0),
    gaze=(-38, 10, 0),
    hand=(0.34, -0.06, 0.74),
    arm=(1, 40, 14),
    palm=(30, 10, 25),
    footL=(-0.01, -0.04, 0.02),
    footR=(0, -0.10, 0.05),
    sole=(-48, 4, 0),
    knee=(6, 1, 0),
)


class Stage:
    """Adds clips to a file, with breathing, shivering and loose bones."""

    def __init__(s, clips):
        s.clips = clips

    def play(s, name, ms, *keys, loop=False, breaths=None, breath=1, shiver=0, lag=1, wind=0):
        """Adds a clip from poses (ms, pose) …. `breaths` is the number of breaths, `shiver` is in degrees."""
        move = Move([(t / 1000, p) for t, p in keys], ms / 1000 if loop else None, lag)
        breaths = round(ms / 1500) or 1 if breaths is None else breaths

        def fn(p, ps):
            b, late = sn(p * breaths) * breath, sn(p * breaths, -0.1) * breath
            shake = shiver * sn(p * round(ms / 90)) * (0.6 + 0.4 * sn(p * breaths, 0.3))
            q = add(
                move.at(p * ms / 1000),
                root=(0, 0, 0.003 * late),
                back=(1.3 * b, 0, 0.4 * shake),
                gaze=(-0.9 * late, 0, shake),
                arm=(0, 0, 1.5 * b),
            )
            return act(ps, q)

        return s.clips.add(name, ms, fn, loop=loop, wind=wind)

    def walk(s, name, ms, fn, **loose):
        return s.clips.add(name, ms, fn, **loose)

    def alias(s, name, of):
        s.clips.again(name, of)
