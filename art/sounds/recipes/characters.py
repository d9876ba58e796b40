"""Describes a hunter's sounds, by the throat, the laugh and the weapon, and generates his sounds from that."""
from dataclasses import dataclass
from typing import Callable

import numpy as np

from kit.room import room
from kit.signal import RATE, fit, mix, resample, samples, shape
from recipes.laughs import in_small, laughed


@dataclass(frozen=True)
class Hunter:
    hz: float
    size: float  # of the throat: 1 is a man, .86 a woman, 1.4 a monster
    sentence: tuple
    beside: Callable  # a function for the sound that accompanies the laugh
    beside_level: float
    strike: Callable
    hit: Callable
    strikes_at: float = .6


def taunt(r, hunter):
    chest = np.interp(hunter.size, (.9, 1.2), (-24, -9))  # An additional octave below makes men's voices heavier, but not women's.
    laugh = laughed(r, hunter.hz, hunter.size, hunter.sentence, chest)
    return fade_by(room(mix((laugh, 0, 0), (hunter.beside(r), 0, hunter.beside_level)), 1.1, -14, r=r), 2.85)


def fade_by(x, seconds):
    """Fades a voice out before the clip for taunting ends, after 2.9 s."""
    return x if len(x) <= samples(seconds) else shape(x[:samples(seconds)], (0, 1), (seconds - .5, 1), (seconds, 0))


def giggle(r, hunter):
    """A minion's laugh: its master's, but faster, with a smaller throat, and accompanied by a toy-like sound."""
    hz = hunter.hz * (2.1 if hunter.hz < 150 else 1.45)
    laugh = laughed(r, hz, hunter.size * .62, in_small(hunter.sentence), -16)
    toy = fit(resample(hunter.beside(r), 1.8), len(laugh) / RATE)
    return room(mix((laugh, 0, 0), (toy, 0, hunter.beside_level + 5)), .5, -17, r=r)


def strike(r, hunter):
    return room(hunter.strike(r, hunter.strikes_at), .6, -15, r=r)


def hit(r, hunter):
    return room(hunter.hit(r), .5, -16, r=r)
