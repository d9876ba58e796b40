"""All of them, hand in hand over the long boardwalk. Behind them the candles go out, before them it is morning."""
from kit.cast import Figure
from kit.company import hiders
from kit.manor import gable, tower
from kit.marsh import bat, boardwalk, dead_tree, ground, hill, reeds, water, waves
from kit.shapes import box, chance, paint
from kit.stage import camera, lamp, night_sky

SIZE = (1920, 960)
DEPTH = (6, 70)
PAINT = dict(fog=.6, mist=.7, horizon=.56, fog_colours=('#4a3f6a', '#f2b98a'), crease=.45, roughness=.3, bloom=.5, vignette=.45, hatch=.2,
             rays=[dict(at=(.78, .42), reach=1.1, colour='#ffd9a0', strength=.4)],
             wisps=[dict(count=14, left=.2, right=.8, top=.5, bottom=.95, colour='#fff0c8', size=3)])


def land(x, y):
    return waves(x, y) + hill(x, y, (-10, 30), 4.2, 9) + hill(x, y, (-7, 2), .9, 3) + hill(x, y, (7.5, 1), .9, 3)


def build():
    night_sky([(.03, '#ffd9a4'), (.13, '#f29a78'), (.27, '#8a6a9c'), (.6, '#2f3a70')], strength=1.0)
    ground(land, paint('#4a5048', stains=.5, stain_size=1.2))
    water('#2a2a48')
    manor()
    boardwalk((0, -9), 40, 2.6, paint('#7a5a48', stains=.4, stain_size=4), bend=.12)
    for (x, y, facing), (model, pose) in zip(((-.85, -1.3, 8), (.45, -1.7, -4), (-.2, .3, 2), (1.05, .1, -8)), hiders(('run',) * 4)):
        Figure(model).pose(pose).put((x, y, .36), facing, 1.45)
    reeds(21000, shore, paint('#6a6a50', stains=0), tall=(.5, 1.6), width=.02, heads=paint('#5a3a28', stains=0))
    bark = paint('#2a2034', stains=.3)
    dead_tree((-10.4, -1.6, .2), 9, bark, lean=(.3, 0), seed=5)
    for i, (x, y, tall) in enumerate(((16, 16, 7), (-22, 18, 8), (22, 30, 9))):
        dead_tree((x, y, land(x, y) - .2), tall, bark, forks=4, seed=30 + i)
    for x, z, span in ((8, 9.4, 1.1), (10, 8.4, .8), (6.6, 8.2, .7)):
        bat((x, 26, z), span, paint('#3a2a48', stains=0), (0, chance.uniform(-20, 20), 0))
    lamp('SUN', (40, 60, 16), 3.2, '#ffc890', .05, aim=(0, 0, 0))
    lamp('AREA', (4, -10, 5), 360, '#ffd9b8', 3, aim=(0, -1, 1.4))


def shore(own):
    x, y = own.uniform(-24, 24), own.uniform(-7, 26)
    height = land(x, y)
    return (x, y, max(height, -.1)) if -.22 < height < .34 and abs(x) > 1.9 else None


def manor():
    wall, roof = paint('#5a4f6a', stains=.35), paint('#3a3054', stains=.35, stain_size=5)
    x, y, z = -9, 30, 3.8
    box((x, y, z + 2), (8, 4, 5), wall, bevel=.1)
    gable((x, y, z + 4.4), 8.8, 4.8, 3.6, roof)
    for dx, dy, dz, radius, tall, hat, lean in ((-4.6, -.6, 0, 1.35, 7.5, 5, -.5), (4.5, -.3, -.3, 1.1, 6, 4.4, .5), (.9, 1.5, 2, 1.5, 8.5, 6.5, .7)):
        tower((x + dx, y + dy, z + dz), radius, tall, hat, wall, roof, lean=lean, windows=2, light='#7a5a3a')
    camera((.4, -9.6, 2.0), (-.5, 6, 2.5), lens=27)
