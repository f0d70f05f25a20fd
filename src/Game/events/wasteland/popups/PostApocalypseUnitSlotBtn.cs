namespace Game;

/// <summary>A creature in the list for a group of the wasteland.</summary>
public class PostApocalypseUnitSlotBtn : Component
{
    /// <summary>How the list answers its rows.</summary>
    public class PostApocalypseChooseSetting
    {
        public required Func<PostApocalypseUnitData, UI_SlotBtn.ChooseCheckType> ChooseSelect { get; init; }
        public required Func<bool> IsMultiMode { get; init; }
        public required Func<PostApocalypseUnitData, bool> IsChoose { get; init; }
    }

    static readonly Color Chosen = new(196 / 255f, 1, 252 / 255f);

    PostApocalypseUnitData _unitInfo = null!;

    public void SetSlotButtonInfo(PostApocalypseUnitData unit, PostApocalypseChooseSetting setting)
    {
        _unitInfo = unit;
        InfoRefresh();
        SetChosen(setting.IsChoose(unit));
        Get<Button>()!.AddButtonEvent(() => Choose(unit, setting));
    }

    void InfoRefresh()
    {
        void Write(string label, string text) => Part<Label>(label).Text = text;

        Write("NameText", _unitInfo.Name);
        Write("LevelText", $"Lv{_unitInfo.UnitLv}");
        Write("HPText", _unitInfo.Hurt < 1 ? $"{_unitInfo.Hp}" : $"{_unitInfo.GetCurrentHP()}".In(Tones.Bad));
        Write("DamageText", $"{_unitInfo.Damage}");
        Write("SpeedText", $"{_unitInfo.Speed}");
        Part("FavoriteIcon").Active = Me.IsFavoriteUnit(_unitInfo.UnitId);
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetUnitInfo(_unitInfo.Skin);
    }

    void Choose(PostApocalypseUnitData unit, PostApocalypseChooseSetting setting)
    {
        if (!setting.IsMultiMode()) return;
        switch (setting.ChooseSelect(unit))
        {
            case UI_SlotBtn.ChooseCheckType.SUCCESS: SetChosen(true); break;
            case UI_SlotBtn.ChooseCheckType.CONTAIN: SetChosen(false); break;
            case UI_SlotBtn.ChooseCheckType.FULL: UI.ShowTextNotify("noti_text_29"); break;
            case UI_SlotBtn.ChooseCheckType.FAVORITE: AskForFavorite(unit); break;
        }
    }

    /// <summary>The row may stand for another creature by the time the player has answered.</summary>
    void AskForFavorite(PostApocalypseUnitData unit) => UI.Ask(Define.ChooseType.FavoriteCheck, () =>
    {
        UI.PostApocalypseUnitChoose?.AddChooseUnit_FavoriteCheck(unit);
        if (_unitInfo == unit) SetChosen(true);
    });

    void SetChosen(bool isChosen)
    {
        Get<Image>()!.Color = isChosen ? Chosen : Color.White;
        Part("StateIcon").Active = isChosen;
    }
}
