"""Loads the game's own figures into a picture, and poses them bone by bone."""
import json
import math
import os

import bpy
import numpy
from mathutils import Euler, Matrix, Vector

numpy.bool = bool  # the glTF importer of this Blender version still uses the old name

MODELS = os.environ.get('MODELS', os.path.join(os.path.dirname(__file__), '../../../../public/scene/Conventional'))


class Figure:
    def __init__(self, model):
        with open(os.path.join(MODELS, model + '.json')) as file:
            record = json.load(file)
        before = set(bpy.context.scene.objects)
        bpy.ops.import_scene.gltf(filepath=os.path.join(MODELS, record['glb']))
        parts = [thing for thing in bpy.context.scene.objects if thing not in before]
        self.root = next(part for part in parts if not part.parent)
        self.rig = next(part for part in parts if part.type == 'ARMATURE')
        for part in parts:
            part.pass_index = 1  # marks figures for the filters that paint the picture
        self.rig.animation_data_clear()
        for bone in self.rig.pose.bones:
            bone.matrix_basis = Matrix.LocRotScale(None, None, bone.scale)  # unused masks stay scaled down
        for material in {slot.material for part in parts if part.type == 'MESH' for slot in part.material_slots}:
            look = record['materials'][material.name.split('.')[0]]
            _dress(material, look['map'], look.get('glowMap'))

    def turn(self, bone, x=0, y=0, z=0):
        """Turns a bone around the scene's axes, at its own joint. Names of bones don't have "Bip001 "."""
        bpy.context.view_layer.update()
        pose = self.rig.pose.bones['Bip001 ' + bone]
        joint = Matrix.Translation(pose.head)
        pose.matrix = joint @ Euler([math.radians(a) for a in (x, y, z)]).to_matrix().to_4x4() @ joint.inverted() @ pose.matrix
        bpy.context.view_layer.update()

    def pose(self, turns):
        """Turns several bones in this order: {bone: (x, y, z), or a list of them}."""
        for bone, angles in turns.items():
            for angle in angles if isinstance(angles, list) else [angles]:
                self.turn(bone, *angle)
        return self

    def put(self, place, facing=0, scale=1.0):
        """Places the figure. With `facing` 0 it looks at the viewer."""
        root = self.root
        root.rotation_mode = 'XYZ'
        root.location, root.scale = place, (scale,) * 3
        root.rotation_euler = (root.rotation_euler[0], root.rotation_euler[1], math.radians(facing))
        bpy.context.view_layer.update()
        return self

    def bounds(self):
        """The lowest and the highest corner of the figure's bounding box, including hat and crown."""
        bpy.context.view_layer.update()
        bodies = [part.evaluated_get(bpy.context.evaluated_depsgraph_get()) for part in self.root.children_recursive if part.type == 'MESH']
        places = [body.matrix_world @ vertex.co for body in bodies for vertex in body.data.vertices]
        return [Vector(limit(place[axis] for place in places) for axis in range(3)) for limit in (min, max)]

    def at(self, bone, end='tail'):
        """The position of a bone's end in the scene, or with 'head' of its start."""
        return self.rig.matrix_world @ getattr(self.rig.pose.bones['Bip001 ' + bone], end)

    def flames(self):
        """The positions of the flames on the five fingers of the candle lord's left hand."""
        return [self.rig.matrix_world @ self.rig.pose.bones[f'D_Flame{finger}'].head for finger in range(5)]


def _dress(material, skin, embers):
    nodes, links = material.node_tree.nodes, material.node_tree.links
    nodes.clear()
    surface, end = nodes.new('ShaderNodeBsdfPrincipled'), nodes.new('ShaderNodeOutputMaterial')
    surface.inputs['Specular'].default_value, surface.inputs['Roughness'].default_value = .15, .75
    links.new(surface.outputs[0], end.inputs[0])
    for name, socket in ((skin, 'Base Color'), (embers, 'Emission')):
        if name:
            picture = nodes.new('ShaderNodeTexImage')
            picture.image = bpy.data.images.load(os.path.join(MODELS, name), check_existing=True)
            links.new(picture.outputs[0], surface.inputs[socket])
    surface.inputs['Emission Strength'].default_value = 1.1 if embers else 0
