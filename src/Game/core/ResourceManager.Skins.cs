using System.Collections;
using System.Runtime.CompilerServices;

namespace Game;

/// <summary>Home skins, emojis and profile frames, still or moving, on any picture of the screen or the world.</summary>
public partial class ResourceManager
{
    // Entries go with their pictures.
    readonly ConditionalWeakTable<Component, SkinInfo> currentSkinInfo = [];

    /// <summary>The skin that a picture shows, and what moves it.</summary>
    sealed record SkinInfo(HomeSkinType Type, int Id, int Index, Routine? Routine);

    /// <summary>What a skin can be shown on.</summary>
    public interface ISpriteContainer
    {
        Sprite? sprite { get; set; }
        Component target { get; }
    }

    public class ImageContainer(Image image) : ISpriteContainer
    {
        public Sprite? sprite { get => image.Sprite; set => image.Sprite = value; }
        public Component target => image;
    }

    public class SpriteRendererContainer(SpriteView view) : ISpriteContainer
    {
        public Sprite? sprite { get => view.Sprite; set => view.Sprite = value; }
        public Component target => view;
    }

    public void ApplyHomeSkinImage(Image? image, HomeSkinType type, int homeskinId, int skinIndex, bool isIcon = false)
    {
        if (image != null) ApplyHomeSkinImageInternal(new ImageContainer(image), type, homeskinId, skinIndex, isIcon);
    }

    public void ApplyHomeSkinImage(SpriteView? image, HomeSkinType type, int homeskinId, int skinIndex, bool isIcon = false)
    {
        if (image != null) ApplyHomeSkinImageInternal(new SpriteRendererContainer(image), type, homeskinId, skinIndex, isIcon);
    }

    void ApplyHomeSkinImageInternal(ISpriteContainer on, HomeSkinType type, int id, int index, bool isIcon)
    {
        if (IsShown(on, type, id, index)) return;
        StopHomeSkinAnimation(on.target);

        var skin = GetHomeSkinData(type, id);
        if (skin?.spriteGroups.ElementAtOrDefault(index) is not { } group)
        {
            var standard = GetDefaultSkin(type);
            on.sprite = isIcon ? standard?.sprite_512 : standard?.spriteGroups.FirstOrDefault()?.sprite;
            return;
        }
        var moves = group.animationSprites.Count > 0;
        if (!moves) on.sprite = isIcon ? skin.sprite_512 : group.sprite;
        currentSkinInfo.Add(on.target, new(type, id, index, moves ? Services.Game.StartRoutine(Animate(on, group)) : null));
    }

    bool IsShown(ISpriteContainer on, HomeSkinType type, int id, int index) =>
        currentSkinInfo.TryGetValue(on.target, out var shown) && (shown.Type, shown.Id, shown.Index) == (type, id, index);

    /// <summary>Until the picture is gone, or somebody else has taken it over.</summary>
    static IEnumerator Animate(ISpriteContainer on, HomeSkinData.SpriteGroup group)
    {
        var frames = group.animationSprites;
        on.sprite = frames[0];
        for (var n = 0; on.target.IsAlive && on.sprite != null; n++)
        {
            on.sprite = frames[n % frames.Count];
            yield return Util.GetWait(group.Duration / frames.Count);
        }
    }

    /// <summary>Ends what moves on the picture and forgets what it shows.</summary>
    public void StopHomeSkinAnimation(Component? target)
    {
        if (target == null) return;
        if (currentSkinInfo.TryGetValue(target, out var shown)) shown.Routine?.Stop();
        currentSkinInfo.Remove(target);
    }

    public void ApplyEggSprite(Define.EggType eggType, Image? image, int skinIndex = 0)
    {
        if (image != null) ApplyEggSpriteInternal(eggType, new ImageContainer(image), skinIndex);
    }

    public void ApplyEggSprite(Define.EggType eggType, SpriteView? image, int skinIndex = 0)
    {
        if (image != null) ApplyEggSpriteInternal(eggType, new SpriteRendererContainer(image), skinIndex);
    }

    void ApplyEggSpriteInternal(Define.EggType eggType, ISpriteContainer on, int skinIndex)
    {
        var skin = CheckIsNormalEgg(eggType) ? Me.HomeSkin.GetSlotSkin(HomeSkinType.egg) : 0;
        if (skin != 0 && IsShown(on, HomeSkinType.egg, skin, 0)) return;
        StopHomeSkinAnimation(on.target);
        if (skin == 0) on.sprite = GetEggSprite(eggType);
        else ApplyHomeSkinImageInternal(on, HomeSkinType.egg, skin, skinIndex, false);
    }

    /// <param name="emojiIndex">What was drawn for an emoji of chance; −1 only shows it.</param>
    public void ApplyEmojiImage(Image image, int emojiId, int emojiIndex) => ApplyEmojiImage(new ImageContainer(image), emojiId, emojiIndex);

    public void ApplyEmojiImage(SpriteView view, int emojiId, int emojiIndex) => ApplyEmojiImage(new SpriteRendererContainer(view), emojiId, emojiIndex);

    void ApplyEmojiImage(ISpriteContainer on, int emojiId, int emojiIndex) => Restart(on.target, Emoji(on, GetEmoji(emojiId), emojiIndex));

    public void ApplyProfileSkin(Image image, ProfileSkinType type, int id) => Restart(image, Profile(image, GetProfileSkin(id), type));

    static void Restart(Component picture, IEnumerator steps)
    {
        picture.StopAllRoutines();
        if (picture.Object.IsActive) picture.StartRoutine(steps);
        // Whatever comes up later shows its first picture then.
        else steps.MoveNext();
    }

    static IEnumerator Emoji(ISpriteContainer on, EmojiData? data, int result)
    {
        if (data?.Sprites is not { Count: > 0 })
        {
            on.sprite = null;
            yield break;
        }
        on.target.Object.LocalScale = new Vector3(1.2f);
        var (frames, duration) = result == -1 && data.HasPreview ? (data.PreviewSprites!, data.PreviewDuration) : (data.Sprites, data.Duration);
        for (var n = 0; ; n++)
        {
            if (result >= 0 && data.IsRandomEmoji && n / frames.Count == data.LoopCount)
            {
                on.sprite = data.RandomSprites![result];
                yield break;
            }
            on.sprite = frames[n % frames.Count];
            yield return Util.GetWait(duration / frames.Count);
        }
    }

    static IEnumerator Profile(Image image, ChatProfileData? data, ProfileSkinType type)
    {
        var frames = type switch
        {
            ProfileSkinType.ProfileFrame => data?.ProfileFrameSprites ?? [],
            ProfileSkinType.ProfileBackground => data?.ProfileBackgroundSprites ?? [],
            _ => [],
        };
        image.Sprite = data?.PictureOf(type);
        for (var n = 0; frames.Count > 1; n++)
        {
            image.Sprite = frames[n % frames.Count];
            yield return Util.GetWait(data!.Duration / frames.Count);
        }
    }
}
