namespace Game;

/// <summary>
/// A place of the game: what the player sees and hears there, where the camera stands, and what greets them. Each mode is a
/// class in its own area.
/// </summary>
public abstract class PlayMode
{
    static readonly Dictionary<Define.PlayType, PlayMode> All = Util.AllOf<PlayMode>().ToDictionary(mode => mode.Type);

    public static PlayMode Of(Define.PlayType type) => All[type];

    public abstract Define.PlayType Type { get; }

    public abstract void ShowHud();

    // --- What is heard and how it moves

    public abstract string Music(bool isWinter);

    public virtual float MusicVolume => 0.07f;

    /// <summary>How often a second creatures take a new pose, by graphic quality. Crowded modes get along with less.</summary>
    public virtual int PosesPerSecond(int quality) => 20 + 10 * quality;

    // --- Taps

    /// <summary>Taps and drags go to the world of home and field.</summary>
    public virtual bool UsesHomeInput => false;

    /// <summary>A mode with an input of its own turns it on and off here.</summary>
    public virtual void SetInput(bool isOn) { }

    /// <summary>Nothing is under the finger where it is null.</summary>
    public virtual void Tap(IHitCasting? hit) { }

    // --- The camera

    /// <summary>How far it may be dragged; null where it stands still.</summary>
    public virtual CameraArea? Area => null;

    public virtual float ZoomSpeed => 0;

    public virtual float ClampZoom(float z, float height) => 0;

    /// <summary>To where the mode begins.</summary>
    public abstract void PlaceCamera(Camera camera);

    /// <summary>The way that the camera comes closer while the clouds open.</summary>
    public virtual (float From, float To) Approach(float z) => (z, 0);

    // --- Coming and going

    /// <summary>The creatures of home live on in sight.</summary>
    public virtual bool ShowsHerd => false;

    /// <summary>Clouds hide everything: the time to set the stage. The HUD shows already.</summary>
    public virtual void Enter() { }

    /// <summary>Nobody sees the mode any more.</summary>
    public virtual void Leave() { }

    /// <summary>The clouds have opened, and the player has come far enough for events.</summary>
    public virtual void Welcome() { }

    /// <summary>Follows the player to where they have gone from here.</summary>
    public virtual void Farewell() { }

    protected static bool IsOngoing(EventType type) => DataRepository.Event.IsOngoing(type);
}

/// <summary>Width to both sides together, the highest and lowest place, and how the ground rises.</summary>
public sealed record CameraArea(float Speed, float Width, float Top, float Bottom, Vector3 Slope);
