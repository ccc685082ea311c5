/*
 * Turns the command line into one run and its exit status: 2 if the line or name isn't understood,
 * otherwise 0 or what Play returns.
 */
using Quenvar.Playthrough;

if (Options.Parse(args) is not { } options) return 2;
if (options.ExhibitName is null)
{
    Exhibits.PrintNames(Console.Out);
    return 0;
}
// Compared before Exhibits is searched, so this name wins.
if (options.ExhibitName == KillRun.Name)
{
    if (options.GameFolder is null) return new KillRun(options).Play();
    KilledGame.Play(options.GameFolder, options.Seed);
    return 0;
}
if (Exhibits.Find(options.ExhibitName) is not { } exhibit)
{
    Console.Error.WriteLine($"There is nothing called {options.ExhibitName}. These can be opened:");
    Exhibits.PrintNames(Console.Error);
    return 2;
}
return options.IsInWindow ? new WindowRun(exhibit, options).Play() : new HeadlessRun(exhibit, options).Play();
