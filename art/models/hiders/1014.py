"""莉莉安, who makes fireworks: a poppy-red jacket, two buns, and rockets."""
from haircuts import *
from studio import *
from things import *

HAIR, SHINE = '#4c2c3a', '#c8708a'


def hairdo():
    hair = Hair(HAIR, SHINE)
    for top, middle, end, w in (
        ((180, 84, 1.10), (120, 62, 1.14), (70, 52, 1.15), 0.054),
        ((180, 58, 1.10), (138, 48, 1.15), (86, 54, 1.15), 0.056),
        ((180, 32, 1.08), (142, 28, 1.14), (96, 50, 1.14), 0.056),
        ((180, 6, 1.06), (142, 6, 1.11), (102, 40, 1.13), 0.054),
        ((180, -20, 1.02), (146, -16, 1.07), (108, 26, 1.11), 0.050),
        ((150, -40, 1.0), (122, -20, 1.07), (100, 22, 1.11), 0.046),
    ):
        hair.both([top, middle, end], w, flat=0.42, root=0.8, tip=0.6, parted=True)
    hair.parting = lambda c: line(c.P[:, 0], 0.002) * (c.P[:, 1] > -0.02)
    fringe(
        hair,
        (
            (-76, -82, -44, 0.030),
            (-60, -66, -10, 0.043),
            (-40, -46, 3, 0.046),
            (-18, -20, 6, 0.046),
            (6, 4, 8, 0.044),
            (28, 28, 5, 0.046),
            (50, 52, 1, 0.045),
            (70, 74, -14, 0.040),
            (82, 84, -44, 0.028),
        ),
    )
    return hair.part('hair', 2300, cropped_cap(0.206), under=skull(), k=0.010)


def bun():
    """A bun high up at the side, with a ribbon."""
    hair = Hair(HAIR, SHINE)
    middle, out = a3(0.150, 0.045, 1.475), norm(a3(0.62, 0.10, 0.78))
    side = norm(np.cross(out, a3(0, 1, 0)))
    top = np.cross(side, out)
    for r, w, lift, turn in ((0.040, 0.038, 0.0, 0.0), (0.016, 0.034, 0.032, 1.0)):
        a = np.linspace(0, 2 * pi, 9) + turn
        hair.add(
            middle + out * lift + r * (np.cos(a)[:, None] * side + np.sin(a)[:, None] * top), w, free=True, flat=1.0, root=1, tip=1, rows=12
        )
    a = np.linspace(0, 2 * pi, 13)
    rim = np.cos(a)[:, None] * side + np.sin(a)[:, None] * top
    return pair(hair.part('bun', 300, k=0.006)) + pair(
        ring(middle - out * 0.026 + 0.064 * rim, 0.012, 0.010, cloth('#f6c23c'), 'Bip001 Head', rim)
    )


def figure(flag, gold):
    red = cloth(flag, 12, 0.09)
    hair = hairdo()
    face, ear = head(Look(FAIR, ('#4a1414', '#f08a3c'), HAIR, brows=(-1, 4), brow_width=1.0, mouth='open', lashes=0.8, freckles=True, shape='heart', eyes=(0.95, 0.97, 0.14)))
    parts = [hide_under(face, hair)] + pair(ear) + [hair] + bun()
    parts += (
        legs(striped(cloth(CREAM), cloth('#e8a83c'), 0.030), boot=0.190)
        + boots(boot_laces(cloth('#5a3a58', 18, 0.13), gold), 0.190, 0.060)
        + boot_cuffs(cloth(gold), 0.200, 0.060, 0.014)
    )
    skirt = [
        (0.205, 0.430),
        (0.222, 0.426),
        (0.223, 0.440),
        (0.200, 0.50),
        (0.172, 0.58),
        (0.150, 0.66),
        (0.140, 0.72),
        (0.139, 0.78),
        (0.140, 0.86),
        (0.13, 0.925),
        (0.1, 0.968),
        (0.066, 0.985),
    ]

    def sparks(c):
        X, Y, Z = c.P.T
        turn = np.degrees(np.arctan2(Y, X))
        s = 0
        for a, z, r in (
            (90, 0.545, 0.036),
            (35, 0.525, 0.026),
            (145, 0.530, 0.026),
            (-20, 0.535, 0.030),
            (-75, 0.515, 0.026),
            (-130, 0.535, 0.030),
            (200, 0.520, 0.024),
        ):
            s = np.maximum(s, star(((turn - a + 180) % 360 - 180) * 0.0032, Z - z, r, 0.30, 8))
        return s

    hem = lambda c: sstep(0.462, 0.456, c.P[:, 2])
    front = lambda c: (c.P[:, 1] < 0) * line(c.P[:, 0], 0.007) * (c.P[:, 2] > 0.66)
    parts += coat(marked(red, (gold, sparks), (gold, hem), (gold, front)), cloth('#8a2c3c'), skirt, 1.3)
    loops = [(on_coat(-90 + k * 13, z, 0.004, skirt), (k * 0.1, -1, 0)) for z in (0.90, 0.82, 0.74) for k in (1, -1)]
    parts += buttons(loops, cloth(gold), 0.010)
    parts += [belt(0.668, cloth('#5a3a58'), skirt, 0.018, 0.008, 0.002)]
    parts += sleeves(red, 1.02) + cuffs(cloth(gold), 0.060, 0.020, 0.011) + hands(skin())
    parts += scarf(knit(gold), end=0.80)
    for x, y, tilt, colours, size in (
        (-0.072, 0.215, -13, ('#f0c040', '#d84a3a', '#fff0d0'), 1.05),
        (0.0, 0.232, 0, ('#5f9ad0', '#f6c23c', '#fff0d0'), 1.18),
        (0.072, 0.215, 13, ('#8a6ac8', '#6fc09a', '#fff0d0'), 1.05),
    ):
        parts += rocket((x, y, 0.830 + 0.02 * (x == 0)), tilt, colours, size=size)
    a = np.linspace(0, 2 * pi, 15)
    out = np.stack([np.cos(a), np.sin(a), 0 * a], 1)
    parts += [ring(a3(0, 0.212, 0.770) + out * (0.108, 0.052, 0), 0.020, 0.007, cloth(DARK_LEATHER), SPINE1, out, name='strap')]
    return parts + pack_straps(cloth(DARK_LEATHER), profile=skirt)


SKINS = dict(r_1014_1=dict(flag='#e2603e', gold='#f4c450'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
