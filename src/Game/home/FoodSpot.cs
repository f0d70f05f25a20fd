namespace Game;

/// <summary>The slab of meat where the young eat.</summary>
public class FoodSpot : Component, IHitCasting, ISkinable
{
    static readonly Vector3[] _eatPos = [Beside(-4.3f, 0.2f), Beside(-4.4f, 0.4f), Beside(-4.5f, 0.6f), Beside(-4.6f, 0.8f)];

    int _eatCount;
    bool _isEmpty = true;

    public int CastOrder => 1;

    public HomeSkinType _homeSkinType => HomeSkinType.foodspot;

    static Vector3 Beside(float x, float depth) => new(x, depth * Define.HomeMoveOffSet.Y, depth * Define.HomeMoveOffSet.Y);

    static bool HasNoFood => Services.Breed.ClientFood < 1;

    public void Init()
    {
        _isEmpty = HasNoFood;
        ChangeSkin_Default();
        Services.Game.AddSkinable(this);
        this.SetListener(GameObserverType.Data.Food, CheckFood);
    }

    /// <summary>The places take turns, so that nobody stands in another.</summary>
    public Vector3 GetEatPos() => _eatPos[_eatCount++ % _eatPos.Length];

    public void CheckFood()
    {
        if (_isEmpty == HasNoFood) return;
        _isEmpty = !_isEmpty;
        ChangeSkin_Default();
    }

    public void ChangeSkin_Default() =>
        HomeLook.Apply(Object.Child(0)!.Get<SpriteView>()!, _homeSkinType, _isEmpty ? 1 : 0, $"HomeSkinMain/Main_Food_1_512-{(_isEmpty ? 1 : 0)}");

    public void Hit() => UI.ShowPopupUI<FoodValue_Popup>();
}
