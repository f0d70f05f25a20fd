namespace Server;

/// <summary>The groups that creatures and nests can be sorted into.</summary>
public static class Tags
{
    public static int Read(Call call) =>
        call.Body.Int("tag") is var tag && tag >= 0 && tag < Define.DefaultTagCount ? tag : throw Refusal.Wrong($"no tag {tag}");

    public static void SetName(Call call) => call.Player.Tags[Read(call)] = Names.Read(call, 1);
}
