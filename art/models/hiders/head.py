"""The one skull, and places on it."""
from face import *

CENTRE = a3(0, 0.01, 1.235)


def on_head(az, el, r=1.0):
    """A place on the head: az 0 is the face, 90 its left; el up; r in head radii"""
    a, e = math.radians(az), math.radians(el)
    return CENTRE + a3(0.192 * r * math.cos(e) * math.sin(a), -0.188 * r * math.cos(e) * math.cos(a), 0.2 * r * math.sin(e) + 0.02)


def skull(jaw=1.0, nose=1.0):
    h = Sdf()
    h.ell((0, 0.012, 1.275), (0.188, 0.185, 0.183))
    h.ell((0, -0.020, 1.17), (0.150 * jaw, 0.146, 0.112), k=0.08)
    h.ell((0.078 * jaw, -0.092, 1.128), (0.058, 0.056, 0.048), k=0.05, mirror=True)
    h.ell((0, -0.112, 1.078), (0.034 * jaw, 0.034, 0.028), k=0.05)
    h.ell((0, -0.174, 1.150), (0.0115 * nose, 0.014 * nose, 0.010 * nose), k=0.022)
    h.ell((0.072, -0.226, 1.195), (0.050, 0.042, 0.062), k=0.03, op=-1, mirror=True)
    return h


def head(look):
    h = skull(look.jaw, look.nose)
    h.cap((0, 0.012, 1.1), (0, 0.012, 0.95), 0.052, 0.056, k=0.045)
    p = h.part('head', (-0.23, -0.24, 0.94), (0.23, 0.24, 1.5), 0.0075, 1250, sym=True)
    p.uv = unroll(p)
    p.dens = 2.1
    p.brush, p.dead = look.paint, look.paint_dead
    p.bone('Bip001 Head')
    e = Sdf().ell((0.188, 0.02, 1.19), (0.02, 0.034, 0.044), rot=('Z', 18)).ell((0.2, 0.0, 1.19), (0.012, 0.02, 0.028), k=0.012, op=-1)
    ear = e.part('ear', (0.15, -0.05, 1.12), (0.24, 0.08, 1.26), 0.005, 110).bone('Bip001 Head')
    ear.brush, ear.dead = skin(look.tone), dead_skin
    return [p, ear]


def unroll(p):
    """The face in one chart, the back of the head in another"""
    middle = a3(0, 0.02, 1.19)
    uv = []
    for f in p.F:
        d = norm(p.V[list(f)] - middle)
        front = d[:, 1].mean() < 0.45
        away = np.arccos(np.clip(-d[:, 1] if front else d[:, 1], -1, 1))
        q = norm(np.stack([d[:, 0], d[:, 2]], 1)) * away[:, None] * (0.19 if front else 0.09)
        uv.append([(x + (0 if front else 3), y) for x, y in q])
    return uv
