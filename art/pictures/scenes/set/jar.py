"""A jar with an elixir: cracked clay, a cord around its neck, and a boiling liquid."""
import math

from kit.shapes import ball, chance, lathe, paint, tube
from kit.stage import lamp
from kit.still import LOOK, light_still

SIZE = (480, 560)
CLEAR = True
SAMPLES = 28
DEPTH = (4, 11)
PAINT = LOOK
PROFILE = [(.58, 0), (.66, .05), (.98, .45), (1.14, .95), (1.04, 1.42), (.74, 1.74), (.62, 1.92), (.74, 2.08), (.82, 2.15), (.72, 2.18), (.60, 2.04)]


def build():
    clay, glaze = paint('#8a5a44', .9, stains=.4, stain_size=3.5, shine=.06), paint('#274a5c', .45, stains=.4, stain_size=5, shine=.35)
    cord, brew = paint('#b8945c', .9, stains=.35, stain_size=14, shine=.05), paint('#3fd8b8', .3, glow=.8, stains=.3, stain_size=3)
    lathe((0, 0, 0), PROFILE, clay, sides=44, rough=.012)
    lathe((0, 0, 0), [(r + .012, z) for r, z in PROFILE[3:8]], glaze, sides=44, rough=.01)
    for i in range(11):  # glaze that has run down
        angle = i * .571 + chance.uniform(-.1, .1)
        length = chance.uniform(.12, .42)
        tube([(math.cos(angle) * r, math.sin(angle) * r, z) for r, z in ((1.13, 1.0), (1.12, .95 - length * .4), (1.06 - length * .1, .95 - length))], [.07, .06, .045], glaze)
    for i in range(3):
        ring = [(.69 * math.cos(a / 20 * 6.2832), .69 * math.sin(a / 20 * 6.2832), 1.76 + i * .065 + .012 * math.sin(a)) for a in range(22)]
        tube(ring, .042, cord)
    tube([(.1, -.72, 1.8), (.16, -.86, 1.6), (.12, -1.04, 1.36)], .035, cord)
    tube([(.02, -.72, 1.8), (-.06, -.88, 1.62), (-.02, -1.0, 1.44)], .035, cord)
    lathe((.1, -1.13, 1.2), [(.17, -.03), (.17, .02), (.12, .04), (.001, .04)], paint('#96231f', .45, stains=.25, shine=.5), sides=14, turn=(80, 0, 0), rough=.015)
    crack()
    lathe((0, 0, 2.0), [(.64, 0), (.6, .04)], brew, sides=30)
    for i in range(15):
        angle, reach = i * 2.4, .05 + .036 * i
        ball((reach * math.cos(angle), reach * math.sin(angle), 2.08 + chance.random() * .12), chance.uniform(.06, .17), brew, sides=14)
    for angle, length in ((-1.9, .62), (-1.0, .36), (-2.7, .3)):  # liquid that boils over
        x, y = math.cos(angle), math.sin(angle)
        tube([(x * .6, y * .6, 2.16), (x * .84, y * .84, 2.15), (x * .8, y * .8, 2.0), (x * .74, y * .74, 2.0 - length * .5), (x * .92, y * .92, 2.0 - length)], [.05, .07, .06, .05, .07], brew)
    lamp('POINT', (0, -.2, 2.7), 26, '#58e6c4', .2)
    light_still(1.16, 3.3)


def crack():
    dark = paint('#1c0f10', stains=0)
    tube([(-.62, -.96, 1.02), (-.5, -1.03, .84), (-.58, -.97, .7), (-.4, -.99, .5), (-.44, -.86, .34)], [.006, .02, .022, .016, .004], dark, 1)
    tube([(-.58, -.97, .7), (-.74, -.82, .6)], [.016, .004], dark, 1)
