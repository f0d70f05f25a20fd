namespace Game;

public partial class UIManager
{
    public OneTimePopup OneTime { get; } = new();

    /// <summary>Popups that the game offers of its own accord, each at most once a run.</summary>
    public class OneTimePopup
    {
        public void ShowAll() { }

        public void ShowContest() { }

        public void ShowAttendance() { }

        public void ShowEventPromo() { }

        public void ShowAchievementPopup(int medalType) { }
    }
}
