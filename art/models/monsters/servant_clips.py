"""Clips of the servants. They do the same as their masters, but hop, scurry and jump."""
from attacks import ATTACKS
from bones import monster_bones
from finish import write_shared_clips
from gait import cs, foot_cycle, sn
from manners import MANNERS
from moves import *
from servant import SERVANT

C = MonsterClips(monster_bones(SERVANT))

# Written at a boss's size, like all poses. The elbows are out and the hands low, because the head is as wide as the shoulders.
CROUCH = stance(
    root=(0, -0.02, -0.16),
    lean=(4, 0, 0),
    back=(22, 0, 0),
    gaze=(-2, 8, 0),
    hand=(0.62, 0.52, 1.10),
    arm=(0, 55),
    palm=(0, 20, 12),
    footL=(0.10, 0.10, 0),
    footR=(0.10, -0.12, 0),
    soleL=(0, 14, 0),
    soleR=(0, 20, 0),
)
low = lambda **channels: pose(CROUCH, **channels)


def fidget(p, t):
    """Adds restless movements: quick breaths, hops from foot to foot, and small turns of the head."""
    tick = (8, -14, 10, -10)[int(t * 2) % 4]
    return add(
        p,
        gaze=(2 * wave(t, 0.5), tick, 6 * wave(t, 2)),
        root=(0.05 * wave(t, 2), 0, 0.02 * abs(wave(t, 1))),
        back=(2 * wave(t, 0.5), 0, 0),
        handL=(0, 0, 0.03 * wave(t, 0.5, 0.2)),
        handR=(0, 0, 0.03 * wave(t, 0.5)),
        fingersL=(14 * max(0, wave(t, 0.5)),) * 3,
        fingersR=(14 * max(0, wave(t, 0.5, 0.5)),) * 3,
        face=(5 * max(0, wave(t, 1)), 10 * wave(t, 1), 0),
    )


def scurry(phase, ps):
    """Walks with three times as many steps as its master."""
    step = (phase * 3) % 1
    c, s = cs(step), sn(step)
    hop = abs(math.cos(2 * pi * step))
    p = low(
        root=(0.05 * s, 0, -0.16 + 0.10 * hop),
        lean=(14, 6 * s, -14 * c),
        back=(20, -8 * s, 16 * c),
        gaze=(2, 10 * s, 0),
        face=(8, 12 * hop, 0),
        handL=(0.62, 0.62 + 0.16 * c, 1.22),
        handR=(0.62, 0.62 - 0.16 * c, 1.22),
        palm=(0, 36, 4),
    )
    stride = 1.15 * ps.L
    feet = {n: foot_cycle(ps, n, step + k, 0.36, stride, 0.34 * ps.L, 1.35, 14, 46) for n, k in (('L', 0), ('R', 0.5))}
    return dict(ps.place(p), ik=feet)


LEAP = low(
    root=(0, 0.30, 0.34),
    lean=(-6, 0, 0),
    back=(-8, 0, 0),
    gaze=(0, 0, 0),
    face=(34, 30, 0),
    hand=(0.62, 0.30, 2.05),
    palm=(0, 40, 0),
    arm=(0, 60),
    foot=(0.02, 0.10, 0.42),
    sole=(-30, 8, 20),
)
DUCK = low(root=(0, -0.12, -0.40), lean=(16, 0, 0), back=(30, 0, 0), gaze=(-8, 0, 0), hand=(0.60, -0.10, 0.80), palm=(0, 30, 0))
SLAP = low(
    root=(0, 0.42, -0.34),
    lean=(26, 0, 0),
    back=(34, 0, 0),
    gaze=(-4, 0, 0),
    face=(20, -10, 0),
    hand=(0.34, 1.10, 0.70),
    palm=(0, 0, 24),
    footL=(0.10, 0.50, 0),
    footR=(0.10, 0.10, 0),
)
BITE = [(0, CROUCH), (0.34, DUCK), (0.40, DUCK), (0.52, LEAP), (0.60, SLAP), (0.72, SLAP)]
GLEE = low(root=(0, 0, -0.06), back=(-6, 0, 0), gaze=(-16, 0, 0), face=(36, 24, 0), hand=(0.80, 0.20, 1.70), palm=(0, 40, 0), arm=(0, 50))


def giggle(p, t):
    """Adds jumps for joy."""
    s = bump(t, 0.3, 0.5, 2.2, 2.5)
    hop = abs(wave(t, 0.56)) * s
    return add(
        p,
        root=(0, 0, 0.26 * hop),
        foot=(0, 0, 0.24 * hop),
        gaze=(0, 16 * wave(t, 1.12) * s, 0),
        face=(-16 * max(0, wave(t, 0.19)) * s,),
        hand=(0, 0, 0.14 * hop),
        lean=(0, 0, 10 * wave(t, 1.12) * s),
    )


OWN = dict(
    stand=(4000, [(0, CROUCH)], fidget, dict(loop=True)),
    attack1=(1300, BITE + [(1.3, CROUCH)], lambda p, t: p, dict(lag=0.3)),
    attack=(1500, BITE + [(1.5, CROUCH)], lambda p, t: p, dict(lag=0.3)),
    taunt=(2900, [(0, CROUCH), (0.35, GLEE), (2.4, GLEE), (2.9, CROUCH)], giggle, {}),
)


def widened(p):
    """A master's pose with the hands further out, so that they don't touch the large head."""
    p = dict(p)
    for n in 'LR':
        outward, ahead, up = p['hand' + n]
        clear = 0.50 * float(sstep(1.15, 1.75, up))
        p['hand' + n] = a3(max(outward, 0.16) + clear * (1 if abs(ahead) < 0.75 else 0.5), ahead, up)
    return p


for name, (ms, keys, extra, options) in {**MANNERS, **ATTACKS, **OWN}.items():
    keys = keys if name in OWN else [(t, CROUCH if p is STANCE else widened(p)) for t, p in keys]
    C.act(name, ms, keys, extra, **options)
C.add('walk', 1333, scurry, wind=2)
C.again('walk_qianyin', 'walk')
write_shared_clips('servant_clips.glb', C)
