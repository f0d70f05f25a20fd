"""Draws the parts that all screens are made of: python3 tools/Art/theme.py

Most stretch: data-border names the sides that keep their size, data-overhang what reaches beyond the part's
rectangle, such as its shadow.
"""
import math
import os

THEME = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'assets', 'theme')
INK, INK_SOFT, SHELL, WELL, EDGE, LIP, NIGHT = '#42281F', '#80604A', '#FFF8E9', '#F5E6CA', '#E2CAA0', '#DDBF90', '#2E1B12'
FERN, FERN_DARK, FERN_LIGHT, BARK = '#3E9F8C', '#2C7F70', '#5FBDA9', '#8A5A3C'
# face, lip, upper light
BUTTONS = dict(
    yellow=('#FFC02E', '#E08A12', '#FFE27A'), blue=('#45AAEC', '#2377BC', '#8FD3FF'), red=('#F0624F', '#BC3A30', '#FF9C86'),
    fern=(FERN_LIGHT, FERN_DARK, '#A5E5D6'), paper=(SHELL, LIP, '#FFFFFF'), off=('#D5CBBB', '#B4A894', '#E6DED1'))


def save(name, width, height, body, border=None, overhang=None):
    more = (f' data-border="{border}"' if border else '') + (f' data-overhang="{overhang}"' if overhang else '')
    lines = '\n'.join('  ' + line for line in body)
    with open(os.path.join(THEME, name + '.svg'), 'w') as file:
        file.write(f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}"'
                   f' viewBox="0 0 {width} {height}"{more}>\n{lines}\n</svg>\n')


def rect(x, y, w, h, r, fill, more=''):
    return f'<rect x="{x}" y="{y}" width="{w}" height="{h}" rx="{r}" fill="{fill}"{more}/>'


def corners(x, y, w, h, tl, tr, br, bl, fill, more=''):
    """A rectangle with a radius for each corner."""
    return (f'<path d="M{x + tl} {y}H{x + w - tr}Q{x + w} {y} {x + w} {y + tr}V{y + h - br}Q{x + w} {y + h} {x + w - br} {y + h}'
            f'H{x + bl}Q{x} {y + h} {x} {y + h - bl}V{y + tl}Q{x} {y} {x + tl} {y}Z" fill="{fill}"{more}/>')


def box(name, r, line, fill, ink=INK, top=None, bottom=None, shadow=None):
    """A rounded box with an outline; top and bottom are (depth, colour) of the light and the lip inside, shadow is (depth, strength)."""
    size, under = 2 * r + 8, shadow[0] if shadow else 0
    body = []
    if shadow:
        body.append(rect(0, under, size, size, r, NIGHT, f' fill-opacity="{shadow[1]}"'))
    if line:
        body.append(rect(0, 0, size, size, r, ink))
    inner, inside = size - 2 * line, r - line
    up, down = top[0] if top else 0, bottom[0] if bottom else 0
    if bottom:
        body.append(rect(line, line, inner, inner, inside, bottom[1]))
    if top:
        body.append(rect(line, line, inner, inner - down, inside, top[1]))
    body.append(rect(line, line + up, inner, inner - up - down, inside, fill))
    save(name, size, size + under, body, f'{r + 2} {max(r, line + up + 2) + 2} {r + 2} {r + 2 + under}', f'0 0 0 {under}' if under else None)


