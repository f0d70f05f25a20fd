namespace Game;

/// <summary>How the raid went, and the way home.</summary>
public class MutantRaidReward_Popup : UI_Popup
{
    public enum Buttons { ClaimBtn, PassClaimBtn }
    public enum Images { HP_Before, HP_After, TitleImage }

    public enum Texts
    {
        ResultText, HP_Current, HP_ValueText, UnitBaseCountText, UnitCountText, UnitValueText, EggCountText, GoldTicketCountText, PheromoneCountText,
        MetalCountText, ClawCountText, HideCountText, ThatchCountText, BoneCountText, EventBoneCountText,
    }

    const float GaugeWidth = 800, GaugeHeight = 64, ShortestGauge = 30;

    static readonly Dictionary<Define.ItemType, Texts> _counters = new()
    {
        [Define.ItemType.Bone] = Texts.BoneCountText, [Define.ItemType.Thatch] = Texts.ThatchCountText, [Define.ItemType.Hide] = Texts.HideCountText,
        [Define.ItemType.Claw] = Texts.ClawCountText, [Define.ItemType.Metal] = Texts.MetalCountText, [Define.ItemType.Pheromone] = Texts.PheromoneCountText,
        [Define.ItemType.GoldTicket] = Texts.GoldTicketCountText, [Define.ItemType.GoldBone] = Texts.EventBoneCountText,
    };

    static MutantBossRaidManager Raid => Services.MutantBoss;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ClaimBtn).AddButtonEvent(() =>
        {
            // A second tap before the clouds have closed finds nothing left to do.
            GetButton(Buttons.ClaimBtn).Interactable = false;
            Raid.GoHome();
        });
        GetButton(Buttons.PassClaimBtn).AddButtonEvent(() =>
        {
            UI.ShowPopupUI<IAP_NormalMBRPass_Popup>();
            GetButton(Buttons.PassClaimBtn).Object.Part("RedDot").Active = false;
        });
    }

    protected override void Open() => OpenPop(Panel, Backdrop, null);

    /// <summary>There is one way on, and it leads home.</summary>
    public override void OnEscape() => Press(GetButton(Buttons.ClaimBtn));

    public void SetInfo(bool isWin, int total, int alive)
    {
        GetImage(Images.TitleImage).Sprite = Pictures.Load<Sprite>("MutantRaid");
        SetDefaultInfo(isWin, total, alive);
        GetButton(Buttons.PassClaimBtn).Object.Active = isWin;
        GetButton(Buttons.PassClaimBtn).Object.Part("RedDot").Active = true;
    }

    /// <summary>Nobody is lost under a bubble.</summary>
    public void SetEventInfo(bool isWin, int total, int alive)
    {
        SetDefaultInfo(isWin, total, Raid.IsUseBubble ? total : alive);
        GetButton(Buttons.PassClaimBtn).Object.Active = false;
    }

    void SetDefaultInfo(bool isWin, int total, int alive)
    {
        var boss = Raid.GetBossStatus();
        GetTextMesh(Texts.ResultText).Say(isWin ? "victory" : "lose");
        GetTextMesh(Texts.UnitBaseCountText).Text = $"/ {total}";
        GetTextMesh(Texts.UnitCountText).Text = $"{alive}";
        GetTextMesh(Texts.HP_Current).Text = $"{boss.Hp - boss.Hurt} / {boss.Hp}";
        GetTextMesh(Texts.HP_ValueText).Text = $"{boss.StartHurt - boss.Hurt}";
        ShowHealth(Images.HP_After, (float)(boss.Hp - boss.Hurt) / boss.Hp);
        ShowHealth(Images.HP_Before, (float)(boss.Hp - boss.StartHurt) / boss.Hp);
        GetTextMesh(Texts.UnitValueText).Object.Active = alive != total;
        GetTextMesh(Texts.UnitValueText).Text = $"- {total - alive}";
        foreach (var (type, amount) in Raid.GetGains()) SetItemText(type, amount);
    }

    void ShowHealth(Images bar, float share)
    {
        GetImage(bar).Object.Rect!.SizeDelta = GetHPSize(share);
        GetImage(bar).Object.Active = share > 0;
    }

    public static Vector2 GetHPSize(float ratio) => new(Math.Max(ratio * GaugeWidth, ShortestGauge), GaugeHeight);

    void SetItemText(Define.ItemType type, int amount)
    {
        if (!_counters.TryGetValue(type, out var counter)) return;
        GetTextMesh(counter).Object.Parent!.Active = true;
        GetTextMesh(counter).Text = $"x {amount}";
    }
}
