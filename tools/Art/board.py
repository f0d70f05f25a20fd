"""The dice board: an atoll at noon, its stones, what lies on them, and the dice."""
import math
import random

from kit import SPARK, Picture, box, ellipse, star


def tiles():
    # what a coin tile becomes when its player returns: shell, coral, gold
    for i, (m, rim) in enumerate((('cream', '#E8CFA4'), (('#FF9C86', '#D9604F', '#FFC9B4'), '#E87864'), ('gold', '#F0A92E'))):
        p = Picture(f'board/Board_Tile_{i}', size=(200, 190))
        p.fill(box(12, 30, 184, 154, 46), '#0F5A6E', .28)
        p.solid(box(8, 26, 184, 154, 46), m, 'warm', 8, (0, -26), (0, 0))
        p.solid(box(8, 8, 184, 146, 46), m, 'warm', 8, (0, -5), (0, 7))
        p.line(box(25, 24, 150, 114, 32), rim, 5)
        if i == 2:
            p.fill(SPARK, '#FFFFFF', at=(30, 26, 0, .9)).fill(SPARK, '#FFFFFF', at=(174, 134, 0, .7))
        p.save()


def coin(p, x, y, k=1, m='shellfish'):
    return p.solid(ellipse(0, 0, 66), m, 'warm', 10, (-5, -12), (3, 7), at=(x, y, 0, k)).solid(ellipse(0, 0, 42), m, 'warm', 6, (5, 9), (0, 0), at=(x, y, 0, k))


def kinds():
    def kind(n):
        return Picture(f'board/Board_Kind_{n}', 'icon')
    p = kind(0)  # start: a flag in a heap of sand
    p.solid('M40 216C70 176 186 176 216 216C200 232 56 232 40 216Z', 'thatch').solid('M98 30H114V204H98Z', 'wood').solid('M114 36C150 22 180 58 220 38L204 78L222 116C182 134 152 96 114 114Z', 'green')
    p.save()
    p = kind(1)  # a find: sack with a leaf
    p.solid('M86 76C60 60 70 34 92 40C104 26 152 26 164 40C186 34 196 60 170 76C222 112 232 168 206 206C190 230 66 230 50 206C24 168 34 112 86 76Z', 'purple').line('M84 80C110 92 146 92 172 80', 'gold', 16).line('M84 80C110 92 146 92 172 80', 'warm', 4, opacity=0)
    p.solid('M0 50C-44 26-40-26 0-56C40-26 44 26 0 50Z', 'leaf', at=(128, 156, 24, .74)).line('M112 184L140 132', 'leaf', 5)
    p.save()
    p = kind(2)
    coin(p, 128, 128, 1.42)
    p.solid(star(128, 126, 44, 21), 'gold', 'warm', 8)
    p.save()
    p = kind(3)  # treasure
    p.glow(128, 120, 124, 110, '#FFE27A', .9)
    for x, y in ((84, 104), (128, 88), (172, 104)):
        coin(p, x, y, .44, 'gold')
    p.solid('M34 118H222V204C222 216 214 222 204 222H52C42 222 34 216 34 204Z', 'red').solid('M28 108H228V136H28Z', 'gold').solid('M106 122H150V168C150 184 106 184 106 168Z', 'gold').fill(ellipse(128, 148, 8) + 'M124 150H132L135 168H121Z', '#42281F')
    p.save()
    p = kind(4)  # twice as much
    coin(p, 92, 152, 1.06)
    coin(p, 156, 116, 1.06, 'gold')
    p.solid('M0-52L46-4H20V48H-20V-4H-46Z', 'blue', at=(190, 188, 0, .92))
    p.save()
    p = kind(5)  # the bank: a jar that fills
    coin(p, 128, 44, .52, 'gold')
    p.solid('M84 82H172V104C222 126 236 176 206 216C190 232 66 232 50 216C20 176 34 126 84 104Z', 'teal').solid('M72 66H184V92H72Z', 'teal').line('M104 76H152', 'cold', 12).line('M50 156C80 172 176 172 206 156', 'gold', 12)
    p.save()


# Where the dots of a face lie, from its middle.
PIPS = {1: ((0, 0),), 2: ((-1, -1), (1, 1)), 3: ((-1, -1), (0, 0), (1, 1)), 4: ((-1, -1), (1, -1), (-1, 1), (1, 1)), 5: ((-1, -1), (1, -1), (0, 0), (-1, 1), (1, 1)), 6: ((-1, -1), (1, -1), (-1, 0), (1, 0), (-1, 1), (1, 1))}
# What lies left and right of a face that looks up. Opposite faces make seven.
BESIDE = {1: (2, 3), 2: (3, 1), 3: (1, 2), 4: (5, 6), 5: (6, 4), 6: (4, 5)}


