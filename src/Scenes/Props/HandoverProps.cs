namespace Quenvar.SceneBuilders;

/// <summary>Puts counters into a scene: storages whose one half is filled by some people and whose other half is emptied by others.</summary>
static class HandoverProps
{
    static readonly AIBrainType[] CustomerRoles =
    [
        AIBrainType.Customer, AIBrainType.VipCustomer, AIBrainType.SelfCustomer, AIBrainType.ShoeCustomer, AIBrainType.ShoeSelfCustomer,
        AIBrainType.CarpetCustomer,
    ];

    /// <summary>Adds a counter. The triggers of its halves lie on two sides, seen from the host.</summary>
    public static (CheckOutInputStorage Input, CheckOutOutputStorage Output) Add(
        SceneObject host, List<SceneObject> slots, Currency currency, int capacity,
        (Vector3 Middle, Vector2 Size) givers, (Vector3 Middle, Vector2 Size) takers)
    {
        var output = StorageProps.Add<CheckOutOutputStorage>(
            host.AddEmpty("Output", Vector3.Zero), slots, currency, capacity, takers.Size, hasSign: false);
        var input = StorageProps.Add<CheckOutInputStorage>(host.AddEmpty("Input", Vector3.Zero), slots, currency, capacity, givers.Size);
        input.checkOutOutputStorage = output;
        output.checkOutInputStorage = input;
        input.trigger!.Object.LocalPosition = givers.Middle;
        output.trigger!.Object.LocalPosition = takers.Middle;
        return (input, output);
    }

    /// <summary>Keeps customers from the storage: they neither take from it nor give to it.</summary>
    public static T RefuseCustomers<T>(this T storage) where T : Storage
    {
        storage.unAcceptableAIBrainTypesTypes = [.. CustomerRoles];
        return storage;
    }

    /// <summary>Keeps staff from the storage: only customers deal with it.</summary>
    public static T AcceptOnlyCustomers<T>(this T storage) where T : Storage
    {
        storage.unAcceptableCharacterTypes = [CharacterType.Player];
        storage.unAcceptableAIBrainTypesTypes = [AIBrainType.Worker, AIBrainType.ShoeWorker, AIBrainType.SuperWorker];
        return storage;
    }

    public static bool IsForCustomers(this Storage storage) => CustomerRoles.Except(storage.unAcceptableAIBrainTypesTypes).Any();
}
