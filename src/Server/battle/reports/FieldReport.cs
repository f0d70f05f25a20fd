using System.Globalization;

namespace Server;

/// <summary>A report of something that happened on the map, for one player or for a whole tribe.</summary>
public sealed class FieldReport(Field field, FieldInboxType kind)
{
    static readonly TimeSpan _life = TimeSpan.FromDays(7);

    readonly Dictionary<string, string> _data = new()
    {
        ["ServerName"] = BattleAddress.ServerName,
        ["FieldIndex"] = Write(field.Index),
    };

    readonly List<string> _rewards = [];

    public static string Write(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);

    public static Item ToItem(TribeItemType type, int amount) => new((Define.ItemType)(int)type, amount);

    public FieldReport With(string key, string value)
    {
        _data[key] = value;
        return this;
    }

    public FieldReport With(string key, IFormattable value) => With(key, Write(value));

    public FieldReport At(string prefix, TilePosition place) => With($"{prefix}Position", $"{place}");

    /// <summary>Who has no tribe has neither tag nor emblem.</summary>
    public FieldReport Who(string prefix, string user, string tribe)
    {
        if (field.People.FindClan(tribe) is { } clan) With($"{prefix}TribeTag", clan.Tag).With($"{prefix}TribeSymbol", clan.Symbol);
        return With($"{prefix}User.Name", field.People.Find(user)?.Name ?? "");
    }

    public FieldReport Group(string prefix, Thing group) => With($"{prefix}UnitGroup.Level", group.Level)
        .With($"{prefix}UnitGroup.Skin", (group.Skin ?? new()).ToBase64()).With($"{prefix}Rune", Records.Write(group.Runes?.Runes ?? []));

    /// <summary>Of the other side the report also says what it was.</summary>
    public FieldReport Other(string prefix, Thing thing)
    {
        With($"{prefix}Type", (int)Blows.TypeOf(thing));
        if (thing.IsGroup) return Group(prefix, thing);
        // The level of a structure names its picture.
        return thing.Kind is BossComponentData boss
            ? With($"{prefix}Boss.Level", boss.Level)
            : With($"{prefix}Structure.Type", (int)thing.StructureType).With($"{prefix}Structure.Level", 0)
                .With($"{prefix}TribeName", field.People.FindClan(thing.Tribe)?.Name ?? "");
    }

    public FieldReport Reward(params IEnumerable<Item> items)
    {
        _rewards.AddRange(items.Select(Records.Write));
        return this;
    }

    FieldInboxMessage Make(string target)
    {
        return new()
        {
            TargetId = target,
            // Not by the field's own chance, which begins anew with each server.
            InboxId = $"{Guid.NewGuid()}",
            CreatedAt = field.Now.ToString("O"),
            // A field makes up for missed days at once, and whoever was away reads of them now.
            ExpiredAt = (TimeManager.CurrentTime + _life).ToString("O"),
            InboxType = kind,
            Data = _data,
            Rewards = _rewards,
        };
    }

    /// <summary>The server's own players read nothing.</summary>
    public void Send(string user)
    {
        if (!PlayedLife.IsPlayer(user)) return;
        var message = Make(user);
        field.Changes.Record(desk =>
        {
            if (desk.Find(user) is not { } reader) return;
            reader.Player.FieldInboxMessages.Add(message);
            ReportShelf.Tidy(reader, field.Now);
        });
        field.Tell(user, HubMethod.OnFieldInboxMessage, message);
        field.Reports.Add(message);
    }

    public void SendToTribe(string tribe)
    {
        if (tribe == "") return;
        var message = Make(tribe);
        field.Changes.Record(desk =>
        {
            if (desk.Find<Tribe>(tribe) is not { } readers) return;
            readers.Reports.Add(message);
            ReportShelf.Tidy(readers, field.Now);
        });
        field.TellTribe(tribe, HubMethod.OnFieldInboxMessage, message);
        field.Reports.Add(message);
    }
}
