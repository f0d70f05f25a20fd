namespace Game;

/// <summary>A few words that drop in for two seconds without joining the stack of popups.</summary>
public class UI_AlertText : Component
{
    const float Stay = 2;
    static readonly Vector2 _defaultTextSizeDelta = new(600, 50), _defaultBoxSizeDelta = new(850, 900);

    SceneObject _box = null!;
    Label _text = null!;
    DropBox _drop = null!;

    protected override void OnCreate()
    {
        _box = Part("TextBox");
        _text = Part<Label>("AlertText");
        _drop = new DropBox(_box, Stay, () => Object.Active = false);
    }

    public void Alert(string text, Vector2? textSizeDelta = null, Vector2? boxSizeDelta = null)
    {
        _text.SayWords(text);
        _text.Object.Rect!.SizeDelta = textSizeDelta ?? _defaultTextSizeDelta;
        _box.Rect!.SizeDelta = boxSizeDelta ?? _defaultBoxSizeDelta;
        _drop.Open();
    }
}
