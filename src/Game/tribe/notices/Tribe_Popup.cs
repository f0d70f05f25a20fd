namespace Game;

/// <summary>What tribes are about, on three pages.</summary>
public class Tribe_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, TipBtn, Tab1Btn, Tab2Btn, Tab3Btn }
    public enum Images { TouchGuard }

    static readonly Buttons[] _tabs = [Buttons.Tab1Btn, Buttons.Tab2Btn, Buttons.Tab3Btn];

    SceneObject _unselectRoot = null!, _selectRoot = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_unselectRoot, _selectRoot) = (Part("UnselectRoot"), Part("SelectRoot"));
        foreach (var (i, tab) in _tabs.Index()) GetButton(tab).AddButtonEvent(() => SelectTab(i));
    }

    public override void Init()
    {
        base.Init();
        SelectTab(0);
    }

    /// <summary>The open tab lies before the page, the others behind it.</summary>
    public void SelectTab(int index)
    {
        if (index < 0 || index >= _tabs.Length)
        {
            Log.Warning($"Invalid tab index: {index}");
            index = 0;
        }
        foreach (var (i, tab) in _tabs.Index())
        {
            GetButton(tab).Object.SetParent(i == index ? _selectRoot : _unselectRoot, keepWorld: false);
            GetButton(tab).Object.LocalScale = Vector3.One;
            if (FindChild($"Page{i + 1}") is { } page) page.Active = i == index;
        }
    }
}
