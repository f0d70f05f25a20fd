namespace Game;

/// <summary>What each place of a tribe brings its members when the season ends.</summary>
public class TribeSeason_Ranking_Popup : HelpPopup
{
    /// <summary>Each season has an egg of its own.</summary>
    public override void FirstSetting()
    {
        base.FirstSetting();
        var egg = Pictures.GetEggSprite(TribeSeasons.EggOf(TribeSeasons.At(TimeManager.CurrentTime)));
        foreach (var picture in Object.GetAllInChildren<Image>(inactive: true))
            if (picture.Object.Name == "SeasonEgg") picture.Sprite = egg;
    }
}
