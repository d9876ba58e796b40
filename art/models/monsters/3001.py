"""The candle lord's small servant: one fat candle on its skull, a ruff too large, hands too long."""
import os
import sys

sys.path.insert(0, os.path.dirname(__file__))
from candlehead import *
from cloth import *
from finish import *
from limbs import *
from small import *

NAME = 'r_3001_1'
B = monster_bones(SERVANT)
reset()
rng = np.random.RandomState(3)

crown = Crown(
    [((0.008, 0.01), 0.20, 0.058, -5), ((-0.070, 0.050), 0.07, 0.026, -12)], (0.07, 0.16, 0.10, 0.20, 0.13, 0.22, 0.10, 0.18, 0.09, 0.06), 420
)
parts = set_head(face(rng, 820, 330, 13) + crown.parts)
LIGHTS = crown.lights


def put(*new):
    parts.extend(new)


for sheet in ruff('ruff', 11, 0.050, 0.195, 0.640, 0.022, 0.030, rows=3, columns=4, tilt=0.10, thick=0.008):
    put(sheet.weights({'Bip001 Neck': np.full(len(sheet.V), 0.6), 'Bip001 Spine1': np.full(len(sheet.V), 0.4)}))
coat = torso(
    'coat',
    [(0.070, 0.345), (0.098, 0.37), (0.100, 0.42), (0.084, 0.48), (0.092, 0.55), (0.080, 0.61), (0.045, 0.65)],
    14,
    depth=0.85,
    hump=0.03,
    cap0=True,
)
put(torso_weights(coat, B))


def tail_shape(off):
    def shape(an, t):
        hem = 0.10 + 0.13 * np.clip(np.abs(an) / 2.2, 0, 1) ** 2.4 + 0.05 * np.abs(((an / pi * 5) % 1) - 0.5) * 2 * t
        return lerp(0.088, 0.175, t**0.8) + 0.010 * np.sin(an * 7) * t - off, 0.85 + 0.2 * t, lerp(0.475, hem, t)

    return shape


put(tail_weights(open_sheet('tails', 100, 19, 5, tail_shape(0)), B))
put(tail_weights(open_sheet('lining', 100, 19, 5, tail_shape(0.005), flip=True, density=0.55), B))
put(*both(sleeve(B, [0.030, 0.052, 0.054, 0.036, 0.027, 0.026, 0.024, 0.022, 0.024], columns=6)))
put(*both(claw_hand(SERVANT, 420, 1.15, 1.10)))
put(*both(leg(B, [0.020, 0.040, 0.042, 0.032, 0.026, 0.026, 0.024, 0.020, 0.020], columns=6)))
put(*both(pointed_shoe(B, 170, curl=1.3)))


def paint_ruff(c):
    return mix(LINEN(c), K['lilac'], 0.55 * sstep(0.45, 0, c.t))


def paint_coat(c):
    x, y, z = c.P.T
    vest = (y < 0) * sstep(0.045, 0.040, np.abs(x))
    return mix(CLOTH(c), mix(CRIMSON(c), K['gold'], 0.9 * (np.hypot(x, (z * 18 % 1 - 0.5) / 18) < 0.008)), vest)


def paint_tails(c):
    return mix(CLOTH(c), K['gold'], 0.75 * sstep(0.93, 0.945, c.t) * sstep(0.99, 0.98, c.t))


BRUSHES = dict(
    on_head(HEAD_BRUSHES),
    ruff=paint_ruff,
    coat=paint_coat,
    tails=paint_tails,
    lining=CRIMSON,
    sleeve=CLOTH,
    claw=lambda c: mix(SKIN(c), hexc('#120a14'), 0.95 * sstep(0.16, 0.34, c.u)),
    leg=plain(('#2a2036', 'ink', '#5c4f74')),
    shoe=plain(('#1f1626', 'ink', 'cloth_light')),
)
GLOW = dict(on_head(HEAD_GLOW), ruff=lambda c: hexc('#ff8a3a') * (0.10 * np.clip(c.N[:, 2], 0, 1) * sstep(1, 0.3, c.t))[:, None])

figure = paint_monster(NAME, parts, BRUSHES, GLOW, 512, 128)
write_model(figure, B)
bone = lambda name: bone_path(NAME, B, name)
write_record(
    NAME,
    'servant_clips.glb',
    [
        dict(
            path=bone('Slot_fire') + '/halo',
            position=[0, 0.0, 0],
            sprite=dict(map='glow.png', width=0.9, height=0.9, color=[0.60, 0.25, 0.07], flicker=0.12),
        ),
        dict(
            path=NAME + '/light',
            position=[0, 0.05, 0.1],
            sprite=dict(map='glow.png', width=2.2, height=2.2, color=[0.26, 0.11, 0.03], facing='ground', flicker=0.06),
        ),
    ],
    walk=steps(6, 1.333),
)
