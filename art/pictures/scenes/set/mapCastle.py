"""She has run all the way down the stairs. His arm is longer than the hall."""
from kit.building import at, inside
from kit.clips import acting
from kit.limbs import arm, leg, reach, stand
from kit.mouths import mouth
from kit.stage import behind_picture, lamp
from mathutils import Vector

SIZE = (976, 491)
FINE = 1.25
SAMPLES = 14
DEPTH = (3, 50)
POSTER = dict(
    film=1.3, fog=.65, mist=.35, horizon=.6, fog_colours=('#0a0c24', '#2c4a80'), fog_on_figures=.06, hatch=0, crease=.25, vignette=.55,
    pools=[dict(at=(.5, -.05), reach=(1.3, .35), colour='#070818', strength=.5)],
    rims=[dict(direction=(0, .5, .8), colour='#a9c8ff', strength=.9)],
    wisps=[dict(count=14, left=.2, right=.8, top=.1, bottom=.9, colour='#ffb45c', size=2.4)],
)


def build():
    inside((1.2, 1.5, 5.5), (-.3, 2.7, 26), lens=23, baked=.55, flames=9)
    girl = acting('r_1001_1', 'run', .12)
    leg(girl, 'L', (.1, -.75, -.65), (.05, .1, -1))
    leg(girl, 'R', (-.1, .3, -1), (0, .95, -.2))
    arm(girl, 'L', (.75, -.5, .1), (.4, -.8, .45))
    arm(girl, 'R', (-.75, .3, -.5), (-.4, -.5, .7))
    place = behind_picture(720, 400, 5)
    girl.put((place.x, place.y, 0), 180 - 10, 1.3)
    stand(girl, .02)
    mouth(girl, 'fright')
    lamp('AREA', behind_picture(820, 40, 1.8), 28, '#ffe6d0', 1, aim=girl.at('Head'))

    boss = acting('r_2001_1', 'stand', .3)
    place = behind_picture(240, 400, 5.2)
    boss.put((place.x, place.y, 0), 180 + 16, 1.2)
    stand(boss, .02)
    reach(boss, 'L', behind_picture(390, 100, 5), behind_picture(580, 95, 4.6), behind_picture(660, 150, 4.4))
    fire, crown = sum(boss.flames(), Vector()) / 5, boss.at('Head')
    lamp('POINT', fire + Vector((0, .2, -.1)), 22, '#ffa050', .12)
    lamp('POINT', crown + Vector((0, 1, .3)), 26, '#ffb060', .2)
