"""The common form of all magic: something gathers, is released, and its material keeps sounding."""
import numpy as np

from kit.bodies import thud
from kit.room import room
from kit.signal import RATE, lowpass, mix, noise, norm, samples, shape, sweep
from kit.soundfont import recording
from recipes.matter import spirits


def whoosh(r, seconds=.8, low=250, high=2200, top=.55, width=.7):
    """A rush of air that is loudest at `top` (0..1)."""
    x = sweep(noise(seconds, r, -2), ((0, low), (seconds * top, high), (seconds, low * 1.3)), width)
    return norm(shape(x, (0, .004), (seconds * top * .6, .12), (seconds * top, 1), (seconds * (top + .3 * (1 - top)), .2), (seconds, 0)))


def gathering(r, at, high):
    """The sound before the release: air that gets louder, and a cymbal played backwards."""
    cymbal = recording('ReverseCymbal', r.uniform(-9, -5))
    loudest = int(np.argmax(np.abs(lowpass(np.abs(cymbal), 20))))
    cymbal = norm(cymbal[max(0, loudest - samples(at)):loudest + samples(.03)])
    cymbal = cymbal * np.linspace(0, 1, len(cymbal)) ** 2
    return [(whoosh(r, at + .3, 200, high, at / (at + .3)), 0, -4), (cymbal, max(0, at - len(cymbal) / RATE), -13)]


def release(r, matter=spirits, at=.35, tail=1.1, high=2200, weight=-5, wet=-11):
    """The whole sound, with its release at `at` seconds. Below .1 nothing gathers before it."""
    seconds = at + tail
    body = shape(norm(matter(r, seconds)), (0, .02 if at > .1 else .5), (at * .9 + .002, .4), (at + .03, 1),
                 (at + tail * .15, .6), (at + tail * .45, .35), (at + tail * .8, .06), (seconds, 0))
    blow = (thud(r, 70, .5), at, weight)
    rest = gathering(r, at, high) if at > .1 else [(whoosh(r, .45, high, 260, .08), 0, -5)]
    return room(mix((body, 0, 0), blow, *rest), 1.3, wet, r=r)
