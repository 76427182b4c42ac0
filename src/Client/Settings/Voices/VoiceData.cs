/// <summary>
/// Table of all voice lines. The lines of one speaker form a voice pack. The ID of a pack is formed from the first letters of its file
/// names.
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

    /// <summary>Passes the file path and the pack ID of a voice line to the callback. Both are empty if the line does not exist.</summary>
    public void GetVoicePathPackId(int voiceId, Action<string, string> callback)
    {
        var voice = FindInternal(voice => voice.voiceId == voiceId);
        callback(voice?.voicePath ?? "", voice?.packId ?? "");
    }

    /// <summary>ID of the voice line with this file path; -1 if it does not exist.</summary>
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

/// <summary>A voice line: a short sentence that a character says.</summary>
public sealed class VoiceElement : ITableRecord
{
    const int PackLetters = 3;

    /// <summary>Name of the voice. For the first line of a pack, this is the name of the whole pack.</summary>
    public string voiceName = "";
    public string voicePath = "";

    /// <summary>ID of the voice line. Clients send this ID to each other to play the line.</summary>
    public int voiceId;
    public int itemNumber;

    /// <summary>Whether the line may be spoken at random, without a special event.</summary>
    public bool random;

    /// <summary>Whether the line is used so often that it stays in memory.</summary>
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

    /// <summary>ID of the pack to which a file belongs; empty if the file name is too short.</summary>
    public static string PackOf(string path) =>
        Path.GetFileNameWithoutExtension(path) is { Length: >= PackLetters } key ? VoiceData.PackIdHeader + key[..PackLetters] : "";
}
