namespace Quenvar.Desktop;

/// <summary>
/// Plays the presses of one key or button to the game, which looks once a frame: what went down and up again in between is held for one frame,
/// and what was let go and pressed again is let go for one. So each press counts, however long frames take.
/// </summary>
struct PressQueue
{
    /// <summary>How many presses the game hasn't seen yet. Less than none if a press is known before it is counted.</summary>
    int _duePresses;

    bool _isHeld;

    /// <summary>Tells whether the key or button is held in this frame. Call it once in each.</summary>
    /// <param name="isDown">Whether it is down now.</param>
    /// <param name="presses">How often it was pressed since the last call.</param>
    public bool Play(bool isDown, int presses)
    {
        _duePresses = Math.Max(0, _duePresses + presses);
        bool wasHeld = _isHeld;
        if (wasHeld) _isHeld = isDown && _duePresses == 0;
        else _isHeld = isDown || _duePresses > 0;
        if (_isHeld && !wasHeld) _duePresses--;
        return _isHeld;
    }
}
