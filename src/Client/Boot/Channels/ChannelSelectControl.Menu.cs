using System.Runtime.CompilerServices;

public sealed partial class ChannelSelectControl
{
    [ModuleInitializer]
    internal static void AddToMenu() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.CHANNEL, () =>
        ExecInGame(PlayerController.inst.playerNo, NetManager.inst.channelFieldNo, NetManager.inst.channelNo).Object);
}
