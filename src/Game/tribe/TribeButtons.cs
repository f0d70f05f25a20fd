using static Game.UI_GameScene_Home;

namespace Game;

/// <summary>The tribe: its map, and its people.</summary>
sealed class TribeButtons : HomeButtons
{
    public override HomeButton[] Rows =>
    [
        new(Buttons.TribeBtn, UserPlayPhase.AFTER_LEVEL50_TRIBE)
        {
            Press = () =>
            {
                if (Services.Tribe.IsConnecting) return;
                UI.GetSceneUI<UI_GameScene_Home>().GetImage(Images.TribeReddot).Object.Active = false;
                Services.Tribe.MakeConnection();
            },
        },
        new(Buttons.TribeInfoBtn, UserPlayPhase.AFTER_LEVEL50_TRIBE)
        {
            Press = TribeDoor.Open,
            HasNews = TribeDoor.HasNews,
            Dot = Images.TribeInfoReddot,
            ChangedBy = [GameObserverType.Data.tribe],
        },
    ];
}
