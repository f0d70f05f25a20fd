namespace Game;

/// <summary>How a building is, and when it may be mended or taken down: not while it is under attack.</summary>
public class StructureState : Component
{
    Image _hp = null!;
    Label _hpText = null!;

    /// <summary>On the buttons. Some have a sign only.</summary>
    Label? _repairText, _destroyText;

    TribeStructure? _structure;
    (float Hp, float MaxHp) _shown;
    bool _isWarehouse, _isRepairCountdownActive, _isDemolitionCountdownActive;

    public Button RepairBtn { get; private set; } = null!;

    public Button DestroyBtn { get; private set; } = null!;

    protected override void OnCreate()
    {
        (_hp, _hpText) = (Part<Image>("HP"), Part<Label>("HPText"));
        (RepairBtn, DestroyBtn) = (Part<Button>("RepairBtn"), Part<Button>("DestroyBtn"));
        (_repairText, _destroyText) = (FindChild<Label>("RepairText"), FindChild<Label>("DestroyText"));
    }

    /// <param name="isWarehouse">It is taken down in a way of its own.</param>
    public void Show(TribeStructure structure, bool isWarehouse = false)
    {
        (_structure, _isWarehouse, _shown) = (structure, isWarehouse, (structure.Hp, structure.MaxHp));
        _hpText.Text = $"{(int)structure.Hp}/{(int)structure.MaxHp}";
        HpBar.Fill(_hp, structure.Hp / structure.MaxHp);
        (_isRepairCountdownActive, _isDemolitionCountdownActive) = (true, !isWarehouse);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (_structure == null) return;
        if (!_structure.IsAlive)
        {
            // It has fallen, or was taken down, and there is nothing left to look at.
            Object.GetInParent<UI_Popup>()?.Exit();
            return;
        }
        // Struck or mended: the pauses begin anew, too.
        if (_shown != (_structure.Hp, _structure.MaxHp)) Show(_structure, _isWarehouse);
        var rules = DataRepository.Instance.TribeData;
        if (_isRepairCountdownActive) _isRepairCountdownActive = CountDown(rules.StructureRepairTime, RepairBtn, _repairText, "repair");
        if (_isDemolitionCountdownActive) _isDemolitionCountdownActive = CountDown(rules.StructureDemolitionTime, DestroyBtn, _destroyText, "destroy");
    }

    /// <summary>Whether it goes on.</summary>
    bool CountDown(TimeSpan pause, Button button, Label? label, string key)
    {
        var left = _structure!.StructureComponentData.LastHitTime + pause - TimeManager.CurrentTime;
        button.Interactable = left <= TimeSpan.Zero;
        if (button.Interactable) label?.Say(key);
        else label?.Text = Write(left);
        if (_isWarehouse) ShowSign(button, button.Interactable ? "Tribe_Repair_Icon" : "clock");
        return !button.Interactable;
    }

    public static void ShowSign(Button button, string sign) => button.Object.Part<Image>("Icon").Sprite = Pictures.Load<Sprite>(sign);

    /// <summary>Minutes may pass the hour.</summary>
    public static string Write(TimeSpan left) => $"{(int)left.TotalMinutes:00}:{left.Seconds:00}";

    public static string WriteHours(TimeSpan left) => left > TimeSpan.Zero ? $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}" : "00:00:00";
}
