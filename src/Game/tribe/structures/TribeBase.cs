using System.Collections;
using Zorvik.Tribe.Battle.Shared.Models.Event;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>A player's base: a nest with an egg, under a bubble while nobody may attack it.</summary>
public class TribeBase : TribeStructure<PlayerBaseComponentData>
{
    /// <summary>The points of the clash stand above the bar, or where it would be.</summary>
    static readonly Vector3 AboveBar = new(0, 3.15f, 0), WithoutBar = new(0, 2.8f, 0);

    Routine? _bubbleCheck;

    /// <summary>Nobody may attack it yet.</summary>
    public bool IsBubble => Data.UntilBubbleTime > TimeManager.CurrentTime;

    Label Text(string name) => Object.FindChild(name)!.Get<Label>()!;

    SpriteView Part(string name) => Object.FindChild(name)!.Get<SpriteView>()!;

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
        if (await TribeDataManager.GetPlayerAsync(owner) is { } player && IsAlive) Text("UserName").Text = player.Name ?? "";
        if (IsAlive && DataRepository.Event.IsOngoing(EventType.TribalClash) && await TribeDataManager.GetEventUserAsync(owner) is EventUserPoint points && IsAlive) SetTribalClashPoint(points.Point);
    }

    // --- The look

    /// <summary>A base that was beaten is empty for a while.</summary>
    public void SetEgg()
    {
        Part("Egg").Object.Active = Data.StartEmptyTime == null;
        SetSkin();
    }

    /// <summary>Borrowed looks go when their time is over.</summary>
    public void SetSkin()
    {
        var now = TimeManager.CurrentTime;
        if (Data.EggSkinValidDate < now) Data.EggSkin = 0;
        if (Data.NestSkinValidDate < now) Data.NestSkin = 0;
        Pictures.ApplyHomeSkinImage(Part("Egg"), HomeSkinType.egg, Data.EggSkin, 0);
        Pictures.ApplyHomeSkinImage(Part("Nest"), HomeSkinType.nest, Data.NestSkin, 0);
    }

    public void SetBubble()
    {
        Part("Bubble").Object.Active = IsBubble;
        if (IsBubble) _bubbleCheck ??= StartRoutine(CheckBubbleStateRoutine());
    }

    IEnumerator CheckBubbleStateRoutine()
    {
        while (IsBubble) yield return Wait.RealSeconds(1);
        _bubbleCheck = null;
        SetBubble();
    }

    public void SetTrophy() => Text("TrophyText").Text = $"{Data.Trophy}";

    public void SetTribeSymbol()
    {
        var hasTribe = !string.IsNullOrEmpty(EntityData.TribeId);
        var sign = Object.GetInChildren<Sprite_TribeSymbol>(inactive: true)!;
        sign.Object.Active = Text("TagText").Object.Active = hasTribe;
        SetTextColor();
        if (hasTribe) MainThread.Post(() => ShowTribe(sign).Forget());
    }

    async Task ShowTribe(Sprite_TribeSymbol sign)
    {
        if (await TribeDataManager.GetTribeInfoAsync(EntityData.TribeId) is not { } tribe || !IsAlive) return;
        sign.SetSymbolData(tribe.TribeSymbol);
        Text("TagText").Text = $"[{tribe.TribeTag}]";
        Util.SetSymbolPosition(Text("TagText"), sign.Object, new(-0.5f, 0.23f, 0));
    }

    public void SetTextColor()
    {
        TribeNames.Paint(Text("UserName"), EntityData);
        TribeNames.Paint(Text("TagText"), EntityData);
    }

    public void SetTribalClashPoint(int point)
    {
        var label = Text("TribalClashText");
        label.Object.Active = DataRepository.Event.IsOngoing(EventType.TribalClash);
        label.Text = $"<sprite name=TRC_Icon>{point}";
    }

    public override void ShowHPBar()
    {
        base.ShowHPBar();
        Text("TribalClashText").Object.LocalPosition = AboveBar;
    }

    public override void CloseHPBar()
    {
        base.CloseHPBar();
        Text("TribalClashText").Object.LocalPosition = WithoutBar;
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
            if (Services.TribeGroup.GetTribeUnitGroup(id) is { } group)
            {
                group.EntityData.Position = EntityData.Position;
                group.Object.Position = CurTile!.Position;
            }
            else Log.Warning($"RefreshDefenseUnit: entity id {id}에 해당하는 방어 유닛을 찾을 수 없습니다.");
        }
        CurTile?.SetTileGroupPos();
    }
}
