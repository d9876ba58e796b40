"""林澈, the forest ranger: a cloak with a hem like leaves, a wide hat with a feather, and a kettle."""
from haircuts import *
from hats import *
from studio import *
from things import *

HAT = Hat(WIDE_HAT, (0, 0.030, 1.385), (-11, -4), curl=0.06, n=18)


def hairdo():
    """Shaggy hair down to the neck."""
    hair = Hair('#a5713f', '#ecc486')
    rng = np.random.RandomState(2)
    for az in (180, 153, -153, 126, -126, 101, -101):
        j = rng.uniform(-8, 8)
        hair.add(
            [(az, 56, 1.04), (az + j * 0.4, 18, 1.13), (az + j, -20, 1.11), (az + j * 1.4, -50 + rng.uniform(-5, 5), 1.0)],
            rng.uniform(0.050, 0.058),
            flat=0.42,
        )
    hair.layer = 1
    for az, tip, el, w in (
        (-80, -84, -44, 0.034),
        (-62, -70, -18, 0.042),
        (-42, -54, 1, 0.046),
        (-20, -34, 6, 0.046),
        (-2, -14, 4, 0.038),
        (16, 12, 10, 0.036),
        (36, 44, 5, 0.046),
        (58, 66, -8, 0.044),
        (78, 84, -40, 0.034),
    ):
        hair.add([(az * 0.5 + 4, 70, 1.04), (az * 0.9, 48, 1.12), (az, 24, 1.16), (tip, el, 1.085)], w, flat=0.46)
    return hair.part('hair', 1860, cropped_cap(0.192, 0.96), under=skull(), k=0.009)


def feather(colour):
    root, tip = HAT.place(-0.165, 0.06, 0.03), HAT.place(-0.215, 0.20, 0.215)
    path = spline([root, lerp(root, tip, 0.5) + a3(-0.030, 0.0, 0.012), tip], 8)
    w = np.stack([[0.006, 0.016, 0.024, 0.029, 0.030, 0.026, 0.016, 0.003], [0.006] + [0.005] * 6 + [0.002]], 1)
    vane = lambda c: 0.8 * line((c.s % 0.5) - 0.25, 0.03) + 0.35 * (np.sin(c.t * 60 + np.abs((c.s % 0.5) - 0.25) * 30) > 0.5)
    return [wear(sweep('feather', path, w, 6, (1, 0, 0.3), cap1=True), marked(cloth(colour), ('#7a3a2a', vane)), HEAD)]


def cloak_brush(colour, vein):
    """A cloak with veins like a leaf, which lead to the points of its hem."""

    def veins(c):
        X, Y, Z = c.P.T
        turn = (np.degrees(np.arctan2(Y, X)) + 90) % 360 - 180
        x = np.abs((turn / 36 + 0.5) % 1 - 0.5) * 36 * 0.0040
        low = sstep(0.80, 0.70, Z)
        side = line(((Z + x * 0.9) / 0.055) % 1 * 0.055 - 0.0275, 0.0018) * (x < 0.052)
        return low * np.maximum(line(x, 0.0030), 0.7 * side)

    return marked(cloth(colour, 14, 0.12), (vein, lambda c: 0.65 * veins(c)), (vein, lambda c: 0.8 * line(c.t - 0.03, 0.014)))


