namespace Game;

/// <summary>Asks whether the player wants news by e-mail.</summary>
public class ConsentEmail_Popup : UI_Popup
{
    public enum Buttons { LeftBtn, RightBtn }
    public enum Images { TouchGuard }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.LeftBtn).AddButtonEvent(ConsentEmailNews);
        GetButton(Buttons.RightBtn).AddButtonEvent(Exit);
    }

    /// <summary>There is no newsletter to put anybody down for yet.</summary>
    void ConsentEmailNews() => Exit();
}
