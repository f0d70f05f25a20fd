using Preview;

if (Options.Read(args) is not { } options)
{
    Console.WriteLine("Preview NAME[.STATE]... | --all  [--out DIR] [--lang ar] [--size 1242x2688] [--bare] [--fit]");
    return 1;
}

var problems = new List<string>();
Log.Written += line =>
{
    if (line.Kind == LogKind.Info) return;
    if (line.Kind == LogKind.Error) problems.Add(line.Text);
    Console.Error.WriteLine(line.Text);
};
Loop.Start();
Stage.Prepare(options);
// With --fit no pictures are made: it names the texts that have no room in this language.
foreach (var name in options.Names)
    if (Stage.Draw(name, options) is { Length: > 0 } line) Console.WriteLine(line);
return problems.Count == 0 ? 0 : 1;
