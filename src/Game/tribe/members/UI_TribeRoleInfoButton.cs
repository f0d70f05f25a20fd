namespace Game;

/// <summary>A role that can be given. A tap unfolds what it may do.</summary>
public class UI_TribeRoleInfoButton : Component
{
    const float _defaultHeight = 200, Margin = 80, Padding = 52, Duration = 0.5f;

    static readonly Define.TribeRolePermission[] _crafterPermission = [Define.TribeRolePermission.Craft, Define.TribeRolePermission.AmmoCharge];
    static readonly Define.TribeRolePermission[] _recruiterPermission = [Define.TribeRolePermission.Recruiting];

    static readonly Define.TribeRolePermission[] _buildPermission =
    [
        Define.TribeRolePermission.NormalBuild, Define.TribeRolePermission.NormalDemolition, Define.TribeRolePermission.Occupy,
        Define.TribeRolePermission.Unoccupy, Define.TribeRolePermission.Repair, .. _crafterPermission,
    ];

    static readonly Define.TribeRolePermission[] _subMasterPermission =
    [
        Define.TribeRolePermission.Board, Define.TribeRolePermission.RoleSetting, Define.TribeRolePermission.Banish, Define.TribeRolePermission.ScarecrowRes,
        Define.TribeRolePermission.FieldInbox, Define.TribeRolePermission.SpecialBuild, Define.TribeRolePermission.SpecialDemolition,
        .. _buildPermission, .. _recruiterPermission,
    ];

    Label _infoText = null!;
    Rect _bgRect = null!;
    SceneObject _arrowImage = null!, _check = null!;
    Tween? _bgTweener;
    bool _isShow;

    public TribeRole MyRole { get; set; }

    /// <param name="opens">Told before this one unfolds.</param>
    public void Init(Action<UI_TribeRoleInfoButton> opens, Action<TribeRole> choose)
    {
        _infoText = Part<Label>("InfoText");
        _infoText.SayWords(GetPermissionText());
        _bgRect = Part("InfoBG").Rect!;
        _arrowImage = Part("ArrowImage");
        var box = Part<Button>("CheckBtn");
        box.AddButtonEvent(() => choose(MyRole));
        _check = box.Object.Child(0)!;
        Get<Button>()!.AddButtonEvent(() =>
        {
            opens(this);
            if (_isShow) CloseInfo();
            else ShowInfo();
        });
    }

    public string GetPermissionText() => MyRole switch
    {
        TribeRole.SubMaster => List(_subMasterPermission),
        TribeRole.Builder => List(_buildPermission),
        TribeRole.Crafter => List(_crafterPermission),
        TribeRole.Recruiter => List(_recruiterPermission),
        TribeRole.Normal => Words.GetText("normal_info"),
        _ => "",
    };

    static string List(Define.TribeRolePermission[] permissions) =>
        string.Join('\n', permissions.Select(permission => $"- {Words.GetText($"tribe_permission_{permission}".ToLowerInvariant())}"));

    public void ShowInfo() => Fold(isOpen: true);

    public void CloseInfo()
    {
        if (_isShow) Fold(isOpen: false);
    }

    void Fold(bool isOpen)
    {
        _isShow = isOpen;
        _arrowImage.LocalScale = new Vector3(1, isOpen ? -1 : 1, 1);
        _bgTweener?.Kill();
        _bgRect.SizeDelta = _bgRect.SizeDelta with { Y = _infoText.PreferredHeight + Padding };
        var rect = Object.Rect!;
        _bgTweener = rect.SizeTo(rect.Size with { Y = isOpen ? _defaultHeight + Margin + _infoText.PreferredHeight : _defaultHeight }, Duration)
            .Ease(Ease.OutQuint);
    }

    public void ActiveCheck(bool isOn) => _check.Active = isOn;
}
