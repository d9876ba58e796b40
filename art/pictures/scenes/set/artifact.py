"""An artifact on its stand: three claws of brass round a stone that floats by itself."""
import math

from kit.shapes import ball, lathe, paint, tube
from kit.stage import lamp
from kit.still import LOOK, light_still

SIZE = (440, 600)
CLEAR = True
SAMPLES = 48
DEPTH = (4, 11)
PAINT = LOOK


def build():
    gold, dark = paint('#c99140', .35, metal=.65, stains=.12), paint('#2e2350', .5, stains=.2, shine=.5)
    lathe((0, 0, 0), [(.86, 0), (.88, .08), (.70, .16), (.40, .24), (.22, .40), (.17, .72), (.26, .80), (.17, .88), (.15, 1.12), (.34, 1.24), (.36, 1.30)], gold, sides=36)
    lathe((0, 0, .09), [(.72, 0), (.71, .05)], dark, sides=36)
    for i in range(3):
        angle = math.radians(-90 + i * 120 + 30)
        x, y = math.cos(angle), math.sin(angle)
        tube([(x * .26, y * .26, 1.24), (x * .82, y * .82, 1.5), (x * .84, y * .84, 2.1), (x * .46, y * .46, 2.62)], [.10, .085, .06, .015], gold)
    stone = [paint(tone, .25, glow=.6, stains=.15, stain_size=2) for tone in ('#cdb4ff', '#8f6fdc', '#5a3f9c')]
    gem = lathe((0, 0, 2.02), [(.001, -.66), (.40, -.18), (.46, .14), (.001, .66)], stone[0], sides=7, smooth=False, turn=(0, 6, 12))
    for tone in stone[1:]:
        gem.data.materials.append(tone)
    for face in gem.data.polygons:
        face.material_index = 0 if face.normal.x < -.3 else 1 if face.normal.x < .45 else 2
    ball((0, -.36, .98), .05, paint('#c8402f', .2, glow=.4, stains=0), sides=12)
    lamp('POINT', (0, -.9, 2.0), 20, '#9a7cff', .2)
    light_still(1.36, 3.2)
