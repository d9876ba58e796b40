"""Poses and movements. A pose is a few numbers that describe it as one would describe it to an actor. A movement is a list of poses with
their times.

Hands and feet are given by their positions, so that a hand stays on the thing that it holds and a foot stays on the ground.
"""
from pose import *

CHANNELS = dict(
    root=(0, 0, 0),  # metres to its left, forward, up
    lean=(0, 0, 0),  # the whole body: forward, to its left, turned to its left
    hips=(0, 0, 0),  # the pelvis, in addition to `lean`
    back=(0, 0, 0),  # the spine: bent forward, to its left, turned to its left
    gaze=(0, 0, 0),  # the head relative to the ground: down, tilted, turned
    handL=(0.20, 0.02, 0.60),  # wrist: metres outward, forward, up
    handR=(0.20, 0.02, 0.60),
    armL=(1, 25, 0),  # 1 moves with the chest, 0 stays in place · elbow raised outward · shoulder raised
    armR=(1, 25, 0),
    palmL=(0, 0, 15),  # turned up or forward (+), down or back (-) · bent back · fingers curled
    palmR=(0, 0, 15),
    footL=(0, 0, 0),  # distance of the ankle from its normal position: outward, forward, up
    footR=(0, 0, 0),
    soleL=(0, 0, 0),  # toes raised (+) or heel raised (-) · turned outward · toes bent
    soleR=(0, 0, 0),
    kneeL=(6, 0, 0),  # knee outward · 1: the foot hangs from the body instead of standing
    kneeR=(6, 0, 0),
)
# Delays in seconds compared with the hips. Without them movements look stiff.
LAG = dict(back=0.03, gaze=0.05, handL=0.05, handR=0.06, armL=0.05, armR=0.06, palmL=0.10, palmR=0.11)


def pose(base=None, **channels):
    """A pose that differs from `base` in the given channels. `hand`, `arm`, `palm`, `foot`, `sole` and `knee` are for both sides."""
    p = {k: np.array(v, float) for k, v in (base or CHANNELS).items()}
    for k, v in sorted(channels.items(), key=lambda kv: kv[0][-1] in 'LR'):  # values for one side come last, because they override those for both
        for name in (k + 'L', k + 'R') if k + 'L' in CHANNELS else (k,):
            assert name in CHANNELS, name
            p[name][: len(v)] = v
    return p


def add(p, **channels):
    """A pose with additional values on top of `p`."""
    q = dict(p)
    for k, v in channels.items():
        for name in (k + 'L', k + 'R') if k + 'L' in CHANNELS else (k,):
            q[name] = q[name] + np.pad(np.array(v, float), (0, 3 - len(v)))
    return q


def mirror(p):
    """The pose with left and right exchanged."""
    q = {}
    for k, v in p.items():
        if k[-1] in 'LR':
            q[k[:-1] + ('R' if k[-1] == 'L' else 'L')] = v.copy()
        else:
            q[k] = v * (a3(-1, 1, 1) if k == 'root' else a3(1, -1, -1))
    return q


def slopes(T, V):
    """Tangents for smooth curves that never overshoot (Fritsch and Carlson), so that a pose that is held doesn't move."""
    h, d = np.diff(T)[:, None], np.diff(V, axis=0) / np.diff(T)[:, None]
    m = np.zeros_like(V)
    same = d[:-1] * d[1:] > 0
    w1, w2 = 2 * h[1:] + h[:-1], h[1:] + 2 * h[:-1]
    with np.errstate(divide='ignore', invalid='ignore'):
        m[1:-1] = np.where(same, (w1 + w2) / (w1 / d[:-1] + w2 / d[1:]), 0)
    return m


class Move:
    """A movement through poses with their times in seconds. With `loop` the last pose changes back to the first, `loop` seconds after it."""

    def __init__(s, keys, loop=None, lag=1):
        T = np.array([t for t, _ in keys], float)
        s.loop, s.lag = loop, lag
        s.T = np.concatenate([T - loop, T, T + loop]) if loop else T
        s.V = {c: np.tile(np.array([p[c] for _, p in keys]), (3 if loop else 1, 1)) for c in CHANNELS}
        s.M = {c: slopes(s.T, v) for c, v in s.V.items()}

    def at(s, time):
        p = {}
        for c in CHANNELS:
            t = time - LAG.get(c, 0) * s.lag
            t = t % s.loop if s.loop else min(max(t, s.T[0]), s.T[-1])
            i = min(max(int(np.searchsorted(s.T, t, 'right')) - 1, 0), len(s.T) - 2)
            h = s.T[i + 1] - s.T[i]
            u = (t - s.T[i]) / h
            a, b, V, M = u * u * (3 - 2 * u), u * (1 - u), s.V[c], s.M[c]
            p[c] = V[i] * (1 - a) + V[i + 1] * a + h * b * (M[i] * (1 - u) - M[i + 1] * u)
        return p


def act(ps, p):
    """Converts a pose to the format of `Poser.solve`."""
    Q = {'Bip001': E(*p['lean']), 'Bip001 Pelvis': E(*p['hips'])}
    Q['Bip001 Spine'] = E(*(p['back'] * (0.5, 0.5, 0.45) - p['hips'] * (0.6, 0.6, 0.6)))
    Q['Bip001 Spine1'] = E(*(p['back'] * (0.5, 0.5, 0.55) - p['hips'] * (0.4, 0.4, 0.4)))
    hands, ik = {}, {}
    ground = ps.B['Bip001'][0]
    for n, m in SIDE.items():
        place = lambda v: a3(m * v[0], -v[1], v[2])
        arm, palm = p['arm' + n], p['palm' + n]
        hands[n] = dict(pos=place(p['hand' + n]), hold=arm[0], elbow=arm[1], shrug=arm[2], palm=palm[0], side=-palm[1], curl=palm[2])
        sole, knee = p['sole' + n], p['knee' + n]
        stands = ps.ankle(n) + place(p['foot' + n])
        hangs = ground + place(p['root'] * (m, 1, 1)) + E(*p['lean']) @ (stands - ground)
        ik[n] = dict(pos=lerp(stands, hangs, knee[1]), pitch=sole[0], yaw=m * sole[1], toe=sole[2], out=knee[0])
    return dict(Q=Q, loc=a3(p['root'][0], -p['root'][1], p['root'][2]) / ps.L, hands=hands, ik=ik, gaze=E(*p['gaze']))
