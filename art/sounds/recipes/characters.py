"""Who hunts: a throat, what it says when it laughs, and what it strikes with."""
from dataclasses import dataclass
from typing import Callable

import numpy as np

from kit.room import room
from kit.signal import RATE, fit, mix, resample, samples, shape
from recipes.laughs import in_small, laughed


@dataclass(frozen=True)
class Hunter:
    hz: float
    size: float  # of the throat: 1 a man, .86 a woman, 1.4 a monster
    sentence: tuple
    beside: Callable  # what is heard beside the laugh
    beside_level: float
    strike: Callable
    hit: Callable
    strikes_at: float = .6


def taunt(r, hunter):
    chest = np.interp(hunter.size, (.9, 1.2), (-24, -9))  # The octave below gives men weight and women none.
    laugh = laughed(r, hunter.hz, hunter.size, hunter.sentence, chest)
    return fade_by(room(mix((laugh, 0, 0), (hunter.beside(r), 0, hunter.beside_level)), 1.1, -14, r=r), 2.85)


def fade_by(x, seconds):
    """The taunting clip ends after 2.9 s, and so does the voice."""
    return x if len(x) <= samples(seconds) else shape(x[:samples(seconds)], (0, 1), (seconds - .5, 1), (seconds, 0))


def giggle(r, hunter):
    """A minion is its master in small, in a hurry: a tighter throat, and what is heard beside it as a toy."""
    hz = hunter.hz * (2.1 if hunter.hz < 150 else 1.45)
    laugh = laughed(r, hz, hunter.size * .62, in_small(hunter.sentence), -16)
    toy = fit(resample(hunter.beside(r), 1.8), len(laugh) / RATE)
    return room(mix((laugh, 0, 0), (toy, 0, hunter.beside_level + 5)), .5, -17, r=r)


def strike(r, hunter):
    return room(hunter.strike(r, hunter.strikes_at), .6, -15, r=r)


def hit(r, hunter):
    return room(hunter.hit(r), .5, -16, r=r)
