"""Reverberation."""
import numpy as np

from kit.signal import RATE, band, chance, convolve, mix, samples


def room(x, ring=.8, wet=-12, delay=.008, bright=5000, r=None):
    """Adds reverberation, whose high frequencies decay first. `wet` is its level compared with the sound, in dB."""
    r = r or chance('room')
    n = samples(ring * 1.1)
    t = np.arange(n) / RATE
    tail = sum(band(r.normal(size=n), low, high) * np.exp(-6.9 * t / ring / longer)
               for low, high, longer in ((60, 400, 1.15), (400, 2000, 1), (2000, bright, .55)))
    tail = tail * np.minimum(1, t / .015)
    echo = convolve(x, np.r_[np.zeros(samples(delay)), tail])
    return mix((x, 0, 0), (echo * np.sqrt((x ** 2).sum() / (echo ** 2).sum()), 0, wet))
