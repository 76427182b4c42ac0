/// <summary>On which occasion a speaker says which line.</summary>
public sealed class VoiceSettingsData : DataParseAllListAbstract<string, VoiceSettingsElement>
{
    /// <summary>A line with the weights of all up to it.</summary>
    public readonly record struct ProbabilityData(VoiceSettingsElement voice, int probability);

    readonly HashSet<string> voiceType = [];

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShortString(), ReadElement, voice => voice.packId);

    public List<VoiceSettingsElement> FindPack(string packId) => FindInternal(packId);

    /// <summary>Whether a pack has anything to say.</summary>
    public bool CheckVoiceId(string packId) => FindPack(packId).Count > 0;

    /// <summary>Whether anybody has something to say on an occasion.</summary>
    public bool CheckVoiceType(string type)
    {
        ReadAllElement();
        return voiceType.Contains(type);
    }

    /// <summary>The packs for a sex, in the order of the table. Their first line decides.</summary>
    public List<string> GetVoicePackSexType(int sex) => [.. GetEnumerable().Where(pack => pack.Value[0].sexType == sex).Select(pack => pack.Key)];

    /// <summary>Any line that comes with an item.</summary>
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

/// <summary>One line for one occasion.</summary>
public sealed class VoiceSettingsElement : TableSetMember, ITableRecord
{
    public string packId = "";

    /// <summary>The occasion, as motions name it.</summary>
    public string voiceType = "";
    public int voiceId;

    /// <summary>How often it is chosen, against the others.</summary>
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
