namespace Game;

/// <summary>What each place of a tribe brings its members when the season ends.</summary>
public class TribeSeason_Ranking_Popup : HelpPopup
{
    public enum Transforms { Prizes }

    /// <summary>Each season has an egg of its own.</summary>
    public override void FirstSetting()
    {
        base.FirstSetting();
        var egg = Pictures.GetEggSprite(TribeSeasons.EggOf(TribeSeasons.At(TimeManager.CurrentTime)));
        foreach (var picture in Object.GetAllInChildren<Image>(inactive: true))
            if (picture.Object.Name == "SeasonEgg") picture.Sprite = egg;
    }

    public override void Init()
    {
        base.Init();
        Api.GetTribeLeaderBoard(Define.TribeLeaderBoardType.TowerPointTribe, Me.TribeId ?? "").OnResult((ok, text) =>
        {
            if (ok && IsAlive) ShowPlaces((int?)Json.ReadObject(text)["tribes"] ?? 0);
        });
    }

    /// <summary>Among few tribes, some rows have no place. The last one is for members who have no part in it.</summary>
    public void ShowPlaces(int tribes)
    {
        var places = Enumerable.Range(1, tribes).ToLookup(rank => TribeSeasons.RowOf(TribeSeasons.PlaceOf(rank, tribes)));
        foreach (var (i, row) in GetTransform(Transforms.Prizes).Children.SkipLast(1).Index())
        {
            row.Active = places[i].Any();
            if (row.Active) row.FindChild("Place")!.Get<Label>()!.Text = string.Join(" – ", new[] { places[i].First(), places[i].Last() }.Distinct());
        }
    }
}
