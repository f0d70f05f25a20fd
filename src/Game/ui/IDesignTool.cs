namespace Game;

/// <summary>Helps whoever designs a template. The preview lets it work before it draws; in the game it does nothing.</summary>
public interface IDesignTool
{
    void Arrange();
}
