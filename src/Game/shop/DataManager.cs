namespace Game;

/// <summary>The catalogue of products and what each of them grants.</summary>
public class DataManager
{
}
