"""What hiders and puppets do. One file of clips serves them all; `npm run art -- models hiders/clips` makes it anew.

Each clip lasts as long as the game waits for it, and what it shows happens when the game's effect or sound comes.
"""
from acting import *
from body import BONES, LOOSE
from places import public
from rig import *

STAND = pose(
    root=(0, 0, -0.03), back=(9, 0, 0), gaze=(4, 0, 0), handL=(0.055, 0.165, 0.80), handR=(0.05, 0.19, 0.835), arm=(1, 20, 4),
    palm=(-10, 0, 35), footL=(-0.016, -0.015, 0), footR=(-0.006, 0.03, 0), sole=(0, -8, 0), knee=(-8, 0, 0),
)
EASY = pose(STAND, back=(3, 0, 0), gaze=(0, 0, 0), hand=(0.215, 0.04, 0.615), arm=(1, 30, 0), palm=(0, 0, 20), sole=(0, 8, 0), knee=(4, 0, 0))
CROUCH = pose(
    root=(0, -0.03, -0.22), lean=(12, 0, 0), back=(38, 0, 0), gaze=(2, 0, 0), handL=(0.10, 0.20, 0.70), handR=(0.09, 0.22, 0.74),
    arm=(1, 20, 4), palm=(-20, 0, 30), footL=(0.03, 0.05, 0), footR=(0.03, -0.07, 0.045), soleL=(0, 12, 0), soleR=(-28, 12, 28), knee=(18, 0, 0),
)
KNEEL = pose(
    root=(0, -0.02, -0.285), lean=(6, 0, 0), back=(22, 0, 0), gaze=(24, 0, 0), handL=(0.10, 0.24, 0.42), handR=(0.08, 0.26, 0.40), arm=(0, 25, 0),
    palm=(-60, 20, 25), footL=(0.02, 0.12, 0), footR=(0.02, -0.26, 0.02), soleL=(0, 8, 0), soleR=(-75, 0, 40), kneeL=(20, 0, 0), kneeR=(12, 0, 0),
)
FALLEN = pose(
    root=(0, -0.08, -0.34), lean=(70, 0, 0), back=(12, 4, 0), gaze=(34, 8, 6), handL=(0.17, 0.30, 0.055), handR=(0.15, 0.24, 0.055), arm=(0, 40, 0),
    palm=(-90, 70, 10), footL=(0.03, -0.32, 0.0), footR=(0.05, -0.36, 0.0), sole=(-95, 6, 0), knee=(24, 0, 0),
)
HANGING = pose(
    root=(0, 0.02, 0.16), lean=(-12, 0, 0), back=(-22, 0, 0), gaze=(-38, 10, 0), hand=(0.34, -0.06, 0.74), arm=(1, 40, 14), palm=(30, 10, 25),
    footL=(-0.01, -0.04, 0.02), footR=(0, -0.10, 0.05), sole=(-48, 4, 0), knee=(6, 1, 0),
)


class Stage:
    """Adds moves to a file of clips and brings them to life."""

    def __init__(s, clips):
        s.clips = clips

    def play(s, name, ms, *keys, loop=False, breaths=None, breath=1, shiver=0, lag=1, wind=0):
        """keys: (ms, pose) … · breaths in the clip · shiver in degrees"""
        move = Move([(t / 1000, p) for t, p in keys], ms / 1000 if loop else None, lag)
        breaths = round(ms / 1500) or 1 if breaths is None else breaths

        def fn(p, ps):
            b, late = sn(p * breaths) * breath, sn(p * breaths, -0.1) * breath
            shake = shiver * sn(p * round(ms / 90)) * (0.6 + 0.4 * sn(p * breaths, 0.3))
            q = add(move.at(p * ms / 1000), root=(0, 0, 0.003 * late), back=(1.3 * b, 0, 0.4 * shake), gaze=(-0.9 * late, 0, shake), arm=(0, 0, 1.5 * b))
            return act(ps, q)

        return s.clips.add(name, ms, fn, loop=loop, wind=wind)

    def walk(s, name, ms, fn, wind=0):
        return s.clips.add(name, ms, fn, wind=wind)

    def alias(s, name, of):
        s.clips.again(name, of)


def stride(speed, ms, stance):
    """Leg lengths that a foot travels while it is down, so that it stands still on the ground at this speed (m/s)."""
    return speed * ms / 1000 * stance / HIDER['hip']


