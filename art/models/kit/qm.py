"""Imports everything that a script for a model needs."""
import math
import os
import time

import bpy
import numpy as np
from mathutils import Matrix, Quaternion, Vector

from vec import *
from shapes import *
from sdf import *
from surface import *
from images import *
from figure import *
from skeleton import *
from places import public, work
