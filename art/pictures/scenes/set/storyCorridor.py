"""One holds her breath behind the cupboard; the candle crown comes closer."""
from kit.building import at, inside
from kit.cast import Figure
from kit.company import POSES
from kit.painter import INDOORS
from kit.stage import lamp

SIZE = (1920, 960)
DEPTH = (2, 40)
PAINT = {**INDOORS, 'film': 1.2}


def build():
    inside((17, 7.5, 7.6), (30, 7.0, 4.4), lens=24, baked=.75)
    Figure('r_1001_1').pose(POSES['scared']).put(at(20.0, 5.95, 7.9), -74)
    Figure('r_2001_1').pose(POSES['reach']).put(at(26.2, 5.95, 5.2), -64)
    lamp('POINT', at(25.6, 9.1, 5.4), 55, '#ffae56', .2)
    lamp('POINT', at(27.6, 7.4, 4.2), 45, '#ff4a2e', .3)
    lamp('AREA', at(17.4, 8.2, 6.4), 22, '#b9c8ff', 1, aim=at(20, 6.8, 7.9))
