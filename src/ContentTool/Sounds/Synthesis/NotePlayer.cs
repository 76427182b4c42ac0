/*
 * Renders a note's layer block by block. The constructor settles what stays fixed, such as base
 * frequency, tunings and gain, and each AddTo call mixes in the next Step samples. Within a block,
 * pitch and cutoff are constant while loudness moves in a straight line. Phases, filter state,
 * drift and time carry over between blocks, so a player renders its note once, from front to back.
 */
namespace ContentTool.Sounds;

/// <summary>Renders one layer of a note to samples.</summary>
public sealed class NotePlayer
{
    /// <summary>Number of samples between two updates of pitch, loudness and filter. Between updates they change smoothly.</summary>
    public const int Step = 16;

    readonly Layer _layer;
    readonly Note _note;
    readonly float _rate, _hertz, _velocity, _gain;
    readonly Envelope _envelope;
    readonly float[] _table;
    readonly PluckedString? _string;
    readonly Grains? _grains;
    readonly uint[] _phases;
    readonly float[] _tunings;
    readonly float _vibratoRate, _vibratoPhase;
    /// <summary>
    /// Seeded per player, so the order of draws is part of the result: an additional draw changes
    /// the random values after it.
    /// </summary>
    Chance _chance;
    Filter _filter;
    float _shakePhase, _drift, _driftGoal, _time, _loud;

    public NotePlayer(Layer layer, Note note, float rate, uint seed)
    {
        At = (int)(note.Start * rate);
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
        _phases = new uint[layer.Players];
        _tunings = new float[layer.Players];
        for (var i = 0; i < layer.Players; i++)
        {
            _phases[i] = layer.Players > 1 ? Tables.Turn(0.5f + 0.5f * _chance.Next()) : 0;
            // Spreads the players evenly from -Cents to +Cents: with 3 players and 12 cents they
            // get -12, 0 and +12. A single player stays in tune, which also avoids dividing by
            // zero.
            _tunings[i] = layer.Players > 1 ? float.Exp2(layer.Cents / 1200 * (2f * i / (layer.Players - 1) - 1)) : 1;
        }
        _vibratoRate = layer.VibratoRate * (1 + 0.06f * _chance.Next());
        _vibratoPhase = _chance.Next();
        // Voices with random phases add up in power, so dividing by the root keeps the loudness
        // about equal for any number of players.
        _gain = note.Instrument.Gain * layer.Level * note.Velocity / MathF.Sqrt(layer.Players);
        _loud = _envelope.At(0);
        // Limits the release to 20 seconds after the note's length. The additional block covers
        // the rounding down to whole samples.
        End = At + (int)(Math.Min(_envelope.End, note.Length + 20) * rate) + Step;
    }

    /// <summary>Next sample to play, counted from the beginning of the score.</summary>
    public int At { get; private set; }

    /// <summary>Sample after which the note is silent.</summary>
    public int End { get; }

    static float Hertz(float pitch) => 440 * float.Exp2((pitch - 69) / 12);

    /// <summary>Mixes the next <see cref="Step"/> samples of the note into a sound.</summary>
    public void AddTo(Span<float> output)
    {
        // Pitch and cutoff are taken at the block's start, but loudness below at its end, so the
        // time must advance in between. The output has to begin at sample At.
        var hertz = _hertz * Bend(_time);
        if (_layer.Pass != Pass.All)
            _filter.Tune(Cutoff(_time, hertz), _rate);
        _time += Step / _rate;
        var next = _envelope.At(_time) * Wander();
        var rise = (next - _loud) / Step;
        Span<float> sound = stackalloc float[Step];
        Play(sound, hertz);
        if (_layer.Pass != Pass.All)
            _filter.Apply(sound);
        for (var i = 0; i < Step; i++)
        {
            output[i] += _gain * _loud * sound[i];
            _loud += rise;
        }
        // Drops the rounding errors of the repeated additions.
        _loud = next;
        At += Step;
    }

