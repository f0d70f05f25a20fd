namespace Game;

/// <summary>The way to the field, and the hint that leads there.</summary>
public partial class UI_GameScene_Home
{
    const int HatchesForMap = 10;

    public static bool IsMapReady => Me.UnitCounter >= HatchesForMap;

    void On(Buttons button, Action action) => GetButton(button).AddButtonEvent(action, sound: false);

    public void TryOpenMap()
    {
        if (IsMapReady) OpenMap(Services.Game.StartHuntingTutorial);
        else UI.ShowHatchesNeeded(HatchesForMap);
    }

    void OpenMap(Action lesson)
    {
        Services.Game.ChangePlayMode(Define.PlayType.Field);
        ShowMapReddot(false);
        lesson();
    }

    public void ShowMapReddot(bool isShow) => GetButton(Buttons.MapBtn).Object.Child(0)!.Active = isShow;

    /// <summary>A hint flies to the map button, which from then on opens the map without conditions. It also waits while the HUD is hidden.</summary>
    public void ShowImpactReddot_Delay() => Services.Game.StartRoutine(ImpactCo());

    System.Collections.IEnumerator ImpactCo()
    {
        while (Services.Game.PlayType != Define.PlayType.Home || UI.IsShowPopup() || Services.Unit.GetAvailableUnitCount() <= 2
            || !GetButton(Buttons.MapBtn).Object.IsActive) yield return null;

        var target = GetButton(Buttons.MapBtn).Object.Rect!;
        var hint = new SceneObject("MapHint", Object);
        var rect = hint.Add<Rect>();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (target.AnchorMin, target.AnchorMax, target.Pivot);
        rect.SizeDelta = new Vector2(180);
        rect.AnchoredPosition = new Vector2(-Object.Rect!.Width, Object.Rect.Height) / 2;
        hint.Add<Image>().Sprite = Pictures.Load<Sprite>("LootSprite");
        hint.LocalScale = Vector3.Zero;

        On(Buttons.MapBtn, () =>
        {
            OpenMap(Services.Game.StartLootingTutorial);
            On(Buttons.MapBtn, () => OpenMap(Services.Game.StartHuntingTutorial));
        });
        yield return hint.ScaleTo(1.5f, 0.5f).Ease(Ease.OutBack);
        rect.AnchorTo(target.AnchoredPosition, 1).Ease(Ease.InBack);
        yield return hint.ScaleTo(1, 1).Ease(Ease.InBack);
        ShowMapReddot(true);
        hint.Destroy();
    }
}
