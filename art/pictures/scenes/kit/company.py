"""Who can stand in a picture, and how."""
from .cast import exists

POSES = {
    'greet': {'L UpperArm': (0, 24, 0), 'R UpperArm': [(0, -20, 0), (-40, 0, 0)], 'R Forearm': (-70, 0, 30), 'Head': (-2, 0, -8)},
    'menace': {'L UpperArm': (-14, 6, 0), 'R UpperArm': (-34, -10, 0), 'L Forearm': (-30, 0, 0), 'R Forearm': (-62, 0, 20), 'Head': (8, 0, -6)},
    'lookUp': {'Head': (-26, 0, 6), 'L UpperArm': (10, -8, 0), 'R UpperArm': (-30, 10, 0), 'R Forearm': (-50, 0, 20)},
    'scared': {'L UpperArm': [(0, 26, 0), (-58, 0, 0)], 'R UpperArm': [(0, -26, 0), (-58, 0, 0)], 'L Forearm': (-66, 0, 30), 'R Forearm': (-66, 0, -30),
               'Head': (4, 0, 18), 'Spine1': (10, 0, 0)},
    'run': {'L UpperArm': (52, -6, 0), 'R UpperArm': (-56, 6, 0), 'L Forearm': (-60, 0, 0), 'R Forearm': (-76, 0, 0), 'L Thigh': (-48, 0, 0), 'L Calf': (38, 0, 0),
            'R Thigh': (34, 0, 0), 'R Calf': (48, 0, 0), 'Spine1': (12, 0, 0)},
    'puppet': {'L UpperArm': (0, -52, 0), 'R UpperArm': (0, 52, 0), 'L Forearm': (0, -48, 0), 'R Forearm': (0, 48, 0), 'L Hand': (0, 70, 0), 'R Hand': (0, -70, 0), 'Head': (18, 0, 10)},
    'strings': {'L UpperArm': (-8, -58, 0), 'R UpperArm': (-8, 58, 0), 'L Forearm': (-24, 22, 0), 'R Forearm': (-24, -22, 0), 'L Hand': (0, 74, 0), 'R Hand': (0, -74, 0), 'Head': (14, 0, 4)},
    'reach': {'L UpperArm': [(0, 10, 0), (-62, 0, 0)], 'L Forearm': (-18, 0, 0), 'R UpperArm': (6, 12, 0), 'Head': (12, 0, -8), 'Spine1': (14, 0, 0)},
}
HIDERS = [f'r_{number}_1' for number in (1001, 1003, 1002, 1006, 1004, 1005)]


def hiders(poses):
    """A model for each pose; while some are still to be made, the finished ones stand in."""
    ready = [model for model in HIDERS if exists(model)]
    return [(ready[i % len(ready)], POSES[pose]) for i, pose in enumerate(poses)]
