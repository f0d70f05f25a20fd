using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Who has done how much damage, the strongest first. The battle server knows it.</summary>
public abstract class DamageRanking<T> : UI_Popup
{
    const float RowHeight = 185;

    RecyclingList _scroll = null!;
    List<T> _sortedUserList = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.HeightOf = _ => RowHeight;
        _scroll.Fill += (i, row) => OnRankSlotFill(i + 1, _sortedUserList[i], row.Get<UI_Scarecrow_Reward>()!);
    }

    protected abstract void OnRankSlotFill(int rank, T entry, UI_Scarecrow_Reward row);

    /// <param name="read">Null for an answer to something else.</param>
    protected async Task SetRanking(DataRequestUnion request, Func<DataResponseUnion?, IEnumerable<T>?> read)
    {
        var loading = Part("LoadingImage");
        loading.Active = true;
        IEnumerable<T>? entries = null;
        try
        {
            if (Services.Tribe.Handler.Sender is { } hub) entries = read(await hub.RequestDataAsync(request));
        }
        catch (Exception failure)
        {
            Log.Warning($"No ranking: {failure.Message}");
        }
        if (!IsAlive) return;
        loading.Active = false;
        if (entries == null)
        {
            UI.ShowTextNotify("connection_desc");
            Exit();
            return;
        }
        _sortedUserList = [.. entries];
        _scroll.Init(_sortedUserList.Count);
    }
}

/// <summary>The last practice of the tribe on its scarecrow.</summary>
public class ScarecrowRankingList_Popup : DamageRanking<ScarecrowUserResult>
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard, LoadingImage }
    public enum Texts { TribeScoreText }

    public void SetScarecrow(TribeEntity scarecrow) => SetRanking(new ScarecrowResultRequest { ScarecrowEntityId = scarecrow.Id }, answer =>
    {
        if (answer is not ScarecrowResultResponse { ScarecrowResult: { } result }) return null;
        GetTextMesh(Texts.TribeScoreText).Text = $"{result.TotalDamageDone:N0}";
        return (result.UserResults ?? []).OrderByDescending(user => user.TotalDamageDone);
    }).Forget();

    protected override void OnRankSlotFill(int rank, ScarecrowUserResult entry, UI_Scarecrow_Reward row) => row.SetScarecrowUI(rank, entry);
}

/// <summary>The same for a boss.</summary>
public class Tribe_BossRankingList_Popup : ScarecrowRankingList_Popup;

/// <summary>Everybody who has struck a boss of the field.</summary>
public class FieldBossRankingList_Popup : DamageRanking<UserDamage>
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard, LoadingImage }

    public void SetFieldBoss(TribeFieldBoss boss) => SetRanking(new BossDamageRequest { BossEntityId = boss.Id }, answer =>
        (answer as BossDamageResponse)?.UserDamages?.Values.OrderByDescending(user => user.Damage)).Forget();

    protected override void OnRankSlotFill(int rank, UserDamage entry, UI_Scarecrow_Reward row) => row.SetBossUI(rank, entry);
}
