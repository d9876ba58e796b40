"""乐瑶, the inventor: a raincoat, two bunches of hair, and a plush rabbit in her pack."""
from haircuts import *
from studio import *
from things import *


def hairdo():
    """Hair that is combed from a parting to the bunches, with a fringe."""
    hair = Hair('#7a3a20', '#d98a4e')
    for top, middle, end, width in (
        ((10, 88, 1.10), (60, 52, 1.13), (90, -10, 1.10), 0.050),
        ((180, 84, 1.11), (92, 54, 1.13), (97, -14, 1.13), 0.056),
        ((180, 62, 1.10), (116, 42, 1.14), (101, -18, 1.14), 0.052),
        ((180, 40, 1.09), (130, 24, 1.14), (104, -21, 1.14), 0.056),
        ((180, 17, 1.07), (138, 4, 1.12), (107, -25, 1.12), 0.052),
        ((180, -5, 1.04), (143, -13, 1.09), (109, -28, 1.10), 0.050),
        ((178, -26, 0.99), (147, -31, 1.03), (112, -33, 1.05), 0.046),
    ):
        hair.both([top, middle, end], width, flat=0.42, tip=0.55, root=0.8, parted=True)
    hair.layer = 1
    for az, tip, el, w in (
        (-70, -73, -36, 0.032),
        (-56, -62, -8, 0.043),
        (-38, -49, 4, 0.046),
        (-19, -30, 5, 0.046),
        (1, -9, 9, 0.040),
        (15, 13, 13, 0.027),
        (34, 43, 5, 0.049),
        (55, 60, -4, 0.044),
        (70, 72, -32, 0.034),
    ):
        hair.add(
            [
                (lerp(14, az, 0.35), 80, 1.09),
                (lerp(14, az, 0.66), 57, 1.14),
                (az, 32, 1.16),
                (lerp(az, tip, 0.6), lerp(30, el, 0.6), 1.14),
                (tip, el, 1.07),
            ],
            w,
            flat=0.45,
        )
    hair.parting = lambda c: line(c.P[:, 0], 0.0022) * (c.P[:, 1] > -0.02)
    return hair.part('hair', 2000, cropped_cap(0.225, 0.96), under=skull(), k=0.010)


def bunch():
    hair = Hair('#7a3a20', '#d98a4e', 'D_L')
    for dx, dy, w in ((0, -0.018, 0.046), (0.012, 0.022, 0.046), (-0.018, 0.004, 0.042)):
        hair.add(
            [
                (0.180 + dx * 0.3, 0.03 + dy * 0.3, 1.12),
                (0.232 + dx, 0.034 + dy, 1.09),
                (0.266 + dx, 0.02 + dy, 1.01),
                (0.250 + dx, -0.002 + dy, 0.93),
                (0.226 + dx * 0.5, -0.018 + dy * 0.4, 0.872),
            ],
            w,
            free=True,
            flat=0.8,
            tip=0.14,
            root=0.4,
        )
    return pair(hair.part('bunch', 210))


def bow(at, brush, bone, size=1.0):
    """A bow with two loops, two ends and a knot, flat against the wall x = at."""
    parts = []
    x, y, z = at
    for k in (1, -1):
        loop = spline([(x, y, z), (x + 0.018, y + k * 0.042 * size, z + 0.022 * size), (x + 0.020, y + k * 0.070 * size, z + 0.004)], 6)
        w = size * np.stack([[0.008, 0.019, 0.028, 0.031, 0.027, 0.014], [0.006, 0.011, 0.013, 0.012, 0.009, 0.005]], 1)
        parts.append(wear(sweep('ribbon', loop, w, 5, (1, 0, 0), dens=0.7, cap1=True), brush, bone))
    knot = (
        Sdf()
        .ell((x + 0.008, y, z), (0.014 * size, 0.014 * size, 0.016 * size))
        .part('ribbon', np.array(at) - 0.03, np.array(at) + 0.04, 0.005, 40)
    )
    return parts + [wear(knot, brush, bone)]


def raincoat(colour, dark):
    """A raincoat with a placket, pockets, and a double seam along the hem."""
    light = '#ffd878'

    def pocket(c, edge):
        X, Y, Z = c.P.T
        b = np.maximum(np.abs((np.abs(X) - 0.1) / 0.046), np.abs((Z - 0.555) / 0.052))
        inside = (b < 1) & (Y < 0)
        return inside * (sstep(0.88, 1, b) if edge else (Z > 0.592) * 0.6)

    def hem(c):
        X, Y, Z = c.P.T
        return 0.8 * (line(Z - 0.405, 0.0022) + line(Z - 0.413, 0.0022)) * stitches(np.arctan2(Y, X) * 0.2)

    return marked(
        cloth(colour, weave=0.02),
        (dark, lambda c: 0.35 * sstep(0.60, 0.37, c.P[:, 2])),
        (dark, lambda c: 0.9 * line(c.P[:, 0] - 0.012, 0.003) * (c.P[:, 1] < 0)),
        (light, lambda c: 0.6 * line(c.P[:, 0] + 0.004, 0.0018) * (c.P[:, 1] < 0) * stitches(c.P[:, 2])),
        (dark, lambda c: 0.75 * pocket(c, True)),
        (light, lambda c: 0.5 * pocket(c, False)),
        (light, hem),
    )


