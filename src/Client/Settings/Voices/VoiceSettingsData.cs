/// <summary>Table that assigns voice lines to events, such as an attack, for each speaker.</summary>
public sealed class VoiceSettingsData : DataParseAllListAbstract<string, VoiceSettingsElement>
{
    /// <summary>A voice line with a cumulative weight: its own weight plus the weights of all lines before it.</summary>
    public readonly record struct ProbabilityData(VoiceSettingsElement voice, int probability);

    readonly HashSet<string> voiceType = [];

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShortString(), ReadElement, voice => voice.packId);

    public List<VoiceSettingsElement> FindPack(string packId) => FindInternal(packId);

    /// <summary>Whether a voice pack contains any lines.</summary>
    public bool CheckVoiceId(string packId) => FindPack(packId).Count > 0;

    /// <summary>Whether any speaker has a voice line for an event.</summary>
    public bool CheckVoiceType(string type)
    {
        ReadAllElement();
        return voiceType.Contains(type);
    }

    /// <summary>IDs of the voice packs for a sex, in the order of the table. The sex of a pack is that of its first line.</summary>
    public List<string> GetVoicePackSexType(int sex) => [.. GetEnumerable().Where(pack => pack.Value[0].sexType == sex).Select(pack => pack.Key)];

    /// <summary>Path of a random voice line that an item unlocks; empty if the item unlocks none.</summary>
    public string GetRandomVoicePath(int itemNumber) =>
        tables.voiceData.AssembleFilePaths(itemNumber) is { Length: > 0 } paths ? paths[GameRandom.Range(0, paths.Length)] : "";

    public override void Clear()
    {
        base.Clear();
        voiceType.Clear();
    }

    protected override void Store(string key, VoiceSettingsElement element)
    {
        base.Store(key, element);
        voiceType.Add(element.voiceType);
    }
}

/// <summary>Assigns a voice line to an event, such as an attack.</summary>
public sealed class VoiceSettingsElement : TableSetMember, ITableRecord
{
    public string packId = "";

    /// <summary>Name of the event for which the line is spoken. Animations use the same names.</summary>
    public string voiceType = "";
    public int voiceId;

    /// <summary>Weight of this voice line when one is picked at random for an event.</summary>
    public int probability;
    public byte sexType;

    public void Fields(RecordCodec c)
    {
        c.Str8(ref packId, "Voice");
        c.Str8(ref voiceType);
        c.I32(ref voiceId);
        c.I32(ref probability);
        c.U8(ref sexType);
    }
}
