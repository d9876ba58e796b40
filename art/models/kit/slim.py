"""Makes a glb smaller: bytes and shorts where they do (KHR_mesh_quantization)."""
import json
import struct
import numpy as np


def slim(path, drop=()):
    import json, struct

    d = open(path, 'rb').read()
    n = struct.unpack('<I', d[12:16])[0]
    j = json.loads(d[20 : 20 + n])
    B = d[28 + n :]
    buf = b''
    views = []
    acc = []
    done = {}
    CT = {5120: '<i1', 5121: '<u1', 5122: '<i2', 5123: '<u2', 5125: '<u4', 5126: '<f4'}
    NC = dict(SCALAR=1, VEC2=2, VEC3=3, VEC4=4, MAT4=16)

    def read(i):
        a = j['accessors'][i]
        v = j['bufferViews'][a['bufferView']]
        c = NC[a['type']]
        return np.frombuffer(B, CT[a['componentType']], a['count'] * c, v.get('byteOffset', 0) + a.get('byteOffset', 0)).reshape(-1, c), a

    def put(raw, **k):
        nonlocal buf
        buf += b'\0' * (-len(buf) % 4)
        views.append(dict(buffer=0, byteOffset=len(buf), byteLength=len(raw), **k))
        buf += raw
        return len(views) - 1

    def conv(i, sem=None):
        if (i, sem) in done:
            return done[i, sem]
        x, a = read(i)
        a = {k: v for k, v in a.items() if k not in ('bufferView', 'byteOffset')}
        k = {}
        if sem == 'NORMAL':
            y = np.zeros((len(x), 4), '<i1')
            y[:, :3] = np.round(x * 127)
            a.update(componentType=5120, normalized=True)
            k = dict(byteStride=4)
        elif sem and sem.startswith('TEXCOORD') and x.min() >= 0 and x.max() <= 1:
            y = np.round(x * 65535).astype('<u2')
            a.update(componentType=5123, normalized=True)
        elif sem == 'WEIGHTS_0':
            y = np.round(x * 255).astype(int)
            y[:, 0] += 255 - y.sum(1)
            y = y.astype('<u1')
            a.update(componentType=5121, normalized=True)
        elif sem == 'COLOR_0':
            y = np.round((x / 65535.0 if a['componentType'] == 5123 else x) * 255).astype('<u1')
            a.update(componentType=5121, normalized=True)
        else:
            y = x
        if sem and sem != 'POSITION':
            a.pop('min', None)
            a.pop('max', None)
        a['bufferView'] = put(y.tobytes(), **k)
        acc.append(a)
        done[i, sem] = len(acc) - 1
        return len(acc) - 1

    for m in j['meshes']:
        for p in m['primitives']:
            p['attributes'] = {s: conv(i, s) for s, i in p['attributes'].items() if s not in drop}
            p['indices'] = conv(p['indices'])
    for s in j.get('skins', []):
        s['inverseBindMatrices'] = conv(s['inverseBindMatrices'])
    for im in j.get('images', []):
        if 'bufferView' in im:
            v = j['bufferViews'][im['bufferView']]
            im['bufferView'] = put(B[v.get('byteOffset', 0) : v.get('byteOffset', 0) + v['byteLength']])
    assert not j.get('animations')
    buf += b'\0' * (-len(buf) % 4)
    j.update(bufferViews=views, accessors=acc, buffers=[dict(byteLength=len(buf))])
    for k in ('extensionsUsed', 'extensionsRequired'):
        j[k] = sorted(set(j.get(k, [])) | {'KHR_mesh_quantization'})
    t = json.dumps(j, separators=(',', ':')).encode()
    t += b' ' * (-len(t) % 4)
    open(path, 'wb').write(
        struct.pack('<4sII', b'glTF', 2, 28 + len(t) + len(buf))
        + struct.pack('<I4s', len(t), b'JSON')
        + t
        + struct.pack('<I4s', len(buf), b'BIN\0')
        + buf
    )
