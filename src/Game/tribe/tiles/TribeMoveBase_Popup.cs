using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Moves the player's base to the tile: a few times a day for nothing, then for tickets.</summary>
public class TribeMoveBase_Popup : TileQuestion
{
    public enum Buttons { BGExitBtn, YBtn, NBtn }
    public enum Images { TouchGuard }
    public enum Texts { FreeText, ItemRemainText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YBtn).AddButtonEvent(YesButton);
        GetButton(Buttons.NBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        var (used, free) = (Me.DailyCount.FreeBaseMoveCount, DataRepository.Instance.TribeData.PlayerBaseMoveFree);
        GetTextMesh(Texts.FreeText).Object.Active = used < free;
        GetTextMesh(Texts.ItemRemainText).Object.Active = used >= free;
        GetTextMesh(Texts.FreeText).Text = $"{used}/{free}";
        GetTextMesh(Texts.ItemRemainText).Text = $"({Me.GetItem(Define.ItemType.BaseMoveTicket)})";
    }

    /// <summary>Whether there is still a ticket, the server knows best.</summary>
    void YesButton()
    {
        Services.Tribe.Order(new MovePlayerBaseCommandWrapper { Command = new() { Position = Tile.Pos } });
        Exit();
    }
}
