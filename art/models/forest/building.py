"""Builds the visible forest: draws all glades, bakes their light and writes the scene."""
import json
import os
import shutil

import bpy

import export
import hiding
import kit
import landmarks
import light
import lighting
import litter
import night
import planting
import record
import sight
import undergrowth
import villagers
import woods
from bowl import add_grail
from colliders import walls
from glade import BAKED, FINE, GLADES, LOOSE, Glade, grows_on_ground, takes_light_of_part
from glb import Glb
from houses import houses
from kit import *
from land import lay_ground, lay_paths, owner
from places import public, work
from plan import AREAS, BLOCKS
from qm import reset
from signs import discs, plates, rings
from slabs import floors
from unseen import seen

FOLDER = ('scene', 'Conventional')
QUALITY = {1: (0.5, 8), 2: (1, 16), 3: (1, 64)}  # share of the full width, and samples


def make(chosen, quality, baking):
    reset()
    lighting.night(bounces=3, diffuse=2)
    glades = draw()
    trees = populate(glades)
    share, samples = QUALITY[quality]
    for glade in glades.values():
        turn(glade)
        glade.set_apart()
    if baking:
        build(glades, lambda part: not takes_light_of_part(part))  # these would be baked onto the same spot as the part whose light they take
        shade(trees)
        bake(glades, chosen, share, samples)
        for glade in glades.values():
            bpy.data.objects.remove(glade.mesh)
    build(glades)
    write_scene(glades, trees)


def build(glades, wanted=lambda part: True):
    """Makes one mesh of each glade. The light map is always packed for the full width, so that light of any quality fits."""
    for glade in glades.values():
        everything = glade.P
        glade.P = [p for p in everything if wanted(p)]
        glade.mesh = kit.build(glade, glade.name, glade.size, least=3)
        glade.P = everything


def draw():
    glades = {name: Glade(name) for name in GLADES}
    lay_ground(glades)
    lay_paths(glades)
    for block in BLOCKS:
        drawer = next(m for m in (landmarks, hiding, villagers, undergrowth) if hasattr(m, block.what))
        getattr(drawer, block.what)(glades[owner(*block.middle)], block)
    landmarks.way_out(glades['gate'])
    houses(glades, owner)
    planting.puddles(glades)
    return glades


def populate(glades):
    people = planting.bearers(glades)
    people += planting.first_row(glades, people)
    planting.leftovers(glades, people)
    planting.plants(glades)
    litter.scatter(glades, people)
    return woods.plant(lambda x, z: planting.clear(x, z, 4.6) and all(math.hypot(x - a, z - b) > 2 for a, b in people) and not (x < -107 and 46 < z < 68))


def turn(glade):
    """Converts a glade to Blender's axes. Small things that borrow the ground's light are removed where the ground belongs to another glade."""
    ground, xs, zs = glade.ground
    own = lambda p: (int((p[1] - zs[0]) / (zs[1] - zs[0])), int((p[0] - xs[0]) / (xs[1] - xs[0]))) in glade.cells
    glade.P = [p for p in glade.P if not grows_on_ground(p) or own(p.V.mean(0))]
    moved(glade.P + glade.shining + glade.pools, PLAN)
    glade.ground = (ground, xs, -zs)
    move = lambda p: (float(p[0]), -float(p[1]), float(p[2]))
    glade.lights = [(move(p), *rest) for p, *rest in glade.lights]
    glade.flames, glade.halos, glade.smoke, glade.rings = ([move(p) for p in places] for places in (glade.flames, glade.halos, glade.smoke, glade.rings))
    glade.seals, glade.signs = ([tuple(a3(*move(v)) for v in sign) for sign in signs] for signs in (glade.seals, glade.signs))


def shade(trees):
    """Adds the firs in the background while light is baked, because they throw shadows too."""
    mesh = bpy.data.meshes.new('woods')
    mesh.from_pydata([(v[0], -v[1], v[2]) for v in trees.V], [], trees.F)
    bpy.context.scene.collection.objects.link(bpy.data.objects.new('woods', mesh))


