using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.SceneBuilders;

/// <summary>Puts storages, money piles and their signs into a scene.</summary>
static class StorageProps
{
    const float TriggerHeight = 2;

    /// <summary>Layer of all triggers of storages, for whoever looks for room between them.</summary>
    public const string LayerName = "Storage";

    /// <summary>Adds a storage over slots that stand already, with a trigger of the given ground size and a sign for when it is full.</summary>
    public static T Add<T>(
        SceneObject host, List<SceneObject> slots, Currency currency, int capacity, Vector2 triggerSize,
        Action<T>? setFields = null, bool hasSign = true)
        where T : Storage, new()
    {
        return host.Add<T>(it =>
        {
            it.slots = slots;
            it.currencies = [currency];
            it.capacity = capacity;
            it.trigger = host.AddEmpty("Trigger", Vector3.Zero).Add<BoxCollider>(box =>
            {
                box.Object.Layer = PhysicsLayers.GetOrAdd(LayerName);
                box.Centre = new(0, TriggerHeight / 2, 0);
                box.Size = new(triggerSize.X, TriggerHeight, triggerSize.Y);
                box.IsTrigger = true;
            });
            if (hasSign && it is not CurrencyStorage) it.maxText = AddMaxSign(host);
            setFields?.Invoke(it);
        });
    }

    /// <summary>
    /// Lets a storage's trigger cover the furniture as well, so that people can deal from every side of it. The trigger's object stays where
    /// workers go.
    /// </summary>
    public static void ExtendTriggerOver(Storage storage, Vector2 furnitureSize)
    {
        var trigger = (BoxCollider)storage.trigger!;
        var half = new Vector3(furnitureSize.X, 0, furnitureSize.Y) / 2;
        var middle = trigger.Object.LocalPosition + trigger.Centre;
        var (low, high) = (Vector3.Min(middle - trigger.Size / 2, -half), Vector3.Max(middle + trigger.Size / 2, half));
        trigger.Centre = (low + high) / 2 - trigger.Object.LocalPosition;
        trigger.Size = high - low;
    }

    /// <summary>Adds a money pile on its mat.</summary>
    public static CurrencyStorage AddMoneyPile(SceneObject host) => AddMoneyPile<CurrencyStorage>(host, Currencies.Money);

    public static T AddMoneyPile<T>(SceneObject host, Currency money, Action<T>? setFields = null) where T : CurrencyStorage, new()
    {
        var pile = MoneyPileBuilder.Build(host);
        return Add<T>(host, pile.Slots, money, 0, new(MoneyModels.Width + 0.7f, MoneyModels.Depth + 0.6f), it =>
        {
            it.offset = MoneyModels.NoteHeight;
            it.produceMethod = ProduceMethod.JumpOut;
            it.moneyUI = Pieces.SmallFlyingNote;
            it.modelLayerContainer = new()
            {
                littleLayers = pile.Little, mediumLayers = pile.Medium, bigLayers = pile.Big, hugeLayers = pile.Huge,
                moneyLayerMeshMatchers = [.. from block in new[] { MoneyModels.Little, MoneyModels.Medium, MoneyModels.Big, MoneyModels.Huge }
                    select new MoneyLayerMeshMatcher(block.PrintedModel, block.PlainModel)],
            };
            setFields?.Invoke(it);
        });
    }

    /// <summary>Adds a sign that says that there is no more room.</summary>
    public static SceneObject AddMaxSign(SceneObject host) => Scenes.Create("Max", host, sign =>
    {
        Elements.AddText(Labels.AddBoard(sign, 200, 90), "MAX", Style.OnWorld.Sized(52)).Fill();
    });
}
