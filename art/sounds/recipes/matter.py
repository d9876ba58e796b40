"""What magic is made of. Each matter is a texture of any length: matter(r, seconds)."""
import numpy as np

from kit.bodies import scatter, shards
from kit.signal import (RATE, band, curve, fit, lowpass, mix, noise, norm, resample, samples, shape, times, wander)
from kit.soundfont import recording
from recipes.steps import contact


def fire(r, seconds):
    glow = noise(seconds, r, -5) * (1 + .7 * wander(seconds, r, 11))
    hiss = band(noise(seconds, r, -1) * (1 + .8 * wander(seconds, r, 16)), 600, 4200)
    crackle = scatter(r, seconds, 38, lambda r: band(fit(noise(.003, r) * np.exp(-times(.003) / .0008), .012), r.uniform(900, 2500), 9000))
    return mix((norm(band(glow, 70, 700)), 0, -2), (norm(hiss), 0, -11), (crackle, 0, -5))


def water(r, seconds):
    def drop(r):
        hz = np.exp(r.uniform(np.log(350), np.log(2600)))
        length = r.uniform(.012, .05) * (900 / hz) ** .4
        t = times(length * 4)
        return np.sin(2 * np.pi * hz * (t + t * t * r.uniform(1, 5))) * np.exp(-t / length) * (700 / hz) ** .3
    drops = scatter(r, seconds, 55, drop)
    flow = band(noise(seconds, r, -2) * (1 + .6 * wander(seconds, r, 20)), 500, 6000)
    return mix((drops, 0, 0), (norm(flow), 0, -13))


def thunder(r, seconds):
    n = samples(seconds)
    bursts = np.zeros(n)
    for k in range(r.integers(4, 8)):
        at = min(samples(abs(r.normal()) * .11 * (k > 0)), n - 1)
        bursts[at:] += np.exp(-np.arange(n - at) / RATE / r.uniform(.008, .05)) * r.uniform(.3, 1)
    tear = noise(seconds, r, -1)
    rumble = lowpass(noise(seconds, r, -4) * (1 + .8 * wander(seconds, r, 7)), 260) * np.exp(-times(seconds) / (seconds * .35))
    sparks = band(tear, 1500, 9000) * lowpass(np.abs(r.normal(size=n)) ** 4, 300) * np.exp(-times(seconds) / .12)
    return mix((norm(tear * bursts), 0, 0), (norm(rumble), 0, -3), (norm(sparks), 0, -6))


CHOIR = ('Ahh Choir C4(L)', 'Ahh Choir D#4(L)', 'Ahh Choir F#4(L)', 'Ahh Choir A4(L)')
MOURNING = (-12, -11, -6, 1)
HOPE = (-12, -5, 0, 4)


def spirits(r, seconds, chord=MOURNING, slide=-1.5):
    """Real voices, slowed, in a chord that slides by so many semitones."""
    x = 0
    for i, semitones in enumerate(chord):
        sung = recording(CHOIR[i % 4])
        sung = np.concatenate([sung[RATE // 8:], sung[::-1][RATE // 3:], sung[RATE // 3:]])
        bend = np.linspace(0, slide, samples(seconds)) * r.uniform(.6, 1.4) + .12 * np.sin(2 * np.pi * r.uniform(3, 6) * times(seconds))
        x = x + fit(resample(sung, 2 ** ((semitones - 3 * (i % 4) + bend) / 12)), seconds)
    return norm(x)


def dust(r, seconds):
    return norm(shards(r, seconds, int(45 * seconds) + 10, 2600, 9500, seconds * .45))


def cards(r, seconds, count=5):
    """A flick for each card, with the rattle of bent paper."""
    x = np.zeros(samples(seconds))
    length = .07
    for k in range(count):
        start = seconds * .8 * k / count + r.uniform(0, .02)
        flick = shape(band(noise(length, r, -1), 1100, 7500), (0, .1), (.012, 1), (.03, .3), (length, 0))
        flick = flick * (1 + .8 * np.sign(np.sin(2 * np.pi * np.cumsum(curve([(0, 90), (1, 260)], samples(length))) / RATE)))
        flick = mix((norm(flick), 0, 0), (norm(contact(r, 'carpet'))[:samples(.1)], .035, -10))
        at = samples(start)
        flick = flick[:len(x) - at]
        x[at:at + len(flick)] += flick * r.uniform(.6, 1)
    return norm(x)
