namespace Game;

/// <summary>A help button wears a red dot until its page has given its reward.</summary>
public static class TipReddot
{
    const string Dot = "Tip_Reddot";
    static readonly Vector2 Place = new(28, 30);

    extension(Button tipBtn)
    {
        /// <summary>Lets the button open that page.</summary>
        /// <param name="place">Where the dot lies, if not in the usual corner.</param>
        public void AddTipEvent<T>(Vector2? place = null) where T : Tip_Popup, new()
        {
            void Check() => tipBtn.CheckTipReddot<T>(place);
            tipBtn.AddButtonEvent(() => UI.ShowPopupUI<T>().SetRemoveReddotAction(Check));
            Check();
            // The dots come with the end of the lessons.
            tipBtn.SetListener(GameObserverType.Data.TutorialCount, Check);
        }

        public void CheckTipReddot<T>(Vector2? place = null) where T : Tip_Popup, new()
        {
            var isWanted = !Me.IsGetTipReward(new T().TipRewardIndex) && Me.IsNestLessonOver;
            if (tipBtn.Object.Child(Dot) is { } dot) dot.Active = isWanted;
            else if (isWanted) Pictures.Instantiate(Dot, tipBtn.Object)?.Rect!.AnchoredPosition = place ?? Place;
        }
    }
}
