"""The head of the gambler and his servant: a mask that laughs on one side and cries on the other, below a bent hat.
Also draws the playing cards for collars, fans and hat bands.
"""
from brushes import *
from faces import *

LIP = Mouth(2.034, 2.0, 0.0035, back=0.20)
TEETH = [(-0.060, -0.100, 2.044), (-0.032, -0.124, 2.038), (0, -0.132, 2.036), (0.032, -0.124, 2.038), (0.060, -0.100, 2.044)]
EYE = a3(0.048, -0.106, 2.168)


def oval():
    s = Sdf()
    s.ell((0, 0, 2.19), (0.108, 0.120, 0.150))
    s.ell((0, -0.034, 2.050), (0.072, 0.094, 0.100), k=0.08)
    s.ell((0.060, -0.094, 2.100), (0.026, 0.026, 0.034), k=0.03, mirror=True)
    s.cap((0, -0.122, 2.195), (0, -0.158, 2.098), 0.009, 0.014, k=0.018)
    return s


def face(rng, tris=1150, jaw_tris=520, teeth=13):
    upper, lower = oval(), oval()
    upper.cap((0.078, -0.108, 2.210), (0.020, -0.132, 2.230), 0.011, 0.011, k=0.02).cap(
        (-0.078, -0.108, 2.236), (-0.020, -0.132, 2.212), 0.011, 0.011, k=0.02
    )
    upper.ell((0.048, -0.150, 2.168), (0.032, 0.060, 0.030), k=0.010, op=-1, mirror=True)
    LIP.cut_face(upper)
    lower.ell((0, -0.118, 1.966), (0.024, 0.024, 0.040), k=0.03)
    return [
        mask_part(upper, tris, front=0.22, sym=False),
        chin_part(lower, LIP, (0.056, 0.090, 0.075), jaw_tris),
        *embers(EYE, (0.0145, 0.011, 0.0145)),
        throat((0, -0.022, 2.034), (0.052, 0.070, 0.056)),
        neck_part(0.85),
        *needles(spline(TEETH, teeth) + a3(0, 0.012, 0), 0.028, 0.075 / teeth, rng, gap=0.005),
    ]


def hat(height=0.33, lean=0.055):
    """A tall hat that is bent in the middle and too small for the head."""
    brim = [(0.070, 2.296), (0.178, 2.300), (0.188, 2.306), (0.178, 2.313), (0.104, 2.312)]
    crown = [
        (0.104, 2.311),
        (0.098, 2.311 + height * 0.3),
        (0.098, 2.311 + height * 0.6),
        (0.116, 2.311 + height * 0.97),
        (0.112, 2.311 + height),
        (0.004, 2.311 + height * 1.01),
    ]

    def tilt(an, t, r, z):
        up = np.clip((z - 2.31) / height, 0, 1)
        return (
            r * np.cos(an) + lean * up**1.6,
            r * np.sin(an) * 1.05 + 0.010 + 0.02 * up,
            z + 0.03 * np.cos(an) * up + 0.014 * np.abs(np.cos(an)) * (z < 2.31) * r / 0.18,
        )

    return [lathe('brim', brim, 20, tilt, angle=50).bone('Bip001 Head'), lathe('hat', crown, 18, tilt, angle=50, cap1=True).bone('Bip001 Head')]


def card(middle, up, front, height, suit, name='card'):
    """A playing card with both sides. `suit`: 0 heart, 1 spade, 2 diamond, 3 club."""
    middle, up, front = np.asarray(middle, float), norm(np.asarray(up, float)), norm(np.asarray(front, float))
    aside = norm(np.cross(up, front))
    bend = lambda u: 0.03 * height * (1 - 4 * u * u)
    rows = [[middle + up * height * v + aside * height * 0.66 * u + front * bend(u) for u in (-0.5, 0, 0.5)] for v in (-0.5, 0.5)]
    sheet = grid(name, np.array(rows), False, dens=1.0)
    sheet.attr['x'] = np.tile([-0.66, 0, 0.66], 2)
    sheet.attr['y'] = np.repeat([-1.0, 1.0], 3)
    sheet.attr['suit'] = np.full(6, float(suit))
    return [sheet, underside(sheet, name + 'back', 0, 1.0)]


# ---------------------------------------------------------------- paint
def pip(x, y, suit):
    """A mask for the symbol of a suit, about 1 high."""
    heart = lambda x, y: ((1.25 * x) ** 2 + (1.25 * y) ** 2 - 0.32) ** 3 - (1.25 * x) ** 2 * (1.25 * y) ** 3 * 1.6 < 0
    stem = (np.abs(x) < 0.05 + 0.16 * np.clip(-y - 0.15, 0, 1)) * (y < 0) * (y > -0.55)
    balls = (np.hypot(x, y - 0.26) < 0.24) | (np.hypot(np.abs(x) - 0.25, y + 0.08) < 0.24)
    signs = [heart(x, y), heart(x, -y + 0.06) | (stem > 0), np.abs(x) / 0.42 + np.abs(y) / 0.58 < 1, balls | (stem > 0)]
    return np.select([np.round(suit) == i for i in range(4)], signs, 0).astype(float)


