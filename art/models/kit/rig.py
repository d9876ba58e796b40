"""Armature, skin weights and clips. Poses are written in figure axes (x = its left, -y = ahead, z = up), never in bone axes."""
import json
import struct
from qm import *


def E(x=0, y=0, z=0):
    """degrees: x bends forward, y leans to its left, z turns to its left"""
    a, b, c = map(math.radians, (x, y, z))
    ca, sa, cb, sb, cc, sc = math.cos(a), math.sin(a), math.cos(b), math.sin(b), math.cos(c), math.sin(c)
    X = np.array([[1, 0, 0], [0, ca, -sa], [0, sa, ca]])
    Y = np.array([[cb, 0, sb], [0, 1, 0], [-sb, 0, cb]])
    Z = np.array([[cc, -sc, 0], [sc, cc, 0], [0, 0, 1]])
    return Z @ Y @ X


def minrot(a, b):
    a = norm(np.asarray(a, float))
    b = norm(np.asarray(b, float))
    v = np.cross(a, b)
    c = a @ b
    if c < -0.9999:
        return E(180)
    k = np.array([[0, -v[2], v[1]], [v[2], 0, -v[0]], [-v[1], v[0], 0]])
    return np.eye(3) + k + k @ k / (1 + c)


def frame(d, h):
    d = norm(d)
    h = norm(h - d * (h @ d))
    return np.stack([h, np.cross(d, h), d], 1)


HANG = a3(0, 0, -1)
AU = {1: minrot(DU, HANG), -1: minrot(DU * a3(-1, 1, 1), HANG)}
AF = {1: minrot(DF, HANG), -1: minrot(DF * a3(-1, 1, 1), HANG)}
SD = {'L': 1, 'R': -1}


class Poser:
    def __init__(s, B):
        s.B = B
        s.order = list(B)
        s.L = B['Bip001 L Thigh'][0][2]

    def arm(s, Q, n, fwd=0, out=8, twist=0, elbow=15, wrist=0, curl=12, clav=0, wy=0):
        """hang down, then swing ahead / away from the body, elbow bends ahead"""
        k = 'Bip001 %s ' % n
        m = SD[n]
        A, F = AU[m], AF[m]
        Q[k + 'Clavicle'] = E(0, -m * clav)
        Q[k + 'UpperArm'] = E(0, -m * out) @ E(-fwd) @ E(0, 0, -m * twist) @ A
        Q[k + 'Forearm'] = A.T @ E(-elbow) @ F
        Q[k + 'Hand'] = F.T @ E(-wrist, m * wy) @ F
        Q[k + 'Finger1'] = F.T @ E(0, m * curl) @ F
        Q[k + 'Finger0'] = F.T @ E(0, m * curl * 0.5) @ F

    def leg(s, Q, n, fwd=0, out=3, twist=0, knee=5, foot=0, toe=0):
        k = 'Bip001 %s ' % n
        m = SD[n]
        Q[k + 'Thigh'] = E(0, -m * out) @ E(-fwd) @ E(0, 0, m * twist)
        Q[k + 'Calf'] = E(knee)
        Q[k + 'Foot'] = E(-foot)
        Q[k + 'Toe0'] = E(-toe)

    def solve(s, p):
        """p: Q per bone, loc of the root, ik {L|R: dict(pos ankle, pitch, yaw, toe, pole)} -> Q complete, D world turns, X world heads"""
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
            D[b] = D[pa] @ Q.get(b, np.eye(3))
            if b.endswith('Thigh') and 'ik' in p and b.split()[1] in p['ik']:
                n = b.split()[1]
                k = 'Bip001 %s ' % n
                g = p['ik'][n]
                ca = s.B[k + 'Calf']
                fo = s.B[k + 'Foot']
                l1 = np.linalg.norm(ca[0] - h)
                l2 = np.linalg.norm(fo[0] - ca[0])
                a = np.asarray(g['pos'], float)
                v = a - X[b]
                d = min(np.linalg.norm(v), (l1 + l2) * 0.9985)
                u = norm(v)
                c = (l1 * l1 + d * d - l2 * l2) / (2 * l1 * d)
                c = min(1, max(-1, c))
                pole = D[pa] @ E(0, 0, SD[n] * g.get('out', 8)) @ a3(0, -1, 0)
                hx = norm(np.cross(u, pole)) * 1.0
                ph = norm(np.cross(hx, u))
                kn = X[b] + u * c * l1 + ph * math.sqrt(max(0, 1 - c * c)) * l1
                an = X[b] + u * d
                r1 = frame(ca[0] - h, a3(1, 0, 0))
                r2 = frame(fo[0] - ca[0], a3(1, 0, 0))
                hx = hx if hx @ (D[pa] @ a3(1, 0, 0)) > 0 else -hx
                Dt = frame(kn - X[b], hx) @ r1.T
                Dc = frame(an - kn, hx) @ r2.T
                Df = E(0, 0, g.get('yaw', 0)) @ E(-g.get('pitch', 0))
                Q[b] = D[pa].T @ Dt
                Q[k + 'Calf'] = Dt.T @ Dc
                Q[k + 'Foot'] = Dc.T @ Df
                Q[k + 'Toe0'] = E(-g.get('toe', 0))
                D[b] = Dt
        return Q, D, X

    def ankle(s, n):
        return s.B['Bip001 %s Foot' % n][0]


