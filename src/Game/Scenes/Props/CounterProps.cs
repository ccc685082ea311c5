using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Puts counters into a scene: storages whose one half is filled by some people and whose other half is emptied by others.</summary>
static class CounterProps
{
    /// <summary>The triggers lie on two sides, seen from the place.</summary>
    public static (CheckOutInputStorage Input, CheckOutOutputStorage Output) Add(
        SceneObject place, List<SceneObject> slots, Currency currency, int capacity, (Vector3 Middle, Vector2 Size) givers, (Vector3 Middle, Vector2 Size) takers)
    {
        var output = StorageProps.Add<CheckOutOutputStorage>(place.Marker("Output", Vector3.Zero), slots, currency, capacity, takers.Size, it => it.maxText = null);
        var input = StorageProps.Add<CheckOutInputStorage>(place.Marker("Input", Vector3.Zero), slots, currency, capacity, givers.Size);
        input.checkOutOutputStorage = output;
        output.checkOutInputStorage = input;
        input.trigger!.Object.LocalPosition = givers.Middle;
        output.trigger!.Object.LocalPosition = takers.Middle;
        return (input, output);
    }

    /// <summary>Customers neither take from it nor give to it.</summary>
    public static T NotForCustomers<T>(this T storage) where T : Storage
    {
        storage.unAcceptableAIBrainTypesTypes = [AIBrainType.Customer, AIBrainType.VipCustomer];
        return storage;
    }
}
