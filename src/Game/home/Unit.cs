namespace Game;

/// <summary>One of the player's creatures at home. Its data is looked up anew each time, since every reply may replace it.</summary>
public partial class Unit : Component, IHitCasting
{
    const float BabyScale = 0.6f, BurstSeconds = 1.5f;

    /// <summary>Sorting orders for each unit of height; what stands lower is in front.</summary>
    const int OrdersPerUnit = -1000;

    ZorvikBase _zorvikBase = null!;
    SpriteView _shadow = null!;
    Animator _myAnim = null!;
    SceneObject? _growthEffect;
    bool _isGrowthCompleted;

    public Define.StateType UnitState { get; set; }

    public int UnitId { get; private set; }

    public SceneObject Body { get; private set; } = null!;

    /// <summary>Just hatched, with its reveal still on screen.</summary>
    public bool IsHatchNow;

    public UnitInfo? Info => Me.GetUnit(UnitId);

    /// <summary>Free, in its yard.</summary>
    public bool IsAtHome => UnitState is Define.StateType.Idle or Define.StateType.Eat or Define.StateType.Hurt;

    SceneObject StateIcon => Body.Child(1)!;

    protected override void OnCreate()
    {
        Body = Object.Child(0)!;
        _shadow = Body.Child(0)!.Get<SpriteView>()!;
    }

    public void SetZorvikBase(ZorvikBase zorvikBase)
    {
        _zorvikBase = zorvikBase;
        _myAnim = zorvikBase.Get<Animator>()!;
    }

    public void SetStatus(int id)
    {
        UnitId = id;
        SettingLayer(Define.DefaultLayer);
        var info = Info!;
        _isGrowthCompleted = info.IsGrowthCompleted;
        RefreshState();
        Body.LocalScale = new Vector3(_isGrowthCompleted ? 1 : BabyScale);
        if (!_isGrowthCompleted)
        {
            if (info.GetRemainingGrowthTime() < 1) Grow();
            else
            {
                if (!IsHatchNow) SetState(Define.StateType.Idle);
                if (info.Growth!.BoostCount > 0) GenerateGrowthEffect(false);
            }
        }
        Body.Active = true;
    }

    /// <summary>Finds out from the player's record what the creature is doing.</summary>
    public void RefreshState(bool spriteCheck = false)
    {
        if (Info is not { } info) return;
        SetState(StateOf(info));
        if (spriteCheck) _zorvikBase.CheckSrpite();
        SetVisible();
    }

    Define.StateType StateOf(UnitInfo info)
    {
        var map = Me.Map;
        if (map.ReturnData.FirstOrDefault(group => group.UnitIds.Contains(UnitId)) is { } returning)
            return returning.ReturnType switch
            {
                ReturnType.HUNT => Define.StateType.Hunt,
                ReturnType.LOOT => Define.StateType.Loot,
                _ => Define.StateType.Raid,
            };
        if (map.HuntingData.Any(group => group.UnitIds.Contains(UnitId))) return Define.StateType.Hunt;
        if (map.LootingData.Any(group => group.UnitIds.Contains(UnitId))) return Define.StateType.Loot;
        if (map.RaidData?.UnitIds.Contains(UnitId) == true) return Define.StateType.Raid;
        if (Me.NestDatas.Exists(nest => nest.IsContain(UnitId))) return Define.StateType.Nest;
        if (info.Status.IsHurt()) return Define.StateType.Hurt;
        if (UnitState == Define.StateType.Eat) return Define.StateType.Eat;
        return Me.UserField?.UnitGroupIds.Contains(UnitId) == true ? Define.StateType.Tribe : Define.StateType.Idle;
    }

    public void SetState(Define.StateType state)
    {
        var old = UnitState;
        UnitState = state;
        if (old == Define.StateType.Hurt && state != old)
        {
            // It is well again, whoever has noticed that first.
            Off_StateIcon();
            Report();
        }
        switch (state)
        {
            case Define.StateType.Idle:
                Object.Active = true;
                StartMove();
                break;
            case Define.StateType.Nest:
                StopMove(isRight: Object.LocalPosition.X < 0);
                _isFixedMove = true;
                break;
            case Define.StateType.Eat:
                StopMove(isRight: true);
                Eat();
                break;
            case Define.StateType.Hurt:
                Object.Active = true;
                On_HurtIcon();
                StartMove();
                break;
            default:
                StopMove(isRight: true);
                Object.Active = false;
                break;
        }
        if (old != state && !(IsMeal(old) && IsMeal(state))) PopupRefresh();

        static bool IsMeal(Define.StateType s) => s is Define.StateType.Idle or Define.StateType.Eat;
    }

    public void SetVisible() => Body.Active = Services.Unit.CheckUnitVisiblity(this);

    public void SettingLayer(int layer)
    {
        if (Info is not { } info) return;
        _zorvikBase.SettingLayer(layer);
        _shadow.Object.Layer = layer;
        if (!info.IsGrowthCompleted && info.Growth!.BoostCount > 0) _growthEffect?.SetLayer(layer);
    }

    /// <summary>Brings the creature into the close-up.</summary>
    public void ShowUnit()
    {
        if (IsHatchNow) Roar();
        SettingLayer(Define.ShowLayer);
        Body.Active = true;
        Services.Game.OnShowCam(Object);
    }

    /// <summary>Brings the open lists of creatures up to date.</summary>
    public static void PopupRefresh()
    {
        if (UI.UnitChoose is { Object.IsActive: true } choose) choose.RefreshUI(true);
        if (UI.AllUnit is { Object.IsActive: true } all) all.RefreshUI(true);
    }

    public void Roar() => _zorvikBase.DoAnim("Roar");

    public void Loved() => _zorvikBase.DoAnim("Roar");

    public bool IsReady() => Info?.GetRemainingCoolDown() < 1;

    public bool IsActiveEffect() => Info is { } info && (info.IsMatingBoost || info.IsMutationBoost || info.IsPheromone);

    public void GenerateGrowthEffect(bool isShowLayer)
    {
        var layer = isShowLayer ? Define.ShowLayer : Define.DefaultLayer;
        if (_growthEffect is not { IsAlive: true }) _growthEffect = Show(Pictures.Instantiate("GrowthEffect2", Body), layer);
        ShowBurst(layer);
    }

    SceneObject? ShowBurst(int layer) => Show(Pictures.Instantiate("GrowthEffect1", BurstSeconds, Body), layer);

    SceneObject? Show(SceneObject? effect, int layer)
    {
        effect?.Position = Object.Position;
        effect?.SetLayer(layer);
        return effect;
    }

    public void ClearGrowthEffects()
    {
        Pictures.Destroy(_growthEffect);
        _growthEffect = null;
    }

    public void Hit()
    {
        ShowUnit();
        UI.ShowPopupUI<UnitInfo_Popup>().SetUnitInfo(this);
    }
}
