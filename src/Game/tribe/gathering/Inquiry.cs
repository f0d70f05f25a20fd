namespace Game;

/// <summary>
/// A question that each piece of news raises again. After a long sleep the news of many hours comes at once, so there is one
/// question at a time, and one more for all that has come meanwhile.
/// </summary>
sealed class Inquiry
{
    bool _isAsking, _hasNews;

    public async Task Follow(Func<Task> ask)
    {
        _hasNews = true;
        if (_isAsking) return;
        _isAsking = true;
        try
        {
            while (_hasNews)
            {
                _hasNews = false;
                await ask();
            }
        }
        finally
        {
            _isAsking = false;
        }
    }
}
