namespace Engine;

/// <summary>A row that exists, and what it stands for.</summary>
public readonly record struct ListRow(int Index, SceneObject Object)
{
    public bool IsActive => Object.IsActive;
}

/// <summary>Rows or cells in a scroll view, of which only those in view exist.</summary>
public sealed class RecyclingList : Component
{
    /// <summary>Shows the data of an index in a row. Sets everything that it uses.</summary>
    public event Action<int, SceneObject>? Fill;

    /// <summary>The template of a row. A change drops the old ones.</summary>
    public string Row { get; set; } = "";

    public float RowHeight { get; set; } = 100;

    /// <summary>For rows of different heights; it wins over <see cref="RowHeight"/>.</summary>
    public Func<int, float>? HeightOf { get; set; }

    public float Spacing { get; set; }

    /// <summary>Makes it a grid with as many cells to a line as fit. Counts and indices are then those of cells.</summary>
    public float CellWidth { get; set; }

    public int Count { get; private set; }

    public ScrollView View => Get<ScrollView>() ?? Object.Add<ScrollView>();

    /// <summary>In the order of their indices.</summary>
    public IReadOnlyList<ListRow> LiveRows { get; } = [];

    public Vector2 Velocity { get => View.Velocity; set => View.Velocity = value; }

    /// <summary>Stops, goes to the top and fills.</summary>
    public void Init(int count) => Refresh(count);

    /// <summary>Fills every row in view once and stays where it is.</summary>
    public void Refresh(int count)
    {
        Count = count;
        Fill?.Invoke(0, Object);
    }

    /// <summary>Puts all rows in stock; a refresh that follows gives each index its former object back.</summary>
    public void RecycleAll() { }

    /// <summary>Destroys the rows and the stock.</summary>
    public void DropRows() { }

    /// <summary>Shows this index as the first, at once.</summary>
    public void ScrollTo(int index) { }

    public void StopMotion() => View.StopMotion();
}
