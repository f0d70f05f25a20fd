namespace Game;

/// <summary>The way to the device's own settings.</summary>
sealed class PushPurpose : ChoosePurposes
{
    public override Dictionary<Define.ChooseType, ChoosePurpose> Rows => new()
    {
        [Define.ChooseType.Push] = new()
        {
            Question = Text("selectq_push"),
            Yes = "selectq_push_yes",
            No = "selectq_push_no",
            OnYes = question =>
            {
                question.Close();
                PushNativeBindings.OpenPushSettings();
            },
        },
    };
}
