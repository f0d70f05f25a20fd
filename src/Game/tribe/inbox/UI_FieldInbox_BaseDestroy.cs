namespace Game;

/// <summary>A base has fallen, and trophies have changed hands.</summary>
public class UI_FieldInbox_BaseDestroy : UI_FieldInbox_Fight
{
    static readonly Color _won = Tones.Good, _lost = Tones.Bad;

    public override void SetData(FieldInboxMessage message)
    {
        base.SetData(message);
        ShowAttacker();
        var isMine = message.InboxType == FieldInboxType.Personal_Base_Destroyed;
        Part("MyBaseSet").Active = isMine;
        Part("EnemyBaseSet").Active = !isMine;
        ShowTrophy("MyTrophyText", _myKey);
        ShowTrophy("EnemyTrophyText", _enemyKey);
    }

    void ShowTrophy(string name, string prefix)
    {
        var (label, hasWon) = (Part<Label>(name), prefix == "Attacker.");
        label.Text = $"{(hasWon ? "+" : "")}{GetValue($"{prefix}Trophy")}";
        label.Color = hasWon ? _won : _lost;
    }

    protected override (string, string[])? GetAdvice() => _myKey == "Destroy." ? ("report_advice_base", []) : null;
}
