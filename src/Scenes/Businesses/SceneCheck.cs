using PlovikStudio.ArcadeIdleSystem.Data;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Looks a business over once all is built, as if everything were bought, and logs an error for each thing that could never work. Players
/// would only notice after hours.
/// </summary>
sealed class SceneCheck
{
    /// <summary>Thickness of walls, length of arms and length of a step.</summary>
    const float WallThickness = 0.35f, ArmLength = 0.5f, StepLength = 0.2f;

    /// <summary>How far two things may reach into each other, as they may touch.</summary>
    const float MaxOverlap = 0.2f;

    /// <summary>How much of the floor behind it an offer hides from the camera.</summary>
    const float HiddenDepth = 0.5f;

    readonly List<RoomGround> _rooms;
    readonly List<Building> _buildings;
    readonly List<Storage> _storages;
    readonly List<PriceSign> _signs;
    readonly List<Currency> _carried;
    readonly GroundPreview _ground;
    readonly Vector3 _start;

    SceneCheck(SceneObject root, Business business)
    {
        _rooms = root.FindAllInChildren<RoomGround>(includesInactive: true);
        _buildings = root.FindAllInChildren<Building>(includesInactive: true);
        _storages = root.FindAllInChildren<Storage>(includesInactive: true);
        _signs = root.FindAllInChildren<PriceSign>(includesInactive: true);
        _carried = [.. BusinessBuilder.Shared.GetPlayerBrain<PlayerBrain>(business.Type).Object
            .FindAllInChildren<IdleStack>(includesInactive: true).SelectMany(stack => stack.collectibleCurrencies)];
        var placeholders = _buildings.SelectMany(building => building.buildingObjects).SelectMany(group => group.hideObjects);
        var gone = placeholders.SelectMany(hidden => hidden.FindAllInChildren<GroundArea>(includesInactive: true)).ToHashSet();
        _ground = new(root.Scene, root.FindAllInChildren<GroundArea>(includesInactive: true).FindAll(area => !gone.Contains(area)));
        _start = root.ToWorld(business.StartPosition);
    }

    public static void Run(SceneObject root, Business business)
    {
        var check = new SceneCheck(root, business);
        if (check._ground.FindGround(check._start, StepLength) is null) Log.Error($"The player begins in {business.Key} where nobody can stand.");
        foreach (var building in check._buildings) check.Inspect(building);
        foreach (var storage in check._storages) check.Inspect(storage);
        foreach (var sign in check._signs) Inspect(sign);
        foreach (var offer in root.FindAllInChildren<RewardPopupZone>(includesInactive: true)) Inspect(offer);
        check.ReportSharedMemories();
        if (!WiringCheck.IsEnabled) return;
        check.ReportOverlaps(root);
        check.ReportSignsAtWork(root);
    }

    /// <summary>What storages hold is remembered by their place: two on one spot would get each other's goods back.</summary>
    void ReportSharedMemories()
    {
        var remembering = _storages.Where(static storage => !storage.overrideQuitSave);
        foreach (var spot in remembering.GroupBy(static storage => new StorageMemory(storage).Key))
            if (spot.Count() > 1) Log.Error($"{spot.Count()} storages at {spot.Key} share one memory: {string.Join(", ", spot)}.");
    }

    void Inspect(Building building)
    {
        if (!StandsInside(building)) Report(building.buildingItem, "stands outside the house");
        if (building.dropZone) InspectSale(building, building.dropZone);
        if (building is Crafter crafter) InspectWork(crafter);
        else if (building is Producer { ProduceItem: null }) Report(building.buildingItem, "makes nothing: its row has no notesPerPiece");
    }

    /// <summary>Looks at how a building is bought, and what becomes of whoever buys it.</summary>
    void InspectSale(Building building, DropZone zone)
    {
        var item = building.buildingItem;
        if (item.cost is { amount: 0, rewardAmount: 0 }) Report(item, "can be bought but has no price");
        if (!IsInside(zone.Position)) Report(item, "is bought outside the house");
        var openers = FindLaterRoomOpeners(building, zone.Position);
        if (openers.Count > 0) Report(item, $"can be on sale before its room opens, with {string.Join(" or ", openers)}");
        var buyerPlace = building.moveCharacterOnUnlock ? building.moveCharacterOnUnlock : zone.Object;
        if (_ground.FindGround(buyerPlace.Position, StepLength) is null) Report(item, "leaves its buyer where nobody can stand");
        if (!building.moveCharacterOnUnlock && StandsOnZone(building, zone)) Report(item, "comes up over whoever buys it at the rim of its zone");
    }

