"""Writes the JSON file next to the forest's model: its materials, flames, halos, mist and smoke, and the light for figures."""
from glade import BAKED, FINE, LOOSE
from grail import grail_animator, grail_materials, grail_nodes
from kit import PLAN
from light import SCALE
from places import public
from plan import WAY_OUT
from planting import mist
from records import cells, game, probes, save

FOLDER = ('scene', 'Conventional')
OBSTACLE, ALL_WALL = 1 << 9, 1 << 13  # as in the game's CollisionGroup
FOG = dict(color='#2c5a74', near=6, far=96)
FINE_TILL = 20  # fine things are drawn up to this distance, in metres
FLAME = dict(map='t_flame.jpg', width=0.8, height=0.8, facing='camera', flicker=0.12)
HALO = dict(map='t_mote.jpg', width=1.8, height=1.8, facing='camera', flicker=0.04, color=[0.42, 0.19, 0.05])
MIST = dict(map='t_fogbank.jpg', width=6, height=2.4, facing='upright', color=[0.035, 0.085, 0.11])
SMOKE = dict(
    map='t_fogbank.jpg', additive=True, duration=8, loop=True, prewarm=True, max=40, rate=4, life=[6, 8], shape=dict(kind='disc', size=[0.3, 0, 0.3]),
    direction=[0.12, 1, 0], speed=[0.8, 1.1], size=[2.4, 3.4], sizeOverLife=[0.35, 1], color=['#8a4a2c', '#33566a'], alphaOverLife=[0, 0.30, 0.22, 0], turbulence=0.2,
)  # fmt: skip
DRIFT = dict(
    map='t_mote.jpg', additive=True, duration=10, loop=True, prewarm=True, max=90, rate=8, life=[7, 12], speed=[0.05, 0.2], size=[0.03, 0.06],
    alphaOverLife=[0, 1, 0.3, 1, 0], turbulence=0.3, world=True,
)  # fmt: skip
FALLING = dict(direction=[0.3, -1, 0], speed=[0.25, 0.5], alphaOverLife=[0, 1, 1, 0])
HAZE = dict(
    map='t_fogbank.jpg', additive=True, duration=14, loop=True, prewarm=True, max=16, rate=1.2, life=[10, 13], direction=[1, 0, 0.3], speed=[0.08, 0.25],
    size=[4, 6], alphaOverLife=[0, 0.2, 0.2, 0], world=True,
)  # fmt: skip
# Mist on the ground of a place: its middle, its radius, its colour.
MISTY = dict(
    graves=([-81, 16.2, 84], [20, 0.3, 18], '#6a70c8'),
    pond=([-59, 16.1, 33], [18, 0.3, 16], '#3c9c90'),
    circle=([-15, 19.7, 74], [16, 0.3, 18], '#5c9cc8'),
)
# Particles in the air of a place: their middle, their radius, and how they differ from the usual ones.
AIR = dict(
    green=([-50, 16.5, 61], [34, 3, 24], dict(color=['#ffc070', '#ffd9a0'])),
    pond=([-59, 16.2, 33], [19, 2, 17], dict(color=['#43d8bc', '#b8fff0'], size=[0.05, 0.09])),
    graves=([-81, 16, 84], [20, 1.6, 18], dict(color=['#9a8cff', '#d8d0ff'], size=[0.04, 0.1])),
    hill=([-89, 21.5, 33], [19, 3, 17], dict(FALLING, color=['#d8823c', '#a8542c'], size=[0.06, 0.11])),
    circle=([-15, 21.5, 74], [17, 3, 19], dict(FALLING, color=['#d8f0ff', '#a0d0ff'], size=[0.025, 0.05], rate=14, max=160)),
    camp=([-50.5, 16.4, 90.5], [1.6, 0.6, 1.6], dict(direction=[0.2, 1, 0], speed=[0.5, 1.1], life=[1.5, 4], color=['#ffb050', '#ff4a1c'], rate=7)),
)
LANTERN = 0.8  # lanterns are hidden if the camera comes this close, because they hang where the hunter's camera can be
YIELDING = ('plain', 'bark', 'shingle', 'plank')  # these are hidden when they're between the camera and the figure


