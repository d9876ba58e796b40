"""Arms, hands, legs and shoes for the bosses. All shapes follow the given bones."""
from bones import *
from qm import *


def both(part):
    """Returns the part and its mirror image."""
    return [part, part.mirror()]


def span(B, bone):
    return B[bone][0], B[bone][1]


def sleeve(B, radii, name='sleeve', columns=9, ripple=0.0, density=0.85, closed=True):
    """The left sleeve from the shoulder to the wrist. `radii` are evenly distributed along it. `closed`: its inside isn't visible."""
    a0, a1 = span(B, 'Bip001 L UpperArm')
    a2 = B['Bip001 L Forearm'][1]
    inner = a0 - (a0 - B['Bip001 Spine1'][1]) * a3(0.42, 0, 0.35)
    path = spline([inner, a0, lerp(a0, a1, 0.25), lerp(a0, a1, 0.6), a1, lerp(a1, a2, 0.5), a2], 20)
    t = np.linspace(0, 1, 20)
    r = np.interp(t, np.linspace(0, 1, len(radii)), radii)
    r = r + ripple * (np.sin(t * 80) * (t < 0.4) + 0.6 * np.sin(t * 74) * (t > 0.55))
    part = sweep(name, path, r, columns, (0, -1, 0), cap1=closed, dens=density)
    k = np.linalg.norm(a1 - a0) / 0.5  # the numbers below are for a boss
    upper = (part.V - a0) @ DU / k
    lower = (part.V - a1) @ DF / k
    shoulder, elbow = sstep(0.02, -0.07, upper), sstep(-0.06, 0.06, lower)
    return part.weights(
        {'Bip001 L Clavicle': shoulder, 'Bip001 L UpperArm': (1 - shoulder) * (1 - elbow), 'Bip001 L Forearm': (1 - shoulder) * elbow}
    )


def hand_weights(part, q, side='L'):
    """Bone weights of a hand, by the position along it, and separately for the thumb."""
    k = q['hand'] / 0.13
    mirror = a3(1 if side == 'L' else -1, 1, 1)
    wrist = fingers(q)[0][0] - (ALONG * 0.05 + AHEAD * 0.042) * k
    local = part.V * mirror - wrist
    along, ahead = local @ ALONG / k, local @ AHEAD / k
    knuckle, second = sstep(0.09, 0.14, along), sstep(0.21, 0.27, along)
    front = sstep(-0.006, 0.006, ahead - 0.02 * along)
    thumb = sstep(0.052, 0.066, ahead - 0.10 * along) * sstep(0.05, 0.09, along)
    hand = 'Bip001 %s ' % side
    part.attr['u'] = along
    return part.weights(
        {
            hand + 'Hand': (1 - knuckle) * (1 - thumb),
            hand + 'Finger0': thumb,
            hand + 'Finger1': knuckle * (1 - second) * front * (1 - thumb),
            hand + 'Finger11': second * front * (1 - thumb),
            hand + 'Finger2': knuckle * (1 - second) * (1 - front) * (1 - thumb),
            hand + 'Finger21': second * (1 - front) * (1 - thumb),
        }
    )


def palm(q, size=1.0):
    """A bony left hand without fingers, as a soft shape."""
    k = q['hand'] / 0.13
    wrist = fingers(q)[0][0] - (ALONG * 0.05 + AHEAD * 0.042) * k
    s = Sdf()
    s.cap(wrist - ALONG * 0.05 * k, wrist + ALONG * 0.04 * k, 0.020 * k, 0.024 * k * size)
    for aside in (0.034, 0.012, -0.012, -0.034):  # tendons on the back of the hand
        s.cap(
            wrist + ALONG * 0.03 * k + AHEAD * aside * 0.4 * k, wrist + (ALONG * 0.115 + AHEAD * aside) * k, 0.013 * k, 0.016 * k * size, k=0.014 * k
        )
    return s, wrist, k


def hand_part(s, name, q, tris, reach=0.46):
    wrist = fingers(q)[0][0]
    k = q['hand'] / 0.13
    end = wrist + ALONG * reach * k
    margin = 0.17 * k
    return hand_weights(s.part(name, np.minimum(wrist, end) - margin, np.maximum(wrist, end) + margin, 0.0062 * max(k, 0.7), tris), q)


