"""温琳莎, the nun: a cream habit, a long veil, and a harp."""
from haircuts import *
from studio import *
from things import *


def hairdo():
    """The hair that is visible below the veil."""
    hair = Hair('#9a5638', '#e8a878')
    fringe(
        hair,
        (
            (-74, -78, -48, 0.036),
            (-54, -64, -16, 0.044),
            (-32, -50, 5, 0.045),
            (-8, -26, 13, 0.043),
            (16, 18, 15, 0.041),
            (38, 50, 6, 0.045),
            (60, 68, -14, 0.044),
            (76, 80, -46, 0.036),
        ),
        part=12,
    )
    return hair.part('hair', 1300, cropped_cap(0.190), under=skull(0.97), k=0.009)


def veil(brush, lining, band):
    """The veil: a sheet over head and back that ends at the face. Further down it leaves the shoulders free."""
    rows = []
    for z, r, back, front in (
        (1.524, 0.001, 0, -0.09),
        (1.512, 0.105, 0, -0.09),
        (1.468, 0.182, 0, -0.09),
        (1.395, 0.228, 0, -0.09),
        (1.300, 0.243, 0.002, -0.09),
        (1.195, 0.240, 0.006, -0.085),
        (1.090, 0.212, 0.014, -0.06),
        (0.990, 0.178, 0.028, 0.01),
        (0.900, 0.182, 0.034, 0.04),
        (0.760, 0.208, 0.040, 0.04),
        (0.600, 0.238, 0.050, 0.03),
    ):
        middle = 0.022 + back
        edge = math.asin(np.clip((front - middle) / r, -1, 1))
        a = np.linspace(edge, pi - edge, 29)
        r = r + 0.010 * sstep(1.05, 0.7, z) * np.sin(np.arange(29) * 1.55)
        rows.append(np.stack([r * np.cos(a), middle + r * np.sin(a), z + 0 * a], 1))
    P = np.array(rows[::-1])
    outer = wear(grid('veil', P, closed=False), brush)
    z = outer.V[:, 2]
    on_head, low = sstep(0.98, 1.10, z), sstep(0.80, 0.62, z)
    outer.weights({HEAD: on_head, 'D_Cape': (1 - on_head) * (1 - low), 'D_Cape2': (1 - on_head) * low})
    inner = wear(underside(outer, 'veillining', 0.006), lining)
    a = np.linspace(-2.2, 2.2, 23)
    path = np.stack([0.231 * np.sin(a), -0.076 - 0.012 * np.cos(a), 1.262 + 0.229 * np.cos(a)], 1)
    out = norm(np.stack([np.sin(a), 0 * a - 0.4, np.cos(a)], 1))
    return [outer, inner, wear(sweep('coif', path, np.tile((0.034, 0.019), (23, 1)), 7, out, cap0=True, cap1=True, dens=0.8), band, HEAD)]


def sunburst(c, size=0.125, z=1.275):
    """A pattern of rays and a ring, embroidered on the back of the head."""
    x, y = c.P[:, 0], c.P[:, 2] - z
    d = np.hypot(x, y)
    rays = star(x, y, size, 0.52, 12) * sstep(size * 0.42, size * 0.45, d)
    return np.maximum(rays, line(d - size * 0.30, size * 0.055)) * (c.P[:, 1] > 0.05)


HABIT = [
    (0.222, 0.165),
    (0.236, 0.160),
    (0.238, 0.176),
    (0.222, 0.27),
    (0.204, 0.38),
    (0.186, 0.49),
    (0.166, 0.60),
    (0.150, 0.69),
    (0.143, 0.78),
    (0.142, 0.86),
    (0.13, 0.925),
    (0.1, 0.968),
    (0.066, 0.985),
]


def figure(flag, veil_colour, gold):
    cream, white = cloth(flag, 12, 0.09), cloth('#fff6e6', 10, 0.05)
    hair = hairdo()
    face, ear = head(Look(PALE, ('#3a2a10', '#d8a84a'), '#7a4428', brows=(5, -5), brow_width=0.75, mouth='smile', lashes=0.8, jaw=0.97, shape='round', eyes=(0.97, 0.91, -0.08)))
    parts = [hide_under(face, hair), hair]
    border = lambda c: line(c.t - 0.035, 0.012) + line(c.t - 0.068, 0.005)
    linen = cloth(veil_colour, 12, 0.09)
    parts += veil(marked(linen, (gold, border), (gold, sunburst)), cloth('#b8875c'), white)
    parts += legs(white, 0.95, below=0.28) + shoes(cloth('#8a5a40', 16, 0.12))
    front = lambda c: (c.P[:, 1] < 0) * line(np.abs(c.P[:, 0]) - 0.060, 0.0050) * (c.P[:, 2] < 0.93)
    hem = lambda c: line(c.P[:, 2] - 0.205, 0.008)
    leaves = lambda c: (c.P[:, 1] < 0) * np.max([star(c.P[:, 0], c.P[:, 2] - z, 0.020, 0.35, 4) for z in (0.28, 0.36, 0.44, 0.52)], 0)
    parts += (
        coat(marked(cream, (gold, front), (gold, hem), (gold, leaves)), cloth('#a88a6a'), HABIT, 0.8, 30)
        + sleeves(cream)
        + cuffs(cloth(veil_colour), 0.066, 0.026, 0.011)
        + hands(skin(PALE))
    )
    parts += coat(white, white, [(0.158, 0.890), (0.166, 0.888), (0.167, 0.893), (0.146, 0.935), (0.108, 0.972), (0.070, 0.990)], 0, 24)
    parts += [belt(0.655, cloth(gold), HABIT, 0.010, 0.009, 0.002)]
    cord = sweep(
        'cord',
        spline([on_coat(-70, 0.655, 0.012, HABIT), on_coat(-66, 0.56, 0.016, HABIT), on_coat(-68, 0.46, 0.016, HABIT)], 6),
        np.array([0.008, 0.008, 0.008, 0.010, 0.015, 0.011]),
        5,
        (0, -1, 0),
        cap1=True,
        dens=0.6,
    )
    parts += [wear(cord, cloth(gold), 'Bip001 L Thigh')]
    return parts + harp((-0.010, 0.285, 0.800), 22, '#e0a83e', 'D_Cape', 1.02)


SKINS = dict(r_1012_1=dict(flag='#c4946a', veil_colour='#f0dfb6', gold='#d9982e'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
