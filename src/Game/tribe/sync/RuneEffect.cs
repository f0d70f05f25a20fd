namespace Game;

/// <summary>A rune fires: seen for a moment on whomever it helps or hurts. When it lands, the number that has waited for it comes out.</summary>
public class RuneEffect : Component
{
    /// <summary>Long fights are shown quicker.</summary>
    const float Fast = 4;

    const float Loudness = 0.25f;

    /// <summary>Brings a number. Others would take the one of a later blow.</summary>
    [FromTemplate] bool _shouldApplyDamage;

    /// <summary>Stands on the creature. Others stand on the ground, once for all who are there.</summary>
    [FromTemplate] bool _shouldTargetUnit;

    /// <summary>Takes its time in long fights too.</summary>
    [FromTemplate] bool _isIgnoreFast;

    TribeBattleData? _data;

    /// <summary>Seconds from its start until it lands, and until it is over.</summary>
    public float Lands { get; set; } = 0.5f;

    public float Ends { get; set; } = 1.2f;

    /// <summary>Heard when it lands.</summary>
    public string Sound { get; set; } = "";

    public bool IsOnGround => !_shouldTargetUnit;

    /// <param name="entityId">Whom it reaches.</param>
    /// <param name="isHeard">One of those that come at the same time is enough.</param>
    public void Play(Vector3 place, int entityId, bool isFast, bool isHeard)
    {
        Object.Position = place;
        _data = _shouldApplyDamage ? Services.TribeBattle.GetRuneActiveBattleParameter(entityId) : null;
        var pace = isFast && _shouldApplyDamage && !_isIgnoreFast ? Fast : 1;
        foreach (var light in Object.GetAllInChildren<ParticleView>(inactive: true))
        {
            light.Pace = pace;
            light.PlayAllParticle();
        }
        TaskUtil.TaskDelay(this, Lands / pace, ShowDamageEffect);
        if (isHeard && Util.InCameraTransform(place)) TaskUtil.TaskDelay(this, Lands / pace, () => Managers.Global.Sound.Play(Sound, Loudness));
        TaskUtil.TaskDelay(this, Ends / pace, DestroyEffect);
    }

    void ShowDamageEffect()
    {
        if (_data != null) TribeBattleManager.ShowDamageEffect(_data);
        _data = null;
    }

    void DestroyEffect() => Pictures.Destroy(Object);
}
