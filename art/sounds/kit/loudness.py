"""Measures loudness as people hear it (ITU-R BS.1770), and brings sounds to a given loudness."""
import numpy as np

from kit.signal import RATE, samples


def hearing(hz):
    """The sensitivity of the ear, as gain for frequencies in Hz."""
    s = 1j * np.maximum(hz, 1e-3) / 1681.97
    shelf = (1.5849 * s * s + 1.2589 / .7072 * s + 1) / (s * s + s / .7072 + 1)
    low = 1j * np.maximum(hz, 1e-3) / 38.135
    return np.abs(shelf * low ** 2 / (low ** 2 + low / .5003 + 1))


def heard_power(x):
    """The weighted power of each sample, for both channels together. A mono sound is played by both speakers."""
    channels = [x, x] if x.ndim == 1 else list(x.T)
    n = len(x) + RATE // 2
    n = 1 << n.bit_length()
    gain = hearing(np.fft.rfftfreq(n, 1 / RATE))
    return sum(np.fft.irfft(np.fft.rfft(c, n) * gain, n)[:len(x)] ** 2 for c in channels)


def lufs(power):
    return -.691 + 10 * np.log10(power + 1e-12)


def loudest(x, seconds=.4):
    """The loudness of the loudest 400 ms, in LUFS."""
    w = samples(seconds)
    total = np.cumsum(np.pad(heard_power(x), (w, w)))
    return lufs((total[w:] - total[:-w]).max() / w)


def integrated(x):
    """The loudness of a whole piece of music without its silent parts, in LUFS."""
    w = samples(.4)
    total = np.concatenate([[0], np.cumsum(heard_power(x))])[::w // 4]
    blocks = (total[4:] - total[:-4]) / w
    blocks = blocks[lufs(blocks) > -70]
    return lufs(blocks[lufs(blocks) > lufs(blocks.mean()) - 10].mean())


def true_peak(x):
    """The highest peak, also between samples, in dB."""
    channels = [x] if x.ndim == 1 else list(x.T)
    top = 0
    for c in channels:
        spectrum = np.fft.rfft(np.pad(c, (0, len(c) % 2)))
        finer = np.pad(spectrum, (0, 3 * (len(spectrum) - 1)))
        top = max(top, np.abs(np.fft.irfft(finer) * 4).max())
    return 20 * np.log10(top + 1e-9)


def limit(x, ceiling, block=64):
    """Limits peaks with a look-ahead. Treats the sound as a loop, so that loops still join."""
    frames = x if x.ndim == 2 else x[:, None]
    n = -(-len(x) // block)
    tops = np.pad(np.abs(frames).max(1), (0, n * block - len(x))).reshape(n, block).max(1)
    tops = np.max([np.roll(tops, i) for i in range(-3, 4)], 0)
    gain = np.minimum(1, 10 ** (ceiling / 20) / np.maximum(tops, 1e-9))
    gain = np.mean([np.roll(gain, i) for i in range(-2, 3)], 0)
    out = frames * np.interp(np.arange(len(x)) / block, np.arange(n) + .5, gain, period=n)[:, None]
    return out if x.ndim == 2 else out[:, 0]


def bring_to(x, wanted, measure, ceiling):
    """Brings a sound to a loudness. Repeats that a few times, because limiting makes it quieter."""
    for _ in range(4):
        x = limit(x * 10 ** ((wanted - measure(x)) / 20), ceiling)
    return x
