using System.Collections;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>A relic: who holds it, for how long, and how often it has given points already.</summary>
public class Tribe_PointTower_Popup : TilePopup, IAboutStructure
{
    public enum Buttons { BGExitBtn, OccupyBtn }
    public enum Images { TouchGuard, Timer, Point1, Point2, Point3, Point4, PointTowerImg, LoadingImage }
    public enum Texts { TimerText, TribeTagText }

    const float TIMER_SECONDS = Relics.HoldSeconds, Pause = 0.25f;

    /// <summary>A mark that can still be won is no more than its shadow.</summary>
    static readonly Color _open = Color.Parse("#6B4A33").WithAlpha(0.2f);

    Image _timerImage = null!;
    Label _timerText = null!;
    Image[] _pointImages = [];
    PointTower? _pointTower;
    string? _lastOccupyingTribeId;
    Routine? _timerRoutine;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_timerImage, _timerText) = (GetImage(Images.Timer), GetTextMesh(Texts.TimerText));
        _pointImages = [.. Enumerable.Range(0, Relics.MostPayouts).Select(i => GetImage(Images.Point1 + i))];
        GetButton(Buttons.OccupyBtn).AddButtonEvent(Occupy);
        TribeBattleReceiver.OnPointTower.Listen(this, SetUI);
    }

    void IAboutStructure.SetStructure(TribeStructure structure)
    {
        if (Util.InCameraTransform(structure.Object)) Managers.Global.Sound.Play("Wall", 1);
        SetPointTower((PointTower)structure);
        SetUI((PointTower)structure);
        GetImage(Images.LoadingImage).Object.Active = false;
    }

    public void SetPointTower(PointTower tower) => _pointTower = tower;

    public void SetUI(PointTower tower)
    {
        if (tower != _pointTower) return;
        RefreshPointColors(tower.Data.BuffCount);
        GetButton(Buttons.OccupyBtn).Interactable = Services.TribeGroup.IsMyGroupOnTile(Tile.Pos) && !IsOurs(tower);
        _lastOccupyingTribeId = null;
        _timerRoutine?.Stop();
        _timerRoutine = StartRoutine(TimerRoutine());
    }

    static bool IsOurs(PointTower tower) => Services.Tribe.HasTribe && tower.Data.OccupyingTribeId == Me.TribeId;

    void RefreshPointColors(int buffCount)
    {
        foreach (var (i, point) in _pointImages.Index()) point.Color = i < buffCount ? Color.White : _open;
    }

    IEnumerator TimerRoutine()
    {
        while (_pointTower is { IsAlive: true, Data: var data })
        {
            if ((data.OccupyingTribeId ?? "") != _lastOccupyingTribeId) ShowHolder(_lastOccupyingTribeId = data.OccupyingTribeId ?? "").Forget();
            // It has given all that it had.
            if (data.BuffCount == Relics.MostPayouts && !IsGuarded) Exit();
            yield return Util.GetWait(Pause);
        }
        if (!IsGuarded) Exit();
    }

    protected override void OnUpdate()
    {
        if (_pointTower is { IsAlive: true, Data: var data }) UpdateTimerUI(data);
    }

    /// <summary>It counts anew each time it gives points. One that nobody holds waits.</summary>
    void UpdateTimerUI(PointTowerComponentData data)
    {
        var left = (double)TIMER_SECONDS;
        if (!string.IsNullOrEmpty(data.OccupyingTribeId) && data.OccupyTime.Year >= 2000) left -= (TimeManager.CurrentTime - data.OccupyTime).TotalSeconds;
        left = Math.Clamp(left, 0, TIMER_SECONDS);
        _timerImage.Fill = (float)left / TIMER_SECONDS;
        _timerText.Text = StructureState.Write(TimeSpan.FromSeconds(Math.Ceiling(left)));
    }

    async Task ShowHolder(string tribeId)
    {
        var symbol = Object.GetInChildren<UI_TribeSymbol>(inactive: true)!;
        GetImage(Images.PointTowerImg).Sprite = Pictures.Load<Sprite>(tribeId == "" ? "Tribe_PointTower_Off_UIIcon" : "Tribe_PointTower_On_UIIcon");
        symbol.Object.Active = tribeId != "";
        GetTextMesh(Texts.TribeTagText).Text = "[-]";
        if (tribeId == "" || await TribeDataManager.GetTribeInfoAsync(tribeId) is not { } tribe || !IsAlive || tribeId != _lastOccupyingTribeId) return;
        symbol.SetSymbolData(tribe.TribeSymbol ?? new());
        GetTextMesh(Texts.TribeTagText).Text = $"[{tribe.TribeTag}]";
    }

    void Occupy()
    {
        if (!Services.Tribe.HasTribe) UI.ShowTextNotify("relic_isnottribe");
        else if (Tile.IsBattleTile) UI.ShowTextNotify("relic_occupy_isbattle");
        else if (!IsOurs(_pointTower!)) Claim(_pointTower!).Forget();
    }

    /// <summary>The tower shines at once. If the server refuses, it shows its record again.</summary>
    async Task Claim(PointTower tower)
    {
        tower.PointTowerOn();
        Managers.Global.Sound.Play("BuffTowerOccupy", 1);
        Exit();
        void ShowRecord()
        {
            if (tower.IsAlive) tower.Init(tower.Data);
        }

        TribeBattleReceiver.OnRefused.Listen(tower, ShowRecord);
        try
        {
            if (Services.Tribe.Handler.Sender is { } hub)
                await hub.SendCommand(new ClaimPointTowerCommandWrapper { Command = new() { TargetEntityId = tower.Id } });
        }
        catch (Exception failure)
        {
            Log.Warning($"The relic was not taken: {failure.Message}");
            ShowRecord();
        }
        finally
        {
            TribeBattleReceiver.OnRefused.Leave(tower, ShowRecord);
        }
    }
}
