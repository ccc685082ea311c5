namespace Quenvar.SceneBuilders;

/// <summary>Adds what customers and workers of all businesses are made of.</summary>
static class PeopleProps
{
    /// <summary>
    /// Figures of each customer. More than one, so that a new customer always comes in another figure than the last one of the same object.
    /// </summary>
    const int FiguresPerCustomer = 2;

    const float ArmLength = 0.4f;

    /// <summary>Adds looks that are somebody else's each time, and dress up for Halloween.</summary>
    public static SceneObject AddChangingFigures<T>(SceneObject customer, Action<T>? setFields = null) where T : CustomerAnimatorController, new() =>
        AddChangingFigures(customer, [.. Enumerable.Range(0, FiguresPerCustomer).Select(Townspeople.MakeCustomer)], figure =>
        {
            figure.Object.Add(setFields);
            figure.Object.Add<CharacterSkinSystem>(skin => skin.figure = figure);
        }, useHalloween: true);

    /// <summary>Adds a figure for each outfit, of which one shows. Returns where the first one carries things.</summary>
    public static SceneObject AddChangingFigures(SceneObject customer, Outfit[] outfits, Action<Figure> equip, bool useHalloween = false)
    {
        var host = Scenes.Create("Looks", customer);
        var figures = AddFigures(host, outfits);
        foreach (var figure in figures) equip(figure);
        host.Add<CustomerModelSelector>(selector =>
        {
            selector.models = figures.ConvertAll(static figure => new CharacterModelContainer(figure.Object, figure.Hands));
            selector.halloweenModels = selector.models;
            selector.useHalloween = useHalloween;
            selector.environment = BusinessBuilder.Shared.environmentController;
        });
        return figures[0].Hands;
    }

    /// <summary>Adds a figure for each outfit. The first one shows until somebody picks another.</summary>
    public static List<Figure> AddFigures(SceneObject host, params ReadOnlySpan<Outfit> outfits)
    {
        var figures = new List<Figure>();
        foreach (var outfit in outfits)
        {
            var figure = Figure.BuildBelow(host, outfit, $"Look {figures.Count + 1}");
            figure.Object.Active = figures.Count == 0;
            figures.Add(figure);
        }
        return figures;
    }

    public static Character AddCharacter(SceneObject host, CharacterItem kind, AIBrainType role) => AddCharacter<Character>(host, kind, role);

    public static T AddCharacter<T>(SceneObject host, CharacterItem kind, AIBrainType role) where T : Character, new() => host.Add<T>(it =>
    {
        it.characterItem = kind;
        it.characterType = CharacterType.AI;
        it.aiBrainType = role;
    });

    /// <summary>Adds the reach of somebody's arms, within which he can take things.</summary>
    public static CapsuleCollider AddReach(SceneObject stack, float armLength) => stack.Add<CapsuleCollider>(it =>
    {
        it.Centre = new(0, 0.9f, 0);
        it.Radius = armLength;
        it.Height = 1.8f;
        it.IsTrigger = true;
    });

    public static void AddStack<T>(SceneObject carrier, SceneObject hands, Action<T> setFields) where T : IdleStack, new() =>
        Scenes.Create("Stack", carrier, made =>
        {
            var reach = AddReach(made, ArmLength);
            made.Add<T>(stack =>
            {
                stack.col = reach;
                stack.rootTransform = Scenes.Create("Load", hands);
                setFields(stack);
            });
        });
}
