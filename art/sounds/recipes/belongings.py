"""Sounds of potions, relics and the four artifacts, when they are used and when their effect ends.

`at` is the second at which the hand is raised.
"""
import numpy as np

from kit.bodies import CRYSTAL, scatter, shards
from kit.signal import band, fit, lowpass, mix, noise, norm, samples, saturate, shape, sweep, times, wander
from kit.soundfont import recording
from kit.things import (BOX, PLATE, SKIN, bell, body, bouncing, bubble, crack, drops, metal, rising, rubbed, series, string, struck, torn,
                        trembling, wood)
from kit.throat import breath_noise, voice
from recipes.creatures import YELP, cry
from recipes.laughs import laughed, whispered
from recipes.matter import HOPE, fire, spirits, thunder
from recipes.strikes import pawl, singing_glass
from recipes.wood import creak


def small_glass(r, hz, ring=.12):
    return struck(r, hz, CRYSTAL, ring, .0003, .4, .85, True)


# ---------------------------------------------------------------- potions
def bottle_breaks(r):
    splash = norm(band(noise(.3, r, -1) * np.exp(-times(.3) / .05), 500, 5000))
    burst = mix((crack(r, 1500, 11000, .005), 0, 0), (small_glass(r, 1250, .15), 0, 0), (struck(r, 260, BOX, .07, .002), 0, -2))
    neck = series([(.16 + t, -1.5 * k, 1020 * 1.02 ** k) for t, k in bouncing(.24, .8, 10)], lambda hz: small_glass(r, hz, .14))
    return mix((saturate(norm(burst), 2), 0, 0), (shards(r, .4, 14, 2600, 9000, .06), .01, -4), (splash, .015, -6), (neck, 0, -1))


def smoke_spreads(r):
    """The alchemical potion: it boils over, and thick smoke hisses."""
    hiss = sweep(noise(2.1, r, -2) * (1 + .5 * wander(2.1, r, 9)), ((0, 6000), (.7, 3000), (2.1, 500)), .6)
    boiling = scatter(r, 1.4, lambda t: 70 * (1 - t) + 5, lambda r: bubble(r, r.uniform(220, 700), .02))
    return mix((struck(r, 125, SKIN, .2, .005), 0, 0), (shape(hiss / np.abs(hiss).max(), (0, .5), (.06, 1), (1., .5), (2.1, 0)), 0, -1),
               (boiling, .02, -4))


def cork_and_gulps(r):
    cork = mix((struck(r, 640, BOX[:3], .04, .0012), 0, 0), (bubble(r, 420, .012), 0, 0))
    gulps = series([(t, -k, 210 - 16 * k) for k, t in enumerate((.3, .53, .76))],
                   lambda hz: mix((bubble(r, hz, .035), 0, 0), (bubble(r, hz * 1.9, .016), .05, -5),
                                  (struck(r, hz * 1.4, BOX[:3], .04, .006), 0, -4)))
    return mix((norm(cork), 0, 0), (norm(gulps), 0, 0), (whispered(r, ((0, 0, .3),)), .98, -10))


def bottle_rolls_away(r):
    return series([(.12 * k * (1 + .035 * k), -1.3 * k, 1850 * (1, 1.13)[k % 2]) for k in range(9)],
                  lambda hz: mix((small_glass(r, hz, .07), 0, 0), (struck(r, 390, BOX[:4], .05, .001), 0, -1)))


def washed_clean(r, at):
    """The cleansing potion: small glasses from low to high, and steam."""
    run = series([(at * k / 11, -6 + .5 * k, 880 * 1.13 ** k) for k in range(12)], lambda hz: small_glass(r, hz, .16))
    steam = shape(band(noise(1., r), 3500, 11000), (0, .01), (.1, 1), (1., 0))
    return mix((run, 0, 0), (norm(steam), at, -5))


def finger_on_lips(r, at):
    """The sneak potion: "shh", and quiet steps."""
    hush = band(noise(.75, r), 2300, 7500) * (1 + .15 * wander(.75, r, 20))
    feet = series([(t, -3 * k) for k, t in enumerate((.78, 1.06, 1.36))], lambda: struck(r, 240, SKIN, .05, .008))
    return mix((shape(norm(hush), (0, .05), (at, 1), (.45, .6), (.75, 0)), 0, 0), (feet, 0, -5))


def found_out(r):
    """The end of the sneak potion: a floorboard creaks."""
    board = creak(r, .42, ((0, 30), (.5, 95), (1, 45)), 1.2)
    return mix((struck(r, 150, BOX, .1, .003), 0, 0), (board, .02, 0), (whispered(r, ((0, 0, .22),)), .5, -6))


