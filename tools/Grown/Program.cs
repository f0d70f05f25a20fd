// Whoever has a name in this data folder has played for weeks from now on: everything is open.
if (!File.Exists(SampleWeeks.FileIn(Device.DataFolder)))
{
    Console.Error.WriteLine($"Nobody has played in {Device.DataFolder} yet.");
    return 1;
}
foreach (var name in SampleWeeks.Pass(Device.DataFolder)) Console.WriteLine($"{name} has played for weeks.");
return 0;