    /// <summary>Looks at what a machine takes and makes: somebody has to bring the one, and somebody to want the other.</summary>
    void InspectWork(Crafter crafter)
    {
        var item = crafter.buildingItem;
        if (item.craftItem is not { } work)
        {
            Report(item, "makes nothing: its row says neither what it takes nor what it gives");
            return;
        }
        if (!crafter.inputStorage || !crafter.outputStorage)
        {
            Report(item, "has no place for what it takes or for what it gives");
            return;
        }
        bool isFed = crafter.inputStorage.IsForCustomers()
            || FindOthers<OutputStorage>(crafter).Any(other => other.HasCurrency(work.resourceCurrency));
        bool isEmptied = crafter.outputStorage.IsForCustomers()
            || FindOthers<InputStorage>(crafter).Any(other => other.HasCurrency(work.yieldCurrency));
        if (!isFed) Report(item, $"never gets any {work.resourceCurrency}");
        if (!isEmptied) Report(item, $"makes {work.yieldCurrency}, which nobody takes");
        if (work.yieldCurrency.template is null) Report(item, $"makes {work.yieldCurrency}, whose row names no template");
        if (!IsServed(crafter.inputStorage, work.resourceCurrency)) Report(item, $"takes {work.resourceCurrency}, which no worker carries");
        if (!IsServed(crafter.outputStorage, work.yieldCurrency)) Report(item, $"makes {work.yieldCurrency}, which no worker carries");
    }

    void Inspect(Storage storage)
    {
        string name = $"The storage {Describe(storage.Object)}";
        if (!storage.trigger) Log.Error($"{name} can't be reached: it has no trigger.");
        else if (!IsReached(storage.trigger.Object.Position, mustBeConnected: !storage.IsForCustomers()))
            Log.Error($"{name} can't be reached: nobody gets to {storage.trigger.Object.Position}.");
        else if (!storage.IsForCustomers() && storage is not CurrencyStorage && !storage.currencies.Exists(_carried.Contains))
            Log.Error($"{name} is of no use: the player can't carry {string.Join(" or ", storage.currencies)}.");
    }

    static void Inspect(PriceSign sign)
    {
        var name = sign.Find<ZoneName>();
        if (!name || name.title == "") Log.Error($"The zone {Describe(sign.Object)} has no name.");
    }

    static void Inspect(RewardPopupZone offer)
    {
        if (!offer.HasTicketPrice) Log.Error($"The offer {offer} can't be had for tickets: the configuration has no price for {offer.rwPopUp}.");
    }

    /// <summary>Looks for two things on one spot. The parts of a building may overlap, and barriers, which nobody sees, lie anywhere.</summary>
    void ReportOverlaps(SceneObject root)
    {
        foreach (var (one, other) in _ground.FindOverlaps(MaxOverlap))
            if (IsSeen(one) && IsSeen(other) && !BelongTogether(one, other))
                Log.Error($"{Describe(one.Object)} and {Describe(other.Object)} stand in each other, "
                    + $"at {root.ToLocal(one.Position)} and {root.ToLocal(other.Position)}.");

        static bool IsSeen(GroundBlocker blocker) => blocker.FindInChildren<MeshView>(includesInactive: true);

        static bool BelongTogether(GroundBlocker one, GroundBlocker other)
        {
            var building = one.FindInParents<Building>();
            return building && building == other.FindInParents<Building>();
        }
    }

    /// <summary>
    /// Looks for signs at which somebody pays who only wants to pick something up, lay it down or wash it, and for places of offers that come upon
    /// another sign or furniture, or hide it behind what they offer.
    /// </summary>
    void ReportSignsAtWork(SceneObject root)
    {
        var offerPlaces = root.FindAllInChildren<RoomSpawnPoint>(includesInactive: true)
            .SelectMany(static points => points.laundrySpawnPoints.Concat(points.shoeSpawnPoints))
            .Concat(root.FindAllInChildren<RewardedSpawnPoint>(includesInactive: true).Select(static point => point.Object))
            .ToList();
        var places = FloorPlace.FindAll(root);
        var working = places.FindAll(static place => !place.Sign);
        var lasting = places.FindAll(static place => place.Sign && !place.Roams);
        foreach (var sign in lasting) Report(sign, sign.Trigger.Bounds, working);
        foreach (var offer in places.FindAll(static place => place.Sign && place.Roams))
            foreach (var point in offerPlaces)
            {
                var sign = offer with { Owner = point.FindInParents<Building>() };
                var ground = Box.Around(point.Position, new(offer.Sign!.size.X, 0, offer.Sign.size.Y));
                Report(sign, ground, working);
                var offered = point.Position + offer.OfferedPlace;
                Report(sign, ground.With(offered), lasting);
                var hidden = Box.Around(offered + new Vector3(0, 0, HiddenDepth / 2), new(1, 0, 1 + HiddenDepth));
                if (MeasureFreeGround(hidden) < MeasureGround(hidden) - FloorPlace.MaxSharedGround)
                    Log.Error($"The offer {sign.Sign!.title} at {root.ToLocal(point.Position)} stands in furniture or hides it.");
            }

        void Report(FloorPlace sign, in Box ground, List<FloorPlace> others)
        {
            foreach (var place in others)
                if (sign.CanMeet(place) && MeasureFreeGround(sign.FindSharedGround(ground, place)) is var shared and > FloorPlace.MaxSharedGround)
                    Log.Error($"The sign {sign.Sign!.title} at {root.ToLocal(ground.Centre)} is in the way of {Describe(place.Trigger.Object)}: "
                        + $"{shared:0.0} square units belong to both.");
        }
    }

