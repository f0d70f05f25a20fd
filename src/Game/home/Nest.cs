namespace Game;

/// <summary>A nest with room for two creatures and the egg that they lay.</summary>
public partial class Nest : Component, IHitCasting
{
    readonly Unit?[] _slotUnits = new Unit?[2];

    /// <summary>Whose leave the server has not confirmed yet. A second request must not put the first one back.</summary>
    readonly bool[] _isLeaving = new bool[2];

    public int NestId { get; private set; }

    /// <summary>The place, 1 or 2, that the player is filling.</summary>
    public int SlotIndex;

    public NestData GetNestData() => Me.GetNest(NestId)!;

    public int GetNestLevel() => GetNestData().NestLevel;

    public bool IsExistUnit(int unitId) => _slotUnits.Any(unit => unit?.UnitId == unitId);

    /// <summary>Who sits in place 1 or 2.</summary>
    public Unit? GetSlotUnit(int slot) => _slotUnits[slot - 1];

    /// <summary>Somebody is missing.</summary>
    public bool IsEmptyNest() => _slotUnits.Contains(null);

    public bool IsEmptyBothUnits() => _slotUnits.All(unit => unit == null);

    /// <summary>If the server agrees, a creature takes the place that is being filled.</summary>
    public void MoveIn(Unit unit, Action<bool> done)
    {
        var data = GetNestData();
        Api.SetNest([(NestId, SlotIndex == 1 ? unit.UnitId : data.Slot1UnitId, SlotIndex == 2 ? unit.UnitId : data.Slot2UnitId)]).OnResult((ok, _) =>
        {
            if (ok) SetSlotUnit(unit);
            done(ok);
            if (ok) RefreshOverview();
        });
    }

    public void SetNestData(int id)
    {
        NestId = id;
        ShowLevel();
    }

    void ShowLevel()
    {
        var level = GetNestLevel();
        if (level <= 0) return;
        Object.Child(0)!.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>($"Nest_{level}");
        var ground = Object.Child(1)!;
        ground.LocalPosition = ground.LocalPosition with { Y = level < 6 ? -0.7f : -1 };
        ground.LocalScale = new Vector3(1.9f, 2.8f, 1);
    }

    /// <summary>It has just been built or improved.</summary>
    public void ShowWork()
    {
        Managers.Global.Sound.Play("nest built", 0.7f);
        var picture = Object.Child(0)!;
        picture.LocalScale = new Vector3(0.3f);
        picture.ScaleTo(1, 0.45f).Ease(Ease.OutBack);
    }

    /// <summary>Before it is shown anew. An egg on its way to the incubator arrives there.</summary>
    public void Clear()
    {
        if (!PickupEgg)
        {
            Pictures.Destroy(Object.GetInChildren<Egg>(true)?.Object);
            IsEmptyEgg = true;
        }
        clearNest();
    }

    public void ShowAnew()
    {
        Object.Position = Define.NestPositions[GetNestData().PositionIndex];
        ShowLevel();
        Load_SettingNest();
    }

    /// <summary>When the game begins: the egg that is due lies there, and the pair takes its places.</summary>
    public void Load_SettingNest()
    {
        var data = GetNestData();
        if (IsEmptyEgg && data.EggStatus is { } egg && egg.CreatedTime <= TimeManager.CurrentTime)
        {
            Services.Breed.Load_SpawnEgg(egg, this);
            IsEmptyEgg = false;
        }
        int[] ids = [data.Slot1UnitId, data.Slot2UnitId];
        for (var i = 0; i < ids.Length; i++)
        {
            SlotIndex = i + 1;
            if (ids[i] != 0) SetSlotUnit(Services.Unit.GetUnit(ids[i]));
        }
    }

    // --- Taking places

    public void SetSlotUnit(Unit? unit)
    {
        if (unit == null) return;
        var index = SlotIndex == 1 ? 0 : 1;
        if (_slotUnits[index] != null) UnsetSlotUnit(0);
        Seat(unit, index);
        unit.Body.Active = true;
        unit.SetVisible();
        CheckSpawnEgg();
    }

