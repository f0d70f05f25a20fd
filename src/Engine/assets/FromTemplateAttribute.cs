namespace Engine;

/// <summary>A private field that templates set. They know it without its underscore.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FromTemplateAttribute : Attribute;
