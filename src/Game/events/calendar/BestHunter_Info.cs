namespace Game;

/// <summary>What counts in the contest, and the boosts that help.</summary>
public class BestHunter_Info : UI_Page
{
    public enum Texts { CoinCount }
    public enum Images { FeverGauge }
    public enum Buttons { FeverBtn }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.FeverBtn).AddButtonEvent(() => UI.ShowPopupUI<BestHunter_Food_Popup>());
    }

    public override void Init()
    {
        base.Init();
        OnDataUpdate();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, OnDataUpdate);
        this.SetListener(GameObserverType.Game.ON_PURCHASE, OnDataUpdate);
    }

    public void OnDataUpdate()
    {
        GetTextMesh(Texts.CoinCount).Text = $"{UserEvent.Instance.BestHunter?.ShopPoint ?? 0}";
        EventFeverOffer.Fill(GetImage(Images.FeverGauge), BestHunter_Food_Popup.Boosts);
    }

    public override void Close()
    {
        this.RemoveListener(GameObserverType.Event.ON_DATA_UPDATE);
        this.RemoveListener(GameObserverType.Game.ON_PURCHASE);
    }
}
