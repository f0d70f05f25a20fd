using System.Globalization;
using System.Reflection;
using Xunit.Sdk;

namespace Tests;

/// <summary>Compares texts with numbers or dates in them, which the machine may write in another way.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
public sealed class PlainNumbersAttribute : BeforeAfterTestAttribute
{
    CultureInfo _machine = CultureInfo.CurrentCulture;

    public override void Before(MethodInfo methodUnderTest)
    {
        _machine = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
    }

    public override void After(MethodInfo methodUnderTest) => CultureInfo.CurrentCulture = _machine;
}
