using ContentTool.Build;
using System.Globalization;

namespace ContentTool.Sounds;

/// <summary>Reads the lines that describe an instrument: first the source of its sound, then how the sound changes over time.</summary>
public static class InstrumentText
{
    static readonly Dictionary<string, float[]> Waves = new()
    {
        ["sine"] = [1],
        ["triangle"] = [.. Enumerable.Range(1, 40).Select(n => n % 2 == 0 ? 0 : (n % 4 == 1 ? 1f : -1f) / (n * n))],
        ["saw"] = [.. Enumerable.Range(1, 120).Select(n => 1f / n)],
        ["square"] = [.. Enumerable.Range(1, 120).Select(n => n % 2 == 0 ? 0 : 1f / n)],
    };

    /// <summary>Reads a line. Returns false if it does not describe the instrument.</summary>
    public static bool Read(SourceLine line, Instrument instrument)
    {
        switch (line.Kind)
        {
            case "gain": instrument.Gain = line.Float("The gain"); break;
            case "pan": instrument.Pan = Math.Clamp(line.Float("The side"), -1, 1); break;
            case "echo": instrument.Echo = line.Float("The echo"); break;
            case "chorus": instrument.Chorus = line.Float("The chorus"); break;
            case "octave": instrument.Octave = (int)line.Float("The octave"); break;
            case "glide": instrument.Glide = line.Float("The time"); break;
            case "strum": instrument.Strum = line.Float("The time"); break;
            default:
                if (ReadSource(line) is not { } layer)
                    return false;
                while (!line.IsEnd)
                    ReadMove(line, layer);
                instrument.Layers.Add(layer);
                break;
        }
        return true;
    }

    static Layer? ReadSource(SourceLine line)
    {
        if (Waves.TryGetValue(line.Kind, out var partials))
            return new() { Partials = partials, Level = Level(line) };
        return line.Kind switch
        {
            "tones" => new() { Level = Level(line), Partials = Tones(line) },
            "choir" => new() { Source = Source.Choir, Level = Level(line), Partials = Waves["saw"], Players = 3, Cents = 9 },
            "string" => new()
            {
                Source = Source.String, Level = Level(line),
                Amount = line.Positive("The time until it is silent"), Bright = line.Float("The brightness"),
            },
            "noise" => new() { Source = Source.Noise, Level = Level(line) },
            "crackle" => new() { Source = Source.Crackle, Level = Level(line), Amount = line.Positive("The number a second") },
            "drops" => new() { Source = Source.Drops, Level = Level(line), Amount = line.Positive("The number a second") },
            _ => null,
        };
    }

    static float Level(SourceLine line) => line.Float("The level");

    static float[] Tones(SourceLine line)
    {
        var partials = new List<float>();
        while (line.HasNumber)
            partials.Add(line.Float("The partial"));
        return partials.Count > 0 ? [.. partials] : throw line.Fault("The strength of the tones is missing.");
    }

    static void ReadMove(SourceLine line, Layer layer)
    {
        var word = line.Word("");
        switch (word)
        {
            case "x": layer.Ratio = line.Positive("The ratio"); break;
            case "at": layer.Hertz = line.Positive("The pitch"); break;
            case "env":
                layer.Attack = line.Float("The attack");
                layer.Decay = line.Positive("The decay");
                layer.Sustain = line.Float("The level that is held");
                layer.Release = line.Positive("The release");
                break;
            case "bend": (layer.Bend, layer.BendTime) = (line.Float("The semitones"), line.Positive("The time")); break;
            case "vibrato":
                layer.VibratoRate = line.Positive("The speed");
                layer.VibratoDepth = line.Float("The semitones");
                layer.VibratoDelay = line.Float("The delay");
                break;
            case "low" or "band" or "high":
                layer.Pass = word == "low" ? Pass.Low : word == "band" ? Pass.Band : Pass.High;
                ReadCutoff(line, layer);
                break;
            case "sweep": (layer.Sweep, layer.SweepTime) = (line.Float("The octaves"), line.Positive("The time")); break;
            case "wander": (layer.WanderRate, layer.WanderDepth) = (line.Positive("The speed"), line.Float("The octaves")); break;
            case "many": (layer.Players, layer.Cents) = ((int)Math.Clamp(line.Positive("The number"), 1, 9), line.Float("The cents")); break;
            case "shake":
                layer.ShakeRatio = line.Positive("The ratio");
                layer.ShakeDepth = line.Float("The depth");
                layer.ShakeDecay = line.Positive("The time");
                break;
            default: throw line.Fault($"Nobody understands '{word}'.");
        }
    }

    /// <summary>Reads the frequency of a filter: 800 is in Hertz, and 4x is four times the played pitch.</summary>
    static void ReadCutoff(SourceLine line, Layer layer)
    {
        var word = line.Word("The pitch of the filter");
        layer.FollowsPitch = word.EndsWith('x');
        if (!float.TryParse(word.TrimEnd('x'), NumberStyles.Float, CultureInfo.InvariantCulture, out var cutoff) || cutoff <= 0)
            throw line.Fault($"The pitch of the filter should be a number, not '{word}'.");
        layer.Cutoff = cutoff;
        if (line.HasNumber)
            layer.Resonance = line.Positive("The resonance");
    }
}
