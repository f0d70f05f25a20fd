namespace Game;

/// <summary>Short effects in the world, used again when they have played, and the two that last as long as their fever.</summary>
public class ParticleManager : Component
{
    /// <summary>Above the home, where everybody sees it.</summary>
    static readonly Vector3 FeverPlace = new(0, 15, 2);

    readonly Dictionary<Define.EffectType, List<SceneObject>> _effectDic = [];
    readonly Dictionary<Define.EffectType, SceneObject> _alwaysEffectDic = [];

    public void Init()
    {
        OnUpdateFever();
        this.SetListener(GameObserverType.Data.Fever, OnUpdateFever);
        this.SetListener(GameObserverType.Data.Effect, OnChangeEffectSetting);
    }

    /// <summary>A free effect of the type; whoever asks places it and makes it active.</summary>
    public SceneObject? GetEffect(Define.EffectType type)
    {
        if (!_effectDic.TryGetValue(type, out var effects)) _effectDic[type] = effects = [];
        effects.RemoveAll(effect => !effect.IsAlive);
        if (effects.Find(effect => !effect.Active) is { } free)
        {
            // Its last user may have taken it along, or made it larger.
            free.SetParent(Object);
            free.LocalScale = Vector3.One;
            return free;
        }
        var created = Pictures.Instantiate(type.ToString(), Object);
        if (created != null) effects.Add(created);
        return created;
    }

    public void SpawnEffect(Define.EffectType type, Vector3 pos) => SpawnEffect(type, pos, null);

    public void SpawnEffect(Define.EffectType type, Vector3 pos, Vector3? scale)
    {
        if (GetEffect(type) is not { } effect) return;
        if (scale is { } size) effect.LocalScale = size;
        effect.Position = pos;
        effect.Active = true;
    }

    /// <summary>The effect goes where the object goes.</summary>
    public SceneObject? SpawnEffect(Define.EffectType type, SceneObject tr)
    {
        if (GetEffect(type) is not { } effect) return null;
        effect.SetParent(tr);
        effect.Position = tr.Position;
        effect.Active = true;
        return effect;
    }

    public void OnUpdateFever()
    {
        if (Services.Fever.IsMutationRateFever) OnOffMutationRateFeverEffect(true);
        if (Services.Fever.IsCoolTimeFever) OnOffCoolTimeFeverEffect(true);
    }

    public void OnOffMutationRateFeverEffect(bool isOn) => Switch(Define.EffectType.MutationFeverEffect, isOn);

    public void OnOffCoolTimeFeverEffect(bool isOn) => Switch(Define.EffectType.CoolTimeFeverEffect, isOn);

    void Switch(Define.EffectType type, bool isOn)
    {
        if (isOn == _alwaysEffectDic.ContainsKey(type)) return;
        if (!isOn)
        {
            _alwaysEffectDic.Remove(type, out var old);
            Pictures.Destroy(old);
            return;
        }
        if (Pictures.Instantiate(type.ToString(), Object) is not { } effect) return;
        effect.Position = FeverPlace;
        effect.Active = Settings.UseEffect;
        _alwaysEffectDic[type] = effect;
    }

    public void OnChangeEffectSetting()
    {
        foreach (var effect in _alwaysEffectDic.Values) effect.Active = Settings.UseEffect;
    }

    /// <summary>Forgets all short effects; the objects go with their map.</summary>
    public void ResetMap_Particle() => _effectDic.Clear();
}
