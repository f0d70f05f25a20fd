using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Asks before a building is taken down.</summary>
public class DestroyStructure_Popup : UI_Popup, IAboutStructure
{
    public enum Buttons { YesBtn, NoBtn, BGExitBtn }
    public enum Images { TouchGuard }
    public enum Texts { QuestionText }

    TribeStructure _tribeStructure = null!;

    /// <summary>The battle server starts and stops it with the same order.</summary>
    protected virtual string Sound => "DestoryStructure";

    /// <summary>A warehouse takes everything along.</summary>
    protected virtual string Question => _tribeStructure is Warehouse ? "tribe_destroy_warehouse" : "tribe_destroy_question";

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YesBtn).AddButtonEvent(DestroyStructure);
        GetButton(Buttons.NoBtn).AddButtonEvent(Exit);
    }

    public void SetStructure(TribeStructure structure)
    {
        _tribeStructure = structure;
        GetTextMesh(Texts.QuestionText).Say(Question);
    }

    void DestroyStructure()
    {
        Services.Tribe.Order(new DemolitionCommandWrapper { Command = new() { TargetEntityId = _tribeStructure.Id } });
        if (Sound != "") Managers.Global.Sound.Play(Sound, 0.7f);
        UI.CloseAllPopupUI();
    }
}

/// <summary>Asks whether the warehouse may stay after all.</summary>
public class CancelDestroy_Popup : DestroyStructure_Popup
{
    protected override string Sound => "";
    protected override string Question => "tribe_destroy_cancel";
}
