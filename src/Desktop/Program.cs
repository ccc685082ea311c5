using Quenvar.Content;
using Quenvar.Desktop;
using Quenvar.Game;

const int MostCalls = 10;

EngineModules.Install();
GameProgram.Prepare();
_ = ShippedConfiguration.Prepare();
bool isAlone = SaveStore.TryClaim();
for (int call = 0; !isAlone && call < MostCalls; call++)
{
    if (SecondStart.CallTheFirst()) return 0;
    isAlone = SaveStore.TryClaim();
}
if (!isAlone)
{
    LastWords.Say($"{App.ProductName} is running already and doesn't answer; two games would overwrite each other's progress.");
    return 1;
}
Log.KeepIn(Path.Combine(Folders.Logs, "quenvar.log"));
GameProgram.Begin();
SaveStore.WritesInBackground = true;
try
{
    using var program = new DesktopProgram();
    _ = SecondStart.Listen(program.ComeToFront);
    program.Run();
    return 0;
}
catch (WindowFailure failure)
{
    LastWords.Say(failure.Message);
    return 1;
}
