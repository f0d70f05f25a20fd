using Preview;

if (Options.Read(args) is not { } options)
{
    Console.WriteLine("Preview NAME[.STATE]... | --all  [--out DIR] [--lang ar] [--size 1242x2688] [--bare]");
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
foreach (var name in options.Names) Console.WriteLine(Stage.Draw(name, options));
return problems.Count == 0 ? 0 : 1;
