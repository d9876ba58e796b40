"""An artifact: a floating stone above a stand with claws of old brass."""
import math

from kit.shapes import ball, box, chance, lathe, paint, tube
from kit.stage import lamp
from kit.still import LOOK, light_still

SIZE = (440, 600)
CLEAR = True
SAMPLES = 28
DEPTH = (4, 11)
PAINT = LOOK


def build():
    brass = paint('#9a6c30', .55, metal=.4, stains=.5, stain_size=5, shine=.4)
    stone = paint('#4c4660', .9, stains=.4, stain_size=4, shine=.08)
    for radius, z, height, turn in ((.92, .0, .2, 0), (.74, .2, .16, 22)):  # a damaged base
        lathe((0, 0, z), [(radius, 0), (radius * .97, height), (.001, height)], stone, sides=8, smooth=False, bevel=.03, rough=.035, turn=(0, 0, turn))
    lathe((0, 0, .36), [(.50, 0), (.44, .08), (.22, .18), (.15, .42), (.24, .52), (.15, .62), (.14, .80), (.32, .92), (.34, .98)], brass, sides=12, smooth=False, rough=.008)
    for i in range(3):
        angle = math.radians(-60 + i * 120)
        x, y = math.cos(angle), math.sin(angle)
        tube([(x * .26, y * .26, 1.28), (x * .74, y * .74, 1.44), (x * .86, y * .86, 1.9), (x * .72, y * .72, 2.4), (x * .42, y * .42, 2.66)], [.11, .10, .085, .06, .012], brass)
        for share, out in ((1.5, .80), (1.92, .90), (2.34, .80)):  # knuckles
            ball((x * out, y * out, share), .115, brass, sides=8)
    gem()
    for i in range(7):  # small stones that float around it
        angle, reach = i * .9 + .3, chance.uniform(.5, .74)
        lathe((reach * math.cos(angle), reach * math.sin(angle) - .1, chance.uniform(1.5, 2.75)), [(.001, -.1), (.045, 0), (.001, .12)],
              paint('#b79cff', .3, glow=.9, stains=0), sides=5, smooth=False, turn=(chance.uniform(-40, 40), chance.uniform(-40, 40), 0))
    box((0, -.72, .28), (.3, .05, .12), brass, bevel=.02, turn=(0, 3, 0))
    lamp('POINT', (0, -.9, 2.0), 22, '#9a7cff', .2)
    light_still(1.4, 3.2)


def gem():
    """A gem with uneven faces of different tones."""
    tones = [paint(tone, .25, glow=glow, stains=.35, stain_size=4) for tone, glow in (('#c8b0ff', .35), ('#9a78e8', .45), ('#6a48b8', .5), ('#3e2a86', .4))]
    stone = lathe((0, 0, 2.02), [(.001, -.66), (.26, -.36), (.42, -.06), (.40, .16), (.20, .46), (.001, .66)], tones[0], sides=6, smooth=False, turn=(0, 8, 12), rough=.03)
    for tone in tones[1:]:
        stone.data.materials.append(tone)
    for face in stone.data.polygons:
        light = -.55 * face.normal.x - .5 * face.normal.y + .62 * face.normal.z + chance.uniform(-.2, .2)
        face.material_index = min(3, max(0, int((1 - light) * 2)))
