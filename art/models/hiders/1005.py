"""罗文, the detective: a tweed coat with a short cape, a deerstalker, and a violin on the back."""
from haircuts import *
from hats import *
from studio import *
from things import *

HAT = Hat(CAP, (0, 0.034, 1.372), (-13, 0), deep=1.02, n=26)


def hairdo():
    hair = Hair('#5a3a2c', '#b07a52')
    for az in (180, 152, -152, 125, -125, 100, -100):
        hair.add([(az, 40, 1.02), (az, 8, 1.08), (az, -22, 1.06), (az * 1.01, -44, 1.0)], 0.054, flat=0.36)
    hair.layer = 1
    for az, tip, el, w in (
        (-82, -86, -38, 0.030),
        (-64, -70, -8, 0.036),
        (-45, -54, 6, 0.042),
        (-24, -36, 9, 0.044),
        (-4, -17, 7, 0.040),
        (16, 9, 12, 0.034),
        (36, 42, 10, 0.042),
        (58, 64, 0, 0.040),
        (80, 85, -36, 0.030),
    ):
        hair.add([(az * 0.8, 52, 1.05), (az, 28, 1.13), (tip, el, 1.07)], w, flat=0.42)
    return hair.part('hair', 1700, cropped_cap(0.192), under=skull(), k=0.009)


def deerstalker(brush, band):
    """A deerstalker: a cap with a peak at the front and at the back, and flaps that are tied on top."""
    parts = [HAT.part(brush)]
    for a0, reach in ((-90, 0.092), (90, 0.078)):  # front and back peak
        rows = []
        an = np.radians(a0 + np.linspace(-58, 58, 13))
        for t in (0, 0.5, 1, 1, 0.5, 0):
            edge = np.cos(np.linspace(-1.45, 1.45, 13)) ** 0.7
            r = 0.200 + reach * t * edge
            rows.append(np.stack([r * np.cos(an), 1.02 * r * np.sin(an), -0.020 - 0.030 * t * edge + 0.0 * an], 1))
        P = np.array(rows)
        P[3:, :, 2] -= 0.009
        parts.append(wear(grid('peak', P, closed=False, flip=True).xform(HAT.M), brush, HEAD))
    for k in (1, -1):
        path = spline(
            [
                HAT.place(k * 0.212, 0.0, 0.010),
                HAT.place(k * 0.205, 0.0, 0.080),
                HAT.place(k * 0.130, 0.0, 0.148),
                HAT.place(k * 0.030, 0.0, 0.172),
            ],
            9,
        )
        w = np.stack([[0.070, 0.075, 0.074, 0.066, 0.055, 0.044, 0.034, 0.026, 0.016], [0.013] * 7 + [0.010, 0.007]], 1)
        parts.append(wear(sweep('flap', path, w, 8, norm(path - HAT.place(0, 0, 0)), cap0=True, cap1=True, dens=0.8), brush, HEAD))
    return parts + bow(HAT.place(0, 0, 0.172), HAT.place(0, -0.01, 1) - HAT.place(0, 0, 0), band, HEAD, 0.85, up=(0, -1, 0))


HEM, FLARE = 0.715, 0.070


def strap():
    """The violin's strap, over the short cape from the left shoulder to the right side."""
    path = np.array([on_cape(a, z, HEM, FLARE, 0.008) for a, z in zip(np.linspace(35, 138, 11), np.linspace(0.955, 0.735, 11))])
    band = sweep('strap', path, np.tile((0.014, 0.005), (11, 1)), 6, path * (1, 1, 0), cap0=True, cap1=True, dens=0.6)
    return [wear(band, cloth(DARK_LEATHER), 'D_Cape')]


def figure(flag, check, scarf_, keepsake):
    wool = tweed(flag, check)
    hair = HAT.press(hairdo(), -0.030)
    face, ear = head(
        Look(FAIR, ('#2a2436', '#9a86c8'), '#4a2f24', brows=(1, -3), brow_width=1.25, mouth='firm', lashes=0.0, jaw=1.05, nose=1.12, shape='square', eyes=(0.92, 0.86, -0.05))
    )
    parts = [hide_under(face, hair)] + pair(ear) + [hair] + deerstalker(wool, cloth(scarf_))
    parts += trousers(cloth('#6a5648', 18, 0.14), 0.10, 0.98) + shoes(boot_laces(cloth('#5a3628', 18, 0.12), None))
    profile = [
        (0.190, 0.375),
        (0.206, 0.372),
        (0.208, 0.385),
        (0.198, 0.44),
        (0.184, 0.50),
        (0.166, 0.60),
        (0.152, 0.70),
        (0.146, 0.78),
        (0.145, 0.86),
        (0.132, 0.925),
        (0.1, 0.968),
        (0.066, 0.985),
    ]
    front = lambda c: 0.8 * line(c.P[:, 0] - 0.016, 0.0028) * (c.P[:, 1] < 0)
    parts += coat(marked(wool, ('#4a2f20', front)), cloth('#3c3244'), profile, 0.8, n=28)
    parts += buttons(
        [(on_coat(-97 + k, z, 0.002, profile), (0, -1, 0)) for z in (0.70, 0.60, 0.50) for k in (0,)], cloth('#5a3426'), 0.013, SPINE
    )
    parts += sleeves(wool, 1.04) + cuffs(cloth('#f1e3c4'), 0.055, 0.012, 0.010, 1.01) + hands(cloth('#8a5a3a', 16, 0.1))
    parts += cape(
        marked(wool, ('#5a3a26', lambda c: 0.8 * line(c.t - 0.05, 0.016))),
        cloth('#3c3244'),
        hem=HEM,
        open_=16,
        flare=FLARE,
        folds=0.4,
        n=30,
        rows=8,
        profile=profile,
        arms=0.46,
    )
    parts += scarf(knit(scarf_), end=0.80)
    return parts + keepsake()


SKINS = dict(
    r_1005_1=dict(
        flag='#b78b48',
        check='#6a3d24',
        scarf_='#47689a',
        keepsake=lambda: violin((0.0, 0.232, 0.760), 32, '#b5562c', 'D_Cape', 1.12) + strap(),
    ),
    r_1005_2=dict(
        flag='#8d6aa6',
        check='#4a2f66',
        scarf_='#e0b45a',
        keepsake=lambda: teapot((0.0, 0.290, 0.800), '#f2ead8', '#e0b048', 'D_Cape', 1.05) + strap(),
    ),
)

if __name__ == '__main__':
    make_skins(SKINS, figure)
