"""Writes clips to a glb without a mesh. The game applies them to any figure, by the names of its bones."""
from glb import FLOAT, SHORT, Glb, y_up
from pose import *

FPS = 30


class Clips:
    """Collects clips: samples poses, calculates the movement of loose bones, removes unnecessary keys and writes one file."""

    longer = {}  # for loose bones with hair: how many times longer than the bone it is
    lying = ()  # loose bones of cloth on the back, which must not sink into it

    def __init__(s, B, dyn=()):
        s.B = B
        s.ps = Poser(B)
        s.dyn = dyn
        s.info = []

    def add(s, name, ms, fn, loop=True, step=1, wind=0, stiff=90, damp=9):
        """Adds a clip. `fn(phase from 0 to 1, poser)` returns the pose for `Poser.solve`."""
        n = max(2, round(ms / 1000 * FPS))
        fr = [s.ps.solve(fn(i / n, s.ps)) for i in range(n + (0 if loop else 1))]
        if s.dyn:
            s.springs(fr, 1 / FPS, loop, wind, stiff, damp)
        if loop:
            fr.append(fr[0])
        T = list(range(0, n, step)) + [n]
        turns = {b: np.array([quaternion(fr[i][0].get(b)) for i in T]) for b in s.B if not b.startswith('Slot')}
        path = y_up(np.array([fr[i][2]['Bip001'] for i in T]))
        s.info.append((name, np.array(T) / n * ms / 1000, turns, path))
        return fr

    def again(s, name, as_name):
        """Gives a clip a second name, without storing its keys twice."""
        s.info.append((name,) + next(c for c in s.info if c[0] == as_name)[1:])

    def springs(s, frames, dt, loop, wind, stiff=90, damp=9, grav=2.2):
        """Lets hair, tails and ears follow the movement, with one damped particle for each bone. Loops are simulated three times, so that their
        end matches their start.
        """
        st = {}
        out = [dict() for _ in frames]
        sub = 4
        for rnd in range(3 if loop else 1):
            for i, (Q, D, X) in enumerate(frames):
                for b in s.dyn:
                    h, t, pa = s.B[b]
                    par = out[i][pa][0] if pa in s.dyn else D[pa]
                    hp = out[i][pa][1] if pa in s.dyn else X[b]
                    L = np.linalg.norm(t - h)
                    d0 = par @ norm(t - h)
                    tgt = hp + d0 * L
                    x, v = st.get(b, (tgt, np.zeros(3)))
                    for _ in range(sub):
                        f = (tgt - x) * stiff - v * damp + a3(0, wind, -grav)
                        v = v + f * dt / sub
                        x = x + v * dt / sub
                    u = norm(x - hp)
                    c = u @ d0
                    most = math.cos(math.radians(62))
                    if c < most:
                        w = norm(u - d0 * c)
                        u = d0 * most + w * math.sqrt(1 - most * most)
                    if b in s.lying:
                        behind = par @ a3(0, 1, 0)
                        behind = norm(behind - d0 * (behind @ d0))
                        u = norm(u - behind * min(0, u @ behind))
                    u = above_floor(u, -hp[2] / L / s.longer.get(b, 1))
                    x = hp + u * L
                    st[b] = (x, v)
                    Db = minrot(d0, u) @ par
                    out[i][b] = (Db, x, par.T @ Db)
        for (Q, D, X), o in zip(frames, out):
            for b, q in o.items():
                Q[b] = q[2]

    def write(s, path):
        glb = Glb()
        node = bone_nodes(glb, s.B)
        keys = KeyStore(glb)
        for name, T, turns, root in s.info:
            clip = dict(name=name, samplers=[], channels=[])
            s.lay(keys, clip, node, name, T, turns, root)
            glb.animations.append(clip)
        glb.write(path)

    def lay(s, keys, clip, node, name, T, turns, root):
        """Writes all tracks of a clip."""
        for b, q in turns.items():
            keep = thin(q, allowed_error(b))
            keys.track(clip, node[b], 'rotation', T[keep], np.round(q[keep] * 32767).astype('<i2'))
        keep = thin(root, 0.0008)
        keys.track(clip, node['Bip001'], 'translation', T[keep], root[keep].astype('<f4'))
        s.more(keys, clip, node, name)

    def more(s, keys, clip, node, name):
        """Override it to add other tracks than the rotations of the bones and the path of the root."""


