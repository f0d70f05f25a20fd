namespace Game;

/// <summary>Sends a creature to the contest, unless it wears what may not be worn this week.</summary>
public class Contest_Application_Popup : ContestPopup
{
    public enum Buttons { YesBtn, CancelBtn }
    public enum Texts { CheckText }

    static readonly string[] _parts = ["PassBodyColor", "PassSkin0", "PassSkin1", "PassSkin2"];

    Unit? _selectUnit;

    /// <summary>For a part that may not be worn, and for one that may.</summary>
    [FromTemplate] Sprite[] _passSpr = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.CancelBtn).AddButtonEvent(Exit);
        GetButton(Buttons.YesBtn).AddButtonEvent(Select);
    }

    public void SetUnit(Unit unit)
    {
        _selectUnit = unit;
        var (skin, banned) = (unit.Info!.Status.Skin, _contestInfo!.BanParts);
        Part<UI_UnitImage>("UnitSelf").SetUnitInfo(skin);
        foreach (var (i, look) in banned.Take(2).Index())
            Part<UI_UnitImage>($"UnitBan{i + 1}")
                .SetUnitInfo(new() { BodyColorNum = look.BodyColorNum, Skin_0 = look.Skin_0, Skin_1 = look.Skin_1, Skin_2 = look.Skin_2 });

        var passes = ContestUtil.Check(skin, banned);
        Skin[] worn =
            [new() { BodyColorNum = skin.BodyColorNum }, new() { Skin_0 = skin.Skin_0 }, new() { Skin_1 = skin.Skin_1 }, new() { Skin_2 = skin.Skin_2 }];
        foreach (var (i, part) in _parts.Index())
        {
            var figure = Part<UI_UnitImage>(part);
            figure.SetColorWithUnit(worn[i], worn[i].IsMutation() ? Color.White : Dim);
            figure.Object.Parent!.Part<Image>("Check").Sprite = _passSpr[passes[i] ? 1 : 0];
        }
        var isFit = passes.All(passed => passed);
        GetTextMesh(Texts.CheckText).Say(isFit ? "contest_application_confirm" : "contest_application_cant");
        GetButton(Buttons.YesBtn).Object.Active = isFit;
    }

    void Select()
    {
        if (IsGuarded) return;
        Ask(Api.ContestEntry(_selectUnit!.UnitId), _ =>
        {
            GameObserver.Call(GameObserverType.Game.ON_CONTEST_UPDATE);
            var picker = UI.PopupBelow(this);
            ClosePopupUI();
            picker?.ClosePopupUI();
            UI.ShowTextNotify("contest_waitentry");
        });
    }
}
