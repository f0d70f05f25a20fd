namespace Game;

/// <summary>
/// One level of a pass, with its rewards in up to three rows of which the first is free. The template names each row's column
/// and its places after it: "Tier2", and "Tier2Item1" for the first reward.
/// </summary>
public class UI_LevelPassItem : Component
{
    /// <summary>The places of one row.</summary>
    public class PassItems
    {
        public LevelPassTierType Tier { get; init; }

        public PassItem[] Items { get; init; } = [];

        /// <summary>What holds them. A pass without this row leaves its room to the others.</summary>
        public SceneObject Column { get; init; } = null!;
    }

    /// <summary>A place for a reward.</summary>
    public class PassItem(Button button)
    {
        readonly Image Icon = Util.FindChild<Image>(button.Object, "Icon", true)!;
        readonly Label Text = Util.FindChild<Label>(button.Object, "Text", true)!;
        readonly SceneObject Claim = button.Object.FindChild("Claim")!, Reddot = button.Object.FindChild("Reddot")!;
        readonly SceneObject Lock = button.Object.FindChild("Lock")!, Emoji = button.Object.FindChild("Emoji")!;

        public Button Button => button;

        /// <summary>A place that is never used.</summary>
        public bool IsActive { get; set; } = true;

        public void Init(Item item, bool isClaimed, bool isUnlocked, bool isReached)
        {
            Pictures.ApplyIconImage(Icon, item);
            Text.Text = TextUtils.FormatNumberWithUnits2(item.Amount);
            Claim.Active = isClaimed;
            Reddot.Active = isUnlocked && !isClaimed && isReached;
            Lock.Active = !isUnlocked;
            Emoji.Active = item.Type == Define.ItemType.Emoji;
        }
    }

    PassItems[] _tierItems = [];
    SceneObject _content = null!;
    SceneObject[] _backgrounds = [];
    Image _levelPrevGauge = null!, _levelNextGauge = null!, _levelBox = null!;
    Label _levelText = null!;
    Button? _claimButton;
    SceneObject? _claimComplete, _activeCover;
    bool _isSetting;

    /// <summary>Of the row's own button: still ahead, free reward ready, more to have with the pass, everything taken.</summary>
    public Sprite[] ClaimSprites { get; set; } = [];

    /// <summary>A header stands before the first level and only shows where the way begins.</summary>
    public void Init(List<LevelPassData> passData, LevelPass? pass, int level, bool isFirstItem, Action allClaim, Action? buyTier = null)
    {
        if (!_isSetting) Setting();
        _content.Active = _levelBox.Object.Active = !isFirstItem;
        for (var i = 0; i < _backgrounds.Length; i++) _backgrounds[i].Active = i == Math.Abs(level % 2);
        _levelText.Text = $"{level + 1}";
        if (isFirstItem)
        {
            _levelPrevGauge.Object.Active = _levelNextGauge.Object.Active = true;
            Grey(_levelPrevGauge, false);
            Grey(_levelNextGauge, false);
            return;
        }
        _levelNextGauge.Object.Active = level < passData[0].RewardTable.Length - 1;
        if (pass == null || pass.ExpireAt < TimeManager.CurrentTime) return;

        var isReached = level < pass.Level;
        Grey(_levelPrevGauge, !isReached);
        Grey(_levelNextGauge, level >= pass.Level - 1);
        Grey(_levelBox, !isReached);
        foreach (var row in _tierItems)
        {
            var data = passData.Find(data => data.Tier == row.Tier);
            row.Column.Active = data != null;
            if (data != null) Fill(row, data.RewardTable[level], pass, level, allClaim, buyTier);
        }
        ShowClaimButton(pass, level, allClaim, buyTier);
        _activeCover?.Active = !isReached;
    }

    void Setting()
    {
        _isSetting = true;
        _content = Object.FindChild("Content")!;
        _backgrounds = [.. new[] { "Background1", "Background2" }.Select(name => Object.FindChild(name)).OfType<SceneObject>()];
        _levelPrevGauge = Util.FindChild<Image>(Object, "LevelPrevGauge", true)!;
        _levelNextGauge = Util.FindChild<Image>(Object, "LevelNextGauge", true)!;
        _levelBox = Util.FindChild<Image>(Object, "LevelBox", true)!;
        _levelText = Util.FindChild<Label>(Object, "LevelText", true)!;
        _claimButton = Util.FindChild<Button>(Object, "ClaimBtn", true);
        (_claimComplete, _activeCover) = (Object.FindChild("ClaimComplete"), Object.FindChild("ActiveCover"));
        _tierItems =
        [
            .. from tier in Enum.GetValues<LevelPassTierType>()
               let column = Object.FindChild($"{tier}")
               where column != null
               select new PassItems { Tier = tier, Column = column, Items = [.. PlacesOf(tier)] }
        ];
    }

    IEnumerable<PassItem> PlacesOf(LevelPassTierType tier)
    {
        for (var i = 1; Util.FindChild<Button>(Object, $"{tier}Item{i}", true) is { } place; i++) yield return new PassItem(place);
    }

    static void Grey(Image part, bool isGrey) => part.Object.FindChild("Disable")!.Active = isGrey;

    static void Fill(PassItems row, Item[] rewards, LevelPass pass, int level, Action allClaim, Action? buyTier)
    {
        for (var i = 0; i < row.Items.Length; i++)
        {
            var place = row.Items[i];
            place.Button.ClearListeners();
            place.Button.Object.Active = place.IsActive && i < rewards.Length;
            if (!place.Button.Object.Active) continue;
            place.Button.AddButtonEvent(() =>
            {
                if (CheckTierClaim(pass, row.Tier, level, buyTier)) allClaim();
            });
            var isOwned = rewards[i] is EmojiItem emoji && Me.Emojis.Contains(emoji.EmojiId);
            place.Init(rewards[i], isOwned || pass.IsClaim(row.Tier, level), pass.IsOwned(row.Tier), level < pass.Level);
        }
    }

    /// <summary>Tells the player what is missing.</summary>
    static bool CheckTierClaim(LevelPass pass, LevelPassTierType tier, int level, Action? buyTier)
    {
        if (!pass.IsOwned(tier))
        {
            if (buyTier != null) buyTier();
            else UI.ShowTextNotify("pass_failure_unlock");
            return false;
        }
        if (level < pass.Level) return !pass.IsClaim(tier, level);
        UI.ShowTextNotify("pass_failure_level");
        return false;
    }

    void ShowClaimButton(LevelPass pass, int level, Action allClaim, Action? buyTier)
    {
        var isComplete = pass.IsClaim(LevelPassTierType.Tier3, level);
        _claimComplete?.Active = isComplete;
        if (_claimButton == null) return;
        if (_claimComplete != null) _claimButton.Object.Active = !isComplete;
        var (sprite, action) = level >= pass.Level ? (0, () => UI.ShowTextNotify("pass_failure_level"))
            : pass.IsOwned(LevelPassTierType.Tier3) ? isComplete ? (3, null) : (2, allClaim)
            : pass.IsClaim(LevelPassTierType.Tier1, level) ? (2, buyTier)
            : (1, allClaim);
        _claimButton.ClearListeners();
        if (action != null) _claimButton.AddButtonEvent(action);
        if (sprite < ClaimSprites.Length) _claimButton.Get<Image>()!.Sprite = ClaimSprites[sprite];
    }
}
