namespace Game;

/// <summary>Prey on the map.</summary>
public class HuntTarget : Component, IHitCasting
{
    public FieldEnemy TargetData { get; private set; } = new();

    public int TargetIndex => TargetData.TargetIndex;

    /// <summary>A group of the player is after it.</summary>
    public bool IsTargeting => Me.Map.HuntingData.Exists(hunt => hunt.TargetIndex == TargetIndex);

    public void SetInfo(FieldEnemy data) => TargetData = data;

    /// <summary>Back on the map.</summary>
    public void Respawn() => Object.Active = true;

    public void StopMove() { }

    /// <summary>It stands still while a group is put together for it.</summary>
    public void OnShow() { }

    public void OnClose() { }

    public void Hit()
    {
        if (IsTargeting) UI.ShowTextNotify("noti_text_9");
        else UI.ShowPopupUI<HuntTargetInfo_Popup>()?.SetTarget(this);
    }
}
