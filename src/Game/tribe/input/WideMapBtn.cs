using Zorvik.Tribe.Battle.Shared.Api;

namespace Game;

/// <summary>One field of the world map.</summary>
public class WideMapBtn : Component
{
    const int Some = 20, Many = 40;

    static readonly Color Busy = new(1, 0.5882353f, 0), Crowded = new(1, 0, 0);

    static readonly string[] Towers = ["Tribe_BuffBreedTower_UIIcon1", "Tribe_BuffHatchTower_UIIcon1", "Tribe_BuffGrowTower_UIIcon1"];

    public int FieldIndex { get; private set; }

    bool IsCenter => FieldIndex == TribeFieldManager.CenterIndex + 1;

    SpriteView Picture => Get<SpriteView>()!;

    SceneObject Mark(string name) => Object.FindChild(name)!;

    public void Init(int fieldIndex, string look)
    {
        FieldIndex = fieldIndex;
        Picture.Sprite = Pictures.Load<Sprite>($"Tribe_WideMap_{look}_{fieldIndex - 1}");
        // The three towers take turns, and the middle has none.
        Mark("BuffTower").Active = !IsCenter;
        Mark("BuffTower").Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>(Towers[(fieldIndex - (fieldIndex > TribeFieldManager.CenterIndex + 1 ? 2 : 1)) % Towers.Length]);
        SetFieldData(new());
        SetPopulationDot(0);
    }

    public void SetFieldData(FieldStatus status)
    {
        Mark("MyBase").Active = status.HasPlayerBase;
        Mark("MyWareHouse").Active = status.HasWarehouse;
        Mark("BossSummonStone").Active = status.HasBossRunestone;
        Mark("Boss").Active = status.HasBoss;
        Mark("BossLevel").Get<Label>()!.Text = $"Lv {status.BossLevel}";
    }

    public void SetPopulationDot(int players)
    {
        Mark("PopulationDot").Active = players >= Some;
        Mark("PopulationDot").Get<SpriteView>()!.Color = players >= Many ? Crowded : Busy;
    }

    public void SetAlpha(float alpha) => Picture.Color = Picture.Color.WithAlpha(alpha);

    public void Join()
    {
        if (IsCenter) UI.ShowPopupUI<Tribe13Field_Popup>();
        else if (FieldIndex == Services.TribeField.FieldIndex) UI.ShowTextNotify("already_in_field");
        else Services.Tribe.MoveTo(Services.Tribe.CurrentServerInfo.ServerName, FieldIndex).Forget();
    }
}
