using System.Collections;

namespace Game;

/// <summary>How the shell breaks. An ordinary creature is out at once; a special one takes its time.</summary>
public partial class NewUnit_Popup
{
    const int Pieces = 8;
    static readonly Vector2 ShellPlace = new(0, 225), GroundPlace = new(0, 224);

    /// <summary>Where each piece of the shell lands. The last one is the bowl that stays.</summary>
    static readonly (Vector2 End, float Height, float Turn, float Seconds)[] Flights =
    [
        (new(357, 127), 300, -105, 0.32f), (new(246, 165), 300, -90, 0.34f), (new(-428, 138), 300, 105, 0.33f),
        (new(233, -31), 300, 45, 0.28f), (new(-431, 104), 300, 90, 0.31f), (new(40, -44), 200, 60, 0.26f), (new(-236, 151), 300, 30, 0.36f),
    ];

    Sequence? _eggPieceSeq;

    /// <summary>How a special egg rises while it cracks.</summary>
    Tween? _film;

    Routine? _cracking;
    Tween? _mutationTw;

    SceneObject Piece(int i) => GetImage(Images.EggPiece_0 + i).Object;

    /// <summary>The shell looks like the egg that the player has waited for, and its glow shines through the cracks.</summary>
    public void SetEgg(EggStatus egg)
    {
        var (resource, type) = (Pictures, egg.SpecialEgg);
        _glow = egg.GlowLevel < 0 ? Color.White : Color.Lerp(Util.SafeGet(Define.EggGlowColors, egg.GlowLevel), Color.White, 0.3f);
        resource.ApplyEggSprite(type, GetImage(Images.EggImage));
        for (var i = 0; i < Pieces; i++) resource.ApplyEggSprite(type, Piece(i).FindChild<Image>("Coat"));
    }

    void ShowPieces(bool isShown)
    {
        for (var i = 0; i < Pieces; i++) Piece(i).Active = isShown;
    }

    /// <summary>The pieces fly apart, and there it is.</summary>
    Sequence EggPieceEffect()
    {
        _eggPieceSeq?.Kill();
        for (var i = 0; i < Pieces; i++)
        {
            Piece(i).Rect!.AnchoredPosition = ShellPlace;
            Piece(i).LocalAngles = Vector3.Zero;
            Piece(i).LocalScale = Vector3.One;
        }
        var burst = Tweens.Sequence(this).Wait(0.05f);
        for (var i = 0; i < Flights.Length; i++)
        {
            var (piece, (end, height, turn, seconds)) = (Piece(i), Flights[i]);
            var jump = piece.Rect!.JumpTo(end, height, 1, seconds).Ease(Ease.Linear);
            if (i == 0) burst.Append(jump.OnStart(Break));
            else burst.Join(jump);
            burst.Join(piece.TurnTo(new Vector3(0, 0, turn), seconds).Ease(Ease.Linear))
                .Join(piece.ScaleTo(0.7f, seconds).Ease(Ease.Linear));
        }
        burst.OnComplete(() => _eggPieceSeq = null);
        return _eggPieceSeq = burst;
    }

    void Break()
    {
        Managers.Global.Sound.Play("hatch", 1);
        ShowCreature();
    }

    static void Roar() => Managers.Global.Sound.Play("baby roar", 0.8f);

    // --- What is special about it

    /// <summary>A mutation has made it stronger.</summary>
    public void ShowNewStat(Define.StatType type, int value)
    {
        var plus = GetTextMesh(Texts.PlusStatText);
        plus.Object.Active = true;
        var status = _unit.Info!.Status;
        var (now, gain, format, place) = type switch
        {
            Define.StatType.HP => (status.Hp, value * Status.HpModifier, "(+{0})\n\n ", new Vector2(-340, -121)),
            Define.StatType.Damage => (status.Damage, value, "\n(+{0})\n ", new Vector2(-340, -270)),
            Define.StatType.Speed => (status.Speed, value, "\n\n(+{0})", new Vector2(-340, -419)),
            _ => (0, 0, "", Vector2.Zero),
        };
        if (format != "")
        {
            SetStatText(type, now, Define.EggType.NORMAL, isNew: true);
            plus.Text = string.Format(format, gain);
        }
        GetImage(Images.MutationEffect).Object.Rect!.AnchoredPosition = place;
        AskBeforeBanishing();
        NewUnitEffect(isMutation: true);
    }

    /// <summary>Its egg has given it more than its parents had.</summary>
    public void ShowStatEgg(EggStatus egg)
    {
        var gain = egg.UnitInfo.Status;
        var plus = GetTextMesh(Texts.PlusStatText);
        plus.Text = $"(+{gain.Hp})\n(+{gain.Damage})\n(+{gain.Speed}) ";
        plus.Object.Active = true;
        NewUnitEffect(isMutation: false);
    }

    public void ShowNewSkinUnit()
    {
        AskBeforeBanishing();
        NewUnitEffect(isMutation: false);
    }

    void AskBeforeBanishing() => GetButton(Buttons.BanishBtn).AddButtonEvent(ShowKillPopup);

