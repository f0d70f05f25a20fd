namespace Game;

/// <summary>How strong a group is. The card of another tribe's is red.</summary>
public class TileUnitGroup : Component
{
    static readonly Color Foreign = new(1, 0.5803922f, 0.5176471f);

    public void SetUnitGroupInfo(TribeUnitGroup group)
    {
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetTribeUnitInfo(group.Skin);
        Say("HpText", RuneBuffType.Hp);
        Say("DamageText", RuneBuffType.Damage);
        Say("SpeedText", RuneBuffType.Speed);
        Get<Image>()!.Color = group.EntityData.TribeId == Me.TribeId ? Color.White : Foreign;

        void Say(string name, RuneBuffType stat) => Part<Label>(name).Text = $"{group.StatusData[stat].GetInt()}";
    }
}
