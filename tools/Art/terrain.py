"""The ground of the tribes' fields, as the server lays it."""
import os
import subprocess

SIDE = 100
GRASS, SAND, TREE, STONE, RUIN, WATER = range(6)
EVEN, ODD = ((0, -1), (1, -1), (1, 0), (0, 1), (-1, 0), (-1, -1)), ((0, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0))


def fields():
    """The states of each field's tiles, row by row."""
    told = subprocess.run(['dotnet', 'run', os.path.join(os.path.dirname(__file__), 'terrain.cs')], check=True, capture_output=True, text=True)
    return [[int(state) for state in line] for line in told.stdout.split()]


def beside(tile):
    """By direction; none beyond the edge."""
    x, y = tile % SIDE, tile // SIDE
    return [(x + u) + (y + v) * SIDE if 0 <= x + u < SIDE and 0 <= y + v < SIDE else None for u, v in (ODD if x & 1 else EVEN)]
