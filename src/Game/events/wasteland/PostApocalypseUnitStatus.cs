namespace Game;

/// <summary>How one of the player's groups fares, at the edge of the screen. A tap leads there.</summary>
public class PostApocalypseUnitStatus : UI_Base
{
    public enum Images { Fill }

    PostApocalypseUnitGroup unit = null!;

    public void Setting(Skin skin, PostApocalypseUnitGroup group, Action onTap)
    {
        unit = group;
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetUnitInfo(skin);
        Get<Button>()!.AddButtonEvent(onTap);
        this.SetListener(GameObserverType.Data.PAC_ChangeUnitStatus, UpdateUI);
        this.SetListener(GameObserverType.Game.TIMER, UpdateUI);
        UpdateUI();
    }

    void UpdateUI()
    {
        if (!unit.IsAlive || unit.IsDead)
        {
            Pictures.Destroy(Object);
            return;
        }
        HpBar.Fill(GetImage(Images.Fill), (float)(unit.TotalHP - unit.TotalHurt) / unit.TotalHP);
    }
}
