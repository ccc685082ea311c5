namespace Quenvar.SceneBuilders;

/// <summary>Builds the player's pets, all asleep until one is worn.</summary>
static class PetBuilder
{
    /// <summary>Acceleration of pets, in units a second squared. They start and turn at once, or a player in a hurry would lose them.</summary>
    const float Acceleration = 40;

    public static PetController Create(PlayerMovement player) => Scenes.Create("Pets").Add<PetController>(controller =>
    {
        foreach (var kind in Pets.All)
            Scenes.CreateInactive(kind.Id, controller.Object, made =>
            {
                var agent = made.Add<GroundAgent>(it => it.Acceleration = Acceleration);
                var animator = made.Add<PetAnimatorController>(it => it.look = kind.Look);
                var legs = made.Add<PetMovementController>(it =>
                {
                    it.agent = agent;
                    it.petAnimatorController = animator;
                });
                var brain = made.Add<PetBrain>(it =>
                {
                    it.player = player;
                    it.petMovementController = legs;
                });
                controller.pets.Add(new(WardrobeItems.Find(kind.Id)!, brain));
            });
    });
}
