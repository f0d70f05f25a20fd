using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>How the tribe has done against the scarecrow, and what the reader's part was.</summary>
public class UI_FieldInbox_Scarecrow : UI_FieldInboxDetailSet
{
    ScrollView _tribeRewards = null!, _userRewards = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        (_tribeRewards, _userRewards) = (Part<ScrollView>("TribeRewardScroll"), Part<ScrollView>("UserRewardScroll"));
    }

    public override void SetData(FieldInboxMessage message)
    {
        base.SetData(message);
        Write("FinalLevelText", $"Lv{GetValue($"{_myKey}FinalLevel")}");
        Write("RankText", GetValue($"{_myKey}Rank"));
        Write("UserDamageText", GetDamage($"{_myKey}UserDamageDone"));
        Write("TotalDamageText", GetDamage($"{_myKey}FinalDamageDone"));
        Part<Image>("ScarecrowImage").Sprite = Scarecrow.PictureOf(GetNumber($"{_myKey}FinalLevel") ?? 0);
        Fill(_tribeRewards, "TribeReward");
        Fill(_userRewards, "UserReward");
    }

    void Fill(ScrollView list, string key)
    {
        Assets.ReleaseChildren(list.Content);
        foreach (var item in ReadRewards(GetValue($"{_myKey}{key}") ?? "[]"))
        {
            var reward = Pictures.Instantiate(nameof(UI_FieldInboxRewardItem), list.Content)?.Get<UI_FieldInboxRewardItem>();
            reward?.SetData(Pictures.GetItemSprite(item), item.Amount, false);
        }
        list.StopMotion();
        list.ContentPosition = default;
    }

    /// <summary>Older reports pack each reward once more, as a text within the text.</summary>
    static IEnumerable<Item> ReadRewards(string text) =>
        (Json.Read<List<JToken>>(text) ?? [])
            .Select(reward => reward.Type == JTokenType.String ? Json.Read<Item>((string)reward!) : Json.Read<Item>(reward)).OfType<Item>();

    public override void Reset()
    {
        Assets.ReleaseChildren(_tribeRewards.Content);
        Assets.ReleaseChildren(_userRewards.Content);
    }
}
