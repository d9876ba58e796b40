"""Shapes from which every scene is built. Angles are in degrees, lengths in metres, z is up, and the viewer looks along +y."""
import math
import random

import bpy
from mathutils import Vector

from .stage import colour, turned

chance = random.Random(7)
_materials = {}


def paint(hex_code, rough=.8, glow=0.0, metal=0.0, shine=.2, stains=.25, stain_size=3):
    """A material. `stains` is how much its colour varies."""
    key = (hex_code, rough, glow, metal, shine, stains, stain_size)
    if key in _materials:
        return _materials[key]
    material = bpy.data.materials.new('paint')
    material.use_nodes = True
    nodes, links = material.node_tree.nodes, material.node_tree.links
    surface, base = nodes['Principled BSDF'], colour(hex_code)
    surface.inputs['Base Color'].default_value = base
    surface.inputs['Roughness'].default_value = rough
    surface.inputs['Metallic'].default_value = metal
    surface.inputs['Specular'].default_value = shine
    if stains:
        noise = nodes.new('ShaderNodeTexNoise')
        noise.inputs['Scale'].default_value = stain_size
        noise.inputs['Detail'].default_value = 5
        mix = nodes.new('ShaderNodeMix')
        mix.data_type = 'RGBA'
        mix.inputs[6].default_value = [c * (1 - stains * 1.6) for c in base[:3]] + [1]
        mix.inputs[7].default_value = [min(1, c * (1 + stains * 1.6)) for c in base[:3]] + [1]
        place = nodes.new('ShaderNodeTexCoord')
        links.new(place.outputs['Object'], noise.inputs['Vector'])
        links.new(noise.outputs['Fac'], mix.inputs[0])
        links.new(mix.outputs[2], surface.inputs['Base Color'])
    if glow:
        surface.inputs['Emission'].default_value = base
        surface.inputs['Emission Strength'].default_value = glow
    _materials[key] = material
    return material


def forget_materials():
    _materials.clear()


def mesh(vertices, faces, material, smooth=False, bevel=0, place=(0, 0, 0), turn=(0, 0, 0)):
    data = bpy.data.meshes.new('mesh')
    data.from_pydata(vertices, [], faces)
    data.update()
    data.materials.append(material)
    if smooth:
        data.polygons.foreach_set('use_smooth', [True] * len(data.polygons))
    thing = bpy.data.objects.new('mesh', data)
    thing.location, thing.rotation_euler = place, turned(turn)
    bpy.context.scene.collection.objects.link(thing)
    if bevel:
        modifier = thing.modifiers.new('bevel', 'BEVEL')
        modifier.width, modifier.segments, modifier.limit_method = bevel, 2, 'ANGLE'
    return thing


def box(place, size, material, turn=(0, 0, 0), bevel=.04, taper=1.0, rough=0.0):
    """A box. `taper` makes its top smaller, and `rough` moves each corner at random."""
    x, y, z = (length / 2 for length in size)
    corners = []
    for up in (-1, 1):
        k = taper if up > 0 else 1
        for deep in (-1, 1):
            for side in (-1, 1):
                corners.append((side * x * k + chance.uniform(-rough, rough), deep * y * k + chance.uniform(-rough, rough),
                                up * z + chance.uniform(-rough, rough)))
    faces = [(0, 2, 3, 1), (4, 5, 7, 6), (0, 1, 5, 4), (2, 6, 7, 3), (0, 4, 6, 2), (1, 3, 7, 5)]
    return mesh(corners, faces, material, bevel=bevel, place=place, turn=turn)


def lathe(place, profile, material, sides=24, turn=(0, 0, 0), smooth=True, wide=1.0, deep=1.0, bevel=0, rough=0.0, bend=0.0):
    """A round shape. `profile` is [(radius, height)] from the bottom up."""
    vertices = []
    for radius, height in profile:
        for i in range(sides):
            angle = i / sides * 2 * math.pi
            r = radius * (1 + chance.uniform(-rough, rough))
            vertices.append((r * math.cos(angle) * wide + bend * height * height, r * math.sin(angle) * deep, height))
    faces = [(ring * sides + i, ring * sides + (i + 1) % sides, (ring + 1) * sides + (i + 1) % sides, (ring + 1) * sides + i)
             for ring in range(len(profile) - 1) for i in range(sides)]
    faces.append(tuple(range(sides))[::-1])
    faces.append(tuple((len(profile) - 1) * sides + i for i in range(sides)))
    return mesh(vertices, faces, material, smooth=smooth, bevel=bevel, place=place, turn=turn)


