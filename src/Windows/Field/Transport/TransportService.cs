using System.Runtime.CompilerServices;

namespace GELM.Transport;

/// <summary>Opens the ferry window at NPCs who run a ferry.</summary>
static class TransportService
{
    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.AddWindow(NPCType.Transporter, Open, NpcServices.Ending.Release);
        NpcServices.AddWindow(NPCType.GuildDedicatedMap, Open, NpcServices.Ending.Release);
    }

    static SceneObject Open(NPCElement npc)
    {
        var window = TransportWindowController.Create();
        window.UpdateContent(npc, null, MainTowerTransportRequest.NoItem, null);
        return window.Object;
    }
}
