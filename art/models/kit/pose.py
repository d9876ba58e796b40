"""Bends a skeleton into a pose. Rotations are always in the figure's axes (x = its left, -y = forward, z = up), never in those of bones."""
from mathutils import Matrix

from skeleton import *

SIDE = {'L': 1, 'R': -1}


def E(x=0, y=0, z=0):
    """A rotation in degrees: x bends forward, y leans to its left, z turns to its left."""
    a, b, c = map(math.radians, (x, y, z))
    ca, sa, cb, sb, cc, sc = math.cos(a), math.sin(a), math.cos(b), math.sin(b), math.cos(c), math.sin(c)
    X = np.array([[1, 0, 0], [0, ca, -sa], [0, sa, ca]])
    Y = np.array([[cb, 0, sb], [0, 1, 0], [-sb, 0, cb]])
    Z = np.array([[cc, -sc, 0], [sc, cc, 0], [0, 0, 1]])
    return Z @ Y @ X


def minrot(a, b):
    """The smallest rotation that turns direction a to direction b."""
    a = norm(np.asarray(a, float))
    b = norm(np.asarray(b, float))
    v = np.cross(a, b)
    c = a @ b
    if c < -0.9999:
        return E(180)
    k = np.array([[0, -v[2], v[1]], [v[2], 0, -v[0]], [-v[1], v[0], 0]])
    return np.eye(3) + k + k @ k / (1 + c)


def frame(d, h):
    """Axes whose z is d, and whose x is as close to h as possible."""
    d = norm(d)
    h = norm(h - d * (h @ d))
    return np.stack([h, np.cross(d, h), d], 1)


def halfway(a, b, t=0.5):
    """A rotation between two rotations."""
    qa, qb = (Matrix(m.tolist()).to_quaternion() for m in (a, b))
    return np.array(qa.slerp(qb, t).to_matrix())


# At rest the arms are at 48 degrees. These rotations make them hang straight down, and poses start from there.
HANG = a3(0, 0, -1)
AU = {m: minrot(DU * a3(m, 1, 1), HANG) for m in (1, -1)}
AF = {m: minrot(DF * a3(m, 1, 1), HANG) for m in (1, -1)}


