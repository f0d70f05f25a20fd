namespace Preview;

/// <summary>Shows a popup as the game does, and waits until it stands still.</summary>
abstract class PopupFixture<T> : Fixture where T : UI_Popup
{
    internal override void Fill(SceneObject screen)
    {
        SamplePlayer.Begin();
        var popup = screen.Get<T>()!;
        popup.Init();
        Fill(popup);
        Loop.Advance(0.5);
    }

    protected virtual void Fill(T popup) { }
}

sealed class UnitChoose_PopupFixture : PopupFixture<UnitChoose_Popup>
{
    protected override void Fill(UnitChoose_Popup popup)
    {
        popup.SetChooseType(Define.ChooseType.Loot);
        popup.SetChooseMode(true);
    }
}

sealed class UI_UnitSortFixture : Fixture
{
    internal override void Fill(SceneObject screen)
    {
        SamplePlayer.Begin();
        screen.Get<UI_UnitSort>()!.OnOffExitBtn(true);
    }
}

sealed class UI_TagFilterFixture : Fixture
{
    internal override void Fill(SceneObject screen)
    {
        SamplePlayer.Begin();
        var filter = screen.Get<UI_TagFilter>()!;
        filter.Init(() => 3, _ => { }, canSelectAll: true, canHideAll: true);
        filter.ShowList(true);
    }
}

sealed class UnitInfo_PopupFixture : PopupFixture<UnitInfo_Popup>
{
    protected override void Fill(UnitInfo_Popup popup)
    {
        var unit = Managers.Game!.Unit.GetUnit(14)!;
        unit.ShowUnit();
        popup.SetUnitInfo(unit);
    }
}

sealed class ChooseUnitSlotBtnFixture : Fixture
{
    internal override void Fill(SceneObject screen)
    {
        SamplePlayer.Begin();
        var row = screen.Get<UI_SlotBtn>()!;
        row.Init();
        row.SetSlotButtonInfo(Managers.Game!.Unit.GetUnit(15)!);
    }
}
