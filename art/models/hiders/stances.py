"""Each hider's own pose for places without hunters: `npm run art -- models hiders/stances` adds it to the finished models as `stance`.

It's in the model's own file. In a match all hiders share a frightened pose.
"""
import glob
import os

from body import BONES
from clipfile import *
from moods import GLAD, MoodyClips
from ownclips import give_clip
from poses import *
from record import place, write_record

FIST, OPEN = 115, 6
HIP = dict(hand=(0.185, 0.03, 0.70), arm=(1, 70, 0), palm=(-60, 20, 35))  # both fists on the hips


def one(side, **channels):
    return {name + side: value for name, value in channels.items()}


def beat(pose, ms=3200, **more):
    """A pose that changes to `more` and back, again and again."""
    return ms, [(0, pose), (ms * 0.42, add(pose, **more)), (ms * 0.58, add(pose, **more))]


# The inventor has an answer and raises her hand.
KNOW = pose(
    EASY, root=(0.01, 0, 0.012), hips=(0, 3, 0), back=(-2, -6, 0), gaze=(-5, -8, -4),
    handL=(0.255, 0.03, 1.265), armL=(1, 20, 34), palmL=(0, 0, OPEN), **one('R', **HIP), foot=(0, 0, 0.03), sole=(-26, 4, 26),
)
# The magician touches the brim of his hat, one foot before the other.
GREET = pose(
    EASY, root=(0.02, 0, -0.008), hips=(0, 5, 0), back=(-3, 0, 8), gaze=(6, 9, 6),
    handR=(0.225, 0.13, 1.235), armR=(1, 85, 24), palmR=(0, 75, 20), handL=(-0.02, 0.17, 0.79), armL=(1, 45, 0), palmL=(-30, 0, 25),
    footR=(-0.135, 0.075, 0.05), soleR=(-46, 14, 46),
)
# The boxer stands on his toes with his fists up.
GUARD = pose(
    EASY, root=(0, 0, -0.05), lean=(3, 0, 0), hips=(0, 0, -22), back=(13, 0, -12), gaze=(7, 0, 0),
    handL=(0.095, 0.235, 0.985), handR=(0.145, 0.16, 0.985), arm=(1, 4, 8), palm=(0, 0, FIST),
    footL=(0.03, 0.11, 0), footR=(0.06, -0.10, 0.03), soleR=(-22, 34, 22), knee=(16, 0, 0),
)
# The forest ranger is relaxed: thumbs in the belt, the weight on one leg.
EASE = pose(
    EASY, root=(0.03, 0, -0.012), hips=(0, 6, 0), back=(-4, -3, 0), gaze=(-3, 3, 10),
    hand=(0.135, 0.11, 0.665), arm=(1, 62, 0), palm=(-40, 0, 40), footR=(0.07, 0.07, 0), soleR=(0, 26, 0),
)
# The detective thinks.
THINK = pose(
    EASY, root=(0.014, -0.01, -0.012), hips=(0, 3, 0), back=(5, 0, 6), gaze=(9, 10, -6),
    handR=(0.065, 0.195, 0.94), armR=(1, 15, 0), palmR=(0, 0, 60), handL=(-0.05, 0.17, 0.80), armL=(1, 40, 0), palmL=(-20, -20, 40),
    footR=(0.03, 0.07, 0), soleR=(0, 24, 0),
)
# The singer holds a high note.
SING = pose(
    EASY, root=(0, 0.01, 0), back=(-9, 0, 8), gaze=(-15, -6, 12),
    handL=(0.36, 0.17, 1.06), armL=(1, 40, 6), palmL=(70, 10, OPEN), handR=(0.02, 0.145, 0.90), armR=(1, 55, 0), palmR=(-20, 0, 15),
    footR=(0, -0.09, 0.034), soleR=(-26, 16, 26),
)
# The nurse bends down to a child.
KIND = pose(
    EASY, root=(0, -0.07, -0.05), lean=(8, 0, 0), back=(32, 0, 0), gaze=(4, 13, 0),
    hand=(0.095, 0.165, 0.50), arm=(0, 30, 0), palm=(-50, 20, 25), foot=(-0.01, 0, 0), knee=(0, 0, 0),
)
# The pharmacist holds a drop against the light.
PROBE = pose(
    EASY, root=(-0.014, 0, -0.01), hips=(0, -4, 0), back=(-3, 0, -10), gaze=(-10, 8, -30),
    handR=(0.285, 0.19, 1.12), armR=(1, 30, 8), palmR=(20, 0, 45), **one('L', **HIP), footL=(0.03, 0.05, 0), soleL=(0, 20, 0),
)
# The mechanic listens for a damaged wheel.
HEAR = pose(
    EASY, root=(0.02, 0.01, -0.03), lean=(4, 7, 0), hips=(0, 3, 0), back=(8, 10, -8), gaze=(6, 20, -14),
    handL=(0.235, 0.02, 1.12), armL=(1, 70, 16), palmL=(0, 0, 20), **one('R', **HIP), footL=(0.06, 0.04, 0), footR=(0.03, -0.04, 0),
)
# The dancer stands on one leg, with her arms spread.
DANCE = pose(
    EASY, root=(0, 0, 0.045), back=(-6, 0, 0), gaze=(-7, -8, 12),
    handL=(0.255, 0.07, 1.235), armL=(1, 85, 16), palmL=(0, 80, 12), handR=(0.33, 0.13, 0.84), armR=(1, 75, 0), palmR=(20, -10, 10),
    footL=(-0.05, 0.01, 0.06), soleL=(-58, 14, 40), footR=(0.13, -0.10, 0.075), soleR=(-66, 30, 20), knee=(10, 0, 0),
)
# The barkeeper leans back and relaxes.
COOL = pose(
    EASY, root=(0.026, -0.01, -0.008), lean=(-3, 0, 0), hips=(0, 6, 0), back=(-3, -4, 0), gaze=(2, 8, 8),
    handL=(-0.03, 0.17, 0.84), handR=(-0.03, 0.145, 0.80), arm=(1, 35, 0), palm=(-10, 0, 45),
    footR=(-0.14, 0.07, 0.052), soleR=(-50, 14, 50),
)
# The nun prays.
PRAY = pose(
    EASY, back=(8, 0, 0), gaze=(19, 0, 0), hand=(0.022, 0.20, 0.90), arm=(1, 45, 0), palm=(0, 34, 0), foot=(-0.022, 0, 0), sole=(0, 2, 0),
)
# The polar guide looks for the way.
SCOUT = pose(
    EASY, root=(0, 0.01, -0.02), back=(2, 0, 10), gaze=(-2, 0, 20),
    handR=(0.185, 0.20, 1.235), armR=(1, 88, 26), palmR=(0, 0, OPEN), **one('L', **HIP), foot=(0.06, 0, 0), footL=(0.06, 0.07, 0), sole=(0, 16, 0),
)
# The firework maker looks up after a rocket.
HURRAY = pose(
    EASY, root=(0, 0, 0.03), back=(-9, 0, 0), gaze=(-12, 0, 0), hand=(0.30, 0.06, 1.17), arm=(1, 40, 16), palm=(0, 0, FIST),
    foot=(0.03, 0, 0.05), sole=(-42, 12, 42),
)
# The pastry cook looks around, because she's lost.
DREAM = pose(
    EASY, root=(0.012, 0, -0.015), hips=(0, 5, 0), back=(-2, 3, 0), gaze=(-6, 22, 6),
    handL=(0.165, 0.165, 1.0), handR=(-0.12, 0.185, 0.985), arm=(1, 40, 4), palm=(0, 10, 10),
    footR=(0, 0.02, 0), sole=(0, -14, 0), knee=(-12, 0, 0),
)

