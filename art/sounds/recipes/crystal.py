"""Sounds of the magic crystals, for when they are inserted, filled and broken."""
import numpy as np

from kit.bodies import CRYSTAL, glass, modes, shards, thud
from kit.room import room
from kit.signal import RATE, highpass, lowpass, mix, noise, norm, samples, shape, sweep, times
from kit.soundfont import recording
from recipes.steps import contact


def mount(r, hz=392, seconds=2.0):
    """A crystal is inserted: stone, and then the crystal's tone."""
    stone = norm(mix((contact(r, 'stone'), 0, 0), (contact(r, 'stone'), r.uniform(.05, .07), -5)))
    sparkle = highpass(recording('Bell Tree', -5, seconds), 1500) * np.exp(-times(seconds) / .5)
    return room(mix((stone, 0, -1), (glass(r, hz, seconds, .72, .004), .062, -4), (glass(r, hz * 1.498, seconds, .7, .03), .10, -9),
                    (sparkle, .05, -20)), 1.8, -12, r=r)


def charge(r, seconds=1.8, hz=196):
    """A crystal is filled: its tone rises by a fifth, with noise and more and more small sounds."""
    n = samples(seconds)
    climb = np.cumsum(2 ** (np.linspace(0, 1, n) ** 1.6 * 7 / 12)) / RATE
    tone = np.zeros(n)
    for partial in CRYSTAL[:6]:
        for _ in range(2):
            unrest = lowpass(r.normal(size=n), 7)
            phase = 2 * np.pi * hz * partial * (1 + r.uniform(-.004, .004)) * climb + 1.5 * norm(np.cumsum(unrest))
            tone += np.sin(phase) * (1 + .6 * norm(unrest)) / partial ** .8
    opening = sweep(noise(seconds, r, -2), ((0, 500), (seconds, 5200)), .5)
    grains = np.zeros(n)
    for start in seconds * np.sqrt(r.random(60)):
        grain = modes(np.exp(r.uniform(7.6, 9.1)) * np.array([1, 1.5, 2.3]), .07, (1, .5, .3), .08, r)
        at = min(samples(start), n - len(grain))
        grains[at:at + len(grain)] += grain
    x = mix((norm(tone), 0, 0), (norm(opening), 0, -8), (norm(grains), 0, -12))
    return room(shape(x, (0, .03), (seconds * .8, 1), (seconds * .86, .8), (seconds, 0)), 1.6, -10, r=r)


def shatter(r, seconds=1.7, hz=300):
    crack = norm(highpass(noise(.25, r) * np.exp(-times(.25) / .01), 1200))
    return room(mix((crack, 0, 3), (thud(r, 95, .5), 0, -11), (shards(r, seconds, 35), .003, 0), (glass(r, hz * 3, seconds * .6), 0, -16)),
                .9, -19, r=r)
