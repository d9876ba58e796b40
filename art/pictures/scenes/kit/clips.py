"""Poses a figure with one of the game's clips, so that body, hair and cloth look as in motion."""
import json
import os
import struct

import bpy
import numpy as np
from mathutils import Matrix, Quaternion, Vector

from .cast import MODELS, Figure

TO_SCENE = Matrix(((1, 0, 0, 0), (0, 0, -1, 0), (0, 1, 0, 0), (0, 0, 0, 1)))  # in models y is up, in the scene z
NUMBERS = {5120: np.int8, 5121: np.uint8, 5122: np.int16, 5123: np.uint16, 5125: np.uint32, 5126: np.float32}
WIDTHS = {'SCALAR': 1, 'VEC3': 3, 'VEC4': 4, 'MAT4': 16}
_files = {}


def acting(model, clip, share):
    """Returns the figure at the share `share` of a clip. Its feet are at the origin, and it looks at the viewer."""
    figure = Figure(model)
    file = json.load(open(os.path.join(MODELS, model + '.json')))['glb']
    record, data = _open(file)
    nodes, skin = record['nodes'], record['skins'][0]
    shared = 'hider_clips.glb' if model.startswith('r_1') else 'monster_clips.glb'
    now = _moment(shared, clip, share)
    places = {}

    def walk(index, parent):
        node = nodes[index]
        moved = now.get(node.get('name'), {})
        values = [moved.get(key, node.get(key, rest)) for key, rest in (('translation', (0, 0, 0)), ('rotation', (0, 0, 0, 1)), ('scale', (1, 1, 1)))]
        places[index] = parent @ Matrix.LocRotScale(Vector(values[0]), _quaternion(values[1]), Vector(values[2]))
        for child in node.get('children', []):
            walk(child, places[index])
    for root in record['scenes'][0]['nodes']:
        walk(root, Matrix())

    bones, targets = figure.rig.data.bones, {}
    for joint, inverse in zip(skin['joints'], _numbers(record, data, skin['inverseBindMatrices'])):
        bone = bones.get(nodes[joint]['name'])
        if bone:
            targets[bone.name] = TO_SCENE @ places[joint] @ Matrix(inverse.reshape(4, 4).T.tolist()) @ TO_SCENE.inverted() @ bone.matrix_local
    for bone in bones:
        if bone.name in targets:
            rest = bone.parent.matrix_local.inverted() @ bone.matrix_local if bone.parent else bone.matrix_local
            parent = targets.get(bone.parent.name, bone.parent.matrix_local) if bone.parent else Matrix()
            figure.rig.pose.bones[bone.name].matrix_basis = rest.inverted() @ parent.inverted() @ targets[bone.name]
    bpy.context.view_layer.update()
    return figure


def _quaternion(xyzw):
    return Quaternion((xyzw[3], *xyzw[:3]))


def _open(name):
    """The JSON part of a .glb, and its binary data."""
    if name not in _files:
        content = open(os.path.join(MODELS, name), 'rb').read()
        length = struct.unpack('<I', content[12:16])[0]
        _files[name] = json.loads(content[20:20 + length]), content[28 + length:]
    return _files[name]


def _numbers(record, data, index):
    accessor = record['accessors'][index]
    view = record['bufferViews'][accessor['bufferView']]
    kind, width = NUMBERS[accessor['componentType']], WIDTHS[accessor['type']]
    start = view.get('byteOffset', 0) + accessor.get('byteOffset', 0)
    numbers = np.frombuffer(data, kind, accessor['count'] * width, start).reshape(-1, width).astype(float)
    return np.maximum(numbers / np.iinfo(kind).max, -1) if accessor.get('normalized') else numbers


def _moment(file, clip, share):
    """{bone: {translation, rotation, scale}} at that share of a clip."""
    record, data = _open(file)
    animation = next(animation for animation in record['animations'] if animation['name'] == clip)
    tracks = [(channel['target'], *(_numbers(record, data, sampler[key]) for key in ('input', 'output')))
              for channel in animation['channels'] for sampler in [animation['samplers'][channel['sampler']]]]
    at = max(times[-1, 0] for _, times, _ in tracks) * share
    moment = {}
    for target, times, values in tracks:
        after = int(np.clip(np.searchsorted(times[:, 0], at), 1, len(times) - 1)) if len(times) > 1 else 0
        before = max(0, after - 1)
        span = times[after, 0] - times[before, 0]
        part = float(np.clip((at - times[before, 0]) / span, 0, 1)) if span else 0
        a, b = values[before], values[after]
        if target['path'] == 'rotation' and a @ b < 0:
            b = -b
        value = a * (1 - part) + b * part
        if target['path'] == 'rotation':
            value = value / np.linalg.norm(value)
        moment.setdefault(record['nodes'][target['node']]['name'], {})[target['path']] = value
    return moment
