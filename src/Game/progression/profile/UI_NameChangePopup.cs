namespace Game;

/// <summary>A new name for the player. The first one is free.</summary>
public class UI_NameChangePopup : UI_Popup
{
    public enum Buttons { BGExitBtn, ChangeBtn, CancelBtn }
    public enum Texts { WarningText, CostTicketText, TotalTicketText }
    public enum Images { TouchGuard }

    TextInput _nameInputField = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _nameInputField = Object.GetInChildren<TextInput>(inactive: true)!;
        _nameInputField.Changed += OnUserNameCheck;
        _nameInputField.TakeNames();
        // The field lets go of the focus first; a name that won't do takes it back.
        _nameInputField.Submitted += _ => MainThread.Post(() =>
        {
            if (GetButton(Buttons.ChangeBtn).Interactable) OnClickChangeBtn();
            else _nameInputField.Edit();
        });
        GetButton(Buttons.CancelBtn).AddButtonEvent(Exit);
        GetButton(Buttons.ChangeBtn).AddButtonEvent(OnClickChangeBtn);
    }

    public override void Init()
    {
        base.Init();
        _nameInputField.SetQuietly("");
        GetTextMesh(Texts.WarningText).Text = "";
        GetButton(Buttons.ChangeBtn).Interactable = false;
        GetTextMesh(Texts.CostTicketText).Text = $"{Me.Record.RenamingCost}";
        GetTextMesh(Texts.TotalTicketText).Text = $"({Me.GetItem(Define.ItemType.GoldTicket)})";
    }

    public void OnUserNameCheck(string typed)
    {
        var name = Writing.Name(typed);
        var fault = name.Length < Define.ShortestPlayerName ? "name_too_short" : TextUtils.CheckBanWord(name) ? "" : "name_invalid";
        var warning = GetTextMesh(Texts.WarningText);
        if (fault == "") warning.Text = "";
        else warning.Say(fault);
        GetButton(Buttons.ChangeBtn).Interactable = fault == "";
    }

    public void OnClickChangeBtn()
    {
        if (Me.Record.RenamingCost > 0) OnClickRVTicketBtn();
        else Change();
    }

    public void OnClickRVTicketBtn()
    {
        var question = UI.ShowPopupUI<RVTicketQ_Popup>();
        question?.SetRewardAction(isEnough =>
        {
            if (isEnough) Change();
            else UI.ShowTextNotify("noti_text_24");
        }, Me.Record.RenamingCost);
        question?.SetContentText("name_change_noti");
    }

    void Change()
    {
        KeepGuard(true);
        Api.ChangeUserName(_nameInputField.Text).OnResult((ok, _) =>
        {
            if (ok) GameObserver.Call(GameObserverType.Game.UserNameChange);
            if (!IsAlive) return;
            KeepGuard(false);
            if (ok) Exit();
        });
    }
}
