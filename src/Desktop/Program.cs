using Quenvar.Desktop;
using Quenvar.Engine;
using Quenvar.Gallery;
using Quenvar.Game;

EngineModules.Install();
Settings.Load();
Log.KeepIn(Path.Combine(Folders.Logs, "quenvar.log"));
try
{
    using var program = new DesktopProgram();
    Scenes.LoadInstead("gallery", GalleryRoom.Build);
    program.Run();
    return 0;
}
catch (WindowFailure failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
