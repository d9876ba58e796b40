"""Paints the fronts of the gravestones: worn pictures and inscriptions. The villagers were named after trees long before they became
some.
"""
from figure import seg2
from tiles import *

WIDE, TALL = 0.64, 1.12  # the size of a front, as drawn by `undergrowth.gravestone`
ROUND, GABLED = (0, 1), (2, 3)  # the fields of the texture, from left to right, by the stone's upper edge
COUNT = len(ROUND + GABLED)
# Letters as strokes in a field that is 2 wide and 4 high.
LETTERS = dict(
    A='00 14 20 /0.4,1.5 1.6,1.5', D='00 04 1.2,3.8 2,2.8 2,1.2 1.2,0.2 00', E='20 00 04 24 /02 1.5,2', I='10 14', L='04 00 20', M='00 04 1,1.5 24 20', N='00 04 20 24',
    O='0.6,0 0,1 0,3 0.6,4 1.4,4 2,3 2,1 1.4,0 0.6,0', P='00 04 1.4,4 2,3.4 2,2.6 1.4,2 02', R='00 04 1.4,4 2,3.4 2,2.6 1.4,2 02 /12 20', W='04 0.5,0 1,2.5 1.5,0 24',
    X='00 24 /04 20', H='00 04 /20 24 /02 22', Z='04 24 00 20', C='2,3.4 1.4,4 0.6,4 0,3 0,1 0.6,0 1.4,0 2,0.6', V='04 10 24',
)  # fmt: skip


def place(field, u, v):
    """The position in the texture of the point (u, v) of a front, which is measured in metres from the middle of its foot. The plan's axes are
    mirrored, so u is too.
    """
    return (field + 0.5 - u / WIDE) / COUNT, v / TALL


def strokes(u, v, paths, wide):
    """A mask that is 1 on the given lines."""
    far = np.full(u.shape, 9.0)
    for path in paths:
        for a, b in zip(path, path[1:]):
            far = np.minimum(far, seg2(u, v, *a, *b))
    return sstep(wide, wide * 0.35, far)


def written(u, v, text, foot, tall):
    """A line of capitals in the middle of the stone."""
    paths, step = [], 0.78 * tall
    for i, letter in enumerate(text):
        left = (i - (len(text) - 1) / 2) * step - 0.25 * tall
        for path in LETTERS.get(letter, '').split('/'):
            points = [tuple(map(float, p.split(',') if ',' in p else p)) for p in path.split()]
            feet = [[(x - 0.4, y), (x + 0.4, y)] for x, y in (points[0], points[-1]) if y in (0, 4) and points[0] != points[-1]]
            paths += [[(left + x * tall / 4, foot + y * tall / 4) for x, y in line] for line in (points, *feet)]
    return strokes(u, v, paths, 0.010)


def frame(u, v, gabled):
    """A groove along the stone's edge."""
    side = 0.30 - np.abs(u)
    over = (0.3 * (1.10 - v) - 0.3 * np.abs(u)) / math.hypot(0.3, 0.3) if gabled else 0.30 - np.hypot(u, np.maximum(v - 0.72, 0))
    return sstep(0.011, 0.004, np.abs(np.minimum(side, over) - 0.04)) * (v > 0.1)


def skull(u, v):
    """A skull between wings of three feathers."""
    x, y = np.abs(u), v - 0.80
    head = np.minimum(np.hypot(x / 0.078, (y - 0.015) / 0.074), np.maximum(x / 0.044, np.abs(y + 0.06) / 0.042))
    eyes = np.hypot((x - 0.032) / 0.021, y / 0.024)
    carved = np.maximum.reduce([sstep(0.16, 0.06, np.abs(head - 1.08)), sstep(1.1, 0.8, eyes), strokes(x, y, [[(0, -0.075), (0, -0.10)], [(0.022, -0.075), (0.022, -0.10)]], 0.007)])
    free = head > 1.15
    for turn, long in ((0.42, 0.170), (0.02, 0.180), (-0.42, 0.160)):
        feather = leafd(x, y, 0.045, -0.005, turn, long, 0.036)
        carved = np.maximum(carved, sstep(0.010, 0.003, np.abs(feather)) * free)
        free = free & (feather > 0)
    return carved


