using System.Reflection;
using System.Runtime.CompilerServices;
using Xunit.v3;

[assembly: Quorel.Tests.LoggedErrors]

namespace Quorel.Tests;

/// <summary>
/// Listens to the log for all tests. An error fails the test in which, or in whose set-up, it was written, unless the test
/// names it in a <see cref="ProvokesAttribute"/> or to <see cref="Expect"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class LoggedErrors : BeforeAfterTestAttribute
{
    private static readonly List<string> written = [], expected = [];
    private static IXunitTest? judged;

    /// <summary>For errors that a test knows of only while it runs.</summary>
    public static void Expect(params ReadOnlySpan<string> words) => expected.AddRange(words);

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        expected.AddRange(methodUnderTest.GetCustomAttributes<ProvokesAttribute>()
            .Concat(test.TestCase.TestClass.Class.GetCustomAttributes<ProvokesAttribute>()).SelectMany(static p => p.Words));
        lock (written)
        {
            string errors = string.Join('\n', written.Distinct().Where(static line => !expected.Exists(line.Contains)));
            written.Clear();
            expected.Clear();
            Log.Reset();
            judged = test;
            if (errors.Length > 0) Assert.Fail($"The log has errors. Mend them, or name those that are meant in [Provokes]:\n{errors}");
        }
    }

    [ModuleInitializer]
    internal static void Listen() => Log.Written += static (level, text) =>
    {
        // What is said while a test is taken down is not the next one's fault.
        if (level != LogLevel.Error || (judged is not null && ReferenceEquals(TestContext.Current.Test, judged))) return;
        lock (written) written.Add(text);
    };
}
