namespace Game;

/// <summary>One of the player's groups in the panel of the HUD. A tap takes the camera there.</summary>
public class UI_TribeGroupInfoBtn : Component
{
    TribeUnitGroup? _group;
    Image _fill = null!;

    public void SetInfo(List<TribeUnitGroup> groups, int index)
    {
        var group = _group = groups[index];
        _fill = Part<Image>("HP");
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetTribeUnitInfo(group.Skin);
        Part<Label>("LvText").Text = $"Lv{group.Level}";
        Get<Button>()!.AddButtonEvent(() => Services.TribeInput.CamFollowTarget(group.Object.Position + new Vector3(0, 0, 15)));
        Part<Button>("InfoBtn").AddButtonEvent(() =>
        {
            UI.GetSceneUI<UI_GameScene_Tribe>().CloseGroupInfo();
            UI.ShowPopupUI<Tribe_GroupDetail_Popup>().SetInfo(groups, index);
        });
    }

    protected override void OnUpdate()
    {
        if (_group != null) HpBar.Fill(_fill, _group.Hp / _group.MaxHp);
    }
}