def moving(s):
    s.walk('run', 800, gait(0.26, stride(3.89, 800, 0.26), 0.34, 0.055, 20, 1.2, (52, 2, 13, 30), (62, 38), crouch=0.04, push=55, strike=10, head=-4, flight=0.30, tw=13), wind=5)
    s.walk('walk1', 1333, gait(0.60, stride(0.7, 1333, 0.60), 0.12, 0.020, 6, 1.6, (24, 4, 9, 22), (14, 22), crouch=0.015, tw=7, hunch=6, head=2), wind=0.6)
    s.alias('walk', 'walk1')
    s.walk('slip', 800, gait(0.46, stride(1.91, 800, 0.46), 0.16, 0.016, 16, 1.5, (14, 26, 16, 34), (66, 14), crouch=0.30, push=38, strike=4, hunch=26, head=-12, width=1.15, tw=6), wind=1.5)
    s.walk('puppet_walk', 800, gait(0.27, stride(3.19, 800, 0.27), 0.24, 0.05, 6, 2.4, (18, 50, 22, 50), (50, 20), crouch=0.07, push=50, strike=2, head=10, flight=0.30, tw=10), wind=3)
    s.walk('walk_crawl', 800, crawl)


def crawl(p, ps):
    """The hands pull, the knees push and drag; a hand on the ground stays where it is."""
    q = add(FALLEN, lean=(2, 5 * sn(p), 6 * cs(p)), back=(0, -5 * sn(p), -10 * cs(p)), gaze=(-14 + 3 * cs(p * 2), 0, 0), root=(0.012 * sn(p), 0, 0.008 * cs(p * 2)))
    travel, down = 0.783 * 0.8 * 0.5, 0.5
    for n, k in (('L', 0.0), ('R', 0.5)):
        t = (p + k) % 1
        on = t < down
        u = t / down if on else (t - down) / (1 - down)
        ahead = lerp(0.5, -0.5, u) if on else lerp(-0.5, 0.5, sstep(0, 1, u))
        lift = 0 if on else math.sin(pi * u)
        q['hand' + n] = a3(0.16 + 0.05 * lift, 0.27 + travel * ahead, 0.055 + 0.09 * lift)
        q['palm' + n] = a3(-90, 70 - 50 * lift, 10 + 20 * lift)
        other = 'R' if n == 'L' else 'L'
        q['foot' + other] = q['foot' + other] + a3(0.03 * lift, 0.09 * ahead, 0.012 * lift)
    return act(ps, q)


def standing(s):
    look = lambda turn, down=4: pose(STAND, gaze=(down, -turn * 0.12, turn), back=(9, 0, turn * 0.2))
    s.play('stand', 1600, (0, look(0)), (420, look(11, 2)), (760, look(9, 3)), (1120, look(-12, 5)), (1380, look(-9, 5)), loop=True, shiver=0.5)
    peek = lambda turn: pose(CROUCH, gaze=(0, -turn * 0.1, turn), back=(38, 0, turn * 0.15))
    s.play('stand_slip', 1333, (0, peek(0)), (330, peek(20)), (560, peek(17)), (950, peek(-18)), (1150, peek(-14)), loop=True)
    hug = pose(CROUCH, root=(0, -0.07, -0.335), lean=(4, 0, 0), back=(44, 0, 0), gaze=(26, 0, 0), foot=(0.02, 0.03, 0), sole=(0, 6, 0), knee=(6, 0, 0), handL=(0.08, 0.27, 0.40), handR=(0.06, 0.30, 0.43), arm=(0, 35, 8), palm=(0, 0, 40))
    s.play('squat', 2600, (0, hug), (700, add(hug, lean=(5, 1, 0), gaze=(6, 2, 4))), (1500, add(hug, lean=(-2, 0, 0), gaze=(-16, -2, -10))), (2000, add(hug, gaze=(-12, 0, 8))), loop=True, shiver=0.8)
    dizzy = lambda a: pose(EASY, lean=(4 * sn(a), 6 * cs(a), 0), root=(0.02 * cs(a), -0.01 * sn(a), -0.05), back=(16 + 5 * sn(a, 0.1), 7 * cs(a, 0.1), 0), gaze=(18 + 9 * sn(a, -0.15), 14 * cs(a, -0.15), 5), handL=(0.20, 0.10, 0.60), handR=(0.19, 0.08, 0.61), foot=(0.02, 0, 0))
    s.play('stun', 1333, *((1333 * i / 6, dizzy(i / 6)) for i in range(6)), loop=True, breaths=1)


