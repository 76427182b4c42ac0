namespace ContentTool.Sounds;

/// <summary>Turns one layer of one note into samples.</summary>
public sealed class NotePlayer
{
    /// <summary>Pitch, loudness and filter are looked at once in so many samples, and glide in between.</summary>
    const int Step = 16;

    readonly Layer _layer;
    readonly Note _note;
    readonly float _rate, _hertz, _velocity;
    readonly Envelope _envelope;
    readonly float[] _table;
    readonly PluckedString? _string;
    readonly Grains? _grains;
    readonly float[] _phases, _tunings;
    readonly float _vibratoRate, _vibratoPhase;
    Chance _chance;
    Filter _filter;
    float _shakePhase, _drift, _driftGoal;

    public NotePlayer(Layer layer, Note note, float rate, uint seed)
    {
        _layer = layer;
        _note = note;
        _rate = rate;
        _velocity = note.Velocity;
        _chance = new(seed);
        _hertz = layer.Hertz > 0 ? layer.Hertz : layer.Ratio * Hertz(note.Pitch);
        _envelope = new(layer, note.Length);
        _filter = new(layer.Pass, layer.Resonance);
        _table = layer.Source is Source.Wave or Source.Choir ? Tables.Get(layer, Math.Min(_hertz, rate / 3), rate) : [];
        if (layer.Source == Source.String)
            _string = new(Math.Min(_hertz, rate / 8), rate, layer.Amount, layer.Bright, _velocity, _chance);
        if (layer.Source is Source.Crackle or Source.Drops)
            _grains = new(layer.Source == Source.Drops, layer.Amount, rate, _chance);
        _phases = new float[layer.Players];
        _tunings = new float[layer.Players];
        for (var i = 0; i < layer.Players; i++)
        {
            _phases[i] = layer.Players > 1 ? 0.5f + 0.5f * _chance.Next() : 0;
            _tunings[i] = layer.Players > 1 ? float.Exp2(layer.Cents / 1200 * (2f * i / (layer.Players - 1) - 1)) : 1;
        }
        _vibratoRate = layer.VibratoRate * (1 + 0.06f * _chance.Next());
        _vibratoPhase = _chance.Next();
    }

    /// <summary>How many samples it needs.</summary>
    public int Length => (int)(Math.Min(_envelope.End, _note.Length + 20) * _rate) + Step;

    static float Hertz(float pitch) => 440 * float.Exp2((pitch - 69) / 12);

    public void AddTo(Span<float> output, float gain)
    {
        gain *= _layer.Level * _velocity * (_layer.Players > 1 ? 1 / MathF.Sqrt(_layer.Players) : 1);
        float time = 0, loud = _envelope.At(0);
        for (var start = 0; start < output.Length; start += Step)
        {
            var part = output.Slice(start, Math.Min(Step, output.Length - start));
            var hertz = _hertz * Bend(time);
            if (_layer.Pass != Pass.All)
                _filter.Tune(Cutoff(time, hertz), _rate);
            time += Step / _rate;
            var next = _envelope.At(time) * Wander();
            var rise = (next - loud) / Step;
            var shake = _layer.ShakeDepth * MathF.Exp(-4.6f * time / _layer.ShakeDecay);
            foreach (ref var sample in part)
            {
                sample += gain * loud * _filter.Next(Next(hertz, shake));
                loud += rise;
            }
            loud = next;
        }
    }

    float Next(float hertz, float shake)
    {
        if (_string is not null)
            return _string.Next();
        if (_grains is not null)
            return _grains.Next(hertz);
        if (_layer.Source == Source.Noise)
            return _chance.Next();
        var offset = 0f;
        if (shake > 0.001f)
        {
            _shakePhase += hertz * _layer.ShakeRatio / _rate;
            _shakePhase -= MathF.Floor(_shakePhase);
            offset = shake * MathF.Sin(MathF.Tau * _shakePhase);
        }
        var sum = 0f;
        for (var i = 0; i < _phases.Length; i++)
        {
            var phase = _phases[i] + hertz * _tunings[i] / _rate;
            _phases[i] = phase -= MathF.Floor(phase);
            phase += offset;
            var place = (phase - MathF.Floor(phase)) * Tables.Size;
            var at = Math.Min((int)place, Tables.Size - 1);
            sum += float.Lerp(_table[at], _table[at + 1], place - at);
        }
        return sum;
    }

    float Bend(float time)
    {
        var semitones = _layer.Bend == 0 ? 0 : _layer.Bend * MathF.Exp(-4.6f * time / _layer.BendTime);
        if (_note.Glide > 0)
            semitones += (_note.From - _note.Pitch) * MathF.Exp(-4.6f * time / _note.Glide);
        if (_layer.VibratoDepth > 0)
            semitones += _layer.VibratoDepth * Math.Clamp(2 * (time - _layer.VibratoDelay), 0, 1) * MathF.Sin(MathF.Tau * (_vibratoPhase + _vibratoRate * time));
        return semitones == 0 ? 1 : float.Exp2(semitones / 12);
    }

    float Cutoff(float time, float hertz)
    {
        // Louder notes sound brighter.
        var cutoff = _layer.FollowsPitch ? _layer.Cutoff * hertz * (0.4f + 0.75f * _velocity) : _layer.Cutoff;
        var octaves = _drift * _layer.WanderDepth;
        if (_layer.Sweep != 0)
            octaves += _layer.Sweep * MathF.Exp(-4.6f * time / _layer.SweepTime);
        return octaves == 0 ? cutoff : cutoff * float.Exp2(octaves);
    }

    float Wander()
    {
        if (_layer.WanderRate <= 0)
            return 1;
        var step = _layer.WanderRate * Step / _rate;
        if (MathF.Abs(_chance.Next()) < step)
            _driftGoal = _chance.Next();
        _drift += (_driftGoal - _drift) * Math.Min(1, 2 * step);
        return float.Exp2(_drift * _layer.WanderDepth);
    }
}
