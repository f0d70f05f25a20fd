/*
 * Lets code that knows a member's type only at run time use typed formatters: Of builds the
 * matching Form<T> by reflection, and callers can keep it for later values.
 */
using MessagePack;

namespace Zorvik.Tribe.Battle;

/// <summary>One declared type, written and read by the formatter that the options name for it.</summary>
abstract class Form
{
    public abstract void Write(ref MessagePackWriter writer, object? value, MessagePackSerializerOptions options);

    public abstract object? Read(ref MessagePackReader reader, MessagePackSerializerOptions options);

    public static Form Of(Type type) => (Form)Activator.CreateInstance(typeof(Form<>).MakeGenericType(type))!;
}

sealed class Form<T> : Form
{
    /// <summary>
    /// The value must be a boxed T; null passes only where T itself can be null, else the cast
    /// throws.
    /// </summary>
    public override void Write(ref MessagePackWriter writer, object? value, MessagePackSerializerOptions options) =>
        options.Resolver.GetFormatterWithVerify<T>().Serialize(ref writer, (T)value!, options);

    public override object? Read(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        options.Resolver.GetFormatterWithVerify<T>().Deserialize(ref reader, options);
}
