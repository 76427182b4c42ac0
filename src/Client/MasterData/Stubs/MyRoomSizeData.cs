public sealed class MyRoomSizeData : DataParseAllDicAbstract<int, MyRoomSizeElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MyRoomSizeElement;
