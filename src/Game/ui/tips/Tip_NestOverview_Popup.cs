namespace Game;

/// <summary>What can be done with all nests at once. With the first incubator that is to fill them.</summary>
public class Tip_NestOverview_Popup() : Tip_Popup(21)
{
    const int Filling = 1;

    public override void Init()
    {
        base.Init();
        foreach (var (i, line) in Part("Lines").Children.Index()) line.Active = i == Filling || Me.IncubatorLevel > 0;
    }
}
