using Engine;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Structures = Server.Structures;

namespace Game.Tests;

/// <summary>What a new building needs beside its record, and nobody would miss before a player does.</summary>
public class EveryBuildingTests : TribeScreenTest
{
    const int Id = 5000, Ready = 777;

    /// <summary>The warehouse comes with the land, from a menu of its own.</summary>
    public static TheoryData<TribeStructureType> Kinds => [.. Structures.Kinds.Keys.Where(type => type != TribeStructureType.StructureWarehouse)];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_building_can_be_paid_built_seen_and_read_about(TribeStructureType type)
    {
        void Need(bool isThere, string what) => Assert.True(isThere, $"{type}: {what}");
        var (item, rules) = ((TribeItemType)type, DataRepository.Instance.TribeData);
        Need(rules.CraftTable.ContainsKey(item), "no price in CraftTable");
        Need(rules.StructureHPTable.GetValueOrDefault(type)?.ContainsKey(1) == true, "no strength in StructureHPTable");
        var picture = Managers.Global.Resource.GetTribeItemSprite(item);
        Need(picture != null, "no picture in IconNames");

        Give(Ready, item);
        Arrive();
        var menu = Open<TribeBuild_Popup>();
        Assert.True(Comes(() => menu.GetObject(TribeBuild_Popup.GameObjects.MainSet).Active));
        Need(menu.Object.GetAllInChildren<Label>().Any(label => label.Text == $"{Ready}"), "no place in TribeBuild_Popup");
        Do(Game.UI.CloseAllPopupUI);
        // These two are paid where they are built.
        if (type is not (TribeStructureType.StructureNoticeBoard or TribeStructureType.StructureScarecrow))
            foreach (var popup in new[] { nameof(Crafting_Popup), nameof(WarehousePanel_Popup) })
                Need(Templates.ValuesOf(popup, nameof(Image.Sprite)).Contains(picture), $"no place in {popup}");
        // The workshop does not make the tower yet.
        if (type != TribeStructureType.StructureAlarmTower)
            Open<SpecialBuild_Popup>(offer =>
            {
                List<Label> said = [offer.GetTextMesh(SpecialBuild_Popup.Texts.SelectNameText), offer.GetTextMesh(SpecialBuild_Popup.Texts.SelectInfoText)];
                said.ForEach(label => label.Text = "");
                offer.SelectItem(type);
                Need(said.TrueForAll(label => label.Text != "" && !label.Text.StartsWith("Missing", StringComparison.Ordinal)),
                    "no name or explanation by StructureWords");
            });
        Do(Game.UI.CloseAllPopupUI);

        var news = (BuildMessage)HubBody.Read<BroadcastedMessageUnion>(HubBody.Write<BroadcastedMessageUnion>(new BuildMessage
        {
            EntityData = new() { EntityId = Id, UserId = User.Me.Id, TribeId = SampleField.MyTribe, Position = Free },
            StatusData = new() { Hp = 100, Origin = new() { Hp = new(100, 0) } }, StructureData = new() { StructureType = type },
            StructureComponentData = Structures.Kinds[type](),
        }))!;
        Need(news.StructureComponentData != null, "its component has no place in ComponentDataFormatter");
        Do(() => Handler.Receiver.ProcessMessage(news));
        Need(Game.TribeBuild.GetOnTile<TribeStructure>(Free)?.GetStructureType() == item, "TribeBuildManager has no builder for it");
        Need(Game.TribeBuild.FindStructureById<TribeStructure>(Id) != null, "its register is missing in GetAllBuildingDictionaries");
        Do(Game.TribeBuild.FindStructureById<TribeStructure>(Id)!.ShowInfo);
        Need(Top<UI_Popup>() != null, "no sheet");
    }
}
