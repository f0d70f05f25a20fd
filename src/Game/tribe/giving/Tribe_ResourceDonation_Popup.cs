namespace Game;

/// <summary>Gives goods to the tribe. They are worth points, up to so many a day.</summary>
public class Tribe_ResourceDonation_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, DonationBtn, PlusBtn, MinusBtn }
    public enum Images { TouchGuard, TodayPointFillBar, NowFillBar }

    public enum Texts
    {
        TodayPointText, AddPointText, ItemCountText1, ItemCountText2, ItemCountText3, ItemCountText4, ItemCountText5, ItemCountText6, ItemCountText7,
    }

    static readonly Define.ItemType[] _itemEnumList = [.. Define.DonationValue.Keys];

    List<UI_DonationSetter> _setters = [];
    int _donationPointLimit;
    Action<bool>? _successAction;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _setters = [.. Part("Items").GetAllInChildren<UI_DonationSetter>(inactive: true)];
        GetButton(Buttons.DonationBtn).AddButtonEvent(Donation);
    }

    public override void Init()
    {
        base.Init();
        _donationPointLimit = Math.Max(0, Define.TodayDonationPointLimit - Me.TribeDonation.TodayPoint);
        RefreshUI();
    }

    /// <summary>Told once, after something was given.</summary>
    public void SetSuccessAction(Action<bool> action) => _successAction = action;

    public void RefreshUI()
    {
        foreach (var (i, type) in _itemEnumList.Index())
        {
            GetTextMesh(Texts.ItemCountText1 + i).Text = $"{Me.GetItem(type)}";
            _setters[i].SetData(Me.GetItem(type), Define.DonationValue[type], RefreshPointUI);
        }
        GetTextMesh(Texts.TodayPointText).Text = $"{Me.TribeDonation.TodayPoint}/{Define.TodayDonationPointLimit}";
        RefreshPointUI();
    }

    void RefreshPointUI()
    {
        var total = GetNowPoint();
        var _addValue = Math.Min(total, _donationPointLimit);
        GetTextMesh(Texts.AddPointText).Text = UI_DonationSetter.Points(_addValue) + (total > _addValue ? $"<color=#E74747>({total - _addValue})</color>" : "");
        GetImage(Images.TodayPointFillBar).Fill = (float)Me.TribeDonation.TodayPoint / Define.TodayDonationPointLimit;
        GetImage(Images.NowFillBar).Fill = (float)(Me.TribeDonation.TodayPoint + _addValue) / Define.TodayDonationPointLimit;
    }

    public int GetNowPoint() => _setters.Sum(setter => setter.GetNowPointValue());

    void Donation()
    {
        var items = _itemEnumList.Zip(_setters).Where(row => row.Second.GetSelectedItemCount() > 0)
            .ToDictionary(row => row.First, row => row.Second.GetSelectedItemCount());
        if (items.Count == 0)
        {
            Exit();
            return;
        }
        KeepGuard(true);
        Api.ResourceDonation(items).OnResult((ok, _) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            if (IsAlive) ClosePopupUI();
            _successAction?.Invoke(true);
            _successAction = null;
        });
    }
}
