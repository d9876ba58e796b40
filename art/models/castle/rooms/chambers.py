"""The private rooms upstairs: the study in the west, lit by its fire; the bedchamber in the east, lit by the moon."""
from plan import UPPER
from room import CastleRoom
from shell import *


def chamber(room, paper, west, floor_tint):
    """What both rooms have in common. `west` lists the windows next to the fireplace."""
    small = lambda middle: Hole(middle, 0.9, 7.5, 9.4, 10.3)
    panes = dict(west=west, north=[small(-22.2)], south=[small(-28)])
    shell(room, 'u_room_w', 'paper', 'plank', windows=panes, tint=paper, floor_tint=floor_tint, dado='wood', dado_top=1.05)
    dress(room, 'u_room_w')
    runner(room, [(-19.9, 31.7, UPPER), (-33.9, 31.7, UPPER)], 1.5)
    for z in (33.2, 38, 42.8):
        beam(room, (-35, z, 10.6), (-19.5, z, 10.6), 0.28, 0.36)
    sconce(room, 'x', -19.5, -1, 37.6, UPPER + 1.9, 9)
    sconce(room, 'z', 30, 1, -20.9, UPPER + 1.9, 9)
    soft_light(room, 'u_room_w')


def study():
    room = CastleRoom('study')
    room.cloth, room.hearth, room.warm = '#3f7a6a', 700, 2
    chamber(room, '#3f7c90', [Hole(z, 0.9, 7.5, 9.4, 10.3) for z in (33.4, 42.6)], '#e8d8cc')
    rug(room, -27.3, 38.2, 5.6, 4.6, UPPER, 'mothrug', tint='#5fb4bc')
    rug(room, -32.4, 38.6, 2.2, 3.4, UPPER, tint='#e0b890')
    picture(room, 'x', -19.5, -1, 35.6, UPPER + 2.3, 1.5, 1.2, 'map', 2)
    picture(room, 'x', -19.5, -1, 44.6, UPPER + 2.2, 0.9, 1.2, 'lord', -3)
    picture(room, 'z', 30, 1, -30, UPPER + 2.4, 0.9, 1.2, 'bell', 3)
    return room


def bedchamber():
    room = CastleRoom('bedchamber', east=True)
    room.cloth, room.hearth, room.floor, room.warm = '#b8506c', 40, UPPER, 2.6
    great = Hole(42.6, 1.35, 7.1, 9.2, 10.5, moonlit=True)
    chamber(room, '#a85a7c', [Hole(33.4, 0.9, 7.5, 9.4, 10.3), great], '#f0dcd8')
    tracery(room, 'x', -35.05, great, 0.05)
    room.sun = (1, -0.15, -0.3)  # along the room, toward the door
    moonbeam(room, 'x', -35, 1, great)
    rug(room, -27.3, 38.2, 5.8, 4.8, UPPER, 'mothrug', tint='#e88aa6')
    chandelier(room, -23.6, 42.4, 9.8, 11, 0.6, 6, 7)
    picture(room, 'x', -19.5, -1, 35.6, UPPER + 2.4, 1.1, 1.4, 'twins', 2)
    picture(room, 'x', -19.5, -1, 44.6, UPPER + 2.2, 0.9, 1.2, 'mirror', -3)
    picture(room, 'z', 30, 1, -30, UPPER + 2.4, 0.9, 1.2, 'lady', 3)
    return room