    /// <summary>How much of a piece of floor one can stand on, in square units.</summary>
    float MeasureFreeGround(in Box floor)
    {
        const float step = 0.1f;
        int count = 0, freeCount = 0;
        for (float x = floor.Min.X + step / 2; x < floor.Max.X; x += step)
            for (float z = floor.Min.Z + step / 2; z < floor.Max.Z; z += step, count++)
                if (_ground.FindGround(new(x, _start.Y, z), step / 2) is not null) freeCount++;
        return count == 0 ? 0 : MeasureGround(floor) * freeCount / count;
    }

    static float MeasureGround(in Box floor) => floor.Size.X * floor.Size.Z;

    /// <summary>Says in which building a part lies, as parts are called alike in all of them.</summary>
    static string Describe(SceneObject part)
    {
        var owner = part.FindInParents<Building>();
        return $"{part.Parent} / {part}" + (owner ? $" of {owner.buildingItem}" : "");
    }

    /// <summary>Whether anybody but the player deals with a piece. Otherwise he carries it for ever, however many people he hires.</summary>
    static bool IsServed(Storage storage, Currency kind) =>
        storage.IsForCustomers() || Characters.All.OfType<WorkerItem>().Any(worker => worker.carries.Contains(kind));

    IEnumerable<T> FindOthers<T>(Crafter crafter) where T : Storage =>
        _storages.OfType<T>().Where(storage => storage != crafter.inputStorage && storage != crafter.outputStorage);

    /// <summary>Whether a building stands on the business's ground, with everything that is in people's way.</summary>
    bool StandsInside(Building building)
    {
        if (!IsInside(building.Position)) return false;
        foreach (var blocker in building.Object.FindAllInChildren<GroundBlocker>(includesInactive: true))
        {
            var half = new Vector3(blocker.Size.X, 0, blocker.Size.Y) / 2;
            if (!IsInside(blocker.Object.ToWorld(blocker.Centre - half)) || !IsInside(blocker.Object.ToWorld(blocker.Centre + half))) return false;
        }
        return true;
    }

    /// <summary>Finds what opens the room in which a building is bought, if that room may still be closed when it is on sale.</summary>
    List<BuildingItem> FindLaterRoomOpeners(Building building, Vector3 zonePlace)
    {
        var rooms = _rooms.FindAll(room => room.Holds(new(zonePlace.X, zonePlace.Z), 0));
        var owners = rooms.ConvertAll(static room => room.FindInParents<Building>());
        var earlier = BuildingOrder.FindEarlier(building);
        return owners.Exists(owner => !owner || earlier.Contains(owner)) ? [] : owners.ConvertAll(static owner => owner!.buildingItem);
    }

    /// <summary>Whether something that people can't walk through reaches into the zone in which the building is bought.</summary>
    static bool StandsOnZone(Building building, DropZone zone)
    {
        const int steps = 8;
        var blockers = building.Object.FindAllInChildren<GroundBlocker>(includesInactive: true);
        var ground = zone.Find<BoxCollider>()!;
        for (int row = 0; row <= steps; row++)
            for (int column = 0; column <= steps; column++)
            {
                var fromMiddle = new Vector3(column, 0, row) * ground.Size / steps - ground.Size / 2;
                var place = zone.Object.ToWorld(ground.Centre + fromMiddle);
                if (blockers.Exists(blocker => blocker.Reaches(place))) return true;
            }
        return false;
    }

    bool IsInside(Vector3 place) => _rooms.Exists(room => room.Holds(new(place.X, place.Z), WallThickness));

    bool IsReached(Vector3 place, bool mustBeConnected = true) =>
        mustBeConnected ? _ground.PathExists(_start, place, ArmLength) : _ground.FindGround(place, ArmLength) is not null;

    static void Report(BuildingItem item, string fault) => Log.Error($"The building {item} {fault}.");
}
