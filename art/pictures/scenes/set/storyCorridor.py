"""She holds her breath behind the cupboard. His burning hand comes round the corner first."""
from kit.building import at, inside
from kit.clips import acting
from kit.limbs import arm, reach
from kit.mouths import mouth
from kit.shapes import ball, box, group, mesh, paint
from kit.stage import behind_picture, lamp
from mathutils import Vector

SIZE = (1920, 960)
FINE = 1.0
SAMPLES = 9
DEPTH = (2, 30)
FIRE = (.72, .42)
UPPER = 6.33  # the floor on which they stand
POSTER = dict(
    film=1.4, fog=.55, mist=.3, horizon=.6, fog_colours=('#0a0a22', '#3a2a4a'), fog_on_figures=.06, hatch=0, vignette=.55,
    pools=[dict(at=(.52, .45), reach=(.32, .4), colour='#0c0a20', strength=.4)],
    glows=[dict(at=FIRE, reach=.8, colour='#ff9a3c', strength=.5, spare=.95)],
    rims=[dict(direction=(1, .1, .2), colour='#ffb45c', strength=1.0, where=(.5, .4)), dict(direction=(-.6, .2, .8), colour='#ff5a3c', strength=.6, where=(.6, .7))],
    wisps=[dict(count=20, left=.55, right=.85, top=.2, bottom=.8, colour='#ffb45c', size=2.4)],
)


def build():
    inside((17, 7.2, 6.2), (30, 7.0, 5.4), lens=26, baked=.3)
    cupboard = behind_picture(800, 760, 5.4)
    group(wardrobe, (cupboard.x, cupboard.y, UPPER), (0, 0, -96), .62)
    girl = acting('r_1001_1', 'surprised', .5)
    arm(girl, 'L', (.3, -.5, -.75), (-.5, -.5, .65))
    arm(girl, 'R', (-.3, -.5, -.75), (.5, -.5, .65))
    girl.turn('Head', 4, 0, 16)
    place = behind_picture(520, 700, 3.6)
    girl.put((place.x, place.y, UPPER), -84)
    mouth(girl, 'fright')
    corner()
    hunter()
    lamp('AREA', at(16.6, 8.4, 5.0), 70, '#e4daf4', 1, aim=girl.at('Head'))


def corner():
    """Whoever stands behind it is not seen yet."""
    edge = behind_picture(1530, 480, 4.0)
    box((edge.x, edge.y - 1.5, UPPER + 2), (.2, 3, 4), paint('#3c3350', stains=.3, stain_size=2))
    box((edge.x - .06, edge.y - .05, UPPER + 2), (.2, .16, 4), paint('#7a4a30', stains=.3, stain_size=4), bevel=.02)


def hunter():
    boss = acting('r_2001_1', 'stand', .3)
    place = behind_picture(1900, 600, 4.7)
    boss.put((place.x, place.y, UPPER - .5), -80, 1.7)
    reach(boss, 'L', behind_picture(1575, 340, 4.5), behind_picture(1440, 395, 3.5), behind_picture(1290, 420, 3.2))
    fire = sum(boss.flames(), Vector()) / 5
    lamp('POINT', (fire.x - .25, fire.y + .1, fire.z + .1), 34, '#ffa050', .12)


def wardrobe():
    """Its doors stand ajar."""
    wood, panel = paint('#5b4432', stains=.4, stain_size=4), paint('#3b2a20', stains=.35, stain_size=4)
    for x in (-.95, .95):
        box((x, 0, 1.7), (.14, 1.1, 3.3), wood, bevel=.03)
    box((0, .5, 1.7), (1.9, .1, 3.3), paint('#07070a', stains=0), bevel=0)
    box((0, 0, .1), (2.1, 1.25, .24), wood, bevel=.05)
    box((0, 0, 3.45), (2.35, 1.4, .26), wood, bevel=.06)
    mesh([(-1.1, -.6, 0), (1.1, -.6, 0), (1.1, .6, 0), (-1.1, .6, 0), (0, -.6, .55), (0, .6, .55)],
         [(0, 1, 4), (2, 3, 5), (1, 2, 5, 4), (3, 0, 4, 5), (0, 3, 2, 1)], wood, place=(0, 0, 3.56))
    for side, ajar in ((-1, 62), (1, -24)):
        def door():
            box((-side * .46, 0, 1.72), (.90, .08, 3.0), panel, bevel=.02)
            box((-side * .46, -.06, 2.45), (.62, .05, 1.1), wood, bevel=.04)
            box((-side * .46, -.06, 1.0), (.62, .05, 1.2), wood, bevel=.04)
            ball((-side * .82, -.09, 1.6), .06, paint('#d8a544', .3, metal=.8, stains=0), sides=10)
        group(door, (side * .92, -.56, 0), (0, 0, ajar))
