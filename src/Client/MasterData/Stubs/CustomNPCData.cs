/// <summary>
/// Loads no NPC records, as Create returns false for any input.
/// </summary>
public sealed class CustomNPCData : DataParseRecordDicAbstract<int, CustomNPCElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class CustomNPCElement;