def buttons():
    for name, (face, lip, light) in BUTTONS.items():
        ink = '#8B7E6E' if name == 'off' else INK
        shadow = None if name == 'off' else (8, 0.22)
        box(f'button-{name}', 36, 6, face, ink, (7, light), (14, lip), shadow)
        box(f'button-{name}-small', 30, 6, face, ink, (7, light), (14, lip), shadow)
        # Pressed, the lip has gone into the page, and the light with it.
        box(f'button-{name}-pressed', 36, 6, face, ink, (7, lip), (6, lip))
        box(f'button-{name}-small-pressed', 30, 6, face, ink, (7, lip), (6, lip))
        body = [f'<circle cx="56" cy="64" r="56" fill="{NIGHT}" fill-opacity="0.22"/>'] if shadow else []
        body += [f'<circle cx="56" cy="56" r="56" fill="{ink}"/>', f'<circle cx="56" cy="56" r="50" fill="{lip}"/>',
                 f'<path d="M6 56a50 50 0 0 1 100 0a50 43 0 0 1 -100 0Z" fill="{light}"/>',
                 f'<path d="M6.5 63a50 50 0 0 1 99 0a50 36 0 0 1 -99 0Z" fill="{face}"/>']
        save(f'round-{name}-pressed', 112, 112, [f'<circle cx="56" cy="56" r="56" fill="{ink}"/>', f'<circle cx="56" cy="56" r="50" fill="{lip}"/>',
                                                 f'<circle cx="56" cy="57" r="45" fill="{face}"/>'])
        save(f'round-{name}', 112, 120 if shadow else 112, body, overhang='0 0 0 8' if shadow else None)


def panels():
    box('panel', 60, 8, SHELL, bottom=(18, LIP), shadow=(18, 0.38))
    box('panel-festive', 60, 8, '#FFF0C4', bottom=(18, '#E5B95A'), shadow=(18, 0.38))
    box('paper', 40, 6, SHELL, bottom=(10, LIP))
    box('well', 36, 0, WELL, top=(5, '#E7D2B4'))
    box('well-small', 26, 0, WELL)
    box('card', 36, 5, '#FFFFFF', EDGE)
    box('row', 30, 5, '#FFFFFF', EDGE)
    # The same in two layers, for rows that the game tints: the edge keeps its colour.
    save('row-face', 68, 68, [rect(2, 2, 64, 64, 28, '#FFFFFF')], '32')
    save('row-day', 68, 68, [rect(2, 2, 64, 64, 28, '#FFF4DC')], '32')
    for i, fill in enumerate(['#FFE9A3', '#DDF1F5', '#F6D9BF', '#F3F6DF', '#FFFFFF', '#FBF4E6']):
        save(f'Rank_Slot_{i}', 68, 68, [rect(2, 2, 64, 64, 28, fill)], '32')
    save('Rank_Slot_My2', 68, 68, [rect(2, 2, 64, 64, 28, '#CDE6B4')], '32')
    save('row-edge', 68, 68, [rect(2.5, 2.5, 63, 63, 27.5, 'none', f' stroke="{EDGE}" stroke-width="5"')], '32')
    # The coloured edge of a row, inside its outline.
    save('row-tag', 20, 60, ['<path d="M20 0.5A25 25 0 0 0 0 25V35A25 25 0 0 0 20 59.5Z" fill="#FFFFFF"/>'], '0 28 0 28')
    box('pane', 26, 0, '#FFFFFF')
    for name, color in (('page-dot', EDGE), ('page-dot-open', BUTTONS['yellow'][0])):
        save(name, 40, 40, [f'<circle cx="20" cy="20" r="17" fill="{color}" stroke="{INK}" stroke-width="5"/>'])
    # Laid over a picture on paper, it rounds the picture's corners.
    save('frame', 84, 84, [f'<path d="M0 0H84V84H0ZM36 2A34 34 0 0 0 2 36V48A34 34 0 0 0 36 82H48A34 34 0 0 0 82 48V36A34 34 0 0 0 48 2Z" fill="{SHELL}" fill-rule="evenodd"/>',
                           f'<rect x="3" y="3" width="78" height="78" rx="33" fill="none" stroke="{INK}" stroke-width="6"/>'], '38')
    box('pill', 38, 6, SHELL, bottom=(8, EDGE))
    box('pill-white', 30, 5, '#FFFFFF', EDGE)
    box('chip', 22, 0, NIGHT)
    box('chip-level', 20, 0, FERN_DARK)
    box('toast', 56, 8, NIGHT, '#FFE9C8', shadow=(14, 0.3))
    box('balloon', 36, 6, '#FFFFFF')
    box('Target_Gold_UI', 36, 6, '#FFE9A0', top=(10, '#FFF8DC'), bottom=(14, '#F4C74D'))
    box('field', 34, 6, '#FFFFFF', top=(8, EDGE))
    box('field-wrong', 34, 6, '#FFFFFF', BUTTONS['red'][0], top=(8, EDGE))
    box('tile', 40, 6, SHELL, shadow=(8, 0.3))
    box('menu', 34, 6, SHELL, shadow=(12, 0.3))
    box('dock', 56, 8, SHELL, top=(8, '#FFFFFF'))
    save('balloon-tail', 36, 36, ['<path d="M-2 6L30 18L-2 30Z" fill="#FFFFFF"/>',
                                  f'<path d="M0 3L30 18L0 33" fill="none" stroke="{INK}" stroke-width="6" stroke-linejoin="round"/>'])
    save('white', 8, 8, [rect(0, 0, 8, 8, 0, '#FFFFFF')], '2')
    save('rail', 104, 104, [rect(0, 0, 104, 104, 48, SHELL, ' fill-opacity="0.5"'),
                            rect(2, 2, 100, 100, 46, 'none', ' stroke="#FFFFFF" stroke-opacity="0.5" stroke-width="4"')], '50')
    save('fade-down', 8, 256, ['<defs><linearGradient id="f" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFFFFF"/>'
                               '<stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></linearGradient></defs>', rect(0, 0, 8, 256, 0, 'url(#f)')])
    save('fade-up', 8, 256, ['<defs><linearGradient id="f" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#FFFFFF"/>'
                             '<stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></linearGradient></defs>', rect(0, 0, 8, 256, 0, 'url(#f)')])
    save('glow', 256, 256, ['<defs><radialGradient id="g"><stop offset="0" stop-color="#FFFFFF"/>'
                            '<stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></radialGradient></defs>',
                            '<circle cx="128" cy="128" r="128" fill="url(#g)"/>'])

    # The drawer hangs out from behind a panel, so it has no upper edge.
    save('drawer', 136, 176, [corners(0, 18, 136, 158, 0, 0, 56, 56, NIGHT, ' fill-opacity="0.38"'), corners(0, 0, 136, 158, 0, 0, 56, 56, INK),
                              corners(8, 0, 120, 150, 0, 0, 48, 48, '#6B4229'), corners(8, 0, 120, 134, 0, 0, 48, 48, BARK)], '62 8 62 80', '0 0 0 18')


