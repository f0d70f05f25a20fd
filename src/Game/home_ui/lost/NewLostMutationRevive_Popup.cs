using System.Collections;

namespace Game;

/// <summary>Brings one look back: bones go into the tank, and an egg comes out.</summary>
public class NewLostMutationRevive_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, InjectBtn, GoToShopBtn, SkipAnimationBtn }
    public enum Texts { RequireBoneText, BoneCountText }
    public enum Images { SkipAnimationCheck, TouchGuard, inject }
    public enum Transforms { Incubator, Back, Front }
    public enum Animators { Water }

    const float InjectSeconds = 3, FadeSeconds = 1;

    static readonly string[] injectBtnSprites = ["button-yellow", "button-off"];
    static readonly Color[] injectColors = [Color.White, new(0.75f, 0.75f, 0.75f)];

    UI_Collection_Item selectedUnit = null!;
    CollectionType selectedType;
    int selectedId = -1;

    static int Bones => Me.GetItem(Define.ItemType.Bone);

    Define.CollectionTierType Tier => Services.Collection.GetTier(selectedType, selectedId);

    int Cost => Constants.LostMutationCost[Tier];

    /// <summary>Others cannot be brought back, and the server would take the wish for a mistake of the game.</summary>
    bool IsLost => Looks.GetLost(Me).Contains((selectedType, selectedId));

    public override void FirstSetting()
    {
        base.FirstSetting();
        selectedUnit = Object.GetInChildren<UI_Collection_Item>(inactive: true)!;
        GetButton(Buttons.InjectBtn).AddButtonEvent(Inject);
        GetButton(Buttons.GoToShopBtn).AddButtonEvent(() => UI.ShowPopupUI<BoneAmmoShop_Popup>().SelectTab(BoneAmmoShop_Popup.TabType.Bone));
        GetButton(Buttons.SkipAnimationBtn).AddButtonEvent(() =>
        {
            Settings.NewLostMutationSkipAnimation = !Settings.NewLostMutationSkipAnimation;
            ShowSkip();
        });
        this.SetListener(GameObserverType.Data.ON_UPDATE, ShowPrice);
    }

    public void Setting(CollectionType type, int id)
    {
        (selectedType, selectedId) = (type, id);
        selectedUnit.Setting(type, id);
        ShowSkip();
        ShowPrice();
    }

    void ShowSkip() => GetImage(Images.SkipAnimationCheck).Object.Active = Settings.NewLostMutationSkipAnimation;

    void ShowPrice()
    {
        if (selectedId < 0) return;
        GetTextMesh(Texts.BoneCountText).Text = $"{Bones}";
        GetTextMesh(Texts.RequireBoneText).Text = $"{Cost}";
        var look = IsLost && Bones >= Cost ? 0 : 1;
        GetButton(Buttons.InjectBtn).Get<Image>()!.Sprite = Pictures.Load<Sprite>(injectBtnSprites[look]);
        GetImage(Images.inject).Color = injectColors[look];
    }

    void Inject()
    {
        if (!IsLost) UI.ShowTextNotify(Me.Collections.HasCollection(selectedType, selectedId) ? "lost_mutation_still_worn" : "lost_mutation_never_found");
        else if (Bones < Cost) UI.ShowTextNotify("noti_text_7");
        else
        {
            GetImage(Images.TouchGuard).Object.Active = true;
            Api.TryGetLostMutation((Define.CollectionType)selectedType, selectedId).OnResult((ok, _) =>
            {
                if (ok) Managers.Global.Event.SendEvent_TryGetLostMutation((Define.CollectionType)selectedType, Tier);
                if (!IsAlive) return;
                if (ok) StartRoutine(ResultCor());
                else GetImage(Images.TouchGuard).Object.Active = false;
            });
        }
    }

    IEnumerator ResultCor()
    {
        if (!Settings.NewLostMutationSkipAnimation)
        {
            var water = Get<Animator>(Animators.Water)!;
            water.SetBool("Inject", true);
            SceneObject?[] effects =
            [
                Pictures.Instantiate("EnergySpread_back", GetObject(Transforms.Back)), Pictures.Instantiate("EnergySpread_front", GetObject(Transforms.Front)),
            ];
            Managers.Global.Sound.Play("LostMutation-InjectSFX", 0.15f);
            GetObject(Transforms.Incubator).Shake(InjectSeconds, 20, jolts: 20);
            yield return Util.GetWait(InjectSeconds);
            water.SetBool("Inject", false);
            Show();
            yield return Util.GetWait(FadeSeconds);
            foreach (var effect in effects) Pictures.Destroy(effect);
        }
        else Show();
        GetImage(Images.TouchGuard).Object.Active = false;

        void Show() => UI.ShowPopupUI<LostMutation_Result_Popup>().Success(selectedType, selectedId, () =>
        {
            GetImage(Images.TouchGuard).Object.Active = false;
            Exit();
        });
    }
}
