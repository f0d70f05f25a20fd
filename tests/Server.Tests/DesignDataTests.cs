using System.Collections.Concurrent;
using Microsoft.Extensions.Logging;
using LogLevel = Microsoft.Extensions.Logging.LogLevel;

namespace Server.Tests;

[Collection(nameof(TimeManager))]
public sealed class DesignDataTests
{
    sealed class Diary : ConcurrentQueue<string>, ILogger
    {
        public IDisposable? BeginScope<T>(T state) where T : notnull => null;

        public bool IsEnabled(LogLevel level) => true;

        public void Log<T>(LogLevel level, EventId id, T state, Exception? fault, Func<T, Exception?, string> write) => Enqueue(write(state, fault));

        public async Task Until(string line)
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(30));
            while (!this.Any(entry => entry.Contains(line))) await Task.Delay(50, patience.Token);
        }
    }

    readonly string _folder = TemporaryFolder.Make();

    [Fact]
    public async Task An_edit_counts_while_the_server_runs_and_a_slip_changes_nothing()
    {
        var data = new ServerFiles().Path("data");
        Directory.CreateDirectory(Path.Combine(_folder, "runes"));
        foreach (var sheet in Directory.GetFiles(data, "*.json").Concat(Directory.GetFiles(Path.Combine(data, "runes"))))
            File.Copy(sheet, Path.Combine(_folder, Path.GetRelativePath(data, sheet)));
        var diary = new Diary();
        using var design = new DesignData(_folder, diary);
        var (shop, first) = (Path.Combine(_folder, "shop.json"), design.CheckSum);

        await File.WriteAllTextAsync(shop, (await File.ReadAllTextAsync(shop)).Replace("\"Price\": 40", "\"Price\": 41"));
        await diary.Until("changed");
        var second = design.CheckSum;
        Assert.NotEqual(first, second);

        await File.WriteAllTextAsync(shop, "{ \"AmmoniteItemData\": ");
        await diary.Until("stays as it was");
        Assert.Equal(second, design.CheckSum);
        await diary.Until("shop.json: shop: Unexpected end");
    }
}
