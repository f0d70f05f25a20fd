using System.Collections;

namespace Game;

/// <summary>Hands the tribe over to another member.</summary>
public class Tribe_TransferLeader_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, TransferBtn, CancelBtn }
    public enum Images { TouchGuard }
    public enum Texts { NameText, PowerText, IncubatorLevelText }

    /// <summary>Seconds to think about it.</summary>
    const float Pause = 3;

    string _memberId = "";

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.CancelBtn).AddButtonEvent(Exit);
        GetButton(Buttons.TransferBtn).AddButtonEvent(TransferLeader);
    }

    public override void Init()
    {
        base.Init();
        StartRoutine(TransferButtonDelayCo());
    }

    IEnumerator TransferButtonDelayCo()
    {
        GetButton(Buttons.TransferBtn).Interactable = false;
        yield return Util.GetWait(Pause);
        GetButton(Buttons.TransferBtn).Interactable = true;
    }

    public void SetMemberInfo(TribeMemberInfo info)
    {
        _memberId = info.UserId;
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetUnitInfo(info.Skin);
        GetTextMesh(Texts.NameText).Text = info.UserName;
        GetTextMesh(Texts.PowerText).Text = $"{info.BestLevel}";
        GetTextMesh(Texts.IncubatorLevelText).Text = info.DisplayIncubatorLevel;
    }

    public void TransferLeader()
    {
        KeepGuard(true);
        var request = Api.TransferLeader(_memberId);
        request.OnSuppress(code => code == (int)NetworkErrorCode.TribeMemberNotFound && TribeRequests.Explain(code)).OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            Services.Tribe.ApplyTribeData(reply);
            if (IsAlive) Exit();
        });
    }
}
