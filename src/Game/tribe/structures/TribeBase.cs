using System.Collections;
using Zorvik.Tribe.Battle.Shared.Models.Event;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>A player's base: a nest with an egg, under a bubble while nobody may attack it.</summary>
public class TribeBase : TribeStructure<PlayerBaseComponentData>
{
    /// <summary>The points of the clash stand above the bar, or where it would be.</summary>
    static readonly Vector3[] tribalClashPointTextOffset = [new(0, 2.7f, 0), new(0, 2.35f, 0)];

    Label _nameText = null!, _tagText = null!, _trophyText = null!, _tribalClashPointText = null!;
    SpriteView _egg = null!, _nest = null!, _bubble = null!;
    Sprite_TribeSymbol _tribeSymbol = null!;
    Routine? _bubbleCheck;

    /// <summary>Nobody may attack it yet.</summary>
    public bool IsBubble => Data.UntilBubbleTime > TimeManager.CurrentTime;

    /// <summary>Guards, kit and bubble are needed most where the land is no longer the tribe's.</summary>
    public override bool IsOpenToMe => IsMine || base.IsOpenToMe;

    protected override void OnCreate()
    {
        (_nameText, _tagText) = (Part<Label>("UserName"), Part<Label>("TagText"));
        (_trophyText, _tribalClashPointText) = (Part<Label>("TrophyText"), Part<Label>("TribalClashText"));
        (_egg, _nest, _bubble) = (Part<SpriteView>("Egg"), Part<SpriteView>("Nest"), Part<SpriteView>("Bubble"));
        _tribeSymbol = Object.GetInChildren<Sprite_TribeSymbol>(inactive: true)!;
    }

    public override void Init(ComponentData data)
    {
        base.Init(data);
        SetEgg();
        SetBubble();
        SetTrophy();
        MainThread.Post(() => ShowOwner().Forget());
        SetTribeSymbol();
    }

    async Task ShowOwner()
    {
        var owner = EntityData.UserId ?? "";
        if (await TribeDataManager.GetPlayerAsync(owner) is { } player && IsAlive) TribeNames.Write(_nameText, player.Name ?? "");
        if (IsAlive && DataRepository.Event.IsOngoing(EventType.TribalClash)
            && await TribeDataManager.GetEventUserAsync(owner) is EventUserPoint points && IsAlive)
            SetTribalClashPoint(points.Point);
    }

    // --- The look

    /// <summary>A base that was beaten is empty for a while.</summary>
    public void SetEgg()
    {
        _egg.Object.Active = Data.StartEmptyTime == null;
        SetSkin();
    }

    /// <summary>Borrowed looks go when their time is over.</summary>
    public void SetSkin()
    {
        var now = TimeManager.CurrentTime;
        if (Data.EggSkinValidDate < now) Data.EggSkin = 0;
        if (Data.NestSkinValidDate < now) Data.NestSkin = 0;
        Pictures.ApplyHomeSkinImage(_egg, HomeSkinType.egg, Data.EggSkin, 0);
        Pictures.ApplyHomeSkinImage(_nest, HomeSkinType.nest, Data.NestSkin, 0);
    }

    public void SetBubble()
    {
        _bubble.Object.Active = IsBubble;
        if (IsBubble) _bubbleCheck ??= StartRoutine(CheckBubbleStateRoutine());
    }

    IEnumerator CheckBubbleStateRoutine()
    {
        while (IsBubble) yield return Wait.RealSeconds(1);
        _bubbleCheck = null;
        SetBubble();
    }

    public void SetTrophy() => _trophyText.Text = $"{Data.Trophy}";

    public void SetTribeSymbol()
    {
        var hasTribe = !string.IsNullOrEmpty(EntityData.TribeId);
        _tribeSymbol.Object.Active = _tagText.Object.Active = hasTribe;
        SetTextColor();
        if (hasTribe) MainThread.Post(() => ShowTribe().Forget());
    }

    async Task ShowTribe()
    {
        if (await TribeDataManager.GetTribeInfoAsync(EntityData.TribeId) is not { } tribe || !IsAlive) return;
        _tribeSymbol.SetSymbolData(tribe.TribeSymbol);
        _tagText.Text = $"[{tribe.TribeTag}]";
        Util.SetSymbolPosition(_tagText, _tribeSymbol.Object, new Vector3(-0.42f, 0.1f, 0) * Object.Child("Marks")!.LocalScale.X);
    }

    public void SetTextColor()
    {
        TribeNames.Paint(_nameText, EntityData);
        TribeNames.Paint(_tagText, EntityData);
    }

    public void SetTribalClashPoint(int point)
    {
        _tribalClashPointText.Object.Active = DataRepository.Event.IsOngoing(EventType.TribalClash);
        _tribalClashPointText.Text = $"<sprite name=TRC_Icon>{point}";
    }

    public override void ShowHPBar()
    {
        base.ShowHPBar();
        _tribalClashPointText.Object.LocalPosition = tribalClashPointTextOffset[0];
    }

    public override void CloseHPBar()
    {
        base.CloseHPBar();
        _tribalClashPointText.Object.LocalPosition = tribalClashPointTextOffset[1];
    }

    // --- What the server tells

    public void UpdateBase(PlayerBaseBattleUpdateMessage message)
    {
        (Data.Trophy, Data.UntilBubbleTime, Data.StartEmptyTime) = (message.Trophy, message.UntilBubbleTime, message.StartEmptyTime);
        SetTrophy();
        SetEgg();
        SetBubble();
    }

    /// <summary>The dates of the old looks stay.</summary>
    public void UpdateBase(PlayerBaseSkinUpdateMessage message)
    {
        (Data.EggSkin, Data.NestSkin) = (message.EggSkinId, message.NestSkinId);
        SetSkin();
    }

    public void RefreshDefenseUnit(List<int>? entityIds) => Data.DefenceUnitEntityIds = entityIds ?? [];

    /// <summary>Those who defend it stand in it.</summary>
    public void RefreshDefenseUnitPos()
    {
        foreach (var id in Data.DefenceUnitEntityIds ?? [])
        {
            if (Services.TribeGroup.TryGetTribeUnitGroup(id, out var group))
            {
                group.EntityData.Position = EntityData.Position;
                group.Object.Position = CurTile!.Position;
            }
            else Log.Warning($"RefreshDefenseUnit: entity id {id}에 해당하는 방어 유닛을 찾을 수 없습니다.");
        }
        CurTile?.SetTileGroupPos();
    }
}