def turned(v, axis, angle):
    """A point of space, turned round one of its axes."""
    a, b = [i for i in range(3) if i != axis]
    c, s = math.cos(math.radians(angle)), math.sin(math.radians(angle))
    out = list(v)
    out[a], out[b] = c * v[a] - s * v[b], s * v[a] + c * v[b]
    return out


def soft(points, r):
    """A closed line whose corners are round."""
    def toward(a, b):
        k = r / math.dist(a, b)
        return f'{a[0] + (b[0] - a[0]) * k:.1f} {a[1] + (b[1] - a[1]) * k:.1f}'
    n = len(points)
    return 'M' + 'L'.join(f'{toward(q, points[i - 1])}Q{q[0]:.1f} {q[1]:.1f} {toward(q, points[(i + 1) % n])}' for i, q in enumerate(points)) + 'Z'


def die(p, n, gold, cx, cy, half, tumble=0, w=12):
    """A cube seen from above, with face n up unless it tumbles. `half` is half its edge."""
    left, right = BESIDE[n]
    faces = {n: (0, 0, 1), 7 - n: (0, 0, -1), left: (1, 0, 0), 7 - left: (-1, 0, 0), right: (0, 1, 0), 7 - right: (0, -1, 0)}

    def seen(v):
        """Across, down, and toward the one who looks."""
        x, y, z = turned(turned(turned(turned(v, 0, tumble), 2, 58), 1, -50), 0, tumble / 3)
        return y, -z, x

    def flat(v):
        x, y, _ = seen(v)
        return cx + x * half, cy + y * half
    paints = ('#FFE98A', '#FFC73A', '#D98A1C') if gold else ('#FFFFFF', '#F3E2C6', '#D2B692')
    shown, corners = [], set()
    for number, normal in faces.items():
        if seen(normal)[2] < 0:
            continue
        u, v = [tuple(float(k == i) for k in range(3)) for i in range(3) if not normal[i]]
        at = lambda a, b, normal=normal, u=u, v=v: tuple(normal[i] + a * u[i] + b * v[i] for i in range(3))
        square = [at(a, b) for a, b in ((-1, -1), (1, -1), (1, 1), (-1, 1))]
        corners.update(square)
        shown.append((number, normal, at, [flat(q) for q in square]))
    # The nearest corner lies within the others.
    corners.remove(max(corners, key=lambda q: seen(q)[2]))
    rim = sorted(corners, key=lambda q: math.atan2(flat(q)[1] - cy, flat(q)[0] - cx))
    outline = soft([flat(q) for q in rim], half * .2)
    p.count += 1
    name = f'die{p.count}'
    p.define(f'    <clipPath id="{name}"><path d="{outline}"/></clipPath>').group(clip=name)
    # The light comes from above and the left.
    order = sorted(shown, key=lambda f: seen(f[1])[1] * 2 + seen(f[1])[0])
    for i, (number, normal, at, square) in enumerate(order):
        d = 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in square) + 'Z'
        p.fill(d, paints[i]).line(d, '#FFF6CF' if gold else '#FFFFFF', w * .6)
        (ox, oy), (ux, uy), (vx, vy) = flat(normal), flat(at(1, 0)), flat(at(0, 1))
        matrix = f'matrix({ux - ox:.1f} {uy - oy:.1f} {vx - ox:.1f} {vy - oy:.1f} {ox:.1f} {oy:.1f})'
        r = .3 if number == 1 else .19
        dots = ''.join(f'M{x * .52 - r:.2f} {y * .52:.2f}a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0Z' for x, y in PIPS[number])
        p.fill(dots, '#E8484A' if number == 1 else '#8A4A14' if gold else '#42281F', at=matrix)
    return p.end().line(outline, 'warm', w)


def dice():
    """Six faces at rest, and eight moments of a throw."""
    for gold in (0, 1):
        name = 'board/Board_GoldDie' if gold else 'board/Board_Die'
        for n in range(1, 7):
            die(Picture(f'{name}_{n}', size=(384, 350)).fill(ellipse(214, 290, 140, 40), '#0F3A4E', .25), n, gold, 190, 170, 100).save()
        for i in range(8):
            die(Picture(f'{name}Spin_{i}', size=(512, 512)), (3, 5, 1, 6, 2, 4, 6, 1)[i], gold, 256, 256, 128, i * 45 + 15, 14).save()


def shore(p, r, w, h, rough, c, opacity=1):
    """A shore is never straight."""
    points = []
    for i in range(34):
        a = i / 34 * math.tau
        x, y = (math.copysign(abs(v) ** .34, v) for v in (math.cos(a), math.sin(a)))
        k = 1 + (r.random() - .5) * rough
        points.append((589 + x * w / 2 * k, 800 + y * h / 2 * k))

    def middle(i):
        (a, b), (c, d) = points[i % 34], points[(i + 1) % 34]
        return f'{(a + c) / 2:.0f} {(b + d) / 2:.0f}'
    d = 'M' + middle(33) + ''.join(f'Q{x:.0f} {y:.0f} {middle(i)}' for i, (x, y) in enumerate(points)) + 'Z'
    return p.add(f'  <path fill="{c}" fill-opacity="{opacity:g}" d="{d}"/>')


