namespace _Game.Scripts;

/// <summary>Glitter and a fanfare around the stand for a king.</summary>
public sealed class WardrobeKingFxController : Component
{
    public SceneObject fxObj = null!;

    public void SetFx(bool isShown)
    {
        fxObj.Active = isShown;
        if (isShown) SoundManager.Instance.PlaySound(SoundType.King);
    }
}
