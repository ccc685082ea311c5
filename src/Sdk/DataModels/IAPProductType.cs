/*
 * IAPProducts.Of picks Consumable for "c_" ids, otherwise NonConsumable.
 */
namespace ZandrelSDK.DataModels;

public enum IAPProductType { Consumable, NonConsumable, Subscription }
