namespace Game;

/// <summary>Chooses one of the groups that the player sorts creatures and nests into, and gives them their names.</summary>
public class UI_TagFilter : Component
{
    const int All = -1, HideAll = Define.DefaultTagCount;
    const float PanelSeconds = 0.2f;
    static readonly Color AllColor = Color.Parse("#D7D7D7"), HideAllColor = Color.Parse("#505050");

    /// <summary>A group's name and colour on a button.</summary>
    sealed class TagButton
    {
        public Button Button { get; }
        public Label Text { get; }
        public Image Color { get; }

        public TagButton(SceneObject on)
        {
            Button = on.Get<Button>()!;
            Text = on.Part<Label>("Text");
            Text.IsPlain = true;
            Color = on.Part<Image>("Color");
        }
    }

    /// <summary>A line in which a group gets its name.</summary>
    sealed class TagSettingButton(SceneObject on)
    {
        public TextInput InputField { get; } = on.GetInChildren<TextInput>(inactive: true)!;
        public Image Color { get; } = on.Part<Image>("Color");
    }

    readonly Dictionary<int, string> _prevTagName = [];
    TagButton _selectedButton = null!;
    TagButton[] _tagButtons = [];
    TagSettingButton[] _tagSettingButtons = [];
    Menu _menu = null!;
    Func<int> _getTag = () => All;
    Action<int> _setTag = _ => { };
    Action? _onSelectTag;
    bool _canSelectAll;

    /// <summary>Shows the present choice and opens the list.</summary>
    public SceneObject Face { get; set; } = null!;

    public SceneObject List { get; set; } = null!;

    public Button SettingButton { get; set; } = null!;

    /// <summary>Lies over the whole screen. A tap beside the panel closes it.</summary>
    public Button Setting { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    public SceneObject SettingPanel { get; set; } = null!;

    public SceneObject SettingContent { get; set; } = null!;

    /// <summary>Whoever owns the filter also keeps its value: -1 for all groups, 0 to 7 for one, 8 for none.</summary>
    public void Init(Func<int> getTag, Action<int> setTag, bool canSelectAll, bool canHideAll, Action? onSelectTag = null)
    {
        if (_tagButtons.Length == 0) MakeButtons(canSelectAll, canHideAll);
        (_getTag, _setTag, _onSelectTag) = (getTag, setTag, onSelectTag);
        Setting.Object.Active = false;
        ShowList(false);
        RefreshUI();
    }

    protected override void OnCreate()
    {
        _selectedButton = new TagButton(Face);
        _selectedButton.Button.AddButtonEvent(() => _menu.Toggle());
        _menu = new Menu(Get<Button>()!, List);
        SettingButton.AddButtonEvent(() => ShowSetting(true));
        foreach (var close in new[] { Setting, CloseButton }) close.AddButtonEvent(() => ShowSetting(false));
        _tagSettingButtons = [.. Enumerable.Range(0, Define.DefaultTagCount).Select(NameRow)];
    }

    void MakeButtons(bool canSelectAll, bool canHideAll)
    {
        _canSelectAll = canSelectAll;
        var first = canSelectAll ? All : 0;
        _tagButtons = new TagButton[Define.DefaultTagCount + (canHideAll ? 1 : 0) - first];
        for (var i = 0; i < _tagButtons.Length; i++)
        {
            var tag = first + i;
            _tagButtons[i] = new TagButton(Pictures.Instantiate("UI_TagFilterItem", List)!);
            _tagButtons[i].Button.AddButtonEvent(() => SelectTag(tag));
        }
        SettingButton.Object.SetAsLastSibling();
    }

    TagSettingButton NameRow(int tag)
    {
        var row = new TagSettingButton(Pictures.Instantiate("UI_TagFilterName", SettingContent)!);
        var field = row.InputField;
        field.TakeNames();
        field.SetQuietly(_prevTagName[tag] = NameOf(tag));
        field.Ended += text => ChangeTag(tag, text, field);
        return row;
    }

    public void RefreshUI()
    {
        Draw(_selectedButton, _getTag());
        for (var i = 0; i < _tagButtons.Length; i++) Draw(_tagButtons[i], _canSelectAll ? i - 1 : i);
        for (var tag = 0; tag < _tagSettingButtons.Length; tag++)
        {
            _tagSettingButtons[tag].Color.Color = Util.SafeGet(Define.TagColors, tag);
            // A name that is being written is the player's own.
            if (!_tagSettingButtons[tag].InputField.IsEditing) _tagSettingButtons[tag].InputField.SetQuietly(NameOf(tag));
        }
    }

    static void Draw(TagButton button, int tag)
    {
        ShowName(button.Text, tag);
        button.Color.Color = tag switch { All => AllColor, HideAll => HideAllColor, _ => Util.SafeGet(Define.TagColors, tag) };
    }

    /// <summary>As the player has called the group. Until then it has a number, in words that the player could have written too.</summary>
    static string NameOf(int tag) => Me.Tags.ContainsKey(tag) ? Me.GetTagName(tag) : Words.GetDynamicText("tag_name", $"{tag + 1}");

    /// <summary>The name of a group reads as the player has written it, our own words as the language does.</summary>
    public static void ShowName(Label label, int tag)
    {
        var key = tag switch { All => "tag_all", HideAll => "home_zorvik_filter_hide_all", _ => null };
        label.Text = key == null ? NameOf(tag) : Words.GetText(key);
        label.RightToLeft = key != null && Words.IsArabic;
    }

    public void ShowList(bool isShow) => _menu.Show(isShow);

    public void SelectTag(int tag)
    {
        _setTag(tag);
        ShowList(false);
        RefreshUI();
        _onSelectTag?.Invoke();
    }

    public void ShowSetting(bool isShow)
    {
        if (!isShow)
        {
            SettingPanel.ScaleTo(0, PanelSeconds).Ease(Ease.InBack).Real().OnComplete(() =>
            {
                Setting.Object.Active = false;
                Menu.Lift(Object, isInFront: false);
            });
            return;
        }
        ShowList(false);
        Menu.Lift(Object, isInFront: true);
        Setting.Object.Active = true;
        Setting.Object.Rect!.Size = Screen.Size;
        Setting.Object.Position = new Vector3(Screen.Size / 2, 0);
        SettingPanel.LocalScale = Vector3.Zero;
        SettingPanel.ScaleTo(1, PanelSeconds).Ease(Ease.OutBack).Real();
        SettingPanel.Rect!.Rebuild();
    }

    /// <summary>The server has the last word on a name.</summary>
    public void ChangeTag(int tag, string name, TextInput field)
    {
        if (name == "" || name == NameOf(tag))
        {
            field.SetQuietly(_prevTagName[tag]);
            return;
        }
        Api.SetGroupTagName(tag, name).OnResult((_, _) =>
        {
            if (!IsAlive) return;
            _prevTagName[tag] = NameOf(tag);
            RefreshUI();
        });
    }
}
