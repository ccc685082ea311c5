namespace Quenvar.SceneBuilders;

/// <summary>What others have to know of the shoe room.</summary>
/// <param name="Room">The building that opens the room.</param>
/// <param name="Expansion">The building that is more floor, on which people wash their shoes themselves.</param>
/// <param name="Shelf">Where customers leave their shoes.</param>
/// <param name="Desk">Where customers get them back.</param>
/// <param name="FirstMachine">The machine that comes with the room.</param>
/// <param name="Road">The way on which customers come.</param>
sealed record ShoeRoomParts(
    Building Room, Building Expansion, Warehouse Shelf, ShoeCheckOut Desk, ShoeMachine FirstMachine, CustomerRoad2 Road);
