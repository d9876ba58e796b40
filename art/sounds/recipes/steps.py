"""Footsteps, which are heard nearby, behind a wall or far away."""
from dataclasses import dataclass

import numpy as np

from kit.bodies import modes
from kit.room import room
from kit.signal import (band, convolve, fit, highpass, lowpass, mix, noise, norm, samples, saturate, shape, times)
from kit.soundfont import recording
from kit.things import BOX, struck
from recipes.creatures import breath
from recipes.wood import creak


@dataclass(frozen=True)
class Ground:
    centre: float  # the centre of the frequency band in Hz
    width: float  # its width in octaves
    ring: float
    modes: int
    click: tuple  # frequency band in Hz, level in dB
    scuff: tuple
    grit: int  # number of small grains under the sole


GROUNDS = dict(
    stone=Ground(520, 1.0, .035, 14, (1400, 6500, -9), (1100, 5500, -19), 9),
    wood=Ground(430, .75, .085, 12, (700, 3600, -13), (600, 3000, -23), 3),
    carpet=Ground(210, .6, .05, 8, (250, 1400, -11), (350, 2400, -9), 0),
)


def contact(r, ground, heavy=False, pitch=1.):
    """A sole that touches the ground once."""
    g = GROUNDS[ground]
    centre = g.centre * pitch * r.uniform(.88, 1.14) * (.62 if heavy else 1)
    hz = centre * 2 ** (np.linspace(-1.6, 1.9, g.modes) * g.width + r.normal(size=g.modes) * .08)
    levels = np.exp(-.5 * (np.log2(hz / centre) / g.width) ** 2) * r.uniform(.5, 1.3, g.modes)
    hit = fit(noise(.03, r) * np.exp(-times(.03) / (.005 if ground == 'carpet' else .0018)), .25)
    ring = g.ring * (centre / hz) ** .4 * r.uniform(.6, 1.5, g.modes) * (1.7 if heavy else 1)
    low, high, level = g.click
    return mix((norm(convolve(hit, modes(hz, ring, levels, .25, r))[:samples(.4)]), 0, 0), (norm(band(hit, low, high)), 0, level))


def step(r, ground='stone', heavy=False, speed=1., pitch=1., hard_soled=False):
    """A whole step: heel, toe, the scuff between them, and grit. A boss is heavy and has claws."""
    g = GROUNDS[ground]
    toe = r.uniform(.07, .10) * (1.6 if heavy else 1) / speed
    x = mix((contact(r, ground, heavy, pitch), .002, 0), (contact(r, ground, heavy, pitch), .002 + toe, r.uniform(-12, -7)))
    rub = noise(.28, r, -1) * lowpass(np.abs(r.normal(size=samples(.28))) ** 3, 90)
    low, high, level = g.scuff
    scuff = shape(band(rub, low, high), (0, .05), (toe * .6, 1), (toe * 1.4, .5), (.27, 0))
    x = mix((x, 0, 0), (norm(scuff), .002, level + r.uniform(-3, 2)))
    for _ in range(r.poisson(g.grit)):
        grain = norm(band(fit(noise(.004, r), .02), 2500, 8000))
        x = mix((x, 0, 0), (grain, abs(r.normal()) * .09 + .004, r.uniform(-36, -22)))
    if heavy:
        layers = [(x, .008, 0), *weight(r, pitch)]
        if hard_soled:
            layers.append((sole(r, .8 * g.centre * pitch), .01 + toe, -11))
        x = saturate(norm(mix(*layers)), 2.2)
    return highpass(x, 75 if heavy else 120)


def weight(r, pitch):
    """The additional sounds of a monster's step: a low beat, dust and claws."""
    drum = shape(lowpass(highpass(recording('Orch Bass Drum(L)', 8 + 12 * np.log2(pitch) + r.uniform(-1, 1)), 60), 420), (0, 1), (.12, .5), (.42, 0))
    dust = band(noise(.5, r, -2), 300, 2600) * lowpass(np.abs(r.normal(size=samples(.5))) ** 2, 60) * np.exp(-times(.5) / .13)
    layers = [(norm(drum), 0, -.7), (norm(dust), .05, r.uniform(-24, -14))]
    claws = r.uniform(-16, -8)
    for claw in range(r.integers(2, 4)):
        layers.append((contact(r, 'stone'), .008 + claw * r.uniform(.012, .022), claws - 2 * claw))
    return layers


def sole(r, hz):
    """A knock of the floor under the whole foot. It is audible on small speakers, which can't play the low beat."""
    return struck(r, hz, BOX, .13, .002)


def sneaking(r, ground, board=0.):
    """A sneaking step: first the ball of the foot, then slowly the heel. A floorboard may creak `board` seconds later."""
    ball, heel = (contact(r, ground) for _ in range(2))
    x = mix((lowpass(ball, 1500), .002, 0), (lowpass(heel, 800), r.uniform(.15, .22), r.uniform(-5, -2)))
    cloth = band(noise(.3, r, -2) * np.hanning(samples(.3)), 500, 3500)
    layers = [(norm(x), 0, 0), (norm(cloth), .02, r.uniform(-22, -17))]
    if board:
        layers.append((creak(r, .26, ((0, 26), (.6, 70), (1, 30)), 1.3), board, -9))
    return highpass(mix(*layers), 110)


def placed(r, x, distance):
    """Places a step nearby, behind a wall, or far away in the house."""
    if distance == 'near':
        return room(x, .45, -17, r=r)
    if distance == 'wall':
        return room(lowpass(highpass(x, 115), 520), .9, -7, r=r, bright=2500)
    return room(lowpass(highpass(x, 70), 900), 1.8, -1, .03, 2500, r)


def puppet_steps(r, ground):
    """Four slow steps and a breath. A puppet plays one such sound every four seconds."""
    steps = [(placed(r, step(r, ground, True), 'near'), .12 + k * .93 + r.uniform(-.05, .05), -2 * (k % 2) - 3) for k in range(4)]
    return mix(*steps, (room(breath(r, 2.2, 1.25), .5, -16, r=r), 1.1, -6))
