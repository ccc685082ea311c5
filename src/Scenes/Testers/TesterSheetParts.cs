using Quenvar.DevTools;

namespace Quenvar.Places;

/// <summary>The parts of a testers' sheet, for whoever fills it: entries go below List.</summary>
sealed record TesterSheetParts(ToolSheet Tool, UiScroll Scroll, SceneObject List);
