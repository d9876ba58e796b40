"""The sounds of hunters' skills, and of their effects on hiders."""
import numpy as np

from kit.bodies import CRYSTAL, scatter, shards
from kit.signal import band, fit, lowpass, mix, noise, norm, samples, saturate, shape, sweep, times, wander
from kit.things import (BOX, PLATE, SKIN, bell, body, bouncing, bubble, cap_bells, card, crack, drops, metal, rising, rubbed, series, snap,
                        string,
                        struck, torn, wood)
from kit.throat import breath_noise
from recipes.fright import heart
from recipes.strikes import boards, canopy, gong, keys, rake, riffle, sparks, stopped_strings, sunken_bell, twig


# ---------------------------------------------------------------- spells: `at` is the second at which the picture shows them
def two_cuts(r, at):
    """The candle lord cuts from the right and then from the left, and each time his candles flare up."""
    def flare(seconds):
        return norm(shape(band(noise(seconds, r, -4) * (1 + .8 * wander(seconds, r, 17)), 110, 1500), (0, .02), (.27, 1),
                          (seconds * .6, .3), (seconds, 0)))
    return mix((flare(.7), 0, -3), (rake(r, (1270, 1010, 890, 700), .5), at, 2), (struck(r, 120, BOX, .16, .002), at, 0),
               (flare(1.), at + .15, -4), (rake(r, (760, 960, 1110, 1400), .9), at + .32, -3), (sparks(r, .9, 90), at + .34, -10))


def all_hearts(r, at):
    """The listener stops some strings with her hand. In the silence heartbeats get louder and faster."""
    hearts = series([(.40, -9, 88), (.86, -5, 96), (1.22, -1, 104), (1.52, 1, 116)], lambda bpm: fit(norm(heart(r, bpm, 1)), .45))
    inhale = breath_noise(.34, r, (420, 1350, 2600), (820, 2250, 3300), .95, (130, 260, 380), (1, .9, .6), .05)
    return mix((norm(stopped_strings(r, .2))[:samples(.36)], .0, 0), (struck(r, 104, BOX, .2, .005), 0, 2), (hearts, 0, 0),
               (rising(inhale, .05), 1.78, -9))


def thrown_stick(r, at):
    """The stilt walker stamps with both stilts, and throws a stick that whirls away."""
    stamps = series([(0, -9, 190), (.2, -7, 215)], lambda hz: mix((wood(r, hz, .14, .001), 0, 0), (struck(r, 96, BOX, .12, .003), 0, -2)))
    turns = [(at + .05 + .105 * k, -1.7 * k, 1500 * .95 ** k) for k in range(9)]
    whirl = series(turns, lambda hz: norm(sweep(noise(.1, r, -1), ((0, hz * .5), (.05, hz), (.1, hz * .45)),
                                                .28) * np.hanning(samples(.1)) ** 2))
    return mix((stamps, 0, 0), (cap_bells(r, (.02, .22, .3), .2), 0, -16), (boards(r), at, 1), (wood(r, 300, .12), at, 0), (whirl, 0, -5))


def set_trap(r, at):
    """The gambler's cards run from hand to hand and back. He puts one on the floor, and a trap clicks."""
    there = riffle(r, .36, 150, 60)
    back = riffle(r, .3, 60, 170)
    laid = mix((card(r, .7), 0, 0), (struck(r, 185, BOX, .1, .004), .004, 1), (snap(r, 240, .05, .01), 0, -3))
    cocked = mix((metal(r, 940, .09, .0002), 0, 0), (metal(r, 1340, .07, .0002), .055, -2), (wood(r, 610, .05, .0004), .056, -3))
    drawn = torn(r, .11, ((0, 300), (1, 900)), 1800, 7000)
    return mix((there, 0, -5), (back, .46, -6), (drawn[::-1], 1.0, -12), (saturate(norm(laid), 3), at, 3), (norm(cocked), at + .17, -5))


