namespace Game;

/// <summary>Another nest, for thatch and food.</summary>
public class NestBuild_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, BuildBtn, ThatchIconBtn, FoodIconBtn, TipBtn, WorldBtn }
    public enum Images { TouchGuard }
    public enum Texts { ThatchCountText, ThatchMyCountText, FoodCountText, FoodMyCountText }

    static int Thatch => Me.GetItem(Define.ItemType.Thatch);

    static int ThatchCost => Constants.NestBuildThatchCost;

    static bool CanPay => Thatch >= ThatchCost && Services.Breed.ClientFood >= GetRequirementFood();

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BuildBtn).AddButtonEvent(BuildNest);
        GetButton(Buttons.ThatchIconBtn).AddButtonEvent(() => Explain(Words.GetItemName(Define.ItemType.Thatch)));
        GetButton(Buttons.FoodIconBtn).AddButtonEvent(() => Explain(Words.GetItemName(Define.ItemType.Food)));
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_NestBuild_Popup>();
        GetButton(Buttons.WorldBtn).AddButtonEvent(GoHunting);
    }

    public override void Init()
    {
        base.Init();
        RefreshUI();
        CheckShowRVButton();
        // The young go on eating meanwhile.
        this.SetListener(GameObserverType.Data.Food, RefreshUI);
    }

    public void RefreshUI()
    {
        GetTextMesh(Texts.ThatchCountText).Text = $"{ThatchCost}";
        GetTextMesh(Texts.ThatchMyCountText).Text = Mine(Thatch, ThatchCost);
        GetTextMesh(Texts.FoodCountText).Text = $"{GetRequirementFood()}";
        GetTextMesh(Texts.FoodMyCountText).Text = Mine(Services.Breed.ClientFood, GetRequirementFood());
        GetButton(Buttons.WorldBtn).Object.Active = !CanPay;
    }

    static string Mine(long have, int cost) => $"({have})".In(have < cost ? Tones.Bad : Tones.Ink);

    /// <summary>A template may leave room for a film that pays in place of the player. When there is none, the button stands in the middle.</summary>
    public void CheckShowRVButton()
    {
        if (Me.NestRVCount >= Breeding.FreeNestsPerDay || Me.NestDatas.Count <= 1) GetButton(Buttons.BuildBtn).Object.SetPositionX(0);
    }

    static int GetRequirementFood() => Breeding.NestFoodCost(Me);

    static bool IsValidNestBuild()
    {
        if (Breeding.CanBuildNest(Me)) return true;
        UI.ShowTextNotify("noti_text_8");
        return false;
    }

    void BuildNest()
    {
        if (!IsValidNestBuild()) return;
        if (!CanPay)
        {
            Explain(Words.GetText("noti_text_7"));
            return;
        }
        Services.Breed.AddNest(reward: false, useTicket: false);
        Exit();
    }

    static void Explain(string text) => UI.ShowToast($"{text}\n{Words.GetText("get_this_item_hunt")}");

    static void GoHunting()
    {
        UI.CloseAllPopupUI();
        UI.GetSceneUI<UI_GameScene_Home>().TryOpenMap();
    }
}
