"""Sounds of everyday objects, by their material, how long they ring, and how hard they are hit."""
import numpy as np

from kit.bodies import modes, pulses
from kit.signal import RATE, band, convolve, curve, mix, noise, norm, resample, samples, times

# The frequencies of the partials, relative to the lowest one.
BAR = np.array([1, 2.76, 5.40, 8.93, 13.3])  # wooden rods and stilts
BOX = np.array([1, 1.47, 2.09, 2.56, 3.39, 4.55, 6.1, 8.2])  # hollow objects
PLATE = np.array([1, 1.52, 2.03, 2.74, 3.31, 3.98, 4.67, 5.62, 6.75, 8.1, 9.6, 11.7])  # silver and bronze
BELL = np.array([1, 2, 2.38, 3.02, 4.05, 5.3, 6.7, 8.2])
SKIN = np.array([1, 1.59, 2.14, 2.30, 2.65, 2.92, 3.60])  # stretched cloth
CAP_BELL = np.array([1, 1.13, 1.61, 2.2, 2.9])


def push(r, touch):
    """The push that makes an object ring. Steel touches it for .2 ms, wood for .8, a palm for 4. A longer touch sounds duller."""
    n = max(6, samples(touch))
    return np.sin(np.pi * np.arange(n) / n) ** 2 * (1 + .3 * r.normal(size=n))


def body(r, hz, partials, ring, seconds, damping=.5, fall=.9, paired=False):
    """An object's response to one push. `damping` is how much sooner high partials decay (wood .8, metal .3)."""
    f = hz * partials * r.uniform(.98, 1.02, len(partials))
    levels = fall ** np.arange(len(f)) * r.uniform(.6, 1.3, len(f))
    if paired:  # Pairs of close partials shimmer, while single ones beep.
        f, levels = np.r_[f, f * (1 + r.uniform(.002, .007, len(f)))], np.r_[levels, levels * .8]
    levels, f = levels[f < 16000], f[f < 16000]
    return modes(f, ring * (hz / f) ** damping * r.uniform(.75, 1.25, len(f)), levels, seconds, r)


def struck(r, hz, partials, ring, touch, damping=.5, fall=.9, paired=False):
    seconds = min(2.5, ring * 1.1 + .05)
    return norm(convolve(push(r, touch), body(r, hz, partials, ring, seconds, damping, fall, paired)))


def metal(r, hz, ring, touch=.0004, damping=.35):
    return struck(r, hz, PLATE, ring, touch, damping, .92, True)


def bell(r, hz, ring, touch=.002):
    """A bell. Its lowest tone is much quieter than the others, because otherwise it would hum like a pipe."""
    return norm(mix((struck(r, hz, BELL[:1], ring, touch, .4, 1, True), 0, -19),
                    (struck(r, hz, BELL[1:], ring, touch, .4, .9, True), 0, 0)))


def wood(r, hz, ring=.11, touch=.0007):
    """A knocking rod: the rod itself, and the hollow object that it hits."""
    return norm(mix((struck(r, hz, BAR, ring, touch, .8, .6), 0, 0), (struck(r, hz * .62, BOX, ring * .8, touch * 2, .7, .75), 0, -4)))


def string(r, hz, ring, at=.13, stiff=.0003, soft=1., bend=0):
    """A string that is plucked at the share `at` of its length. After a hard pluck it starts `bend` semitones too high."""
    n = np.arange(1, int(min(48, 9000 / hz)) + 1)
    f = n * hz * np.sqrt(1 + stiff * n * n)
    levels = np.abs(np.sin(np.pi * n * at)) / n ** soft + .01
    f, levels = np.r_[f, f * (1 + r.uniform(.0006, .002, len(n)))], np.r_[levels, levels * .7]
    x = modes(f, ring / (1 + f / 1800), levels, ring, r)
    x[:40] += r.normal(size=40) * .6
    return norm(resample(x, 2 ** (bend * np.exp(-times(ring) / .07) / 12)))