def foot_cycle(ps, n, ph, stance, stride, lift, width=1, strike=18, push=42, sneak=0):
    """ankle path of one step cycle: rolls over heel and ball while it is down, no sliding"""
    a = ps.ankle(n).copy()
    a[0] *= width
    ph %= 1
    fl = ps.B['Bip001 %s Toe0' % n][0][1] - ps.B['Bip001 %s Foot' % n][0][1]
    if ph < stance:
        t = ph / stance
        y = lerp(-stride / 2, stride / 2, t)
        pitch = strike * (1 - sstep(0, 0.22, t))
        heel = sstep(0.55, 1, t) * push
        toe = heel
        a[1] += y + fl * (1 - math.cos(math.radians(heel))) * -1 * -1
        a[2] += abs(fl) * math.sin(math.radians(heel)) * 0.95 + math.sin(math.radians(max(pitch, 0))) * 0.04
        return dict(pos=a, pitch=pitch - heel, toe=heel)
    t = (ph - stance) / (1 - stance)
    e = t * t * (3 - 2 * t)
    y = lerp(stride / 2, -stride / 2, e)
    a[1] += y
    h0 = abs(fl) * math.sin(math.radians(push)) * 0.95
    a[2] += h0 * (1 - sstep(0, 0.55, t)) + lift * math.sin(pi * t**0.85) + math.sin(math.radians(strike)) * 0.04 * sstep(0.7, 1, t)
    return dict(pos=a, pitch=lerp(-push, strike, sstep(0.15, 0.95, t)) - 12 * math.sin(pi * t), toe=push * (1 - sstep(0, 0.35, t)))


def armature(B, name):
    ad = bpy.data.armatures.new(name)
    ao = bpy.data.objects.new(name, ad)
    bpy.context.scene.collection.objects.link(ao)
    bpy.context.view_layer.objects.active = ao
    bpy.ops.object.select_all(action='DESELECT')
    ao.select_set(True)
    bpy.ops.object.mode_set(mode='EDIT')
    for n, (h, t, p) in B.items():
        b = ad.edit_bones.new(n)
        b.head = h
        b.tail = t
        b.parent = ad.edit_bones[p] if p else None
        d = norm(t - h)
        b.align_roll(Vector((0, -1, 0)) if abs(d[1]) < 0.9 else Vector((0, 0, 1)))
    bpy.ops.object.mode_set(mode='OBJECT')
    return ao


