namespace Quenvar.Playthrough;

/// <summary>Leads whoever tests the car wash to all that its controller holds. The game itself hands that over instead.</summary>
static class CurrentCarWash
{
    extension(CarWashSceneController)
    {
        public static CarWashSceneController Current => (CarWashSceneController)SceneController.Instance;
    }
}
