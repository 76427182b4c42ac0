/// <summary>Table of the kinds of pets that replace kinds which were removed from the game.</summary>
public sealed class PetConvertData : DataParseRecordDicAbstract<int, PetConvertElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, change => change.targetPetNo);

    public PetConvertElement? Find(int targetPetNo) => FindInternal(targetPetNo);
}

public sealed class PetConvertElement : ITableRecord
{
    public int targetPetNo, convertPetNo;

    public void Fields(RecordCodec c)
    {
        c.I32(ref targetPetNo);
        c.I32(ref convertPetNo);
    }
}
