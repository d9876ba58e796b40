"""The voices: eleven bosses with their minions, fifteen hiders."""
from catalogue.sound import MATCH, Sound
from recipes.characters import (Boss, giggle, iron, mirrors, stilts, strike, sunken_bell, taunt, thorns, threads, whispers)
from recipes.creatures import GROAN, HELD, YELP, cry
from recipes.matter import cards, fire, spirits, water

BOSSES = {
    # The lord of the castle under his crown of candles.
    2001: Boss(105, 1.3),
    # Eyeless, all ears, behind a veil.
    2002: Boss(196, .98, dict(count=5, pace=.27, vowels=('u', 'er', 'i'), rough=.15, breath=1.1), whispers, -4, (350, 1300, .9)),
    # The madman on stilts: a hyena.
    2003: Boss(150, 1.08, dict(count=12, pace=.16, vowels=('i', 'ae', 'a'), arc=(.8, 1.4, 1.7, 1.1), sink=-.02, widen=-.035, rhythm=(1, 1, 1, 2.4, 1, 1, 1, 1)), stilts, -5, (500, 3400, .35)),
    # The gambler, dry, between his teeth.
    2004: Boss(128, 1.14, dict(count=5, pace=.23, vowels=('er', 'er', 'u'), rough=.5, breath=.6, arc=(1, 1.05, .9, .8), widen=0, rhythm=(2.1, .85, .85, 2.3, 1)), cards, -6, (900, 4200, .5), .35),
    # The doll maker, sweet as a child.
    2005: Boss(262, .8, dict(count=6, pace=.21, vowels=('i', 'e', 'er'), rough=.08, breath=.25, arc=(.9, 1.25, 1.3, 1), widen=.02, rhythm=(1, 1, 1.8)), threads, -8, (700, 3000, .4)),
    # The lady with the red umbrella: three long sighs in the rain.
    2006: Boss(215, .92, dict(count=3, pace=.62, vowels=('u', 'a', 'u'), rough=.1, breath=.5, arc=(.8, 1.2, 1, .6), widen=.04), water, -7, (250, 1700, 1.), .587),
    # The night watchman without eyes.
    2007: Boss(76, 1.58, dict(count=4, pace=.4, vowels=('o', 'u', 'u'), rough=.6, breath=.6, arc=(1.1, 1, .9, .7), widen=.04), iron, -9, (160, 1500, .8)),
    # The one-eyed prophet, never alone.
    2008: Boss(92, 1.36, dict(count=5, pace=.33, vowels=('o', 'a', 'o'), rough=.2, breath=.2, arc=(1, 1, 1.05, 1), widen=.03), spirits, -3, (220, 2000, .6)),
    # The bride in thorns, who sobs as she laughs.
    2009: Boss(235, .9, dict(count=7, pace=.22, vowels=('ae', 'er', 'u'), rough=.6, breath=.9, arc=(1.5, 1.2, .9, .7), sink=.05, widen=.02, rhythm=(.8, .8, 1.9)), thorns, -6, (600, 5000, .45)),
    # The priest of the sunken bell.
    2010: Boss(64, 1.7, dict(count=4, pace=.42, vowels=('o', 'o', 'u'), rough=.35, breath=.2, arc=(1, 1.1, 1, .75), widen=.03), sunken_bell, -4, (120, 1100, .9)),
    # The dancer among broken mirrors.
    2011: Boss(310, .84, dict(count=8, pace=.155, vowels=('i', 'e', 'ae'), rough=.12, breath=.3, arc=(1, 1.5, 1.3, .9), sink=.04, widen=.04, rhythm=(1, .7)), mirrors, -7, (1200, 5200, .5)),
}
MINION_OF_THE_LORD = Boss(105, 1.3, matter=fire, matter_level=-8)

# Pitch, size of the throat, seconds, vowels, manner.
GIRLS = ((330, .86, .42, ('a', 'ae'), HELD), (370, .82, .36, ('e', 'ae'), YELP), (300, .9, .46, ('ae', 'a'), GROAN),
         (345, .8, .4, ('i', 'e'), HELD), (395, .84, .34, ('a', 'e'), YELP), (315, .94, .5, ('a', 'o'), HELD),
         (290, .97, .36, ('er', 'a'), GROAN), (400, .76, .44, ('ae', 'i'), YELP), (350, .88, .48, ('e', 'o'), GROAN))
BOYS = ((190, 1., .36, ('o', 'a'), YELP), (165, 1.05, .42, ('a', 'er'), HELD), (145, 1.13, .34, ('a', 'o'), GROAN),
        (178, .96, .45, ('er', 'ae'), HELD), (200, .92, .38, ('ae', 'e'), YELP), (156, 1.02, .5, ('ae', 'o'), GROAN))


def voice_of(boss, make, kind, **wants):
    return Sound(MATCH, kind, lambda r: make(r, boss), **wants)


def cry_of(*manner):
    return Sound(MATCH, 'cry', lambda r: cry(r, *manner), longest=.7)


SOUNDS = {
    **{f'voiceLaughR{n}': voice_of(boss, taunt, 'boss', longest=2.9) for n, boss in BOSSES.items()},
    **{f'attackR{n}': voice_of(boss, strike, 'strike', top=boss.strikes_at) for n, boss in BOSSES.items()},
    **{f'voiceMinionR{n + 1000}': voice_of(boss if n > 2001 else MINION_OF_THE_LORD, giggle, 'cry', longest=2.4) for n, boss in BOSSES.items()},
    **{f'hitGirl{i + 1}': cry_of(*girl) for i, girl in enumerate(GIRLS)},
    **{f'hitBoy{i + 1}': cry_of(*boy) for i, boy in enumerate(BOYS)},
}
