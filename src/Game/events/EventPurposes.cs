namespace Game;

/// <summary>Those who go to the events.</summary>
sealed class EventPurposes : ChoosePurposes
{
    public override Dictionary<Define.ChooseType, ChoosePurpose> Rows => new()
    {
        [Define.ChooseType.Contest] = new() { OnYes = _ => { }, TakesTheBusy = true, Pick = Enter },
        [Define.ChooseType.MutantBossRaid] = new()
        {
            OnYes = _ => { },
            Limit = () => MutantBossData.MostRaiders,
            AutoSelects = true,
            AutoSelectCount = () => Math.Clamp(Me.UnitDatas.Count(unit => unit.IsGrowthCompleted) - Breeding.KeptAtHome, 0, MutantBossData.MostRaiders),
            FullText = "mbr_party_max",
            Members = () => Services.MutantBoss.GetSelectUnits().Select(unit => unit.UnitId),
            HandBack = ids =>
            {
                Services.MutantBoss.ClearUnitIdList();
                foreach (var id in ids) Services.MutantBoss.AddUnitId(id);
            },
        },
        [Define.ChooseType.PostApocalypse] = new()
        {
            Question = Text("selectq_1"),
            OnYes = question => question.Close(UI.UnitChoose),
            Limit = () => GroupSize,
            AutoSelects = true,
            AutoSelectCount = () => PostApocalypseDefine.PostApocalypseGroupSize,
            Members = () => Services.postApocalypse.chooseUnitList,
            IsListed = unit => !Services.postApocalypse.CheckSpawnedUnit(unit.UnitId),
            HandBack = ids =>
            {
                Services.postApocalypse.chooseUnitList = [.. ids];
                UI.PostApocalypseSetUnit?.SetSelectedUnits(ids);
            },
        },
        [Define.ChooseType.PAC_MaxStage] = new()
        {
            Question = () => Words.GetDynamicText("postapocalypse_max_stage", $"{PostApocalypseDefine.MaxStage + 1}"),
        },
        [Define.ChooseType.PAC_BubbleDisappear] = new() { Question = Text("bubble_disappear_warning"), WantsTap = true },
        [Define.ChooseType.PAC_GoHome] = new() { Question = Text("go_home_check") },
        [Define.ChooseType.PAC_PurchaseHomeSkin] = new() { Question = Text("homeskin_purcahse_noti"), WantsTap = true },
    };

    static void Enter(Unit unit)
    {
        if (unit.Info is { } info && ContestUtil.IsSpecial(info.Status.Skin)) UI.ShowPopupUI<Contest_Application_Popup>().SetUnit(unit);
        else UI.ShowTextNotify("contest_application_info");
    }
}
