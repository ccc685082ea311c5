namespace _Game.Scripts;

/// <summary>What the player carries in town. He keeps it while he is elsewhere.</summary>
public sealed class MapStacker : Stacker, IPlayerStacker
{
    public override int CollectCapacity => 10;

    public void OnSpawn() => StackerRootController.Hang(rootTransform, SceneType.SceneSelection);

    public void OnDespawn() { }

    protected override bool RequestApprovalToInteract(Collider other) => true;

    protected override void OnDroppingResourceItem(IInputContainer inputContainer) { }
}
