"""Arms, sleeves, cuffs and hands."""
from wear import *


SHOULDER, ELBOW, WRIST = a3(0.112, 0, 0.938), a3(0.236, 0.004, 0.802), a3(0.338, -0.012, 0.672)

FOREARM = norm(WRIST - ELBOW)


def sleeves(brush, width=1.0, end=1.0, folds=1.0):
    """end: how far down the arm, 1 is the wrist"""
    stop = lerp(ELBOW, WRIST, end)
    path = spline([a3(0.07, 0, 0.955), SHOULDER, lerp(SHOULDER, ELBOW, 0.55), ELBOW, lerp(ELBOW, stop, 0.5), stop], 14)
    t = np.linspace(0, 1, 14)
    r = width * np.interp(t, [0, 0.2, 0.45, 0.62, 0.8, 1], [0.045, 0.062, 0.055, 0.052, 0.056, 0.062]) + folds * 0.004 * np.sin(t * 34) * (
        t > 0.3
    )
    return pair(arm_weights(wear(sweep('sleeve', path, r, 11, (0, -1, 0), cap1=True), airy(brush))))


def bare_arms(brush, width=1.0):
    path = spline([a3(0.09, 0, 0.945), SHOULDER, ELBOW, WRIST + FOREARM * 0.02], 12)
    r = width * np.interp(np.linspace(0, 1, 12), [0, 0.25, 0.5, 0.7, 1], [0.04, 0.044, 0.036, 0.036, 0.028])
    return pair(arm_weights(wear(sweep('arm', path, r, 9, (0, -1, 0)), brush)))


def arm_weights(part):
    u, v = (part.V - SHOULDER) @ norm(ELBOW - SHOULDER), (part.V - ELBOW) @ FOREARM
    fore, clav = sstep(-0.045, 0.05, v), sstep(0.03, -0.05, u)
    return part.weights({'Bip001 L Clavicle': clav, 'Bip001 L UpperArm': (1 - clav) * (1 - fore), 'Bip001 L Forearm': (1 - clav) * fore})


def around_arm(at, radius, n=13):
    """Ring round the left forearm and the ways it faces; at 0 elbow, 1 wrist"""
    side = norm(np.cross(FOREARM, a3(0, -1, 0)))
    fore = np.cross(side, FOREARM)
    a = np.linspace(0, 2 * pi, n)[:, None]
    out = np.cos(a) * side + np.sin(a) * fore
    return lerp(ELBOW, WRIST, at) + radius * out, out


def cuffs(brush, radius=0.058, width=0.022, thick=0.013, at=0.97):
    path, out = around_arm(at, radius)
    return pair(ring(path, width, thick, brush, 'Bip001 L Forearm', out, name='cuff', dens=0.9))


def hands(brush, size=1.0, tris=300):
    """Thumb and three fingers, a little bent"""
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
    """Short puffed sleeves"""
    s = Sdf().ell(lerp(SHOULDER, ELBOW, 0.27), np.array((0.075, 0.073, 0.069)) * size)
    p = s.part('puff', (0.04, -0.10, 0.78), (0.25, 0.10, 1.0), 0.007, 200)
    return pair(arm_weights(wear(p, brush)))
