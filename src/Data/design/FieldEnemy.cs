namespace Game;

public enum FieldEnemyType
{
    NORMAL = 0,
    MINIGAME = 1,
}

/// <summary>One animal to hunt.</summary>
public class FieldEnemy
{
    public FieldEnemy() { }

    public FieldEnemy(int hp, int damage, float distance, int targetIndex, int targetType, int targetColor,
        FieldEnemyType fieldEnemyType)
    {
        HP = hp;
        Damage = damage;
        Distance = distance;
        TargetIndex = targetIndex;
        TargetType = targetType;
        TargetColor = targetColor;
        UnitType = fieldEnemyType;
    }

    public int HP { get; set; }
    public int Damage { get; set; }
    public float Distance { get; set; }

    /// <summary>Its place on the field.</summary>
    public int TargetIndex { get; set; }

    /// <summary>Its kind, 0 to 14; the remainder by 3 is its size. Gold prey has a kind for each map, from 1000 on.</summary>
    public int TargetType { get; set; }

    public int TargetColor { get; set; }
    public FieldEnemyType UnitType { get; set; }

    public int GetLevel() => Damage + HP / 10;

    /// <summary>The distance that travel times are worked out from.</summary>
    public float GetDistance() => Distance * Map.Pace;

    public float GetOriginDistance() => Distance;
}
