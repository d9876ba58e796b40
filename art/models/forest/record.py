"""The records beside the forest's glb: what its materials mean, its flames, halos, mist and smoke, and the light for figures."""
import json
import os

from grail import animator, grail_materials, grail_nodes
from light import SCALE
from places import public, work
from planting import mist
from records import save

FOLDER = ('scene', 'Conventional')
FOG = dict(color='#2c5a74', near=6, far=96)
FLAME = dict(map='t_flame.jpg', width=0.8, height=0.8, facing='camera', flicker=0.12)
HALO = dict(map='t_mote.jpg', width=1.8, height=1.8, facing='camera', flicker=0.04, color=[0.42, 0.19, 0.05])
MIST = dict(map='t_fogbank.jpg', width=6, height=2.4, facing='upright', color=[0.035, 0.085, 0.11])
SMOKE = dict(
    map='t_fogbank.jpg', additive=True, duration=8, loop=True, prewarm=True, max=40, rate=4, life=[6, 8], shape=dict(kind='disc', size=[0.3, 0, 0.3]),
    direction=[0.12, 1, 0], speed=[0.8, 1.1], size=[2.4, 3.4], sizeOverLife=[0.35, 1], color=['#8a4a2c', '#33566a'], alphaOverLife=[0, 0.30, 0.22, 0], turbulence=0.2,
)  # fmt: skip
MOTES = dict(
    map='t_mote.jpg', additive=True, duration=10, loop=True, prewarm=True, max=90, rate=9, life=[7, 12], shape=dict(kind='box', size=[34, 3, 24]),
    speed=[0.05, 0.2], size=[0.03, 0.06], color=['#ffc070', '#ffd9a0'], alphaOverLife=[0, 1, 0.3, 1, 0], turbulence=0.3, world=True,
)  # fmt: skip


def game(p):
    """From Blender's axes."""
    return [round(float(v), 3) + 0 for v in (p[0], p[2], -p[1])]


def materials(glades):
    out = {}
    for glade in glades:
        for slot in glade.mesh.data.materials:
            tile = slot.name.split('.')[0][2:]
            out['%s_%s' % (glade.name, tile)] = dict(kind='baked', map='t_%s.jpg' % tile, lightMap='forest_%s.jpg' % glade.name, lightMapScale=SCALE)
    return {
        **out,
        'lights': dict(kind='unlit', map='t_windows.jpg'),
        'woods': dict(kind='unlit', map='t_hair.jpg'),
        'sky': dict(kind='unlit', map='t_sky.jpg', fog=False),
        'moon': dict(kind='unlit', map='t_moon.jpg', fog=False, doubleSided=True),
        'seal': dict(kind='glow', map='t_light.jpg', doubleSided=True, color=[0.62, 0.40, 0.42]),
        'hidden': dict(kind='unlit'),
        **grail_materials(),
    }


def write(glades):
    together = lambda key: [game(p) for g in glades for p in getattr(g, key)]
    nodes = [
        dict(path='6_Obstacles', collider=dict(group=1 << 4, canCollideWith=1 << 8, visible=False)),
        dict(path='flames', sprite=dict(FLAME, at=together('flames'))),
        dict(path='halos', sprite=dict(HALO, at=together('halos'))),
        dict(path='mist', sprite=dict(MIST, at=[[round(float(v), 3) for v in (x, y, z)] for x, z, y in mist()])),
        *(dict(path='smoke', position=p, particles=SMOKE) for p in together('smoke')),
        dict(path='motes', position=[-50, 16.5, 61], particles=MOTES),
        *grail_nodes(),
    ]
    document = dict(name='forest', glb='forest.glb', fog=FOG, exposure=1.15, vignette=0.8, probes='forest_probes.json', animator=animator(), materials=materials(glades), nodes=nodes)
    save(public(*FOLDER, 'forest.json'), document)
    for name in ('6_NavMesh', '6_NavMeshWall'):
        floor = dict(name=name, glb=name + '.glb', glbIsRoot=True, materials=dict(hidden=dict(kind='unlit')), nodes=[dict(path='', collider=dict(visible=False))])
        save(public(*FOLDER, name + '.json'), floor)
    cubes = []
    for glade in glades:
        if os.path.exists(work('forest', glade.name + '.json')):
            with open(work('forest', glade.name + '.json')) as file:
                cubes += json.load(file)
    save(public(*FOLDER, 'forest_probes.json'), cubes)