def down(s):
    s.play('fall', 1333, (0, FALLEN), (600, add(FALLEN, back=(5, 0, 0), gaze=(8, 3, 4), root=(0, 0, -0.012))), loop=True, breath=2.5, shiver=0.4)
    s.play('absorb', 1067, (0, HANGING), (300, add(HANGING, back=(-5, 3, 0), gaze=(-7, -12, 8), hand=(0.03, 0, 0.03), root=(0, 0, 0.02))), (620, add(HANGING, back=(4, -3, 0), gaze=(4, 4, -6), hand=(-0.02, 0.03, -0.03), footL=(0, 0.05, 0.03))), loop=True, shiver=2.2, wind=1)
    thrown = pose(EASY, root=(0, 0.08, -0.06), lean=(16, 0, 8), back=(-24, 0, 10), gaze=(-24, 8, 10), hand=(0.32, -0.10, 0.92), arm=(1, 50, 12), footL=(0, 0.20, 0), footR=(0, -0.20, 0.05), soleR=(-40, 0, 30), palm=(40, 10, 10))
    stumble = pose(EASY, root=(0, 0.02, -0.15), lean=(22, -4, -4), back=(34, 0, -6), gaze=(26, -6, -8), handL=(0.24, 0.30, 0.62), handR=(0.26, 0.22, 0.56), arm=(1, 45, 4), footL=(0.02, -0.14, 0.04), footR=(0.02, 0.16, 0), soleL=(-34, 0, 30), palm=(-60, 30, 5))
    catch = pose(CROUCH, gaze=(14, 4, 24), back=(30, 0, 12), handL=(0.12, 0.18, 0.52), handR=(0.06, 0.15, 0.80))
    s.play('hit1', 1500, (0, pose(STAND, back=(-4, 0, 0))), (110, thrown), (260, thrown), (560, stumble), (820, add(mirror(stumble), root=(0, 0, -0.02))), (1120, catch), (1500, STAND), lag=0.6)
    s.play('hit2', 1000, (0, STAND), (110, add(thrown, lean=(-8, 0, -24), gaze=(0, 14, -30))), (300, pose(stumble, root=(0, 0, -0.09), lean=(10, 6, -16))), (640, pose(catch, root=(0, 0, -0.08))), (1000, STAND), lag=0.6)
    s.play('catched', 667, (0, STAND), (130, pose(thrown, root=(0, -0.05, 0.02), lean=(-10, 0, 0))), (360, pose(HANGING, root=(0, -0.03, 0.14), hand=(0.16, 0.14, 0.96), gaze=(-16, 0, 12))), (667, pose(HANGING, root=(0, -0.03, 0.12), hand=(0.12, 0.13, 1.0), gaze=(-22, -6, -10))), shiver=2, lag=0.7)


