"""A chest for relics that isn't quite closed: old boards, rusty iron, and the light of the gold inside."""
import math

from kit.shapes import ball, box, chance, group, lathe, paint
from kit.stage import lamp
from kit.still import LOOK, light_still

SIZE = (560, 500)
CLEAR = True
SAMPLES = 28
DEPTH = (4, 11)
PAINT = LOOK
BOARDS = ('#6e4428', '#7c4e2e', '#5e3a24', '#74482a')


def build():
    iron, gold = paint('#4a4a58', .6, metal=.3, stains=.45, stain_size=6, shine=.4), paint('#e0a53a', .4, metal=.5, stains=.3, stain_size=9)
    for row in range(3):
        for y in (-.5, .5):
            box((0, y, .13 + row * .25), (1.7, .09, .235), board(), bevel=.015, rough=.008)
        for x in (-.83, .83):
            box((x, 0, .13 + row * .25), (.09, 1.0, .235), board(), bevel=.015, rough=.008)
    box((0, 0, .62), (1.6, .95, .05), paint('#c98a24', glow=.5, stains=.3, stain_size=8), bevel=0)
    treasure(gold)
    group(lambda: lid(iron), (0, .06, .80), (-24, 0, 0))
    for x in (-.6, .6):
        band(iron, (x, -.56, .38), (.17, .04, .80))
        band(iron, (x * 1.47, 0, .38), (.04, 1.08, .13))
    box((0, -.59, .58), (.34, .07, .38), iron, bevel=.03, rough=.01)
    box((0, -.64, .60), (.22, .05, .24), gold, bevel=.03)
    lathe((0, -.67, .63), [(.045, -.02), (.045, .02)], paint('#0b0710', stains=0), sides=12, turn=(90, 0, 0))
    box((0, -.68, .56), (.035, .03, .11), paint('#0b0710', stains=0), bevel=0)
    lamp('POINT', (0, -.2, .98), 16, '#ffc25a', .1)
    light_still(.66, 2.3)


def board():
    return paint(chance.choice(BOARDS), .85, stains=.45, stain_size=chance.choice((3, 5, 7)), shine=.08)


def treasure(gold):
    for _ in range(60):
        x, y = chance.uniform(-.74, .74), chance.uniform(-.42, .2)
        lathe((x, y, .68 + .12 * math.cos(x * 2) * chance.random()), [(.085, 0), (.085, .022), (.06, .03)], gold, sides=12, turn=(chance.uniform(-40, 40), chance.uniform(-40, 40), 0))
    for x, tone in ((-.36, '#c8402f'), (.3, '#2fb8a0'), (.05, '#8f6fdc')):
        lathe((x, -.3, .78), [(.01, -.09), (.09, 0), (.06, .05), (.01, .05)], paint(tone, .2, glow=.3, stains=.1, shine=.7), sides=6, smooth=False, turn=(20, 10, 0))


def lid(iron):
    """The lid: half a barrel made of seven boards."""
    for i in range(7):
        angle = math.pi * (i + .5) / 7
        box((0, .52 * math.cos(angle), .48 * math.sin(angle)), (1.74, .235, .08), board(), turn=(math.degrees(angle) - 90, 0, 0), bevel=.015, rough=.006)
        for x in (-.6, .6):
            box((x, .57 * math.cos(angle), .53 * math.sin(angle)), (.17, .26, .035), iron, turn=(math.degrees(angle) - 90, 0, 0), bevel=.008)
            ball((x, .59 * math.cos(angle), .55 * math.sin(angle)), .03, iron, sides=8)
    for x in (-.83, .83):  # its ends
        lathe((x, 0, 0), [(.50, -.03), (.50, .03), (.001, .03)], board(), sides=24, turn=(0, 90, 0))


def band(iron, place, size):
    box(place, size, iron, bevel=.01, rough=.006)
    for step in (-.38, 0, .38):
        ball([place[axis] + (step * size[axis] if size[axis] == max(size) else -.02 * (axis == 1)) for axis in range(3)], .035, iron, sides=8)
