using System.Collections;

namespace Game;

/// <summary>The stage on which last week's winners stand.</summary>
public class Contest : Component, IHitCasting
{
    const float NameSize = 30;

    /// <summary>Where the winners stand, and how long a name may be on the front of each block.</summary>
    static readonly (Vector3 Position, float Scale, int Order, float Room)[] Places =
        [(new(0, 0.985f, 0), 0.24f, 1003, 145), (new(-0.95f, 0.759f, 0), 0.18f, 1002, 92), (new(0.9f, 0.643f, 0), 0.18f, 1001, 92)];

    /// <summary>One for each place.</summary>
    public List<Label> _userNameTexts { get; set; } = [];

    readonly List<ZorvikBase> _figures = [];

    /// <summary>The contest whose winners are up there.</summary>
    int? _shown;

    protected override void OnStart()
    {
        AskForWinners();
        this.SetListener(GameObserverType.Game.DAILY, AskForWinners);
    }

    void AskForWinners() => Api.GetContestLastWinner().OnResult((ok, text) =>
    {
        if (!ok || !IsAlive || Json.ReadObject(text)["ContestResult"]?.ToObject<ContestResult>() is not { } result || result.Id == _shown) return;
        _shown = result.Id;
        StartRoutine(ShowCo(result));
    });

    void Clear()
    {
        foreach (var figure in _figures) Pictures.Destroy(figure.Object);
        _figures.Clear();
        foreach (var name in _userNameTexts) name.Object.Active = false;
    }

    IEnumerator ShowCo(ContestResult result)
    {
        yield return Util.GetWait(0.5f);
        Clear();
        foreach (var (winner, place, name) in result.Winners.Zip(Places, _userNameTexts))
        {
            var figure = Services.Unit.GetZorvikBase(winner.Skin, Define.ZorvikBaseType.Unit);
            _figures.Add(figure);
            figure.Object.SetParent(Object, keepWorld: false);
            figure.Object.LocalPosition = place.Position;
            figure.Object.LocalScale = new Vector3(place.Scale);
            figure.SetSortingOrder(place.Order);
            (name.Text, name.Size) = (winner.UserName, NameSize);
            name.Size = Math.Min(NameSize, NameSize * place.Room / name.PreferredWidth);
            name.Object.Active = true;
        }
    }

    public void Hit()
    {
        Object.ScaleTo(1.8f, 0.1f).Ease(Ease.Linear).Loops(2, thereAndBack: true);
        if (Milestones.HasReached(UserPlayPhase.AFTER_HATCH50_CONTEST)) UI.ShowPopupUI<Contest_Main_Popup>();
    }
}
