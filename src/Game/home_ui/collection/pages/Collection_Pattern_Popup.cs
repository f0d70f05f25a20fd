namespace Game;

public class Collection_Pattern_Popup : UI_CollectionPopup
{
    protected override IEnumerable<(CollectionType Type, int Id)> Entries => Define.CollectionPatternTier.Keys.Select(id => (CollectionType.Pattern, id));

    protected override int TabIndex => 2;

    protected override Sprite? Outline(CollectionType type, int id) => Pictures.Load<Sprite>($"UI_Pattern_{id}");

    protected override void Draw(UI_CollectZorvik place, CollectionType type, int id) =>
        place.SetPattern(Pictures.Load<Sprite>($"UI_Pattern_{id}"), default);
}
