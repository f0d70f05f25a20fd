using Engine;

namespace Game.Tests;

public class SoundManagerTests : LoopTest
{
    readonly SoundManager _sound;

    public SoundManagerTests()
    {
        Managers.LoadInit();
        DataRepository.Use(new());
        _sound = Managers.Global.Sound;
    }

    static string? Music => Audio.Channel((int)Define.Sound.Bgm) is { IsPlaying: true } channel ? channel.Clip!.Name : null;

    [Fact]
    public void A_piece_fades_out_before_the_next_begins()
    {
        _sound.PlayBG(Define.PlayType.Home, 0.07f);
        Assert.Equal("HomeBGM", Music);
        _sound.PlayBG(Define.PlayType.Field, 0.07f);
        Loop.Advance(0.5);
        _sound.PlayBG(Define.PlayType.Adventure, 0.1f);
        Loop.Advance(0.9);
        Assert.Equal("HomeBGM", Music);
        Loop.Advance(0.2);
        Assert.Equal("MiniGameBGM", Music);
        Assert.DoesNotContain("FieldBGM", Audio.Played);
    }

    [Fact]
    public void Silence_stays()
    {
        _sound.PlayBG(Define.PlayType.Home, 0.07f);
        _sound.PlayBG(Define.PlayType.Field, 0.07f);
        Managers.Global.LocalData.UseSound = false;
        _sound.StopBG();
        Loop.Advance(2);
        _sound.PlayBG(Define.PlayType.Home, 0.07f);
        _sound.Play("button click");
        Assert.Null(Music);
        Assert.Equal(["HomeBGM"], Audio.Played);
    }

    [Fact]
    public void Short_sounds_take_turns_on_five_channels()
    {
        for (var i = 1; i <= 4; i++) _sound.Play($"bite{i}");
        _sound.Play("no such sound");
        Assert.False(Audio.Channel(4).IsPlaying);
        _sound.Play("button click");
        Assert.Equal(5, Audio.Played.Count);
    }

    [Fact]
    public void Copies_in_one_moment_are_one_sound()
    {
        for (var i = 0; i < 10; i++) _sound.Play("grown");
        Loop.Advance(0.1);
        _sound.Play("grown");
        Assert.Equal(["grown", "grown"], Audio.Played);
    }
}
