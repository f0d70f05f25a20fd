"""Small signs: states of creatures, quests, fevers, offers. One thing each, readable at 60 pixels."""
from creature import SILHOUETTE
from figure import zorvik
from home import incubator, nest
from items import clock, crown, flask, ham, heart, small_egg
from kit import Picture, box, ellipse, star

INK = '#42281F'


def sign(name, folder='signs'):
    return Picture(f'{folder}/{name}', 'icon')


def copied(name, icon, folder='signs'):
    """The same picture under the name by which code asks for it."""
    import os
    from kit import ART, write
    write(f'{folder}/{name}', open(os.path.join(ART, 'ui', 'icons', icon + '.svg')).read())


GREEN, ORANGE, BLUE, PINK = '#99E900', '#FF9412', '#6BC1FF', '#F568A2'


def balloon(p):
    return p.solid('M128 20C194 20 236 56 236 106C236 156 194 190 150 192L128 226L106 192C62 190 20 156 20 106C20 56 62 20 128 20Z', 'cream', up=(-3, -10), down=(2, 6))


def sack(p, at=(128, 128, 0, 1)):
    p.solid('M-34-52C-80-10-92 40-78 72C-60 100 60 100 78 72C92 40 80-10 34-52Z', 'hide', at=at).solid('M-50-84C-36-72-24-96-8-82C4-98 20-96 28-80C40-92 50-76 52-84L34-50H-34Z', 'hide', at=at)
    return p.solid('M-42-62H42V-44H-42Z', 'red', 'warm', 9, at=at).solid(ellipse(0, 24, 24), 'gold', w=8, at=at)


def spear(p, at):
    p.solid('M-7-20H7L9 104C9 112-9 112-9 104Z', 'wood', w=9, at=at).solid('M0-104L32-52L0-14L-32-52Z', 'metal', 'warm', 10, at=at).fill('M0-92L-22-52L0-26Z', '#FFFFFF', .55, at)
    return p.solid('M-14-24H14V-4H-14Z', 'red', 'warm', 7, at=at)


def horned_skull(p, at=(128, 128, 0, 1)):
    for flip in (False, True):
        p.solid('M-44-20C-96-32-112-70-96-104C-84-76-62-62-30-58Z', 'bone', at=(at[0], at[1], at[2], at[3], flip))
    p.solid('M-66-14C-70-62-36-82 0-82C36-82 70-62 66-14C62 14 46 22 42 34L40 74H-40L-42 34C-46 22-62 14-66-14Z', 'bone', at=at)
    return p.fill(ellipse(-28, -14, 17, 20) + ellipse(28, -14, 17, 20) + 'M0 10L10 30H-10Z', INK, at=at).fill(ellipse(-26, -12, 7) + ellipse(30, -12, 7), '#FFD23A', at=at).line('M-20 52V72M0 50V72M20 52V72', INK, 8, at)


def plus(p, x, y, k=1):
    return p.solid('M-14-44H14V-14H44V14H14V44H-14V14H-44V-14H-14Z', 'green', 'leaf', 9, at=(x, y, 0, k))


def up(p, x, y, k=1):
    return p.solid('M0-48L46 2H20V46H-20V2H-46Z', 'green', 'leaf', 9, at=(x, y, 0, k))


def states():
    p = balloon(sign('HungryIcon'))
    ham(p, at=(116, 106, -38, .74)).save()
    p = balloon(sign('HurtIcon'))
    plaster(p, (128, 106, -38, .92)).save()
    for name, icon in dict(NestSprite='nest', HuntSprite='hunt', LootSprite='loot', RaidSprite='raid', HurtSprite='hurt', TribeSprite='tribe', BabySprite='baby', Check_Icon='check', TRC_Icon='flag').items():
        copied(name, icon)
    for name, extra in (('Full', None), ('Cooltime', 'cold'), ('Mutation', 'helix')):
        p = sign('Pheromone_Fever_' + name)
        p.solid(ellipse(128, 128, 104), dict(Full='pink', Cooltime='ice', Mutation='purple')[name], 'purple')
        p.group((128, 124, 0, .66)).group((-128, -128))
        flask(p, '#F04F9A', '#FF8FC2', '#FFC0DE').end().end()
        if extra == 'cold':
            snowflake(p, 186, 186)
        elif extra:
            helix(p, 190, 184)
        else:
            heart(p, at=(188, 188, 0, .42))
        p.save()


