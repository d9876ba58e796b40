"""The seer's servant: a hood with a single eye."""
from cloth import *
from eyehead import *
from limbs import *
from servant import *

servant = Servant('r_3008_1')
B = servant.bones
servant.put_head([eyeball(260), *lids(), *lashes(5), hood(900)])
robe = [(0.066, 0.345), (0.092, 0.37), (0.092, 0.44), (0.088, 0.52), (0.092, 0.58), (0.086, 0.63), (0.060, 0.67)]
servant.put(torso(B, 'robe', robe, 14, depth=0.9, hump=0.02))


def gown(an, t):
    return lerp(0.092, 0.195, t**0.8) + 0.010 * t * np.cos(an * 9), 0.9 + 0.15 * t, lerp(0.50, 0.065 + 0.02 * np.abs(np.sin(an * 6)), t)


servant.put(*skirt(B, 'gown', 'lining', 20, 25, 6, gown, 0.005))
servant.put_pairs(
    sleeve(B, [0.028, 0.050, 0.050, 0.040, 0.034, 0.036, 0.040, 0.044, 0.046], columns=7),
    claw_hand(SERVANT, 420, 1.1, 1.05),
    leg(B, [0.020, 0.034, 0.034, 0.026, 0.022, 0.024, 0.022, 0.019, 0.019], columns=6),
    pointed_shoe(B, 160, curl=0.8),
)

HEMMED = edged(plain(ROBE), 'gold', 0.93, 0.94, 0.75)
servant.shine('Bip001 Head', 'eyelight', 0.70, [0.50, 0.17, 0.05], 0.04, position=[0, 0.20, 0.24])
servant.light_floor(2.1, [0.26, 0.09, 0.03], 0.04, ahead=0.25)
servant.save(
    dict(
        on_head(HEAD_BRUSHES),
        **LEGWEAR,
        robe=plain(ROBE),
        gown=HEMMED,
        lining=CRIMSON,
        sleeve=HEMMED,
        claw=tipped(HAND, '#120a14', 0.22, 0.34, 0.95),
    ),
    on_head(HEAD_GLOW),
)