def working(s):
    reach = pose(STAND, root=(0, 0.03, -0.05), lean=(6, 0, 0), back=(10, 0, 0), gaze=(-2, 0, 0), handL=(0.14, 0.34, 0.86), handR=(0.12, 0.36, 0.90), arm=(0, 30, 4), palm=(-70, 55, 8), footR=(0, 0.10, 0))
    heave = add(reach, root=(0, -0.02, -0.04), hand=(0.02, -0.06, -0.12), back=(8, 0, 0), gaze=(10, 0, 0))
    s.play('chest_open', 1300, (0, STAND), (320, heave), (520, heave), (860, add(reach, root=(0, 0.01, 0.02), hand=(0.02, 0.01, 0.05), gaze=(-10, 0, 0))), (1300, reach))
    stoop = pose(CROUCH, root=(0, 0.02, -0.27), lean=(20, 0, 0), back=(46, 0, 0), gaze=(40, 0, 0), handR=(0.06, 0.36, 0.16), handL=(0.18, 0.16, 0.40), armR=(0, 30, 0), palmR=(-60, 30, 5))
    hold = pose(STAND, handL=(0.05, 0.22, 0.86), handR=(0.06, 0.24, 0.88), palm=(30, 10, 30), gaze=(24, 0, 0))
    tuck = pose(STAND, handR=(0.23, -0.06, 0.70), armR=(1, 60, 0), gaze=(14, -4, -34), back=(8, -4, -12))
    s.play('gems_pickup', 4367, (0, STAND), (560, stoop), (800, add(stoop, palmR=(0, 0, 50))), (1000, add(stoop, palmR=(0, 0, 50))), (1600, hold), (1950, add(hold, hand=(0, 0.02, 0.05), gaze=(-6, 6, 0))), (2500, add(hold, gaze=(-2, -7, 4))), (3000, tuck), (3350, add(tuck, handR=(0, 0, -0.05))), (3900, pose(STAND, gaze=(0, 0, 16))), (4367, STAND))
    lift = pose(STAND, root=(0, -0.02, 0.01), back=(-12, 0, 0), gaze=(-24, 0, 0), hand=(0.10, 0.20, 1.14), arm=(1, 50, 10), palm=(0, 0, 30), foot=(0.01, 0, 0.02), sole=(-20, 0, 20))
    press = pose(reach, root=(0, 0.07, -0.06), lean=(12, 0, 0), hand=(0.07, 0.40, 0.92), gaze=(4, 0, 0))
    awe = pose(STAND, root=(0, -0.05, -0.05), back=(-8, 0, 0), gaze=(-18, 0, 0), hand=(0.25, 0.20, 0.92), arm=(1, 50, 8), palm=(20, 20, 5), footL=(0, -0.06, 0))
    hop = pose(STAND, root=(0, -0.02, 0.05), back=(-6, 0, 0), gaze=(-14, 6, 0), hand=(0.13, 0.19, 1.02), arm=(1, 50, 10), palm=(0, 0, 55), foot=(0, 0, 0.075), sole=(-35, 0, 20), knee=(10, 0, 0))
    s.play('gems_mount', 3267, (0, STAND), (420, lift), (560, lift), (800, press), (1050, press), (1450, awe), (1850, awe), (2050, add(pose(STAND, hand=(0.16, 0.14, 0.86)), root=(0, 0, -0.06))), (2250, hop), (2450, add(STAND, root=(0, 0, -0.05))), (2800, pose(STAND, gaze=(0, 4, 10))), (3267, STAND))
    up = pose(STAND, root=(0, 0.02, 0.0), back=(-6, 0, 0), gaze=(-26, 0, 0), handL=(0.12, 0.24, 1.13), handR=(0.12, 0.24, 1.05), arm=(1, 40, 10), palm=(-60, 30, 12), foot=(0, 0, 0.03), sole=(-24, 0, 24))
    s.play('reachedup', 467, (0, up), (233, add(mirror(up), root=(0, 0, 0.008))), loop=True)
    low = pose(CROUCH, gaze=(-24, 0, 0), back=(24, 0, 0), handL=(0.12, 0.28, 0.98), handR=(0.12, 0.28, 0.90), arm=(0, 40, 10), palm=(-60, 30, 12))
    s.play('reachedup_slip', 467, (0, low), (233, pose(low, handL=low['handR'], handR=low['handL'])), loop=True)
    put = pose(KNEEL, hand=(0.10, 0.34, 0.28), gaze=(34, 0, 0), lean=(14, 0, 0), palm=(0, 0, 25))
    s.play('putdown', 1833, (0, STAND), (220, pose(STAND, hand=(0.09, 0.24, 0.84), gaze=(16, 0, 0), palm=(0, 0, 20))), (600, put), (760, add(put, hand=(0.06, -0.03, 0.03))), (1100, pose(KNEEL, hand=(0.18, 0.16, 0.46), gaze=(16, 8, 0), back=(12, 0, 0))), (1500, pose(STAND, gaze=(20, 4, 0))), (1833, STAND))
    wrap = lambda x, z, g: pose(KNEEL, handL=(0.11 + x, 0.28, 0.30 + z), handR=(0.11 - x, 0.30, 0.30 - z), gaze=(32, g, g), arm=(0, 30, 0), palm=(-70, 25, 25))
    s.play('treat_else', 4000, (0, wrap(0, 0, 0)), (380, wrap(0.05, 0.07, 3)), (760, wrap(-0.04, -0.02, -3)), (1140, wrap(0.05, 0.08, 3)), (1520, wrap(-0.04, -0.02, -2)), (1900, wrap(0.03, 0.0, 2)), (2150, pose(wrap(0, 0, 0), gaze=(2, 4, 52), back=(14, 0, 16))), (2600, pose(wrap(0, 0, 0), gaze=(2, 4, 48), back=(14, 0, 14))), (2950, wrap(0, -0.03, 0)), (3300, wrap(0.02, -0.05, 2)), (3650, wrap(-0.02, 0, -2)), loop=True, breaths=3)
    arm = lambda a: pose(KNEEL, back=(24, 4, 6), gaze=(26, 4, 16), handL=(0.06, 0.24, 0.56), armL=(1, 30, 0), palmL=(20, 0, 40), handR=(-0.08 + 0.05 * sn(a), 0.21 + 0.05 * cs(a), 0.58 + 0.05 * cs(a, 0.1)), armR=(1, 40, 0), palmR=(-20, 0, 45))
    s.play('treat_self', 3800, (0, STAND), (450, arm(0)), *((600 + 170 * i, arm(i / 4)) for i in range(11)), (2600, pose(arm(0), handR=(0.12, 0.30, 0.64), gaze=(20, 8, 10))), (2900, pose(arm(0), gaze=(14, -6, 10))), (3300, add(STAND, root=(0, 0, -0.05))), (3800, STAND))


