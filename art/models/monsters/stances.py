"""Each boss's own pose: `npm run art -- models monsters/stances` adds it to the finished models as `stand`.

It's in the model's own file, and is used instead of the shared one. Each lasts 4000 ms, because the game expects that. The clip of 2002 is in her
own script.
"""
from bones import BOSS, TALL, monster_bones
from finish import lay_tracks, scene_file
from moves import *
from ownclips import give_clip

MS = 4000


def idle(p, t, turn=1.0):
    """Adds breathing, and a short turn of the head once in each cycle."""
    jerk = bump(t, 2.50, 2.58, 3.35, 3.43) * turn
    drum = lambda k: 14 * max(0, wave(t, 4 / 7, -0.14 * k)) * bump(t, 0.4, 0.6, 2.1, 2.3)
    return add(
        breathing(p, t, depth=0.8),
        gaze=(3 * wave(t, 4, -0.1), 18 * jerk, -9 * jerk),
        face=(8 * bump(t, 2.6, 2.75, 3.2, 3.4) * turn, 14 * jerk, 0),
        fingersR=(drum(0), drum(1), drum(2)),
        fingersL=(5 * wave(t, 2), 5 * wave(t, 2, 0.2), 4 * wave(t, 2, 0.4)),
    )


# The candle lord, upright, with one hand at his ruff and the other one holding the light.
LORD = stance(
    root=(0, -0.02, 0), lean=(-2, 0, 0), back=(4, 0, -8), gaze=(-11, -5, 14),
    handL=(0.70, 0.20, 1.86), armL=(0, 30), palmL=(0, 14, 0), handR=(0.11, 0.30, 1.74), armR=(0, 70), palmR=(0, 0, 26),
    footL=(-0.02, 0.10, 0), soleL=(0, 24, 0), footR=(-0.03, -0.06, 0), soleR=(0, 24, 0),
)
# The stilt walker presents his show.
SHOW = stance(
    root=(0, 0.02, -0.10), lean=(4, -6, 0), back=(22, -4, 0), gaze=(4, 26, 0), face=(20, 10, 0),
    handL=(0.84, 0.16, 2.00), armL=(0, 50), palmL=(0, 10, 20), handR=(0.90, 0.22, 1.50), armR=(0, 50), palmR=(70, 30, 0),
    footL=(0.20, 0.04, 0), footR=(0.24, -0.02, 0), sole=(0, 10, 0),
)
# The gambler bows politely, and shows only the backs of his cards.
BLUFF = stance(
    root=(0.03, -0.04, -0.02), lean=(-3, 0, 10), hips=(0, 6, 0), back=(14, 0, 14), gaze=(8, -20, -6),
    handL=(0.20, 0.52, 1.46), armL=(0, 40), palmL=(0, 0, 14), handR=(0.10, -0.26, 1.28), armR=(0, 60), palmR=(0, 0, 30),
    footR=(-0.24, 0.20, 0.075), soleR=(-34, 16, 34), footL=(0, 0, 0),
)
# The doll maker hangs from her own threads.
PUPPET = stance(
    root=(0, 0, -0.02), lean=(0, 4, 0), back=(16, -8, 0), gaze=(20, 30, 0), face=(14, 0, 0),
    handL=(0.62, 0.20, 1.50), handR=(0.60, 0.24, 1.30), arm=(0, 112, 16), palm=(0, -40, 16),
    footL=(0.02, 0.04, 0), soleL=(0, -16, 0), footR=(0.02, 0.10, 0.165), soleR=(-56, -14, 20),
)
# The umbrella lady offers room below her umbrella.
INVITE = stance(
    root=(-0.02, 0, -0.02), lean=(0, 0, 0), hips=(0, -6, 0), back=(12, -6, -10), gaze=(10, -18, -8),
    handL=(0.30, 0.40, 1.62), armL=(0, 20), handR=(0.50, 0.74, 1.26), armR=(0, 30), palmR=(80, 16, 4),
    footL=(0, 0.04, 0), footR=(0, -0.10, 0),
)
# The watchman stands on guard.
POST = stance(
    root=(0, 0, 0), lean=(0, 0, 0), back=(5, 0, 0), gaze=(0, 0, 0),
    hand=(0.05, 0.30, 1.12), arm=(0, 50), palm=(0, 0, 30), foot=(0.03, 0, 0), sole=(0, 22, 0),
)
# The seer looks at the stars.
STARS = stance(
    root=(0, -0.03, 0), lean=(-4, 0, 0), back=(0, 0, 6), gaze=(-30, 8, 10),
    handL=(0.46, 0.34, 2.12), armL=(0, 40), palmL=(40, 20, 4), handR=(0.72, 0.34, 1.36), armR=(0, 40), palmR=(80, 20, 0),
    footL=(0, 0.05, 0), footR=(0, -0.06, 0),
)
# The bride puts her arms around herself.
ALONE = stance(
    root=(0, 0, -0.03), lean=(0, 0, 0), back=(24, 6, 0), gaze=(26, 20, 8),
    handL=(-0.08, 0.24, 1.60), handR=(-0.08, 0.30, 1.46), arm=(0, 30), palm=(0, 40, 30), foot=(-0.04, 0, 0), sole=(0, -6, 0),
)
# The priest is bent by the weight of the bell.
HEAVY = stance(
    root=(0, -0.08, -0.10), lean=(8, 0, 0), back=(52, 0, 0), gaze=(16, 0, 0),
    handL=(0.46, 0.56, 0.74), handR=(0.46, 0.56, 0.74), arm=(0, 20), palm=(0, 0, 20), foot=(0.12, 0, 0), sole=(0, 16, 0),
)
# The mirror dancer keeps dancing.
POISE = stance(
    root=(0, 0, 0.08), lean=(0, 0, 0), back=(-6, 0, 0), gaze=(-4, -10, 10),
    handL=(0.34, 0.20, 2.42), handR=(0.78, 0.30, 1.58), arm=(0, 80), palm=(0, -16, 12),
    footL=(-0.06, 0.02, 0.15), soleL=(-62, 14, 40), footR=(0.10, -0.34, 0.21), soleR=(-70, 26, 20),
)


def swing(p, t):
    s = wave(t, 4)
    return add(idle(p, t, 0), lean=(0, 5 * s, 0), back=(0, 4 * wave(t, 4, -0.08), 0), gaze=(0, 14 * wave(t, 4, -0.16), 0), handL=(0.10 * s, 0, 0), handR=(-0.10 * s, 0, 0))


STANCES = {
    2001: (LORD, idle),
    2003: (SHOW, idle),
    2004: (BLUFF, idle),
    2005: (PUPPET, idle),
    2006: (INVITE, lambda p, t: idle(p, t, 0.4)),
    2007: (POST, idle),
    2008: (STARS, lambda p, t: idle(p, t, 0.5)),
    2009: (ALONE, idle),
    2010: (HEAVY, swing),
    2011: (POISE, lambda p, t: idle(p, t, 0.6)),
}


def give_stance(model, bones):
    """Adds its pose to a finished model, such as r_2001_1. Bosses that aren't in the list keep the shared one."""
    number = int(model.split('_')[1])
    if number not in STANCES:
        return
    pose, extra = STANCES[number]
    clips = MonsterClips(bones)
    clips.act('stand', MS, [(0, pose)], extra, loop=True)
    give_clip(scene_file(model + '.glb'), 'stand', lambda keys, clip, node: lay_tracks(keys, clip, node, *clips.info[0][1:]))


if __name__ == '__main__':
    for number in STANCES:
        give_stance('r_%d_1' % number, monster_bones(TALL if number == 2003 else BOSS))
