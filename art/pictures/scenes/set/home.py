"""The lobby: a child with a lantern, the soul crystal on its altar, a wardrobe that is not empty, the hunter before the moon."""
import math

from kit.cast import Figure, exists
from kit.manor import candle, gable, lantern, tower, window
from kit.marsh import boardwalk, dead_tree, gravestone, ground, hill, moon, reeds, water, waves
from kit.shapes import ball, box, chance, group, lathe, mesh, paint, tube
from kit.stage import camera, lamp, night_sky, on_picture
from mathutils import Vector

SIZE = (1800, 750)
FINE = 1.5
SAMPLES = 56
DEPTH = (9, 75)
PAINT = dict(
    crease=.4, roughness=.3, bloom=.42, mist=.5, horizon=.57, fog=.80, fog_colours=('#141a38', '#4a6f8c'),
    rays=[dict(at=(.5, .50), reach=.62, colour='#58e6c4', strength=.20)],
    wisps=[dict(count=16, left=.36, right=.64, top=.40, bottom=.90, colour='#8ff5d8', size=4),
           dict(count=9, left=.18, right=.42, top=.70, bottom=.92, colour='#ffc36a', size=4, seed=4)],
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
    night_sky([(.08, '#6f8fb4'), (.20, '#37527f'), (.34, '#1b2750'), (.62, '#0d0f26')])
    ground(land, paint('#2b3a34', stains=.5, stain_size=1.2))
    water()
    moon((40.5, 150, 38.5), 17.5)
    altar()
    boardwalk((0, -13), 11.4, 2.0, paint('#5b4432', stains=.4, stain_size=4))
    child()
    wardrobe_with_guest()
    hunter()
    manor()
    plants()
    lamp('SUN', (20, 60, 30), 1.6, '#a9d8dd', .05, aim=(0, 0, 0))
    lamp('AREA', (-14, -14, 14), 500, '#5a8fb0', 10, aim=(0, 4, 0))
    camera((0, -14.5, 2.7), (0, 4, 3.45), lens=26)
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
    girl = Figure('r_1001_1').pose({
        'L UpperArm': [(0, 22, 0), (-78, 0, 0)], 'L Forearm': (-28, 0, 14), 'R UpperArm': [(0, -26, 0), (-34, 0, 0)], 'R Forearm': (-62, 0, 46),
        'Head': (-4, 0, -16), 'Spine1': (0, 0, 6)})
    girl.put((-3.15, -3.3, land(-3.15, -3.3) + .02), 20, 1.95)
    hand = girl.at('L Hand')
    lantern((hand.x, hand.y - .02, hand.z - .40), 1.15, 0)
    lamp('POINT', (hand.x + .1, hand.y - .35, hand.z - .3), 62, '#ffa545', .15)
    lamp('AREA', (-5, -10, 6), 210, '#ffe0bb', 3, aim=(-3.1, -3, 2))


def wardrobe_with_guest():
    x, y = 4.75, -2.3
    group(wardrobe, (x, y, land(x, y) - .12), (0, 4, -16), .86)
    if exists('r_1002_1'):
        boy = Figure('r_1002_1').pose({'L UpperArm': [(0, 30, 0), (-60, 0, 0)], 'R UpperArm': [(0, -30, 0), (-60, 0, 0)], 'L Forearm': (-80, 0, 20), 'R Forearm': (-80, 0, -20), 'Head': (0, 0, 14)})
        boy.put((x - .1, y - .12, land(x, y) + .1), -14, 1.35)
    lamp('POINT', (2.6, -5.2, 2.2), 26, '#ffb866', .4)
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
    """He stretches his arms like a puppeteer; threads hang from his claws."""
    x, y = 5.35, 8.5
    boss = Figure('r_2001_1').pose({
        'L UpperArm': (0, -58, 0), 'R UpperArm': (0, 58, 0), 'L Forearm': (-24, 22, 0), 'R Forearm': (-24, -22, 0), 'L Hand': (0, 74, 0), 'R Hand': (0, -74, 0),
        'Head': (16, 0, 6), 'Neck': (8, 0, 0)})
    boss.put((x, y, land(x, y) - .9), -12, 3.35)
    thread = paint('#d8d2bb', glow=.25, stains=0)
    for finger in ('L Finger0', 'L Finger1', 'R Finger0', 'R Finger1'):
        tip = boss.at(finger)
        for drift in (-.22, .12):
            tube([(tip.x + drift, tip.y, tip.z), (tip.x + drift * 1.6, tip.y, tip.z - 4), (tip.x + drift * 2, tip.y, tip.z - 9)], .016, thread)
    head = boss.at('Head')
    lamp('POINT', (head.x, head.y - .9, head.z + .7), 130, '#ffb04a', .3)
    lamp('AREA', (10, 15, 11), 900, '#bfd4f2', 3, aim=(x, y, 6))
    lamp('AREA', (1.5, -1, 7), 520, '#b9c6ea', 2.5, aim=(x, y, 6.5))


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
