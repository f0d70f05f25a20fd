"""Packages of the special shop: what is inside looks out of a basket or a chest. With them the pages and cards that they stand on."""
import os
import re

from kit import ART, INKS, Picture, box, ellipse, star, write

# By product: the ground of its page, and what looks out, the largest thing first.
PAGES = dict(
    gold_ticket=('#F2A73B', 'GoldTicket_Icon GoldTicket_Icon GoldTicket_Icon GoldTicket_Icon'),
    blue_pheromone=('#58B4E8', 'Pheromone_Icon Pheromone_Icon Pheromone_Icon Pheromone_Icon'),
    icebox=('#7FCBE8', 'Icebox_Icon Pheromone_Icon Icebox_Icon Pheromone_Icon'),
    green_pheromone=('#6DBF63', 'Pheromone_Green_Icon Pheromone_Icon Pheromone_Green_Icon Pheromone_Icon'),
    resource=('#C98F52', 'Metal_Icon Thatch_Icon Hide_Icon Claw_Icon'),
    base_bubble=('#5FC4C9', 'BaseBubble24_Icon BaseBubble8_Icon BaseBubble8_Icon BaseBubble24_Icon'),
    base_move_ticket=('#A9B84E', 'BaseMoveTicket_Icon BaseRepairKit_Icon BaseMoveTicket_Icon BaseRepairKit_Icon'),
    war=('#D9694F', 'BaseRepairKit_Icon BaseBubble8_Icon RealMetal_Icon HeartShard_Icon'),
    golden_item=('#E8B93A', 'Hammer_Gold_Icon Food_Gold_Icon Pheromone_Gold_Icon Food_Gold_Icon'),
    rune=('#9A7BDB', 'RuneSummonTicket_Icon RunePowder_Icon RuneSummonTicket_Icon RunePowder_Icon'),
    soul=('#5D86D6', 'Soul_Icon HeartShard_Icon Soul_Icon HeartShard_Icon'),
    metal=('#8398AE', 'RealMetal_Icon Metal_Icon RealMetal_Icon Metal_Icon'),
)
CARDS = dict(
    beginner_skin_egg='Egg_Skin Egg_Skin Egg_Skin Pheromone_Icon', beginner_color_egg='Egg_Color Egg_Color Egg_Color Pheromone_Icon',
    beginner_gold_ticket='GoldTicket_Icon GoldTicket_Icon GoldTicket_Icon GoldTicket_Icon',
    beginner_golden_meat='Food_Gold_Icon Food_Icon Food_Gold_Icon Food_Icon',
    fever='MRFever_Icon CTFever_Icon MRFever_Icon CTFever_Icon', map_boost_fever='FoodDouble_Icon MovingSpeedDouble_Icon FoodDouble_Icon MovingSpeedDouble_Icon',
    beginner='Egg_Pattern GoldTicket_Icon Pheromone_Icon Egg_Pattern', intermediate='Egg_Skin GoldTicket_Icon Pheromone_Icon Icebox_Icon',
    veteran='Pheromone_Green_Icon Egg_Skin GoldTicket_Icon Icebox_Icon',
)
TABS = dict(Seasonal='#F2A73B', Early='#5FC4A9', Exp='#D9694F', Basic='#58B4E8', Rune='#9A7BDB', Soul='#5D86D6')
SEASONAL = dict(
    Custom='CustomItem_Icon', War='BaseRepairKit_Icon', Icebox='Icebox_Icon', GoldenItem='Hammer_Gold_Icon', GreenPheromone='Pheromone_Green_Icon',
    BluePheromone='Pheromone_Icon', Bubble='BaseBubble24_Icon', Rune='RuneSummonTicket_Icon', GoldTicket='GoldTicket_Icon', Soul='Soul_Icon',
    Resource='Thatch_Icon', MoveTicket='BaseMoveTicket_Icon', Metal='RealMetal_Icon')


def shade(c, k):
    """Darker below 1, lighter above."""
    rgb = [int(c[i:i + 2], 16) for i in (1, 3, 5)]
    return '#' + ''.join(f'{int(v * k if k < 1 else 255 - (255 - v) * (2 - k)):02X}' for v in rgb)


def find(name):
    for folder, _, files in os.walk(ART):
        if name + '.svg' in files:
            return os.path.join(folder, name + '.svg')
    raise FileNotFoundError(name)


