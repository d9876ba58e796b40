"""珍妮, the polar guide: an ice-blue parka, a hood with a fur rim, and snowshoes on the back."""
from haircuts import *
from studio import *
from things import *


def hairdo():
    """White-blond strands that the hood doesn't cover."""
    hair = Hair('#dfc9a4', '#fff8e2', dark='#a88868')
    fringe(
        hair,
        (
            (-74, -78, -48, 0.038),
            (-54, -64, -16, 0.046),
            (-32, -50, 5, 0.046),
            (-8, -26, 13, 0.044),
            (16, 18, 15, 0.042),
            (38, 50, 6, 0.046),
            (60, 68, -14, 0.046),
            (76, 80, -46, 0.038),
        ),
        part=12,
    )
    return hair.part('hair', 1300, cropped_cap(0.190), under=skull(), k=0.009)


def stay_inside(hair, middle=a3(0, 0.030, 1.275), size=0.212):
    """Moves hair inward, so that hair behind the rim doesn't stick out through the hood."""
    away = np.linalg.norm(hair.V - middle, axis=1, keepdims=True)
    behind = sstep(-0.15, -0.08, hair.V[:, 1])[:, None]
    hair.V = lerp(hair.V, middle + (hair.V - middle) * np.minimum(1, size / away), behind)


def pompom(brush):
    ball = Sdf().ell((0, 0.205, 1.530), (0.040, 0.040, 0.040))
    return wear(ball.part('ball', (-0.06, 0.14, 1.47), (0.06, 0.27, 1.59), 0.008, 110), brush, HEAD)


def hood_paint(colour):
    """The hood's pattern: a seam from the forehead to the neck, with quilting on both sides."""
    seam = lambda c: 0.7 * line(c.P[:, 0], 0.0030) + 0.6 * stitches(c.P[:, 1] + c.P[:, 2]) * line(np.abs(c.P[:, 0]) - 0.009, 0.0016)
    quilt = lambda c: 0.45 * line((c.P[:, 2] - 0.35 * np.abs(c.P[:, 0])) % 0.085 - 0.0425, 0.0036)
    return marked(cloth(colour, 14, 0.10), ('#5a8fb4', quilt), ('#5a8fb4', seam))


PARKA = [
    (0.190, 0.440),
    (0.206, 0.436),
    (0.208, 0.450),
    (0.200, 0.50),
    (0.188, 0.57),
    (0.176, 0.64),
    (0.168, 0.70),
    (0.166, 0.78),
    (0.162, 0.86),
    (0.145, 0.925),
    (0.110, 0.968),
    (0.072, 0.990),
]


def figure(flag, trim):
    blue, white = cloth(flag, 14, 0.10), fur('#f4ece0')
    hair = hairdo()
    face, ear = head(
        Look(FAIR, ('#123a5a', '#7ad0f0'), '#a88a5c', brows=(1, 0), brow_width=0.95, mouth='smile', lashes=0.6, blush=0.95, freckles=True, shape='round', eyes=(1.0, 0.98, 0.04))
    )
    stay_inside(hair)
    parts = [hide_under(face, hair), hair] + hood_up(hood_paint(flag), white) + [pompom(white)]
    parts += (
        trousers(cloth('#6a6f96', 16, 0.12), 0.195, 1.08, boot=0.215)
        + boots(boot_laces(cloth('#c08a5c', 18, 0.14), '#f4ece0', heights=(0.10, 0.14)), 0.215, 0.070)
        + boot_cuffs(white, 0.226, 0.070, 0.024)
    )
    quilt = lambda c: 0.55 * line((c.P[:, 2] + 0.004 * np.sin(np.arctan2(c.P[:, 1], c.P[:, 0]) * 12)) % 0.075 - 0.0375, 0.0038)
    zip_ = lambda c: (c.P[:, 1] < 0) * line(c.P[:, 0], 0.0050)
    knots = (
        lambda c: (c.P[:, 2] > 0.48)
        * (c.P[:, 2] < 0.555)
        * np.abs(np.sin(np.arctan2(c.P[:, 1], c.P[:, 0]) * 14) * 0.022 + 0.517 - c.P[:, 2] < 0.006)
    )
    parts += coat(marked(blue, ('#5a8fb4', quilt), (trim, knots), (trim, zip_)), cloth('#4a6a88'), PARKA, 0.5)
    a = np.linspace(-180, 180, 27)
    hem = np.array([on_coat(q, 0.446, 0.004, PARKA) for q in a])
    hem[:, 2] = 0.442
    parts += [ring(hem, 0.022, 0.020, white, None, hem * (1, 1, 0), 7, 'fur')]
    trunk_weights(parts[-1])
    parts += (
        sleeves(marked(blue, ('#5a8fb4', lambda c: 0.5 * line((c.t * 9) % 1 - 0.5, 0.05))), 1.18)
        + cuffs(white, 0.068, 0.026, 0.020)
        + hands(knit_mitten(trim), 1.10)
    )
    parts += scarf(knit(trim), end=0.80)
    return (
        parts
        + snowshoe((-0.020, 0.228, 0.780), 28, '#b87a44', '#f0dcb4', size=1.05)
        + snowshoe((0.020, 0.258, 0.780), -28, '#b87a44', '#f0dcb4', size=1.05)
        + pack_straps(cloth(DARK_LEATHER), profile=PARKA)
    )


def knit_mitten(colour):
    mid, sh, hi = tones(colour)
    return lambda c: mix(base(c, mid, sh, hi, 30, 0.14), sh, 0.4 * line(((c.P @ FOREARM) / 0.011) % 1 - 0.5, 0.16))


SKINS = dict(r_1013_1=dict(flag='#94cbe8', trim='#e8744a'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
