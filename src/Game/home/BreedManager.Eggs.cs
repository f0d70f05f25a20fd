namespace Game;

/// <summary>Eggs that appear on nests, and what follows when one hatches.</summary>
public partial class BreedManager
{
    const int FirstEventEgg = 1000;

    /// <summary>An egg that lay there when the game began.</summary>
    public void Load_SpawnEgg(EggStatus status, Nest nest)
    {
        CreateEgg(status, nest).IsValidTouch = true;
        nest.SetEggStatus(status);
    }

    /// <summary>An egg that was just laid grows into view.</summary>
    public Egg Nest_SpawnEgg(Nest nest)
    {
        var egg = CreateEgg(nest.GetNestData().EggStatus!, nest);
        egg.Object.LocalScale = Vector3.Zero;
        egg.Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack).OnComplete(() => egg.IsValidTouch = true);
        return egg;
    }

    Egg CreateEgg(EggStatus status, Nest nest)
    {
        var egg = Create("Egg").Get<Egg>()!;
        egg.SetEggStatus(status);
        egg.SetNest(nest);
        if (status.GlowLevel >= 0) egg.ShowGlow(status.GlowLevel);
        return egg;
    }

    public bool SetEggStatusToIncubator(Egg egg) => Incubator.AddEgg(egg);

    /// <summary>The server has hatched the egg: the new creature steps out and shows what is special about it.</summary>
    public void Hatch(EggStatus eggStatus, int unitId, int prevBestLevel, UserPlayPhase prevPhase)
    {
        var game = Managers.Game!;
        var unit = game.Unit.SpawnNewUnit(unitId);
        unit.Object.Position = Vector3.Zero;
        var reveal = game.UI.ShowPopupUI<NewUnit_Popup>();
        reveal.SetEgg(eggStatus);
        unit.ShowUnit();
        game.Game.SaveUnitTr(unit);
        reveal.SetUnit(unit);

        var best = Me.Record.BestLevel;
        if (prevBestLevel < best)
        {
            // The very first has nothing to be compared with.
            if (prevBestLevel > 0) reveal.SettingNewBestLevel(prevBestLevel, best);
            game.UI.GetSceneUI<UI_GameScene_Home>().SettingBestLevel();
        }
        if (prevPhase < Me.PlayPhase) Announce(Me.PlayPhase);
        UI.OneTime.ShowPheromone();
        Reveal(reveal, eggStatus, unit.Info!.Status.Skin);
    }

    /// <summary>What the player's progress has opened.</summary>
    static void Announce(UserPlayPhase phase)
    {
        switch (phase)
        {
            case UserPlayPhase.AFTER_HATCH40_NEW:
                UI.OneTime.ShowAttendance();
                UI.GetSceneUI<UI_GameScene_Home>().ShowImpactReddot_Delay();
                break;
            case UserPlayPhase.AFTER_HATCH60_SHOP:
                UI.ShowCleanPopup<StoreOpen_Popup>();
                UI.ShowCleanPopup<FirstPurchase_Popup>();
                break;
            case UserPlayPhase.AFTER_HATCH70_EVENT:
                UI.ShowCleanPopup<EventOpen_Popup>();
                UI.OneTime.ShowEventPromo();
                break;
            case UserPlayPhase.AFTER_LEVEL20_PTERA:
                UI.ShowCleanPopup<DailySupplyOpen_Popup>();
                break;
            case UserPlayPhase.AFTER_LEVEL50_TRIBE:
                UI.ShowCleanPopup<TribeOpen_Popup>();
                break;
        }
    }

    static void Reveal(NewUnit_Popup reveal, EggStatus egg, Skin skin)
    {
        var special = egg.SpecialEgg;
        var hasNewPatternColor = skin.PatternNum > 0
            && !Services.Collection.Collections.HasCollection(CollectionType.PatternColor, skin.PatternColorNum);
        if (egg.Mutation.StatValue >= 1) reveal.ShowNewStat((Define.StatType)egg.Mutation.StatType, egg.Mutation.StatValue);
        else if (special == Define.EggType.STAT) reveal.ShowStatEgg(egg);
        else if ((int)special >= FirstEventEgg || special is >= Define.EggType.COLOR and <= Define.EggType.SKIN || hasNewPatternColor)
            reveal.ShowNewSkinUnit();
        else if (special >= Define.EggType.BEST_HP) reveal.ShowBestStatUnit(special);
        else reveal.LevelUpEffect();
    }

    /// <summary>By how much the pair's boosts raise the chance of a mutation.</summary>
    public int GetMutationRate(Nest nest)
    {
        var data = nest.GetNestData();
        if (Me.GetUnit(data.Slot1UnitId) is not { } one || Me.GetUnit(data.Slot2UnitId) is not { } two) return 1;

        return Breeding.MutationRate(Me, one, two, nest.IsEmptyEgg ? null : data.EggStatus);
    }

    /// <summary>Whether parting the pair now would waste a boost.</summary>
    public bool CheckIsActiveEffet(Nest nest)
    {
        var data = nest.GetNestData();
        if (data.EggStatus is not { } egg || Services.Unit.GetUnit(data.Slot1UnitId) is not { Info: { } one } first
            || Services.Unit.GetUnit(data.Slot2UnitId) is not { Info: { } two } second) return false;
        bool IsUnspent(UnitInfo unit) => nest.IsEmptyEgg
            ? unit.CanActionTime <= egg.CreatedTime
            : !egg.IsParent(unit.Id) || unit.CanActionTime > egg.CreatedTime;
        return first.IsActiveEffect() && second.IsActiveEffect() && IsUnspent(one) && IsUnspent(two);
    }
}
