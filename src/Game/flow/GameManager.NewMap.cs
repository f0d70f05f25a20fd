using System.Collections;

namespace Game;

/// <summary>The ruler of a map has fallen, and something mighty makes room for the next one.</summary>
public partial class GameManager
{
    /// <summary>Where the camera stops, and where the capsule falls past it.</summary>
    static readonly (Vector3 Stop, Vector3 Start)[] Capsules =
    [
        (new(-61.5f, -450, -16), new(-61.5f, -423.5f, 22.25f)),
        (new(-88.5f, -460, -25.4f), new(-88.5f, -436.175f, 11.66f)),
        (new(-76.2f, -430.8f, -0.9f), new(-76.2f, -407.62f, 35.59f)),
    ];

    static SceneObject Cam => Services.Input.MainCamTr;

    public void NextMap()
    {
        Services.Field.Reset_NewMap();
        Services.Hunt.SpawnNewHuntTargets();
        Services.Particle.ResetMap_Particle();
        var scene = Me.Map.Level switch
        {
            1 => NewMapDelay_Map1(),
            2 => NewMapDelay_Map2(),
            3 => NewMapDelay_Map3(),
            4 => NewMapDelay_Map4(),
            _ => null,
        };
        if (scene != null) StartRoutine(scene);
        UI.ShowCleanPopup<Incubator_Popup>(_ => UI.ShowPopupUI<IncubatorUpgrade_Popup>());
    }

    /// <summary>A last look at the ruler; then the light takes the map.</summary>
    static IEnumerator Opening(bool isBlack = false)
    {
        var veil = UI.ShowPopupUI<NewMap_Popup>();
        if (Services.Raid.CurrentRaidBoss is { } boss) Cam.MoveTo(boss.Object.Position + new Vector3(0, 0, -40), 0.2f);
        yield return Util.GetWait(1);
        Tweens.Kill(Cam);
        veil.FadeAction(isBlack);
    }

    static void Ending()
    {
        Cam.Get<Camera>()!.Background = FieldMode.Ground;
        Services.Field.ShowNewMap();
        Services.Hunt.StartHuntTargetMove();
        // Those who have won are still on their way home.
        Services.Group.InitGroup();
        UI.GetSceneUI<UI_GameScene_Field>().ChangeBossImage();
    }

    SceneObject Create(string template, Vector3 at)
    {
        var thing = Pictures.Instantiate(template, Object)!;
        thing.Position = at;
        return thing;
    }

    static void Clear(params SceneObject[] traces)
    {
        foreach (var trace in traces) Services.Field.AddBattleTrace(trace);
        Services.Field.ClearBattleTrace();
    }

    /// <summary>A meteor strikes.</summary>
    public IEnumerator NewMapDelay_Map1()
    {
        yield return Opening();
        Cam.MoveTo(new(25, -467, -60), 1).Ease(Ease.OutQuint);
        Cam.MoveTo(new(0, -488, -60), 4).Ease(Ease.Linear).Delay(1);
        var meteor = Create("Meteor", new(48, -410, 0));
        meteor.MoveTo(new(0, -472, 26), 5).Ease(Ease.Linear);
        var shadow = Create("MeteorShadow", new(48, -472, 0));
        shadow.ScaleTo(6, 5).Ease(Ease.Linear);
        shadow.MoveTo(new(0, -478, 26), 5).Ease(Ease.Linear);
        yield return Util.GetWait(5);

        Cam.Shake(1, 3, 50, 20);
        var explosion = Create("Explosion", new(0, -478, 26));
        yield return Util.GetWait(1);
        Clear(meteor, shadow, explosion);
        yield return Util.GetWait(1);
        Ending();
    }

    /// <summary>A volcano wakes up.</summary>
    public IEnumerator NewMapDelay_Map2()
    {
        yield return Opening();
        Cam.MoveTo(new(0, -418, -8), 1).Ease(Ease.OutQuint);
        Cam.Shake(2, 1, 15, 20, snapping: true, fadeOut: false).Delay(1);
        yield return Util.GetWait(2);

        Cam.Shake(4, 3, 25, 20, snapping: true, fadeOut: false);
        var fire = Create("Volcano", new(1.9f, -394.8f, 69.44f));
        var lava = Create("Volcano_Mountain_Effect", new(0, -419.8718f, 67.23558f));
        StartRoutine(VolcanoCo(lava));
        yield return Util.GetWait(4);
        Clear(fire, lava);
        yield return Util.GetWait(1);
        Ending();
    }

