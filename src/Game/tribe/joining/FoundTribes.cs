using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>What a search has brought. Tribes that have sent the player an invitation come first.</summary>
class FoundTribes
{
    readonly List<TribeData> _tribes = [];
    int _invitations;

    public int Count => _tribes.Count;

    public void Take(string reply)
    {
        var found = Json.ReadObject(reply);
        var invites = Read(found["invites"]);
        _invitations = invites.Count;
        _tribes.Clear();
        _tribes.AddRange([.. invites, .. Read(found["results"])]);
    }

    static List<TribeData> Read(JToken? tribes) => tribes == null ? [] : Json.Read<List<TribeData>>(tribes) ?? [];

    public void Fill(int index, SceneObject row) => row.Get<UI_TribeProfileBtn>()!.InitData(_tribes[index],
        index < _invitations ? UI_TribeProfileBtn.TribeProfileType.Invite : UI_TribeProfileBtn.TribeProfileType.Search);

    /// <summary>An invitation that was turned down goes.</summary>
    public void Forget(string id)
    {
        var place = _tribes.FindIndex(tribe => tribe.Id == id);
        if (place < 0 || place >= _invitations) return;
        _tribes.RemoveAt(place);
        _invitations--;
    }
}
