"""The village took root, and the Elder's lit eyes follow her. She has heard wood knock on the cobbles: somebody walks on stilts."""
from kit.building import Building, at
from kit.clips import acting
from kit.limbs import arm, leg, reach, stand
from kit.manor import lantern
from kit.mouths import mouth
from kit.stage import ambient, behind_picture, camera, lamp
from mathutils import Vector

SIZE = (976, 491)
FINE = 1.25
SAMPLES = 18
DEPTH = (5, 70)
GROUND = 15.08
POSTER = dict(
    film=1.35, fog=.7, mist=.45, horizon=.62, fog_colours=('#0a1230', '#2c5a74'), fog_on_figures=.1, hatch=0, crease=.25, vignette=.55,
    pools=[dict(at=(.5, -.05), reach=(1.3, .35), colour='#070c20', strength=.55), dict(at=(.3, 1), reach=(.5, .3), colour='#070c20', strength=.4)],
    rims=[dict(direction=(-.3, .6, .7), colour='#a9d8ff', strength=.9)],
    glows=[dict(at=(x, .37), reach=.2, colour='#ffa83c', strength=.5, spare=.95) for x in (.445, .53)],
    wisps=[dict(count=14, left=.1, right=.95, top=.4, bottom=.95, colour='#ffc36a', size=2.4)],
)


def build():
    ambient('#1c3d63', .25)
    forest = Building('forest', baked=.8)
    eye = (-52, 16.3, 62.5)
    forest.light_flames(eye, 40, energy=9, apart=2)
    camera(at(*eye), at(-74, 18.2, 62.5), lens=24)
    child()
    hunter()


def child():
    girl = acting('r_1001_1', 'run', .12)
    leg(girl, 'L', (.1, -.75, -.65), (.05, .1, -1))
    leg(girl, 'R', (-.1, .3, -1), (0, .95, -.2))
    girl.turn('Head', 2, 0, 20)
    place = behind_picture(690, 440, 4.9)
    girl.put((place.x, place.y, 0), 90 - 26, 1.25)
    stand(girl, GROUND)
    arm(girl, 'R', (-.6, -.5, -.5), (-.3, -.85, .2))
    mouth(girl, 'fright')
    hand = girl.at('R Hand')
    lantern((hand.x, hand.y, hand.z - .3), .8, 0)
    lamp('POINT', (hand.x + .2, hand.y, hand.z - .2), 7, '#ffa545', .12)
    lamp('AREA', behind_picture(760, 100, 1.5), 20, '#ffe0bb', 1, aim=girl.at('Head'))


def hunter():
    boss = acting('r_2003_1', 'walk', .3)
    place = behind_picture(190, 330, 11)
    boss.put((place.x, place.y, 0), 90 + 20, 1.7)
    stand(boss, GROUND)
    face = boss.at('Head')
    lamp('POINT', face + Vector((1.6, 0, .3)), 60, '#ff6a3c', .3)
