"""The lobby: the hunter's claw hangs over the soul crystal, his burning hand finds the wardrobe. She has seen it."""
import math

from kit.clips import acting
from kit.limbs import leg, reach, stand
from kit.manor import candle, gable, lantern, tower, window
from kit.marsh import boardwalk, dead_tree, gravestone, ground, hill, moon, reeds, water, waves
from kit.mouths import mouth
from kit.shapes import ball, box, chance, group, lathe, mesh, paint
from kit.stage import behind_picture, camera, lamp, night_sky, on_picture
from mathutils import Vector

SIZE = (1800, 750)
FINE = 1.25
DEPTH = (9, 75)
POSTER = dict(
    film=1.35, fog=.8, mist=.55, horizon=.58, fog_colours=('#12163a', '#4a7f9c'), fog_on_figures=.12, hatch=.08,
    rays=[dict(at=(.5, .48), reach=.75, colour='#58e6c4', strength=.22, spare=.9)],
    glows=[dict(at=(.5, .5), reach=.8, colour='#2fd8b4', strength=.45, spare=.95)],
    rims=[dict(direction=(.9, .2, .3), colour='#8df5da', strength=.9, where=(.40, .36)),
          dict(direction=(-.9, .1, .1), colour='#6ff0d0', strength=.38, where=(.55, .6)),
          dict(direction=(.5, .3, .9), colour='#e8e2c0', strength=.3, where=(.6, .64))],
    wisps=[dict(count=16, left=.36, right=.64, top=.3, bottom=.9, colour='#8ff5d8', size=3.4),
           dict(count=10, left=.18, right=.42, top=.60, bottom=.92, colour='#ffc36a', size=3.2, seed=4)],
)


def land(x, y):
    height = waves(x, y)
    height += hill(x, y, (-12, 27), 4.6, 9)  # the manor's
    height += hill(x, y, (5.6, 8.5), 1.7, 3.6, 2.6)  # the hunter's
    height += hill(x, y, (0, 1), .75, 3.4, 3)  # the altar's
    height += hill(x, y, (-3.9, -2.6), 1.35, 2, 1.7) + hill(x, y, (4.1, -2.6), 1.3, 1.9, 1.7)
    height += hill(x, y, (-10, -4), .9, 3.5, 3) + hill(x, y, (10, -4), .9, 3, 3)
    return height


def build():
    camera((0, -14.5, 2.7), (0, 4, 3.45), lens=26)
    night_sky([(.08, '#6f8fb4'), (.20, '#37527f'), (.34, '#1b2750'), (.62, '#0d0f26')])
    ground(land, paint('#2b3a34', stains=.5, stain_size=1.2))
    water()
    moon(behind_picture(1062, 172, 165), 17.5, '#bdb592')
    altar()
    boardwalk((0, -13), 11.4, 2.0, paint('#5b4432', stains=.4, stain_size=4))
    child()
    wardrobe_with_guest()
    hunter()
    manor()
    plants()
    lamp('SUN', (20, 60, 30), 1.0, '#a9d8dd', .05, aim=(0, 0, 0))
    lamp('AREA', (-14, -14, 14), 500, '#5a8fb0', 10, aim=(0, 4, 0))
    return dict(crystal=[on_picture((0, 1, z)) for z in (1.8, 4.7)])


def altar():
    stone = paint('#5a6b68', stains=.35, stain_size=2.5)
    for i, (radius, z, height) in enumerate(((2.5, .45, .42), (1.9, .82, .38), (1.25, 1.2, .42))):
        lathe((0, 1, z), [(radius, -height / 2), (radius * .97, height / 2)], stone, sides=9, smooth=False, bevel=.06, rough=.03, turn=(0, 0, i * 17))
    for i in range(5):
        angle = math.radians(i * 72 + 18)
        lathe((2.9 * math.cos(angle), 1 + 2.5 * math.sin(angle), .5),
              [(.30, 0), (.24, .2), (.17, .9 + chance.random() * .9), (.05, 1.3 + chance.random() * 1.3)], stone, sides=5, smooth=False,
              turn=(chance.uniform(-9, 9), chance.uniform(-9, 9), 0))
    for place, radius, height, turn in (
            ((0, 1, 3.25), .72, 2.9, (0, 4, 12)), ((-.95, .7, 2.5), .26, 1.05, (0, -16, 0)), ((.98, 1.1, 2.75), .3, 1.2, (0, 15, 30)),
            ((.55, .2, 1.95), .15, .6, (0, 10, 0)), ((-.6, .1, 3.7), .12, .5, (0, -10, 0))):
        crystal(place, radius, height, turn)
    for place, energy, hex_code in (((-1.6, -2.2, 4.4), 60, '#d8fff2'), ((0, 1, 1.75), 170, '#59f2cf'), ((0, -.6, 2), 160, '#45e8c6'), ((0, 3.2, 3.2), 500, '#45e8c6')):
        lamp('POINT', place, energy, hex_code, .5)
    for i in range(13):
        angle, radius = math.radians(200 + i * 11.5), 2.25 + .25 * (i % 2)
        candle((radius * math.cos(angle), 1 + radius * math.sin(angle), .66), chance.uniform(.12, .4))
    for side in (-1, 1):
        lamp('POINT', (side * 1.4, -1.9, 1.2), 30, '#ffab52', .2)


def crystal(place, radius, height, turn=(0, 0, 0)):
    """Each face takes one of five tones by how it looks toward the light."""
    tones = [paint(tone, .3, glow=.62, stains=.12, stain_size=1.5) for tone in ('#86f0d6', '#4fdcbd', '#27b09b', '#147d75', '#0b5653')]
    gem = lathe(place, [(.001, -height * .5), (radius * .8, -height * .16), (radius, height * .14), (.001, height * .5)], tones[0], sides=7, smooth=False, turn=turn)
    for tone in tones[1:]:
        gem.data.materials.append(tone)
    light = Vector((-.55, -.6, .62)).normalized()
    for face in gem.data.polygons:
        face.material_index = min(4, max(0, int((1 - face.normal.dot(light)) * 2.9)))


