/// <summary>A line of the chat from the server's history.</summary>
public struct ChatLogHistoryInfo
{
    public long chatHistoryNo;
    public int characterNo;
    public string? characterName, message;
    public DateTime createDate;
    public LanguageType useLanguageType;

    internal void Body(Codec c)
    {
        c.I64(ref chatHistoryNo);
        c.I32(ref characterNo);
        c.Str8(ref characterName);
        c.Str16(ref message);
        c.UnixMs(ref createDate);
        c.I32(ref useLanguageType);
    }
}
