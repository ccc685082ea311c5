namespace _Game.Scripts;

/// <summary>The player is in one of these businesses. Without any it never holds.</summary>
public sealed class TargetMapCondition(params SceneType[] sceneType) : ProposalRequestCondition
{
    public override bool ProcessRequest() => sceneType.Contains(SceneController.activeSceneType);
}
