using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace ZandrelSDK;

/// <summary>How a purchase ended.</summary>
public readonly record struct IAPPurchaseResult(bool success, string? failureReason, IAPProduct? product);
