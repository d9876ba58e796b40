"""Plants for forest scenes: glowing mushrooms and flowers."""
import math

from .shapes import ball, chance, group, lathe, paint, tube
from .stage import lamp


def mushroom(place, size, tone='#58e6c4', energy=6):
    x, y, z = place
    lathe(place, [(.10 * size, 0), (.07 * size, .3 * size), (.08 * size, .5 * size)], paint('#d8d2e8', glow=.1, stains=.1), sides=10)
    lathe((x, y, z + .42 * size), [(.36 * size, 0), (.33 * size, .12 * size), (.2 * size, .26 * size), (.01, .32 * size)], paint(tone, .4, glow=.8, stains=.2), sides=16)
    if energy:
        lamp('POINT', (x, y - .2, z + .35 * size), energy * size, tone, .15)


def flower(place, height, tone, heart='#ffd977', energy=10, facing=0):
    """A glowing flower that is taller than a child."""
    x, y, z = place
    sway = chance.uniform(-.3, .3)
    stem, petal = paint('#1f4a48', stains=.3), paint(tone, .5, glow=.45, stains=.25, stain_size=2)
    tube([(x, y, z - .2), (x + sway, y, z + height * .5), (x + sway * .4, y - .1, z + height)], [.07, .055, .05], stem)

    def bloom():
        for i in range(7):
            angle = math.radians(i * 360 / 7)
            ball((math.cos(angle) * .62, -.05, math.sin(angle) * .62), .50, petal, stretch=(1, .28, .62), turn=(0, -i * 360 / 7, 0), sides=14)
        ball((0, -.12, 0), .34, paint(heart, .5, glow=1, stains=.1), stretch=(1, .6, 1), sides=14)
    group(bloom, (x + sway * .4, y - .1, z + height), (-16, 0, facing))
    for side in (-1, 1):
        ball((x + sway * .7 + side * .3, y, z + height * .42), .3, stem, stretch=(1, .3, .32), turn=(0, side * -32, 0), sides=12)
    if energy:
        lamp('POINT', (x, y - .8, z + height), energy, tone, .3)
