using Sounds;

// dotnet run -c Release                     makes every sound
// dotnet run -c Release -- HomeBGM hatch    makes these
// The files go to assets/sounds, or to the folder that SOUNDS names.

var target = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../../assets/sounds"));
if (Environment.GetEnvironmentVariable("SOUNDS") is { } other) target = other;
Directory.CreateDirectory(Path.Combine(target, "music"));
Directory.CreateDirectory(Path.Combine(target, "effects"));

bool Wanted(string name) => args.Length == 0 || args.Contains(name);

foreach (var (name, effect) in Effects.All.Where(e => Wanted(e.Key)))
{
    var sound = effect.Finish(name);
    Output.Write(Path.Combine(target, "effects", name + ".ogg"), 4, sound);
    Console.WriteLine($"{name,-26} {sound.Seconds,5:0.00} s  {Loudness.Loudest(sound),6:0.0} LUFS  peak {Sound.ToDb(sound.Peak),6:0.0} dB  in play {Loudness.Loudest(sound) + Sound.ToDb(effect.Volume * Effect.Gain),6:0.0}  heard after {Loudness.Onset(sound) * 1000,3:0} ms");
}

var scores = Directory.GetFiles(Score.Folder).Select(f => Path.GetFileNameWithoutExtension(f)!).Where(Wanted);
Parallel.ForEach(scores, new ParallelOptions { MaxDegreeOfParallelism = 4 }, name =>
{
    var score = Score.Read(name);
    var (left, right) = Player.Play(score);
    Output.Write(Path.Combine(target, "music", name + ".ogg"), 3, left, right);
    Console.WriteLine(string.Join("\n    ", [
        $"{name,-26} {left.Seconds,5:0.0} s  {Loudness.Whole(left, right),6:0.0} LUFS  peak {Sound.ToDb(Math.Max(left.Peak, right.Peak)),6:0.0} dB",
        Harmony.Ranges(score), .. Harmony.Rubs(score)]));
});