def plaster(p, at):
    p.solid('M-92-32H92C116-32 116 32 92 32H-92C-116 32-116-32-92-32Z', ('#F5B98A', '#C98A5C', '#FFDCBC'), at=at).solid('M-38-32H38V32H-38Z', 'cream', 'warm', 8, at=at)
    return p.fill(''.join(ellipse(x, y, 5) for x in (-18, 0, 18) for y in (-12, 12)), '#C98A5C', at=at)


def snowflake(p, x, y, k=1):
    p.solid(ellipse(x, y, 42 * k), 'snow', 'cold', 8)
    for turn in (0, 60, 120):
        p.line('M0-26V26M-8-22L0-14L8-22M-8 22L0 14L8 22', '#2D8CD0', 6, (x, y, turn, k))
    return p


def helix(p, x, y):
    p.solid(ellipse(x, y, 42), 'cream', 'purple', 8)
    return p.line('M-13-26C-13-4 13 4 13 26', '#9A6BE0', 8, (x, y)).line('M13-26C13-4-13 4-13 26', '#F04F9A', 8, (x, y)).line('M-9-18H9M-9 18H9', '#FFC73A', 6, (x, y))


def scarecrow(p, at=None):
    """On a canvas of 256, placed anywhere."""
    p.solid('M118 60H138V232H118Z', 'wood', at=at).solid('M30 104L226 92V116L30 128Z', 'wood', w=9, at=at).solid('M78 104C100 96 156 94 178 98L188 178C150 190 106 190 68 178Z', 'red', 'warm', at=at)
    p.line('M74 182l-6 20M100 188l-2 20M156 188l4 20M180 180l8 18M30 118l-14 12M30 112l-16 2M226 102l14-10M226 106l16 4', '#E5B65A', 9, at)
    p.solid(ellipse(128, 66, 40, 38), 'thatch', at=at).fill(ellipse(114, 66, 6, 8) + ellipse(142, 66, 6, 8), INK, at=at).line('M110 84C120 92 136 92 146 84', INK, 6, at)
    return p.solid('M70 44C100 26 156 26 186 44C168 54 88 54 70 44ZM92 36C96 6 160 6 164 36Z', 'hide', at=at)


