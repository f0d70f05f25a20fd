using Zorvik.Tribe.Battle.Shared.Models.Event;

namespace Game;

/// <summary>How a group looks: its creature, its names, its bar and its way.</summary>
public partial class TribeUnitGroup
{
    /// <summary>Runes that make a group small, or large.</summary>
    const int SmallRune = 20, LargeRune = 21;

    static readonly string[] Rings = ["Tribe_Ring_Own", "Tribe_Ring_Mate", "Tribe_Ring_Enemy"];

    /// <summary>Above its bar, and where there is none.</summary>
    static readonly Vector3[] tribalClashPointTextOffset = [new(0, 2.85f, 0), new(0, 2.75f, 0)];

    /// <summary>So far names may reach toward a neighbour, and so wide is the emblem before the tag.</summary>
    const float Toward = 0.5f, EmblemWidth = 0.5f;

    ZorvikBase? _zorvikBase;
    SceneObject _body = null!, _view = null!, _shadow = null!, _dust = null!;
    Label _lvText = null!, _nameText = null!, _tribeTagText = null!, _tribalClashPointText = null!;
    Sprite_TribeSymbol _tribeSymbol = null!;
    HpBar _hpBar = null!;

    /// <summary>Turning it turns the creature.</summary>
    SceneObject _zorvikBaseParent = null!;

    /// <summary>Its names and its bar.</summary>
    public SceneObject Marks => _view.Child("Marks")!;

    protected override void OnCreate()
    {
        _body = Object.Child("Body")!;
        _view = _body.Child("View")!;
        _zorvikBaseParent = _view.Part("ZorvikBaseParent");
        (_shadow, _dust) = (_view.Part("Shadow"), _zorvikBaseParent.Child("Dust")!);
        (_lvText, _nameText) = (Part<Label>("LvText"), Part<Label>("NameText"));
        (_tribeTagText, _tribalClashPointText) = (Part<Label>("TribeTagText"), Part<Label>("TribalClashText"));
        (_tribeSymbol, _hpBar) = (Object.GetInChildren<Sprite_TribeSymbol>(inactive: true)!, Object.GetInChildren<HpBar>(inactive: true)!);
    }

    public void SetZorvikBase(ZorvikBase figure)
    {
        _zorvikBase = figure;
        figure.SetParnetAndTransform(_zorvikBaseParent);
        figure.SettingLayer(Layers.Get("TribeLayer3") ?? 0);
        ApplyZorvikScaleByRune();
    }

    void ApplyZorvikScaleByRune()
    {
        bool Has(int rune) => RuneComponentData.Runes?.Exists(one => one.RuneId == rune) == true;

        var (size, shadow) = Has(SmallRune) ? (0.8f, 0.5f) : Has(LargeRune) ? (1.2f, 0.7f) : (1, 0.6f);
        _zorvikBaseParent.LocalScale = new(size);
        _shadow.LocalScale = new(shadow, shadow, 1);
    }

    /// <summary>One of many on a tile, or about to fight, it may be hidden.</summary>
    public void ActiveGroup(bool isActive)
    {
        if (isActive) Object.LocalScale = Vector3.One;
        _body.Active = isActive;
    }

    public bool IsActiveGroup => _body.Active;

    /// <summary>The camera has it in view. What nobody sees neither moves its limbs nor is drawn.</summary>
    public void SetSeen(bool isSeen)
    {
        if (_view.Active == isSeen) return;
        _view.Active = isSeen;
        if (isSeen) DoAnim(IsMoving ? "Run" : Services.TribeGroup.IsUnitGathering(this) ? "Eat" : "Idle");
    }

    public void DoAnim(string anim)
    {
        if (IsActiveGroup) _zorvikBase?.DoAnim(anim);
    }

    // --- The way

    /// <summary>The player sees where the own groups go, and those of the tribe.</summary>
    void SetArrow()
    {
        if (!IsMyGroup && (string.IsNullOrEmpty(EntityData.TribeId) || !IsMyTribeGroup)) return;
        ShowArrow(_path, isMine: IsMyGroup);
    }

    // --- Names

