namespace Game;

/// <summary>A boss that all tribes of the field can strike, and how long it stays.</summary>
public class TribeFieldBossInfo_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, RankBtn, TipBtn }
    public enum Images { TouchGuard, HP }
    public enum Texts { NameText, HPText, DespawnTimeText }

    TribeFieldBoss? _boss;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RankBtn).AddButtonEvent(() => UI.ShowPopupUI<FieldBossRankingList_Popup>().SetFieldBoss(_boss!));
        GetButton(Buttons.TipBtn).AddButtonEvent(() => UI.ShowPopupUI<Tip_TribeFieldBoss_Popup>());
        TribeBattleReceiver.OnBossAttack.Listen(this, SetUI);
    }

    public void SetUI(TribeFieldBoss boss)
    {
        if (boss is not { IsAlive: true })
        {
            Exit();
            return;
        }
        if (_boss == null && Util.InCameraTransform(boss.Object)) Managers.Global.Sound.Play("Wall", 1);
        _boss = boss;
        GetTextMesh(Texts.NameText).SayWords($"{Words.Embed($"Lv{boss.BossComponentData.Level}")} {Words.GetText("fieldbossname")}");
        GetTextMesh(Texts.HPText).Text = $"{boss.StatusComponentData.Hp:N0}/{(int)boss.MaxHp:N0}";
        GetImage(Images.HP).Fill = boss.StatusComponentData.Hp / boss.MaxHp;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (_boss is { IsAlive: true })
            GetTextMesh(Texts.DespawnTimeText).Text = StructureState.WriteHours(_boss.BossComponentData.DespawnTime - TimeManager.CurrentTime);
        else if (_boss != null && !IsGuarded) Exit();
    }
}
