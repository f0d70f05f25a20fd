"""What every picture shares: the canvas, the materials and the light.

The light is never painted by eye. `solid` lays three copies of one shape over each other, so that
a shade crescent appears below and a light crescent above, always of the right width.
"""
import math
import os

ART = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'assets', 'art')

# base, shade, light
MATERIALS = dict(
    thatch=('#E5B65A', '#BC843B', '#F8DC92'), wood=('#A9713F', '#7A4C30', '#CC9760'),
    hide=('#C98A52', '#96603A', '#E8B67C'), bone=('#F4E8CF', '#CDB795', '#FFFFFF'),
    clay=('#D08860', '#9C5A45', '#EDB48C'), gold=('#FFC73A', '#D98A1C', '#FFF0A0'),
    leaf=('#7CC243', '#4E9438', '#B5E36A'), moss=('#8DBB4E', '#5F8C3C', '#BCDD78'),
    pine=('#3F9A6B', '#2A6B52', '#7CCB93'), grass=('#B4CF4A', '#7F9C30', '#DDEB88'),
    stone=('#A9A5B5', '#7C7690', '#D2CFDB'), darkstone=('#7F7A92', '#58526E', '#A8A3B8'),
    night=('#4A4560', '#2F2B45', '#6E6888'), mud=('#9A7A5C', '#6E5340', '#BFA080'),
    ice=('#9FDDF5', '#5FAEDB', '#E6FAFF'), snow=('#F4FBFF', '#C2DDF0', '#FFFFFF'),
    metal=('#9FB2C6', '#687A96', '#DCE8F2'), copper=('#E08A5A', '#A8573C', '#FFC29A'),
    teal=('#3CC7C0', '#1E8894', '#B4FFF0'), blue=('#4FA6F0', '#2D6CC0', '#A8DCFF'),
    purple=('#9A6BE0', '#6A41B0', '#CDB0FF'), pink=('#FF7FA0', '#D24C7E', '#FFC0CC'),
    red=('#E8484A', '#B02A42', '#FF8E80'), meat=('#D9534A', '#A3343D', '#F58A76'),
    fire=('#FF7A2A', '#D23A22', '#FFD75A'), amber=('#FFA928', '#D0701C', '#FFE27A'),
    green=('#5FC85A', '#2F8F4A', '#B8F08A'), cream=('#FFF3DA', '#E2C9A6', '#FFFFFF'),
    paper=('#FFF8E9', '#DDBF90', '#FFFFFF'), shellfish=('#F2A65A', '#C46B3E', '#FFD59A'),
)
INKS = dict(warm='#42281F', leaf='#28402A', stone='#352F48', cold='#1F3A5A', fire='#5A1A1E', purple='#35205A')
INK_OF = dict(
    leaf='leaf', moss='leaf', pine='leaf', grass='leaf', green='leaf', stone='stone', darkstone='stone', night='stone',
    ice='cold', snow='cold', metal='cold', teal='cold', blue='cold', purple='purple', pink='purple',
    red='fire', meat='fire', fire='fire')


def ink_of(material):
    return INKS[INK_OF.get(material, 'warm')]


def colour(c):
    return c if c.startswith('#') else MATERIALS[c][0]


def num(v):
    return f'{v:.1f}'.rstrip('0').rstrip('.') if isinstance(v, float) else str(v)


def place(x, y, turn=0, scale=1, flip=False):
    t = f'translate({num(x)} {num(y)})'
    if turn:
        t += f' rotate({num(turn)})'
    if flip:
        t += f' scale({-scale:g} {scale:g})'
    elif scale != 1:
        t += f' scale({scale:g})'
    return t


# Where the parts of a creature meet their rig.
RIG = (256, 292)


def opening(width, height, ground=None, ppu=None, border=None):
    a = f' data-ppu="{ppu}"' if ppu else ''
    if ground:
        a += f' data-pivot="{ground[0] / width:.4g} {1 - ground[1] / height:.4g}"'
    if border:
        a += f' data-border="{border}"'
    return ('<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
            f'width="{width}" height="{height}" viewBox="0 0 {width} {height}"{a}>\n')


def turned(v, turn, scale, flip):
    """A direction on the canvas, as a turned and scaled piece sees it."""
    a = math.radians(-turn)
    x, y = v[0] * math.cos(a) - v[1] * math.sin(a), v[0] * math.sin(a) + v[1] * math.cos(a)
    return round((-x if flip else x) / scale, 1), round(y / scale, 1)


