namespace Game;

/// <summary>The egg that lies in the nest. Nothing more can be done for the pair until it has been picked up.</summary>
public partial class Nest_Popup
{
    const float Hop = 0.15f;

    SceneObject EggPicture => GetImage(Images.EggImage).Object;

    void ShowEgg()
    {
        var egg = _currentNest is { IsEmptyEgg: false, IsLove: false, PickupEgg: false } nest ? nest.GetNestData().EggStatus : null;
        var isNew = egg != null && !EggPicture.Active;
        EggPicture.Active = egg != null;
        if (egg != null) Pictures.ApplyEggSprite(egg.SpecialEgg, GetImage(Images.EggImage));
        if (!isNew || _wanted == null) return;
        // The words about the busy pair would lie over it.
        UI.RemovePopup<TextNoti_Popup>();
        AskForEgg();
    }

    /// <summary>As in the yard: it goes to the incubator, and the pair has time again.</summary>
    public void PickUpEgg()
    {
        if (_currentNest?.Object.GetInChildren<Egg>() is { IsValidTouch: true } egg && Services.Breed.SetEggStatusToIncubator(egg)) ShowEgg();
    }

    /// <summary>The notice stays below the egg that it speaks of.</summary>
    void AskForEgg()
    {
        UI.ShowPopupUI<TextNoti_Popup>().SetStringBelow(Words.GetText(EggFirst), EggPicture);
        EggPicture.PunchScale(new Vector3(Hop), 0.6f, 4);
    }
}
