/*
 * Registers the channel choice in the main menu through a module initializer, so no other code has
 * to call it.
 */
using System.Runtime.CompilerServices;

public sealed partial class ChannelSelectControl
{
    [ModuleInitializer]
    internal static void AddToMenu() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.CHANNEL, () =>
    {
        UIManager.MainUIVisible = false;
        var control = ExecInGame(PlayerController.inst.playerNo, NetManager.inst.channelFieldNo, NetManager.inst.channelNo);
        // The main UI returns after a cancellation; after a choice, this leaves its visibility
        // unchanged.
        control.destAction = isTaken => UIManager.MainUIVisible |= !isTaken;
        return control.Object;
    });
}
