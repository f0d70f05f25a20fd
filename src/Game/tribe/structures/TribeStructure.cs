namespace Game;

/// <summary>A building on the map: its records, its bar, and who may do what with it.</summary>
public abstract class TribeStructure : TribeEntity
{
    HpBar? _hpBar;

    /// <summary>As it was built; its hit points are the most that it can have.</summary>
    public StatusData StatusData { get; private set; } = new();

    public StatusComponentData StatusComponentData { get; set; } = new();

    public StructureComponentData StructureComponentData { get; set; } = new();

    /// <summary>Its kind in crafting and repair.</summary>
    public virtual TribeItemType GetStructureType() => TribeItemType.StructurePlayerBase;

    /// <summary>How many steps away it sees or shoots; 0 for most.</summary>
    public int Range => DataRepository.Instance.TribeData.StructureRangeTable.GetValueOrDefault((TribeStructureType)GetStructureType());

    public float Hp
    {
        get => StatusComponentData.Hp;
        private set => StatusComponentData.Hp = Math.Clamp(value, 0, MaxHp);
    }

    public float MaxHp => Math.Max(0, StatusData[RuneBuffType.Hp].Get());

    public bool IsMyTribe => Services.Tribe.HasTribe && EntityData.TribeId == Me.TribeId;

    public override void Init(Site site, ComponentData data)
    {
        (EntityData, StatusComponentData, StructureComponentData) = (site.EntityData, site.StatusData ?? new(), site.StructureComponentData ?? new());
        _hpBar = Object.GetInChildren<HpBar>(inactive: true);
        StatusData = StatusComponentData.Origin?.Clone() ?? new();
        InitHp();
        TribeSorting.InitAllTribeSortings(Object);
        Init(data);
    }

    /// <summary>The record of its kind, at first and whenever the server sends a new one.</summary>
    public abstract void Init(ComponentData data);

    // --- Hit points

    /// <summary>Whoever is unhurt shows no bar.</summary>
    public virtual void InitHp()
    {
        if (Hp < MaxHp) ShowHPBar();
        else CloseHPBar();
    }

    public void Hit(float damage) => Hp -= damage;

    public void Heal(float heal)
    {
        Hp += heal;
        if (Hp >= MaxHp) CloseHPBar();
    }

    public virtual void ShowHPBar() => _hpBar?.Show(Hp / MaxHp);

    public virtual void CloseHPBar() => _hpBar?.Close();

    // --- What members of the tribe may do

    public override bool IsOpenToMe => CurTile?.IsEnemyTile != true && (IsMine || IsMyTribe);

    protected virtual string InfoPopup => $"{GetType().Name}Info_Popup";

    public override void ShowInfo() => Open(InfoPopup, isAllowed: true);

    static bool CanBuild => Services.Tribe.Data?.IsCanBuild() == true;

    protected virtual bool CanDestroy => CanBuild;

    public void DestroyBtn() => Open("DestroyStructure_Popup", CanDestroy);

    /// <summary>All that the tribe owns lies in its warehouse.</summary>
    public void WHDestroyBtn() => Open("DestroyStructure_Popup", Services.Tribe.IsMaster);

    public void RepairBtn()
    {
        if (CanBuild && Hp == MaxHp) UI.ShowTextNotify("structure_maxhp");
        else Open("TribeRepair_Popup", CanBuild);
    }

    public void UpgradeBtn() => UI.ShowTextNotify("comingsoon");

    static void ShowNoPermission() => UI.ShowTextNotify("no_permission");

    void Open(string popup, bool isAllowed)
    {
        if (!isAllowed) ShowNoPermission();
        else if (UI.ShowPopupUI<UI_Popup>(popup) is IAboutStructure about) about.SetStructure(this);
    }
}

/// <summary>A popup about one structure.</summary>
public interface IAboutStructure
{
    void SetStructure(TribeStructure structure);
}
