using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Five creatures behind a curtain, of which one gets the vote.</summary>
public class Contest_Vote_Popup : ContestPopup
{
    public enum Buttons { VoteButton, ContinueYesBtn, ContinueNoBtn }
    public new enum Images { RoundTitle, SelectLight }
    public enum Texts { InvitationText }
    public enum Objects { MainBody, LoadingImage, Continue, CurtainLeft, CurtainRight }

    const float LightHeight = 250, Opening = 0.2f, Closing = 0.6f;

    static readonly Vector3 _closedAt = new(272, 17, 0), _openAt = new(880, 70, 0);

    readonly Button[] _unitButtons = new Button[ContestInfo.Candidates];
    List<EntryInfo> _candidates = [];
    int _selectEntryNum = -1;
    bool _isSubmit, _isRefused;
    Tween? _lightTween, _curtainSequence;

    Image _selectLight => GetImage(Images.SelectLight);

    SceneObject _continue => GetObject(Objects.Continue);

    public override void FirstSetting()
    {
        base.FirstSetting();
        for (var i = 0; i < _unitButtons.Length; i++)
        {
            var index = i;
            _unitButtons[i] = Part<Button>($"Unit{i}");
            _unitButtons[i].AddButtonEvent(() => SelectUnit(index));
        }
        GetButton(Buttons.VoteButton).AddButtonEvent(VoteSubmit);
        GetButton(Buttons.ContinueNoBtn).AddButtonEvent(Exit);
        GetButton(Buttons.ContinueYesBtn).AddButtonEvent(() =>
        {
            if (_contestInfo!.IsCanVote()) ContestApi();
            else
            {
                Exit();
                UI.ShowTextNotify("contest_vote_limit");
            }
        });
    }

    public override void Init()
    {
        base.Init();
        GetTextMesh(Texts.InvitationText).Say(Contest_Text_Popup.TextOf((DayOfWeek)_contestInfo!.Day));
        ContestApi();
    }

    /// <summary>One who has come to vote does so, if there is anybody to vote for.</summary>
    public override void Exit()
    {
        if (_isSubmit || _isRefused || _candidates.Count == 0) base.Exit();
    }

    /// <summary>Asks for the next five.</summary>
    public void ContestApi()
    {
        CloseCurtain(isAnimated: false);
        (_isSubmit, _isRefused, _selectEntryNum) = (false, false, -1);
        _continue.Active = GetObject(Objects.MainBody).Active = false;
        _selectLight.Object.Active = GetImage(Images.RoundTitle).Object.Active = false;
        GetObject(Objects.LoadingImage).Active = GetButton(Buttons.VoteButton).Object.Active = true;
        GetButton(Buttons.VoteButton).Interactable = false;
        Ask(Api.GetContestSeedData(_contestInfo!), reply =>
        {
            _candidates = Util.Shuffle(reply["candidates"]!.ToObject<List<EntryInfo>>()!);
            Show();
        }, Show);
    }

    void Show()
    {
        GetObject(Objects.LoadingImage).Active = false;
        GetObject(Objects.MainBody).Active = true;
        foreach (var (i, button) in _unitButtons.Index())
        {
            button.Object.Active = i < _candidates.Count;
            if (button.Object.Active) button.Object.GetInChildren<UI_UnitImage>()!.SetUnitInfo(_candidates[i].Skin);
        }
        var title = GetImage(Images.RoundTitle);
        title.Sprite = Pictures.GetContestRoundSprite(_contestInfo!.GetRound() - 1);
        title.Object.Active = true;
        title.Object.LocalScale = Vector3.Zero;
        title.Object.ScaleTo(1, 0.5).Ease(Ease.OutBack);
        OpenCurtain();
    }

    void SelectUnit(int index)
    {
        if (_isSubmit) return;
        _selectEntryNum = index;
        GetButton(Buttons.VoteButton).Interactable = true;
        _selectLight.Object.Active = true;
        _selectLight.Object.Position = _unitButtons[index].Object.Position;
        _selectLight.Object.LocalPosition += new Vector3(0, LightHeight, 0);
        _lightTween?.Kill();
        _selectLight.SetAlpha(0);
        _lightTween = _selectLight.FadeTo(1, 0.5);
    }

    void VoteSubmit()
    {
        if (_isSubmit || IsGuarded || _selectEntryNum < 0 || _selectEntryNum >= _candidates.Count) return;
        CloseCurtain();
        if (IsCounting) ShowCounting();
        else Ask(Api.ContestVote(_candidates[_selectEntryNum].UserId), Thank, () =>
        {
            _isRefused = true;
            OpenCurtain();
        });
    }

    void Thank(JObject reply)
    {
        _isSubmit = true;
        UI.StartDirectEffect(Define.ItemType.Ammonite);
        GetButton(Buttons.VoteButton).Object.Active = false;
        var contest = _contestInfo!;
        int Votes(int round) => (int)reply[$"VoteCount_Round{round}"]!;
        (contest.VoteCount_Round1, contest.VoteCount_Round2, contest.VoteCount_Round3, contest.VoteCount_Round4) = (Votes(1), Votes(2), Votes(3), Votes(4));
        contest.FinalRoundEntryId = (string?)reply["FinalRoundEntryId"];
        if (contest.State == ContestState.FinalRound)
        {
            Exit();
            GameObserver.Call(GameObserverType.Game.ON_CONTEST_UPDATE);
        }
        else _continue.Active = true;
    }

    // --- The curtain

    void OpenCurtain() => MoveCurtain(_openAt, 20, Opening, Ease.OutQuad);

    void CloseCurtain(bool isAnimated = true) => MoveCurtain(_closedAt, 0, isAnimated ? Closing : 0, Ease.InBack);

    void MoveCurtain(Vector3 to, float turn, float seconds, Ease ease)
    {
        _curtainSequence?.Kill();
        var (left, right) = (GetObject(Objects.CurtainLeft), GetObject(Objects.CurtainRight));
        var (from, angle) = (right.LocalPosition, right.LocalAngles.Z);
        void Place(float done)
        {
            right.LocalPosition = Vector3.Lerp(from, to, done);
            left.LocalPosition = right.LocalPosition with { X = -right.LocalPosition.X };
            right.LocalAngles = new(0, 0, float.Lerp(angle, turn, done));
            left.LocalAngles = -right.LocalAngles;
        }
        if (seconds == 0) Place(1);
        else _curtainSequence = Tweens.Value(this, seconds, Place).Ease(ease);
    }
}
