namespace Game;

/// <summary>All tribes of the world, for those who have one already.</summary>
public class Tribe_TribeList_Popup : UI_Popup, ITribeList
{
    public enum Buttons { BGExitBtn, SearchBtn, LanguageFilterBtn, JoinableOnlyBtn, SortFilterBtn }
    public enum Images { TouchGuard, JoinableOnlyCheckImage }
    public enum Texts { LanguageFilterText, SortFilterText }

    TribeFinder _finder = null!;

    public override void Init()
    {
        base.Init();
        _finder = Object.GetInChildren<TribeFinder>(inactive: true)!;
        _finder.Begin(isJoinableOnly: false);
    }

    void ITribeList.Renew(string gone) => _finder.Renew(gone);
}
