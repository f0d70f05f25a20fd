using static SDL.SDL3;

namespace Engine.Tests;

public class AudioTests : LoopTest
{
    [Fact]
    public void A_short_sound_plays_over_the_music_and_ends_by_itself()
    {
        var channel = Audio.Channel(0);
        channel.Clip = Assets.Get<AudioClip>("hatch");
        channel.Play();
        channel.PlayOnce("button click");
        channel.PlayOnce("no such sound");

        Assert.Equal(["hatch", "button click"], Audio.Played);
        Loop.Step(1);
        Assert.True(channel.IsPlaying);
        Loop.Step(1);
        Assert.False(channel.IsPlaying);

        channel.Loop = true;
        channel.Play();
        Loop.Step(1000);
        Assert.True(Audio.Channel(0).IsPlaying);
        channel.Stop();
        Assert.False(channel.IsPlaying);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 3)]   // beyond its end, and while a frame takes long
    public void What_plays_reaches_the_loudspeaker(bool loops, int seconds)
    {
        var heard = Path.Combine(TemporaryFolder.Make(), "heard");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, heard);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_TIMESCALE, "0.1"u8);
        var channel = Audio.Channel(0);
        channel.Clip = Assets.Get<AudioClip>("hatch");
        channel.Loop = loops;
        Loop.HasWindow = true;
        // Linux asks its sound server first, and nobody waits for the answer.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            channel.Play();
            return File.Exists(heard);
        }, 10_000));
        Loop.HasWindow = false;
        Audio.Step();
        const int second = 44100 * 2 * sizeof(short);
        Assert.True(SpinWait.SpinUntil(() => File.ReadAllBytes(heard).AsSpan().LastIndexOfAnyExcept((byte)0) > seconds * second, 10_000));
        // The next sound finds a card again.
        SDL_QuitSubSystem(SDL.SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [Fact]
    public void A_film_that_is_not_installed_ends_in_the_next_frame()
    {
        var player = new SceneObject("Film").Add<VideoPlayer>();
        var ended = 0;
        player.Ended += () => ended++;
        player.Play("https://example.org/films/intro.mp4?v=2");
        Assert.Equal(0, ended);
        Loop.Step(0);
        Loop.Step(0);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void An_installed_film_is_shown_to_its_end()
    {
        using var bitmap = new SkiaSharp.SKBitmap(2, 2);
        using var png = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);
        for (var i = 0; i < 3; i++) File.WriteAllBytes(WriteAsset($"films/intro/{i}.png"), png.ToArray());

        var player = new SceneObject("Film").Add<VideoPlayer>();
        var image = player.Object.Add<Image>();
        var seen = new List<string>();
        player.Prepared += () => seen.Add("prepared");
        player.Ended += () => seen.Add("ended");
        player.Play("intro.mp4");
        // Pictures are read on another thread.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Loop.Step(0.01);
            return !player.IsPlaying;
        }, 10_000));
        Assert.Equal(["prepared", "ended"], seen);
        Assert.NotNull(image.Sprite);
    }
}