# ---------------------------------------------------------------- relics
def watch_wound_up(r, at):
    strike = mix((bell(r, 880, .7, .0004), 0, 0), (bell(r, 932, .5, .0004), 0, -4))
    hurried = series([(at + .1 + .083 * k, -k) for k in range(11)],
                     lambda: mix((struck(r, 2300, BOX, .02, .0002), 0, 0), (wood(r, 900, .03, .0003), 0, -3)))
    return mix((rising(pawl(r, np.arange(0, at - .05, .104), 2900), .3), 0, -4), (strike, at, 0), (hurried, 0, -3))


def watch_runs_down(r):
    later = np.cumsum(np.r_[0, .075 * 1.28 ** np.arange(7)])
    ticks = series([(t, -.6 * k, (760, 640)[k % 2]) for k, t in enumerate(later)],
                   lambda hz: mix((wood(r, hz, .05, .0003), 0, 0), (struck(r, 1700, BOX, .02, .0002), 0, -3)))
    return mix((ticks, 0, 0), (string(r, 120, .4, .07, .006, .4, -5), later[-1], -3))


def mask_put_on(r, at):
    """The stealth mask is put on: outside sounds get dull, and only the own breath remains."""
    before = whispered(r, ((0, 0, at - .12),))
    within = series([(at + .16, 0, .34), (at + .62, -3, .42)],
                    lambda d: breath_noise(d, r, (330, 620, 1500), (270, 520, 1300), 1., (50, 90, 120), (1, .8, .3), .01)
                    * np.hanning(samples(d)))
    return mix((before, 0, -7), (struck(r, 340, BOX[:5], .12, .002), at, 0), (struck(r, 150, BOX, .1, .003), at, -4), (within, 0, -2))


def mask_falls(r):
    """The stealth mask falls down and rocks until it lies still."""
    return mix((torn(r, .09, ((0, 200), (1, 700)), 1500, 6000), 0, -9),
               (series([(t, -.9 * k, (455, 520)[k % 2]) for t, k in bouncing(.2, .84, 12)],
                       lambda hz: struck(r, hz, BOX, .09, .0007, .6, .85)), 0, 0),
               (struck(r, 300, BOX, .1, .001), 0, 1))


def amulet_answers(r, at):
    """The amulet: beads run through the fingers, a bell rings, and voices answer."""
    beads = series([(t, -r.uniform(0, 4), r.uniform(1500, 2100)) for t in np.arange(0, at - .06, .075)],
                   lambda hz: wood(r, hz, .025, .0004))
    choir = shape(spirits(r, 1.3, HOPE, 0), (0, .02), (.35, 1), (1.3, 0))
    return mix((beads, 0, -8), (trembling(bell(r, 392, 1.2), .009, 6), at, 0), (choir, at, -6))


def beads_scatter(r):
    falls = [(start + t, -1.5 * k, hz) for start, hz in ((.04, 2900), (.09, 3300), (.17, 2600), (.3, 3600))
             for t, k in bouncing(.13, .72, 6)]
    return mix((bell(r, 415, .1), 0, 0), (string(r, 233, .3, .07, .004, .4, 5), .002, -2),
               (series(falls, lambda hz: wood(r, hz, .03, .0004)), 0, -3))


def stone_eye_opens(r, at):
    """The eye of true sight: a stone lid opens, and the eye below it hums."""
    lid = rubbed(r, at - .02, ((0, 28), (1, 85)), body(r, 330, BOX, .05, .09, .6, .9), .35)
    d = 1.05
    gaze = voice(((0, 131), (.25, 131), (.4, 185), (.65, 185), (.8, 110), (d, 110)), ((0, 'u'), (.4, 'i'), (.65, 'i'), (.8, 'u'), (d, 'u')),
                 d, r, 1.35, .01, .1, .1, 1300)
    return mix((rising(lid, .3), 0, -6), (shape(norm(gaze), (0, .1), (.04, 1), (.9, .7), (d, 0)), at, 0),
               (struck(r, 180, BOX, .1, .002), at, 1))


def stone_eye_shuts(r):
    d = .34
    gaze = voice(((0, 185), (d, 82)), ((0, 'i'), (d, 'u')), d, r, 1.35, .01, .1, .1, 1300)
    return mix((shape(norm(gaze), (0, .6), (.02, 1), (d, .1)), 0, 0), (struck(r, 155, BOX, .14, .002), d, 1),
               (rubbed(r, .4, ((0, 85), (1, 22)), body(r, 330, BOX, .05, .09, .6, .9), .35), d + .1, -5),
               (struck(r, 420, BOX, .05, .001), d + .52, -4))


