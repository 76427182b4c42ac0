namespace ContentTool.Sounds;

/// <summary>Renders the notes of one instrument block by block. Notes are numbered in the order of the score.</summary>
public sealed class Track(Instrument instrument, IEnumerable<(int Number, Note Note)> notes)
{
    readonly Queue<(int Number, Note Note)> _notes = new(notes.OrderBy(entry => entry.Note.Start));
    readonly List<NotePlayer> _players = [];

    /// <summary>Samples of the current block. The last step of a note may reach into the next block.</summary>
    readonly float[] _sound = new float[Studio.Stretch + NotePlayer.Step];

    public Instrument Instrument => instrument;
    public bool HasEnded => _notes.Count == 0 && _players.Count == 0;

    /// <summary>Renders the block that begins at the given sample of the score.</summary>
    public ReadOnlySpan<float> Play(int start)
    {
        _sound.AsSpan(Studio.Stretch).CopyTo(_sound);
        _sound.AsSpan(NotePlayer.Step).Clear();
        var end = start + Studio.Stretch;
        while (_notes.TryPeek(out var next) && next.Note.Start * Studio.Rate < end)
        {
            _notes.Dequeue();
            for (var layer = 0; layer < instrument.Layers.Count; layer++)
                _players.Add(new(instrument.Layers[layer], next.Note, Studio.Rate, (uint)(next.Number * 31 + layer)));
        }
        foreach (var player in _players)
        {
            while (player.At < end && player.At < player.End)
                player.AddTo(_sound.AsSpan(player.At - start));
        }
        _players.RemoveAll(player => player.At >= player.End);
        return _sound.AsSpan(0, Studio.Stretch);
    }
}
