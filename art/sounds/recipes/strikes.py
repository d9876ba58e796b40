"""The hunters' attacks. Each consists of a movement, a hit and a sound after it, and shares no part with the others, so that players
recognise the hunter by any of them.
"""
import numpy as np

from kit.bodies import scatter, shards
from kit.signal import band, convolve, highpass, lowpass, mix, moving_filter, noise, norm, samples, saturate, shape, sweep, times, wander
from kit.things import (BAR, BOX, PLATE, SKIN, bell, body, bouncing, bubble, cap_bells, card, crack, drops, metal, push, rising, rubbed,
                        series,
                        snap, string, struck, torn, trembling, wood)
from kit.throat import breath_noise, voice
from recipes.wood import creak


def candle_lord(r, at):
    """The candle lord: silver fingers are drawn like knives through a flickering flame, and hit one after the other."""
    flame = norm(band(noise(1.5, r, -5), 90, 900) * (1 + .9 * wander(1.5, r, 13)))
    flame = shape(flame, (0, .05), (.2, .5), (at - .05, .6), (at + .02, 1), (at + .25, .4), (1.5, 0))
    drawn = rubbed(r, at - .06, ((0, 260), (1, 900)), body(r, 1900, np.geomspace(1, 6, 26), .09, .15, .2, 1), .3)
    thump = struck(r, 105, BOX, .2, .003, .5)
    return mix((flame, 0, -4), (rising(drawn, .2), .05, 1), (rake(r, (700, 890, 1010, 1270)), at, 0), (thump, at, -2),
               (sparks(r, .9), at + .03, -11))


def rake(r, fingers, ring=1.1):
    """Silver nails that hit one after the other."""
    return norm(series([(k * .021, -1.5 * k, hz) for k, hz in enumerate(fingers)],
                       lambda hz: struck(r, hz, PLATE, ring, .0002, .3, .93, True)))


def sparks(r, seconds, rate=70):
    return scatter(r, seconds, lambda t: rate * (1 - t) + 4, lambda r: crack(r, 1500, 9000, .0007))


def veiled_queen(r, at):
    """The listener: she breathes in and listens. Then a hand hits the low strings of a piano and stops them, and silk tears."""
    inhale = breath_noise(.44, r, (420, 1350, 2600), (820, 2250, 3300), .95, (130, 260, 380), (1, .9, .6), .05)
    edge = norm(voice(((0, 190), (.44, 330)), ((0, 'u'), (.44, 'i')), .44, r, .95, .03, .2, 1.2, 900))
    breath = shape(mix((inhale, 0, 0), (edge, 0, -13)), (0, .02), (.3, 1), (.4, .8), (.44, 0))
    return mix((breath, .02, 1), (stopped_strings(r, .46), at, 0), (struck(r, 92, BOX, .3, .005, .5), at, -3), (torn(r, .22), at, -7),
               (struck(r, 160, BOX, .08, .006), at + .47, -13))


def stopped_strings(r, seconds):
    """Six low strings of a piano that are stopped by a hand."""
    chord = series([(.004 * k, -k, hz) for k, hz in enumerate((73.4, 77.8, 110, 116.5, 155.6, 233))],
                   lambda hz: string(r, hz, 1.9, .11, .0004, .9))
    return shape(norm(chord), (0, 1), (seconds, 1), (seconds + .07, .03), (1.9, .003))


def stilt_jester(r, at):
    """The stilt walker: stilts run faster and faster, two boards clap, small bells ring, and a stick falls down."""
    run = [(t, level, hz) for t, level, hz in ((0, -12, 310), (.17, -11, 365), (.31, -10, 310), (.42, -9, 365), (.505, -8, 330))]
    stilts = series(run, lambda hz: wood(r, hz))
    bells = cap_bells(r, (.05, .09, .16, .21, .31, .38, .52))
    stick = series([(t, -2.2 * k, 520 * 1.02 ** k) for t, k in bouncing()], lambda hz: wood(r, hz, .08, .0005))
    return mix((stilts, 0, 5), (boards(r), at, 0), (struck(r, 150, BOX, .12, .002), at, -3), (bells, at, -11), (stick, at, -6))


