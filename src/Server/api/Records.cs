using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Server;

/// <summary>
/// Writes records as the client reads them: stored members only, maps by the numbers of their keys, and each item with
/// the members of its own kind, since the client tells the kind by them.
/// </summary>
public static class Records
{
    static readonly JsonSerializerSettings _settings = new() { ContractResolver = new StoredMembers() };

    static readonly JsonObjectContract _player = (JsonObjectContract)_settings.ContractResolver!.ResolveContract(typeof(User));

    public static string Write(object? value) => Write(JsonSerializer.Create(_settings), value);

    static string Write(JsonSerializer writer, object? value)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        writer.Serialize(text, value);
        return text.ToString();
    }

    /// <summary>The player's record member by member, each as JSON text.</summary>
    public static Dictionary<string, string> WriteMembers(User player)
    {
        var writer = JsonSerializer.Create(_settings);
        return _player.Properties.Where(member => !member.Ignored)
            .ToDictionary(member => member.PropertyName!, member => Write(writer, member.ValueProvider!.GetValue(player)));
    }

    sealed class StoredMembers : Members
    {
        // The shared converters of items and purchases can only read.
        static bool IsReadOnly(JsonConverter? converter) => converter is ItemConverter or ItemPurchaseConverter;

        protected override JsonConverter? ResolveContractConverter(Type objectType) =>
            base.ResolveContractConverter(objectType) is var converter && IsReadOnly(converter) ? null : converter;

        protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization)
        {
            var members = base.CreateProperties(type, memberSerialization).Where(member => member.Writable).ToList();
            foreach (var member in members)
            {
                if (IsReadOnly(member.Converter)) member.Converter = null;
                if (IsReadOnly(member.ItemConverter)) member.ItemConverter = null;
            }
            return members;
        }

        protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
        {
            var contract = base.CreateDictionaryContract(objectType);
            if (contract.DictionaryKeyType is { IsEnum: true } key)
                contract.DictionaryKeyResolver = name => Enum.Format(key, Enum.Parse(key, name), "d");
            return contract;
        }
    }
}
