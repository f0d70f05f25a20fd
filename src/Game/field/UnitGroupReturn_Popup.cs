namespace Game;

/// <summary>Walks along with a group, tells who is in it and when it arrives, and can call it back.</summary>
public class UnitGroupReturn_Popup : FieldInfo_Popup
{
    /// <summary>So near its goal a group is not called back any more, or hurried.</summary>
    const int AlmostAtPrey = 3, AlmostAtLoot = 5;

    static readonly Vector3 _view = new(0, 6.5f, -15);

    public enum GroupType { HUNT, LOOT, RAID }
    public new enum Images { Icon }
    public new enum Buttons { ReturnBtn, LootFastMoveBtn }
    public enum Texts { RemainText, LootFastMoveCountText }

    GroupType _groupType;
    int _groupId;
    int[] _unitIds = [];
    SceneObject? _target;
    RecyclingList _scroll = null!;

    static int Tickets => Me.GetItem(Define.ItemType.LootFastMoveTicket);

    // Replies replace the records, so they are looked up each time.
    HuntInfo? Hunt => Me.Map.HuntingData.Find(hunt => hunt.GroupId == _groupId);
    LootInfo? Loot => Me.Map.LootingData.Find(loot => loot.GroupId == _groupId);

    /// <summary>Seconds until it arrives; none when the trip is over.</summary>
    int? Remaining => _groupType switch
    {
        GroupType.HUNT => Seconds(Hunt?.GetRemainTime()),
        GroupType.LOOT => Seconds(Loot?.GetRemainTime()),
        _ => Seconds(Me.Map.RaidData?.GetRemainTime()),
    };

    static int? Seconds(float? time) => time is { } left ? Math.Max(0, (int)left) : null;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ReturnBtn).AddButtonEvent(Return);
        GetButton(Buttons.LootFastMoveBtn).AddButtonEvent(LootFast);
        _scroll = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.Fill += OnFill;
        this.SetListener(GameObserverType.Game.TIMER, OnTimer);
    }

    public void InitHunt(HuntInfo hunt) => Show(GroupType.HUNT, hunt.GroupId, hunt.UnitIds, "HuntSprite");

    public void InitLoot(LootInfo loot) => Show(GroupType.LOOT, loot.GroupId, loot.UnitIds, "LootSprite");

    public void InitRaid()
    {
        if (Me.Map.RaidData is { } raid) Show(GroupType.RAID, raid.GroupId, raid.UnitIds, "RaidSprite");
    }

    /// <summary>The group on the field that the popup goes along with.</summary>
    public void SetTarget(SceneObject target)
    {
        _target = target;
        PlaceOver(target.Position);
    }

    void Show(GroupType type, int groupId, List<int> unitIds, string icon)
    {
        (_groupType, _groupId, _unitIds) = (type, groupId, [.. unitIds]);
        _scroll.Init(_unitIds.Length);
        GetImage(Images.Icon).Sprite = Pictures.Load<Sprite>(icon);
        GetButton(Buttons.LootFastMoveBtn).Object.Active = type == GroupType.LOOT;
        if (type == GroupType.LOOT) GetTextMesh(Texts.LootFastMoveCountText).Text = $"1 <size=70%><color=#6A6A6A>({Tickets})</color></size>";
        OnTimer();
    }

    void OnFill(int index, SceneObject row)
    {
        var item = row.Get<UI_UnitGroupReturnItem>()!;
        item.Init(_unitIds[index]);
        item.ShowBottomLine(index < _unitIds.Length - 1);
    }

    public void OnTimer()
    {
        var left = Remaining ?? 0;
        GetTextMesh(Texts.RemainText).Text = Util.ToTimerTextFormat(left);
        GetButton(Buttons.ReturnBtn).Interactable = _groupType != GroupType.HUNT || left > AlmostAtPrey;
        if (_groupType != GroupType.LOOT) return;
        // Whoever has never won an egg shall see one first.
        GetButton(Buttons.ReturnBtn).Object.Active = Me.Map.Record.LootingWinCount > 0;
        GetButton(Buttons.LootFastMoveBtn).Interactable = Tickets > 0 && left > AlmostAtLoot;
    }

    /// <summary>Follows the group. When it has turned home or is gone, there is nothing left to say.</summary>
    protected override void OnLateUpdate()
    {
        if (_target is { IsAlive: true } target && Remaining != null) PlaceOver(target.Position);
        else if (_target != null) UI.ClosePopupUI(this);
    }

    void Return()
    {
        if (_target is not { IsAlive: true } target) return;
        GetButton(Buttons.ReturnBtn).Interactable = false;
        var (place, hunt, loot) = (target.Position - Define.FieldPosOffSet, Hunt, Loot);
        var request = _groupType switch
        {
            GroupType.HUNT => Api.ReturnHunting(_groupId, place),
            GroupType.LOOT => Api.ReturnLooting(_groupId, place),
            _ => Api.ReturnRaiding(place),
        };
        request.OnResult((ok, _) =>
        {
            if (!ok) return;
            if (hunt != null) Services.Hunt.GetHuntTarget(hunt.TargetIndex)?.Respawn();
            else if (loot != null) Services.Loot.RemoveBattleBtn(loot);
            else Services.Raid.RemoveBattleBtn();
            UI.ClosePopupUI(this);
        });
    }

    /// <summary>A ticket takes the group to its goal; the camera flies there to see it arrive.</summary>
    void LootFast()
    {
        if (Tickets < 1 || Loot is not { } loot) return;
        GetButton(Buttons.LootFastMoveBtn).Interactable = false;
        Api.LootFastMove(_groupId).OnResult((ok, _) =>
        {
            if (!ok || _target is not { IsAlive: true } group || Services.Loot.GetLootPoint(loot.LootPointIndex) is not { } point) return;
            var (goal, size) = (point.Object.Position, group.LocalScale);
            group.LocalScale = Vector3.Zero;
            var way = group.Position - goal;
            var beside = way.Length() > 0.00001f ? 2 * Vector3.Normalize(way) : Vector3.Zero;
            Services.Input.CamFollowTarget(goal + beside + _view, Arrive, isRaid: false).OnKill(Arrive);
            UI.ClosePopupUI(this);

            void Arrive()
            {
                if (group.IsAlive) group.ScaleTo(size, 0.5f).Ease(Ease.OutBack);
            }
        });
    }
}
