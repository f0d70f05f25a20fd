using System.Collections;

namespace Game;

/// <summary>A straw figure that a tribe strikes together for ten minutes. It gets tougher with each level.</summary>
public class Scarecrow : TribeStructure<ScarecrowComponentData>
{
    const int LevelsOfLook = 8;

    /// <summary>The clock stands below the bar of a run.</summary>
    const float BelowBar = -0.45f;

    Routine? _countdown;

    public override TribeItemType GetStructureType() => TribeItemType.StructureScarecrow;

    public static Sprite? PictureOf(int level) => Pictures.Load<Sprite>($"Scarecrow_{level / LevelsOfLook + 1}");

    protected override bool CanDestroy => Services.Tribe.Data?.IsMasterOrSubMaster() == true;

    /// <summary>During a run nobody changes anything.</summary>
    public override void ShowInfo()
    {
        if (Data.IsActive) UI.ShowTextNotify("scarecrow_isactive");
        else base.ShowInfo();
    }

    Label Clock => Part<Label>("RemainingTimeText");

    float Left => (Data.Hp - Data.DamageTaken) / Data.Hp;

    HpBar DamageBar => Part<HpBar>("DamageBar");

    /// <summary>Orange all the way: a beaten straw figure is a success, not an alarm.</summary>
    static readonly (float Share, Color Color)[] _damageBarGradient = [(1, Color.Parse("#F6A53C"))];

    public override void Init(ComponentData data)
    {
        base.Init(data);
        DamageBar.Gradient = _damageBarGradient;
        SetScarecrow();
    }

    /// <summary>Only its own tribe sees when the next run begins, or how long this one lasts.</summary>
    public void SetScarecrow()
    {
        Part<SpriteView>("Scarecrow").Sprite = PictureOf(Data.Level);
        StopRoutine(_countdown);
        Clock.Object.Active = Data.StartTime != null && IsMyTribe;
        Clock.Object.LocalPosition = new(0, Data.IsActive ? BelowBar : 0, 0);
        if (Data.StartTime is { } start) _countdown = StartRoutine(Data.IsActive ? UpdateActiveTime(start) : UpdateRemainingTime(start));
        var level = Part("LevelText");
        DamageBar.Object.Active = level.Active = Data.IsActive;
        if (!Data.IsActive) return;
        level.Get<Label>()!.Text = $"Lv{Data.Level}";
        DamageBar.SetFill(Left);
    }

    IEnumerator UpdateActiveTime(DateTimeOffset start) => UpdateRemainingTime(start + DataRepository.Instance.TribeData.ScarecrowRun);

    IEnumerator UpdateRemainingTime(DateTimeOffset end)
    {
        for (TimeSpan left; (left = end - TimeManager.CurrentTime) > TimeSpan.Zero;)
        {
            Clock.Text = $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";
            yield return Wait.RealSeconds(1);
        }
        Clock.Text = "00:00:00";
    }

    public void SetStartTime(DateTimeOffset? time) => Data.StartTime = time;

    public void LevelUp(int level, float hp)
    {
        (Data.Level, Data.Hp, Data.DamageTaken) = (level, hp, 0);
        ShowDamageBar();
        SetScarecrow();
    }

    /// <summary>A blow of its own tribe counts for the run and leaves the building whole.</summary>
    public void ScarecrowHit(float damage) => Data.DamageTaken += damage;

    public void ShowDamageBar() => DamageBar.Show(Left);
}
