"""Four small backs in a hall much too large. The only light comes through the door behind them, and it is closing."""
from kit.building import at, inside
from kit.clips import acting
from kit.limbs import arm
from kit.stage import lamp

SIZE = (1920, 960)
FINE = 1.25
DEPTH = (3, 45)
POSTER = dict(
    film=1.3, fog=.7, mist=.35, horizon=.55, fog_colours=('#0a0c24', '#2c4a80'), fog_on_figures=.05, hatch=0, crease=.2, ink=.6, vignette=.6,
    pools=[dict(at=(.5, .42), reach=(.75, .4), colour='#080a1c', strength=.5), dict(at=(.5, .0), reach=(1.4, .3), colour='#060818', strength=.6)],
    rims=[dict(direction=(0, -.3, 1), colour='#cfe2ff', strength=.8)],
    glows=[dict(at=(.5, 1.05), reach=.7, colour='#8fb4ff', strength=.35, spare=.9)],
    wisps=[dict(count=22, left=.3, right=.7, top=.45, bottom=.95, colour='#cfe2ff', size=2.2)],
)


def build():
    inside((0, 1.5, 1.6), (0, 2.5, 26), lens=24, baked=.22, flames=0)
    child('r_1002_1', 3.02, 8.7, 10, dict(L=hand(1)), (0, 0, -12))
    child('r_1001_1', 2.55, 8.4, 4, dict(R=hand(-1)), (-8, 0, -16))
    child('r_1003_1', 2.08, 8.6, -4, dict(L=hand(1)), (-12, 0, -6))
    child('r_1006_1', 1.62, 8.3, -8, dict(R=hand(-1)), (-4, 0, -18))
    lamp('AREA', at(1.4, 2.2, .2), 1300, '#a9c8ff', .5, aim=at(2.4, .6, 9))
    lamp('AREA', at(-5, 4, 9), 60, '#5a7fd0', 2, aim=at(0, .8, 6))


def hand(side):
    """Down and outward, to a neighbour's."""
    return (side * .42, -.1, -.9), (side * .5, -.15, -.85)


def child(model, x, z, facing, arms, look):
    figure = acting(model, 'stand', .3)
    for side, ways in arms.items():
        arm(figure, side, *ways)
    figure.turn('Head', *look)
    figure.put(at(x, 0, z), facing)
