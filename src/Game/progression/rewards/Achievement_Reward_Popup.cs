namespace Game;

/// <summary>A medal for a creature of a new thousand of levels.</summary>
public class Achievement_Reward_Popup : UI_Popup
{
    public enum Buttons { Background }
    public enum Images { TouchGuard, ClaimMedalIcon }
    public enum Texts { TitleText, TouchText }

    /// <summary>Nobody should tap it away without having seen it.</summary>
    const float Stay = 3;

    const double Step = 0.5;

    Group _canvasGroup = null!;
    SceneObject _floor = null!;
    UI_UnitImage _unitImage = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.Background).AddButtonEvent(Close);
        _canvasGroup = GetButton(Buttons.Background).Object.GetOrAdd<Group>();
        _floor = Part("Floor");
        _unitImage = Part<UI_UnitImage>("ClaimUnitImage");
    }

    /// <summary>The light comes up, and then the pedestal.</summary>
    protected override void Open()
    {
        _canvasGroup.Alpha = 0;
        _floor.LocalScale = Vector3.Zero;
        _canvasGroup.FadeTo(1, Step).Real().OnComplete(() => _floor.ScaleTo(1, Step).Ease(Ease.OutBack).Real());
    }

    public void Init(int type)
    {
        GetImage(Images.ClaimMedalIcon).Sprite = Pictures.GetMedalData(type)?.GetIcon((int)MedalTier.Gold);
        GetTextMesh(Texts.TitleText).Say("achievement_level_title", $"{(type - Medal.FirstOfLevels + 1) * Medal.LevelsForOne}");
        _unitImage.SetUnitInfo(null);
        ShowTouch(false);
        TaskUtil.TaskDelay(this, Stay, () => ShowTouch(true));
    }

    void ShowTouch(bool canTouch)
    {
        GetTextMesh(Texts.TouchText).Object.Active = canTouch;
        KeepGuard(!canTouch);
    }

    public void Close() => ClosePopupUI();
}
