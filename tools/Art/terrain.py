"""The ground of the tribes' fields as `Terrain` of the server makes it, which is the same for ever."""
SIDE = 100
TILES = SIDE * SIDE
GRASS, SAND, TREE, STONE, RUIN, WATER = range(6)
OBSTACLES = ((TREE, 10, 9), (STONE, 5, 5), (WATER, 3, 12), (RUIN, 2, 3))
EVEN, ODD = ((0, -1), (1, -1), (1, 0), (0, 1), (-1, 0), (-1, -1)), ((0, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0))


class Chance:
    """Numbers as .NET draws them from a seed."""
    MOST = 2147483647

    def __init__(self, seed):
        last, next_ = 161803398 - seed, 1
        self.row = row = [0] * 56
        row[55] = last
        for i in range(1, 55):
            at = 21 * i % 55
            row[at] = next_
            next_ = last - next_
            if next_ < 0:
                next_ += self.MOST
            last = row[at]
        for _ in range(4):
            for i in range(1, 56):
                row[i] -= row[1 + (i + 30) % 55]
                if row[i] < 0:
                    row[i] += self.MOST
        self.a, self.b = 0, 21

    def next(self, below):
        self.a, self.b = self.a % 55 + 1, self.b % 55 + 1
        drawn = self.row[self.a] - self.row[self.b]
        if drawn == self.MOST:
            drawn -= 1
        if drawn < 0:
            drawn += self.MOST
        self.row[self.a] = drawn
        return int(drawn * (1 / self.MOST) * below)


def beside(tile):
    """By direction; none beyond the edge."""
    x, y = tile % SIDE, tile // SIDE
    return [(x + u) + (y + v) * SIDE if 0 <= x + u < SIDE and 0 <= y + v < SIDE else None for u, v in (ODD if x & 1 else EVEN)]


def grow(states, state, size, chance):
    patch = [chance.next(TILES)]
    if states[patch[0]] != GRASS:
        return 0
    states[patch[0]] = state
    tries = 0
    while len(patch) < size and tries < 4 * size:
        tries += 1
        tile = patch[chance.next(len(patch))]
        there = beside(tile)[chance.next(6)]
        if there is not None and states[there] == GRASS:
            states[there] = state
            patch.append(there)
    return len(patch)


def steps(x, y, u, v):
    """From tile to tile."""
    a, b = x - u, (y - (x >> 1)) - (v - (u >> 1))
    return max(abs(a), abs(b), abs(a + b))


def lay(field):
    """The state of each tile, row by row."""
    chance, states = Chance(field * 7919), [GRASS] * TILES
    left = TILES * 15 // 100
    while left > 0:
        lot = chance.next(sum(weight for _, weight, _ in OBSTACLES))
        for state, weight, largest in OBSTACLES:
            lot -= weight
            if lot < 0:
                break
        left -= grow(states, state, min(left, 1 + chance.next(largest)), chance)
    left = TILES // 10
    while left > 0:
        left -= grow(states, SAND, min(left, 10 + chance.next(30)), chance)
    for tile in range(TILES):
        if steps(tile % SIDE, tile // SIDE, SIDE // 2, SIDE // 2) <= 4:
            states[tile] = GRASS
    waiting = [SIDE // 2 + SIDE // 2 * SIDE]
    reached = set(waiting)
    while waiting:
        for there in beside(waiting.pop()):
            if there is not None and there not in reached and states[there] in (GRASS, SAND):
                reached.add(there)
                waiting.append(there)
    return [TREE if state in (GRASS, SAND) and tile not in reached else state for tile, state in enumerate(states)]
