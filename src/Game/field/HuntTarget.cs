namespace Game;

/// <summary>Prey on the map. It wanders about its place, and runs from whatever roars.</summary>
public class HuntTarget : Component, IHitCasting
{
    /// <summary>From its home point.</summary>
    const float FarthestStroll = 3, LongestStep = 2;

    /// <summary>So often it looks for a free place to stroll to.</summary>
    const int MostLooks = 8;

    const float EscapeSeconds = 1.5f, ReadableFrom = 35;

    /// <summary>How much of the way back to its old home it keeps after it has fled.</summary>
    const float Homesick = 0.3f;

    static readonly Color _tooStrong = new(0.8666667f, 0, 0), _paleEdge = Color.Parse("#FFF8E9"), _darkEdge = Color.Parse("#2E2438");

    /// <summary>Pieces of the rig that keep their own colours, by kind; the last two pieces always do.</summary>
    static readonly int[][] _ownColors = [[3], [0, 5], [3], [4], [4], [3], [0, 5], [3], [3], [0, 4], [3], [4], [3], [3], [0, 5]];

    /// <summary>Size of the animal and of the number above it, by the remainder of its kind.</summary>
    static readonly (float Body, float Text)[] _sizes = [(1, 1), (1.5f, 0.7f), (2.5f, 0.5f)];

    const int GoldSize = 1;

    /// <summary>Half its length, at size 1.</summary>
    const float HalfLength = 1.2f;

    /// <summary>Where it turns when its way would end in a lake or a wood, in degrees.</summary>
    static readonly float[] _detours = [0, 40, -40, 80, -80, 120, -120];

    Vector3 _dir, _startPos, _spawnPos;
    float _duration, _time, _defaultShadowPosX, _textScale;
    bool _isRunaway;
    Label _levelText = null!;
    Animator _myAnim = null!;
    SortGroup _sortingGroup = null!;
    SceneObject _shadow = null!;

    public FieldEnemy TargetData { get; private set; } = new();

    public int TargetIndex => TargetData.TargetIndex;

    /// <summary>Under way, or held by the screen that puts a group together for it.</summary>
    public bool IsMove { get; private set; }

    /// <summary>Nobody else should stand so near.</summary>
    public float Room => HalfLength * Object.LocalScale.X;

    /// <summary>Where its way ends, or it stands.</summary>
    public Vector3 Goal => IsMove && _duration < _time ? _startPos + _dir * _time : Object.Position;

    /// <summary>A group of the player is after it.</summary>
    public bool IsTargeting => Me.Map.HuntingData.Exists(hunt => hunt.TargetIndex == TargetIndex);

    protected override void OnCreate()
    {
        Object.Layer = FieldGround.PreyLayer;
        var rig = Object.Child(0)!;
        (_myAnim, _sortingGroup) = (rig.Get<Animator>()!, rig.Get<SortGroup>()!);
        _levelText = Object.Child(1)!.Get<Label>()!;
        _shadow = Object.Child(2)!;
        _defaultShadowPosX = _shadow.LocalPosition.X;
    }

    public void SetInfo(FieldEnemy data)
    {
        TargetData = data;
        SettingSprite();
        _levelText.Text = $"Lv{data.GetLevel()}";
        SetLevelTextColor(true);
        _dir = GetDir();
        SetRotation();
        var (body, text) = _sizes[data.UnitType == FieldEnemyType.MINIGAME ? GoldSize : data.TargetType % _sizes.Length];
        _textScale = _levelText.Object.LocalScale.X * text;
        _levelText.Object.LocalScale = new(_textScale);
        Object.LocalScale *= body;
    }

    /// <summary>From farther away its level is written larger, so that it can still be read.</summary>
    public void FitLevelText(float eye) => _levelText.Object.LocalScale = new(_textScale * Math.Max(1, (Object.Position.Z - eye) / ReadableFrom));

    void SettingSprite()
    {
        SpriteSorting();
        if (TargetData.TargetType >= _ownColors.Length) return;
        var (rig, own) = (_myAnim.Object, _ownColors[TargetData.TargetType]);
        for (var i = rig.ChildCount - 3; i >= 0; i--)
            if (!own.Contains(i)) rig.Child(i)!.Get<SpriteView>()!.Color = Util.SafeGet(Define.HuntTargetColors, TargetData.TargetColor);
    }

    void SpriteSorting() => _sortingGroup.Order = FieldGround.Order(Object.Position.Y);

    /// <summary>Red for prey that the best group of the player cannot beat.</summary>
    public void SetLevelTextColor(bool isSuccess)
    {
        Color color = isSuccess ? Util.SafeGet(Define.HuntTargetTextColors, Me.Map.Level) : _tooStrong;
        // Pale numbers would sink into a pale edge.
        (_levelText.Color, _levelText.OutlineColor) = (color, color.G > 0.6f ? _darkEdge : _paleEdge);
    }

