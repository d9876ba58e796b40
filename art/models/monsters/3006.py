"""The umbrella lady's small servant: it wears the umbrella as a hat and hops on one wooden clog after the other."""
import os
import sys

sys.path.insert(0, os.path.dirname(__file__))
from cloth import *
from finish import *
from limbs import *
from rainhead import *
from small import *

NAME = 'r_3006_1'
B = monster_bones(SERVANT)
reset()
rng = np.random.RandomState(19)
parts = set_head(face(rng, 620, 300, 9) + hair(rng, 0.44, 9, 4))


def put(*new):
    parts.extend(new)


for part in umbrella(0.36, 9, 0.20, 0.20):
    if part.name not in ('rib', 'pole'):
        put(part.xform(T(0, 0.01, 1.00)).bone('Bip001 Head'))
put(
    torso_weights(
        torso(
            'coat',
            [(0.062, 0.345), (0.086, 0.37), (0.082, 0.43), (0.068, 0.50), (0.076, 0.56), (0.070, 0.61), (0.040, 0.655)],
            14,
            depth=0.85,
            hump=0.02,
            cap0=True,
        ),
        B,
    )
)


def skirts(off):
    def shape(an, t):
        return lerp(0.074, 0.170, t**0.8) + 0.008 * t * np.sin(an * 9) - off, 0.88 + 0.17 * t, lerp(0.485, 0.115 + 0.03 * np.abs(np.sin(an * 6)), t)

    return shape


put(tail_weights(open_sheet('skirts', 30, 23, 5, skirts(0)), B))
put(tail_weights(open_sheet('coatlining', 30, 23, 5, skirts(0.005), flip=True, density=0.5), B))
put(*both(sleeve(B, [0.028, 0.050, 0.050, 0.040, 0.034, 0.036, 0.040, 0.044, 0.046], columns=7)))
put(*both(claw_hand(SERVANT, 380, 1.05, 1.05)))
put(*both(leg(B, [0.020, 0.034, 0.034, 0.026, 0.022, 0.024, 0.022, 0.019, 0.019], columns=6)))
put(*both(pointed_shoe(B, 150, curl=0.1)))

COAT, HAND = plain(('#2a2440', '#0c0a18', '#6a6698')), plain(('#c8c8d8', '#3a3a5a', 'white'))
BRUSHES = dict(
    on_head(HEAD_BRUSHES),
    coat=lambda c: mix(COAT(c), K['crimson'], 0.9 * (np.abs(c.P[:, 2] - 0.485) < 0.026)),
    skirts=lambda c: mix(COAT(c), K['crimson'], 0.85 * sstep(0.94, 0.95, c.t)),
    coatlining=CRIMSON,
    sleeve=COAT,
    claw=lambda c: mix(HAND(c), hexc('#1c0a18'), 0.95 * sstep(0.26, 0.36, c.u)),
    leg=plain(('#191524', 'ink', '#5a5a88')),
    shoe=plain(('#5a0c1c', 'ink', '#c0606a')),
)
figure = paint_monster(NAME, parts, BRUSHES, on_head(HEAD_GLOW), 512, 128)
write_model(figure, B)
bone = lambda name: bone_path(NAME, B, name)
write_record(
    NAME,
    'servant_clips.glb',
    [
        dict(
            path=bone('Bip001 Head') + '/hatlight',
            position=[0, 0.42, 0],
            sprite=dict(map='glow.png', width=0.95, height=0.75, color=[0.45, 0.09, 0.03], flicker=0.07),
        ),
        dict(
            path=NAME + '/light',
            position=[0, 0.05, 0.1],
            sprite=dict(map='glow.png', width=2.1, height=2.1, color=[0.28, 0.06, 0.02], facing='ground', flicker=0.06),
        ),
    ],
    walk=steps(6, 1.333),
)
