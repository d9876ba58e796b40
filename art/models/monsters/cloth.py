"""Ruffs, torn coats and lace: folded sheets with a front and a back."""
from bones import AHEAD, ALONG, BACK
from qm import *


def on_neck(part, neck):
    """Bone weights of collars: the share `neck` moves with the neck, and the rest with the chest."""
    return part.weights({'Bip001 Neck': np.full(len(part.V), neck), 'Bip001 Spine1': np.full(len(part.V), 1 - neck)})


def ruff(name, pleats, inner, outer, height, wave, lift, rows=4, columns=4, tilt=0.0, thick=0.008, density=0.75, neck=0.6):
    """A ruff: a pleated disc around the neck, with its upper and lower side."""
    n = pleats * columns
    an = np.arange(n) / n * 2 * pi + pi / 2
    P = np.zeros((rows, n, 3))
    for i in range(rows):
        t = i / (rows - 1)
        r = lerp(inner, outer, t) * (1 + 0.015 * np.sin(an * 5))
        z = height + wave * t**0.8 * np.cos(an * pleats) + lift * t + thick / 2
        P[i] = np.stack([r * np.cos(an), r * np.sin(an) * 0.96, z + tilt * r * np.sin(an)], 1)
    upper = grid(name, P, True, flip=True, dens=density)
    return [on_neck(sheet, neck) for sheet in (upper, underside(upper, name, thick, density))]


def zigzag(an, count):
    """Goes from 0 to 1 and back, `count` times on each side of a sheet, for torn or pointed edges."""
    return np.abs(((an / pi * count) % 1) - 0.5) * 2


def open_sheet(name, opening, columns, rows, shape, density=0.8):
    """A coat or cape that is open at the front by `opening` degrees. shape(angle, t) returns radius, depth factor and height.
    The angle is 0 at the back and increases toward the figure's right.
    """
    an = np.radians(np.linspace(-180 + opening / 2, 180 - opening / 2, columns))
    P = np.zeros((rows, columns, 3))
    for i in range(rows):
        r, depth, z = shape(an, i / (rows - 1))
        P[i] = np.stack([-r * np.sin(an), 0.012 + r * np.cos(an) * depth, z + 0 * an], 1)
    return grid(name, P, False, flip=True, dens=density)


def lined(name, inside, opening, columns, rows, shape, thick=0.008, density=0.8, lining_density=0.5):
    """An open sheet and its lining, which is `thick` further inside."""
    outer = open_sheet(name, opening, columns, rows, shape, density)
    return [outer, underside(outer, inside, thick, lining_density)]


def skirt(B, *sheet, **options):
    """Everything that hangs from the waist, such as skirts, coat tails and gowns. Takes the arguments of `lined`."""
    return [tail_weights(part, B) for part in lined(*sheet, **options)]


def cape(B, *sheet, **options):
    """A cape. Takes the arguments of `lined`."""
    return [cape_weights(part, B) for part in lined(*sheet, **options)]


def tail_weights(part, B):
    """Bone weights of coat tails: they hang from the hips with loose bones, and the front follows the legs."""
    top, knee = B['D_L'][0][2], B['D_L2'][0][2]
    x, y, z = part.V.T
    k = (top - knee) / 0.42  # the numbers below are for a boss
    hang, low = sstep(top + 0.06 * k, top - 0.17 * k, z), sstep(knee + 0.15 * k, knee - 0.15 * k, z)
    left, front = sstep(-0.05 * k, 0.05 * k, x), sstep(0.06 * k, -0.10 * k, y) * 0.85
    shin = 0.45 * low  # with a higher value the lower edge would turn inside out when the figure kneels
    return part.weights(
        {
            'Bip001 Pelvis': 1 - hang,
            'D_L': hang * (1 - low) * left * (1 - front),
            'D_R': hang * (1 - low) * (1 - left) * (1 - front),
            'D_L2': hang * low * left * (1 - front),
            'D_R2': hang * low * (1 - left) * (1 - front),
            'Bip001 L Thigh': hang * (1 - shin) * left * front,
            'Bip001 R Thigh': hang * (1 - shin) * (1 - left) * front,
            'Bip001 L Calf': hang * shin * left * front,
            'Bip001 R Calf': hang * shin * (1 - left) * front,
        }
    )


def cape_weights(part, B):
    """Bone weights of a short cape: it follows the chest, and its sides the arms."""
    arm = B['Bip001 L UpperArm'][0]
    x = np.abs(part.V[:, 0])
    side = sstep(arm[0] * 0.9, arm[0] * 1.75, x) * 0.72
    left = part.V[:, 0] > 0
    return part.weights({'Bip001 Spine1': 1 - side, 'Bip001 L UpperArm': side * left, 'Bip001 R UpperArm': side * ~left})


def loose_weights(part, loose, low, back=1.0):
    """Bone weights of veils and hair on the head. `loose`: the share that isn't fixed to the head, `low`: its lower half, `back`: how much of
    it swings; the rest follows the neck.
    """
    return part.weights(
        {'Bip001 Head': 1 - loose, 'D_Back': loose * (1 - low) * back, 'D_Back2': loose * low * back, 'Bip001 Neck': loose * (1 - back)}
    )


def cuff(name, wrist, radius, flare, pleats=8, columns=32, density=0.7):
    """A lace frill at the left wrist, with both sides."""
    an = np.arange(columns) / columns * 2 * pi
    P = np.zeros((4, columns, 3))
    for i in range(4):
        t = i / 3
        r = radius + flare * t + 0.16 * flare * t * np.cos(an * pleats)
        c = wrist - ALONG * 0.76 * flare + ALONG[None] * (1.4 * flare * t + 0.16 * flare * t * np.cos(an * pleats + 1))[:, None]
        P[i] = c + np.cos(an)[:, None] * r[:, None] * BACK + np.sin(an)[:, None] * r[:, None] * AHEAD
    frill = grid(name, P, dens=density).bone('Bip001 L Forearm')
    return [frill, underside(frill, name, 0.09 * flare, density)]


def torso(B, name, profile, columns=22, depth=0.74, hump=0.0):
    """The body from the hips to the neck. `hump` moves the upper back outward."""
    z1, z0 = profile[-1][1], profile[0][1]

    def section(an, t, r, z):
        back = np.clip(np.sin(an), 0, 1) ** 2 * hump * math.sin(pi * np.clip((z - z0) / (z1 - z0) * 1.25 - 0.25, 0, 1))
        return r * np.cos(an), r * depth * np.sin(an) + 0.012 + back, z + 0 * an

    return torso_weights(lathe(name, profile, columns, section, cap0=True), B)


def torso_weights(part, B):
    s0, s1 = B['Bip001 Spine'][0][2], B['Bip001 Spine1'][0][2]
    z = part.V[:, 2]
    k = (s1 - s0) / 0.21  # the numbers below are for a boss
    a, b = sstep(s0 - 0.10 * k, s0 + 0.02 * k, z), sstep(s1 - 0.09 * k, s1 + 0.05 * k, z)
    return part.weights({'Bip001 Pelvis': 1 - a, 'Bip001 Spine': a * (1 - b), 'Bip001 Spine1': a * b})
