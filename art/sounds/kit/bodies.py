"""Objects that ring when they are hit: wood, iron and glass, alone or in groups."""
import numpy as np

from kit.signal import RATE, convolve, noise, norm, samples, times


def pulses(at, levels, seconds):
    """Clicks at exact times, also between two samples."""
    x = np.zeros(samples(seconds) + 2)
    at = np.asarray(at) * RATE
    inside = at < len(x) - 2
    levels = np.broadcast_to(levels, inside.shape)[inside]
    at = at[inside]
    i = at.astype(int)
    np.add.at(x, i, levels * (1 - at + i))
    np.add.at(x, i + 1, levels * (at - i))
    return x[:-2]


def modes(hz, ring, levels, seconds, r=None, bloom=0):
    """The decaying partials of an object. `ring` is the time until -60 dB, and `bloom` makes the start softer."""
    hz, ring, levels = map(np.atleast_1d, (hz, ring, levels))
    t = times(seconds)[:, None]
    phase = 0 if r is None else 6.28 * r.random(len(hz))
    partials = np.sin(2 * np.pi * hz * t + phase) * np.exp(-6.9 * t / ring) * levels
    return partials.sum(1) * np.minimum(1, times(seconds) / (bloom + 2e-4))


def thud(r, hz=80, seconds=.6, count=18, tilt=.1):
    """A heavy door or body that hits wood or stone."""
    f = hz * np.geomspace(1, 20, count) * r.uniform(.94, 1.06, count)
    body = modes(f, .26 * (hz / f) ** .55 * r.uniform(.6, 1.4, count), (hz / f) ** tilt * r.uniform(.5, 1.3, count), seconds, r)
    return norm(convolve(noise(.04, r, -1) * np.exp(-times(.04) / .004), body)[:samples(seconds)])


# Uneven partials, so that a crystal doesn't sound like a string or a flute.
CRYSTAL = np.array([1, 1.51, 2.32, 2.83, 4.25, 5.10, 6.63, 9.38])


def glass(r, hz, ring, bright=.8, bloom=0):
    """A crystal. Every partial is a pair with slightly different frequencies, because single ones would beep."""
    partials = CRYSTAL * r.uniform(.985, 1.015, 8)
    f = np.concatenate([hz * partials, hz * partials * (1 + r.uniform(.0015, .006, 8))])
    levels = np.tile(bright ** np.arange(8), 2) * r.uniform(.5, 1.2, 16)
    levels, f = levels[f < 16000], f[f < 16000]
    return norm(modes(f, ring * (hz / f) ** .45 * r.uniform(.7, 1.2, len(f)), levels, ring, r, bloom))


def shards(r, seconds=1.2, count=40, low=2600, high=12000, fall=.25, ring=.3):
    """Falling splinters: a few small ringing objects."""
    x = np.zeros(samples(seconds))
    for _ in range(count):
        start = r.exponential(fall) % max(.05, seconds - ring * 1.1 - .01)
        hz = np.exp(r.uniform(np.log(low), np.log(high)))
        f = hz * np.cumprod(np.r_[1, r.uniform(1.12, 1.6, 3)])
        f = f[f < 17000]
        length = r.uniform(.08, ring)
        splinter = modes(f, length * (hz / f) ** .5 * r.uniform(.5, 1, len(f)), r.uniform(.3, 1, len(f)), ring * 1.1, r)
        splinter[:60] += r.normal(size=60) * .5
        at = samples(start)
        splinter = splinter[:len(x) - at]
        x[at:at + len(splinter)] += splinter * np.exp(.6 * r.normal() - start / fall * .45) * (hz / 4000) ** -.4
    return norm(x)


def scatter(r, seconds, rate, make):
    """Repeats make(r) at random times, `rate` times per second on average. The rate can be a function of 0 to 1."""
    x = np.zeros(samples(seconds))
    t = 0
    while t < seconds:
        now = rate(t / seconds) if callable(rate) else rate
        t += r.exponential(1 / max(now, .5))
        grain = make(r)
        at = samples(t)
        if at < len(x):
            grain = grain[:len(x) - at]
            x[at:at + len(grain)] += grain * np.exp(.5 * r.normal())
    return norm(x)
