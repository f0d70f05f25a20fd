using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Game;

/// <summary>
/// Reads and sets members by reflection. The usual way compiles code for each of them, and with two thousand that was a third of
/// a second at each start.
/// </summary>
public class Members : DefaultContractResolver
{
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);
}
