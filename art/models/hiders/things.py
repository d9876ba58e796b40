"""Keepsakes and gear, in one import: what a hider carries on the back tells who it is."""
from animals import *
from instruments import *
from kitchen import *
from luggage import *
from nature import *
from tools import *
