/*
 * Checks how score texts become notes and which errors they cause. For notes, Read puts a fixed
 * heading before the text and calls the ScoreReader directly, and Notes turns the result into a
 * string of start:pitch:length that is easy to compare. For errors, the whole build runs with a
 * SoundsStep, because the file name and line are looked up in its log.
 */
using ContentTool.Sounds;
using ContentTool.Tests.Models;

namespace ContentTool.Tests.Sounds;

public sealed class ScoreReaderTests : IDisposable
{
    readonly ContentFolder _content = new();

    public void Dispose() => _content.Dispose();

    Score Read(string text)
    {
        // With this heading, a plain letter lasts one unit and a bar holds four.
        _content.Write("sounds/a.score", "effect\ninstrument harp\nsine 1\nunit 1\nbar 4\n" + text);
        return ScoreReader.Read(_content.Folder, "a", fault => Assert.Fail($"{fault.Line}: {fault.Message}"));
    }

    /// <summary>Returns the start, pitch and length of each note, in chronological order.</summary>
    string Notes(string text) =>
        string.Join(' ', Read(text).Notes.OrderBy(n => n.Start).ThenBy(n => n.Pitch).Select(n => $"{MathF.Round(n.Start, 1)}:{n.Pitch}:{MathF.Round(n.Length)}"));

    /// <summary>
    /// C is 60, a small letter lies an octave higher, and each ' or , moves by another octave, so
    /// c' is 84. Tied notes become one, and (3EEE fits three notes into the time of two: they start
    /// at 8, 8.7 and 9.3.
    /// </summary>
    [Theory]
    [InlineData("harp: C2 A c'2 z2 B,", "0:60:2 2:69:1 3:84:2 7:59:1")]
    [InlineData("key D\nharp: F ^G _B =f", "0:66:1 1:68:1 2:70:1 3:77:1")]
    [InlineData("key A dorian\nharp: F C G2", "0:66:1 1:60:1 2:67:2")]
    [InlineData("key F# minor\nharp: F B C G", "0:66:1 1:71:1 2:61:1 3:68:1")]
    [InlineData("harp: [CE]4 | C2- C2 | (3EEE C2", "0:60:4 0:64:4 4:60:4 8:64:1 8.7:64:1 9.3:64:1 10:60:2")]
    [InlineData("harp: C4 # the rest is silence", "0:60:4")]
    public void ScoreLettersAreReadAsNotes(string text, string notes) => Assert.Equal(notes, Notes(text));

    /// <summary>
    /// After ~ the letters are steps counted from the chord, not fixed pitches: C E gives 62 and 66
    /// over D, but 64 and 67 over Em7. The pattern repeats until the chords end, and a note held
    /// across a chord change is split there, as [CE]4 over C and Am shows.
    /// </summary>
    [Theory]
    [InlineData("chords: D | A/C# | Em7\nharp ~ C2 E2", "0:62:2 2:66:2 4:61:2 6:61:2 8:64:2 10:67:2")]
    [InlineData("chords: C Am\nharp ~ [CE]4", "0:60:2 0:64:2 2:57:2 2:60:2")]
    [InlineData("chords: F . . G\nharp -1 close ~ G4", "0:48:3 3:50:1")]
    [InlineData("chords: D/F#\nharp close ~ [CEG]4", "0:57:4 0:62:4 0:66:4")]
    [InlineData("key F\nchords: Gm\nharp ~ CDEF", "0:55:1 1:57:1 2:58:1 3:60:1")]
    public void PatternsFollowTheChords(string text, string notes) => Assert.Equal(notes, Notes(text));

    [Fact]
    public void MusicSectionsCanBeRepeatedWithChanges() => Assert.Equal("0:60:4 4:62:4 8:60:4", Notes("""
        section a
        harp: C4
        harp/2: E4
        section b = a
        shift 2
        without harp/2
        section c = a
        harp/2: z4
        play c b c
        """));

    [Theory]
    [InlineData("harp: C2 H", "sounds/a.score(3): error: 'H' is no note.")]
    [InlineData("bar 4\nharp: C3 | C4", "sounds/a.score(4): error: Before 'C4' the bar holds 3 eighths, not 4.")]
    [InlineData("bar 4\nchords: C | C | C\nharp ~ C4 | C4", "sounds/a.score(5): error: 2 bars do not fill the 3 bars of the chords evenly.")]
    [InlineData("bar 4\nharp: C3", "sounds/a.score(4): error: The last bar holds 3 eighths, not 4.")]
    [InlineData("bar 4\nchords: Hm\nharp ~ C4", "sounds/a.score(4): error: There is no chord 'Hm'.")]
    [InlineData("flute: C", "sounds/a.score(3): error: There is no instrument 'flute'.")]
    [InlineData("instrument b\nsine 1 env 0 x", "sounds/a.score(4): error: The decay should be a number, not 'x'.")]
    [InlineData("instrument b\nsaw 1 lower 3", "sounds/a.score(4): error: Nobody understands 'lower'.")]
    [InlineData("use parts/b", "sounds/a.score(3): error: There is no sounds/parts/b.score.")]
    [InlineData("harp: C\nplay b", "sounds/a.score(4): error: There is no section 'b'.")]
    [InlineData("harp: [CE", "sounds/a.score(3): error: The notes end too soon.")]
    [InlineData("", "sounds/a.score(1): error: There is nothing to play.")]
    public void ScoreErrorsReportFileAndLine(string text, string message)
    {
        _content.Write("sounds/a.score", "instrument harp\nsine 1\n" + text);
        Assert.False(_content.Build(new SoundsStep()));
        Assert.Contains(message, _content.Log);
    }
}
