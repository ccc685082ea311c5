namespace Quenvar.Art;

/// <summary>The echo of a small friendly room. Left and right differ a little, which makes it wide.</summary>
sealed class Reverb(bool isRight)
{
    const float FeedbackShare = 0.8f, DampingShare = 0.35f;

    readonly Comb[] _combs = [new(1116, isRight), new(1277, isRight), new(1422, isRight), new(1557, isRight)];
    readonly float[] _spread = new float[isRight ? 579 : 556];
    int _at;

    /// <summary>The echo that comes back for the next sample.</summary>
    public float Next(float heard)
    {
        float sum = 0;
        foreach (var comb in _combs) sum += comb.Next(heard);
        float late = _spread[_at];
        _spread[_at] = sum + late * 0.5f;
        if (++_at == _spread.Length) _at = 0;
        return (late - sum * 0.5f) * 0.25f;
    }

    sealed class Comb(int length, bool isRight)
    {
        readonly float[] _line = new float[length + (isRight ? 23 : 0)];
        float _soft;
        int _at;

        public float Next(float heard)
        {
            float late = _line[_at];
            _soft = late + (_soft - late) * DampingShare;
            _line[_at] = heard + _soft * FeedbackShare;
            if (++_at == _line.Length) _at = 0;
            return late;
        }
    }
}
