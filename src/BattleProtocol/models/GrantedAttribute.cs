namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>
/// Until when somebody has what was given or sold. When a clock was wrong, all other times are brought back to the right one;
/// these stay, so that nothing is cut short.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class GrantedAttribute : Attribute;