STANCES = {
    1001: beat(KNOW, 800, root=(0, 0, 0.016), handL=(0, 0, 0.02)),
    1002: beat(GREET, gaze=(7, 2, 0), handR=(0, 0.012, -0.008)),
    1003: beat(GUARD, 400, root=(0, 0, 0.022), handL=(0, 0.012, 0.012), handR=(0, 0, 0.012)),
    1004: beat(EASE, 4000, back=(-4, 0, 0), gaze=(-3, 0, -16)),
    1005: beat(THINK, gaze=(3, -6, 10), handR=(0, 0, -0.006)),
    1006: beat(SING, handL=(0.01, 0.02, 0.05), gaze=(-5, 0, 5), back=(-4, 0, 0)),
    1007: beat(KIND, gaze=(-3, -14, 0)),
    1008: beat(PROBE, handR=(0, 0.01, 0.02), palmR=(40, 0, 0), gaze=(-2, 6, -5)),
    1009: beat(HEAR, gaze=(0, 5, 6), back=(0, 3, 0)),
    1010: beat(DANCE, handL=(0.015, 0, 0.012), handR=(0.01, 0, 0.05), gaze=(0, 5, -6)),
    1011: beat(COOL, gaze=(0, -12, -14)),
    1012: beat(PRAY, 4000, gaze=(4, 0, 0)),
    1013: beat(SCOUT, gaze=(0, 0, -36), back=(0, 0, -16)),
    1014: beat(HURRAY, 400, root=(0, 0, -0.035), hand=(0.01, 0, -0.03)),
    1015: beat(DREAM, 4000, gaze=(0, -8, -8), hips=(0, -7, 0), root=(-0.02, 0, 0)),
}


LAUGHING = (1001, 1014, 1015)


def give_stance(model):
    """Adds its stance to a finished model, such as r_1001_1."""
    who = int(model.split('_')[1])
    ms, keys = STANCES[who]
    clips = MoodyClips(BONES)
    clips.moods = dict(stance=[(0, GLAD)] if who in LAUGHING else [])
    Stage(clips).play('stance', ms, *keys, loop=True)
    give_clip(place(model + '.glb'), 'stance', lambda keys, clip, node: clips.lay(keys, clip, node, *clips.info[0]))


if __name__ == '__main__':
    for path in sorted(glob.glob(place('r_1*.glb'))):
        model = os.path.basename(path)[:-4]
        give_stance(model)
        write_record(model)
