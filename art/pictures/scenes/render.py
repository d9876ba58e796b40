"""Renders and paints scenes: blender -b --python render.py -- <quality> <folder> <scene> [<scene> …]

A scene is a module in set/ with SIZE and build(). It can also have DEPTH (nearest and farthest mist), POSTER (options for large
pictures) or PAINT (options for small ones), CLEAR (no background), FINE (how much larger it is rendered) and SAMPLES. build may return
positions in the picture that effects need; they are printed. A quality of .3 gives a quick preview.
"""
import importlib
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

from PIL import Image  # noqa: E402
from kit import painter, poster, shapes, stage  # noqa: E402


def main(quality, folder, names):
    os.makedirs(folder, exist_ok=True)
    for name in names:
        scene = importlib.import_module('set.' + name)
        shapes.forget_materials()
        shapes.chance.seed(7)
        stage.start(*scene.SIZE, quality, getattr(scene, 'CLEAR', False), getattr(scene, 'FINE', 1.0), getattr(scene, 'SAMPLES', 24))
        marks = scene.build()
        passes = stage.render(*getattr(scene, 'DEPTH', (9, 75)))
        picture = poster.finish(passes, **scene.POSTER) if hasattr(scene, 'POSTER') else painter.paint(passes, **getattr(scene, 'PAINT', {}))
        mode = 'RGBA' if getattr(scene, 'CLEAR', False) else 'RGB'
        pixels = (picture[..., :len(mode)] * 255 + .5).astype('uint8')
        Image.fromarray(pixels, mode).resize(scene.SIZE, Image.LANCZOS).save(os.path.join(folder, name + '.png'))
        print('PAINTED', name, marks or '')


arguments = sys.argv[sys.argv.index('--') + 1:]
main(float(arguments[0]), arguments[1], arguments[2:])
