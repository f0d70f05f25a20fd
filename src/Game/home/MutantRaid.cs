namespace Game;

/// <summary>The gate to the mutant boss.</summary>
public class MutantRaid : Component, IHitCasting, ISkinable
{
    /// <summary>Room at home for so many creatures, before the gate opens.</summary>
    public const int RoomNeeded = 70;

    public HomeSkinType _homeSkinType => HomeSkinType.mbr;

    protected override void OnStart()
    {
        Services.Game.AddSkinable(this);
        ChangeSkin_Default();
    }

    public void ChangeSkin_Default() => HomeLook.Apply(Object.Child(0)!.Get<SpriteView>()!, _homeSkinType, 0, "HomeSkinMain/Main_MBR_1");

    public void Hit()
    {
        if (Services.Unit.MaxUnitCount < RoomNeeded)
        {
            UI.ShowTextNotify("noti_text_26");
            return;
        }
        Services.MutantBoss.SetPlayMode(MutantBossRaidManager.PlayMode.Normal);
        Services.Game.ChangePlayMode(Define.PlayType.MutantRaid);
    }
}