def twin_steps_out(r, at):
    """The magic mirror: a chime that is first heard backwards, and then forwards."""
    chime = mix((small_glass(r, 660, .6), 0, 0), (small_glass(r, 990, .5), .09, -4), (small_glass(r, 1320, .4), .18, -7))
    return mix((struck(r, 1320, BOX, .04, .001), 0, -10), (rising(trembling(fit(small_glass(r, 660, .6), at)[::-1], .012, 7), .2), 0, -6),
               (chime, at, 0), (singing_glass(r, .5, 1319) * np.linspace(1, 0, samples(.5)), at + .25, -14))


def mirror_shatters(r):
    panes = series([(0, 0, 1), (.26, -4, .8), (.47, -7, .65)], lambda size: mix(
        (crack(r, 1800, 12000, .006), 0, 0), (shards(r, .45, 18, 2400 / size, 9000, .07), 0, -1), (small_glass(r, 760 / size, .12), 0, -3)))
    return mix((panes, 0, 0), (shards(r, 1., 9, 4000, 9000, .4), .45, -13))


def dagger_leaps(r):
    """The dagger: a blade leaves its sheath, and its owner disappears."""
    drawn = rubbed(r, .2, ((0, 700), (1, 2400)), body(r, 1500, PLATE, .12, .2, .2, 1., True), .1)
    gone = rubbed(r, .4, ((0, 1900), (1, 130)), body(r, 600, SKIN, .03, .05), .1) * np.exp(-times(.4) / .15)
    return mix((norm(drawn), 0, 0), (norm(gone), .13, 0), (crack(r, 900, 11000, .003), .13, 0), (metal(r, 1660, .35), .02, -9))


def doll_giggles(r, at):
    """The doll: three stitches, and a giggle."""
    stitches = series([(.16 * k, -2) for k in range(3)],
                      lambda: mix((torn(r, .09, ((0, 180), (1, 520)), 1200, 6000), 0, 0), (struck(r, 300, SKIN, .04, .004), .08, -3)))
    sentence = tuple((.14 * k + .16 * (k > 2), .1, (3 - k, 7 - k, 2 - k), ('i', 'ae'), .85) for k in range(6))
    return mix((stitches, 0, -8), (laughed(r, 370, .66, sentence, -30), at, 0))


def doll_bursts(r):
    """The end of the doll: it cries, and sawdust runs out."""
    sawdust = scatter(r, 1.3, lambda t: 420 * (1 - t) + 40, lambda r: crack(r, 2500, 7000, .0005))
    return mix((cry(r, 430, .68, .34, ('i', 'ae'), YELP), 0, 0), (sawdust, .3, -5),
               (series([(t, -3 * k) for t, k in bouncing(.12, .7, 4)], lambda: wood(r, 1300, .03, .0004)), .42, -7))


# ---------------------------------------------------------------- lantern, horn, hourglass, chain: `…_lifted`, then what comes of it
def lantern_lifted(r, at):
    """The lantern: a match is struck twice, and the wick catches fire."""
    scratch = series([(0, -3, .3), (.5, 0, .24)], lambda d: torn(r, d, ((0, 500), (1, 1700)), 1800, 8500)[::-1])
    caught = mix((struck(r, 96, SKIN, .3, .012), 0, 0), (norm(fire(r, .8)) * np.exp(-times(.8) / .3), 0, 0),
                 (metal(r, 1020, .15, .0005), .0, -11))
    return mix((scratch, 0, -6), (norm(caught), at - .01, 2))


def fire_storm(r):
    gusts = band(noise(1.8, r, -4) * (1 + .9 * wander(1.8, r, 8)), 90, 700)
    return mix((struck(r, 82, SKIN, .4, .008), 0, 0), (shape(norm(gusts), (0, .25), (.16, 1), (.3, .2), (.42, 1), (.9, .6), (1.8, 0)), 0, 0),
               (fire(r, 1.8) * np.linspace(1, .1, samples(1.8)), 0, -1))


