using Quenvar.Playthrough;

if (Options.Parse(args) is not { } options) return 2;
if (options.Name is null)
{
    Exhibits.Print(Console.Out);
    return 0;
}
if (options.Name == KillRun.Name)
{
    if (options.Home is null) return new KillRun(options).Play();
    KilledGame.Play(options.Home, options.Seed);
    return 0;
}
if (Exhibits.Find(options.Name) is not { } exhibit)
{
    Console.Error.WriteLine($"There is nothing called {options.Name}. These can be opened:");
    Exhibits.Print(Console.Error);
    return 2;
}
return options.Window ? new WindowRun(exhibit, options).Play() : new HeadlessRun(exhibit, options).Play();
