"""The master of the house is back on his stairs, and everyone has stayed."""
from kit.building import at, inside
from kit.cast import Figure
from kit.company import POSES
from kit.painter import INDOORS
from kit.stage import lamp

SIZE = (1920, 960)
DEPTH = (3, 50)
PAINT = {**INDOORS, 'film': 1.15}


def build():
    inside((0, 1.5, 22.5), (0, 4.6, 33), lens=24, baked=.7)
    Figure('r_2001_1').pose(POSES['strings']).put(at(0, 3.7, 33.4), 180, 1.5)
    lamp('POINT', at(0, 7.4, 32.4), 190, '#ffae56', .3)
    lamp('AREA', at(0, 5, 29), 240, '#ff4a2e', 3, aim=at(0, 4.6, 34))
