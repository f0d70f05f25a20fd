namespace Game;

/// <summary>What the next level of the incubator brings, and what it costs.</summary>
public class IncubatorUpgrade_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, UpgradeBtn }
    public enum Images { TouchGuard, IncubatorImage, BG }
    public enum Texts { LevelText, PopulationText, NestCountText, GroupCountText, BoostText }

    /// <summary>From here on, a new level only hatches faster.</summary>
    const int LastWithRoom = 5;

    SceneObject _itemListParent = null!;
    readonly List<UpgradeItemIconBtn> _itemBtnList = [];

    static Incubator Incubator => Managers.Game!.Breed.Incubator;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _itemListParent = Object.FindChild("ItemList")!;
        GetButton(Buttons.UpgradeBtn).AddButtonEvent(() =>
        {
            if (Incubator.IsPossibleUpgrade()) Incubator.Upgrade();
            else Managers.Game!.UI.ShowTextNotify("noti_text_7");
        });
    }

    public override void Init()
    {
        base.Init();
        SettingUpgradeInfo();
    }

    public override void Reset()
    {
        foreach (var item in _itemBtnList) Managers.Global.Resource.Destroy(item.Object);
        _itemBtnList.Clear();
    }

    public void SettingUpgradeInfo()
    {
        var (constants, level) = (DataRepository.Instance.ConstantsData, User.Me.IncubatorLevel);
        var next = level + 1;
        foreach (var (type, amount) in constants.IncubatorUpgradeItemValue[next])
        {
            if (amount == 0) continue;
            var item = Managers.Global.Resource.Instantiate("UpgradeItemIconBtn", _itemListParent)!.Get<UpgradeItemIconBtn>()!;
            if (type == Define.ItemType.RaidItem) item.SetRaidItemInfo(level);
            else item.SetInfo(type, User.Me.GetItem(type), amount);
            _itemBtnList.Add(item);
        }
        GetImage(Images.IncubatorImage).Sprite = Managers.Global.Resource.Load<Sprite>($"Incubator_{next}");
        GetTextMesh(Texts.LevelText).Text = $"Lv.{next}   >>   <color=#46CF30>Lv.{level + 2}</color>";

        ShowChange(Texts.PopulationText, "base_population", constants.BaseUnitCount);
        ShowChange(Texts.NestCountText, "maximum_nest", constants.IncubatorMaxEggCount);
        ShowChange(Texts.GroupCountText, "group_unit_count", constants.GroupUnitCount);
        var (words, boost) = (Managers.Global.Text, constants.IncubatorLevelBoostValue);
        GetTextMesh(Texts.BoostText).Text =
            $"{words.GetCheckArabicText("hatching_boost")} : + {TextUtils.FormatPercent(boost[level])}   >>   <color=#46CF30>{TextUtils.FormatPercent(boost[next])}</color>"
            + (level == 0 ? $"<br><color=#005FCB>{words.GetCheckArabicText("incubator_upgrade_info")}</color>" : "");
        GetImage(Images.BG).Object.Rect!.Rebuild();
    }

    void ShowChange(Texts text, string key, int[] values)
    {
        var (label, level) = (GetTextMesh(text), User.Me.IncubatorLevel);
        label.Object.Active = level < LastWithRoom;
        if (level < LastWithRoom)
            label.Text = $"{Managers.Global.Text.GetCheckArabicText(key)} : {values[level]}   >>   <color=#46CF30>{values[level + 1]}</color>";
    }
}