def signs(c):
    corner = np.maximum(pip((c.x + 0.44) * 3.4, (c.y - 0.74) * 3.4, c.suit), pip(-(c.x - 0.44) * 3.4, -(c.y + 0.74) * 3.4, c.suit))
    return np.maximum(pip(c.x * 1.1, c.y * 1.1, c.suit), corner)


def is_red(c):
    return (np.round(c.suit) % 2 == 0) * 1.0


def paint_card(c):
    r = base(c, hexc('#f0e4d0'), hexc('#8a6a78'), K['white'], 8, 0.05)
    frame = (np.abs(np.maximum(np.abs(c.x) / 0.57, np.abs(c.y) / 0.91) - 1) < 0.022) * 1.0
    r = mix(r, K['gold'], 0.8 * frame)
    return mix(r, np.where(is_red(c)[:, None] > 0, hexc('#c01a2c'), hexc('#1c1228')), signs(c))


def paint_back(c):
    r = plain(('#6e1226', '#2a0512', '#c0505a'))(c)
    lattice = (np.abs(((c.x + c.y) * 5) % 1 - 0.5) < 0.10) | (np.abs(((c.x - c.y) * 5) % 1 - 0.5) < 0.10)
    edge = np.maximum(np.abs(c.x) / 0.66, np.abs(c.y)) > 0.88
    return mix(mix(r, K['gold'], 0.6 * lattice), hexc('#f0e4d0'), edge * 1.0)


def glow_card(c):
    return hexc('#ff3018') * (0.75 * signs(c) * is_red(c))[:, None]


def paint_mask(c):
    x, y, z = c.P.T
    left = sstep(-0.002, 0.002, x)
    r = mix(
        base(c, hexc('#efe3cf'), K['bone_dark'], K['white'], 9, 0.06), base(c, hexc('#8e1c30'), K['crimson_dark'], K['crimson_light'], 9, 0.06), left
    )
    ink = mix(np.tile(hexc('#2a1420'), (c.n, 1)), hexc('#f4dcb0'), left)
    socket = np.hypot((np.abs(x) - 0.048) / 0.036, (z - 2.168) / 0.034)
    r = mix(r, K['ink'], sstep(1.05, 0.92, socket))
    smile = [[(0.0, 2.030), (0.040, 2.038), (0.070, 2.070), (0.082, 2.105)]]
    frown = [[(0.0, 2.034), (-0.036, 2.030), (-0.062, 2.004), (-0.072, 1.975)]]
    r = mix(r, ink, lines(c, x, z, smile + frown, 0.008) * (y < -0.02))
    brows = [[(0.018, 2.222), (0.052, 2.250), (0.086, 2.222)], [(-0.018, 2.246), (-0.050, 2.232), (-0.088, 2.204)]]
    r = mix(r, ink, lines(c, x, z, brows, 0.009) * (y < 0))
    tear = pip((x + 0.050) * 26, -(z - 2.095) * 26, np.full(c.n, 1.0))
    r = mix(r, hexc('#2a1420'), tear * (y < 0))
    star = np.abs(x - 0.050) / 0.016 + np.abs(z - 2.110) / 0.026 < 1
    return mix(mix(r, hexc('#f4dcb0'), star * (y < 0) * 1.0), K['gold'], 0.9 * (np.abs(x) < 0.0024) * (y < 0))


def glow_mask(c):
    x, _, z = c.P.T
    return socket_glow(x, z, (0.048, 2.168), (0.034, 0.032))


def paint_hat(c):
    r = base(c, hexc('#231a30'), K['ink'], hexc('#6a5a88'), 14, 0.12)
    return mix(r, K['crimson'], 0.9 * sstep(0.02, 0.04, c.t) * sstep(0.27, 0.25, c.t))


DARK = plain(('#33273f', '#110a18', '#7a6a98'))  # brushes that both of them need
HAND = plain(('#e4d8d0', '#6a5070', 'white'))
HEAD_BRUSHES = dict(
    FACE_BRUSHES,
    mask=paint_mask,
    chin=paint_mask,
    tooth=plain(('#e8c060', '#7a4a2a', 'white')),
    brim=plain(('#231a30', 'ink', '#6a5a88')),
    hat=paint_hat,
    card=paint_card,
    cardback=paint_back,
)
HEAD_GLOW = dict(FACE_GLOW, mask=glow_mask, card=glow_card, cardback=black)
