namespace Game;

// The buildings that do nothing by themselves: each holds its record for the popups about it.

/// <summary>A building with a record of its own kind.</summary>
public abstract class TribeStructure<T> : TribeStructure where T : ComponentData
{
    public T Data { get; private set; } = null!;

    public override ComponentData Kind => Data;

    public override void Init(ComponentData data) => Data = (T)data;
}

/// <summary>The heart of a tribe: its stock, its workshops, its land.</summary>
public class Warehouse : TribeStructure<WarehouseComponentData>
{
    public override TribeItemType GetStructureType() => TribeItemType.StructureWarehouse;
}

/// <summary>Brings groups back from far away.</summary>
public class TribePortal : TribeStructure<TribePortalComponentData>
{
    public override TribeItemType GetStructureType() => TribeItemType.StructureTunnel;
}

/// <summary>What the tribe wants everybody to read.</summary>
public class NoticeBoard : TribeStructure<NoticeBoardComponentData>
{
    public override TribeItemType GetStructureType() => TribeItemType.StructureNoticeBoard;

    public override bool IsOpenToMe => Services.Tribe.HasTribe || IsMine;

    /// <summary>Who leads the tribe may also write on it.</summary>
    protected override string InfoPopup => IsMyTribe && Services.Tribe.Data?.IsMasterOrSubMaster() == true ? "TribeNoticeBoardInfo_Popup" : "NoticeBoard_Popup";
}

/// <summary>Tells the tribe when enemies come near.</summary>
public class AlarmTower : TribeStructure<AlarmTowerComponentData>
{
    public override TribeItemType GetStructureType() => TribeItemType.StructureAlarmTower;
}

/// <summary>Loads the catapults around it.</summary>
public class AmmoDistributor : TribeStructure<AmmoDistributorComponentData>
{
    public override TribeItemType GetStructureType() => TribeItemType.StructureAmmoDistributor;
}

/// <summary>Strengthens the tribe's groups.</summary>
public class TribeBuffTower : TribeStructure<BuffTowerComponentData>
{
    public override TribeItemType GetStructureType() => (TribeItemType)Data.StructureType;
}

/// <summary>Where the tribe learns.</summary>
public class ResearchLab : TribeStructure<ResearchLabComponentData>
{
    public override TribeItemType GetStructureType() => TribeItemType.StructureResearch;
}
