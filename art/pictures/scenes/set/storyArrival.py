"""The door falls shut behind them. The hall is much too large."""
from kit.building import at, inside
from kit.cast import Figure
from kit.company import hiders
from kit.painter import INDOORS
from kit.stage import lamp

SIZE = (1920, 960)
DEPTH = (4, 60)
PAINT = {**INDOORS, 'film': 1.15, 'rays': [dict(at=(.62, -.1), reach=1.1, colour='#9db4ff', strength=.2)]}


def build():
    inside((4.6, 4.2, 13.6), (-.4, 1.2, 1), lens=27, baked=.85)
    for place, facing, (model, pose) in zip(((-.9, 3.2), (.1, 2.6), (1.1, 3.4), (.3, 4.2)), (8, -6, -20, 4), hiders(('lookUp', 'scared', 'lookUp', 'scared'))):
        Figure(model).pose(pose).put(at(place[0], 0, place[1]), facing)
    lamp('POINT', at(.2, 1.6, 5.4), 55, '#ffc070', .2)
