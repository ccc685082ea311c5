using Quenvar.Desktop;
using Quenvar.Engine;
using Quenvar.Game;

EngineModules.Install();
GameProgram.Start();
SaveStore.WritesInBackground = true;
Log.KeepIn(Path.Combine(Folders.Logs, "quenvar.log"));
try
{
    using var program = new DesktopProgram();
    program.Run();
    return 0;
}
catch (WindowFailure failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
