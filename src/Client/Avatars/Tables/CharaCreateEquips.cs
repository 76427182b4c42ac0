/// <summary>Table of the clothes that new characters wear.</summary>
public sealed class CharaCreateEquips : DataAbstract<int>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    protected override int ReadElement(RecordCodec codec)
    {
        var itemNo = 0;
        codec.I32(ref itemNo, "Items");
        return itemNo;
    }
}
