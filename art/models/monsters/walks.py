"""The shared walk of the bosses: long steps with a limp, while the head stays level and faces forward."""
from gait import cs, foot_cycle, sn
from poses import *


def lunge(load):
    """A step. With `load` 1 the monster drags a victim, and the right arm with the rope stays back."""

    def fn(phase, ps):
        c, s, limp = cs(phase), sn(phase), max(0, cs(phase, -0.55))  # sinks a little on the right leg
        nod = lambda late: math.cos(4 * pi * (phase - late))
        swing = cs(phase, -0.07)
        free = a3(0.46 - 0.05 * swing, 0.30 + 0.40 * swing, 0.90 + 0.12 * swing * swing)
        rope = a3(0.44, -0.44 - 0.05 * nod(0.1), 1.10)
        p = stance(
            root=(0.024 * s, 0.02 + 0.03 * nod(0.125), -0.10 - 0.026 * nod(0.06) - 0.028 * limp - 0.03 * load),
            lean=(9 + 8 * load, 2.5 * s + 3 * limp, -12 * c),
            back=(38 + 3 * nod(0) + 6 * load, -3 * s - 2 * limp, 23 * cs(phase, -0.03) - 14 * load),
            gaze=(2 - 2 * nod(0.1), 11 + 5 * sn(phase, -0.1), -3 * c),
            face=(6 + 4 * nod(0.15), 4 * s, 0),
            handL=(0.54 + 0.02 * s, 0.56 + 0.05 * cs(phase, -0.56), 1.54 + 0.03 * nod(0.2)),
            handR=lerp(free, rope, load),
            palmL=(0, 22 + 6 * s, 4),
            palmR=(0, lerp(10 * swing, 0, load), lerp(14 + 9 * cs(phase, -0.16), 56, load)),
            fingersR=(0, 8 * cs(phase, -0.2), 0),
        )
        stride = 1.42 * ps.L
        left = foot_cycle(ps, 'L', phase, 0.44, stride, 0.13 * ps.L, 0.8, 14, 50)
        right = foot_cycle(ps, 'R', phase + 0.5, 0.44, stride, 0.10 * ps.L, 0.95, 10, 46)
        return dict(ps.place(p), ik=dict(L=left, R=right))

    return fn


WALKS = dict(walk=lunge(0), walk_qianyin=lunge(1))