def using(s):
    def drink(name, base, low=0):
        flask = pose(base, handR=(0.03, 0.22, 0.86 - low), handL=(0.04, 0.20, 0.80 - low), palmR=(0, 0, 45), gaze=(22, 0, 0))
        pull = pose(flask, handL=(0.15, 0.22, 0.90 - low), palmL=(0, 0, 45), gaze=(14, 8, 8))
        sip = pose(base, back=(base['back'][0] - 14, 0, 0), gaze=(-26, 0, 0), handR=(0.015, 0.235, 1.06 - low * 0.8), armR=(1, 62, 10), palmR=(20, 0, 45), handL=(0.10, 0.17, 0.80 - low))
        gulp = add(sip, gaze=(-6, 0, 0), handR=(0, 0, 0.02), back=(-3, 0, 0))
        wipe = pose(base, handL=(-0.02, 0.21, 1.03 - low * 0.8), armL=(1, 70, 8), palmL=(-30, 0, 30), gaze=(6, -6, -10), handR=(0.17, 0.17, 0.74 - low))
        s.play(name, 4000, (0, base), (420, flask), (760, pull), (1000, pull), (1400, sip), (1650, gulp), (1900, sip), (2150, gulp), (2400, sip), (2650, gulp), (2850, sip), (3150, wipe), (3450, add(wipe, handL=(-0.05, 0, 0))), (3750, pose(base, gaze=(2, 0, 0))), loop=True, breaths=2)

    drink('drink', STAND)
    drink('drink_slip', CROUCH, 0.02)
    s.alias('usedrug', 'drink')
    wind = pose(EASY, root=(0, -0.05, -0.05), lean=(-6, 0, -10), hips=(0, 0, -12), back=(-8, -4, -26), gaze=(4, 0, 8), handR=(0.24, -0.16, 1.08), armR=(1, 70, 12), palmR=(30, 0, 45), handL=(0.14, 0.28, 0.90), footL=(0, 0.08, 0.03), soleL=(14, 0, 0))
    throw = pose(EASY, root=(0, 0.08, -0.10), lean=(12, 0, 6), hips=(0, 0, 12), back=(26, 4, 24), gaze=(16, 0, -4), handR=(0.06, 0.38, 0.66), armR=(1, 30, 0), palmR=(-40, 0, 5), handL=(0.24, -0.10, 0.70), footL=(0, 0.16, 0), footR=(0, -0.08, 0.04), soleR=(-34, 0, 30))
    s.play('usersmoke', 1467, (0, STAND), (330, wind), (500, wind), (660, throw), (860, add(throw, root=(0, 0, -0.02), handR=(-0.06, -0.05, -0.08))), (1150, pose(CROUCH, handL=(0.05, 0.2, 0.95), root=(0, -0.05, -0.12), gaze=(8, 0, 0))), (1467, STAND), lag=0.7)
    raise_ = pose(STAND, root=(0, -0.01, -0.01), back=(-10, 0, 0), gaze=(-20, 0, 0), handL=(0.07, 0.19, 1.16), handR=(0.07, 0.19, 1.18), arm=(1, 55, 14), palm=(0, 0, 35), foot=(0.01, 0, 0.02), sole=(-14, 0, 14))
    bow = pose(STAND, back=(18, 0, 0), gaze=(26, 0, 0), handL=(0.05, 0.19, 0.86), handR=(0.05, 0.20, 0.89), palm=(10, 0, 40))
    s.play('userelic', 2333, (0, STAND), (380, bow), (525, bow), (900, raise_), (1050, add(raise_, hand=(0.05, 0, 0.02), gaze=(-6, 0, 0))), (1500, add(raise_, hand=(0.09, 0, -0.03))), (1900, pose(STAND, hand=(0.12, 0.18, 0.80), gaze=(8, 0, 0))), (2333, STAND), shiver=0.4)
    stab = pose(EASY, root=(0, 0.12, -0.14), lean=(24, 0, 0), hips=(0, 0, 14), back=(12, 0, 26), gaze=(4, 0, 0), handR=(0.08, 0.42, 0.84), armR=(1, 40, 4), palmR=(-20, 0, 55), handL=(0.24, -0.16, 0.78), footL=(0, 0.20, 0), footR=(0, -0.26, 0.05), soleR=(-50, 0, 40))
    s.play('userflash', 1000, (0, pose(CROUCH, handR=(0.16, -0.04, 0.74))), (60, stab), (300, stab), (430, add(stab, lean=(-10, 0, 0), root=(0, -0.03, -0.03))), (700, pose(CROUCH, gaze=(4, 0, -24))), (1000, STAND), lag=0.5)
    show = pose(EASY, root=(0, 0.03, -0.04), lean=(4, 0, 0), hips=(0, 0, 8), back=(-4, 0, 18), gaze=(-6, 0, 0), handR=(0.10, 0.31, 1.08), armR=(1, 45, 12), palmR=(0, 0, 50), handL=(0.10, 0.13, 0.78), armL=(1, 25, 4), palmL=(0, 0, 40), footR=(0, 0.10, 0), footL=(0.02, -0.06, 0))
    s.play('useartifact', 1833, (0, STAND), (300, pose(STAND, handR=(0.16, 0.06, 0.70), gaze=(10, 0, -14), back=(12, 0, -10), root=(0, 0, -0.06))), (600, show), (823, add(show, handR=(0, 0.02, 0.03))), (1030, add(show, handR=(0.07, 0, -0.01))), (1230, add(show, handR=(-0.05, 0, 0.02))), (1430, add(show, handR=(0.05, 0, 0))), (1647, add(show, handR=(0, 0.03, 0.02))), (1833, pose(STAND, handR=(0.09, 0.22, 0.90)))  , shiver=0.3)
    inhale = pose(STAND, root=(0, -0.01, -0.02), back=(-4, 0, 0), gaze=(8, 0, 0), hand=(0.07, 0.15, 0.84), arm=(1, 30, 10))
    sing = pose(STAND, root=(0, 0.02, 0.01), back=(-16, 0, 0), gaze=(-24, 0, 0), handL=(0.33, 0.16, 0.92), handR=(0.33, 0.16, 0.94), arm=(1, 45, 10), palm=(60, 10, 8), foot=(0.015, 0, 0.015), sole=(-10, 4, 10), knee=(2, 0, 0))
    s.play('skill1', 1500, (0, STAND), (380, inhale), (600, sing), (850, add(sing, hand=(0.02, 0, 0.04), gaze=(-5, 4, 0))), (1200, add(sing, hand=(0.03, -0.02, 0.02), gaze=(-2, -4, 0))), (1500, pose(STAND, hand=(0.20, 0.18, 0.82), gaze=(-4, 0, 0))), shiver=0.9)


