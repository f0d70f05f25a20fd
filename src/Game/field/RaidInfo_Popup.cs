namespace Game;

/// <summary>The ruler of the map, and the trophy that it leaves.</summary>
public class RaidInfo_Popup : FieldInfo_Popup
{
    public new enum Buttons { RaidBtn, TipBtn }
    public new enum Images { Item1Icon }
    public enum Texts { TargetNameText, CoolTimeText }

    RaidBoss _target = null!;

    protected override float Above => 500;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RaidBtn).AddButtonEvent(FollowTarget);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_RaidInfo_Popup>();
    }

    public override void Init()
    {
        base.Init();
        Managers.Global.Sound.Play("raid roar", 0.5f);
    }

    public void SetTarget(RaidBoss target)
    {
        _target = target;
        PlaceOver(target.Object.Position);
        GetTextMesh(Texts.TargetNameText).SayLevel(target.GetLevel(), Define.BossNameKeys[Me.Map.GetSafeLevel()], "\n");
        GetImage(Images.Item1Icon).Sprite = Pictures.GetRaidHideSprite(Me.Map.Level);
        ShowEachSecond(RefreshWait);
    }

    void RefreshWait()
    {
        ShowCoolTime(GetTextMesh(Texts.CoolTimeText), _target.BossData.StartedTime != null, _target.CoolTime);
        GetButton(Buttons.RaidBtn).Interactable = !_target.IsTargeting;
    }

    public void FollowTarget() => Leave(arrived => Services.Input.CamFollowTarget(_target.Object.Position, arrived, isRaid: true), ShowRaidSetting);

    void ShowRaidSetting() => UI.ShowPopupUI<RaidSetting_Popup>().SetTarget(_target);
}
