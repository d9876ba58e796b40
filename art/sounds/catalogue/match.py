"""Everything heard in a match but the characters' own voices."""
import numpy as np

from kit.bodies import glass, scatter, shards, thud
from kit.room import room
from kit.signal import band, mix, noise, norm, samples
from catalogue.sound import MATCH, Sound
from recipes.creatures import cry, gasp, laugh, roar
from recipes.crystal import mount, shatter
from recipes.fright import danger, heart, sting
from recipes.interface import bells, tick
from recipes.loops import gate_hum, wind
from recipes.magic import impact, release, whoosh
from recipes.matter import HOPE, air, cards, dust, fire, spirits, thunder, ticking, water
from recipes.steps import contact, placed, puppet_steps, step
from recipes.wood import door_closes, door_opens


def match(kind, top=None, longest=None):
    return lambda make: Sound(MATCH, kind, make, top, longest)


def cloth(r, seconds):
    return norm(band(noise(seconds, r, -2) * np.hanning(samples(seconds)), 400, 3500))


# ---------------------------------------------------------------- steps
# The numbers tell the place: 1-8 near, 9-16 behind a wall, from 17 on far away.
# No two near steps in a row fall alike.
WEIGHTS = (1., 1.1, 1.05, 1., .88, 1.1, .88, 1.2)


def boss_step(number):
    place = 'near' if number < 9 else 'wall' if number < 17 else 'far'
    ground = 'wood' if number % 4 == 3 else 'stone'
    kind = 'boss step' if place == 'near' else f'boss step {place}'
    return match(kind)(lambda r: placed(r, step(r, ground, heavy=True, pitch=WEIGHTS[number % 8]), place))


def hider_step(number):
    place = 'near' if number < 9 else 'wall'
    ground = ('stone', 'wood', 'carpet')[number % 3]
    return match('step' if place == 'near' else 'step wall')(lambda r: placed(r, step(r, ground), place))


STEPS = {
    **{f'hunterFootstep{n}': boss_step(n) for n in range(1, 25)},
    **{f'hiderFootstep{n}': hider_step(n) for n in range(1, 18)},
    'roleSneakstepSound': match('step wall')(lambda r: placed(r, step(r, 'carpet', speed=.7), 'near')),
    # A puppet plays the next one every four seconds.
    'puppetSteps1': match('boss step', longest=3.6)(lambda r: puppet_steps(r, 'stone')),
    'puppetSteps2': match('boss step', longest=3.6)(lambda r: puppet_steps(r, 'wood')),
}

# ---------------------------------------------------------------- things
OBJECTS = dict(
    openCupboardSound=match('object', longest=1.1)(lambda r: room(door_opens(r, .8, 1.25), .4, -15, r=r)),
    # Shuts 1.2 s after it was opened.
    closeCupboardSound=match('object', longest=1.1)(lambda r: room(door_closes(r, .7, 1.3), .4, -15, r=r)),
    roleHideEnter=match('object')(lambda r: room(mix((cloth(r, .5), 0, 0), (step(r, 'wood'), .28, -2)), .4, -15, r=r)),
    roleHideOut=match('object')(lambda r: room(mix((step(r, 'wood'), 0, 0), (cloth(r, .4), .05, -3)), .4, -15, r=r)),
    pickUp1=match('object')(lambda r: mix((tick(r, 'wood', -4), 0, 0), (dust(r, .5), .02, -9),
                                          (norm(band(noise(.12, r) * np.hanning(samples(.12)), 900, 5000)), 0, -9))),
    buttonImpact=match('object')(lambda r: mix((contact(r, 'stone'), 0, 0), (glass(r, 900, .25, .7), 0, -5))),
    skillButtonHider=match('object')(lambda r: mix((tick(r, 'slap', -3), 0, 0), (whoosh(r, .3, 300, 1800, .3), 0, -8))),
)


# ---------------------------------------------------------------- crystals and gates
def crystal_hit(r):
    return room(mix((contact(r, 'stone'), 0, -4), (glass(r, 587, 1., .8), 0, 0), (glass(r, 880, 1., .8), .05, -3)), 1.2, -12, r=r)


