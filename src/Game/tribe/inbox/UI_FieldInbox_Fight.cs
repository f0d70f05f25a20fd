namespace Game;

/// <summary>A fight, told from the reader's side.</summary>
public abstract class UI_FieldInbox_Fight : UI_FieldInboxDetailSet
{
    protected ReportSide Mine { get; private set; } = null!;
    protected ReportSide Enemy { get; private set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        (Mine, Enemy) = (Part<ReportSide>("MySide"), Part<ReportSide>("EnemySide"));
    }

    protected IReadOnlyDictionary<string, string> Data => _message.Data ?? [];

    public override void SetData(FieldInboxMessage message)
    {
        base.SetData(message);
        Mine.ShowName(Data, _myKey);
        Enemy.ShowName(Data, _enemyKey);
        var advice = Part<Label>("AdviceText");
        advice.Object.Active = GetAdvice() is { Key: var key };
        if (GetAdvice() is { } words) advice.Say(words.Key, words.Arguments);
    }

    /// <summary>What could go better next time. Winners need none.</summary>
    protected virtual (string Key, string[] Arguments)? GetAdvice() => null;

    /// <summary>Where something stood and was attacked, only the attacker has a creature to show.</summary>
    protected void ShowAttacker()
    {
        var isMine = _myKey == "Attacker.";
        (isMine ? Mine : Enemy).ShowUnit(Data, "Attacker.");
        (isMine ? Enemy : Mine).HideUnit();
    }
}
