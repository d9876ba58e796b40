"""Sounds for important moments of a match or the story."""
import numpy as np

from kit.bodies import CRYSTAL, scatter, thud
from kit.room import room
from kit.signal import fit, highpass, lowpass, mix, moving_filter, noise, norm, saturate, shape, sweep, times, wander
from kit.soundfont import recording
from kit.things import BELL, BOX, PLATE, SKIN, bell, body, crack, rising, rubbed, series, snap, struck, trembling
from recipes.creatures import roar
from recipes.laughs import LORD, laughed
from recipes.matter import HOPE, MOURNING, spirits


def played(name, semitones, seconds, force=2.):
    """A recording of an orchestra instrument, extended to this length and distorted."""
    x = recording(name, semitones)
    held = x[len(x) // 3:]  # The recording lasts only .7 s, so its middle is played forwards and backwards again and again.
    return saturate(norm(fit(np.concatenate([x, held[::-1], held, held[::-1], held]), seconds)), force)


def hunter_appears(r):
    """The hunter appears: a beat, and two low brass notes a semitone apart that get louder."""
    drum = mix((struck(r, 58, SKIN, .9, .006, .5), 0, 0), (norm(highpass(recording('Orch Bass Drum(L)', 3), 50)), 0, -1),
               (struck(r, 130, BOX, .25, .002), 0, -4))
    brass = 0
    for name, semitones in (('tromboneBb3', -8), ('tromboneBb3', -8.12), ('Tuba C3', 2), ('French Horns D#3(L)', -1)):
        first = shape(played(name, semitones, .75), (0, .3), (.05, 1), (.5, .5), (.75, 0))
        second = shape(played(name, semitones + 1, 1.7), (0, .12), (.75, 1), (.95, .6), (1.7, 0))
        brass = brass + fit(mix((first, .1, 0), (second, .82, 2)), 2.6)
    opened = moving_filter(norm(brass), lambda s, f: 1 / (1 + (f / np.interp(s, (0, .15, .7, .85, 1.55, 2.6),
                                                                             (900, 2400, 700, 600, 5200, 500))) ** 4))
    return room(mix((drum, 0, 0), (norm(opened), 0, -1)), 1.8, -12, r=r)


def no_way_out(r):
    """The hiders are locked in: an iron gate falls, three bolts close, and a cracked bell rings."""
    def iron(hz, ring):
        return mix((struck(r, hz, PLATE, ring, .0008, .5, .9, True), 0, 0), (struck(r, hz * .4, BOX, .2, .003), 0, -6))
    chain = scatter(r, .16, 70, lambda r: struck(r, r.uniform(1300, 2600), PLATE[:6], .06, .0003))
    gate = mix((iron(215, .8), 0, 0), (iron(330, .6), .024, -3), (struck(r, 62, BOX, .5, .006), 0, -5))
    bolts = series([(0, -5, 520), (.24, -4, 470), (.48, -1, 390)], lambda hz: mix((iron(hz, .16), 0, 0), (iron(hz * 1.3, .1), .045, -4)))
    cracked = mix((bell(r, 147, 1.7, .0005), 0, 0), (struck(r, 151, BELL[1:], .5, .0005, .4, 1, True), .004,
                                                     -3))  # The crack: a second, shorter bell beside it.
    return room(mix((rising(chain, .2), 0, -10), (saturate(norm(gate), 3), .14, 1), (bolts, .62, -3), (cracked, 1.5, -3)), 1., -14, r=r)


def now_just_go(r):
    """The gate opens: its seal breaks, drums get faster, and horns rise in fifths until a bright chord at 1.6 s."""
    t, hits, top = 0., [], 1.6
    while t < top - .03:
        hits.append((t, -13 + 9 * t / top, r.uniform(-.4, .4) + 3 * t / top))
        t += .27 * .84 ** len(hits) + .035
    drums = series(hits, lambda up: fit(norm(recording('Taiko Drum(L)', 7 + up)), .5) * np.exp(-times(.5) / .12))
    horns = 0
    for start, seconds, key, level in ((.0, .62, 50, -5), (.55, .6, 57, -3), (1.08, .55, 62, -1), (top - .03, 1.3, 69, 0),
                                       (top - .03, 1.3, 66, -3), (top - .03, 1.3, 62, -3), (top - .03, 1.3, 50, -2)):
        name, root = ('French Horns D#5(L)', 63) if key > 57 else ('French Horns D#4(L)',
                                                                   51)  # They sound an octave lower than they are named.
        note = shape(played(name, key - root, seconds, 1.6), (0, .15), (.06, 1), (seconds * .5, .6), (seconds, 0))
        horns = mix((note, start, level), *([(horns, 0, 0)] if np.ndim(horns) else []))
    light = norm(highpass(fit(recording('Bell Tree', -3), 1.3), 2000)) * np.exp(-times(1.3) / .45)
    wind = shape(sweep(noise(2.2, r, -2), ((0, 300), (1.1, 2600), (2.2, 700)), .6), (0, .02), (1., 1), (1.25, .6), (2.2, 0))
    seal = series([(.08 * k, -13 + .5 * k, 1050 * 1.09 ** k) for k in range(18)], lambda hz: struck(r, hz, CRYSTAL[:6], .2, .0003, .4, .85, True))
    blow = mix((struck(r, 73, SKIN, .6, .005), 0, 0), (norm(recording('Orchcrash(L)', 0, 1.2)) * np.exp(-times(1.2) / .35), 0, -8))
    return room(mix((drums, 0, -2), (norm(horns), 0, -1), (seal, .02, 0), (blow, top, 0), (light, top, -15), (norm(wind), .6, -13)), 1.7, -12, r=r)


def page_turns(r):
    """The hiders appear: a large page is turned, and four of them walk in on tiptoe."""
    page = sweep(noise(.62, r, -1) * (1 + .7 * wander(.62, r, 35)), ((0, 900), (.35, 3400), (.62, 700)), .7)
    page = shape(norm(page), (0, .1), (.3, .8), (.5, 1), (.62, 0))
    feet = series([(.8 + t, -.7 * k, (430, 520, 380, 470)[k % 4]) for k, t in enumerate((0, .09, .21, .27, .45, .56, .66, .73))],
                  lambda hz: mix((struck(r, hz, BOX, .06, .002), 0, 0), (struck(r, hz * .55, SKIN, .05, .005), .03, -3)))
    return room(mix((page, 0, -2), (snap(r, 105, .22, .02), .55, 1), (struck(r, 165, BOX, .2, .003), .56, 0), (feet, 0, -4)), 1.2, -12, r=r)


def from_below(r):
    """Something comes through the floor: three knocks, breaking stones and a roar."""
    knocks = series([(0, -7), (.36, -4)], lambda: mix((struck(r, 68, SKIN, .3, .006), 0, 0), (struck(r, 150, BOX, .2, .002), 0, 0)))
    stones = scatter(r, 1.1, lambda t: 45 * (1 - t) + 3, lambda r: struck(r, r.uniform(280, 900), BOX, .05, .0006))
    through = mix((struck(r, 58, SKIN, .7, .006), 0, 0), (crack(r, 300, 6000, .02), 0, 0), (stones, .02, -2))
    return room(mix((knocks, 0, 0), (norm(through), .72, 3), (roar(r, 1.4, 84, 1.4), .8, -5)), 1.3, -13, r=r)


def circle_drawn(r):
    """A hider is converted: a magic circle is drawn with chalk, and voices call."""
    chalk = rubbed(r, .85, ((0, 260), (.25, 430), (.5, 270), (.75, 450), (1, 290)), body(r, 640, BOX, .04, .08, .5, .9), .12)
    called = shape(spirits(r, 2., MOURNING, -3), (0, .05), (.12, 1), (1., .5), (2., 0))
    return room(mix((norm(chalk), 0, -8), (struck(r, 96, SKIN, .4, .006), .86, 0), (called, .86, 0)), 1.6, -11, r=r)


def outside(r):
    """A hider has escaped: the gate closes, and then three bells ring in the open air."""
    dawn = shape(spirits(r, 2.2, HOPE, 0), (0, .02), (.9, 1), (2.2, 0))
    rung = series([(.75, 0, 523), (1.2, -3, 659), (1.65, -5, 784)], lambda hz: trembling(bell(r, hz / 2, .9), .01, 6))
    shut = mix((thud(r, 62, .7), 0, 0), (struck(r, 240, PLATE, .3, .0008, .5, .9, True), .02, -8))
    return room(mix((norm(shut), 0, 0), (rung, 0, -2), (dawn, .6, -7)), 1.2, -15, r=r)


def lord_takes_his_leave(r):
    """The hiders have won: a tower bell, and the distant laugh of the hunter."""
    far = lowpass(laughed(r, 95, 1.35, LORD), 1500)
    return room(mix((trembling(bell(r, 131, 1.7), .014, 5), 0, 0), (struck(r, 74, BOX, .4, .004), 0, -3), (far, .75, -2)), 2., -9, r=r)


def doors_shut(r):
    """The hunter has won: doors close, nearer and nearer, and then he laughs."""
    doors = series([(0, -11, 95), (.55, -8, 88), (.98, -4, 80), (1.3, 0, 70)],
                   lambda hz: mix((thud(r, hz, .6), 0, 0), (struck(r, hz * 4, PLATE, .15, .0008, .5, .9, True), .015, -8)))
    return room(mix((doors, 0, 0), (laughed(r, 92, 1.4, LORD), 1.65, -2)), 2., -10, r=r)
