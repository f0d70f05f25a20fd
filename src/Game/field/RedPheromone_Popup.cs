namespace Game;

/// <summary>Gives one more guard of a loot point the special look, and the egg a better chance of it.</summary>
public class RedPheromone_Popup : UI_Popup
{
    static readonly Vector3 _view = new(0, 5, -15);

    public enum Buttons { BGExitBtn, LeftBtn, RightBtn }
    public enum Images { TouchGuard }
    public enum Texts { RateText, RedPheromoneCountText }

    int _lootIndex;
    Action? _exitAction;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.LeftBtn).AddButtonEvent(Use);
        GetButton(Buttons.RightBtn).AddButtonEvent(Exit);
    }

    public void SetMutationInfo(int index, int count, Skin? skin, Action? action)
    {
        (_lootIndex, _exitAction) = (index, action);
        GetTextMesh(Texts.RateText).Text = Words.Growth(LootGuards.WriteRate(count), $"<size=130%>{LootGuards.WriteRate(count + 1)}</size>");
        Paint("BeforeUnit", count, skin);
        Paint("AfterUnit", count + 1, skin);
        GetTextMesh(Texts.RedPheromoneCountText).Text = $"{Me.GetItem(Define.ItemType.RedPheromone)}";
    }

    void Paint(string row, int mutants, Skin? skin)
    {
        foreach (var (i, image) in Part(row).GetAllInChildren<UI_UnitImage>(inactive: true).Index())
            image.SetUnitInfo(i < mutants ? skin : LootGuards.Plain);
    }

    void Use()
    {
        GetButton(Buttons.LeftBtn).Interactable = false;
        Api.RedPheromone(_lootIndex).OnResult((ok, _) =>
        {
            if (Services.Loot.GetLootPoint(_lootIndex) is { } point)
            {
                if (ok) point.AddedMutationUnit();
                Services.Input.CamFollowTarget(point.Object.Position + _view, null, isRaid: false);
            }
            if (!IsAlive) return;
            UI.ClosePopupUI(this);
            _exitAction?.Invoke();
        });
    }
}