    /// <summary>Of several groups of one owner that stand together, only one carries the name.</summary>
    public bool IsNamed
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            PlaceNames();
        }
    } = true;

    /// <summary>-1 when somebody stands to the right, 1 when to the left. Names then reach out to the other side.</summary>
    public int Side
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            PlaceNames();
        }
    }

    /// <summary>So high are the names of those who stand before it, and so far behind them it stands.</summary>
    public (float Names, float Distance) Front { get; set; }

    public void SetGroupName()
    {
        var side = TribeNames.SideOf(EntityData);
        _view.Child("Ring")!.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>(Rings[side]);
        _lvText.Text = $"Lv{Level}";
        if (IsWild) SetDog();
        else MainThread.Post(() => ShowOwner().Forget());
    }

    /// <summary>It belongs to nobody, so there is only its level.</summary>
    void SetDog()
    {
        PlaceNames();
        (_lvText.Color, _lvText.OutlineColor, _lvText.Size) = (Color.White, TribeNames.Dark, _nameText.Size);
    }

    async Task ShowOwner()
    {
        var owner = await TribeDataManager.GetPlayerAsync(EntityData.UserId ?? "");
        var tribe = string.IsNullOrEmpty(EntityData.TribeId) ? null : await TribeDataManager.GetTribeInfoAsync(EntityData.TribeId);
        if (!IsAlive) return;
        TribeNames.Write(_nameText, owner?.Name ?? "");
        _tribeTagText.Text = string.IsNullOrEmpty(tribe?.TribeTag) ? "" : $"[{tribe.TribeTag}]";
        foreach (var label in new[] { _nameText, _tribeTagText, _lvText }) TribeNames.Paint(label, EntityData);
        if (tribe != null) _tribeSymbol.SetSymbolData(tribe.TribeSymbol);
        PlaceNames();
    }

    void PlaceNames()
    {
        _nameText.Object.Active = IsNamed && !IsWild;
        _tribeSymbol.Object.Active = _tribeTagText.Object.Active = IsNamed && !IsWild && _tribeTagText.Text != "";
        if (!_nameText.Object.Active) _lvText.Object.LocalPosition = _lvText.Object.LocalPosition with { X = 0 };
        else TribeNames.Line(_lvText, _nameText);
        if (_tribeTagText.Object.Active) RepositionTribeSymbol();
        PlacePoints();
        Marks.Child("Names")!.LocalPosition = new(Side * MathF.Max(0, HalfWidth - Toward), 0, 0);
    }

    /// <summary>Of its names, on the side of the neighbour.</summary>
    float HalfWidth
    {
        get
        {
            static float Half(Label label) => label.PreferredWidth * label.Object.LocalScale.X / 2;

            if (!_nameText.Object.Active) return Half(_lvText);
            var tag = !_tribeTagText.Object.Active ? 0 : Half(_tribeTagText) + (Side > 0 ? EmblemWidth : 0);
            return MathF.Max(Half(_lvText) + Half(_nameText), tag);
        }
    }

    void RepositionTribeSymbol() => Util.SetSymbolPosition(_tribeTagText, _tribeSymbol.Object, new Vector3(-0.42f, 0.1f, 0) * Marks.LocalScale.X);

    public void SetTribalClashPointTextActive()
    {
        if (DataRepository.Event.IsOngoing(EventType.TribalClash) && !IsWild) MainThread.Post(() => ShowPoints().Forget());
    }

    async Task ShowPoints()
    {
        if (await TribeDataManager.GetEventUserAsync(EntityData.UserId ?? "") is EventUserPoint points && IsAlive) SetTribalClashPointText(points.Point);
    }

    public void SetTribalClashPointText(int point)
    {
        _tribalClashPointText.Text = $"<sprite name=TRC_Icon>{(point == 0 ? "-" : point)}";
        PlacePoints();
    }

    /// <summary>They are the owner's, and stand where the name does.</summary>
    void PlacePoints() => _tribalClashPointText.Object.Active = IsNamed && !IsWild && _tribalClashPointText.Text != ""
        && DataRepository.Event.IsOngoing(EventType.TribalClash);

    // --- Hit points

    public void ShowHPBar()
    {
        _hpBar.Show(Hp / MaxHp);
        _tribalClashPointText.Object.LocalPosition = tribalClashPointTextOffset[0];
    }

    public void CloseHPBar()
    {
        _hpBar.Close();
        _tribalClashPointText.Object.LocalPosition = tribalClashPointTextOffset[1];
    }

    /// <summary>A scratch is not worth a bar.</summary>
    public void CheckHurt()
    {
        if (TotalHurt < 1) CloseHPBar();
        else ShowHPBar();
    }

    public Vector3 BarPosition => _hpBar.Object.Position;

    // --- Order

    public override void SortingSprites()
    {
        _zorvikBase?.SetSortingOrder(TribeSorting.Order(Object.Position.Y, 70));
        Marks.Get<SortGroup>()!.Order = TribeSorting.Order(Object.Position.Y, TribeSorting.Above);
    }
}
