/*
 * Shows one rune with its price and its effect now and one level higher, and leads to the question
 * that sends the raise. SetRuneInfo fills the page and stores id and level in _selectedRune, which
 * the price check and the inventory listener rely on, so it has to run first. Upgrade itself pays
 * nothing: it compares stock with price and opens Altar_RuneUpgradeCheck_Popup. When the inventory
 * then changes, OnInventoryChanged compares the rune's level with the stored one, plays ShowRise
 * if it has grown, and fills the page again.
 */
namespace Game;

/// <summary>Raises a rune by a level: what it takes, what the rune does now and what it will do then.</summary>
public class Altar_RuneUpgrade_Popup : AltarPopup
{
    public enum Buttons { BGExitBtn, UpgradeBtn }
    public enum Images
    {
        TouchGuard, RuneNameBG, CurrentLevelInfoBG, NextLevelInfoBG, RunePowder, Rune, Heart, ResourceRuneIcon,
        UpgradeProgressBar, UpgradeArrow, BeforeLevelFrame, AfterLevelFrame, Resource_Powder, Resource_Rune, Resource_Heart,
    }
    public enum Texts
    {
        RuneNameText, CurrentLevelText, CurrnetInfoText, NextLevelText, NextInfoText, RunePowderCountText, ResourceRuneCountText, HeartCountText,
        CurrentPowderCountText, CurrentRuneCountText, CurrentHeartCountText,
    }

    /// <summary>Something that a level costs, and where it is shown.</summary>
    readonly record struct Price(int Need, int Stock, Images Group, Texts NeedText, Images StockGroup, Texts StockText);

    const double Flight = 0.5, Flash = 0.3, Pop = 0.2;

