namespace Game;

/// <summary>A flash that covers the change to a new map.</summary>
public class NewMap_Popup : UI_Popup
{
    public enum Images { BG }

    public override void OnEscape() { }

    /// <summary>Clear for 5 seconds, covered from 5.8 to 7.3, and gone at 7.8.</summary>
    public void FadeAction(bool isColorBlack)
    {
        var flash = GetImage(Images.BG);
        flash.Color = (isColorBlack ? Color.Black : Color.White).SetAlpha(0);
        flash.FadeTo(1, 0.8f).Delay(5).Ease(Ease.InSine).OnComplete(() =>
            flash.FadeTo(0, 0.5f).Delay(1.5f).Ease(Ease.OutSine).OnComplete(ClosePopupUI));
    }
}
