using ContentTool.Build;
using System.Globalization;

namespace ContentTool.Sounds;

// Settings that stand above the first section hold for all of them.
public sealed partial class ScoreReader
{
    bool ReadSetting(SourceLine line, string word)
    {
        switch (word)
        {
            case "tempo": _section.Unit = 30 / line.Positive("The tempo"); break;
            case "unit": _section.Unit = line.Positive("The time"); break;
            case "bar": _section.Bar = line.Positive("The length of a bar"); break;
            case "key": _section.Key = Key.Read(line); break;
            case "shift": _section.Shift = (int)line.Float("The semitones"); break;
            case "volume": (_section.Volume, _section.VolumeAtEnd) = Volumes(line, line.Word("The volume")); break;
            case "without":
                while (!line.IsEnd)
                    if (line.Word("") is var part && !_section.Parts.Remove(part))
                        throw line.Fault($"Nobody plays '{part}' here.");
                break;
            default: return false;
        }
        return true;
    }

    /// <summary>section NAME [= OTHER]</summary>
    void ReadSection(SourceLine line)
    {
        var name = line.Word("The section's name");
        var other = _start;
        if (line.Has("=") && line.Word("The other section") is var model && !_sections.TryGetValue(model, out other))
            throw line.Fault($"There is no section '{model}' above.");
        (_section, _instrument) = (other.Copy(line), null);
        if (!_sections.TryAdd(name, _section))
            throw line.Fault($"There is a section '{name}' already.");
    }

    /// <summary>
    /// INSTRUMENT[/PART] [+OCTAVES] [VOLUME[-VOLUME]] [close] : NOTES. With ~ in place of the colon they follow the chords.
    /// Several lines go on one after the other; in a variation the first one takes the place of what was there.
    /// </summary>
    void ReadNotes(SourceLine line, bool followsChords, string notes)
    {
        var name = line.Word("The instrument");
        var isFirst = _section.Own.Add(name);
        if (name == "chords")
        {
            if (isFirst)
                _section.Chords.Clear();
            _section.Chords.Add((line, notes));
            return;
        }
        if (isFirst)
            _section.Parts[name] = ReadPart(line, Find(line, name.Split('/')[0]), followsChords);
        _section.Parts[name].Lines.Add((line, notes));
    }

    static Part ReadPart(SourceLine line, Instrument instrument, bool followsChords)
    {
        var (octave, isClose, from, to) = (0, false, 1f, 1f);
        while (!line.IsEnd)
        {
            var word = line.Word("");
            if (word == "close")
                isClose = true;
            else if (word[0] is '+' or '-' && int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var octaves))
                octave = octaves;
            else
                (from, to) = Volumes(line, word);
        }
        return new() { Instrument = instrument, Octave = octave, IsClose = isClose, Volume = from, VolumeAtEnd = to, FollowsChords = followsChords };
    }

    static (float From, float To) Volumes(SourceLine line, string word)
    {
        var parts = word.Split('-');
        var volumes = parts.Select(part => float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out var volume) ? volume : -1).ToArray();
        return volumes.Length <= 2 && volumes.All(volume => volume >= 0) ? (volumes[0], volumes[^1]) : throw line.Fault($"'{word}' is neither an octave nor a volume.");
    }
}
