"""What the game has to know of its pictures beyond their names: assets/looks."""
import json
import os

from badges import EMOJIS, EVENTS, FRAMES, PROFILES
from kit import ART, Picture
from scenery import THEMES
from stories import THEMES as RAIDS, WASTELANDS


def write(name, rows):
    path = os.path.join(ART, '..', 'looks', name + '.json')
    with open(path, 'w') as f:
        f.write('[\n' + ',\n'.join(json.dumps(row) for row in rows) + '\n]\n')


def skin(kind, number, icon, *looks, whole=None, **more):
    """Where the looks are parts of one thing, the whole is what stands for it in shops."""
    return dict(type=kind, id=number, defaultSkin=number == 0, icon=icon, sprite_512=whole or looks[0], spriteGroups=[dict(sprite=look) for look in looks], **more)


def home_skins():
    fairy = 'Gacha_Pickup_{}'.format
    return [
        skin('egg', 0, 'Egg_Normal', 'Egg_Normal'), skin('egg', 80, fairy(80), 'EggSkin_80'),
        skin('icebox', 0, 'Main_Icebox_1', 'Main_Icebox_1'), skin('icebox', 81, fairy(81), 'IceBoxSkin_81'),
        skin('foodspot', 0, 'Main_Food_1_512-0', 'Main_Food_1_512-0', 'Main_Food_1_512-1'), skin('foodspot', 82, fairy(82), 'FoodSpotSkin_82-0', 'FoodSpotSkin_82-1'),
        skin('mbr', 0, 'Main_MBR_1', 'Main_MBR_1'), skin('mbr', 83, fairy(83), 'MBRSkin_83'),
        skin('tomb', 0, 'Main_Tomb_1', 'Main_Tomb_1-1', 'Main_Tomb_1'), skin('tomb', 84, fairy(84), 'TombSkin_84-0', 'TombSkin_84-1'),
        skin('dailysupply', 0, 'Main_DailySupply_1-1', 'Main_DailySupply_1-0', 'Main_DailySupply_1-1', whole='Main_DailySupply_1-1'), skin('dailysupply', 85, fairy(85), 'DailySupplySkin_85-0', 'DailySupplySkin_85-1', whole='DailySupplySkin_85-1'),
        skin('nest', 0, 'Nest_0', 'Nest_0'), skin('nest', 16, fairy(16), 'NestSkin_16'), skin('nest', 86, fairy(86), 'NestSkin_86'),
        skin('background', 0, 'Background_0_Icon', 'BackgroundView_0', whole='Background_0_Icon', template='Background_0', bgTextColor='#42281F', groundColor='#98C466'),
        skin('background', 87, fairy(87), 'BackgroundView_87', whole=fairy(87), template='Background_87', bgTextColor='#35205A', groundColor='#BAA8E0')]


def emojis():
    for n in range(len(EMOJIS)):
        frames = [f'Emoji_{n}_{frame}' for frame in range(FRAMES)]
        yield dict(Id=n, Duration=.6, PreviewDuration=.6, LoopCount=1, Sprites=frames, PreviewSprites=frames[:1])
    yield dict(Id=12, Duration=.4, PreviewDuration=1, LoopCount=4, Sprites=[f'Emoji_12_{i}' for i in range(6)], PreviewSprites=['Emoji_12_Face_5'], RandomSprites=[f'Emoji_12_Face_{i}' for i in range(1, 7)])


def profiles():
    for n, (*_, tier) in PROFILES.items():
        yield dict(Id=n, Tier=tier, Duration=1, TextColor='#42281F', ProfileFrameSprites=[f'ProfileFrame_{n}'], ProfileBackgroundSprites=[f'ProfileBackground_{n}'],
                   SpeechBubbleFrameSprite=f'SpeechBubbleFrame_{n}', SpeechBubbleBackgroundSprite=f'SpeechBubbleBackground_{n}', SpeechBubbleArrow=f'SpeechBubbleArrow_{n}')


