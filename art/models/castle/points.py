"""The castle's points for matches: where hiders, crystals, hide points and monsters appear and walk.

Set 5 is for normal matches and set 0 for the tutorial. Both are on the same floor.
"""
from plan import UPPER as U

UPRIGHT = [0, 0, 0, 1]
GRAIL = [0.0374, 0.002, 14.564]


def place(position, radius=1.5):
    return dict(position=position, rotation=UPRIGHT, Range=dict(position=position, rotation=UPRIGHT, radius=radius))


def hide_point(x, z, floor):
    """A hide point, 1 m above the floor. The furniture is south of it, and the camera looks north out of its door."""
    eye = dict(position=[x, round(floor + 1.45, 3), round(z - 0.55, 3)], rotation=UPRIGHT)
    return dict(place([x, round(floor + 1, 3), z], 2), Camera=eye)


def born(*positions):
    return [dict(position=list(p), rotation=UPRIGHT) for p in positions]


def ring(points):
    """A closed patrol route. Only the first entry of `nextPoint` counts, and 0 would be read as 1."""
    last = len(points) - 1
    return [dict(position=list(p), nextPoint=[i + 1 if i < last else 1]) for i, p in enumerate(points)]


def east(points):
    return [(-x, y, z) for x, y, z in points]


# fmt: off
HIDE = {
    'Dot_101': (-33, 3.6, 0), 'Dot_102': (-38, 3.6, 0), 'Dot_201': (33, 3.6, 0), 'Dot_202': (38, 3.6, 0),
    'Dot_301': (-5, 39.6, 0), 'Dot_302': (5, 39.6, 0), 'Dot_401': (-32, 31.6, U), 'Dot_402': (-24, 31.6, U),
    'Dot_501': (32, 31.6, U), 'Dot_502': (24, 31.6, U), 'Dot_601': (-11.8, 0, 0), 'Dot_602': (11.8, 0, 0),
    'Dot_603': (-29, 27.6, 0), 'Dot_604': (29, 27.6, 0), 'Dot_701': (-24.5, 3.6, U), 'Dot_702': (24.5, 3.6, U), 'Dot_703': (5, 38.6, U),
}
LIBRARY = [(-38.4, 0, 13), (-33.5, 0, 14.8), (-39.6, 0, 18.2)]
STUDY = [(-31, U, 41.5), (-23.2, U, 36.4), (-31, U, 35.6)]
CRYPT = [(0, 0, 41.6), (-2.6, 0, 45.8), (2.6, 0, 45.8)]
EXPLORE = [
    (-5.5, 0, 9.6), (-12, 0, 23), (-6.5, 0, 29.5), (-22, 0, 15.5), (-33, 0, 6), (-36.2, 0, 27), (-36.2, 0, 38), (-22, 0, 29),
    (-31, 0, 39), (-28, 0, 45.5), (-12, 0, 42), (-38, U, 4), (-24, U, 5.4), (-17.2, U, 20), (-13, U, 35), (-7.6, U, 44.6),
]
BOSS = [
    (-4, 0, 22), (-12.6, 0, 15.5), (-22.5, 0, 15.5), (-31.5, 0, 15.8), (-41, 0, 15.6), (-44.3, 0, 19), (-44.3, U, 4), (-34, U, 4),
    (-22, U, 4.5), (-17.2, U, 14), (-17.2, U, 26), (-17.2, U, 35), (-22, U, 41.6), (-28.8, U, 43.5), (-16, U, 41.6), (0, U, 44),
    (16, U, 41.6), (28.8, U, 43.5), (22, U, 41.6), (17.2, U, 35), (17.2, U, 26), (17.2, U, 14), (22, U, 4.5), (34, U, 4),
    (44.3, U, 4), (44.3, 0, 19), (41, 0, 15.6), (36.2, 0, 25), (36.2, 0, 36), (36.2, 0, 45.5), (26, 0, 45.5), (13, 0, 45.5),
    (0, 0, 40), (-13, 0, 45.5), (-26, 0, 45.5), (-36.2, 0, 45.5), (-30.5, 0, 32.6), (-22.7, 0, 40), (-12.8, 0, 45.5),
    (-11.5, 0, 35.5), (-9, 0, 29.5),
]
MINION = [
    (0, 0, 20), (-9, 0, 29.5), (-11.5, 0, 35.5), (-12.5, 0, 41), (-22.7, 0, 45.5), (-22.7, 0, 39), (-31.5, 0, 32.6), (-36.2, 0, 30),
    (-36.2, 0, 23), (-38, 0, 16), (-31.5, 0, 15.6), (-16.5, 0, 15.5), (-2.6, 0, 10), (2.6, 0, 10), (16.5, 0, 8.5), (31.5, 0, 8),
    (38, 0, 16), (36.2, 0, 23), (36.2, 0, 30), (31.5, 0, 32.6), (22.7, 0, 39), (22.7, 0, 45.5), (12.5, 0, 41), (11.5, 0, 35.5), (9, 0, 29.5),
]
LESSON = [(-39.3, 0, 7), (-34.5, 0, 15), (-13, 0, 15.5), (0, 0, 25), (0, 4.07, 35), (-10, U, 35)]
# fmt: on


def explore():
    """All points to explore, on both sides of the hall. Those in the corridors aren't mirrored, because the corridors aren't opposite
    each other.
    """
    for x, y, z in EXPLORE:
        yield from ([x, y, z], [-x, y, 8.5 if (x, z) == (-22, 15.5) else z])


def match_points():
    rooms = [LIBRARY, east(LIBRARY), CRYPT, STUDY, east(STUDY)]
    return {
        '5_RoleBornRange': dict(position=[0, 0, 5], rotation=UPRIGHT, radius=3.5),
        '5_EscapeDoor': dict(Door=place(GRAIL, 4)),
        '5_StatuePoint': {str(i + 1): [place(list(p)) for p in room] for i, room in enumerate(rooms)},
        '5_AdditionalStatuePoint': [place(p) for p in explore()],
        '5_HidePoint': {key: hide_point(*p) for key, p in HIDE.items()},
        '5_PatrolPointBoss': dict(BornPoint=born((0, U, 46.6), (-11.5, 0, 46.6), (11.5, 0, 46.6)), PathPoint=ring(BOSS)),
        '5_PatrolPointSmall_1': dict(BornPoint=born((-22.7, 0, 45.5), (22.7, 0, 45.5)), PathPoint=ring(MINION)),
    }


def lesson_points():
    path = [dict(position=list(p), nextPoint=[i + 1] if i + 1 < len(LESSON) else []) for i, p in enumerate(LESSON)]
    return {
        '0_RoleBornRange': dict(position=[0, 0, 5], rotation=UPRIGHT, radius=3.5),
        '0_EscapeDoor': dict(Door=place(GRAIL, 4)),
        '0_StatuePoint': {'1': [place(list(LIBRARY[0]))]},
        '0_HidePoint': {'Dot_801': hide_point(*HIDE['Dot_101']), 'Dot_802': hide_point(*HIDE['Dot_102'])},
        '0_PatrolPointBoss': dict(BornPoint=[dict(position=[-36.3, U, 4], rotation=[0, 0, 0, -1])], PathPoint=path),
    }


def all_points():
    return {**match_points(), **lesson_points()}
