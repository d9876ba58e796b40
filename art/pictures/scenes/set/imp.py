"""The little devil of the fortune cards: the stilt walker's servant."""
from kit.clips import acting
from kit.limbs import arm, leg, stand
from kit.stage import ambient, camera, lamp
from kit.still import LOOK

SIZE = (440, 480)
CLEAR = True
SAMPLES = 28
DEPTH = (3, 12)
PAINT = LOOK


def build():
    imp = acting('r_3003_1', 'stand', .3)
    imp.rig.pose.bones['Bip001 Head'].scale = (1.35,) * 3
    for side, out in (('L', 1), ('R', -1)):
        arm(imp, side, (out * .85, -.3, .2), (out * .35, -.5, .8), (0, -.6, .7))
        leg(imp, side, (out * .6, -.55, -.5), (-out * .1, .35, -.9))
    imp.turn('Head', 4, 0, -6)
    imp.put((0, 0, 0), 6)
    stand(imp, 0)
    low, high = imp.bounds()
    middle = high.z * .5
    ambient('#4a3448', .7)
    lamp('AREA', (-2.4, -4, high.z + 1), 420, '#ffdcae', 1.4, aim=(0, 0, middle))
    lamp('AREA', (2.6, 2, high.z), 300, '#ff5a3c', 1.2, aim=(0, 0, middle))
    lamp('POINT', (0, -1.6, .2), 30, '#ff6a3c', .4)
    shown = max(high.z * 1.06, (high.x - low.x) * 1.06 * SIZE[1] / SIZE[0])
    aim = ((low.x + high.x) / 2, 0, shown * .5 - high.z * .03)
    camera((aim[0] - .4, -7, aim[2] + .3), aim, lens=36 * 7 / shown)
