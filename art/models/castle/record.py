"""The records beside the castle's glb: what its materials mean, its rooms, flames and colliders, and the light for figures."""
import json
import os

from grail import animator, grail_materials, grail_nodes
from light import SCALE
from places import public, work
from plan import AREAS

FOLDER = ('scene', 'Conventional')
FOG = dict(color='#232749', near=5, far=60)
GLOSS = dict(hall=0.85, gallery=0.4, chapel=0.6)
FLAME = dict(map='t_flame.jpg', width=1.05, height=1.05, facing='camera', flicker=0.12)


def game(p):
    """From Blender's axes."""
    return [round(v, 3) + 0 for v in (p[0], p[2], -p[1])]


def materials(rooms):
    out = {}
    for room in rooms:
        for slot in room.mesh.data.materials:
            tile = slot.name.split('.')[0][2:]
            entry = dict(kind='baked', map='t_%s.jpg' % tile, lightMap='castle01_%s.jpg' % room.name, lightMapScale=SCALE)
            if tile == 'floor' and room.name in GLOSS:
                entry['gloss'] = GLOSS[room.name]
            out['%s_%s' % (room.name, tile)] = entry
    out['castle_light'] = dict(kind='unlit', map='t_light.jpg')
    out['castle_air'] = dict(kind='glow', map='t_air.jpg', doubleSided=True)
    out['hidden'] = dict(kind='unlit')
    return {**out, **grail_materials()}


def boxes(room):
    out = []
    for name in room.areas:
        a = AREAS[name]
        out.append([[a.x[0], a.floor - 0.4, a.z[0]], [a.x[1], a.top, a.z[1]]])
    return out


def write(rooms, sees):
    flames = [game(p) for room in rooms for p in room.flames]
    nodes = [
        dict(path='5_NavMesh', collider=dict(visible=False)),
        dict(path='5_NavMeshwall', collider=dict(visible=False)),
        dict(path='4_CameraWall', collider=dict(visible=False)),
        dict(path='flames', sprite=dict(FLAME, at=flames)),
        *grail_nodes(),
    ]
    document = dict(
        name='castle01',
        glb='castle01.glb',
        fog=FOG,
        probes='castle01_probes.json',
        animator=animator(),
        materials=materials(rooms),
        nodes=nodes,
        rooms=[dict(path=r.name, boxes=boxes(r), sees=s) for r, s in zip(rooms, sees)],
    )
    save('castle01.json', document)
    grids = []
    for room in rooms:
        if os.path.exists(work('castle', room.name + '.json')):
            with open(work('castle', room.name + '.json')) as file:
                grids += json.load(file)
    save('castle01_probes.json', grids)


def save(name, document):
    """One entry a line."""
    with open(public(*FOLDER, name), 'w') as file:
        if isinstance(document, list):
            file.write('[\n%s\n]\n' % ',\n'.join(compact(v) for v in document))
            return
        parts = []
        for key, value in document.items():
            if isinstance(value, list) and value and isinstance(value[0], dict):
                value = '[\n%s\n  ]' % ',\n'.join('    ' + compact(v) for v in value)
            elif key == 'materials':
                value = '{\n%s\n  }' % ',\n'.join('    %s: %s' % (json.dumps(k), compact(v)) for k, v in value.items())
            else:
                value = compact(value)
            parts.append('  %s: %s' % (json.dumps(key), value))
        file.write('{\n%s\n}\n' % ',\n'.join(parts))


def compact(value):
    return json.dumps(value, separators=(',', ':'))
