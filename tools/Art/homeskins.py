"""Other looks for what stands at home: a fairy tale, and the nest of champions.

Names end in the number of the skin. Things with two looks have two pictures: -0 full, with dead or back; -1 empty, without or front.
"""
import eggs
import home
from kit import SPARK, Picture, ellipse, star
from plants import mushroom

PINK, LILAC = '#FF9CC8', '#C8A8FF'


def gold_stars(p, *places):
    for x, y, r in places:
        p.solid(star(x, y, r, r * .46), 'gold', 'purple', 6)


def sparkle(p, *places):
    for x, y, k in places:
        p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))


def fairy_egg():
    p = Picture('homeskin/EggSkin_80', 'small', ground=eggs.FOOT)

    def deco(q):
        eggs.zigzag(120, '#FFF6FB', 34)(q)
        for x, y, k in ((92, 74, .6), (160, 84, .8), (104, 196, .7), (160, 206, .5)):
            q.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))
        for x, y in ((76, 142), (112, 136), (148, 142), (184, 138)):
            q.fill(f'M{x} {y + 10}C{x - 14} {y} {x - 8} {y - 12} {x} {y - 4}C{x + 8} {y - 12} {x + 14} {y} {x} {y + 10}Z', PINK)
    eggs.shell(p, '#C8A8FF', 'purple', deco)
    p.solid('M84 58L96 20L114 44L128 12L142 44L160 20L172 58C146 68 110 68 84 58Z', 'gold', 'purple', 7, (-3, -8), (2, 4)).save()


def fairy_ice_box():
    """A glass casket of the snow queen."""
    p = Picture('homeskin/IceBoxSkin_81', ground=(256, 400))
    p.shadow(256, 424, 200, 50)
    p.solid('M64 426C48 396 84 380 140 384L380 384C436 382 464 398 446 426C400 452 110 452 64 426Z', 'snow', w=8, up=(-5, -14), down=(3, 7))
    p.solid('M96 220H416L404 412H108Z', ('#C9C4FF', '#8E88DC', '#F2F0FF'), 'purple', 9, (-14, -14), (9, 8))
    p.fill('M178 372C170 330 186 300 214 290C204 256 226 236 262 236C300 236 322 256 320 282C336 290 336 306 318 312C308 318 298 318 296 324C312 346 310 366 302 378Z', '#6C62C0', .55).fill('M116 246H178L134 384H118Z', '#FFFFFF', .5)
    for x, top, w in ((112, 130, 46), (184, 84, 54), (256, 40, 62), (328, 84, 54), (400, 130, 46)):
        p.solid(f'M{x - w} 232L{x - w * .6:.0f} {top + 60}L{x} {top}L{x + w * .6:.0f} {top + 60}L{x + w} 232Z', 'ice', 'purple', 9, (-8, -10), (5, 6)).fill(f'M{x - w * .44:.0f} {top + 70}L{x - 4} {top + 18}L{x - 8} 216H{x - w * .6:.0f}Z', '#FFFFFF', .6)
    gold_stars(p, (256, 230, 30))
    sparkle(p, (60, 120, 1), (450, 90, 1.2), (430, 330, .8))
    p.save()


def fairy_food():
    for look in (0, 1):
        p = Picture(f'homeskin/FoodSpotSkin_82-{look}', ground=(256, 370))
        p.shadow(256, 424, 210, 50)
        for x in (108, 380):
            p.solid(f'M{x} 340L{x + 24} 340L{x + 20} 428H{x + 4}Z', 'wood', 'purple', 8)
        p.solid('M46 320C46 280 150 262 256 262C362 262 466 280 466 320L470 372C448 392 436 368 414 384C392 402 376 376 352 390C330 404 312 380 288 394C266 406 246 380 224 394C200 406 182 380 160 390C136 400 120 376 98 384C76 392 64 388 42 372Z', 'pink', 'purple', 8, (-4, -20), (3, 9))
        p.solid(ellipse(256, 310, 200, 44), ('#FFF6FB', '#FFD0E4', '#FFFFFF'), 'purple', 7, (0, -8), (0, 4))
        if look == 0:
            home.ham(p, 330, 268, -24, .86)
            home.ham(p, 176, 276, 196, .86)
            home.berries(p, (256, 206), (218, 216), (238, 178))
            home.ham(p, 250, 298, -6, .96)
        else:
            p.solid(ellipse(200, 306, 58, 16), 'cream', 'purple', 6).solid(ellipse(312, 312, 44, 13), 'cream', 'purple', 6)
            home.bone(p, 204, 300, -10, .5)
        gold_stars(p, (70, 356, 16), (440, 356, 16))
        p.save()


