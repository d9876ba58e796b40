"""Hair as one soft shape that is made of locks. For each texel the nearest lock is known, so strands and partings can be painted in the
right places.
"""
import bmesh
from head import *


class Lock:
    """A flat lock along a curve over the head. Its points are (az, el, r) on the head, or positions if `free` is set.
    With `half` 1 or -1 it ends at the middle of the head, where its mirror image begins.
    """

    def __init__(s, points, width, flat=0.5, free=False, tip=0.12, root=0.6, rows=12, half=0, spike=False):
        path = np.array(points, float) if free else np.array([on_head(*p) for p in points])
        s.path = spline(path, rows)
        t = np.linspace(0, 1, rows)
        along = 1 - t**1.3 if spike else np.interp(t, [0, 0.2, 0.55, 0.82, 1], [root, 0.95, 1, 0.72, tip])
        s.r = width * along.clip(0.0065 / width)
        s.flat, s.free, s.half, s.spike = flat, free, half, spike
        out = s.path - (CENTRE if not free else s.path.mean(0) - a3(0, 0.0, 0) + (CENTRE - s.path.mean(0)) * 0.5)
        along = norm(np.gradient(s.path, axis=0))
        s.out = norm(out - along * (out * along).sum(1, keepdims=True))
        s.lo, s.hi = s.path.min(0) - width * 1.1, s.path.max(0) + width * 1.1

    def near(s, P):
        """For each point: the distance to the lock, the position along it (0 to 1) and across it (-1 to 1), and whether it is on the outer
        side.
        """
        best = np.full(len(P), 9.0)
        t, u, outer = np.zeros(len(P)), np.zeros(len(P)), np.zeros(len(P))
        for i in range(len(s.path) - 1):
            a, ab = s.path[i], s.path[i + 1] - s.path[i]
            k = np.clip((P - a) @ ab / (ab @ ab), 0, 1)
            q = P - a - k[:, None] * ab
            r = s.r[i] + (s.r[i + 1] - s.r[i]) * k
            n = norm(s.out[i] + (s.out[i + 1] - s.out[i]) * k[:, None])
            up = (q * n).sum(1)
            across = np.sqrt(np.maximum((q * q).sum(1) - up * up, 0))
            thick = r * s.flat
            k0 = np.sqrt((across / r) ** 2 + (up / thick) ** 2)
            k1 = np.sqrt((across / r**2) ** 2 + (up / thick**2) ** 2)
            d = np.where(k0 < 1e-6, -thick, k0 * (k0 - 1) / np.maximum(k1, 1e-9))
            m = d < best
            best = np.where(m, d, best)
            t = np.where(m, (i + k) / (len(s.path) - 1), t)
            u = np.where(m, (q * np.cross(norm(ab), n)).sum(1) / r, u)
            outer = np.where(m, up / thick, outer)
        return best + 4 * np.maximum(0, -s.half * P[:, 0]), t, u, outer

    def distance(s, P):
        """The exact distance near the lock, and further away only that to its bounding box, which is much faster."""
        shape = P.shape[:-1]
        P = P.reshape(-1, 3)
        box = np.linalg.norm(np.maximum(np.maximum(s.lo - P, P - s.hi), 0), axis=1)
        d = box + 0.03
        m = box < 0.012
        if m.any():
            d[m] = s.near(P[m])[0]
        return d.reshape(shape)


def near(d):
    """How far a vertex at the distance `d` from the hair's surface moves back to it: at most 4 mm. Vertices on the skin, which are further
    away, stay in place.
    """
    return np.where(d > 0.0060, 0, np.clip(d, -0.004, 0.004))


def whole_pieces(Q, least=80):
    """Removes tiny pieces that remain where hair and skin nearly touch."""
    piece = np.arange(Q.max() + 1)
    while True:
        lowest = piece[Q].min(1)
        before = piece.copy()
        np.minimum.at(piece, Q, lowest[:, None])
        if (piece == before).all():
            break
    _, which, count = np.unique(piece[Q[:, 0]], return_inverse=True, return_counts=True)
    return Q[count[which] >= least]


def part_sheets(V, Q):
    """Separates two thin sheets that share edges, because such edges can't be simplified."""
    mesh = bmesh.new()
    corners = [mesh.verts.new(v) for v in V]
    for q in Q:
        mesh.faces.new([corners[i] for i in q])
    bmesh.ops.split_edges(mesh, edges=[edge for edge in mesh.edges if len(edge.link_faces) > 2])
    mesh.verts.index_update()
    V, Q = np.array([v.co[:] for v in mesh.verts]), np.array([[v.index for v in face.verts] for face in mesh.faces])
    mesh.free()
    return V, Q


