using Engine;

namespace Benchmarks;

/// <summary>Popups, lists and texts.</summary>
static class Screens
{
    internal static void Run()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
        OpenPopup(canvas);
        ScrollPage(canvas);
        RefreshList(canvas);
        ChangeLabels(canvas);
    }

    static void OpenPopup(SceneObject canvas)
    {
        SceneObject? popup = null;
        Measure.Below("popup: copy, bind and lay out 500 objects", Measure.Time(() =>
        {
            popup = Assets.Instantiate("BigPopup", canvas)!;
            for (var i = 0; i < 50; i++) popup.FindChild($"Text{i}")!.Get<Label>()!.Text = "Nest";
            popup.Rect!.Rebuild();
        }, () =>
        {
            popup?.Destroy();
            Loop.Step(0);
        }), 30);
        popup!.Destroy();
        Loop.Step(0);
    }

    /// <summary>The same view on a page that fits in and on one of 210 cards.</summary>
    static void ScrollPage(SceneObject canvas)
    {
        double Draw(int cards)
        {
            var view = Room(canvas);
            var content = view.Add<ScrollView>().Content;
            content.GetOrAdd<Rect>().Size = new(1100, cards * 105);
            for (var i = 0; i < cards; i++)
            {
                var card = Assets.Instantiate("Card", content)!;
                card.Rect!.Size = new(300, 300);
                card.Rect.AnchoredPosition = new(i % 3 * 310 - 310, cards * 52 - i / 3 * 315);
            }
            var time = Measure.Time(() =>
            {
                Loop.Step(1 / 60d);
                _ = Drawing.Quads.Length;
            });
            view.Destroy();
            Loop.Step(0);
            return time;
        }

        Measure.Below("scroll page: 210 cards against the 21 in view", Draw(210) / Draw(21), 2, "times");
    }

    static void RefreshList(SceneObject canvas)
    {
        var list = Room(canvas).Add<RecyclingList>();
        (list.Row, list.RowHeight) = ("Card", 200);
        list.Init(5000);
        Loop.Step(0);
        Measure.Below($"list: refresh {list.LiveRows.Count} rows of 5,000", Measure.Time(() =>
        {
            list.Refresh(5000);
            Loop.Step(0);
        }), 3);
        list.Object.Destroy();
        Loop.Step(0);
    }

    static void ChangeLabels(SceneObject canvas)
    {
        var labels = new Label[500];
        for (var i = 0; i < labels.Length; i++)
        {
            var label = new SceneObject("Label", canvas);
            label.Add<Rect>().AnchoredPosition = new(i % 5 * 240 - 480, i / 5 * 26 - 1300);
            labels[i] = label.Add<Label>();
            labels[i].Text = "00:00:00";
        }
        Draw();
        var still = Measure.Time(Draw);
        var second = 0;
        var changing = Measure.Time(() =>
        {
            second++;
            for (var i = 0; i < 50; i++) labels[i].Text = $"{i:00}:{second / 60:00}:{second % 60:00}";
            Draw();
        });
        Measure.Below("labels: one changed text among 500", Math.Max(0, changing - still) / 50, 0.2);

        static void Draw()
        {
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }
    }

    static SceneObject Room(SceneObject canvas)
    {
        var room = new SceneObject("View", canvas);
        room.Add<Rect>().Size = new(1100, 2000);
        return room;
    }
}
