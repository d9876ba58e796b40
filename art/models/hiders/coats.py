"""Clothes around the trunk: coats, jackets, gowns and capes, and everything that is attached to them."""
from wear import *


COAT = [
    (0.196, 0.375),
    (0.212, 0.372),
    (0.214, 0.385),
    (0.203, 0.44),
    (0.186, 0.53),
    (0.166, 0.62),
    (0.15, 0.70),
    (0.143, 0.78),
    (0.140, 0.86),
    (0.126, 0.912),
    (0.098, 0.952),
    (0.066, 0.985),
]

JACKET = [
    (0.150, 0.530),
    (0.163, 0.527),
    (0.165, 0.540),
    (0.161, 0.58),
    (0.152, 0.66),
    (0.147, 0.72),
    (0.144, 0.78),
    (0.140, 0.86),
    (0.126, 0.912),
    (0.098, 0.952),
    (0.066, 0.985),
]


def coat(brush, lining, profile=COAT, folds=1.0, n=30, deep=0.86, name='coat'):
    """A coat with its lining. Its folds get deeper toward the hem."""

    def shape(an, t, r, z):
        f = (1 - t) ** 1.6 * folds
        w = r + f * (0.016 * np.sin(7 * an + 0.6) + 0.010 * np.sin(11 * an + 2))
        w = w * (1 + 0.05 * f * np.cos(an))
        return w * np.cos(an), w * deep * np.sin(an) + 0.004, z + f * 0.008 * np.sin(3 * an + 1)

    body = trunk_weights(wear(lathe(name, profile, n, shape), brush))
    return [body, hem_lining(body, lining)]


def hem_lining(body, brush, reach=0.28, away=0.018):
    """The inside of a coat, as far up as it's visible, closed at the top. It begins with the coat's own last row of points, so that there's
    no gap.
    """
    columns = np.count_nonzero(body.at('t') == 0)
    P = body.V.reshape(-1, columns, 3)
    height = (P[:, :, 2] - P[0, :, 2]).mean(1)
    rows = np.append(0, np.flatnonzero((height > 0.03) & (height < reach)))
    inside = P[rows]
    inside[1:, :, :2] *= 1 - away / np.linalg.norm(inside[1:, :, :2], axis=2, keepdims=True)
    part = wear(grid('lining', inside, flip=True, thin=False, cap1=True, dens=0.35), brush)

    def shares(of_body):
        own = of_body.reshape(-1, columns)[rows]
        return np.append(own, own[-1].mean())

    return part.weights({bone: shares(share) for bone, share in body.W.items()})


def trunk_weights(part, swing=1.0):
    """Bone weights of clothes. Below the hip they follow the thighs, the front more than the back. Below the knee they follow the shins."""
    X, Y, Z = part.V.T
    low = Z.min()
    thighs = sstep(0.70, 0.47, Z) * (0.72 + 0.22 * sstep(0.05, -0.12, Y)) * swing
    left = thighs * sstep(-0.075, 0.075, X)
    upper, chest = sstep(0.6, 0.76, Z), sstep(0.74, 0.88, Z)
    shoulder = sstep(0.07, 0.15, np.abs(X)) * sstep(0.84, 0.95, Z) * 0.45
    rest = 1 - thighs
    long = low < 0.25  # the part of a skirt below the knee has its own bone, which clips can pull up
    shin = sstep(0.42, 0.20, Z) * 0.85
    hem = 0.6 * sstep(0.56, low + 0.04, Z) * (1 - 0.65 * sstep(0.0, 0.12, Y)) if long else 0 * Z  # the heels push the back of it
    left, thighs, rest = left * (1 - hem), thighs * (1 - hem), rest * (1 - hem)
    return part.weights(
        {
            'D_Hem': hem,
            'Bip001 L Thigh': left * (1 - shin),
            'Bip001 R Thigh': (thighs - left) * (1 - shin),
            'Bip001 L Calf': left * shin,
            'Bip001 R Calf': (thighs - left) * shin,
            PELVIS: rest * (1 - upper),
            SPINE: rest * upper * (1 - chest),
            SPINE1: rest * upper * chest * (1 - shoulder),
            'Bip001 L Clavicle': rest * upper * chest * shoulder * (X > 0),
            'Bip001 R Clavicle': rest * upper * chest * shoulder * (X <= 0),
        }
    )


def radius(profile, z):
    rows = profile[2:]
    return np.interp(z, [q[1] for q in rows], [q[0] for q in rows])


def on_coat(angle, z, away=0.010, profile=COAT, deep=0.86):
    """A position on the coat. The angle -90 is the front, and 90 the back."""
    a = math.radians(angle)
    r = radius(profile, z) + away
    return a3(r * math.cos(a), deep * r * math.sin(a) + 0.004, z)


