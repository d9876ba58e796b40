"""Writes all clips of hiders and puppets to one file: `npm run art -- models hiders/clips`.

Each clip is as long as the game waits for it, and its movements match the times of the game's effects and sounds.
"""
import os

from body import BONES
from falling import down
from feeling import feeling
from hiding import hiding
from moods import MoodyClips
from moving import moving
from poses import Stage
from puppetry import puppets
from record import place
from resting import standing
from using import using
from working import working


def main():
    clips = MoodyClips(BONES)
    stage = Stage(clips)
    for group in (moving, standing, down, working, using, hiding, feeling, puppets):
        group(stage)
    path = place('hider_clips.glb')
    clips.write(path)
    print('hider_clips.glb: %d clips, %d KB' % (len(clips.info), os.path.getsize(path) // 1024))


if __name__ == '__main__':
    main()
