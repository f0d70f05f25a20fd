namespace Game;

/// <summary>Which creatures are seen at home: all, one group, or none. The young may stay in any case.</summary>
public class HomeZorvikFilter_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, BabyZorvikBtn }
    public enum Images { BG, TouchGuard, BabyZorvikCheck }
    public enum Texts { Target, FilteredCountText }

    UI_TagFilter _tagFilter = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BabyZorvikBtn).AddButtonEvent(CheckBabyZorvik);
        _tagFilter = Object.GetInChildren<UI_TagFilter>(inactive: true)!;
        _tagFilter.Init(() => Settings.HomeZorvikFilter, SetTag, canSelectAll: true, canHideAll: true);
    }

    public override void Init()
    {
        base.Init();
        UpdateUI();
        _tagFilter.ShowList(false);
        // A group may get another name here.
        this.SetListener(GameObserverType.Data.ON_UPDATE, UpdateUI);
    }

    void SetTag(int tag)
    {
        Settings.HomeZorvikFilter = tag;
        Prefs.Save();
        Apply();
    }

    public void CheckBabyZorvik()
    {
        Settings.HomeZorvikFilter_Baby = Settings.HomeZorvikFilter_Baby == 0 ? 1 : 0;
        Apply();
    }

    /// <summary>A large family comes and goes a few at a time. Until then the player waits.</summary>
    void Apply()
    {
        UpdateUI();
        KeepGuard(true);
        Services.Unit.UpdateUnitsVisibility(() => KeepGuard(false));
    }

    public void UpdateUI()
    {
        UI_TagFilter.ShowName(GetTextMesh(Texts.Target), Settings.HomeZorvikFilter);
        GetTextMesh(Texts.FilteredCountText).Text = $"{Services.Unit.GetVisibleUnitCount()} / {Services.Unit.GetFilterableUnitCount()}";
        GetImage(Images.BabyZorvikCheck).Object.Active = Settings.HomeZorvikFilter_Baby == 1;
    }
}
