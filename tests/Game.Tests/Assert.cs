/*
 * Wraps xUnit's assertions so that a failure quotes the checked expression, whose source text the
 * compiler passes in through CallerArgumentExpression. Equal sends tuples to CompareParts, which
 * asks Differ about each item and takes the items' names from SplitTuple; other values go through
 * Explain, which puts the text before xUnit's own message. Within this namespace the bare name
 * Assert means this class, and what it doesn't declare is inherited from xUnit.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Xunit.Sdk;

namespace Quenvar.Tests;

/// <summary>Failures that say what wasn't as expected: in a test that follows a player for minutes, true and false alone would tell nobody.</summary>
public class Assert : Xunit.Assert
{
    public static void True(
        [DoesNotReturnIf(false)] bool condition, string? message = null, [CallerArgumentExpression(nameof(condition))] string said = "") =>
        Xunit.Assert.True(condition, message ?? $"This isn't so: {said}");

    public static void False(
        [DoesNotReturnIf(true)] bool condition, string? message = null, [CallerArgumentExpression(nameof(condition))] string said = "") =>
        Xunit.Assert.False(condition, message ?? $"This is so: {said}");

    /// <summary>
    /// Both ends are allowed. A NaN fails, since CompareTo puts it below all numbers.
    /// </summary>
    public static void InRange<T>(T actual, T low, T high, [CallerArgumentExpression(nameof(actual))] string said = "") where T : IComparable =>
        Xunit.Assert.True(actual.CompareTo(low) >= 0 && actual.CompareTo(high) <= 0, $"{said}: {low} to {high} expected, {actual} found");

    /// <summary>Of several values in brackets it names those that differ.</summary>
    public static void Equal<T>(T expected, T actual, [CallerArgumentExpression(nameof(actual))] string said = "")
    {
        // Tuples implement ITuple, so they can be read by index whatever the types of their items.
        if (expected is ITuple parts && actual is ITuple found)
        {
            CompareParts(parts, found, said);
            return;
        }
        Explain(said, () => Xunit.Assert.Equal(expected, actual));
    }

    public static void Equal(float expected, float actual, float tolerance, [CallerArgumentExpression(nameof(actual))] string said = "") =>
        Explain(said, () => Xunit.Assert.Equal(expected, actual, tolerance));

    public static void Equal(double expected, double actual, double tolerance, [CallerArgumentExpression(nameof(actual))] string said = "") =>
        Explain(said, () => Xunit.Assert.Equal(expected, actual, tolerance));

    /// <param name="digits">How many behind the point are compared.</param>
    public static void Equal(float expected, float actual, int digits, [CallerArgumentExpression(nameof(actual))] string said = "") =>
        Explain(said, () => Xunit.Assert.Equal(expected, actual, digits));

    /// <inheritdoc cref="Equal(float, float, int, string)"/>
    public static void Equal(double expected, double actual, int digits, [CallerArgumentExpression(nameof(actual))] string said = "") =>
        Explain(said, () => Xunit.Assert.Equal(expected, actual, digits));

    /// <summary>
    /// Only failed assertions are reworded; another exception from the comparison passes through as
    /// it is.
    /// </summary>
    static void Explain(string said, Action compare)
    {
        try
        {
            compare();
        }
        catch (XunitException failure)
        {
            throw new XunitException($"{said}: {failure.Message}");
        }
    }

    static void CompareParts(ITuple expected, ITuple actual, string said)
    {
        var names = SplitTuple(said);
        var differing = Enumerable.Range(0, expected.Length).Where(i => Differ(expected[i], actual[i])).ToList();
        if (differing.Count == 0) return;
        // The names fit only if the caller wrote the tuple out. For MeasureSkills() SplitTuple
        // finds one part while the tuple has four, so the text and both tuples are shown whole.
        throw new XunitException(names.Count == expected.Length
            ? string.Join('\n', differing.Select(i => $"{names[i]}: {expected[i]} expected, {actual[i]} found"))
            : $"{said}: {expected} expected, {actual} found");
    }

    /// <summary>
    /// Leaves the decision to xUnit, so that collections within a tuple are compared by content.
    /// </summary>
    static bool Differ(object? expected, object? actual)
    {
        try
        {
            Xunit.Assert.Equal(expected, actual);
            return false;
        }
        catch (XunitException)
        {
            return true;
        }
    }

    /// <summary>What stands between the outermost brackets' commas.</summary>
    static List<string> SplitTuple(string said)
    {
        List<string> parts = [];
        // The first part starts at 1, behind the opening bracket.
        int depth = 0, start = 1;
        for (int i = 0; i < said.Length; i++)
        {
            if (said[i] is '(' or '[' or '{') depth++;
            else if (said[i] is ')' or ']' or '}') depth--;
            // In "(a, F(b, c))" the comma behind a is at depth 1 and ends a part, the one behind b
            // is at depth 2 and doesn't, and the last bracket returns to depth 0 and ends "F(b,
            // c)".
            bool endsPart = (depth == 1 && said[i] == ',') || (depth == 0 && i == said.Length - 1);
            if (!endsPart) continue;
            parts.Add(said[start..i].Trim());
            start = i + 1;
        }
        return parts;
    }
}
