namespace Quenvar.Art.CarWash;

/// <summary>What moves at the club: its shutter, and the party behind it.</summary>
public sealed record ClubHouseParts(SceneObject Shutter, SceneObject Party);
