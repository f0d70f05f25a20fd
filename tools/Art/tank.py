"""The tank in which a lost look comes back, from back to front: glass, fluid, foot, and what lies before the creature."""
from home import RUNES, crystal
from kit import Picture, box, ellipse

SIZE = (620, 820)
GLASS = 'M92 190C92 96 196 66 310 66C424 66 528 96 528 190V660H92Z'


def back():
    p = Picture('home/Tank_Back', size=SIZE)
    p.gradient('dusk', (0, '#35708A'), (.6, '#245A73'), (1, '#1B4760'))
    p.shadow(302, 778, 292, 34)
    p.add(f'  <path fill="url(#dusk)" d="{GLASS}"/>').glow(310, 560, 240, 300, '#7FF5DC', .5)
    # The rings behind, seen through the glass.
    for y in (232, 430):
        p.line(f'M96 {y}C150 {y - 44} 470 {y - 44} 524 {y}', '#12364C', 22, opacity=.7).line(f'M96 {y - 3}C150 {y - 46} 470 {y - 46} 524 {y - 3}', '#4F8CA3', 8, opacity=.8)
    p.save()


def fluid():
    """It is stretched upwards as it rises."""
    p = Picture('home/Tank_Fluid', size=(436, 540))
    p.gradient('fluid', (0, '#8CF7DF'), (.35, '#4FDCC8'), (1, '#1FA5A8'))
    p.add('  <path fill="url(#fluid)" fill-opacity="0.82" d="M0 40C40 8 396 8 436 40V540H0Z"/>')
    p.fill('M0 40C40 8 396 8 436 40C396 72 40 72 0 40Z', '#D6FFF4', .85).save()
    p = Picture('home/Tank_Bubble', size=(64, 64))
    p.fill(ellipse(32, 32, 26), '#E6FFFA', .35).line(ellipse(32, 32, 26), '#FFFFFF', 6, opacity=.9).fill(ellipse(23, 22, 7), '#FFFFFF').save()


def foot():
    p = Picture('home/Tank_Foot', size=SIZE)
    for x, turn, k, m in ((62, -24, 1.1, 'teal'), (96, -10, 1.5, 'purple'), (524, 10, 1.5, 'teal'), (558, 24, 1.1, 'purple')):
        crystal(p, x, 690, turn, k, m, 'cold' if m == 'teal' else 'purple', 8)
    p.solid('M62 640C140 676 480 676 558 640L604 770C520 812 100 812 16 770Z', 'stone', w=10, up=(-8, -18), down=(5, 12))
    p.solid('M60 626C140 664 480 664 560 626V668C480 706 140 706 60 668Z', 'gold', w=9, up=(-4, -10), down=(3, 6))
    for i, x in enumerate((106, 514)):
        p.line(RUNES[i], '#1E8894', 12, (x, 742, 0, 1.7)).line(RUNES[i], '#8AF5E4', 5, (x, 742, 0, 1.7))
    p.solid(box(150, 654, 320, 76, 20), 'paper', w=9, up=(0, -6), down=(0, 4)).save()


def front():
    p = Picture('home/Tank_Front', size=SIZE)
    p.fill('M128 214C130 150 176 118 232 108C246 108 246 124 234 130C190 142 164 170 160 220V560C160 580 128 580 128 560Z', '#FFFFFF', .5).fill('M486 250C500 250 500 262 500 270V440C500 456 478 456 478 440V270C478 262 478 250 486 250Z', '#FFFFFF', .28)
    p.line('M92 636V190C92 96 196 66 310 66C424 66 528 96 528 190V636', 'cold', 11)
    for y in (232, 430):
        for x in (92, 528):
            p.solid(box(x - 20, y - 24, 40, 48, 12), 'gold', w=8, up=(-4, -8), down=(3, 5))
    p.solid('M176 112C182 62 240 44 310 44C380 44 438 62 444 112C400 90 220 90 176 112Z', 'gold', w=10, up=(-6, -12), down=(4, 7))
    for flip in (False, True):
        p.solid('M206 66C150 62 116 30 112 -6C150 14 200 16 246 48Z', 'bone', w=9, up=(-5, -8), down=(3, 5), at=(620, 12, 0, 1, True) if flip else (0, 12))
    p.glow(310, 36, 70, 60, '#7FF5DC', .9).solid('M310 4L342 36L310 74L278 36Z', 'teal', w=9, up=(-5, -8), down=(3, 5)).fill('M310 14L288 36L306 54Z', '#FFFFFF', .6).save()


def make():
    back()
    fluid()
    foot()
    front()