def ball(place, radius, material, stretch=(1, 1, 1), turn=(0, 0, 0), sides=24):
    profile = [(max(.001, radius * math.sin(math.pi * i / sides)), -radius * math.cos(math.pi * i / sides) * stretch[2])
               for i in range(sides + 1)]
    return lathe(place, profile, material, sides=sides, wide=stretch[0], deep=stretch[1], turn=turn)


def tube(points, radii, material, smoothness=6):
    """A soft tube along points. `radii` is one number, or one for each point."""
    curve = bpy.data.curves.new('tube', 'CURVE')
    curve.dimensions, curve.bevel_depth, curve.bevel_resolution = '3D', 1, 2
    curve.resolution_u, curve.use_fill_caps = smoothness, True
    spline = curve.splines.new('NURBS')
    spline.points.add(len(points) - 1)
    for i, point in enumerate(points):
        spline.points[i].co = (*point, 1)
        spline.points[i].radius = radii if isinstance(radii, (int, float)) else radii[i]
    spline.use_endpoint_u, spline.order_u = True, 3
    curve.materials.append(material)
    thing = bpy.data.objects.new('tube', curve)
    bpy.context.scene.collection.objects.link(thing)
    return thing


def arch(place, width, height, depth, band, material, turn=(0, 0, 0), pointed=.25, sides=18):
    """A door frame with a pointed arch, as one band. `height` includes the tip."""
    outline = arch_line(width, height, pointed, sides)
    vertices = []
    for i, (x, z) in enumerate(outline):
        before, after = outline[max(0, i - 1)], outline[min(len(outline) - 1, i + 1)]
        along = Vector((after[0] - before[0], after[1] - before[1])).normalized()
        out = Vector((-along.y, along.x)) * band
        for y in (-depth / 2, depth / 2):
            vertices += [(x, y, z), (x + out.x, y, z + out.y)]
    faces = []
    for i in range(len(outline) - 1):
        a, b = i * 4, i * 4 + 4
        faces += [(a, b, b + 1, a + 1), (a + 2, a + 3, b + 3, b + 2), (a, a + 2, b + 2, b), (a + 1, b + 1, b + 3, a + 3)]
    faces += [(0, 1, 3, 2), tuple(len(vertices) - 4 + k for k in (0, 2, 3, 1))]
    return mesh(vertices, faces, material, bevel=.02, place=place, turn=turn)


def arch_line(width, height, pointed=.25, sides=18):
    """The outline of a pointed arch from the left foot over the tip to the right foot: [(x, z)]."""
    half = width / 2
    spring = height - half * (1 + pointed * 1.6)
    line = [(-half, 0), (-half, spring * .5)]
    for i in range(sides + 1):
        t = i / sides * 2 - 1
        bow = math.sqrt(max(0, 1 - abs(t) ** (2 - pointed * 1.2)))
        line.append((half * t, spring + (height - spring) * bow))
    return line + [(half, spring * .5), (half, 0)]


def arched_slab(place, width, height, depth, material, turn=(0, 0, 0), pointed=.25, bevel=0):
    """A filled arch, for example for a window's pane or a door."""
    line = arch_line(width, height, pointed)
    count = len(line)
    vertices = [(x, -depth / 2, z) for x, z in line] + [(x, depth / 2, z) for x, z in line]
    faces = [tuple(range(count))[::-1], tuple(range(count, 2 * count))]
    faces += [(i, (i + 1) % count, count + (i + 1) % count, count + i) for i in range(count)]
    return mesh(vertices, faces, material, place=place, turn=turn, bevel=bevel)


def group(build, place=(0, 0, 0), turn=(0, 0, 0), scale=1.0):
    """Calls `build`, which builds at the origin, and then moves everything that it has created."""
    scene = bpy.context.scene
    before = set(scene.objects)
    build()
    parent = bpy.data.objects.new('group', None)
    scene.collection.objects.link(parent)
    for thing in set(scene.objects) - before - {parent}:
        if not thing.parent:
            thing.parent = parent
    parent.location, parent.rotation_euler, parent.scale = place, turned(turn), (scale,) * 3
    return parent
