namespace Game;

/// <summary>Players who ask to join the tribe.</summary>
public class Tribe_ApplicationReview_Popup : TribePopup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }
    public enum Texts { TotalCountText }

    RecyclingList _applicationScroll = null!;
    List<TribeApplicationForm> _applications = [];
    SceneObject _mainSet = null!, _loading = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_mainSet, _loading) = (Part("MainSet"), Part("LoadingImage"));
        _applicationScroll = Part<RecyclingList>("ApplicationScroll");
        _applicationScroll.Fill += OnApplicationInfoFill;
    }

    public override void Init()
    {
        base.Init();
        (_loading.Active, _mainSet.Active) = (true, false);
        Follow(SettingTribeData);
        // Others may have asked since the tribe was last looked at.
        Services.Tribe.SyncTribeData(forceSync: true);
    }

    void SettingTribeData(TribeData tribe)
    {
        var isFirst = _loading.Active;
        (_loading.Active, _mainSet.Active) = (false, true);
        // Somebody else has changed the player's role meanwhile.
        if (tribe.IsCanRecruitment()) RefreshUI(!isFirst);
        else ClosePopupUI();
    }

    public void RefreshUI(bool keepRefresh)
    {
        _applications = Tribe?.GetApplicationForReview() ?? [];
        GetTextMesh(Texts.TotalCountText).SayWords(Words.Line("tribe_applicants", _applications.Count));
        if (keepRefresh) _applicationScroll.Refresh(_applications.Count);
        else _applicationScroll.Init(_applications.Count);
    }

    void OnApplicationInfoFill(int index, SceneObject row) => row.Get<UI_TribeApplicationInfo>()!.SetApplicationInfo(_applications[index]);
}
