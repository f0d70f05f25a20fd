namespace Game;

/// <summary>The young one as it will hatch.</summary>
public class GreenPheromone_Confirm_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, ClaimBtn }
    public enum Images { TouchGuard }
    public enum Texts { StatusText, LevelText }

    Action _send = () => { };

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ClaimBtn).AddButtonEvent(Claim);
    }

    /// <summary>Two creatures, then for each trait the one of them that hands it on.</summary>
    public void SetInfo(int unitId1, int unitId2, int damageUnit, int hpUnit, int speedUnit, int bodyColorUnit, int bellyColorUnit, int patternUnit,
        int patternColorUnit, int skinBodyUnit, int skinHeadUnit, int skinLegUnit)
    {
        // Who has no pattern has no colour for it either.
        if (Of(patternColorUnit).Skin.PatternNum <= 0) patternColorUnit = patternUnit;
        var young = new Status
        {
            Hp = Of(hpUnit).Hp, Damage = Of(damageUnit).Damage, Speed = Of(speedUnit).Speed,
            Skin = new Skin
            {
                BodyColorNum = Of(bodyColorUnit).Skin.BodyColorNum, BellyColorNum = Of(bellyColorUnit).Skin.BellyColorNum,
                PatternNum = Of(patternUnit).Skin.PatternNum, PatternColorNum = Of(patternColorUnit).Skin.PatternColorNum,
                Skin_0 = Of(skinBodyUnit).Skin.Skin_0, Skin_1 = Of(skinHeadUnit).Skin.Skin_1, Skin_2 = Of(skinLegUnit).Skin.Skin_2,
            },
        };
        GetTextMesh(Texts.StatusText).Text = $"{young.Hp}\n{young.Damage}\n{young.Speed}";
        GetTextMesh(Texts.LevelText).Text = young.GetLevelString();
        Part<UI_UnitImage>("UnitImage").SetUnitInfo(young.Skin);

        _send = () =>
        {
            var request = Api.UseGreenPheromone(unitId1, unitId2, damageUnit, hpUnit, speedUnit, bodyColorUnit, bellyColorUnit, patternUnit,
                patternColorUnit, skinBodyUnit, skinHeadUnit, skinLegUnit);
            request.OnResult((ok, _) =>
            {
                if (ok) UI.StartNewsLetterEffect(Define.ItemType.Egg, Define.EggType.GREEN_PHEROMONE);
                if (!IsAlive) return;
                GetButton(Buttons.ClaimBtn).Interactable = true;
                if (ok) Exit();
            });
        };

        static Status Of(int id) => Me.GetUnit(id)!.Status;
    }

    /// <summary>One pheromone makes one egg, however often the button is tapped.</summary>
    public void Claim()
    {
        GetButton(Buttons.ClaimBtn).Interactable = false;
        _send();
    }
}
