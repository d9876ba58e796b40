"""Clothes that fit every hider, in one import. Pieces come with their bone weights; pairs share one painted half."""
from arms import *
from coats import *
from legs import *
from trimmings import *
