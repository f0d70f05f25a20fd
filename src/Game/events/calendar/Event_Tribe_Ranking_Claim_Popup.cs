namespace Game;

/// <summary>What the place of the player's tribe has brought.</summary>
public class Event_Tribe_Ranking_Claim_Popup : Event_Ranking_Claim_Popup
{
    public new enum Texts { T_TribeNameText }

    public override void Init()
    {
        base.Init();
        var (symbol, name) = (Object.GetInChildren<UI_TribeSymbol>(inactive: true)!, GetTextMesh(Texts.T_TribeNameText));
        var tribe = Services.Tribe.HasTribe ? Services.Tribe.Data : null;
        symbol.Object.Active = name.Object.Active = tribe != null;
        if (tribe == null) return;
        symbol.SetSymbolData(tribe.Symbol);
        name.Text = $"<size=35>[{TextUtils.Unmarked(tribe.Tag)}]</size><br>{TextUtils.Unmarked(tribe.Name)}";
    }

    public void SetReward(EventType eventType, Item[] items) => Show(eventType, items, items);
}
