namespace Game;

/// <summary>One skin part on a picture. Some of them move.</summary>
sealed class SkinPartView(Image image)
{
    static readonly string[] PartNames = ["Body", "Head", "Leg"];

    Animator? _animator;

    /// <param name="part">1 body, 2 head, 3 legs.</param>
    internal void Show(int part, int skinId)
    {
        var name = PartNames[part - 1];
        image.Color = Color.White;
        if (!Looks.IsAnimated(skinId))
        {
            Clear();
            image.Sprite = Still(part, skinId);
            return;
        }
        _animator = image.Object.GetOrAdd<Animator>();
        _animator.Controller = UIManager.LoadAnimatorController(skinId, name);
    }

    internal void Clear()
    {
        if (_animator != null) image.Object.Remove(_animator);
        _animator = null;
    }

    internal static Sprite? Still(int part, int skinId) =>
        Pictures.Load<Sprite>(Looks.IsAnimated(skinId) ? $"{skinId}_{PartNames[part - 1]}" : $"UI_Skin_{PartNames[part - 1]}_{skinId}");

    internal static int PartOf(CollectionType type) => type - CollectionType.SkinBody + 1;
}
