"""苏菲, the nurse: a white cape, a cap with a heart, and a teddy as her patient."""
from haircuts import *
from hats import *
from studio import *
from things import *

CAPE_HEM, FLARE = 0.735, 0.066


def hairdo():
    hair = Hair('#9a5f38', '#e2ae74')
    bob(hair, -46, 0.057, 0.99, 5)
    fringe(
        hair,
        (
            (-76, -80, -46, 0.036),
            (-58, -66, -14, 0.043),
            (-38, -50, 4, 0.046),
            (-16, -30, 9, 0.046),
            (6, -6, 13, 0.042),
            (26, 32, 9, 0.045),
            (48, 58, 2, 0.046),
            (72, 79, -44, 0.038),
        ),
        part=-16,
    )
    return hair.part('hair', 3900, cropped_cap(0.208), under=skull(), k=0.009)


def cap(brush):
    """A folded white cap."""
    an = np.radians(np.linspace(18, 162, 13))
    rows = []
    thin = 0.016 * sstep(0, 0.25, np.minimum(np.arange(13), 12 - np.arange(13)) / 12)  # no thickness at both ends, so that there's no gap between the folds
    for t, (r, z, inside) in enumerate(((0.212, 1.400, 0), (0.222, 1.452, 0), (0.206, 1.520, 0), (0.206, 1.520, 1), (0.222, 1.452, 1), (0.212, 1.400, 0))):
        r, lift = r - thin * inside, 0.035 * np.sin(an) * (t in (2, 3))
        rows.append(
            np.stack(
                [
                    r * np.cos(an),
                    0.030 - 0.62 * r * np.sin(an) + 0.05 * (z - 1.40),
                    z + lift - 0.10 * np.cos(an) ** 2 * (1 - 0.4 * (z - 1.40) / 0.12),
                ],
                1,
            )
        )
    return wear(grid('cap', np.array(rows), closed=False, flip=True, angle=60), brush, HEAD)


def heart(u, v, size):
    """A mask that is 1 inside an upright heart."""
    x, y = 1.15 * u / size, 1.15 * v / size + 0.1
    return ((x * x + y * y - 1) ** 3 < x * x * y**3) * 1.0


def satchel(colour):
    """Her bag, low on the back, with the teddy looking out of it."""
    bag = rbox('satchel', (0.220, 0.105, 0.150), 0.030, 3, (0, 0.262, 0.690))
    lid = rbox('satchel', (0.226, 0.112, 0.050), 0.020, 2, (0, 0.262, 0.752))
    for part in (bag, lid):
        part.angle = 180
    badge = lambda c: (c.N[:, 1] > 0.6) * sstep(0.046, 0.044, np.hypot(c.P[:, 0], c.P[:, 2] - 0.672))
    red = lambda c: (c.N[:, 1] > 0.6) * heart(c.P[:, 0], c.P[:, 2] - 0.672, 0.029)
    leather = marked(cloth(colour, 16, 0.13), ('#fff4e4', badge), ('#cf3a3a', red))
    return [
        wear(bag, leather, SPINE1),
        wear(lid, cloth('#7a4630', 16, 0.13), SPINE1),
        bear((-0.030, 0.255, 0.835), '#d9a866', SPINE1, 1.05),
    ]


def figure(flag, trim):
    white, red = cloth(flag, 12, 0.07), cloth(trim, 12, 0.08)
    hair = hairdo()
    face, ear = head(Look(PALE, ('#4a2a14', '#c98a4a'), '#7a4a2c', brows=(4, -5), brow_width=0.85, mouth='smile', lashes=0.9, shape='heart', eyes=(0.97, 0.94, 0.16)))
    parts = [hide_under(face, hair)] + pair(ear) + [hair]
    mark = lambda c: heart(c.P[:, 0], c.P[:, 2] - 1.486, 0.026) * (c.P[:, 1] < -0.05)
    parts += [cap(marked(white, (trim, mark)))]
    parts += legs(white) + shoes(boot_laces(cloth('#8a4a38', 18, 0.1), None))
    stripes = striped_round(cloth('#e9b8b0', 12, 0.07), white, 44, (0, 0.004))
    apron = lambda c: (c.P[:, 1] < 0) * (np.abs(np.arctan2(c.P[:, 0], -c.P[:, 1])) < 0.72)
    hem = lambda c: line(c.P[:, 2] - 0.395, 0.010)
    parts += (
        coat(marked(stripes, (flag, apron), (trim, hem)), cloth('#a9606a'), COAT, 1.0)
        + sleeves(stripes, 1.04)
        + cuffs(white, 0.060, 0.020, 0.011)
        + hands(skin(PALE))
    )
    parts += cape(marked(white, (trim, lambda c: line(c.t - 0.05, 0.022))), red, CAPE_HEM, 30, FLARE, 0.5, n=32, rows=8)
    parts += bow((0, -0.104, 0.960), (0, -1, 0.2), red, SPINE1, 0.72, tails=0.06)
    return parts + satchel('#a8623e')


SKINS = dict(r_1007_1=dict(flag='#f4efe6', trim='#d8403e'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
