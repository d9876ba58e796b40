"""The umbrella lady's servant, which wears an umbrella as a hat and hops on wooden clogs."""
from cloth import *
from limbs import *
from rainhead import *
from servant import *

servant = Servant('r_3006_1')
B = servant.bones
rng = np.random.RandomState(19)
servant.put_head(face(rng, 620, 300, 9) + hair(rng, 0.44, 9, 4))
for part in umbrella(0.36, 9, 0.20, 0.20):
    if part.name not in ('rib', 'pole'):
        servant.put(part.xform(T(0, 0.01, 1.00)).bone('Bip001 Head'))
coat = [(0.062, 0.345), (0.086, 0.37), (0.082, 0.43), (0.068, 0.50), (0.076, 0.56), (0.070, 0.61), (0.040, 0.655)]
servant.put(torso(B, 'coat', coat, 14, depth=0.85, hump=0.02))


def skirts(an, t):
    return lerp(0.074, 0.170, t**0.8) + 0.008 * t * np.sin(an * 9), 0.88 + 0.17 * t, lerp(0.485, 0.115 + 0.03 * np.abs(np.sin(an * 6)), t)


servant.put(*skirt(B, 'skirts', 'coatlining', 30, 23, 5, skirts, 0.005))
servant.put_pairs(
    sleeve(B, [0.028, 0.050, 0.050, 0.040, 0.034, 0.036, 0.040, 0.044, 0.046], columns=7),
    claw_hand(SERVANT, 380, 1.05, 1.05),
    leg(B, [0.020, 0.034, 0.034, 0.026, 0.022, 0.024, 0.022, 0.019, 0.019], columns=6),
    pointed_shoe(B, 150, curl=0.1),
)

servant.shine('Bip001 Head', 'hatlight', 0.95, [0.45, 0.09, 0.03], 0.07, height=0.75, position=[0, 0.42, 0])
servant.light_floor(2.1, [0.28, 0.06, 0.02], 0.06)
servant.save(
    dict(
        on_head(HEAD_BRUSHES),
        **LEGWEAR,
        coat=lambda c: mix(COAT(c), K['crimson'], 0.9 * (np.abs(c.P[:, 2] - 0.485) < 0.026)),
        skirts=edged(COAT, 'crimson', 0.94, 0.95, 0.85),
        coatlining=CRIMSON,
        sleeve=COAT,
        claw=tipped(DROWNED, '#1c0a18', 0.26, 0.36, 0.95),
    ),
    on_head(HEAD_GLOW),
)
