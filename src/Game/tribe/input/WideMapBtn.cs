using Zorvik.Tribe.Battle.Shared.Api;

namespace Game;

/// <summary>One field of the world map.</summary>
public class WideMapBtn : Component
{
    /// <summary>For breeding, hatching and growth.</summary>
    public static readonly string[] Towers = ["Tribe_BuffBreedTower_UIIcon1", "Tribe_BuffHatchTower_UIIcon1", "Tribe_BuffGrowTower_UIIcon1"];

    public int FieldIndex { get; private set; }

    SceneObject _marks = null!, _bossImg = null!, _myBaseImg = null!, _myWareHouse = null!, _bossSummonStoneImg = null!;
    SpriteView _buffTower = null!, _populationDot = null!;
    Label _bossLvText = null!;

    SpriteView Picture => Get<SpriteView>()!;

    protected override void OnCreate()
    {
        _marks = Part("Marks");
        (_bossImg, _myBaseImg, _myWareHouse, _bossSummonStoneImg) = (Part("Boss"), Part("MyBase"), Part("MyWareHouse"), Part("BossSummonStone"));
        (_buffTower, _populationDot, _bossLvText) = (Part<SpriteView>("BuffTower"), Part<SpriteView>("PopulationDot"), Part<Label>("BossLevel"));
    }

    public void Init(int fieldIndex, string look)
    {
        FieldIndex = fieldIndex;
        Picture.Sprite = Pictures.Load<Sprite>($"Tribe_WideMap_{look}_{fieldIndex - 1}");
        _buffTower.Object.Active = TribeFields.IsOpen(fieldIndex);
        _buffTower.Sprite = Pictures.Load<Sprite>(Towers[FieldTowers.On(fieldIndex) - TribeStructureType.BreedingBuffTower]);
        Part<Label>("Number").Text = $"{fieldIndex}";
        // The one that the player has come from.
        Part("Here").Active = fieldIndex == Services.TribeField.FieldIndex;
        AllOff();
    }

    /// <summary>Nothing is known of it yet.</summary>
    void AllOff()
    {
        SetFieldData(new());
        SetPopulationDot(0);
    }

    public void SetFieldData(FieldStatus status)
    {
        _myBaseImg.Active = status.HasPlayerBase;
        _myWareHouse.Active = status.HasWarehouse;
        _bossSummonStoneImg.Active = status.HasBossRunestone;
        _bossImg.Active = status.HasBoss;
        _bossLvText.Text = $"Lv{status.BossLevel}";
    }

    public void SetPopulationDot(int players)
    {
        var dot = UI_TribeAreaSlot.DotOf(players);
        (_populationDot.Object.Active, _populationDot.Color) = (dot != null, dot ?? Color.White);
    }

    /// <param name="alpha">Its marks come with the second half.</param>
    /// <param name="markSize">Smaller from near, so that they keep their size on the screen.</param>
    public void SetAlpha(float alpha, float markSize)
    {
        Picture.Color = Picture.Color.WithAlpha(alpha);
        _marks.Active = alpha > 0.5f;
        _marks.LocalScale = new(markSize);
    }

    public void Join()
    {
        if (!TribeFields.IsOpen(FieldIndex)) UI.ShowPopupUI<Tribe13Field_Popup>();
        else if (FieldIndex == Services.TribeField.FieldIndex) Services.TribeInput.ComeCloser(() => UI.ShowTextNotify("already_in_field"));
        else Services.Tribe.MoveTo(Services.Tribe.CurrentServerInfo.ServerName, FieldIndex).Forget();
    }
}
