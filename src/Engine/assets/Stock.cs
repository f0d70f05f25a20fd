namespace Engine;

/// <summary>Copies of poolable templates that wait to be used again.</summary>
static class Stock
{
    static readonly Dictionary<string, Stack<SceneObject>> Waiting = [];
    static SceneObject? _root;

    static SceneObject Root
    {
        get
        {
            if (_root is { IsAlive: true }) return _root;
            _root = new SceneObject("Stock");
            _root.Add<StockKeeper>();
            Scenes.Keep(_root);
            return _root;
        }
    }

    internal static void Mark(SceneObject copy, string template) => copy.Add<Pooled>().Template = template;

    internal static SceneObject? Take(Template template, SceneObject? parent)
    {
        if (!Waiting.TryGetValue(template.Name, out var stock)) return null;
        while (stock.TryPop(out var copy))
        {
            if (!copy.IsAlive) continue;
            var mark = copy.Get<Pooled>()!;
            mark.IsWaiting = false;
            mark.Uses++;
            copy.SetParent(parent, keepWorld: false);
            template.PlaceAgain(copy);
            copy.Active = true;
            return copy;
        }
        return null;
    }

    internal static void Return(SceneObject copy)
    {
        var mark = copy.Get<Pooled>();
        if (!copy.IsAlive || mark is { IsWaiting: true }) return;
        mark?.IsWaiting = true;
        // One that is destroyed lives to the end of the frame, but hears of nothing any more.
        copy.Active = false;
        Tweens.KillBelow(copy);
        if (mark == null)
        {
            copy.Destroy();
            return;
        }
        copy.SetParent(Root, keepWorld: false);
        if (!Waiting.TryGetValue(mark.Template, out var stock)) Waiting[mark.Template] = stock = [];
        stock.Push(copy);
    }

    internal static void ReturnAfter(SceneObject copy, float seconds) =>
        Root.Get<StockKeeper>()!.Orders.Add(new(copy, copy.Get<Pooled>()?.Uses ?? 0, Time.Now + seconds));

    internal static void Clear()
    {
        Waiting.Clear();
        _root?.Destroy();
        _root = null;
    }
}

/// <summary>Belongs to a stock.</summary>
sealed class Pooled : Component
{
    /// <summary>Counts how often it left the stock, so that an old return order can tell that it came too late.</summary>
    internal int Uses;

    internal string Template = "";

    internal bool IsWaiting;
}

readonly record struct ReturnOrder(SceneObject Copy, int Uses, double Due);

/// <summary>Carries out returns that were ordered for later.</summary>
sealed class StockKeeper : Component
{
    internal readonly List<ReturnOrder> Orders = [];

    protected internal override void OnUpdate()
    {
        for (var i = Orders.Count - 1; i >= 0; i--)
        {
            var order = Orders[i];
            if (order.Due > Time.Now) continue;
            Orders.RemoveAt(i);
            if ((order.Copy.Get<Pooled>()?.Uses ?? 0) == order.Uses) Stock.Return(order.Copy);
        }
    }
}
