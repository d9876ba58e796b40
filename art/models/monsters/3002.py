"""The listener's servant: large ears, a torn veil, and no eyes."""
from cloth import *
from limbs import *
from servant import *
from veilhead import *

servant = Servant('r_3002_1')
B = servant.bones
servant.put_head(face(np.random.RandomState(8), 640, 330, 12) + ears() + comb(3))


def veil(an, t):
    hem = 0.30 + 0.05 * zigzag(an, 4) + 0.08 * np.abs(an) / pi
    head = 0.148 * np.sin(np.minimum(1, t * 4.5) * pi / 2) ** 0.6
    return head + 0.05 * sstep(0.3, 1, t) + (0.004 + 0.012 * t) * np.sin(an * 9), 1.04 + 0.2 * t, lerp(1.09, hem, t)


for sheet in lined('veil', 'veilinside', 150, 19, 8, veil, 0.005, lining_density=0.4):
    z = sheet.V[:, 2]
    servant.put(loose_weights(sheet, sstep(0.84, 0.68, z), sstep(0.66, 0.42, z)))
bodice = [(0.066, 0.345), (0.092, 0.37), (0.088, 0.43), (0.070, 0.49), (0.080, 0.56), (0.072, 0.61), (0.040, 0.655)]
servant.put(torso(B, 'bodice', bodice, 14, depth=0.85, hump=0.02))
HEART = a3(0, -0.070, 0.555)
servant.put(
    Sdf()
    .ell(HEART + a3(0.010, 0, 0.008), 0.018)
    .ell(HEART + a3(-0.010, 0, 0.008), 0.018, k=0.006)
    .cap(HEART, HEART - a3(0, 0, 0.024), 0.017, 0.004, k=0.01)
    .part('heart', HEART - 0.05, HEART + 0.05, 0.005, 110)
    .bone('Bip001 Spine1')
)


def petals(an, t):
    hem = 0.075 + 0.06 * zigzag(an, 5.5) * t
    return lerp(0.076, 0.20, t**0.75) + 0.014 * t * np.cos(an * 11), 0.85 + 0.2 * t, lerp(0.475, hem, t)


servant.put(*skirt(B, 'skirt', 'skirtlining', 40, 23, 5, petals, 0.005))
servant.put_pairs(
    sleeve(B, [0.028, 0.048, 0.048, 0.026, 0.018, 0.020, 0.018, 0.016, 0.017], columns=6),
    claw_hand(SERVANT, 400, 1.0, 1.15),
    leg(B, [0.020, 0.036, 0.036, 0.028, 0.022, 0.022, 0.020, 0.018, 0.018], columns=5),
    pointed_shoe(B, 150, curl=0.2),
)

DRESS = plain(('#2a2140', '#0e0917', '#6f5f96'))
VEIL = plain(('#241d33', '#0c0814', '#7a6a9a'))


def heart_light(strength):
    return lambda c: hexc('#ff2a18') * (strength / (1 + (np.linalg.norm(c.P - HEART, axis=1) / 0.06) ** 2))[:, None]


servant.shine('Bip001 Spine1', 'heartlight', 0.5, [0.75, 0.10, 0.05], 0.16, position=[0, 0.03, 0.11])
servant.light_floor(2.0, [0.28, 0.04, 0.02], 0.10)
servant.save(
    dict(
        on_head(HEAD_BRUSHES),
        **LEGWEAR,
        veil=lambda c: mix(VEIL(c), hexc('#a898c0'), 0.6 * sstep(0.88, 0.90, c.t) * (np.sin(c.s * 110) > -0.2)),
        veilinside=VEIL,
        bodice=DRESS,
        heart=flat('#ff4a30'),
        skirt=edged(DRESS, 'crimson', 0.93, 0.95, 0.75),
        skirtlining=CRIMSON,
        sleeve=plain(('#2c2140', '#0f0918', '#75649a')),
        claw=tipped(plain(('#cdbfd0', '#5a4560', 'white')), '#8c0f24', 0.26, 0.34),
    ),
    dict(on_head(HEAD_GLOW), heart=flat('#ff6a40'), bodice=heart_light(0.5), chin=heart_light(0.25)),
)
