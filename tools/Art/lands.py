"""Where things lie on the five maps.

The places of eggs, ruler and home are the game's. Ways join them, and one leads to the sight of the map. Waters lie where nobody has to
cross them; reeds and stones line their shores, and woods stand behind. Between the woods there is open grass for the animals.
"""
import math
import random

EGGS, RULER, SIGHT = ((14, 16), (30, -24), (-22, -50)), (-74.9, 29.5), (-5, 39)
WAYS = (
    ((0, -2), (1, 1), (4.4, 5.4), (8.6, 9.6), (13, 14.6), (17.5, 19.4), (17.2, 25), (13.4, 31), (14, 40), (20, 52), (22, 66), (16, 82), (18, 100), (16, 120)),
    ((0, -2), (5, -5), (12, -8), (18, -14), (25, -20), (30, -24), (38, -28), (50, -30), (64, -26), (80, -30), (110, -28)),
    ((0, -2), (-3, -10), (-4, -20), (-10, -30), (-16, -42), (-22, -50), (-28, -60), (-30, -74), (-26, -96)),
    ((0, -2), (-6, 2), (-14, 2), (-26, 7), (-38, 9), (-50, 14), (-62, 21), (-69, 25.6), (-74, 28), (-79, 33), (-78, 40), (-72, 48), (-74, 60), (-80, 76), (-78, 96), (-82, 120)),
    ((13.4, 31), (10, 33.4), (5, 34), (-2, 37)))
# Waters, craters and chasms of each map: place, size, and whether they are long.
WATERS = (
    ((-11, 19, .78, False), (-29, -15, 1.15, False), (36, 2, 1.05, False), (52, 44, 2, False), (76, 60, 1.3, True), (9, -44, 1.25, True), (-46, 44, 1.5, True), (-70, -34, 1.7, False), (62, -62, 1.8, False), (-24, 84, 1.5, False), (90, 8, 1.2, True), (-100, 4, 1, False)),
    ((27, 31, .9, False), (-24, -22, 1, True), (44, -4, 1.3, False), (4, -30, .7, False), (-38, 52, 1.7, False), (64, 70, 1.9, False), (-66, -56, 2, False), (46, -66, 1.5, True), (88, 26, 1, False), (-96, -14, 1.1, False), (-20, 92, 1.2, True)),
    ((-24, 25, .95, False), (33, 6, 1.2, True), (6, -33, 1, False), (-48, -24, 1.9, False), (48, 56, 1.7, False), (72, -56, 1.9, False), (24, -66, 1.1, True), (-50, 62, 1.4, True), (88, 14, 1.4, False), (-12, 92, 1.5, False), (-92, -66, 1.3, False)),
    ((-14, 21, .7, True), (28, 30, 1, True), (-34, -16, 1.2, True), (46, -2, 1.1, False), (10, -42, 1.2, False), (58, 50, 1.8, True), (-52, 50, 1.7, False), (-70, -48, 1.9, True), (56, -64, 1.7, False), (-18, 86, 1.4, True), (94, 20, 1.2, True)),
    ((26, 4, .8, False), (-20, -19, .95, True), (-30, 30, 1.1, False), (44, 30, 1.6, True), (14, -50, 1.5, False), (64, 72, 1.6, False), (-62, -36, 1.8, False), (72, -60, 1.8, True), (-54, 78, 1.5, True), (92, 6, 1.1, False), (-98, 2, 1, True)))
# No animal lives farther away.
FARTHEST = 76
# Half their width and depth at size 1.
BROAD, LONG = (7.4, 5), (8.5, 3.7)
# What stands tall in a wood, what grows at its edge, and what lines a shore, each with its size
OTHERS = ((('Field{0}_Tree', 1.3), ('Field{0}_Tree', 1.05), ('Field{0}_Rock', 1.25)), (('Field{0}_Bush', 1), ('Field{0}_Rock', .85), ('Field{0}_Bush', .8)),
          (('Field{0}_Rock', .6), ('Field{0}_Bush', .7), ('Field{0}_Rock', .45)))
WOODS = (
    ((('Field0_Tree', 1.25), ('Field0_Tree', 1.1), ('Plant_Cycad', 2.1)), (('Field0_Bush', .95), ('Plant_Fern', 1.6), ('Field0_Rock', .9)), (('Field0_Reed', 1), ('Field0_Reed', .8), ('Plant_Fern', 1.2))),
    *4 * (OTHERS,))
