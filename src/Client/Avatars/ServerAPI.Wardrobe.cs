/*
 * Sends the avatar garage requests through netManager.ExchangePacket and returns its TaskHandle,
 * so that callers can follow the exchange. The answer goes to the optional callback, whose packet
 * type determines the kind of response.
 */
using AvatarGarage;

namespace Morvik;

public static partial class ServerAPI
{
    public static TaskHandle AvatarGarageGetInfo(Action<AvatarGarageGetInfoResponsePacket>? callback) =>
        netManager.ExchangePacket(callback, new AvatarGarageGetInfoRequestPacket());

    public static TaskHandle AvatarGarageTakeOutItem(Action<AvatarGarageTakeOutItemResponsePacket>? callBack, AvatarGarageTakeOutItemRequestPacket request) =>
        netManager.ExchangePacket(callBack, request);

    public static TaskHandle AvatarGaragePutItem(Action<AvatarGaragePutItemResponsePacket>? callBack, AvatarGaragePutItemRequestPacket request) =>
        netManager.ExchangePacket(callBack, request);
}
