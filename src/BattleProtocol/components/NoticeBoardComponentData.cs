using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>The tribe's notice board.</summary>
[MessagePackObject]
public class NoticeBoardComponentData : ComponentData
{
    [Key(1)] public string? Content { get; set; } = "";

    [IgnoreMember] public TribeStructureType StructureType => TribeStructureType.StructureNoticeBoard;

    public override void Reset() => Content = "";
}
