"""Imports all keepsakes and equipment. The thing on the back makes each hider easy to recognise."""
from animals import *
from instruments import *
from kitchen import *
from luggage import *
from nature import *
from tools import *
