namespace Game;

/// <summary>New-content markers.</summary>
public partial class LocalDataManager
{
    /// <summary>Body colours collected and not yet viewed.</summary>
    public string NewCollection_BodyColor { get => Text("NewCollection_BodyColor") ?? ""; set => Set("NewCollection_BodyColor", value); }

    /// <summary>Belly colours.</summary>
    public string NewCollection_BellyColor { get => Text("NewCollection_BellyColor") ?? ""; set => Set("NewCollection_BellyColor", value); }

    /// <summary>Patterns.</summary>
    public string NewCollection_Pattern { get => Text("NewCollection_Pattern") ?? ""; set => Set("NewCollection_Pattern", value); }

    /// <summary>Pattern colours.</summary>
    public string NewCollection_PatternColor { get => Text("NewCollection_PatternColor") ?? ""; set => Set("NewCollection_PatternColor", value); }

    /// <summary>Skins of the three body parts.</summary>
    public string NewCollection_Skin_0 { get => Text("NewCollection_Skin_0") ?? ""; set => Set("NewCollection_Skin_0", value); }

    /// <summary>Skins of the three body parts.</summary>
    public string NewCollection_Skin_1 { get => Text("NewCollection_Skin_1") ?? ""; set => Set("NewCollection_Skin_1", value); }

    /// <summary>Skins of the three body parts.</summary>
    public string NewCollection_Skin_2 { get => Text("NewCollection_Skin_2") ?? ""; set => Set("NewCollection_Skin_2", value); }

    /// <summary>Home skins owned and not yet viewed.</summary>
    public string NewHomeSkins { get => Text("NewHomeSkins") ?? ""; set => Set("NewHomeSkins", value); }
}