def wave(p, x, y, k, opacity=.5):
    return p.line('M0 0q14-14 28 0t28 0t28 0', '#FFFFFF', 6 * k, (round(x), round(y), 0, round(k, 2)), opacity)


def atoll():
    import plants
    r = random.Random(9)
    p = Picture('board/Board_Atoll', size=(1178, 2094))
    p.gradient('sea', (0, '#7FE0DC'), (.5, '#41BFD2'), (1, '#2A8FC0'))
    p.define('    <radialGradient id="lagoon"><stop offset="0" stop-color="#C9FFF0"/><stop offset="1" stop-color="#7CE4DA"/></radialGradient>')
    # It ends with the paper, whose lower corners are round.
    edge = 'M0 0H1178V2040a54 54 0 0 1 -54 54H54a54 54 0 0 1 -54 -54Z'
    p.define(f'    <clipPath id="paper"><path d="{edge}"/></clipPath>').group(clip='paper')
    p.add(f'  <path fill="url(#sea)" d="{edge}"/>')
    for _ in range(34):
        wave(p, r.random() * 1180, r.random() * 2160, .7 + r.random() * .7)
    for w, h, rough, c, opacity in ((1210, 1400, .016, '#FFFFFF', .35), (1172, 1362, .016, '#FFFFFF', .8), (1142, 1332, .014, '#EFD08E', 1), (1118, 1304, .012, '#FFEFC2', 1),
                                    (716, 884, .03, '#E9C887', 1), (694, 862, .03, '#FFFFFF', .8), (668, 836, .03, 'url(#lagoon)', 1)):
        shore(p, r, w, h, rough, c, opacity)
    for x, y in ((-230, -300), (170, -330), (-260, 250), (190, 300), (-60, -250), (240, -40)):
        wave(p, 589 + x, 800 + y, .8, .85)
    for y, rx, ry, c, opacity in ((18, 232, 178, '#FFFFFF', .8), (12, 216, 163, '#F0D390', 1), (0, 208, 153, '#FFEFC2', 1)):
        p.fill(ellipse(589, 800 + y, rx, ry), c, opacity)
    for x, y, k, flip in ((428, 770, .5, False), (742, 760, .42, True)):
        p.group((x - 256 * k * (-1 if flip else 1), y - 430 * k, 0, k, flip))
        plants.cycad(p)
        p.end()
    p.solid(ellipse(589, 830, 156, 96), ('#C9553F',) * 3, 'warm', 8, (0, 0), (0, 0)).solid(ellipse(589, 820, 156, 96), ('#FF7F6B',) * 3, 'warm', 8, (0, 0), (0, 0))
    p.add(f'  <path fill="none" stroke="#FFE08A" stroke-width="12" stroke-dasharray="34 22" stroke-linecap="round" d="{ellipse(589, 820, 122, 72)}"/>')
    p.end().save()


def sea():
    """Around the board, in the shade of its screen. One stands next to the other."""
    import plants
    r = random.Random(4)
    p = Picture('board/Board_Sea', size=(1600, 2688))
    p.gradient('deep', (0, '#5FC4CC'), (.5, '#3399B8'), (1, '#226F9E'))
    p.add('  <path fill="url(#deep)" d="M0 0H1600V2688H0Z"/>')
    for _ in range(52):
        wave(p, 40 + r.random() * 1400, 40 + r.random() * 2600, .8 + r.random() * 1.1, .4)
    for x, y, k in ((420, 700, 1), (1160, 1500, .8), (380, 2250, .7)):
        for rx, ry, c, opacity in ((300, 130, '#FFFFFF', .3), (262, 108, '#FFFFFF', .7), (244, 96, '#EFD08E', 1), (232, 86, '#FFEFC2', 1)):
            p.fill(ellipse(0, 0, rx, ry), c, opacity, (x, y, 0, k))
        for dx, dy, size, flip in ((-70, -6, .9, False), (70, 16, .75, True)):
            p.group((x + k * (dx + 256 * size * (1 if flip else -1)), y + k * (dy - 430 * size), 0, round(k * size, 3), flip))
            plants.cycad(p)
            p.end()
    p.fill('M0 0H1600V2688H0Z', '#1F140E', .3).save()


def double():
    """The next coins count twice."""
    p = Picture('board/Dice_Double_Icon', 'icon')
    die(p, 5, True, 82, 86, 43, w=10)
    die(p, 6, True, 164, 162, 50, w=10)
    p.save()


def make():
    double()
    tiles()
    kinds()
    dice()
    atoll()
    sea()
