"""Writes the model of a map with compact meshes: 16-bit positions, no normals, two sets of uv and a tint."""
import numpy as np

from glb import FLOAT, SHORT, UBYTE, UINT, USHORT, y_up

MILLIMETRE = 0.001  # the usual unit of positions


def lit_parts(mesh):
    """Splits a baked Blender mesh by material: name → corners of its triangles (position, uv, light uv, tint)."""
    data = mesh.data
    data.calc_loop_triangles()
    loops = np.zeros(len(data.loop_triangles) * 3, int)
    data.loop_triangles.foreach_get('loops', loops)
    material = np.zeros(len(data.loop_triangles), int)
    data.loop_triangles.foreach_get('material_index', material)
    vertex = np.zeros(len(data.loops), int)
    data.loops.foreach_get('vertex_index', vertex)
    V = np.zeros(len(data.vertices) * 3)
    data.vertices.foreach_get('co', V)
    tint = np.zeros(len(data.vertices) * 4)
    data.color_attributes['Col'].data.foreach_get('color', tint)
    V, tint = V.reshape(-1, 3), tint.reshape(-1, 4)
    uv = {}
    for name in ('uv', 'light'):
        flat = np.zeros(len(data.loops) * 2)
        data.uv_layers[name].data.foreach_get('uv', flat)
        uv[name] = flat.reshape(-1, 2)
    for index, slot in enumerate(data.materials):
        corners = loops.reshape(-1, 3)[material == index].ravel()
        if len(corners):
            v = vertex[corners]
            yield slot.name.split('.')[0][2:], V[v], uv['uv'][corners], uv['light'][corners], tint[v]


def plain_parts(parts):
    """Joins parts without a light map to one list of corners."""
    corners = [(p.V[i], u, p.tint[i]) for p in parts for f, us in zip(p.F, p.uv0) for i, u in _fan(f, us)]
    return tuple(np.array([c[k] for c in corners]) for k in range(3))


def _fan(face, uv):
    for i in range(1, len(face) - 1):
        for k in (0, i, i + 1):
            yield face[k], uv[k]


def still(glb, parent, name, material, V, uv, light=None, tint=None):
    """Adds a mesh on its own node. Equal corners become one vertex."""
    middle = np.round((V.max(0) + V.min(0)) / 2, 3)
    unit = max(MILLIMETRE, float(np.abs(V - middle).max()) / 32000)
    place = np.round(y_up(V - middle) / unit).astype(int)
    columns = [place, np.round(uv * 4096).astype(int)]
    if light is not None:
        columns.append(np.round(np.stack([light[:, 0], 1 - light[:, 1]], 1) * 65535).clip(0, 65535).astype(int))
    if tint is not None:
        columns.append(np.round(tint * 255).clip(0, 255).astype(int))
    _, first, inverse = np.unique(np.concatenate(columns, 1), axis=0, return_index=True, return_inverse=True)
    order = np.argsort(np.argsort(first))
    inverse, first = order[inverse.reshape(-1)], np.sort(first)

    packed = np.zeros((len(first), 4), '<i2')
    packed[:, :3] = place[first]
    attributes = {'POSITION': glb.accessor(packed, SHORT, 'VEC3', stride=8)}
    glb.accessors[attributes['POSITION']].update(min=packed[:, :3].min(0).tolist(), max=packed[:, :3].max(0).tolist())
    attributes['TEXCOORD_0'] = glb.accessor(np.stack([uv[first, 0], 1 - uv[first, 1]], 1).astype('<f4'), FLOAT, 'VEC2')
    if light is not None:
        attributes['TEXCOORD_1'] = glb.accessor(columns[2][first].astype('<u2'), USHORT, 'VEC2', True)
    if tint is not None:
        colour = np.full((len(first), 4), 255, '<u1')
        colour[:, : tint.shape[1]] = columns[-1][first]
        attributes['COLOR_0'] = glb.accessor(colour, UBYTE, 'VEC4', True)
    small = len(first) < 65536
    index = glb.accessor(inverse.astype('<u2' if small else '<u4'), USHORT if small else UINT, 'SCALAR')
    node = glb.node(name, parent, y_up(middle))
    glb.nodes[node]['scale'] = [unit] * 3
    glb.meshes.append(dict(primitives=[dict(attributes=attributes, indices=index, material=glb.material(material))]))
    glb.nodes[node]['mesh'] = len(glb.meshes) - 1
    return len(inverse) // 3


def hidden(glb, parent, name, V, F):
    """Adds an invisible mesh for colliders. Its points are in the game's axes."""
    V = np.asarray(V, '<f4')
    node = glb.node(name, parent)
    place = glb.accessor(V, FLOAT, 'VEC3', bounds=True)
    index = glb.accessor(np.asarray(F).ravel().astype('<u2' if len(V) < 65536 else '<u4'), USHORT if len(V) < 65536 else UINT, 'SCALAR')
    glb.meshes.append(dict(primitives=[dict(attributes={'POSITION': place}, indices=index, material=glb.material('hidden'))]))
    glb.nodes[node]['mesh'] = len(glb.meshes) - 1
