"""Among the trees: firs, cottages, glowing mushrooms and flowers."""
import math

from .manor import gable, window
from .shapes import ball, box, chance, group, lathe, paint, tube
from .stage import lamp


def fir(place, height, needles, bark, lean=0.0):
    """Six drooping skirts on a bent trunk."""
    x, y, z = place
    tube([(x, y, z - .3), (x + lean * .3, y, z + height * .4), (x + lean, y, z + height * .96)], [height * .035, height * .026, .01], bark)
    for i in range(6):
        up, wide = height * (.20 + .125 * i), height * .20 * (1 - i * .145)
        lathe((x + lean * (up / height) ** 1.5, y, z + up), [(wide, -height * .045), (wide * .62, height * .05), (wide * .2, height * .15), (.01, height * .2)], needles,
              sides=9, smooth=False, rough=.13, turn=(chance.uniform(-5, 5), chance.uniform(-5, 5), chance.uniform(0, 60)))


def cottage(place, size, facing=0, light='#ffa23c'):
    """A crooked house with one lit window and smoke that nobody made."""
    plaster, beam, thatch = paint('#8d7f86', stains=.35), paint('#3a2630', stains=.4, stain_size=4), paint('#3c3a5e', stains=.5, stain_size=3)

    def build():
        box((0, 0, 1.3), (3.6, 3, 2.9), plaster, bevel=.06, taper=1.08)
        gable((0, 0, 2.6), 4.9, 4.3, 2.9, thatch, lean=.22)
        for side in (-1, 1):
            box((side * 1.78, -1.52, 1.3), (.2, .2, 3), beam, turn=(0, side * -3, 0))
        box((0, -1.58, 2.55), (4.1, .2, .2), beam, turn=(0, 2, 0))
        box((-.85, -1.56, .95), (.95, .16, 1.9), beam, bevel=.03)
        window((.8, -1.6, 1.5), .85, .9, light=light)
        box((1.2, .3, 4.6), (.5, .5, 1.8), plaster, turn=(0, -7, 0))
        lamp('POINT', (.8, -2.6, 1.6), 60, light, .3)
    group(build, place, (0, chance.uniform(-3, 3), facing), size)


def mushroom(place, size, tone='#58e6c4', energy=6):
    x, y, z = place
    lathe(place, [(.10 * size, 0), (.07 * size, .3 * size), (.08 * size, .5 * size)], paint('#d8d2e8', glow=.1, stains=.1), sides=10)
    lathe((x, y, z + .42 * size), [(.36 * size, 0), (.33 * size, .12 * size), (.2 * size, .26 * size), (.01, .32 * size)], paint(tone, .4, glow=.8, stains=.2), sides=16)
    if energy:
        lamp('POINT', (x, y - .2, z + .35 * size), energy * size, tone, .15)


def flower(place, height, tone, heart='#ffd977', energy=10, facing=0):
    """Taller than a child, and awake at night."""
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
