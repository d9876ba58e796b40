"""Defeat: his arm reaches over the whole hall and hangs her beside her friends."""
from kit.building import at, inside
from kit.clips import acting
from kit.limbs import arm, leg, reach
from kit.mouths import mouth
from kit.shapes import paint, tube
from kit.stage import behind_picture, lamp, on_picture
from mathutils import Vector

SIZE = (1920, 960)
FINE = 1.25
DEPTH = (2, 30)
FIRE = (.735, .20)
POSTER = dict(
    film=1.5, fog=.55, mist=.35, horizon=.66, fog_colours=('#0c0920', '#5a1a2a'), fog_on_figures=.06, vignette=.45, bloom=.6, hatch=0, saturation=1.1,
    pools=[dict(at=(.517, .50), reach=(.48, .46), colour='#0d0a1e', strength=.62), dict(at=(.5, .0), reach=(1.2, .25), colour='#0a0818', strength=.6)],
    glows=[dict(at=FIRE, reach=.75, colour='#ff9a3c', strength=.55, spare=.97), dict(at=(.2, .2), reach=.45, colour='#ff8a3c', strength=.4, spare=.97)],
    rims=[dict(direction=(.9, .2, .1), colour='#ff4a34', strength=.9, where=(.42, .38)),
          dict(direction=(-.9, .2, .1), colour='#ff5a3c', strength=.5, where=(.6, .65)),
          dict(direction=(.2, .0, 1), colour='#ffb45c', strength=1.0, where=(.6, .65))],
    wisps=[dict(count=26, left=.62, right=.9, top=.12, bottom=.75, colour='#ffb45c', size=2.4),
           dict(count=10, left=.05, right=.35, top=.05, bottom=.6, colour='#ff8a4c', size=2.4, seed=3)],
)
NEAR = -12.5  # where the camera stands


def build():
    inside((0, 1.3, 12.5), (0, 1.75, 0), lens=30, baked=.22)
    hunter = puppeteer()
    girl = newest_puppet()
    fingers = sorted(hunter.flames(), key=lambda flame: on_picture(flame)[0])
    thread = paint('#ffd58a', glow=.9, stains=0)
    for flame, joint in ((fingers[0], girl.at('R Hand')), (fingers[3], girl.at('Head') + Vector((0, 0, .12))), (fingers[4], girl.at('L Hand'))):
        tube([flame, flame.lerp(joint, .5) + Vector((.02, 0, -.03)), joint], .0055, thread)
    the_lost()
    lamp('AREA', at(.6, 1.6, 10.4), 16, '#b8b4ff', 1.2, aim=at(1.7, 1.5, 6.8))
    lamp('AREA', at(0, 2.2, 1.2), 160, '#ff3a2a', 2.2, aim=at(0, 1.5, 8))
    lamp('AREA', at(5.5, 3.5, 5.2), 260, '#7f9cff', 1.5, aim=at(1.9, 1.2, 6.2))


def puppeteer():
    """His burning fingers are the lamp of the picture."""
    boss = acting('r_2001_1', 'stand', .3)
    boss.turn('Head', -4, 0, 12)
    boss.put((-1.02, NEAR + 3.6, -.985), 6, 1.22)
    reach(boss, 'L', behind_picture(800, 225, 3.9), behind_picture(1320, 172, 4.9), behind_picture(1450, 222, 5.1))
    reach(boss, 'R', behind_picture(395, 985, 3.35), behind_picture(590, 800, 2.75), behind_picture(730, 680, 2.6))
    fire, crown = sum(boss.flames(), Vector()) / 5, boss.at('Head')
    lamp('POINT', (fire.x + .1, fire.y - .25, fire.z + .02), 17, '#ffb478', .12)
    lamp('POINT', (crown.x + .45, crown.y - .9, crown.z + .35), 16, '#ffb060', .15)
    return boss


def newest_puppet():
    girl = acting('r_1001_1', 'stand', .1)
    arm(girl, 'L', (.7, -.1, .7), (.15, -.1, 1))
    arm(girl, 'R', (-.85, -.1, .3), (-.2, -.1, 1))
    leg(girl, 'L', (.15, -.25, -1), (0, .3, -1))
    leg(girl, 'R', (-.05, .1, -1), (0, .5, -1))
    girl.turn('Head', -4, 9, -20)
    girl.put((1.70, NEAR + 5.7, .62), -16)
    mouth(girl, 'fright')
    return girl


def the_lost():
    thread = paint('#8a6a5a', glow=.1, stains=0)
    for model, x, away, height, facing in (('r_1003_1', 3.05, 8.0, .6, -20), ('r_1002_1', 1.75, 8.6, .65, -12), ('r_1006_1', -1.55, 9.4, .6, 14)):
        puppet = acting(model, 'stand', .1, puppet=True)
        for side, out in (('L', 1), ('R', -1)):
            arm(puppet, side, (out * .8, 0, -.3), (out * .3, 0, .9), (out * .3, 0, -.9))
        puppet.turn('Head', 22, 10, 0)
        puppet.put((x, NEAR + away, height), facing)
        for bone in ('L Hand', 'R Hand', 'Head'):
            joint = puppet.at(bone)
            tube([joint, (joint.x, joint.y, joint.z + 3), (joint.x, joint.y, 8)], .006, thread)
