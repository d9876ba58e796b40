"""The listener's small servant: all ears, in a torn veil, with no eyes to be dazzled."""
import os
import sys

sys.path.insert(0, os.path.dirname(__file__))
from cloth import *
from finish import *
from limbs import *
from small import *
from veilhead import *

NAME = 'r_3002_1'
B = monster_bones(SERVANT)
reset()
rng = np.random.RandomState(8)
parts = set_head(face(rng, 640, 330, 12) + ears() + comb(3))


def put(*new):
    parts.extend(new)


def veil_shape(off):
    def shape(an, t):
        hem = 0.30 + 0.05 * np.abs(((an / pi * 4) % 1) - 0.5) * 2 + 0.08 * np.abs(an) / pi
        head = 0.148 * np.sin(np.minimum(1, t * 4.5) * pi / 2) ** 0.6
        return head + 0.05 * sstep(0.3, 1, t) + (0.004 + 0.012 * t) * np.sin(an * 9) - off, 1.04 + 0.2 * t, lerp(1.09, hem, t)

    return shape


def veil(name, off, flip, density):
    part = open_sheet(name, 120, 19, 8, veil_shape(off), flip=flip, density=density)
    z = part.V[:, 2]
    loose, low = sstep(0.84, 0.68, z), sstep(0.66, 0.42, z)
    return part.weights({'Bip001 Head': 1 - loose, 'D_Back': loose * (1 - low), 'D_Back2': loose * low})


put(veil('veil', 0, False, 0.8), veil('veilinside', 0.005, True, 0.4))
bodice = torso(
    'bodice',
    [(0.066, 0.345), (0.092, 0.37), (0.088, 0.43), (0.070, 0.49), (0.080, 0.56), (0.072, 0.61), (0.040, 0.655)],
    14,
    depth=0.85,
    hump=0.02,
    cap0=True,
)
put(torso_weights(bodice, B))
HEART = a3(0, -0.070, 0.555)
put(
    Sdf()
    .ell(HEART + a3(0.010, 0, 0.008), 0.018)
    .ell(HEART + a3(-0.010, 0, 0.008), 0.018, k=0.006)
    .cap(HEART, HEART - a3(0, 0, 0.024), 0.017, 0.004, k=0.01)
    .part('heart', HEART - 0.05, HEART + 0.05, 0.005, 110)
    .bone('Bip001 Spine1')
)


def skirt_shape(off):
    def shape(an, t):
        hem = 0.075 + 0.06 * np.abs(((an / pi * 5.5) % 1) - 0.5) * 2 * t
        return lerp(0.076, 0.20, t**0.75) + 0.014 * t * np.cos(an * 11) - off, 0.85 + 0.2 * t, lerp(0.475, hem, t)

    return shape


put(tail_weights(open_sheet('skirt', 40, 23, 5, skirt_shape(0)), B))
put(tail_weights(open_sheet('skirtlining', 40, 23, 5, skirt_shape(0.005), flip=True, density=0.5), B))
put(*both(sleeve(B, [0.028, 0.048, 0.048, 0.026, 0.018, 0.020, 0.018, 0.016, 0.017], columns=6)))
put(*both(claw_hand(SERVANT, 400, 1.0, 1.15)))
put(*both(leg(B, [0.020, 0.036, 0.036, 0.028, 0.022, 0.022, 0.020, 0.018, 0.018], columns=5)))
put(*both(pointed_shoe(B, 150, curl=0.2)))

DRESS = plain(('#2a2140', '#0e0917', '#6f5f96'))
heart_light = lambda strength: lambda c: hexc('#ff2a18') * (strength / (1 + (np.linalg.norm(c.P - HEART, axis=1) / 0.06) ** 2))[:, None]
BRUSHES = dict(
    on_head(HEAD_BRUSHES),
    veil=lambda c: mix(plain(('#241d33', '#0c0814', '#7a6a9a'))(c), hexc('#a898c0'), 0.6 * sstep(0.88, 0.90, c.t) * (np.sin(c.s * 110) > -0.2)),
    veilinside=plain(('#1a1426', 'ink', '#4a3f66')),
    bodice=DRESS,
    heart=lambda c: np.tile(hexc('#ff4a30'), (c.n, 1)),
    skirt=lambda c: mix(DRESS(c), K['crimson'], 0.75 * sstep(0.93, 0.95, c.t)),
    skirtlining=CRIMSON,
    sleeve=plain(('#2c2140', '#0f0918', '#75649a')),
    claw=lambda c: mix(plain(('#cdbfd0', '#5a4560', 'white'))(c), hexc('#8c0f24'), sstep(0.26, 0.34, c.u)),
    leg=plain(('#1c1528', 'ink', '#5c4f74')),
    shoe=plain(('#4a0c1a', 'ink', '#c0606a')),
)
GLOW = dict(on_head(HEAD_GLOW), heart=lambda c: np.tile(hexc('#ff6a40'), (c.n, 1)), bodice=heart_light(0.5), chin=heart_light(0.25))

figure = paint_monster(NAME, parts, BRUSHES, GLOW, 512, 128)
write_model(figure, B)
bone = lambda name: bone_path(NAME, B, name)
write_record(
    NAME,
    'servant_clips.glb',
    [
        dict(
            path=bone('Bip001 Spine1') + '/heartlight',
            position=[0, 0.03, 0.11],
            sprite=dict(map='glow.png', width=0.5, height=0.5, color=[0.75, 0.10, 0.05], flicker=0.16),
        ),
        dict(
            path=NAME + '/light',
            position=[0, 0.05, 0.1],
            sprite=dict(map='glow.png', width=2.0, height=2.0, color=[0.28, 0.04, 0.02], facing='ground', flicker=0.10),
        ),
    ],
    walk=steps(6, 1.333),
)
