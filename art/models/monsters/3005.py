"""The doll maker's servant: one of her dolls, still on its threads."""
from cloth import *
from dollhead import *
from limbs import *
from servant import *

servant = Servant('r_3005_1')
B = servant.bones
servant.put_head(face(700, 200) + hair(np.random.RandomState(2)))
wood, ends = cross(1.33, 0.22, 0.10)
servant.put(*wood)
bodice = [(0.060, 0.345), (0.086, 0.37), (0.080, 0.43), (0.064, 0.50), (0.074, 0.56), (0.068, 0.61), (0.038, 0.655)]
servant.put(torso(B, 'bodice', bodice, 14, depth=0.85, hump=0.02))


def folds(an, t):
    return lerp(0.070, 0.185, t**0.7) + 0.012 * t * np.cos(an * 10), 0.9 + 0.15 * t, lerp(0.485, 0.155 + 0.02 * np.abs(np.sin(an * 5)), t)


servant.put(*skirt(B, 'skirt', 'lining', 16, 27, 5, folds, 0.005))
servant.put_pairs(
    sleeve(B, [0.030, 0.058, 0.060, 0.034, 0.020, 0.022, 0.020, 0.018, 0.020], columns=7),
    claw_hand(SERVANT, 400, 1.05, 1.10),
    leg(B, [0.020, 0.036, 0.036, 0.028, 0.024, 0.024, 0.022, 0.019, 0.019], columns=6),
    pointed_shoe(B, 160, curl=0.3),
)
THIN = 0.0022
for side in 'LR':
    for joint, bone in (('wrist', 'Bip001 %s Hand' % side), ('elbow', 'Bip001 %s Forearm' % side)):
        servant.put(thread(ends[joint + side], B[bone][0], bone, THIN))
servant.put(thread(ends['back'], a3(0, 0.07, 0.60), 'Bip001 Spine1', THIN))

DRESS = plain(('#7e1526', '#2a0512', '#d0707a'))
servant.shine('Bip001 Head', 'eyelight', 0.24, [0.9, 0.22, 0.06], 0.04, position=[-0.057, 0.205, 0.19])
servant.light_floor(1.9, [0.22, 0.04, 0.02], 0.05)
servant.save(
    dict(
        on_head(HEAD_BRUSHES),
        bodice=DRESS,
        skirt=lambda c: mix(DRESS(c), plain(('bone', 'bone_dark', 'white'))(c), sstep(0.84, 0.86, c.t)),
        lining=plain(('#33273f', '#110a18', '#6f5e8c')),
        sleeve=DRESS,
        claw=lambda c: mix(PORCELAIN(c), STEEL(c), sstep(0.20, 0.24, c.u)),
        leg=lambda c: mix(PORCELAIN(c), hexc('#7e1526'), ((c.t * 9) % 1 < 0.5) * 0.9),
        shoe=plain(('#1f1626', 'ink', '#7a6a8c')),
    ),
    on_head(HEAD_GLOW),
)