    void Play(Span<float> sound, float hertz)
    {
        // Strings got their frequency in the constructor, so bend, glide and vibrato do not reach
        // them.
        if (_string is not null)
            _string.Play(sound);
        else if (_grains is not null)
            _grains.Play(sound, hertz);
        else if (_layer.Source == Source.Noise)
        {
            foreach (ref var sample in sound)
                sample = _chance.Next();
        }
        else
            Swing(sound, hertz);
    }

    void Swing(Span<float> sound, float hertz)
    {
        Span<uint> offsets = stackalloc uint[Step];
        offsets.Clear();
        // Strength in turns of the phase; a hundredth of it is left after ShakeDecay, as exp(-4.6)
        // is about 0.01.
        var shake = _layer.ShakeDepth * MathF.Exp(-4.6f * _time / _layer.ShakeDecay);
        if (shake > 0.001f)
        {
            foreach (ref var offset in offsets)
            {
                _shakePhase += hertz * _layer.ShakeRatio / _rate;
                // Keeps only the fraction of a turn, because a growing float would lose precision
                // in long notes.
                _shakePhase -= MathF.Floor(_shakePhase);
                offset = Tables.Turn(shake * MathF.Sin(MathF.Tau * _shakePhase));
            }
        }
        sound.Clear();
        for (var player = 0; player < _phases.Length; player++)
        {
            var step = Tables.Turn(hertz * _tunings[player] / _rate);
            Tables.Read(_table, _phases[player], step, offsets, sound);
            _phases[player] += Step * step;
        }
    }

    float Bend(float time)
    {
        var semitones = _layer.Bend == 0 ? 0 : _layer.Bend * MathF.Exp(-4.6f * time / _layer.BendTime);
        // A glide from pitch 60 to 64 begins 4 semitones low and is 0.04 low after Glide seconds.
        if (_note.Glide > 0)
            semitones += (_note.From - _note.Pitch) * MathF.Exp(-4.6f * time / _note.Glide);
        // The vibrato grows to full depth within half a second after its delay.
        if (_layer.VibratoDepth > 0)
            semitones += _layer.VibratoDepth * Math.Clamp(2 * (time - _layer.VibratoDelay), 0, 1) * MathF.Sin(MathF.Tau * (_vibratoPhase + _vibratoRate * time));
        return semitones == 0 ? 1 : float.Exp2(semitones / 12);
    }

    /// <summary>
    /// For a cutoff that follows the pitch, velocity 0.8 gives exactly the layer's multiple, as 0.4
    /// + 0.75 * 0.8 = 1.
    /// </summary>
    float Cutoff(float time, float hertz)
    {
        // Raises the cutoff frequency for louder notes, so that they sound brighter.
        var cutoff = _layer.FollowsPitch ? _layer.Cutoff * hertz * (0.4f + 0.75f * _velocity) : _layer.Cutoff;
        var octaves = _drift * _layer.WanderDepth;
        if (_layer.Sweep != 0)
            octaves += _layer.Sweep * MathF.Exp(-4.6f * time / _layer.SweepTime);
        return octaves == 0 ? cutoff : cutoff * float.Exp2(octaves);
    }

    /// <summary>
    /// Returns a loudness factor and moves the drift, which Cutoff uses from the next block on.
    /// </summary>
    float Wander()
    {
        if (_layer.WanderRate <= 0)
            return 1;
        // Chance of a new goal in this block: at 48000 samples per second, a rate of 3 gives 0.001
        // in each of 3000 blocks, so about 3 goals per second.
        var step = _layer.WanderRate * Step / _rate;
        if (MathF.Abs(_chance.Next()) < step)
            _driftGoal = _chance.Next();
        _drift += (_driftGoal - _drift) * Math.Min(1, 2 * step);
        return float.Exp2(_drift * _layer.WanderDepth);
    }
}
