using System.Collections;

namespace Game;

/// <summary>The scenery of the field map: its ground, the player's nest on it, and what flies over it.</summary>
public class FieldManager : Component
{
    const float FlightSeconds = 30, ClearAfter = 10;

    /// <summary>Seconds between two sounds of the land.</summary>
    const int LeastSilence = 7, MostSilence = 18;

    static readonly (Vector3 From, Vector3 To)[] _flyStartPos = [(Over(120, 150), Over(-120, -150)), (Over(-120, 150), Over(120, -150))];

    /// <summary>What battles and former maps have left behind.</summary>
    readonly List<SceneObject> _battleTrace = [];
    SceneObject? _outOBJ, _fly;
    FieldLight? _light;
    Routine? _airCo;
    SpriteView? _nestSkin, _eggSkin;
    TaskUtil.TaskMethod? _earlyClearBattleTraceCo;

    /// <summary>The root of the map; all that stands in the field belongs to it.</summary>
    public SceneObject FieldSet { get; private set; } = null!;

    public FieldLand Land { get; private set; } = null!;

    static Vector3 Over(float x, float depth) =>
        new(x, Define.FieldPosOffSet.Y + Define.FieldMoveOffSet.Y * depth, Define.FieldMoveOffSet.Z * depth);

    static int Level => Math.Clamp(Me.Map.Level, 0, Define.MapMaxLevel - 1);

    static bool HasBoss => Me.Map.Level < Define.MapMaxLevel;

    public void Init() => BuildMap();

    void BuildMap()
    {
        FieldSet = Pictures.Instantiate($"FieldSet_{Level}") ?? new SceneObject($"FieldSet_{Level}");
        Land = FieldSet.GetOrAdd<FieldLand>();
        _outOBJ = Pictures.Instantiate($"OutOBJ_{Level}");
        _nestSkin = _eggSkin = null;
        UpdateHomeSkin();
    }

    public void OnOffField(Define.PlayType type)
    {
        var game = Managers.Game!;
        if (type == Define.PlayType.Field)
        {
            FieldSet.Active = true;
            game.Hunt.Respawn();
            game.Hunt.CheckAndDestroyMiniGameUnit();
            ShowFlyObj();
            game.Loot.RefreshLootPoint();
            game.Loot.StartEnemyRoar();
            if (HasBoss) game.Raid.CurrentRaidBoss?.StartRoar();
            game.Hunt.StartHuntTargetMove();
            ClearBattleTrace();
            UpdateHomeSkin();
            ShowAir(true);
            return;
        }
        ShowAir(false);
        game.Loot.StopEnemyRoar();
        CloseFlyObj();
        game.Hunt.StopHuntTargetMove();
        FieldSet.Active = false;
        if (HasBoss) game.Raid.CurrentRaidBoss?.StopRoar();
    }

    /// <summary>The light of the map, and what is heard of it.</summary>
    void ShowAir(bool isShown)
    {
        StopRoutine(_airCo);
        _airCo = isShown ? StartRoutine(AirCo()) : null;
        _light?.Object.Destroy();
        _light = isShown && Camera.Main is { } eye ? FieldLight.Hang(eye, $"Field{Level}_Light") : null;
    }

    static IEnumerator AirCo()
    {
        while (true)
        {
            yield return Util.GetWait(Device.Random.Next(LeastSilence, MostSilence));
            Managers.Global.Sound.Play($"field air {Level}", 0.5f);
        }
    }

    /// <summary>The player's nest and egg on the map wear the skins from home.</summary>
    public void UpdateHomeSkin()
    {
        if (_nestSkin is not { IsAlive: true }) _nestSkin = FieldSet.FindChild<SpriteView>("Nest");
        if (_eggSkin is not { IsAlive: true }) _eggSkin = FieldSet.FindChild<SpriteView>("Egg");
        var skins = Me.HomeSkin;
        Pictures.ApplyHomeSkinImage(_nestSkin, HomeSkinType.nest, skins.GetSlotSkin(HomeSkinType.nest), 0);
        _eggSkin?.Sprite = Pictures.GetNormalEggSkin();
    }

    /// <summary>A new map opens. The old one stays until nobody sees it go.</summary>
    public void Reset_NewMap()
    {
        var game = Managers.Game!;
        game.Raid.CurrentRaidBoss?.StopRoar();
        game.Loot.StopEnemyRoar();
        CloseFlyObj();
        if (_outOBJ != null) AddBattleTrace(_outOBJ);
        AddBattleTrace(FieldSet);
        BuildMap();
        FieldSet.Active = false;
        _outOBJ?.Active = false;
    }

    public void ShowNewMap()
    {
        ShowAir(true);
        ShowFlyObj();
        _outOBJ?.Active = true;
        FieldSet.Active = true;
    }

    public void ShowFlyObj()
    {
        CloseFlyObj();
        var (from, to) = _flyStartPos[Device.Random.Next(_flyStartPos.Length)];
        if (Pictures.Instantiate("Fly") is not { } fly) return;
        _fly = fly;
        fly.Position = from;
        fly.LocalAngles = new Vector3(0, to.X < from.X ? 180 : 0, 0);
        fly.MoveTo(to, FlightSeconds).Ease(Ease.Linear).OnComplete(ShowFlyObj);
    }

    public void CloseFlyObj()
    {
        if (_fly is { IsAlive: true }) Tweens.Kill(_fly);
        Pictures.Destroy(_fly);
        _fly = null;
    }

    public void AddBattleTrace(SceneObject trace)
    {
        if (_battleTrace.Contains(trace)) return;
        if (trace != FieldSet) trace.SetParent(FieldSet);
        _battleTrace.Add(trace);
    }

    public void ClearBattleTrace()
    {
        _earlyClearBattleTraceCo?.Kill();
        foreach (var trace in _battleTrace) Pictures.Destroy(trace);
        _battleTrace.Clear();
    }

    public void EarlyClearBattleTrace()
    {
        _earlyClearBattleTraceCo?.Kill();
        _earlyClearBattleTraceCo = TaskUtil.TaskDelay(this, ClearAfter, ClearBattleTrace);
    }
}
