"""How the bosses walk. Each has its own gait, so that players recognise it from afar."""
from gait import cs, foot_cycle, sn
from poses import *

PACE = 3.227  # the distance of one cycle in leg lengths, as in the shared clip for walking


def step(ps, phase, p, down=0.44, lift=0.12, width=0.9, strike=12, push=48):
    """A pose with walking feet. `down` is the share of the cycle in which a foot is on the ground."""
    feet = {n: foot_cycle(ps, n, phase + k, down, PACE * down * ps.L, lift * ps.L, width, strike, push) for n, k in (('L', 0), ('R', 0.5))}
    return dict(ps.place(p), ik=feet)


def procession(phase, ps):
    """The candle lord: upright, one hand on his back, with the light in front of him."""
    c, s, nod = cs(phase), sn(phase), math.cos(4 * pi * (phase - 0.125))
    p = stance(
        root=(0.02 * s, -0.02, -0.07 + 0.022 * nod),
        lean=(2, 1.5 * s, -7 * c),
        back=(6 + 2 * nod, -2 * s, 10 * c),
        gaze=(-5 + 2 * nod, 3 * s, -3 * c),
        face=(4, 0, 0),
        handL=(0.42, 0.60 + 0.03 * c, 1.36 + 0.025 * nod),
        palmL=(40, 24, 4),
        armL=(0, 18),
        handR=(0.10, -0.26, 1.22 + 0.015 * nod),
        palmR=(-30, 0, 34),
        armR=(0, 60),
    )
    return step(ps, phase, p, lift=0.13, width=0.8, strike=18)


def stalking(phase, ps):
    """The listener: on tiptoe, arms drawn back like wings, turning one ear to the ground and then the other."""
    c, s, nod = cs(phase), sn(phase), math.cos(4 * pi * (phase - 0.1))
    p = stance(
        root=(0.04 * s, 0.04, -0.16 + 0.012 * nod),
        lean=(16, 3 * s, -9 * c),
        back=(26, -4 * s, 12 * c),
        gaze=(2, 20 * sn(phase, -0.08), 10 * sn(phase, -0.08)),
        face=(3, 14 + 8 * nod, 12 * c),
        handL=(0.66 + 0.04 * s, -0.34 - 0.10 * c, 1.22 + 0.05 * s),
        handR=(0.66 - 0.04 * s, -0.34 + 0.10 * c, 1.22 - 0.05 * s),
        palm=(-30, 34, -4),
        arm=(0, 46),
    )
    return step(ps, phase, p, lift=0.16, width=0.55, strike=-14, push=56)


def parade(phase, ps):
    """The stilt walker: like a drum major, with high knees, moving the burning stick up and down."""
    c, s, hop = cs(phase), sn(phase), math.cos(4 * pi * (phase - 0.16))
    p = stance(
        root=(0.05 * s, -0.04, -0.06 + 0.05 * hop),
        lean=(-5, 5 * s, -8 * c),
        back=(4 - 3 * hop, -7 * s, 12 * c),
        gaze=(-4, 14 * sn(phase, -0.1), -3 * c),
        face=(16 + 8 * hop, 0, 0),
        handL=(0.46, 0.52, 1.66 + 0.22 * hop),
        palmL=(0, 10, 30),
        armL=(0, 58),
        handR=(0.52, 0.06 + 0.44 * c, 1.10 + 0.16 * abs(c)),
        palmR=(0, 10, 20),
        armR=(0, 40),
    )
    return step(ps, phase, p, down=0.40, lift=0.34, width=1.0, strike=6, push=30)


def swagger(phase, ps):
    """The gambler: leaning back, with swinging hips, one hand at his side and the cards held low."""
    c, s, nod = cs(phase), sn(phase), math.cos(4 * pi * (phase - 0.125))
    p = stance(
        root=(0.06 * s, 0.06, -0.10 + 0.02 * nod),
        lean=(-10, 4 * s, -14 * c),
        hips=(0, 8 * s, 0),
        back=(8, -12 * s, 20 * c),
        gaze=(4, -10 + 4 * s, -6 * c),
        face=(6, 0, 0),
        handL=(0.74 + 0.05 * s, 0.30 + 0.12 * c, 1.24 + 0.03 * nod),
        palmL=(50, 10, 6),
        armL=(0, 26),
        handR=(0.27, 0.04, 1.24 + 0.02 * s),
        palmR=(-50, -20, 30),
        armR=(0, 88),
    )
    return step(ps, phase, p, lift=0.10, width=0.25, strike=20, push=40)


def dangling(phase, ps):
    """The doll maker: threads lift her elbows and knees in turn, and the rest hangs down."""
    held = lambda k: math.copysign(abs(cs(phase, k)) ** 0.35, cs(phase, k))  # moves quickly from one pose to the next
    c, late = held(0), held(-0.07)
    p = stance(
        root=(0.05 * late, 0, -0.05 + 0.03 * abs(sn(phase))),
        lean=(2, 6 * late, -6 * c),
        back=(12, -10 * late, 8 * c),
        gaze=(18 - 8 * abs(late), 20 * late, 8 * c),
        face=(10 + 10 * abs(sn(phase)), 0, 0),
        handL=(0.62, 0.34, 1.42 - 0.24 * c),
        handR=(0.62, 0.34, 1.42 + 0.24 * c),
        palm=(0, -58, 10),
        arm=(0, 86, 10),
    )
    return step(ps, phase, p, lift=0.24, width=1.15, strike=-10, push=30)


def drifting(phase, ps):
    """The umbrella lady: small steps below a steady umbrella, the head lowered, one arm hanging down."""
    c, s = cs(phase), sn(phase)
    p = stance(
        root=(0.015 * s, 0, -0.06),
        lean=(3, 0, -4 * c),
        back=(16, 1.5 * s, 4 * c),
        gaze=(24, 8 + 3 * s, 0),
        face=(2, 0, 0),
        handL=(0.20, 0.46, 1.36),
        palmL=(0, 0, 34),
        armL=(0, 30),
        handR=(0.30, 0.06 + 0.04 * c, 0.80),
        palmR=(0, 0, 4),
        armR=(0, 4),
    )
    return step(ps, phase, p, down=0.47, lift=0.03, width=0.6, strike=2, push=26)


def searching(phase, ps):
    """The seer: bent low, moving the glowing ball from side to side above the ground, followed by his eye."""
    c, s, nod = cs(phase), sn(phase), math.cos(4 * pi * (phase - 0.1))
    p = stance(
        root=(0.03 * s, 0.04, -0.24 + 0.02 * nod),
        lean=(20, 3 * s, -8 * c),
        back=(44, -3 * s, 16 * s),
        gaze=(14, 0, 26 * sn(phase, -0.05)),
        face=(18 + 6 * nod, 0, 0),
        handL=(0.16 + 0.40 * s, 0.98, 1.04 + 0.05 * nod),
        palmL=(60, 10, 6),
        armL=(0, 40),
        handR=(0.46, -0.14 + 0.10 * c, 1.18),
        palmR=(-20, 20, 24),
        armR=(0, 70),
    )
    return step(ps, phase, p, lift=0.12, width=1.2, strike=8, push=44)
