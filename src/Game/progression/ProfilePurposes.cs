namespace Game;

/// <summary>The player's own page, and goods that are used up from the bag.</summary>
sealed class ProfilePurposes : ChoosePurposes
{
    public override Dictionary<Define.ChooseType, ChoosePurpose> Rows => new()
    {
        [Define.ChooseType.MyZorvik] = new() { Question = Text("selectq_2"), OnYes = ShowAsMine },
        [Define.ChooseType.GoldenHammer] = Use(Define.ItemType.GoldenHammer),
        [Define.ChooseType.GoldenPheromone] = Use(Define.ItemType.GoldenPheromone),
        [Define.ChooseType.GoldenMeat] = Use(Define.ItemType.GoldenMeat),
        [Define.ChooseType.VIPExp] = Use(Define.ItemType.VIP),
        // These are days, and the thing stands for points.
        [Define.ChooseType.VIPActive] = new() { Question = Text("selectq_2"), WantsTap = true },
    };

    static ChoosePurpose Use(Define.ItemType item) => new() { Question = Text("selectq_2"), Item = item };

    // The reply has brought the new portrait into the player's record.
    static void ShowAsMine(SelectQ_Popup question) => question.Send(Api.SetMyZorvik(question.Unit!.UnitId), _ =>
    {
        question.Close(UI.UnitChoose, UI.Slot<Setting_Popup>());
        UI.ShowPopupUI<Setting_Popup>();
        UI.GetSceneUI<UI_GameScene_Home>().SettingProfileZorvik();
    });
}
