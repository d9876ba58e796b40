"""Three are out and reach back for the fourth. His claws are already on the frame."""
from kit.clips import acting
from kit.limbs import arm, leg, reach, stand
from kit.manor import bricks
from kit.marsh import boardwalk, dead_tree, ground, hill, reeds, waves
from kit.mouths import mouth
from kit.shapes import arch, arched_slab, box, paint
from kit.stage import behind_picture, camera, lamp, night_sky

SIZE = (1920, 960)
FINE = 1.25
SAMPLES = 12
DEPTH = (5, 50)
POSTER = dict(
    film=1.3, fog=.6, mist=.5, horizon=.66, fog_colours=('#10142e', '#3f8a94'), fog_on_figures=.05, bloom=.5, vignette=.5, hatch=.06,
    rays=[dict(at=(.27, .46), reach=1.0, colour='#8df5da', strength=.35, spare=.9)],
    glows=[dict(at=(.27, .46), reach=.8, colour='#2fd8b4', strength=.5, spare=.95)],
    rims=[dict(direction=(.9, .5, .3), colour='#8df5da', strength=1.3, where=(.3, .2)), dict(direction=(-.9, .5, .3), colour='#8df5da', strength=1.3, where=(.24, .34))],
    wisps=[dict(count=30, left=.05, right=.6, top=.15, bottom=.95, colour='#c8fff0', size=2.8)],
)
GATE, SILL = 7, 1.0  # how far away it stands, and how high


def land(x, y):
    return waves(x, y, level=.1) + hill(x, y, (0, 8), .9, 9, 5)


def build():
    camera((0, -5.6, 2.0), (0, 6, 3.0), lens=27, shift=(.23, 0))  # the lines stand right of the gate
    night_sky([(.06, '#4a6a9c'), (.2, '#2a3a70'), (.4, '#171c44'), (.64, '#0a0c22')])
    ground(land, paint('#2c3a40', stains=.5, stain_size=1.2))
    gate()
    boardwalk((0, -8), 14.6, 3.4, paint('#5a4a48', stains=.4, stain_size=4), rise=1.0)
    boardwalk((3.7, -1.4), 4.2, 5.4, paint('#5a4a48', stains=.4, stain_size=4), rise=1.0)
    last_child()
    rescuers()
    hunter()
    plants()
    lamp('AREA', (0, GATE - .6, 3.8), 700, '#7ff5da', 3, aim=(0, -4, 1))
    lamp('AREA', (1, -7, 5), 420, '#ffe0c4', 3, aim=(3, .5, 1.8))


def gate():
    stone = paint('#6a7088', stains=.35, stain_size=2.5)
    arched_slab((0, GATE + 1.6, SILL), 4.4, 6.2, .1, paint('#58e6c4', glow=1.1, stains=0), pointed=.3)
    arch((0, GATE, SILL), 3.6, 5.4, 1.1, .8, stone, pointed=.3)
    for side in (-1, 1):
        box((side * 11.7, GATE + .4, 2.9), (18, 1.2, 7.2), stone, bevel=.1)
        bricks((side * 6, GATE - .2, 1.2), 6, 3.8, paint('#8a90a8', stains=.3), count=16, seed=6 + side)


def last_child():
    girl = acting('r_1001_1', 'run', .12)
    for side, out in (('L', 1), ('R', -1)):
        arm(girl, side, (out * .75, -.5, .35), (out * .5, -.7, .45))
    girl.put((0, 3.2, 0), 0, 1.3)
    stand(girl, SILL + .12)
    mouth(girl, 'fright')


def rescuers():
    """They are across already, and hold on to each other."""
    for model, x, depth, facing, far in (('r_1003_1', 1310, 6.2, -82, (-.5, .4, -.5)), ('r_1006_1', 1405, 6.7, -76, (-.5, .4, -.5)), ('r_1002_1', 1495, 7.1, -70, (-.4, -.2, -.8))):
        friend = acting(model, 'run', .5)
        arm(friend, 'L', (.1, -.95, .25), (.05, -.97, .2))
        arm(friend, 'R', far)
        place = behind_picture(x, 700, depth)
        friend.put((place.x, place.y, 0), facing, 1.2)
        stand(friend, SILL + .05)


def hunter():
    """Black before the light, and too large for the door."""
    boss = acting('r_2001_1', 'stand', .3)
    boss.turn('Head', 10, 0, 0)
    boss.put((0, GATE + 1.0, SILL + .2), 0, 2.0)
    reach(boss, 'R', (-1.15, GATE - .7, 5.3), (-1.95, GATE - .85, 4.5), (-2.5, GATE - .9, 3.7))
    reach(boss, 'L', (1.15, GATE - .7, 5.3), (1.95, GATE - .85, 4.5), (2.5, GATE - .9, 3.7))
    crown = boss.at('Head')
    lamp('POINT', (crown.x, crown.y - 1.1, crown.z + .5), 50, '#ffb060', .2)


def plants():
    bark = paint('#12122a', stains=.3)
    dead_tree((-9, .4, 0), 9, bark, lean=(.3, 0), seed=5)
    dead_tree((9.6, .8, 0), 9, bark, lean=(-.3, 0), seed=12)

    def shore(own):
        x, y = own.uniform(-14, 14), own.uniform(-3, 6)
        return (x, y, land(x, y)) if abs(x) > 2.2 else None
    reeds(8000, shore, paint('#2f4a54', stains=0), tall=(.4, 1.2), width=.022)
