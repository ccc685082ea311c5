using System.Diagnostics;

namespace Quenvar.Tests;

/// <summary>What tests start to kill it.</summary>
static class Program
{
    static void Main(string[] arguments)
    {
        if (arguments is [var folder, "services"]) ServerEventTests.PlayUntilKilled(folder);
        else KilledProcessTests.EarnUntilKilled(arguments[0]);
    }

    /// <summary>Lets it save at least once and then live for some milliseconds more; returns what it said from then on.</summary>
    public static string RunAndKill(int millisecondsAfterSave, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", ["exec", typeof(Program).Assembly.Location, .. arguments]) { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        string said = "";
        while (process.StandardOutput.ReadLine() is { } line && !(said = line).StartsWith("saved")) { }
        Thread.Sleep(millisecondsAfterSave);
        process.Kill();
        said += "\n" + process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return said;
    }
}
