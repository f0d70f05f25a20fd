using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>Shows the blows that the server has dealt: who bites, who is hurt, and how much.</summary>
public class TribeBattleManager : Component
{
    /// <summary>What stands is struck in its middle, not at its foot.</summary>
    const float StructureHeight = 0.5f, BossHeight = 2.75f, DefenderHeight = 0.8f;

    const int Bites = 4;

    /// <summary>A boss needs a moment for its blow.</summary>
    const float WAIT_1S = 1;

    /// <summary>A blow, and who deals it: a group, or something that stands.</summary>
    readonly record struct DamageContext(TribeUnitGroup? AttackerGroup, TribeEntity? Attacker, BattleParameter Blow);

    readonly Dictionary<int, TribeBattleData> _runeActiveData = [];
    readonly HashSet<TribeUnitGroup> _recentlyHitUnits = [];

    static bool Heals(BattleParameter blow) => blow.DamageVisual is DamageVisualType.Heal or DamageVisualType.Reduction;

    /// <summary>Its number comes with the effect of a rune.</summary>
    static bool IsOfRune(BattleParameter blow) => blow.DamageVisual > DamageVisualType.Critical;

    public void ApplyDamage(BattleDamageMessage message)
    {
        var source = message.SourceEntityId;
        var context = new DamageContext(Services.TribeGroup.GetTribeUnitGroup(source), Services.TribeBuild.FindStructureById<TribeEntity>(source),
            message.BattleParameter ?? new());
        var (attacker, _, blow) = context;
        var struck = Services.TribeBuild.FindStructureById<TribeEntity>(message.TargetEntityId);
        var defender = Services.TribeGroup.GetTribeUnitGroup(message.TargetEntityId);
        if (struck == null && defender == null) return;
        Attack(attacker);
        if (defender != null)
        {
            ApplyToUnitGroup(context, defender);
            _recentlyHitUnits.Add(defender);
        }
        else if (struck is TribeFieldBoss boss) ProcessBossDamage(attacker, boss, blow);
        else if (struck is Scarecrow scarecrow && attacker != null && attacker.EntityData.TribeId == scarecrow.EntityData.TribeId)
            ApplyToScarecrow(scarecrow, blow);
        else if (struck is TribeStructure structure) ApplyToStructure(structure, blow);
    }

    static void Attack(TribeUnitGroup? attacker)
    {
        if (attacker == null) return;
        attacker.DoAnim("Attack");
        if (Util.InCameraTransform(attacker.Object)) Managers.Global.Sound.Play($"bite{Device.Random.Next(1, Bites + 1)}");
    }

    void ApplyToUnitGroup(DamageContext context, TribeUnitGroup defender)
    {
        var (attacker, source, blow) = context;
        if (source is TribeFieldBoss boss)
        {
            boss.DoAnim("Attack");
            defender.Hit(blow.Damage);
            TaskUtil.TaskDelay(defender, WAIT_1S, () => Show(defender, blow, "Hit"));
            return;
        }
        if (Heals(blow)) defender.Heal(blow.Damage);
        else defender.Hit(blow.Damage);
        if (source is TribeCatapult) Show(defender, blow, Heals(blow) ? "Roar" : "Hit");
        else if (!IsOfRune(blow)) Show(defender, blow, "");
        else if (defender.IsActiveGroup) AddRuneActiveData(defender.Id, new(attacker, defender, null, blow));
        else defender.CheckHurt();
    }

    static void Show(TribeUnitGroup defender, BattleParameter blow, string anim)
    {
        if (anim != "" && !defender.IsMoving) defender.DoAnim(anim);
        if (!defender.IsActiveGroup) return;
        if (!Heals(blow) && Util.InCameraTransform(defender.Object))
            Services.Particle.SpawnEffect(Define.EffectType.Hit, defender.Object.Position.AddY(DefenderHeight));
        ShowDamage(defender.BarPosition, blow);
        defender.ShowHPBar();
    }

