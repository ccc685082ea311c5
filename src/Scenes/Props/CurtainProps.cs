using LockGroup = _Game.Scripts.BuildingSystem.LockGroup;

namespace Quenvar.SceneBuilders;

/// <summary>Adds curtains that close rooms until they are bought.</summary>
static class CurtainProps
{
    const float GatheredScale = 0.12f;

    /// <summary>Distance from which one reads what a room waits for, and the size of what one is near to.</summary>
    const float ReadingDistance = 2, AdviceSize = 2;

    /// <summary>Hangs a curtain at the object, facing +z, that nobody can step into.</summary>
    /// <inheritdoc cref="LockedCurtainBuilder.Build"/>
    public static void AddClosedCurtain(SceneObject host, uint colour, (Vector2 Middle, Vector2 Size)? dusk = null)
    {
        LockedCurtainBuilder.Build(host, colour, dusk);
        host.BlockGround(LockedCurtainBuilder.DoorwayWidth, 0.7f);
    }

    /// <summary>
    /// Hangs a curtain in a doorway, which is drawn aside when the room is bought, and the dusk behind it with it. Until the room is for sale it says
    /// what to buy before.
    /// </summary>
    /// <param name="house">The part of the room that always shows.</param>
    /// <param name="room">The building of the room, whose purchase opens the curtain.</param>
    /// <param name="yawDegrees">Direction in which the curtain faces, in degrees.</param>
    /// <param name="colour">Colour of the cloth.</param>
    /// <param name="dusk">Middle of the dark room behind, seen from the curtain, and its width and depth.</param>
    public static SceneObject AddOpeningCurtain(
        this SceneObject house, Building room, Vector3 doorway, float yawDegrees, uint colour, (Vector2 Middle, Vector2 Size) dusk)
    {
        // It moves along its z, and faces +z by itself.
        var slide = house.AddEmpty("Doorway", doorway, new(0, yawDegrees - 90, 0)).AddEmpty("Slide", default);
        slide.Add<BuildingCloseAnimation>(it =>
        {
            it.building = room;
            it.fromToScaleZ = (1, GatheredScale);
            it.fromToPosZ = (0, LockedCurtainBuilder.DoorwayWidth / 2);
        });
        var curtain = slide.AddEmpty("Curtain", default, new(0, 90, 0));
        AddClosedCurtain(curtain, colour, dusk);
        ZoneProps.AddName(curtain.AddEmpty("Advice", default), room.buildingItem.title, AdviceSize, AdviceSize, ReadingDistance,
            isNeedless: () => FindMissing(room) is null,
            adviseNow: () => FindMissing(room) is { } missing ? LockGroup.Advise(missing.title) : null);
        return curtain;
    }

    static BuildingItem? FindMissing(Building room) =>
        Array.Find(room.buildingItem.requires, static each => !BuildingUniqueKeyConnection.IsBuildingUnlocked(each.id));
}
