"""Turns limbs by directions instead of angles, and stretches arms.

Directions are the figure's own: x to the viewer's right, -y forward, z up.
"""
import bpy
from mathutils import Matrix, Vector

GROWING_STEPS = 5  # repeated because turning a bone also moves the target of its end; each step comes closer


def _bones(figure, *names):
    bpy.context.view_layer.update()
    return [figure.rig.pose.bones['Bip001 ' + name] for name in names]


def aim(figure, bone, tip, direction):
    """Turns a bone so that the next one, `tip`, is in the given direction."""
    start, end = _bones(figure, bone, tip)
    turn = (end.head - start.head).rotation_difference(Vector(direction).normalized()).to_matrix().to_4x4()
    joint = Matrix.Translation(start.head)
    start.matrix = joint @ turn @ joint.inverted() @ start.matrix
    bpy.context.view_layer.update()


def arm(figure, side, upper, fore=None, hand=None):
    aim(figure, side + ' UpperArm', side + ' Forearm', upper)
    aim(figure, side + ' Forearm', side + ' Hand', fore or upper)
    aim(figure, side + ' Hand', side + ' Finger1', hand or fore or upper)


def leg(figure, side, thigh, calf=None):
    aim(figure, side + ' Thigh', side + ' Calf', thigh)
    aim(figure, side + ' Calf', side + ' Foot', calf or thigh)


def reach(figure, side, elbow, hand, toward=None):
    """Stretches an arm through two positions of the scene. The fingers point toward a third."""
    to_figure = figure.rig.matrix_world.inverted()
    for part in ('Forearm', 'Hand'):
        figure.rig.data.bones[f'Bip001 {side} {part}'].inherit_scale = 'NONE'
    for bone, tip, place in (('UpperArm', 'Forearm', elbow), ('Forearm', 'Hand', hand)):
        goal = to_figure @ Vector(place)
        for _ in range(GROWING_STEPS):
            start, end = _bones(figure, f'{side} {bone}', f'{side} {tip}')
            aim(figure, f'{side} {bone}', f'{side} {tip}', goal - start.head)
            along = start.matrix.to_3x3().inverted() @ (end.head - start.head)
            axis = max(range(3), key=lambda i: abs(along[i]))
            start.scale[axis] *= (goal - start.head).length / (end.head - start.head).length
    if toward is not None:
        wrist, = _bones(figure, side + ' Hand')
        aim(figure, side + ' Hand', side + ' Finger1', to_figure @ Vector(toward) - wrist.head)


def stand(figure, height):
    """Moves the figure so that its lowest point is at a height."""
    figure.root.location.z += height - figure.bounds()[0].z
    bpy.context.view_layer.update()
