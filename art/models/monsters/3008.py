"""The seer's small servant: a hood, an eye, and not much else."""
import os
import sys

sys.path.insert(0, os.path.dirname(__file__))
from cloth import *
from eyehead import *
from finish import *
from limbs import *
from small import *

NAME = 'r_3008_1'
B = monster_bones(SERVANT)
reset()
parts = set_head([eyeball(260), *lids(), *lashes(5), hood(900)])


def put(*new):
    parts.extend(new)


put(
    torso_weights(
        torso(
            'robe',
            [(0.066, 0.345), (0.092, 0.37), (0.092, 0.44), (0.088, 0.52), (0.092, 0.58), (0.086, 0.63), (0.060, 0.67)],
            14,
            depth=0.9,
            hump=0.02,
            cap0=True,
        ),
        B,
    )
)


def gown(off):
    def shape(an, t):
        return lerp(0.092, 0.195, t**0.8) + 0.010 * t * np.cos(an * 9) - off, 0.9 + 0.15 * t, lerp(0.50, 0.065 + 0.02 * np.abs(np.sin(an * 6)), t)

    return shape


put(tail_weights(open_sheet('gown', 20, 25, 6, gown(0)), B))
put(tail_weights(open_sheet('lining', 20, 25, 6, gown(0.005), flip=True, density=0.5), B))
put(*both(sleeve(B, [0.028, 0.050, 0.050, 0.040, 0.034, 0.036, 0.040, 0.044, 0.046], columns=7)))
put(*both(claw_hand(SERVANT, 420, 1.1, 1.05)))
put(*both(leg(B, [0.020, 0.034, 0.034, 0.026, 0.022, 0.024, 0.022, 0.019, 0.019], columns=6)))
put(*both(pointed_shoe(B, 160, curl=0.8)))

HAND = plain(('#8d7f93', '#2c1f33', '#cbbccb'))
hem = lambda c: mix(plain(ROBE)(c), K['gold'], 0.75 * sstep(0.93, 0.94, c.t))
BRUSHES = dict(
    on_head(HEAD_BRUSHES),
    robe=plain(ROBE),
    gown=hem,
    lining=CRIMSON,
    sleeve=hem,
    claw=lambda c: mix(HAND(c), hexc('#120a14'), 0.95 * sstep(0.22, 0.34, c.u)),
    leg=plain(('#1c1830', 'ink', '#5a5484')),
    shoe=plain(('#1c1830', 'ink', '#8a80b8')),
)
figure = paint_monster(NAME, parts, BRUSHES, on_head(HEAD_GLOW), 512, 128)
write_model(figure, B)
bone = lambda name: bone_path(NAME, B, name)
write_record(
    NAME,
    'servant_clips.glb',
    [
        dict(
            path=bone('Bip001 Head') + '/eyelight',
            position=[0, 0.20, 0.24],
            sprite=dict(map='glow.png', width=0.70, height=0.70, color=[0.50, 0.17, 0.05], flicker=0.04),
        ),
        dict(
            path=NAME + '/light',
            position=[0, 0.05, 0.25],
            sprite=dict(map='glow.png', width=2.1, height=2.1, color=[0.26, 0.09, 0.03], facing='ground', flicker=0.04),
        ),
    ],
    walk=steps(6, 1.333),
)
