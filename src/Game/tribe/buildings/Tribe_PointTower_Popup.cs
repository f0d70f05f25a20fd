using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>A relic: who holds it, for how long, and how often it has given points already.</summary>
public class Tribe_PointTower_Popup : TilePopup, IAboutStructure
{
    public enum Buttons { BGExitBtn, OccupyBtn }
    public enum Images { TouchGuard, Timer, Point1, Point2, Point3, Point4, PointTowerImg, LoadingImage }
    public enum Texts { TimerText, TribeTagText }

    const int Points = 4;

    static readonly TimeSpan _held = TimeSpan.FromSeconds(300);
    static readonly Color _open = Color.Parse("#53EAFD");

    PointTower? _pointTower;
    string? _lastOccupyingTribeId;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OccupyBtn).AddButtonEvent(Occupy);
        TribeBattleReceiver.OnPointTower += SetUI;
    }

    public void SetStructure(TribeStructure structure)
    {
        _pointTower = (PointTower)structure;
        _lastOccupyingTribeId = null;
        if (Util.InCameraTransform(structure.Object)) Managers.Global.Sound.Play("Wall", 1);
        SetUI(_pointTower);
        GetImage(Images.LoadingImage).Object.Active = false;
    }

    void SetUI(PointTower tower)
    {
        if (tower != _pointTower) return;
        for (var i = 0; i < Points; i++) GetImage(Images.Point1 + i).Color = i < tower.Data.BuffCount ? Color.White : _open;
        GetButton(Buttons.OccupyBtn).Interactable = Services.TribeGroup.IsMyGroupOnTile(Tile.Pos);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (_pointTower is not { IsAlive: true, Data: var data }) return;
        var left = _held;
        if (!string.IsNullOrEmpty(data.OccupyingTribeId) && data.OccupyTime.Year >= 2000) left = data.OccupyTime + _held - TimeManager.CurrentTime;
        left = TimeSpan.FromSeconds(Math.Ceiling(Math.Clamp(left.TotalSeconds, 0, _held.TotalSeconds)));
        (GetImage(Images.Timer).Fill, GetTextMesh(Texts.TimerText).Text) = ((float)(left / _held), StructureState.Write(left));
        if (data.OccupyingTribeId is var holder && (holder ?? "") != _lastOccupyingTribeId) ShowHolder(_lastOccupyingTribeId = holder ?? "").Forget();
        // It has given all that it had.
        if (data.BuffCount == Points && !GetImage(Images.TouchGuard).Object.Active) Exit();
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
        else if (_pointTower!.Data.OccupyingTribeId != Me.TribeId) Claim(_pointTower).Forget();
    }

    /// <summary>The tower shines at once. If the server refuses, it shows its record again.</summary>
    async Task Claim(PointTower tower)
    {
        tower.PointTowerOn();
        Managers.Global.Sound.Play("BuffTowerOccupy", 1);
        Exit();
        try
        {
            if (Services.Tribe.Handler.Sender is { } hub) await hub.SendCommand(new ClaimPointTowerCommandWrapper { Command = new() { TargetEntityId = tower.Id } });
        }
        catch (Exception failure)
        {
            Log.Warning($"The relic was not taken: {failure.Message}");
            if (tower.IsAlive) tower.Init(tower.Data);
        }
    }

    public override void Reset()
    {
        base.Reset();
        TribeBattleReceiver.OnPointTower -= SetUI;
    }
}
