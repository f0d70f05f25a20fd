namespace Game;

/// <summary>Asks the player to rate the game, one question at a time.</summary>
public static class Review
{
    static bool _isWorking;

    public static void RequestReview()
    {
        if (_isWorking) VelkardLogger.Warn("Review is already working");
        else ShowReview().Forget();
    }

    static async Task ShowReview()
    {
        _isWorking = true;
        try
        {
            if (await ReviewSheet.Ask() is > 0 and var stars) ServiceLog.Write("review", "rated", ("stars", stars));
        }
        finally
        {
            _isWorking = false;
        }
    }
}