# The sight of each map: pictures around its middle
SIGHTS = (
    (('Field0_Bones', 0, -1, 2.5), ('Field0_Rock', -8.4, -1, 1), ('Field0_Bush', 7.4, 3, 1), ('Field0_Bush', -6.4, 4.4, 1.1), ('Plant_Fern', 6.6, -2.6, 1.5), ('Plant_Fern', -5.2, -3.4, 1.3)),
    (('Field1_Landmark', 0, -1.6, 2.3), ('Field1_Rock', -11.6, 4, 1.1), ('Field1_Rock', 11.4, 4.6, .9), ('Field1_Rock', -12.4, -3.4, .7), ('Field1_Rock', 9.4, 8, 1.2), ('Field1_Rock', -8, 8.6, .8)),
    (('Field2_Landmark', 0, -1, 3), ('Field2_Bush', -9, 3, 1.2), ('Field2_Bush', 9, 3.4, 1.3), ('Field2_Bush', 10.8, -.6, .9), ('Field2_Rock', -9.6, -1.4, .9)),
    (('Field3_Landmark', 0, -1, 2.9), ('Field3_Bush', -8.6, 2, 1.4), ('Field3_Bush', 8.4, 2.4, 1.5), ('Field3_Bush', 10.4, -.8, .9), ('Field3_Bush', -10, -1.6, 1), ('Field3_Bush', 0, 4.6, 1.6)),
    (('Field4_Landmark', 0, -1.4, 2.6), ('Field4_Rock', 9, 3, 1.1), ('Field4_Rock', 12.4, 6, .8), ('Field4_Rock', 15, 9, .6), ('Field4_Tree', -8.6, 3, 1.2), ('Field4_Bush', -9.4, -1.4, .9)))


def curve(points):
    """Softly through all points, in pieces as long as the bend allows."""
    fine = []
    for i, (b, c) in enumerate(zip(points, points[1:])):
        a, d = points[max(0, i - 1)], points[min(len(points) - 1, i + 2)]
        for k in range(10):
            t = k / 10
            fine.append(tuple(.5 * (2 * b[j] + (c[j] - a[j]) * t + (2 * a[j] - 5 * b[j] + 4 * c[j] - d[j]) * t * t + (3 * b[j] - a[j] - 3 * c[j] + d[j]) * t ** 3) for j in (0, 1)))
    fine.append(points[-1])
    kept = [fine[0]]
    for at, after in zip(fine[1:], fine[2:]):
        bend = math.atan2(after[1] - at[1], after[0] - at[0]) - math.atan2(at[1] - kept[-1][1], at[0] - kept[-1][0])
        if abs(math.remainder(bend, math.tau)) > .16 or math.dist(kept[-1], at) > 5:
            kept.append(at)
    return kept + [fine[-1]]


def before(goal, units):
    k = 1 - units / math.hypot(*goal)
    return goal[0] * k, goal[1] * k


CURVES = [curve(way) for way in WAYS]
# place and size of worn ground
WORN = [(*egg, .7) for egg in EGGS] + [(*before(egg, 4.6), .92) for egg in EGGS] + [(RULER[0] + 1.3, RULER[1] - 1.1, 1.36), (*SIGHT, 1.3)]


def beside(way, x, y):
    """How far a place lies from a way."""
    def to(a, b):
        u, v = b[0] - a[0], b[1] - a[1]
        t = min(1, max(0, ((x - a[0]) * u + (y - a[1]) * v) / (u * u + v * v or 1)))
        return math.hypot(x - a[0] - u * t, y - a[1] - v * t)
    return min(map(to, way, way[1:]))


def is_free(x, y, r):
    """Neither worn ground nor home, a way or the sight."""
    return all(math.hypot(x - a, (y - b) * 1.3) > 6.2 * k + r for a, b, k in WORN) and math.hypot(x, y) > 8 + r \
        and math.hypot(x - SIGHT[0], (y - SIGHT[1]) * 1.2) > 11 + r and all(beside(way, x, y) > 1.9 + r for way in CURVES)


def shape(size, is_long):
    a, b = LONG if is_long else BROAD
    return a * size, b * size


def from_shore(water, x, y):
    """0 in the middle of a water, 1 on its shore."""
    a, b = shape(*water[2:])
    return math.hypot((x - water[0]) / a, (y - water[1]) / b)


