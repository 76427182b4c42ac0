/// <summary>Table of the NPCs that are dressed like players.</summary>
public sealed class CustomNPCData : DataParseRecordDicAbstract<int, CustomNPCElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, look => look.id);

    public CustomNPCElement? Find(int id) => FindInternal(id);
}
