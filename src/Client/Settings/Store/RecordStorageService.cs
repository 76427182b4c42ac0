namespace Morvik;

/// <summary>Settings in blocks: a value is stored under its block's path, "/" and its own key. This base keeps nothing.</summary>
public partial class RecordStorageService
{
    public static PlayerPrefsService CreatePlayerPrefsService() => new();

    public RecordBlock GetRecordBlock() => GetRecordBlock(null);

    public virtual RecordBlock GetRecordBlock(string? key) => new(key);
}
