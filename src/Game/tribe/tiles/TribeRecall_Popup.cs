using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Calls groups home that stand at the player's base.</summary>
public class TribeRecall_Popup : TilePopup, ITribeUnitSelector
{
    const float Width = 700, Around = 370, RowHeight = 160;

    public enum Buttons { BGExitBtn, RecallBtn, AllRecallBtn }
    public enum Images { BG, TouchGuard }
    public enum GameObjects { Content }

    readonly List<TribeUnitGroup> _selectedGroups = [];

    List<TribeUnitGroup> Recallable => Services.TribeGroup.GetMyGroups().FindAll(group => group.CurTile == Tile && !group.IsMoving);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RecallBtn).AddButtonEvent(RecallSelectedGroups);
        GetButton(Buttons.AllRecallBtn).AddButtonEvent(RecallAllGroups);
        TribeBattleReceiver.OnFinishedMoving.Listen(this, RefreshActiveGroupButtons);
    }

    public override void Init()
    {
        base.Init();
        ActiveGroupButtons();
    }

    void RefreshActiveGroupButtons(TilePosition at)
    {
        if (at == Tile.Pos) ActiveGroupButtons();
    }

    void ActiveGroupButtons()
    {
        _selectedGroups.Clear();
        var (content, groups) = (GetObject(GameObjects.Content), Recallable);
        Assets.ReleaseChildren(content);
        foreach (var group in groups) Pictures.Instantiate("TribeRecallBtn", content)!.Get<TribeMoveGroupBtn>()!.Setup(group, this);
        GetButton(Buttons.RecallBtn).Interactable = GetButton(Buttons.AllRecallBtn).Interactable = groups.Count > 0;
        GetImage(Images.BG).Object.Rect!.Size = new(Width, Around + RowHeight * groups.Count);
    }

    public void ToggleGroupSelection(TribeUnitGroup group, TribeMoveGroupBtn button)
    {
        if (_selectedGroups.Remove(group)) button.SetDeselected();
        else
        {
            _selectedGroups.Add(group);
            button.SetSelected();
        }
    }

    void RecallSelectedGroups()
    {
        if (_selectedGroups.Count > 0) Recall(_selectedGroups);
        else UI.ShowTextNotify(Tile.IsBattleTile ? "recall_isbattle" : "tribe_recall_none_selected");
    }

    void RecallAllGroups() => Recall(Recallable);

    void Recall(List<TribeUnitGroup> groups)
    {
        if (Tile.IsBattleTile)
        {
            UI.ShowTextNotify("recall_isbattle");
            return;
        }
        // Some may have gone meanwhile.
        foreach (var group in groups.Where(group => group.IsAlive)) Services.Tribe.Order(new RecallCommandWrapper { Command = new() { EntityId = group.Id } });
        Managers.Global.Sound.Play("Recall", 0.3f);
        Exit();
    }
}
