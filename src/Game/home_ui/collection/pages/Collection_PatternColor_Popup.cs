namespace Game;

/// <summary>Each colour is shown on the pattern of the creature that the player presents to others.</summary>
public class Collection_PatternColor_Popup : UI_CollectionPopup
{
    int myZorvikPatternNum = -1;
    Sprite? myZorvikSprite;

    protected override IEnumerable<(CollectionType Type, int Id)> Entries => Define.CollectionColorTier.Keys.Select(id => (CollectionType.PatternColor, id));

    protected override int TabIndex => 4;

    static int GetMyZorvikPatternNum() => Me.GetMyZorvik()?.Status.Skin.PatternNum ?? 0;

    public override void FirstSetting()
    {
        base.FirstSetting();
        myZorvikPatternNum = GetMyZorvikPatternNum();
        myZorvikSprite = Pictures.Load<Sprite>(myZorvikPatternNum > 0 ? $"UI_Pattern_{myZorvikPatternNum}" : "Zorvik_Pattern_Image");
    }

    protected override void Draw(UI_CollectZorvik place, CollectionType type, int id) => place.SetPattern(myZorvikSprite, Looks.GetColor(id));
}