def put(p, name, x, y, size, turn=0):
    """A finished picture as a part of this one."""
    text = open(find(name)).read()
    width = float(re.search(r'width="([\d.]+)"', text)[1])
    inner = text[text.index('>') + 1:text.rindex('</svg>')].strip('\n')
    p.count += 1
    inner = re.sub(r'(id="|url\(#|href="#)', rf'\g<1>n{p.count}', inner)
    k = size / width
    return p.add(f'  <g transform="translate({x} {y}) rotate({turn}) scale({k:.3f}) translate({-width / 2:g} {-width / 2:g})">\n{inner}\n  </g>')


def basket(p, cx, y, w, h):
    """Woven, and wider above."""
    d = f'M{cx - w / 2} {y}H{cx + w / 2}L{cx + w * .41} {y + h - 24}Q{cx + w * .4} {y + h} {cx + w * .34} {y + h}H{cx - w * .34}Q{cx - w * .4} {y + h} {cx - w * .41} {y + h - 24}Z'
    p.solid(d, 'thatch', up=(0, -10), down=(0, 6))
    for row in range(3):
        top = y + h * (.3 + .22 * row)
        for i in range(9):
            x = cx - w * .38 + (i + row % 2 * .5) * w * .088
            if x < cx + w * .36:
                p.line(f'M{x:.0f} {top:.0f}q{w * .025:.0f} {h * .09:.0f} {w * .055:.0f} 0', '#BC843B', 9)
    return p.solid(box(cx - w / 2 - 14, y - 22, w + 28, 52, 24), 'thatch', up=(0, -8), down=(0, 4))


def package(name, items, width, height):
    p = Picture(f'shop/packages/{name}', size=(width, height))
    cx, size = width / 2, height * .46
    p.shadow(cx, height * .95, width * .34, height * .04)
    for item, (x, y, turn, k) in reversed(list(zip(items.split(), ((0, .3, 0, 1.15), (-.24, .36, -16, 1), (.24, .36, 16, 1), (0, .2, 4, .8))))):
        put(p, item, round(cx + x * width), round(y * height), round(size * k), turn)
    basket(p, cx, height * .56, width * .72, height * .38)
    p.save()


def ground(name, c):
    """The page, with its header in the part above that does not stretch."""
    ink, light, dark = INKS['warm'], shade(c, 1.25), shade(c, .78)
    write(f'shop/packages/{name}', f'''<svg xmlns="http://www.w3.org/2000/svg" width="160" height="340" viewBox="0 0 160 340" data-border="72 180 72 80" data-overhang="0 0 0 18">
  <rect y="18" width="160" height="322" rx="60" fill="#2E1B12" fill-opacity=".38"/>
  <rect width="160" height="322" rx="60" fill="{ink}"/>
  <rect x="8" y="8" width="144" height="306" rx="52" fill="{dark}"/>
  <rect x="8" y="8" width="144" height="288" rx="52" fill="{light}"/>
  <path d="M8 60Q8 8 60 8H100Q152 8 152 60V156H8Z" fill="{dark}"/>
  <path d="M8 156H152" stroke="{ink}" stroke-width="7"/>
</svg>
''')


def card(name, c):
    ink, light, dark = INKS['warm'], shade(c, 1.5), shade(c, .85)
    write(f'shop/packages/{name}', f'''<svg xmlns="http://www.w3.org/2000/svg" width="1046" height="430" viewBox="0 0 1046 430">
  <rect width="1046" height="430" rx="44" fill="{ink}"/>
  <rect x="6" y="6" width="1034" height="418" rx="38" fill="{dark}"/>
  <rect x="6" y="6" width="1034" height="404" rx="38" fill="{light}"/>
  <path d="M6 44Q6 6 44 6H1002Q1040 6 1040 44V86H6Z" fill="{c}"/>
</svg>
''')


def strip(name, c):
    write(f'shop/packages/{name}', f'''<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80" viewBox="0 0 80 80" data-border="38">
  <rect width="80" height="80" rx="36" fill="{c}"/>
</svg>
''')


