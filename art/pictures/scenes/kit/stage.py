"""Sets up the render: size and quality, light, camera, and the passes that the painter needs."""
import math
import os
import tempfile

import bpy
import numpy as np
from mathutils import Vector


def colour(hex_code, strength=1.0):
    """Converts a hex colour to linear RGBA, as Cycles needs it."""
    channels = [int(hex_code.lstrip('#')[i:i + 2], 16) / 255 for i in (0, 2, 4)]
    linear = [c / 12.92 if c <= .04045 else ((c + .055) / 1.055) ** 2.4 for c in channels]
    return [c * strength for c in linear] + [1]


def start(width, height, quality, transparent=False, fine=1.0, samples=24):
    """Removes everything from Blender and prepares a picture. `quality` 1 is for the final picture, and .3 for a quick preview. `fine` is how much
    larger it is rendered.
    """
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    scene.render.engine = 'CYCLES'
    scene.render.threads_mode = 'FIXED'
    scene.render.threads = int(os.environ.get('THREADS', '3'))
    cycles = scene.cycles
    cycles.samples = max(12, int(samples * quality))
    cycles.seed = 1
    cycles.use_denoising = False
    cycles.max_bounces, cycles.diffuse_bounces, cycles.glossy_bounces = 4, 2, 2
    cycles.caustics_reflective = cycles.caustics_refractive = False
    cycles.sample_clamp_indirect = 3
    cycles.use_adaptive_sampling = True
    cycles.adaptive_threshold = .03
    scene.render.resolution_x, scene.render.resolution_y = width, height
    scene.render.resolution_percentage = int(100 * (fine if quality >= 1 else .6))
    scene.render.film_transparent = transparent
    scene.view_settings.view_transform = 'Standard'
    scene.world = bpy.data.worlds.new('world')
    scene.world.use_nodes = True
    return scene


def ambient(hex_code, strength):
    background = bpy.context.scene.world.node_tree.nodes['Background']
    background.inputs[0].default_value = colour(hex_code)
    background.inputs[1].default_value = strength


def night_sky(stops, strength=.9, torn=.30):
    """A sky with a gradient from the horizon upward, [(height, colour)], and long clouds."""
    tree = bpy.context.scene.world.node_tree
    nodes, links = tree.nodes, tree.links
    background = nodes['Background']
    place = nodes.new('ShaderNodeTexCoord')
    stretch = nodes.new('ShaderNodeMapping')
    stretch.inputs['Scale'].default_value = (1.2, 1.2, 6)
    cloud = nodes.new('ShaderNodeTexNoise')
    cloud.inputs['Scale'].default_value = 2.2
    cloud.inputs['Detail'].default_value = 6
    axes = nodes.new('ShaderNodeSeparateXYZ')
    height = nodes.new('ShaderNodeMath')
    height.operation = 'MULTIPLY_ADD'
    height.inputs[1].default_value = torn
    ramp = nodes.new('ShaderNodeValToRGB')
    links.new(place.outputs['Generated'], axes.inputs[0])
    links.new(place.outputs['Generated'], stretch.inputs[0])
    links.new(stretch.outputs[0], cloud.inputs['Vector'])
    links.new(cloud.outputs['Fac'], height.inputs[0])
    links.new(axes.outputs['Z'], height.inputs[2])
    links.new(height.outputs[0], ramp.inputs[0])
    links.new(ramp.outputs[0], background.inputs[0])
    background.inputs[1].default_value = strength
    elements = ramp.color_ramp.elements
    elements[0].position, elements[0].color = stops[0][0], colour(stops[0][1])
    elements[1].position, elements[1].color = stops[-1][0], colour(stops[-1][1])
    for position, hex_code in stops[1:-1]:
        elements.new(position).color = colour(hex_code)


