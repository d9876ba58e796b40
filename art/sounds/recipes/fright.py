"""Heartbeats, alone and with an orchestra."""
import numpy as np

from kit.signal import (RATE, band, chance, curve, highpass, noise, norm, peak, resample, samples, shape, times)
from kit.soundfont import recording


def heart(r, bpm=70, beats=2):
    """Heartbeats, which start and end with silence and last a whole number of beats.

    Their frequencies are above those of a monster's steps, so that both are audible.
    """
    period = 60 / bpm
    x = np.zeros(samples(period * beats))

    def thump(hz, d):
        tone = np.sin(2 * np.pi * np.cumsum(curve([(0, hz), (.35, hz * .55), (1, hz * .45)], samples(d))) / RATE) * np.exp(-times(d) / .08)
        tone = np.tanh(3 * (tone + .35)) - np.tanh(1.05)
        knock = norm(band(noise(d, r, -3), 220, 760) * np.exp(-times(d) / .05))
        valve = norm(band(noise(d, r, -1), 700, 2200) * np.exp(-times(d) / .012))
        return shape(norm(highpass(tone, 60) + 1.4 * knock + valve), (0, .02), (.01, 1), (.1, .7), (d, 0))
    for beat in range(beats):
        pair = ((.01, r.uniform(96, 104), 0), (.01 + period * r.uniform(.30, .33), r.uniform(122, 132), -4))
        for start, hz, level in pair:
            hit = thump(hz, .3) * 10 ** (level / 20)
            at = samples(beat * period + start)
            x[at:at + len(hit)] += hit
    return peak(x, 380, .9, 6)


def danger(r, period=2.4):
    """A loop for when the boss is near: two pairs of muffled drum beats, below violins that get louder once per loop.

    The violins are high and dissonant, because lower ones were inaudible in the music.
    """
    n = samples(period)
    t = np.arange(n) / RATE
    cluster = np.zeros(n)
    bow = recording('Strings E5L')[RATE // 3:-RATE // 3]
    for above in (8, 9, 15):
        played = resample(np.concatenate([bow, bow[::-1]] * 4), 2 ** (above / 12))
        overlap = samples(.25)
        ring = played[:n].copy()
        ring[:overlap] = ring[:overlap] * np.linspace(0, 1, overlap) ** .5 + played[n:n + overlap] * np.linspace(1, 0, overlap) ** .5
        cluster += ring
    swell = .45 - .4 * np.cos(2 * np.pi * t / period)
    tremolo = 1 + .4 * np.sin(2 * np.pi * round(13 * period) * t / period)
    cluster = norm(highpass(cluster, 900)) * swell * tremolo
    beats = np.zeros(n + RATE)
    for k, (start, level) in enumerate(((0, 0), (.5, -2))):
        pair = norm(heart(chance(('danger', k)), 100, 1))
        at = samples(start * period)
        beats[at:at + len(pair)] += pair * 10 ** (level / 20)
    return norm(cluster) * .65 + np.pad(beats, (0, -len(beats) % n)).reshape(-1, n).sum(0) * .45