    /// <summary>The egg swells, cracks line by line and rises into the light, until it bursts.</summary>
    void NewUnitEffect(bool isMutation)
    {
        _statSet.Active = _buttonSet.Active = false;
        var ground = GetImage(Images.Shadow).Object;
        ground.Rect!.AnchoredPosition = Vector2.Zero;
        var entry = CollectNewTraits(_unit.Info!.Status.Skin);
        _eggPieceSeq?.Kill();
        HideCreature();
        LeaveNest(1.3f);
        _cracking = StartRoutine(EggBreakCo());
        _film = Tweens.Sequence(this)
            .Append(ground.ScaleTo(1.2f, 0.3f).Ease(Ease.OutBack))
            .Append(ground.Rect.AnchorY(GroundPlace.Y, 1).Ease(Ease.InSine)).Join(ground.ScaleTo(1, 1).Ease(Ease.InSine))
            .OnComplete(() => EggPieceEffect().OnComplete(() => Present(entry, isMutation)));
    }

    void Present((CollectionType Type, int Id)? entry, bool isMutation)
    {
        Roar();
        ShowCard(Awe);
        if (entry is { } trait) ShowNewCollection(trait.Type, trait.Id);
        if (entry is { Type: CollectionType.SkinLeg }) ShowLegs();
        if (!isMutation) return;
        var effect = GetImage(Images.MutationEffect).Object;
        effect.Active = true;
        _mutationTw = Stamp(effect, () => _mutationTw = Pulse(effect));
    }

    /// <summary>The bowl hides what is new, so it falls away behind the card.</summary>
    void ShowLegs()
    {
        var bowl = Piece(Pieces - 1);
        bowl.Rect!.AnchorY(-600, 0.4f).Delay(Awe + RiseSeconds).Ease(Ease.InSine);
        bowl.TurnTo(new Vector3(0, 0, 40), 0.4f).Delay(Awe + RiseSeconds).Ease(Ease.InSine);
    }

    /// <summary>Marks the card with a stamp, once that has arrived.</summary>
    Tween Stamp(SceneObject mark, Action done)
    {
        mark.LocalScale = Vector3.Zero;
        return Tweens.Sequence(mark).Wait(Awe + RiseSeconds).Call(() => mark.LocalScale = new Vector3(4))
            .Append(mark.ScaleTo(1, 0.2f).Ease(Ease.Linear)).OnComplete(done);
    }

    static Tween Pulse(SceneObject thing) => thing.ScaleTo(1.1f, 0.5f).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);

    IEnumerator EggBreakCo()
    {
        Managers.Global.Sound.Play("hatch", 1);
        var egg = GetImage(Images.EggImage).Object;
        egg.Active = true;
        ShowPieces(false);
        LightThroughCracks(0);
        yield return Util.GetWait(0.3f);
        for (var i = 0; i < Pieces - 1; i++)
        {
            Piece(i).Active = true;
            LightThroughCracks((i + 1f) / Pieces);
            Managers.Global.Sound.Play("egg crack", 0.4f + 0.08f * i);
            Util.Haptic(1);
            yield return Util.GetWait(0.12f);
        }
        Piece(Pieces - 1).Active = true;
        egg.Active = false;
        LightThroughCracks(1);
        yield return Util.GetWait(0.12f);
        GiveWay();
    }

    void GiveWay()
    {
        LevelUpEffect();
        _unit.Roar();
        Util.Haptic(2);
    }

    void BreakNow(Tween film)
    {
        if (_cracking is { IsRunning: true })
        {
            StopRoutine(_cracking);
            ShowPieces(true);
            GetImage(Images.EggImage).Object.Active = false;
            LightThroughCracks(1);
            GiveWay();
        }
        Tweens.Kill(EggStage);
        EggStage.ScaleTo(1, 0.2f);
        EggStage.Rect!.AnchorY(0, 0.2f);
        film.Complete();
    }

    /// <summary>It has the best of both parents: the shell gives way all at once.</summary>
    public void ShowBestStatUnit(Define.EggType type)
    {
        _eggPieceSeq?.Kill();
        _statSet.Active = _buttonSet.Active = false;
        HideCreature();
        LeaveNest(0.35f);
        ShowStats(type);
        GetImage(Images.EggImage).Object.Active = true;
        ShowPieces(false);
        StartRoutine(BestStatCo());
    }

    IEnumerator BestStatCo()
    {
        GetImage(Images.Shadow).Object.ScaleTo(1.1f, 0.1f).Ease(Ease.Linear).Loops(2, thereAndBack: true);
        yield return Util.GetWait(0.05f);
        ShowPieces(true);
        LightThroughCracks(1);
        Util.Haptic(2);
        yield return Util.GetWait(0.3f);
        GetImage(Images.EggImage).Object.Active = false;
        EggPieceEffect().OnComplete(() => Present(null, isMutation: false));
        LevelUpEffect();
    }

    void CloseMutationEffect()
    {
        _mutationTw?.Kill();
        GetImage(Images.MutationEffect).Object.Active = false;
    }
}
