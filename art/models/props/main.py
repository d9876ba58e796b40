"""Builds all props, crystals, marks on the floor, and the camera rig."""
import os
import runpy

for script in ('lights', 'crystal', 'carried', 'marks', 'rolecamera'):
    runpy.run_path(os.path.join(os.path.dirname(__file__), script + '.py'), run_name='__main__')