def boards(r):
    clap = series([(0, 0, 640), (.007, -1, 810)], lambda hz: norm(mix((struck(r, hz, BAR[:4], .07, .0003, .6, .85), 0, 0),
                                                                      (crack(r), 0, 0))))
    return lowpass(saturate(norm(clap), 5), 8000)


def card_master(r, at):
    """The gambler: a pack is riffled, a card flies and sticks in wood, and three more are dealt."""
    flight = sweep(noise(.1, r), ((0, 2500), (.1, 6000)), .3) * np.linspace(0, 1, samples(.1)) ** 2
    hum = rubbed(r, .55, ((0, 64), (1, 92)), convolve(push(r, .0008), body(r, 420, BOX, .03, .05)), .02) * np.exp(-times(.55) / .13)
    blade = mix((card(r), 0, 0), (wood(r, 480, .09, .0004), .001, 0), (struck(r, 170, BOX, .12, .002), .001, -4))
    return mix((riffle(r, at - .05, 38, 150), 0, 1), (norm(flight), at - .1, -15), (saturate(norm(blade), 3), at, 2),
               (norm(hum), at + .004, -3),
               (dealt(r, (.37, .49, .61)), at, -6))


def riffle(r, seconds, slow, fast):
    """Riffled cards. `slow` and `fast` are the cards per second at the start and at the end."""
    t, layers = 0., []
    while t < seconds:
        layers.append((card(r, r.uniform(.85, 1.1)), t, -13 + 9 * t / seconds * (fast > slow)))
        t += 1 / np.exp(np.interp(t / seconds, (0, 1), np.log((slow, fast)))) * r.uniform(.85, 1.15)
    return mix(*layers)


def dealt(r, moments):
    return series([(t, -1.5 * (len(moments) - 1 - k), .8 + .05 * k) for k, t in enumerate(moments)],
                  lambda dull: mix((card(r, dull), 0, 0), (struck(r, 210, BOX, .06, .004), .012, -5)))


def puppet_maker(r, at):
    """The doll maker: threads are tightened until they squeal, and released together, and wooden limbs clatter."""
    winding = rubbed(r, at - .03, ((0, 55), (.5, 190), (1, 640)), body(r, 760, BOX, .05, .08, .5, .9), .06)
    threads = series([(.011 * k, -k, hz) for k, hz in enumerate((311, 440, 466, 659, 932))],
                     lambda hz: string(r, hz, .9, .09, .00012, .6, 2.2))
    return mix((rising(winding, .15), 0, -1), (pawl(r, np.cumsum(np.linspace(.09, .035, 9))), .02, -15), (norm(threads), at, 0),
               (struck(r, 190, BOX, .16, .0015), at, -2), (limbs(r, (0, .13, .19, .3, .34, .39, .5, .57)), at + .01, -7))


def pawl(r, moments, hz=1900):
    """The clicks of a ratchet."""
    return series([(t, -4 * r.random()) for t in moments], lambda: struck(r, hz, BOX, .03, .0002))


def limbs(r, moments):
    return series([(t, -1.3 * k, r.uniform(900, 1900)) for k, t in enumerate(moments)], lambda hz: struck(r, hz, BOX, .07, .0004, .4, .8))


def umbrella_lady(r, at):
    """The umbrella lady: rain falls on silk, and the umbrella opens and drips."""
    patter = shape(patter_on_silk(r, 1.6, 75), (0, .5), (at, 1), (at + .06, .15), (1.6, .03))
    slide = rubbed(r, .22, ((0, 60), (1, 170)), body(r, 1400, BOX, .03, .05), .1)
    sheet = shape(band(noise(.8, r, -2) * (1 + .7 * wander(.8, r, 40)), 700, 7000), (0, .1), (.03, 1), (.16, .35), (.8, 0))
    return mix((patter, 0, 1), (rising(slide, .2), at - .22, -6), (canopy(r), at, 2), (norm(sheet), at + .01, -9),
               (drops(r, 46, .32), at + .08, -5))


