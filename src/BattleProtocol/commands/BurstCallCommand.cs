namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Calls all groups at once.</summary>
public class BurstCallCommand;
