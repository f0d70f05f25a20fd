namespace Game;

/// <summary>What the next level of a nest brings, and what it costs.</summary>
public class NestUpgrade_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, UpgradeBtn, TipBtn }
    public enum Images { TouchGuard, NestImage, BG }
    public enum Texts { LevelText, InfoText }

    SceneObject _itemListParent = null!;
    readonly List<UpgradeItemIconBtn> _itemBtnList = [];

    static Nest Nest => Managers.Game!.Breed.CurrentNest!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _itemListParent = Object.FindChild("ItemList")!;
        GetButton(Buttons.UpgradeBtn).AddButtonEvent(() =>
        {
            if (Nest.IsPossibleUpgrade()) Nest.Upgrade();
            else Managers.Game!.UI.ShowTextNotify("noti_text_7");
        });
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_NestBuild_Popup>();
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
        var (words, constants, level) = (Managers.Global.Text, DataRepository.Instance.ConstantsData, Nest.GetNestLevel());
        foreach (var (type, amount) in constants.NestUpgradeItemValue[level + 1])
        {
            if (amount == 0) continue;
            var item = Managers.Global.Resource.Instantiate("UpgradeItemIconBtn", _itemListParent)!.Get<UpgradeItemIconBtn>()!;
            item.SetInfo(type, User.Me.GetItem(type), amount);
            _itemBtnList.Add(item);
        }
        GetTextMesh(Texts.LevelText).Text = $"Lv.{level + 1}   >>   <color=#46CF30>Lv.{level + 2}</color>";
        var boost = constants.NestLevelBoostValue;
        var label = words.IsArabic ? words.GetReverseText("mating_boost") : words.GetText("mating_boost");
        GetTextMesh(Texts.InfoText).Text = $"{label} + {TextUtils.FormatPercent(boost[level])}   >>   <color=#46CF30>{TextUtils.FormatPercent(boost[level + 1])}</color>";

        var nest = GetImage(Images.NestImage);
        nest.Sprite = Managers.Global.Resource.Load<Sprite>($"Nest_{level + 1}");
        nest.Object.SetPositionY(level switch { 0 => 18, < 5 => 30, < 9 => 50, _ => 60 });
        GetImage(Images.BG).Object.Rect!.Rebuild();
    }
}
