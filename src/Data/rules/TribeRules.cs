using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Game;

/// <summary>What players may do on the tribe map, beside the numbers of its sheet (<see cref="TribeProperty"/>).</summary>
public static class TribeRules
{
    /// <summary>Letters on a notice board.</summary>
    public const int LongestNotice = 1170;

    /// <summary>Ammunition of a kind that goes into a distributor at once.</summary>
    public const int MostAmmo = 1000;

    /// <summary>So many signs each player may send to the tribe in so many seconds.</summary>
    public const int MostPings = 5, PingSeconds = 20;

    const int Groups = 5, Guards = 2;

    /// <summary>Groups out on the map at once.</summary>
    public static int MostGroups(User player) => Groups + Breeding.Vip(player).GroupBonus;

    /// <summary>Own groups that guard the player's base.</summary>
    public static int MostGuards(User player, PlayerBaseComponentData home) =>
        Guards + (home.BaseLevels?.GetValueOrDefault(PlayerBaseUpgradeType.DefenceGroup) ?? 0) + Breeding.Vip(player).DefenceGroupBonus
        + LevelPasses.GuardBonus(player);

    /// <summary>Nobody builds, settles or takes land beside it. That goes for a boss too, and for the stone from which one will rise.</summary>
    public static bool IsHostile(EntityData thing, ComponentData kind, string user, string? tribe) =>
        kind is not (GatheringNodeComponentData or FieldBuffTowerComponentData or PointTowerComponentData)
        && !(kind is PlayerBaseComponentData && thing.UserId == user)
        && (string.IsNullOrEmpty(tribe) || thing.TribeId != tribe);
}
