namespace Game;

/// <summary>The way home from the field. It counts the groups that are out hunting.</summary>
public class Map_Home : Component, IHitCasting
{
    Label _countText = null!;

    protected override void OnCreate()
    {
        _countText = Part<Label>("HuntGroupCountText");
        this.SetListener(GameObserverType.Data.Map, CheckGroupCount);
    }

    protected override void OnEnable()
    {
        Part("Triangle").Active = true;
        CheckGroupCount();
    }

    public void CheckGroupCount() => _countText.Text = $"{Me.GetHuntingUnitGroupCount()}/{Trips.MostHunts}";

    public void Hit() => Services.Game.ChangePlayMode(Define.PlayType.Home);
}
