namespace Game;

/// <summary>A help button wears a red dot until its page has given its reward.</summary>
public static class TipReddot
{
    const int LessonsOver = 1;
    static readonly Vector2 Place = new(28, 30);

    extension(Button tipBtn)
    {
        /// <param name="tip">The number of the page's reward.</param>
        /// <param name="child">Where the dot stands among the button's children.</param>
        /// <param name="place">Where it lies, if not in the usual corner.</param>
        public void CheckTipReddot(int tip, int child = 0, Vector2? place = null)
        {
            var isWanted = !User.Me.IsGetTipReward(tip) && User.Me.TutorialCount >= Define.TutorialEndCount[LessonsOver];
            if (tipBtn.Object.Child(child) is { } dot) dot.Active = isWanted;
            else if (isWanted) Managers.Global.Resource.Instantiate("Tip_Reddot", tipBtn.Object)?.Rect!.AnchoredPosition = place ?? Place;
        }
    }
}
