namespace Game;

/// <summary>The gate to the mutant boss.</summary>
public class MutantRaid : Component, IHitCasting, ISkinable
{
    public HomeSkinType _homeSkinType => HomeSkinType.mbr;

    protected override void OnStart()
    {
        Services.Game.AddSkinable(this);
        ChangeSkin_Default();
    }

    public void ChangeSkin_Default() => HomeLook.Apply(Object.Child(0)!.Get<SpriteView>()!, _homeSkinType, 0, "HomeSkinMain/Main_MBR_1");

    public void Hit()
    {
        if (Services.Unit.MaxUnitCount < MutantBossData.RoomNeeded)
        {
            UI.ShowTextNotify("noti_text_26");
            return;
        }
        Services.MutantBoss.SetPlayMode(MutantBossRaidManager.PlayMode.Normal);
        Services.Game.ChangePlayMode(Define.PlayType.MutantRaid);
    }
}
