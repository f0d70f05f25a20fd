namespace Game;

/// <summary>One report from the tribe map, with what it has brought.</summary>
public class FieldInboxDetail_Popup : UI_Popup
{
    public enum Buttons { ExitBtn, ClaimBtn, DeleteBtn }
    public enum Images { TouchGuard, VictoryRibborn, DefectRibborn, GatheringRibborn, RewardRibborn }
    public enum Texts { TribeTabInfoText, TribeLootInfoText, DateText }

    /// <summary>Named like the views.</summary>
    public enum DetailType
    {
        UI_FieldInbox_KillDeath, UI_FieldInbox_Tribe, UI_FieldInbox_Tribe_Simple, UI_FieldInbox_Gathering, UI_FieldInbox_Scarecrow, UI_FieldInbox_BaseDestroy,
        UI_FieldInbox_FieldBoss,
    }

    static readonly FieldInboxType[] _victoryTypes =
        [FieldInboxType.Personal_Group_Kill, FieldInboxType.Personal_DefenseGroup_Kill, FieldInboxType.Personal_Base_Destroy];
    static readonly FieldInboxType[] _defectTypes =
        [FieldInboxType.Personal_Group_Death, FieldInboxType.Personal_DefenseGroup_Death, FieldInboxType.Personal_Base_Destroyed];

    static readonly Images[] _ribbons = [Images.VictoryRibborn, Images.DefectRibborn, Images.GatheringRibborn, Images.RewardRibborn];

    static readonly (IReadOnlyList<FieldInboxType> Kinds, DetailType View)[] _views =
    [
        (Define.FieldInboxDetailTribeInfoTypes, DetailType.UI_FieldInbox_Tribe),
        (Define.FieldInboxDetailTribeSimpleInfoTypes, DetailType.UI_FieldInbox_Tribe_Simple),
        ([FieldInboxType.Personal_FieldBoss_Reward], DetailType.UI_FieldInbox_FieldBoss),
        ([FieldInboxType.Personal_Scarecrow_Reward], DetailType.UI_FieldInbox_Scarecrow),
        (Define.FieldInboxDetailGatheringTypes, DetailType.UI_FieldInbox_Gathering),
        (Define.FieldInboxDetailBaseDestroyTypes, DetailType.UI_FieldInbox_BaseDestroy),
    ];

    Dictionary<DetailType, UI_FieldInboxDetailSet> _detailTypeDic = [];
    DetailType _currentDetailType;
    SceneObject _rewardSet = null!;
    FieldInboxMessage _message = null!;

    static bool IsLeader => Services.Tribe.HasTribe && Services.Tribe.Data?.IsMasterOrSubMaster() == true;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _detailTypeDic = Enum.GetValues<DetailType>().ToDictionary(type => type, type => Part<UI_FieldInboxDetailSet>($"{type}"));
        _rewardSet = Part("RewardSet");
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.ClaimBtn).AddButtonEvent(ClaimMail);
        GetButton(Buttons.DeleteBtn).AddButtonEvent(DeleteMail);
        this.SetListener(GameObserverType.Data.FieldInboxMessages, Renew);
        this.SetListener(GameObserverType.Data.tribe, RefreshUI);
    }

    /// <summary>The list has come anew. Somebody else who leads the tribe may have collected this one, or thrown it away.</summary>
    void Renew()
    {
        if (Me.FieldInboxMessages.Find(message => message.InboxId == _message.InboxId) is not { } renewed) ClosePopupUI();
        else
        {
            _message = renewed;
            RefreshUI();
        }
    }

    public void SetMessageData(FieldInboxMessage message)
    {
        _message = message;
        MarkRead();
        var type = message.InboxType;
        GetTextMesh(Texts.DateText).Text = message.GetDateText();
        _currentDetailType = _views.FirstOrDefault(view => view.Kinds.Contains(type), ([], DetailType.UI_FieldInbox_KillDeath)).View;
        foreach (var (key, view) in _detailTypeDic) view.Object.Active = key == _currentDetailType;
        _detailTypeDic[_currentDetailType].SetData(message);

        GetTextMesh(Texts.TribeTabInfoText).Object.Active = message.IsOfTribe();
        GetTextMesh(Texts.TribeLootInfoText).Object.Active = message.IsOfTribe() && message.IsExistReward();
        GetImage(Images.VictoryRibborn).Object.Active = _victoryTypes.Contains(type);
        GetImage(Images.DefectRibborn).Object.Active = _defectTypes.Contains(type);
        GetImage(Images.GatheringRibborn).Object.Active = Define.FieldInboxDetailGatheringTypes.Contains(type);
        GetImage(Images.RewardRibborn).Object.Active = message.IsExistReward();
        GetImage(Images.VictoryRibborn).Object.Parent!.Active = _ribbons.Any(ribbon => GetImage(ribbon).Object.Active);
        RefreshUI();
    }

    /// <summary>Members note it on their device; only the leaders can say it for all.</summary>
    void MarkRead()
    {
        var message = _message;
        if (message.IsOfTribe()) FieldInboxReddotController.MarkMailAsRead(message.InboxId);
        if (message.IsRead || message.IsOfTribe() && !IsLeader) return;
        (message.IsOfTribe() ? Api.ReadFieldInbox_Tribe(message.InboxId!) : Api.ReadFieldInbox(message.InboxId!)).OnResult((ok, _) =>
        {
            if (ok) message.MarkRead();
        });
    }

    void RefreshUI()
    {
        var (content, isBarred) = (_rewardSet.Child(0)!, _message.IsOfTribe() && !IsLeader);
        Assets.ReleaseChildren(content);
        _rewardSet.Active = _message.IsExistReward();
        foreach (var item in _message.GetRewards())
        {
            var reward = Pictures.Instantiate(nameof(UI_FieldInboxRewardItem), content)?.Get<UI_FieldInboxRewardItem>();
            reward?.SetData(Pictures.GetItemSprite(item), item.Amount, _message.IsClaimed);
        }
        GetButton(Buttons.ClaimBtn).Object.Active = !isBarred && _message.IsClaimable();
        GetButton(Buttons.DeleteBtn).Object.Active = !isBarred && !_message.IsClaimable();
        GetButton(Buttons.ClaimBtn).Object.Parent!.Active = !isBarred;
    }

    void ClaimMail() => Send(_message.IsOfTribe() ? Api.ClaimFieldInbox_Tribe(_message.InboxId!) : Api.ClaimFieldInbox(_message.InboxId!), () =>
    {
        _message.IsRead = _message.IsClaimed = true;
        if (_message.IsOfTribe()) UI.ShowTextNotify("claim_success");
        else foreach (var item in _message.GetRewards()) UI.StartDirectEffect(item);
        if (IsAlive) RefreshUI();
    });

    void DeleteMail() => Send(_message.IsOfTribe() ? Api.DeleteFieldInbox_Tribe(_message.InboxId!) : Api.DeleteFieldInbox(_message.InboxId!), () =>
    {
        Me.FieldInboxMessages.RemoveAll(message => message.InboxId == _message.InboxId);
        if (IsAlive) ClosePopupUI();
    });

    void Send(NetworkRequest request, Action done)
    {
        KeepGuard(true);
        request.OnResult((ok, _) =>
        {
            if (IsAlive) KeepGuard(false);
            if (ok) done();
        });
    }

    /// <summary>The list behind shows what has become of the report.</summary>
    public override void Reset()
    {
        _detailTypeDic[_currentDetailType].Reset();
        this.RemoveListener(GameObserverType.Data.FieldInboxMessages);
        GameObserver.Call(GameObserverType.Data.FieldInboxMessages);
    }
}
