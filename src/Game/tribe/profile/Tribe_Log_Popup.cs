namespace Game;

/// <summary>Who came, who went, and who became what.</summary>
public class Tribe_Log_Popup : TribePopup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }

    RecyclingList _logScroll = null!;
    List<TribeLogData> _logList = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _logScroll = Part<RecyclingList>("LogScroll");
        _logScroll.Fill += (i, row) => row.Get<UI_TribeLogSlot>()!.InitLog(_logList[i]);
    }

    public override void Init()
    {
        base.Init();
        Api.GetTribeLogs(Me.TribeId ?? "").OnResult((ok, reply) =>
        {
            if (!ok || !IsAlive || Json.ReadObject(reply)["tribeLogs"] is not { } logs) return;
            _logList = Json.Read<List<TribeLogData>>(logs) ?? [];
            _logScroll.Init(_logList.Count);
        });
    }
}
