"""The candle lord's servant: a thick candle on its skull, a ruff that is too large, and hands that are too long."""
from candlehead import *
from cloth import *
from limbs import *
from servant import *

servant = Servant('r_3001_1')
B = servant.bones
crown = Crown(
    [((0.008, 0.01), 0.20, 0.058, -5), ((-0.070, 0.050), 0.07, 0.026, -12)], (0.07, 0.16, 0.10, 0.20, 0.13, 0.22, 0.10, 0.18, 0.09, 0.06), 420
)
servant.put_head(face(np.random.RandomState(3), 820, 330, 13) + crown.parts)
servant.put(*ruff('ruff', 11, 0.050, 0.195, 0.640, 0.022, 0.030, rows=3, tilt=0.10, thick=0.008))
coat = [(0.070, 0.345), (0.098, 0.37), (0.100, 0.42), (0.084, 0.48), (0.092, 0.55), (0.080, 0.61), (0.045, 0.65)]
servant.put(torso(B, 'coat', coat, 14, depth=0.85, hump=0.03))


def tails(an, t):
    hem = 0.10 + 0.13 * np.clip(np.abs(an) / 2.2, 0, 1) ** 2.4 + 0.05 * zigzag(an, 5) * t
    return lerp(0.088, 0.175, t**0.8) + 0.010 * np.sin(an * 7) * t, 0.85 + 0.2 * t, lerp(0.475, hem, t)


servant.put(*skirt(B, 'tails', 'lining', 100, 19, 5, tails, 0.005, lining_density=0.55))
servant.put_pairs(
    sleeve(B, [0.030, 0.052, 0.054, 0.036, 0.027, 0.026, 0.024, 0.022, 0.024], columns=6),
    claw_hand(SERVANT, 420, 1.15, 1.10),
    leg(B, [0.020, 0.040, 0.042, 0.032, 0.026, 0.026, 0.024, 0.020, 0.020], columns=6),
    pointed_shoe(B, 170, curl=1.3),
)


def paint_coat(c):
    x, y, z = c.P.T
    vest = (y < 0) * sstep(0.045, 0.040, np.abs(x))
    buttons = np.hypot(x, (z * 18 % 1 - 0.5) / 18) < 0.008
    return mix(CLOTH(c), mix(CRIMSON(c), K['gold'], 0.9 * buttons), vest)


servant.shine('Slot_fire', 'halo', 0.9, [0.60, 0.25, 0.07], 0.12, position=[0, 0.0, 0])
servant.light_floor(2.2, [0.26, 0.11, 0.03], 0.06)
servant.save(
    dict(
        on_head(HEAD_BRUSHES),
        ruff=RUFF,
        coat=paint_coat,
        tails=lambda c: mix(CLOTH(c), K['gold'], 0.75 * sstep(0.93, 0.945, c.t) * sstep(0.99, 0.98, c.t)),
        lining=CRIMSON,
        sleeve=CLOTH,
        claw=CLAW,
        leg=plain(('#2a2036', 'ink', '#5c4f74')),
        shoe=plain(('#1f1626', 'ink', 'cloth_light')),
    ),
    dict(on_head(HEAD_GLOW), ruff=lambda c: hexc('#ff8a3a') * (0.10 * np.clip(c.N[:, 2], 0, 1) * sstep(1, 0.3, c.t))[:, None]),
)
