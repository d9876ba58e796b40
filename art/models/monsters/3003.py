"""The stilt walker's servant: a cap that is larger than its body, and two short stilts."""
from cloth import *
from jesterhead import *
from limbs import *
from servant import *

servant = Servant('r_3003_1')
B = servant.bones
servant.put_head(face(np.random.RandomState(6), 700, 300, 11) + cap())
servant.put(*ruff('ruff', 10, 0.050, 0.175, 0.640, 0.022, 0.025, rows=3, tilt=0.10, thick=0.008))
jacket = [(0.066, 0.345), (0.098, 0.37), (0.104, 0.43), (0.096, 0.50), (0.090, 0.56), (0.074, 0.61), (0.042, 0.65)]
servant.put(torso(B, 'jacket', jacket, 14, depth=0.90, hump=0.02))


def points(an, t):
    return lerp(0.092, 0.150, t**0.8), 0.9 + 0.1 * t, lerp(0.475, 0.29 + 0.07 * zigzag(an, 4.5) * t, t)


servant.put(*skirt(B, 'motley', 'lining', 20, 28, 4, points, 0.005))
servant.put_pairs(
    sleeve(B, [0.030, 0.050, 0.052, 0.036, 0.026, 0.028, 0.028, 0.024, 0.020], columns=6),
    claw_hand(SERVANT, 400, 1.15, 1.05),
    leg(B, [0.020, 0.040, 0.046, 0.042, 0.030, 0.032, 0.034, 0.030, 0.018], columns=7, reach=0.5),
    stilt(B, (0.35, 0.5, 0.9, 0.92, 1.0), [0.013, 0.013, 0.011, 0.017, 0.015], 6),
)

servant.shine('Bip001 Head', 'belllight', 0.34, [0.55, 0.24, 0.07], 0.08, at=[[0.385, 0.245, 0], [-0.385, 0.245, 0]])
servant.light_floor(2.0, [0.22, 0.09, 0.03], 0.06)
servant.save(
    dict(
        on_head(HEAD_BRUSHES),
        ruff=RUFF,
        jacket=motley(NIGHT, RED),
        motley=motley(RED, NIGHT),
        lining=CRIMSON,
        sleeve=plain(NIGHT),
        claw=CLAW,
        leg=lambda c: mix(plain(NIGHT)(c), STRIPE(c), ((c.s * 6) % 1 < 0.5) * 1.0),
        stilt=WOOD,
    ),
    on_head(HEAD_GLOW),
)
