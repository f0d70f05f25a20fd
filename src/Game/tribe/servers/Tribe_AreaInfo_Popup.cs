using System.Collections;
using Zorvik.Tribe.Battle.Shared.Api;

namespace Game;

/// <summary>A field as it has been in the last hours, and the way onto it.</summary>
public class Tribe_AreaInfo_Popup : TribePopup
{
    public enum GameObjects { GraphContainer }
    public enum Buttons { BGExitBtn, JoinBtn, EmptyTileRateBtn, DeadZorvikCountBtn, UserCountBtn }
    public enum Texts { FieldNameText, TrophyTotalText, TrophyAvgText, BossLevelText, BossRespawnText, MaxValueText }

    const float BarWidth = 33, Tallest = 300, Duration = 0.3f;

    /// <summary>Assumed where nobody has chosen.</summary>
    const string FirstServer = "001";

    static readonly Buttons[] _graphs = [Buttons.EmptyTileRateBtn, Buttons.DeadZorvikCountBtn, Buttons.UserCountBtn];

    FieldInformation _fieldDetail = null!;
    Routine? _bossCountdownCoroutine;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.JoinBtn).AddButtonEvent(JoinField);
        GetButton(Buttons.EmptyTileRateBtn)
            .AddButtonEvent(() => Draw(Buttons.EmptyTileRateBtn, [.. (_fieldDetail.EmptyLandRateOverTime ?? []).Select(rate => rate * 100)], 0, 100));
        GetButton(Buttons.DeadZorvikCountBtn).AddButtonEvent(() => DrawCounts(Buttons.DeadZorvikCountBtn, _fieldDetail.DeadZorvikCountOverTime));
        GetButton(Buttons.UserCountBtn).AddButtonEvent(() => DrawCounts(Buttons.UserCountBtn, _fieldDetail.ConnectionCountOverTime));
    }

    public void SetInfo(FieldStatus status, FieldInformation detail)
    {
        _fieldDetail = detail;
        GetTextMesh(Texts.FieldNameText).Text = $"{Services.Tribe.SelectServerName} - {detail.FieldIndex}";
        GetTextMesh(Texts.TrophyTotalText).Text = $"{status.TotalTrophy}";
        GetTextMesh(Texts.TrophyAvgText).Text = $"{(status.TotalBaseCount > 0 ? status.TotalTrophy / status.TotalBaseCount : 0)}";
        GetTextMesh(Texts.BossLevelText).Text = $"{status.BossLevel}";
        GetTextMesh(Texts.BossRespawnText).Text = "-";
        StopRoutine(_bossCountdownCoroutine);
        if (detail.BossSpawnTime is { } _bossSpawnTime) _bossCountdownCoroutine = StartRoutine(CountDown(_bossSpawnTime));
        DrawCounts(Buttons.DeadZorvikCountBtn, detail.DeadZorvikCountOverTime);
    }

    IEnumerator CountDown(DateTimeOffset spawn)
    {
        while (true)
        {
            var left = spawn - TimeManager.CurrentTime;
            GetTextMesh(Texts.BossRespawnText).Text = left > TimeSpan.Zero ? $"{left:hh\\:mm\\:ss}" : "00:00:00";
            if (left <= TimeSpan.Zero) yield break;
            yield return Util.GetWait(1);
        }
    }

    void DrawCounts(Buttons graph, List<int>? counts)
    {
        List<float> values = [.. counts ?? []];
        Draw(graph, values, values.DefaultIfEmpty().Min(), values.DefaultIfEmpty().Max());
    }

    void Draw(Buttons graph, List<float> values, float low, float high)
    {
        var container = GetObject(GameObjects.GraphContainer);
        Assets.ReleaseChildren(container);
        GetTextMesh(Texts.MaxValueText).Text = $"{(int)high}";
        GetTextMesh(Texts.MaxValueText).Object.Active = high > 0;
        Part("Quiet").Active = high <= 0;
        foreach (var value in values)
        {
            // Where all are alike there is nothing to compare.
            var share = high > low ? Math.Clamp((value - low) / (high - low), 0, 1) : 0;
            if (Pictures.Instantiate("AreaInfoGraphBar", container)?.Rect is not { } bar) continue;
            bar.Size = new(BarWidth, 0);
            bar.SizeTo(new(BarWidth, Tallest * share), Duration).Ease(Ease.OutCubic);
        }
        foreach (var button in _graphs)
            GetButton(button).Get<Image>()!.Sprite = Pictures.Load<Sprite>(button == graph ? "Btn_Y_R10_DSA8" : "Btn_Gray_R10_DSA8");
    }

    void JoinField()
    {
        var tribe = Services.Tribe;
        // Leaving while on the way would end the one connection and begin no other.
        if (tribe.IsConnecting) return;
        if (tribe.IsLoaded && _fieldDetail.FieldIndex == tribe.CurrentServerInfo.FieldIndex && tribe.SelectServerName == tribe.CurrentServerInfo.ServerName)
        {
            UI.CloseAllPopupUI();
            if (Services.TribeBuild.All<TribeFieldBoss>().FirstOrDefault() is { } boss) Services.TribeInput.CamFollowTarget(boss.Object.Position);
            UI.ShowTextNotify("already_in_field");
            return;
        }
        if (string.IsNullOrEmpty(tribe.SelectServerName)) tribe.SelectServerName = FirstServer;
        var (server, field) = (tribe.SelectServerName, _fieldDetail.FieldIndex);
        MainThread.Post(() => tribe.MoveTo(server, field).Forget());
    }
}
