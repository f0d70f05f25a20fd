namespace Game;

/// <summary>A bubble beside a stone says what lies there.</summary>
public class BoardReward_TileInfo_Popup : UI_Popup
{
    const float Width = 460, Gap = 36, Tip = 28, UpperHalf = 250, Margin = 20;

    static readonly Dictionary<BoardRewardEventTileType, float> _heights = new()
    {
        [BoardRewardEventTileType.Start] = 300, [BoardRewardEventTileType.Resource] = 540, [BoardRewardEventTileType.CoinNormal] = 330,
        [BoardRewardEventTileType.CoinJackpot] = 480, [BoardRewardEventTileType.Multiply] = 300, [BoardRewardEventTileType.Bank] = 300,
    };

    SceneObject _tilePopup = null!;

    protected override SceneObject Panel => Part("Tile_Info");

    static BoardRewardData Rules => DataRepository.Event.BoardRewardData;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tilePopup = Part("Tile_Info");
        Get<Button>()!.AddButtonEvent(Exit);
    }

    public void Show(SceneObject tile, int index)
    {
        var kind = Rules.BoardEventTileDatas[index];
        var name = $"{kind}".ToLowerInvariant();
        _tilePopup.Part<Label>("TitleText").Say($"boardreward_tile_title_{name}");
        _tilePopup.Part<Label>("InfoText").Say($"boardreward_tile_info_{name}");
        InitItems(kind);
        Place(tile, _heights[kind]);
    }

    /// <summary>Below the stones of the upper half, above the others, and never beyond the edge of the screen.</summary>
    void Place(SceneObject tile, float height)
    {
        var rect = _tilePopup.Rect!;
        rect.SizeDelta = new(Width, height);
        var isBelow = tile.LocalPosition.Y > UpperHalf;
        var at = Object.ToLocal(tile.Position);
        var side = Math.Max(0, Object.Rect!.Size.X / 2 - Width / 2 - Margin);
        var x = Math.Clamp(at.X, -side, side);
        rect.AnchoredPosition = new(x, at.Y + (isBelow ? -1 : 1) * (height / 2 + Gap));
        var arrow = _tilePopup.Part("Arrow");
        arrow.Rect!.AnchoredPosition = new(at.X - x, (isBelow ? 1 : -1) * (height / 2 - Tip));
        arrow.LocalScale = new(1, isBelow ? -1 : 1, 1);
    }

    void InitItems(BoardRewardEventTileType kind)
    {
        var goods = kind switch
        {
            BoardRewardEventTileType.Resource => Rules.ResourceTileItems.Select(item => (item.Type, item.Amount, $"{item.Prop:F1}%")).ToList(),
            BoardRewardEventTileType.CoinJackpot => [.. Rules.CoinJackpotTile.Select(item => (item.Type, item.Amount, $"{item.Prop:F1}%"))],
            BoardRewardEventTileType.CoinNormal => [.. Rules.CoinNormalTile.Select((coins, i) => (Define.ItemType.BoardCoin, coins, $"{i + 1}"))],
            _ => [],
        };
        var single = _tilePopup.Part("ItemSingle");
        (single.Active, _tilePopup.Part("ItemMultiple").Active) = (goods.Count == 0, goods.Count > 0);
        foreach (var (i, cell) in _tilePopup.Part("Grid").Children.Index())
        {
            cell.Active = i < goods.Count;
            if (!cell.Active) continue;
            cell.Part<Image>("Icon").Sprite = Pictures.GetItemSprite(goods[i].Type);
            cell.Part<Label>("Count").Text = $"{goods[i].Amount}";
            cell.Part("Info").Part<Label>("Text").Text = goods[i].Item3;
        }
        if (!single.Active) return;
        var (icon, count) = kind switch
        {
            BoardRewardEventTileType.Start => (Pictures.GetItemSprite(Define.ItemType.BoardDice), $"{Rules.StartTileBonus}"),
            BoardRewardEventTileType.Bank => (Pictures.GetItemSprite(Define.ItemType.BoardCoin), $"{Rules.BankTileBonus}"),
            _ => (Pictures.Load<Sprite>("Dice_Double_Icon"), ""),
        };
        single.Part<Image>("Icon").Sprite = icon;
        single.Part<Label>("Count").Text = count;
    }
}
