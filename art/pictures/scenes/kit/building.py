"""Uses the game's own maps as a background: their meshes, lit by the scene's lamps, from any position.

Positions are those of the map: x to the right, y up, z toward the entrance.
"""
import json
import math
import os

import bpy

from .cast import MODELS
from .shapes import lathe, paint
from .stage import camera, colour, lamp, night_sky


def at(x, y, z):
    """Converts a position on the map to the scene's axes."""
    return x, -z, y


def inside(eye, toward, lens=20, baked=.8, flames=14):
    """Sets up a room of the castle, with the night behind its windows."""
    night_sky([(.04, '#5a6cae'), (.25, '#2b3470'), (.6, '#12132e')], strength=.35)
    bpy.context.scene.cycles.diffuse_bounces = 1  # the baked light already includes reflections
    castle = Building('castle01', baked=baked)
    castle.light_flames(toward, flames, energy=9, apart=2)
    camera(at(*eye), at(*toward), lens=lens)
    return castle


class Building:
    def __init__(self, name, rooms=None, baked=0.0):
        """`rooms`: names of the top nodes to keep; without it all are kept. `baked`: how much of the map's baked light is used."""
        with open(os.path.join(MODELS, name + '.json')) as file:
            self.record = json.load(file)
        self.unseen = {node['path'].split('/')[-1] for node in self.record.get('nodes', [])
                       if node.get('active') is False or node.get('collider', {}).get('visible') is False}
        before = set(bpy.context.scene.objects)
        bpy.ops.import_scene.gltf(filepath=os.path.join(MODELS, self.record['glb']))
        self.parts = [thing for thing in bpy.context.scene.objects if thing not in before]
        for part in list(self.parts):
            if part.type == 'MESH' and (self._is_hidden(part) or not self._belongs(part, rooms)):
                self.parts.remove(part)
                bpy.data.objects.remove(part)
        bodies = [part for part in self.parts if part.type == 'MESH']
        self.tinted = {slot.material for part in bodies if part.data.color_attributes for slot in part.material_slots}
        for material in {slot.material for part in bodies for slot in part.material_slots}:
            self._paint(material, baked)

    def _is_hidden(self, part):
        """Whether a part is a collider, is hidden at first, or only shows light or mist."""
        kinds = {self._look(slot.material).get('kind') for slot in part.material_slots if slot.material}
        return not kinds or kinds <= {None, 'cloud', 'glow', 'beam'} or any(name in self.unseen for name in _names_above(part))

    def _look(self, material):
        return self.record.get('materials', {}).get(material.name.split('.')[0], {})

    @staticmethod
    def _belongs(part, rooms):
        return not rooms or any(name in rooms for name in _names_above(part))

    def _paint(self, material, baked):
        """Gives the mesh a matt material for the scene's lamps, which also glows with the baked light."""
        look = self._look(material)
        tree = material.node_tree
        nodes, links = tree.nodes, tree.links
        nodes.clear()
        if look.get('kind') == 'unlit':  # windows, clocks, fires
            glow = nodes.new('ShaderNodeEmission')
            picture = self._picture(tree, look.get('map'), 'UVMap')
            links.new(self._times(tree, picture, nodes.new('ShaderNodeVertexColor').outputs[0]) if material in self.tinted else picture, glow.inputs[0])
            links.new(glow.outputs[0], nodes.new('ShaderNodeOutputMaterial').inputs[0])
            return
        tint = nodes.new('ShaderNodeVertexColor').outputs[0]
        albedo = self._times(tree, self._picture(tree, look.get('map'), 'UVMap'), tint)
        skin = nodes.new('ShaderNodeBsdfDiffuse')
        links.new(albedo, skin.inputs[0])
        surface = skin.outputs[0]
        if baked and look.get('lightMap'):
            glow, both = nodes.new('ShaderNodeEmission'), nodes.new('ShaderNodeAddShader')
            links.new(self._times(tree, albedo, self._picture(tree, look['lightMap'], 'UVMap.001')), glow.inputs[0])
            glow.inputs[1].default_value = look.get('lightMapScale', 1) * baked
            links.new(glow.outputs[0], both.inputs[0])
            links.new(surface, both.inputs[1])
            surface = both.outputs[0]
        links.new(surface, nodes.new('ShaderNodeOutputMaterial').inputs[0])

    @staticmethod
    def _times(tree, a, b):
        mix = tree.nodes.new('ShaderNodeMix')
        mix.data_type, mix.blend_type = 'RGBA', 'MULTIPLY'
        mix.inputs[0].default_value = 1
        tree.links.new(a, mix.inputs[6])
        tree.links.new(b, mix.inputs[7])
        return mix.outputs[2]

    @staticmethod
    def _picture(tree, name, layer):
        if not name:
            plain = tree.nodes.new('ShaderNodeRGB')
            plain.outputs[0].default_value = colour('#ffffff')
            return plain.outputs[0]
        picture, place = tree.nodes.new('ShaderNodeTexImage'), tree.nodes.new('ShaderNodeUVMap')
        picture.image = bpy.data.images.load(os.path.join(MODELS, name), check_existing=True)
        place.uv_map = layer
        tree.links.new(place.outputs[0], picture.inputs[0])
        return picture.outputs[0]

    def light_flames(self, near, reach, energy=30, apart=1.2):
        """Adds a flame to every candle near a position of the map, and one lamp for each group of them."""
        flame, lamps = paint('#ffb648', glow=5, stains=0), []
        for place in self._wicks(near, reach):
            x, y, z = at(*place)
            lathe((x, y, z - .07), [(.012, 0), (.032, .05), (.022, .1), (.002, .19)], flame, sides=6)
            if all(math.dist(place, other) > apart for other in lamps):
                lamps.append(place)
                lamp('POINT', (x, y, z + .12), energy, '#ffa24a', .08)

    def _wicks(self, near, reach):
        return [place for node in self.record.get('nodes', []) if 'flame' in node['path']
                for place in node.get('sprite', {}).get('at', []) if math.dist(place, near) < reach]


def _names_above(part):
    """The names of a node and its parents."""
    while part:
        yield part.name.split('.')[0]
        part = part.parent