def quests():
    def quest(name):
        return sign(name, 'Quest-Icon')
    p = quest('ACCOUNT')
    p.solid(box(24, 56, 208, 144, 22), 'cream', up=(-3, -12)).fill(box(40, 76, 88, 104, 14), '#9ADBD2')
    zorvik(p, (29, 82, 0, .2), GREEN)
    p.line('M148 98H206M148 128H206M148 158H186', '#C9A77C', 12).save()
    p = quest('MUTATION')
    small_egg(p, 118, 128, 1.24, 'purple', (('M-56-8L-36-24L-18-6L0-24L18-6L36-24L56-8V12L36-6L18 14L0-6L-18 14L-36-6L-56 12Z', '#8AF5E4'),))
    helix(p, 190, 186).save()
    p = quest('EGG_GET')
    small_egg(p, 128, 104, 1.02, ('#FFF1D6', '#E2C9A6', '#FFFFFF'), ((ellipse(20, 14, 9) + ellipse(-14, 40, 8) + ellipse(24, -28, 6), '#D9B98A'),), ink='warm')
    p.solid('M28 168C48 156 78 168 96 180H160C178 168 208 156 228 168L212 210C184 228 72 228 44 210Z', ('#FFC093', '#D98A5C', '#FFE0C6')).save()
    p = quest('UNIT-CLAIM')
    zorvik(p, (8, -6, 0, .45), GREEN)
    p.solid('M36 128L62 148L84 126L108 150L132 126L156 150L180 126L202 148L222 128C226 190 186 232 128 232C72 232 32 190 36 128Z', ('#FFF1D6', '#E2C9A6', '#FFFFFF')).fill(ellipse(88, 186, 10, 8) + ellipse(152, 200, 12, 9) + ellipse(176, 170, 7), '#D9B98A').save()
    p = quest('UNIT-DEATH')
    p.solid('M56 222L62 106C66 56 96 30 128 30C162 30 190 56 194 106L200 222Z', 'stone', up=(-12, -14)).solid('M24 226C20 202 48 194 74 200C92 184 122 192 132 204C154 190 184 192 192 204C218 198 236 212 230 230Z', 'moss')
    p.fill(SILHOUETTE, '#6A6380', at=(72, 68, 0, .21)).save()
    p = quest('UNIT-REVIVE')
    p.glow(128, 128, 124, 118, '#FFF0A0')
    for flip in (False, True):
        p.solid('M20 20C60 24 104-6 112-56C92-48 84-44 74-40C74-56 68-66 58-74C42-60 22-20 20 20Z', 'snow', 'cold', at=(128, 132, 0, 1, flip))
    heart(p, at=(128, 140, 0, .7)).save()
    p = quest('UNIT-COUNT')
    zorvik(p, (34, -2, 0, .34), PINK)
    zorvik(p, (-8, 66, 0, .36), BLUE)
    zorvik(p, (48, 64, 0, .4), GREEN).save()
    spear(quest('HUNT-TRY'), (128, 128, 42, 1.04)).save()
    sack(quest('LOOT-TRY'), (128, 132, 0, 1.1)).save()
    p = sack(quest('LOOT-SUCCESS'), (116, 126, 0, 1.02))
    p.line('M-40 0L-12 28L40-32', 'leaf', 34, (186, 186)).line('M-40 0L-12 28L40-32', '#8AE05A', 14, (186, 186)).save()
    horned_skull(quest('MBR'), (128, 136, 0, 1.02)).save()
    p = quest('LEVEL-NEW')
    p.solid(star(128, 128, 112, 56), 'gold', up=(-7, -14))
    up(p, 128, 132, .92).save()
    p = quest('NEST-COUNT')
    p.group((10, 8, 0, .46))
    nest(p, 0).end()
    small_egg(p, 112, 112, .7, ('#FFF1D6', '#E2C9A6', '#FFFFFF'), (), ink='warm')
    plus(p, 194, 70).save()
    p = quest('COLLECTION-COUNT')
    p.solid('M48 40H194C206 40 212 48 212 58V204C212 214 206 220 196 220H60C46 220 38 210 38 198V52C38 44 42 40 48 40Z', 'teal', 'warm', up=(-4, -12)).solid('M46 186H212V220H60C36 220 36 186 60 186Z', 'cream', 'warm', 8)
    zorvik(p, (46, 32, 0, .31), ORANGE).save()
    for level in range(1, 8):
        p = quest(f'UPGRADE-INCUBATOR-GOAL-LV{level + 1}')
        p.group((2, -22, 0, .49))
        incubator(p, level).end()
        up(p, 202, 62, .8).save()
    for level in range(1, 11):
        p = quest(f'UPGRADE-NEST-GOAL-LV{level + 1}')
        p.group((2, 0, 0, .49))
        nest(p, level).end()
        up(p, 210, 52, .8).save()
    p = quest('TRIBE-KILL-UNIT')
    for turn in (-46, 46):
        spear(p, (128, 126, turn, 1.16))
    zorvik(p, (34, 62, 0, .35), PINK, pose='roar').save()
    p = quest('TRIBE-KILL-BOSS')
    p.solid('M30 222L52 190H204L226 222Z', 'darkstone')
    horned_skull(p, (128, 108, 0, .98))
    p.solid('M128 190L144 208L128 226L112 208Z', 'red', w=7).save()
    for kind in ('STONE', 'WOOD', 'METAL'):
        p = quest('TRIBE-GATHERING-' + kind)
        if kind == 'STONE':
            for x, y, r in ((80, 176, 54), (168, 182, 50), (120, 122, 48)):
                p.solid(f'M{x - r} {y + r * .7:.0f}C{x - r * 1.1:.0f} {y - r * .3:.0f} {x - r * .4:.0f} {y - r} {x + r * .1:.0f} {y - r * .9:.0f}C{x + r * .8:.0f} {y - r * .8:.0f} {x + r * 1.1:.0f} {y} {x + r} {y + r * .7:.0f}Z', 'stone', up=(-8, -16))
        elif kind == 'WOOD':
            for x, y in ((120, 194), (104, 148)):
                p.solid('M-78-24H70C94-24 94 26 70 26H-78C-98 26-98-24-78-24Z', 'wood', at=(x, y)).solid(ellipse(72, 1, 17, 25), 'thatch', w=8, at=(x, y)).line(ellipse(73, 2, 7, 11), '#BC843B', 5, (x, y))
        else:
            for x, y in ((76, 186), (176, 186), (126, 122)):
                p.solid(f'M{x - 54} {y + 34}L{x - 36} {y - 28}H{x + 36}L{x + 54} {y + 34}Z', 'copper', up=(0, -28), down=(3, 6))
        at = (158, 110, 36, .84) if kind == 'WOOD' else (164, 88, 36, .9)
        if kind == 'WOOD':
            p.solid('M-9-60H9L13 92C13 102-13 102-13 92Z', 'wood', w=9, at=at).solid('M-12-74C-40-70-64-84-76-92C-84-56-78-22-66-4C-48-20-30-24-12-22Z', 'metal', 'warm', 10, at=at)
        else:
            p.solid('M-9-60H9L13 92C13 102-13 102-13 92Z', 'wood', w=9, at=at).solid('M-88-34C-60-78 60-78 88-34C50-52-50-52-88-34Z', 'metal', 'warm', 10, at=at)
        p.save()
    p = quest('TRIBE-FISHING')
    p.line('M40 224L196 36', 'warm', 22).line('M40 224L196 36', '#CC9760', 9).line('M196 36C210 70 210 90 206 118', 'cold', 6)
    p.solid('M0-56C34-40 42 2 14 40L34 66C14 70-14 70-34 66L-14 40C-42 2-34-40 0-56Z', 'blue', at=(176, 168, 10, .92)).fill(ellipse(-8, -24, 7), '#FFFFFF', at=(176, 168, 10, .92)).fill(ellipse(-8, -24, 4), '#1F3A5A', at=(176, 168, 10, .92)).save()
    scarecrow(quest('TRIBE-SCARECROW')).save()
    p = quest('TRIBE-PURCHASE-SHOP')
    p.line('M92 96C92 36 164 36 164 96', 'warm', 24).line('M92 96C92 36 164 36 164 96', '#E5B65A', 9)
    p.solid('M44 88H212L224 210C224 222 216 226 206 226H50C40 226 32 222 32 210Z', 'gold', up=(-5, -14)).solid('M128 114L176 196H80Z', 'red', 'warm', 9).fill('M128 150L150 194H106Z', INK).save()


