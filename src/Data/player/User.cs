namespace Game;

/// <summary>One player, as the server keeps it.</summary>
public class User
{
    public DailyCount DailyCount { get; set; } = new();
    public Record Record = new();
    public Map Map { get; set; } = new();
    public int UnitCounter { get; set; }
    public int IncubatorLevel { get; set; }
    public bool AccountLink { get; set; }
    public List<UnitInfo> UnitDatas { get; set; } = [];
    public List<NestData> NestDatas { get; set; } = [];
    public MutantBossData? MutantBossData { get; set; }
    public Collection? Collections { get; set; }
    public QuestContainer? Quests { get; set; }
    public UserFieldQuest? UserFieldQuest { get; set; }
}
