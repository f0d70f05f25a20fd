namespace Game;

/// <summary>Makes copies of a rune out of powder.</summary>
public class Altar_RuneCreate_Popup : AltarPopup
{
    public enum Buttons { BGExitBtn, MinusBtn, PlusBtn, CreateBtn }
    public enum Images { TouchGuard, RuneNameBG, InfoBG }
    public enum Texts { RuneNameText, PowderCountText, InfoText, CurrnetPowderCountText }

    TextInput _countInput = null!;
    UI_RuneSlot _runeSlot = null!;
    int _runeId, _onePrice, _maxCount = 1;

    static int Powder => Me.GetItem(Define.ItemType.RunePowder);

    int Count => ReadCount(_countInput, _maxCount);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _runeSlot = Part<UI_RuneSlot>("UI_RuneSlot");
        _countInput = Part<TextInput>("CountInput");
        _countInput.Changed += _ => RefreshPowderText();
        GetButton(Buttons.PlusBtn).AddButtonEvent(() => AddCount(1));
        GetButton(Buttons.MinusBtn).AddButtonEvent(() => AddCount(-1));
        GetButton(Buttons.CreateBtn).AddButtonEvent(Create);
    }

    public override void Init()
    {
        base.Init();
        GetTextMesh(Texts.CurrnetPowderCountText).Text = $"({Powder})";
    }

    public void SetRuneInfo(int id)
    {
        _runeId = id;
        _onePrice = Runes.CreateCost(id);
        _maxCount = Math.Max(1, Powder / Math.Max(1, _onePrice));
        _runeSlot.SetRuneInfo_OnlyIcon(id);
        GetTextMesh(Texts.RuneNameText).SetRuneName(id);
        SetDescription(GetTextMesh(Texts.InfoText), id, 0);
        _countInput.SetQuietly("1");
        RefreshPowderText();
        SetGrade(Services.Rune.GetRuneGrade(id), GetImage(Images.InfoBG), GetImage(Images.RuneNameBG));
    }

    void AddCount(int addValue) => _countInput.Text = $"{Math.Clamp(Count + addValue, 1, _maxCount)}";

    bool IsCanCreate() => Powder >= _maxCount * _onePrice;

    void RefreshPowderText()
    {
        var text = GetTextMesh(Texts.PowderCountText);
        text.Text = $"{Count * _onePrice}";
        text.Color = IsCanCreate() ? Color.White : Tones.BadOnDark;
    }

    void Create()
    {
        if (IsCanCreate()) UI.ShowPopupUI<Altar_RuneCreateCheck_Popup>().SetCreateInfo(_runeId, Count);
        else UI.ShowTextNotify("not_enough_powder");
    }
}
