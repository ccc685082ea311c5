/*
 * Checks how InventoryController adds up the bonuses of worn items, cuts them to the configured
 * limits and handles a temporary bonus. Each test opens its own headless world and replaces the
 * static configuration before it creates the controller. Items are written straight into
 * wearingData, so UpdateProps has to run before the total is read, whereas SetBonus takes effect
 * by itself.
 */
namespace Quenvar.Tests;

public class InventoryControllerTests
{
    /// <summary>
    /// The hat gives 7 and 6. In the first case that leaves 7 and 0 for pet and shirt together, in
    /// the second 12 and 10 for pet and character.
    /// </summary>
    [Theory]
    [InlineData("MainCharacter", 14, 6)] // hat, pet and shirt
    [InlineData("FemaleMainCharacter", 19, 16)] // as one character, though it stands in two places
    [InlineData("Barbie", 7, 50)] // replaces the clothes, not the pet
    [InlineData("King", 100, 100)]
    public void Bonuses_of_all_that_is_worn_add_up(string character, float income, float speed)
    {
        using var world = new HeadlessWorld();
        LaundryRemoteConfig.Current = new();
        LaundryRemoteConfig.Current.wardrobeItemProperties["KingHat"] = new() { extraIncome = 7, extraMovementSpeed = 6 };
        Scenes.Create("Wardrobe").Add<InventoryController>();
        var worn = InventoryController.Instance.wearingData.wornItems;
        // Both colour slots hold the same character, whose bonus must be counted once and not per
        // slot.
        worn[SubTabType.MainColor] = worn[SubTabType.SecondColor] = character;
        worn[SubTabType.Hat] = "KingHat";
        // The King case goes without a pet, so its 100 and 100 contain none of a pet's bonus.
        worn[SubTabType.Pets] = character == "King" ? WearingData.Nothing : "BarbiePet";
        InventoryController.Instance.UpdateProps();
        var total = InventoryController.Instance.WardrobeItemProperties;
        Assert.Equal((income, speed), (total.extraIncome, total.extraMovementSpeed));
    }

    [Fact]
    public void What_is_worn_for_a_while_counts_once_and_ends()
    {
        using var world = new HeadlessWorld();
        LaundryRemoteConfig.Current = new();
        Scenes.Create("Wardrobe").Add<InventoryController>();
        var gloves = new WardrobeItemProperties { extraStackCapacity = 50 };
        // Switched on twice, the gloves must still give 50 and not 100; switched off once, they
        // must give nothing, however often they were switched on.
        foreach (var (isOn, capacity) in new[] { (true, 50), (true, 50), (false, 0) })
        {
            InventoryController.Instance.SetBonus(gloves, isOn);
            // A total without this bonus may be null, which counts as 0 here.
            Assert.Equal(capacity, InventoryController.Instance.WardrobeItemProperties.extraStackCapacity ?? 0);
        }
    }

    [Fact]
    public void Bonuses_count_up_to_the_most_that_the_configuration_allows()
    {
        using var world = new HeadlessWorld();
        // Five different limits, all below the hat's 50, so a limit applied to the wrong bonus
        // would show.
        LaundryRemoteConfig.Current = new() { wardrobeItemPropertiesMaxValues = MakeBonus(10, 20, 30, 40, 5) };
        LaundryRemoteConfig.Current.wardrobeItemProperties["KingHat"] = MakeBonus(50, 50, 50, 50, 50);
        Scenes.Create("Wardrobe").Add<InventoryController>();
        InventoryController.Instance.wearingData.wornItems[SubTabType.Hat] = "KingHat";
        InventoryController.Instance.UpdateProps();
        var total = InventoryController.Instance.WardrobeItemProperties;
        Assert.Equal((10, 20, 30, 40, 5),
            (total.extraIncome, total.extraMovementSpeed, total.extraStackSpeed, total.extraStackCapacity, total.extraStackCapacityNonPercent));
    }

    [Fact]
    public void Whoever_wears_a_premium_costume_has_limits_of_his_own()
    {
        using var world = new HeadlessWorld();
        // The two sets differ clearly: the costume's speed, 50 in the first test, must come out as
        // 40 and not as the ordinary 10.
        LaundryRemoteConfig.Current = new()
        {
            wardrobeItemPropertiesMaxValues = MakeBonus(10, 10, 10, 10, 10), premiumWardrobeItemPropertiesMaxValues = MakeBonus(40, 40, 40, 40, 40),
        };
        Scenes.Create("Wardrobe").Add<InventoryController>();
        InventoryController.Instance.wearingData.wornItems[SubTabType.MainColor] = "Barbie";
        InventoryController.Instance.UpdateProps();
        Assert.Equal(40, InventoryController.Instance.WardrobeItemProperties.extraMovementSpeed);
    }

    /// <summary>
    /// Takes the values in the order in which the tests list them; the last is a number of pieces,
    /// not a percentage.
    /// </summary>
    static WardrobeItemProperties MakeBonus(float income, float speed, float stackSpeed, float capacity, int pieces) => new()
    {
        extraIncome = income,
        extraMovementSpeed = speed,
        extraStackSpeed = stackSpeed,
        extraStackCapacity = capacity,
        extraStackCapacityNonPercent = pieces,
    };
}