class Poser:
    def __init__(s, B):
        s.B = B
        s.order = list(B)
        s.L = B['Bip001 L Thigh'][0][2]

    def ankle(s, n):
        return s.B['Bip001 %s Foot' % n][0]

    def arm(s, Q, n, fwd=0, out=8, twist=0, elbow=15, wrist=0, curl=12, clav=0, wy=0):
        """Poses an arm: it hangs down, and then swings forward and away from the body. The elbow bends forward."""
        k = 'Bip001 %s ' % n
        m = SIDE[n]
        A, F = AU[m], AF[m]
        Q[k + 'Clavicle'] = E(0, -m * clav)
        Q[k + 'UpperArm'] = E(0, -m * out) @ E(-fwd) @ E(0, 0, -m * twist) @ A
        Q[k + 'Forearm'] = A.T @ E(-elbow) @ F
        Q[k + 'Hand'] = F.T @ E(-wrist, m * wy) @ F
        s.fingers(Q, n, curl)

    def fingers(s, Q, n, curl):
        k = 'Bip001 %s ' % n
        m = SIDE[n]
        F = AF[m]
        Q[k + 'Finger1'] = F.T @ E(0, m * curl) @ F
        Q[k + 'Finger0'] = F.T @ E(0, m * curl * 0.5) @ F

    def leg(s, Q, n, fwd=0, out=3, twist=0, knee=5, foot=0, toe=0):
        k = 'Bip001 %s ' % n
        m = SIDE[n]
        Q[k + 'Thigh'] = E(0, -m * out) @ E(-fwd) @ E(0, 0, m * twist)
        Q[k + 'Calf'] = E(knee)
        Q[k + 'Foot'] = E(-foot)
        Q[k + 'Toe0'] = E(-toe)

    def solve(s, p):
        """Calculates a pose. `p` has Q: rotations by bone · loc: the root's position in leg lengths · ik {L|R}: positions of ankles · hands {L|R}:
        positions of wrists · gaze: the head's rotation relative to the ground. Returns Q for all bones, and their rotations D and positions X
        relative to the ground.
        """
        Q = dict(p['Q'])
        D = {}
        X = {}
        for b in s.order:
            h, t, pa = s.B[b]
            if pa is None:
                D[b] = Q.get(b, np.eye(3))
                X[b] = h + np.asarray(p.get('loc', (0, 0, 0)), float) * s.L
                continue
            X[b] = X[pa] + D[pa] @ (h - s.B[pa][0])
            n = b.split()[1] if b.count(' ') == 2 else ''
            if b.endswith('Neck') and 'gaze' in p:
                D[b] = halfway(D[pa], p['gaze'])
                Q[b] = D[pa].T @ D[b]
                Q['Bip001 Head'] = D[b].T @ p['gaze']
                continue
            if b.endswith('Clavicle') and n in p.get('hands', {}):
                Q[b] = s.shrug(n, p['hands'][n], D[pa].T @ (s.wrist(p['hands'][n], D, X) - X[b]))
            if b.endswith('UpperArm') and n in p.get('hands', {}):
                s.reach(Q, D, X, n, p['hands'][n])
            if b.endswith('Thigh') and n in p.get('ik', {}):
                s.step(Q, D, X, n, p['ik'][n])
            D[b] = D[pa] @ Q.get(b, np.eye(3))
        return Q, D, X

    def step(s, Q, D, X, n, g):
        """Poses a leg whose ankle is at g.pos. The knee points forward, and `out` degrees outward."""
        b = 'Bip001 %s Thigh' % n
        k = 'Bip001 %s ' % n
        h, _, pa = s.B[b]
        ca = s.B[k + 'Calf']
        fo = s.B[k + 'Foot']
        a = np.asarray(g['pos'], float)
        l1, l2 = np.linalg.norm(ca[0] - h), np.linalg.norm(fo[0] - ca[0])
        u, along, aside = triangle(a - X[b], l1, l2)
        ahead = D[pa] @ E(0, 0, SIDE[n] * g.get('out', 8)) @ a3(0, -1, 0)
        hx = norm(np.cross(u, ahead))
        ph = norm(np.cross(hx, u))
        kn = X[b] + u * along + ph * aside
        an = X[b] + u * min(np.linalg.norm(a - X[b]), (l1 + l2) * 0.9985)
        hx = hx if hx @ (D[pa] @ a3(1, 0, 0)) > 0 else -hx
        Dt = frame(kn - X[b], hx) @ frame(ca[0] - h, a3(1, 0, 0)).T
        Dc = frame(an - kn, hx) @ frame(fo[0] - ca[0], a3(1, 0, 0)).T
        Df = E(0, 0, g.get('yaw', 0)) @ E(-g.get('pitch', 0))
        Q[b] = D[pa].T @ Dt
        Q[k + 'Calf'] = Dt.T @ Dc
        Q[k + 'Foot'] = Dc.T @ Df
        Q[k + 'Toe0'] = E(-g.get('toe', 0))

    def wrist(s, g, D, X):
        """The wrist's target position relative to the ground. With `hold` 1 it moves with the chest."""
        chest = 'Bip001 Spine1'
        a = np.asarray(g['pos'], float)
        return lerp(a, X[chest] + D[chest] @ (a - s.B[chest][0]), g.get('hold', 0))

    def shrug(s, n, g, v):
        """Raises the shoulder when a hand reaches up or forward."""
        m = SIDE[n]
        up = g.get('shrug', 0) + 26 * sstep(-0.05, 0.36, v[2])
        return E(0, -m * up, -m * 16 * sstep(0.08, 0.36, -v[1]))

    def reach(s, Q, D, X, n, g):
        """Poses an arm whose wrist is at g.pos. The elbow hangs down, raised outward by `elbow` degrees."""
        k = 'Bip001 %s ' % n
        m = SIDE[n]
        up, fo, ha = (s.B[k + b][0] for b in ('UpperArm', 'Forearm', 'Hand'))
        S, pa = X[k + 'UpperArm'], D[k + 'Clavicle']
        e = math.radians(g.get('elbow', 25))
        pole = D['Bip001 Spine1'] @ a3(m * math.sin(e), 0.45, -math.cos(e))
        u, along, aside = triangle(s.wrist(g, D, X) - S, np.linalg.norm(fo - up), np.linalg.norm(ha - fo), 0.992)
        ph = norm(pole - u * (u @ pole))
        x = np.cross(u, ph)
        hang = lambda d: np.stack([x, np.cross(-d, x), -d], 1)
        reached = along + math.sqrt(max(0, np.linalg.norm(ha - fo) ** 2 - aside**2))
        du, df = norm(u * along + ph * aside), norm(u * (reached - along) - ph * aside)
        A, F = AU[m], AF[m]
        Du, Df = hang(du) @ A, hang(df) @ F
        Dh = hang(df) @ E(0, 0, m * g.get('palm', 0)) @ E(0, m * g.get('side', 0)) @ F
        Q[k + 'UpperArm'] = pa.T @ Du
        Q[k + 'Forearm'] = Du.T @ Df
        Q[k + 'Hand'] = Df.T @ Dh
        s.fingers(Q, n, g.get('curl', 15))


def triangle(v, l1, l2, most=0.9985):
    """Two bones that together reach as far as v. Returns the direction of v, and the position of the joint along and beside it."""
    d = min(np.linalg.norm(v), (l1 + l2) * most)
    d = max(d, abs(l1 - l2) * 1.02 + 1e-3)
    along = (l1 * l1 + d * d - l2 * l2) / (2 * d)
    return norm(v), along, math.sqrt(max(0, l1 * l1 - along * along))
