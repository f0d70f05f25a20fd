namespace Game;

public partial class Managers
{
    /// <summary>The services that live as long as the program.</summary>
    public class GlobalManagers
    {
        public ResourceManager Resource { get; } = new();
        public AddressableManager Addressable { get; } = new();
        public SceneManagerEx Scene { get; } = new();
        public SoundManager Sound { get; } = new();
        public CustomEventManager Event { get; } = new();
        public SessionDataManager Session { get; } = new();
        public TextManager Text { get; } = new();
        public DataManager Data { get; } = new();
        public LocalDataManager LocalData { get; } = new();
        public ChatHubConnector ChatHub { get; } = new();
        public ConfigManager Config { get; } = new();

        internal void Init()
        {
            Sound.Init();
            Text.Init();
            ChatHub.Init();
        }

        internal void Clear()
        {
            Sound.Clear();
            Scene.Clear();
            Assets.ClearStock();
            Session.Clear();
            ChatHub.Clear();
            Addressable.Clear();
        }
    }
}
