namespace Game;

/// <summary>The pass of the dice board, with a second row to buy.</summary>
public class BoardReward_Pass : EventPassPage
{
    public new enum Buttons { PassBtn }
    public enum Texts { DiceCount }

    const string Product = "zorvik_event_board_pass1";

    protected override EventType Event => EventType.BoardReward;

    public override void FirstSetting()
    {
        base.FirstSetting();
        var buy = GetButton(Buttons.PassBtn);
        buy.AddButtonEvent_IAP(() =>
        {
            if (Pass?.IsOwned(LevelPassTierType.Tier3) == true) UI.ShowTextNotify("pass_already_purchase");
            else EventUtils.CheckPassWarn(Event, () => Managers.PurchaseProduct(Product));
        }, Product, parent: buy.Object.FindChild("Btn"));
    }

    public override void Init()
    {
        base.Init();
        ShowDice();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, ShowDice);
    }

    void ShowDice() => GetTextMesh(Texts.DiceCount).Text = $"{UserEvent.Instance.BoardReward?.Dice}";
}
