"""A synthetic voice: uneven pulses of the vocal cords, filtered by the resonances of vowels."""
import numpy as np

from kit.bodies import pulses
from kit.signal import highpass, lowpass, moving_filter, noise, through

# The first three resonances of a man's mouth in Hz.
VOWELS = dict(a=(730, 1090, 2440), o=(500, 850, 2400), u=(320, 800, 2240), e=(530, 1840, 2480),
              i=(280, 2250, 2890), ae=(660, 1720, 2410), er=(490, 1350, 1690))


def voice(pitch, vowels, seconds, r, size=1., jitter=.02, rough=0, breath=.1, tilt=900, growl=0):
    """A voice. `pitch` is [(s, Hz)], `vowels` [(s, 'a')]. A `size` of 1 is a man, .86 a woman, 1.4 a monster.

    `growl` weakens every second pulse, which adds the octave below.
    """
    t = drift = count = 0
    at, levels = [], []
    pitch_times, pitches = zip(*pitch)
    while t < seconds:
        drift = .85 * drift + .45 * r.normal()
        hz = np.exp(np.interp(t, pitch_times, np.log(pitches))) * (1 + jitter * drift + jitter * .5 * r.normal())
        t += 1 / hz
        count += 1
        at.append(t)
        levels.append((1 - growl * (count % 2)) * (1 + rough * .8 * r.normal()))
    throat = through(pulses(at, levels, seconds), lambda f: 1j * f / (1j * f + 60) / (1 + 1j * f / tilt) ** 2)
    throat /= throat.std() + 1e-9
    air = noise(seconds, r, -2)
    air = air / air.std() * (.5 + .5 * np.minimum(lowpass(np.abs(throat) / 3, 400), 1.5))

    vowel_times, names = zip(*vowels)
    formants = np.array([VOWELS[name] for name in names]) / size
    widths = np.array([90, 110, 170]) * (1 + rough) / size ** .5

    def mouth(s, f):
        gain = .03 + .12 * np.exp(-.5 * ((f - 3500 / size) / 500) ** 2)
        for j, level in enumerate((1, .6, .35)):
            gain = gain + level / np.sqrt(1 + ((f - np.interp(s, vowel_times, formants[:, j])) / widths[j]) ** 2) ** 1.6
        return gain

    return .1 * moving_filter(throat + breath * 3 * (1 + 2 * rough) * highpass(air, 500), mouth)


def breath_noise(seconds, r, start, end, size=1., widths=(120, 190, 260), levels=(1, .8, .6), floor=.03):
    """Breath through a mouth whose resonances change from `start` to `end`."""
    def mouth(s, f):
        now = [(a + (b - a) * s / seconds) / size for a, b in zip(start, end)]
        return floor + sum(level * np.exp(-.5 * ((f - hz) / width) ** 2) for hz, width, level in zip(now, widths, levels))
    x = moving_filter(noise(seconds, r, -1), mouth)
    return x / (np.abs(x).max() + 1e-12)
