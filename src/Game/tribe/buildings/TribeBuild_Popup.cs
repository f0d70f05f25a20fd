using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Puts up what lies ready in the warehouse. The notice board and the scarecrow are built from materials, one of each.</summary>
public class TribeBuild_Popup : TilePopup
{
    public enum Buttons
    {
        BGExitBtn, WallBtn, CatapultBtn, TribePortalBtn, NoticeBoardBtn, AmmoDistributorBtn, HpBuffTowerBtn, DamageBuffTowerBtn, AlarmTowerBtn,
        ResearchLabBtn, ScarecrowBtn,
    }

    public enum Images { BG, TouchGuard }

    public enum Texts
    {
        WallCountText, CatapultCountText, TribePortalCountText, AmmoDistributorCountText, HpBuffTowerCountText, DamageBuffTowerCountText, AlarmTowerCountText,
        ResearchLabCountText, NoticeBoardCountText, ScarecrowCountText,
    }

    public enum GameObjects { MainSet, LoadingImage, Content }

    static readonly (Buttons Button, Texts Count, TribeStructureType Structure)[] _structures =
    [
        (Buttons.WallBtn, Texts.WallCountText, TribeStructureType.StructureWall),
        (Buttons.CatapultBtn, Texts.CatapultCountText, TribeStructureType.StructureCatapult),
        (Buttons.TribePortalBtn, Texts.TribePortalCountText, TribeStructureType.StructureTunnel),
        (Buttons.AmmoDistributorBtn, Texts.AmmoDistributorCountText, TribeStructureType.StructureAmmoDistributor),
        (Buttons.HpBuffTowerBtn, Texts.HpBuffTowerCountText, TribeStructureType.StructureBuffTowerHp),
        (Buttons.DamageBuffTowerBtn, Texts.DamageBuffTowerCountText, TribeStructureType.StructureBuffTowerDamage),
        (Buttons.AlarmTowerBtn, Texts.AlarmTowerCountText, TribeStructureType.StructureAlarmTower),
        (Buttons.ResearchLabBtn, Texts.ResearchLabCountText, TribeStructureType.StructureResearch),
        (Buttons.NoticeBoardBtn, Texts.NoticeBoardCountText, TribeStructureType.StructureNoticeBoard),
        (Buttons.ScarecrowBtn, Texts.ScarecrowCountText, TribeStructureType.StructureScarecrow),
    ];

    public override void FirstSetting()
    {
        base.FirstSetting();
        foreach (var (button, _, structure) in _structures) GetButton(button).AddButtonEvent(() => Build(structure));
    }

    public override void Init()
    {
        base.Init();
        ShowLoading(true);
        TribeStock.Refresh(() =>
        {
            if (!IsAlive) return;
            ShowLoading(false);
            SetStructureCountText();
        });
    }

    void ShowLoading(bool isLoading)
    {
        GetObject(GameObjects.LoadingImage).Active = isLoading;
        GetObject(GameObjects.MainSet).Active = !isLoading;
    }

    void SetStructureCountText()
    {
        foreach (var (_, label, structure) in _structures) GetTextMesh(label).Text = $"{TribeStock.Count((TribeItemType)(int)structure)}";
    }

    void Build(TribeStructureType structure)
    {
        switch (structure)
        {
            case TribeStructureType.StructureResearch:
                UI.ShowTextNotify("comingsoon");
                break;
            case TribeStructureType.StructureNoticeBoard:
                BuildSpecial(structure, Services.TribeBuild.HasNoticeBoardForTribe(Me.TribeId));
                break;
            case TribeStructureType.StructureScarecrow:
                BuildSpecial(structure, Services.TribeBuild.HasScarecrowForTribe(Me.TribeId));
                break;
            case var _ when TribeStock.Count((TribeItemType)(int)structure) < 1:
                UI.ShowTextNotify("tribe_outofstock");
                break;
            default:
                Send(Tile, structure);
                Managers.Global.Sound.Play("BuildStructure", 1);
                Exit();
                break;
        }
    }

    void BuildSpecial(TribeStructureType structure, bool hasOne)
    {
        if (hasOne)
        {
            UI.ShowTextNotify("max_build");
            return;
        }
        Exit();
        UI.ShowPopupUI<SpecialBuild_Popup>().SelectItem(structure);
    }

    internal static void Send(TribeTile tile, TribeStructureType structure) =>
        Services.Tribe.Order(new BuildCommandWrapper { Command = new() { Position = tile.Info.Pos, BuildType = structure } });

    /// <summary>It goes at once, so that the map shows what comes.</summary>
    public override void Exit() => ClosePopupUI();
}
