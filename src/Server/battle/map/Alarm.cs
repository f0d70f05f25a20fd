namespace Server;

/// <summary>Something that things do at a time set before. Set alarms are stored with their thing, by name.</summary>
public sealed class Alarm(string name, Action<Field, Thing> ring)
{
    public string Name => name;

    public void Ring(Field field, Thing thing) => ring(field, thing);
}
