"""The gambler's small servant: a hat, a grin, and a playing card for a body."""
import os
import sys

sys.path.insert(0, os.path.dirname(__file__))
from cardhead import *
from cloth import *
from finish import *
from limbs import *
from small import *

NAME = 'r_3004_1'
B = monster_bones(SERVANT)
reset()
rng = np.random.RandomState(14)
parts = set_head(face(rng, 700, 320, 10) + hat(0.24, 0.045))


def put(*new):
    parts.extend(new)


put(
    torso_weights(
        torso(
            'coat',
            [(0.050, 0.345), (0.072, 0.37), (0.070, 0.43), (0.060, 0.50), (0.066, 0.56), (0.060, 0.61), (0.036, 0.65)],
            12,
            depth=0.75,
            hump=0.015,
            cap0=True,
        ),
        B,
    )
)
for y, suit in ((-0.075, 0), (0.080, 1)):  # like a sandwich man, one card before and one behind
    for sheet in card((0, y, 0.430), (0, 0.02, 1), (0, y, 0), 0.370, suit):
        put(sheet.weights({'Bip001 Spine1': sstep(0.40, 0.60, sheet.V[:, 2]), 'Bip001 Pelvis': 1 - sstep(0.40, 0.60, sheet.V[:, 2])}))
for i in range(5):
    a = math.radians((i - 2) * 34)
    out = a3(math.sin(a), 0.25, math.cos(a) * 0.8)
    for sheet in card(a3(0, 0.045, 0.640) + out * 0.115, out, (0, -1, 0.3), 0.12, i % 4):
        put(sheet.bone('Bip001 Spine1'))
put(*both(sleeve(B, [0.028, 0.046, 0.044, 0.030, 0.022, 0.024, 0.022, 0.018, 0.020], columns=6)))
put(*both(claw_hand(SERVANT, 420, 1.1, 1.05)))
put(*both(leg(B, [0.020, 0.036, 0.036, 0.028, 0.022, 0.024, 0.022, 0.018, 0.018], columns=6)))
put(*both(pointed_shoe(B, 170, curl=1.0)))

DARK = plain(('#33273f', '#110a18', '#7a6a98'))
BRUSHES = dict(
    on_head(HEAD_BRUSHES),
    card=paint_card,
    cardback=paint_back,
    coat=DARK,
    sleeve=DARK,
    claw=lambda c: mix(plain(('#e4d8d0', '#6a5070', 'white'))(c), hexc('#8c0f24'), sstep(0.28, 0.34, c.u)),
    leg=DARK,
    shoe=plain(('#6e1226', 'ink', '#c0606a')),
)
figure = paint_monster(NAME, parts, BRUSHES, dict(on_head(HEAD_GLOW), card=glow_card), 512, 128)
write_model(figure, B)
bone = lambda name: bone_path(NAME, B, name)
write_record(
    NAME,
    'servant_clips.glb',
    [
        dict(
            path=bone('Bip001 Spine') + '/cardlight',
            position=[0, 0.0, 0.12],
            sprite=dict(map='glow.png', width=0.6, height=0.6, color=[0.40, 0.09, 0.03], flicker=0.06),
        ),
        dict(
            path=NAME + '/light',
            position=[0, 0.05, 0.1],
            sprite=dict(map='glow.png', width=1.9, height=1.9, color=[0.22, 0.05, 0.02], facing='ground', flicker=0.06),
        ),
    ],
    walk=steps(6, 1.333),
)
