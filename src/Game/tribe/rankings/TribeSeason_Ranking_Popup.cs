namespace Game;

/// <summary>What each place of a tribe brings its members when the season ends.</summary>
public class TribeSeason_Ranking_Popup : HelpPopup
{
    public enum Transforms { Prizes }

    public override void FirstSetting()
    {
        base.FirstSetting();
        var egg = TribeSeasons.EggOf(TribeSeasons.At(TimeManager.CurrentTime));
        foreach (var prize in DataRepository.Instance.Tribes.SeasonPrizes)
        {
            var row = Assets.Instantiate("SeasonRow", GetObject(Transforms.Prizes))!;
            foreach (var item in TribeSeasons.ItemsOf(prize, egg))
            {
                var thing = Assets.Instantiate("SeasonThing", row)!;
                thing.Get<Image>()!.Sprite = Pictures.GetItemSprite(item);
                thing.GetInChildren<Label>()!.Text = $"{item.Amount}";
            }
        }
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
        foreach (var (i, row) in GetObject(Transforms.Prizes).Children.SkipLast(1).Index())
        {
            row.Active = places[i].Any();
            if (row.Active) row.Part<Label>("Place").Text = string.Join(" – ", new[] { places[i].First(), places[i].Last() }.Distinct());
        }
    }
}
