using System.Globalization;

namespace Game;

/// <summary>Rules of the sheets about store products.</summary>
static class ProductCheck
{
    const string TutorialGift = "claim_tutorial", VipPacks = "zorvik_vip_package_";
    const int WeeksAhead = 26;

    public static void Run(DataRepository data, Faults goods, Faults extras)
    {
        var sold = data.IAPData.IAP;
        goods.Require(sold.ContainsKey(TutorialGift), "IAP", $"{TutorialGift} is missing");
        foreach (var (id, items) in sold) goods.Require(items.Count > 0, $"IAP.{id}", "brings nothing");
        foreach (var (id, looks) in data.IAPData.MonthLooks) goods.Require(looks.Count > 0, $"{nameof(IAPRepository.MonthLooks)}.{id}", "has no look");
        foreach (var id in Define.OnlyOnePurchaseIAPKey) goods.Require(sold.ContainsKey(id), $"IAP.{id}", "the game offers it, but it is missing");
        for (var step = 1; step <= 5; step++)
        {
            CheckChoice($"{VipPacks}{step}", 1);
            CheckChoice($"zorvik_custom_seasonal_package_{step}", 3);
        }
        foreach (var (key, ids) in new (string, IEnumerable<string>)[]
        {
            (nameof(IAPRepository.MonthLooks), data.IAPData.MonthLooks.Keys),
            (nameof(IAPRepository.IAPFirstBonus), data.IAPData.IAPFirstBonus.Keys),
            (nameof(IAPRepository.IAPBonus), data.IAPData.IAPBonus.Keys),
            (nameof(IAPRepository.IAPPoint), data.IAPData.IAPPoint.Keys),
            (nameof(IAPRepository.IAPUserPromotionPurchaseKeys), data.IAPData.IAPUserPromotionPurchaseKeys.Keys),
        })
            foreach (var id in ids) goods.Require(sold.ContainsKey(id), $"{key}.{id}", "is no product");

        foreach (var type in Enum.GetValues<Define.UserPromotionType>())
            goods.Require(data.IAPData.IAPUserPromotionDatas.GetValueOrDefault(type) is { ValidHours: > 0, MaxPurchaseCount: > 0 },
                $"{nameof(IAPRepository.IAPUserPromotionDatas)}.{type}", "the offer needs hours and a number of purchases");

        var rows = data.IAPAdditionalRepository.IAPAdditionalDatas;
        foreach (var id in sold.Keys.Where(id => id != TutorialGift)) extras.Require(rows.ContainsKey(id), id, "the product has no row, and so no price");
        foreach (var (id, row) in rows)
        {
            extras.Require(sold.ContainsKey(id), id, "is no product");
            extras.RequirePositive([row.VIPExp], id);
            extras.Require(row.TribeGift == 0 || data.Tribes.TribeGiftRewardTable.ContainsKey(row.TribeGift), id, $"there is no gift of tier {row.TribeGift}");
        }

        void CheckChoice(string id, int count) => goods.Require(
            sold.GetValueOrDefault(id)?.FirstOrDefault() is CustomItem box && box.SelectCount == count, $"IAP.{id}",
            $"must begin with a box to choose {count} from");
    }

    public static void RunSpecialShop(DataRepository data, Faults faults)
    {
        var shop = data.IAPSpecialShopData;
        foreach (var (week, pages) in shop.SeasonalDatas)
        {
            faults.RequireLength(pages.Count, 4, $"{nameof(shop.SeasonalDatas)}.{week}");
            CheckPages(pages, $"{nameof(shop.SeasonalDatas)}.{week}");
        }
        CheckPages(shop.NonSeasonalDatas, nameof(shop.NonSeasonalDatas));
        faults.Require(shop.NonSeasonalDatas.LastOrDefault() is { TabType: IAPTabType.Growth, ShowCondition: ShowCondition.None },
            nameof(shop.NonSeasonalDatas), "growth comes last and is always shown");

        var shown = shop.SeasonalDatas.Values.SelectMany(pages => pages).Concat(shop.NonSeasonalDatas).SelectMany(page => page.ProductInfoList)
            .Select(product => product.Key).ToHashSet();
        foreach (var id in data.IAPData.IAP.Keys.Where(id => id.Contains("_package_", StringComparison.Ordinal)
            && !id.StartsWith(VipPacks, StringComparison.Ordinal)))
            faults.Require(shown.Contains(id[..id.LastIndexOf('_')]), id, "is sold on no page");

        var last = TimeManager.CurrentTime.AddDays(7 * WeeksAhead).UtcDateTime;
        var key = $"{ISOWeek.GetYear(last):0000}{ISOWeek.GetWeekOfYear(last):00}";
        faults.Require(shop.SeasonalDatas.ContainsKey(key), $"{nameof(shop.SeasonalDatas)}.{key}", $"the weeks run out in less than {WeeksAhead} weeks");

        void CheckPages(List<IAPShopData> pages, string path)
        {
            foreach (var product in pages.SelectMany(page => page.ProductInfoList))
            {
                var steps = Enumerable.Range(1, product.MaxCount).Select(step => $"{product.Key}_{step}").ToHashSet();
                faults.Require(steps.Count > 0 && steps.All(data.IAPData.IAP.ContainsKey), $"{path}: {product.Key}",
                    $"not all {product.MaxCount} steps are products");
                // Steps bought are counted by the key inside their ids.
                var stranger = data.IAPData.IAP.Keys.FirstOrDefault(id => id.Contains(product.Key, StringComparison.Ordinal) && !steps.Contains(id));
                faults.Require(stranger is null, $"{path}: {product.Key}", $"{stranger} would be counted as a step of it");
            }
        }
    }
}
