using System.Collections;

namespace Game;

/// <summary>Shows the eggs that wait to hatch.</summary>
public class Incubator : Component, IHitCasting
{
    /// <summary>The first lessons wait for this egg, so it does not travel with others.</summary>
    const int LessonEgg = 3;

    const float Lift = 0.46f, FirstSwing = 5, SwingEvery = 10;

    readonly EggGlow _glow = new();
    SpriteView[] _sprites = [];
    int _eggPickupCount, _previousEggCount;
    bool _isLifted;

    static int _eggMaxCount => Define.IncubatorEggMaxCount;

    public void Init()
    {
        ShowLevel();
        _previousEggCount = Me.EggDatas.Count;
        RefreshEggSprites();
        StartRoutine(SwingCo());
        this.SetListener(GameObserverType.Data.EggDatas, RefreshEggSprites);
        this.SetListener(GameObserverType.Data.EggSkinChange, RefreshEggSprites);
    }

    public void ShowLevel()
    {
        _sprites = [.. Enumerable.Range(1, _eggMaxCount).Select(i => Object.Child(i)?.Child(0)?.Get<SpriteView>()).OfType<SpriteView>()];
        if (Me.IncubatorLevel == 0) return;
        Object.Child(0)!.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>($"Incubator_{Me.IncubatorLevel}");
        if (_isLifted) return;
        _isLifted = true;
        // From level 1 on the eggs lie higher.
        foreach (var slot in Object.Children.Skip(1)) slot.LocalPosition = slot.LocalPosition.AddY(Lift);
    }

    public void RefreshEggSprites()
    {
        _glow.Stop();
        var eggs = Me.EggDatas;
        for (var i = 0; i < _sprites.Length; i++)
        {
            var glow = _sprites[i].Object.Child(0)!;
            if (i >= eggs.Count)
            {
                Pictures.StopHomeSkinAnimation(_sprites[i]);
                _sprites[i].Sprite = null;
                glow.Active = false;
                continue;
            }
            Pictures.ApplyEggSprite(eggs[i].SpecialEgg, _sprites[i]);
            _glow.OnMutationGlowEffect(glow, eggs[i].GlowLevel);
            if (i < _previousEggCount) continue;
            _sprites[i].Object.LocalScale = Vector3.Zero;
            // Until then it is still on its way from the nest.
            _sprites[i].Object.ScaleTo(1, 0.3f).Delay(0.2f).Ease(Ease.OutBack);
        }
        _previousEggCount = eggs.Count;
    }

    IEnumerator SwingCo()
    {
        yield return Util.GetWait(FirstSwing);
        while (true)
        {
            EggSwingEffect();
            yield return Util.GetWait(SwingEvery);
        }
    }

    /// <summary>Eggs that are ready hop.</summary>
    void EggSwingEffect()
    {
        foreach (var (sprite, egg) in _sprites.Zip(Me.EggDatas))
            if (egg.GetRemainingTime() < 1)
                sprite.Object.MoveLocalY(sprite.Object.LocalPosition.Y + 0.2f, 0.3f)
                    .Delay(Device.Random.NextSingle() * 0.3f).Loops(2, thereAndBack: true);
    }

    // --- Taking eggs in

    /// <summary>Eggs on their way have their places already.</summary>
    public bool IsFull() => Me.EggDatas.Count + _eggPickupCount >= _eggMaxCount;

    public int GetEggPickupCount() => _eggPickupCount;

    /// <summary>Says whether the egg is on its way.</summary>
    public bool AddEgg(Egg egg)
    {
        if (egg.IsWaiting) return false;
        var game = Managers.Game!;
        if (Me.EggDatas.Exists(held => held.Id == egg.Status.Id) || IsFull())
        {
            game.UI.ShowPopupUI<TextNoti_Popup>().SetStringType(0, isAutoClose: true);
            Log.Warning("Incubator is Full!!");
            return false;
        }
        game.Input.IsEggSelected = true;
        _eggPickupCount++;
        egg.MyNest.PickupEgg = true;
        Util.Haptic(1);
        var move = egg.Status.Id == LessonEgg ? Api.EggMoveToIncubator_Tutorial(egg.MyNest.NestId) : Api.EggMoveToIncubator(egg.MyNest.NestId, egg);
        move.OnResult((ok, _) =>
        {
            if (--_eggPickupCount == 0) Services.Input.IsEggSelected = false;
            if (ok) TakeIn(egg);
            else egg.MyNest.PickupEgg = false;
        });
        return true;
    }

    void TakeIn(Egg egg)
    {
        if (_eggPickupCount == 0) Managers.Global.Sound.Play("egg pickup", 0.6f);
        egg.PickUp().OnComplete(() =>
        {
            egg.MyNest.PickupEgg = false;
            Pictures.Destroy(egg.Object);
        });
    }

    public void ShowIncubatorPopup() => UI.ShowPopupUI<Incubator_Popup>();

    // --- Upgrading

    public bool IsPossibleUpgrade() =>
        Breeding.CanPay(Me, Constants.IncubatorUpgradeItemValue, Me.IncubatorLevel + 1);

    public void Upgrade() => Api.UpgradeIncubator().OnResult((ok, _) =>
    {
        if (!ok) return;
        ShowLevel();
        UI.RemovePopup<IncubatorUpgrade_Popup>();
        UI.ShowPopupUI<TextNoti_Popup>().IncubatorUpgradeNoti(Me.IncubatorLevel);
        UI.GetSceneUI<UI_GameScene_Home>().RefreshReddot_NestOverview();
    });

    public void Hit() => ShowIncubatorPopup();
}
