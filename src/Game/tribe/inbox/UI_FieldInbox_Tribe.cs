namespace Game;

/// <summary>Something that a tribe has built was destroyed.</summary>
public class UI_FieldInbox_Tribe : UI_FieldInbox_Fight
{
    public override void SetData(FieldInboxMessage message)
    {
        base.SetData(message);
        ShowAttacker();
        var isMine = message.InboxType == FieldInboxType.Tribe_Structure_Destroyed;
        Part("MyStructureSet").Active = isMine;
        Part("EnemyStructureSet").Active = !isMine;
        Part<Image>(isMine ? "MyStructureImage" : "EnemyStructureImage").Sprite = GetStructureSprite("Destroy.Structure.Type");
    }

    protected override (string, string[])? GetAdvice() => _myKey == "Destroy." ? ("report_advice_tribe", []) : null;
}
