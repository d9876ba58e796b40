"""The stage on which new players choose their first character: npm run art -- models castle/novice [--quality=1|2|3]

Four hiders stand in front of a window of the castle. The game plays their poses and the camera's clips by name.
"""
from floorplan import Area

import assemble
import export
import light
import record
from details import *
from furniture.simple import chest, pile
from glb import Glb
from lighting import night
from places import options, public
from plan import AREAS
from qm import reset
from records import game, probes, save
from room import CastleRoom, Hole

FOLDER = ('scene', 'Conventional')
AREAS['stage'] = Area('stage', (-5.4, 5.4), (-3.4, 3.6), 0, 7)
WINDOW = Hole(0, 1.7, 1.5, 3.7, 6.0, moonlit=True)
# In the scene's order of children. The camera looks north, so the first in the row stands in the east.
HEROES = [('r_1001_1', -0.52, 0.0), ('r_1002_1', 1.6, 0.22), ('r_1004_1', 0.52, 0.0), ('r_1005_1', -1.6, 0.22)]
CLIPS = dict(texie1=0, texie2=1, texie4=2, texie7=3)  # the clip that shows each character
SLOT = [0, 0, -4.9]
OVERVIEW = ([0, 1.0, 0], [-0.5, 180, 0])
FLIGHT = 0.7  # duration of the camera's movement, in seconds
FOV = 34
BLUE = '#a8b0dc'


def stage():
    room = CastleRoom('novice')
    room.moon, room.warm, room.fill = 0.5, 1.2, 1.1
    room.level((-5.4, 5.4), (-3.4, 3.6), 0, 'floor', ld=1.2)
    for s in (-1, 1):
        room.wall('x', 5.4 * s, (-3.4, 3.4), (0, 7), 'wall', -s, grad=shaded(0, 1.6, 0.7), ld=0.5, tint=BLUE)
        pillar(room, 2.75 * s, 2.75, 3.1, 0.24)
        pillar(room, 4.6 * s, 0.4, 3.1, 0.24)
        banner(room, 3.9 * s, 3.36, 4.4, 0, 0.9, 2.3)
        candelabrum(room, 2.5 * s, 0.9, 0, 1.3, 14)
        candles(room, 2.3 * s, -0.55, 0, 5, 0.17, 12)
    rib(room, (-2.75, 2.75, 3.3), (2.75, 2.75, 3.3), 2.9, (0.16, 0.2), steps=8)
    room.wall('z', 3.6, (-5.4, 5.4), (0, 7), 'wall', -1, [WINDOW], grad=shaded(0, 1.6, 0.7), tint=BLUE)
    window(room, 'z', 3.6, -1, WINDOW, 'moon', deep=0.4)
    tracery(room, 'z', 3.65, WINDOW, 0.06)
    runner(room, [(0, -3.3, 0), (0, 3.3, 0)], 2.5)
    with room.at(-3.2, 1.6, 0, 24):
        chest(room, 0, 0)
        pile(room, 0.75, -0.1, 0, 5, 0.34)
    with room.at(3.3, 1.7, 0, -30):
        pile(room, 0, 0, 0, 8, 0.4)
        pile(room, 0.42, -0.1, 0, 4, 0.36)
    room.sun = (-0.05, -1, -0.7)
    moonbeam(room, 'z', 3.6, -1, WINDOW)
    room.glows.append(((1.6, -3.2, 2.5), 45, (1, 0.72, 0.46)))  # light for their faces
    room.fills.append((0, -1, 6, 4, 60, (0.26, 0.37, 0.95)))
    return room


def make(quality, anew):
    reset()
    night(bounces=4, diffuse=3)
    room = assemble.turn(stage())
    room.areas, room.size = ['stage'], 1024
    room.shining = assemble.split(room)
    room.stamp = light.stamp(room)
    room.mesh = assemble.lit_mesh(room, room.size)
    if anew or not light.is_baked(room):
        light.light_room(room, [room], assemble.shade([room]), {1: 6, 2: 24, 3: 96}[quality])
    light.mix(room, public(*FOLDER, 'xinshou.jpg'))
    assemble.tuck(room)
    glb = Glb()
    for name, V, uv, lm, tint in export.lit_parts(room.mesh):
        export.still(glb, None, name, 'novice_' + name, V, uv, lm, tint)
    for name, parts in (('light', room.shining), ('moonbeam', assemble.air_parts(room.beams))):
        V, uv, tint = export.plain_parts(parts)
        export.still(glb, None, name, 'castle_' + name, V, uv, tint=tint if name == 'moonbeam' else None)
    glb.write(public(*FOLDER, 'xinshou.glb'))
    save(public(*FOLDER, 'xinshou_probes.json'), probes([room], 'castle', public(*FOLDER, 'xinshou_probes.json')))
    save(public(*FOLDER, 'xinshou.json'), document(room))


def document(room):
    heroes = []
    for k, (model, x, z) in enumerate(HEROES):
        heroes.append(dict(path='xinshou/person%d' % (k + 1), position=[x, 0, z], rotation=[0, 180 + 7 * x, 0], prefab=model + '.lh'))
    lens = dict(path='xinshou/camera_slot/camera', position=OVERVIEW[0], rotation=OVERVIEW[1], camera=dict(fov=FOV, near=0.1, far=40))
    return dict(
        name='novice',
        glb='xinshou.glb',
        fog=dict(color='#0c1026', near=6, far=30),
        exposure=1.1,
        probes='xinshou_probes.json',
        animator=dict(path='xinshou/camera_slot', start='texie0', tracks=dict(texie0=shot(*OVERVIEW), **{clip: close(k) for clip, k in CLIPS.items()})),
        materials={**record.baked(room, 'novice', 'xinshou.jpg'), **record.SHINING},
        nodes=[*heroes, dict(path='xinshou/camera_slot', position=SLOT), lens, dict(path='flames', sprite=dict(record.FLAME, at=[game(p) for p in room.flames]))],
    )


def close(which):
    """The camera's movement to a close view. The character is in the left third, and the text about it in the rest."""
    _, x, z = HEROES[which]
    return shot([x - 0.56, 0.86, 2 + z], [-1.5, 180, 0])


def shot(place, angles):
    """A movement of the camera from the overview to a position."""
    track = lambda kind, start, end: dict(path='xinshou/camera_slot/camera', property=kind, times=[0, FLIGHT], values=[start, end], smooth=True)
    return dict(duration=FLIGHT, tracks=[track('position', OVERVIEW[0], place), track('rotation', OVERVIEW[1], angles)])


if __name__ == '__main__':
    told = options()
    make(int(told.get('quality') or 2), 'quality' in told)
