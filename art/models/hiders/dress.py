"""Imports all clothes that fit every hider. The pieces have their bone weights. Those for the left and right side share a texture."""
from arms import *
from coats import *
from legs import *
from trimmings import *
