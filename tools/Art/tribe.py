"""The tribe map in lists: buildings, ammunition and what can be gathered; places in rankings and rounds of the contest."""
from creature import SILHOUETTE
from home import RUNES, flame, relic
from items import clock, ham, heart
from kit import MATERIALS, Picture, box, ellipse, star
from signs import horned_skull

INK = '#42281F'


def sign(name):
    return Picture('tribe/' + name, 'icon')


def tower(p, stone='stone', top=74):
    return p.solid(f'M70 226L84 {top + 30}H172L186 226C160 236 96 236 70 226Z', stone, up=(-12, -14)).solid(f'M64 {top - 12}H84V{top + 4}H104V{top - 12}H124V{top + 4}H132V{top - 12}H152V{top + 4}H172V{top - 12}H192V{top + 40}H64Z', stone, up=(-4, -12))


def buildings():
    p = sign('Tribe_Warehouse_UIIcon')
    p.solid('M40 112H216V220H40Z', 'wood', up=(-8, -14)).solid('M18 120L128 30L238 120L222 136H34Z', 'thatch', up=(-5, -16)).solid(box(94, 144, 68, 76, 6), 'hide', w=9).line('M94 182H162M128 144V220', INK, 6).line('M74 92L62 116M104 66L88 116M152 66L168 116M182 92L194 116', '#BC843B', 8).save()
    p = sign('Tribe_AmmoDistributor_UIIcon')
    p.solid('M36 128H220L206 220H50Z', 'wood', up=(-8, -14)).line('M44 174H212', INK, 7)
    for x, y, r in ((82, 108, 32), (174, 108, 32), (128, 88, 36)):
        p.solid(ellipse(x, y, r), 'stone')
    p.solid('M28 120H228V144H28Z', 'metal', 'warm', 9, (-3, -9), (2, 5)).save()
    p = tower(sign('Tribe_AlarmTower_UIIcon'), 'stone', 110)
    p.solid('M84 112C84 40 172 40 172 112Z', 'gold', up=(-6, -12)).solid(ellipse(128, 118, 14), 'red', 'warm', 8).line('M40 60C28 80 28 100 40 118M216 60C228 80 228 100 216 118', 'warm', 9).save()
    p = sign('Tribe_NoticeBoard_UIIcon')
    p.solid('M56 120H76V232H56ZM180 120H200V232H180Z', 'wood', w=9).solid(box(26, 40, 204, 138, 12), 'wood', up=(-6, -14)).solid('M50 62H122L118 150H54Z', 'cream', w=8).solid('M140 66H206V128H140Z', 'paper', w=8).line('M66 88H106M66 108H106M66 128H92M154 86H192M154 104H180', '#C9A77C', 8).fill(ellipse(86, 62, 8) + ellipse(172, 66, 8), '#E8484A').save()
    p = sign('Tribe_TribePortal_UIIcon')
    p.solid('M28 224C14 120 60 26 128 26C196 26 242 120 228 224Z', 'darkstone', up=(-12, -16)).fill('M70 222C60 140 84 70 128 70C172 70 196 140 186 222Z', '#1E4A6E').glow(128, 154, 62, 80, '#8AF5E4', .95).line('M128 110C170 116 172 180 132 184C98 182 98 140 130 142C150 146 146 168 132 166', '#E6FFFA', 10).save()
    p = sign('Tribe_ResearchLab_UIIcon')
    p.solid('M48 130H208V222H48Z', 'clay', up=(-8, -14)).solid('M36 134C36 60 88 30 128 30C168 30 220 60 220 134Z', 'teal', 'warm', up=(-10, -16)).line('M128 32V132M80 46C72 80 72 106 74 132M176 46C184 80 184 106 182 132', INK, 6).solid(box(104, 160, 48, 62, 10), 'wood', w=9).fill(ellipse(76, 176, 12) + ellipse(180, 176, 12), '#FFE27A').save()
    for name, gem, c in (('DamageBuffTower', 'fire', '#FF8A2A'), ('HPBuffTower', 'pink', '#FF8FB8')):
        p = sign(f'Tribe_{name}_UIIcon').glow(128, 76, 90, 70, c, .9)
        tower(p, 'stone', 120)
        if gem == 'fire':
            flame(p, 128, 112, 1.35)
        else:
            heart(p, at=(128, 72, 0, .5))
        p.line(RUNES[1], c, 7, (128, 190, 0, 1.6)).save()
    p = sign('Tribe_Wall0_UIIcon')
    for row, y in enumerate((170, 116, 62)):
        for x in ((24, 96, 168) if row % 2 == 0 else (60, 132)):
            p.solid(box(x, y, 66, 50, 10), 'stone' if (x + row) % 3 else 'darkstone', w=9, up=(-4, -10), down=(3, 6))
    p.solid(box(24, 116, 30, 50, 9), 'stone', w=9).solid(box(204, 116, 30, 50, 9), 'darkstone', 'stone', 9).save()
    for name, coat in (('Dummy0', 'hide'), ('Scarecrow0', 'red')):
        p = sign(f'Tribe_{name}_UIIcon')
        p.solid('M118 130H138V234H118Z', 'wood', w=9).solid('M34 104L222 96V118L34 126Z', 'wood', w=9).solid('M80 104C104 96 152 94 176 100L184 182C148 194 108 194 72 182Z', coat, 'warm').solid(ellipse(128, 64, 40, 38), 'thatch')
        p.fill(ellipse(114, 62, 6, 8) + ellipse(142, 62, 6, 8), INK).line('M112 82H146', INK, 6)
        if coat == 'hide':
            p.line(ellipse(128, 142, 26), '#E8484A', 9).fill(ellipse(128, 142, 9), '#E8484A')
        else:
            p.solid('M70 44C100 26 156 26 186 44C168 54 88 54 70 44ZM92 36C96 6 160 6 164 36Z', 'hide')
        p.save()
    for level, (wood, iron) in enumerate((('wood', 'hide'), ('wood', 'metal'), ('copper', 'metal'), ('night', 'gold'))):
        p = sign(f'Tribe_Catapult{level}_UIIcon')
        p.solid('M24 176H232L220 206H36Z', wood, 'warm', up=(-4, -10)).solid('M72 178L128 84L184 178H156L128 128L100 178Z', wood, 'warm', w=9)
        p.solid('M-9-100H9L13 70H-13Z', wood, 'warm', 9, at=(128, 116, 42, 1)).solid('M-34-96C-34-128 34-128 34-96C30-78-30-78-34-96Z', iron, 'warm', 9, at=(128, 116, 42, 1)).solid(ellipse(206, 32, 22), 'stone', w=9)
        for x in (66, 190):
            p.solid(ellipse(x, 210, 27), wood, 'warm', 9).fill(ellipse(x, 210, 8), INK)
        p.save()
    for state in ('On', 'Off'):
        for suffix in ('', '_UIIcon'):
            p = sign(f'Tribe_PointTower_{state}{suffix}').group((0, 6, 0, .5))
            relic(p, '#FFE27A' if state == 'On' else '').end().save()
    for kind, draw in (('Breeding', lambda p: heart(p, at=(128, 76, 0, .5))), ('Hatching', lambda p: p.solid('M128 30C160 30 178 76 178 98C178 122 156 134 128 134C100 134 78 122 78 98C78 76 96 30 128 30Z', 'cream', 'warm')), ('Growth', lambda p: p.solid('M128 28L184 84H150V132H106V84H72Z', 'green', 'leaf'))):
        p = sign(dict(Breeding='Tribe_BuffBreedTower_UIIcon1', Hatching='Tribe_BuffHatchTower_UIIcon1', Growth='Tribe_BuffGrowTower_UIIcon1')[kind])
        p.glow(128, 82, 112, 84, '#9CFFF0', .9)
        tower(p, 'stone', 136)
        draw(p)
        p.save()


