"""The title picture: a child walks up the boardwalk to the manor's door, and somebody watches from the tower."""
import math

from kit.cast import Figure
from kit.manor import bricks, candle, gable, knob, lamp_post, lantern, shingles, tower, window
from kit.marsh import bat, boardwalk, dead_tree, gravestone, ground, hill, moon, reeds, water, waves
from kit.shapes import arch, arched_slab, ball, box, chance, group, lathe, mesh, paint, tube
from kit.stage import camera, lamp, night_sky, on_picture

SIZE = (1800, 750)
FINE = 1.5
SAMPLES = 56
DEPTH = (10, 70)
PAINT = dict(
    fog=.55, mist=.85, horizon=.71, fog_colours=('#1c1a44', '#7f8cc8'), crease=.45, roughness=.3, bloom=.42, vignette=.62,
    rays=[dict(at=(.5, .69), reach=.62, colour='#58e6c4', strength=.13)],
    wisps=[dict(count=18, left=.36, right=.64, top=.50, bottom=.95, colour='#8ff5d8', size=4),
           dict(count=12, left=.14, right=.86, top=.62, bottom=.95, colour='#ffc36a', size=3.4, seed=4)],
)
DOOR = (0, 10)  # position of the door
STEP = 1.05  # height of the door's sill


def land(x, y):
    height = waves(x, y)
    height += hill(x, y, (0, 14), 1.5, 9, 4.5)
    height += hill(x, y, (13, 15), 1.6, 5, 5)
    height += hill(x, y, (-13, 17), 1.5, 5, 5)
    for side in (-1, 1):
        height += hill(x, y, (side * 5.4, .5), .9, 2.6, 2.2)
    return height


def build():
    night_sky([(.06, '#8d86c8'), (.20, '#4a4a92'), (.36, '#262458'), (.64, '#0e0c26')])
    ground(land, paint('#2c3640', stains=.5, stain_size=1.2))
    water('#0c1226')
    moon((-40, 120, 37), 9)
    for x, z, span, lift in ((-16.5, 11.2, 1.5, .3), (-14.2, 9.6, 1.1, .1), (-18.6, 9.2, .9, .25), (15.4, 12.2, 1.2, .2), (-11.4, 7.2, .8, .3)):
        bat((x, 24, z), span, paint('#0d0a1c', stains=0), (0, chance.uniform(-20, 20), 0), lift)
    manor()
    doorway()
    approach()
    plants()
    child()
    watcher()
    lamp('SUN', (-26, 40, 30), 1.4, '#b4b8f0', .05, aim=(0, 0, 0))
    lamp('AREA', (-16, -10, 16), 5200, '#8f98ec', 7, aim=(0, 10, 4))
    camera((0, -15, 2.25), (0, 10, 2.25), lens=30, shift=(0, .082))
    return dict(door=[on_picture((x, DOOR[1], STEP + z)) for x, z in ((-1.25, 0), (1.25, 0), (0, 3.7))],
                window=[on_picture((x, 15, z)) for x, z in ((9.9, 6.6), (12.1, 9.4))])


def manor(asleep=False):
    """The manor. `asleep` leaves out its lights and the towers on the right."""
    pane = dict(light='#5a4a6a', glow=.5) if asleep else {}
    windows = 0 if asleep else 2
    wall, roof, beam = paint('#4c4a66', stains=.35), paint('#2b2a4a', stains=.35, stain_size=5), paint('#2a1f2a', stains=.4, stain_size=4)
    x, y = DOOR
    box((x, y + 3, 3.6), (9.4, 5.6, 6), wall, bevel=.1, taper=1.05)
    gable((x, y + 2.9, 6.5), 11.4, 7.4, 4.6, roof)
    slate = paint('#3d3c66', stains=.5, stain_size=.8)
    shingles([(x - 5.7, y - .85, 6.42), (x + 5.7, y - .85, 6.42), (x + 4.0, y + 2.9, 10.7), (x - 4.56, y + 2.9, 11.2)], 13, slate)
    for side in (-1, 1):
        bricks((x + side * 3.2, y + .18, 1.1), 2.2, 4.8, paint('#6a6788', stains=.3), count=13, seed=3 + side)
    for side in (-1, 1):
        box((x + side * 4.6, y + .15, 3.6), (.34, .3, 6.2), beam, turn=(0, side * -2, 0))
        box((x + side * 2.9, y + .15, 4.9), (.22, .22, 3.2), beam, turn=(0, side * 38, 0))
        window((x + side * 3.2, y + .12, 2.95), .85, 1.35, **pane)
    box((x, y + .12, 6.45), (9.8, .34, .34), beam, turn=(0, 1, 0))
    tower((x - 6.3, y + 3.6, .6), 1.3, 6.2, 5.6, wall, roof, lean=-.4, windows=windows)
    tower((-20, 30, .8), 1.3, 5.4, 4.6, wall, roof, lean=-.5, windows=windows)
    if not asleep:
        tower((11, 16.8, .8), 1.9, 8.6, 5.6, wall, roof, lean=.1, windows=0)
        tower((18.5, 27, .8), 1.2, 6.0, 4.4, wall, roof, lean=.4)
    box((x + 3.2, y + 3, 10), (.7, .7, 3), wall, turn=(0, 5, 0))


