"""The castle as a player first sees it: a light on the stairs, a long way to the door, and company."""
from kit.building import at, inside
from kit.cast import Figure
from kit.painter import INDOORS
from kit.stage import lamp

SIZE = (976, 491)
FINE = 2
DEPTH = (3, 60)
PAINT = {**INDOORS, 'film': 1.15, 'vignette': .5}


def build():
    inside((4.4, 2.2, 2.6), (-2.2, 2.9, 26), lens=19, baked=.85)
    girl = Figure('r_1001_1').pose({'R UpperArm': (-50, 20, 0), 'L UpperArm': (40, -14, 0), 'R Thigh': (34, 0, 0), 'L Thigh': (-40, 0, 0), 'L Calf': (30, 0, 0), 'R Calf': (50, 0, 0), 'Head': (0, 0, -30)})
    girl.put(at(1.9, 0, 8.6), 176, 1.15)
    hunter = Figure('r_2001_1').pose({'L UpperArm': (-20, -30, 0), 'R UpperArm': (-30, 34, 0), 'Head': (10, 0, 8)})
    hunter.put(at(-3.6, 0, 14), 156, 1.2)
    lamp('POINT', at(2.8, 2.2, 6.4), 60, '#ffc890', .4)
    lamp('POINT', at(-3.2, 2.6, 12.8), 70, '#ff5a3c', .4)