def bake(glades, chosen, share, samples):
    """Bakes the light of the chosen glades. Each glade's light has its own file, so that it can be baked alone."""
    for glade in glades.values():
        if chosen is None or glade.name in chosen or not os.path.exists(light_map(glade.name)):
            cubes = light.light_glade(glade, glades.values(), 2 * round(glade.size * share / 2), samples, work('forest', glade.name + '.jpg'))
            with open(work('forest', glade.name + '.json'), 'w') as file:
                json.dump(cubes, file)


def light_map(name):
    return public(*FOLDER, 'forest_%s.jpg' % name)


def write_scene(glades, trees):
    for name in glades:
        if os.path.exists(work('forest', name + '.jpg')):
            shutil.copyfile(work('forest', name + '.jpg'), light_map(name))
    glb = Glb()
    total = write_shapes(glb, glades, trees)
    V, uv, tint = export.plain_parts([p for g in glades.values() for p in g.shining])
    total += export.still(glb, None, 'lights', 'lights', V, uv, None, np.clip(tint, 0, 1) ** 2.2)
    total += export.still(glb, None, 'seals', 'seal', *discs([s for g in glades.values() for s in g.seals]))
    signs = rings([r for g in glades.values() for r in g.rings]), plates([s for g in glades.values() for s in g.signs])
    total += export.still(glb, None, 'ring', 'ring', *map(np.concatenate, zip(*signs)))
    V, uv, tint = export.plain_parts([p for g in glades.values() for p in g.pools])
    total += export.still(glb, None, 'pools', 'pools', V, uv, None, tint)
    total += export.still(glb, None, 'sky', 'sky', *night.sky())
    total += export.still(glb, None, 'moon', 'moon', *night.moon())
    total += export.still(glb, None, 'moonbeams', 'moonbeams', *night.moonbeams([a3(x, -z, y) for x, z, y in planting.moonlit()]))
    add_grail(glb)
    export.hidden(glb, None, '6_Obstacles', *walls())
    glb.write(public(*FOLDER, 'forest.glb'))
    print('forest.glb: %d triangles, %d KB' % (total, os.path.getsize(public(*FOLDER, 'forest.glb')) // 1024))
    for name, mesh in (('6_NavMesh', floors(AREAS.values())), ('6_NavMeshWall', walls())):
        glb = Glb()
        export.hidden(glb, None, name, *mesh)
        glb.write(public(*FOLDER, name + '.glb'))
    record.write(glades.values(), sight.views(list(glades.values()), trees))


def write_shapes(glb, glades, trees):
    """Writes all meshes, without the triangles that no camera can see."""
    land, firs = trees.corners(lambda v: (v[0], -v[1], v[2]))
    pieces = [(None, name, name, V, uv, None, tint) for name, (V, uv, tint) in (('woods', land), ('firs', firs))]
    for glade in glades.values():
        node, fine = glb.node(glade.name), glb.node(glade.name + FINE)
        for name, *corners in export.lit_parts(glade.mesh):
            if name == BAKED:
                continue
            name = '%s_%s' % (glade.name, name)
            pieces.append((fine if name.endswith(FINE) else node, name, name.removesuffix(FINE), *corners))
    is_loose = lambda name: name == 'firs' or name.removesuffix(FINE).endswith(LOOSE) or name.endswith(('bark' + FINE, 'cobble' + FINE, 'ground' + FINE))  # large faces are visible between small things on them
    loose = np.concatenate([np.full(len(V) // 3, is_loose(name)) for _, name, _, V, *_ in pieces])
    visible = seen(np.concatenate([piece[3] for piece in pieces]).reshape(-1, 3, 3), sight.everywhere(), loose)
    total = start = 0
    for node, name, material, V, *rest in pieces:
        kept = np.repeat(visible[start : start + len(V) // 3], 3)
        start += len(V) // 3
        total += export.still(glb, node, name, material, *(None if corners is None else corners[kept] for corners in (V, *rest)))
    return total
