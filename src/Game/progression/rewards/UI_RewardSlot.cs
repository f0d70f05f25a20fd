namespace Game;

/// <summary>The report of one battle: whom it was against, how it went and what it brought.</summary>
public class UI_RewardSlot : Component
{
    const int EnemyImages = 4;

    static readonly Color _loseColor = new(1, 0.7803922f, 0.7803922f), _victoryColor = new(0.7764706f, 0.9411765f, 1);
    static readonly string[] Parts = ["Body", "Head", "Leg"];

    readonly List<UI_RewardItem> _itemList = [];

    /// <summary>Belly, body, pattern and skin.</summary>
    readonly Image[] _enemyImages = new Image[EnemyImages];

    Image _panelImage = null!;
    Label _resultText = null!, _targetStateText = null!, _unitStateText = null!, _buttonText = null!;
    Button _claimBtn = null!;
    SceneObject _itemGrid = null!;

    protected override void OnCreate()
    {
        _panelImage = Get<Image>()!;
        (_resultText, _buttonText) = (Part<Label>("ResultText"), Part<Label>("ButtonText"));
        (_targetStateText, _unitStateText) = (Part<Label>("TargetStateText"), Part<Label>("UnitStateText"));
        _claimBtn = Part<Button>("ClaimBtn");
        _itemGrid = Part("ItemGrid");
        var enemy = Part("Enemy");
        for (var i = 0; i < EnemyImages; i++) _enemyImages[i] = enemy.Child(i)!.Get<Image>()!;
    }

    public void SetItems(List<KeyValuePair<int, int>> items, RewardData data)
    {
        _claimBtn.AddButtonEvent(() => Managers.Global.Data.GetReward(data));
        foreach (var (type, amount) in items)
        {
            if (Pictures.Instantiate(nameof(UI_RewardItem), _itemGrid)?.Get<UI_RewardItem>() is not { } item) continue;
            var count = type == (int)Define.ItemType.RaidItem ? data.TargetImageData.FirstOrDefault() : amount;
            item.SetItem(data.IsWin, type, count, data.RewardEgg?.SpecialEgg ?? Define.EggType.NORMAL);
            _itemList.Add(item);
        }
        _panelImage.Color = data.IsWin ? _victoryColor : _loseColor;
        _buttonText.Say(data.IsWin ? "claim" : "ok");
        _resultText.Say(data.IsWin ? "victory" : "lose");
        _targetStateText.Text = Lines(data.EnemyBattleData);
        _unitStateText.Text = Lines(data.UnitBattleData);
        ShowEnemy(data.RewardType, data.TargetImageData);
    }

    static string Lines(int[] numbers) => string.Join('\n', numbers.Take(3));

    public void ResetItem()
    {
        for (var i = _itemList.Count - 1; i >= 0; i--) Pictures.Destroy(_itemList[i].Object);
        _itemList.Clear();
    }

    // --- Whom it was against

    void Reset()
    {
        foreach (var image in _enemyImages) image.Color = Color.White;
        _enemyImages[2].Object.Active = _enemyImages[3].Object.Active = false;
    }

    void ShowEnemy(Define.RewardType type, List<int> look)
    {
        Reset();
        int At(int place) => look.ElementAtOrDefault(place);
        switch (type)
        {
            case Define.RewardType.Raid: Show($"UI_Raid_{At(0)}", $"UI_Raid_{At(0)}", Color.White, Color.White); break;
            case Define.RewardType.Loot: ShowGuard(At); break;
            case Define.RewardType.Hunt:
                var (belly, body) = At(0) >= Hunting.FirstGold
                    ? ($"Gold_Target_{At(0)}_Image", $"Gold_Target_{At(0)}_Image")
                    : ($"Target{At(0)}_Belly", $"Target{At(0)}_Body");
                Show(belly, body, Define.HuntTargetColors[0], Util.SafeGet(Define.HuntTargetColors, At(1)));
                break;
        }
    }

    void Show(string belly, string body, Color bellyColor, Color bodyColor)
    {
        (_enemyImages[0].Sprite, _enemyImages[0].Color) = (Pictures.Load<Sprite>(belly), bellyColor);
        (_enemyImages[1].Sprite, _enemyImages[1].Color) = (Pictures.Load<Sprite>(body), bodyColor);
    }

    void ShowGuard(Func<int, int> at)
    {
        Show("Zorvik_Belly_Image", "Zorvik_Body_Image", Looks.GetColor(at(0)), Looks.GetColor(at(1)));
        var (pattern, part) = (at(2), Array.FindIndex(Parts, name => at(4 + Array.IndexOf(Parts, name)) >= 1));
        if (pattern >= 1)
        {
            SetLootRewardType(isSkin: false);
            (_enemyImages[2].Sprite, _enemyImages[2].Color) = (Pictures.Load<Sprite>($"UI_Pattern_{pattern}"), Looks.GetColor(at(3)));
        }
        else if (part >= 0)
        {
            SetLootRewardType(isSkin: true);
            _enemyImages[3].Sprite = Pictures.Load<Sprite>($"UI_Skin_{Parts[part]}_{at(4 + part)}");
        }
    }

    /// <summary>Room for one ornament: a skin or else a pattern.</summary>
    void SetLootRewardType(bool isSkin) => (_enemyImages[2].Object.Active, _enemyImages[3].Object.Active) = (!isSkin, isSkin);
}