def call_rain(r, at):
    """The umbrella spins faster and faster, and then heavy rain falls."""
    ribs = np.r_[0, np.cumsum(.13 * .9 ** np.arange(19))]
    spun = series([(t, -14 + .6 * k) for k, t in enumerate(ribs[ribs < at - .04])], lambda: snap(r, r.uniform(210, 250), .05, .008))
    pour = scatter(r, 1.4, lambda t: 320 * (1 - t) ** 1.5 + 12, lambda r: struck(r, r.uniform(500, 1900), SKIN, .02, .0006))
    roar = shape(band(noise(1.4, r, -3) * (1 + .5 * wander(1.4, r, 25)), 350, 6500), (0, .3), (.025, 1), (.4, .5), (1.4, 0))
    return mix((spun, 0, 0), (canopy(r), at, 2), (norm(pour), at + .02, -4), (norm(roar), at, -5))


def gathered_gaze(r, at):
    """The seer's gong is played backwards, and then the eye's ray burns."""
    drawn = gong(r)[:samples(at - .05)][::-1]
    ray = rubbed(r, .8, ((0, 147), (.1, 110), (1, 98)), body(r, 780, PLATE, .03, .06, .2, 1.), .03)
    ray = shape(saturate(norm(ray), 3), (0, 1), (.3, .5), (.8, 0))
    return mix((norm(drawn) * np.linspace(.35, 1, len(drawn)), 0, -7), (crack(r, 500, 7000, .008), at, 1), (bell(r, 110, .5), at, 2),
               (ray, at, -2), (sparks(r, .9, 50), at + .05, -12))


# ---------------------------------------------------------------- how a spell lands
def cut_and_burnt(r):
    """Hit by the candle lord: four nails tear cloth, and wax hisses."""
    rips = series([(.024 * k, -k, 900 + 260 * k) for k in range(4)], lambda low: torn(r, .12, ((0, 1400), (1, 2600)), low, 9000))
    hiss = shape(band(noise(.9, r) * (1 + .8 * wander(.9, r, 45)), 2600, 9000), (0, .02), (.12, 1), (.9, 0))
    return mix((rips, 0, 0), (rake(r, (1400, 1780, 2020), .25), 0, -5), (struck(r, 128, BOX, .12, .004), 0, 1), (norm(hiss), .05, -9))


def clubbed(r):
    """Hit by the stilt walker: wood on a hollow head, small bells, and a stick that rolls away."""
    bonk = mix((wood(r, 262, .2, .0012), 0, 0), (struck(r, 415, BOX[:4], .16, .0015, .4, .7), 0, -1))
    roll = series([(t, -1.8 * k, 610 * 1.03 ** k) for t, k in bouncing(.16, .8, 10)], lambda hz: wood(r, hz, .06, .0005))
    return mix((norm(bonk), 0, 2), (roll, .1, -8), (cap_bells(r, (.09, .17, .26, .37, .5), .25), 0, -11))


def sprung_trap(r):
    """Hit by the gambler's trap: iron jaws, a spring, and falling cards."""
    jaws = mix((metal(r, 610, .16, .0003), 0, 0), (metal(r, 745, .13, .0003), .007, 0), (struck(r, 200, BOX, .1, .002), .003, 2),
               (crack(r), .003, -2))
    spring = string(r, 188, .7, .07, .004, .4, 5)
    falling = series([(.16 + .075 * k + r.uniform(-.02, .02), -r.uniform(0, 5), r.uniform(.7, 1.1)) for k in range(12)],
                     lambda dull: card(r, dull))
    return mix((saturate(norm(jaws), 2), 0, 2), (spring, .01, -7), (falling, 0, -9))


def drenched(r):
    """Hit by the umbrella lady: a splash in the face, and drops."""
    slap = mix((struck(r, 210, SKIN, .09, .004), 0, 0), (norm(band(noise(.25, r, -2) * np.exp(-times(.25) / .03), 250, 3200)), 0, 1))
    rush = shape(sweep(noise(.8, r, -1), ((0, 2600), (.25, 1300), (.8, 500)), .8), (0, .4), (.05, 1), (.3, .3), (.8, 0))
    return mix((norm(slap), 0, 2), (norm(rush), .015, -6), (drops(r, 60, .38, 300, 1900), .08, -4))


