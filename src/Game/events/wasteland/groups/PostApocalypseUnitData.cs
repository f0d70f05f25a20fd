namespace Game;

/// <summary>
/// A creature in the wasteland: one of the player's, or an enemy. What happens to it there leaves the one at home as it was,
/// until the server says otherwise.
/// </summary>
public class PostApocalypseUnitData : IPostApocalypseInfoable
{
    /// <summary>0 for enemies.</summary>
    public int UnitId { get; }
    public string Name { get; } = "";
    public int Hp { get; }
    public int Damage { get; }
    public int Speed { get; }

    /// <summary>All that it has suffered so far.</summary>
    public int Hurt { get; set; }

    public int currentHurt { get; set; }
    public Skin Skin { get; } = new();
    public int UnitLv { get; }

    public PostApocalypseUnitData(int unitId)
    {
        UnitId = unitId;
        if (Services.Unit.GetUnit(unitId)?.Info is not { } info) return;
        (Name, Hp, Damage, Speed) = (info.Name, info.Status.Hp, info.Status.Damage, info.Status.Speed);
        (Hurt, Skin, UnitLv) = (info.Status.Hurt, info.Status.Skin, info.Status.Level);
    }

    /// <summary>An enemy, as strong as its stage.</summary>
    public PostApocalypseUnitData()
    {
        var stage = Services.postApocalypse;
        (Hp, Damage) = (stage.postApocalypseState.UnitHp, stage.postApocalypseState.UnitDamage);
        Speed = PostApocalypseDefine.GetEnemyUnitSpeed(stage.Progress.Stage);
        Skin = Skin.GetRandomSkin();
        UnitLv = Damage + Hp / 10 + Speed;
    }

    public int GetCurrentHP() => Hp - Hurt;

    public void ResetHurt() => currentHurt = 0;
}
