using System.Runtime.CompilerServices;
using static PacketType;

static class MyRoomPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<MyRoomGetBaseInfoRequestPacket, MyRoomGetBaseInfoResponsePacket>(PACKET_TYPE_MYROOM_BASE_INFO);
        PacketRegistry.Add<MyRoomOpenRoomRequestPacket, MyRoomOpenRoomResponsePacket>(PACKET_TYPE_MYROOM_OPEN);
        PacketRegistry.Add<MyRoomChangeTypeRequestPacket, MyRoomChangeTypeResponsePacket>(PACKET_TYPE_MYROOM_CHANGE_TYPE);
        PacketRegistry.Add<MyRoomGetSelectableTypeRequestPacket, MyRoomGetSelectableTypeResponsePacket>(PACKET_TYPE_MYROOM_GET_TYPE);

        PacketRegistry.Add<MyRoomGetLayoutInfoRequestPacket, MyRoomGetLayoutInfoResponsePacket>(PACKET_TYPE_MYROOM_GET_RAYOUT_INFO);
        PacketRegistry.Add<MyRoomChangeLayoutRequestPacket, MyRoomChangeLayoutResponsePacket>(PACKET_TYPE_MYROOM_CHANGE_LAYOUT);
        PacketRegistry.Add<MyRoomFinishLayoutChangeRequestPacket, MyRoomFinishLayoutChangeResponsePacket>(PACKET_TYPE_MYROOM_FINISH_LAYOUT_CHANGE);

        PacketRegistry.Add<MyRoomGetHouseGarageRequestPacket, MyRoomGetHouseGarageResponsePacket>(PACKET_TYPE_MYROOM_HOUSE_GARAGE_GET);
        PacketRegistry.Add<MyRoomPurchaseFurniureRequestPacket, MyRoomPurchaseFurniureResponsePacket>(PACKET_TYPE_MYROOM_PURCHASE_FURNITURE);
        PacketRegistry.Add<MyRoomSellFurniureRequestPacket, MyRoomSellFurniureResponsePacket>(PACKET_TYPE_MYROOM_SELL_FURNITURE);

        PacketRegistry.Add<MyRoomChangeOpenStatusRequestPacket, MyRoomChangeOpenStatusResponsePacket>(PACKET_TYPE_MYROOM_CHANGE_FRIEND_OPEN);
        PacketRegistry.Add<MyRoomRegistCapacityRequestPacket, MyRoomRegistCapacityResponsePacket>(PACKET_TYPE_MYROOM_REGIST_CAPACITY);
        PacketRegistry.Add<MyRoomGetFriendRequestPacket, MyRoomGetFriendResponsePacket>(PACKET_TYPE_MYROOM_GET_FRIEND);
        PacketRegistry.Add<MyRoomAddFriendRequestPacket, MyRoomAddFriendResponsePacket>(PACKET_TYPE_MYROOM_ADD_FRIEND);
        PacketRegistry.Add<MyRoomRemoveFriendRequestPacket, MyRoomRemoveFriendResponsePacket>(PACKET_TYPE_MYROOM_REMOVE_FRIEND);
        PacketRegistry.Add<MyRoomAddFriendsRequestPacket, MyRoomAddFriendsResponsePacket>(PACKET_TYPE_MYROOM_ADD_FRIENDS);
        PacketRegistry.Add<MyRoomRemoveFriendsRequestPacket, MyRoomRemoveFriendsResponsePacket>(PACKET_TYPE_MYROOM_REMOVE_FRIENDS);
        PacketRegistry.Add<MyRoomCheckEnterRequestPacket, MyRoomCheckEnterResponsePacket>(PACKET_TYPE_MYROOM_CHECK_ENTER);
        PacketRegistry.Add<MyRoomGetEnableRoomsRequestPacket, MyRoomGetEnableRoomsResponsePacket>(PACKET_TYPE_MYROOM_GET_ENABLE_ROOMS);

        PacketRegistry.Add<MyRoomGetCreateInfoRequestPacket, MyRoomGetCreateInfoResponsePacket>(PACKET_TYPE_MYROOM_GET_CREATE_INFO);
        PacketRegistry.Add<MyRoomStartCreateRequestPacket, MyRoomStartCreateResponsePacket>(PACKET_TYPE_MYROOM_START_CREATE);
        PacketRegistry.AddRequest<MyRoomOpenCreateSlotRequestPacket>(PACKET_TYPE_MYROOM_OPEN_CREATE_SLOT);
        PacketRegistry.Add<MyRoomFurnitureBuildShorteningRequestPacket, MyRoomFurnitureBuildShorteningResponsePacket>(PACKET_TYPE_MYROOM_REDUCE_TIME);
        PacketRegistry.Add<MyRoomReceiveCreateItemRequestpacket, MyRoomReceiveCreateItemResponsePacket>(PACKET_TYPE_MYROOM_RECEIVE_CREATE_ITEM);
        PacketRegistry.Add<MyRoomGetDeliveryInfoRequestPacket, MyRoomGetDeliveryInfoResponsePacket>(PACKET_TYPE_MYROOM_GET_DELIVERY_INFO);
        PacketRegistry.Add<MyRoomDeliveryItemRequestPacket, MyRoomDeliveryItemResponsePacket>(PACKET_TYPE_MYROOM_DELIVERY_ITEM);
    }
}
