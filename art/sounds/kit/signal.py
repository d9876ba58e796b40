"""Times, mixing and filters. A sound is a one-dimensional array at 44.1 kHz. Times are in seconds, levels in dB."""
import zlib

import numpy as np

RATE = 44100


def samples(seconds):
    return int(round(seconds * RATE))


def times(seconds):
    return np.arange(samples(seconds)) / RATE


def chance(name):
    """A random number generator that is seeded with the name, so that every run gives the same sound."""
    return np.random.default_rng(zlib.crc32(str(name).encode()))


def norm(x):
    return x / (np.abs(x).max() + 1e-12)


def saturate(x, drive=2):
    return np.tanh(x * drive) / np.tanh(drive)


def fit(x, seconds):
    """Cuts a sound to this length, or adds silence at its end."""
    return np.pad(x, (0, max(0, samples(seconds) - len(x))))[:samples(seconds)]


def mix(*layers):
    """Mixes layers, each given as (sound, start, dB)."""
    out = np.zeros(max(len(x) + samples(start) for x, start, _ in layers))
    for x, start, level in layers:
        at = samples(start)
        out[at:at + len(x)] += x * 10 ** (level / 20)
    return out


def through(x, response):
    """Applies a causal filter, given as its analogue response over Hz."""
    n = 1 << (len(x) + 4096).bit_length()
    hz = np.fft.rfftfreq(n, 1 / RATE)
    hz[0] = 1e-3
    return np.fft.irfft(np.fft.rfft(x, n) * response(hz), n)[:len(x)]


def lowpass(x, hz):
    return through(x, lambda f: 1 / (1 + 1.414j * f / hz - (f / hz) ** 2))


def highpass(x, hz):
    return through(x, lambda f: 1 / (1 + 1.414 * hz / (1j * f) - (hz / f) ** 2))


def band(x, low, high):
    return lowpass(highpass(x, low), high)


def peak(x, hz, width, level):
    gain = 10 ** (level / 20) - 1
    return through(x, lambda f: 1 + gain * (1j * f / hz / width) / (1 + 1j * f / hz / width - (f / hz) ** 2))


def convolve(x, h):
    n = len(x) + len(h) - 1
    m = 1 << n.bit_length()
    return np.fft.irfft(np.fft.rfft(x, m) * np.fft.rfft(h, m), m)[:n]


def curve(points, count):
    """Interpolates (time, value) logarithmically, as pitches and levels are perceived."""
    t, v = zip(*points)
    return np.exp(np.interp(np.linspace(0, t[-1], count), t, np.log(np.maximum(v, 1e-5))))


def shape(x, *points):
    """Changes the level over time, given as (seconds, gain). A gain of 0 is silence."""
    t, v = zip(*points)
    gain = np.exp(np.interp(np.arange(len(x)) / RATE, t, np.log(np.maximum(v, 1e-4))))
    return x * np.where(gain <= 1.01e-4, 0, gain)


def moving_filter(x, gain, window=1024):
    """A filter that changes over time: gain(seconds [n,1], Hz [1,m])."""
    hop = window // 4
    w = np.hanning(window + 1)[:-1]
    padded = np.pad(x, (window, window))
    count = (len(padded) - window) // hop + 1
    frames = np.lib.stride_tricks.sliding_window_view(padded, window)[::hop][:count] * w
    at = np.clip((np.arange(count) * hop - window / 2) / RATE, 0, len(x) / RATE)[:, None]
    shaped = np.fft.irfft(np.fft.rfft(frames) * gain(at, np.fft.rfftfreq(window, 1 / RATE)[None]), window) * w
    out = np.zeros(len(padded) + window)
    for i in range(count):
        out[i * hop:i * hop + window] += shaped[i]
    return out[window:window + len(x)] / 1.5


def sweep(x, path, width=.7):
    """A band-pass filter, `width` octaves wide, that follows (seconds, Hz)."""
    t, v = zip(*path)
    return moving_filter(x, lambda s, f: np.exp(-.5 * ((np.log2(f + 1) - np.interp(s, t, np.log2(v))) / width) ** 2))


def noise(seconds, r, tilt=0):
    """Noise that falls by `tilt` dB per octave. It is exactly one period long, so it loops."""
    n = samples(seconds)
    hz = np.fft.rfftfreq(n, 1 / RATE)
    hz[0] = 1e9
    x = np.fft.irfft(np.exp(2j * np.pi * r.random(len(hz))) * np.maximum(hz, 20) ** (tilt / 6.02), n)
    return x / x.std() * .2


def wander(seconds, r, hz):
    """A slow random curve between -1 and 1."""
    return norm(lowpass(r.normal(size=samples(seconds)), hz))


def resample(x, speed):
    """Changes the speed of a sound, by one number or one for each sample."""
    at = np.arange(0, len(x) - 2, speed) if np.ndim(speed) == 0 else np.cumsum(speed)
    at = at[at < len(x) - 2]
    i = at.astype(int)
    return x[i] * (1 - at + i) + x[i + 1] * (at - i)


def trim(x, floor=-58):
    """Removes the silence at both ends and adds a short fade-out."""
    loud = np.where(np.abs(x) > np.abs(x).max() * 10 ** (floor / 20))[0]
    x = x[max(0, loud[0] - 40):loud[-1] + 1].copy()
    tail = min(len(x) // 4, samples(.03))
    x[-tail:] *= np.linspace(1, 0, tail) ** 2
    return x