class Hair:
    def __init__(s, colour, shine=None, bone='Bip001 Head', dark=None):
        s.locks = []
        s.colour = tones(colour, dark)
        s.shine = hexc(shine) if shine else np.clip(s.colour[2] * 1.02, 0, 1)
        s.bone = bone
        s.parting = None
        s.layer = 0  # locks that hang over others are in a higher layer

    def add(s, *args, **kw):
        s.locks.append(Lock(*args, **kw))
        s.locks[-1].layer = s.layer
        return s

    def both(s, points, width, **kw):
        """Adds the same lock on both sides."""
        half = int(np.sign(sum(p[0] for p in points))) if kw.pop('parted', False) else 0
        s.add(points, width, half=half, **kw)
        return s.add([(-p[0],) + tuple(p[1:]) for p in points], width, half=-half, **kw)

    def part(s, name, tris, cap=None, h=0.0095, k=0.007, under=None):
        """Returns the finished part. `cap` is a shape that fills the space between the locks, and `under` the skull, inside which nothing is
        visible.
        """
        f = Sdf()
        if cap:
            f.add(cap.d, k=0.01)
        for lock in s.locks:
            f.add(lock.distance, k=k)
        lo = np.min([l.lo for l in s.locks], 0) - 0.02
        hi = np.max([l.hi for l in s.locks], 0) + 0.02
        n = np.ceil((hi - lo) / h).astype(int) + 1
        ax = [lo[i] + np.arange(n[i]) * h for i in range(3)]
        F = np.empty(n)
        for i in range(n[0]):
            at = np.stack(np.meshgrid([ax[0][i]], ax[1], ax[2], indexing='ij'), -1)
            F[i] = f.d(at)[0]
            if under is not None:  # first joins hair and skull to one shape, so that the hair has no inner surface
                F[i] = soft_min(F[i], under.d(at)[0] + 0.008, 0.012)
        V, Q = surface_nets(F, lo, h)
        if under is not None:
            skin = f.d(V) > 0.0060
            Q = whole_pieces(Q[~skin[Q].all(1)])  # the last row stays, because it ends below the skin
            used, Q = np.unique(Q, return_inverse=True)
            V, Q = part_sheets(V[used], Q.reshape(-1, 4))
        V = V - near(f.d(V))[:, None] * f.grad(V)
        smooth, want = V, tris * (0.53 if under else 0.47)
        while True:
            V, faces = decimate(smooth, Q, want, share=1)
            if len(faces) < want * 1.04 or want > tris:
                break
            want *= 1.2  # the simplification got stuck, and its result has holes
        for _ in range(2):
            V = V - near(f.d(V))[:, None] * f.grad(V) * 0.8
        N = f.grad(V, 0.004)
        if not s.locks[0].free:  # the underside of a lock is lit like its outside, because otherwise its edge would look like a bright rim
            out = norm(V - CENTRE)
            N = norm(N + 1.6 * np.maximum(0, 0.35 - (N * out).sum(1, keepdims=True)) * out)
        p = Part(name, V, faces, s.charts(V, faces), N, 180)
        p.brush = s.paint
        p.bone(s.bone)
        p.sdf = f
        return p

    def nearest(s, P):
        """For each point: its lock, how much nearer that is than the next one, and the position on the lock."""
        near = np.full((2, len(P)), 9.0)
        which = np.zeros(len(P), int)
        T, U, O = np.zeros(len(P)), np.zeros(len(P)), np.ones(len(P))
        for i, lock in enumerate(s.locks):
            j = np.nonzero(((P > lock.lo - 0.02) & (P < lock.hi + 0.02)).all(1))[0]
            if not len(j):
                continue
            d, t, u, o = lock.near(P[j])
            first = d < near[0][j]
            near[1][j] = np.where(first, near[0][j], np.minimum(near[1][j], d))
            j, d, t, u, o = j[first], d[first], t[first], u[first], o[first]
            near[0][j], which[j], T[j], U[j], O[j] = d, i, t, u, o
        return which, near[1] - near[0], T, U, O

    def charts(s, V, faces):
        if s.locks[0].spike:
            return None  # seen from the middle of the head, a spike is only a point
        if s.locks[0].free:
            return charts(V, faces, None, 0)
        which = s.nearest(np.array([V[list(f)].mean(0) for f in faces]))[0]
        return charts(V, faces, CENTRE, np.array([lock.layer for lock in s.locks])[which])

    def paint(s, c):
        mid, dark, light = s.colour
        which, gap, T, U, _ = s.nearest(c.P)
        own = which * 7.31  # each lock has its own strands
        strand = noise(np.stack([U * 4 + own, T * 0.7 + own, 0 * U], 1), 2)
        fine = noise(np.stack([U * 13 + own, T * 1.2 + own, 0 * U], 1), 5)
        r = base(c, mid, dark, None, 12, 0.05)
        r = mix(r, light, 0.22 * sstep(0.5, 0.9, strand) * c.ao)
        r = mix(r, dark, 0.22 * sstep(0.5, 0.1, strand) + 0.16 * sstep(0.45, 0.15, fine))
        lift = np.clip(c.N[:, 2] * 0.6 + 0.70, 0, 1) * sstep(1.25, 0.4, np.abs(U)) * c.ao
        jag = 0.8 * fine + 0.5 * strand - 0.65
        free, spike = (np.array([getattr(lock, name) for lock in s.locks])[which] for name in ('free', 'spike'))
        d = c.P - CENTRE
        height = np.degrees(np.arctan2(d[:, 2], np.hypot(d[:, 0], d[:, 1])))
        on_lock = 0.45 * sstep(0.17, 0.0, np.abs(T - 0.40 - 0.12 * jag))
        ridge = 0.45 * sstep(0.9, 0.0, np.abs(U)) * sstep(0.1, 0.4, T) * sstep(0.95, 0.6, T) * sstep(0.30, 0.70, 0.5 * fine + 0.5 * strand)
        crown = 0.62 * sstep(11, 2, np.abs(height - 46 - 15 * jag)) + 0.16 * sstep(6, 1, np.abs(height - 16 - 15 * jag))
        r = mix(r, s.shine, np.where(spike, ridge, np.where(free, on_lock, crown)) * lift)  # one ring of light around the crown of the head
        r = mix(r, dark * 0.85, 0.60 * sstep(0.0050, 0.0008, gap) * sstep(0, 0.05, T))  # shadow between two locks
        if s.parting:
            r = mix(r, dark * 0.85, 0.8 * s.parting(c))
        return mix(r, dark, 0.28 * sstep(0.80, 1, T))