def skin(F, ao, B):
    o = 0
    W = {}
    for p in F.parts:
        tot = sum(p.W.values())
        for b, w in p.W.items():
            assert b in B, b
            for i in np.nonzero(w > 1e-3)[0]:
                W.setdefault(int(i) + o, []).append((float(w[i] / tot[i]), b))
        o += len(p.V)
    gs = {b: F.ob.vertex_groups.new(name=b) for b in B}
    for i, l in W.items():
        l = sorted(l, reverse=True)[:4]
        t = sum(w for w, _ in l)
        for w, b in l:
            gs[b].add([i], w / t, 'REPLACE')
    miss = len(F.V) - len(W)
    assert miss == 0, '%d vertices without a bone' % miss
    F.ob.parent = ao
    m = F.ob.modifiers.new('rig', 'ARMATURE')
    m.object = ao


class Clips:
    def __init__(s, ao, B, dyn=()):
        s.ao = ao
        s.ps = Poser(B)
        s.B = B
        s.dyn = dyn
        s.R = {b: np.array(ao.data.bones[b].matrix_local.to_3x3()) for b in B}
        s.info = []
        s.rest = {}
        Cy = Matrix(((1, 0, 0, 0), (0, 0, 1, 0), (0, -1, 0, 0), (0, 0, 0, 1)))
        for b in B:
            m = ao.data.bones[b].matrix_local
            p = B[b][2]
            m = ao.data.bones[p].matrix_local.inverted() @ m if p else Cy @ m
            s.rest[b] = (m.to_quaternion(), tuple(m.translation))

    def springs(s, frames, dt, loop, wind, stiff=90, damp=9, grav=2.2):
        """follow-through of hair, tails and ears: one damped particle a bone, run three rounds so that a loop closes"""
        st = {}
        out = [dict() for _ in frames]
        sub = 4
        for rnd in range(3 if loop else 1):
            for i, (Q, D, X) in enumerate(frames):
                for b in s.dyn:
                    h, t, pa = s.B[b]
                    par = out[i].get(pa, (D[pa],))[0] if pa in s.dyn else D[pa]
                    hp = out[i][pa][1] if pa in s.dyn else X[b]
                    L = np.linalg.norm(t - h)
                    d0 = par @ norm(t - h)
                    tgt = hp + d0 * L
                    if b not in st:
                        st[b] = [tgt.copy(), np.zeros(3)]
                    x, v = st[b]
                    for _ in range(sub):
                        f = (tgt - x) * stiff - v * damp + a3(0, wind, -grav)
                        v = v + f * dt / sub
                        x = x + v * dt / sub
                    u = norm(x - hp)
                    c = u @ d0
                    mx = math.cos(math.radians(62))
                    if c < mx:
                        w = norm(u - d0 * c)
                        u = d0 * mx + w * math.sqrt(1 - mx * mx)
                    x = hp + u * L
                    st[b] = [x, v]
                    Db = minrot(d0, u) @ par
                    out[i][b] = (Db, x, par.T @ Db)
        for (Q, D, X), o in zip(frames, out):
            for b, q in o.items():
                Q[b] = q[2]

    def add(s, name, ms, fn, loop=True, step=1, wind=0, stiff=90, damp=9):
        n = max(2, round(ms / 1000 * 30))
        fr = [s.ps.solve(fn(i / n if loop else i / n, s.ps)) for i in range(n + (0 if loop else 1))]
        if s.dyn:
            s.springs(fr, 1 / 30, loop, wind, stiff, damp)
        if loop:
            fr.append(fr[0])
        T = list(range(0, n, step)) + [n]
        rot = {}
        for b in s.B:
            if b.startswith('Slot'):
                continue
            q4 = []
            for i in T:
                q = Matrix((s.R[b].T @ fr[i][0].get(b, np.eye(3)) @ s.R[b]).tolist()).to_quaternion()
                q = s.rest[b][0] @ q
                if q4 and q.dot(q4[-1]) < 0:
                    q.negate()
                q4.append(q)
            rot[b] = np.array([(q.x, q.y, q.z, q.w) for q in q4])
        loc = np.array([fr[i][2]['Bip001'] for i in T])[:, [0, 2, 1]] * a3(1, 1, -1)
        s.info.append((name, np.array(T) / 30, rot, loc))

    def write(s, path):
        """clips as a glb of their own: bone nodes + rotations as 16 bit shorts + the root's path. Bound to every model by bone name"""
        names = list(s.B)
        idx = {b: i for i, b in enumerate(names)}
        nodes = []
        for b in names:
            q, t = s.rest[b]
            nodes.append(
                dict(
                    name=b,
                    rotation=[q.x, q.y, q.z, q.w],
                    translation=list(t),
                    **({'children': [idx[c] for c in names if s.B[c][2] == b]} if any(s.B[c][2] == b for c in names) else {})
                )
            )
        buf = b''
        views = []
        acc = []

        def put(a, ct, tp, norm=False, mm=False):
            nonlocal buf
            buf += b'\0' * (-len(buf) % 4)
            views.append(dict(buffer=0, byteOffset=len(buf), byteLength=a.nbytes))
            buf += a.tobytes()
            d = dict(bufferView=len(views) - 1, componentType=ct, count=len(a), type=tp)
            if norm:
                d['normalized'] = True
            if mm:
                d['min'] = [float(a.min())]
                d['max'] = [float(a.max())]
            acc.append(d)
            return len(acc) - 1

        an = []
        for name, T, rot, loc in s.info:
            ti = put(T.astype('<f4'), 5126, 'SCALAR', mm=True)
            t1 = None
            sa = []
            ch = []
            for b, r in rot.items():
                v = np.round(r * 32767).astype('<i2')
                tt = ti
                if np.abs(r - r[0]).max() < 2e-4:
                    if t1 is None:
                        t1 = put(T[:1].astype('<f4'), 5126, 'SCALAR', mm=True)
                    tt = t1
                    v = v[:1]
                sa.append(dict(input=tt, output=put(v, 5122, 'VEC4', True), interpolation='LINEAR'))
                ch.append(dict(sampler=len(sa) - 1, target=dict(node=idx[b], path='rotation')))
            sa.append(dict(input=ti, output=put(loc.astype('<f4'), 5126, 'VEC3'), interpolation='LINEAR'))
            ch.append(dict(sampler=len(sa) - 1, target=dict(node=idx['Bip001'], path='translation')))
            an.append(dict(name=name, samplers=sa, channels=ch))
        j = dict(
            asset=dict(version='2.0'),
            scene=0,
            scenes=[dict(nodes=[idx[b] for b in names if s.B[b][2] is None])],
            nodes=nodes,
            animations=an,
            accessors=acc,
            bufferViews=views,
            buffers=[dict(byteLength=len(buf))],
        )
        t = json.dumps(j, separators=(',', ':')).encode()
        t += b' ' * (-len(t) % 4)
        buf += b'\0' * (-len(buf) % 4)
        open(path, 'wb').write(
            struct.pack('<4sII', b'glTF', 2, 28 + len(t) + len(buf))
            + struct.pack('<I4s', len(t), b'JSON')
            + t
            + struct.pack('<I4s', len(buf), b'BIN\0')
            + buf
        )


