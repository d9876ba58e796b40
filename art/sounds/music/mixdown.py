"""Mixes the parts of a piece to a loop without a gap.

The end of the last bar still sounds when the loop starts again, so it is added to the start. From then on all filters, the
reverberation and the limiter treat the music as a ring.
"""
from dataclasses import dataclass, field

import numpy as np

from kit.loudness import bring_to, hearing, integrated
from kit.signal import RATE, band, chance, samples
from music.midi import play

# These instruments start slowly, so they're played earlier by this many seconds.
SLOW = {40: .03, 41: .03, 42: .03, 43: .03, 44: .05, 45: .045, 48: .02, 49: .09, 50: .02, 52: .05, 57: .03, 60: .045}


@dataclass
class Part:
    notes: list
    program: object  # number of the instrument, or a function such as `toybox`
    level: float  # dB compared with the other parts
    pan: float = 0  # -1 left … 1 right
    hall: float = -8  # level of the reverberation in dB
    low: float = 35  # high-pass filter in Hz
    high: float = 18000
    swells: list = field(default_factory=list)
    drums: bool = False
    loose: float = 6  # how inexactly the player keeps the beat, in ms
    drift: tuple = ()  # (cents, cycles per loop): slow changes of the pitch, as with a weak spring


@dataclass
class Song:
    bpm: float
    beats: int
    hall: float  # length of the reverberation in seconds
    parts: dict
    tune: list  # the notes of the melody, which must be audible above everything else
    chords: list = field(default_factory=list)
    raised: int = 0  # how many semitones higher it's played than the chords are written


def ring(x, period):
    """Adds everything after one period to its start."""
    out = np.zeros((period, 2))
    for i in range(0, len(x), period):
        out[:len(x[i:i + period])] += x[i:i + period]
    return out


def hall_spectra(seconds, period):
    r = chance('hall')
    n = samples(seconds * 1.1)
    t = np.arange(n) / RATE
    for _ in range(2):
        tail = sum(band(r.normal(size=n), low, high) * np.exp(-6.9 * t / (seconds * longer))
                   for low, high, longer in ((120, 500, 1.1), (500, 2200, 1.), (2200, 4500, .5)))
        tail = tail * np.minimum(1, t / .03)
        tail = np.concatenate([np.zeros(samples(.02)), tail / np.sqrt((tail ** 2).sum())])
        yield np.fft.rfft(ring(np.stack([tail, tail], 1), period)[:, 0])


def as_played(part, r, bpm, beats):
    """Adds small errors in timing and force, as every player makes them."""
    early = SLOW.get(part.program, 0) if not callable(part.program) else 0
    miss = part.loose / 1000 * .6
    return [((beat + (r.normal() * miss - early) * bpm / 60) % beats, length, key, force + r.normal() * 4)
            for beat, length, key, force in part.notes]


def drifting(x, period, cents, cycles):
    at = np.arange(len(x))
    depth = (2 ** (cents / 1200) - 1) * period / (2 * np.pi * cycles)
    at = np.clip(at + depth * np.sin(2 * np.pi * cycles * at / period), 0, len(x) - 2)
    i = at.astype(int)
    part = (at - i)[:, None]
    return x[i] * (1 - part) + x[i + 1] * part


def loudest_power(power):
    w = samples(.4)
    total = np.concatenate([[0], np.cumsum(power)])[::w // 4]
    return (total[4:] - total[:-4]).max() / w


def mix_parts(song, name):
    """Mixes all parts in stereo. Each is first brought to the same loudness, so that their levels are comparable."""
    period = samples(song.beats * 60 / song.bpm)
    hz = np.fft.rfftfreq(period, 1 / RATE)
    hz[0] = 1e-3
    halls = list(hall_spectra(song.hall, period))
    sides = [0, 0]
    for part_name, part in song.parts.items():
        notes = as_played(part, chance(name + part_name), song.bpm, song.beats)
        if callable(part.program):
            x = part.program(notes, song.bpm, period / RATE + 3)
        else:
            x = play(song.bpm, notes, part.program, part.swells, part.drums)
        for cents, cycles in part.drift:
            x = drifting(x, period, cents, cycles)
        cut = 1 / np.sqrt(1 + (part.low / hz) ** 4) / np.sqrt(1 + (hz / part.high) ** 4)
        spectrum = np.fft.rfft(ring(x, period), axis=0).T * cut
        heard = np.fft.irfft(spectrum.mean(0) * hearing(hz), period) ** 2 * 2
        gain = 10 ** ((-20 + .691 - 10 * np.log10(loudest_power(heard) + 1e-12) + part.level) / 20)
        angle = (part.pan + 1) * np.pi / 4
        for side, share in enumerate((np.cos(angle), np.sin(angle))):
            sides[side] = sides[side] + spectrum[side] * (share * 1.414 * gain) * (1 + 10 ** (part.hall / 20) * halls[side])
    return np.stack([np.fft.irfft(side, period) for side in sides], 1)


def open_before_first_beat(x):
    """Lets the loop start at the quietest 10 ms before the first beat, and not while a note begins."""
    power = np.convolve((x[-samples(.2):] ** 2).sum(1), np.ones(441), 'valid')
    return np.roll(x, len(power) - int(power.argmin()) + 220, 0)


# The level of each octave compared with the whole, in dB.
BALANCE = {63: -7, 125: -5.5, 250: -7.5, 500: -7, 1000: -9.5, 2000: -14, 4000: -20, 8000: -28}


def balanced(x, most=5.):
    """Moves the level of each octave 70 % of the way to the balance that all the music shares."""
    period = len(x)
    hz = np.fft.rfftfreq(period, 1 / RATE)
    hz[0] = 1e-3
    spectrum = np.fft.rfft(x, axis=0)
    energy = (np.abs(spectrum) ** 2).sum(1)
    centres = np.array(list(BALANCE))
    gains = []
    for centre, wanted in BALANCE.items():
        share = energy[(hz > centre / 1.414) & (hz <= centre * 1.414)].sum() / energy[hz > 40].sum()
        gains.append(np.clip(.7 * (wanted - 10 * np.log10(share + 1e-9)), -most, most * (1.6 if centre > 3000 else 1)))
    gains = np.array(gains) - np.mean(gains[1:6])
    gain = 10 ** (np.interp(np.log2(hz), np.log2(centres), gains) / 20) / (1 + (32 / hz) ** 4)
    return np.fft.irfft(spectrum * gain[:, None], period, axis=0)


def levelled(x, amount=.2, block=441):
    """Makes quiet passages a little louder and loud ones a little quieter, within about .6 s."""
    n = len(x) // block
    power = (x[:n * block] ** 2).sum(1).reshape(n, block).mean(1)
    window = np.exp(-.5 * (np.minimum(np.arange(n), n - np.arange(n)) / 60) ** 2)
    power = np.fft.irfft(np.fft.rfft(power) * np.fft.rfft(window / window.sum()), n)
    gain = np.clip((power / power.mean() + .02) ** (-amount / 2), .6, 1.7)
    return x * np.interp(np.arange(len(x)) / block, np.arange(n) + .5, gain, period=n)[:, None]


def produce(song, name, loudness):
    return bring_to(levelled(balanced(open_before_first_beat(mix_parts(song, name)))), loudness, integrated, -1.8)
