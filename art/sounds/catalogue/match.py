"""All sounds of a match except the characters' voices."""
import numpy as np

from kit.bodies import glass, scatter, shards, thud
from kit.room import room
from kit.signal import band, mix, noise, norm, samples
from kit.things import BOX, struck
from catalogue.sound import MATCH, Sound
from recipes import belongings, places, spells, stings
from recipes.creatures import gasp, roar
from recipes.crystal import mount, shatter
from recipes.fright import danger, heart
from recipes.interface import bells, tick
from recipes.loops import flapping_coat, gate_hum
from recipes.magic import release, whoosh
from recipes.matter import dust, spirits
from recipes.steps import contact, placed, puppet_steps, sneaking, step
from recipes.wood import creak, door_closes, door_opens


def match(kind, top=None, longest=None):
    return lambda make: Sound(MATCH, kind, make, top, longest)


def cloth(r, seconds):
    return norm(band(noise(seconds, r, -2) * np.hanning(samples(seconds)), 400, 3500))


def climbs_in(r):
    """A hider gets into a wardrobe: clothes against wood, a foot on the boards, a back against the wall."""
    return room(mix((cloth(r, .5), 0, -7), (step(r, 'wood'), .2, 0), (struck(r, 160, BOX, .2, .004), .46, -2),
                    (struck(r, 235, BOX, .1, .002), .52, -9)), .3, -14, r=r)


def climbs_out(r):
    """A hider gets out of a wardrobe: its door, a knock, and feet on the floor."""
    return room(mix((creak(r, .34), 0, -5), (struck(r, 185, BOX, .22, .0015), .3, 0), (cloth(r, .4), .12, -10), (step(r, 'wood'), .47, -2)),
                .4, -15, r=r)


def picked_up(r):
    """Something small is picked up."""
    return mix((struck(r, 230, BOX, .1, .004), 0, 0), (struck(r, 1250, BOX, .05, .0004), .02, -4),
               (struck(r, 1900, BOX, .04, .0004), .055, -7), (cloth(r, .25), .05, -12))


# ---------------------------------------------------------------- steps
# The number tells the distance: 1-8 near, 9-16 behind a wall, from 17 on far away.
# Each near step sounds different.
WEIGHTS = (1., 1.1, 1.05, 1., .88, 1.1, .88, 1.2)


def boss_step(number):
    place = 'near' if number < 9 else 'wall' if number < 17 else 'far'
    ground = 'wood' if number % 4 == 3 else 'stone'
    kind = 'boss step' if place == 'near' else f'boss step {place}'
    return match(kind)(lambda r: placed(r, step(r, ground, heavy=True, pitch=WEIGHTS[number % 8], hard_soled=True), place))


def hider_step(number):
    place = 'near' if number < 9 else 'wall'
    ground = ('stone', 'wood', 'carpet')[number % 3]
    return match('step' if place == 'near' else 'step wall')(lambda r: placed(r, step(r, ground), place))


# The sound table has one row for all of them, and the game plays one at random.
SNEAKING = (('carpet',), ('wood', .1), ('stone',), ('carpet',), ('wood',))


def sneak_step(ground, board=0.):
    return match('sneak step')(lambda r: placed(r, sneaking(r, ground, board), 'near'))


STEPS = {
    **{f'hunterFootstep{n}': boss_step(n) for n in range(1, 25)},
    **{f'hiderFootstep{n}': hider_step(n) for n in range(1, 18)},
    **{f'roleSneakstepSound{n or ""}': sneak_step(*how) for n, how in zip((0, 2, 3, 4, 5), SNEAKING)},
    # A puppet plays the next one every four seconds.
    'puppetSteps1': match('puppet step', longest=3.6)(lambda r: puppet_steps(r, 'stone')),
    'puppetSteps2': match('puppet step', longest=3.6)(lambda r: puppet_steps(r, 'wood')),
}

# ---------------------------------------------------------------- things
OBJECTS = dict(
    openCupboardSound=match('object', longest=1.1)(lambda r: room(door_opens(r, .8, 1.25), .4, -15, r=r)),
    # The game closes it 1.2 s after it was opened.
    closeCupboardSound=match('object', longest=1.1)(lambda r: room(door_closes(r, .7, 1.3), .4, -15, r=r)),
    roleHideEnter=match('object')(climbs_in),
    roleHideOut=match('object')(climbs_out),
    pickUp1=match('object')(picked_up),
    buttonImpact=match('object')(lambda r: mix((contact(r, 'stone'), 0, 0), (glass(r, 900, .25, .7), 0, -5))),
    skillButtonHider=match('object')(lambda r: mix((tick(r, 'slap', -3), 0, 0), (whoosh(r, .3, 300, 1800, .3), 0, -8))),
)


# ---------------------------------------------------------------- crystals and gates
def crystal_hit(r):
    return room(mix((contact(r, 'stone'), 0, -4), (glass(r, 587, 1., .8), 0, 0), (glass(r, 880, 1., .8), .05, -3)), 1.2, -12, r=r)


def crystal_miss(r):
    """A missed crystal: two dissonant tones and a falling splinter."""
    return room(mix((contact(r, 'stone'), 0, 0), (glass(r, 311, .5, .9), 0, 0), (glass(r, 330, .5, .9), 0, 0),
                    (norm(shards(r, .5, 14, 2000, 6000, .1)), .02, -8)), .8, -13, r=r)


def crystal_full(r, seconds):
    return mix((norm(glass(r, 294, seconds, .85, .02)), 0, 0), (dust(r, seconds), 0, -6))


def gate(r, seconds):
    return mix((spirits(r, seconds, (-12, -5, 0, 2), .3), 0, 0), (norm(thud(r, 45, seconds)), 0, -4))


