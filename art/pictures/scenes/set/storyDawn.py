"""Victory: the sun rises beside the house, and they run toward us over the long boardwalk, hand in hand."""
from kit.clips import acting
from kit.limbs import arm, leg, stand
from kit.marsh import bat, boardwalk, ground, moon, reeds, water, waves
from kit.mouths import mouth
from kit.shapes import chance, paint
from kit.stage import behind_picture, camera, lamp, night_sky
from set import title

SIZE = (1920, 960)
FINE = 1.25
DEPTH = (6, 190)
SUN = (.659, .522)
POSTER = dict(
    film=1.2, fog=.62, mist=.45, horizon=.58, fog_colours=('#3a2f78', '#ffae7c'), fog_on_figures=0, vignette=.3, steps=9, step=.15,
    pools=[dict(at=(.5, 1.0), reach=(1.7, .26), colour='#1a1034', strength=.8),
           dict(at=(.517, .38), reach=(.52, .42), colour='#1d1848', strength=.55),
           dict(at=SUN, reach=(.95, .34), colour='#ffa25c', strength=.85, far=.93)],
    rays=[dict(at=SUN, reach=1.4, colour='#ffd79a', strength=.28, spare=1, far=.6)],
    glows=[dict(at=SUN, reach=.8, colour='#ff9440', strength=.8, spare=.97, far=.42),
           dict(at=SUN, reach=.36, colour='#ffe9a8', strength=1.15, spare=.85),
           dict(at=(.5, .53), reach=.26, colour='#58e6c4', strength=.4, spare=1)],
    rims=[dict(direction=(.9, .3, .35), colour='#ffc477', strength=1.6, where=(.62, .45)),
          dict(direction=(-.9, .3, .35), colour='#ffc477', strength=1.7, where=(.62, .68)),
          dict(direction=(0, .6, .9), colour='#ffd79a', strength=.6, where=(.6, .68))],
    wisps=[dict(count=18, left=.66, right=.98, top=.35, bottom=.95, colour='#ffd08a', size=2.6)],
)
NEAR = -24  # where the camera stands on the boardwalk
BOARDS = .36  # their height


def land(x, y):
    if y > -6:
        return title.land(x, y)
    return min(waves(x, y), .12 if abs(x) > 3 else -.1)


def build():
    camera((0, NEAR, .92), (0, 10, 2.6), lens=30)
    night_sky([(.03, '#ffb98a'), (.10, '#e8806e'), (.22, '#86508a'), (.36, '#3c3274'), (.6, '#181848')], strength=.75)
    ground(land, paint('#3a4048', stains=.5, stain_size=1.2), near=NEAR - 2)
    water('#2a2a50')
    title.manor(asleep=True)
    title.doorway()
    boardwalk((0, NEAR), 29.5, 4.6, paint('#4c3e44', stains=.4, stain_size=4), bend=.06)
    left_pair()
    right_pair()
    shores()
    moon(behind_picture(1266, 501, 122), 3.6, '#fff0c8')  # the sun, just over the marsh
    lamp('SUN', (23.5, 98, 16), 8.5, '#ffb26a', .02, aim=(0, NEAR, 0))
    lamp('AREA', (1.5, NEAR - 1.5, 3.0), 225, '#ffd6b4', 3, aim=(0, NEAR + 4.5, 1.1))
    lamp('AREA', (.8, NEAR + 8.5, 2.8), 480, '#ffb26a', 1.2, aim=(-1.4, NEAR + 5, 1.2))
    lamp('AREA', (.6, NEAR + 9, 2.8), 420, '#ffb26a', 1.2, aim=(1.9, NEAR + 5.8, 1.3))
    lamp('AREA', (-4.5, NEAR + 7, 2.6), 260, '#6fd8e0', 1.5, aim=(-1.5, NEAR + 4.2, 1.2))


def left_pair():
    girl = acting('r_1001_1', 'run', .12)
    arm(girl, 'L', (.8, -.2, .62), (.02, -.2, 1))
    arm(girl, 'R', (-.5, -.12, -.8), (-.55, -.3, -.7))
    leg(girl, 'L', (.05, -.85, -.5), (0, .25, -1))
    leg(girl, 'R', (-.08, .45, -.9), (0, 1, -.35))
    girl.turn('Head', -6, 0, 8)
    place(girl, 588, 4.75, 10, .02)
    boy = acting('r_1002_1', 'run', .12)
    arm(boy, 'L', (.5, -.2, -.8), (.5, -.45, -.7))
    arm(boy, 'R', (-.8, 0, .45), (-.45, -.2, .9))
    leg(boy, 'R', (-.05, -.8, -.6), (0, .3, -1))
    leg(boy, 'L', (.08, .5, -.85), (0, 1, -.4))
    boy.turn('Head', -4, 0, 12)
    place(boy, 452, 5.3, 14, .05)


def right_pair():
    """They leap."""
    boxer = acting('r_1003_1', 'run', .5)
    arm(boxer, 'R', (-.55, -.1, .85), (-.2, -.2, 1))
    arm(boxer, 'L', (.5, -.1, -.7), (.6, -.1, -.5))
    leg(boxer, 'R', (-.25, -.75, -.35), (-.05, .6, -.8))
    leg(boxer, 'L', (.2, .35, -.8), (.1, 1, -.2))
    boxer.turn('Head', -8, 0, -8)
    place(boxer, 1346, 5.75, -12, .34)
    dame = acting('r_1006_1', 'run', .5)
    arm(dame, 'R', (-.5, -.15, -.7), (-.6, -.3, -.5))
    arm(dame, 'L', (.75, 0, .55), (.5, -.1, .9))
    dame.turn('Head', -5, 0, -10)
    place(dame, 1470, 6.1, -16, .12)


def place(figure, x, depth, facing, lift):
    """At a column of the picture, that far away, laughing."""
    spot = behind_picture(x, 500, depth)
    figure.put((spot.x, spot.y, 0), facing)
    stand(figure, BOARDS + lift)
    mouth(figure, 'laugh')


def shores():
    def shore(own):
        x, y = own.uniform(-22, 22), own.uniform(NEAR + 4, 10)
        height = land(x, y)
        return (x, y, max(height, -.1)) if -.22 < height < .34 and abs(x) > 2.7 else None

    def front(own):
        return own.choice([-1, 1]) * own.uniform(1.75, 3.4), own.uniform(NEAR + 2.2, NEAR + 3), -.25
    reeds(16000, shore, paint('#5a5a58', stains=0), tall=(.5, 1.5), width=.02, heads=paint('#5a3a28', stains=0))
    reeds(260, front, paint('#15122a', stains=0), tall=(.9, 1.5), width=.02, seed=9, heads=paint('#1c1220', stains=0))
    for x, z, span in ((-15, 15, 1.3), (-12.5, 16.6, 1.0), (-17.5, 13.2, .9), (-10.8, 14.6, .7), (-14, 18.2, .8)):
        bat((x, 20, z), span, paint('#1a1230', stains=0), (0, chance.uniform(-25, 10), 0), .25)
