namespace Game;

/// <summary>A group against another, a catapult or a boss.</summary>
public class UI_FieldInbox_KillDeath : UI_FieldInbox_Fight
{
    /// <summary>So few decide no fight, and each rune more makes up for as many.</summary>
    const int FewLevels = 5;

    static readonly Vector2 _groupShadow = new(180, 80), _structureShadow = new(250, 90);

    DamageSourceType Opponent => (DamageSourceType)(GetNumber($"{_enemyKey}Type") ?? 0);

    public override void SetData(FieldInboxMessage message)
    {
        base.SetData(message);
        Mine.ShowUnit(Data, _myKey);
        var (structure, boss, shadow) = (Part<Image>("StructureImage"), Part<Image>("BossImage"), Part<Image>("EnemyShadow"));
        (structure.Object.Active, boss.Object.Active) = (Opponent == DamageSourceType.Structure, Opponent == DamageSourceType.Boss);
        shadow.Object.Active = Opponent != DamageSourceType.Boss;
        shadow.Object.Rect!.Size = Opponent == DamageSourceType.Structure ? _structureShadow : _groupShadow;
        if (Opponent is DamageSourceType.Unit or DamageSourceType.NPC)
        {
            Enemy.ShowUnit(Data, _enemyKey);
            return;
        }
        Enemy.HideUnit();
        if (Opponent == DamageSourceType.Structure)
        {
            structure.Sprite = Pictures.Load<Sprite>($"Tribe_Catapult{GetValue($"{_enemyKey}Structure.Level")}_UIIcon");
            Enemy.NameText.Text = $"[{GetValue($"{_enemyKey}TribeTag")}]<br>{GetValue($"{_enemyKey}TribeName")}";
        }
        else if (Opponent == DamageSourceType.Boss)
        {
            Enemy.PowerText.Text = $"Lv{GetValue($"{_enemyKey}Boss.Level")}";
            Enemy.NameText.Text = "";
        }
    }

    protected override (string, string[])? GetAdvice()
    {
        if (_myKey != "Death.") return null;
        var ahead = GetNumber($"{_enemyKey}UnitGroup.Level") - GetNumber($"{_myKey}UnitGroup.Level");
        return Opponent switch
        {
            DamageSourceType.Structure => ("report_advice_structure", []),
            DamageSourceType.Boss => ("report_advice_boss", []),
            _ when GetNumber("Death.HealthBefore") is { } health => ("report_advice_wounds", [$"{health}"]),
            _ when ahead > FewLevels * (1 + Math.Max(0, CountRunes(_enemyKey) - CountRunes(_myKey))) => ("report_advice_stronger", [$"{ahead}"]),
            _ => ("report_advice_close", []),
        };
    }

    int CountRunes(string side) => ReportSide.GetRunes(Data, side).Count(rune => rune.RuneId > 0);
}