def rubbed(r, seconds, slips, answer, unrest=.25):
    """Rubbing, which sticks and slips. `slips` are (0 to 1, slips per second), and each slip pushes the object `answer`.

    50 per second creak, 200 squeak, 900 sing, and more than 1500 tear.
    """
    t, drift, at = 0., 0., []
    way, rates = zip(*slips)
    while t < seconds:
        drift = .85 * drift + unrest * r.normal()
        t += np.exp(-drift * .5) / np.exp(np.interp(t / seconds, way, np.log(rates)))
        at.append(t)
    levels = np.exp(.35 * r.normal(size=len(at)))
    return norm(convolve(convolve(pulses(at, levels, seconds), push(r, .0003)), answer)[:samples(seconds)])


def torn(r, seconds, slips=((0, 900), (1, 2600)), low=1500, high=8000):
    """Cloth that tears, thread by thread."""
    return norm(rubbed(r, seconds, slips, norm(band(noise(.01, r), low, high)), .5) * np.exp(-times(seconds) / (seconds / 3)))


def snap(r, hz=120, ring=.16, sharp=.02):
    """Cloth that is suddenly pulled tight."""
    weave = band(noise(.2, r, -1), 350, 5000) * np.exp(-times(.2) / sharp)
    return norm(mix((struck(r, hz, SKIN, ring, .003, .4), 0, 0), (norm(weave), .001, -3)))


def card(r, dull=1.):
    """A flicked playing card, which rings for 10 ms."""
    sheet = body(r, 950 * dull, np.array([1, 1.7, 2.6, 3.5, 4.9, 6.4]), .022, .05, .3, .95)
    return norm(mix((norm(convolve(push(r, .0003), sheet)), 0, 0),
                    (norm(band(noise(.03, r) * np.exp(-times(.03) / .005), 1200, 7000)), 0, -7)))


def crack(r, low=700, high=9000, fall=.004):
    """Something dry that breaks, or a clap: a short burst of high frequencies."""
    return norm(band(noise(fall * 14, r) * np.exp(-times(fall * 14) / fall), low, high))


def bubble(r, hz, length):
    t = times(length * 5)
    return np.sin(2 * np.pi * hz * (t + t * t * r.uniform(1, 4))) * np.exp(-t / length) * np.minimum(1, t / .001)


def drops(r, count, spread, low=260, high=1500):
    """Falling drops, most of them at the start, within about `spread` seconds."""
    falls = [(abs(r.normal()) * spread, -r.uniform(0, 12), np.exp(r.uniform(np.log(low), np.log(high)))) for _ in range(count)]
    return norm(series(falls, lambda hz: bubble(r, hz, .016 * (900 / hz) ** .5)))


def cap_bells(r, moments, ring=.3):
    return series([(t, -1.6 * k, r.uniform(2900, 4200)) for k, t in enumerate(moments)],
                  lambda hz: struck(r, hz, CAP_BELL, ring, .0002, .3, .8, True))


def trembling(x, share, hz):
    """Lets the pitch go up and down by this share, `hz` times per second."""
    return resample(x, 1 + share * np.sin(2 * np.pi * hz * np.arange(len(x)) / RATE))


def series(layers, make):
    """Mixes sounds that are given as (start, dB, arguments for `make`…)."""
    return mix(*[(make(*rest), start, level) for start, level, *rest in layers])


def bouncing(first=.2, each=.74, count=9):
    """The times at which a dropped object hits the floor."""
    gaps = first * each ** np.arange(count)
    return [(first + gaps[:k].sum(), k) for k in range(count)]


def rising(x, least=.05):
    """Makes a sound louder toward its end, where it stops abruptly."""
    n = len(x)
    return x * curve([(0, least), (.93, 1), (1, .7)], n) * np.minimum(1, np.arange(n)[::-1] / samples(.006))
