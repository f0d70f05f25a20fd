namespace Game;

/// <summary>What the enemies have built in the way.</summary>
public abstract class PostApocalypseStructure : Component
{
    HpBar hpBar = null!;

    public int hp { get; private set; }

    /// <summary>All that it has taken. It may be more than it had.</summary>
    public int hurt { get; private set; }

    /// <summary>Of a sound one, on this stage.</summary>
    protected abstract int FullHp { get; }

    protected static PostApocalypseManager Stage => Services.postApocalypse;

    /// <param name="hurt">Taken on earlier visits.</param>
    public virtual void Init(PostApocalypseTile tile, int hurt)
    {
        (hp, this.hurt) = (FullHp, hurt);
        hpBar = Object.GetInChildren<HpBar>(inactive: true)!;
        if (hurt < 1) CloseHPBar();
        else ShowHPBar();
        if (hurt >= hp) Object.Active = false;
    }

    public void TakeDamage(int damage)
    {
        if (Stage.stageEnd) return;
        hurt += damage;
        Services.Particle.SpawnEffect(Define.EffectType.Hit, Object.Position.AddY(2), new(2));
        Services.Particle.SpawnEffect(Define.EffectType.HitStructureWoodParticle, Object.Position.AddY(2));
        Services.postApocalypseField.ShowDamage(hpBar.Object, damage);
        ShowHPBar();
    }

    public bool IsDead()
    {
        if (hurt < hp) return false;
        CloseHPBar();
        return true;
    }

    void ShowHPBar()
    {
        if (Object.IsActive) hpBar.Show((float)(hp - hurt) / hp);
    }

    void CloseHPBar()
    {
        if (Object.IsActive) hpBar.Close();
    }
}
