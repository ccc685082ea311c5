namespace Quenvar.Tests;

/// <summary>What tests start to kill it.</summary>
static class Program
{
    static void Main(string[] arguments)
    {
        if (arguments is [var folder, "services"]) ServerTests.PlayUntilKilled(folder);
        else KilledProcessTests.EarnUntilKilled(arguments[0]);
    }
}
