public sealed class MyRoomTypeData : DataParseAllDicAbstract<int, MyRoomTypeElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MyRoomTypeElement;
