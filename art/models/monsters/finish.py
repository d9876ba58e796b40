"""Turns parts into finished files: the mesh, its textures, the skeleton, the monster's own clips and the JSON file."""
import json
import os

from afar import add_far_mesh
from bones import FLAMES, FOLLOW
from clipfile import KeyStore, bone_nodes, thin
from glb import Glb, y_up
from places import public
from qm import *
from rig import skin

FOLDER = ('scene', 'Conventional')


def scene_file(name):
    return public(*FOLDER, name)


def shrink(path, size):
    image = bpy.data.images.load(path)
    image.scale(size, size)
    image.filepath_raw = path
    image.file_format = 'PNG'
    image.save()
    bpy.data.images.remove(image)


def paint_monster(name, parts, brushes, glow, size, glow_size, picture=None):
    """Paints one atlas for all parts, and a small second texture of everything that glows in the dark."""
    figure = Figure(name, parts, size, 2).build().ao(64, 0.35, 512)
    figure.paint(brushes, scene_file(picture or name + '.jpg'))
    figure.paint(glow, scene_file(name + '_glow.png'), default=lambda c: np.zeros((c.n, 3)))
    shrink(scene_file(name + '_glow.png'), glow_size)
    return figure


def write_model(figure, bones, clips=None):
    """Writes the glb. Below the root are the skeleton, an empty node for lights on the floor, and last the mesh."""
    name = figure.name
    skin(figure, bones)
    glb = Glb()
    root = glb.node(name)
    node = bone_nodes(glb, bones, root)
    glb.node('light', root)
    body = glb.node(name, root)
    vertices, triangles = glb.mesh(
        body, name, figure.V, figure.F, figure.LN, [np.asarray(u) for u in figure.U], joints=figure.joints, weights=figure.weights
    )
    add_far_mesh(glb, body, figure, triangles // 4)
    binds = np.tile(np.eye(4), (len(bones), 1, 1))
    binds[:, :3, 3] = -y_up(np.array([bones[b][0] for b in bones]))
    glb.skin(body, [node[b] for b in bones], binds)
    if clips:
        write_clips(glb, node, clips)
    path = scene_file(name + '.glb')
    glb.write(path)
    print('%s: %d triangles, %d vertices, %d KB' % (name, triangles, vertices, os.path.getsize(path) // 1024))


def write_shared_clips(name, clips):
    """Writes the clips to a glb of their own, which has bones but no mesh."""
    glb = Glb()
    write_clips(glb, bone_nodes(glb, clips.B), clips)
    glb.write(scene_file(name))
    print('%s: %d clips, %d KB' % (name, len(clips.info), os.path.getsize(scene_file(name)) // 1024))


def tolerance(bone):
    """The error that simplified keys may have, in degrees. Legs must be exact, because otherwise feet would slide; flames needn't be."""
    if bone.endswith(('Bip001', 'Thigh', 'Calf', 'Foot')):
        return 0.15
    return 2.5 if bone in FLAMES else 1.2 if bone in FOLLOW or 'Finger' in bone else 0.5


def write_clips(glb, node, clips):
    keys = KeyStore(glb)
    for name, *tracks in clips.info:
        clip = dict(name=name, samplers=[], channels=[])
        lay_tracks(keys, clip, node, *tracks)
        glb.animations.append(clip)


def lay_tracks(keys, clip, node, times, turns, root):
    for bone, q in turns.items():
        if np.abs(q[:, :3]).max() < 1e-3:
            continue  # the bone doesn't move
        keep = thin(q, tolerance(bone))
        keys.track(clip, node[bone], 'rotation', times[keep], np.round(q[keep] * 32767).astype('<i2'))
    keep = thin(root, 0.0006)
    keys.track(clip, node['Bip001'], 'translation', times[keep], root[keep].astype('<f4'))


def bone_path(name, bones, bone):
    """The path of a bone in the finished model, as the JSON file needs it."""
    way = []
    while bone:
        way.insert(0, bone)
        bone = bones[bone][2]
    return '/'.join([name] + way)


def write_record(name, clips, nodes, loops, events, picture=None):
    """Writes the JSON file. `clips` is the file of shared clips, if the monster uses one."""
    record = dict(
        name=name,
        glb=name + '.glb',
        materials={name: dict(kind='figure', map=picture or name + '.jpg', glowMap=name + '_glow.png')},
        nodes=nodes,
        animator=dict(path=name, **(dict(clips=clips) if clips else {}), start='stand', loops=loops, events=events),
    )
    with open(scene_file(name + '.json'), 'w') as out:
        out.write('{\n%s\n}\n' % ',\n'.join('  %s: %s' % (json.dumps(k), json.dumps(v)) for k, v in record.items()))
