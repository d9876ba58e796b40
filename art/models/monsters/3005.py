"""The doll maker's small servant: one of her dolls, still on its threads."""
import os
import sys

sys.path.insert(0, os.path.dirname(__file__))
from cloth import *
from dollhead import *
from finish import *
from limbs import *
from small import *

NAME = 'r_3005_1'
B = monster_bones(SERVANT)
reset()
rng = np.random.RandomState(2)
parts = set_head(face(700, 200) + hair(rng))
wood, ends = cross(1.33, 0.22, 0.10)


def put(*new):
    parts.extend(new)


put(*wood)
put(
    torso_weights(
        torso(
            'bodice',
            [(0.060, 0.345), (0.086, 0.37), (0.080, 0.43), (0.064, 0.50), (0.074, 0.56), (0.068, 0.61), (0.038, 0.655)],
            14,
            depth=0.85,
            hump=0.02,
            cap0=True,
        ),
        B,
    )
)


def skirt(off):
    def shape(an, t):
        return lerp(0.070, 0.185, t**0.7) + 0.012 * t * np.cos(an * 10) - off, 0.9 + 0.15 * t, lerp(0.485, 0.155 + 0.02 * np.abs(np.sin(an * 5)), t)

    return shape


put(tail_weights(open_sheet('skirt', 16, 27, 5, skirt(0)), B))
put(tail_weights(open_sheet('lining', 16, 27, 5, skirt(0.005), flip=True, density=0.5), B))
put(*both(sleeve(B, [0.030, 0.058, 0.060, 0.034, 0.020, 0.022, 0.020, 0.018, 0.020], columns=7)))
put(*both(claw_hand(SERVANT, 400, 1.05, 1.10)))
put(*both(leg(B, [0.020, 0.036, 0.036, 0.028, 0.024, 0.024, 0.022, 0.019, 0.019], columns=6)))
put(*both(pointed_shoe(B, 160, curl=0.3)))
for n, s in (('L', 1), ('R', -1)):
    put(
        thread(ends['wrist' + n], B['Bip001 %s Hand' % n][0], 'Bip001 %s Hand' % n, 0.0022),
        thread(ends['elbow' + n], B['Bip001 %s Forearm' % n][0], 'Bip001 %s Forearm' % n, 0.0022),
    )
put(thread(ends['back'], a3(0, 0.07, 0.60), 'Bip001 Spine1', 0.0022))

DRESS, SKIN_ = plain(('#7e1526', '#2a0512', '#d0707a')), plain(('#e2cdbd', '#6a4454', 'white'))
head_brushes, head_glow = on_head(HEAD_BRUSHES), on_head(HEAD_GLOW)
BRUSHES = dict(
    head_brushes,
    bodice=DRESS,
    skirt=lambda c: mix(DRESS(c), plain(('bone', 'bone_dark', 'white'))(c), sstep(0.84, 0.86, c.t)),
    lining=plain(('#33273f', '#110a18', '#6f5e8c')),
    sleeve=DRESS,
    claw=lambda c: mix(SKIN_(c), plain(('#9aa0b8', '#2a2a44', 'white'))(c), sstep(0.20, 0.24, c.u)),
    leg=lambda c: mix(SKIN_(c), hexc('#7e1526'), ((c.t * 9) % 1 < 0.5) * 0.9),
    shoe=plain(('#1f1626', 'ink', '#7a6a8c')),
)
figure = paint_monster(NAME, parts, BRUSHES, head_glow, 512, 128)
write_model(figure, B)
bone = lambda name: bone_path(NAME, B, name)
write_record(
    NAME,
    'servant_clips.glb',
    [
        dict(
            path=bone('Bip001 Head') + '/eyelight',
            position=[-0.057, 0.205, 0.19],
            sprite=dict(map='glow.png', width=0.24, height=0.24, color=[0.9, 0.22, 0.06], flicker=0.04),
        ),
        dict(
            path=NAME + '/light',
            position=[0, 0.05, 0.1],
            sprite=dict(map='glow.png', width=1.9, height=1.9, color=[0.22, 0.04, 0.02], facing='ground', flicker=0.05),
        ),
    ],
    walk=steps(6, 1.333),
)
