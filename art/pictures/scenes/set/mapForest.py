"""The forest behind the marsh: a path, two cottages, and something tall between the firs."""
from kit.cast import Figure
from kit.company import POSES
from kit.forest import cottage, fir, mushroom
from kit.marsh import dead_tree, ground, hill, moon, reeds, waves
from kit.shapes import chance, paint
from kit.stage import camera, lamp, night_sky

SIZE = (976, 491)
FINE = 2
DEPTH = (6, 60)
PAINT = dict(fog=.55, mist=.55, horizon=.56, fog_colours=('#16203c', '#5a86b0'), crease=.45, roughness=.3, bloom=.45, vignette=.5,
             wisps=[dict(count=16, left=.1, right=.9, top=.45, bottom=.92, colour='#8ff5d8', size=3)])


def land(x, y):
    return waves(x, y, height=1.1, level=.3) + hill(x, y, (-8, 12), 1.2, 5) + hill(x, y, (9, 18), 1.8, 6)


def build():
    night_sky([(.05, '#7a9cc8'), (.2, '#3c5590'), (.4, '#1d2856'), (.65, '#0e1230')])
    ground(land, paint('#2e4148', stains=.5, stain_size=1.1), near=-10)
    moon((22, 130, 44), 10)
    needles, bark = paint('#2b4a50', stains=.4, stain_size=2), paint('#2a2030', stains=.3)
    cottage((-6.2, 10, land(-6.2, 10) - .2), 1.25, facing=22)
    cottage((8.6, 17, land(8.6, 17) - .2), 1.2, facing=-24)
    for _ in range(62):
        x, y = chance.uniform(-26, 26), chance.uniform(4, 44)
        if abs(x) > 3 + y * .05 and abs(x + 6) > 3.4 and abs(x - 8.6) > 3.4:
            fir((x, y, land(x, y)), chance.uniform(6, 12), needles, bark, chance.uniform(-.7, .7))
    for x, tall in ((-9.4, 11), (9.8, 12)):
        fir((x, -1.2, land(x, -1.2)), tall, paint('#16262e', stains=.3), bark, .6)
    dead_tree((4.4, 9, land(4.4, 9)), 7, bark, seed=8, lean=(.2, 0))
    for x, y, size in ((-3.6, 1.6, 1.1), (-3.0, 1.2, .7), (-4.2, 2.2, .8), (4.4, 2.6, 1.2), (5.1, 2.2, .7), (2.9, 7, .8), (-2.4, 8, .7)):
        mushroom((x, y, land(x, y)), size)

    def grass(own):
        x, y = own.uniform(-14, 14), own.uniform(-6, 16)
        return (x, y, land(x, y)) if abs(x) > 1.3 + .4 * own.random() else None
    reeds(9000, grass, paint('#35545a', stains=0), tall=(.2, .6), width=.03)
    Figure('r_1001_1').pose(POSES['run']).put((-.5, -.2, land(-.5, -.2)), 168, 1.1)
    Figure('r_2001_1').pose(POSES['strings']).put((1.9, 21, land(1.9, 21)), 0, 2.0)
    lamp('POINT', (1.9, 18.6, 6.4), 240, '#ffae56', .4)
    lamp('POINT', (-1.5, -2.6, 2.4), 130, '#ffc890', .4)
    lamp('SUN', (20, 40, 30), 1.5, '#b4c8f0', .05, aim=(0, 0, 0))
    lamp('AREA', (-12, -8, 14), 4200, '#7fa0dc', 8, aim=(0, 8, 1))
    camera((0, -7.5, 2.3), (0, 10, 2.4), lens=24)
