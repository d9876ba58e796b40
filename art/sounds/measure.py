"""Measurements of finished sound files."""
import subprocess

import numpy as np

from kit.loudness import loudest
from kit.signal import RATE, fit, highpass, samples

FRAME, HOP = 2048, 512


def decode(path, channels=1, rate=RATE):
    raw = subprocess.run(['ffmpeg', '-v', 'error', '-i', str(path), '-f', 'f32le', '-ac', str(channels), '-ar', str(rate), '-'],
                         capture_output=True, check=True).stdout
    x = np.frombuffer(raw, '<f4').astype(float)
    return x if channels == 1 else x.reshape(-1, channels)


def power_frames(x):
    padded = np.pad(x, (FRAME // 2, FRAME))
    frames = np.lib.stride_tricks.sliding_window_view(padded, FRAME)[::HOP] * np.hanning(FRAME)
    return np.abs(np.fft.rfft(frames, axis=1)) ** 2


def lead(x):
    """The silence before the sound, in milliseconds."""
    return np.argmax(np.abs(x) > np.abs(x).max() * .01) / RATE * 1000


def attack(x, block=.005):
    """The time from -20 dB to the loudest moment, in milliseconds."""
    w = samples(block)
    levels = np.sqrt((x[:len(x) // w * w].reshape(-1, w) ** 2).mean(1) + 1e-14)
    top = int(levels.argmax())
    quiet = np.where(levels[:top + 1] < levels[top] * .1)[0]
    return (top - (quiet[-1] if len(quiet) else 0)) * block * 1000


def top_at(x, window=.03):
    """The middle of the loudest 30 ms, in seconds."""
    total = np.cumsum(np.pad(x ** 2, (samples(window), 0)))
    return (total[samples(window):] - total[:-samples(window)]).argmax() / RATE - window / 2


def centroid(x):
    power = power_frames(x).sum(0)
    return (power * np.fft.rfftfreq(FRAME, 1 / RATE)).sum() / power.sum()


def lost_on_phone(x):
    """How many dB quieter a sound is on a small speaker."""
    return loudest(x) - loudest(highpass(x, 250))


def beep(x):
    """How much of the energy is in single, steady partials that last .12 s or longer, and therefore beep."""
    power = power_frames(x)
    energy = power.sum(1) + 1e-15
    power, energy = power[energy > energy.max() * 1e-3], energy[energy > energy.max() * 1e-3]
    rows = np.arange(len(power))
    best = np.clip(power.argmax(1), 2, power.shape[1] - 3)
    share = sum(power[rows, best + k] for k in range(-2, 3)) / energy
    left, middle, right = (np.log(power[rows, best + k] + 1e-15) for k in (-1, 0, 1))
    partial = best + .5 * (left - right) / (left - 2 * middle + right - 1e-9)
    beeping = np.zeros(len(rows), bool)
    run = 10
    for i in range(len(rows) - run + 1):
        part = partial[i:i + run]
        if share[i:i + run].min() > .6 and part.std() / part.mean() < .004 and part.mean() * RATE / FRAME > 150:
            beeping[i:i + run] = True
    return energy[beeping].sum() / energy.sum()


def in_bands(x):
    """The power in 16 frequency bands, for each frame."""
    power = power_frames(x)
    hz = np.fft.rfftfreq(FRAME, 1 / RATE)
    edges = np.geomspace(80, 12000, 17)
    return np.stack([power[:, (hz >= low - 11) & (hz < high + 11)].mean(1) for low, high in zip(edges, edges[1:])], 1)


def pattern(x, seconds, slots):
    """The course of a sound over time: dB below its maximum, in 16 frequency bands and `slots` pieces."""
    cells = np.stack([part.mean(0) for part in np.array_split(in_bands(fit(x, seconds)), slots)])
    return 10 * np.log10(cells / cells.max() + 1e-5)


def moments(x, seconds=.25):
    """The power in 16 frequency bands, for each of these pieces."""
    n = samples(seconds) // HOP
    total = np.cumsum(np.pad(in_bands(x), ((n, n), (0, 0))), 0)
    return (total[n:] - total[:-n]) / n


def over_music(x, music):
    """How many dB louder the sound's loudest moment is than 90 % of the music, in the sound's own frequency bands."""
    heard = moments(x)
    loudest = heard[heard.sum(1).argmax()]
    own = loudest > loudest.max() * .1
    return 10 * np.log10(loudest[own].sum() / np.percentile(music[:, own].sum(1), 90))


def click_at_joint(x, rate=RATE):
    """The strength of a click where the loop joins: high frequencies within 5 ms of the joint, compared with the loudest 1 % of the file, in
    dB.
    """
    half = rate // 2

    def treble(part):
        spectrum = np.fft.rfft(part)
        spectrum[np.fft.rfftfreq(len(part), 1 / rate) < 3000] = 0
        return np.convolve(np.fft.irfft(spectrum, len(part)) ** 2, np.ones(64) / 64, 'same')
    joint = treble(np.concatenate([x[-half:], x[:half]]))[min(half, len(x)) - rate // 200:min(half, len(x)) + rate // 200].max()
    return 10 * np.log10((joint + 1e-12) / (np.percentile(treble(x), 99) + 1e-12))
