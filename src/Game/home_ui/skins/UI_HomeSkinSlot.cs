namespace Game;

/// <summary>One look in the wardrobe.</summary>
public class UI_HomeSkinSlot : UI_Base
{
    public enum Images { Icon, LockBg, Check, Limited }
    public enum Texts { LimitTimerText }

    HomeSkinType homeSkinType;
    int id;

    protected override void OnCreate()
    {
        base.OnCreate();
        this.SetListener(GameObserverType.Data.HomeSkinChange, UpdateUI);
        this.SetListener(GameObserverType.Data.EggSkinChange, UpdateUI);
    }

    public void Setting(HomeSkinType type, int skinId, Action onClick)
    {
        (homeSkinType, id) = (type, skinId);
        Get<UIRedDotHandler>()!.Init(() => Services.HomeSkin.IsNewHomeSkinById(id), GameObserverType.Data.OnChangeHomeSkinData);
        UpdateUI();
        Get<Button>()!.AddButtonEvent(() =>
        {
            Services.HomeSkin.CheckHomeSkinId(skinId);
            onClick();
        });
        Timer();
        if (Me.HomeSkin.GetHomeSkinInfo(id)?.ExpiresAt != null) this.SetListener(GameObserverType.Game.TIMER, Timer);
    }

    public void UpdateUI()
    {
        GetImage(Images.Icon).Sprite = Pictures.GetHomeSkinData(homeSkinType, id)?.icon;
        GetImage(Images.LockBg).Object.Active = !Me.IsClaimedHomeSkin(id);
        GetImage(Images.Check).Object.Active = Me.GetCurrentHomeSkinId((int)homeSkinType) == id;
    }

    void Timer()
    {
        var rest = Me.HomeSkin.GetHomeSkinInfo(id)?.ExpiresAt - TimeManager.CurrentTime;
        GetImage(Images.Limited).Object.Active = rest > TimeSpan.Zero;
        GetTextMesh(Texts.LimitTimerText).Text = rest is { } left && left > TimeSpan.Zero ? TextUtils.GetRemainHourFormat3(left) : "";
        if (rest <= TimeSpan.Zero) UpdateUI();
    }
}