def materials(glades):
    out = {}
    for glade in glades:
        for slot in glade.mesh.data.materials:
            tile = slot.name.split('.')[0][2:].removesuffix(FINE)
            if tile == LOOSE:
                out['%s_%s' % (glade.name, tile)] = dict(kind='leaves', map='t_leaves.png', lightMap='forest_%s.jpg' % glade.name, lightMapScale=SCALE, alphaTest=0.4, doubleSided=True)
            elif tile != BAKED:
                entry = out['%s_%s' % (glade.name, tile)] = dict(kind='baked', map='t_%s.jpg' % tile, lightMap='forest_%s.jpg' % glade.name, lightMapScale=SCALE)
                if tile in YIELDING:
                    entry['yields'] = True
                if tile == 'plain':
                    entry['clearWithin'] = LANTERN
                if tile == 'shingle':
                    entry['broad'] = True
    return {
        **out,
        'lights': dict(kind='unlit', map='t_windows.jpg', clearWithin=LANTERN),
        'woods': dict(kind='unlit', map='t_ground.jpg'),
        'firs': dict(kind='unlit', map='t_leaves.png', alphaTest=0.4),
        'sky': dict(kind='unlit', map='t_sky.jpg', fog=False),
        'moon': dict(kind='unlit', map='t_moon.jpg', fog=False, doubleSided=True),
        'moonbeams': dict(kind='beam', map='t_air.jpg', color=[1.2, 1.3, 0.8], doubleSided=True, clearWithin=7),
        'seal': dict(kind='glow', map='t_light.jpg', doubleSided=True, color=[0.62, 0.1, 0.11], clearWithin=2),
        'ring': dict(kind='glow', map='t_ring.jpg', doubleSided=True, color=[0.2, 0.3, 0.28]),
        'pools': dict(kind='pool', map='t_sky.jpg'),
        'hidden': dict(kind='unlit'),
        'gate_freed': dict(kind='unlit', map='t_light.jpg', doubleSided=True),
        **grail_materials(),
    }


def with_fine_things(cells, glades):
    """Adds the nodes that are only drawn from nearby cells."""
    fine = [dict(path=glade.name + FINE, boxes=[], sees=[]) for glade in glades]
    for cell in cells:
        (low, _, near), (high, _, far) = cell['boxes'][0]
        gap = lambda area: max(area.x[0] - high, low - area.x[1], area.z[0] - far, near - area.z[1])
        cell['sees'] += [len(cells) + i for i, glade in enumerate(glades) if min(map(gap, glade.areas)) < FINE_TILL]
    return cells + fine


def write(glades, views):
    together = lambda key: [game(p) for g in glades for p in getattr(g, key)]
    nodes = [
        dict(path='6_Obstacles', collider=dict(group=OBSTACLE, canCollideWith=ALL_WALL, visible=False)),
        dict(path='flames', sprite=dict(FLAME, at=together('flames'))),
        dict(path='halos', sprite=dict(HALO, at=together('halos'))),
        dict(path='mist', sprite=dict(MIST, at=[[round(float(v), 3) for v in (x, y, z)] for x, z, y in mist()])),
        *(dict(path='smoke', position=p, particles=SMOKE) for p in together('smoke')),
        *(dict(path=name + '/air', position=at, particles={**DRIFT, 'shape': dict(kind='box', size=size), **more}) for name, (at, size, more) in AIR.items()),
        *(dict(path=name + '/haze', position=at, particles=dict(HAZE, shape=dict(kind='box', size=size), color=[tint, tint])) for name, (at, size, tint) in MISTY.items()),
        *grail_nodes(),
        dict(path='gate_open', active=False, prefab='gate_open_forest.lh', position=game(PLAN[:3, :3] @ WAY_OUT), rotation=[0, 90, 0]),
    ]
    document = dict(name='forest', glb='forest.glb', fog=FOG, exposure=1.15, vignette=0.8, probes='forest_probes.json', animator=grail_animator(), materials=materials(glades), nodes=nodes, rooms=with_fine_things(list(cells(views)), glades))
    save(public(*FOLDER, 'forest.json'), document)
    for name in ('6_NavMesh', '6_NavMeshWall'):
        floor = dict(name=name, glb=name + '.glb', glbIsRoot=True, materials=dict(hidden=dict(kind='unlit')), nodes=[dict(path='', collider=dict(visible=False))])
        save(public(*FOLDER, name + '.json'), floor)
    finished = public(*FOLDER, 'forest_probes.json')
    save(finished, probes(glades, 'forest', finished))
