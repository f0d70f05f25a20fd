namespace Game;

/// <summary>The creatures that go on a raid. They are twice as many as for a hunt.</summary>
public class RaidSetting_Popup : FieldSetting_Popup
{
    const float LongestHp = 50;

    public new enum Buttons { RaidBtn }
    public new enum Images { Boss }
    public new enum Texts { TargetNameText, TargetOriginHPText }

    RaidBoss? _target;

    protected override Define.ChooseType Purpose => Define.ChooseType.Raid;
    protected override Button StartBtn => GetButton(Buttons.RaidBtn);
    protected override int Places => Trips.RaidSize(Me);
    protected override float Distance => _target?.GetDistance() ?? 0;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RaidBtn).AddButtonEvent(OnRaid);
    }

    public void SetTarget(RaidBoss target)
    {
        _target = target;
        GetImage(Images.Boss).Sprite = Pictures.Load<Sprite>($"UI_Raid_{Me.Map.GetSafeLevel()}");
        GetTextMesh(Texts.TargetNameText).SayLevel(target.GetLevel(), Define.BossNameKeys[Me.Map.GetSafeLevel()]);
        ShowTargetHp(GetTextMesh(Texts.TargetOriginHPText), target.HP - target.BossData.Hurt, target.HP, LongestHp);
        ShowTargetDamage(target.Damage, target.Damage);
        SetUI();
    }

    void OnRaid()
    {
        if (AreEnoughLeft()) StartRaid();
    }

    public void StartRaid()
    {
        if (!HasRoomForReport()) return;
        Send(Api.StartRaiding, _ =>
        {
            if (Me.Map.RaidData is not { } raid) return;
            Util.Haptic(2);
            Services.Group.GoRaiding(raid);
            Services.Input.CamMoveToCenter();
        });
    }
}
