/*
 * Tells whether a `Requirement` asks for payment or watched ads; unset means Currency.
 */
namespace PlovikStudio.ArcadeIdleSystem.Items;

public enum RequirementType { Currency, Rewarded }
