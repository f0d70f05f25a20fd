namespace Game;

/// <summary>Chooses whose rows a list of members shows, and says how many there are of each role.</summary>
public class UI_TribeRoleFilter : Component
{
    /// <summary>Everybody, and the roles below the leader.</summary>
    public const int Count = 6;

    Button[] FilterBtns = [];
    Label[] CountTexts = [];

    protected override void OnCreate()
    {
        FilterBtns = [.. Object.Child(0)!.Children.Select(child => child.Get<Button>()!)];
        CountTexts = [.. FilterBtns.Select(button => button.Object.Child(0)!.Get<Label>()!)];
        Get<Button>()!.AddButtonEvent(() => Object.Active = false);
    }

    protected override void OnEnable() => Menu.Lift(Object, isInFront: true);

    public void SetButtonEvent(int index, Action action) => FilterBtns[index].AddButtonEvent(action);

    public void SetMemberCount(IReadOnlyCollection<TribeMemberInfo> all)
    {
        for (var i = 0; i < Count; i++) CountTexts[i].Text = $"({(i == 0 ? all.Count : all.Count(member => (int)member.Role == i))})";
    }
}