def patter_on_silk(r, seconds, rate):
    return saturate(scatter(r, seconds, rate, lambda r: struck(r, r.uniform(380, 950), SKIN, .03, .0008)), 3)


def canopy(r):
    return norm(mix((snap(r, 98, .28, .03), 0, 0), (snap(r, 131, .2, .02), .018, -3)))


def night_watchman(r, at):
    """The watchman: a lantern swings on a dry hinge and hits together with a bunch of keys."""
    there, back = hinge(r, .19, (210, 520)), hinge(r, .17, (430, 190))
    lantern = mix((metal(r, 232, .5, .0008), 0, 0), (metal(r, 371, .3, .0005), .006, -4), (struck(r, 118, BOX, .25, .002), 0, -1))
    return mix((there, .02, -3), (back, .33, -2), (saturate(norm(lantern), 2), at, 0), (keys(r, 16, .1), at + .02, -9),
               (hinge(r, .15, (380, 210)), at + .36, -15), (hinge(r, .14, (200, 330)), at + .66, -20), (keys(r, 4, .05), at + .68, -22))


def hinge(r, seconds, slips):
    """A dry iron hinge that swings once."""
    squeal = rubbed(r, seconds, ((0, slips[0]), (1, slips[1])), body(r, 930, PLATE, .05, .08, .3, .95), .05)
    return norm(squeal * np.hanning(len(squeal)) ** .6)


def keys(r, count, spread):
    clinks = [(abs(r.normal()) * spread, -r.uniform(0, 9), r.uniform(2100, 4800)) for _ in range(count)]
    return norm(series(clinks, lambda hz: struck(r, hz, PLATE[:6], .16, .0002, .3, .9, True)))


def eye_priest(r, at):
    """The seer: three monks sing a low note, with a whistle on its overtones, until a gong ends it."""
    d, hz = at + .01, 73.4
    chant = monks(r, d, hz)
    steps = np.array([6, 7, 8, 9, 10, 12]) * hz
    whistle = moving_filter(chant, lambda s, f: np.exp(-.5 * ((f - steps[np.minimum(5, (s / d * 6).astype(int))]) / 30) ** 2))
    return mix((rising(norm(chant), .3), 0, -3), (rising(norm(whistle), .3), 0, -2), (gong(r), at, 0))


def monks(r, d, hz):
    return sum(norm(voice(((0, hz * k), (d, hz * k)), ((0, 'u'), (d * .6, 'o'), (d, 'a')), d, r, size, .006, .1, .05, 1500)) * level
               for k, size, level in ((1, 1.25, 1), (1.006, 1.1, .8), (1.498, 1.2, .5)))


def gong(r):
    """A gong, whose high partials start a little after the hit."""
    high = body(r, 610, PLATE, 1.3, 1.5, .3, .95, True) * (1 - np.exp(-times(1.5) / .06))
    return mix((struck(r, 88, PLATE[:7], 2.2, .004, .4, .85, True), 0, -3), (struck(r, 263, PLATE, .9, .0015, .4, .9, True), 0, 0),
               (norm(high), 0, -6))


def thorn_bride(r, at):
    """The bride: dry twigs, a lash of thorns, and cloth that tears in three long rips."""
    steps = np.r_[0, np.cumsum(.11 * .86 ** np.arange(11))]
    twigs = norm(series([(t, .7 * k) for k, t in enumerate(steps[steps < at - .05])], lambda: twig(r)))
    whip = mix((crack(r, 900, 10000, .006), 0, 0), (snap(r, 170, .1, .012), .002, -2))
    rips = mix((torn(r, .16, ((0, 700), (1, 2400))), .012, -1), (torn(r, .22, ((0, 600), (1, 1900)), 900, 6000), .11, -3),
               (torn(r, .3, ((0, 500), (1, 1300)), 700, 5000), .26, -6))
    threads = series([(t, -k, r.uniform(500, 900)) for k, t in enumerate((.52, .6, .74, .93))],
                     lambda hz: string(r, hz, .12, .2, .001, .5, 3))
    return mix((twigs, 0, -2), (norm(whip), at, 3), (rips, at, -3), (threads, at, -13))