def above_floor(way, lowest):
    """The direction `way`, made flatter if it goes down more steeply than `lowest`."""
    fall = min(1, max(lowest, way[2]))
    aside = norm(way * a3(1, 1, 0) + a3(0, -1e-3, 0))
    return way if fall == way[2] else aside * math.sqrt(1 - fall * fall) + a3(0, 0, fall)


def allowed_error(bone):
    """The error that simplified keys may have, in degrees. Legs and root must be exact, because otherwise feet would slide; for a lock of hair
    nobody notices it.
    """
    if bone.startswith('D_'):
        return 1.5
    if bone.endswith(('Bip001', 'Thigh', 'Calf', 'Foot')):
        return 0.15
    return 0.8 if bone.endswith(('Clavicle', 'Hand', 'Finger0', 'Finger1', 'Toe0')) else 0.4


def quaternion(turn):
    """Converts a rotation to (x, y, z, w) with y up and w never negative."""
    if turn is None:
        return (0, 0, 0, 1)
    q = Matrix(turn.tolist()).to_quaternion()
    if q.w < 0:
        q.negate()
    return (q.x, q.z, -q.y, q.w)


def bone_nodes(glb, B, parent=None):
    """Adds a node for each bone. At rest none of them is rotated, so that clips and effects can use the figure's own axes."""
    node = {}
    for b, (head, _, pa) in B.items():
        at = head if pa is None else head - B[pa][0]
        node[b] = glb.node(b, parent if pa is None else node[pa], y_up(at))
    return node


def thin(values, error):
    """The indices of the keys that are needed: straight lines between them stay within the error, in degrees for rotations and otherwise in
    metres.
    """
    turns = values.shape[1] == 4
    if turns:
        error = math.radians(error)
        for i in range(1, len(values)):
            if values[i] @ values[i - 1] < 0:
                values[i] *= -1

    def off(i, j):
        t = (np.arange(i + 1, j) - i)[:, None] / (j - i)
        line = values[i] * (1 - t) + values[j] * t
        if not turns:
            return np.linalg.norm(values[i + 1 : j] - line, axis=1)
        return 2 * np.arccos(np.clip(np.abs((norm(line) * values[i + 1 : j]).sum(1)), 0, 1))

    keep, open_ = {0, len(values) - 1}, [(0, len(values) - 1)]
    while open_:
        i, j = open_.pop()
        if j - i < 2:
            continue
        e = off(i, j)
        if e.max() > error:
            k = i + 1 + int(e.argmax())
            keep.add(k)
            open_ += [(i, k), (k, j)]
    if len(keep) == 2 and np.abs(values[0] - values[-1]).max() < 2e-3:
        return [0]
    return sorted(keep)


class KeyStore:
    """Stores the keys of tracks. Equal keys are stored only once."""

    def __init__(s, glb):
        s.glb = glb
        s.seen = {}

    def track(s, clip, node, path, times, values):
        sampler = dict(input=s.rows(times.astype('<f4'), 'SCALAR'), output=s.rows(values, 'VEC4' if path == 'rotation' else 'VEC3'))
        clip['channels'].append(dict(sampler=len(clip['samplers']), target=dict(node=node, path=path)))
        clip['samplers'].append(sampler)

    def rows(s, array, kind):
        key = (kind, array.tobytes())
        if key not in s.seen:
            short = array.dtype == np.dtype('<i2')
            s.seen[key] = s.glb.accessor(array, SHORT if short else FLOAT, kind, normalized=short, bounds=kind == 'SCALAR')
        return s.seen[key]
