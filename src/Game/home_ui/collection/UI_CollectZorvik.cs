namespace Game;

/// <summary>One place of the album. Until its trait is found it holds a silhouette, and says where to look for it.</summary>
public class UI_CollectZorvik : UI_Base
{
    const int Head = 2;

    public CollectionType type;
    public int id;
    Image Belly = null!, Body = null!, SkinOrPattern = null!;
    SceneObject _face = null!, _missing = null!;
    Label NameText = null!;
    Button Btn = null!;
    SkinPartView _skin = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        (Belly, Body, SkinOrPattern) = (Part<Image>("Belly"), Part<Image>("Body"), Part<Image>("SkinOrPattern"));
        (_face, _missing) = (Part("Face"), Part("Missing"));
        NameText = Part<Label>("NameText");
        Btn = Get<Button>()!;
        _skin = new SkinPartView(SkinOrPattern);
    }

    /// <summary>Now it is known what stands here, and a tap finds who wears it.</summary>
    public void Setting(CollectionType shown, int shownId)
    {
        (type, id) = (shown, shownId);
        Btn.AddButtonEvent(() => UI.ShowPopupUI<CollectionFinder_Popup>().Setting(type, id));
    }

    /// <param name="outline">What stands out on the silhouette.</param>
    public void SetMissing(Define.CollectionTierType tier, int look, Sprite? outline)
    {
        var hidden = Part<Image>("Hidden");
        hidden.Object.Active = outline != null;
        hidden.Sprite = outline;
        Btn.AddButtonEvent(() => UI.ShowTextNotify(tier switch
        {
            Define.CollectionTierType.Mystery => look == Looks.OfSupply ? "collection_from_supply" : "collection_from_friends",
            Define.CollectionTierType.Limited => "collection_from_events",
            Define.CollectionTierType.Eternal => "collection_from_eternal_eggs",
            _ => "collection_from_nests",
        }));
    }

    public void ActiveImage()
    {
        _missing.Active = false;
        _face.Active = Body.Object.Active = Belly.Object.Active = NameText.Object.Active = true;
    }

    public void SetBodyColor(Color color) => Body.Color = color;

    public void SetBellyColor(Color color) => Belly.Color = color;

    public void SetPattern(Sprite? sprite, Color color)
    {
        SkinOrPattern.Object.Active = true;
        _face.SetAsLastSibling();
        (SkinOrPattern.Sprite, SkinOrPattern.Color) = (sprite, color == default ? Color.Black : color);
    }

    /// <param name="part">1 body, 2 head, 3 legs.</param>
    public void SetSkin(int part, int index)
    {
        SkinOrPattern.Object.Active = true;
        // A hat sits over the eyes.
        if (part >= Head) SkinOrPattern.Object.SetAsLastSibling();
        _skin.Show(part, index);
    }

    public void SetName(string name) => NameText.Text = name;

    public static bool IsAnimated(int index) => Looks.IsAnimated(index);
}