def doorway():
    stone, wood = paint('#777590', stains=.3, stain_size=2.5), paint('#58392c', stains=.45, stain_size=4)
    x, y = DOOR
    arched_slab((x, y + .35, STEP), 2.6, 3.75, .1, paint('#58e6c4', glow=1.6, stains=0))
    arch((x, y - .1, STEP), 2.6, 3.75, .8, .5, stone)
    for i in range(9):  # teeth in the arch
        angle = math.radians(18 + i * 18)
        lathe((x + 1.62 * math.cos(angle), y - .45, STEP + 2.35 + 1.72 * math.sin(angle)), [(.13, 0), (.10, .16), (.01, .42)],
              paint('#e9dcc0', stains=.2), sides=6, smooth=False, turn=(8, -90 - math.degrees(angle) + 180, 0))
    for side, ajar in ((-1, 10), (1, -38)):
        def leaf():
            for plank in range(4):
                box((-side * (.16 + plank * .30), 0, 1.45 + .1 * plank), (.285, .12, 2.9 + .2 * plank), wood, bevel=.02)
            for z in (.6, 1.9):
                box((-side * .6, -.09, z), (1.1, .04, .13), paint('#20222e', stains=0), bevel=.01)
            knob((-side * 1.05, -.14, 1.35), .085)
        group(leaf, (x + side * 1.27, y - .05, STEP), (0, 0, ajar))
    for i in range(4):
        width = 3.6 + i * .55
        box((x, y - 1.0 - i * .55, STEP - .12 - i * .25), (width, .9, .25), stone, turn=(0, chance.uniform(-.6, .6), 0), bevel=.05)
    for side in (-1, 1):
        lathe((x + side * 2.35, y - 1.5, .1), [(.42, 0), (.36, .2), (.30, 1.35), (.42, 1.5), (.42, 1.6)], stone, sides=8, smooth=False, bevel=.03)
        for i, (dx, tall) in enumerate(((-.16, .34), (.02, .52), (.18, .26))):
            candle((x + side * 2.35 + dx, y - 1.5 - .05 * i, 1.7), tall, .07)
        lamp('POINT', (x + side * 2.3, y - 2.3, 2.4), 55, '#ffab52', .2)
    lamp('POINT', (x + .2, y - 1.2, 2.6), 190, '#4fe8c8', .5)
    lamp('AREA', (x, y - .8, 2.9), 160, '#4fe8c8', 1.6, aim=(x, y - 8, 0))


def approach():
    boardwalk((0, -14), 19.5, 2.3, paint('#5a4438', stains=.4, stain_size=4))
    lamp_post((-7.1, 2.2, .3), 2.6, side=1)
    lamp_post((4.6, -1.4, .2), 2.4, side=-1)
    stone = paint('#5f6480', stains=.35, stain_size=2.5)
    for x, y in ((-6.2, 5.6), (-7.6, 3.6), (6.0, 4.4), (7.6, 2.6), (8.8, 5.4), (-9.2, 6.2), (-4.8, 7.2), (4.9, 7.6)):
        gravestone((x, y, max(0, land(x, y))), stone)


