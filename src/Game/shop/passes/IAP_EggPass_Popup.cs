using static Game.Define;

namespace Game;

/// <summary>An egg a day, of a kind that the player chooses.</summary>
public class IAP_EggPass_Popup() : PassPage(ItemType.Egg,
    PassType.ColorEggPass, PassType.ColorEggPass_14, PassType.ColorEggPass_28, PassType.PatternEggPass, PassType.PatternEggPass_14, PassType.PatternEggPass_28,
    PassType.SkinEggPass, PassType.SkinEggPass_14, PassType.SkinEggPass_28, PassType.RandomEggPass, PassType.RandomEggPass_14, PassType.RandomEggPass_28)
{
    public enum Buttons
    {
        Color7DayBtn, Color14DayBtn, Color28DayBtn, Pattern7DayBtn, Pattern14DayBtn, Pattern28DayBtn,
        Skin7DayBtn, Skin14DayBtn, Skin28DayBtn, Random7DayBtn, Random14DayBtn, Random28DayBtn,
    }

    protected override Button ButtonOf(int slot) => GetButton((Buttons)slot);

    protected override EggType EggOf(PassType pass) => pass switch
    {
        PassType.ColorEggPass or PassType.ColorEggPass_14 or PassType.ColorEggPass_28 => EggType.COLOR,
        PassType.PatternEggPass or PassType.PatternEggPass_14 or PassType.PatternEggPass_28 => EggType.PATTERN,
        PassType.SkinEggPass or PassType.SkinEggPass_14 or PassType.SkinEggPass_28 => EggType.SKIN,
        // A surprise: the egg that has just arrived.
        _ => Me.OtherRewardDatas.LastOrDefault()?.RewardEgg?.SpecialEgg ?? EggType.NORMAL,
    };
}
