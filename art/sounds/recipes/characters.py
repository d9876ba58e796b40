"""Each boss has its own throat and its own matter: it laughs with them and strikes with them."""
from dataclasses import dataclass, field
from typing import Callable

import numpy as np

from kit.bodies import glass, scatter, shards
from kit.room import room
from kit.signal import RATE, fit, lowpass, mix, norm, samples, shape
from kit.throat import breath_noise
from recipes.creatures import laugh, roar
from recipes.magic import whoosh
from recipes.steps import contact
from recipes.wood import creak, latch


@dataclass(frozen=True)
class Boss:
    hz: float
    size: float  # of the throat: 1 a man, .86 a woman, 1.4 a monster
    laugh: dict = field(default_factory=dict)
    matter: Callable | None = None
    matter_level: float = -9
    weapon: tuple = (200, 2600, .7)  # the air that it cuts: Hz from, to, octaves wide
    strikes_at: float = .6


def taunt(r, boss):
    """The laugh, and under it what the boss is made of."""
    x = norm(laugh(r, hz=boss.hz, size=boss.size, **boss.laugh))
    if boss.matter:
        d = len(x) / RATE
        x = mix((x, 0, 0), (shape(norm(boss.matter(r, d)), (0, .3), (d * .3, 1), (d * .7, .6), (d, 0)), 0, boss.matter_level))
    return fade_by(x, 2.85)


def fade_by(x, seconds):
    """The taunting clip ends after 2.9 s, and so does the voice."""
    return x if len(x) <= samples(seconds) else shape(x[:samples(seconds)], (0, 1), (seconds - .5, 1), (seconds, 0))


def strike(r, boss):
    """Swings until the blow lands at `strikes_at`, with a short snarl."""
    at = boss.strikes_at
    low, high, width = boss.weapon
    layers = [(whoosh(r, at * 1.58, low, high, .63, width), 0, 0), (roar(r, .7, boss.hz * .95, boss.size), max(0, at - .45), -8)]
    if boss.matter:
        layers.append((shape(norm(boss.matter(r, .7)), (0, .2), (.06, 1), (.3, .35), (.7, 0)), at - .05, -6))
    return room(mix(*layers), .5, -15, r=r)


def giggle(r, boss):
    """A minion is its master in small: a tighter throat, twice as quick, a little out of breath."""
    manner = {**boss.laugh, 'count': min(5, boss.laugh.get('count', 7)), 'rough': .55, 'breath': .6, 'pace': .7 * min(.22, boss.laugh.get('pace', .2))}
    x = norm(laugh(r, hz=boss.hz * 2.1 if boss.hz < 160 else boss.hz * 1.45, size=boss.size * .62, wet=-17, **manner))
    if boss.matter:
        d = min(.9, len(x) / RATE)
        x = mix((x, 0, 0), (shape(norm(boss.matter(r, d)), (0, 1), (d * .4, .5), (d, 0)), 0, boss.matter_level - 4))
    return x


def stilts(r, seconds):
    return scatter(r, seconds, 6, lambda r: contact(r, 'wood', heavy=True))


def iron(r, seconds):
    """Keys and a chain."""
    return scatter(r, seconds, 7, lambda r: latch(r, r.uniform(.6, 1.3)))


def threads(r, seconds):
    """Strings under tension that slip."""
    return fit(creak(r, seconds, ((0, 60), (.3, 240), (.6, 120), (1, 320)), 1.9), seconds)


def thorns(r, seconds):
    return fit(creak(r, seconds, ((0, 30), (.4, 90), (.7, 40), (1, 70)), .55), seconds)


def sunken_bell(r, seconds):
    """A great bell, heard through water."""
    return norm(lowpass(glass(r, 98, max(seconds, 2.), .86, .01), 1100))[:samples(seconds)]


def mirrors(r, seconds):
    return mix((shards(r, seconds, int(30 * seconds) + 8, 1800, 7000, seconds * .5), 0, 0), (glass(r, 620, seconds, .85), 0, -8))


def whispers(r, seconds):
    """Many mouths close to the ear."""
    places = [((500, 1900, 2900), (750, 1200, 2400)), ((320, 2200, 3100), (600, 1700, 2600))]
    return scatter(r, seconds, 9, lambda r: breath_noise(.16, r, *places[r.integers(2)], .9) * np.hanning(samples(.16)))
