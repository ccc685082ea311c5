using Building = _Game.Scripts.BuildingSystem.Building;

namespace _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

/// <summary>The car wash's house in town, where the way in is paid with money. The entrance sets its price and resolves it.</summary>
public sealed class CarwashBuilding : Building;