    public void SetSlotUnit(Unit? unit1, Unit? unit2)
    {
        if (unit1 == null && unit2 == null) return;
        foreach (var (index, unit) in new[] { unit1, unit2 }.Index())
        {
            if (unit == null) continue;
            Seat(unit, index);
            unit.SetVisible();
        }
        CheckSpawnEgg();
    }

    void Seat(Unit unit, int index)
    {
        unit.Object.SetParent(Object);
        unit.Object.Position = Object.Position + new Vector3(index == 0 ? -1 : 1, 0, 0);
        unit.RefreshState(spriteCheck: true);
        unit.Body.LocalAngles = new Vector3(0, index == 0 ? 0 : 180, 0);
        _slotUnits[index] = unit;
    }

    /// <summary>
    /// Takes creatures out: 1 or 2 that place, −1 both. With 0 the creature in the current place steps aside
    /// for another, which the server learns from what comes next.
    /// </summary>
    public void UnsetSlotUnit(int slot)
    {
        if (slot > 0) SlotIndex = slot;
        if (slot == 0)
        {
            Release(SlotIndex - 1);
            AfterChange();
            return;
        }
        int[] places = slot == -1 ? [0, 1] : [SlotIndex - 1];
        foreach (var index in places) _isLeaving[index] = true;
        var data = GetNestData();
        // Each request empties all of these, so it makes good for an earlier one that is lost.
        int[] emptied = [.. new[] { 0, 1 }.Where(index => _isLeaving[index])];
        Api.SetNest([(NestId, _isLeaving[0] ? 0 : data.Slot1UnitId, _isLeaving[1] ? 0 : data.Slot2UnitId)]).OnResult((ok, _) =>
        {
            foreach (var index in places) _isLeaving[index] = false;
            if (!ok)
            {
                // The card has shown the place empty already.
                Managers.Game?.UI.Nest?.RefreshUI();
                return;
            }
            foreach (var index in emptied) Release(index)?.SetVisible();
            AfterChange();
        });
    }

    void AfterChange()
    {
        CheckSpawnEgg();
        UI.Nest?.RefreshUI();
        RefreshOverview();
    }

    static void RefreshOverview()
    {
        if (UI.nestOverview is { Object.IsActive: true } overview) overview.UpdateUI(true, false);
    }

    /// <summary>The creature walks off, free again.</summary>
    Unit? Release(int index)
    {
        if (_slotUnits[index] is not { } unit) return null;
        _slotUnits[index] = null;
        unit.Object.SetParent(Services.Unit.Object);
        unit.Object.Position = Services.Unit.PlaceToReturn();
        unit.RefreshState(spriteCheck: true);
        return unit;
    }

    public void UnsetAllUnits()
    {
        for (var slot = 1; slot <= 2; slot++)
            if (_slotUnits[slot - 1] != null) UnsetSlotUnit(slot);
    }

    /// <summary>Empties the nest here; the caller has told the server.</summary>
    public void clearNest()
    {
        for (var index = 0; index < 2; index++) Release(index)?.SetVisible();
        CheckSpawnEgg();
    }

    // --- Upgrading

    public bool IsPossibleUpgrade() =>
        Breeding.CanPay(Me, Constants.NestUpgradeItemValue, GetNestLevel() + 1);

    public void Upgrade() => Api.UpgradeNest(NestId).OnResult((ok, _) =>
    {
        if (!ok) return;
        ShowLevel();
        ShowWork();
        var game = Managers.Game!;
        game.UI.Nest?.UpdateNestLevel();
        game.UI.RemovePopup<NestUpgrade_Popup>();
        game.UI.ShowPopupUI<TextNoti_Popup>().NestUpgradeNoti(game.Breed.CurrentNest!.GetNestLevel());
    });

    public void Hit()
    {
        if (!Services.Input.IsEggSelected || IsEmptyEgg) Services.Breed.ShowNestPopup(this);
    }
}