def tree(u, v):
    """A villager: a trunk with a face and hanging arms."""
    x, y = np.abs(u), v - 0.62
    bark = [[(0.060, 0), (0.034, 0.05), (0.036, 0.2), (0.09, 0.27), (0.16, 0.25), (0.185, 0.15)], [(0.10, 0.268), (0.125, 0.17)], [(0.022, 0.33), (0.03, 0.27), (0.06, 0.31), (0.10, 0.33)]]
    return np.maximum.reduce([strokes(x, y, bark, 0.012), sstep(1.2, 0.7, np.hypot((x - 0.015) / 0.010, (y - 0.175) / 0.017)), sstep(1.2, 0.7, np.hypot(x / 0.011, (y - 0.105) / 0.028))])


def moon(u, v):
    """A waning moon above a closed eye."""
    r = np.hypot(u, v - 0.84)
    lid = [[(-0.11 + 0.022 * k, 0.655 - 0.045 * math.cos((k - 5) * 0.3)) for k in range(11)]]
    lashes = [[(x, 0.63 - 0.02 * math.cos(9 * x)), (1.25 * x, 0.575)] for x in (-0.08, -0.04, 0, 0.04, 0.08)]
    return np.maximum(sstep(0.085, 0.075, r) * sstep(0.066, 0.076, np.hypot(u - 0.035, v - 0.855)), strokes(u, v, lid + lashes, 0.011))


def candle(u, v):
    """A burning candle with rays."""
    flame = np.hypot(u / 0.026, (v - 0.85) / (0.055 + 0.02 * np.sign(v - 0.85)))
    rays = [[(0.065 * math.sin(a), 0.85 + 0.085 * math.cos(a)), (0.115 * math.sin(a), 0.85 + 0.135 * math.cos(a))] for a in np.arange(-2, 3) * 0.62]
    stick = [[(-0.034, 0.765), (0.034, 0.765), (0.034, 0.62), (-0.034, 0.62), (-0.034, 0.765)], [(-0.085, 0.60), (0.085, 0.60)]]
    return np.maximum(sstep(1.1, 0.85, flame), strokes(u, v, rays + stick, 0.012))


FRONTS = ((skull, 'RIP', 'ROWAN', 'MDCXI'), (tree, 'HAZEL', 'MDCLX', ''), (moon, 'ELM', 'MDCIX', ''), (candle, 'ALDER', 'MDCLI', ''))


def paint(w=256, h=512):
    """The texture. It is grey, because the stones have colours of their own."""
    y, x = np.mgrid[0:h, 0:w]
    u, v = ((x + 0.5) / w - 0.5) * WIDE, (y + 0.5) / h * TALL
    fields = []
    for field, (picture, *lines) in enumerate(FRONTS):
        carved = np.maximum(picture(u, v), frame(u, v, field in GABLED))
        for text, foot, tall in zip(lines, (0.44, 0.29, 0.17), (0.10, 0.08, 0.065)):
            carved = np.maximum(carved, written(u, v, text, foot, tall))
        rough, fine, stain = (tn(h, n, 11 * field + n, 5)[:, :w] for n in (5, 18, 3))
        carved = carved * (0.3 + 0.7 * sstep(0.66, 0.42, rough + 0.08 * sstep(0.45, 0.1, v)))  # worn in places, and more at the foot
        height = 4 * fine + 4 * rough - 9 * carved
        grey = (0.56 + 0.20 * stain + 0.06 * fine)[..., None] * a3(1, 1, 1.01)
        moss = 0.55 * sstep(0.50, 0.80, tn(h, 9, 5 + field, 5)[:, :w] + 0.28 * sstep(0.4, 0, v))[..., None]
        colour = grey * (1 - moss) + hexc('#56645a') * moss
        fields.append(shade(height, colour * (1 - 0.62 * carved[..., None]), hexc('#2a2838'), hexc('#e4e2ee'), top=4))
    out('t_epitaph.jpg', np.clip(np.concatenate(fields, 1), 0, 1), 78)
