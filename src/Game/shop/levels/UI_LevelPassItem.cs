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
        readonly Image Icon = button.Object.Part<Image>("Icon");
        readonly Label Text = button.Object.Part<Label>("Text");
        readonly SceneObject Claim = button.Object.Part("Claim"), Reddot = button.Object.Part("Reddot");
        readonly SceneObject Lock = button.Object.Part("Lock"), Emoji = button.Object.Part("Emoji");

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

    /// <summary>A header stands before the first level and only shows where the way begins.</summary>
    public void Init(List<LevelPassData> passData, LevelPass? pass, int level, bool isFirstItem, Action allClaim, Action? buyTier = null)
    {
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
    }

    protected override void OnCreate()
    {
        _content = Part("Content");
        _backgrounds = [.. new[] { "Background1", "Background2" }.Select(name => FindChild(name)).OfType<SceneObject>()];
        _levelPrevGauge = Part<Image>("LevelPrevGauge");
        _levelNextGauge = Part<Image>("LevelNextGauge");
        _levelBox = Part<Image>("LevelBox");
        _levelText = Part<Label>("LevelText");
        _tierItems =
        [
            .. from tier in Enum.GetValues<LevelPassTierType>()
               let column = FindChild($"{tier}")
               where column != null
               select new PassItems { Tier = tier, Column = column, Items = [.. PlacesOf(tier)] }
        ];
    }

    IEnumerable<PassItem> PlacesOf(LevelPassTierType tier)
    {
        for (var i = 1; FindChild<Button>($"{tier}Item{i}") is { } place; i++) yield return new PassItem(place);
    }

    static void Grey(Image part, bool isGrey) => part.Object.Part("Disable").Active = isGrey;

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
}