def figure(flag, vein, hat, scarf_, keepsake):
    hair = HAT.press(hairdo())
    face, ear = head(
        Look(FAIR, ('#27341a', '#9fc25a'), '#8a5a30', brows=(0, -2), brow_width=1.2, mouth='smile', lashes=0.1, jaw=1.02, freckles=True, shape='round', eyes=(1.0, 0.95, -0.05))
    )
    parts = [hide_under(face, hair)] + pair(ear) + [hair]
    felt = cloth(hat, 18, 0.14)
    parts += [HAT.part(felt), HAT.band(cloth(scarf_), 0.036, 0.190, 0.017)] + feather('#f0dcb4')
    brown = cloth('#8a6a4c', 16, 0.14)
    parts += (
        trousers(brown, 0.205, 0.98, boot=0.235)
        + boots(boot_laces(cloth('#6e4a30', 18, 0.14), CREAM), 0.235, 0.068)
        + boot_cuffs(cloth('#a98458'), 0.254, 0.064, 0.019)
    )
    tunic = laced(cloth('#d9c096', 16, 0.12))
    parts += (
        coat(tunic, cloth('#4a3a2c'), JACKET, 0.4)
        + [hips(brown)]
        + sleeves(cloth(flag, 14, 0.12))
        + cuffs(cloth('#8a6a4c'), 0.058, 0.018)
        + hands(skin())
    )
    point = lambda a: 0.040 * np.abs(((a - 90) / 36 + 0.0) % 1 - 0.5) * -2 + 0.040
    parts += cape(cloak_brush(flag, vein), cloth('#4c5f44'), hem=0.50, open_=78, flare=0.085, folds=0.6, n=37, point=point)
    parts += scarf(knit(scarf_), tail=False) + pack_straps(cloth(DARK_LEATHER), profile=JACKET) + pouch()
    return parts + keepsake()


def laced(brush):
    """A slit at the neck that is closed with a lace, and a seam around the hem."""
    slit = lambda c: (c.P[:, 1] < 0) * sstep(0.80, 0.81, c.P[:, 2]) * line(c.P[:, 0], 0.0035)
    cross = (
        lambda c: (c.P[:, 1] < 0)
        * (np.abs(c.P[:, 0]) < 0.020)
        * line((c.P[:, 2] + np.abs(c.P[:, 0]) * 0.8) % 0.030 - 0.015, 0.0025)
        * sstep(0.80, 0.81, c.P[:, 2])
    )
    hem = lambda c: 0.7 * line(c.P[:, 2] - 0.556, 0.0025) * stitches(np.arctan2(c.P[:, 1], c.P[:, 0]) * 0.15)
    return marked(brush, ('#6a4a34', slit), ('#7a4a2c', cross), ('#8a6a4c', hem))


def pouch():
    """A belt with a buckle, and a bag that swings at the hip."""
    leather = cloth('#7a4a2c', 16, 0.14)
    bag = rbox('pouch', (0.085, 0.050, 0.090), 0.020, 2, (-0.160, 0.000, 0.560)).xform(np.eye(4))
    flap = rbox('pouch', (0.090, 0.056, 0.040), 0.014, 1, (-0.160, 0.000, 0.592))
    buckle = rbox('buckle', (0.042, 0.012, 0.036), 0.005, 1, on_coat(-90, 0.650, 0.013, JACKET))
    for part in (bag, flap):
        part.angle = 180
    return [
        belt(0.650, leather, JACKET, 0.019, 0.008, 0.002),
        wear(buckle, metal(), PELVIS),
        wear(bag, leather, 'D_Bag'),
        wear(flap, cloth('#a9703f'), 'D_Bag'),
    ]


def camp():
    """A blanket, and the kettle below it."""
    return bedroll(cloth('#c4673f', 18), CREAM, cloth(DARK_LEATHER), (0, 0.232, 0.885), 0.150, 0.050) + kettle(
        (0.015, 0.262, 0.735), '#d08a4a'
    )


def library():
    return books((0, 0.245, 0.700), ('#b4563f', '#e0b860', '#4f7f86', '#8a5a8c'), cloth(DARK_LEATHER))


spare(error=0.0075, soft=0.40, bevels=1)  # he wears and carries more than the others, so these parts get fewer triangles
SKINS = dict(
    r_1004_1=dict(flag='#84a86a', vein='#d6e0a0', hat='#a9824e', scarf_='#d9913a', keepsake=camp),
    r_1004_2=dict(flag='#8a98bd', vein='#e4e8f4', hat='#6f6a86', scarf_='#e0b07a', keepsake=library),
)

if __name__ == '__main__':
    make_skins(SKINS, figure)
