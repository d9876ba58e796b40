"""Bends a skeleton. Turns are written in figure axes (x = its left, -y = ahead, z = up), never in bone axes."""
from mathutils import Matrix

from skeleton import *

SIDE = {'L': 1, 'R': -1}


def E(x=0, y=0, z=0):
    """degrees: x bends forward, y leans to its left, z turns to its left"""
    a, b, c = map(math.radians, (x, y, z))
    ca, sa, cb, sb, cc, sc = math.cos(a), math.sin(a), math.cos(b), math.sin(b), math.cos(c), math.sin(c)
    X = np.array([[1, 0, 0], [0, ca, -sa], [0, sa, ca]])
    Y = np.array([[cb, 0, sb], [0, 1, 0], [-sb, 0, cb]])
    Z = np.array([[cc, -sc, 0], [sc, cc, 0], [0, 0, 1]])
    return Z @ Y @ X


def minrot(a, b):
    """the shortest turn that brings direction a to direction b"""
    a = norm(np.asarray(a, float))
    b = norm(np.asarray(b, float))
    v = np.cross(a, b)
    c = a @ b
    if c < -0.9999:
        return E(180)
    k = np.array([[0, -v[2], v[1]], [v[2], 0, -v[0]], [-v[1], v[0], 0]])
    return np.eye(3) + k + k @ k / (1 + c)


def frame(d, h):
    """axes whose z runs along d and whose x lies as near to h as it can"""
    d = norm(d)
    h = norm(h - d * (h @ d))
    return np.stack([h, np.cross(d, h), d], 1)


def halfway(a, b, t=0.5):
    """a turn between two turns"""
    qa, qb = (Matrix(m.tolist()).to_quaternion() for m in (a, b))
    return np.array(qa.slerp(qb, t).to_matrix())


# The arms rest at 48 degrees; these turns let them hang straight down first, so that poses start from there.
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
        """hang down, then swing ahead / away from the body, elbow bends ahead"""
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
        """p: Q turns by bone · loc of the root in leg lengths · ik {L|R: where an ankle stands} · hands {L|R: where a
        wrist is} · gaze: the head's turn against the ground. Gives Q complete, D turns and X heads against the ground."""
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
        """leg whose ankle stands at g.pos; the knee points ahead, `out` degrees outward"""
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
        """the target against the ground; `hold` 1 moves it with the chest as if it rested there"""
        chest = 'Bip001 Spine1'
        a = np.asarray(g['pos'], float)
        return lerp(a, X[chest] + D[chest] @ (a - s.B[chest][0]), g.get('hold', 0))

    def shrug(s, n, g, v):
        """the shoulder goes along with a hand that reaches up or ahead"""
        m = SIDE[n]
        up = g.get('shrug', 0) + 26 * sstep(-0.05, 0.36, v[2])
        return E(0, -m * up, -m * 16 * sstep(0.08, 0.36, -v[1]))

    def reach(s, Q, D, X, n, g):
        """arm whose wrist is at g.pos; the elbow hangs, `elbow` degrees lifted outward"""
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
    """two limbs that span v: its direction, and where the joint lies along it and beside it"""
    d = min(np.linalg.norm(v), (l1 + l2) * most)
    d = max(d, abs(l1 - l2) * 1.02 + 1e-3)
    along = (l1 * l1 + d * d - l2 * l2) / (2 * d)
    return norm(v), along, math.sqrt(max(0, l1 * l1 - along * along))
