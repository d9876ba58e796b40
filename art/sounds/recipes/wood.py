"""Sounds of doors: latches, creaking hinges, and the thud when they close."""
import numpy as np

from kit.bodies import modes, pulses, thud
from kit.signal import band, convolve, fit, lowpass, mix, noise, norm, samples, shape, sweep, times

# How often the hinge slips per second, while the door turns from 0 to 1.
OPENING = ((0, 18), (.3, 45), (.55, 170), (.8, 60), (1, 14))


def creak(r, seconds=.9, slips=OPENING, body=1.):
    """A creaking hinge. Its tone changes while the door turns. A larger `body` is a smaller door."""
    t, drift = .01, 0.
    at, levels = [], []
    turn, rates = zip(*slips)
    while t < seconds - .05:
        drift = .85 * drift + .22 * r.normal()
        rate = np.exp(np.interp(t / seconds, turn, np.log(rates)) + .55 * drift)
        t += 1 / rate * (1 + .1 * r.normal())
        at.append(t)
        levels.append(np.exp(.5 * r.normal()) / rate ** .45)
    at, levels = np.array(at), np.array(levels)
    turned = np.clip(at / seconds + .15 * r.normal(size=len(at)), 0, 1)
    x = 0
    for share in (1 - turned, turned):
        hz = np.geomspace(130, 5200, 34) * body * r.uniform(.9, 1.1, 34)
        ring = .07 * (300 / hz) ** .5 * r.uniform(.4, 1.6, 34)
        wood = modes(hz, ring, np.exp(-.5 * (np.log2(hz / 750 / body) / 1.5) ** 2) * r.uniform(.15, 1.3, 34), .2, r)
        clicks = convolve(pulses(at, levels * share, seconds), noise(.003, r) * np.exp(-times(.003) / .0007))
        x = x + convolve(clicks, wood)[:samples(seconds)]
    rub = band(noise(seconds, r, -1) * lowpass(np.abs(pulses(at, levels, seconds)), 20), 900, 5500)
    return shape(mix((norm(x), 0, 0), (norm(rub), 0, -14)), (0, .3), (.05, 1), (seconds * .8, .8), (seconds, 0))


def latch(r, size=1.):
    """Two or three clicks of an iron latch."""
    x = np.zeros(100)
    for start, level in ((0, -4), (r.uniform(.03, .05), 0), (r.uniform(.09, .13), -9)):
        hz = np.array([310, 640, 1180, 1930, 2870, 4300]) * r.uniform(.93, 1.07, 6) / size
        clack = convolve(fit(noise(.003, r), .01), modes(hz, r.uniform(.03, .12, 6), (1, .9, .8, .6, .4, .25), .2, r))
        x = mix((x, 0, 0), (norm(clack), start, level))
    return norm(x)


def door_opens(r, seconds=1.3, body=.8):
    slips = ((0, r.uniform(14, 22)), (.3, r.uniform(35, 60)), (r.uniform(.5, .65), r.uniform(110, 230)), (.85, r.uniform(30, 50)), (1, 10))
    air = norm(sweep(noise(seconds, r, -3), ((0, 180), (seconds * .5, 420), (seconds, 200)))) * np.hanning(samples(seconds))
    return mix((latch(r), 0, -5), (creak(r, seconds, slips, body), .11, 0), (air, .1, -20))


def door_closes(r, seconds=1.3, body=.8):
    shut = seconds * .53
    leaf = creak(r, seconds * .55, ((0, 18), (.6, 60), (1, 90)), body)
    return mix((leaf, 0, -7), (thud(r, 85 * body / .8), shut, 0), (latch(r), shut + .015, -9), (latch(r, 1.3), shut + .14, -22))
