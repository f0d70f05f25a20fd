namespace Game;

/// <summary>The creatures that go looting, and the guards that wait for them.</summary>
public class LootSetting_Popup : FieldSetting_Popup
{
    const int Guards = 6;

    public new enum Buttons { LootBtn, RedPheromoneBtn, LootRefreshBtn, TipBtn, UnitSkinBtn }

    public new enum Texts { LootNameText, TargetOriginDamageText, TargetOriginHPText, RewardRateText, RedPheromoneCountText, LootRefreshTicketCountText }

    readonly UI_UnitImage[] _enemyImages = new UI_UnitImage[Guards];
    LootPoint? _target;

    /// <summary>Guards with the special look.</summary>
    int _mutationCount;

    protected override Define.ChooseType Purpose => Define.ChooseType.Loot;
    protected override Button StartBtn => GetButton(Buttons.LootBtn);
    protected override float Distance => _target?.LootPointData.GetDistance() ?? 0;

    public override void FirstSetting()
    {
        base.FirstSetting();
        for (var i = 0; i < Guards; i++) _enemyImages[i] = Part<UI_UnitImage>($"EnemyImage{i + 1}");
        GetButton(Buttons.LootBtn).AddButtonEvent(OnLoot);
        GetButton(Buttons.RedPheromoneBtn).AddButtonEvent(AddMutant);
        GetButton(Buttons.LootRefreshBtn).AddButtonEvent(RefreshPoint);
        GetButton(Buttons.UnitSkinBtn).AddButtonEvent(() => UI.ShowPopupUI<UnitSkin_Popup>().SetSkin(_target!.LootPointData.Status.Skin ?? new()));
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_Looting_Popup>();
    }

    public void SetTarget(LootPoint target)
    {
        _target = target;
        var point = target.LootPointData;
        SettingTargetImages(point.Status);
        GetTextMesh(Texts.LootNameText).SayLevel(point.Level, "nest", " ");
        GetTextMesh(Texts.RewardRateText).Text = LootGuards.WriteRate(_mutationCount);
        ShowTargetHp(GetTextMesh(Texts.TargetOriginHPText), point.GetTotalCurrentHp(), point.GetTotalHp());
        ShowTargetDamage(point.GetTotalCurrentDamage(), point.GetTotalDamage(), GetTextMesh(Texts.TargetOriginDamageText));
        CheckMutationCount();
        SetUI();
    }

    void CheckMutationCount()
    {
        GetButton(Buttons.RedPheromoneBtn).Interactable = _mutationCount < Guards;
        GetTextMesh(Texts.RedPheromoneCountText).Text = $"{Me.GetItem(Define.ItemType.RedPheromone)}";
        GetTextMesh(Texts.LootRefreshTicketCountText).Text = $"{Me.GetItem(Define.ItemType.LootRefreshTicket)}";
    }

    void SettingTargetImages(LootPointStatus point)
    {
        _mutationCount = point.HasSkins.Count(isMutant => isMutant);
        for (var i = 0; i < Guards; i++) ShowGuard(_enemyImages[i], point, i);
    }

    static void ShowGuard(UI_UnitImage image, LootPointStatus point, int guard)
    {
        image.SetActiveImage(true);
        image.SetUnitInfo(point.HasSkins[guard] ? point.Skin : LootGuards.Plain);
        if (point.Hurts[guard] >= point.Hp) image.SetActiveImage(false);
    }

    // --- The point

    void AddMutant()
    {
        var point = _target!.LootPointData;
        if (Me.GetItem(Define.ItemType.RedPheromone) < 1) UI.ShowTextNotify("noti_text_7");
        else UI.ShowPopupUI<RedPheromone_Popup>().SetMutationInfo(point.LootIndex, _mutationCount, point.Status.Skin, Exit);
    }

    void RefreshPoint()
    {
        if (Me.GetItem(Define.ItemType.LootRefreshTicket) < 1) UI.ShowTextNotify("noti_text_7");
        else UI.ShowPopupUI<LootRefresh_Popup>().SetLootIndexAndExitAction(_target!.LootIndex, Exit);
    }

    // --- The trip

    void OnLoot()
    {
        if (AreEnoughLeft()) StartLoot();
    }

    public void StartLoot()
    {
        if (!HasRoomForReport()) return;
        Util.Haptic(2);
        var index = _target!.LootIndex;
        Send(ids => Api.StartLooting(ids, index), reply =>
        {
            if (Me.Map.LootingData.Find(loot => loot.GroupId == ReadGroupId(reply)) is not { } loot) return;
            if (Me.Map.Record.LootingCount == 1) Managers.Global.Event.SendEvent_KPI_Funnel("First_LootingStart");
            Services.Group.GoLooting(loot);
            Services.Input.CamMoveToCenter();
        });
    }
}