def fairy_gate():
    p = Picture('homeskin/MBRSkin_83', ground=(256, 420))
    p.shadow(256, 434, 222, 52)
    p.solid('M60 430V210H100V170H140V210H180V150H332V210H372V170H412V210H452V430C400 450 112 450 60 430Z', ('#B7A8D8', '#8672B4', '#DED2F4'), 'purple', 9, (-12, -16), (8, 10))
    for x in (92, 420):
        p.solid(f'M{x - 44} 176H{x + 44}V430H{x - 44}Z', ('#C7BAE6', '#9684C4', '#ECE4FC'), 'purple', 9, (-10, -14), (6, 8)).solid(f'M{x - 58} 180L{x} 60L{x + 58} 180Z', 'pink', 'purple', 9, (-8, -14)).line(f'M{x} 60V30', 'purple', 8)
        p.solid(f'M{x} 28L{x + 44} 40L{x} 54Z', 'gold', 'purple', 6)
    p.fill('M170 430V300C170 190 342 190 342 300V430Z', '#2A1238').glow(256, 330, 96, 106, '#FF7AB8', .9).line('M256 262C316 270 320 360 262 366C214 362 212 300 258 300C286 306 284 336 262 336', '#FFD0E8', 10)
    p.solid('M176 180C196 110 316 110 336 180C360 190 360 214 338 216L174 216C152 214 152 190 176 180Z', 'green', 'leaf', 9)
    for x in (220, 292):
        p.solid(ellipse(x, 160, 20, 22), 'cream', 'leaf', 6).fill(ellipse(x + 2, 164, 7, 13), '#28402A')
    p.line('M196 204l10 14l12-14l12 14l12-14l14 14l12-14l12 14l12-14l12 14l12-14', '#FFFFFF', 8).save()


def fairy_tomb():
    for look in (0, 1):
        p = Picture(f'homeskin/TombSkin_84-{look}', ground=(256, 420))
        if look == 0:
            p.glow(256, 230, 230, 210, '#FFC0E4', .8)
        p.shadow(256, 432, 200, 46)
        p.solid('M76 436C60 402 100 384 256 382C412 384 452 402 436 436C392 458 120 458 76 436Z', 'grass', 'leaf', 8, (-6, -16), (4, 8))
        p.solid('M96 400L110 300H402L416 400C360 416 152 416 96 400Z', ('#E6DEF8', '#B0A0DC', '#FFFFFF'), 'purple', 9, (-8, -20), (6, 8))
        p.solid('M120 300C120 210 186 170 256 170C326 170 392 210 392 300C340 320 172 320 120 300Z', ('#CDEBFF', '#94C4F0', '#F2FBFF'), 'purple', 9, (-14, -18), (8, 10)).fill('M148 288C150 236 186 204 224 194L190 300C174 300 158 296 148 288Z', '#FFFFFF', .65)
        if look == 0:
            p.fill('M206 296C210 262 246 244 284 252C312 258 324 280 322 300C290 310 238 308 206 296Z', '#FF9CC8', .85).line('M284 276C290 282 300 282 306 276', 'purple', 6)
        for i, x in enumerate((120, 172, 256, 340, 392)):
            home.flower(p, x, 402 if i % 2 else 408, 13, (PINK, '#FFFFFF', '#FFD75A')[i % 3])
        gold_stars(p, (256, 354, 28))
        p.save()


def fairy_crate():
    p = Picture('homeskin/DailySupplySkin_85-0', ground=(256, 420))
    p.shadow(256, 424, 190, 50)
    p.glow(256, 190, 180, 140, '#FFE27A', .8)
    p.solid('M84 262C80 150 150 110 256 110C362 110 432 150 428 262Z', ('#8A4AA8', '#5E2C80', '#B87AD4'), 'purple', 9, (-8, -16), (6, 8)).solid('M108 262C106 178 164 144 256 144C348 144 406 178 404 262L392 326H120Z', ('#4A2460', '#361848', '#4A2460'), 'purple', 7)
    for x in (150, 340):
        p.solid(f'M{x} 118C{x + 6} 112 {x + 20} 110 {x + 26} 114L{x + 26} 150H{x}Z', 'gold', 'purple', 6)
    p.save()
    p = Picture('homeskin/DailySupplySkin_85-1', ground=(256, 420))
    p.solid('M84 258H428L414 430C360 444 152 444 98 430Z', ('#8A4AA8', '#5E2C80', '#B87AD4'), 'purple', 9, (-10, -14), (6, 8))
    for x in (112, 362):
        p.solid(f'M{x} 252H{x + 38}L{x + 36} 442H{x + 2}Z', 'gold', 'purple', 7)
    p.solid('M74 240H438V278H74Z', 'gold', 'purple', 8, (-4, -12), (3, 5)).solid('M216 262H296V320C296 352 216 352 216 320Z', 'gold', 'purple', 8).fill(ellipse(256, 300, 11) + 'M250 304H262L266 330H246Z', '#35205A')
    gold_stars(p, (190, 400, 15), (322, 400, 15))
    p.save()


def fairy_nest():
    """Woven from moonlight: a crescent holds the bowl."""
    p = Picture('homeskin/NestSkin_86')
    p.glow(256, 190, 230, 180, '#E8D8FF', .9)
    p.solid('M120 300C30 230 60 80 190 44C150 90 140 160 190 216C160 250 140 280 120 300Z', 'gold', 'purple', 9, (-8, -12))
    home.bowl(p)
    p.line('M40 318C60 400 180 424 256 424C332 424 452 400 472 318', 'purple', 26).line('M40 318C60 400 180 424 256 424C332 424 452 400 472 318', LILAC, 13)
    mushroom(p, 442, 402, .5, 'pink')
    mushroom(p, 474, 410, .34, 'purple')
    gold_stars(p, (256, 424, 30), (130, 396, 20), (382, 396, 20), (236, 76, 16), (280, 128, 12))
    sparkle(p, (330, 80, 1.2), (400, 150, .9), (300, 40, .8))
    p.save()


