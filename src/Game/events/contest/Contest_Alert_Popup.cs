namespace Game;

/// <summary>Whether the player's creature has got into the next round.</summary>
public class Contest_Alert_Popup : UI_Popup
{
    public enum Buttons { OKButton }
    public enum Images { RoundTitle, NextGlow }
    public enum Texts { AlertText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OKButton).AddButtonEvent(Exit);
    }

    public void Setting(ContestInfo data)
    {
        Part<UI_UnitImage>("UnitImage").SetUnitInfo(data.Entry!.Skin);
        GetImage(Images.NextGlow).Object.Active = !data.IsDrop();
        GetImage(Images.RoundTitle).Sprite = Pictures.GetContestRoundSprite(data.Entry.Round - 1);
        GetTextMesh(Texts.AlertText).Say(data.IsDrop() ? "contest_alert_drop" : "contest_alert_next");
    }
}