def claw_hand(q, tris=900, size=1.0, length=1.0, name='claw'):
    """A hand with long, knotted fingers that end in claws."""
    s, _, k = palm(q, size)
    for i, (root, way, reach) in enumerate(fingers(q)):
        reach = reach * length
        hook = (0.07, 0.10, 0.10, 0.10, 0.09)[i] * k * length
        at = lambda t, lift: root + way * reach * t + BACK * lift * k
        r = np.array([0.0155, 0.0105, 0.0150, 0.0095, 0.0130, 0.0085, 0.0110, 0.0070, 0.0012]) * size * k
        s.curve([at(0, 0), at(0.33, 0.024), at(0.62, 0.008), at(0.84, 0) - BACK * hook * 0.35, at(1.0, 0) - BACK * hook], r, k=0.008 * k, n=14)
    return hand_part(s, name, q, tris, 0.46 * length)


def leg(B, radii, name='leg', columns=9, density=0.75, reach=1.0):
    """The left trouser leg. `reach` is how far down the calf it goes."""
    l0, l1 = span(B, 'Bip001 L Thigh')
    l2 = lerp(l1, B['Bip001 L Calf'][1], reach)
    k = np.linalg.norm(l1 - l0) / 0.56
    path = spline([l0 + a3(0, 0, 0.05 * k), l0, lerp(l0, l1, 0.5), l1, lerp(l1, l2, 0.5), l2], 15)
    t = np.linspace(0, 1, 15)
    part = sweep(name, path, np.interp(t, np.linspace(0, 1, len(radii)), radii), columns, (0, -1, 0), dens=density)
    knee = sstep(-0.08 * k, 0.08 * k, (part.V - l1) @ DC)
    return part.weights({'Bip001 L Thigh': 1 - knee, 'Bip001 L Calf': knee})


def stilt(B, shares, radii, columns):
    """The left stilt from the knee to the floor, in the direction of the calf. `shares` are the positions of the radii along it."""
    knee, ankle = B['Bip001 L Calf'][:2]
    down = norm(ankle - knee)
    foot = ankle + down * (ankle[2] / -down[2])
    path = np.array([lerp(knee, foot, t) for t in shares])
    return sweep('stilt', path, np.array(radii), columns, (0, 1, 0), cap1=True, dens=0.8).bone('Bip001 L Calf')


def shoe_weights(part, ankle):
    """Bone weights of a left shoe."""
    k = ankle[2] / 0.11
    shaft = sstep(-0.03 * k, 0.05 * k, part.V[:, 2] - ankle[2])
    toe = sstep(-0.10 * k, -0.17 * k, part.V[:, 1] - ankle[1])
    return part.weights({'Bip001 L Calf': shaft, 'Bip001 L Foot': (1 - shaft) * (1 - toe), 'Bip001 L Toe0': (1 - shaft) * toe})


def pointed_shoe(B, tris=380, name='shoe', curl=1.0):
    """A shoe with a heel and a curled tip. Its size depends on the height of the ankle."""
    c = B['Bip001 L Calf'][1]
    k = c[2] / 0.11
    at = lambda x, y, z: c + a3(x, y, z) * k
    s = Sdf()
    s.cap(at(0, 0, 0.06), at(0, 0, -0.02), 0.036 * k, 0.036 * k)
    s.ell(at(0, 0.01, -0.055), a3(0.042, 0.055, 0.05) * k, k=0.03 * k)
    tip = [
        (0, -0.03, -0.06),
        (0.006, -0.14, -0.075),
        (0.01, -0.23, -0.075),
        (0.012, -0.31, -0.075 + 0.03 * curl),
        (0.012, -0.335, -0.075 + 0.075 * curl),
    ]
    s.curve([at(*p) for p in tip], np.array([0.046, 0.042, 0.028, 0.015, 0.005]) * k, k=0.03 * k, n=10)
    s.box((0, 0, -0.05), (1, 1, 0.05), rd=0, k=0.006, op=-1)
    return shoe_weights(s.part(name, at(-0.08, -0.38, -0.13), at(0.08, 0.1, 0.1), 0.007 * k, tris), c)
