namespace Game;

/// <summary>The look is back, and its egg is in the mail.</summary>
public class LostMutation_Result_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, ClaimBtn, ConfirmBtn }
    public enum Images { TouchGuard }
    public enum Transforms { Success, Failed }

    Action? onClickClaim;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BGExitBtn).AddButtonEvent(Leave);
        GetButton(Buttons.ClaimBtn).AddButtonEvent(() =>
        {
            UI.StartNewsLetterEffect(Define.ItemType.Egg, Define.EggType.LOST_MUTATION);
            Leave();
        });
        GetButton(Buttons.ConfirmBtn).AddButtonEvent(Leave);
    }

    void Leave()
    {
        onClickClaim?.Invoke();
        Exit();
    }

    public void Success(CollectionType type, int id, Action? claimed)
    {
        ShowFace(isSuccess: true);
        var face = GetObject(Transforms.Success);
        var item = face.GetInChildren<UI_Collection_Item>()!;
        item.Setting(type, id);
        face.GetInChildren<UI_Collection_TierTag>()!.Setting(Services.Collection.GetTier(type, id));
        onClickClaim = claimed;
    }

    public void Failed() => ShowFace(isSuccess: false);

    void ShowFace(bool isSuccess)
    {
        GetObject(Transforms.Success).Active = isSuccess;
        GetObject(Transforms.Failed).Active = !isSuccess;
    }
}
