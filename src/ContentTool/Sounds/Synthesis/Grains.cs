namespace ContentTool.Sounds;

/// <summary>Many tiny sounds at random times, such as crackling sparks or drops that fall into water.</summary>
public sealed class Grains(bool areDrops, float perSecond, float rate, Chance chance)
{
    const int Most = 12;

    readonly (float Level, float Phase, float Step, float Rise)[] _grains = new (float, float, float, float)[Most];
    Chance _chance = chance;
    int _next;

    public void Play(Span<float> sound, float hertz)
    {
        foreach (ref var sample in sound)
            sample = Next(hertz);
    }

    float Next(float hertz)
    {
        if (MathF.Abs(_chance.Next()) < perSecond / rate)
        {
            // The pitch varies by up to an octave and a half, up or down.
            var pitch = hertz * float.Exp2(1.5f * _chance.Next()) / rate;
            _grains[_next] = (0.3f + 0.7f * MathF.Abs(_chance.Next()), 0, pitch, pitch * 9 / rate);
            _next = (_next + 1) % Most;
        }
        var sum = 0f;
        var fade = 1 - (areDrops ? 60 : 500) / rate;
        foreach (ref var grain in _grains.AsSpan())
        {
            if (grain.Level < 0.001f)
                continue;
            sum += grain.Level * (areDrops ? MathF.Sin(MathF.Tau * grain.Phase) : _chance.Next());
            grain.Level *= fade;
            grain.Phase += grain.Step;
            grain.Step += grain.Rise;
        }
        return sum;
    }
}