def claws(p, x, y):
    p.solid('M-34-26C14-36 44 8 40 58C34 66 28 62 26 54C20 22-6 4-34 8Z', 'bone', 'warm', at=(x - 6, y - 12))


def rubble(p, x, y):
    p.solid('M-48 20L-38-24L-4-46L36-32L50 6L26 42L-26 44Z', 'stone', at=(x, y, x * .9, 1)).line('M-12-30L2-6L-14 12M2-6L26 0', '#7C7690', 6, (x, y, x * .9, 1))


def spiked(p, x, y):
    for turn in range(15, 375, 60):
        p.solid('M-13-34L0-64L13-34Z', 'metal', 'cold', 8, (-3, -5), (2, 3), at=(x, y, turn, 1))
    p.solid(ellipse(x, y, 38), 'metal', 'cold', up=(-8, -13), down=(5, 8)).fill(ellipse(x - 12, y - 14, 9, 7), '#FFFFFF', .9)


def glowing(p, x, y):
    p.glow(x, y, 74, 74, '#FF8A2A', .9).solid(ellipse(x, y, 44), 'copper', 'fire', up=(-8, -13), down=(5, 8))
    p.line(f'M{x - 30} {y - 12}L{x - 8} {y - 2}L{x - 2} {y - 30}M{x - 8} {y - 2}L{x - 14} {y + 28}M{x - 8} {y - 2}L{x + 26} {y + 12}L{x + 34} {y - 6}', '#FFE27A', 8)


