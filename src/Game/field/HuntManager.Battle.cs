using System.Collections;

namespace Game;

/// <summary>Hunts are decided by the server; here they are only forecast.</summary>
public partial class HuntManager
{
    /// <summary>Groups whose battle has been asked for. Nobody asks twice: what went wrong is settled with the next state of the field.</summary>
    public List<int> RequestGroupIds { get; } = [];

    public bool IsSuccess(int index, Status?[] group) => GetHuntTarget(index) is { } prey && Hunting.IsSuccess(prey.TargetData, group);

    public IEnumerator BattleSimulation(HuntInfo data, Vector3 position)
    {
        if (RequestGroupIds.Contains(data.GroupId) || !Me.Map.HuntingData.Exists(hunt => hunt.GroupId == data.GroupId)) yield break;
        RequestGroupIds.Add(data.GroupId);
        var request = Api.HuntingBattle(data.GroupId, position - Define.FieldPosOffSet);
        request.OnResult((ok, reply) =>
        {
            if (!ok || (bool?)Json.ReadObject(reply)["win"] != true || GetHuntTarget(data.TargetIndex) is not { } prey) return;
            prey.Kill();
            var report = Me.RewardDatas.FindLast(report => report.RewardType == Define.RewardType.Hunt);
            Services.Group.GetUnitGroup<HuntUnitGroup>(data.GroupId)?.TakeSpoils(prey.Object.Position,
                report?.RewardItemList.Select(item => (Define.ItemType)item.Key) ?? []);
        });
        yield return request;
    }

    /// <summary>Colours the levels of the prey: red where even the strongest group that could go now would lose.</summary>
    public void HuntTargetLevelTextFilter()
    {
        if (Services.Game.Mode is not FieldMode) return;
        var strongest = Services.Unit.GetUnits(available: true, tagFilter: false)
            .Where(unit => !Me.IsFavoriteUnit(unit.UnitId)).Select(unit => unit.Info!)
            .Order(Comparer<UnitInfo>.Create((a, b) => UnitManager.UnitCompare_Level(a, b, isAscending: false)))
            .Take(Trips.GroupSize(Me)).Select(unit => unit.Status).ToArray();
        var (hp, damage) = (strongest.Sum(status => status.Hp), strongest.Sum(status => status.Damage));
        foreach (var prey in _targets.Values.Where(prey => prey.TargetIndex < Hunting.FirstGold))
            prey.SetLevelTextColor(Hunting.IsSuccess(prey.TargetData, hp, damage));
    }
}
