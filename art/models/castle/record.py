"""Writes the JSON file next to the castle's model: its materials, rooms, flames and colliders, and the light for figures."""
from grail import grail_animator, grail_materials, grail_nodes
from light import SCALE
from places import public
from plan import UPPER
from records import cells, game, probes, save

FOLDER = ('scene', 'Conventional')
FOG = dict(color='#232749', near=5, far=95)
GLOSS = dict(hall=0.85, gallery=0.4, chapel=0.6, novice=0.7)
YIELDING = ('wood', 'plain', 'picture')  # these are hidden when they're between the camera and the figure
MOTES = dict(
    map='t_mote.jpg', additive=True, duration=10, loop=True, max=150, rate=15, life=[7, 12], shape=dict(kind='box', size=[9, 6.5, 18]),
    speed=[0.02, 0.08], size=[0.015, 0.035], color=['#e8f0ff', '#a0b4ff'], alphaOverLife=[0, 1, 0.6, 1, 0], turbulence=0.12, world=True,
)  # fmt: skip
FLAME = dict(map='t_flame.jpg', width=1.05, height=1.05, facing='camera', flicker=0.12)
SHINING = dict(
    castle_light=dict(kind='unlit', map='t_light.jpg'),
    castle_night=dict(kind='unlit', map='t_night.jpg', fog=False),
    castle_air=dict(kind='beam', map='t_air.jpg', doubleSided=True),
    castle_moonbeam=dict(kind='beam', map='t_air.jpg', color=[2.2, 2.8, 3.5], doubleSided=True, clearWithin=7),
)


def baked(room, name, picture):
    """The materials of a room whose light map is `picture`."""
    out = {}
    for slot in room.mesh.data.materials:
        tile = slot.name.split('.')[0][2:]
        entry = out['%s_%s' % (name, tile)] = dict(kind='baked', map='t_%s.jpg' % tile, lightMap=picture, lightMapScale=SCALE)
        if tile in YIELDING:
            entry['yields'] = True
        if tile == 'floor' and name in GLOSS:
            entry['gloss'] = GLOSS[name]
    return out


def materials(rooms):
    out = {}
    for room in rooms:
        out.update(baked(room, room.name, 'castle01_%s.jpg' % room.name))
    return {**out, **SHINING, 'hidden': dict(kind='unlit'), **grail_materials()}


def write(rooms, views):
    flames = [game(p) for room in rooms for p in room.flames]
    lamps = [game(place) for room in rooms for place, _ in room.lights]
    pools = [[x, floor + 0.06, z] for x, y, z in lamps for floor in (0, UPPER) if 0.2 < y - floor < 0.85]
    nodes = [
        dict(path='5_NavMesh', collider=dict(visible=False)),
        dict(path='5_NavMeshwall', collider=dict(visible=False)),
        dict(path='4_CameraWall', collider=dict(visible=False)),
        dict(path='flames', sprite=dict(FLAME, at=flames)),
        dict(path='pools', sprite=dict(map='t_mote.jpg', width=3.4, height=3.4, color=[0.30, 0.125, 0.03], facing='ground', flicker=0.05, at=pools)),
        dict(path='hall/motes', position=[-1, 3.6, 13], particles=MOTES),
        dict(path='hall/moonhalo', position=[0, 11.5, 46.5], sprite=dict(map='t_mote.jpg', width=14, height=14, color=[0.04, 0.07, 0.16], facing='camera')),
        *grail_nodes(),
        dict(path='gate_open', active=False, prefab='gate_open.lh'),
    ]
    document = dict(
        name='castle01',
        glb='castle01.glb',
        fog=FOG,
        probes='castle01_probes.json',
        animator=grail_animator(),
        materials=materials(rooms),
        nodes=nodes,
        rooms=highest_first(list(cells(views))),
    )
    save(public(*FOLDER, 'castle01.json'), document)
    save(public(*FOLDER, 'castle01_probes.json'), probes(rooms, 'castle', public(*FOLDER, 'castle01_probes.json')))


def highest_first(entries):
    """Sorts cells by height. The game takes the first one that contains the camera, so a balcony must come before the floor below it."""
    order = sorted(range(len(entries)), key=lambda i: -entries[i]['boxes'][0][0][1])
    place = {old: new for new, old in enumerate(order)}
    return [dict(entries[i], sees=sorted(place[k] for k in entries[i]['sees'])) for i in order]