def ammunition():
    for name, draw in (('Claw', claws), ('Stone', rubble), ('Metal', spiked), ('RealMetal', glowing)):
        p = sign(f'Tribe_{name}Ammo_UIIcon')
        for x, y in ((78, 176), (178, 176), (128, 90)):
            draw(p, x, y)
        p.save()


def wood(p, level):
    for x, k in ((128, 1), (66, .72), (192, .78))[:level]:
        at = (x, 222, 0, k)
        p.solid('M-16 0L-12-76H12L16 0Z', 'wood', at=at).solid('M0-190C34-160 52-120 46-104C66-84 72-62 58-50H-58C-72-62-66-84-46-104C-52-120-34-160 0-190Z', ('pine', 'leaf', 'moss')[level - 1], up=(-8, -16), at=at)


def crag(x, y, w, h):
    """Stands up from the ground, and has edges."""
    return (f'M{x - w:g} {y}L{x - w * .86:.0f} {y - h * .5:.0f}L{x - w * .3:.0f} {y - h:.0f}L{x + w * .32:.0f} {y - h * .92:.0f}L{x + w * .9:.0f} {y - h * .42:.0f}L{x + w:g} {y}'
            f'C{x + w * .5:.0f} {y + 22} {x - w * .5:.0f} {y + 22} {x - w:g} {y}Z')


def crags(p, level, tall=1.):
    for x, y, w, h, m in ((128, 204, 76, 150, 'stone'), (62, 212, 44, 92, 'darkstone'), (196, 212, 46, 104, 'stone'))[:level]:
        p.solid(crag(x, y, w, h * tall), m, w=10, up=(-9, -16), down=(5, 8))


def stone(p, level):
    """With the blocks that have been broken out of it."""
    crags(p, level)
    for x, y in ((84, 220), (138, 224), (112, 194)):
        p.solid(f'M{x - 26} {y - 18}L{x - 15} {y - 30}H{x + 26}L{x + 29} {y - 18}V{y + 6}H{x - 26}Z', ('#CFCBDA', '#9E99AE', '#F2F0F6'), 'stone', 8, (-3, -8), (2, 4))


def metal(p, level):
    crags(p, level, 1.1)
    for x, y, turn, k in ((112, 168, -8, 1), (158, 204, 14, .9), (70, 206, -18, .7), (194, 200, 10, .7), (138, 112, 8, .7))[:level + 2]:
        p.solid('M-26 8L-20-34L2-58L23-32L26 10L4 24Z', 'copper', w=8, up=(-5, -8), down=(3, 5), at=(x, y, turn, k)).fill('M-12-26L0-46L2-22Z', '#FFF0E0', .9, (x, y, turn, k))


def fishing(p, level):
    p.solid('M24 170C24 128 70 116 128 116C186 116 232 128 232 170C232 208 186 222 128 222C70 222 24 208 24 170Z', 'blue', up=(0, -14)).line('M70 156C88 148 104 164 122 156M142 188C158 180 176 194 192 186', '#E6FAFF', 8)
    for x, y, turn in ((128, 112, -30), (70, 128, 24), (190, 130, -50))[:level]:
        at = (x, y, turn, .62)
        p.solid('M-64 0C-40-34 10-38 40-8L70-30C66-8 66 8 70 30L40 8C10 38-40 34-64 0Z', 'fire', w=9, at=at).fill(ellipse(-36, -6, 8), '#FFFFFF', at=at).fill(ellipse(-37, -6, 4), INK, at=at)


def nodes():
    for name, draw in (('wood', wood), ('stone', stone), ('realmetal', metal), ('fishing', fishing)):
        for level in (1, 2, 3):
            p = Picture(f'tribe/{name}{level}_Node_UIIcon', 'icon', ground=(128, 218), ppu=100)
            draw(p, level)
            p.save()
        p = sign(dict(wood='Wood_MiniIcon', stone='Stone_MiniIcon', realmetal='RealMetal_MiniIcon', fishing='Fishing_MiniIcon')[name])
        p.solid(ellipse(128, 128, 112), 'paper', 'warm').group((26, 10, 0, .78))
        draw(p, 1)
        p.end().save()


