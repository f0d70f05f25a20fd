using Engine;

namespace Game.Tests;

public class ServiceTests : HomeTest
{
    /// <summary>Versions of terms and privacy policy that the player has agreed to, and an answer given on another device.</summary>
    [Theory]
    [InlineData(-1, -1, 0, false, true)]
    [InlineData(-1, -1, 3, false, false)]
    [InlineData(1, -1, 3, false, true)]
    [InlineData(1, 1, 0, false, false)]
    [InlineData(1, 1, 0, true, true)]
    public void Who_has_not_agreed_yet_is_asked(int terms, int privacy, int answer, bool isForced, bool isAsked)
    {
        if (terms > 0) Prefs.SetInt("TermsOfServiceVersion", terms);
        if (privacy > 0) Prefs.SetInt("PrivacyPolicyVersion", privacy);
        User.Me.ATT_Autho = answer;
        ConsentFlow.StartConsentFlow(isForced);
        Loop.Advance(0.1);
        Assert.Equal(isAsked, SceneObject.Find(nameof(NativeDialog)) != null);
        if (isAsked) Assert.True(Finger.Tap("CloseBtn"));
        Assert.Equal((1, 1), (Prefs.GetInt("TermsOfServiceVersion"), Prefs.GetInt("PrivacyPolicyVersion")));
    }

    [Fact]
    public void A_film_that_does_not_load_is_asked_for_less_and_less_often()
    {
        List<double> failures = [];
        var begin = Time.RealNow;
        void Note(AdInfo ad) => failures.Add(Math.Round(Time.RealNow - begin, 1));
        AdService.LoadFailed += Note;
        var usual = Assets.Root;
        Assets.Root = TemporaryFolder.Make();
        var film = new Rewarded("nowhere");
        Loop.Advance(155);
        Assets.Root = usual;
        Loop.Advance(76);

        Assert.Equal([0.5, 26, 76.5, 152], failures);
        Assert.True(film.IsReady());
        film.Dispose();
        AdService.LoadFailed -= Note;
    }

    /// <summary>Whoever closes it early gets nothing, and the game does not wait for it.</summary>
    [Theory]
    [InlineData(3, false)]
    [InlineData(6, true)]
    public void A_film_rewards_those_who_see_all_of_it(float seconds, bool isRewarded)
    {
        AdsManager.Initialize(AdType.Rewarded);
        AdService.Load(VelkardSettings.AdSettings.AOS_RV_AdUnitID);
        Loop.Advance(1);
        var rewards = 0;
        Assert.True(Game.Game.Delay_ShowRewarded(() => rewards++));
        Loop.Advance(seconds);
        Assert.True(Finger.Tap("CloseBtn"));
        Assert.Equal(isRewarded, rewards == 1);
        Assert.Equal(isRewarded, Game.Game.IsWaitingReward);
    }

    /// <summary>What is missing or mistyped leaves the built-in value in force.</summary>
    [Fact]
    public void Switches_can_be_fetched_again_after_a_failure()
    {
        static void Fetch()
        {
            var fetch = RemoteConfig.FetchDataAsync();
            while (!fetch.IsCompleted) Loop.Step(1 / 60d);
        }

        Velkard.Initialize(0);
        RemoteConfig.AfterSceneLoad();
        Fetch();
        Assert.True(RemoteConfig.GetBool("SendErrorLog"));

        Device.Files.Write(RemoteConfigService.FileName, """{"SendErrorLog":"false","MutationRateFeverType3":"two"}""");
        Fetch();
        Assert.Equal((false, 0, true),
            (RemoteConfig.GetBool("SendErrorLog"), RemoteConfig.GetInt("MutationRateFeverType3"), RemoteConfig.GetBool("HuntUnitGroupCountLimit")));
        Assert.Contains("'two'", Assert.Single(Errors));
        Errors.Clear();
        RemoteConfig.AfterSceneLoad();
    }
}
