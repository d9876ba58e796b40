"""The stilt walker's small servant: a cap larger than its body, and two short stilts."""
import os
import sys

sys.path.insert(0, os.path.dirname(__file__))
from cloth import *
from finish import *
from jesterhead import *
from limbs import *
from small import *

NAME = 'r_3003_1'
B = monster_bones(SERVANT)
reset()
rng = np.random.RandomState(6)
parts = set_head(face(rng, 700, 300, 11) + cap())


def put(*new):
    parts.extend(new)


for sheet in ruff('ruff', 10, 0.050, 0.175, 0.640, 0.022, 0.025, rows=3, columns=4, tilt=0.10, thick=0.008):
    put(sheet.weights({'Bip001 Neck': np.full(len(sheet.V), 0.6), 'Bip001 Spine1': np.full(len(sheet.V), 0.4)}))
put(
    torso_weights(
        torso(
            'jacket',
            [(0.066, 0.345), (0.098, 0.37), (0.104, 0.43), (0.096, 0.50), (0.090, 0.56), (0.074, 0.61), (0.042, 0.65)],
            14,
            depth=0.90,
            hump=0.02,
            cap0=True,
        ),
        B,
    )
)


def points(off):
    def shape(an, t):
        tip = np.abs(((an / pi * 4.5) % 1) - 0.5) * 2
        return lerp(0.092, 0.150, t**0.8) - off, 0.9 + 0.1 * t, lerp(0.475, 0.29 + 0.07 * tip * t, t)

    return shape


put(tail_weights(open_sheet('motley', 20, 28, 4, points(0)), B))
put(tail_weights(open_sheet('lining', 20, 28, 4, points(0.005), flip=True, density=0.5), B))
put(*both(sleeve(B, [0.030, 0.050, 0.052, 0.036, 0.026, 0.028, 0.028, 0.024, 0.020], columns=6)))
put(*both(claw_hand(SERVANT, 400, 1.15, 1.05)))
put(*both(leg(B, [0.020, 0.040, 0.046, 0.042, 0.030, 0.032, 0.034, 0.030, 0.018], columns=7, reach=0.5)))
knee, ankle = B['Bip001 L Calf'][:2]
down = norm(ankle - knee)
foot = ankle + down * (ankle[2] / -down[2])
stilt = sweep(
    'stilt',
    np.array([lerp(knee, foot, t) for t in (0.35, 0.5, 0.9, 0.92, 1.0)]),
    np.array([0.013, 0.013, 0.011, 0.017, 0.015]),
    6,
    (0, 1, 0),
    cap1=True,
    dens=0.8,
)
put(*both(stilt.bone('Bip001 L Calf')))

BRUSHES = dict(
    on_head(HEAD_BRUSHES),
    ruff=lambda c: mix(LINEN(c), K['lilac'], 0.55 * sstep(0.45, 0, c.t)),
    jacket=motley(NIGHT, RED),
    motley=motley(RED, NIGHT),
    lining=CRIMSON,
    sleeve=plain(NIGHT),
    claw=lambda c: mix(SKIN(c), hexc('#120a14'), 0.95 * sstep(0.16, 0.34, c.u)),
    leg=lambda c: mix(plain(NIGHT)(c), plain(('#8a6f92', '#33213f', '#c8b4cc'))(c), ((c.s * 6) % 1 < 0.5) * 1.0),
    stilt=plain(('#6b4232', '#24131c', '#c58e5c')),
)
figure = paint_monster(NAME, parts, BRUSHES, on_head(HEAD_GLOW), 512, 128)
write_model(figure, B)
bone = lambda name: bone_path(NAME, B, name)
write_record(
    NAME,
    'servant_clips.glb',
    [
        dict(
            path=bone('Bip001 Head') + '/belllight',
            sprite=dict(map='glow.png', width=0.34, height=0.34, at=[[0.385, 0.245, 0], [-0.385, 0.245, 0]], color=[0.55, 0.24, 0.07], flicker=0.08),
        ),
        dict(
            path=NAME + '/light',
            position=[0, 0.05, 0.1],
            sprite=dict(map='glow.png', width=2.0, height=2.0, color=[0.22, 0.09, 0.03], facing='ground', flicker=0.06),
        ),
    ],
    walk=steps(6, 1.333),
)
