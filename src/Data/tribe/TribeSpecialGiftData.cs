namespace Game;

/// <summary>The tribe's chest, which grows with every gift claimed.</summary>
public class TribeSpecialGiftData
{
    /// <summary>As last stored; what has been gathered since may reach further.</summary>
    public int Level { get; set; }

    /// <summary>Gathered since that level.</summary>
    public int Exp { get; set; }
    public DateTimeOffset LevelUpDate { get; set; }

    public int GetLevel() => DataRepository.Instance.Tribes.GetChestLevel(GetTotalExp());

    /// <summary>Experience inside the level reached.</summary>
    public int GetExpProgress() => (int)DataRepository.Instance.Tribes.GetChestExp(GetTotalExp());

    long GetTotalExp() => Exp + Enumerable.Range(0, Level).Sum(level => (long)DataRepository.Instance.Tribes.GetChestThreshold(level));
}
