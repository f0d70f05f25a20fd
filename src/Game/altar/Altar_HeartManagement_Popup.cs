namespace Game;

/// <summary>Makes hearts of shards, and runes of hearts.</summary>
public class Altar_HeartManagement_Popup : AltarPopup
{
    public enum Buttons { MinusBtn, PlusBtn, CreateBtn, UniqueExchangeBtn, LegendaryExchangeBtn, InnerOkBtn, InnerCancelBtn, CheckPopup }
    public enum Images { TouchGuard, InnerRuneImage, LegendaryRuneEffectImage, UniqueRuneEffectImage }
    public enum Texts { NeedHeartShardCountText, HeartCountText, HeartShardCountText, InnerHeartCountText }

    const float EffectSize = 300;

    TextInput _countInput = null!;
    int _maxCount = 1, _count;
    RuneGrade _grade;
    Tween? _effectTw;

    protected override bool IsPage => true;

    int Count => ReadCount(_countInput, _maxCount);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _countInput = Part<TextInput>("CountInput");
        _countInput.Changed += _ => RefreshHeartShardText();
        GetButton(Buttons.PlusBtn).AddButtonEvent(() => AddCount(1));
        GetButton(Buttons.MinusBtn).AddButtonEvent(() => AddCount(-1));
        GetButton(Buttons.CreateBtn).AddButtonEvent(CreateHeart);
        GetButton(Buttons.UniqueExchangeBtn).AddButtonEvent(() => ShowChangeCheckPopup(RuneGrade.Unique, 1));
        GetButton(Buttons.LegendaryExchangeBtn).AddButtonEvent(() => ShowChangeCheckPopup(RuneGrade.Legendary, 1));
        GetButton(Buttons.InnerOkBtn).AddButtonEvent(ChangeHeart);
        GetButton(Buttons.InnerCancelBtn).AddButtonEvent(CloseInner);
        GetButton(Buttons.CheckPopup).AddButtonEvent(CloseInner);
    }

    public override void Init()
    {
        base.Init();
        RefreshUI();
        GetButton(Buttons.CheckPopup).Object.Active = false;
        this.SetListener(GameObserverType.Data.Inventory, RefreshUI);
    }

    public override void Reset()
    {
        ResetRuneEffect();
        base.Reset();
    }

    // --- Shards to hearts

    public void RefreshUI()
    {
        GetTextMesh(Texts.HeartCountText).Text = $"{Me.GetItem(Define.ItemType.Heart)}";
        GetTextMesh(Texts.HeartShardCountText).Text = $"{Me.GetItem(Define.ItemType.HeartShard)}";
        _maxCount = Math.Max(1, Me.GetItem(Define.ItemType.HeartShard) / Define.HeartCreateCost);
        _countInput.SetQuietly("1");
        RefreshHeartShardText();
    }

    void RefreshHeartShardText()
    {
        var text = GetTextMesh(Texts.NeedHeartShardCountText);
        text.Text = $"{Count * Define.HeartCreateCost}";
        text.Color = CanCreate() ? Color.White : Tones.BadOnDark;
    }

    bool CanCreate() => Me.GetItem(Define.ItemType.HeartShard) >= Count * Define.HeartCreateCost;

    void AddCount(int addValue) => _countInput.Text = $"{Math.Clamp(Count + addValue, 1, _maxCount)}";

    void CreateHeart()
    {
        if (CanCreate())
            Ask(Api.CreateHeart(Count), (ok, _) =>
            {
                if (ok) UI.StartInventoryEffect(Define.ItemType.Heart);
            });
        else UI.ShowTextNotify("noti_text_7");
    }

    // --- Hearts to runes

    void ShowChangeCheckPopup(RuneGrade grade, int count)
    {
        var price = count * (Runes.HeartPrice(grade) ?? 0);
        if (Me.GetItem(Define.ItemType.Heart) < price)
        {
            UI.ShowTextNotify("noti_text_7");
            return;
        }
        (_grade, _count) = (grade, count);
        GetTextMesh(Texts.InnerHeartCountText).Text = $"{price}";
        GetImage(Images.InnerRuneImage).Sprite = Pictures.Load<Sprite>($"ChangeRuneIcon_{grade}");
        OpenInner(GetButton(Buttons.CheckPopup));
    }

    void ChangeHeart()
    {
        CloseInner();
        Ask(Api.ChangeHeart(_grade, _count), (ok, _) =>
        {
            if (ok) StartChangeRuneEffect();
        });
    }

    void StartChangeRuneEffect()
    {
        ResetRuneEffect();
        var image = GetImage(_grade == RuneGrade.Legendary ? Images.LegendaryRuneEffectImage : Images.UniqueRuneEffectImage);
        image.Object.Rect!.Size = Vector2.Zero;
        image.Color = Color.White;
        image.Object.Active = true;
        _effectTw = Tweens.Sequence(this).Wait(1.3)
            .Append(image.Object.Rect.SizeTo(new Vector2(EffectSize), 0.3).Ease(Ease.OutBack))
            .Wait(1).Append(image.FadeTo(0, 0.3)).OnComplete(() => image.Object.Active = false);
    }

    void ResetRuneEffect()
    {
        _effectTw?.Kill();
        GetImage(Images.LegendaryRuneEffectImage).Object.Active = GetImage(Images.UniqueRuneEffectImage).Object.Active = false;
    }
}