def doomed(r):
    """Hit by the seer: a muted gong, and a distant bell."""
    choked = shape(gong(r), (0, 1), (.13, .6), (.2, .02), (2.4, 0))[:samples(.4)]
    zap = rubbed(r, .3, ((0, 420), (1, 90)), body(r, 1250, PLATE, .02, .05, .2, 1.), .1) * np.exp(-times(.3) / .09)
    toll = lowpass(bell(r, 139, 1.1), 2400)
    return mix((norm(choked), 0, 1), (norm(zap), 0, -2), (toll, .5, -7), (toll, 1.05, -12))


def muffled(r):
    """Hit by the listener: a hand on the mouth, silk that is pulled tight, and then the own heartbeat."""
    cut_off = breath_noise(.2, r, (700, 1900, 3000), (500, 1500, 2700), .86, (130, 260, 380), (1, .9, .6), .05)
    return mix((struck(r, 236, SKIN, .12, .004), 0, 1), (crack(r, 500, 5000, .01), 0, -3), (cut_off[:samples(.15)], .02, -6),
               (torn(r, .26, ((0, 1500), (1, 400)), 900, 5000), .08, -3), (fit(norm(heart(r, 108, 2)), 1.1), .42, -3))


def tied(r):
    """Hit by the doll maker: five threads are pulled tight, each with a knot."""
    loops = series([(.052 * k, -.8 * k, 392 * 1.22 ** k) for k in range(5)],
                   lambda hz: mix((string(r, hz, .3, .07, .0002, .5, -4), 0, 0), (struck(r, hz * 2.2, BOX, .03, .0004), 0, -5)))
    squeal = rubbed(r, .3, ((0, 250), (1, 900)), body(r, 980, BOX, .05, .08, .5, .9), .06)
    return mix((struck(r, 172, BOX, .1, .0012), 0, 0), (loops, 0, 0), (rising(squeal), .2, -12), (struck(r, 320, BOX, .06, .001), .5, -7))


def ironed(r):
    """Hit by the watchman: a bunch of keys, and one of them turns in a lock."""
    lock = series([(.42, -2, 820), (.5, 0, 560), (.61, -5, 900)], lambda hz: metal(r, hz, .05, .0004, .5))
    return mix((struck(r, 140, BOX, .14, .003), 0, 2), (metal(r, 305, .2, .0006), 0, -2), (keys(r, 14, .05), 0, -4), (lock, 0, -7))


def scratched(r):
    """Hit by the bride: a branch lashes, and its thorns scratch."""
    thorns = series([(.05 + .045 * k * (1 + .05 * k), -1.1 * k, 700 + 90 * k) for k in range(11)],
                    lambda low: torn(r, .045, ((0, 1100), (1, 2000)), low, 7000))
    return mix((snap(r, 230, .07, .01), 0, 0), (crack(r, 900, 10000, .004), 0, 1), (thorns, 0, 0), (scatter(r, .5, 30, twig), .05, -11))


def under_water(r):
    """Hit by the priest: a bell from inside, and bubbles."""
    bubbles = series([(.12 + .05 * k, -k, 620 * .93 ** k) for k in range(12)], lambda hz: bubble(r, hz, .022))
    return mix((sunken_bell(r, 196, 1.1), 0, 0), (struck(r, 110, SKIN, .2, .006), 0, 1), (bubbles, 0, -7))


def splintered(r):
    """Hit by the mirror dancer: a breaking pane, and ringing pieces."""
    pieces = series([(.2 + .13 * k, -2 * k, 1180 * (1.19, 1, 1.5, 1.33)[k % 4]) for k in range(5)],
                    lambda hz: struck(r, hz, CRYSTAL[:6], .13, .0003, .4, .9, True))
    return mix((crack(r, 1800, 12000, .007), 0, 1), (shards(r, .5, 26, 2600, 11000, .07), 0, 0), (struck(r, 245, BOX, .07, .002), 0, 1),
               (pieces, 0, -7))
