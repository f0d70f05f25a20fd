namespace Game;

/// <summary>A help button wears a red dot until its page has given its reward.</summary>
public static class TipReddot
{
    const int LessonsOver = 1;
    static readonly Vector2 Place = new(28, 30);

    extension(Button tipBtn)
    {
        public void CheckTipReddot(int tip)
        {
            var isWanted = !User.Me.IsGetTipReward(tip) && User.Me.TutorialCount >= Define.TutorialEndCount[LessonsOver];
            if (tipBtn.Object.Child(0) is { } dot) dot.Active = isWanted;
            else if (isWanted) Managers.Global.Resource.Instantiate("Tip_Reddot", tipBtn.Object)?.Rect!.AnchoredPosition = Place;
        }
    }
}
