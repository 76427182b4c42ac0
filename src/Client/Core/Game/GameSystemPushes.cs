/*
 * Connects NetManager's packets, its setExtendAuto command and the departure of a character to the
 * state of GameSystem.
 */
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Handles messages for the game system that the server sends without a request.</summary>
static class GameSystemPushes
{
    /// <summary>
    /// Runs when the module is loaded, before a GameSystem exists. The handlers therefore look up
    /// GameSystem.inst only when a message arrives.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() => GameSystem.inst.ForgetCharacter());
        NetManager.AddSystemPacket<BagFullIconNotifyResponsePacket>(PACKET_TYPE_BAG_FULL_ICON_NOTIFY, _ => GameSystem.inst.isBagFull = true);
        NetManager.AddSystemPacket<BagFreeIconNotifyResponsePacket>(PACKET_TYPE_BAG_FREE_ICON_NOTIFY, _ => GameSystem.inst.isBagFull = false);
        NetManager.AddCommand("setExtendAuto", args => GameSystem.inst.isExtendAuto = args.Bool(1));
    }
}