def rounds():
    """Pips, not figures, count the rounds."""
    for i, (material, ink) in enumerate((('copper', 'warm'), ('metal', 'cold'), ('gold', 'warm'), ('purple', 'purple'))):
        p = sign(f'Round_{i + 1}_Icon')
        p.solid('M48 40H208V150C208 192 164 214 128 230C92 214 48 192 48 150Z', material, ink, up=(-7, -14))
        for k in range(i + 1):
            p.solid(star(128 + (k - i / 2) * (38 if i < 3 else 33), 124 if i < 3 else 118, 24 if i < 3 else 19, 11 if i < 3 else 9), 'cream', ink, 6, (-2, -4), (1, 2))
        p.save()
    p = sign('Round_Final_Icon').glow(128, 120, 126, 122, '#FFE27A', .95)
    p.line('M72 70C24 60 24 130 82 128M184 70C232 60 232 130 174 128', 'warm', 24).line('M72 70C24 60 24 130 82 128M184 70C232 60 232 130 174 128', '#FFC73A', 9)
    p.solid('M64 40H192C192 120 176 158 144 166V190H176V218H80V190H112V166C80 158 64 120 64 40Z', 'gold').solid(star(128, 98, 32, 15), 'cream', w=7).save()
    for i, (material, ink) in enumerate((('gold', 'warm'), ('metal', 'cold'), ('copper', 'warm'))):
        p = sign(f'Rank_Slot_Medal{i}')
        for flip in (False, True):
            p.solid('M4-6L-44-106H-4L32-26Z', 'red' if flip else 'blue', ink, 9, at=(128, 126, 0, 1, flip))
        p.solid(ellipse(128, 154, 78), material, ink, up=(-8, -13), down=(5, 8)).line(ellipse(128, 154, 56), ink, 6, opacity=.5)
        p.fill(SILHOUETTE, ('#B86A18', '#4A5E7E', '#7A3A24')[i], at=(128 - 268 * .2, 154 - 265 * .2, 0, .2)).save()


def contest():
    """The stage of the contest, and the days without a round."""
    p = sign('Application_Icon')
    p.solid('M52 34H204V222H52Z', 'paper', 'warm', up=(-6, -10)).fill(SILHOUETTE, '#E08A5A', at=(128 - 268 * .24, 112 - 265 * .24, 0, .24)).line('M82 186H174', '#C9A77C', 10)
    p.solid(star(196, 62, 34, 16), 'gold', 'warm', 8, (-3, -5), (2, 3)).save()
    p = sign('Contest_Ticket_Icon')
    for x, y, c in ((14, 138, 'metal'), (170, 154, 'copper')):
        p.solid(f'M{x} {y}H{x + 72}V220H{x}Z', c, 'warm', 9, (-4, -10))
    p.solid('M80 104H176V224H80Z', 'gold', up=(-5, -12)).solid(star(128, 62, 40, 19), 'cream', 'warm', 8, (-3, -5), (2, 3)).save()
    for i, (material, ink) in enumerate((('gold', 'warm'), ('metal', 'cold'), ('copper', 'warm'), ('stone', 'cold'), ('wood', 'warm'))):
        base, shade, light = MATERIALS[material]
        p = Picture(f'tribe/Contest_Floor_{i}', size=(640, 240))
        p.solid('M44 64V176C44 214 596 214 596 176V64Z', material, ink, 8, (-16, 0), (8, 0))
        p.solid('M14 168C120 214 520 214 626 168V196C540 244 100 244 14 196Z', material, ink, 8, (0, -12), (0, 6))
        p.solid(ellipse(320, 64, 300, 54), (light, base, '#FFFFFF'), ink, 8, (0, -10), (0, 0)).fill(ellipse(320, 62, 226, 34), '#E8484A').line(ellipse(320, 62, 226, 34), '#FFE27A', 7)
        p.solid(star(320, 158, 34, 16), 'cream', ink, 7, (-2, -4), (1, 2)).save()
    p = Picture('tribe/Contest_Curtain', size=(560, 900))
    p.solid('M8 8H552V880C520 900 490 900 460 880C430 900 400 900 370 880C340 900 310 900 280 880C250 900 220 900 190 880C160 900 130 900 100 880C70 900 40 900 8 880Z', 'red', 'warm', 9, (-6, -12))
    p.line('M100 30V860M190 30V860M280 30V860M370 30V860M460 30V860', 'warm', 8, opacity=.3).solid('M8 8H552V70H8Z', 'gold', 'warm', 9, (0, -10)).save()


def boosts():
    p = sign('Food_Fever_icon')
    p.solid(ellipse(128, 128, 104), 'amber', 'warm')
    ham(p, at=(116, 130, -38, .82)).save()
    p = sign('RecoveryDouble_Icon')
    p.solid(ellipse(128, 128, 104), 'green', 'leaf')
    heart(p, at=(112, 134, 0, .6)).solid('M0-44L42 2H18V40H-18V2H-42Z', 'gold', w=8, at=(186, 176, 0, .9)).save()
    clock(sign('Time_Icon'), 128, 128, 100, .3).save()
    p = sign('MutantRaid')
    p.glow(128, 128, 126, 126, '#B44CFF', .8)
    horned_skull(p, (128, 136, 0, 1)).save()


def make():
    for draw in (buildings, ammunition, nodes, rounds, contest, boosts):
        draw()
