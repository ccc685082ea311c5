using System.Numerics;
using _Game.Scripts;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;

namespace Quenvar.Tests;

public class PetTests : GameRun
{
    const string Dog = "Dog2";

    static PetController Pets => GameManager.Instance.petController;

    static float Distance => Vector3.Distance(Pets.GetPetMovementController(Dog)!.Position, GameManager.Instance.PlayerTransform.Position);

    /// <summary>It keeps up with a running player, strolls near one who stands, comes along to other places, and is there the next day.</summary>
    [Fact]
    public void A_pet_stays_with_its_owner()
    {
        Start();
        WalkTheFirstStep();
        Pets.Activate(Dog);
        InventoryController.Instance.SaveData();
        World.Stick = new(0, -1);
        World.Run(3);
        Assert.InRange(Distance, 0, 2.5f);
        World.Stick = default;
        World.Run(12);
        Assert.InRange(Distance, 0.8f, 4);

        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        Assert.True(World.RunUntil(() => SceneController.activeSceneType == SceneType.SceneSelection && !SceneManager.Instance.isSceneChanging, 20));
        Assert.InRange(Distance, 0, 4);

        Restart();
        WalkTheFirstStep();
        Assert.Equal(Dog, Pets.currentPet?.id);
        Assert.InRange(Distance, 0, 2.5f);
    }
}
