namespace Game;

/// <summary>A boss that has risen on the field. It stays where it is, and all tribes may strike it.</summary>
public class TribeFieldBoss : TribeEntity
{
    /// <summary>Its feet are far back on its tile, so that whoever strikes it can be seen.</summary>
    static readonly Vector3 Beside = new(0.4f, 0.46f, 0.39f);

    HpBar _hpBar = null!;
    Label _lvText = null!;
    Animator _myAnim = null!;

    public StatusComponentData StatusComponentData { get; private set; } = new();

    public BossComponentData BossComponentData { get; private set; } = new();

    public override ComponentData Kind => BossComponentData;

    public float MaxHp => StatusComponentData.Origin?.Hp?.Get() ?? 0;

    public override void Init(Site site, ComponentData data)
    {
        (EntityData, StatusComponentData, BossComponentData) = (site.EntityData, site.StatusData ?? new(), (BossComponentData)data);
        (_hpBar, _myAnim, _lvText) = (Object.GetInChildren<HpBar>(inactive: true)!, Object.GetInChildren<Animator>()!, Part<Label>("LevelText"));
        Object.Position += Beside;
        SetLevelText();
        TribeSorting.InitAllTribeSortings(Object);
        Services.TribeField.SetBossTileColor(CurTile, true);
        ShowHPBar();
        DoAnim("Roar");
    }

    void SetLevelText() => _lvText.Text = $"Lv{BossComponentData.Level}";

    public override void ShowInfo() => UI.ShowPopupUI<TribeFieldBossInfo_Popup>().SetUI(this);

    public void ShowHPBar() => _hpBar.Show(StatusComponentData.Hp / MaxHp);

    public void Hit(float damage) => StatusComponentData.Hp = Math.Clamp(StatusComponentData.Hp - damage, 0, Math.Max(0, MaxHp));

    public void DoAnim(string anim)
    {
        if (_myAnim.IsEffective) _myAnim.Play(anim);
    }
}