def offers():
    p = sign('First_Purchase_Icon')
    p.solid(box(44, 110, 168, 112, 10), 'pink', 'purple', up=(-5, -14)).solid(box(30, 80, 196, 44, 10), 'pink', 'purple', up=(-5, -14)).solid('M108 80H148V222H108Z', 'gold', 'purple', 9)
    p.solid('M128 82C88 80 62 58 76 40C92 22 124 48 128 82C132 48 164 22 180 40C194 58 168 80 128 82Z', 'gold', 'purple', 9).solid(star(128, 170, 38, 18), 'gold', 'purple', 8).save()
    for name, c, second in (('Combi_MR_Icon', ('#9A6BE0', '#CDB0FF', '#EADCFF'), helix), ('Combi_CT_Icon', ('#3C9CE8', '#8FD3FF', '#D6F0FF'), snowflake)):
        p = flask(sign(name), *c)
        second(p, 194, 186)
        p.solid(star(196, 62, 42, 20), 'gold', w=8).save()
    # The arrow shows it 40 wide and 85 high, and tints it.
    p = sign('Home_Ping_DailySupply')
    p.fill('M56 0H200Q252 4 246 40L212 150Q204 168 180 168H76Q52 168 44 150L10 40Q4 4 56 0Z' + ellipse(128, 214, 92, 42), INK)
    p.fill('M64 12H192Q226 14 222 40L192 146Q188 156 172 156H84Q68 156 64 146L34 40Q30 14 64 12Z' + ellipse(128, 214, 68, 30), '#FFFFFF').save()
    copied('Icebox_Mini_Icon', 'cold')
    p = sign('Cooltime')
    snowflake(p, 128, 128, 2.3).save()
    p = sign('IncubatingBoost')
    small_egg(p, 110, 128, 1.3, 'fire', (('M-60 10L-34-14L-12 12L12-14L36 10L60-12V10L36 34L12 10L-12 36L-34 10L-60 34Z', '#FFE27A'),), ink='fire')
    clock(p, 186, 184, 48, .3).save()
    p = sign('IncubatingLevel')
    small_egg(p, 110, 128, 1.3, 'teal', ((star(0, 8, 32, 15), '#FFFFFF'),), ink='cold')
    up(p, 192, 184, .94).save()
    p = sign('BattlePass')
    p.solid('M48 36H208V206L128 170L48 206Z', 'purple', up=(-5, -14)).solid(star(128, 100, 50, 24), 'gold', 'purple', 9).save()
    for tier, c in enumerate(('gold', 'amber', 'red', 'purple')):
        crown(sign(f'VIP{tier}'), c, ('teal', 'gold' if c == 'purple' else 'teal', 'teal'), 'purple' if tier == 3 else 'warm', (128, 132, 0, 1.08)).save()


