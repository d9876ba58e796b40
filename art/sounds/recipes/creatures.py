"""Sounds of throats: roars, cries and breathing."""
import numpy as np

from kit.bodies import pulses
from kit.room import room
from kit.signal import (RATE, band, curve, fit, lowpass, mix, norm, peak, resample, samples, saturate, shape)
from kit.soundfont import recording
from kit.throat import breath_noise, voice


def roar(r, seconds=1.8, hz=78, size=1.45):
    """A roar of three voices (the tone, and the octaves above and below), with a distorted string and a flutter."""
    d = seconds
    vowels = ((0, 'u'), (d * .15, 'o'), (d * .38, 'a'), (d * .65, 'ae'), (d, 'u'))

    def pitch(k):
        arc = ((0, .7), (.12, 1.2 * r.uniform(.93, 1.07)), (.3, 1.55 * r.uniform(.93, 1.07)), (.45, 1.35 * r.uniform(.93, 1.07)),
               (.62, 1.4 * r.uniform(.93, 1.07)), (.8, .95), (1, .5))
        return [(d * at, hz * k * p) for at, p in arc]
    tone = voice(pitch(1), vowels, d, r, size, .03, .6, .25, 1500, .45)
    above = voice(pitch(2.02), vowels, d, r, size * .9, .05, .9, .5, 2500, .2)
    below = voice(pitch(.5), vowels, d, r, size * 1.3, .03, .5, .1, 700, .3)
    string = recording('Distortion A0')
    string = resample(np.tile(string[RATE // 4:RATE * 4], 2), curve([(0, .9), (.3, 1.7), (.6, 1.4), (1, .6)], samples(d)))
    teeth = fit(peak(peak(band(string, 90, 3500), 620 / size * 1.3, 2, 10), 1250 / size * 1.3, 3, 8), d)
    flutter = 1 + .4 * np.sin(2 * np.pi * np.cumsum(27 + 7 * norm(lowpass(r.normal(size=samples(d)), 3))) / RATE)
    x = norm(mix((norm(tone), 0, 0), (norm(above), 0, -6), (norm(below), 0, -5), (norm(teeth), 0, -7)))
    x = saturate(x * flutter[:samples(d)], 2.5)
    return room(shape(x, (0, .03), (.06, .35), (d * .32, 1), (d * .5, .8), (d * .68, .55), (d, 0)), 1.6, -12, r=r)


def breath(r, seconds=2.4, size=1.3, rattle=.6):
    """One breath: in, getting higher, and out, getting lower, with a rattle."""
    def half(d, start, end, top):
        x = breath_noise(d, r, start, end, size, (110, 170, 230), (1, .7, .5), .02)
        gaps = np.cumsum(1 / np.maximum(12, (30 + 8 * r.normal(size=int(d * 40)))))
        beats = lowpass(pulses(gaps, np.exp(.4 * r.normal(size=len(gaps))), d), 60)
        chopped = x * (1 - rattle + rattle * np.clip(beats / beats.max() * 1.6, 0, 1))
        return shape(chopped, (0, .02), (d * top, 1), (d * .75, .5), (d, 0))
    inward = half(seconds * .42, (450, 1500, 2700), (650, 1900, 3000), .55)
    outward = half(seconds * .5, (700, 1150, 2500), (350, 800, 2200), .2)
    d = seconds * .5
    groan = norm(voice(((0, 62), (d, 45)), ((0, 'a'), (d, 'u')), d, r, size * 1.2, .08, .8, .3, 500, .5)) * np.hanning(samples(d))
    return room(mix((inward, 0, -5), (outward, seconds * .47, 0), (groan, seconds * .47, -9)), .9, -15, r=r)


# Ways to cry out: the course of pitch and level.
HELD = ((0, .95), (.06, 1.15), (.42, 1.08), (1, .45)), ((.16, .75), (.3, .62), (.5, .4), (.75, .15), (1, 0))
YELP = ((0, .8), (.1, 1.32), (.3, 1.2), (1, .6)), ((.2, 1), (.42, .5), (.55, .06), (1, 0))
GROAN = ((0, 1.25), (.08, 1.12), (.45, .85), (1, .5)), ((.2, .65), (.55, .5), (.8, .25), (1, 0))
SOB = ((0, 1.1), (.1, 1.25), (.36, .8), (.45, 1.2), (.6, 1.3), (1, .7)), ((.12, .7), (.2, .45), (.36, .05), (.42, .05), (.48, .38), (.7, .25), (1, 0))
SHRIEK = ((0, .7), (.3, 1.5), (.7, 1.75), (1, 1.3)), ((.15, .6), (.6, .38), (.85, .3), (1, 0))


def cry(r, hz=330, size=.86, seconds=.42, vowels=('a', 'ae'), manner=HELD):
    """The cry of a hider who is hit. At its end the voice turns to breath."""
    d = seconds
    arc, levels = manner
    pitch = [(d * at, hz * p * r.uniform(.97, 1.03)) for at, p in arc]
    tone = norm(voice(pitch, ((0, vowels[0]), (d * .5, vowels[1]), (d, 'er')), d, r, size, .014, .15, .2, 2400, .12))
    air = breath_noise(d, r, (900, 2700), (900, 2700), size, (250, 400), (1, .5), .03)
    return room(mix((shape(tone, (0, .25), (.012, 1), (.04, 1), *((d * at, level) for at, level in levels)), 0, 0),
                    (shape(air, (0, .2), (.03, .3), (d * .55, 1), (d, 0)), 0, -13)), .5, -16, r=r)


def gasp(r, hz=300, size=.86, count=2, period=1.1):
    """Fast breathing, as a loop."""
    x = np.zeros(samples(count * period))
    for k in range(count):
        inward = breath_noise(.36, r, (500, 1900, 2900), (750, 2200, 3200), size)
        inward = shape(inward, (0, .02), (.162, 1), (.36, 0))
        edge = norm(voice(((0, hz), (.36, hz * 1.5)), ((0, 'er'), (.36, 'i')), .36, r, size, .02, .1, .9, 1500, .1))
        inward = mix((inward, 0, 0), (shape(edge, (0, .02), (.216, 1), (.36, 0)), 0, -11))
        outward = breath_noise(.42, r, (750, 1400, 2700), (450, 1100, 2400), size)
        outward = shape(outward, (0, .02), (.189, 1), (.42, 0)) * 10 ** (-4 / 20)
        for breathed, start in ((inward, .02), (outward, .52)):
            at = samples(k * period + start * r.uniform(.97, 1.03))
            x[at:at + len(breathed)] += breathed
    return x
