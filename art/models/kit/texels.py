"""The light on a mesh, texel by texel: Blender's baking passes, and filters that never blur across an edge of the room."""
import bpy
import numpy as np

DOZEN = 12


def direct_light(mesh, width, samples):
    """Direct light, without reflections."""
    return _light(mesh, width, samples, {'DIRECT'})


def indirect_light(mesh, width, samples):
    return _light(mesh, width, samples, {'INDIRECT'})


def supersampled_light(mesh, width, samples):
    """Direct light that is baked at twice the width and then reduced, so that the edges of moonlight are smooth."""
    return _light(mesh, width * 2, samples, {'DIRECT'}, 6).reshape(width, 2, width, 2, 3).mean((1, 3))


def lamp_light(mesh, width, samples, lamps):
    """Bakes direct light with at most twelve lamps at a time. A sample only tests one lamp: among a hundred it would rarely be the nearest one,
    and the light would be blotchy.
    """
    total, count = 0, -(-len(lamps) // DOZEN)
    for k in range(count):
        for i, lamp in enumerate(lamps):
            lamp.hide_render = i % count != k
        total = total + direct_light(mesh, width, samples)
    for lamp in lamps:
        lamp.hide_render = False
    return total


def places(mesh, width):
    """The position and the normal of each texel, and whether it's used."""
    place, way = _raw(mesh, width, 1, 'POSITION'), _raw(mesh, width, 1, 'NORMAL')
    return place[..., :3], way[..., :3] * 2 - 1, place[..., 3] > 0.5


def _light(mesh, width, samples, passes, margin=3):
    return np.nan_to_num(_raw(mesh, width, samples, 'DIFFUSE', passes, margin)[..., :3])


def _raw(mesh, width, samples, kind, passes=None, margin=3):
    scene, data = bpy.context.scene, mesh.data
    scene.cycles.samples = samples
    scene.render.bake.use_pass_color = False
    image = bpy.data.images.new('raw', width, width, alpha=True, float_buffer=True)
    image.generated_color = (0, 0, 0, 0)
    data.uv_layers.active = data.uv_layers['light']
    for material in data.materials:
        node = material.node_tree.nodes.new('ShaderNodeTexImage')
        node.image = image
        material.node_tree.nodes.active = node
    bpy.ops.object.select_all(action='DESELECT')
    mesh.select_set(True)
    bpy.context.view_layer.objects.active = mesh
    bpy.ops.object.bake(type=kind, margin=margin, margin_type='EXTEND', **(dict(pass_filter=passes) if passes else {}))
    pixels = np.zeros(width * width * 4, np.float32)
    image.pixels.foreach_get(pixels)
    for material in data.materials:
        material.node_tree.nodes.remove(material.node_tree.nodes.active)
    bpy.data.images.remove(image)
    return pixels.reshape(width, width, 4)


def smoothed(light, place, way, there, rounds):
    """Removes noise by averaging neighbours on the same wall; each round reaches twice as far. Walls are distinguished by their position and
    direction and not by brightness, so that noise isn't mistaken for an edge.
    """
    light = np.where(there[..., None], light, 0).astype(np.float32)
    kernel = (0.25, 0.7, 1.0, 0.7, 0.25)
    for k in range(rounds):
        step = 2**k
        total, weights = np.zeros_like(light), np.zeros(light.shape[:2], np.float32)
        for dy in range(-2, 3):
            for dx in range(-2, 3):
                shifted = lambda a: np.roll(a, (dy * step, dx * step), (0, 1))
                far = ((shifted(place) - place) ** 2).sum(2)
                alike = ((shifted(way) * way).sum(2) > 0.8) & shifted(there)
                weight = kernel[dy + 2] * kernel[dx + 2] * np.exp(-far / (2 * (0.12 * step) ** 2)) * alike
                total += shifted(light) * weight[..., None]
                weights += weight
        light = total / np.maximum(weights, 1e-6)[..., None]
    return light


def deepened(light, middle, contrast, scale):
    """Increases the contrast around `middle`: shadows get darker, and pools of light brighter. Light that is too bright for a picture in which
    white stands for `scale` keeps its colour.
    """
    light = light * (np.maximum(light.mean(2, keepdims=True), 0.02) / middle) ** contrast
    most = np.maximum(light.max(2, keepdims=True), 1e-6)
    half = scale / 2
    return np.where(most < half, light, light / most * (scale - half * np.exp(-np.maximum(most - half, 0) / half)))


def readable(light, lift, evening):
    """Brightens only what is nearly black, so that players see where a room ends. Pools of light stay as they are."""
    most = light.max(2, keepdims=True)
    return light * (1 + lift * np.exp(-most / 0.16)) + np.asarray(evening) * np.exp(-most / 0.5)


def widened(picture, size):
    """Enlarges a picture smoothly to the given size, which is one, two or four times its width. A picture with a single texel stays as it
    is.
    """
    if len(picture) in (1, size):
        return picture
    for axis in (0, 1):
        before, after = (np.roll(picture, k, axis) for k in (1, -1))
        pair = np.stack([0.75 * picture + 0.25 * before, 0.75 * picture + 0.25 * after], axis + 1)
        shape = list(picture.shape)
        shape[axis] *= 2
        picture = pair.reshape(shape)
    return widened(picture, size)
