namespace Game;

/// <summary>Bones by the pack. The first one of each kind brings twice as many.</summary>
public class IAP_Bone_Popup : UI_Popup
{
    public enum Buttons { Item1Btn, Item2Btn, Item3Btn, Item4Btn, Item5Btn }
    public enum Images { x2Image1, x2Image2, x2Image3, x2Image4, x2Image5, BonusImage2, BonusImage3, BonusImage4, BonusImage5 }

    static readonly (Buttons Button, string Product, Images First, Images? Bonus)[] Packs =
    [
        (Buttons.Item1Btn, "zorvik_bone_pack_1", Images.x2Image1, null),
        (Buttons.Item2Btn, "zorvik_bone_pack_2", Images.x2Image2, Images.BonusImage2),
        (Buttons.Item3Btn, "zorvik_bone_pack_3", Images.x2Image3, Images.BonusImage3),
        (Buttons.Item4Btn, "zorvik_bone_pack_4", Images.x2Image4, Images.BonusImage4),
        (Buttons.Item5Btn, "zorvik_bone_pack_5", Images.x2Image5, Images.BonusImage5),
    ];

    public override void FirstSetting()
    {
        base.FirstSetting();
        foreach (var (button, product, _, bonus) in Packs)
        {
            GetButton(button).AddButtonEvent_IAP(() => Managers.PurchaseProduct(product), product);
            GetButton(button).SetIAP_Price(product);
            if (bonus is { } chip) GetImage(chip).Object.GetInChildren<Label>()!.Say("bone_pack_later", $"{Purchases.LaterBones(product):N0}");
        }
    }

    public override void Init()
    {
        base.Init();
        Refresh();
        this.SetListener(GameObserverType.Data.IapHistory, Refresh);
    }

    void Refresh()
    {
        foreach (var (button, product, first, bonus) in Packs)
        {
            var isFirst = !Me.IapHistory.ContainsKey(product);
            GetImage(first).Object.Active = isFirst;
            if (bonus is { } chip) GetImage(chip).Object.Active = isFirst;
            GetButton(button).Object.Part<Label>("AmountText").Text = $"{(isFirst ? Purchases.FirstBones(product) : Purchases.LaterBones(product)):N0}";
        }
    }
}