def header():
    """The shell breaks from both ends toward a calm middle, which stretches."""
    width, height, deep = 640, 148, 176
    crack = [(0, 0), (34, -26), (66, 4), (104, -20), (138, 6), (176, -12), (206, 4), (238, -6), (262, 0)]
    line = [(x, height + y) for x, y in crack] + [(width - x, height + y) for x, y in reversed(crack)]
    path = 'L'.join(f'{x} {y}' for x, y in line)
    spots = ''.join(f'<circle cx="{x}" cy="{y}" r="{r}"/>' for x, y, r in (
        (120, 52, 13), (190, 96, 8), (70, 92, 7), (236, 34, 6), (width - 210, 46, 9), (width - 254, 94, 13), (width - 120, 36, 6)))
    save('header', width, deep, [
        f'<defs><clipPath id="c"><path d="M0 52Q0 0 52 0H{width - 52}Q{width} 0 {width} 52V{deep}H0Z"/></clipPath></defs>',
        '<g clip-path="url(#c)">', f'  <path d="M0 0L{path}L{width} 0Z" fill="{FERN}"/>', f'  <path d="M0 0H{width}V12H0Z" fill="#7FD0BE"/>',
        f'  <path d="M{path}" fill="none" stroke="{INK}" stroke-width="7" stroke-linejoin="round"/>', f'  <g fill="#37907F">{spots}</g>', '</g>'],
        '270 60 270 60')


