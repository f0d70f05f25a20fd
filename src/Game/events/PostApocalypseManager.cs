namespace Game;

/// <summary>The wasteland's stages.</summary>
public class PostApocalypseManager : Component
{
    /// <summary>The creatures chosen for the next group.</summary>
    public List<int> chooseUnitList { get; set; } = [];

    public void Init() { }

    public void Setting() { }

    public void SetStage() { }

    public void StageStart() { }

    public void SetCurrentStageInfo(string reply) { }

    public void ClearMap() { }

    /// <summary>Whether the creature is out there already.</summary>
    public bool CheckSpawnedUnit(int unitId) => false;
}
