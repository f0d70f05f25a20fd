namespace Game;

/// <summary>A post of the operators, whole. What it promises comes by mail.</summary>
public class AnnouncementMoreInfo_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, OkBtn }
    public enum Images { TouchGuard }
    public enum Texts { TitleText, InfoText, TimeText, RewardClaimText }

    const int Cells = 3;

    /// <summary>Its first child is its title, then come the cells.</summary>
    SceneObject _infoReward = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _infoReward = Part("InfoReward");
        GetButton(Buttons.OkBtn).AddButtonEvent(Exit);
    }

    public void SetInfo(AnnouncementData data)
    {
        GetTextMesh(Texts.TitleText).SayWords(data.ContentTitle ?? "");
        GetTextMesh(Texts.InfoText).SayWords(data.ContentFullInfo ?? "");
        GetTextMesh(Texts.TimeText).Text = TextUtils.GetUTCFormat(data.PostDate);
        var rewards = data.Rewards ?? [];
        _infoReward.Active = GetTextMesh(Texts.RewardClaimText).Object.Active = rewards.Count > 0;
        for (var i = 0; i < Cells; i++)
        {
            var cell = _infoReward.Child(i + 1)!;
            cell.Active = i < rewards.Count;
            if (!cell.Active) continue;
            cell.Part<Image>("Icon").Sprite = Pictures.GetItemSprite(rewards[i].Type);
            cell.Part<Label>("Text").Text = $"{rewards[i].Amount}";
        }
    }
}