def hiding(s):
    part = pose(STAND, lean=(6, 0, 0), gaze=(6, 0, 0), hand=(0.10, 0.30, 0.84), arm=(0, 35, 4), palm=(-40, 30, 25))
    duck = pose(CROUCH, root=(0, 0.08, -0.24), lean=(20, 0, 0), hand=(0.24, 0.22, 0.66), gaze=(10, 0, 14), footL=(0.02, 0.14, 0))
    shut = pose(CROUCH, root=(0, 0.0, -0.30), lean=(2, 0, 0), back=(34, 0, 0), hand=(0.06, 0.24, 0.62), palm=(-20, 0, 50), gaze=(8, 0, 0), foot=(0.0, 0.0, 0), sole=(0, 4, 0))
    s.play('wardrobe_in', 1533, (0, STAND), (200, part), (380, add(part, hand=(0.14, -0.04, 0))), (680, duck), (950, shut), (1250, add(shut, back=(6, 0, 0), gaze=(6, 0, 0))), (1533, add(shut, back=(8, 0, 0), gaze=(10, 0, 0))), shiver=0.6)
    crack = add(shut, root=(0, 0.03, 0.08), hand=(0.02, 0.04, 0.06), gaze=(-8, 0, 0))
    step = pose(STAND, root=(0, 0.03, -0.09), lean=(10, 0, 0), back=(18, 0, 0), hand=(0.22, 0.20, 0.78), arm=(0, 40, 4), footL=(0, 0.14, 0.02), gaze=(4, 0, 22))
    s.play('wardrobe_out', 3267, (0, shut), (400, crack), (700, pose(crack, gaze=(-2, 0, 38))), (1100, pose(crack, gaze=(-2, 0, 34))), (1400, pose(crack, gaze=(0, 0, -36))), (1750, pose(crack, gaze=(0, 0, -32))), (2200, step), (2500, pose(step, footL=(0, 0.06, 0), gaze=(2, 0, -20))), (2850, pose(STAND, gaze=(2, 0, 12))), (3267, STAND))
    s.alias('wardrobe_single_in', 'wardrobe_in')
    s.alias('wardrobe_single_out', 'wardrobe_out')
    s.alias('hide', 'wardrobe_in')
    s.play('leave', 1500, (0, shut), (220, add(crack, hand=(0.10, 0.04, 0.04))), (560, step), (820, pose(step, gaze=(2, 0, -26), footL=(0, 0.05, 0))), (1150, pose(STAND, gaze=(0, 0, -14))), (1500, STAND))


