"""Clips of the little robot: it looks around, waddles, and throws a hook."""
from gait import *
from poses import *

REST = pose(root=(0, 0, -0.02), back=(2, 0, 0), handL=(0.86, 0.12, 1.28), handR=(0.86, 0.12, 1.28), arm=(0, 40), palm=(0, 0, 10), sole=(0, 10, 0))


def wound(fn, turns):
    """Adds the key on its back, which turns `turns` times during the clip."""

    def posed(phase, ps):
        placed = ps.place(fn(phase))
        placed['Q']['Key'] = E(0, 360 * turns * phase, 0)
        return placed

    return posed


def idle(phase):
    look = 26 * (sstep(0.10, 0.14, phase) - sstep(0.36, 0.40, phase)) - 30 * (sstep(0.50, 0.54, phase) - sstep(0.80, 0.84, phase))
    return add(
        REST,
        gaze=(4 * sn(phase * 4), 9 * math.copysign(1, look) * (abs(look) > 1), look),
        root=(0.03 * sn(phase * 2), 0, 0.02 * sn(phase * 4)),
        lean=(0, 2 * sn(phase * 2), 0),
        hand=(0.02 * sn(phase * 4), 0, 0.04 * sn(phase * 4)),
    )


def trot(phase, ps):
    step = (phase * 2) % 1
    c, s = cs(step), sn(step)
    p = add(
        REST,
        root=(0.10 * s, 0, 0.10 * abs(c)),
        lean=(12, 9 * s, -10 * c),
        back=(0, -9 * s, 12 * c),
        gaze=(0, 6 * s, 0),
        handL=(0.06, 0.30 * c, 0.20),
        handR=(0.06, -0.30 * c, 0.20),
    )
    placed = ps.place(p)
    placed['Q']['Key'] = E(0, 720 * phase, 0)
    placed['ik'] = {n: foot_cycle(ps, n, step + k, 0.30, 1.5 * ps.L, 0.35 * ps.L, 1.1, 12, 40) for n, k in (('L', 0), ('R', 0.5))}
    return placed


BACKWARD = add(REST, lean=(-12, 0, -24), handR=(0.0, -0.60, 0.60), root=(0, -0.10, -0.06), gaze=(0, 0, 16))
THROWN = add(REST, lean=(18, 0, 24), handR=(-0.50, 0.95, 0.36), palmR=(0, 0, -20), root=(0, 0.20, -0.10), footL=(0, 0.30, 0))
PULLED = add(REST, lean=(-14, 0, -10), handR=(-0.30, 0.36, 0.10), palmR=(0, 0, 40), root=(0, -0.14, -0.12), footL=(0, 0.30, 0))
THROW = Move([(0, REST), (0.40, BACKWARD), (0.54, BACKWARD), (0.666, THROWN), (0.80, THROWN), (0.95, PULLED), (1.10, PULLED), (1.333, REST)], lag=0.4)


def robot_clips(B):
    clips = MonsterClips(B)
    clips.add('stand', 4000, wound(idle, 2))
    clips.add('run', 800, trot)
    clips.add('attack_qianyin', 1333, wound(lambda phase: THROW.at(phase * 1.333), 1), loop=False)
    return clips
