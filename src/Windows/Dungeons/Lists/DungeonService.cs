using System.Runtime.CompilerServices;

namespace GELM.Dungeon;

/// <summary>People who let players into dungeons.</summary>
static class DungeonService
{
    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.AddWindow(NPCType.Dungeon, Open);
        NpcServices.AddWindow(NPCType.TechBattle, Open);
        NpcServices.AddWindow(NPCType.Defense, Open);
    }

    static SceneObject Open(NPCElement npc)
    {
        var window = DungeonListWindow.Create();
        window.UpdateContent(npc);
        return window.Object;
    }
}