CRYSTALS = dict(
    gemInstallSound=match('grail')(mount),
    grailCirclePerfect=match('crystal')(crystal_hit),
    grailCircleMiss=match('crystal')(crystal_miss),
    grailBurst=match('grail')(lambda r: release(r, crystal_full, .05, 1.2)),
    grailFall=match('grail')(shatter),
    portalOpen=match('grail')(lambda r: release(r, gate, 1.1, 2.)),
    transferPotal_open=match('grail')(lambda r: mix((door_opens(r, 2.2, .5), 0, 0), (release(r, spirits, 1.6, 1.4), .3, -3))),
)


# ---------------------------------------------------------------- the story of a match
def awakening(r):
    stones = scatter(r, .9, 25, lambda r: contact(r, 'stone'))
    return mix((roar(r, 1.3, 88, 1.2), .25, 0), (stones, 0, -8))


def countdown(r):
    return mix((tick(r, 'wood', -5, .12), 0, 0), (bells(r, (50,), .1, .5, .4, 'stick', -26), 0, -5))


STORY = dict(
    hiderAppeared=match('boss')(stings.page_turns),
    noWayOut=match('boss')(stings.no_way_out),
    countDown=match('reward', longest=.9)(countdown),
    hunterAppeared=match('boss')(stings.hunter_appears),
    nowJsutGo=match('boss')(stings.now_just_go),
    zombieComing=match('boss')(awakening),
    skillSummon=match('boss')(stings.from_below),
    skillAssimilate=match('boss')(stings.circle_drawn),
    leaveTheCastle=match('boss')(stings.outside),
    styleVornhale=match('boss')(stings.lord_takes_his_leave),
    shrikerWinCG=match('reward')(stings.doors_shut),
)

# ---------------------------------------------------------------- skills of the hunters
def spell(make, at):
    """Louder than the cries of its victims, because one should hear which skill it was."""
    return match('gift', at if at > .1 else None)(lambda r: room(make(r, at), .8, -14, r=r))


SKILLS = dict(
    skillR2001=spell(spells.two_cuts, .3),
    skillR2002=spell(spells.all_hearts, 0),
    skillR2003=spell(spells.thrown_stick, .633),
    skillR2004=spell(spells.set_trap, 1.25),
    skillR2006=spell(spells.call_rain, 1.05),
    skillR2008=spell(spells.gathered_gaze, .96),
)


# ---------------------------------------------------------------- props and skills of the hiders
def used(make, at):
    """For items that take effect when the user has raised the hand, which is at second `at`."""
    return match('magic', at)(lambda r: room(make(r, at), .9, -14, r=r))


def at_once(make, kind='magic'):
    return match(kind, 0)(lambda r: room(make(r), .9, -14, r=r))


PROPS = dict(
    elixirAlchemyUse=at_once(belongings.bottle_breaks), elixirAlchemyEnd=at_once(belongings.smoke_spreads),
    elixirLifeUse=at_once(belongings.cork_and_gulps), elixirLifeEnd=at_once(belongings.bottle_rolls_away),
    elixirDispelUse=used(belongings.washed_clean, .55),
    elixirSneakUse=used(belongings.finger_on_lips, .2), elixirSneakEnd=at_once(belongings.found_out),
    relicClockUse=used(belongings.watch_wound_up, .52), relicClockEnd=at_once(belongings.watch_runs_down),
    relicMaskUse=used(belongings.mask_put_on, .52), relicMaskEnd=at_once(belongings.mask_falls),
    relicTalismanUse=used(belongings.amulet_answers, .52), relicTalismanEnd=at_once(belongings.beads_scatter),
    relicPupilUse=used(belongings.stone_eye_opens, .52), relicPupilEnd=at_once(belongings.stone_eye_shuts),
    relicMirrorUse=used(belongings.twin_steps_out, .52), relicMirrorEnd=at_once(belongings.mirror_shatters),
    relicScepterUse=at_once(belongings.dagger_leaps),
    relicDollUse=used(belongings.doll_giggles, .52), relicDollEnd=at_once(belongings.doll_bursts),
    skillRescue=used(belongings.helped_up, .2),
    divineFireUse=used(belongings.lantern_lifted, .8), divineFireEnd=at_once(belongings.fire_storm, 'strike'),
    divineWaterUse=used(belongings.horn_lifted, .8), divineWaterEnd=at_once(belongings.flood, 'strike'),
    divineWindUse=used(belongings.hourglass_lifted, .8), divineWindEnd=at_once(belongings.gale, 'strike'),
    divineThunderUse=used(belongings.chain_lifted, .8), divineThunderEnd=at_once(belongings.lightning_binds, 'strike'),
)

# ---------------------------------------------------------------- loops
LOOPS = dict(
    heartBeat=match('heart')(lambda r: heart(r, 72, 2)),
    approach_danger=match('danger')(danger),
    whoopGirls=match('gasp')(gasp),
    whoopBoys=match('gasp')(lambda r: gasp(r, 150, 1., 2, 1.2)),
    portalKeep=match('hum')(lambda r: gate_hum(r, (-12, -5, 0, 2), 520)),
    transferGateOpen=match('hum')(lambda r: gate_hum(r, (-9, -5, 3, 10), 780)),
    skillSpeedUp=match('loop')(flapping_coat),
)

# ---------------------------------------------------------------- places
PLACES = {
    f'place{name}': match('place')(make)
    for name, make in dict(Green=places.green, Elder=places.elder, Gate=places.gate, Graves=places.graves, Camp=places.camp, Pond=places.pond,
                           Hill=places.hill, Circle=places.circle).items()
}

SOUNDS = {**STEPS, **OBJECTS, **CRYSTALS, **STORY, **SKILLS, **PROPS, **LOOPS, **PLACES}
