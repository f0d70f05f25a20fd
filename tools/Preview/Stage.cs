using System.Reflection;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Preview;

/// <summary>Puts one template after the other before an empty world and takes its picture.</summary>
static partial class Stage
{
    const int Margin = 40;

    /// <summary>Long enough for the first particles, and shorter than the shortest effect.</summary>
    const float Moment = 0.3f;

    static readonly Color Ground = Color.Parse("#9CC97A");

    internal static void Prepare(Options options)
    {
        // Neither reads nor changes what the player has stored.
        Environment.SetEnvironmentVariable("ZORVIK_DATA", TemporaryFolder.Make());
        SampleHome.Boot(options.Language);
        SampleHome.Open();
        // Nobody answers here.
        NetworkManager.Instance.Enabled = false;
        // Screens are shown on other days, and no notice has to say so.
        Managers.Game!.Push.RemoveListener(GameObserverType.Game.DAILY);
        // Prices stand on the buttons that buy.
        new StoreService(new StoreListener(DataRepository.Instance.IAPAdditionalRepository.GetStoreProducts())).Start().Forget();
        Loop.Advance(0.1);
        // Nothing comes up by itself.
        Managers.Game.UI.StopAllRoutines();
        Managers.Game.UI.Root.Active = false;
        // Without anything to recommend, the button for it goes away.
        CPButton.VideoList.Add(new() { videoClip = "https://example.org/film.mp4", androidUrl = "https://example.org" });
        Screen.Width = options.Size.X / options.Size.Y * Screen.Height;
    }

    /// <summary>Returns the file, or what went wrong.</summary>
    internal static string Draw(string name, Options options)
    {
        SampleHome.Refresh();
        var others = Scenes.Roots.ToHashSet();
        var canvas = new SceneObject("Stage");
        canvas.Add<Canvas>();
        var ground = new SceneObject("Ground", canvas);
        var fill = ground.Add<Rect>();
        (fill.AnchorMin, fill.AnchorMax, fill.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        var image = ground.Add<Image>();
        (image.Sprite, image.Color) = (Assets.Sprite("white"), Ground);

        var shown = Assets.Instantiate(name.Split('.')[0], canvas);
        if (shown == null) return $"{name}: nothing to show";
        if (!options.IsBare) Guard.Run(() => Fixture.For(name, shown)?.Fill(shown));
        var view = shown.Rect == null ? new WorldView(shown, Ground) : null;
        ground.Active = view == null;
        foreach (var tool in shown.GetAllInChildren<Component>(inactive: true).OfType<IDesignTool>()) tool.Arrange();
        Loop.Advance(Moment);
        view?.Frame();

        var file = options.IsCheck ? Cut(name, shown) : Path.Combine(options.Folder, name + ".png");
        if (!options.IsCheck)
        {
            Drawing.SavePicture(file, (int)options.Size.Y);
            if (shown.Rect is { } rect && shown.Get<Canvas>() == null) Crop(file, rect, options.Size.Y / Screen.Height);
        }
        // Some open more than themselves, and keep it.
        foreach (var root in Scenes.Roots.Except(others)) root.Destroy();
        Managers.Game!.UI.CloseAllPopupUI();
        Managers.Game!.UI.Root.Active = false;
        Loop.Advance(1 / 60d);
        return file;
    }

    /// <summary>What players have typed may end in "…"; the game's own words may not.</summary>
    static string Cut(string name, SceneObject shown)
    {
        var faults = from label in shown.GetAllInChildren<Label>()
                     let fault = label.IsCut && !label.IsPlain ? "has no room" : IsBackwards(label) ? "runs backwards" : null
                     where fault != null
                     select $"{name}\t{label.Name} {fault}\t{label.Text}";
        return string.Join('\n', faults.Distinct());
    }

    /// <summary>
    /// Arabic words as the tables have them stand in a label that does not run from right to left, or turned ones in one that
    /// does.
    /// </summary>
    static bool IsBackwards(Label label) => !label.IsPlain && Texts.IsArabic && Arabic().Matches(label.Text).Any(word =>
        ArabicWords.Value.Contains(label.RightToLeft ? string.Concat(word.Value.Reverse()) : word.Value)
            && !ArabicWords.Value.Contains(label.RightToLeft ? word.Value : string.Concat(word.Value.Reverse())));

    static readonly Lazy<HashSet<string>> ArabicWords = new(() =>
        [.. Arabic().Matches(File.ReadAllText(Path.Combine(Assets.Root, "texts", "TextScript", "ar.csv"))).Select(word => word.Value)]);

    [GeneratedRegex("[\u0600-\u06FF]{3,}")]
    private static partial Regex Arabic();

    /// <summary>Rows and markers fill only a small part of the screen.</summary>
    static void Crop(string file, Rect rect, float scale)
    {
        var from = rect.Object.ToWorld(new(rect.Min, 0));
        var to = rect.Object.ToWorld(new(rect.Max, 0));
        using var whole = SKImage.FromEncodedData(file);
        var part = SKRectI.Intersect(SKRectI.Create(whole.Width, whole.Height), SKRectI.Round(new SKRect(
            from.X * scale - Margin, whole.Height - to.Y * scale - Margin, to.X * scale + Margin, whole.Height - from.Y * scale + Margin)));
        if (part.Width < 1 || part.Height < 1) return;
        using var cut = whole.Subset(part);
        using var png = cut.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.ToArray());
    }
}

/// <summary>
/// Fills a screen with the data of a player, for the template that the class is named after: Nest_PopupFixture. Other
/// states of the same screen carry their own name: "Nest_Popup.Empty" is drawn by Nest_Popup_EmptyFixture.
/// </summary>
abstract class Fixture
{
    internal abstract void Fill(SceneObject screen);

    internal static Fixture? For(string template, SceneObject screen)
    {
        var type = Assembly.GetExecutingAssembly().GetType($"Preview.{template.Replace('.', '_')}Fixture");
        if (type is { IsAbstract: false }) return (Fixture?)Activator.CreateInstance(type, true);
        return screen.Get<HelpPopup>() != null ? new HelpFixture() : null;
    }
}