def spot(at):
    return place(*at) if isinstance(at, tuple) else at or ''


class Picture:
    """An SVG file in the making. Anything added later lies above.

    `ground` is the point that stands where the game puts the object, `ppu` the pixels of one world unit.
    """
    # canvas, line, toward the sun, moved back, pixels of a world unit
    KINDS = dict(
        skin=(512, 8, (0, -8), (0, 6), 160), object=(512, 8, (-7, -11), (4, 6), 200),
        icon=(256, 11, (-7, -12), (4, 7), None), small=(256, 8, (-5, -8), (3, 5), 420))

    def __init__(self, name, kind='object', size=None, ground=None, ppu=None, border=None):
        canvas, self.weight, self.up, self.down, usual = self.KINDS[kind]
        self.name, self.ppu, self.border = name, ppu or usual, border
        self.ground = RIG if kind == 'skin' else ground
        self.width, self.height = size or (canvas, canvas)
        self.parts, self.defs, self.count = [], [], 0

    def add(self, text):
        self.parts.append(text)
        return self

    def define(self, text):
        self.defs.append(text)
        return self

    def solid(self, d, material, ink=None, w=None, up=None, down=None, outline=None, at=None):
        """One solid piece. `at` is (x, y, turn, scale, flip): light and line stay as they are however a piece turns.
        `outline` leaves the line open where the piece meets another."""
        self.count += 1
        i = self.count
        base, shade, light = MATERIALS[material] if isinstance(material, str) else material
        ink = INKS.get(ink, ink) if ink else ink_of(material) if isinstance(material, str) else INKS['warm']
        up, down = up or self.up, down or self.down
        w = self.weight if w is None else w
        if at:
            x, y, turn, k, flip = (tuple(at) + (0, 1, False)[len(at) - 2:])
            up, down, w = turned(up, turn, k, flip), turned(down, turn, k, flip), w / k
            at = place(x, y, turn, k, flip)
        o = [f'<g transform="{at}">' if at else '<g>',
             f'<clipPath id="c{i}"><path id="p{i}" d="{d}"/></clipPath>']
        if up == (0, 0) and down == (0, 0):
            o.append(f'<use xlink:href="#p{i}" fill="{base}"/>')
        else:
            o.append(f'<clipPath id="r{i}"><path d="{d}" transform="translate({num(up[0])} {num(up[1])})"/></clipPath>'
                     f'<g clip-path="url(#c{i})"><use xlink:href="#p{i}" fill="{shade}"/><g clip-path="url(#r{i})">')
            if down == (0, 0):
                o.append(f'<use xlink:href="#p{i}" fill="{base}"/></g></g>')
            else:
                o.append(f'<use xlink:href="#p{i}" fill="{light}"/><use xlink:href="#p{i}" fill="{base}" '
                         f'transform="translate({num(down[0])} {num(down[1])})"/></g></g>')
        if w:
            stroke = f'fill="none" stroke="{ink}" stroke-width="{num(w)}" stroke-linejoin="round" stroke-linecap="round"'
            o.append(f'<path {stroke} d="{outline}"/>' if outline else f'<use xlink:href="#p{i}" {stroke}/>')
        return self.add('  ' + ''.join(o) + '</g>')

    def fill(self, d, c, opacity=1, at=''):
        o = f' fill-opacity="{opacity:g}"' if opacity != 1 else ''
        t = f' transform="{spot(at)}"' if at else ''
        return self.add(f'  <path fill="{colour(c)}"{o}{t} d="{d}"/>')

    def line(self, d, c, w=4, at='', opacity=1):
        o = f' stroke-opacity="{opacity:g}"' if opacity != 1 else ''
        t = f' transform="{spot(at)}"' if at else ''
        w = w / at[3] if isinstance(at, tuple) and len(at) > 3 else w
        c = INKS.get(c) or colour(c)
        return self.add(f'  <path fill="none" stroke="{c}" stroke-width="{num(w)}"{o} stroke-linecap="round" stroke-linejoin="round"{t} d="{d}"/>')

    def cord(self, d, c, w=8, ink=None):
        """A line with an outline of its own: strings, stems, seams."""
        return self.line(d, ink or ink_of(c), w + 10).line(d, c, w)

    def group(self, at='', opacity=1, clip='', mask=''):
        a = f' transform="{spot(at)}"' if at else ''
        a += f' opacity="{opacity:g}"' if opacity != 1 else ''
        a += f' clip-path="url(#{clip})"' if clip else ''
        a += f' mask="url(#{mask})"' if mask else ''
        return self.add(f'  <g{a}>')

    def end(self):
        return self.add('  </g>')

    def shadow(self, cx, cy, rx, ry, opacity=.22):
        return self.fill(ellipse(cx + 8, cy, rx, ry), '#2A3A2A', opacity)

    def glow(self, cx, cy, rx, ry, c, strength=.85):
        self.count += 1
        self.define(f'    <radialGradient id="g{self.count}"><stop offset="0" stop-color="{c}" stop-opacity="{strength:g}"/>'
                    f'<stop offset="1" stop-color="{c}" stop-opacity="0"/></radialGradient>')
        return self.add(f'  <ellipse cx="{num(cx)}" cy="{num(cy)}" rx="{num(rx)}" ry="{num(ry)}" fill="url(#g{self.count})"/>')

    def gradient(self, name, *stops, sideways=False):
        s = ''.join(f'<stop offset="{o:g}" stop-color="{c}"/>' for o, c in stops)
        return self.define(f'    <linearGradient id="{name}" {"x2=" + chr(34) + "1" + chr(34) if sideways else "x2=" + chr(34) + "0" + chr(34) + " y2=" + chr(34) + "1" + chr(34)}>{s}</linearGradient>')

    def text(self):
        t = opening(self.width, self.height, self.ground, self.ppu, self.border)
        if self.defs:
            t += '  <defs>\n' + '\n'.join(self.defs) + '\n  </defs>\n'
        return t + '\n'.join(self.parts) + '\n</svg>\n'

    def save(self):
        write(self.name, self.text())


