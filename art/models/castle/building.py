"""Builds the visible castle: draws all rooms, bakes their light and writes the scene."""
import os
import time

import assemble
import export
import light
import record
import sight
from bowl import add_grail
from colliders import camera_walls, walls
from glb import Glb
from lighting import night
from places import public
from plan import AREAS
from qm import reset
from room import LIGHTS
from rooms.below import cellar, corridor, crypt, kitchen, passage
from rooms.chambers import bedchamber, study
from rooms.hall import hall
from rooms.upper import arcade, gallery, south_walk
from rooms.wings import chapel, library
from slabs import floors

FOLDER = ('scene', 'Conventional')
WINGS = (False, True)

# For each room: the function that draws it, its areas of the plan, and the width of its light map.
ROOMS = [
    (hall, 'g_hall g_hall_w g_hall_e s_main l_mid s_up', 2048),
    (gallery, 'u_north u_head_w u_head_e', 1024),
    (library, 'g_lib_w g_foot_w s_lib_w u_bal_w', 1024),
    (chapel, 'g_lib_e g_foot_e s_lib_e u_bal_e', 1024),
    (crypt, 'g_crypt g_pas_w g_pas_e', 768),
    (cellar, 'g_cel_w', 768),
    (kitchen, 'g_cel_e', 768),
    (study, 'u_room_w', 768),
    (bedchamber, 'u_room_e', 768),
    *((lambda east=east: arcade(east), 'u_walk_e' if east else 'u_walk_w', 960) for east in WINGS),
    *((lambda east=east: south_walk(east), 'u_south_e' if east else 'u_south_w', 640) for east in WINGS),
    *((lambda east=east: corridor(east), 'g_cor_e' if east else 'g_cor_w', 512) for east in WINGS),
    *((lambda east=east: passage(east), 'g_tun_e g_tun2_e' if east else 'g_tun_w g_tun2_w', 640) for east in WINGS),
]
QUALITY = {1: (0.5, 6), 2: (1, 16), 3: (1, 48)}  # share of the full width, and samples


def make(chosen, quality, kinds):
    reset()
    night(bounces=4, diffuse=3)
    share, samples = QUALITY[quality]
    rooms = []
    for draw, areas, size in ROOMS:
        room = assemble.turn(draw())
        room.areas, room.size = areas.split(), 2 * round(size * share / 2)
        room.shining = assemble.split(room)
        room.stamp = light.stamp(room)
        room.mesh = assemble.lit_mesh(room, size)  # always packed for the full width, so that light of any quality fits
        rooms.append(room)
    bake(rooms, chosen, samples, kinds)
    write_scene(rooms)


def bake(rooms, chosen, samples, kinds):
    """Bakes the light of the chosen rooms. Each room's light has its own files, so that it can be baked alone. The game gets all of
    them together with the shapes that they fit.
    """
    waiting = [room for room in rooms if room.name in chosen or not light.fits(room)]
    shutters = assemble.shade(rooms) if waiting else None
    for room in waiting:
        start = time.time()
        light.light_room(room, rooms, shutters, samples, kinds)
        print('%s: light baked in %.0f s' % (room.name, time.time() - start), flush=True)


def light_map(room):
    return public(*FOLDER, 'castle01_%s.jpg' % room.name)


def write_scene(rooms):
    for room in rooms:
        if light.is_baked(room):
            light.mix(room, light_map(room))
    light.remember(rooms)
    glb = Glb()
    total = 0
    for room in rooms:
        assemble.tuck(room)
        node = glb.node(room.name)
        for name, V, uv, lm, tint in export.lit_parts(room.mesh):
            total += export.still(glb, node, '%s_%s' % (room.name, name), '%s_%s' % (room.name, name), V, uv, lm, tint)
    # They have few triangles, so one mesh for the whole castle is cheaper than one for each room.
    everywhere = dict(light=[], night=[], air=[], moonbeam=[])
    for room in rooms:
        for part in room.shining:
            sky = getattr(part, 'sky', None)
            everywhere['night' if sky else 'light'].append(part)
            if sky:
                left, low, w, h = LIGHTS['moon']
                part.uv0 = [[(sky[0] + sky[2] * (u - left) / w, sky[1] + sky[3] * (v - low) / h) for u, v in corners] for corners in part.uv0]
        everywhere['air'] += assemble.air_parts(room.air)
        everywhere['moonbeam'] += assemble.air_parts(room.beams)
    for name, parts in everywhere.items():
        V, uv, tint = export.plain_parts(parts)
        total += export.still(glb, None, name, 'castle_' + name, V, uv, tint=tint if name == 'moonbeam' else None)
    add_grail(glb)
    for name, (V, F) in (('5_NavMesh', floors(AREAS.values())), ('5_NavMeshwall', walls()), ('4_CameraWall', camera_walls())):
        export.hidden(glb, None, name, V, F)
    target = public(*FOLDER, 'castle01.glb')
    glb.write(target)
    print('castle01.glb: %d triangles, %d KB' % (total, os.path.getsize(target) // 1024))
    record.write(rooms, sight.views(rooms))
