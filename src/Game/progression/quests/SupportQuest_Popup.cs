namespace Game;

/// <summary>A ladder for newcomers: hatch more and more, and collect something at every step.</summary>
public class SupportQuest_Popup : UI_Popup
{
    public enum Buttons { Background, ExitBtn }
    public enum Images { TouchGuard }

    const int Slots = 2;

    SceneObject _panel = null!, _content = null!;
    Group _background = null!;

    protected override SceneObject Panel => _panel;

    protected override Group Backdrop => _background;

    static QuestRepository Sheet => DataRepository.Instance.QuestData;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _panel = Part("Panel");
        _background = Part("Background").GetOrAdd<Group>();
        _content = Part("Rows");
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.Background).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        this.SetListener(GameObserverType.Data.Quests, Refresh);
        Refresh();
    }

    void Refresh()
    {
        if (Me.Quests.Support is not [var quest, ..])
        {
            // Not at once: a hand may be on its way to the close mark.
            Exit();
            return;
        }
        var (goals, rewards) = (quest.GetClearData(Sheet.ClearData)!.ClearValues, Sheet.RewardData[quest.Id]);
        var progress = quest.GetProgress(Sheet.ClearData);
        for (var stage = 0; stage < goals.Length; stage++)
        {
            var row = _content.Child(stage)!;
            var (isReached, isClaimed) = (progress >= goals[stage], stage < quest.Level || quest.IsClaim);
            for (var slot = 0; slot < Slots; slot++)
                Show(row.Part($"Item{slot + 1}Btn"), rewards[stage].Items.ElementAtOrDefault(slot), isReached, isClaimed);
            row.Part<Label>("LevelText").Text = $"{goals[stage]}";
            row.Part("Lock").Active = !isReached;
            Bind(row.Get<Button>()!, quest, isReached, isClaimed);
        }
    }

    static void Show(SceneObject slot, Item? item, bool isReached, bool isClaimed)
    {
        slot.Active = item != null;
        if (item == null) return;
        slot.Part("ShineStar").Active = item.Type is Define.ItemType.CollectionEggSelection or Define.ItemType.Fever;
        slot.Part("Claim").Active = isClaimed;
        slot.Part("Reddot").Active = isReached && !isClaimed;
        Pictures.ApplyIconImage(slot.Part<Image>("Icon"), item);
        slot.Part<Label>("Text").Text = $"{item.Amount}";
    }

    /// <summary>The server pays for the lowest open stage, whichever row was pressed.</summary>
    static void Bind(Button row, QuestItem quest, bool isReached, bool isClaimed)
    {
        row.ClearListeners();
        var reward = Sheet.RewardData[quest.Id][Math.Min(quest.Level, Sheet.RewardData[quest.Id].Length - 1)];
        if (!isReached) row.AddButtonEvent(() => UI.ShowTextNotify("support_quest_noti"));
        else if (!isClaimed) row.AddButtonEvent(() => Api.QuestClearClaim(quest.Id).OnResult((ok, _) =>
        {
            if (ok) Array.ForEach(reward.Items, UI.StartNewsLetterEffect);
        }));
    }
}
