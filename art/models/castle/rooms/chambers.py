"""The private rooms upstairs: the study in the west, the bedchamber in the east."""
from plan import UPPER
from room import CastleRoom
from shell import *


def chamber(room, paper, glass, floor_tint):
    panes = dict(
        west=[Hole(z, 0.9, 7.5, 9.4, 10.3) for z in (33.4, 42.6)],
        north=[Hole(x, 0.9, 7.5, 9.4, 10.3) for x in (-22.2,)],
        south=[Hole(-28, 0.9, 7.5, 9.4, 10.3)],
    )
    shell(room, 'u_room_w', 'paper', 'plank', windows=panes, tint=paper, floor_tint=floor_tint, dado='wood', dado_top=1.05, glass=glass)
    dress(room, 'u_room_w')
    for z in (33.2, 38, 42.8):
        beam(room, (-35, z, 10.6), (-19.5, z, 10.6), 0.28, 0.36)
    sconce(room, 'x', -19.5, -1, 37.6, UPPER + 1.9, 22)
    sconce(room, 'z', 30, 1, -20.9, UPPER + 1.9, 20)
    soft_light(room, 'u_room_w', 2.8)
    room.sun = (1, 0.18, -0.8)
    for hole in panes['west']:
        shaft(room, tuple((-34.75, hole.middle + k * 0.8, 9.9) for k in (-1, 1)), (4.6, 0.8, -3.7))


def study():
    room = CastleRoom('study')
    room.cloth = '#3f7a6a'
    chamber(room, '#3f7c90', 'lattice', '#e8d8cc')
    rug(room, -27.3, 38.2, 5.6, 4.6, UPPER, tint='#a8e8e0')
    chandelier(room, -27.3, 40.6, 9.3, 11, 0.7, 6, 50)
    picture(room, 'x', -19.5, -1, 35.6, UPPER + 2.3, 1.5, 1.2, 'map', 2)
    picture(room, 'x', -19.5, -1, 44.6, UPPER + 2.2, 0.9, 1.2, 'lord', -3)
    picture(room, 'z', 30, 1, -30, UPPER + 2.4, 0.9, 1.2, 'monk', 3)
    return room


def bedchamber():
    room = CastleRoom('bedchamber', east=True)
    room.cloth = '#b8506c'
    chamber(room, '#a85a7c', 'lattice', '#f0dcd8')
    rug(room, -27.3, 38.2, 5.8, 4.8, UPPER, tint='#ffc0d0')
    chandelier(room, -23.6, 42.4, 9.3, 11, 0.6, 6, 44)
    picture(room, 'x', -19.5, -1, 35.6, UPPER + 2.4, 1.1, 1.4, 'twins', 2)
    picture(room, 'x', -19.5, -1, 44.6, UPPER + 2.2, 0.9, 1.2, 'lady', -3)
    picture(room, 'z', 30, 1, -30, UPPER + 2.4, 0.9, 1.2, 'lady', 3)
    return room
