namespace Game;

/// <summary>The card of one trait. A tap leads to where it can be brought back.</summary>
public class UI_Collection_Item : UI_Base
{
    public enum Images { CollectionUI_BellyColor, CollectionUI_BodyColor, CollectionUI_Pattern, CollectionUI_Skin }
    public enum Texts { Name }
    public enum Buttons { Select }

    SkinPartView _skin = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _skin = new SkinPartView(GetImage(Images.CollectionUI_Skin));
    }

    public virtual void Setting(CollectionType type, int index)
    {
        Reset();
        GetTextMesh(Texts.Name).Text = Services.Collection.GetName(type, index);
        GetButton(Buttons.Select).AddButtonEvent(() => UI.ShowPopupUI<NewLostMutationRevive_Popup>().Setting(type, index));
        switch (type)
        {
            case CollectionType.BodyColor: GetImage(Images.CollectionUI_BodyColor).Color = Looks.GetColor(index); break;
            case CollectionType.BellyColor: GetImage(Images.CollectionUI_BellyColor).Color = Looks.GetColor(index); break;
            case CollectionType.Pattern: ShowPattern($"UI_Pattern_{index}", Color.Black); break;
            case CollectionType.PatternColor: ShowPattern("Zorvik_Pattern_Image", Looks.GetColor(index)); break;
            default:
                GetImage(Images.CollectionUI_Skin).Object.Active = true;
                _skin.Show(SkinPartView.PartOf(type), index);
                break;
        }
    }

    void ShowPattern(string sprite, Color color)
    {
        var pattern = GetImage(Images.CollectionUI_Pattern);
        pattern.Object.Active = true;
        (pattern.Sprite, pattern.Color) = (Pictures.Load<Sprite>(sprite), color);
    }

    public void Reset()
    {
        _skin.Clear();
        GetImage(Images.CollectionUI_BodyColor).Color = GetImage(Images.CollectionUI_BellyColor).Color = Color.White;
        GetImage(Images.CollectionUI_Pattern).Object.Active = GetImage(Images.CollectionUI_Skin).Object.Active = false;
    }
}
