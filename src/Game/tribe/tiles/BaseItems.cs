using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Goods that help the player's base.</summary>
static class BaseItems
{
    /// <summary>False, and the player hears of it, when there is none.</summary>
    public static bool Use(Define.ItemType item)
    {
        if (Me.GetItem(item) > 0)
        {
            Services.Tribe.Order(new UsePlayerBaseCommandWrapper { Command = new() { ItemType = (int)item } });
            return true;
        }
        UI.ShowTextNotify("shop_notenough_money");
        return false;
    }
}