    /// <summary>From now on it lives here.</summary>
    public void SetPosition(Vector3 position)
    {
        Object.Position = _spawnPos = position;
        SpriteSorting();
    }

    // --- Moving

    /// <summary>A short stroll to where nobody stands. One that would lead too far leads home instead.</summary>
    Vector3 GetDir()
    {
        _time = Device.Random.Next(5, 10);
        var at = Object.Position;
        for (var look = 0; look < MostLooks; look++)
        {
            var (x, y) = (Util.RandomBetween(-LongestStep, LongestStep), Util.RandomBetween(-LongestStep, LongestStep));
            if (Vector3.Distance(at + new Vector3(x, y, 0), _spawnPos) > FarthestStroll) break;
            var way = FieldGround.Project(x, y);
            if (Services.Hunt.HasRoom(this, at + way)) return way / _time;
        }
        _spawnPos = Services.Field.Land.NearestOpen(_spawnPos, Room);
        return (_spawnPos - at) / _time;
    }

    /// <summary>Cornered between woods and water it runs on the spot.</summary>
    Vector3 GetRunAwayDir(Vector3 roarer)
    {
        _time = EscapeSeconds;
        var away = new Vector2(Object.Position.X - roarer.X, Object.Position.Y - roarer.Y);
        foreach (var turn in _detours)
        {
            var aside = away.Turned(turn);
            var way = FieldGround.Project(aside.X, aside.Y);
            if (Services.Field.Land.IsOpen(Object.Position + way, Room)) return way / _time;
        }
        return Vector3.Zero;
    }

    void SetRotation()
    {
        var isRight = _dir.X > 0;
        _myAnim.Object.LocalAngles = new(0, isRight ? 0 : 180, 0);
        _shadow.LocalPosition = _shadow.LocalPosition with { X = isRight ? _defaultShadowPosX : -_defaultShadowPosX };
    }

    public void StartMove()
    {
        _myAnim.Play("Run");
        Begin(GetDir());
    }

    void Begin(Vector3 dir)
    {
        (IsMove, _startPos, _dir, _duration) = (true, Object.Position, dir, 0);
        SetRotation();
    }

    /// <summary>One frame of the way.</summary>
    public void Move()
    {
        _duration += (float)Time.Delta;
        Object.Position = _startPos + _dir * _duration;
        if (_duration >= _time) StopMove();
    }

    public void StopMove()
    {
        Play("Idle");
        if (_isRunaway)
        {
            _spawnPos = Services.Field.Land.NearestOpen(Vector3.Lerp(Object.Position, _spawnPos, Homesick), Room);
            _isRunaway = false;
        }
        IsMove = false;
        Services.Hunt.RemoveMoveList(this);
        SpriteSorting();
    }

    public void StartRunAway(Vector3 roarer)
    {
        _isRunaway = true;
        Services.Particle.SpawnEffect(Define.EffectType.WarningEffect, Object)?.Position = _levelText.Object.Position;
        if (!IsMove)
        {
            _myAnim.Play("Run");
            Services.Hunt.AddMoveList(this);
        }
        Begin(GetRunAwayDir(roarer));
    }

    // --- Being hunted

    /// <summary>Around here it is struck.</summary>
    public Vector3 Middle => Object.Position.AddY(0.8f * Object.LocalScale.Y);

    /// <summary>It stays, and looks at who comes.</summary>
    public void Meet(bool isFromRight)
    {
        StopMove();
        IsMove = true;
        _dir = new(isFromRight ? 1 : -1, 0, 0);
        SetRotation();
    }

    public void Flinch()
    {
        Play("Hit");
        Services.Particle.SpawnEffect(Define.EffectType.Hit, Middle, Object.LocalScale);
    }

    public void Fall()
    {
        Play("Fall");
        Services.Particle.SpawnEffect(Define.EffectType.TribeBuildParticle, Object.Position, 1.4f * Object.LocalScale);
    }

    void Play(string anim)
    {
        if (_myAnim.IsEffective) _myAnim.Play(anim);
    }

    // --- Coming and going

    public void Kill() => Object.Active = false;

    public void Respawn() => Object.Active = true;

    /// <summary>It stands still while a group is put together for it.</summary>
    public void OnShow() => IsMove = true;

    public void OnClose() => IsMove = false;

    public void Hit()
    {
        if (IsTargeting) UI.ShowTextNotify("noti_text_9");
        else UI.ShowPopupUI<HuntTargetInfo_Popup>().SetTarget(this);
    }
}