    static IEnumerator VolcanoCo(SceneObject mountain)
    {
        for (var i = 0; i < 60; i++)
        {
            for (var stream = 0; stream < 3; stream++) mountain.Child(stream)!.Active = stream == i % 3;
            yield return Util.GetWait(0.05f);
        }
    }

    /// <summary>The ground breaks open and swallows the viewer.</summary>
    public IEnumerator NewMapDelay_Map3()
    {
        yield return Opening(isBlack: true);
        var carrier = new SceneObject("Carrier", Object) { Position = Define.FieldPosOffSet };
        Cam.MoveTo(new(0, -500, -60), 1).Ease(Ease.OutQuint);
        Cam.SetParent(carrier);
        Cam.Shake(1, 1, 15, 50, snapping: true, fadeOut: false).Delay(1);
        yield return Util.GetWait(2);

        var cracks = Create("CrackSet", Define.FieldPosOffSet);
        StartRoutine(CrackCo(cracks));
        Cam.Shake(3, 1.5f, 20, 50, snapping: true, fadeOut: false);
        yield return Util.GetWait(2.5f);

        carrier.MoveTo(new(0, -550, 30), 1).Ease(Ease.InBack).OnComplete(() => Cam.SetParent(null));
        yield return Util.GetWait(1.5f);
        Clear(cracks, carrier);
        Cam.Position = new(0, -500, -60);
        yield return Util.GetWait(1);
        Ending();
    }

    static IEnumerator CrackCo(SceneObject cracks)
    {
        float[] pauses = [0.5f, 1, 0.6f, 0.4f, 0];
        foreach (var (i, pause) in pauses.Index())
        {
            cracks.Child(i)!.Active = true;
            yield return Util.GetWait(pause);
        }
    }

    /// <summary>Three capsules fall from the sky and open.</summary>
    public IEnumerator NewMapDelay_Map4()
    {
        var carrier = new SceneObject("Carrier", Object) { Position = Define.FieldPosOffSet };
        yield return Opening();
        carrier.Position = Cam.Position;
        Cam.SetParent(carrier);
        var capsules = new List<SceneObject>();
        foreach (var (stop, start) in Capsules)
        {
            carrier.MoveTo(stop, 0.6f).Ease(Ease.OutCirc).OnComplete(() =>
            {
                carrier.MoveTo(stop - new Vector3(0, 25, 0), 0.3f).Ease(Ease.InQuint);
                capsules.Add(DropCapsule(start));
            });
            yield return Util.GetWait(1.2f);
        }

        carrier.MoveTo(new(-76.2f, -473.5f, -60.4f), 0.3f).Ease(Ease.OutCirc).OnComplete(() =>
        {
            foreach (var capsule in capsules) capsule.Child(0)!.MoveLocalY(4, 0.2f).Ease(Ease.OutBack);
        });
        yield return Util.GetWait(0.5f);
        foreach (var capsule in capsules)
        {
            var light = Pictures.Instantiate("CapsuleLight", capsule)!;
            light.LocalPosition = new(0, 7.5f, 0);
            light.ScaleTo(20, 2).Ease(Ease.Linear);
        }
        yield return Util.GetWait(2);
        Cam.SetParent(null);
        Clear([.. capsules, carrier]);
        Cam.Position = new(-74, -473, -42.2f);
        Ending();
    }

    SceneObject DropCapsule(Vector3 start)
    {
        var capsule = Show("Map5_Capsule2", 10002, Object);
        Show("Map5_Capsule1", 10001, capsule);
        Show("Map5_Capsule0", 10000, capsule);
        capsule.Position = start;
        capsule.MoveTo(start - new Vector3(0, 50, 0), 0.3f).Ease(Ease.InQuint).OnComplete(() =>
        {
            capsule.Get<SpriteView>()!.Sprite = Assets.Sprite("Map5_Capsule3");
            Cam.Shake(0.3f, 1, 15, 50, snapping: true, fadeOut: false).OnComplete(() => Cam.LocalPosition = Vector3.Zero);
        });
        return capsule;
    }

    static SceneObject Show(string sprite, int order, SceneObject parent)
    {
        var part = new SceneObject(sprite, parent);
        var view = part.Add<SpriteView>();
        (view.Sprite, view.Order) = (Assets.Sprite(sprite), order);
        return part;
    }
}
