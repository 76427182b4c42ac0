using ContentTool.Build;

namespace ContentTool.Sounds;

/// <summary>A musical key. It says which of the seven note letters are sharp or flat unless a note has its own sign.</summary>
public sealed class Key
{
    const string Fifths = "FCGDAEB";

    static readonly int[] Steps = [0, 2, 4, 5, 7, 9, 11];
    static readonly Dictionary<string, int> Modes = new() { ["major"] = 0, ["lydian"] = 1, ["mixolydian"] = -1, ["dorian"] = -2, ["minor"] = -3, ["phrygian"] = -4 };

    readonly int[] _signs = new int[7];

    /// <summary>Reads a key: its root note, and major, minor, dorian, lydian, mixolydian or phrygian.</summary>
    public static Key Read(SourceLine line)
    {
        var name = line.Word("The key").Replace('^', '#');
        var mode = line.IsEnd ? "major" : line.Word("The mode");
        if (!Modes.TryGetValue(mode, out var signs) || Fifths.IndexOf(name[0]) is var place && place < 0
            || name.Length > 2 || name.Length == 2 && name[1] is not ('b' or '#'))
            throw line.Fault($"There is no key '{name} {mode}'.");
        signs += place - 1 + (name.Length == 1 ? 0 : name[1] == '#' ? 7 : -7);
        var key = new Key();
        for (var i = 0; i < Math.Abs(signs); i++)
            key._signs["CDEFGAB".IndexOf(signs > 0 ? Fifths[i % 7] : Fifths[6 - i % 7])] += Math.Sign(signs);
        return key;
    }

    /// <summary>Pitch of a letter in semitones above C.</summary>
    public int Pitch(int letter, int? accidental = null) => Steps[letter] + (accidental ?? _signs[letter]);

    /// <summary>Whether a tone belongs to the key.</summary>
    public bool Has(int pitch)
    {
        for (var letter = 0; letter < 7; letter++)
            if ((Pitch(letter) - pitch) % 12 == 0)
                return true;
        return false;
    }
}
