namespace Quenvar.Interface;

/// <summary>The rule of businesses in which the player improves himself: the upgrade button comes with the building where he does.</summary>
/// <param name="lockId">Id under which the business holds the button closed.</param>
public abstract class UpgradeButtonRule(int lockId)
{
    IBuilding _building = null!;

    static UpgradeButton Button => GlobalButtonController.Instance.UpgradeButton;

    /// <summary>Keeps the upgrade button closed until a building is bought. Holds until the business is left.</summary>
    protected void KeepClosedUntilBought(IBuilding building)
    {
        _building = building;
        SceneManager.WhenLeft(OnSceneLeft);
        Button.onButtonClicked.Add(OpenWindow);
        if (building.IsUnlocked) Release();
        else
        {
            Button.activityHandler.SetDisabled(lockId);
            building.OnUnlocked.Add(Release);
        }
    }

    /// <summary>Opens the window with the upgrades of this business when the button is pressed.</summary>
    protected abstract void OpenWindow();

    void Release()
    {
        _building.OnUnlocked.Remove(Release);
        Button.activityHandler.SetEnabled(lockId);
    }

    void OnSceneLeft(SceneType left)
    {
        Button.onButtonClicked.Remove(OpenWindow);
        Release();
    }
}
