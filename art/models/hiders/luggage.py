"""Things that are carried on the back: pack, blanket, books."""
from dress import *


def backpack(leather, flap):
    """A backpack with a flap and an outer pocket."""
    taper = lambda V: V * np.stack([1 - 0.22 * (V[:, 2] > 0), 1 - 0.15 * (V[:, 2] > 0), np.ones(len(V))], 1)
    body = rbox('pack', (0.235, 0.125, 0.235), 0.045, 3, (0, 0.205, 0.765), taper=taper)
    lid = rbox('flap', (0.225, 0.14, 0.075), 0.03, 2, (0, 0.205, 0.868))
    pocket = rbox('pocket', (0.14, 0.05, 0.095), 0.02, 2, (0, 0.272, 0.715))
    for part in (body, lid, pocket):
        part.angle = 180
    return [wear(body, leather, SPINE1), wear(lid, flap, SPINE1), wear(pocket, leather, SPINE1)]


def bedroll(brush, end, strap, at=(0, 0.215, 0.625), half=0.145, r=0.047):
    """A rolled-up blanket across the back, with two straps."""
    x0, y0, z0 = at
    xs = np.linspace(-half, half, 7) + x0
    roll = sweep(
        'roll',
        np.array([(x, y0, z0) for x in xs]),
        r * np.array([0.9, 0.98, 1, 1, 1, 0.98, 0.9]),
        10,
        (0, 0, 1),
        cap0=True,
        cap1=True,
        dens=0.7,
    )
    roll.angle = 50

    def spiral(c):
        dy, dz = c.P[:, 1] - y0, c.P[:, 2] - z0
        return 0.8 * (np.abs(c.N[:, 0]) > 0.7) * (np.sin(np.hypot(dy, dz) * 420 + np.arctan2(dz, dy)) > 0)

    parts = [wear(roll, marked(brush, (end, spiral)), SPINE1)]
    a = np.linspace(0, 2 * pi, 11)
    out = np.stack([0 * a, np.cos(a), np.sin(a)], 1)
    for x in (-half * 0.52, half * 0.52):
        parts.append(ring(a3(x0 + x, y0, z0) + (r + 0.004) * out, 0.012, 0.006, strap, SPINE1, out, 4, 'strap', 0.5))
    return parts


def books(at, colours, strap, bone=SPINE1):
    """A pile of books with a strap."""
    x, y, z = at
    parts = []
    for i, (colour, w, h, turn) in enumerate(zip(colours, (0.215, 0.195, 0.205, 0.165), (0.052, 0.040, 0.046, 0.036), (3, -6, 5, -9))):
        b = rbox('book', (w, 0.125, h), 0.008, 1, (0, 0, 0)).xform(T(x, y, z + h / 2) @ R('Z', turn))
        z += h
        pages = lambda c, z0=z - h, z1=z: (np.abs(c.P[:, 0] - x) > w * 0.5 - 0.012) * (c.P[:, 2] > z0 + 0.007) * (c.P[:, 2] < z1 - 0.007)
        gilt = lambda c, m=z - h / 2: 0.9 * line(np.abs(c.P[:, 2] - m) - 0.010, 0.0018) * (c.N[:, 1] > 0.6)
        parts.append(wear(b, marked(cloth(colour, 14, 0.12), ('#efe2c4', pages), ('#e8c368', gilt)), bone))
    a = np.array(
        [
            (x, y + dy, zz)
            for dy, zz in (
                (-0.066, at[2] - 0.004),
                (0.070, at[2] - 0.004),
                (0.074, z * 0.5 + at[2] * 0.5),
                (0.068, z + 0.004),
                (-0.066, z + 0.004),
                (-0.070, z * 0.5 + at[2] * 0.5),
                (-0.066, at[2] - 0.004),
            )
        ]
    )
    return parts + [ring(a, 0.013, 0.004, strap, bone, norm(a - a.mean(0)), 4, 'strap', 0.6)]
