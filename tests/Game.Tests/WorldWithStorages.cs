/*
 * Supplies tests with two kinds of piece and with storages built in code. The kinds are static and
 * so shared by all tests, while pieces and storages are made on request. A storage accepts only
 * shirts unless setFields says otherwise.
 */
namespace Quenvar.Tests;

/// <summary>A world with a wallet, bare pieces without models, and storages that hold them.</summary>
public abstract class WorldWithStorages : WorldWithWallet
{
    protected const float FlightSeconds = 0.3f;

    protected static readonly Currency Shirt = MakeCurrency("shirt"), Sock = MakeCurrency("sock");

    protected static ResourceItem TakePiece(Currency? kind = null, bool isVip = false)
    {
        // A piece from the pool may have been used before, so isVip is set on each take.
        var piece = Pool.Take((kind ?? Shirt).template!);
        piece.isVip = isVip;
        return piece;
    }

    protected static T AddStorage<T>(int capacity, int slots = 1, float x = 0, Action<T>? setFields = null) where T : Storage, new() =>
        Scenes.Create(typeof(T).Name, null, made =>
        {
            made.Position = new(x, 0, 0);
            return made.Add<T>(it =>
            {
                for (int i = 0; i < slots; i++) it.slots.Add(Scenes.Create($"Slot {i}", made, slot => slot.LocalPosition = new(i, 0, 0)));
                it.capacity = capacity;
                it.currencies = [Shirt];
                // Runs last, so it can override the capacity, currencies and slots set above.
                setFields?.Invoke(it);
            });
        });

    static Currency MakeCurrency(string id)
    {
        var kind = new Currency { id = id };
        // The kind must exist first, since its template's pieces point back to it.
        kind.template = new(id, made => made.Add<ResourceItem>(piece => piece.currency = kind));
        return kind;
    }
}
