using System.Collections;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>The shop of a great event: a machine that gives something for its coins, and a shelf.</summary>
public abstract class EventGachaPopup : UI_Popup
{
    public enum Buttons { ShopGacha1Btn, ShopGacha10Btn, GachaProbBtn, ExitBtn }
    public enum Images { TouchGuard, GachaPityGauge }
    public enum Texts { GachaCeilingText, ShopGacha1Cost, ShopGacha10Cost }

    const int EnoughForMore = 100;
    const float Interval = 0.06f;

    UI_Gacha _gacha = null!;
    EventShelf _shelf = null!;
    bool _isDrawing;

    protected abstract EventType Event { get; }

    /// <summary>What somebody reads who has too few coins.</summary>
    protected abstract string NoCoins { get; }

    /// <summary>Title and words above the chances.</summary>
    protected abstract (string Title, string Words) Chances { get; }

    protected abstract void Dress(UI_ShopStockItem item);

    protected abstract void ShowCoins(int coins);

    /// <summary>The one thing that everybody is after.</summary>
    protected virtual Item? UniqueOf(ShopModuleData data) => null;

    protected Event? Running => DataRepository.Event.GetEventInValid(Event);

    ShopModuleData? Design => Running?.MetaData.ShopData;

    /// <summary>Of one draw.</summary>
    int _gachaCost => Design?.GachaCost ?? 0;

    IShopModule? Mine => UserEvent.Instance.GetUserEvent(Event) as IShopModule;

    int Coins => Mine?.ShopPoint ?? 0;

    int Ceiling => Mine?.Shop?.CeilingCount ?? 0;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.ShopGacha1Btn).AddButtonEvent(() => StartRoutine(Gacha(1, quickOpen: false)));
        GetButton(Buttons.ShopGacha10Btn).AddButtonEvent(() => StartRoutine(Gacha(GachaRepository.ManyDraws, quickOpen: false)));
        GetButton(Buttons.GachaProbBtn)
            .AddButtonEvent(() => UI.ShowPopupUI<GachaProb_Popup>().SetItems(Design?.GachaItems ?? [], Chances.Title, Chances.Words));
        GetTextMesh(Texts.ShopGacha1Cost).Text = $"{_gachaCost}";
        GetTextMesh(Texts.ShopGacha10Cost).Text = $"{_gachaCost * GachaRepository.ManyDraws}";
        _shelf = new(Event, Part("ShopGrid"), Dress, NoCoins);
        _gacha = Object.GetInChildren<UI_Gacha>(inactive: true)!;
    }

    public override void Init()
    {
        base.Init();
        _gacha.Hide();
        _isDrawing = false;
        InitShop();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, InitShop);
        this.SetListener(GameObserverType.Data.ON_UPDATE, InitShop);
    }

    public virtual void InitShop()
    {
        ShowCoins(Coins);
        // What is being drawn counts when it has been seen.
        if (!_isDrawing) CeilingRefresh(Ceiling);
        _shelf.Refresh();
    }

    public void CeilingRefresh(int ceiling)
    {
        var most = Design?.GachaCeiling ?? 0;
        GetTextMesh(Texts.GachaCeilingText).Text = $"{ceiling}/{most}";
        GetImage(Images.GachaPityGauge).Fill = (float)ceiling / Math.Max(1, most);
    }

    /// <summary>One draw at a time. When it fails, there is nothing to open.</summary>
    /// <param name="quickOpen">The machine is still there from the draw before.</param>
    IEnumerator Gacha(int count, bool quickOpen)
    {
        if (_isDrawing) yield break;
        if (Coins < _gachaCost * count)
        {
            _gacha.Hide();
            UI.ShowTextNotify(NoCoins);
            yield break;
        }
        if (Running is not { } running)
        {
            Exit();
            yield break;
        }
        _isDrawing = true;
        List<Item>? results = null;
        yield return Api.PurchaseEventGacha(running.Id, count == GachaRepository.ManyDraws).OnResult((ok, reply) =>
        {
            if (ok && Json.ReadObject(reply)["results"]?["items"] is JArray items) results = Json.Read<List<Item>>(items.ToString());
        });
        if (results is { Count: > 0 }) yield return Open(running.MetaData.ShopData, results, quickOpen);
        else _gacha.Hide();
        _isDrawing = false;
        CeilingRefresh(Ceiling);
    }

    IEnumerator Open(ShopModuleData data, List<Item> results, bool quickOpen)
    {
        var unique = UniqueOf(data);
        _gacha.Show(quickOpen);
        _gacha.InitItems(results, data.GachaPickup >= 0 ? data.GachaItems[data.GachaPickup] : new(), PickupsOf(data), unique, () => Coins >= EnoughForMore,
            () => StartRoutine(Gacha(GachaRepository.ManyDraws, quickOpen: true)), () => Coins);
        if (unique != null && results.Exists(unique.IsSameItem)) Managers.Global.Event.SendEvent_GetUniqueHomeSkin(Running!.Id);
        yield return _gacha.Pull(PrizeRing.Center, Interval);
    }

    protected virtual List<Item> PickupsOf(ShopModuleData data) => [.. (data.GachaPickups ?? []).Select(index => data.GachaItems[index])];

    /// <summary>While something is drawn, the key taps what a finger would.</summary>
    public override void OnEscape()
    {
        if (_gacha.Object.IsActive) Press(_gacha.NextButton);
        else base.OnEscape();
    }
}
