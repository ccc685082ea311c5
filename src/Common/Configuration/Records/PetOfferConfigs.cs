namespace _Game.Scripts;

/// <summary>The stray dog: which purchase brings it, and after how many seconds.</summary>
public class PetOfferConfigs
{
    public bool isActive = true;
    public string targetBuildingID = "band";
    public float revealDelay = 25;
}