def lamp(kind, place, energy, hex_code, size=1.0, aim=None):
    """Adds a lamp. `kind` is POINT, AREA or SUN, and `size` its radius, its width or the angle of its disc."""
    data = bpy.data.lights.new('lamp', kind)
    data.energy = energy
    data.color = colour(hex_code)[:3]
    if kind == 'SUN':
        data.angle = size
    elif kind == 'AREA':
        data.size = size
    else:
        data.shadow_soft_size = size
    lamp_object = bpy.data.objects.new('lamp', data)
    lamp_object.location = place
    if aim is not None:
        lamp_object.rotation_euler = (Vector(aim) - Vector(place)).to_track_quat('-Z', 'Y').to_euler()
    bpy.context.scene.collection.objects.link(lamp_object)
    return lamp_object


def camera(place, aim, lens=35, flat=None, shift=(0, 0)):
    """Sets the camera. With `flat` the view has no perspective, and this width in metres."""
    data = bpy.data.cameras.new('camera')
    data.lens = lens
    data.shift_x, data.shift_y = shift
    data.clip_end = 500
    if flat:
        data.type, data.ortho_scale = 'ORTHO', flat
    view = bpy.data.objects.new('camera', data)
    view.location = place
    view.rotation_euler = (Vector(aim) - Vector(place)).to_track_quat('-Z', 'Y').to_euler()
    bpy.context.scene.collection.objects.link(view)
    bpy.context.scene.camera = view
    return view


def on_picture(point):
    """Converts a point of the scene to pixels of the finished picture."""
    from bpy_extras.object_utils import world_to_camera_view
    scene = bpy.context.scene
    bpy.context.view_layer.update()
    x, y, _ = world_to_camera_view(scene, scene.camera, Vector(point))
    return round(x * scene.render.resolution_x, 1), round((1 - y) * scene.render.resolution_y, 1)


# The passes that the painters need, with Blender's names.
PASSES = dict(light='Image', normal='Normal', mist='Mist', depth='Depth', colour='DiffCol', shine='GlossCol', glow='Emit', sky='Env', figure='IndexOB')


def render(near, far):
    """Renders. Returns an RGBA array for each of PASSES. Mist goes from 0 at `near` to 1 at `far`."""
    scene = bpy.context.scene
    layer = scene.view_layers[0]
    for wanted in ('normal', 'mist', 'z', 'diffuse_color', 'glossy_color', 'emit', 'environment', 'object_index'):
        setattr(layer, 'use_pass_' + wanted, True)
    mist = scene.world.mist_settings
    mist.start, mist.depth, mist.falloff = near, far - near, 'LINEAR'
    with tempfile.TemporaryDirectory() as folder:
        scene.use_nodes = True
        tree = scene.node_tree
        tree.nodes.clear()
        passes = tree.nodes.new('CompositorNodeRLayers')
        files = tree.nodes.new('CompositorNodeOutputFile')
        files.base_path = folder
        files.format.file_format = 'OPEN_EXR'
        files.format.color_mode = 'RGBA'
        files.format.color_depth = '32'
        files.file_slots.clear()
        for slot, output in PASSES.items():
            files.file_slots.new(slot)
            tree.links.new(passes.outputs[output], files.inputs[slot])
        bpy.ops.render.render()
        found = {name[:-len('0001.exr')]: _read(os.path.join(folder, name)) for name in os.listdir(folder)}
    found['normal'][..., :2] = found['normal'][..., :2] @ _from_camera()
    return found


def _from_camera():
    """A matrix that turns normals, so that x points to the right and y away from the viewer."""
    ahead = bpy.context.scene.camera.matrix_world.to_3x3() @ Vector((0, 0, -1))
    x, y = Vector((ahead.x, ahead.y)).normalized()
    return np.array([[y, x], [-x, y]], np.float32)


def _read(path):
    picture = bpy.data.images.load(path)
    picture.colorspace_settings.name = 'Non-Color'
    width, height = picture.size
    pixels = np.empty(width * height * 4, np.float32)
    picture.pixels.foreach_get(pixels)
    return pixels.reshape(height, width, 4)[::-1]


def turned(degrees):
    return [math.radians(angle) for angle in degrees]
