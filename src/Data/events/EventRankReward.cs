using Newtonsoft.Json;

namespace Game;

/// <summary>What a range of ranks receives at the end of an event.</summary>
public class EventRankReward
{
    public int RankMin { get; set; }

    /// <summary>Only shown; the next row decides where this one ends.</summary>
    public int? RankMax { get; set; }

    public Item[] Rewards { get; set; } = [];

    [JsonIgnore]
    public Medal? Medal => Rewards.OfType<MedalItem>().FirstOrDefault(item => item.Type == Define.ItemType.Medal)?.CreateMedal();
}
