using Engine;
using Game;

namespace Benchmarks;

/// <summary>The pages of the shops, each with all that stands on it.</summary>
static class Shops
{
    internal static void Run()
    {
        var ui = Managers.Game!.UI;
        Open<BoneAmmoShop_Popup>("bone shop", shop => shop.SelectTab(BoneAmmoShop_Popup.TabType.Bone));
        Open<BoneAmmoShop_Popup>("ammonite shop", shop => shop.SelectTab(BoneAmmoShop_Popup.TabType.Content));
        Open<IAP_NormalShop_Popup>("egg passes", shop => shop.FirstShowPopup(2));
        Open<IAP_NormalShop_Popup>("boosts", shop => shop.FirstShowPopup(5));
        Open<IAP_SpecialShop_Popup>("packages", _ => { });
        Open<NormalMBR_PassPage_Popup>("raid passes", _ => { });
        Open<Vip_Popup>("VIP", _ => { });

        void Open<T>(string page, Action<T> turn) where T : UI_Popup => Measure.Below($"shop: open {page}", Measure.Time(() =>
        {
            turn(ui.ShowPopupUI<T>());
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }, () =>
        {
            ui.CloseAllPopupUI();
            Loop.Step(0);
        }), 100);
    }
}