def toggles():
    parts = []
    for z in (0.87, 0.78, 0.69):
        path = np.array([on_coat(-78 + q * 380, z + q * 0.1, 0.006) for q in np.linspace(-0.022, 0.022, 5)])
        parts.append(
            wear(
                sweep('toggle', path, np.array([0.004, 0.009, 0.010, 0.009, 0.004]), 6, (0, 0, 1), dens=0.6),
                cloth(WOOD),
                SPINE1 if z > 0.75 else SPINE,
            )
        )
    return parts


def half_belt(brush):
    """A half belt across the back of the coat, with two buttons."""
    path = np.array([on_coat(a, 0.585, 0.006) for a in np.linspace(28, 152, 9)])
    band = sweep('belt', path, np.stack([np.full(9, 0.024), np.full(9, 0.009)], 1), 4, path * (1, 1, 0), cap0=True, cap1=True, dens=0.7)
    return [wear(band, brush, PELVIS)] + buttons(
        [(on_coat(a, 0.585, 0.013), on_coat(a, 0.585) * (1, 1, 0)) for a in (58, 122)], cloth(WOOD), 0.016, PELVIS
    )


def figure(flag, seam, trim, keepsake):
    coat_, ribbon = raincoat(flag, seam), cloth('#c8443a')
    hair = hairdo()
    face, ear = head(Look(hair='#6a3320', freckles=True, shape='round'))
    parts = [hide_under(face, hair)] + pair(ear) + [hair] + bunch()
    a = np.linspace(0, 2 * pi, 9)
    out = np.stack([0 * a, np.cos(a), np.sin(a)], 1)
    parts += pair(ring(a3(0.203, 0.034, 1.112) + out * 0.031, 0.011, 0.011, ribbon, 'D_L', n=4, name='ribbon'))
    for p in bow((0.212, 0.032, 1.122), ribbon, 'D_L'):
        parts += pair(p)
    stripes = striped(cloth(CREAM), cloth('#2b3355'), 0.026)
    parts += legs(stripes, boot=0.225) + boots(boot_laces(cloth('#6e4430', 18, 0.14), CREAM)) + boot_cuffs(fur(CREAM))
    parts += coat(coat_, cloth('#123f4c')) + sleeves(cloth(flag)) + cuffs(knit(trim)) + hands(skin()) + toggles() + half_belt(cloth(flag))
    parts += [hood_down(cloth(flag))] + scarf(knit(trim))
    leather, red = cloth(LEATHER, 16, 0.14), cloth('#c8443a')
    parts += backpack(leather, red) + bedroll(cloth(trim, 18), CREAM, cloth(DARK_LEATHER)) + pack_straps(cloth(DARK_LEATHER))
    return parts + keepsake()


def sunflower():
    """Two sunflowers in the pack, which face backward, toward the camera."""
    petal, seeds, green = cloth('#f6b52e', 20, 0.14), cloth('#7a4526', 60, 0.3), cloth('#6f9a48', 20, 0.14)
    parts = []
    for at, facing, size, n in (((-0.035, 0.250, 1.010), (-0.10, 1, 0.22), 1.22, 9), ((0.072, 0.232, 0.965), (0.30, 1, 0.30), 0.72, 7)):
        parts += blossom(at, facing, petal, seeds, SPINE1, size, n, tip=0.006)
        stem = spline([(at[0] * 0.5, 0.205, 0.86), (at[0] * 0.8, 0.215, 0.93), a3(*at) - a3(0, 0.010, 0.004)], 5)
        parts.append(wear(sweep('stem', stem, np.full(5, 0.009), 5, (0, 1, 0), dens=0.6), green, SPINE1))
    for x, z in ((-0.105, 0.955), (0.02, 0.925)):
        leaf = spline([(x * 0.4, 0.215, 0.890), (x * 0.9, 0.262, z), (x * 1.25, 0.275, z - 0.012)], 5)
        parts.append(
            wear(
                sweep('leaf', leaf, np.stack([[0.010, 0.026, 0.032, 0.022, 0.003], [0.004] * 5], 1), 5, (0, 1, 0.4), cap1=True, dens=0.6),
                green,
                SPINE1,
            )
        )
    return parts


spare(error=0.0065, soft=0.44, bevels=1)  # she wears and carries more than the others, so these parts get fewer triangles
SKINS = dict(
    r_1001_1=dict(flag='#eaa12e', seam='#8a4a20', trim='#2c7a78', keepsake=lambda: [rabbit()]),
    r_1001_2=dict(flag='#6aa9d8', seam='#2f5a94', trim='#e0a83a', keepsake=sunflower),
)

if __name__ == '__main__':
    make_skins(SKINS, figure)
