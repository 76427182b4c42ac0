/// <summary>
/// Declares an int-keyed table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class MyRoomShopItemData : DataParseAllDicAbstract<int, MyRoomShopItemElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MyRoomShopItemElement;
