namespace Engine;

public enum LogKind { Info, Warning, Error }

public readonly record struct LogLine(LogKind Kind, string Text);

/// <summary>What the program says of itself, for developers.</summary>
public static class Log
{
    /// <summary>Hears every line, from any thread.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>Errors are always heard; the rest can be switched off.</summary>
    public static bool Enabled { get; set; } = true;

    public static void Info(string text) => Write(LogKind.Info, text);

    public static void Warning(string text) => Write(LogKind.Warning, text);

    public static void Error(string text) => Write(LogKind.Error, text);

    public static void Exception(Exception failure, object? source = null) =>
        Write(LogKind.Error, source is Component c ? $"{c.GetType().Name} on {c.Object}: {failure}" : failure.ToString());

    static void Write(LogKind kind, string text)
    {
        if (!Enabled && kind != LogKind.Error) return;
        if (Written is { } written) written(new LogLine(kind, text));
        else Console.Error.WriteLine(text);
    }

    internal static void Reset()
    {
        Written = null;
        Enabled = true;
    }
}
