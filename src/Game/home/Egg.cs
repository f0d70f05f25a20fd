namespace Game;

/// <summary>An egg on a nest, waiting to be tapped.</summary>
public class Egg : Component, IHitCasting, IWaitingResponse
{
    const int AboveAll = 20000;

    SpriteView _glowSprite = null!, _eggSprite = null!;

    public EggStatus Status { get; private set; } = null!;

    public Nest MyNest { get; private set; } = null!;

    public bool IsValidTouch;

    /// <summary>Its way to the incubator is waiting to be sent.</summary>
    public bool IsWaiting { get; set; }

    /// <summary>An egg wins a tap over its nest.</summary>
    public int CastOrder => 5;

    public void SetEggStatus(EggStatus status)
    {
        Status = status;
        _glowSprite = Object.Child(0)!.Get<SpriteView>()!;
        _eggSprite = Object.Child(1)!.Get<SpriteView>()!;
        SetEggSprite();
        this.SetListener(GameObserverType.Data.EggSkinChange, SetEggSprite);
    }

    public void SetEggSprite() => Pictures.ApplyEggSprite(Status.SpecialEgg, _eggSprite);

    public void SetNest(Nest nest)
    {
        MyNest = nest;
        Object.Position = nest.Object.Position.AddY(-0.4f);
        Object.SetParent(nest.Object);
        Object.LocalScale = Vector3.One;
    }

    public void ShowGlow(int glowLevel)
    {
        _glowSprite.Object.Active = true;
        EggGlow.Pulse(_glowSprite.Object, glowLevel);
    }

    /// <summary>Leaves the nest for the incubator, where it appears while it shrinks here.</summary>
    public Tween PickUp()
    {
        MyNest.GetEgg();
        IsValidTouch = false;
        Object.MoveTo(Services.Breed.Incubator.Object.Position, 0.3f).Ease(Ease.InSine);
        return Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
    }

    public void OnWaitingResponse()
    {
        (_glowSprite.Order, _eggSprite.Order) = (AboveAll - 1, AboveAll);
        Object.ScaleTo(1.15f, 0.2f);
    }

    public void OnResponse() { }

    public void Hit()
    {
        if (IsValidTouch) Services.Breed.SetEggStatusToIncubator(this);
    }
}
