"""Clips for walking, running, sneaking and crawling. At the game's speeds, feet don't slide over the ground."""
from poses import *


def stride(speed, ms, stance):
    """The distance that a foot travels while it is down, in leg lengths, so that it doesn't slide at this speed (m/s)."""
    return speed * ms / 1000 * stance / HIDER['hip']


def moving(s):
    run = gait(
        stance=0.18,
        stride=stride(3.89, 800, 0.18),
        lift=0.36,
        bob=0.062,
        lean=20,
        sway=2.4,
        tw=16,
        armf=(52, 2, 20, 30),
        elb=(62, 38),
        crouch=0.045,
        push=58,
        strike=8,
        head=-4,
        flight=0.10,
    )
    s.walk('run', 800, run, wind=4, stiff=70, damp=6)
    walk = gait(
        stance=0.60,
        stride=stride(0.7, 1333, 0.60),
        lift=0.12,
        bob=0.020,
        lean=6,
        sway=2.0,
        tw=8,
        armf=(24, 4, 11, 22),
        elb=(14, 22),
        crouch=0.045,
        hunch=6,
        head=2,
    )
    s.walk('walk1', 1333, walk, wind=0.6)
    s.alias('walk', 'walk1')
    sneak = gait(
        stance=0.46,
        stride=stride(1.91, 800, 0.46),
        lift=0.16,
        bob=0.016,
        lean=16,
        sway=1.9,
        tw=7,
        armf=(14, 26, 18, 34),
        elb=(66, 14),
        crouch=0.30,
        push=38,
        strike=4,
        hunch=26,
        head=-12,
        width=1.15,
    )
    s.walk('slip', 800, sneak, wind=1.5)
    hung = gait(
        stance=0.20,
        stride=stride(3.19, 800, 0.20),
        lift=0.26,
        bob=0.055,
        lean=6,
        sway=2.8,
        tw=10,
        armf=(18, 50, 22, 50),
        elb=(50, 20),
        crouch=0.07,
        push=50,
        strike=2,
        head=10,
        flight=0.10,
    )
    s.walk('puppet_walk', 800, hung, wind=3)
    s.walk('walk_crawl', 800, crawl)


def crawl(p, ps):
    """Crawling: the hands pull, and the knees push. A hand on the ground stays in its place."""
    q = add(
        FALLEN,
        lean=(2, 5 * sn(p), 6 * cs(p)),
        back=(0, -5 * sn(p), -10 * cs(p)),
        gaze=(-14 + 3 * cs(p * 2), 0, 0),
        root=(0.012 * sn(p), 0, 0.008 * cs(p * 2)),
    )
    travel, down = 0.783 * 0.8 * 0.5, 0.5
    for n, k in (('L', 0.0), ('R', 0.5)):
        t = (p + k) % 1
        on = t < down
        u = t / down if on else (t - down) / (1 - down)
        ahead = lerp(0.5, -0.5, u) if on else lerp(-0.5, 0.5, sstep(0, 1, u))
        lift = 0 if on else math.sin(pi * u)
        q['hand' + n] = a3(0.16 + 0.05 * lift, 0.27 + travel * ahead, 0.055 + 0.09 * lift)
        q['palm' + n] = a3(-90, 90 - 45 * ahead - 50 * lift, 10 + 20 * lift)  # the palm is flat on the floor, wherever the elbow is
        other = 'R' if n == 'L' else 'L'
        q['foot' + other] = q['foot' + other] + a3(0.03 * lift, 0.09 * ahead, 0.012 * lift)
    return act(ps, q)