def twig(r):
    return norm(mix((struck(r, r.uniform(1300, 2600), BOX, .018, .0003), 0, 0), (crack(r, 1500, 8000, .0012), 0, -3)))


def bell_priest(r, at):
    """The priest: somebody sinks in water, a large bell is struck below the surface, and bubbles rise."""
    gulps = np.r_[0, np.cumsum(.1 * .87 ** np.arange(9))]
    sinking = series([(t, .5 * k, 1150 * .84 ** k) for k, t in enumerate(gulps)], lambda hz: bubble(r, hz, .035))
    surge = shape(sweep(noise(at + .2, r, -4), ((0, 160), (at, 420)), .5), (0, .1), (at, 1), (at + .2, 0))
    return mix((norm(sinking), .02, 0), (norm(surge), 0, -11), (sunken_bell(r, 147, 1.5), at, 0),
               (struck(r, 70, BOX, .35, .006), at, -3),
               (series([(.35 + .055 * k, -k, 260 * 1.1 ** k) for k in range(13)], lambda hz: bubble(r, hz, .02)), at, -15))


def sunken_bell(r, hz, seconds=1.9):
    """A bell under water: its pitch and its high frequencies waver."""
    struck_bell = mix((bell(r, hz, seconds, .003), 0, 0), (struck(r, hz * 2.4, PLATE[:6], .5, .002, .3, .9, True), 0, -6))
    return norm(moving_filter(trembling(struck_bell, .012, 3.6), lambda s,
                              f: 1 / (1 + (f / (620 + 480 * np.cos(2 * np.pi * 3.6 * s))) ** 4)))


def mirror_dancer(r, at):
    """The mirror dancer: two singing glasses, a breaking mirror, and a splinter that spins on the floor."""
    spin = series([(.42 + sum(.1 * .86 ** i for i in range(k)), -12 * abs(k / 16 - .3), 3100) for k in range(17)],
                  lambda hz: struck(r, hz, np.array([1, 1.51, 2.32, 2.83]), .05, .0002, .3, .8, True))
    pane = mix((crack(r, 1500, 12000, .009), 0, 2), (struck(r, 430, PLATE, .2, .0004, .4, 1, True), 0, -2),
               (shards(r, .9, 40, 2200, 11000, .13), .004, 0))
    return mix((rising(singing_glass(r, .3, 740), .1), 0, -8), (rising(singing_glass(r, at - .31, 1109), .3), .3, -6), (norm(pane), at, 3),
               (spin, at, -13))


def singing_glass(r, seconds, hz):
    ring = body(r, hz, np.array([1, 2.32, 4.25, 6.63]), .25, .3, .3, .6, True)
    tone = rubbed(r, seconds, ((0, hz * .985), (1, hz)), ring, .012)
    return norm(mix((trembling(tone, .012, 7), 0, 0), (norm(highpass(noise(seconds, r, -1), 3000)), 0, -19)))


def puppet(r, at):
    """A puppet: its joints creak, and its wooden arm hits."""
    joints = series([(.02, -6, .16), (.2, -4, .14), (.36, -2, .2)], lambda d: creak(r, d, ((0, 40), (.6, 150), (1, 90)), 1.7))
    arm = mix((struck(r, 245, BOX, .14, .0012), 0, 0), (wood(r, 390, .1), .003, -2), (snap(r, 150, .07, .012), 0, -4))
    return mix((joints, 0, -2), (saturate(norm(arm), 2), at, 0), (limbs(r, (.07, .13, .16)), at, -8))


def puppet_hits(r):
    """Hit by a puppet: two dull knocks, of the hand and the arm."""
    return series([(0, 0, 290), (.075, -4, 225)], lambda hz: mix((struck(r, hz, BOX, .09, .0015), 0, 0),
                                                                 (struck(r, hz * .6, SKIN, .07, .005), 0, -1)))