def plants():
    bark = paint('#151224', stains=.3)
    dead_tree((-11.6, -3.2, .1), 10, bark, radius=.5, lean=(.30, 0), seed=5)
    dead_tree((12.2, -3.4, .1), 9.5, bark, radius=.44, lean=(-.28, .1), seed=12)
    for i, (x, y, tall) in enumerate(((-19, 16, 7), (21, 18, 8), (25, 32, 9), (-26, 26, 8), (6.5, 26, 8), (-8, 28, 7))):
        dead_tree((x, y, land(x, y) - .2), tall, bark, forks=4, lean=(chance.uniform(-.3, .3), 0), seed=30 + i)

    def shore(own):
        x, y = own.uniform(-24, 24), own.uniform(-9, 12)
        height = land(x, y)
        if math.hypot(x + 2.75, y + 5.4) < 1.7:  # no reeds around the child
            return None
        return (x, y, max(height, -.1)) if -.22 < height < .34 and abs(x) > 1.6 else None

    def front(own):
        return own.choice([-1, 1]) * own.uniform(3.6, 12), own.uniform(-11.5, -8.5), -.1
    reeds(19000, shore, paint('#3d4a66', stains=0), tall=(.5, 1.6), width=.02, heads=paint('#4a3222', stains=0))
    reeds(800, front, paint('#0f1020', stains=0), tall=(1.2, 2.6), width=.022, seed=9, heads=paint('#1b1218', stains=0))


def child():
    """The child from behind, holding a lantern toward the door."""
    girl = Figure('r_1001_1')
    girl.pose({'R UpperArm': (-30, 62, 0), 'R Forearm': (-20, 20, 0), 'L UpperArm': (12, -12, 0),
               'L Thigh': (-18, 0, 0), 'L Calf': (20, 0, 0), 'R Thigh': (14, 0, 0)})
    girl.put((-2.75, -4.7, .42), 172, 1.5)
    hand = girl.at('R Hand')
    lantern((hand.x + .05, hand.y, hand.z - .5), 1.2, 0)
    lamp('POINT', (hand.x + .1, hand.y - .3, hand.z - .3), 85, '#ffa545', .15)
    lamp('AREA', (-6.5, -9.5, 5), 420, '#ffd9b0', 2.5, aim=(-2.7, -4.7, 1.5))
    for i in range(5):  # the landing on which she stands
        box((-2.3, -5.4 + i * .42, .34), (2.2, .38, .09), paint('#5a4438', stains=.4, stain_size=4), turn=(0, 0, chance.uniform(-3, 3)), bevel=.02)


def watcher():
    """The hunter behind the tower's round window. His outline ends at its frame."""
    x, y, z, radius = 11, 14.4, 7.7, 1.6
    lathe((x, y, z), [(radius, 0), (radius, .06)], paint('#ffb04e', glow=1.2, stains=.12, stain_size=1.5), sides=40, turn=(90, 0, 0))
    half = [(0, .98), (.05, 1.06), (.09, .98), (.09, .86), (.16, .90), (.20, .82), (.24, .86), (.27, .74), (.29, .52), (.27, .32), (.19, .12), (.15, -.04),
            (.44, .06), (.60, -.08), (.52, -.20), (.66, -.34), (.86, -.62), (.98, -1.24), (.5, -1.5), (0, -1.58)]
    outline = [(side * px, pz) for side, points in ((1, half), (-1, half[-2::-1])) for px, pz in points]
    mesh([(x - .12 + px, y - .12, z + pz) for px, pz in outline], [tuple(range(len(outline)))], paint('#120a18', stains=0))
    for side in (-1, 1):
        ball((x - .12 + side * .115, y - .16, z + .45), .055, paint('#ff4a2e', glow=5, stains=0), sides=8)
    frame = paint('#2a2438', stains=0)
    ring = [(x + (radius + .08) * math.cos(i / 24 * 6.2832), y - .22, z + (radius + .08) * math.sin(i / 24 * 6.2832)) for i in range(26)]
    tube(ring, .16, frame, 4)
    box((x, y - .2, z - .95), (radius * 1.7, .06, .05), frame, bevel=0)
