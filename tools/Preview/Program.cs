using Preview;

if (Options.Read(args) is not { } options)
{
    Console.WriteLine("Preview NAME[.STATE]... | --all  [--out DIR] [--lang ar] [--size 1242x2688] [--bare] [--fit]");
    return 1;
}

var (problems, shown) = (0, "Start");
Log.Written += line =>
{
    if (line.Kind == LogKind.Info) return;
    if (line.Kind == LogKind.Error) problems++;
    Console.Error.WriteLine($"{shown}: {line.Text}");
};
Loop.Start();
Stage.Prepare(options);
// With --fit no pictures are made: it names the texts that have no room in this language.
foreach (var name in options.Names)
{
    shown = name;
    if (Stage.Draw(name, options) is { Length: > 0 } line) Console.WriteLine(line);
}
return problems == 0 ? 0 : 1;
