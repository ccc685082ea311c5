/*
 * Tells whether a `RequirementGroup` needs all its requirements or one; unset means And.
 */
namespace PlovikStudio.ArcadeIdleSystem.Items;

public enum RequirementOperand { And, Or }
