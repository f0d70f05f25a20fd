using System.Collections;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>The ring of stones with the player's creature on it, and the dice in the middle.</summary>
public partial class UI_Board : Component
{
    const int Spins = 36, SpinPictures = 8;
    const double SpinSeconds = 0.016, StepSeconds = 0.2;

    static readonly Vector2 _spinning = new(256, 256), _lying = new(192, 175);

    readonly List<SceneObject> _tiles = [];
    readonly List<BoardRewardEventTileType> _tileType = [];

    /// <summary>Faces of a stone by its level, and signs by kind.</summary>
    Sprite[] _tileSprites = [], _tileTypeSprites = [];

    Sprite[] _diceSpinSpr = [], _diceNumSpr = [], _diceGoldSpinSpr = [], _diceGoldNumSpr = [];
    SceneObject _tileMultiply = null!, _token = null!;
    Image _dice = null!;
    int _currentPos;

    /// <summary>Two dice may be thrown at once. The creature walks for one after the other.</summary>
    bool _isRolling;

    /// <summary>From the middle of a stone to that of the creature on it.</summary>
    public Vector2 UnitOffset { get; set; }

    static BoardRewardData Rules => DataRepository.Event.BoardRewardData;

    static BoardRewardUser Mine => UserEvent.Instance.BoardReward!;

    /// <summary>Looks that a coin stone goes through.</summary>
    static int Levels => Rules.CoinNormalTile.Length;

    public SceneObject GetTile(int index) => _tiles[index % _tiles.Count];

    public void Init()
    {
        LoadPictures();
        _tiles.Clear();
        _tiles.AddRange(Rules.BoardEventTileDatas.Keys.Order().Select(index => Part($"Tile{index}")));
        (_tileMultiply, _token, _dice) = (Part("TileMultiply"), Part("UnitImage"), Part<Image>("Dice"));
        _currentPos = Mine.CurrentPosition;
        _token.Rect!.AnchoredPosition = PlaceOn(_currentPos);
        _tileType.Clear();
        _tileType.AddRange(Rules.BoardEventTileDatas.OrderBy(tile => tile.Key).Select(tile => tile.Value));
        foreach (var (index, kind) in _tileType.Index()) _tiles[index].Part<Image>("Type").Sprite = _tileTypeSprites[(int)kind];
        _token.Get<UI_UnitImage>()!.SetUnitInfo(Me.GetMyZorvik()?.Status.Skin);
        _dice.Object.Active = false;
        Refresh();
    }

    void LoadPictures()
    {
        static Sprite[] Load(string name, int first, int count) =>
            [.. Enumerable.Range(first, count).Select(number => Pictures.Load<Sprite>($"Board_{name}_{number}")!)];
        (_tileSprites, _tileTypeSprites) = (Load("Tile", 0, Levels), Load("Kind", 0, Enum.GetValues<BoardRewardEventTileType>().Length));
        (_diceSpinSpr, _diceNumSpr) = (Load("DieSpin", 0, SpinPictures), Load("Die", 1, BoardRewardData.Faces));
        (_diceGoldSpinSpr, _diceGoldNumSpr) = (Load("GoldDieSpin", 0, SpinPictures), Load("GoldDie", 1, BoardRewardData.Faces));
    }

    Vector2 PlaceOn(int tile) => GetTile(tile).Rect!.AnchoredPosition + UnitOffset;

    public void Refresh()
    {
        foreach (var (index, kind) in _tileType.Index())
        {
            var (isCoin, level) = (kind == BoardRewardEventTileType.CoinNormal, Math.Min(Mine.TileCumulative.GetValueOrDefault(index), Levels - 1));
            _tiles[index].Get<Image>()!.Sprite = _tileSprites[isCoin ? level : 0];
            _tiles[index].Part<Label>("Info").Object.Active = isCoin;
            _tiles[index].Part<Label>("Info").Text = $"{level + 1}/{Levels}";
        }
        _tileMultiply.Active = Mine.Multiplier == Rules.MultiplyTile;
    }

    // --- A roll

