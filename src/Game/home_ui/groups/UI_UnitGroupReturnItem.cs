namespace Game;

/// <summary>A member in the list of a group that has come back.</summary>
public class UI_UnitGroupReturnItem : Component
{
    UI_UnitImage _unitImage = null!;
    Label _nameText = null!, _levelText = null!, _hpText = null!, _damageText = null!, _speedText = null!;
    SceneObject _bottomLine = null!;

    protected override void OnCreate()
    {
        _unitImage = Part<UI_UnitImage>("UnitImage");
        (_nameText, _levelText) = (Part<Label>("NameText"), Part<Label>("LevelText"));
        (_hpText, _damageText, _speedText) = (Part<Label>("HPText"), Part<Label>("DamageText"), Part<Label>("SpeedText"));
        _bottomLine = Part("BottomLine");
    }

    public void Init(int unitId)
    {
        // It may have left the herd while the list was open.
        if (Services.Unit.GetUnit(unitId)?.Info is not { Status: var status } info) return;
        Show(info.Name, status.Level, $"{status.Hp}", status.Damage, status.Speed, status.Skin);
    }

    /// <summary>In the wasteland a row goes by the player's name, and whoever is hurt shows what is left in red.</summary>
    public void PostApocalypseInit(PostApocalypseUnitData member) => Show(Me.UserName, member.UnitLv,
        member.Hurt <= 0 ? $"{member.Hp}" : $"{member.Hp - member.Hurt}".In(Tones.Bad), member.Damage, member.Speed, member.Skin);

    void Show(string name, int level, string hp, int damage, int speed, Skin skin)
    {
        _nameText.Text = name;
        _levelText.Text = $"Lv{level}";
        _hpText.Text = hp;
        _damageText.Text = $"{damage}";
        _speedText.Text = $"{speed}";
        _unitImage.SetUnitInfo(skin);
    }

    /// <summary>Between two rows; the last has none.</summary>
    public void ShowBottomLine(bool isShown) => _bottomLine.Active = isShown;
}