def horn_lifted(r, at):
    """The horn: a call under water, which reaches the surface when the hand is raised."""
    note = recording('French Horns D#4(L)', -6)
    held = np.concatenate([note, note[::-1][len(note) // 4:], note[len(note) // 4:]])
    note = saturate(norm(fit(trembling(held, .01, 5), 1.6)), 1.6)
    open_air = shape(note, (0, .12), (at - .1, .3), (at, 1), (1.2, .5), (1.6, 0))
    under = lowpass(open_air, 420)
    surfaced = np.clip((times(1.6) - at + .05) / .06, 0, 1)
    return mix((under * (1 - surfaced) + open_air * surfaced, 0, 0),
               (scatter(r, at, lambda t: 15 + 60 * t, lambda r: bubble(r, r.uniform(250, 900), .02)), 0, -7),
               (rising(norm(sweep(noise(at, r, -1), ((0, 1500), (at, 4500)), .5)), .25), 0, -11),
               (crack(r, 500, 6000, .02), at, 1), (drops(r, 24, .2), at, -5))


def flood(r):
    """The horn's effect: two waves, and the water that runs back between them."""
    def wave(seconds, top):
        x = sweep(noise(seconds, r, -2) * (1 + .4 * wander(seconds, r, 30)), ((0, 360), (top, 1350), (seconds, 300)), .9)
        return norm(shape(x, (0, .4), (top, 1), (seconds * .6, .2), (seconds, 0)))
    return mix((struck(r, 74, SKIN, .3, .01), 0, 1), (wave(.8, .02), 0, 0), (wave(1.1, .14), .62, -2), (drops(r, 50, .6), .05, -10))


def hourglass_lifted(r, at):
    """The hourglass: it is turned over, sand runs faster and faster, and the wind rises."""
    sand = scatter(r, at + .2, lambda t: 150 + 600 * t, lambda r: crack(r, 3500, 10000, .0004))
    gust = shape(sweep(noise(.9, r, -1), ((0, 500), (.12, 1700), (.9, 300)), .35), (0, .05), (.1, 1), (.9, 0))
    return mix((wood(r, 420, .08), 0, -7), (wood(r, 360, .08), .09, -8), (rising(sand, .15), .12, -9), (norm(gust), at - .1, 2),
               (small_glass(r, 1568, .3), at, -4))


def gale(r):
    """The hourglass's effect: whistling wind, and a shutter that bangs."""
    whistle = sweep(noise(1.9, r), ((0, 700), (.3, 1500), (.7, 800), (1.1, 1900), (1.9, 600)), .09)
    breath = sweep(noise(1.9, r, -2), ((0, 600), (.3, 900), (.7, 450), (1.1, 1000), (1.9, 350)), .6)
    shutter = series([(t, level) for t, level in ((0, 0), (.52, -3), (.66, -8), (1.2, -6))],
                     lambda: mix((struck(r, 165, BOX, .12, .002), 0, 0), (wood(r, 520, .06), .004, -4)))
    return mix((shape(norm(whistle), (0, .5), (.05, 1), (1.2, .7), (1.9, 0)), 0, -2),
               (shape(norm(breath), (0, .5), (.05, 1), (1.9, 0)), 0, -3), (shutter, 0, 3))


def chain_lifted(r, at):
    """The chain: it is pulled up link by link, and thunder answers."""
    links = np.cumsum(.16 * .88 ** np.arange(12))
    hauled = series([(t, -7 + .5 * k, 520 * 1.03 ** k) for k, t in enumerate(np.r_[0, links[links < at - .04]])],
                    lambda hz: mix((metal(r, hz, .07, .0004, .5), 0, 0), (metal(r, hz * 1.42, .05, .0004, .5), .018, -3)))
    return mix((hauled, 0, -4), (crack(r, 300, 9000, .012), at, 2), (norm(thunder(r, .9)), at, 1))


def lightning_binds(r):
    """The chain's effect: three strokes of lightning, and a humming chain."""
    strokes = series([(0, 0), (.11, -3), (.29, -5)], lambda: mix((crack(r, 400, 12000, .009), 0, 0), (struck(r, 90, SKIN, .2, .004), 0, 0),
                                                                 (metal(r, 480, .12, .0004), 0, -5)))
    hum = rubbed(r, 1.1, ((0, 98), (1, 98)), body(r, 940, PLATE, .03, .06, .2, 1.), .01) * np.exp(-times(1.1) / .4)
    return mix((strokes, 0, 1), (norm(hum), .3, -7), (shape(thunder(r, 1.5), (0, .2), (.3, 1), (1.5, 0)), 0, -6))


# ---------------------------------------------------------------- one hider helps another
def helped_up(r, at):
    """A hider helps another up: a hand is grabbed, and a harp rises."""
    climb = series([(at + .1 + .11 * k, -.6 * k, 293.7 * 2 ** (s / 12)) for k, s in enumerate((0, 7, 12, 16, 19, 24))],
                   lambda hz: trembling(string(r, hz, 1.1, .17, .0002, .9), .006, 5))
    clasp = mix((struck(r, 260, SKIN, .07, .005), 0, 0), (norm(band(noise(.12, r, -1) * np.exp(-times(.12) / .012), 500, 3500)), 0, -1))
    sleeve = norm(band(noise(.4, r, -2), 600, 4000) * np.hanning(samples(.4)))
    return mix((sleeve, 0, -12), (norm(clasp), at, 3), (climb, 0, -4),
               (shape(spirits(r, 1.7, HOPE, 0), (0, .02), (.7, 1), (1.7, 0)), at, -9))
