/// <summary>
/// Table of all voice lines. The lines of one speaker form a pack, which is named after the first letters of their files.
/// </summary>
public sealed class VoiceData : DataParseAllListAbstract<string, VoiceElement>
{
    public const string PackIdHeader = "VOICE_";

    const int IdSize = 4;

    Dictionary<int, List<VoiceElement>>? itemAssemble;

    public override bool Create(byte[]? bytes) => Create("Voice", bytes, reader =>
    {
        reader.Skip(IdSize);
        return VoiceElement.PackOf(reader.ReadShortString() ?? "");
    }, ReadElement, voice => voice.packId);

    public List<VoiceElement> FindPack(string packId) => FindInternal(packId);
    public VoiceElement? FindElement(string packId, int voiceId) => FindPack(packId).Find(voice => voice.voiceId == voiceId);
    public string? FindFilePath(string packId, int voiceId) => FindElement(packId, voiceId)?.voicePath;
    public string[] FindFilePaths(string packId) => [.. FindPack(packId).Select(voice => voice.voicePath)];
    public string GetPackName(string packId) => FindPack(packId) is [var first, ..] ? first.voiceName : "";

    /// <summary>Passes path and pack of a line to the callback. Both are empty if the line does not exist.</summary>
    public void GetVoicePathPackId(int voiceId, Action<string, string> callback)
    {
        var voice = FindInternal(voice => voice.voiceId == voiceId);
        callback(voice?.voicePath ?? "", voice?.packId ?? "");
    }

    /// <summary>Number of the line with this full path; -1 if it does not exist.</summary>
    public int GetVoiceId(string packId, string voicePath) => FindPack(packId).Find(voice => voice.voicePath == voicePath)?.voiceId ?? -1;

    /// <summary>Voice lines that an item unlocks; null if there are none.</summary>
    public List<VoiceElement>? FindAssembles(int itemNumber)
    {
        itemAssemble ??= values.Where(voice => voice.itemNumber >= 1).GroupBy(voice => voice.itemNumber).ToDictionary(item => item.Key, item => item.ToList());
        return itemAssemble.GetValueOrDefault(itemNumber);
    }

    public string[]? AssembleFilePaths(int itemNumber) => FindAssembles(itemNumber)?.Select(voice => voice.voicePath).ToArray();

    public override void Clear()
    {
        base.Clear();
        itemAssemble = null;
    }
}

/// <summary>A voice line: a short text that a character speaks.</summary>
public sealed class VoiceElement : ITableRecord
{
    const int PackLetters = 3;

    /// <summary>Name of the voice. The first line of a pack names the whole pack.</summary>
    public string voiceName = "";
    public string voicePath = "";

    /// <summary>Number of the line, by which players send it to each other.</summary>
    public int voiceId;
    public int itemNumber;

    /// <summary>Whether the line may be spoken at random, without an occasion.</summary>
    public bool random;

    /// <summary>Whether the line is so frequent that it stays in memory.</summary>
    public bool resident;
    public string packId = "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref voiceId);
        c.Str8(ref voicePath, "sounds");
        c.I32(ref itemNumber, "Items");
        c.Bool(ref random);
        c.Bool(ref resident);
        c.Str8(ref voiceName, voiceId, column: 1);
        packId = PackOf(voicePath);
    }

    /// <summary>Pack to which a file belongs; empty if its name is too short.</summary>
    public static string PackOf(string path) =>
        Path.GetFileNameWithoutExtension(path) is { Length: >= PackLetters } key ? VoiceData.PackIdHeader + key[..PackLetters] : "";
}
