namespace Game;

/// <summary>Tribes that would suit the player. Those that have sent an invitation come first.</summary>
public class Tribe_RecommendedTribe_Popup : UI_Popup, ITribeList
{
    public enum Buttons { BGExitBtn, MoreBtn }
    public enum Images { TouchGuard }

    RecyclingList _tribeListScroll = null!;
    SceneObject _loadingImage = null!;
    readonly FoundTribes _tribes = new();

    public override void FirstSetting()
    {
        base.FirstSetting();
        _loadingImage = Part("LoadingImage");
        _tribeListScroll = Part<RecyclingList>("TribeListScroll");
        _tribeListScroll.Fill += _tribes.Fill;
        GetButton(Buttons.MoreBtn).AddButtonEvent(() =>
        {
            ClosePopupUI();
            TribeDoor.Find();
        });
        this.SetListener(GameObserverType.Data.tribe, () =>
        {
            // One of them has taken the player in.
            if (Services.Tribe.HasTribe) TribeRequests.Enter(this);
        });
    }

    public override void Init()
    {
        base.Init();
        Request(Words.LangIndex);
    }

    void Request(int language)
    {
        _loadingImage.Active = true;
        Api.GetRecommendedTribeList(language).OnResult((ok, text) =>
        {
            if (!IsAlive) return;
            if (!ok)
            {
                _loadingImage.Active = false;
                return;
            }
            _tribes.Take(text);
            if (_tribes.Count > 0)
            {
                _loadingImage.Active = false;
                _tribeListScroll.Init(_tribes.Count);
            }
            else if (language != Define.AllLanguageIndex) Request(Define.AllLanguageIndex);
            else
            {
                UI.CloseAllPopupUI();
                UI.ShowTextNotify("not_found_recommended_tribe");
            }
        });
    }

    void ITribeList.Renew(string gone)
    {
        _tribes.Forget(gone);
        _tribeListScroll.Refresh(_tribes.Count);
    }
}
