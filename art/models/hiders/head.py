"""The skull that all hiders share, and positions on it."""
from body import MASKS
from face import *

CENTRE = a3(0, 0.01, 1.235)


def on_head(az, el, r=1.0):
    """A position on the head: `az` 0 is the face and 90 its left, `el` is the height, and `r` is in head radii."""
    a, e = math.radians(az), math.radians(el)
    return CENTRE + a3(0.192 * r * math.cos(e) * math.sin(a), -0.188 * r * math.cos(e) * math.cos(a), 0.2 * r * math.sin(e) + 0.02)


# jaw width; cheek: outward, up, size; chin: width, up, forward. Brows and eyes are the same for all, so that hair, hats and glasses fit everybody.
SHAPES = dict(
    round=(0.98, (0.080, 1.127, 1.04), (1.0, 1.079, 0.110)),
    heart=(0.90, (0.071, 1.134, 1.00), (0.92, 1.070, 0.116)),
    square=(1.08, (0.092, 1.104, 1.00), (1.9, 1.070, 0.108)),
)


def skull(jaw=1.0, nose=1.0, shape='round'):
    broad, (cx, cz, cs), (chin, up, ahead) = SHAPES[shape]
    jaw = jaw * broad
    h = Sdf()
    h.ell((0, 0.012, 1.275), (0.188, 0.185, 0.183))
    h.ell((0, -0.020, 1.17), (0.150 * jaw, 0.146, 0.112), k=0.08)
    h.ell((cx, -0.092, cz), (0.058 * cs, 0.056 * cs, 0.048 * cs), k=0.05, mirror=True)
    h.ell((0, -ahead, up), (0.034 * chin, 0.034, 0.028), k=0.05)
    h.ell((0, -0.174, 1.150), (0.0115 * nose, 0.014 * nose, 0.010 * nose), k=0.022)
    h.ell((0.072, -0.226, 1.195), (0.050, 0.042, 0.062), k=0.03, op=-1, mirror=True)
    return h


def head(look):
    h = skull(look.jaw, look.nose, look.shape)
    h.cap((0, 0.012, 1.1), (0, 0.012, 0.95), 0.046, 0.054, k=0.045)
    p = h.part('head', (-0.23, -0.24, 0.94), (0.23, 0.24, 1.5), 0.0075, 1500, sym=True)
    p.look, p.light = look, SkinLight()
    p.uv = unroll(p)
    p.dens = 2.1
    p.brush, p.dead = p.light.learn(look.paint), p.light.learn(look.paint_dead)
    neck, chest = sstep(1.06, 1.00, p.V[:, 2]), sstep(0.985, 0.955, p.V[:, 2])  # its lower end stays in the chest when the head turns
    p.weights({'Bip001 Head': 1 - neck, 'Bip001 Neck': neck * (1 - chest), 'Bip001 Spine1': neck * chest})
    e = Sdf().ell((0.188, 0.02, 1.19), (0.02, 0.034, 0.044), rot=('Z', 18)).ell((0.2, 0.0, 1.19), (0.012, 0.02, 0.028), k=0.012, op=-1)
    ear = e.part('ear', (0.15, -0.05, 1.12), (0.24, 0.08, 1.26), 0.005, 110).bone('Bip001 Head')
    ear.brush, ear.dead = skin(look.tone), dead_skin
    return [p, ear]


def masks(face):
    """A copy of the face's front for each mood, slightly above the skin."""
    X, Y, Z = face.V.T
    near, ahead = np.hypot(X / 0.124, (Z - 1.185) / 0.122) < 1, Y < -0.045
    keep = [i for i, f in enumerate(face.F) if near[list(f)].any() and ahead[list(f)].all()]
    used = np.unique(np.concatenate([face.F[i] for i in keep]))
    parts = []
    for number, (mood, bone) in enumerate(MASKS.items(), 1):
        F = [np.searchsorted(used, face.F[i]) for i in keep]
        mask = Part('mask', face.V[used] + face.N[used] * 0.0016, F, [face.uv[i] for i in keep], face.N[used], dens=1.7)
        mask.brush, mask.dead, mask.bake_at = face.light.shade(face.look.mood(mood)), face.light.shade(face.look.paint_dead), a3(2 * number, 0, 0)
        parts.append(mask.bone(bone))
    return parts


class SkinLight:
    """Light for the masks. They are baked away from the body, where nothing shades them, and get the shadows of the skin that they cover."""

    STEP = 0.003

    def learn(s, brush):
        def paint(c):
            front = c.P[:, 1] < -0.03
            total, count = np.zeros((200, 200)), np.zeros((200, 200))
            np.add.at(total, s.cell(c.P[front]), c.ao[front])
            np.add.at(count, s.cell(c.P[front]), 1)
            s.map = blur2(total, 1.0) / np.maximum(blur2(count, 1.0), 1e-3)
            return brush(c)

        return paint

    def shade(s, brush):
        def paint(c):
            c.ao = np.clip(s.map[s.cell(c.P)], 0, 1)
            return brush(c)

        return paint

    def cell(s, P):
        return tuple(np.clip((P[:, i] - least) / s.STEP, 0, 199).astype(int) for i, least in ((0, -0.3), (2, 0.95)))


def unroll(p):
    """Cuts the head into one uv chart for the face and one for the back."""
    middle = a3(0, 0.02, 1.19)
    uv = []
    for f in p.F:
        d = norm(p.V[list(f)] - middle)
        front = d[:, 1].mean() < 0.45
        away = np.arccos(np.clip(-d[:, 1] if front else d[:, 1], -1, 1))
        q = norm(np.stack([d[:, 0], d[:, 2]], 1)) * away[:, None] * (0.19 if front else 0.09)
        uv.append([(x + (0 if front else 3), y) for x, y in q])
    return uv