def feeling(s):
    lean_in = pose(STAND, root=(0, 0.06, -0.05), lean=(12, 0, 0), gaze=(-2, 8, 0), footR=(0, 0.12, 0), handR=(0.04, 0.20, 1.02), armR=(1, 60, 8), palmR=(-20, 0, 10))
    point = pose(EASY, root=(0, 0.02, -0.03), back=(2, 0, 14), gaze=(0, 0, 0), handR=(0.10, 0.41, 0.93), armR=(1, 20, 4), palmR=(-20, 0, 30), handL=(0.07, 0.15, 0.80), armL=(1, 25, 4))
    s.play('find', 2000, (0, STAND), (260, add(STAND, root=(0, -0.03, 0.02), gaze=(-12, 0, 0))), (620, lean_in), (900, add(lean_in, gaze=(0, -14, 0))), (1180, point), (1330, add(point, handR=(0, 0.01, 0.03))), (1560, pose(point, gaze=(0, 0, 30))), (2000, STAND))
    jump = pose(STAND, root=(0, -0.08, 0.05), lean=(-8, 0, 0), back=(-12, 0, 0), gaze=(-12, 0, 0), hand=(0.27, 0.18, 0.98), arm=(1, 60, 16), palm=(20, 30, 0), foot=(0.03, -0.04, 0.07), sole=(-20, 6, 0))
    cover = pose(STAND, root=(0, -0.07, -0.07), lean=(-4, 0, 0), back=(14, 0, 0), gaze=(2, 0, 0), hand=(0.055, 0.21, 1.00), arm=(1, 45, 12), palm=(-20, 0, 25), foot=(0.0, -0.06, 0))
    s.play('surprised', 1467, (0, STAND), (110, add(STAND, root=(0, 0, -0.05))), (250, jump), (430, add(cover, root=(0, 0, -0.04))), (1000, cover), (1467, STAND), shiver=1.6, lag=0.6)
    sweep = pose(EASY, root=(0, -0.02, -0.07), hips=(0, 0, -6), back=(34, 0, -6), gaze=(26, 0, 0), handR=(0.05, 0.20, 0.72), armR=(1, 40, 0), handL=(0.36, -0.10, 0.86), armL=(1, 50, 8), palmL=(60, 20, 0), footL=(0, 0.10, 0), footR=(0, -0.06, 0))
    flourish = pose(EASY, back=(-2, 0, 6), gaze=(-4, 6, 0), handR=(0.30, 0.14, 1.04), armR=(1, 40, 10), palmR=(50, 20, 0), handL=(0.14, 0.10, 0.76))
    hip = pose(EASY, root=(0.015, 0, -0.01), hips=(0, 5, 0), back=(-3, 0, 0), gaze=(-3, 7, 6), hand=(0.185, 0.03, 0.70), arm=(1, 70, 0), palm=(-60, 20, 35), footR=(0.02, 0.03, 0), soleR=(0, 20, 0))
    s.play('relax', 4000, (0, EASY), (330, flourish), (600, add(flourish, handR=(0.03, 0, 0.03))), (950, sweep), (1350, sweep), (1800, hip), (2500, add(hip, gaze=(0, -12, -10), hips=(0, -8, 0), root=(-0.03, 0, 0))), (3300, hip), (4000, STAND))
    proud = lambda b: pose(EASY, root=(0.012 * b, 0, -0.01), hips=(0, 3 * b, 0), back=(-2, 0, 3 * b), gaze=(-2, 3 * b, 7 * b), handL=(0.10, 0.15, 0.88), armL=(1, 40, 2), palmL=(0, 0, 55), handR=(0.205, 0.05, 0.62))
    s.play('xinshou_pose1', 4000, (0, proud(0)), (1000, proud(1)), (2000, proud(0.2)), (3000, proud(-1)), loop=True)
    cheer = pose(EASY, root=(0, 0.0, 0.0), hips=(0, 0, -6), back=(-8, 0, -4), gaze=(-8, 8, 0), handR=(0.24, 0.16, 1.14), armR=(1, 35, 14), palmR=(40, 10, 0), handL=(0.17, 0.05, 0.70), armL=(1, 65, 0), palmL=(-60, 20, 35))
    s.play('xinshou_pose2', 2200, (0, proud(0)), (200, add(proud(0), root=(0, 0, -0.05))), (450, cheer), (650, add(cheer, handR=(0.06, 0, 0), palmR=(0, 0, 0))), (850, add(cheer, handR=(-0.03, 0, 0))), (1050, add(cheer, handR=(0.06, 0, 0))), (1300, cheer), (1750, proud(0.6)), (2200, proud(0)))


