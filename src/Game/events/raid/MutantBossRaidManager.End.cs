using System.Collections;

namespace Game;

/// <summary>What comes after the battle: the server hears of it, the player sees the gains, and goes home.</summary>
public partial class MutantBossRaidManager
{
    const float PauseSeconds = 1.5f;

    readonly Dictionary<int, int> _unitHurtDic = [];

    /// <summary>The server knows of the battle, so there is something to gain.</summary>
    bool _isClaimed;

    /// <summary>The event has ended before the server heard of the battle.</summary>
    bool _isTooLate;

    IEnumerator EndPopupDelay()
    {
        yield return Util.GetWait(PauseSeconds);
        _boss!.StopShadowCo();
        _isTooLate = IsApplyEvent && !DataRepository.Event.IsOngoing(EventType.MBR);
        if (!_isTooLate) yield return ClaimRewards();
        if (_isTooLate)
        {
            UI.ShowPopupUI<TextNoti_Popup>().SetText_Action(Words.GetText("event_period_expired"), () =>
            {
                UI.ClosePopupUI();
                Leave();
            });
            yield break;
        }
        UI.GetSceneUI<UI_GameScene_Mutant>().ShowStrip(false);
        var popup = UI.ShowPopupUI<MutantRaidReward_Popup>();
        var (total, alive) = (_battleUnitList.Count, _battleUnitList.Count - _deadUnitCount);
        if (IsApplyEvent) popup.SetEventInfo(_isWin, total, alive);
        else popup.SetInfo(_isWin, total, alive);
    }

    IEnumerator ClaimRewards()
    {
        foreach (var unit in _battleUnitList) _unitHurtDic.TryAdd(unit.Id, unit.Hurt);
        var rewards = _rewardDic.Where(reward => reward.Key != Define.ItemType.Bone).ToDictionary(reward => (int)reward.Key, reward => reward.Value);
        var damage = _bossStatus.Hurt - _bossStatus.StartHurt;
        var request = IsApplyEvent ? Api.MBREventBattle(new()
        {
            EventId = DataRepository.Event.GetEventInValid(EventType.MBR)!.Id,
            BossLevel = _bossStatus.Level,
            Record = _record,
            Damage = damage,
            UseTicket = IsUseBubble,
            HitInfo = _unitHurtDic,
            Rewards = rewards,
        }) : Api.MBR_ClaimReward(damage, rewards, _unitHurtDic);
        yield return request.OnSuppress(code => _isTooLate = code == (int)NetworkErrorCode.InvalidEvent).OnResult((ok, _) =>
        {
            _isClaimed = ok;
            if (!ok) return;
            Services.Unit.CheckAndRemoveUnits(_battleUnitList.Select(unit => unit.Id));
            if (!IsApplyEvent) return;
            var level = UserEvent.Instance.MbrEvent!.BossData.Level;
            Managers.Global.Event.SendEvent_ContentEvent($"MBR_Try_{level + 1:D3}");
            if (level != _bossStatus.Level) Managers.Global.Event.SendEvent_ContentEvent($"MBR_Clear_{level + 1:D3}");
        });
    }

    public Dictionary<Define.ItemType, int> GetDeathRewards() => new(_rewardDic);

    /// <summary>For the boss that stands there, or has just fallen.</summary>
    public Item[] GetClearRewards() => [new(Define.ItemType.Bone, DataRepository.Instance.MutantBossRaidData.CalculateBone(_bossStatus.Level))];

    /// <summary>Nothing without the server's word.</summary>
    public Dictionary<Define.ItemType, int> GetDeathAndClearRewards()
    {
        if (!_isClaimed) return [];
        var rewards = GetDeathRewards();
        if (_isWin && IsApplyEvent && DataRepository.Event.MBRData.GetBossData(_bossStatus.Level).EventReward is > 0 and var bones)
            rewards[Define.ItemType.GoldBone] = bones;
        return rewards;
    }

    /// <summary>All that the player takes home.</summary>
    public Dictionary<Define.ItemType, int> GetGains()
    {
        var gains = GetDeathAndClearRewards();
        if (!_isClaimed || !_isWin || IsApplyEvent) return gains;
        foreach (var item in GetClearRewards()) gains[item.Type] = gains.GetValueOrDefault(item.Type) + item.Amount;
        return gains;
    }

    public void GoHome()
    {
        foreach (var type in GetGains().Keys) UI.StartDirectEffect(type);
        UI.ClosePopupUI();
        Leave();
    }

    void Leave()
    {
        Clear();
        Services.Game.ChangePlayMode(Define.PlayType.Home);
    }

    public void Clear()
    {
        foreach (var unit in _battleUnitList) Pictures.Destroy(unit.Object);
        _battleUnitList.Clear();
        _unitIdList.Clear();
        _rewardDic.Clear();
        _unitHurtDic.Clear();
        (IsEndBattle, _deadUnitCount, _isClaimed, IsUseBubble) = (false, 0, false, false);
        if (_isWin) RemoveBoss();
        _isWin = false;
    }
}
