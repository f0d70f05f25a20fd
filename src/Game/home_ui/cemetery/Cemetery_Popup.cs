namespace Game;

/// <summary>A creature that has died, the time it still waits, and the ways to bring it back.</summary>
public class Cemetery_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, ResurrectionFoodBtn, ResurrectionTicketBtn }
    public enum Images { TouchGuard }
    public enum Texts { LevelText, HPText, DamageText, SpeedText, NameText, TimerText, CostFoodText, CostTicketText }

    public enum ResurrectionType { RV = -1, Food = 0, GoldTicket = 1 }

    static readonly Color TooDear = Tones.Bad, Affordable = Tones.Ink;

    UnitInfo? _info;
    UI_UnitImage _unitImage = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _unitImage = Part<UI_UnitImage>("UnitImage");
        GetButton(Buttons.ResurrectionFoodBtn).AddButtonEvent(ReviveWithFood);
        GetButton(Buttons.ResurrectionTicketBtn).AddButtonEvent(ReviveWithTicket);
    }

    public override void Init()
    {
        base.Init();
        Services.Game.AddTimerListener(Timer);
    }

    public override void Reset() => Services.Game.RemoveTimerListener(Timer);

    public void SetUnitInfo(int unitId)
    {
        _info = Me.GetDeadUnit(unitId);
        if (_info is not { } info) return;
        GetTextMesh(Texts.NameText).Text = info.Name;
        GetTextMesh(Texts.LevelText).Text = info.Status.GetLevelString();
        GetTextMesh(Texts.HPText).Text = $"{info.Status.Hp}";
        GetTextMesh(Texts.DamageText).Text = $"{info.Status.Damage}";
        GetTextMesh(Texts.SpeedText).Text = $"{info.Status.Speed}";
        _unitImage.SetUnitInfo(info.Status.Skin);

        var tickets = Me.GetItem(Define.ItemType.GoldTicket);
        ShowWay(Buttons.ResurrectionTicketBtn, Texts.CostTicketText, Define.CharacterRevive.GoldTicket, $"1 <size=50%>({tickets})</size>", tickets >= 1);
        ShowWay(Buttons.ResurrectionFoodBtn, Texts.CostFoodText, Define.CharacterRevive.Meat, $"{info.GetRevivalCost()}", HasFoodFor(info));
        Timer();
    }

    /// <summary>Each way helps once.</summary>
    void ShowWay(Buttons button, Texts label, Define.CharacterRevive way, string price, bool isAffordable)
    {
        GetButton(button).Object.Active = !_info!.ReviveCount.HasFlag(way);
        GetTextMesh(label).Text = price;
        GetTextMesh(label).Color = isAffordable ? Affordable : TooDear;
    }

    static bool HasFoodFor(UnitInfo info) => Services.Breed.ClientFood >= info.GetRevivalCost();

    /// <summary>When the time is over, there is nothing left to do here, nor in the list that led here.</summary>
    public void Timer()
    {
        if (_info is not { } info) return;
        GetTextMesh(Texts.TimerText).Text = Util.ToTimerTextFormat(info.GetRevivableTime());
        if (info.GetRevivableTime() >= 1) return;
        if (UI.DeadUnit is not { } list) Exit();
        else
        {
            ClosePopupUI();
            UI.ClosePopupUI(list);
        }
    }

    void ReviveWithFood()
    {
        if (_info is not { } info) return;
        if (info.ReviveCount.HasFlag(Define.CharacterRevive.Meat)) UI.ShowTextNotify("resurrection_food_limit");
        else if (!HasFoodFor(info)) UI.ShowTextNotify("noti_text_7");
        else ResurrectionAction(ResurrectionType.Food);
    }

    void ReviveWithTicket()
    {
        if (_info == null) return;
        if (Me.GetItem(Define.ItemType.GoldTicket) < 1) UI.ShowTextNotify("noti_text_7");
        else ResurrectionAction(ResurrectionType.GoldTicket);
    }

    public void ResurrectionAction(ResurrectionType type)
    {
        if (_info is not { Id: var id } || !DeadUnit_Popup.HasRoom()) return;
        Api.ResurrectionUnit(id, type).OnResult((ok, _) =>
        {
            Services.Game.IsWaitingReward = false;
            if (!ok) return;
            DeadUnit_Popup.Return(id);
            Services.Particle.SpawnEffect(Define.EffectType.Resurrection, Vector3.Zero);
            Util.Haptic(1);
            Managers.Global.Event.SendEvent_Reward_Video("Resurrection");
            ClosePopupUI();
        });
    }
}