def champion_nest():
    p = Picture('homeskin/NestSkin_16')
    p.glow(256, 170, 240, 170, '#FFE27A', .8)
    for flip in (False, True):
        at = (512, 0, 0, 1, True) if flip else (0, 0)
        p.solid('M96 260L60 30H84L120 260Z', 'wood', w=8, at=at).solid('M70 44C120 20 150 70 196 44L204 130C160 152 128 104 82 128Z', 'teal', w=8, at=at).fill(ellipse(138, 96, 15, 12) + ellipse(118, 80, 6, 8) + ellipse(132, 74, 6, 8) + ellipse(148, 74, 6, 8) + ellipse(160, 82, 6, 8), '#FFF3DA', at=at)
    home.bowl(p)
    p.solid('M30 322C50 410 180 436 256 436C332 436 462 410 482 322L476 364C440 440 330 462 256 462C182 462 72 440 36 364Z', 'gold', w=8, up=(-3, -10), down=(2, 6))
    for x, y, turn in ((118, 412, 16), (170, 430, 10), (342, 430, -10), (394, 412, -16)):
        p.solid(home.LEAF, 'leaf', w=6, at=(x, y + 18, turn, .7))
    p.solid(ellipse(256, 436, 40), 'red', 'fire', 8).solid(star(256, 436, 28, 13), 'gold', 'fire', 6).save()


def icons():
    """Round cards for lists and banners: Gacha_Pickup_ and the number of the skin."""
    import re
    from kit import ART
    from figure import named
    import os
    for n, source, k, dx, dy in ((16, 'homeskin/NestSkin_16', .42, 20, 16), (80, 'homeskin/EggSkin_80', .76, 31, 24), (81, 'homeskin/IceBoxSkin_81', .42, 20, 20), (82, 'homeskin/FoodSpotSkin_82-0', .42, 20, -8),
                                 (83, 'homeskin/MBRSkin_83', .42, 20, 20), (84, 'homeskin/TombSkin_84-0', .42, 20, 0), (85, 'homeskin/DailySupplySkin_85-1', .42, 20, -20), (86, 'homeskin/NestSkin_86', .42, 20, 16), (87, None, 0, 0, 0)):
        p = Picture(f'homeskin/Gacha_Pickup_{n}', 'icon')
        p.solid('M60 16H196A44 44 0 0 1 240 60V196A44 44 0 0 1 196 240H60A44 44 0 0 1 16 196V60A44 44 0 0 1 60 16Z', ('#EBDDFF', '#C4A8EC', '#FFFFFF') if n != 16 else ('#FFE9A8', '#E8B85A', '#FFFFFF'), 'purple' if n != 16 else 'warm')
        if source:
            text = open(os.path.join(ART, source + '.svg')).read()
            text = named(re.sub(r'^<svg[^>]*>|</svg>\s*$', '', text), 'i-')
            p.group(f'translate({dx} {dy}) scale({k})').add(text.strip()).end()
        else:
            p.fill('M22 150C70 120 180 120 234 150V196C234 216 216 234 196 234H60C40 234 22 216 22 196Z', '#B8A4DC')
            for i, c in enumerate(('#FF9AB8', '#FFE98A', '#A8ECC0', '#9CCBFF')):
                p.line(f'M{44 + i * 12} 150A{84 - i * 12} {84 - i * 12} 0 0 1 {212 - i * 12} 150', c, 13)
            p.fill('M100 150V100H116V84L128 66L140 84V100H156V150Z', '#FFF0FA').fill('M112 84L128 54L144 84Z', '#F08AB8')
        p.save()


def views():
    """A look across each background, for the wardrobe."""
    import os
    import re
    from figure import named
    from kit import ART
    for n in (0, 87):
        p = Picture(f'homeskin/BackgroundView_{n}', size=(1082, 860))
        p.define('<clipPath id="frame"><rect width="1082" height="860" rx="40"/></clipPath>').group(clip='frame')
        for part, at in (('Sky', 'translate(-80 -60) scale(.5)'), ('Sun', 'translate(82 17) scale(.5)'), ('Ground_0', 'translate(-80 330)'), ('Ground_1', 'translate(-80 330)')):
            file = os.path.join(ART, f'home/Background_{n}_{part}.svg')
            if not os.path.exists(file):
                continue
            text = open(file).read()
            text = named(re.sub(r'^<svg[^>]*>|</svg>\s*$', '', text), part.lower() + '-')
            p.group(at).add(text.strip()).end()
        p.end().save()


def make():
    for draw in (fairy_egg, fairy_ice_box, fairy_food, fairy_gate, fairy_tomb, fairy_crate, fairy_nest, champion_nest, icons, views):
        draw()
