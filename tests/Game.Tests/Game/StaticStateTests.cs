using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Quenvar.Tests;

/// <summary>Static state of the game says by <see cref="Statics.OnReset"/> how it becomes new again.</summary>
public sealed class StaticStateTests : GameRun
{
    const BindingFlags OfType = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Statics of these projects only keep what is costly to make and the same in every game.</summary>
    static readonly string[] Caching = ["Quenvar.Engine", "Quenvar.Art"];

    static readonly Assembly[] Projects =
    [
        .. from project in typeof(GameProgram).Assembly.GetReferencedAssemblies()
           where project.Name!.StartsWith("Quenvar.", StringComparison.Ordinal) && !Caching.Contains(project.Name)
           select Assembly.Load(project),
    ];

    static readonly FieldInfo[] AllFields =
    [
        .. from type in Projects.SelectMany(static project => project.GetTypes())
           where !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute))
           from field in type.GetFields(BindingFlags.Static | OfType)
           where !field.IsLiteral
           select field,
    ];

    static readonly FieldInfo[] Fields =
        [.. AllFields.Where(static field => !field.IsInitOnly || typeof(ICollection).IsAssignableFrom(field.FieldType))];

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

    /// <summary>A row that kept anything would hand it on to the next game. What changes belongs to objects that each game makes anew.</summary>
    [Fact]
    public void Rows_of_tables_stay_as_they_are_written()
    {
        var cells = FindCells();
        Start();
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        var configs = LaundryRemoteConfig.Current;
        foreach (var offer in configs.shopOffers.Values) offer.Value++;
        configs.itemVolumes[ItemTypes.Cloth]++;
        configs.carwashUpgradeCosts["player_speed"] = configs.hireConfigs["washer"] = [1, 2];
        WaitAndVisit(SceneType.Carwash);
        Assert.Empty(
            from cell in cells
            where !Equals(cell.Field.GetValue(cell.Row), cell.Value)
            select $"{cell.Row}: {cell.Field.DeclaringType}.{cell.Field.Name}");
    }

    /// <summary>The value of each field; of collections, which stay the same, the number of their items.</summary>
    static object?[] ReadAll() => Array.ConvertAll(Fields, static field =>
    {
        object? value = field.GetValue(null);
        return value is ICollection many ? many.Count : value;
    });

    /// <summary>All that the rows of our static tables hold.</summary>
    static List<(object Row, FieldInfo Field, object? Value)> FindCells()
    {
        var cells = new List<(object, FieldInfo, object?)>();
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var table in AllFields.Where(static field => field.IsInitOnly)) Enter(table.GetValue(null));
        return cells;

        void Enter(object? part)
        {
            if (part is null or string or Regex || !seen.Add(part)) return;
            var type = part.GetType();
            bool isTuple = type.IsGenericType && type.IsValueType;
            if (part is IEnumerable many)
                foreach (object? row in many) Enter(row);
            else if (isTuple || Projects.Contains(type.Assembly))
                for (var declaring = type; declaring is not null; declaring = declaring.BaseType)
                    foreach (var field in declaring.GetFields(BindingFlags.Instance | OfType))
                    {
                        object? value = field.GetValue(part);
                        cells.Add((part, field, value));
                        Enter(value);
                    }
        }
    }
}
