namespace PlovikStudio.Managers.Scene;

/// <summary>The scenes of the game. The numbers stand in save files.</summary>
public enum SceneType { Laundry, Carpet, Managers, Splash, Zandrel, SceneSelection, Carwash }