written = set()


def write(name, text):
    path = os.path.normpath(os.path.join(ART, name + '.svg'))
    written.add(path)
    os.makedirs(os.path.dirname(path), exist_ok=True)
    if not os.path.exists(path) or open(path).read() != text:
        with open(path, 'w') as f:
            f.write(text)


def ellipse(cx, cy, rx, ry=None):
    ry = rx if ry is None else ry
    return f'M{num(cx - rx)} {num(cy)}a{num(rx)} {num(ry)} 0 1 0 {num(2 * rx)} 0a{num(rx)} {num(ry)} 0 1 0 {num(-2 * rx)} 0Z'


def egg(cx, cy, rx, ry):
    return (f'M{cx} {cy - ry}C{cx + rx * .62:.1f} {cy - ry} {cx + rx} {cy - ry * .18:.1f} {cx + rx} {cy + ry * .3:.1f}'
            f'C{cx + rx} {cy + ry * .76:.1f} {cx + rx * .56:.1f} {cy + ry} {cx} {cy + ry}'
            f'C{cx - rx * .56:.1f} {cy + ry} {cx - rx} {cy + ry * .76:.1f} {cx - rx} {cy + ry * .3:.1f}'
            f'C{cx - rx} {cy - ry * .18:.1f} {cx - rx * .62:.1f} {cy - ry} {cx} {cy - ry}Z')


def box(x, y, w, h, r=0):
    if not r:
        return f'M{num(x)} {num(y)}h{num(w)}v{num(h)}h{num(-w)}Z'
    return (f'M{num(x + r)} {num(y)}h{num(w - 2 * r)}a{r} {r} 0 0 1 {r} {r}v{num(h - 2 * r)}a{r} {r} 0 0 1 {-r} {r}'
            f'h{num(2 * r - w)}a{r} {r} 0 0 1 {-r} {-r}v{num(2 * r - h)}a{r} {r} 0 0 1 {r} {-r}Z')


def star(cx, cy, outer, inner, points=5, turn=-90):
    p = []
    for i in range(points * 2):
        r, a = (outer, inner)[i % 2], math.radians(turn + i * 180 / points)
        p.append(f'{cx + r * math.cos(a):.1f} {cy + r * math.sin(a):.1f}')
    return 'M' + 'L'.join(p) + 'Z'


SPARK = 'M0-20C2-6 6-2 20 0C6 2 2 6 0 20C-2 6-6 2-20 0C-6-2-2-6 0-20Z'
