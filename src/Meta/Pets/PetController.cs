namespace _Game.Scripts;

/// <summary>Owns all pets and shows the one that is worn. Lives in the managers scene, as pets go wherever the player goes.</summary>
public sealed class PetController : Component
{
    public List<Pet> pets = [];
    public WardrobeItem? currentPet;

    readonly Dictionary<string, Pet> _petsById = [];

    /// <summary>The walking animal of a pet, or null for an id without one.</summary>
    public PetMovementController? GetPetMovementController(string petId) => _petsById.GetValueOrDefault(petId)?.brain.petMovementController;

    /// <summary>Shows another pet, or none.</summary>
    public void ChangePet(WardrobeItem? item)
    {
        if (currentPet is not null && _petsById.TryGetValue(currentPet.id, out var last)) last.brain.Object.Active = false;
        currentPet = item;
        if (item is null || !_petsById.TryGetValue(item.id, out var pet)) return;
        pet.brain.Object.Active = true;
        PersistManager.Instance.LastSelectedPetType = item.id;
    }

    /// <summary>Gives a pet to the player, who takes it along at once.</summary>
    public void Activate(string petId)
    {
        var wardrobe = InventoryController.Instance;
        wardrobe.wearingData.MarkBought(petId);
        wardrobe.wearingData.wornItems[SubTabType.Pets] = petId;
        ChangePet(_petsById[petId].petItem);
        wardrobe.SaveData();
        wardrobe.UpdateProps();
    }

    protected override void OnCreate()
    {
        foreach (var pet in pets) _petsById.Add(pet.petItem.id, pet);
    }

    /// <summary>Brings back the pet of last time.</summary>
    protected override void OnStart()
    {
        string worn = InventoryController.Instance.wearingData.wornItems.GetValueOrDefault(SubTabType.Pets, WearingData.Nothing);
        if (currentPet is null && _petsById.TryGetValue(worn, out var pet)) ChangePet(pet.petItem);
    }
}
