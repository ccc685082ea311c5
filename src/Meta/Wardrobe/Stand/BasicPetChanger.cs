namespace _Game.Scripts;

/// <summary>The pet beside the wardrobe's stand. Told by the screen.</summary>
public sealed class BasicPetChanger : Component
{
    /// <summary>Models of all pets, by their ids.</summary>
    public Dictionary<string, SceneObject> petContainers = [];

    /// <summary>The pet's podium. Goes with the pet, unless it is looked at: empty, it has no business beside the character.</summary>
    public SceneObject podium = null!;

    public CameraShot camera = null!;

    /// <summary>Shows another pet on the stand. An id without a model shows none.</summary>
    public void ChangePreviewPet(string? petId)
    {
        foreach (var (id, model) in petContainers) model.Active = id == petId;
        podium.Active = camera.Priority > 0 || petId is not null && petContainers.ContainsKey(petId);
    }

    public void ResetPreviewPet() => ChangePreviewPet(PersistManager.Instance.LastSelectedPetType);
}
