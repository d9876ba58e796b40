"""Where finished files and work in progress go."""
import os

ROOT = os.path.abspath(os.path.join(os.path.dirname(__file__), '..', '..', '..'))
PUBLIC = os.path.join(ROOT, 'public')
WORK = os.path.join(ROOT, 'art', '.work')


def public(*names):
    """The path of a file that the game loads; its folder is made."""
    return _made(os.path.join(PUBLIC, *names))


def work(*names):
    """The path of a file that is only needed while making others; the folder is not under version control."""
    return _made(os.path.join(WORK, *names))


def _made(path):
    os.makedirs(os.path.dirname(path), exist_ok=True)
    return path
