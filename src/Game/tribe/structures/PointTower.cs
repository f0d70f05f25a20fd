namespace Game;

/// <summary>The relic that tribes hold for points. It shines while somebody does.</summary>
public class PointTower : TribeStructure<PointTowerComponentData>
{
    public override bool IsOpenToMe => true;

    protected override string InfoPopup => "Tribe_PointTower_Popup";

    public override void Init(ComponentData data)
    {
        base.Init(data);
        if (string.IsNullOrEmpty(Data.OccupyingTribeId)) PointTowerOff();
        else PointTowerOn();
    }

    public void PointTowerOn() => Show(isOn: true);

    public void PointTowerOff() => Show(isOn: false);

    void Show(bool isOn)
    {
        Part<SpriteView>("Tower").Sprite = Pictures.Load<Sprite>(isOn ? "Tribe_PointTower_On" : "Tribe_PointTower_Off");
        Part("Head_On").Active = isOn;
        Part("Head_Off").Active = !isOn;
    }
}
