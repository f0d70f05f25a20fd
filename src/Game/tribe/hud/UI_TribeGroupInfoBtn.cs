namespace Game;

/// <summary>One of the player's groups in the panel of the HUD. A tap takes the camera there.</summary>
public class UI_TribeGroupInfoBtn : Component
{
    public void SetInfo(List<TribeUnitGroup> groups, int index)
    {
        var group = groups[index];
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetTribeUnitInfo(group.Skin);
        Object.FindChild("LvText")!.Get<Label>()!.Text = $"Lv{group.Level}";
        Object.FindChild("HP")!.Get<Image>()!.Fill = Math.Clamp(group.Hp / group.MaxHp, 0, 1);
        Get<Button>()!.AddButtonEvent(() => Services.TribeInput.CamFollowTarget(group.Object.Position + new Vector3(0, 0, 15)));
        Object.FindChild("InfoBtn")!.Get<Button>()!.AddButtonEvent(() =>
        {
            UI.GetSceneUI<UI_GameScene_Tribe>().CloseGroupInfo();
            UI.ShowPopupUI<Tribe_GroupDetail_Popup>().SetInfo(groups, index);
        });
    }
}