class Land:
    """One map. What stands on it, and where no animal goes: circles of middle and radius, those of the waters by themselves."""

    def __init__(self, level):
        self.r, self.level = random.Random(level * 7 + 2), level
        self.waters, self.things, self.wet, self.closed = WATERS[level], [], [], []
        for water in self.waters:
            (a, b), (x, y) = shape(*water[2:]), water[:2]
            assert all(beside(way, x, y) > b * .9 for way in CURVES) and all(beside(((0, 0), goal), x, y) > b for goal in (*EGGS, RULER)), water
            self.wet += [(x + side * (a - b), y, b + .6) for side in (-1, 0, 1)]
        # Dens, and where groups stand before them
        self.closed += [(*egg, 4.5) for egg in EGGS] + [(*before(goal, 7), 3) for goal in (*EGGS, RULER)] + [(*RULER, 9), (0, 0, 2.6), (*SIGHT, 9.5), (SIGHT[0], SIGHT[1] + 9, 7)]
        for name, x, y, size in SIGHTS[level]:
            self.put(name, size, SIGHT[0] + x, SIGHT[1] + y)
        for water in self.waters:
            self.shore(water)
        self.waysides()
        self.woods()

    def put(self, name, size, x, y, is_tall=False):
        flip = self.r.random() < .5 and 'Landmark' not in name and 'Bones' not in name
        self.things.append((name.format(self.level), x, y, size * self.r.uniform(.92, 1.06), flip))
        if is_tall:
            # Who stands behind a tree is not seen.
            self.closed.append((x, y + 2.2, 2.4))

    def is_open(self, x, y, r, apart=0):
        # Map 2 has a volcano there.
        if self.level == 1 and abs(x) < 25 and y > 103:
            return False
        return is_free(x, y, r) and all(from_shore(water, x, y) > 1 + (r + .4) / shape(*water[2:])[1] for water in self.waters) \
            and (not apart or all(math.hypot(x - u, (y - v) * 1.2) > apart for _, u, v, _, _ in self.things))

    def shore(self, water):
        """Reeds and stones in families at the edge, trees behind. The near side stays open to whoever wants to drink."""
        r, (x, y), (a, b) = self.r, water[:2], shape(*water[2:])
        tall, _, low = WOODS[self.level]

        def at(degrees, away):
            t = math.radians(degrees)
            return x + math.cos(t) * (a + away), y + math.sin(t) * (b + away)
        for start, step in ((r.uniform(150, 200), 13), (r.uniform(-50, 0), 13), (r.uniform(235, 265), 9)):
            for i in range(r.randint(2, 4)):
                name, size = low[i % len(low)]
                u, v = at(start + i * step * 6 / b ** .8, .35)
                if is_free(u, v, .4):
                    self.put(name, size, u, v)
        turn = r.uniform(20, 50)
        while turn < 150:
            u, v = at(turn, r.uniform(1.6, 3))
            if r.random() < .8 and self.is_open(u, v, .6, 2.2) and is_free(u, v + 4, 0):
                self.put(*r.choice(tall), u, v, True)
            turn += r.uniform(24, 38) * 6 / a

    def waysides(self):
        """Low things, now on the left, now on the right."""
        r, side = self.r, 1
        for way in WAYS[:4]:
            left = r.uniform(6, 9)
            for (x, y), (u, v) in zip(way, way[1:]):
                length = math.dist((x, y), (u, v))
                while left < length:
                    k, away = left / length, side * r.uniform(2.5, 3.1)
                    name, size = r.choice(WOODS[self.level][1])
                    at = x + (u - x) * k - (v - y) / length * away, y + (v - y) * k + (u - x) / length * away
                    if self.is_open(*at, .2, 2):
                        self.put(name, size * .65, *at)
                    left, side = left + r.uniform(6, 11), -side
                left -= length

    def woods(self):
        """Small groves around home, real woods farther away, and a belt of them around the map."""
        r, groves = self.r, []
        for _ in range(3000):
            x, y = r.uniform(-124, 124), r.uniform(-100, 124)
            home, rim = math.hypot(x, y), abs(x) > 104 or not -86 < y < 110
            size = r.uniform(1.6, 2.4) if home < 32 else r.uniform(6, 9) if rim else r.uniform(3, 7.5)
            apart = 7.5 if home < 32 else 1.5 if rim else 8
            hides_water = any(from_shore(water, x, y + size * .5 + 4) < 1.1 for water in self.waters)
            if hides_water or not self.is_open(x, y, size * .8) or any(math.hypot(x - u, y - v) < size + k + apart for u, v, k in groves) or not self.leaves_room(x, y, size):
                continue
            groves.append((x, y, size))
            self.grove(x, y, size, 3.4 if rim else 2.5)

    def leaves_room(self, x, y, size):
        """Each animal lives at its own distance from home, in its own quarter. Everywhere a good part of that arc stays open to it."""
        home, quarter, closed = math.hypot(x, y), math.atan2(y, x) // (math.pi / 2) * math.pi / 2, [*self.closed, (x, y + 1.6, size + 1.6)]
        for far in range(int(home - size), int(min(home + size + 4, FARTHEST)), 2):
            arc = [(far * math.cos(quarter + turn * math.pi / 60), far * math.sin(quarter + turn * math.pi / 60)) for turn in range(30)]
            if sum(all(math.hypot(u - a, v - b) > r + 2 for a, b, r in self.wet) and all(math.hypot(u - a, v - b) > r + 1 for a, b, r in closed) for u, v in arc) < 11:
                return False
        return True

    def grove(self, x, y, size, apart):
        r, (tall, low, _) = self.r, WOODS[self.level]
        self.closed.append((x, y + 1.6, size + 1.6))
        for _ in range(int(size * size * 1.6)):
            turn, far = r.uniform(0, math.tau), r.random() ** .5
            u, v = x + math.cos(turn) * far * size * 1.15, y + math.sin(turn) * far * size * .85
            if not self.is_open(u, v, .5, apart if far < .6 else apart - .4):
                continue
            # Low things stand in front, or nobody would see them. Nor may a tree hide a way or a fight.
            name, k = r.choice(low if far > .6 and v < y + size * .3 or not is_free(u, v + 4, 0) else tall)
            self.put(name, k, u, v)
