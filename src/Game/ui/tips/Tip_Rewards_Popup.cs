namespace Game;

/// <summary>What can be won on the tribe map, in steps.</summary>
public abstract class Tip_Rewards_Popup : HelpPopup
{
    public enum GameObjects { Scroll }

    const float RowHeight = 100;

    RecyclingList _scroll = null!;

    protected static TribeProperty Rules => DataRepository.Instance.TribeData;

    protected abstract int Count { get; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = GetObject(GameObjects.Scroll).Get<RecyclingList>()!;
        _scroll.HeightOf = _ => RowHeight;
        _scroll.Fill += OnFillScroll;
        _scroll.Init(Count);
    }

    public void OnFillScroll(int index, SceneObject row)
    {
        if (index >= 0 && index < Count) Fill(index, row);
    }

    protected abstract void Fill(int index, SceneObject row);
}