def child():
    x, y = -2.75, -4.3
    girl = acting('r_1001_1', 'run', .12)
    leg(girl, 'L', (.1, -.5, -.85), (.05, .15, -1))
    leg(girl, 'R', (-.1, .25, -1), (0, .6, -.8))
    girl.turn('Head', 2, 0, 26)
    girl.put((x, y, 0), -24, 2.0)
    stand(girl, land(x, y) + .02)
    neck = girl.at('Head', 'head')
    reach(girl, 'R', neck + Vector((-.50, -.30, -.42)), neck + Vector((-.70, -.80, -.12)))
    mouth(girl, 'fright')
    hand = girl.at('R Hand')
    lantern((hand.x, hand.y, hand.z - .42), 1.15, 0)
    lamp('POINT', (hand.x + .15, hand.y - .3, hand.z - .35), 34, '#ffa545', .15)
    lamp('AREA', (-5, -10, 6), 210, '#ffe0bb', 3, aim=(-3.1, -3, 2))


def wardrobe_with_guest():
    x, y = 4.75, -2.3
    group(wardrobe, (x, y, land(x, y) - .12), (0, 4, -16), .86)
    boy = acting('r_1002_1', 'surprised', .5).put((x - .1, y - .12, land(x, y) + .1), -14, 1.35)
    boy.turn('Head', -12, 0, 6)
    mouth(boy, 'fright')
    lamp('AREA', (6.5, -9, 5), 260, '#a9c4e8', 3, aim=(4, -2.5, 2))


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


def hunter():
    """One claw is black before the moon, the other burns."""
    boss = acting('r_2001_1', 'stand', .3)
    boss.turn('Head', 6, 0, -14)
    place = behind_picture(1222, 425, 19)
    boss.put((place.x, place.y, place.z - 5.2), -14, 3.7)
    reach(boss, 'R', behind_picture(1118, 262, 17.5), behind_picture(1030, 205, 16.2), behind_picture(950, 235, 15.6))
    reach(boss, 'L', behind_picture(1352, 190, 15), behind_picture(1398, 238, 11.8), behind_picture(1372, 318, 11.2))
    fire = sum(boss.flames(), Vector()) / 5
    lamp('POINT', (fire.x - .3, fire.y - .7, fire.z - .1), 210, '#ff9c45', .3)
    crown = boss.at('Head')
    lamp('POINT', (crown.x - .3, crown.y - 2.2, crown.z + 1.0), 210, '#ffb060', .3)


def manor():
    wall, roof = paint('#4b5a57', stains=.35), paint('#27323f', stains=.35, stain_size=5)
    x, y, z = -12, 27, 4.0
    box((x, y, z + 2), (7.5, 4, 5), wall, bevel=.1)
    gable((x, y, z + 4.4), 8.4, 4.8, 3.6, roof)
    for dx, dz in ((-2.4, 1.4), (-.8, 1.4), (.9, 1.4), (2.5, 1.4), (-1.6, 3.3), (1.7, 3.3)):
        window((x + dx, y - 2.04, z + dz), .62, 1.05)
    tower((x - 4.4, y - .6, z), 1.35, 7.5, 5, wall, roof, lean=-.5)
    tower((x + 4.3, y - .3, z - .3), 1.1, 6, 4.4, wall, roof, lean=.5)
    tower((x + .9, y + 1.5, z + 2), 1.5, 8.5, 6.5, wall, roof, lean=.7)
    tower((x + 7, y + 1, z - 1.6), .8, 4.2, 3, wall, roof, lean=.35, windows=2)
    box((x - 1, y, z + 8.2), (.6, .6, 2.4), wall, turn=(0, 5, 0))


def plants():
    bark = paint('#171d1f', stains=.3)
    dead_tree((-10.6, -4.3, .2), 9.5, bark, radius=.46, lean=(.28, 0), seed=5)
    dead_tree((11.0, -4.6, .2), 9, bark, radius=.42, lean=(-.25, .1), seed=12)
    for i, (x, y, tall) in enumerate(((-18, 14, 7), (19, 20, 8), (24, 34, 9), (-25, 26, 8), (3, 38, 6), (-4, 33, 5), (17, 11, 5.5), (-30, 40, 9), (32, 26, 9))):
        dead_tree((x, y, land(x, y) - .2), tall, bark, forks=4, lean=(chance.uniform(-.3, .3), 0), seed=30 + i)

    def shore(own):
        x, y = own.uniform(-26, 26), own.uniform(-10, 30)
        height = land(x, y)
        return (x, y, max(height, -.1)) if -.22 < height < .30 and abs(x) > 1.5 and (y < -1.5 or abs(x) > 3) else None

    def front(own):
        return own.choice([-1, 1]) * own.uniform(4, 12), own.uniform(-11.5, -8.5), -.1
    reeds(26000, shore, paint('#3d5648', stains=0), tall=(.5, 1.7), width=.02, heads=paint('#4a3222', stains=0))
    reeds(900, front, paint('#101a1a', stains=0), tall=(1.2, 2.7), width=.022, seed=9, heads=paint('#1d1412', stains=0))
    stone = paint('#5a6b68', stains=.35, stain_size=2.5)
    for x, y in ((-4.6, 2.2), (-5.8, .4), (4.7, 3.0), (5.9, 1.1), (-7, 3.4), (7.4, 3.8), (9.6, 10), (12, 10.5)):
        gravestone((x, y, max(0, land(x, y))), stone)
