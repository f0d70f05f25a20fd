namespace Server;

/// <summary>What follows when a group falls.</summary>
public static class Deaths
{
    /// <summary>Players see the group fall before it goes, and those who are left catch their breath.</summary>
    static readonly TimeSpan _shown = TimeSpan.FromSeconds(1.75), _breath = TimeSpan.FromSeconds(2);

    public static void Fall(Field field, Thing group, Thing by)
    {
        var place = group.Place;
        RuneEffects.React(field, RuneActivationTriggerType.OnDeath, group, by, 0);
        Works.Stop(field, group);
        Duels.End(field, group);
        field.Remove(group);
        field.After(_shown, () =>
        {
            // However late it is: nobody sees somebody fall who has gone in the same breath.
            field.Broadcasts.Part();
            field.Say(new RemoveEntityMessage { EntityId = group.Id });
        });
        field.After(_breath, () => Places.Review(field, place));
        if (by.IsGroup && field.Find(by.Id) is not null) RuneEffects.React(field, RuneActivationTriggerType.OnKill, by, group, 0);

        if (field.Ground.Notes.Hours is [.., var hour]) hour.Deaths++;
        switch (group.Kind)
        {
            case UnitGroupComponentData own: FallFarFromHome(field, group, own, by); break;
            case DefenceUnitGroupComponentData: FallOnGuard(field, group, by); break;
            case NPCUnitGroupComponentData: FallAsPrey(field, group, by); break;
        }
        if (!by.IsGroup) return;
        FieldCounters.Add(field, by.Owner, QuestConditionType.TRIBE_KILL_UNIT);
        TribalClash.Score(field, by.Owner, Math.Max(1, group.Level / 10));
    }

    static void FallFarFromHome(Field field, Thing group, UnitGroupComponentData own, Thing by)
    {
        if (!PlayedLife.IsPlayer(group.Owner)) PlayedLife.Mourn(field, group);
        else field.Changes.Record(desk =>
        {
            if (desk.Find(group.Owner) is not { } document) return;
            foreach (var id in own.UnitIds!)
            {
                document.Player.UserField.UnitGroupIds.Remove(id);
                if (document.Player.GetUnit(id) is { } unit) Bury(document, unit);
            }
        });
        TellLoser(field, FieldInboxType.Personal_Group_Death, group, by);
        if (by.IsGroup) TellWinner(field, group, by);
    }

    /// <summary>The tomb waits from now on, also when the field is still making up for missed days.</summary>
    static void Bury(PlayerDocument owner, UnitInfo unit)
    {
        owner.Notes.Fallen.Add(unit.Id);
        unit.Status.Hurt = unit.Status.Hp;
        Herd.Bury(owner.Player, unit, TimeManager.CurrentTime);
    }

    /// <summary>Whosever base it was, the tomb is at home.</summary>
    static void FallOnGuard(Field field, Thing group, Thing by)
    {
        PlayerBases.EndSupport(field, group);
        PlayerBases.Dismiss(field, group);
        if (!PlayedLife.IsPlayer(group.Owner)) PlayedLife.Mourn(field, group);
        else if (group.Notes.Creature is { } unit) field.Changes.Record(desk =>
        {
            if (desk.Find(group.Owner) is { } document) Bury(document, unit);
        });
        TellLoser(field, FieldInboxType.Personal_DefenseGroup_Death, group, by);
        if (by.IsGroup) TellWinner(field, group, by);
    }

    static void FallAsPrey(Field field, Thing group, Thing by)
    {
        Beasts.Return(field, group);
        if (!by.IsGroup) return;
        var prey = Lottery.Draw(DataRepository.Instance.TribeData.NPCDropTable, field.Chance);
        Tell(field, FieldInboxType.Personal_NPC_Reward, "Attacker.", by, "Death.", group).Reward(prey.DeepCopy()).Send(by.Owner);
    }

    static void TellLoser(Field field, FieldInboxType kind, Thing group, Thing by)
    {
        var report = Tell(field, kind, "Death.", group, "Attacker.", by);
        // Whoever was hurt had neither all nor nothing left.
        if (Duels.IsLostByWounds(group, by)) report.With("Death.HealthBefore", (int)Math.Clamp(MathF.Round(100 * group.Notes.HpBefore / group.MostHp), 1, 99));
        report.Send(group.Owner);
    }

    static void TellWinner(Field field, Thing group, Thing by) =>
        Tell(field, by.IsDefender ? FieldInboxType.Personal_DefenseGroup_Kill : FieldInboxType.Personal_Group_Kill, "Attacker.", by, "Death.", group)
            .Send(by.Owner);

    static FieldReport Tell(Field field, FieldInboxType kind, string mine, Thing group, string theirs, Thing other) => new FieldReport(field, kind)
        .At(mine, group.Place).Who(mine, group.Owner, group.Tribe).Group(mine, group).Who(theirs, other.Owner, other.Tribe).Other(theirs, other);
}
