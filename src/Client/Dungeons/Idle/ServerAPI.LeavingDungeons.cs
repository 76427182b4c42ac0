/*
 * Sends the start, finish and info requests for idle runs through the shared netManager. Each
 * method returns a handle, which a coroutine such as those in LeavingDungeonData yields before
 * using what the callback stored.
 */
namespace Morvik;

// Requests for idle dungeon runs ("While you sleep").
public static partial class ServerAPI
{
    public static TaskHandle LeavingDungeonStart(Action<LeavingDungeonStartResponsePacket>? callBack, LeavingDungeonStartRequestPacket request) =>
        netManager.ExchangePacket(callBack, request);

    public static TaskHandle LeavingDungeonFinish(Action<LeavingDungeonFinishResponsePacket>? callBack, LeavingDungeonFinishRequestPacket request) =>
        netManager.ExchangePacket(callBack, request);

    public static TaskHandle GetLeavingDungeonInfo(Action<LeavingDungeonInfoResponsePacket>? callBack, LeavingDungeonInfoRequestPacket request) =>
        netManager.ExchangePacket(callBack, request);
}
