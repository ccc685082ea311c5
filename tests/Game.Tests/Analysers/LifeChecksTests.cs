/*
 * Compiles a tiny program around each expression, runs the LifeChecks analyser over it and
 * compares the ids of the rules it reports. Null patterns and null operators on a component have
 * to give QV0001 and comparing an interface with null QV0002, while == on a component and
 * IsAlive() on an interface pass.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Quenvar.Analysers;

namespace Quenvar.Tests;

public sealed class LifeChecksTests
{
    /// <summary>All that this program itself refers to, the engine among it.</summary>
    static readonly IEnumerable<MetadataReference> Libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
        .Split(Path.PathSeparator).Select(static path => MetadataReference.CreateFromFile(path));

    [Theory]
    [InlineData("thing is null", "QV0001")]
    [InlineData("thing?.Enabled == true", "QV0001")]
    [InlineData("thing is { }", "QV0001")]
    [InlineData("(thing ?? thing) == thing", "QV0001")]
    [InlineData("(thing ??= thing) == thing", "QV0001")]
    [InlineData("thing == null", null)]
    [InlineData("face == null", "QV0002")]
    [InlineData("null != face", "QV0002")]
    [InlineData("face.IsAlive()", null)]
    public async Task The_analyser_finds_null_tests_that_take_destroyed_objects_for_living_ones(string expression, string? expectedRule)
    {
        // Thing is a component behind IFace too, so both parameters can hold an engine object.
        var code = CSharpSyntaxTree.ParseText($$"""
            using Quenvar.Engine;
            interface IFace;
            sealed class Thing : Component, IFace;
            static class Code { static bool Test(Thing thing, IFace face) => {{expression}}; }
            """);
        var library = CSharpCompilation.Create("Sample", [code], Libraries, new(OutputKind.DynamicallyLinkedLibrary));
        // A sample that doesn't compile could lack findings for the wrong reason.
        Assert.DoesNotContain(library.GetDiagnostics(), static found => found.Severity == DiagnosticSeverity.Error);
        var found = await library.WithAnalyzers([new LifeChecks()]).GetAnalyzerDiagnosticsAsync();
        // Compares whole lists, so a second finding of the same rule fails as well.
        Assert.Equal(expectedRule is null ? [] : [expectedRule], found.Select(static one => one.Id));
    }
}
