/*
 * Makes the abstract BaseOpener usable as a component, keeping its HideObjects unchanged.
 */
namespace PlovikStudio.ArcadeIdleSystem.Buildings;

public sealed class DefaultOpener : BaseOpener;
