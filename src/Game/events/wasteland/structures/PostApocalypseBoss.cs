using System.Collections;

namespace Game;

/// <summary>The ruler of a stage. It stomps on the six tiles around it as long as somebody stands there.</summary>
public class PostApocalypseBoss : Component, IPostApocalypseInfoable
{
    const int Models = 5;
    const float BeforeStomp = 2, StompSeconds = 0.7f;

    static readonly Color NearColor = Color.Parse("#D45F43"), OwnColor = Color.Parse("#CF4022");

    readonly List<PostApocalypseTile> neighborTiles = [];
    PostApocalypseTile currentTile = null!;
    SceneObject bossObject = null!;
    Animator animator = null!;
    HpBar _hpBar = null!;
    Routine? battle;
    bool isBattle;

    public int hp { get; private set; }

    /// <summary>With what it has taken on earlier visits.</summary>
    public int hurt { get; private set; }

    public int currentHurt { get; set; }

    public bool isDead { get; private set; }

    public int damage { get; private set; }

    static PostApocalypseManager Stage => Services.postApocalypse;

    public void ResetHurt() => currentHurt = 0;

    public void SetBossData(PostApocalypseTile tile, int lastHp)
    {
        (hp, damage, currentTile) = (Stage.postApocalypseState.BossHp, Stage.postApocalypseState.BossDamage, tile);
        bossObject = Pictures.Instantiate($"Boss_{Stage.Progress.Stage % Models}", Object)!;
        animator = bossObject.GetInChildren<Animator>()!;
        _hpBar = Object.GetInChildren<HpBar>(inactive: true)!;
        Get<SortGroup>()!.Order = PostApocalypseSorting.Order(Object.Position.Y, 50);
        neighborTiles.AddRange(Services.postApocalypseField.GetNeighbors(tile));
        foreach (var near in neighborTiles) near.SetTileDefaultColor(NearColor);
        tile.SetTileDefaultColor(OwnColor);
        hurt = Math.Max(0, hp - lastHp);
        if (hurt > 0) ShowHpBar();
    }

    public void DoAnim(string name)
    {
        if (Object.IsActive) animator.CrossFade(name, 0.15f);
    }

    /// <summary>Somebody has come near.</summary>
    public void Noticed()
    {
        if (isBattle || isDead || Target == null) return;
        isBattle = true;
        battle = StartRoutine(BossBattleProgress());
    }

    PostApocalypseTile? Target => neighborTiles.Find(tile => tile.IsHasPlayerUnit);

    IEnumerator BossBattleProgress()
    {
        Look(Target);
        DoAnim("Roar");
        Managers.Global.Sound.Play("mutant roar", 0.7f);
        Managers.Global.Sound.Play("battle start", 1);
        while (Target is { } target)
        {
            yield return Util.GetWait(BeforeStomp);
            Look(target);
            DoAnim("Attack");
            yield return Util.GetWait(StompSeconds);
            AttackTile();
            Managers.Global.Sound.Play("mutant stomp", 0.7f);
        }
        DoAnim("Idle");
        isBattle = false;
    }

    /// <summary>All around, whether somebody stands there or not.</summary>
    void AttackTile()
    {
        foreach (var tile in neighborTiles) tile.AttackedTile(damage, Define.EffectType.BossHit, PostApocalypseTile.ByBoss);
    }

    /// <summary>The rig is drawn looking left.</summary>
    void Look(PostApocalypseTile? target)
    {
        if (target != null) bossObject.LocalAngles = new(0, target.Position.X < currentTile.Position.X ? 0 : 180, 0);
    }

    void ShowHpBar() => _hpBar.Show((float)(hp - hurt) / hp);

    void CloseHpBar() => _hpBar.Close();

    public void TakeDamage(int blow)
    {
        if (isDead || Stage.stageEnd) return;
        hurt += blow;
        currentHurt += blow;
        ShowHpBar();
        Services.postApocalypseField.ShowDamage(_hpBar.Object, blow);
        if (hurt >= hp) Kill();
    }

    /// <summary>The server has the last word.</summary>
    void Kill()
    {
        Stage.SendInfo("KB");
        Stage.stageEnd = true;
    }

    void CountRewards(List<Item> rewards)
    {
        var (gain, sheet) = (Stage.postApocalypseState.Reward, DataRepository.Event.PostApocalypseData);
        if (gain > 0) PostApocalypseItemGainEffect.Show(new(Define.ItemType.GoldClaw, gain), Object.Position.AddY(4.5f), 2);
        Stage.killCount = Stage.enemyUnits.Count(group => group.IsDead);
        Stage.lastScore = (int)UserEvent.Instance.PostApocalypse!.Ranking.Score - Stage.killCount * sheet.KillScore - sheet.ClearScore;
        Stage.reward.Clear();
        Stage.reward.AddRange(rewards.GroupBy(item => item.Type, item => item.Amount).Select(kind => new Item(kind.Key, kind.Sum())));
    }

    /// <summary>The server agrees, and says all that the stage has brought.</summary>
    public void Dead(List<Item> rewards)
    {
        CountRewards(rewards);
        StopRoutine(battle);
        (isBattle, isDead) = (false, true);
        DoAnim("Dead");
        CloseHpBar();
        currentTile.boss = null;
        Stage.GetScore(DataRepository.Event.PostApocalypseData.ClearScore);
        Stage.StageClear();
    }
}