def belt(z, brush, profile=COAT, width=0.017, thick=0.008, away=0.006, bone=PELVIS, n=25, tilt=0):
    an = np.linspace(-180, 180, n)
    path = np.array([on_coat(a, z + tilt * math.cos(math.radians(a)), away + 0.004, profile) for a in an])
    out = np.array([(math.cos(math.radians(a)), math.sin(math.radians(a)), 0) for a in an])
    return ring(path, width, thick, brush, bone, out, n=4, name='belt', error=0.003)


def buttons(places, brush, size=0.013, bone=SPINE1):
    """Buttons as small domes. `places` are (position, direction)."""
    parts = []
    for at, facing in places:
        f = norm(np.asarray(facing, float))
        side = norm(np.cross(f, a3(0, 0, 1)))
        rows = [(size, 0), (size * 0.85, size * 0.45), (size * 0.3, size * 0.62)]
        an = np.arange(7) / 7 * 2 * pi
        P = np.array([[np.asarray(at) + f * d + r * (math.cos(a) * side + math.sin(a) * np.cross(side, f)) for a in an] for r, d in rows])
        parts.append(wear(grid('button', P, cap1=True, dens=0.6), brush, bone))
        if ((parts[-1].V - at) @ f).max() > 0 and np.cross(P[0, 1] - P[0, 0], P[1, 0] - P[0, 0]) @ (P[0, 0] - np.asarray(at)) < 0:
            parts[-1].F = [g[::-1] for g in parts[-1].F]
            parts[-1].uv = [g[::-1] for g in parts[-1].uv]
    return parts


def cape(brush, lining, hem=0.46, open_=70, flare=0.075, folds=1.0, top=0.972, rows=10, n=26, profile=COAT, point=None, arms=0.30):
    """A cape that hangs from the shoulders. At the front it is open by `open_` degrees to each side. `point(angle)` lowers the hem.
    `arms` tells how far it follows elbows that swing out; if it's too high, hanging arms pull the cape into the body.
    """
    zs = np.concatenate([np.linspace(hem, 0.86, rows - 3), [0.925, 0.962, top]])
    an = np.radians(np.linspace(-90 + open_, 270 - open_, n))
    P = np.zeros((rows, n, 3))
    for i, z in enumerate(zs):
        t = np.clip((0.95 - z) / (0.95 - hem), 0, 1)
        r = cape_radius(z, hem, flare, profile) + folds * t * (0.013 * np.sin(9 * an) + 0.008 * np.sin(15 * an + 1))
        drop = (point(np.degrees(an)) if point else 0) * t**2
        P[i] = np.stack([r * np.cos(an), 0.90 * r * np.sin(an) + 0.006, z - drop + 0 * an], 1)
    outer = cape_weights(wear(grid('cape', P, closed=False), brush), arms)
    return [outer, wear(underside(outer, 'capelining', 0.006), lining)]


def cape_weights(part, arms):
    X, Y, Z = part.V.T
    loose = sstep(0.93, 0.80, Z) * sstep(-0.13, 0.06, Y)
    low = sstep(0.74, 0.58, Z)
    thigh = 0.40 * sstep(0.66, 0.46, Z)
    left = thigh * sstep(-0.10, 0.10, X)
    arm = arms * sstep(0.10, 0.20, np.abs(X)) * sstep(0.62, 0.76, Z) * sstep(0.97, 0.90, Z)
    rest = (1 - thigh) * (1 - arm)
    return part.weights(
        {
            'Bip001 L UpperArm': arm * (X > 0),
            'Bip001 R UpperArm': arm * (X <= 0),
            'D_Cape2': rest * loose * low,
            'D_Cape': rest * loose * (1 - low),
            SPINE1: rest * (1 - loose),
            'Bip001 L Thigh': left,
            'Bip001 R Thigh': thigh - left,
        }
    )


def cape_radius(z, hem, flare, profile=COAT):
    t = np.clip((0.95 - z) / (0.95 - hem), 0, 1)
    return radius(profile, max(z, 0.54)) * 0.97 + 0.014 + flare * t**1.2 + 0.02 * sstep(0.8, 0.93, z) * (z < 0.95)


def on_cape(angle, z, hem, flare, away=0.012, profile=COAT):
    """A position on a cape. The angle 90 is the middle of the back."""
    a, r = math.radians(angle), cape_radius(z, hem, flare, profile) + away
    return a3(r * math.cos(a), 0.90 * r * math.sin(a) + 0.006, z)


def bare_shoulders(brush, z=0.900):
    """Neckline and shoulders above a low bodice."""
    rows = [(0.116, z), (0.120, 0.930), (0.098, 0.962), (0.062, 0.985), (0.050, 1.01)]
    neck = lathe('shoulders', rows, 18, lambda an, t, r, z: (r * np.cos(an), 0.84 * r * np.sin(an) + 0.004, z + 0 * an))
    return trunk_weights(wear(neck, brush))
