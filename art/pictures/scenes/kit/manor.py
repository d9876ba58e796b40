"""Parts of the manor as seen from outside: windows, towers, roofs, lanterns, candles."""
import math
import random

from mathutils import Vector

from .shapes import ball, box, chance, group, lathe, mesh, paint, tube
from .stage import lamp

IRON = '#20262b'


def window(place, width, height, turn=0, light='#ff9a2c', glow=1.5):
    """A lit window with bars. With `turn` 0 it faces the viewer."""
    frame = paint('#1a2126', stains=0)

    def build():
        box((0, 0, 0), (width, .1, height), paint(light, glow=glow, stains=0), bevel=0)
        box((0, -.08, 0), (width * .12, .06, height), frame, bevel=0)
        box((0, -.08, height * .12), (width, .06, width * .12), frame, bevel=0)
        box((0, -.06, -height * .54), (width * 1.3, .2, width * .2), frame, bevel=0)
    group(build, place, (0, 0, turn))


def tower(place, radius, height, roof_height, wall, roof, lean=0.0, sides=8, windows=3, light='#ff9a2c'):
    """A leaning tower with a pointed roof."""
    x, y, z = place
    lathe(place, [(radius * 1.08, -1), (radius, .1), (radius * .94, height * .6), (radius * 1.12, height * .92), (radius * 1.15, height)],
          wall, sides=sides, smooth=False, bend=lean / height / height)
    lathe((x + lean, y, z + height), [(radius * 1.5, -.1), (radius * 1.05, roof_height * .24), (radius * .5, roof_height * .58), (.02, roof_height)],
          roof, sides=sides, smooth=False, bend=.022)
    for i in range(windows):
        angle = -90 + chance.choice([-22, 0, 22, 45])
        up = height * (.28 + .24 * i)
        window((x + lean * (up / height) ** 2 + radius * 1.02 * math.cos(math.radians(angle)),
                y + radius * 1.02 * math.sin(math.radians(angle)), z + up), radius * .34, radius * .62, angle + 90, light)


def gable(place, width, depth, height, material, lean=.1):
    """A roof whose ridge is shorter than the house and not quite in the middle."""
    x, y = width / 2, depth / 2
    mesh([(-x, -y, 0), (x, -y, 0), (x, y, 0), (-x, y, 0), (-x * .8, 0, height), (x * (.8 - lean), 0, height * .9)],
         [(0, 1, 5, 4), (2, 3, 4, 5), (1, 2, 5), (3, 0, 4), (0, 3, 2, 1)], material, place=place)


def shingles(corners, rows, material, width=.42, seed=2):
    """Uneven slates on a slope. `corners`: left foot, right foot, right top, left top."""
    own = random.Random(seed)
    foot_left, foot_right, top_right, top_left = (Vector(corner) for corner in corners)
    out = (foot_right - foot_left).cross(top_left - foot_left).normalized()
    vertices, faces = [], []
    for row in range(rows):
        low, high = row / rows, (row + 1.35) / rows
        a, b = foot_left.lerp(top_left, low), foot_right.lerp(top_right, low)
        c, d = foot_right.lerp(top_right, min(1, high)), foot_left.lerp(top_left, min(1, high))
        count = max(1, round((b - a).length / width))
        for i in range(count):
            if own.random() < .04:
                continue
            left, right = (i + (row % 2) * .5) / count, min(1, (i + .94 + (row % 2) * .5) / count)
            drop, lift = (top_left - foot_left).normalized() * own.uniform(-.05, .07), out * own.uniform(.05, .11)
            first = len(vertices)
            vertices += [a.lerp(b, left) - drop + lift, a.lerp(b, right) - drop + lift, d.lerp(c, right), d.lerp(c, left)]
            faces.append((first, first + 1, first + 2, first + 3))
    mesh(vertices, faces, material)


def bricks(place, width, height, material, count=26, seed=3):
    """A few stones in a wall that faces the viewer, where the plaster has come off."""
    own = random.Random(seed)
    for _ in range(count):
        x, z = own.uniform(-.5, .5) * width, own.uniform(0, 1) * height
        for i in range(own.choice((1, 2, 3))):
            box((place[0] + x + own.uniform(-.4, .4), place[1], place[2] + z + i * .24), (own.uniform(.3, .6), .10, .20), material,
                turn=(0, own.uniform(-3, 3), 0), bevel=.03)


def lantern(place, scale=1.0, energy=60):
    """A hanging lantern. `place` is the centre of its flame."""
    x, y, z = place
    k, iron = scale, paint(IRON, stains=0)
    lathe(place, [(.05 * k, -.16 * k), (.075 * k, -.05 * k), (.01, .15 * k)], paint('#ffe2a0', glow=1.4, stains=0), sides=8)
    lathe(place, [(.10 * k, -.2 * k), (.13 * k, 0), (.10 * k, .2 * k)], paint('#f58a1f', glow=.62, stains=0, shine=.5), sides=6, smooth=False)
    for i in range(6):
        angle = .5 + i * 1.05
        box((x + .105 * k * math.cos(angle), y + .105 * k * math.sin(angle), z), (.022 * k, .022 * k, .42 * k), iron, bevel=0)
    lathe((x, y, z + .2 * k), [(.17 * k, 0), (.02 * k, .14 * k)], iron, sides=6, smooth=False)
    lathe((x, y, z - .25 * k), [(.14 * k, 0), (.14 * k, .05 * k)], iron, sides=6, smooth=False)
    tube([(x, y, z + .3 * k), (x, y, z + .45 * k)], .015 * k, iron)
    if energy:
        lamp('POINT', (x, y - .25 * k, z), energy, '#ffa545', .15)


def lamp_post(place, height, side=1, energy=40):
    """A bent post with a lantern on one side."""
    x, y, z = place
    wood = paint('#3b2c22', stains=.4, stain_size=4)
    tube([(x, y, z - .3), (x - side * .05, y, z + height * .5), (x + side * .05, y, z + height), (x + side * .45, y, z + height + .12)], [.07, .06, .05, .035], wood)
    lantern((x + side * .42, y, z + height - .40), 1.0, energy)


def candle(place, height, thickness=.055):
    x, y, z = place
    lathe(place, [(thickness, 0), (thickness * .9, height)], paint('#e9dcb8', glow=.15, stains=0), sides=8)
    lathe((x, y, z + height + .02), [(.01, 0), (thickness * .5, .04), (.002, .13)], paint('#ffb648', glow=6, stains=0), sides=6)


def knob(place, radius=.05):
    ball(place, radius, paint('#d8a544', .3, metal=.8, stains=0), sides=10)
