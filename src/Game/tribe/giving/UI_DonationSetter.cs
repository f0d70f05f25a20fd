using System.Globalization;

namespace Game;

/// <summary>How many of one thing the player gives: a slider, two buttons and a field that say the same.</summary>
public class UI_DonationSetter : Component
{
    const int MostAtOnce = 5000;

    public static string Points(int points) => $"<sprite name=Tribe_Icon_Donation>{points}";

    Button _plusBtn = null!, _minusBtn = null!;
    Slider _slider = null!;
    TextInput _inputField = null!;
    Label _countText = null!;
    int _countLimit, _pointValue;
    Action _action = () => { };

    protected override void OnCreate()
    {
        (_plusBtn, _minusBtn) = (Part<Button>("PlusBtn"), Part<Button>("MinusBtn"));
        (_slider, _inputField, _countText) = (Part<Slider>("Slider"), Part<TextInput>("InputField"), Part<Label>("CountText"));
        _inputField.TakeDigits();
        _inputField.Ended += text =>
        {
            if (text == "") return;
            var count = int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? Math.Min(number, _countLimit) : _countLimit;
            _inputField.SetQuietly($"{count}");
            _slider.Value = count;
        };
        _slider.Changed += _ => Refresh();
        _plusBtn.AddButtonEvent(() => AddCount(1));
        _minusBtn.AddButtonEvent(() => AddCount(-1));
    }

    /// <param name="changed">Told of each other number.</param>
    public void SetData(int maxValue, int pointValue, Action changed)
    {
        _action = changed;
        _countLimit = Math.Clamp(maxValue, 0, MostAtOnce);
        _pointValue = pointValue;
        _slider.Max = _countLimit;
        Reset();
    }

    public void Reset()
    {
        _slider.SetQuietly(0);
        Show();
    }

    public int GetSelectedItemCount() => (int)_slider.Value;

    public int GetNowPointValue() => _pointValue * GetSelectedItemCount();

    public void AddCount(int step) => _slider.Value = Math.Clamp(GetSelectedItemCount() + step, 0, _countLimit);

    void Refresh()
    {
        Show();
        _action();
    }

    void Show()
    {
        _inputField.SetQuietly($"{GetSelectedItemCount()}");
        _countText.Text = Points(GetNowPointValue());
        CheckPlusMinusButton();
    }

    void CheckPlusMinusButton()
    {
        _plusBtn.Interactable = GetSelectedItemCount() < _countLimit;
        _minusBtn.Interactable = GetSelectedItemCount() > 1;
    }
}
