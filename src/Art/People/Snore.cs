namespace Quenvar.Art;

/// <summary>Letters that rise from above the head of somebody asleep. Moves them every frame while it is shown and seen.</summary>
public sealed class Snore : Component
{
    const int LetterCount = 3;
    const float PeriodSeconds = 2.4f, RiseHeight = 90, SwayWidth = 14, LetterSize = 50;

    readonly UiText[] _letters = new UiText[LetterCount];

    /// <summary>The letters for people who come from a pool.</summary>
    public static readonly Template<Snore> Template = new("Snore", AddLetters);

    /// <summary>Adds the letters above a head, switched off until somebody sleeps.</summary>
    public static SceneObject AddAbove(SceneObject head) => Scenes.CreateInactive("Snore", head, AddLetters).Object;

    static Snore AddLetters(SceneObject made)
    {
        var snore = made.Add<Snore>();
        var board = Labels.AddBoard(made, 120, 200);
        for (int i = 0; i < LetterCount; i++)
            snore._letters[i] = Elements.AddText(board, "z", Style.OnWorld.Sized(LetterSize)).Place(Anchor.Middle, 0, 0, 80, 80);
        return snore;
    }

    protected override void OnFrame()
    {
        if (!Visibility.IsInSight(Position)) return;
        for (int i = 0; i < LetterCount; i++)
        {
            float at = ((float)Clock.GameTime / PeriodSeconds + (float)i / LetterCount) % 1;
            var rect = _letters[i].Rect;
            rect.AnchoredPosition = new(20 + at * 30 + MathF.Sin(at * 7) * SwayWidth, at * RiseHeight);
            rect.Scale = new(0.4f + MathF.Sin(at * MathF.PI) * 0.7f);
        }
    }
}