def export(path, objs, anim):
    bpy.ops.object.select_all(action='DESELECT')
    for o in objs:
        o.select_set(True)
    bpy.context.scene.render.fps = 30
    bpy.ops.export_scene.gltf(
        filepath=path,
        export_format='GLB',
        use_selection=True,
        export_image_format='JPEG',
        export_animations=anim,
        export_nla_strips=True,
        export_force_sampling=False,
        export_skins=True,
        export_morph=False,
        export_def_bones=False,
        export_optimize_animation_size=False,
    )


def glb_edit(path, fn):
    d = open(path, 'rb').read()
    n = struct.unpack('<I', d[12:16])[0]
    j = json.loads(d[20 : 20 + n])
    r = d[20 + n :]
    fn(j)
    t = json.dumps(j, separators=(',', ':')).encode()
    t += b' ' * (-len(t) % 4)
    open(path, 'wb').write(struct.pack('<4sII', b'glTF', 2, 20 + len(t) + len(r)) + struct.pack('<I4s', len(t), b'JSON') + t + r)


def finish(F, OUT, B, ao, clips, clipfile):
    e = bpy.data.objects.new(F.name + '_root', None)
    bpy.context.scene.collection.objects.link(e)
    ao.parent = e
    p = os.path.join(OUT, F.name + '.glb')
    export(p, [e, ao, F.ob], False)

    def order(j):
        N = j['nodes']
        for n in N:
            if n.get('name') == ao.name:
                n['children'].sort(key=lambda i: 'mesh' in N[i])
            if n.get('name') == F.name + '_root':
                n['name'] = F.name
            elif n.get('name') == F.name and 'mesh' in n:
                n['name'] = F.name + '_body'

    glb_edit(p, order)
    slim(p)
    if clips:
        q = os.path.join(OUT, clipfile)
        clips.write(q)
        print('clips', len(clips.info), os.path.getsize(q) // 1024, 'KB')


def sn(p, k=0):
    return math.sin(2 * pi * (p + k))


def gait(
    name,
    stance,
    stride,
    lift,
    bob,
    lean,
    sway,
    armf,
    elb,
    crouch=0,
    push=42,
    strike=18,
    head=0,
    width=0.9,
    wide=0,
    hunch=0,
    tw=9,
    shiver=0,
    flight=0,
):
    def fn(p, ps):
        Q = {}
        L = ps.L
        s = sn(p, 0.0)
        c = math.cos(2 * pi * p)  # left foot lands at 0
        ik = {
            'L': foot_cycle(ps, 'L', p + 0.0, stance, stride * L, lift * L, width, strike, push),
            'R': foot_cycle(ps, 'R', p + 0.5, stance, stride * L, lift * L, width, strike, push),
        }
        up = -math.cos(4 * pi * (p - 0.06)) * bob if not flight else -math.cos(4 * pi * (p - flight)) * bob
        Q['Bip001'] = E(lean * 0.35, 0, 0)
        Q['Bip001 Pelvis'] = E(0, 2.5 * sn(p, 0.05) * sway, -tw * c)
        Q['Bip001 Spine'] = E(lean * 0.3 + hunch * 0.5, -1.5 * sn(p, 0.03) * sway, tw * 0.9 * math.cos(2 * pi * (p - 0.03)))
        Q['Bip001 Spine1'] = E(lean * 0.35 + hunch * 0.5 + 2 * math.cos(4 * pi * (p - 0.1)), 0, tw * 1.0 * math.cos(2 * pi * (p - 0.06)))
        Q['Bip001 Neck'] = E(-lean * 0.4 - hunch * 0.4 + head * 0.4, 0, -tw * 0.5 * math.cos(2 * pi * (p - 0.06)))
        Q['Bip001 Head'] = E(
            -lean * 0.5 - hunch * 0.5 + head * 0.6 - 2.5 * math.cos(4 * pi * (p - 0.16)),
            1.5 * sn(p, -0.1) * sway,
            -tw * 0.5 * math.cos(2 * pi * (p - 0.08)),
        )
        for n, k in (('L', 0.5), ('R', 0.0)):
            q = math.cos(2 * pi * (p + k - 0.04))
            q2 = math.cos(2 * pi * (p + k - 0.10))
            ps.arm(
                Q,
                n,
                fwd=armf[0] * q + armf[1],
                out=armf[2] + 4 * q,
                twist=12,
                elbow=elb[0] + elb[1] * (q2 * 0.5 + 0.5),
                wrist=-8 * q2,
                curl=armf[3],
                clav=4 + 3 * q,
            )
        return dict(Q=Q, loc=(0.012 * sway * sn(p, 0.02), 0, up - crouch - 0.012), ik=ik)

    return fn
