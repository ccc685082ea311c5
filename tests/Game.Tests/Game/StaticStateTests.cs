using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quenvar.Tests;

/// <summary>Static state of the game says by <see cref="Statics.OnReset"/> how it becomes new again.</summary>
public sealed class StaticStateTests : GameRun
{
    /// <summary>Statics of these projects only keep what is costly to make and the same in every game.</summary>
    static readonly string[] Caching = ["Quenvar.Engine", "Quenvar.Art"];

    static readonly FieldInfo[] Fields =
    [
        .. from project in typeof(GameProgram).Assembly.GetReferencedAssemblies()
           where project.Name!.StartsWith("Quenvar.", StringComparison.Ordinal) && !Caching.Contains(project.Name)
           from type in Assembly.Load(project).GetTypes()
           where !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute))
           from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
           where !field.IsLiteral && (!field.IsInitOnly || typeof(ICollection).IsAssignableFrom(field.FieldType))
           select field,
    ];

    [Fact]
    public void No_game_finds_what_an_earlier_one_has_left()
    {
        StartInLaundry();
        World.Dispose();
        object?[] before = ReadAll();
        StartInLaundry();
        Visit(SceneType.SceneSelection, SceneType.Carpet, SceneType.SceneSelection, SceneType.Carwash);
        World.Run(5); // what comes a little later has begun, too
        object?[] used = ReadAll();
        World.Dispose();
        object?[] after = ReadAll();
        Assert.Empty(
            from field in Fields.Index()
            where Equals(after[field.Index], used[field.Index]) && !Equals(after[field.Index], before[field.Index])
            select $"{field.Item.DeclaringType}.{field.Item.Name}");
    }

    /// <summary>The value of each field; of collections, which stay the same, the number of their items.</summary>
    static object?[] ReadAll() => Array.ConvertAll(Fields, static field =>
    {
        object? value = field.GetValue(null);
        return value is ICollection many ? many.Count : value;
    });
}
