namespace Game;

/// <summary>Closes a bubble around the player's base, for some hours.</summary>
public class BaseBubble_Popup : TilePopup
{
    public enum Buttons { YesBtn, BGExitBtn, Bubble8Btn, Bubble24Btn }
    public enum Images { BG, TouchGuard, Check8, Check24 }
    public enum Texts { Bubble8CountText, Bubble24CountText, UntilText }

    Define.ItemType _curItem;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YesBtn).AddButtonEvent(BubbleBtn);
        GetButton(Buttons.Bubble8Btn).AddButtonEvent(() => SetItem(Define.ItemType.BaseBubble8));
        GetButton(Buttons.Bubble24Btn).AddButtonEvent(() => SetItem(Define.ItemType.BaseBubble24));
    }

    public override void Init()
    {
        base.Init();
        SetItem(Define.ItemType.BaseBubble8);
        GetTextMesh(Texts.Bubble8CountText).Text = $"({Me.GetItem(Define.ItemType.BaseBubble8)})";
        GetTextMesh(Texts.Bubble24CountText).Text = $"({Me.GetItem(Define.ItemType.BaseBubble24)})";
    }

    public void SetItem(Define.ItemType item)
    {
        _curItem = item;
        GetImage(Images.Check8).Object.Active = item == Define.ItemType.BaseBubble8;
        GetImage(Images.Check24).Object.Active = item == Define.ItemType.BaseBubble24;
        ShowEnd();
    }

    void ShowEnd()
    {
        if (Services.TribeBuild.GetMyBase()?.Data.GetBubbleEnd(TimeManager.CurrentTime, _curItem == Define.ItemType.BaseBubble8 ? 8 : 24) is { } end)
            GetTextMesh(Texts.UntilText).Say("reward_expiration", TextUtils.GetMomentFormat(end));
    }

    /// <summary>The base below shows its bubble on the map, so its popup goes too.</summary>
    void BubbleBtn()
    {
        if (BaseItems.Use(_curItem)) UI.CloseAllPopupUI();
    }
}
