namespace Game;

/// <summary>The player's VIP level, and all boosts that run: added up, or each with where it comes from.</summary>
public partial class Setting_Popup
{
    public enum Boosts { GrowthBoost, IncubatingBoost, MatingBoost, HPBoost, DamageBoost, TribeUnitGroupBoost, TribeDefenceGroupBoost }

    static readonly Color Asleep = Color.Parse("#9C9C9C");

    bool _isDetailBoost;

    void BindVip()
    {
        GetButton(Buttons.BoostInfoBtn).AddButtonEvent(() =>
        {
            _isDetailBoost = !_isDetailBoost;
            RefreshBoost();
        });
    }

    public void RefreshVip()
    {
        VipLook.ShowLevel(GetTextMesh(Texts.VipLevelText), GetImage(Images.VipIcon), GetTextMesh(Texts.VipXpText), GetImage(Images.VipGaugeImage));
        VipLook.ShowTime(GetTextMesh(Texts.VipTitleText), GetTextMesh(Texts.VipInfoText));
        var button = GetButton(Buttons.VipBtn).Get<Image>()!;
        button.Sprite = Pictures.Load<Sprite>($"Setting_Vip_BG{Me.Vip.Tier}");
        // Its white words need a darker ground than the sprite is without its colour.
        (button.Saturation, button.Color) = Me.Vip.IsApply ? (1, Color.White) : (0, Asleep);
    }

    public void RefreshBoost()
    {
        GetTextMesh(Texts.VipApplyText).Say(_isDetailBoost ? "current_fever" : "current_fever_all");
        foreach (var row in BoostRow.All())
        {
            var boost = GetObject(row.Place);
            boost.Active = row.IsRunning;
            var text = boost.GetInChildren<Label>(inactive: true)!;
            if (!_isDetailBoost) text.Say(row.Key, row.Total);
            else text.SayNumber(string.Join(", ", row.Sources));
        }
    }

    /// <summary>One boost: what all its sources make together, and each source with its sign.</summary>
    public sealed record BoostRow(Boosts Place, string Key, bool IsRunning, string Total, IReadOnlyList<string> Sources)
    {
        const double FeverShare = 0.5;

        public static BoostRow[] All()
        {
            var (vip, sign) = (Breeding.Vip(Me), $"VIP{Me.Vip.Tier}");
            var (coolTime, warmth) = (Services.Fever.IsCoolTimeFever ? FeverShare : 0, Services.Fever.IsIncubatorFever ? FeverShare : 0);
            var incubator = (double)Util.SafeGet(Constants.IncubatorLevelBoostValue, Me.IncubatorLevel);
            var guards = LevelPasses.GuardBonus(Me);
            (string, double) Tower(TribeStructureType kind) => ("flag", FieldTowers.HelpOf(kind, Me));
            return
            [
                Times(Boosts.GrowthBoost, "boost_growth", (sign, vip.GrowthBoost), Tower(TribeStructureType.GrowthBuffTower)),
                Times(Boosts.IncubatingBoost, "boost_incubating", (sign, vip.IncubatingBoost), ("Cooltime", coolTime), ("IncubatingBoost", warmth),
                    ("IncubatingLevel", incubator), Tower(TribeStructureType.HatchingBuffTower)),
                Times(Boosts.MatingBoost, "boost_mating", (sign, vip.MatingBoost), ("Cooltime", coolTime), Tower(TribeStructureType.BreedingBuffTower)),
                Times(Boosts.HPBoost, "boost_hp", (sign, vip.HpBoost)),
                Times(Boosts.DamageBoost, "boost_damage", (sign, vip.DamageBoost)),
                Groups(Boosts.TribeUnitGroupBoost, "boost_unitgroup", (sign, vip.GroupBonus)),
                Groups(Boosts.TribeDefenceGroupBoost, "boost_defencegroup", (sign, vip.DefenceGroupBonus), ("BattlePass", guards)),
            ];
        }

        /// <summary>Each takes its share of what the others have left.</summary>
        static BoostRow Times(Boosts place, string key, params (string Sign, double Share)[] sources)
        {
            var total = 1 - sources.Aggregate(1d, (left, source) => left * (1 - source.Share));
            return new(place, key, total > 0, Percent(total),
                [.. sources.Where(source => source.Share > 0).Select(source => $"<sprite name={source.Sign}>+{Percent(source.Share)}")]);
        }

        static BoostRow Groups(Boosts place, string key, params (string Sign, int Count)[] sources)
        {
            var total = sources.Sum(source => source.Count);
            return new(place, key, total > 0, $"{total}",
                [.. sources.Where(source => source.Count > 0).Select(source => $"<sprite name={source.Sign}>+{source.Count}")]);
        }

        static string Percent(double share) => $"{share * 100:F0}%";
    }
}
