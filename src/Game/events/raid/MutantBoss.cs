using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>
/// The mutant's body. The number at the end of a part's name says which colour of the set it takes; from 90 on a part keeps
/// its own.
/// </summary>
public class MutantBoss : Component
{
    const int OwnColor = 90, LevelsPerSet = 10;

    readonly Dictionary<int, List<SpriteView>> _sprites = [];
    Animator _myAnim = null!;
    SceneObject _shadow = null!, _bonePivot = null!, _stomp = null!;
    Vector3 _shadowOffset;
    Routine? _shadowCo;

    /// <summary>A row of colours for each of three sets. Every ten levels comes the next.</summary>
    public string[] ColorSets { get; set; } = [];

    /// <summary>Around it the bites land.</summary>
    public Vector3 Heart => _bonePivot.Position;

    protected override void OnCreate()
    {
        _myAnim = Get<Animator>()!;
        _shadow = Object.Parent!.Child(0)!;
        _bonePivot = Part("Pivot");
        _stomp = Object.Parent!.Part("Stomp");
        _shadowOffset = _bonePivot.Position - _shadow.Position;
    }

    /// <summary>For an event it changes its clothes.</summary>
    public void Dress(EventMBRThemeType theme) => ColorSets = MutantThemes.Of(theme) ?? ColorSets;

    public void SettingSprite(int level)
    {
        _sprites.Clear();
        foreach (var view in Object.GetAllInChildren<SpriteView>())
        {
            _ = int.TryParse(view.Name.Split('_')[^1], NumberStyles.None, CultureInfo.InvariantCulture, out var group);
            if (group >= OwnColor) continue;
            if (!_sprites.TryGetValue(group, out var views)) _sprites[group] = views = [];
            views.Add(view);
        }
        SetColor(level);
    }

    public void SetColor(int level)
    {
        if (ColorSets.Length == 0) return;
        var colors = ColorSets[Math.Min(level % (3 * LevelsPerSet) / LevelsPerSet, ColorSets.Length - 1)].Split(' ');
        foreach (var (group, views) in _sprites)
            foreach (var view in views) view.Color = Util.HtmlToColor(colors[Math.Min(group, colors.Length - 1)]);
    }

    public void DoAnim(string state) => _myAnim.Play(state);

    public void SetSpeed(float speed) => _myAnim.Speed = speed;

    public void Reset() => SetSpeed(1);

    // --- From the clips

    /// <summary>The stomp.</summary>
    public void Attack()
    {
        Services.Input.MainCamTr.Shake(0.2f, 0.3f, 20, 20);
        Services.MutantBoss.AttackToUnit();
        Managers.Global.Sound.Play("mutant stomp", 0.5f);
        // Dust rises, and the ground glows where it has burst.
        _stomp.Active = false;
        _stomp.Active = true;
    }

    public void Roar()
    {
        Services.Input.MainCamTr.Shake(0.3f, 1, 20, 20);
        Managers.Global.Sound.Play("mutant roar", 0.5f);
    }

    // --- The shadow follows the body

    public void StartShadowCo()
    {
        StopRoutine(_shadowCo);
        _shadowCo = StartRoutine(ShadowCo());
    }

    public void StopShadowCo()
    {
        StopRoutine(_shadowCo);
        _shadowCo = null;
        MoveShadow();
    }

    IEnumerator ShadowCo()
    {
        while (true)
        {
            MoveShadow();
            yield return null;
        }
    }

    void MoveShadow() => _shadow.Position = _shadow.Position with { X = _bonePivot.Position.X - _shadowOffset.X };
}
