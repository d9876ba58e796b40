"""艾琳, the pharmacist: a mint coat, a long plait, and a huge bottle."""
from haircuts import *
from hats import *
from studio import *
from things import *


def hairdo():
    hair = Hair('#5d6a5a', '#b9d0a8')
    bob(hair, -40, 0.055, 1.0, 9, 100)
    hair.parting = lambda c: line(c.P[:, 0], 0.0018) * (c.P[:, 1] > -0.02) * (c.P[:, 2] > 1.36)
    fringe(
        hair,
        (
            (-78, -82, -42, 0.034),
            (-60, -68, -8, 0.044),
            (-38, -52, 6, 0.046),
            (-14, -34, 13, 0.044),
            (10, 24, 14, 0.042),
            (34, 48, 7, 0.046),
            (58, 68, -8, 0.044),
            (77, 82, -42, 0.034),
        ),
    )
    return hair.part('hair', 2300, cropped_cap(0.206), under=skull(), k=0.009)


def plait():
    """A thick plait over the left shoulder."""
    hair = Hair('#5d6a5a', '#b9d0a8', 'D_L')
    for k in range(7):
        z, side = 1.105 - 0.052 * k, 1 if k % 2 else -1
        x, y = 0.196 + 0.010 * k, -0.020 - 0.014 * k
        hair.add(
            [(x - 0.020 * side, y + 0.010, z + 0.030), (x + 0.012 * side, y - 0.012, z), (x + 0.020 * side, y, z - 0.036)],
            0.036 - 0.0018 * k,
            free=True,
            flat=0.85,
            tip=0.6,
            root=0.7,
            rows=5,
        )
    hair.add([(0.262, -0.108, 0.735), (0.266, -0.112, 0.700), (0.262, -0.110, 0.650)], 0.026, free=True, flat=0.9, rows=6)
    a = np.linspace(0, 2 * pi, 9)
    out = np.stack([np.cos(a), np.sin(a), 0 * a], 1)
    return [hair.part('plait', 520, k=0.004), ring(a3(0.263, -0.109, 0.738) + out * 0.027, 0.009, 0.008, cloth('#e08a5a'), 'D_L', out)]


def beret(brush):
    rows = [
        (0.150, -0.012),
        (0.185, -0.018),
        (0.225, 0.006),
        (0.238, 0.036),
        (0.215, 0.066),
        (0.150, 0.086),
        (0.060, 0.092),
        (0.012, 0.094),
    ]
    hat = Hat(rows, (0.030, 0.030, 1.425), (-12, 14))
    knob = Sdf().cap((0, 0, 0.085), (0.004, 0, 0.118), 0.011, 0.008).part('knob', (-0.03, -0.03, 0.06), (0.03, 0.03, 0.14), 0.006, 40)
    return hat, [hat.part(brush), wear(knob.xform(hat.M), brush, HEAD)]


def vials():
    """Three small vials in the breast pocket."""
    parts = []
    for x, colour in ((0.058, '#e8a23c'), (0.078, '#d8607a'), (0.098, '#8a6ac0')):
        at = on_coat(-90 + x * 400, 0.800, 0.006)
        tube = lathe('vial', np.array([(0.0085, -0.020), (0.0090, 0.028), (0.0065, 0.032), (0.0075, 0.046)]), 7, cap1=True).xform(T(*at))
        parts.append(
            wear(
                tube,
                marked(
                    cloth('#e8f4ec', 8, 0.03),
                    (colour, lambda c, z=at[2]: sstep(z + 0.018, z + 0.014, c.P[:, 2])),
                    ('#a8703c', lambda c, z=at[2]: sstep(z + 0.030, z + 0.033, c.P[:, 2])),
                ),
                SPINE1,
            )
        )
    return parts


def figure(flag, trim):
    mint = cloth(flag, 14, 0.10)
    hat, cap = beret(cloth(trim, 16, 0.12))
    hair = hat.press(hairdo(), -0.010)
    face, ear = head(Look(FAIR, ('#3a2440', '#b07ac8'), '#4a5648', brows=(2, 0), brow_width=0.9, mouth='open', lashes=0.7, freckles=True, shape='round', eyes=(0.96, 0.95, -0.08)))
    parts = [hide_under(face, hair)] + pair(ear) + [hair] + plait() + cap + glasses(metal('#d9a05a'), 0.050, 0.0036)
    parts += (
        legs(cloth('#f0e2cc'), boot=0.205)
        + boots(boot_laces(cloth('#7a5040', 18, 0.13), CREAM), 0.205, 0.060)
        + boot_cuffs(cloth(trim), 0.216, 0.060, 0.014)
    )
    front = lambda c: 0.8 * line(c.P[:, 0] - 0.010, 0.0026) * (c.P[:, 1] < 0)
    pocket = (
        lambda c: 0.7
        * (c.P[:, 1] < 0)
        * line(np.maximum(np.abs((np.abs(c.P[:, 0]) - 0.095) / 0.046), np.abs((c.P[:, 2] - 0.555) / 0.050)) - 0.94, 0.06)
    )
    stain = lambda c: 0.55 * sstep(0.70, 0.74, noise(c.P * 17, 21)) * sstep(0.62, 0.45, c.P[:, 2])
    parts += (
        coat(marked(mint, ('#3f7f6c', front), ('#3f7f6c', pocket), ('#d89ab0', stain)), cloth('#2c5a50'))
        + sleeves(mint)
        + cuffs(cloth('#f4f0e2'), 0.058, 0.016)
        + hands(skin())
    )
    parts += buttons([(on_coat(-84, z, 0.004), (0, -1, 0)) for z in (0.84, 0.74, 0.64)], cloth(CREAM), 0.012)
    parts += vials() + scarf(knit(trim), tail=False)
    return parts + flask((0, 0.262, 0.760), '#e58a4a', size=1.08) + pack_straps(cloth(DARK_LEATHER))


SKINS = dict(r_1008_1=dict(flag='#7accae', trim='#e8946a'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
