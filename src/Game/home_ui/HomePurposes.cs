namespace Game;

/// <summary>Nests, the ice box, and farewells.</summary>
sealed class HomePurposes : ChoosePurposes
{
    public override Dictionary<Define.ChooseType, ChoosePurpose> Rows => new()
    {
        [Define.ChooseType.Nest] = new() { Question = AskForNest, WantsTap = true, OnYes = question => MoveIn(question, isOverview: false), Pick = ShowCard },
        [Define.ChooseType.NestOverview] = new() { Question = AskForNest, WantsTap = true, OnYes = question => MoveIn(question, isOverview: true) },
        [Define.ChooseType.NestUnset] = new() { Question = Text("nest_unset_noti"), WantsTap = true },
        [Define.ChooseType.AutoFillWarning] = new() { Question = WarnOfSorting, WantsTap = true },
        [Define.ChooseType.GreenPheromone] = new()
        {
            OnYes = _ => { },
            Pick = unit =>
            {
                UI.GreenPheromone?.SetUnit(unit);
                if (UI.UnitChoose is { } picker) UI.ClosePopupUI(picker);
            },
        },
        [Define.ChooseType.GoldenPheromoneWarning] = new() { Question = Text("golden_pheromone_warning"), WantsTap = true },
        [Define.ChooseType.PheromoneLoss] = new() { Question = Text("pheromone_loss"), WantsTap = true },
        [Define.ChooseType.PheromoneAuto] = new() { Question = Text("pheromone_auto_loss"), WantsTap = true },

        [Define.ChooseType.FavoriteCheck] = new() { Question = Text("selectq_4") },
        [Define.ChooseType.Banish] = Farewell(question => Banish(question, UI.Unitinfo, isFromCard: true)),
        [Define.ChooseType.NewUnitBanish] = Farewell(question => Banish(question, UI.newUnit, isFromCard: false)),
        [Define.ChooseType.MultiBanish] = Farewell(question =>
        {
            question.Close();
            UI.AllUnit?.MultiBanish();
        }),

        [Define.ChooseType.FreezeUnit] = new()
        {
            Question = Text("selectq_1"),
            OnYes = Freeze,
            Limit = () => Math.Min(Me.IceBoxCount, Me.IceUnitDatas.Count) - Me.IceUnitDatas.Count(unit => unit != null),
            FullText = "freeze_max_noti",
            PassesNests = true,
            TakesFavorites = true,
        },
        [Define.ChooseType.MeltUnit] = new() { Question = Text("selectq_3"), OnYes = Melt },
        [Define.ChooseType.MultiMelt] = new() { Question = Text("icebox_multi_melt") },
    };

    static ChoosePurpose Farewell(Action<SelectQ_Popup> yes) =>
        new() { Question = Text("selectq_2"), Yes = "banish", No = "return_text", IsDanger = true, OnYes = yes };

    // --- Nests

    static string AskForNest() => Words.GetText(
        Services.Breed is { CurrentNest: { } nest } breed && breed.CheckIsActiveEffet(nest) ? "nest_unset_noti" : "selectq_1");

    internal static string WarnOfSorting() => Words.GetDynamicText("nest_overview_auto_fill_warning",
        Words.GetText(NestAutoFillSetting_Popup.NameOf((Define.NestAutoFillSort)Settings.NestAutoFillSort)));

    static void ShowCard(Unit unit) => UI.ShowPopupUI<SelectNestUnit_Popup>().SetUnit(unit);

    static void MoveIn(SelectQ_Popup question, bool isOverview) => Services.Breed.CurrentNest!.MoveIn(question.Unit!, ok =>
    {
        if (!ok)
        {
            question.AskAgain();
            return;
        }
        question.Close(UI.SelectNestUnit, UI.UnitChoose, isOverview ? null : UI.Nest);
        if (!isOverview) Services.Breed.ShowCurrentNestPopup();
    });

    // --- Farewells

    static void Banish(SelectQ_Popup question, UI_Popup? card, bool isFromCard)
    {
        var unit = question.Unit!;
        question.Send(Api.RemoveUnit([unit.UnitId]), _ =>
        {
            if (unit.Info is { } info) Me.RemoveUnit(info);
            question.Close(card);
            Services.Unit.RemoveUnit_Client(unit, isBoneEffect: true);
            if (UI.AllUnit is { Object.IsActive: true } list) list.RefreshUI(true);
            if (isFromCard && UI.newUnit != null) Services.Game.ShowSavedCam();
        });
    }

    // --- The ice box

    static void Freeze(SelectQ_Popup question)
    {
        var (unit, place) = (question.Unit!, Services.Unit.IceboxIndex);
        question.Send(Api.FreezeUnit([unit.UnitId], [place]), _ =>
        {
            if (unit.Info is { } info) Me.FreezeUnit([info], [place]);
            Services.Unit.RemoveUnit_Client(unit, isBoneEffect: false);
            question.Close(UI.UnitChoose);
        });
    }

    static void Melt(SelectQ_Popup question)
    {
        var place = Services.Unit.IceboxIndex;
        if (Me.IceUnitDatas.ElementAtOrDefault(place) is not { Id: var id }) return;
        question.Send(Api.MeltUnit([id], [place]), _ =>
        {
            if (Me.IceUnitDatas[place] is { } info) Me.MeltUnit([info], [place]);
            Services.Unit.Ice_SpawnUnit([id]);
            question.Close();
        });
    }
}
