"""An elixir jar: what is in it has not settled yet."""
import math

from kit.shapes import ball, chance, lathe, paint, tube
from kit.stage import lamp
from kit.still import LOOK, light_still

SIZE = (480, 560)
CLEAR = True
SAMPLES = 48
DEPTH = (4, 11)
PAINT = LOOK


def build():
    clay, gold, brew = paint('#35435f', .5, stains=.25, shine=.5), paint('#c99140', .35, metal=.6, stains=.1), paint('#3fd8b8', .3, glow=.9, stains=.3, stain_size=2)
    lathe((0, 0, 0), [(.62, 0), (.70, .06), (1.02, .45), (1.14, .95), (1.02, 1.45), (.72, 1.78), (.66, 1.96), (.80, 2.10), (.84, 2.16), (.72, 2.18), (.60, 2.06)], clay, sides=40)
    lathe((0, 0, 2.0), [(.64, 0), (.6, .04)], brew, sides=30)
    lathe((0, 0, 1.72), [(.76, 0), (.78, .07), (.72, .13)], gold, sides=40)
    lathe((0, 0, .0), [(.72, 0), (.74, .1), (.80, .16)], gold, sides=40)
    for side in (-1, 1):
        tube([(side * .78, 0, 1.72), (side * 1.32, 0, 1.75), (side * 1.36, 0, 1.2), (side * 1.08, 0, 1.05)], .085, gold)
    for i in range(9):
        angle, reach = i * 2.4, .12 + .05 * i
        ball((reach * math.cos(angle), reach * math.sin(angle), 2.06 + chance.random() * .1), chance.uniform(.09, .19), brew, sides=14)
    ball((-.28, -1.05, .98), .24, paint('#f4e8c8', .6, stains=.1), stretch=(1.35, .34, .8), turn=(0, 0, -15), sides=20)
    ball((-.30, -1.13, .98), .12, paint('#5a3f9c', .3, glow=.3, stains=0), stretch=(1, .4, 1), sides=14)
    lamp('POINT', (0, -.2, 2.7), 26, '#58e6c4', .2)
    light_still(1.16, 3.45)
