"""Buttons, boxes and switches that code puts on its controls by name.

They keep the anatomy of all buttons: dark outline, lip below, light above. `data-border` keeps the corners.
"""
from kit import Picture, box, write

INK = '#42281F'
# face, lip, upper light
FACES = dict(Y=('#FFC02E', '#E08A12', '#FFE27A'), B=('#45AAEC', '#2377BC', '#8FD3FF'), R=('#F0624F', '#BC3A30', '#FF9C86'), R2=('#F0624F', '#BC3A30', '#FF9C86'),
             Gray=('#D5CBBB', '#B4A894', '#E6DED1'), Paper=('#FFF8E9', '#DDBF90', '#FFFFFF'), Fern=('#3E9F8C', '#2C7F70', '#6CC7B4'))


def svg(width, height, body, border=None):
    b = f' data-border="{border}"' if border else ''
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}"{b}>\n{body}</svg>\n'


def rect(x, y, w, h, r, c, opacity=1):
    o = f' fill-opacity="{opacity}"' if opacity != 1 else ''
    return f'  <rect x="{x}" y="{y}" width="{w}" height="{h}" rx="{r}" fill="{c}"{o}/>\n'


def button(name, face, corner, lip=14, outline=6, ink=INK):
    """Small corners belong to small buttons, which have a thinner lip."""
    c, low, high = FACES[face] if face in FACES else face
    side, r = 2 * corner + 12, corner - outline
    inner = side - 2 * outline
    write('controls/' + name, svg(side, side, rect(0, 0, side, side, corner, ink) + rect(outline, outline, inner, inner, r, low)
                                  + rect(outline, outline, inner, inner - lip, r, high) + rect(outline, outline + 7, inner, inner - lip - 7, r, c), corner + 2))


def panel(name, face, edge, corner=30, weight=5):
    side = 2 * corner + 8
    write('controls/' + name, svg(side, side, rect(0, 0, side, side, corner, edge) + rect(weight, weight, side - 2 * weight, side - 2 * weight, corner - weight, face), corner + 2))


def ribbon(name, face, ink):
    """Only the middle stretches, between the folds."""
    c, low, high = face
    line = f'stroke="{ink}" stroke-width="7" stroke-linejoin="round"'
    ends = ''.join(f'  <path fill="{low}" {line} d="M{x} 30H{x + d * 66}V116H{x}L{x + d * 24} 73Z"/>\n' for x, d in ((6, 1), (294, -1)))
    write('controls/' + name, svg(300, 122, ends + f'  <rect x="44" y="6" width="212" height="94" rx="14" fill="{c}" {line}/>\n'
                                  f'  <rect x="56" y="14" width="188" height="9" rx="4" fill="{high}"/>\n', '84 0 84 0'))


def switch(name, on):
    x = 90 if on else 34
    write('controls/' + name, svg(124, 68, f'  <rect x="3" y="3" width="118" height="62" rx="31" fill="{"#7CD45F" if on else "#C9BDA8"}" stroke="{INK}" stroke-width="6"/>\n'
                                  f'  <circle cx="{x}" cy="34" r="34" fill="{INK}"/>\n  <circle cx="{x}" cy="34" r="28" fill="#E2CAA0"/>\n  <path d="M{x - 28} 34a28 28 0 0 1 56 0a28 20 0 0 1-56 0Z" fill="#FFFFFF"/>\n'))


def order(name, down):
    p = Picture('controls/' + name, size=(100, 100), kind='icon')
    p.line('M26 18V80M12 64L26 80L40 64' if down else 'M26 82V20M12 36L26 20L40 36', INK, 10)
    lengths = (36, 25, 14) if down else (14, 25, 36)
    p.line(''.join(f'M54 {y}h{w}' for y, w in zip((24, 50, 76), lengths)), INK, 10).save()


def disc(name, face, arrow, size=128):
    """A round button with an arrow, for strokes and folds."""
    c, low, high = FACES[face]
    r = size / 2
    write(name, svg(size, size, f'  <circle cx="{r}" cy="{r}" r="{r}" fill="{INK}"/>\n  <circle cx="{r}" cy="{r}" r="{r - 7}" fill="{low}"/>\n'
                                f'  <ellipse cx="{r}" cy="{r - 5}" rx="{r - 7}" ry="{r - 12}" fill="{high}"/>\n  <ellipse cx="{r}" cy="{r - 2}" rx="{r - 7}" ry="{r - 15}" fill="{c}"/>\n'
                                f'  <path d="{arrow}" transform="scale({size / 128})" fill="none" stroke="{INK}" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/>\n'))


def make():
    disc('controls/Btn_Expand', 'Paper', 'M38 72L64 46L90 72')
    disc('controls/Btn_Collapse', 'Paper', 'M38 50L64 76L90 50')
    for name, arrow in (('Up', 'M64 92V32M38 56L64 30L90 56'), ('Down', 'M64 28V90M38 66L64 92L90 66')):
        disc(f'tribe/Tribe_Swipe_{name}_On', 'Y', arrow, 200)
        disc(f'tribe/Tribe_Swipe_{name}_Off', 'Paper', arrow, 200)
    panel('Btn_Inner', '#FFFFFF', '#E2CAA0')
    panel('Btn_Inner_Select', '#FFF0C4', '#E08A12', weight=9)
    for face, corner, lip in (('Y', 30, 8), ('R2', 30, 8), ('Gray', 30, 12), ('Y', 20, 8), ('R2', 20, 8), ('R2', 20, 12), ('B', 20, 12), ('Y', 20, 12), ('Gray', 20, 12), ('Y', 10, 8), ('Gray', 10, 8)):
        button(f'Btn_{face}_R{corner}_DSA{lip}', face, corner if corner > 10 else 14, lip, 6 if corner > 10 else 5)
    for face in ('B', 'Y', 'R', 'Gray'):
        button('Btn_Og_' + face, face, 36)
    switch('Toggle_On', True)
    switch('Toggle_Off', False)
    order('AscendingImage', False)
    order('DescendingImage', True)
    write('controls/Transparent', svg(4, 4, ''))
    p = Picture('controls/Grid_layout_icon', size=(100, 100), kind='icon')
    p.fill(''.join(box(x, y, 32, 32, 8) for x in (14, 54) for y in (14, 54)), INK).save()
    p = Picture('controls/Horizontal_layout_icon', size=(100, 100), kind='icon')
    p.fill(''.join(box(14, y, 72, 18, 8) for y in (14, 41, 68)), INK).save()
    for tier, (face, ink, paper) in enumerate((
            (('#FFC73A', '#D98A1C', '#FFF0A0'), INK, ('#FFDA92', '#DDA550', '#FFF2CB')), (('#FF9A3C', '#C9601E', '#FFCB8E'), INK, ('#F8C5A2', '#D08E62', '#FFDCC4')),
            (('#F0624F', '#B23342', '#FFA092'), '#5A1A1E', ('#FFB8B8', '#DB8080', '#FFD5D5')), (('#9A6BE0', '#6A41B0', '#CDB0FF'), '#35205A', ('#E6C8F5', '#B592CC', '#F5E3FF')))):
        button(f'Vip_Slot{tier}', face, 38, 10, 6, ink)
        button(f'Setting_Vip_BG{tier}', face, 46, 16, 8, ink)
        button(f'Btn_Vip{tier}_R20_DSA12', paper, 40, 12, 6, ink)
        write(f'controls/Setting_Vip_Gauge_Fill{tier}', svg(74, 66, rect(0, 0, 74, 66, 33, face[2]), '33 32 33 32'))
        ribbon(f'VIP{tier}_Ribbon', face, ink)
