"""The villagers, who have turned into trees: trunks with faces, arms with fingers, and leaves as hair."""
import foliage
from glade import *
from land import height

PALE = '#c4c8d8'
HOLLOW = '#4e4660'


class Trunk:
    """A bent trunk. `at` gives points on its bark: t goes from 0 at the ground to 1 at the top, and a is the angle from the face."""

    def __init__(s, x, z, y, tall, thick, looks, bow=0.0, seed=0.0, oval=1.0, flare=0.35):
        s.x, s.z, s.y, s.tall, s.thick, s.looks, s.bow, s.seed, s.oval, s.flare = x, z, y, tall, thick, looks, bow, seed, oval, flare

    def at(s, t, a):
        t, a = np.asarray(t, float), np.asarray(a, float)
        lean = s.bow * s.tall * np.clip(t, 0, 1) ** 2.3
        sway = 0.05 * s.tall * np.sin(t * 3.1 + s.seed) * t
        roots = s.flare * np.exp(-t * s.tall / 0.5)
        ridges = 1 + 0.12 * np.cos(3 * a + s.seed) * (1 - t * 0.6) + 0.16 * np.cos(7 * a + s.seed * 2) * np.exp(-t * s.tall / 0.35) * min(1, s.flare * 2)
        r = s.thick * (np.clip(1 - t, 0, 1) ** 0.55 * 0.72 + 0.30 + roots) * ridges
        u, v = lean + r * np.cos(a), sway + r * np.sin(a) * s.oval
        c, d = math.cos(s.looks), math.sin(s.looks)
        return np.stack([s.x + u * c - v * d, s.z + u * d + v * c, s.y + s.tall * t + 0 * u], -1)

    def inner(s, t, a=0.0):
        """The middle of the trunk at the height t."""
        return (s.at(t, a) + s.at(t, a + pi)) / 2

    def on(s, y, a, out=0.0):
        """A point on the bark `y` metres above the foot, or `out` metres in front of it."""
        p = s.at(y / s.tall, a)
        return p + norm(p - s.inner(y / s.tall, a)) * out

    def skin(s, y, a, out=0.0):
        """Like `on`, for the flat faces with which the trunk is drawn. They can be several centimetres off the round trunk."""
        t, turn = y / s.tall, a % (2 * pi) / (2 * pi) * s.around
        i, j = int(np.clip(np.searchsorted(s.rows, t) - 1, 0, len(s.rows) - 2)), int(turn)
        up, aside = np.clip((t - s.rows[i]) / (s.rows[i + 1] - s.rows[i]), 0, 1), turn - j
        corner = lambda row, k: s.at(s.rows[row], (j + k) * 2 * pi / s.around)
        p = (corner(i, 0) * (1 - aside) + corner(i, 1) * aside) * (1 - up) + (corner(i + 1, 0) * (1 - aside) + corner(i + 1, 1) * aside) * up
        return p + norm(p - s.inner(t)) * out

    def draw(s, glade, around=8, rows=(0, 0.03, 0.08, 0.16, 0.28, 0.42, 0.56, 0.7, 0.84, 1), tint=None, **more):
        s.around, s.rows = around, rows
        turn = np.linspace(0, 2 * pi, around, endpoint=False)
        part = s.bark = glade.grid(
            s.at(np.array(rows)[:, None], turn[None]), 'bark', closed=True, see=(s.x, s.z, s.y), angle=180, tint=tint or glade.mood.bark,
            **{'ld': 0.7, 'grad': lambda V: 0.62 + 0.42 * sstep(s.y, s.y + 1.6, V[:, 2]), **more},
        )  # fmt: skip
        part.F, part.uv, part.uv0 = ([f[::-1] for f in faces] for faces in (part.F, part.uv, part.uv0))

    def patch(s, glade, y, high, wide, a, mat='plain', tint=VOID, out=0.05, slant=0.0, drop=1.0, rows=5):
        """A drop-shaped patch on the bark. `y`, `high` and `wide` are its middle's height and half its size in metres, and `a` is its
        middle's angle.
        """
        P = []
        for v in np.linspace(-1, 1, rows):
            half = max(0.04, (1 - abs(v) ** 2.2) ** 0.5 * (1 - 0.25 * drop * v)) * wide
            rim = lambda u: 1 if abs(u) < 1 and abs(v) < 1 else 0.25
            P.append([s.on(y + v * high + slant * u * half, a + u * half / s.thick, out * rim(u)) for u in (-1, -0.33, 0.33, 1)])
        middle = np.reshape(P, (-1, 3)).mean(0)
        away = middle + norm(middle - s.inner(y / s.tall)) * 50
        deep = np.array([[1.0 if abs(u) == 1 or abs(v) == 1 else 0.06 for u in (-1, -0.33, 0.33, 1)] for v in np.linspace(-1, 1, rows)]).ravel()
        if tint == VOID:  # a hole in the wood: its edge gets some light, its inside none
            return glade.grid(P, mat, see=tuple(away), angle=180, ld=0.5, tint=HOLLOW, grad=lambda V: deep if len(V) == len(deep) else 0.2 + 0 * V[:, 2])
        return glade.grid(P, mat, see=tuple(away), angle=180, ld=0.5, tint=tint)

    def hollow(s, glade, y, high, wide, a, slant=0.0, drop=1.0, steps=8):
        """A hole with depth, measured like a `patch`: bark has grown around it as a thick lip, and its inside gets darker toward the middle. All
        of it takes the light of the bark beside it.
        """
        s.patch(glade, y, high, wide, a, slant=slant, drop=drop).mat = BAKED  # keeps its place in the light map, so that nothing must be baked again
        turn = np.arange(steps) / steps * 2 * pi + pi / 2
        u, v = np.cos(turn) * (1 - 0.25 * drop * np.sin(turn)), np.sin(turn)

        def ring(more, out):
            """A ring around the hole, or inside it if `more` is negative. At -1 it is a point, above the middle of the hole."""
            across, up = u * wide * (1 + more), v * (high + more * (wide if more > 0 else high)) - 0.3 * high * min(more, 0)
            return [s.skin(y + h + slant * c, a + c / s.thick, out) for c, h in zip(across, up)]

        # (size of the ring, distance from the bark, light). Moonlight comes from above: it reaches the top of the lip, and the lower half of the inside.
        lip = [(0.60, -0.02, 0.65 + 0.25 * v), (0.28, 0.03 + 0.45 * wide, 1.05 + 0.16 * v), (-0.10, 0.045, 0.28 - 0.20 * v)]
        inside = [(0, 0.04, 0.26 - 0.20 * v), (-0.35, 0.04, 0.07 - 0.07 * v), (-1, 0.04, 0 * v)]
        for rows in (lip, inside):
            part = glade.grid([ring(more, out) for more, out, _ in rows], 'bark', closed=True, see=tuple(s.skin(y, a, 50)), angle=180, tint=glade.mood.bark, off=(0, 0))
            part.tint = part.tint * np.concatenate([light for *_, light in rows])[:, None]
            part.uv0 = [[(0.16 * (i // steps), 0.5 * np.linalg.norm(part.V[i] - part.V[i // steps * steps])) for i in face] for face in part.F]
            part.borrow, part.lit_at, part.is_fine = s.bark, s.skin(y, a + math.copysign(1.5, slant) * wide / s.thick), rows is lip

    def ridge(s, glade, points, thick, steps=6, sides=5, tint='#e8ecfa'):
        """A fold of the bark along points (angle, height)."""
        path = spline([s.on(y, a, thick * 0.45) for a, y in points], steps)
        swell = np.interp(np.linspace(0, 1, steps), (0, 0.25, 0.6, 1), (0.45, 1, 0.95, 0.4))
        fold = glade.sweep(path, thick * swell, 'bark', sides, (0, 0, 1), angle=180, ld=0.6, tint=tint)
        fold.is_fine = thick < 0.2
        return fold


def face(glade, trunk, y, size, turn=0.0, cries=True, near=False):
    """A face with slanted eyes below raised brows. `cries` adds a long open mouth. `near` faces have more triangles."""
    cut, holes = (dict(steps=6, sides=5), dict(steps=10)) if near else (dict(steps=4, sides=4), dict(steps=8))
    for s in (-1, 1):
        trunk.hollow(glade, y, 0.21 * size, 0.135 * size, turn + s * 0.5, slant=-s * 0.5, **holes)
        trunk.ridge(glade, [(turn + s * a, y + h * size) for a, h in ((0.16, 0.36), (0.45, 0.27), (0.8, 0.02))], 0.085 * size, **cut)
        if cries:
            below = trunk.ridge(glade, [(turn + s * a, y + h * size) for a, h in ((0.3, -0.2), (0.5, -0.3), (0.75, -0.18))], 0.05 * size, **cut)
            below.mat, below.is_fine = BAKED, False  # the lip replaces this fold, which only keeps its place in the light map
    if cries:
        trunk.hollow(glade, y - 0.86 * size, 0.36 * size, 0.135 * size, turn, drop=-0.3, **holes)
        trunk.ridge(glade, [(turn + a, y + h * size) for a, h in ((-0.36, -0.62), (0, -0.4), (0.36, -0.62))], 0.06 * size, **cut)


def arm(glade, start, way, long, thick, seed, drop=0.8, fingers=3, ld=0.3, sides=5):
    """An arm that rises, bends and hangs down. Returns the position of its hand."""
    side = norm(a3(-way[1], way[0], 0))
    bend = np.random.RandomState(seed).uniform(-0.1, 0.1) * long
    path = spline(
        [start, start + way * long * 0.35 + a3(0, 0, long * 0.16) + side * bend, start + way * long * 0.75 + a3(0, 0, long * 0.12), start + way * long - a3(0, 0, drop * long * 0.3)], 6
    )
    glade.sweep(path, thick * np.linspace(1, 0.35, 6), 'bark', sides, (0, 0, 1), angle=180, ld=ld, tint=PALE)
    hand = path[-1]
    for i in range(fingers):
        spread = (i - (fingers - 1) / 2) * 0.6
        f = norm(way * math.cos(spread) + side * math.sin(spread))
        joints = [hand - f * 0.02, hand + f * long * 0.16 - a3(0, 0, 0.02), hand + f * long * 0.22 - a3(0, 0, long * 0.2)]
        glade.sweep(joints, thick * np.array([0.33, 0.22, 0.03]), 'bark', 3, (0, 0, 1), angle=180, ld=0.15, tint='#b8bccc').is_fine = True
    return hand


def hair(glade, middle, wide, tall, locks, tint, seed, long=1.0, ld=0.3, dark=0.22):
    """The treetop's shape for baking: a bell with hanging points, closed at the bottom. It isn't drawn, but leaves take its light."""
    n = 2 * locks
    hang = lambda a: (0.42 + 0.5 * np.abs(np.sin(a * 2.5 + seed))) * wide * long

    def shape(a, t, r, y):
        tip = np.arange(n) % 2
        r = r * (1 + 0.10 * np.cos(a * 3 + seed))
        if 0.2 < t < 0.3:  # the lower edge
            r, y = r * np.where(tip, 0.97, 0.86), y - np.where(tip, hang(a), 0)
        return r * np.cos(a), r * np.sin(a), y + 0 * a

    profile = [(0.05, tall * 0.05), (wide, -tall * 0.26), (wide * 1.02, tall * 0.08), (wide * 0.66, tall * 0.38), (0.05, tall * 0.54)]
    shade = lambda V: dark + (1.05 - dark) * sstep(middle[2] - tall * 0.7, middle[2] + tall * 0.45, V[:, 2])
    bell = glade.lathe(middle, profile, 'hair', n, shape, cap1=False, ld=ld, angle=180, tint=tint, grad=shade)
    foliage.crown(glade, bell, middle, wide, tall, tint, seed, long, dark, locks + 1)


def lantern(glade, x, z, y, size=1.25, watts=190):
    """A lantern. Its lamp is a little below it, because otherwise it would be inside its own shadow."""
    iron = dict(tint='#4a4a5c', ld=0.2)
    glade.lathe((x, z, y), [(0.10 * size, 0), (0.12 * size, 0.03 * size), (0.085 * size, 0.05 * size)], 'plain', 6, **iron)
    glade.lathe((x, z, y + 0.27 * size), [(0.15 * size, 0), (0.13 * size, 0.02 * size), (0.05 * size, 0.10 * size), (0.02 * size, 0.14 * size)], 'plain', 6, **iron)
    corners = [(x + 0.085 * size * math.cos(a), z + 0.085 * size * math.sin(a)) for a in np.arange(4) * pi / 2 + pi / 4]
    V = [(*c, y + h * size) for h in (0.05, 0.26) for c in corners]
    glade.shine(V, [(i, (i + 1) % 4, 4 + (i + 1) % 4, 4 + i) for i in range(4)], '#ffd078', both=True)
    glade.flame(x, z, y + 0.17 * size)
    glade.halos.append((x, z, y + 0.17 * size))
    glade.lamp((x, z, y - 0.12), watts)


def tree(glade, x, z, looks, tall, thick, seed, bow=0.16, cries=True, arms=2, hairs=3, y=None, near=False):
    """One of the villagers as a tree. In places with bare trees it has no leaves."""
    mood = glade.mood
    y = lowest(x, z, thick) if y is None else y
    trunk = Trunk(x, z, y - 0.12, tall * mood.tall, thick, looks, bow, seed)
    trunk.draw(glade, **({} if near else dict(around=7, rows=(0, 0.03, 0.09, 0.2, 0.36, 0.56, 0.78, 1))))
    if cries:
        face(glade, trunk, min(2.55, trunk.tall * 0.44), np.clip(thick / 0.42, 0.8, 1.5), near=near)
    limbs(glade, trunk, arms + (not mood.hair), seed, near=near)
    crown(glade, trunk, hairs, seed)
    return trunk


def lowest(x, z, thick):
    """The lowest ground around a trunk on a slope, so that no side of it hangs in the air."""
    return min(height(x + 1.1 * thick * math.cos(a), z + 1.1 * thick * math.sin(a)) for a in np.arange(8) * pi / 4)


def limbs(glade, trunk, count, seed, first=0, near=False):
    ahead = a3(math.cos(trunk.looks), math.sin(trunk.looks), 0)
    side = a3(-ahead[1], ahead[0], 0)
    for i in range(first, count):
        way = norm(side * (0.9 if i % 2 else -0.9) + ahead * 0.55)
        long = trunk.tall * (0.30 + 0.06 * np.random.RandomState(seed + i).rand())
        arm(glade, trunk.inner(0.66 + 0.07 * (i // 2)), way, long, trunk.thick * 0.42, seed + i, fingers=3 if near else 2, sides=5 if near else 4)


def crown(glade, trunk, count, seed):
    mood, rng = glade.mood, np.random.RandomState(seed + 77)
    top = trunk.inner(0.97)
    for i in range(count if mood.hair else 0):
        a = i * 2.1 + seed
        out = a3(math.cos(a), math.sin(a), 0) * trunk.thick * (1.8 if count > 1 else 0)
        wide = trunk.tall * (0.17 + 0.05 * rng.rand())
        hair(glade, tuple(top + out + a3(0, 0, 0.5 * i * trunk.thick - 0.1)), wide, wide * 1.7, 7 if trunk.thick > 0.5 else 5, mood.hair[(seed + i) % len(mood.hair)], seed + i, mood.long)


def bearer(glade, x, z, looks, seed, y, tall=5.0, thick=0.27):
    """A villager who holds a lantern next to an opening and faces it."""
    trunk = Trunk(x, z, y - 0.12, tall, thick, looks, 0.12, seed)
    trunk.draw(glade)
    face(glade, trunk, min(2.55, tall * 0.44), np.clip(thick / 0.42, 0.8, 1.5))
    ahead = a3(math.cos(looks), math.sin(looks), 0)
    side = a3(-ahead[1], ahead[0], 0)
    hand = arm(glade, trunk.inner(0.66), norm(ahead * 1.3 - side * 0.35), 1.25, thick * 0.5, seed, drop=0.1, fingers=0)
    lantern(glade, hand[0], hand[1], hand[2] - 0.42)
    limbs(glade, trunk, 2, seed, first=1)
    crown(glade, trunk, 1, seed)


def great_tree(glade, block, looks_at=(-50, 61)):
    """A large tree that figures can run around."""
    x, z = block.middle
    seed = int(-x * 7) % 97
    looks = math.atan2(looks_at[1] - z, looks_at[0] - x) + np.random.RandomState(seed).uniform(-0.5, 0.5)
    tree(glade, x, z, looks, 7.4, 0.68, seed, bow=0.13, arms=3, hairs=4, y=block.y, near=True)


def hollow_tree(glade, block):
    """A hide point: a tree whose mouth reaches down to the ground."""
    x, z = block.middle
    seed, tall = int(-x * 3) % 90, 5.4
    trunk = Trunk(x, z + 0.02, block.y - 0.12, tall, 0.62, pi / 2, 0.08, seed)
    trunk.draw(glade)
    face(glade, trunk, 2.7, 1.35, cries=False, near=True)
    trunk.patch(glade, 0.92, 0.95, 0.46, 0, out=0.07, drop=0.7, rows=7)
    for s in (-1, 1):
        trunk.ridge(glade, [(0, 1.98), (s * 0.5, 1.62), (s * 0.78, 0.9), (s * 0.74, 0.1)], 0.12)
    limbs(glade, trunk, 2 + (not glade.mood.hair), seed, near=True)
    crown(glade, trunk, 4, seed)