def puppets(s):
    """Hung on strings that nobody sees: what is pulled moves first, the rest flops after it."""
    heap = pose(FALLEN, root=(0, -0.06, -0.44), lean=(64, 0, 0), back=(40, 0, 0), gaze=(80, 16, 0), handL=(0.26, 0.22, 0.05), handR=(0.22, 0.12, 0.05), knee=(50, 0, 0))
    tug = lambda p, **k: pose(p, **k)
    wristR = tug(heap, handR=(0.26, 0.20, 0.62), palmR=(-90, -60, 10), armR=(0, 60, 20), back=(34, -8, 0))
    both = tug(wristR, handL=(0.28, 0.20, 0.66), palmL=(-90, -60, 10), armL=(0, 60, 20), root=(0, -0.05, -0.38), lean=(44, 0, 0), gaze=(66, -14, 0))
    knees = tug(both, root=(0, -0.05, -0.27), lean=(12, 0, 0), back=(30, 0, 0), gaze=(58, 12, 0), handL=(0.32, 0.12, 0.88), handR=(0.30, 0.10, 0.80))
    hung = pose(EASY, root=(0, 0, 0.02), lean=(-2, 0, 0), back=(22, 0, 0), gaze=(52, 16, 0), handL=(0.32, 0.10, 0.98), handR=(0.30, 0.12, 0.90), arm=(0, 70, 22), palm=(-90, -65, 15), foot=(-0.02, -0.02, 0.03), sole=(-40, -14, 20), knee=(-8, 0, 0))
    swing = add(hung, lean=(4, 6, 0), root=(0.03, 0, -0.01), gaze=(0, -26, 0))
    land = pose(EASY, root=(0, 0, -0.09), back=(30, 0, 0), gaze=(44, -14, 0), hand=(0.20, 0.10, 0.58), sole=(0, -14, 0), knee=(-12, 0, 0))
    wake = pose(EASY, root=(0, 0, -0.04), back=(12, 0, 0), gaze=(-4, 0, 0), hand=(0.20, 0.08, 0.60), sole=(0, -12, 0), knee=(-8, 0, 0))
    s.play('puppet_rise', 13000, (0, heap), (1600, heap), (1750, add(heap, handR=(0, 0, 0.06))), (1900, heap), (2700, heap), (3000, wristR), (3900, wristR), (4200, both), (5200, add(both, gaze=(0, 20, 0))), (5900, knees), (7000, add(knees, gaze=(4, -22, 0), root=(0.02, 0, 0))), (7700, hung), (8300, swing), (8900, add(mirror(swing), root=(0, 0, 0.01))), (9500, hung), (9750, land), (10700, add(land, gaze=(4, 6, 0))), (10900, wake), (11500, wake), (11620, add(wake, gaze=(0, 24, 0))), (12300, add(wake, gaze=(0, 24, 0))), (13000, STAND), breath=0.3, lag=1.6)
    back = pose(EASY, root=(0, -0.06, -0.05), lean=(-8, 0, -8), back=(-10, 0, -26), gaze=(0, 14, 6), handR=(0.26, -0.06, 1.14), armR=(1, 80, 20), palmR=(-60, -50, 20), handL=(0.28, 0.14, 0.98), armL=(1, 70, 16), palmL=(-60, -50, 20), footL=(0, 0.06, 0.05))
    claw = pose(EASY, root=(0, 0.14, -0.12), lean=(18, 0, 6), back=(22, 0, 26), gaze=(2, -10, 0), handR=(0.0, 0.40, 0.72), armR=(1, 40, 0), palmR=(-40, 10, 40), handL=(0.22, 0.05, 0.66), footL=(0, 0.22, 0), footR=(0, -0.12, 0.04), soleR=(-36, 0, 30))
    s.play('puppet_attack', 1500, (0, wake), (300, back), (470, back), (600, claw), (780, add(claw, handR=(-0.08, -0.10, -0.12), back=(6, 0, 8))), (1100, pose(land, gaze=(24, 14, 0))), (1500, wake), lag=0.5)
    laugh = lambda k: pose(EASY, root=(0, 0, -0.02 - 0.025 * k), back=(-10 + 16 * k, 0, 0), gaze=(-30 + 14 * k, 12, 0), hand=(0.20 - 0.03 * k, 0.12, 0.80 + 0.04 * k), arm=(1, 70, 10 + 14 * k), palm=(-80, -50, 20), sole=(0, -12, 0), knee=(-8, 0, 0))
    s.play('puppet_laugh', 2900, (0, wake), (350, laugh(0)), *((500 + 125 * i, laugh(i % 2)) for i in range(15)), (2450, pose(wake, gaze=(10, 26, 0))), (2900, wake), lag=0.6)
    s.play('puppet_hit', 2000, (0, wake), (120, pose(hung, gaze=(-30, 20, 30), back=(-20, 0, 20))), (420, land), (700, add(land, gaze=(0, 30, 0))), (1500, land), (1700, wake), (2000, wake), lag=0.6)
    bend = pose(wake, root=(0, 0.04, -0.07), lean=(16, 0, 0), back=(18, 0, 0), gaze=(4, 0, 0), hand=(0.22, 0.22, 0.60), palm=(-70, -30, 15))
    s.play('look', 2600, (0, wake), (500, bend), (700, add(bend, gaze=(0, 30, 0))), (1300, add(bend, gaze=(0, 30, 0))), (1420, add(bend, gaze=(0, -30, 0))), (2100, add(bend, gaze=(0, -30, 0))), (2600, wake), breath=0.3)


def hider_clips(clips):
    s = Stage(clips)
    for group in (moving, standing, down, working, using, hiding, feeling, puppets):
        group(s)



def main():
    clips = Clips('model', BONES, LOOSE)
    hider_clips(clips)
    path = public('scene', 'Conventional', 'hider_clips.glb')
    clips.write(path)
    print('hider_clips.glb: %d clips, %d KB' % (len(clips.info), os.path.getsize(path) // 1024))


if __name__ == '__main__':
    main()
