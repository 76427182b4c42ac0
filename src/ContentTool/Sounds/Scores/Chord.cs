namespace ContentTool.Sounds;

/// <summary>A chord, written as in "Bm7" or "A/C#".</summary>
public sealed class Chord
{
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [4, 7], ["m"] = [3, 7], ["5"] = [7, 7], ["sus4"] = [5, 7], ["sus2"] = [2, 7], ["dim"] = [3, 6], ["aug"] = [4, 8],
        ["7"] = [4, 7, 10], ["m7"] = [3, 7, 10], ["maj7"] = [4, 7, 11], ["7sus4"] = [5, 7, 10], ["m7b5"] = [3, 6, 10], ["6"] = [4, 7, 9], ["m6"] = [3, 7, 9],
        ["add9"] = [4, 7, 14], ["madd9"] = [3, 7, 14],
    };

    int _root, _bass;
    int[] _tones = [];

    public static Chord? Read(string name)
    {
        var parts = name.Split('/');
        var length = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        if (parts.Length > 2 || Root(parts[0][..length]) is not { } root || !Kinds.TryGetValue(parts[0][length..], out var tones))
            return null;
        var bass = parts.Length == 1 ? root : Root(parts[1]);
        return bass is null ? null : new() { _root = root, _bass = bass.Value, _tones = tones };
    }

    /// <summary>
    /// Returns the pitch of a note that is written as if this chord were C. For instruments that play the bass, the lowest C stands for the
    /// bass note.
    /// </summary>
    public int Pitch(int letter, int octave, int accidental, Key key, bool hasBass)
    {
        if (hasBass && letter == 0 && octave <= 0)
            return _bass + accidental + 12 * octave;
        return _root + 12 * octave + accidental + letter switch
        {
            0 => 0,
            1 => InKey(2, 1),
            2 => _tones[0],
            3 => InKey(5, 6),
            4 => _tones[1],
            5 => InKey(9, 8),
            _ => _tones.Length > 2 ? _tones[2] : InKey(11, 10),
        };

        int InKey(int usual, int other) => !key.Has(_root + usual) && key.Has(_root + other) ? other : usual;
    }

    // Keeps the root between the G below and the F# above, so that parts which follow the chords jump as little as possible.
    static int? Root(string name)
    {
        if (name.Length is 0 or > 2 || "C.D.EF.G.A.B".IndexOf(name[0]) is var pitch && pitch < 0 || name[0] == '.' || name.Length == 2 && name[1] is not ('#' or 'b'))
            return null;
        pitch += name.Length == 1 ? 0 : name[1] == '#' ? 1 : -1;
        return pitch > 6 ? pitch - 12 : pitch;
    }
}
