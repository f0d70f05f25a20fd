namespace Game;

public class Collection_BodyColor_Popup : UI_CollectionPopup
{
    protected override IEnumerable<(CollectionType Type, int Id)> Entries => Define.CollectionColorTier.Keys.Select(id => (CollectionType.BodyColor, id));

    protected override int TabIndex => 0;

    protected override void Draw(UI_CollectZorvik place, CollectionType type, int id) => place.SetBodyColor(Looks.GetColor(id));
}
