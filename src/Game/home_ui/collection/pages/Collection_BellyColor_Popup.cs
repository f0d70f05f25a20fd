namespace Game;

public class Collection_BellyColor_Popup : UI_CollectionPopup
{
    protected override IEnumerable<(CollectionType Type, int Id)> Entries => Define.CollectionColorTier.Keys.Select(id => (CollectionType.BellyColor, id));

    protected override int TabIndex => 1;

    protected override void Draw(UI_CollectZorvik place, CollectionType type, int id) => place.SetBellyColor(Looks.GetColor(id));
}