def gains():
    """What flies to its counter, and the flags of the rankings."""
    copied('UnitCount_Icon', 'zor')
    for name, matter, ink in (('Tribe_TribePoint', 'red', 'fire'), ('Tribe_PersonalPoint', 'blue', 'cold')):
        p = sign(name + '_Icon').solid(ellipse(128, 128, 100), matter, ink, up=(-8, -13), down=(5, 8)).solid(ellipse(128, 128, 70), 'cream', ink, 8)
        p.solid('M-44 40L0-46L44 40H14L0 12L-14 40Z' if matter == 'red' else star(0, 4, 48, 23), matter, ink, 8, at=(128, 124)).save()
    for name, matter, ink in (('Tribe_TribeRank', 'red', 'fire'), ('Tribe_PersonalRank', 'blue', 'cold')):
        p = sign(name + '_Icon').solid('M48 60H208V132C208 180 166 212 128 228C90 212 48 180 48 132Z', matter, ink, up=(-8, -13), down=(5, 8))
        p.solid('M-52 34V-26L-26-4L0-44L26-4L52-26V34Z', 'gold', 'warm', 9, at=(128, 138)).save()
    for name in ('XP_Icon', 'BDR_Quest_Reward_Xp_S'):
        p = sign(name).solid(star(128, 132, 112, 62), 'gold', 'warm')
        up(p, 128, 138, .9).save()
    for name, matter, ink in (('Per', 'blue', 'cold'), ('Tri', 'red', 'fire'), ('Undead', 'purple', 'purple')):
        p = sign('Rank_Flag_' + name).solid('M58 40H198V226L128 188L58 226Z', matter, ink).solid(box(40, 22, 176, 26, 13), 'wood')
        if name == 'Undead':
            horned_skull(p, (128, 122, 0, .56))
        else:
            p.solid(star(0, 0, 46, 22) if name == 'Per' else 'M-44 40L0-46L44 40H14L0 12L-14 40Z', 'gold', 'warm', 8, at=(128, 118))
        p.save()


def eyes():
    """Of the PIN field: what is typed stays hidden, or shows."""
    eye = 'M20 128C56 76 92 56 128 56C164 56 200 76 236 128C200 180 164 200 128 200C92 200 56 180 20 128Z'
    sign('Hide_On_Icon').solid(eye, 'paper').solid(ellipse(128, 128, 44), 'teal', 'warm', 9).fill(ellipse(128, 128, 20), INK).fill(ellipse(114, 112, 10), '#FFFFFF').save()
    p = sign('Hide_Off_Icon').solid(eye, 'paper').solid(ellipse(128, 128, 44), 'metal', 'warm', 9)
    p.solid('M36 200L200 36C212 24 232 44 220 56L56 220C44 232 24 212 36 200Z', 'red', 'warm', 10).save()


def make():
    eyes()
    states()
    quests()
    offers()
    gains()