def tabs():
    for name, face, light in (('tab-open', SHELL, '#FFFFFF'), ('tab', '#C9A77C', '#C9A77C')):
        save(name, 88, 90, [corners(0, 0, 88, 90, 34, 34, 0, 0, INK), corners(6, 6, 76, 84, 28, 28, 0, 0, light),
                            corners(6, 14, 76, 76, 28, 28, 0, 0, face)], '40 44 40 6')
    save('tab-page', 72, 34, [corners(0, 0, 72, 34, 0, 0, 28, 28, INK), corners(6, 6, 60, 22, 0, 0, 22, 22, SHELL)], '32 7 32 26')


def slots():
    box('slot', 34, 6, '#FFFFFF')
    size = 80
    # Tinted with the colour of a tier: a strong ring on a ground of a quarter of it.
    save('slot-tier', size, size, [rect(6, 6, 68, 68, 28, '#FFFFFF', ' fill-opacity="0.28"'),
                                   rect(11, 11, 58, 58, 23, 'none', ' stroke="#FFFFFF" stroke-width="10"')], '38')
    free = rect(3, 3, 166, 166, 31, '#FFFFFF', ' fill-opacity="0.5" stroke="#B98F63" stroke-width="6" stroke-dasharray="22 16"')
    save('slot-free', 172, 172, [free])
    save('slot-empty', 172, 172, [free, '<path d="M86 56V116M56 86H116" stroke="#B98F63" stroke-width="16" stroke-linecap="round"/>'])
    save('slot-chosen', 104, 104, [rect(5, 5, 94, 94, 41, 'none', ' stroke="#45AAEC" stroke-width="10"')], '48')
    save('tier-tag', 62, 50, [corners(0, 0, 62, 50, 30, 8, 26, 8, '#FFFFFF')], '32 4 28 4')
    save('tier-tag-edge', 62, 50, [corners(3, 3, 56, 44, 27, 5, 23, 5, 'none', f' stroke="{INK}" stroke-width="6"')], '32 4 28 4')
    for name, (face, lip, light) in BUTTONS.items():
        if name not in ('yellow', 'off', 'blue'):
            continue
        save(f'foot-{name}', 80, 84, [corners(0, 0, 80, 84, 0, 0, 33, 33, INK), corners(0, 6, 80, 78, 0, 0, 33, 33, lip),
                                      corners(0, 6, 80, 68, 0, 0, 33, 33, light), corners(0, 12, 80, 62, 0, 0, 33, 33, face)], '36 14 36 46')


def gauges():
    for name, height, line, r in (('gauge', 76, 5, 38), ('gauge-thin', 48, 5, 24)):
        save(name, height + 8, height, [rect(0, 0, height + 8, height, r, INK), rect(line, line, height + 8 - 2 * line, height - 2 * line, r - line, '#6B4A36')],
             f'{r} {r - 1} {r} {r - 1}')
        inner, inside = height - 2 * line, r - line
        border = f'{inside} {inside - 1} {inside} {inside - 1}'
        save(name + '-fill', inner + 8, inner, [rect(0, 0, inner + 8, inner, inside, '#FFFFFF')], border)
        # The light along the upper edge; it cannot be part of the filling, which is tinted.
        w = inner + 8
        save(name + '-shine', w, inner, [f'<path d="M0 {inside}A{inside} {inside} 0 0 1 {inside} 0H{w - inside}A{inside} {inside} 0 0 1 {w} {inside}'
                                         f'A{inside} {inside - 8} 0 0 0 {w - inside} 8H{inside}A{inside} {inside - 8} 0 0 0 0 {inside}Z" fill="#FFFFFF" fill-opacity="0.45"/>'], border)
    save('scroll-track', 20, 20, [rect(0, 0, 20, 20, 8, EDGE)], '9')
    save('scroll-thumb', 20, 20, [rect(0, 0, 20, 20, 8, '#A9744A')], '9')
    save('scroll-thumb-white', 20, 20, [rect(0, 0, 20, 20, 8, '#FFFFFF')], '9')


