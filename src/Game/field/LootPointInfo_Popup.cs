namespace Game;

/// <summary>A guarded egg: how strong the guards are, and what hatches from it.</summary>
public class LootPointInfo_Popup : FieldInfo_Popup
{
    public new enum Buttons { LootBtn, TipBtn }
    public new enum Images { Glow, DifficultyTag }
    public enum Texts { TargetNameText, RewardLevelText, CoolTimeText, RecoveryText, DifficultyTagText }

    // By the number of the point.
    static readonly Color[] _colors = [new(0.28627452f, 0.8666667f, 0), new(0.9529412f, 0.8235294f, 0), new(0.9529412f, 0.1764706f, 0)];
    static readonly string[] _difficultyTextKeys = ["easy", "normal", "hard"];

    LootPoint _target = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.LootBtn).AddButtonEvent(FollowTarget);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_LootPointInfo_Popup>();
    }

    public override void Init()
    {
        base.Init();
        if (UI.GetPopupCount() <= 1) Managers.Global.Sound.Play("loot roar", 0.5f);
    }

    public void SetTarget(LootPoint target)
    {
        _target = target;
        PlaceOver(target.Object.Position);
        var (point, index) = (target.LootPointData, target.LootIndex);
        GetImage(Images.Glow).Color = Define.EggGlowColors[LootPointData.EggGlow];
        GetTextMesh(Texts.TargetNameText).SayLevel(point.Level, "nest", " ");
        GetTextMesh(Texts.RewardLevelText).Text = $"Lv{Constants.LootPointLevel[index + Me.Map.LootPoints.Length * Me.Map.GetSafeLevel()]}+";
        GetImage(Images.DifficultyTag).Color = _colors[index];
        GetTextMesh(Texts.DifficultyTagText).Say(_difficultyTextKeys[index]);
        ShowEachSecond(RefreshWait);
    }

    void RefreshWait()
    {
        var point = _target.LootPointData;
        ShowCoolTime(GetTextMesh(Texts.CoolTimeText), point.StartedTime != null, _target.CoolTime);
        GetTextMesh(Texts.RecoveryText).Say(point.IsRespawn ? "respawn" : "recovery");
        GetTextMesh(Texts.RecoveryText).Object.Active = point.StartedTime != null;
        GetButton(Buttons.LootBtn).Interactable = !point.IsRespawn && !_target.IsTargeting;
    }

    public void FollowTarget() => Leave(arrived => Services.Input.CamFollowTarget(_target.Object.Position.AddY(-1), arrived, isRaid: false), ShowLootSetting);

    void ShowLootSetting() => UI.ShowPopupUI<LootSetting_Popup>().SetTarget(_target);
}
