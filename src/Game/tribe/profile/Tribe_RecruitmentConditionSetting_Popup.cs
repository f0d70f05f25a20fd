using System.Globalization;

namespace Game;

/// <summary>Whom the tribe takes: everybody at once, or strong players who ask.</summary>
public class Tribe_RecruitmentConditionSetting_Popup : TribePopup
{
    public enum RecruitmentType { Instant, Required }

    public enum Buttons { BGExitBtn, ChangeBtn, LeftBtn, RightBtn }
    public enum Images { TouchGuard }
    public enum Texts { RecruitmentText, PowerText, IncubatorLevelText }

    static readonly Color _on = Tones.Ink, _off = Color.Parse("#808080");

    TextInput _powerInput = null!, _incubatorLevelInput = null!;
    RecruitmentType _recruitmentType;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _powerInput = TakeNumbers("PowerInput", letters: 5, TribeData.LeastLevel, TribeRecruitmentCondition.HighestBestLevel);
        _incubatorLevelInput = TakeNumbers("IncubatorLevelInput", letters: 1, 0, TribeRecruitmentCondition.HighestIncubatorLevel);
        GetButton(Buttons.LeftBtn).AddButtonEvent(Flip);
        GetButton(Buttons.RightBtn).AddButtonEvent(Flip);
        GetButton(Buttons.ChangeBtn).AddButtonEvent(Change);
        _recruitmentType = Tribe?.RecruitCondition.IsInstantJoin is null or 0 ? RecruitmentType.Instant : RecruitmentType.Required;
        Refresh();
    }

    /// <summary>A number outside of the bounds becomes the nearest within; none at all means no limit.</summary>
    TextInput TakeNumbers(string name, int letters, int low, int high)
    {
        var field = Part<TextInput>(name);
        field.Limit = letters;
        field.TakeDigits();
        field.Ended += text => field.SetQuietly(int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? $"{Math.Clamp(number, low, high)}" : "0");
        return field;
    }

    void Flip()
    {
        _recruitmentType = _recruitmentType == RecruitmentType.Instant ? RecruitmentType.Required : RecruitmentType.Instant;
        Refresh();
    }

    void Refresh()
    {
        var (isRequired, saved) = (_recruitmentType == RecruitmentType.Required, Tribe?.RecruitCondition ?? new());
        Show(_powerInput, GetTextMesh(Texts.PowerText), saved.BestLevelLimit);
        Show(_incubatorLevelInput, GetTextMesh(Texts.IncubatorLevelText), saved.IncubatorLevelLimit);
        GetTextMesh(Texts.RecruitmentText).Say(isRequired ? "application_required" : "instant_join");

        void Show(TextInput field, Label title, int limit)
        {
            field.SetQuietly($"{(isRequired ? limit : 0)}");
            field.Interactable = isRequired;
            field.Object.GetInChildren<Label>(inactive: true)!.Color = title.Color = isRequired ? _on : _off;
        }
    }

    void Change()
    {
        TribeRecruitmentCondition wish = new() { IsInstantJoin = (int)_recruitmentType };
        if (_recruitmentType == RecruitmentType.Required) (wish.BestLevelLimit, wish.IncubatorLevelLimit) = (Read(_powerInput), Read(_incubatorLevelInput));
        Save(Api.ChangeTribeRecruitmentCondition(wish), tribe => tribe.RecruitCondition is var saved
            && (saved.IsInstantJoin, saved.BestLevelLimit, saved.IncubatorLevelLimit) == (wish.IsInstantJoin, wish.BestLevelLimit, wish.IncubatorLevelLimit));
    }

    static int Read(TextInput field) => int.TryParse(field.Text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