def hand():
    """Shows the player where to tap. The fingertip is at (95, 8)."""
    line = f'stroke="{INK}" stroke-width="8" stroke-linejoin="round" stroke-linecap="round"'
    save('hand', 200, 224, [
        f'<path d="M72 122V32A23 23 0 0 1 118 32V90Q122 80 135 80Q150 80 152 96Q157 90 166 90Q182 90 182 108V152Q182 186 148 186H104'
        f'Q82 186 70 168L34 124Q24 110 36 100Q48 92 60 104Z" fill="{SHELL}" {line}/>',
        f'<path d="M118 92V122M152 98V124" fill="none" {line}/>',
        f'<path d="M84 180H176V206Q176 216 166 216H94Q84 216 84 206Z" fill="{FERN}" {line}/>', f'<path d="M92 190H168" fill="none" stroke="#7FD0BE" stroke-width="8" stroke-linecap="round"/>'])


def marks():
    save('red-dot', 48, 48, [f'<circle cx="24" cy="24" r="24" fill="{INK}"/>', '<circle cx="24" cy="24" r="20" fill="#FFFFFF"/>',
                             '<circle cx="24" cy="24" r="15" fill="#F2382C"/>'])
    for name, ground, x in (('switch-on', '#7CD45F', 90), ('switch-off', '#CDBFA8', 34)):
        save(name, 124, 68, [rect(3, 3, 118, 62, 31, ground, f' stroke="{INK}" stroke-width="6"'),
                             f'<circle cx="{x}" cy="34" r="34" fill="{INK}"/>', f'<circle cx="{x}" cy="34" r="28" fill="{EDGE}"/>',
                             f'<path d="M{x - 28} 34a28 28 0 0 1 56 0a28 20 0 0 1 -56 0Z" fill="#FFFFFF"/>'])
    save('tick-box', 64, 64, [rect(3, 3, 58, 58, 17, '#FFFFFF', f' stroke="{INK}" stroke-width="6"')])
    save('badge', 160, 160, [f'<circle cx="80" cy="80" r="80" fill="{INK}"/>', f'<circle cx="80" cy="80" r="72" fill="{FERN_DARK}"/>',
                             '<path d="M8 80a72 72 0 0 1 144 0a72 60 0 0 1 -144 0Z" fill="#7FD0BE"/>',
                             f'<path d="M9 88a72 72 0 0 1 142 0a72 52 0 0 1 -142 0Z" fill="{FERN}"/>'])
    star = [(80 + r * math.cos(i * math.pi / 12), 80 + r * math.sin(i * math.pi / 12)) for i in range(24) for r in [60 if i % 2 else 77]]
    path = 'L'.join(f'{x:.1f} {y:.1f}' for x, y in star)
    save('burst', 160, 160, [f'<path d="M{path}Z" fill="#FFFFFF"/>'])
    save('burst-edge', 160, 160, [f'<path d="M{path}Z" fill="none" stroke="{INK}" stroke-width="6" stroke-linejoin="round"/>'])
    save('ring', 112, 112, [f'<circle cx="56" cy="56" r="53" fill="#FFFFFF" stroke="{INK}" stroke-width="6"/>'])
    save('slider-handle', 84, 84, ['<circle cx="42" cy="46" r="36" fill="#42281F"/>', '<circle cx="42" cy="42" r="33" fill="#FFF8E9" stroke="#42281F" stroke-width="6"/>'])
    for name, colour in (('disc', '#FFFFFF'), ('disc-day', '#DDBF90'), ('disc-today', '#FFC02E')):
        save(name, 64, 64, [f'<circle cx="32" cy="32" r="32" fill="{colour}"/>'])


if __name__ == '__main__':
    for draw in (buttons, panels, header, tabs, slots, gauges, hand, marks):
        draw()
