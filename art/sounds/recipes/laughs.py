"""The hunters' laughs. Each is as long as a sentence, and accompanied by a sound that belongs to the hunter.

A sentence is a list of (start, seconds, semitones at its start, top and end, vowels, force 0..1).
"""
import numpy as np

from kit.bodies import scatter, shards
from kit.signal import band, mix, noise, norm, samples, saturate, shape, wander
from kit.things import BOX, bubble, cap_bells, card, drops, metal, series, string, struck
from kit.throat import breath_noise, voice
from recipes.strikes import gong, keys, patter_on_silk, pawl, singing_glass, sunken_bell, twig


def laughed(r, hz, size, sentence, chest=-9):
    """Turns a sentence into a laugh. More force gives more high frequencies, more roughness and less breath. Loud sounds start with an h."""
    layers = []
    for start, d, semitones, vowels, force in sentence:
        pitch = [(d * at, hz * 2 ** (s / 12)) for at, s in zip((0, .3, 1), semitones)]
        path = [(d * k / max(1, len(vowels) - 1), v) for k, v in enumerate(vowels)]
        tone = norm(voice(pitch, path, d, r, size, .012 + .012 * force, .08 + .3 * force, .35 - .2 * force, 450 + 2300 * force, .12))
        deep = norm(voice([(t, p / 2) for t, p in pitch], path, d, r, size * 1.2, .02, .4, .1, 700, .2))
        tone = shape(mix((tone, 0, 0), (deep, 0, chest)), (0, .06), (.025, 1), (d * .55, .7), (d * .85, .25), (d, 0))
        tone = saturate(norm(tone), 3.5)  # Reduces single loud pulses, because the limiter would otherwise make the rest too quiet.
        layers.append((tone / tone.std(), start, 14 * (force - 1)))
        if force > .35:
            air = breath_noise(.07, r, (650, 1250, 2500), (730, 1150, 2450), size, (130, 160, 220), (1, .9, .7), .02)
            layers.append((air * np.hanning(len(air)) * 3, max(0, start - .045), 14 * (force - 1) - 9))
    return norm(mix(*layers))


def in_small(sentence, pace=.55, longest=1.3):
    """A minion's version of a laugh: only its first sounds, and faster."""
    first = sentence[0][0]
    return tuple(((start - first) * pace, max(.07, d * pace), *rest) for start, d,
                 *rest in sentence if (start + d - first) * pace < longest)


def cut_short(sentence):
    """A variant of a laugh that starts at its loudest sound, and is deeper and slower."""
    top = max(range(len(sentence) - 1), key=lambda k: sentence[k][4])
    first = sentence[top][0]
    return tuple((1.12 * (start - first), 1.1 * d, tuple(s - 3 for s in semitones), vowels, .9 * force)
                 for start, d, semitones, vowels, force in sentence[top:])


