using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Tribes that would suit the player. Those that have sent an invitation come first.</summary>
public class Tribe_RecommendedTribe_Popup : UI_Popup, ITribeList
{
    public enum Buttons { BGExitBtn, MoreBtn }
    public enum Images { TouchGuard }

    RecyclingList _tribeListScroll = null!;
    SceneObject _loadingImage = null!;
    readonly List<TribeData> _tribeDatas = [];
    int _invitations;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _loadingImage = Part("LoadingImage");
        _tribeListScroll = Part<RecyclingList>("TribeListScroll");
        _tribeListScroll.Fill += (i, row) => row.Get<UI_TribeProfileBtn>()!.InitData(_tribeDatas[i],
            i < _invitations ? UI_TribeProfileBtn.TribeProfileType.Invite : UI_TribeProfileBtn.TribeProfileType.Search);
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
            var reply = Json.ReadObject(text);
            var invites = Read(reply["invites"]);
            _invitations = invites.Count;
            _tribeDatas.Clear();
            _tribeDatas.AddRange([.. invites, .. Read(reply["results"]).OrderByDescending(tribe => tribe.GetPower())]);
            if (_tribeDatas.Count > 0)
            {
                _loadingImage.Active = false;
                _tribeListScroll.Init(_tribeDatas.Count);
            }
            else if (language != Define.AllLanguageIndex) Request(Define.AllLanguageIndex);
            else
            {
                UI.CloseAllPopupUI();
                UI.ShowTextNotify("not_found_recommended_tribe");
            }
        });
    }

    static List<TribeData> Read(JToken? tribes) => tribes == null ? [] : Json.Read<List<TribeData>>(tribes) ?? [];

    /// <summary>An invitation that was turned down.</summary>
    void ITribeList.Renew(string gone)
    {
        if (_tribeDatas.FindIndex(tribe => tribe.Id == gone) is var place && place >= 0 && place < _invitations)
        {
            _tribeDatas.RemoveAt(place);
            _invitations--;
        }
        _tribeListScroll.Refresh(_tribeDatas.Count);
    }
}
