/// <summary>Sends a line to the chat.</summary>
public sealed class ChatRequestPacket(int targetCharacterNo, string name, string message, ChatType chatType) : RequestPacket
{
    public string? outName = name;
    public string? outMessage = message;
    public ChatType outChatType = chatType;

    /// <summary>Character who receives a whisper.</summary>
    public int outTargetCharacterNo = targetCharacterNo;

    public override void Body(Codec c)
    {
        c.Str8(ref outName);
        c.Str16(ref outMessage);
        c.U8(ref outChatType);
        c.I32(ref outTargetCharacterNo);
    }
}