def begun_twice(sentence):
    """A variant of a laugh: its first third, the same again but higher, and then its last sound."""
    half = sentence[:max(1, len(sentence) // 3)]
    length = half[-1][0] + half[-1][1] + .12
    higher = tuple((start + length, d, tuple(s + 4 for s in semitones), vowels, min(1, force + .15)) for start, d, semitones, vowels, force in half)
    return (*half, *higher, (2 * length, *sentence[-1][1:]))


def whispered(r, breaths, size=.95):
    """Breaths through a half-open mouth, given as (start, seconds, dB)."""
    return series(breaths, lambda d: breath_noise(d, r, (620, 1800, 3000), (420, 1300, 2500), size, (140, 230, 320), (1, .9, .7),
                                                  .03) * np.hanning(samples(d)) ** .5)


# The candle lord: two hums, a loud laugh that gets lower, and a long sigh.
LORD = ((.05, .14, (1, 2, -1), ('u', 'u'), .3), (.24, .16, (2, 4, 0), ('u', 'er'), .4),
        (.50, .38, (4, 12, 7), ('a', 'a', 'ae'), 1.), (.94, .14, (7, 8, 4), ('ae', 'a'), .85), (1.12, .14, (5, 6, 2), ('a', 'a'), .75),
        (1.31, .15, (3, 4, 0), ('a', 'o'), .7), (1.53, .18, (1, 2, -2), ('o', 'o'), .6), (1.80, .60, (0, 0, -9), ('o', 'u', 'u'), .55))
# The listener: a questioning hum, silence, and a joyful sound while breathing in.
QUEEN = ((0, .52, (-2, 1, 6), ('u', 'u', 'i'), .6), (1.3, .1, (9, 10, 8), ('i', 'i'), .45), (1.44, .62, (4, 14, 17), ('er', 'i', 'i'), .8))
# The stilt walker: rises to a falsetto, snorts, and falls again.
JESTER = (*((.24 + .105 * k, .085, (2 * k, 2 * k + 3, 2 * k), (('er', 'e'), ('e', 'i'), ('e', 'i'))[k % 3], .55 + .07 * k)
            for k in range(6)),
          (.90, .34, (14, 24, 17), ('i', 'ae', 'a'), 1.), (1.42, .10, (-7, -5, -9), ('er', 'u'), .55),
          *((1.56 + t, .11, (11 - 2.6 * k, 13 - 2.6 * k, 8 - 2.6 * k), (('a', 'ae'), ('ae', 'a'), ('a', 'o'))[k % 3], .92 - .08 * k)
            for k, t in enumerate((0, .13, .27, .42, .59, .79))))
# The gambler: dry sounds between his teeth, first one, then two, then three.
GAMBLER = ((0, .09, (0, 1, -1), ('er', 'er'), .75), (.52, .09, (1, 2, 0), ('er', 'er'), .8), (.67, .09, (0, 1, -2), ('er', 'u'), .75),
           (1.36, .09, (3, 4, 2), ('e', 'er'), .9), (1.51, .09, (1, 2, 0), ('er', 'er'), .85),
           (1.67, .42, (0, -1, -10), ('er', 'u', 'u'), .8))
# The doll maker: three rising notes, three more, and a long falling one.
DOLL_MAKER = (*((t, .12, (s, s + 1, s), ('i', 'i'), .75) for t, s in ((0, 0), (.16, 4), (.32, 7), (.64, 2), (.80, 5), (.96, 9))),
              (1.28, 1.1, (12, 9, -14), ('i', 'e', 'u'), .95))
# The umbrella lady: three sighs, each lower than the one before, with rain between them.
RED_LADY = ((0, .4, (7, 9, 2), ('a', 'a', 'u'), .8), (.84, .38, (4, 6, -3), ('a', 'o', 'u'), .75),
            (1.66, 1., (5, 7, -5), ('o', 'u', 'u'), .85))
# The watchman: four low calls, like the strokes of a clock.
WATCHMAN = ((0, .34, (0, 1, -4), ('o', 'u'), .9), (.72, .34, (-1, 0, -5), ('o', 'u'), .85), (1.44, .34, (-2, -1, -6), ('o', 'u'), .85),
            (2.16, .6, (-3, -4, -12), ('u', 'u'), .75))
# The seer: three lines of a prayer. Each starts with a rattle, and a gong sounds between them.
PROPHET = tuple((start + .135 * k, .1, (s, s, s), ('o', 'a'), .85)
                for start, line in ((0, (0, 0, 3)), (.98, (5, 5, 7)), (1.96, (0, 0, 3))) for k, s in enumerate(line))
# The bride: rising sobs that turn into a laugh.
BRIDE = (*((t, d, (s, s + 6, s + 8), ('er', 'ae'), force) for t, d, s, force in ((0, .2, 0, .55), (.3, .13, 3, .65), (.5, .09, 6, .75))),
         (.66, .75, (18, 16, 2), ('ae', 'ae', 'er'), 1.),
         *((1.62 + .19 * k, .07, (6 - k, 11 - k, 13 - k), ('er', 'i'), .7 - .06 * k) for k in range(5)))
# The priest: two long sounds like strokes of a bell.
DROWNED = ((0, .9, (0, -1, -3), ('o', 'u', 'u'), .85), (1.55, 1.2, (-5, -6, -9), ('o', 'u', 'u'), .8))
# The mirror dancer: a trill up the scale and down again, a pause, and one more high sound.
DANCER = (*((.068 * k, .055, (s, s + 2, s), (('i', 'e'), ('e', 'ae'))[k % 2], .7 + .02 * s)
            for k, s in enumerate((0, 2, 4, 6, 8, 10, 12, 14, 12, 10, 8, 6, 4, 2, 0))),
          (1.74, .2, (12, 19, 14), ('i', 'a'), 1.))


def a_glass(r):
    return struck(r, 1480, np.array([1, 2.32, 4.25, 6.63]), .9, .0003, .4, .6, True)


def held_string(r):
    """The listener's sounds: rustling silk, and a low string that is stopped by a hand."""
    silk = norm(band(noise(.5, r), 1800, 8000) * (1 + .6 * wander(.5, r, 30)) * np.hanning(samples(.5)) ** .5)
    x = norm(mix((string(r, 110, 1.6, .11, .0004, .8), 0, 0), (string(r, 116.5, 1.6, .11, .0004, .8), .004, -2)))
    return mix((silk, 0, -5), (shape(x, (0, 1), (.3, .6), (.36, .02), (1.6, .002)), .56, 0),
               (whispered(r, ((.96, -2, .09), (1.1, -4, .09), (2.2, 2, .1), (2.33, 1, .1), (2.5, 0, .3))), 0, -3))


def wheeze_and_bells(r):
    wheeze = breath_noise(.22, r, (350, 1900, 2900), (300, 2500, 3300), .95, (80, 140, 200), (.6, 1, .7),
                          .01) * np.linspace(0, 1, samples(.22)) ** 1.5
    return mix((wheeze, 0, 0), (cap_bells(r, (.02, .13, .24, .34, .45, .55), .22), 0, 6),
               (cap_bells(r, (.93, .99, 1.07, 1.15, 1.64, 1.78, 1.93, 2.09, 2.27), .22), 0, 3))


def turned_cards(r):
    return series([(t, 0, .8 + .1 * k) for k, t in enumerate((.2, .88, .98, 1.08, 2.12))], lambda dull: card(r, dull))


def clockwork(r):
    slower = np.cumsum(.07 * 1.07 ** np.arange(21))
    return pawl(r, np.r_[0, slower], 860)


def rain(r):
    return mix((patter_on_silk(r, 2.8, 38), 0, 0), (drops(r, 20, 1.1), .3, -4))


def keys_at_each_step(r):
    return series([(t, 0) for t in (.42, 1.14, 1.86)], lambda: keys(r, 7, .04))


def rattle_and_gong(r):
    rattle = series([(t, 0) for t in (0, .98, 1.96)],
                    lambda: norm(scatter(r, .34, 90, lambda r: metal(r, r.uniform(2400, 5200), .05, .0002))))
    return mix((rattle, 0, -3), (gong(r), 1.4, 0))


def breaking_twigs(r):
    return scatter(r, 2.4, lambda t: 6 + 26 * (t > .55), twig)


def bell_below(r):
    air = scatter(r, .7, lambda t: 45 * (1 - t) + 4, lambda r: bubble(r, r.uniform(350, 1300), .02))
    return mix((norm(air), 0, 7), (sunken_bell(r, 98, 1.6), 0, 0), (sunken_bell(r, 78, 1.4), 1.55, 0))


def mirror_breaks(r):
    return mix((singing_glass(r, 1., 1760), 0, -2), (shards(r, .8, 22, 2200, 9000, .15), 1.04, 0), (struck(r, 930, BOX, .1, .0003), 1.04, -3))
