namespace Game;

/// <summary>Living skins on the pictures of creatures.</summary>
public partial class UIManager
{
    public void SettingUnitImageAnimator(Animator?[] animators, int index, SceneObject target, int skinId, string partName)
    {
        var animator = target.GetOrAdd<Animator>();
        animator.Controller = LoadAnimatorController(skinId, partName);
        animators[index] = animator;
    }

    public static AnimatorController? LoadAnimatorController(int skinId, string partName) =>
        Pictures.Load<AnimatorController>($"AnimationSkinUIAnim_{skinId % 10000}_{partName}");
}
