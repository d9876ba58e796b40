"""Walking and running: one cycle of steps, in which feet on the ground don't slide."""
from pose import *


def sn(p, k=0):
    return math.sin(2 * pi * (p + k))


def cs(p, k=0):
    return math.cos(2 * pi * (p + k))


def foot_cycle(ps, n, ph, stance, stride, lift, width=1, strike=18, push=42):
    """The path of an ankle in one cycle of steps. On the ground the foot rolls over heel and ball."""
    a = ps.ankle(n).copy()
    a[0] *= width
    ph %= 1
    fl = ps.B['Bip001 %s Toe0' % n][0][1] - ps.B['Bip001 %s Foot' % n][0][1]
    if ph < stance:
        t = ph / stance
        pitch = strike * (1 - sstep(0, 0.22, t))
        heel = sstep(0.55, 1, t) * push
        a[1] += lerp(-stride / 2, stride / 2, t) + fl * (1 - math.cos(math.radians(heel)))
        a[2] += abs(fl) * math.sin(math.radians(heel)) * 0.95 + math.sin(math.radians(max(pitch, 0))) * 0.04
        return dict(pos=a, pitch=pitch - heel, toe=heel)
    t = (ph - stance) / (1 - stance)
    a[1] += lerp(stride / 2, -stride / 2, t * t * (3 - 2 * t))
    left = abs(fl) * math.sin(math.radians(push)) * 0.95 * (1 - sstep(0, 0.55, t))
    a[2] += left + lift * math.sin(pi * t**0.85) + math.sin(math.radians(strike)) * 0.04 * sstep(0.7, 1, t)
    return dict(pos=a, pitch=lerp(-push, strike, sstep(0.15, 0.95, t)) - 12 * math.sin(pi * t), toe=push * (1 - sstep(0, 0.35, t)))


def gait(stance, stride, lift, bob, lean, sway, armf, elb, crouch=0, push=42, strike=18, head=0, width=0.9, hunch=0, tw=9, flight=0):
    """Returns a function for `Clips.add`. `stance` is the share of the cycle in which a foot is on the ground. `stride`, `lift`, `bob` and
    `crouch` are in leg lengths. `armf`: swing, middle, distance from the body, curl. `elb`: smallest bend, and how much swinging adds.
    `flight`: the phase at which a runner is lowest, the middle of the step.
    """

    def fn(p, ps):
        Q = {}
        L = ps.L
        c = cs(p)  # the left foot reaches the ground at 0
        ik = {n: foot_cycle(ps, n, p + k, stance, stride * L, lift * L, width, strike, push) for n, k in (('L', 0), ('R', 0.5))}
        up = -math.cos(4 * pi * (p - (flight or 0.06))) * bob
        Q['Bip001'] = E(lean * 0.35, 0, 0)
        Q['Bip001 Pelvis'] = E(0, 2.5 * sn(p, 0.05) * sway, -tw * c)
        Q['Bip001 Spine'] = E(lean * 0.3 + hunch * 0.5, -1.5 * sn(p, 0.03) * sway, tw * 0.9 * cs(p, -0.03))
        Q['Bip001 Spine1'] = E(lean * 0.35 + hunch * 0.5 + 2 * math.cos(4 * pi * (p - 0.1)), 0, tw * cs(p, -0.06))
        Q['Bip001 Neck'] = E(-lean * 0.4 - hunch * 0.4 + head * 0.4, 0, -tw * 0.5 * cs(p, -0.06))
        nod = -lean * 0.5 - hunch * 0.5 + head * 0.6 - 2.5 * math.cos(4 * pi * (p - 0.16))
        Q['Bip001 Head'] = E(nod, 1.5 * sn(p, -0.1) * sway, -tw * 0.5 * cs(p, -0.08))
        for n, k in (('L', 0.5), ('R', 0.0)):
            q, late = cs(p + k, -0.04), cs(p + k, -0.10)
            swing = dict(fwd=armf[0] * q + armf[1], out=armf[2] + 4 * q, elbow=elb[0] + elb[1] * (late * 0.5 + 0.5))
            ps.arm(Q, n, twist=12, wrist=-8 * late, curl=armf[3], clav=4 + 3 * q, **swing)
        return dict(Q=Q, loc=(0.012 * sway * sn(p, 0.02), 0, up - crouch - 0.012), ik=ik)

    return fn