def crystal_miss(r):
    """Two tones that rub, and a splinter falls."""
    return room(mix((contact(r, 'stone'), 0, 0), (glass(r, 311, .35, .9), 0, -3), (glass(r, 330, .35, .9), 0, -3),
                    (norm(shards(r, .5, 14, 2000, 6000, .1)), .02, -8)), .8, -13, r=r)


def crystal_full(r, seconds):
    return mix((norm(glass(r, 294, seconds, .85, .02)), 0, 0), (dust(r, seconds), 0, -6))


def gate(r, seconds):
    return mix((spirits(r, seconds, (-12, -5, 0, 2), .3), 0, 0), (norm(thud(r, 45, seconds)), 0, -4))


CRYSTALS = dict(
    gemInstallSound=match('crystal')(mount),
    grailCirclePerfect=match('crystal')(crystal_hit),
    grailCircleMiss=match('crystal')(crystal_miss),
    grailBurst=match('crystal')(lambda r: release(r, crystal_full, .05, 1.2)),
    grailFall=match('crystal')(shatter),
    portalOpen=match('crystal')(lambda r: release(r, gate, 1.1, 2.)),
    transferPotal_open=match('crystal')(lambda r: mix((door_opens(r, 2.2, .5), 0, 0), (release(r, spirits, 1.6, 1.4), .3, -3))),
)


# ---------------------------------------------------------------- the story of a match
def awakening(r):
    stones = scatter(r, .9, 25, lambda r: contact(r, 'stone'))
    return mix((roar(r, 1.3, 88, 1.2), .25, 0), (stones, 0, -8))


def countdown(r):
    return mix((tick(r, 'wood', -5, .12), 0, 0), (bells(r, (50,), .1, .5, .4, 'stick', -26), 0, -5))


def summoning(r, seconds):
    return mix((spirits(r, seconds), 0, 0), (roar(r, seconds * .7)[:samples(seconds)], 0, -6))


STORY = dict(
    hiderAppeared=match('boss')(lambda r: release(r, air, .7, 1.2)),
    noWayOut=match('boss')(lambda r: mix((sting(r, 2.8, 57, -1), 0, 0), (door_closes(r, 1., .6), .2, -3))),
    countDown=match('reward', longest=.9)(countdown),
    hunterAppeared=match('boss')(lambda r: sting(r, 3.)),
    nowJsutGo=match('boss')(lambda r: sting(r, 2.4, 62, -1)),
    zombieComing=match('boss')(awakening),
    skillSummon=match('boss')(lambda r: release(r, summoning, .5, 1.6)),
    skillAssimilate=match('boss')(lambda r: release(r, spirits, .1, 1.8)),
    leaveTheCastle=match('boss')(lambda r: release(r, lambda r, d: spirits(r, d, HOPE, 0), .4, 2.)),
    styleVornhale=match('boss')(lambda r: mix((sting(r, 2.8, 50, 1), 0, 0), (laugh(r, 5, 95, 1.4), .7, 0))),
    shrikerWinCG=match('reward')(lambda r: mix((release(r, spirits, .6, 3.), 0, 0), (laugh(r, 8, 92, 1.45), .9, -2), (sting(r, 2.6, 50), .55, -4))),
)

# ---------------------------------------------------------------- skills of the bosses
SKILLS = dict(
    skillR2001=match('strike', .3)(lambda r: release(r, air, .3, 1.1)),
    skillR2002=match('strike')(lambda r: release(r, lambda r, d: roar(r, d, 85)[:samples(d)], .05, 1.4)),
    skillR2003=match('strike', .63)(lambda r: release(r, air, .633, .8)),
    skillR2004=match('strike', 1.25)(lambda r: release(r, lambda r, d: cards(r, d, 14), 1.25, .9)),
    skillR2006=match('strike', 1.05)(lambda r: release(r, water, 1.05, 1.1)),
    skillR2008=match('strike', .96)(lambda r: release(r, thunder, .96, 1.2, struck=True)),
    skillHitR2001=match('strike', 0)(impact),
    skillHitR2003=match('strike', 0)(lambda r: impact(r, 'flesh', .7)),
    skillHitR2004=match('strike', 0)(lambda r: impact(r, 'magic', .9, lambda r, d: cards(r, d, 6))),
    skillHitR2006=match('strike', 0)(lambda r: impact(r, 'magic', 1., water)),
    skillHitR2008=match('strike', 0)(lambda r: impact(r, 'magic', 1., thunder)),
)


