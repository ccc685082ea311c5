/*
 * Takes characters from the pool by their item's template and places them at a point.
 */
using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Brings characters into a scene.</summary>
public static class CharacterSpawner
{
    /// <summary>
    /// The item's template must be set; the point gives only position and rotation, not the parent.
    /// </summary>
    public static SceneObject CreateCharacter(CharacterItem item, SceneObject point, SceneObject? parent) =>
        Pool.Take(item.characterTemplate!, point.Position, point.Rotation, parent).Object;
}
