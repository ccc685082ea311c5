namespace _Game.Scripts;

/// <summary>The pet beside the wardrobe's stand. Told by the screen.</summary>
public sealed class BasicPetChanger : Component
{
    /// <summary>The models, by the ids of the pets.</summary>
    public Dictionary<string, SceneObject> petContainers = [];

    /// <summary>Goes with the pet, unless it is looked at: empty, it has no business beside the character.</summary>
    public SceneObject podium = null!;

    public CameraShot camera = null!;

    /// <summary>An id without a model shows none.</summary>
    public void ChangePreviewPet(string? petId)
    {
        foreach (var (id, model) in petContainers) model.Active = id == petId;
        podium.Active = camera.Priority > 0 || petId is not null && petContainers.ContainsKey(petId);
    }

    public void ResetPreviewPet() => ChangePreviewPet(PersistManager.Instance.LastSelectedPetType);
}