def tabs():
    for name, (face, lip) in dict(on=('#FFF8E9', '#DDBF90'), off=('#A87B5C', '#7C5440')).items():
        write(f'shop/packages/IAP_Bottom_Tab_{name}', f'''<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96" data-border="46">
  <rect width="96" height="96" rx="40" fill="#42281F"/>
  <rect x="6" y="6" width="84" height="84" rx="34" fill="{lip}"/>
  <rect x="6" y="6" width="84" height="72" rx="34" fill="{face}"/>
</svg>
''')
    for name, item in SEASONAL.items():
        p = Picture(f'shop/packages/IAP_Bottom_Tab_Seasonal_{name}', 'icon')
        put(p, item, 122, 132, 230)
        p.solid(star(206, 54, 42, 20, 5), 'gold', 'warm', 9).save()
    p = Picture('shop/packages/IAP_Bottom_Tab_Early', 'icon')
    put(p, 'Egg_Color', 128, 122, 236)
    p.solid('M30 190L70 172L84 206L128 182L172 206L186 172L226 190L204 234H52Z', 'cream').save()
    p = Picture('shop/packages/IAP_Bottom_Tab_Exp', 'icon')
    for x, y, k in ((128, 92, 66), (70, 172, 48), (186, 172, 48)):
        p.solid(star(x, y, k, k * .5, 5), 'gold', 'warm', 10)
    p.save()
    p = Picture('shop/packages/IAP_Bottom_Tab_Basic', 'icon')
    put(p, 'Pheromone_Icon', 94, 96, 156, -10)
    put(p, 'GoldTicket_Icon', 164, 92, 156, 10)
    basket(p, 128, 140, 176, 92)
    p.save()
    p = Picture('shop/packages/Level-up_Pass_Label_Gold', 'icon')
    p.solid('M58 26H198V226L128 184L58 226Z', 'gold')
    p.solid('M128 56L178 112H148V156H108V112H78Z', 'cream', 'warm', 9).save()
    p = Picture('shop/packages/CustomItemPlus', 'icon')
    p.fill('M106 48H150V106H208V150H150V208H106V150H48V106H106Z', '#CBB08A').save()


def sparks():
    """Rise from packages that shine by themselves."""
    for name, c in dict(gold_ticket='gold', golden_item='gold', rune='purple', soul='teal').items():
        for product in ([f'{name}_seasonal_package'] + ([f'{name}_package'] if name in ('rune', 'soul') else [])):
            p = Picture(f'shop/packages/IAP_zorvik_{product}_Effect', 'icon', size=(96, 96))
            p.solid(star(48, 48, 42, 16, 4), c, w=6, up=(0, 0), down=(0, 0)).save()


def eggs():
    """The more eggs, the larger the nest."""
    heaps = (((-.14, .44), (.14, .44), (0, .34)), ((-.24, .46), (.24, .46), (-.09, .4), (.1, .4), (0, .26)),
             ((-.28, .46), (.28, .46), (-.14, .36), (.14, .36), (0, .46), (-.2, .3), (.2, .3), (0, .24)))
    for kind in ('Color', 'Skin', 'Pattern'):
        for size, heap in enumerate(heaps):
            p = Picture(f'shop/packages/Eggpackage_{kind}_{size}', size=(420, 340))
            for x, y in reversed(heap):
                put(p, f'Egg_{kind}', round(210 + x * 420), round(y * 340), 150, round(x * 50))
            basket(p, 210, 200, 220 + size * 44, 118)
            p.save()


def make():
    for name, (c, items) in PAGES.items():
        for product in ([f'{name}_seasonal_package'] + ([f'{name}_package'] if name in ('rune', 'soul') else [])):
            ground(f'IAP_zorvik_{product}_BG', c)
            strip(f'IAP_zorvik_{product}_info', shade(c, .62))
            package(f'IAP_zorvik_{product}_Main', items, 620, 560)
    ground('IAP_zorvik_custom_seasonal_package_BG', '#E58FB4')
    for name, items in CARDS.items():
        package(f'IAP_zorvik_{name}_package_Main', items, 300, 270)
    for name, c in TABS.items():
        ground(f'IAP_{name}_Tab_BG', c)
        card(f'IAP_{name}_Tab_Card', c)
        if name in ('Exp', 'Basic'):
            strip(f'IAP_{name}_Card_items_BG', shade(c, 1.2))
    tabs()
    sparks()
    eggs()