def medals():
    for event in EVENTS:
        yield dict(Type=event, Id=event, Sprites=[f'Medal_{event}_{tier}' for tier in range(6)])
    for level in range(20000, 20100):
        yield dict(Type=level, Id=level, Sprites=[f'Medal_{level}'] * 6)


# What awaits the player, in three pictures.
INFOS = {'MBR': ('raid', 'GoldBone_Icon', 'trophy'), 'Adventure': ('Gold_Coin', 'tiles', 'trophy'), 'BoardReward': ('Dice_Icon', 'BDR_Coin_Icon', 'chest'),
         'BestHunter': ('hunt', 'BHT_Coin_Icon', 'trophy'), 'PostApocalypse': ('tribe', 'GoldenClaw', 'star'), 'ResourceWeek': ('Thatch_Icon', 'Metal_Icon', 'trophy'),
         'TribalClash': ('flag', 'people', 'nest')}


def events():
    # type, text key, icons of the event and of its reward, main reward
    rows = (('MBR', 'mbr', 'Quest-Icon/MBR', 'GoldBone_Icon', 'GoldBone'), ('Adventure', 'adventure', 'tiles', 'Gold_Coin', 'MiniGameCoin'), ('BoardReward', 'boardreward', 'Dice_Icon', 'BDR_Coin_Icon', 'BoardCoin'),
            ('BestHunter', 'besthunter', 'hunt', 'BHT_Coin_Icon', 'BestHunterCoin'), ('PostApocalypse', 'postapocalypse', 'GoldenClaw', 'Amber', 'FlowerAmber'),
            ('ResourceWeek', 'resourceweek', 'Wood_Icon', 'Thatch_Icon', 'Thatch'), ('TribalClash', 'tribalclash', 'flag', 'tribe', 'GoldTicket'))
    for kind, key, icon, second, reward in rows:
        dressed = {'MBR': RAIDS, 'PostApocalypse': WASTELANDS}.get(kind, {})
        for theme in [1, *(t for t in dressed if t != 1)]:
            picture = f'Event_{key}_{theme}' if theme in dressed else f'Event_{key}'
            yield dict(EventType=kind, EventTheme=theme, IsMain=kind in ('MBR', 'Adventure', 'BoardReward', 'PostApocalypse'), LanguageKey=key, MainSprite=picture, BannerSprite=picture, InfoSprite=picture,
                       MainIcon=icon, SubIcon=second, BalloonIcon=icon, MainItem=reward,
                       Infos=[dict(InfoIcon=info, TextKey=f'event_info_{key}_{n}') for n, info in enumerate(INFOS[kind])])


def background_icon():
    top, *_, near = THEMES['meadow']['land']
    p = Picture('home/Background_0_Icon', 'icon')
    p.define('    <clipPath id="card"><rect x="16" y="16" width="224" height="224" rx="44"/></clipPath>').group(clip='card').add('  <rect width="256" height="256" fill="#8FD6F0"/>')
    p.fill('M60 160L112 74C118 66 142 66 148 74L204 160Z', '#9FB6C9').fill('M112 74C118 66 142 66 148 74L158 92C146 100 142 86 130 98C122 108 116 88 102 92Z', '#F08A5A').fill('M0 156C60 132 190 132 256 156V256H0Z', top).fill('M0 200C80 180 180 190 256 196V256H0Z', near)
    p.line('M140 150C100 180 170 200 130 250', '#DECB90', 22).end().line('M60 16H196A44 44 0 0 1 240 60V196A44 44 0 0 1 196 240H60A44 44 0 0 1 16 196V60A44 44 0 0 1 60 16Z', 'warm', 11).save()


def make():
    background_icon()
    write('home-skins', home_skins())
    write('emojis', emojis())
    write('chat-profiles', profiles())
    write('medals', medals())
    write('event-schedules', events())
