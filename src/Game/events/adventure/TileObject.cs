namespace Game;

/// <summary>A tile that can be seen and taken.</summary>
public sealed class TileObject(TileData data, SpriteButton button)
{
    const float Size = 2 / 3f;

    /// <summary>Above all that lies on the board.</summary>
    const int Front = 12_800;

    static readonly Color Covered = new(0.5f, 0.5f, 0.5f);

    public static Vector3 DefaultScale { get; } = new(Size);

    public TileData Data => data;
    public SpriteButton Button => button;

    /// <summary>Nothing lies on it.</summary>
    public bool Active
    {
        get;
        set
        {
            field = value;
            button.SetColor(value ? Color.White : Covered);
        }
    }

    /// <summary>In the tray. On its way there it is in no finger's way.</summary>
    public bool Selected
    {
        get;
        set
        {
            field = value;
            button.Get<Collider>()!.Enabled = !value;
        }
    }

    public void ShowPicture() => button.Object.Child(0)!.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>(data.Item.Picture);

    public void LieInFront() => button.SetSortingOrder(Front, withChild: true);

    public void LieOnBoard() => button.SetSortingOrder(data.Order, withChild: true);
}
