using ZandrelSDK.Core.Utilities.Converters;

namespace PlovikStudio.RemoteConfigs;

// What the wardrobe holds.
public partial class LaundryRemoteConfig
{
    /// <summary>Prices of all that can be worn; its keys are what the wardrobe sells.</summary>
    [JsonPropertyName("wardrobe_item_costs"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, RemoteCost> wardrobeItemCosts = DefaultWardrobe.Costs();

    /// <summary>What wearing each thing adds.</summary>
    [JsonPropertyName("wardrobe_item_properties"), JsonConverter(typeof(DictionaryConverter))]
    public OrderedDictionary<string, WardrobeItemProperties> wardrobeItemProperties = DefaultWardrobe.Properties();

    /// <summary>Most that everything worn adds up to.</summary>
    [JsonPropertyName("wardrobe_item_properties_max_values"), JsonConverter(typeof(DictionaryConverter))]
    public WardrobeItemProperties wardrobeItemPropertiesMaxValues = DefaultWardrobe.MaxValues();

    /// <summary>The like for premium characters.</summary>
    [JsonPropertyName("premium_wardrobe_item_properties_max_values"), JsonConverter(typeof(DictionaryConverter))]
    public WardrobeItemProperties premiumWardrobeItemPropertiesMaxValues = DefaultWardrobe.MaxValues();
}
