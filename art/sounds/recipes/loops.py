"""Sounds that loop without a gap, because everything in them repeats a whole number of times."""
import numpy as np

from kit.signal import RATE, moving_filter, noise, norm, samples, times
from kit.things import snap
from recipes.matter import spirits


def open_at_quietest(x):
    """Moves the start of a loop to its quietest 5 ms, because some players damage both ends when they resample."""
    around = np.convolve(np.r_[x[-110:], x, x[:110]] ** 2, np.ones(221), 'valid')
    return np.roll(x, -int(around.argmin()))


def join(x, period, overlap):
    """Fades the part after the period into the start."""
    n = samples(overlap)
    ring = x[:samples(period)].copy()
    fade = np.linspace(0, np.pi / 2, n)
    ring[:n] = x[:n] * np.sin(fade) + x[len(ring):len(ring) + n] * np.cos(fade)
    return ring


def wind(r, period=12, hz=380, travel=.8, gusts=4):
    """Wind with a slight whistle. `travel` is in octaves, `gusts` in dB."""
    steady = noise(period, r, -2.5)
    cycles = [(r.integers(1, 5), r.random() * 6.28, r.random()) for _ in range(5)]

    def swell(t):
        return sum(level * np.sin(2 * np.pi * k * t / period + phase) for k, phase, level in cycles) / 2

    def gain(s, f):
        off = np.log2(f + 1) - np.log2(hz)
        whistle = np.exp(-.5 * ((off - np.log2(2.7) - travel * swell(s + .7)) / .16) ** 2)
        return np.exp(-.5 * ((off - travel * swell(s)) / .75) ** 2) + .5 * whistle * (.5 + .5 * np.clip(swell(s), -1, 1))
    x = moving_filter(np.tile(steady, 3), gain)
    x = x * 10 ** (gusts * 2.2 * swell(np.arange(len(x)) / RATE) / 20)
    return open_at_quietest(x[len(steady):2 * len(steady)])


def flapping_coat(r, period=3., flaps=12):
    """A hider runs very fast: a flapping coat, and wind."""
    ring = norm(wind(r, period, 700, .5, 3)) * 10 ** (-16 / 20)
    for k in range(flaps):
        flap = snap(r, (150, 190)[k % 2] * r.uniform(.95, 1.05), .1, .02) * 10 ** (-r.uniform(0, 3) / 20)
        at = samples((k + .3 + r.uniform(-.08, .08)) * period / flaps)
        np.add.at(ring, (at + np.arange(len(flap))) % len(ring), flap)
    return open_at_quietest(ring)


def gate_hum(r, chord, wind_hz, period=6.):
    """The open gate: slow voices and wind."""
    sung = join(spirits(r, period + .8, chord, 0.), period, .7)
    pulse = .75 + .25 * np.sin(2 * np.pi * times(period) * round(period * .33) / period)
    return open_at_quietest(norm(sung) * pulse + .5 * norm(wind(r, period, wind_hz, .6, 3)))
