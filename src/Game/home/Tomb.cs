namespace Game;

/// <summary>The tomb. Ghosts float about it while somebody can still be brought back.</summary>
public class Tomb : Component, IHitCasting, ISkinable
{
    readonly SceneObject[] _ghosts = new SceneObject[2];
    SpriteView spriteRenderer = null!;
    bool _isShowGhost;

    public HomeSkinType _homeSkinType => HomeSkinType.tomb;

    protected override void OnStart()
    {
        _ghosts[0] = Part("LeftGhost");
        _ghosts[1] = Part("RightGhost");
        spriteRenderer = Part<SpriteView>("TombSprite");
        InActiveGhost();
        Services.Game.AddSkinable(this);
        RefreshGhost();
        this.SetListener(GameObserverType.Data.DeadUnitDatas, RefreshGhost);
    }

    public void RefreshGhost()
    {
        if (Managers.Game != null) ChangeSkin_Default();
    }

    public void ChangeSkin_Default()
    {
        var hasDead = Managers.Game?.Unit.GetDeadUnits() is { Length: > 0 };
        if (hasDead && !_isShowGhost) ActiveGhost();
        else if (!hasDead && _isShowGhost) InActiveGhost();
        HomeLook.Apply(spriteRenderer, _homeSkinType, hasDead ? 0 : 1, hasDead ? "HomeSkinMain/Main_Tomb_1-1" : "HomeSkinMain/Main_Tomb_1");
    }

    public void ActiveGhost()
    {
        _isShowGhost = true;
        for (var side = 0; side < _ghosts.Length; side++)
        {
            _ghosts[side].Active = true;
            MoveGhost(side);
        }
    }

    public void InActiveGhost()
    {
        _isShowGhost = false;
        foreach (var ghost in _ghosts)
        {
            Tweens.Kill(ghost);
            ghost.Active = false;
        }
    }

    void MoveGhost(int side)
    {
        var ghost = _ghosts[side];
        Tweens.Kill(ghost);
        var to = new Vector3(side == 0 ? Util.RandomBetween(-2, -1) : Util.RandomBetween(1, 2), Util.RandomBetween(1.4f, 1.6f), 0.7f);
        ghost.Get<Animator>()?.Play(to.X > ghost.LocalPosition.X ? "MoveRight" : "MoveLeft");
        ghost.MoveLocalTo(to, 1).Delay(Util.RandomBetween(1, 3)).Ease(Ease.InOutSine).OnComplete(() => MoveGhost(side));
    }

    public void Hit()
    {
        if (Services.Unit.GetDeadUnits() is { Length: > 0 }) UI.ShowPopupUI<DeadUnit_Popup>();
        else UI.ShowTextNotify("tomb_nodead");
    }
}
