using System.Collections;
using System.Runtime.CompilerServices;

namespace GELM.Dungeon;

/// <summary>Opens the dungeon window at NPCs who offer dungeons, skill battles or defence battles.</summary>
static class DungeonService
{
    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.AddWindow(NPCType.Dungeon, Open);
        NpcServices.AddWindow(NPCType.TechBattle, Open);
        NpcServices.Add(NPCType.Defense, (npc, _) => OpenDefences(npc));
    }

    // The server has to prepare its data about the player's defence battles before the window opens.
    static IEnumerator OpenDefences(NPCElement npc)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.DefenseDataInitStart(reply => result = reply.result));
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
            yield return NpcServices.Show(Open, npc);
        else
            yield return OkDialog.Tell(StringTable.TableData.Common_ServerError);
    }

    static SceneObject Open(NPCElement npc)
    {
        var window = DungeonListWindow.Create();
        window.UpdateContent(npc);
        return window.Object;
    }
}
