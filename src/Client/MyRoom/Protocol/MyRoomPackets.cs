using System.Runtime.CompilerServices;
using static PacketType;

static class MyRoomPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_MYROOM_BASE_INFO, () => new MyRoomGetBaseInfoRequestPacket(), () => new MyRoomGetBaseInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_OPEN, () => new MyRoomOpenRoomRequestPacket(), () => new MyRoomOpenRoomResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_CHANGE_TYPE, () => new MyRoomChangeTypeRequestPacket(), () => new MyRoomChangeTypeResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_GET_TYPE, () => new MyRoomGetSelectableTypeRequestPacket(), () => new MyRoomGetSelectableTypeResponsePacket());

        PacketRegistry.Add(PACKET_TYPE_MYROOM_GET_RAYOUT_INFO, () => new MyRoomGetLayoutInfoRequestPacket(), () => new MyRoomGetLayoutInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_CHANGE_LAYOUT, () => new MyRoomChangeLayoutRequestPacket(), () => new MyRoomChangeLayoutResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_FINISH_LAYOUT_CHANGE,
            () => new MyRoomFinishLayoutChangeRequestPacket(), () => new MyRoomFinishLayoutChangeResponsePacket());

        PacketRegistry.Add(PACKET_TYPE_MYROOM_HOUSE_GARAGE_GET, () => new MyRoomGetHouseGarageRequestPacket(), () => new MyRoomGetHouseGarageResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_PURCHASE_FURNITURE, () => new MyRoomPurchaseFurniureRequestPacket(), () => new MyRoomPurchaseFurniureResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_SELL_FURNITURE, () => new MyRoomSellFurniureRequestPacket(), () => new MyRoomSellFurniureResponsePacket());

        PacketRegistry.Add(PACKET_TYPE_MYROOM_CHANGE_FRIEND_OPEN, () => new MyRoomChangeOpenStatusRequestPacket(), () => new MyRoomChangeOpenStatusResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_REGIST_CAPACITY, () => new MyRoomRegistCapacityRequestPacket(), () => new MyRoomRegistCapacityResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_GET_FRIEND, () => new MyRoomGetFriendRequestPacket(), () => new MyRoomGetFriendResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_ADD_FRIEND, () => new MyRoomAddFriendRequestPacket(), () => new MyRoomAddFriendResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_REMOVE_FRIEND, () => new MyRoomRemoveFriendRequestPacket(), () => new MyRoomRemoveFriendResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_ADD_FRIENDS, () => new MyRoomAddFriendsRequestPacket(), () => new MyRoomAddFriendsResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_REMOVE_FRIENDS, () => new MyRoomRemoveFriendsRequestPacket(), () => new MyRoomRemoveFriendsResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_CHECK_ENTER, () => new MyRoomCheckEnterRequestPacket(), () => new MyRoomCheckEnterResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_GET_ENABLE_ROOMS, () => new MyRoomGetEnableRoomsRequestPacket(), () => new MyRoomGetEnableRoomsResponsePacket());

        PacketRegistry.Add(PACKET_TYPE_MYROOM_GET_CREATE_INFO, () => new MyRoomGetCreateInfoRequestPacket(), () => new MyRoomGetCreateInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_START_CREATE, () => new MyRoomStartCreateRequestPacket(), () => new MyRoomStartCreateResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_OPEN_CREATE_SLOT, () => new MyRoomOpenCreateSlotRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_MYROOM_REDUCE_TIME,
            () => new MyRoomFurnitureBuildShorteningRequestPacket(), () => new MyRoomFurnitureBuildShorteningResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_RECEIVE_CREATE_ITEM, () => new MyRoomReceiveCreateItemRequestpacket(), () => new MyRoomReceiveCreateItemResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_GET_DELIVERY_INFO, () => new MyRoomGetDeliveryInfoRequestPacket(), () => new MyRoomGetDeliveryInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MYROOM_DELIVERY_ITEM, () => new MyRoomDeliveryItemRequestPacket(), () => new MyRoomDeliveryItemResponsePacket());
    }
}
