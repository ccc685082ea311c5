using Quenvar.DevTools;

namespace Quenvar.SceneBuilders;

/// <summary>The parts of a testers' sheet, for whoever fills it: entries go below List.</summary>
sealed record TesterSheetParts(ToolSheet Tool, UiScroll Scroll, SceneObject List);
