using System.Globalization;
using System.Runtime.CompilerServices;
using Xunit.Abstractions;

// The engine has one world at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestCollectionOrderer("Quenvar.Tests.TestShare", "Quenvar.Game.Tests")]

namespace Quenvar.Tests;

/// <summary>Lets several processes share the tests: the second of four, started with TEST_SHARE=2/4, runs every fourth class.</summary>
public sealed class TestShare : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> classes)
    {
        var share = Environment.GetEnvironmentVariable("TEST_SHARE")?.Split('/').Select(int.Parse).ToArray() ?? [1, 1];
        return classes.OrderBy(static tests => tests.DisplayName, StringComparer.Ordinal).Where((_, i) => i % share[1] == share[0] - 1);
    }
}

static class TestCulture
{
    /// <summary>Lets numbers be written as in the game, whatever the system speaks.</summary>
    [ModuleInitializer]
    internal static void Choose() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
