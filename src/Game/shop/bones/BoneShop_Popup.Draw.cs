using System.Collections;

namespace Game;

/// <summary>The draw itself: light runs over the skull, it opens, and out jump the prizes.</summary>
public partial class BoneShop_Popup
{
    const float OpenAngle = 45;
    const double Light = 0.8, Step = 0.06, Flourish = 0.5;

    SceneObject _boneTopPivot = null!, _boneBottom = null!, _starImgae = null!;
    Image _spotBone = null!, _spotLight = null!;
    SceneObject[] _itemPools = [];
    List<Item> resultItems = [];

    /// <summary>How the jaws open.</summary>
    public Curve ShineCurve { get; set; } = Curve.Parse("0,0 0.6,1.15 1,1");

    bool IsDrawing => GetImage(Images.Gacha).Object.Active;

    void FindDrawParts()
    {
        var overlay = GetImage(Images.Gacha).Object;
        (_boneTopPivot, _boneBottom, _starImgae) = (overlay.Part("BoneTopPivot"), overlay.Part("BoneBottom"), overlay.Part("Star"));
        (_spotBone, _spotLight) = (overlay.Part<Image>("SpotBone"), overlay.Part<Image>("SpotLight"));
        _itemPools = [.. overlay.Part("Prizes").Children];
        GetButton(Buttons.GachaClaimBtn).AddButtonEvent(EndDraw);
    }

    void ResetDraw()
    {
        ShowLight(-1);
        GetButton(Buttons.GachaClaimBtn).Object.Active = GetButton(Buttons.ItemOpenBtn).Object.Active = false;
        _spotBone.Object.Active = true;
        _boneTopPivot.Parent!.Active = _starImgae.Active = false;
        _boneTopPivot.LocalAngles = Vector3.Zero;
        foreach (var place in _itemPools) place.Active = false;
        GetImage(Images.Shadow).SetAlpha(0);
    }

    /// <summary>From −1 to 1: a gleam runs over the closed skull, and it grows bright behind it.</summary>
    void ShowLight(float offset)
    {
        _spotBone.Shine = offset;
        _spotLight.SetAlpha((offset + 1) / 2);
    }

    IEnumerator Draw(int count)
    {
        ResetDraw();
        GetImage(Images.Gacha).Object.Active = true;
        GetImage(Images.Shadow).FadeTo(1, Light).Ease(Ease.OutSine);
        var light = Tweens.Value(this, Light, t => ShowLight(2 * t - 1)).Ease(Ease.OutSine);
        var request = Api.BoneShopGacha(count == GachaRepository.ManyDraws);
        var isAnswered = false;
        request.OnResult((ok, reply) =>
        {
            isAnswered = true;
            if (ok) resultItems = Json.Read<List<Item>>(Json.ReadObject(reply)["results"]?.ToString() ?? "[]")!;
        });
        yield return light;
        yield return Wait.Until(() => isAnswered);
        if (!request.IsSuccess || resultItems.Count == 0)
        {
            GetImage(Images.Gacha).Object.Active = false;
            Refresh();
            yield break;
        }

        _spotBone.Object.Active = false;
        _boneTopPivot.Parent!.Active = true;
        yield return OpenSkull();
        yield return Reveal();
        GetButton(Buttons.GachaClaimBtn).Object.Active = true;
    }

    /// <summary>The closed skull rattles until somebody taps it.</summary>
    IEnumerator OpenSkull()
    {
        var isOpen = false;
        var tap = GetButton(Buttons.ItemOpenBtn);
        tap.Object.Active = true;
        tap.AddButtonEvent(() => isOpen = true);
        var rattling = StartRoutine(Rattle());
        yield return Wait.Until(() => isOpen);
        tap.Object.Active = false;
        rattling.Stop();
        Tweens.Kill(_boneBottom);
        Tweens.Kill(_boneTopPivot);
        yield return _boneTopPivot.TurnTo(new(0, 0, OpenAngle), 0.35).Ease(ShineCurve);
    }

    IEnumerator Rattle()
    {
        while (true)
        {
            yield return Wait.Seconds(0.3);
            _boneBottom.Shake(0.3, 3, 14, 50);
            yield return _boneTopPivot.Shake(0.3, 6, 16, 50);
        }
    }

    IEnumerator Reveal()
    {
        var delay = Step;
        var jumps = new List<Tween>();
        foreach (var (i, (prize, place)) in resultItems.Zip(_itemPools).Index())
        {
            place.Part<Image>("Icon").Sprite = Pictures.GetItemSprite(prize);
            if (prize is EggItem)
            {
                ShowStar(delay);
                yield return Wait.Seconds(delay + 2 * Flourish);
                _starImgae.Active = false;
                delay = 0;
            }
            foreach (var label in place.GetAllInChildren<Label>(inactive: true)) label.Text = $"{prize.Amount}";
            jumps.Add(PrizeRing.JumpOut(place, _spotBone.Object.Rect!.AnchoredPosition, PrizeRing.PlaceOf(i), delay));
            delay += Step;
        }
        foreach (var jump in jumps) yield return jump;
    }

    void ShowStar(double delay)
    {
        _starImgae.Active = true;
        (_starImgae.LocalScale, _starImgae.LocalAngles) = (Vector3.Zero, Vector3.Zero);
        _starImgae.ScaleTo(1, Flourish).Delay(delay).Ease(Ease.InSine).Loops(2, thereAndBack: true);
        _starImgae.TurnTo(new(0, 0, -180), Flourish).Delay(delay).Ease(Ease.InSine).Loops(2, thereAndBack: true);
    }

    void EndDraw()
    {
        GetImage(Images.Gacha).Object.Active = false;
        Refresh();
        foreach (var prize in resultItems.DistinctBy(item => item.Type)) UI.StartNewsLetterEffect(prize);
    }

    /// <summary>While something is drawn, the key taps what a finger would.</summary>
    public override void OnEscape()
    {
        if (!IsDrawing) base.OnEscape();
        else
        {
            Press(GetButton(Buttons.ItemOpenBtn));
            Press(GetButton(Buttons.GachaClaimBtn));
        }
    }
}
