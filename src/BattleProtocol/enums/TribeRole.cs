namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>What a member may do in the tribe.</summary>
public enum TribeRole
{
    Master,
    SubMaster,
    Builder,
    Crafter,
    Recruiter,
    Normal,
}
