"""The seal is broken. Three are through; the fourth still has a hand to hold on to."""
from kit.cast import Figure
from kit.company import POSES, hiders
from kit.manor import bricks
from kit.marsh import boardwalk, dead_tree, ground, hill, reeds, waves
from kit.shapes import arch, arched_slab, box, lathe, paint
from kit.stage import camera, lamp, night_sky

SIZE = (1920, 960)
DEPTH = (5, 50)
PAINT = dict(fog=.5, mist=.5, horizon=.66, fog_colours=('#141a38', '#3f8a94'), crease=.45, roughness=.3, bloom=.6,
             rays=[dict(at=(.5, .5), reach=1.1, colour='#8df5da', strength=.5)],
             wisps=[dict(count=40, left=.2, right=.8, top=.1, bottom=.95, colour='#c8fff0', size=4)])


def land(x, y):
    return waves(x, y, level=.1) + hill(x, y, (0, 8), .9, 9, 5)


def build():
    night_sky([(.06, '#4a6a9c'), (.2, '#2a3a70'), (.4, '#171c44'), (.64, '#0a0c22')])
    ground(land, paint('#2c3a40', stains=.5, stain_size=1.2))
    stone = paint('#6a7088', stains=.35, stain_size=2.5)
    y, foot = 7, 1.0
    arched_slab((0, y + .3, foot), 3.6, 5.4, .1, paint('#b8fff0', glow=2.4, stains=0), pointed=.3)
    arch((0, y, foot), 3.6, 5.4, 1.1, .8, stone, pointed=.3)
    for side in (-1, 1):
        box((side * 6.2, y + .4, 2.9), (7, 1.2, 5.2), stone, bevel=.1)
        bricks((side * 6, y - .2, 1.2), 6, 3.8, paint('#8a90a8', stains=.3), count=16, seed=6 + side)
        lathe((side * 3.5, y - .6, .6), [(.6, 0), (.5, .3), (.44, 3.8), (.62, 4.1), (.62, 4.4)], stone, sides=8, smooth=False, bevel=.04)
    boardwalk((0, -8), 14.6, 2.8, paint('#5a4a48', stains=.4, stain_size=4), rise=1.0)
    for (x, deep, facing), (model, pose) in zip(((-.9, 4.6, 176), (.2, 3.9, 184), (1.0, 4.9, 190)), hiders(('run',) * 3)):
        Figure(model).pose(pose).put((x, deep, 1.07), facing, 1.15)
    Figure('r_1001_1').pose(POSES['run']).put((-.5, .4, 1.07), 172, 1.2)
    Figure('r_2001_1').pose(POSES['reach']).put((2.5, -3.0, .7), 152, 1.35)
    bark = paint('#12122a', stains=.3)
    dead_tree((-9, .4, 0), 9, bark, lean=(.3, 0), seed=5)
    dead_tree((9.6, .8, 0), 9, bark, lean=(-.3, 0), seed=12)

    def shore(own):
        x, deep = own.uniform(-14, 14), own.uniform(-5, 6)
        return (x, deep, land(x, deep)) if abs(x) > 1.9 else None
    reeds(8000, shore, paint('#2f4a54', stains=0), tall=(.4, 1.2), width=.022)
    lamp('AREA', (0, y - .6, 3.8), 900, '#7ff5da', 3, aim=(0, -4, 1))
    lamp('POINT', (2.6, -5, 4.2), 130, '#ff6a3c', .4)
    lamp('AREA', (-5, -9, 6), 300, '#9fb0e8', 4, aim=(0, 0, 1.4))
    camera((-.6, -8.6, 2.6), (.1, 6, 3.1), lens=27)
