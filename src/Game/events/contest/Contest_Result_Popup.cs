namespace Game;

/// <summary>
/// How the player's own creature has done in the final, and then the one that had the player's vote. The prizes are in the
/// mailbox already.
/// </summary>
public class Contest_Result_Popup : ContestPopup
{
    public enum Buttons { VoteRewardBtn, NextTimeBtn, ClaimPage }
    public new enum Images { PickFloor, PickGlow, ClaimFloor, ClaimMedalIcon, ClaimReward, ClaimLight }
    public enum Texts { ResultUnitName, ClaimRankPercent, ClaimBoneCount }
    public enum Objects { WinnerPage }

    Tween? _claimLightTween;

    /// <summary>By place.</summary>
    [FromTemplate] Sprite[] _floorSpr = [], _medalSpr = [];

    SceneObject _winnerPage => GetObject(Objects.WinnerPage);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.NextTimeBtn).AddButtonEvent(Exit);
    }

    public void Setting(ContestInfo data)
    {
        var (claims, isWaiting) = (data.ClaimType, data.IsShowResult);
        var hasWon = claims.HasFlag(ContestClaimType.VOTE_REWARD);
        var reward = GetButton(Buttons.VoteRewardBtn);
        GetImage(Images.PickGlow).Object.Active = reward.Object.Active = hasWon;
        GetButton(Buttons.NextTimeBtn).Object.Active = !hasWon;
        reward.Object.Part("Already").Active = !isWaiting;
        reward.ClearListeners();
        if (isWaiting) reward.AddButtonEvent(VoteClaim);

        var hasPick = ContestUtil.HasVote(claims);
        _winnerPage.Active = hasPick;
        if (hasPick) ShowPick(PlaceOf(claims, ContestClaimType.VOTE_SEL1), data.TopRankers);

        GetButton(Buttons.ClaimPage).Object.Active = false;
        if (!ContestUtil.HasRank(claims) || data.Entry is not { } own) return;
        var votes = data.TopRankers.Sum(entry => entry.Votes_5);
        ShowClaimPage(PlaceOf(claims, ContestClaimType.RANK1), own.Skin, !isWaiting, hasPick, votes == 0 ? 0 : own.Votes_5 * 100 / votes);
    }

    static int PlaceOf(ContestClaimType claims, ContestClaimType first) =>
        Enumerable.Range(0, ContestInfo.Prizes.Count).First(place => claims.HasFlag((ContestClaimType)((int)first << place)));

    void ShowPick(int place, List<EntryInfo> winners)
    {
        GetImage(Images.PickFloor).Sprite = _floorSpr[place];
        var pick = winners.ElementAtOrDefault(place);
        Part<UI_UnitImage>("WinnerUnitImage").Object.Active = pick != null;
        Part<UI_UnitImage>("WinnerUnitImage").SetUnitInfo(pick?.Skin);
        GetTextMesh(Texts.ResultUnitName).Text = pick?.UserName ?? "";
    }

    public void ShowClaimPage(int place, Skin skin, bool isCollected, bool hasPick, int percent)
    {
        var page = GetButton(Buttons.ClaimPage);
        page.Object.Active = true;
        GetImage(Images.ClaimFloor).Sprite = _floorSpr[place];
        Part<UI_UnitImage>("ClaimUnitImage").SetUnitInfo(skin);
        GetTextMesh(Texts.ClaimRankPercent).Text = $"{percent}%";
        GetTextMesh(Texts.ClaimBoneCount).Text = $"{ContestInfo.Prizes[place]:N0}";

        var (medal, reward, light) = (GetImage(Images.ClaimMedalIcon), GetImage(Images.ClaimReward), GetImage(Images.ClaimLight));
        medal.Object.Active = place < _medalSpr.Length;
        if (medal.Object.Active) medal.Sprite = _medalSpr[place];
        medal.Color = reward.Color = isCollected ? Dim : Color.White;
        GetTextMesh(Texts.ClaimBoneCount).Color = isCollected ? Dim : Tones.Ink;
        medal.Object.Part("Check").Active = reward.Object.Part("Check").Active = isCollected;
        _claimLightTween?.Kill();
        light.Color = light.Color with { A = 0 };
        _claimLightTween = light.FadeTo(1, 0.5);

        page.AddButtonEvent(() =>
        {
            if (IsCounting)
            {
                ShowCounting();
                return;
            }
            _contestInfo!.Decided.IsShowResult = false;
            page.Object.Active = false;
            if (!hasPick) ClosePopupUI();
            if (!isCollected) UI.StartNewsLetterEffect(Define.ItemType.Ammonite);
        });
    }

    void VoteClaim()
    {
        if (IsCounting)
        {
            ShowCounting();
            return;
        }
        _contestInfo!.Decided.IsShowResult = false;
        Exit();
        UI.StartNewsLetterEffect(Define.ItemType.Ammonite);
    }
}
