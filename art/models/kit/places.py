"""Paths of finished and temporary files, and the options of a script."""
import os
import sys

ROOT = os.path.abspath(os.path.join(os.path.dirname(__file__), '..', '..', '..'))
PUBLIC = os.path.join(ROOT, 'public')
WORK = os.path.join(ROOT, 'art', '.work')


def public(*names):
    """Returns the path of a file that the game loads, and creates its folder."""
    return _made(os.path.join(PUBLIC, *names))


def work(*names):
    """Returns the path of a temporary file. The folder isn't under version control."""
    return _made(os.path.join(WORK, *names))


def options():
    """The options of the command line: --quality=3 --look gives dict(quality='3', look='')."""
    words = sys.argv[sys.argv.index('--') + 1 :] if '--' in sys.argv else []
    return dict((word.lstrip('-').split('=') + [''])[:2] for word in words)


def _made(path):
    os.makedirs(os.path.dirname(path), exist_ok=True)
    return path