def charts(V, faces, centre, layer):
    """Cuts the surface into a few uv charts without gaps: projected onto the six sides of a cube, or flat from both sides if there's no
    centre.
    """
    middle = np.array([V[list(f)].mean(0) for f in faces])
    facing = np.array([np.cross(V[f[1]] - V[f[0]], V[f[2]] - V[f[0]]) for f in faces])
    if centre is None:
        return [[(V[v][1] + 2 * (n[0] > 0), V[v][2]) for v in f] for f, n in zip(faces, facing)]
    out = middle - centre
    under = (out * facing).sum(1) < 0
    axis = np.abs(out).argmax(1)
    side = np.sign(np.take_along_axis(out, axis[:, None], 1))[:, 0]
    uv = []
    for f, a, m, below in zip(faces, axis, side, under + 2 * layer):
        d = norm(V[list(f)] - centre)
        flat = np.delete(d, a, 1)
        angle = np.arccos(np.clip(d[:, a] * m, -1, 1))
        q = norm(flat) * angle[:, None] * 0.215
        uv.append([(x + 2 * a + 8 * (m > 0) + 16 * below, y) for x, y in q])
    return uv


def hide_under(part, *masses):
    """Removes the triangles of a part that are hidden inside hair or a hat."""
    spread = np.array([(i, j, 4 - i - j) for i in range(5) for j in range(5 - i)]) / 4  # a triangle is hidden if all these points on it are
    points = np.array([spread @ part.V[list(f[:3])] for f in part.F])
    hidden = np.zeros(len(part.F), bool)
    for mass in masses:
        hidden |= (mass.sdf.d(points.reshape(-1, 3)).reshape(len(points), -1) < -0.006).all(1)
    for mass in masses:  # coarse hair and a round skull intersect here, so the skin moves back
        part.V = part.V - part.N * np.maximum(np.clip(-1.3 * mass.sdf.d(part.V), 0, 0.014), 0.020 * sstep(1.295, 1.33, part.V[:, 2]) * (part.name == 'head'))[:, None] if part.N is not None else part.V
    keep = np.nonzero(~hidden)[0]
    part.F = [part.F[i] for i in keep]
    part.uv = part.uv and [part.uv[i] for i in keep]
    return part
