namespace Game;

/// <summary>An object whose request is sent together with others, and which waits for the common answer.</summary>
public interface IWaitingResponse
{
    bool IsWaiting { get; set; }

    void OnWaitingResponse();

    void OnResponse();
}
