"""奥莉薇娅, the pastry cook: cherry pink, a tall white hat, and a cupcake."""
from haircuts import *
from hats import *
from studio import *
from things import *

HAT = Hat([(0.150, -0.004), (0.172, -0.008), (0.176, 0.0), (0.174, 0.062), (0.170, 0.070)], (0.0, 0.030, 1.405), (-8, 0), n=24)
HAIR, SHINE = '#c8763c', '#ffcf8a'


def hairdo():
    hair = Hair(HAIR, SHINE)
    bob(hair, -30, 0.056, 1.06, 12)
    fringe(
        hair,
        (
            (-76, -80, -40, 0.036),
            (-58, -64, -8, 0.044),
            (-38, -46, 4, 0.046),
            (-16, -22, 8, 0.046),
            (6, 2, 9, 0.044),
            (28, 26, 8, 0.046),
            (50, 52, 2, 0.045),
            (72, 78, -40, 0.036),
        ),
    )
    return hair.part('hair', 2000, cropped_cap(0.200), under=skull(), k=0.009)


def curl():
    """A corkscrew curl next to each cheek."""
    hair = Hair(HAIR, SHINE, 'D_L')
    t = np.linspace(0, 1, 9)
    for phase in (0, pi):
        a = phase + t * 9
        r = 0.024 * (1 - 0.35 * t)
        hair.add(
            np.stack([0.205 + 0.020 * t + r * np.cos(a), 0.020 + r * np.sin(a), 1.130 - 0.215 * t], 1),
            0.030,
            free=True,
            flat=0.95,
            root=0.9,
            tip=0.35,
            rows=20,
        )
    return pair(hair.part('curl', 380, k=0.005))


def puff(brush):
    """The soft top of a cook's hat."""
    g = Sdf()
    for i in range(7):
        a = i / 7 * 2 * pi
        g.ell((0.115 * math.cos(a), 0.115 * math.sin(a), 0.115 + 0.010 * math.sin(3 * a)), (0.086, 0.086, 0.070), k=0.030)
    g.ell((0, 0, 0.140), (0.130, 0.130, 0.062), k=0.04)
    g.cap((0, 0, 0.05), (0, 0, 0.10), 0.165, 0.150, k=0.02)
    g.box((0, 0, -0.05), (0.4, 0.4, 0.105), k=0.004, op=-1)
    part = g.part('puff', (-0.24, -0.24, 0.04), (0.24, 0.24, 0.27), 0.011, 620)
    return wear(part.xform(HAT.M), brush, HEAD)


def figure(flag, trim):
    pink, white = cloth(flag, 12, 0.08), cloth('#fbf4ea', 12, 0.07)
    hair = HAT.press(hairdo())
    face, ear = head(Look(PALE, ('#3a1a14', '#b8704a'), '#9a5628', brows=(4, -3), brow_width=0.9, mouth='smile', lashes=1.0, blush=0.85, shape='round', eyes=(1.0, 0.95, -0.05)))
    parts = (
        [hide_under(face, hair)] + pair(ear) + [hair] + curl() + [HAT.part(white), HAT.band(cloth(flag), 0.018, 0.178, 0.014), puff(white)]
    )
    parts += legs(striped(cloth('#fbf4ea'), cloth(flag), 0.030)) + shoes(cloth(trim, 14, 0.09))
    dress = [
        (0.218, 0.400),
        (0.236, 0.396),
        (0.237, 0.410),
        (0.216, 0.47),
        (0.188, 0.55),
        (0.156, 0.635),
        (0.138, 0.70),
        (0.138, 0.78),
        (0.140, 0.86),
        (0.13, 0.925),
        (0.1, 0.968),
        (0.066, 0.985),
    ]

    def apron(c):
        X, Y, Z = c.P.T
        turn = np.abs(np.arctan2(X, -Y))
        skirt = (turn < 0.95) * (Z < 0.675) * sstep(0.428, 0.436, Z + 0.012 * np.abs(np.sin(turn * 14)))
        return np.clip(skirt + (Y < 0) * (np.abs(X) < 0.078) * (Z > 0.66) * (Z < 0.885), 0, 1)

    cherries = (
        lambda c: (1 - apron(c))
        * np.max(
            [
                sstep(
                    0.0105,
                    0.0080,
                    np.hypot((np.degrees(np.arctan2(c.P[:, 1], c.P[:, 0])) % 24 - 12) * 0.0035 - dx, (c.P[:, 2] % 0.060) - 0.030 - dz),
                )
                for dx, dz in ((-0.009, -0.004), (0.009, -0.007))
            ],
            0,
        )
        * (c.P[:, 2] < 0.62)
    )
    hem = lambda c: line(c.P[:, 2] - 0.424, 0.010)
    parts += coat(marked(pink, (trim, cherries), ('#fbf4ea', hem), ('#fbf4ea', apron)), cloth('#b85a74'), dress, 1.3)
    parts += bow(on_coat(90, 0.672, 0.010, dress), (0, 1, 0), white, PELVIS, 1.65, tails=0.20) + [
        belt(0.668, white, dress, 0.016, 0.007, 0.001)
    ]
    parts += puffs(pink)
    parts += bare_arms(skin(PALE), 1.02) + cuffs(white, 0.037, 0.016, 0.011, 0.94) + hands(skin(PALE))
    neck = ring(
        np.stack([0.098 * np.sin(a := np.linspace(0, 2 * pi, 25)), 0.004 - 0.094 * np.cos(a), 0.972 + 0.010 * np.cos(a * 8)], 1),
        0.026,
        0.009,
        white,
        SPINE1,
    )
    return parts + [neck] + cupcake((0, 0.245, 0.850), flag, '#fff2e0', size=1.25) + pack_straps(cloth(trim), profile=dress)


SKINS = dict(r_1015_1=dict(flag='#ee92aa', trim='#cf3f52'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
