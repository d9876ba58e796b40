"""Limbs turned by direction instead of by angle, and arms that grow as far as a hunter wants to reach.

Directions are the figure's own: x to the viewer's right, -y forward, z up.
"""
import bpy
from mathutils import Matrix, Vector

GROWING_STEPS = 5  # each comes closer: turning a bone also moves where its end should go


def _bones(figure, *names):
    bpy.context.view_layer.update()
    return [figure.rig.pose.bones['Bip001 ' + name] for name in names]


def aim(figure, bone, tip, direction):
    """Turns a bone so that the next one, tip, lies in a direction."""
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
    """Lays an arm through two places of the scene, however far; the fingers point toward a third."""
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
    """Sets the figure's lowest point on a height."""
    figure.root.location.z += height - figure.bounds()[0].z
    bpy.context.view_layer.update()
