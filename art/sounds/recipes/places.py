"""Ambient sounds for the places of the forest. The game plays them now and then for a few seconds. Players recognise by them where they are."""
import numpy as np

from kit.bodies import glass, pulses, scatter, thud
from kit.room import room
from kit.signal import band, curve, fit, mix, noise, norm, samples, shape, times, wander
from recipes.creatures import breath
from recipes.loops import wind
from recipes.matter import fire, water
from recipes.wood import creak

SECONDS = 5.


def passing(x):
    """Fades a sound in and out."""
    return shape(fit(norm(x), SECONDS), (0, .01), (.7, 1), (SECONDS - 1.4, 1), (SECONDS, .001))


def moving_air(r, hz, gusts=4):
    return norm(wind(r, SECONDS, hz, .6, gusts))


def cricket(r, hz):
    """A cricket's chirp, from three strokes of a wing."""
    strokes = np.hanning(samples(.018)) * np.sin(2 * np.pi * hz * times(.018))
    return mix(*((strokes, k * .031, -2 * abs(k - 1)) for k in range(3)))


def green(r):
    """The green: crickets, and a creaking shutter."""
    near, far = (scatter(r, SECONDS, rate, lambda r, hz=hz: cricket(r, hz * r.uniform(.99, 1.01))) for rate, hz in ((2.6, 4300), (3.4, 3750)))
    shutter = room(mix((creak(r, .8), 0, -6), (thud(r, 190, .3), .95, 0)), .6, -10, r=r)
    return passing(mix((near, 0, -6), (far, 0, -13), (norm(shutter), 2.3, -3)))


def elder(r):
    """The elder: the trunk of the oldest tree creaks, and it sighs."""
    groan = room(creak(r, 1.5, body=.4), .8, -10, r=r)
    return passing(mix((norm(groan), .6, 0), (norm(breath(r, 1.8, 1.9, .1)), 3., -5), (moving_air(r, 240), 0, -24)))


def gate(r):
    """The gate: wind between its wooden fingers, and a heartbeat behind them."""
    beats = mix(*((thud(r, 46, .9), at, level) for at, level in ((.9, 0), (1.25, -5), (3.5, 0), (3.85, -5))))
    return passing(mix((moving_air(r, 620, 6), 0, -4), (norm(beats), 0, -2)))


def hoot(r, seconds, hz=395):
    bend = curve([(0, hz * .88), (seconds * .3, hz), (seconds, hz * .9)], samples(seconds)) * (1 + .02 * np.sin(40 * times(seconds)))
    phase = 2 * np.pi * np.cumsum(bend) / 44100
    tone = np.sin(phase) + .16 * np.sin(2 * phase) + .05 * np.sin(3 * phase)
    return (tone + .25 * band(noise(seconds, r), 300, 900)) * np.hanning(samples(seconds)) ** .6


def graves(r):
    """The graves: an owl."""
    call = mix((hoot(r, .42), 0, -2), (hoot(r, .2), .75, -5), (hoot(r, .2), 1.02, -4), (hoot(r, .75), 1.4, 0))
    return passing(mix((norm(room(call, 1.8, -7, r=r)), 1.1, 0), (moving_air(r, 330), 0, -14)))


def camp(r):
    """The camp: the fire in the kiln."""
    return passing(fire(r, SECONDS))


def frog(r, hz):
    strokes = np.arange(r.integers(9, 15)) / r.uniform(34, 46)
    throat = band(pulses(strokes, np.hanning(len(strokes) + 2)[1:-1], .45), hz * .7, hz * 1.5)
    return norm(throat)


def pond(r):
    """The pond: frogs, and water that drips from the boat."""
    frogs = mix(*((frog(r, hz), at, level) for at, hz, level in ((.6, 620, 0), (1.3, 880, -5), (2.2, 620, -1), (3.4, 480, -3), (3.9, 880, -6))))
    drops = water(r, SECONDS) * (.4 + .6 * np.clip(wander(SECONDS, r, 2), 0, 1))
    return passing(mix((norm(room(frogs, .7, -11, r=r)), 0, 0), (norm(drops), 0, -17)))


def hill(r):
    """The hill: fallen leaves in the wind."""
    gust = shape(np.ones(samples(SECONDS)), (0, .15), (1.6, 1), (2.6, .25), (4.1, .8), (SECONDS, .1))
    leaf = lambda r: band(noise(.03, r) * np.hanning(samples(.03)), r.uniform(1500, 3500), 8000)
    leaves = scatter(r, SECONDS, 75, leaf) * gust
    return passing(mix((norm(leaves), 0, 0), (moving_air(r, 460, 6) * gust, 0, -7)))


def circle(r):
    """The circle: stones that ring with frost."""
    notes = ((.2, 587, 0), (.3, 740, -1), (1.6, 880, -4), (1.7, 1109, -4), (2.8, 659, -2), (2.95, 988, -3))
    rings = mix(*((glass(r, hz, 2.2, .85, .12), at, level) for at, hz, level in notes))
    return passing(mix((norm(room(rings, 2.2, -7, r=r)), 0, 0), (moving_air(r, 900, 3), 0, -17)))
