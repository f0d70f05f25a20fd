namespace Game;

public partial class Managers
{
    /// <summary>The services of the game scene. They are components of one object and go with it.</summary>
    public class GameManagers
    {
        public SceneObject Root { get; }
        public GameManager Game { get; }
        public UnitManager Unit { get; }
        public InputManager Input { get; }
        public BreedManager Breed { get; }
        public HuntManager Hunt { get; }
        public FieldManager Field { get; }
        public GroupManager Group { get; }
        public LootManager Loot { get; }
        public RaidManager Raid { get; }
        public ParticleManager Particle { get; }
        public MutantBossRaidManager MutantBoss { get; }
        public PushManager Push { get; }
        public UIManager UI { get; }
        public FeverManager Fever { get; }
        public CollectionManager Collection { get; }
        public AdventureManager Adventure { get; }
        public ChatManager Chat { get; }
        public TribeManager Tribe { get; }
        public TribeInputManager TribeInput { get; }
        public TribeFieldManager TribeField { get; }
        public TribeGroupManager TribeGroup { get; }
        public TribeBuildManager TribeBuild { get; }
        public PostApocalypseInputManager PostApocalypseInput { get; }
        public PostApocalypseManager postApocalypse { get; }
        public PostApocalypseFieldManager postApocalypseField { get; }
        public HomeSkinManager HomeSkin { get; }
        public RuneManager Rune { get; }
        public TribeBattleManager TribeBattle { get; }

        internal GameManagers()
        {
            Root = new SceneObject("@Games", SingletonParent.Parent);
            Game = Root.Add<GameManager>();
            Unit = Root.Add<UnitManager>();
            Input = Root.Add<InputManager>();
            Breed = Root.Add<BreedManager>();
            Hunt = Root.Add<HuntManager>();
            Field = Root.Add<FieldManager>();
            Group = Root.Add<GroupManager>();
            Loot = Root.Add<LootManager>();
            Raid = Root.Add<RaidManager>();
            Particle = Root.Add<ParticleManager>();
            MutantBoss = Root.Add<MutantBossRaidManager>();
            Push = Root.Add<PushManager>();
            UI = Root.Add<UIManager>();
            Fever = Root.Add<FeverManager>();
            Collection = Root.Add<CollectionManager>();
            Adventure = Root.Add<AdventureManager>();
            Chat = Root.Add<ChatManager>();
            TribeInput = Root.Add<TribeInputManager>();
            TribeField = Root.Add<TribeFieldManager>();
            Tribe = Root.Add<TribeManager>();
            TribeGroup = Root.Add<TribeGroupManager>();
            TribeBuild = Root.Add<TribeBuildManager>();
            HomeSkin = Root.Add<HomeSkinManager>();
            PostApocalypseInput = Root.Add<PostApocalypseInputManager>();
            postApocalypse = Root.Add<PostApocalypseManager>();
            postApocalypseField = Root.Add<PostApocalypseFieldManager>();
            Rune = Root.Add<RuneManager>();
            TribeBattle = Root.Add<TribeBattleManager>();
        }

        /// <summary>The first failure ends the start; the player gets a code and can begin again.</summary>
        internal void Init()
        {
            try
            {
                Game.Init();
                Unit.Init();
                Breed.Init();
                Field.Init();
                Hunt.Init();
                Loot.Init();
                Raid.Init();
                Group.Init();
                Collection.SetData();
                MutantBoss.Init();
                if (User.Me.IsFirstLessonOver) Push.Init();
                Fever.SettingCombiData();
                Particle.Init();
                Chat.Init();
                Tribe.Init();
                TribeField.Init();
                TribeGroup.Init();
                TribeBuild.Init();
                postApocalypse.Init();
                Rune.Init();
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
                FailWithCode("I", failure.ToString(), "Manager Init");
            }
        }

        internal void Destroy()
        {
            UI.Clear();
            // Ends their routines and movements now: the rest of this frame finds no services any more.
            Root.Active = false;
            Tweens.Kill(Root);
            Root.Destroy();
        }
    }
}
