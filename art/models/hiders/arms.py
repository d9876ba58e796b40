"""Arms, sleeves, cuffs and hands."""
from wear import *


SHOULDER, ELBOW, WRIST = a3(0.112, 0, 0.938), a3(0.236, 0.004, 0.802), a3(0.338, -0.012, 0.672)

FOREARM = norm(WRIST - ELBOW)


UPPER = norm(ELBOW - SHOULDER)
DROP, BALL = 0.040, 0.045  # the ball of the shoulder is a little further down the arm, so that a hanging arm moves it below the neckline


def limb(name, radii, n, end=1.0, width=1.0, ball=BALL, cap=True):
    """An arm or sleeve. It begins as a ball around the joint, so that the shoulder keeps its shape when the arm turns. `radii`: above the
    elbow, below it, at the widest place, at the end.
    """
    stop = lerp(ELBOW, WRIST, end)
    c, r = SHOULDER + UPPER * DROP, ball * width
    rows = [(c - UPPER * r * math.cos(a), r * math.sin(a)) for a in np.radians((24, 58))]
    above, below, wide, last = np.array(radii) * width
    rows += [(c, r), (lerp(c, ELBOW, 0.45), lerp(r, above, 0.5)), (ELBOW - UPPER * 0.030, above), (ELBOW + FOREARM * 0.026, below)]
    rows += [(lerp(ELBOW, stop, 0.66), wide), (stop, last)]
    path, size = np.array([p for p, _ in rows]), np.array([q for _, q in rows])
    return arm_weights(sweep(name, path, size, n, (0, -1, 0), cap0=True, cap1=cap, thin=False))


def sleeves(brush, width=1.0, end=1.0):
    """Both sleeves. `end` is their length as a share of the arm; 1 is the wrist."""
    return pair(wear(limb('sleeve', (0.043, 0.044, 0.048, 0.036), 8, end * 0.94, width), airy(brush)))


def bare_arms(brush, width=1.0):
    return pair(wear(limb('arm', (0.034, 0.034, 0.031, 0.026), 7, 1.04, width, 0.040), airy(brush)))


def arm_weights(part):
    u, v = (part.V - SHOULDER) @ norm(ELBOW - SHOULDER), (part.V - ELBOW) @ FOREARM
    fore = sstep(-0.045, 0.045, v)
    hand = 0.35 * sstep(-0.03, 0.02, (part.V - WRIST) @ FOREARM)  # the end follows the hand halfway
    return part.weights({'Bip001 L UpperArm': 1 - fore, 'Bip001 L Forearm': fore * (1 - hand), 'Bip001 L Hand': fore * hand})


def cuffs(brush, radius=0.058, width=0.022, thick=0.013, at=0.97):
    """Both cuffs: short cones around the ends of the sleeves that get narrower toward the wrist, so that there's no gap."""
    middle, r, w = lerp(ELBOW, WRIST, at - 0.03), radius * 0.74, max(width, 0.016)
    rows = [(-1.1 * w, 0.90 * r), (-0.75 * w, r + 0.35 * thick), (0.75 * w, r + 0.45 * thick), (1.0 * w, r - 0.1 * thick), (0.8 * w, 0.024)]
    path, size = np.array([middle + FOREARM * q for q, _ in rows]), np.array([q for _, q in rows])
    x = norm(np.cross(FOREARM, a3(0, -1, 0)))
    y = np.cross(x, FOREARM)
    an = np.arange(9) / 9 * 2 * pi
    P = path[:, None] + size[:, None, None] * (np.cos(an)[:, None] * x + np.sin(an)[:, None] * y)
    part = grid('cuff', P, dens=0.9, thin=False, angle=70)
    f = part.F[9]
    if np.cross(part.V[f[1]] - part.V[f[0]], part.V[f[2]] - part.V[f[0]]) @ (part.V[f[0]] - middle) < 0:
        part.F, part.uv = [g[::-1] for g in part.F], [g[::-1] for g in part.uv]
    return pair(arm_weights(wear(part, brush)))


def hands(brush, size=1.0, tris=300):
    """Both hands, with a thumb and three slightly bent fingers."""
    g = Sdf()
    root = WRIST + FOREARM * 0.012
    fore = norm(a3(0, -1, 0) - FOREARM * (a3(0, -1, 0) @ FOREARM))
    palm = norm(np.cross(fore, FOREARM))
    s = size
    g.cap(root - FOREARM * 0.02, root + FOREARM * 0.02, 0.026 * s, 0.029 * s)
    g.ell(root + FOREARM * 0.043 * s, (0.033 * s, 0.036 * s, 0.040 * s), k=0.02)
    for across, length in ((0.026, 0.92), (0.0, 1.05), (-0.025, 0.90)):
        b = root + FOREARM * 0.062 * s + fore * across * s
        d = FOREARM + fore * across * 3
        g.curve(
            [b, b + d * 0.038 * s * length - palm * 0.004, b + d * 0.066 * s * length - palm * 0.016],
            [0.0165 * s, 0.0155 * s, 0.0125 * s],
            k=0.006,
            tag='f',
        )
    b = root + FOREARM * 0.026 * s + fore * 0.030 * s
    g.curve(
        [b, b + fore * 0.026 * s + FOREARM * 0.022 * s, b + fore * 0.033 * s + FOREARM * 0.048 * s],
        [0.0175 * s, 0.016 * s, 0.0125 * s],
        k=0.010,
    )
    end = root + FOREARM * 0.14
    hand = g.part('hand', np.minimum(root, end) - 0.07, np.maximum(root, end) + 0.07, 0.0042, tris)
    k = sstep(0.05, 0.085, (hand.V - root) @ FOREARM)
    return pair(wear(hand, brush, dens=0.9).weights({'Bip001 L Hand': 1 - k, 'Bip001 L Finger1': k}))


def puffs(brush, size=1.0):
    """Short puffed sleeves."""
    s = Sdf().ell(lerp(SHOULDER, ELBOW, 0.27), np.array((0.075, 0.073, 0.069)) * size)
    p = s.part('puff', (0.04, -0.10, 0.78), (0.25, 0.10, 1.0), 0.007, 200)
    return pair(arm_weights(wear(p, airy(brush))))