    void ProcessBossDamage(TribeUnitGroup? attacker, TribeFieldBoss boss, BattleParameter blow)
    {
        boss.Hit(blow.Damage);
        if (IsOfRune(blow)) AddRuneActiveData(boss.Id, new(attacker, null, boss, blow));
        else
        {
            var aside = new Vector3(Device.Random.NextSingle() - 0.5f, Device.Random.NextSingle() - 0.5f, 0) * 2;
            Services.Particle.SpawnEffect(Define.EffectType.BossHit, boss.Object.Position.AddY(BossHeight) + aside);
            ShowOnBoss(boss, blow);
        }
        TribeBattleReceiver.OnBossAttack.Raise(hear => hear(boss));
    }

    /// <summary>Numbers rise before its chest, or they would lie on its level.</summary>
    static void ShowOnBoss(TribeFieldBoss boss, BattleParameter blow)
    {
        ShowDamage(boss.Object.Position.AddY(BossHeight), blow);
        boss.ShowHPBar();
    }

    static void ApplyToScarecrow(Scarecrow scarecrow, BattleParameter blow)
    {
        scarecrow.ScarecrowHit(blow.Damage);
        Splinter(scarecrow, blow);
        scarecrow.ShowDamageBar();
    }

    static void ApplyToStructure(TribeStructure structure, BattleParameter blow)
    {
        if (structure is TribeBase && blow.DamageVisual == DamageVisualType.Heal) structure.Heal(blow.Damage);
        else structure.Hit(blow.Damage);
        structure.StructureComponentData.LastHitTime = TimeManager.CurrentTime;
        Splinter(structure, blow);
        structure.ShowHPBar();
        if (structure is TribeBase { IsMine: true, Hp: <= 0 }) UI.GetSceneUI<UI_GameScene_Tribe>().SetMyTrophy();
    }

    static void Splinter(TribeStructure structure, BattleParameter blow)
    {
        var middle = structure.Object.Position.AddY(StructureHeight);
        if (blow.DamageVisual != DamageVisualType.Heal) Services.Particle.SpawnEffect(Define.EffectType.HitStructureWoodParticle, middle);
        ShowDamage(middle.AddY(1.5f), blow);
    }

    // --- Numbers

    /// <summary>Nobody makes more of a death than of any other blow.</summary>
    static string DamageTextPrefab(DamageVisualType look) => $"TribeDamageText_{(look == DamageVisualType.Death ? DamageVisualType.Normal : look)}";

    static void ShowDamage(Vector3 above, BattleParameter blow)
    {
        if (!Util.InCameraTransform(above) && Services.TribeInput.IsFar) return;
        if (Pictures.Instantiate(DamageTextPrefab(blow.DamageVisual)) is not { } number) return;
        number.Position = above + new Vector3(Device.Random.NextSingle() * 0.6f - 0.3f, 0.7f, 0);
        var text = number.Get<TribeDamageText>()!;
        text.SetDamage((int)blow.Damage);
        text.ShowDamage();
    }

    // --- Numbers that wait for a rune

    void AddRuneActiveData(int entityId, TribeBattleData data) => _runeActiveData.TryAdd(entityId, data);

    /// <summary>Who takes it shows it.</summary>
    public TribeBattleData? GetRuneActiveBattleParameter(int entityId) => _runeActiveData.Remove(entityId, out var data) ? data : null;

    public void RemoveRuneActiveData(int entityId) => _runeActiveData.Remove(entityId);

    public static void ShowDamageEffect(TribeBattleData data)
    {
        if (data.Defender is { IsAlive: true } group) Show(group, data.Parameter, Heals(data.Parameter) ? "" : group.Hp > 0 ? "Hit" : "Dead");
        else if (data.DefenderBoss is { IsAlive: true } boss) ShowOnBoss(boss, data.Parameter);
    }

    /// <summary>After each bundle of messages: who has fallen in it leaves the map.</summary>
    public void CheckHitUnitList()
    {
        foreach (var group in _recentlyHitUnits)
            if (group is { IsAlive: true, Hp: <= 0 }) Services.TribeGroup.RemoveUnitGroupOnBattle(group);
        _recentlyHitUnits.Clear();
    }
}
