namespace Game;

/// <summary>The chances of a draw: each prize with its percent.</summary>
public class GachaProb_Popup : UI_Popup
{
    public enum Texts { TitleText, DescText }

    RecyclingList _scroll = null!;
    List<Item> _gachaItems = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.Fill += OnFill;
    }

    public void SetItems(List<Item> items, string titleKey, string descKey)
    {
        GetTextMesh(Texts.TitleText).Say(titleKey);
        GetTextMesh(Texts.DescText).Say(descKey);
        _gachaItems = items;
        _scroll.Init(items.Count);
    }

    void OnFill(int index, SceneObject row) => row.Get<UI_GachaProbItem>()!.Init(_gachaItems[index], index);
}
