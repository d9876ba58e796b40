"""The voices of eleven hunters, their minions, and fifteen hiders."""
from dataclasses import replace

from catalogue.sound import MATCH, Sound
from kit.room import room
from recipes import laughs, spells, strikes
from recipes.characters import Hunter, giggle, hit, strike, taunt
from recipes.creatures import GROAN, HELD, SHRIEK, SOB, YELP, cry

HUNTERS = {
    # The lord of the castle under his crown of candles.
    2001: Hunter(98, 1.27, laughs.LORD, laughs.a_glass, -4, strikes.candle_lord, spells.cut_and_burnt),
    # The listener, who has no eyes.
    2002: Hunter(196, .98, laughs.QUEEN, laughs.held_string, -5, strikes.veiled_queen, spells.muffled),
    # The stilt walker.
    2003: Hunter(158, 1.02, laughs.JESTER, laughs.wheeze_and_bells, -4, strikes.stilt_jester, spells.clubbed),
    # The gambler.
    2004: Hunter(118, 1.14, laughs.GAMBLER, laughs.turned_cards, -7, strikes.card_master, spells.sprung_trap, .35),
    # The doll maker, with a childlike voice.
    2005: Hunter(277, .8, laughs.DOLL_MAKER, laughs.clockwork, -8, strikes.puppet_maker, spells.tied),
    # The lady with the red umbrella.
    2006: Hunter(208, .92, laughs.RED_LADY, laughs.rain, -5, strikes.umbrella_lady, spells.drenched, .587),
    # The night watchman.
    2007: Hunter(82, 1.5, laughs.WATCHMAN, laughs.keys_at_each_step, -10, strikes.night_watchman, spells.ironed),
    # The one-eyed seer, with other voices.
    2008: Hunter(110, 1.3, laughs.PROPHET, laughs.rattle_and_gong, 0, strikes.eye_priest, spells.doomed),
    # The bride of thorns, who sobs while she laughs.
    2009: Hunter(235, .9, laughs.BRIDE, laughs.breaking_twigs, -10, strikes.thorn_bride, spells.scratched),
    # The priest of the sunken bell.
    2010: Hunter(73, 1.6, laughs.DROWNED, laughs.bell_below, -5, strikes.bell_priest, spells.under_water),
    # The dancer among broken mirrors.
    2011: Hunter(294, .84, laughs.DANCER, laughs.mirror_breaks, -7, strikes.mirror_dancer, spells.splintered),
}

# Hunters that can appear in matches laugh after each hit, so they have several variants.
OFTEN_HEARD = (2001, 2002, 2003, 2004, 2005, 2006, 2008)
OTHER_LAUGHS = {'Short': laughs.cut_short, 'Twice': laughs.begun_twice}

# For each hider: pitch, size of the throat, seconds, vowels, manner.
GIRLS = ((330, .86, .42, ('a', 'ae'), HELD), (370, .82, .3, ('e', 'ae'), YELP), (290, .9, .46, ('ae', 'a'), GROAN),
         (350, .8, .5, ('i', 'e'), SOB), (460, .8, .4, ('i', 'a'), SHRIEK), (262, .94, .5, ('a', 'o'), SOB),
         (300, .97, .4, ('er', 'a'), SHRIEK), (410, .76, .5, ('ae', 'i'), HELD), (340, .88, .48, ('e', 'o'), GROAN))
BOYS = ((200, 1., .34, ('o', 'a'), SHRIEK), (165, 1.05, .46, ('a', 'er'), HELD), (135, 1.13, .3, ('o', 'a'), YELP),
        (185, .96, .5, ('ae', 'er'), SOB), (220, .92, .3, ('ae', 'e'), YELP), (148, 1.04, .52, ('ae', 'o'), GROAN))


def sound_of(hunter, make, kind, **wants):
    return Sound(MATCH, kind, lambda r: make(r, hunter), **wants)


def cry_of(*manner):
    return Sound(MATCH, 'cry', lambda r: cry(r, *manner), longest=.7)


SOUNDS = {
    **{f'voiceLaughR{n}': sound_of(hunter, taunt, 'boss', longest=2.9) for n, hunter in HUNTERS.items()},
    **{f'voiceLaughR{n}{name}': sound_of(replace(HUNTERS[n], sentence=change(HUNTERS[n].sentence)), taunt, 'boss', longest=2.9)
       for n in OFTEN_HEARD for name, change in OTHER_LAUGHS.items()},
    **{f'attackR{n}': sound_of(hunter, strike, 'attack', top=hunter.strikes_at) for n, hunter in HUNTERS.items()},
    **{f'skillHitR{n}': sound_of(hunter, hit, 'strike', top=0) for n, hunter in HUNTERS.items()},
    'attackPuppet': Sound(MATCH, 'attack', lambda r: room(strikes.puppet(r, .6), .5, -16, r=r), top=.6),
    'hitPuppet': Sound(MATCH, 'strike', lambda r: room(strikes.puppet_hits(r), .5, -16, r=r), top=0),
    **{f'voiceMinionR{n + 1000}': sound_of(hunter, giggle, 'cry', longest=2.4) for n, hunter in HUNTERS.items()},
    **{f'hitGirl{i + 1}': cry_of(*girl) for i, girl in enumerate(GIRLS)},
    **{f'hitBoy{i + 1}': cry_of(*boy) for i, boy in enumerate(BOYS)},
}