    public IEnumerator Roll(int num, bool isGold)
    {
        while (_isRolling) yield return null;
        _isRolling = true;
        yield return isGold ? Throw(_diceGoldSpinSpr, _diceGoldNumSpr[num - 1]) : Throw(_diceSpinSpr, _diceNumSpr[num - 1]);
        for (var step = 0; step < num; step++) yield return Step();
        _isRolling = false;
    }

    IEnumerator Throw(Sprite[] spinning, Sprite face)
    {
        var rect = _dice.Object.Rect!;
        _dice.Object.Active = true;
        (rect.SizeDelta, rect.AnchoredPosition) = (_spinning, new(640, 0));
        Tweens.Sequence(_dice).Append(rect.JumpTo(new(300, 0), 200, 1, 0.2).Ease(Ease.Linear))
            .Append(rect.JumpTo(Vector2.Zero, 100, 1, 0.25).Ease(Ease.Linear));
        // By the clock and not by frames: it comes to rest with its last hop on slow screens too.
        for (var begun = Time.Now; Time.Now < begun + Spins * SpinSeconds;)
        {
            _dice.Sprite = spinning[(int)((Time.Now - begun) / SpinSeconds) % spinning.Length];
            yield return null;
        }
        _dice.Sprite = face;
        (rect.SizeDelta, rect.AnchoredPosition) = (_lying, new(16, 0));
        yield return Wait.Seconds(StepSeconds);
    }

    IEnumerator Step()
    {
        var from = PlaceOn(_currentPos);
        _currentPos = (_currentPos + 1) % _tiles.Count;
        var to = PlaceOn(_currentPos);
        var size = _token.LocalScale;
        _token.LocalScale = size with { X = MathF.Abs(size.X) * (to.X > from.X ? 1 : -1) };
        _token.Rect!.JumpTo(to, 50, 1, StepSeconds);
        yield return Wait.Seconds(StepSeconds);
        if (_currentPos == 0) ShowItemAlert(Pictures.GetItemSprite(Define.ItemType.BoardDice), Rules.StartTileBonus);
    }

    // --- Gains

    /// <summary>What a roll has brought rises above the creature.</summary>
    public void ShowItemAlert(Sprite? sprite, int amount)
    {
        if (Pictures.Instantiate("BoardRewardItemAlert", 1.6f, Object) is not { } alert) return;
        alert.GetInChildren<Label>(inactive: true)!.Text = $"x {amount}";
        alert.Part<Image>("Icon").Sprite = sprite;
        var rect = alert.Rect!;
        rect.AnchoredPosition = _token.Rect!.AnchoredPosition + new Vector2(0, 70);
        alert.LocalScale = Vector3.Zero;
        alert.ScaleTo(1, 0.3).Ease(Ease.OutBack);
        rect.AnchorY(rect.AnchoredPosition.Y + 50, 1).Ease(Ease.OutCirc);
        alert.ScaleTo(0, 0.3).Ease(Ease.InBack).Delay(1);
    }

    /// <summary>Sends a die on its way, and shows what comes of it.</summary>
    /// <param name="fixedMove">What a golden die is to show; 0 for an ordinary one.</param>
    /// <param name="thrown">Called when the answer is there, before anything moves.</param>
    public IEnumerator Play(int fixedMove, Action<bool> thrown)
    {
        if (DataRepository.Event.GetEventInValid(EventType.BoardReward) is not { } running)
        {
            thrown(false);
            yield break;
        }
        JObject? reply = null;
        yield return Api.BoardRewardRoll(running.Id, fixedMove).OnResult((ok, text) => reply = ok ? Json.ReadObject(text) : null);
        thrown(reply != null);
        if (reply == null) yield break;
        yield return Roll(fixedMove > 0 ? fixedMove : (int)reply["diceNum"]!, fixedMove > 0);
        Refresh();
        if (reply["gainItem"]?.ToObject<Item>() is { } item)
        {
            UI.StartNewsLetterEffect(item);
            ShowItemAlert(Pictures.GetItemSprite(item.Type), item.Amount);
        }
        if ((int?)reply["gainCoin"] is not { } coins) yield break;
        UI.StartDirectEffect(Define.ItemType.BoardCoin);
        ShowItemAlert(Pictures.GetItemSprite(Define.ItemType.BoardCoin), coins);
    }
}
