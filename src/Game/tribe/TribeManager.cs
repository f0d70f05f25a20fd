namespace Game;

/// <summary>The player's tribe and the field it stands on.</summary>
public class TribeManager : Component
{
    /// <summary>The map whose field is shown; empty at home.</summary>
    public string CurFieldName { get; private set; } = "";

    /// <summary>Absent without a tribe.</summary>
    public TribeData? Data { get; set; }

    /// <summary>On the way to the tribe map.</summary>
    public bool IsConnecting { get; set; }

    public bool IsSyncData { get; set; }

    public void Init() { }

    public void MakeConnection() => Services.Game.ChangePlayMode(Define.PlayType.Tribe);

    public void SyncTribeData(bool isForced) { }

    public void DisconnectFromTribeBattleServerAndGoHome() { }
}
