namespace Game;

/// <summary>Two tribes are at war, and everybody can choose a side.</summary>
public class Tribe_CivilWarEvent_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, SpinoBtn, AlloBtn, OkBtn }
    public enum Images { TouchGuard }
    public enum Texts { AlloText, SpinoText }

    static readonly DateTimeOffset _open = new(2025, 2, 27, 0, 0, 0, TimeSpan.Zero);

    static string _alloId => TribeData.CivilWarTribes[0];
    static string _spinoId => TribeData.CivilWarTribes[1];

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OkBtn).AddButtonEvent(Exit);
        GetButton(Buttons.AlloBtn).AddButtonEvent(() => ShowApplicationPopup(_alloId));
        GetButton(Buttons.SpinoBtn).AddButtonEvent(() => ShowApplicationPopup(_spinoId));
        foreach (var (label, side) in new[] { (Texts.AlloText, "Allo"), (Texts.SpinoText, "Spino") })
        {
            GetTextMesh(label).SayWords($"{Words.Embed(side)}<br>{Words.GetText("join_tribe")}");
        }
    }

    public override void Init()
    {
        base.Init();
        var hasBegun = TimeManager.CurrentTime > _open;
        GetButton(Buttons.AlloBtn).Object.Active = GetButton(Buttons.SpinoBtn).Object.Active = hasBegun;
        GetButton(Buttons.OkBtn).Object.Active = !hasBegun;
        if (hasBegun) Api.GetTribeUserData();
    }

    void ShowApplicationPopup(string id)
    {
        if (Services.Tribe.Applies.Contains(id))
        {
            UI.ShowTextNotify("tribe_already_apply");
            return;
        }
        KeepGuard(true);
        Api.GetOtherTribeData(id).OnSuppress(code => code == (int)NetworkErrorCode.TribeNotFound && TribeRequests.Explain(code)).OnResult((ok, reply) =>
        {
            if (!IsAlive) return;
            KeepGuard(false);
            if (ok && Json.ReadObject(reply)["tribe"] is { } found && Json.Read<TribeData>(found) is { } _tribeData)
                UI.ShowPopupUI<Tribe_Application_Popup>().SetTribeData(_tribeData);
        });
    }
}
