"""The music box that plays the game's tune."""
import numpy as np

from kit.bodies import modes
from kit.signal import RATE, chance, convolve, noise, samples

# A tooth is a bar that is fixed at one end, which gives it its high partials. The pairs of partials beat.
PARTIALS = np.array([1, 1.0016, 2.003, 2.011, 3.02, 6.27, 6.31, 17.5])
LEVELS = np.array([1, .5, .36, .2, .16, .36, .2, .1])


def toybox(notes, bpm, seconds, dark=1.):
    """Plays notes. Each tooth is slightly out of tune, and clicks on a wooden case."""
    out = np.zeros(samples(seconds) + RATE * 3)
    for beat, _, key, force in notes:
        tooth = chance(('tooth', int(key)))
        hz = 440 * 2 ** ((key - 69 + tooth.normal() * .05) / 12)
        loud = (force / 127) ** 1.7
        ring = 1.5 * (600 / hz) ** .35
        levels = LEVELS * np.array([1, 1, 1, 1, 1, loud * 1.3 * dark, loud * 1.3 * dark, loud * dark])
        x = modes(hz * PARTIALS, np.r_[np.array([1, .9, .7, .5, .4]) * ring, .3, .2, .06], levels, ring * 1.1)
        click = convolve(noise(.004, tooth), modes((310, 523, 790, 1340, 2900), (.06, .05, .04, .03, .012), (.8, 1, .7, .5, .5), .09, tooth))
        click = click / np.abs(click).max() * .30
        x[:len(click)] += click[:len(x)]
        at = samples(beat * 60 / bpm)
        x = x[:len(out) - at]
        out[at:at + len(x)] += x * loud
    return np.stack([out, out], 1)[:samples(seconds)] * .3