    UI_RuneSlot _runeSlot = null!;
    (int Id, int Level) _selectedRune;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _runeSlot = Part<UI_RuneSlot>("UI_RuneSlot");
        GetButton(Buttons.UpgradeBtn).AddButtonEvent(Upgrade);
    }

    public override void Init()
    {
        base.Init();
        this.SetListener(GameObserverType.Data.Inventory, OnInventoryChanged);
    }

    void OnInventoryChanged()
    {
        // A missing rune, a negative level or the last level leaves the page as it is, for there
        // is no next level to show. At the last level Altar_RuneUpgradeCheck_Popup closes this
        // popup.
        if (Me.Runes.GetValueOrDefault(_selectedRune.Id) is not { Level: >= 0 and < Runes.MaxLevel and var level }) return;
        // What was paid flies, and not what the next level costs.
        if (level > _selectedRune.Level) ShowRise();
        // This also stores the new level, so another inventory change at the same level refreshes
        // the prices without a second ShowRise.
        SetRuneInfo(_selectedRune.Id, level);
    }

    public void SetRuneInfo(int id, int level)
    {
        _selectedRune = (id, level);
        // Levels count from 0 but are shown from 1: a stored level of 2 reads 3 here and 4 as the
        // next.
        GetTextMesh(Texts.CurrentLevelText).Text = $"{level + 1}";
        GetTextMesh(Texts.NextLevelText).Text = $"{level + 2}";
        SetDescription(GetTextMesh(Texts.CurrnetInfoText), id, level);
        SetDescription(GetTextMesh(Texts.NextInfoText), id, level + 1);
        GetTextMesh(Texts.RuneNameText).SetRuneName(id);
        SettingUPgradeCost(id, level);
        _runeSlot.SetRuneInfo_OnlyIcon(id);
        SetRuneGradeBG(Services.Rune.GetRuneGrade(id));
        RuneTier.ShowProgress(GetImage(Images.UpgradeProgressBar), GetImage(Images.UpgradeArrow), level);
        GetImage(Images.BeforeLevelFrame).Sprite = RuneTier.Badge(level);
        GetImage(Images.AfterLevelFrame).Sprite = RuneTier.Badge(level + 1);
    }

    void SetRuneGradeBG(RuneGrade grade) => SetGrade(grade, GetImage(Images.RuneNameBG), GetImage(Images.CurrentLevelInfoBG), GetImage(Images.NextLevelInfoBG));

    // --- What it takes

    static Price[] PricesOf(int id, int level)
    {
        // Stock is read at the time of the call, so the display and the check before an upgrade
        // each see the inventory of that moment.
        var cost = Services.Rune.GetRuneUpgradeCost(id, level);
        return
        [
            new(cost.Powder, Me.GetItem(Define.ItemType.RunePowder), Images.RunePowder, Texts.RunePowderCountText, Images.Resource_Powder,
                Texts.CurrentPowderCountText),
            new(cost.Rune, Services.Rune.GetRuneCount(id), Images.Rune, Texts.ResourceRuneCountText, Images.Resource_Rune, Texts.CurrentRuneCountText),
            new(cost.Heart, Me.GetItem(Define.ItemType.Heart), Images.Heart, Texts.HeartCountText, Images.Resource_Heart, Texts.CurrentHeartCountText),
        ];
    }

    void SettingUPgradeCost(int id, int level)
    {
        foreach (var price in PricesOf(id, level))
        {
            GetTextMesh(price.NeedText).Text = $"{price.Need}".In(price.Stock < price.Need ? Tones.BadOnDark : Color.White);
            GetTextMesh(price.StockText).Text = $"{price.Stock}";
            // A price of 0 hides its group and its stock. ShowRise relies on this to tell which
            // things were paid.
            GetImage(price.Group).Object.Active = GetImage(price.StockGroup).Object.Active = GetTextMesh(price.StockText).Object.Active = price.Need > 0;
        }
        GetImage(Images.ResourceRuneIcon).Sprite = Pictures.GetRuneSprite(id);
    }

    bool CheckRuneUpgradeCost() => PricesOf(_selectedRune.Id, _selectedRune.Level).All(price => price.Stock >= price.Need);

    void Upgrade()
    {
        if (CheckRuneUpgradeCost()) UI.ShowPopupUI<Altar_RuneUpgradeCheck_Popup>().SetRuneInfo(_selectedRune.Id, _selectedRune.Level);
        else UI.ShowTextNotify("noti_text_7");
    }

    // --- How it grows

    /// <summary>Powder, stone and heart fly into the rune, which flashes and wears its new number.</summary>
    void ShowRise()
    {
        var (rune, flash, level) = (_runeSlot.Object, Part<Image>("Flash"), GetTextMesh(Texts.NextLevelText).Object.Parent!);
        // The groups still show the old level's prices, since SetRuneInfo runs after this. A group
        // that cost nothing is inactive and sends no icon.
        foreach (var group in new[] { Images.RunePowder, Images.Rune, Images.Heart })
            if (GetImage(group).Object is { Active: true } socket && socket.Child(0)?.Get<Image>() is { } icon) Fly(icon, rune);
        flash.Color = Color.White.WithAlpha(0);
        flash.Object.Active = true;
        // Ends a rise that is still running. Otherwise its OnComplete could switch the flash off
        // in the middle of the new one.
        Tweens.KillTag(this);
        // The wait lasts as long as the flight in Fly, so the rune flashes when the icons reach
        // it.
        Tweens.Sequence(this).Wait(Flight).Append(flash.FadeTo(1, Flash / 2)).Join(rune.PunchScale(new Vector3(0.25f), Flash))
            .Append(flash.FadeTo(0, Flash / 2)).Append(level.PunchScale(new Vector3(0.3f), Pop)).Tag(this).OnComplete(() => flash.Object.Active = false);
    }

    static void Fly(Image icon, SceneObject rune)
    {
        // A copy flies, so the icon itself keeps its place in the price group. It takes no
        // touches, and it is destroyed when the shrinking ends, which lasts as long as the move.
        var copy = new SceneObject("Flying", rune.Parent);
        copy.Add<Rect>().Size = icon.Object.Rect!.Size;
        var image = copy.Add<Image>();
        (image.Sprite, image.KeepsAspect, image.TakesTouches) = (icon.Sprite, true, false);
        copy.Position = icon.Object.Position;
        copy.MoveTo(rune.Position, Flight).Ease(Ease.InQuad);
        copy.ScaleTo(0.3f, Flight).Ease(Ease.InQuad).OnComplete(copy.Destroy);
    }
}
