namespace Game;

/// <summary>Looks that the player has bred before and no creature wears any more. Bones bring them back.</summary>
public class NewLostMutation_Select_Popup : UI_Popup
{
    /// <summary>A tab's number is the kind of looks that it shows.</summary>
    public enum Buttons { BodyColorBtn, BellyColorBtn, PatternBtn, SkinBtn, BGExitBtn, PatternColorBtn = 6, TipBtn }

    public enum Texts { NoLostText, TypeText }
    public enum Images { TouchGuard }
    public enum Transforms { Content }

    static readonly (Buttons Tab, string Key, CollectionType[] Types)[] Tabs =
    [
        (Buttons.BodyColorBtn, "body_color", [CollectionType.BodyColor]), (Buttons.BellyColorBtn, "belly_color", [CollectionType.BellyColor]),
        (Buttons.PatternBtn, "pattern", [CollectionType.Pattern]),
        (Buttons.SkinBtn, "skin", [CollectionType.SkinBody, CollectionType.SkinHead, CollectionType.SkinLeg]),
        (Buttons.PatternColorBtn, "pattern_color", [CollectionType.PatternColor]),
    ];

    int selectedIndex = (int)Buttons.BodyColorBtn;
    ILookup<CollectionType, int> _lost = null!;
    UITabController _tabs = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tabs = Object.GetInChildren<UITabController>()!;
        foreach (var (tab, _, _) in Tabs) GetButton(tab).AddButtonEvent(() => DrawLostCollection((int)tab));
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_LostMutation_Popup>();
        // What is brought back comes by mail.
        this.SetListener(GameObserverType.Data.OtherRewardDatas, UpdateUI);
        UpdateUI();
    }

    public void DrawLostCollection(int index)
    {
        if (index == selectedIndex) return;
        selectedIndex = index;
        UpdateUI();
        var view = GetObject(Transforms.Content).GetInParent<ScrollView>()!;
        view.StopMotion();
        view.Position01 = Vector2.One;
    }

    public void UpdateUI()
    {
        _lost = Looks.GetLost(Me).ToLookup(look => look.Type, look => look.Id);
        foreach (var (tab, _, looks) in Tabs)
            GetButton(tab).Object.Part<Label>("CountText").Text = $"({looks.Sum(type => _lost[type].Count())})";
        var (button, key, types) = Tabs.First(tab => (int)tab.Tab == selectedIndex);
        _tabs.Refresh(button.ToString());
        GetTextMesh(Texts.TypeText).Say(key);
        GenerateTierGroups(types);
        var nothing = GetTextMesh(Texts.NoLostText);
        nothing.Say("lost_mutation_not_found", $"[{Words.GetText(key)}]");
        nothing.Object.Parent!.Active = !types.Any(_lost.Contains);
    }

    void GenerateTierGroups(CollectionType[] types)
    {
        var content = GetObject(Transforms.Content);
        foreach (var old in content.Children.ToArray())
        {
            old.Active = false;
            Pictures.Destroy(old);
        }
        foreach (var tier in types.SelectMany(type => _lost[type], (type, id) => (Type: type, Id: id))
                     .GroupBy(look => Services.Collection.GetTier(look.Type, look.Id)).OrderBy(tier => tier.Key))
        {
            var group = Pictures.Instantiate(nameof(LostMutation_TierGroup), content)!.Get<LostMutation_TierGroup>()!;
            group.Setting(tier.Key, tier);
        }
    }
}
