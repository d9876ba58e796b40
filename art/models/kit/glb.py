"""Writes glb files directly: named nodes, meshes with or without a skin, and clips. Takes Blender's axes and writes y up."""
import json
import struct

import numpy as np

FLOAT, SHORT, USHORT, BYTE, UBYTE, UINT = 5126, 5122, 5123, 5120, 5121, 5125


def y_up(v):
    v = np.asarray(v, float)
    return np.stack([v[..., 0], v[..., 2], -v[..., 1]], -1)


class Glb:
    def __init__(self):
        self.nodes, self.meshes, self.skins, self.materials, self.animations = [], [], [], [], []
        self.views, self.accessors, self.data = [], [], b''
        self.keys = None  # the buffer view to which more keys can be added

    def node(self, name, parent=None, position=None, rotation=None):
        """Adds a node. Position and quaternion (x, y, z, w) must already have y up."""
        self.nodes.append({'name': name})
        index = len(self.nodes) - 1
        if position is not None and np.abs(position).max() > 1e-7:
            self.nodes[index]['translation'] = [round(float(x), 6) for x in position]
        if rotation is not None and abs(abs(rotation[3]) - 1) > 1e-9:
            self.nodes[index]['rotation'] = [round(float(x), 7) for x in rotation]
        if parent is not None:
            self.nodes[parent].setdefault('children', []).append(index)
        return index

    def material(self, name):
        """Adds a material that has only a name. The JSON file next to the glb describes it."""
        if name not in self.materials:
            self.materials.append(name)
        return self.materials.index(name)

    def accessor(self, array, component, kind, normalized=False, bounds=False, stride=None):
        self.data += b'\0' * (-len(self.data) % 4)
        # clips have many short lists of keys, so several share one buffer view
        keys = not stride and ((component, kind) in ((SHORT, 'VEC4'), (FLOAT, 'SCALAR')) or (component, kind, bounds) == (FLOAT, 'VEC3', False))
        entry = dict(componentType=component, count=len(array), type=kind)
        if keys and self.keys == len(self.views) - 1:
            view = self.views[self.keys]
            entry['byteOffset'] = len(self.data) - view['byteOffset']
            view['byteLength'] = entry['byteOffset'] + array.nbytes
        else:
            view = dict(buffer=0, byteOffset=len(self.data), byteLength=array.nbytes)
            if stride:
                view['byteStride'] = stride
            self.views.append(view)
            self.keys = len(self.views) - 1 if keys else None
        self.data += array.tobytes()
        entry['bufferView'] = len(self.views) - 1
        if normalized:
            entry['normalized'] = True
        if bounds:
            flat = array.reshape(len(array), -1)
            entry['min'], entry['max'] = flat.min(0).tolist(), flat.max(0).tolist()
        self.accessors.append(entry)
        return len(self.accessors) - 1

    def mesh(self, node, material, V, F, normals, uv=None, colors=None, joints=None, weights=None, far=False):
        """Adds a mesh. `normals` and `uv` are per corner, `colors` (linear), `joints` and `weights` per vertex. Equal corners become one vertex.
        With `far` it's an additional mesh for a node that already has one, for greater distances.
        """
        corner = np.concatenate([np.asarray(f) for f in F])
        n = np.round(y_up(np.concatenate([np.asarray(x, float) for x in normals])) * 127).astype(int)
        columns = [corner[:, None], n]
        if uv is not None:
            t = np.concatenate([np.asarray(x, float) for x in uv])
            t = np.round(np.stack([t[:, 0], 1 - t[:, 1]], 1) * 65535).clip(0, 65535).astype(int)
            columns.append(t)
        _, first, inverse = np.unique(np.concatenate(columns, 1), axis=0, return_index=True, return_inverse=True)
        inverse = inverse.reshape(-1)
        order = np.argsort(np.argsort(first))  # so that triangles that are close together are also close together in the file
        first, inverse = np.sort(first), order[inverse]
        vertex = corner[first]

        triangles, at = [], 0
        for f in F:
            triangles += [(at, at + i, at + i + 1) for i in range(1, len(f) - 1)]
            at += len(f)
        indices = inverse[np.array(triangles).reshape(-1)]

        attributes = {'POSITION': self.accessor(y_up(np.asarray(V)[vertex]).astype('<f4'), FLOAT, 'VEC3', bounds=True)}
        packed = np.zeros((len(first), 4), '<i1')
        packed[:, :3] = n[first]
        attributes['NORMAL'] = self.accessor(packed, BYTE, 'VEC3', True, stride=4)
        if uv is not None:
            attributes['TEXCOORD_0'] = self.accessor(t[first].astype('<u2'), USHORT, 'VEC2', True)
        if colors is not None:
            c = np.full((len(first), 4), 255, '<u1')
            c[:, :3] = np.round(np.clip(np.asarray(colors)[vertex], 0, 1) * 255)
            attributes['COLOR_0'] = self.accessor(c, UBYTE, 'VEC4', True)
        if joints is not None:
            w = np.round(np.asarray(weights)[vertex] * 255).astype(int)
            w[:, 0] += 255 - w.sum(1)
            attributes['JOINTS_0'] = self.accessor(np.asarray(joints)[vertex].astype('<u1'), UBYTE, 'VEC4')
            attributes['WEIGHTS_0'] = self.accessor(w.astype('<u1'), UBYTE, 'VEC4', True)
        small = len(first) < 65536
        index = self.accessor(indices.astype('<u2' if small else '<u4'), USHORT if small else UINT, 'SCALAR')
        self.meshes.append(dict(primitives=[dict(attributes=attributes, indices=index, material=self.material(material))]))
        if far:
            self.nodes[node]['extras'] = dict(far=len(self.meshes) - 1)
        else:
            self.nodes[node]['mesh'] = len(self.meshes) - 1
        return len(first), len(indices) // 3

    def skin(self, node, bones, inverse_binds):
        """Adds a skin. `inverse_binds` has a 4×4 matrix for each bone, with y up."""
        matrices = np.ascontiguousarray(np.transpose(np.asarray(inverse_binds), (0, 2, 1))).astype('<f4')
        self.skins.append(dict(joints=bones, inverseBindMatrices=self.accessor(matrices.reshape(-1, 16), FLOAT, 'MAT4')))
        self.nodes[node]['skin'] = len(self.skins) - 1

    def clip(self, name, times, rotations, translations):
        """Adds a clip. `rotations` are {node: (n, 4)}, `translations` {node: (n, 3)}. Tracks that don't change get a single key."""
        clip, still, moving = dict(name=name, samplers=[], channels=[]), None, None
        for path, tracks in (('rotation', rotations), ('translation', translations)):
            for node, values in tracks.items():
                if np.abs(values - values[0]).max() < 2e-4:
                    if still is None:
                        still = self.accessor(np.zeros(1, '<f4'), FLOAT, 'SCALAR', bounds=True)
                    time, values = still, values[:1]
                else:
                    if moving is None:
                        moving = self.accessor(np.asarray(times).astype('<f4'), FLOAT, 'SCALAR', bounds=True)
                    time = moving
                if path == 'rotation':
                    output = self.accessor(np.round(values * 32767).astype('<i2'), SHORT, 'VEC4', True)
                else:
                    output = self.accessor(values.astype('<f4'), FLOAT, 'VEC3')
                clip['channels'].append(dict(sampler=len(clip['samplers']), target=dict(node=node, path=path)))
                clip['samplers'].append(dict(input=time, output=output, interpolation='LINEAR'))
        self.animations.append(clip)

    def write(self, path):
        children = {c for n in self.nodes for c in n.get('children', [])}
        document = dict(
            asset=dict(version='2.0'),
            scene=0,
            scenes=[dict(nodes=[i for i in range(len(self.nodes)) if i not in children])],
            nodes=self.nodes,
            bufferViews=self.views,
            accessors=self.accessors,
        )
        for key, value in (('meshes', self.meshes), ('skins', self.skins), ('animations', self.animations)):
            if value:
                document[key] = value
        if self.materials:
            document['materials'] = [dict(name=m) for m in self.materials]
        if self.meshes:
            document['extensionsUsed'] = document['extensionsRequired'] = ['KHR_mesh_quantization']
        self.data += b'\0' * (-len(self.data) % 4)
        document['buffers'] = [dict(byteLength=len(self.data))]
        text = json.dumps(document, separators=(',', ':')).encode()
        text += b' ' * (-len(text) % 4)
        with open(path, 'wb') as out:
            out.write(struct.pack('<4sII', b'glTF', 2, 28 + len(text) + len(self.data)))
            out.write(struct.pack('<I4s', len(text), b'JSON') + text)
            out.write(struct.pack('<I4s', len(self.data), b'BIN\0') + self.data)
