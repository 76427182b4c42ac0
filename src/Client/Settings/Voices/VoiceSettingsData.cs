/// <summary>Table of the voice lines that each speaker uses on each occasion.</summary>
public sealed class VoiceSettingsData : DataParseAllListAbstract<string, VoiceSettingsElement>
{
    /// <summary>A line, with the sum of its own weight and those of all lines before it.</summary>
    public readonly record struct ProbabilityData(VoiceSettingsElement voice, int probability);

    readonly HashSet<string> voiceType = [];

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShortString(), ReadElement, voice => voice.packId);

    public List<VoiceSettingsElement> FindPack(string packId) => FindInternal(packId);

    /// <summary>Whether a pack contains any lines.</summary>
    public bool CheckVoiceId(string packId) => FindPack(packId).Count > 0;

    /// <summary>Whether any speaker has a line for an occasion.</summary>
    public bool CheckVoiceType(string type)
    {
        ReadAllElement();
        return voiceType.Contains(type);
    }

    /// <summary>Packs for a sex, in the order of the table. The first line of a pack decides its sex.</summary>
    public List<string> GetVoicePackSexType(int sex) => [.. GetEnumerable().Where(pack => pack.Value[0].sexType == sex).Select(pack => pack.Key)];

    /// <summary>Path of a random line among those that an item unlocks; empty if there is none.</summary>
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

/// <summary>A voice line for one occasion.</summary>
public sealed class VoiceSettingsElement : TableSetMember, ITableRecord
{
    public string packId = "";

    /// <summary>Name of the occasion, as motions use it.</summary>
    public string voiceType = "";
    public int voiceId;

    /// <summary>Weight of the line in the random choice for the occasion.</summary>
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
