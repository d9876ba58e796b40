"""Sounds of buttons and rewards: small real objects, toy bells, coins."""
import numpy as np

from kit.bodies import modes
from kit.room import room
from kit.signal import band, fit, highpass, lowpass, mix, noise, norm, samples, shape, times
from kit.soundfont import recording
from music.midi import play
from music.toybox import toybox

OBJECTS = dict(wood=('Low Woodblock(L)', -9), bone=('Castanet', -5), stick=('Sticks(L)', -10), slap=('Closed Slap(L)', -6))


def tick(r, kind='wood', semitones=0, seconds=.09):
    name, tuning = OBJECTS[kind]
    knock = fit(recording(name, tuning + semitones), seconds) * np.exp(-times(seconds) / .018)
    thump = norm(lowpass(noise(.03, r, -3), 900) * np.exp(-times(.03) / .006))
    touch = norm(band(noise(.05, r), 1800, 6000) * np.exp(-times(.05) / .012))
    return shape(mix((knock, 0, 0), (thump, 0, -9), (touch, .001, -24)), (0, 1), (seconds * .8, .4), (seconds, 0))


DULCIMER, HARP = 15, 46


def bells(r, keys, gap=.09, seconds=1.2, dark=1., under='wood', wet=-11):
    """A few notes of the game's tune on a music box and a dulcimer, and an octave lower on a harp, with a knock."""
    notes = [(i * gap, 1.2, key, 104 - 6 * (i % 2)) for i, key in enumerate(keys)]

    def plucked(program, octave):
        later = [(beat + .1, length, key + octave, force) for beat, length, key, force in notes]
        return norm(fit(play(60, later, program).mean(1)[samples(.1):], seconds))
    box = norm(toybox(notes, 60, seconds, dark=dark)[:, 0])
    tune = norm(mix((box, 0, -2), (plucked(DULCIMER, 0), 0, -1), (plucked(HARP, -12), 0, -7)))
    sparkle = norm(fit(highpass(recording('Bell Tree', -7), 2500), seconds))
    return room(mix((shape(tune, (0, 1), (seconds * .6, .8), (seconds, 0)), 0, 0), (tick(r, under), 0, -6),
                    (shape(sparkle, (0, 1), (seconds * .4, .3), (seconds, 0)), len(keys) * .04, -20)), 1.3, wet, r=r)


def coins(r, count=4, seconds=.9):
    x = np.zeros(samples(seconds))
    t = 0
    for k in range(count):
        hz = r.uniform(3100, 4300) * np.array([1, 1.08, 1.72, 1.81, 2.61, 3.4])
        clink = modes(hz, r.uniform(.12, .45, 6), (1, .8, .9, .6, .5, .25), .45, r)
        clink[:90] += r.normal(size=90) * 1.2
        at = samples(t)
        clink = norm(clink)[:max(0, len(x) - at)]
        x[at:at + len(clink)] += clink * 10 ** (-(k * 2 + r.uniform(0, 3)) / 20)
        t += r.uniform(.045, .11)
    return room(mix((x, 0, 0), (tick(r, 'slap', 0, .06), 0, -8)), .5, -17, r=r)
