"""Buttons, rewards and the card table."""
import numpy as np

from kit.bodies import glass
from kit.room import room
from kit.signal import fit, mix, times
from catalogue.sound import LOBBY, Sound
from recipes.crystal import charge
from recipes.laughs import LORD, in_small, laughed
from recipes.interface import bells, coins, tick
from recipes.magic import release
from recipes.matter import cards, dust, fire, spirits, water
from recipes.wood import creak, door_opens, latch

D4, A4, C5, D5, F5, FS5, A5, D6 = 62, 69, 72, 74, 77, 78, 81, 86


def button(make):
    return Sound(LOBBY, 'tick', make)


def reward(make, longest=2.4):
    return Sound(LOBBY, 'reward', make, longest=longest)


def potion(r):
    pour = water(r, .7) * np.exp(-times(.7) / .3)
    return room(mix((pour, .05, -2), (glass(r, 1250, .4, .7), 0, -4), (tick(r), 0, -4)), .5, -15, r=r)


def crystal(r):
    return room(mix((glass(r, 587, 1.1, .8, .003), 0, 0), (glass(r, 880, 1., .75, .01), .09, -3), (dust(r, .8), .05, -12),
                    (tick(r, 'stick'), 0, -9)), 1.2, -13, r=r)


def brew_potion(r):
    bubbles = water(r, 1.9) * np.interp(times(1.9), (0, 1.6, 1.9), (.3, 1, .2))
    return fit(room(mix((bubbles, 0, 0), (fire(r, 1.8), 0, -12), (glass(r, 740, .5), 1.55, -3)), .5, -15, r=r), 2.)


def open_chest(r):
    return fit(mix((latch(r), 0, -3), (creak(r, 1., body=1.1), .15, 0), (release(r, dust, .5, .8), 1., -2)), 2.2)


SOUNDS = dict(
    clickGeneral=button(tick),
    clickBack=button(lambda r: mix((tick(r, 'slap', -4), 0, 0), (tick(r, 'wood', 0), .055, -9))),
    clickPushUp=button(lambda r: tick(r, 'bone', 2)),
    clickPushDown=button(lambda r: tick(r, 'bone', -3)),

    promptStart=reward(lambda r: mix((bells(r, (D4, A4, D5, F5), .11, 2.2, under='slap'), 0, 0),
                                     (fit(release(r, spirits, .25, 1.5), 2.2), 0, -9))),
    promptEnter=reward(lambda r: bells(r, (A4, D5), .1, 1.3)),
    promptReward=reward(lambda r: bells(r, (D5, F5, A5), .08, 1.2)),
    promptExp=reward(lambda r: bells(r, (A4, C5, D5, F5), .06, 1.1)),
    promptActivity=reward(lambda r: bells(r, (F5, D5), .09, 1.)),

    rewardMoney=reward(lambda r: coins(r, 6, 1.1)),
    rewardChip=reward(lambda r: mix((coins(r, 2, .6), 0, 0), (tick(r, 'bone'), .05, -3))),
    rewardCrystal=reward(crystal),
    rewardPiece=reward(lambda r: mix((cards(r, .25, 2), 0, 0), (bells(r, (A5,), .1, .9), .12, -5))),
    rewardTrial=reward(lambda r: mix((cards(r, .3, 2), 0, 0), (bells(r, (D5, A5), .09, 1.), .15, -4))),
    rewardProp=reward(lambda r: mix((tick(r, 'wood', -7), 0, 0), (bells(r, (A4, 76), .07, 1.), .03, -4))),
    rewardPotion=reward(potion),
    rewardPass=reward(lambda r: bells(r, (D4, A4, D5, FS5), .08, 1.6)),
    rewardRole=reward(lambda r: mix((bells(r, (D4, A4, D5, F5, A5, D6), .09, 2.4), 0, 0), (fit(release(r, spirits, .5, 1.5), 2.4), 0, -7))),
    treasureChest=reward(lambda r: mix((door_opens(r, .7, 1.1), 0, 0), (bells(r, (D5, F5, A5, D6), .07, 1.6), .62, -1), (coins(r, 5, .8), .7, -6))),

    pokerDeal=reward(lambda r: cards(r, .9, 5)),
    pokerShow=reward(lambda r: cards(r, .45, 3)),
    pokerPrize=reward(lambda r: mix((cards(r, .2, 1), 0, 0), (bells(r, (D5, F5, A5), .07, 1.3), .1, 0))),
    pokerBonus=reward(lambda r: mix((cards(r, .2, 1), 0, 0), (coins(r, 7, 1.2), .12, -1), (bells(r, (D5, FS5, A5, D6), .07, 1.5), .1, 0))),
    pokerDevil=reward(lambda r: mix((cards(r, .2, 1), 0, -3), (laughed(r, 125, 1.1, in_small(LORD)), .15, 0))),

    # As long as the animation of the brewing.
    playSynthetic=reward(brew_potion, 2.0),
    playChest=reward(open_chest, 2.2),
    playGemstone=reward(lambda r: fit(charge(r, 1.1, 247), 1.5), 1.5),
)
