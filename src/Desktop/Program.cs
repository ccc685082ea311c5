using Quenvar.Desktop;
using Quenvar.Game;
using Quenvar.SceneBuilders;

// The game that runs already may be about to end, or only begin: then there is a new chance to become the only one.
const int MaxCalls = 10;

EngineModules.Install();
GameProgram.Prepare();
_ = ShippedConfiguration.WarmUpReading();
bool isAlone = SaveStore.TryClaim();
for (int call = 0; !isAlone && call < MaxCalls; call++)
{
    if (SingleInstance.CallToFront()) return 0;
    isAlone = SaveStore.TryClaim();
}
if (!isAlone)
{
    StartFailure.Show($"{App.ProductName} is running already and doesn't answer; two games would overwrite each other's progress.");
    return 1;
}
Log.WriteToFile(Path.Combine(Folders.Logs, "quenvar.log"));
SaveStore.WritesInBackground = true;
GameProgram.OpenFirstScene();
try
{
    using var program = new DesktopProgram();
    _ = SingleInstance.Listen(program.ComeToFront);
    program.Run();
    return 0;
}
catch (WindowFailure failure)
{
    StartFailure.Show(failure.Message);
    return 1;
}