# ---------------------------------------------------------------- props and skills of the hiders
def used(matter, at, tail, struck=False):
    """A prop that works on its user: gathers and lets go when the hand is up."""
    return match('magic', at if at > .1 else None)(lambda r: release(r, matter, at, tail, struck=struck))


def ended(matter, tail=.8):
    return match('magic', 0)(lambda r: release(r, matter, 0, tail))


def artifact(matter, struck=False):
    return match('magic', .8)(lambda r: release(r, matter, .8, .7, struck=struck))


def artifact_strikes(matter):
    return match('strike', 0)(lambda r: release(r, matter, 0, 1.5, weight=-1))


def doll(r, seconds):
    return laugh(r, 5, 330, .7, .13)[:samples(seconds)]


def watching(r, seconds):
    return spirits(r, seconds, (-17, -16, -10, -5), 2.)


PROPS = dict(
    elixirAlchemyUse=used(water, .02, .5), elixirAlchemyEnd=ended(air, 1.5),
    elixirLifeUse=used(water, .05, 1.2), elixirLifeEnd=ended(dust, .7),
    elixirDispelUse=used(dust, .2, 1.2),
    elixirSneakUse=used(air, .2, 1.2), elixirSneakEnd=ended(air, .7),
    relicClockUse=used(ticking, .52, 1.1), relicClockEnd=ended(ticking),
    relicMaskUse=used(spirits, .52, 1.), relicMaskEnd=ended(spirits, .7),
    relicTalismanUse=used(lambda r, d: glass(r, 392, d), .52, 1.2, struck=True), relicTalismanEnd=ended(lambda r, d: shards(r, d, 40)),
    relicPupilUse=used(watching, .52, 1.), relicPupilEnd=ended(watching),
    relicMirrorUse=used(lambda r, d: glass(r, 660, d), .52, 1.1, struck=True), relicMirrorEnd=ended(lambda r, d: shards(r, d, 60)),
    relicScepterUse=used(air, .03, .6),
    relicDollUse=used(doll, .52, 1.2, struck=True), relicDollEnd=ended(lambda r, d: cry(r, 420, .7)),
    skillRescue=used(lambda r, d: spirits(r, d, (0, 4, 7, 12), .2), .2, 1.3),
    divineFireUse=artifact(fire), divineFireEnd=artifact_strikes(fire),
    divineWaterUse=artifact(water), divineWaterEnd=artifact_strikes(water),
    divineWindUse=artifact(air), divineWindEnd=artifact_strikes(air),
    divineThunderUse=artifact(thunder, struck=True), divineThunderEnd=artifact_strikes(thunder),
)

# ---------------------------------------------------------------- loops
LOOPS = dict(
    heartBeat=match('loop')(lambda r: heart(r, 72, 2)),
    approach_danger=match('loop')(danger),
    whoopGirls=match('loop')(gasp),
    whoopBoys=match('loop')(lambda r: gasp(r, 150, 1., 2, 1.2)),
    portalKeep=match('loop')(lambda r: gate_hum(r, (-12, -5, 0, 2), 520)),
    transferGateOpen=match('loop')(lambda r: gate_hum(r, (-9, -5, 3, 10), 780)),
    skillSpeedUp=match('loop')(lambda r: wind(r, 3., 700, .5, 3)),
)

SOUNDS = {**STEPS, **OBJECTS, **CRYSTALS, **STORY, **SKILLS, **PROPS, **LOOPS}
