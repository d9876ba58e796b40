"""Adds a clip to a finished model. In the game it replaces a shared clip of the same name."""
import json
import struct

import numpy as np

from clipfile import KeyStore
from glb import Glb

ARRAYS = {5120: '<i1', 5121: '<u1', 5122: '<i2', 5123: '<u2', 5125: '<u4', 5126: '<f4'}
SIZES = dict(SCALAR=1, VEC2=2, VEC3=3, VEC4=4, MAT4=16)


def reopen(path):
    """Opens a finished glb so that more can be added, without its clips. Returns it and the clips: {name: [(node, path, times, values)]}.
    Clips are always the last thing in a file, so they can be cut off.
    """
    with open(path, 'rb') as file:
        content = file.read()
    size = struct.unpack('<I', content[12:16])[0]
    document, data = json.loads(content[20 : 20 + size]), content[28 + size :]
    glb = Glb()
    for key in ('nodes', 'meshes', 'skins', 'accessors'):
        setattr(glb, key, document.get(key, []))
    glb.views = document['bufferViews']
    glb.materials = [material['name'] for material in document.get('materials', [])]

    def read(index):
        entry = glb.accessors[index]
        at = glb.views[entry['bufferView']].get('byteOffset', 0) + entry.get('byteOffset', 0)
        width = SIZES[entry['type']]
        values = np.frombuffer(data, ARRAYS[entry['componentType']], entry['count'] * width, at)
        return values if width == 1 else values.reshape(-1, width)

    clips, used = {}, [len(glb.accessors)]
    for clip in document.get('animations', []):
        tracks = clips[clip['name']] = []
        for channel in clip['channels']:
            sampler, target = clip['samplers'][channel['sampler']], channel['target']
            tracks.append((target['node'], target['path'], read(sampler['input']), read(sampler['output'])))
            used += [sampler['input'], sampler['output']]
    first = min(used)
    if first < len(glb.accessors):
        view = glb.accessors[first]['bufferView']
        data = data[: glb.views[view]['byteOffset']]
        del glb.views[view:], glb.accessors[first:]
    glb.data = data
    return glb, clips


def give_clip(path, name, write):
    """Adds a clip to a file. `write(keys, clip, node)` adds its tracks; `node` is {bone: index}."""
    glb, clips = reopen(path)
    keys = KeyStore(glb)
    clips.pop(name, None)
    for old, tracks in clips.items():
        clip = dict(name=old, samplers=[], channels=[])
        for track in tracks:
            keys.track(clip, *track)
        glb.animations.append(clip)
    clip = dict(name=name, samplers=[], channels=[])
    write(keys, clip, {node['name']: index for index, node in enumerate(glb.nodes)})
    glb.animations.append(clip)
    glb.write(path)
