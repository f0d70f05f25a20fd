namespace Game;

/// <summary>A building of the tribe: how it is, and what its members can do about it.</summary>
public abstract class StructureInfo_Popup<T> : UI_Popup, IAboutStructure where T : TribeStructure
{
    protected T Structure { get; private set; } = null!;

    protected StructureState State => field ??= Object.GetInChildren<StructureState>(inactive: true)!;

    /// <summary>Those with a sound of their own are silent.</summary>
    protected virtual string Sound => "Wall";

    public override void FirstSetting()
    {
        base.FirstSetting();
        State.DestroyBtn.AddButtonEvent(() => Structure.DestroyBtn());
        State.RepairBtn.AddButtonEvent(() => Structure.RepairBtn());
        FindChild<Button>("UpgradeBtn")?.AddButtonEvent(() => Structure.UpgradeBtn());
    }

    void IAboutStructure.SetStructure(TribeStructure structure)
    {
        if (Sound != "" && Util.InCameraTransform(structure.Object)) Managers.Global.Sound.Play(Sound, 1);
        SetUI((T)structure);
        Services.TribeInput.ShowAbove(Panel, structure.Object.Position);
    }

    public virtual void SetUI(T structure)
    {
        Structure = structure;
        State.Show(structure);
    }
}
